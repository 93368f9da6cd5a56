/** What lies behind the app's dialogs. */
export const blurred = { barrierColor: '#4a35b038', barrierBlur: 20 } as const

/** What lies behind the lottery's dialogs, also where others show its prizes. */
export const lotteryNight = { barrierColor: '#1a2433bf', barrierBlur: 5, isStillBelow: true } as const
