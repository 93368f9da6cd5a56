/** The preference that says whether an alarm was ever set. */
export const hadAppliedAlarm = 'had_apply_alarm_successfully'
