/** How a click on a notification reached the app. */
export const PushNotifyTrigger = {
  clickNotifyOnClose: 'clickNotifyOnClose',
  clickNotifyOnRun: 'clickNotifyOnRun',
  unknown: 'unknown',
} as const
export type PushNotifyTrigger = (typeof PushNotifyTrigger)[keyof typeof PushNotifyTrigger]

/** What the event "systemPush" carries. */
export interface PushNotifyEvent {
  trigger: PushNotifyTrigger
  param: Record<string, string>
}
