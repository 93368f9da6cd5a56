/** What lies behind the app's dialogs. */
export const blurred = { barrierColor: '#1b145066' } as const
