import type { UserModel } from '#business/model/UserModel.ts'
import { ShowDialogWithClose } from '#common/ui/dialog/card/ShowDialogWithClose.tsx'
import { Message } from '#common/ui/text/Message.tsx'
import { TopicFonts } from '../TopicFonts.ts'
import styles from './showAvatarRefusal.module.css'

/** Tells the fan once that the avatar they sent was refused. */
export function showAvatarRefusal(user: UserModel): void {
  user.setShowVerifyState()
  ShowDialogWithClose.show({
    childWidget: (
      <p className={styles.card} style={TopicFonts.userChangeAvatarPrompt}>
        <span>
          <Message text="您提交的头像未通过平台审核，请修改后重新提交" />
        </span>
      </p>
    ),
  })
}
