/** Each kind of login under its code on the channel and in the store. A phone login counts as `weChat`. */
export const LoginType = { none: 0, device: 256, weChat: 257, qq: 258 } as const
export type LoginType = (typeof LoginType)[keyof typeof LoginType]

export function loginTypeOf(code: unknown): LoginType {
  return Object.values(LoginType).find((type) => type === code) ?? LoginType.none
}
