/** What lies behind the lottery's dialogs. */
export const lotteryNight = { barrierColor: '#1a2433bf', barrierBlur: 5, isStillBelow: true } as const
