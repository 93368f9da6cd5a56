import { AlarmRow, type AlarmRowProps } from './row/AlarmRow.tsx'

/** An alarm on the home tab and on a star's page. */
export const AlarmItemViewHomePage = (props: AlarmRowProps) => <AlarmRow size="home" {...props} />
