import { ScreenUtil } from '#system/utils/ScreenUtil.ts'

/** The screen in physical pixels, for which the server chooses its pictures. */
export const deviceSize = () => ({
  width: ScreenUtil.deviceWidth ?? Math.trunc(ScreenUtil.physicalWidth),
  height: ScreenUtil.deviceHeight ?? Math.trunc(ScreenUtil.physicalHeight),
})
