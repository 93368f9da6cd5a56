export { UnlockType, unlockTypeOf } from '#business/bean/alarm/UnlockType.ts'
