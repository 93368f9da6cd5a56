/** Install channels that are treated differently: the stores of two phone makers. */
export const ChannelID = { vivo: '10010001', huawei: '10010002' } as const
