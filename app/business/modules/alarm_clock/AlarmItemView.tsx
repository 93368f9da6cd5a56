import { AlarmRow, type AlarmRowProps } from './AlarmRow.tsx'

/** An alarm on the alarm pages. */
export const AlarmItemView = (props: AlarmRowProps) => <AlarmRow size="page" {...props} />
