/*
 * Fetches the fan's code and the dialog's script side by side, then shows the invitation with the
 * name and avatar as they are at that moment. The module-wide `asked` holds the one invitation
 * under way: while it is set, further taps do nothing.
 */
import { InviteApi } from '#business/api/mine/InviteApi.ts'
import { UserModel } from '#business/model/UserModel.ts'
import { tellFailure } from '#common/http/tellFailure.ts'
import { LoginHelper } from '#common/login/LoginHelper.ts'
import { LoadingWidget } from '#common/ui/dialog/LoadingWidget.tsx'
import { type EntryHandle, serviceLocator } from '#platform'

/** The invitation that is being prepared. */
let asked: object | null = null

/** Asks for the fan's code, then shows the invitation, unless the fan has left the page meanwhile. */
export async function inviteFriends(page: EntryHandle): Promise<void> {
  if (asked) return
  // A new object for each call tells the calls apart. If the fan cancels and asks again, `asked`
  // holds the second object, so the late answer to the first no longer matches and is dropped.
  const invitation = {}
  asked = invitation
  const onCancel = () => {
    asked = null
  }
  // A script that can't be loaded becomes null and ends in the message below. A rejection passed
  // on here would skip the line that frees `asked`, and later taps would do nothing.
  const [invite, script] = await new LoadingWidget({ after: 300, onCancel }).during(
    Promise.all([InviteApi.me(), import('./InvitationDialog.tsx').catch(() => null)]),
  )
  if (asked !== invitation) return
  // Freed before the page is looked at, so that leaving the page early doesn't block the next
  // invitation.
  asked = null
  if (!page.isOpen) return
  const { userName: nickname, userAvatar: avatar } = serviceLocator.get(UserModel)
  if (script && invite.code === 0 && invite.data?.inviteCode) {
    script.InvitationDialog.show({ uid: LoginHelper.uid, nickname, avatar, code: invite.data.inviteCode })
  } else tellFailure(invite, {}, '网络好像开小差了，请稍后重试~')
}
