import { type TextStyle, textStyle, UIFontConfig } from '#common/ui/text/UIFontConfig.ts'

const plain = (fontSize: number, color: string, lineHeight?: number) =>
  textStyle(fontSize, 400, color, lineHeight === undefined ? {} : { lineHeight })

/** The named text styles of messages, members and the phone number. */
export const TopicFonts = {
  userOfficialFlag: plain(7, '#7f29ff', 1),
  userPageFlag: plain(7, '#fff', 1),

  receivedTopic: plain(12, '#7f29ff', 1.41),
  receivedFavourTopicName: plain(12, '#090909', 1.41),
  receivedFavourTime: plain(12, '#aaa', 1.41),
  receivedFavourName: plain(12, '#333', 1.41),
  receivedFavourContent: plain(14, '#090909', 1.41),
  receivedCommentReplayBtn: plain(10, '#090909', 1),
  receivedCommentContentUserName: plain(14, '#9c63f2', 1.41),
  receivedContent: plain(12, '#636363', 1.41),
  receivedUserName: plain(12, '#9c63f2', 1.41),
  myMessageName: plain(14, '#333'),

  userChangeAvatarPrompt: plain(18, '#3c3c3c', 1.38),
  userPageEdit: plain(12, '#fff', 1),
  userPageCheck: plain(12, '#ff8104', 1),
  userPagerName: plain(16, '#fff', 1.38),
  userPageCount: plain(14, '#000'),

  minePageEditLabelCommit: plain(14, '#7f29ff', 1.42),
  minePageEditLabelTips: plain(14, '#2626267f', 1.42),
  minePageEditLabel: plain(14, '#262626', 1.42),

  certPageGetCodeTips: plain(14, '#7f29ff'),
  certPageNumTips: plain(14, '#6c727c80', 1),
  certPageNum: plain(14, '#3b3b4c', 1),
  certPageErrorTips: plain(12, '#ff1a1a'),
  get certPageConfirmButton(): TextStyle {
    return { ...UIFontConfig.defaultMedium, fontSize: 18, color: '#fff', lineHeight: '26px' }
  },
} as const
