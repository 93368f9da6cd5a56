import { AlarmRow, type AlarmRowProps } from './row/AlarmRow.tsx'

/** An alarm on the alarm pages. */
export const AlarmItemView = (props: AlarmRowProps) => <AlarmRow size="page" {...props} />
