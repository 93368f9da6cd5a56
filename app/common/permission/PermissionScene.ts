/** What a feature needs permissions for; the phone knows which ones those are. */
export const PermissionScene = { startUp: 1, alarm: 2, callShow: 3, storage: 4 } as const
export type PermissionScene = (typeof PermissionScene)[keyof typeof PermissionScene]

/** The phone's answers to a request; every other number is a refusal too. */
export const granted = 1
export const denied = 2
