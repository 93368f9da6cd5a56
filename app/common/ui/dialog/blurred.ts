/** What lies behind the app's dialogs. */
export const blurred = { barrierColor: '#4a35b038', barrierBlur: 20 } as const
