import { createElement } from 'react'
import { mediumFamily } from './SourceHanSansFont.ts'
import { StrokeAndGradientText } from './StrokeAndGradientText.tsx'

/** Goes straight into the `style` of an element. */
export type TextStyle = Readonly<{
  fontSize: number
  fontWeight: 400 | 500 | 600 | 700
  color: string
  lineHeight?: number | string
  fontFamily?: string
  textDecoration?: 'none'
}>

/** The line that belongs to a size, in pixels. */
const lines: Record<number, string> = {
  10: '14px',
  11: '16px',
  12: '17px',
  13: '18px',
  14: '20px',
  16: '22px',
  17: '24px',
  18: '26px',
  20: '28px',
  22: '30px',
}

/** A text style whose line follows its size unless another line height is given. */
export function textStyle(
  fontSize: number,
  fontWeight: TextStyle['fontWeight'],
  color: string,
  more: Partial<TextStyle> = {},
): TextStyle {
  return { fontSize, fontWeight, color, lineHeight: lines[fontSize] ?? 1.4, ...more }
}

/** A style of medium weight. Its first use asks for the downloadable font. */
export const mediumStyle = (fontSize: number, color: string, more?: Partial<TextStyle>): TextStyle => ({
  ...UIFontConfig.defaultMedium,
  ...textStyle(fontSize, 500, color, more),
})

const chat = (fontSize: number, color: string, more: Partial<TextStyle> = {}) =>
  textStyle(fontSize, 400, color, { textDecoration: 'none', ...more })

const homePage18Bold = textStyle(18, 700, '#fff')
const contactTitle = textStyle(18, 700, '#1a2433', { textDecoration: 'none' })

let medium: TextStyle | null = null
let taskButton: TextStyle | null = null

/** The app's named text styles. */
export const UIFontConfig = {
  /** The base of many other styles. Its first reading asks for the downloadable font. */
  get defaultMedium(): TextStyle {
    medium ??= textStyle(12, 500, '#000', mediumFamily())
    return medium
  },

  homePageBtnText: textStyle(12, 400, '#545454'),
  homePageChatTips: textStyle(10, 400, '#fff', { lineHeight: 1 }),
  homePageContentTitle: textStyle(17, 700, '#1f1f1f'),
  homePageMore: textStyle(14, 400, '#aaa'),
  homePageRecommendText: textStyle(14, 400, '#222'),
  homePageStarOverview: textStyle(14, 400, '#1f1f1f'),
  homePageAlarmTitle: textStyle(14, 400, '#1a2433'),
  homePageAlarmDesc: textStyle(11, 400, '#aaa'),

  home_page_18_bold_1: homePage18Bold,
  wallpaper_main_title: homePage18Bold,
  wallpaper_sub_title: textStyle(16, 700, '#1a2433'),
  wallpaper_detail_dialog_item: textStyle(18, 400, '#1a2433'),
  wallpaper_detail_dialog_cancel: textStyle(18, 400, '#1a243399'),
  wallpaper_detail_download: textStyle(10, 400, '#fff'),

  taskPageTitle: textStyle(18, 700, '#1a2433'),
  taskTitle: textStyle(16, 400, '#454545'),
  taskProgress: textStyle(10, 400, '#c3c3c3'),
  taskProgressReward: textStyle(10, 400, '#f95e05'),
  taskFlag: textStyle(12, 400, '#fff', { lineHeight: 1 }),
  get taskButton(): TextStyle {
    taskButton ??= { ...UIFontConfig.defaultMedium, color: '#fff', lineHeight: 1 }
    return taskButton
  },
  taskRewardTips: textStyle(20, 700, '#0a0a0a'),
  taskRewardAdTips: textStyle(18, 700, '#fff'),

  commonDialogText: textStyle(18, 400, '#5d5d5d'),
  commonDialogButtonText: textStyle(18, 700, '#fff'),

  chatNotifyTitle: chat(13, '#373737'),
  chatNotifyText: chat(14, '#818181'),
  chatNotifyTime: chat(10, '#b3b3b3', { lineHeight: 1.4 }),
  chatUserMsg: chat(13, '#6d6d6d'),
  chatStarMsg: chat(13, '#fff'),
  chatPageExpire: chat(10, '#fff'),
  chatPageTimeMsg: chat(12, '#9e9e9e'),
  chatPageInputReply: chat(14, '#d0d0d0'),
  chatPageInputAnswer: chat(14, '#967aeb'),
  chatContactTitle: contactTitle,
  chatPageTitle: contactTitle,
  chatContactSubTitle: chat(16, '#000'),
  chatContactMsg: chat(14, '#9b9b9b'),
  chatContactTime: chat(10, '#9b9b9b'),

  /** The energy that was just won, in outlined golden letters. */
  homePageAddZestyEnergy: (text: string) =>
    createElement(StrokeAndGradientText, {
      text,
      gradient: 'linear-gradient(#ffee3c, #ffa125)',
      strokeWidth: 5,
      style: { color: '#fff', fontSize: 20, fontWeight: 700, fontFamily: 'YuanTi, "Yuanti SC", var(--font)' },
    }),
} as const
