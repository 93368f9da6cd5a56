import { InviteApi } from '#business/api/InviteApi.ts'
import { loginClosed } from '#common/http/loginClosed.ts'
import { LoginHelper } from '#common/login/LoginHelper.ts'
import { LoadingWidget } from '#common/ui/dialog/LoadingWidget.tsx'
import { KToast } from '#common/ui/toast/KToast.ts'
import type { EntryHandle } from '#platform'

/** The invitation that is being prepared. */
let asked: object | null = null

/** Asks for the fan's code, then shows the invitation, unless the fan has left the page meanwhile. */
export async function inviteFriends(page: EntryHandle): Promise<void> {
  if (asked) return
  const invitation = {}
  asked = invitation
  const onCancel = () => {
    asked = null
  }
  const [{ code, data }, script] = await new LoadingWidget({ after: 300, onCancel }).during(
    Promise.all([InviteApi.me(), import('./InvitationDialog.tsx').catch(() => null)]),
  )
  if (asked !== invitation) return
  asked = null
  // Who closed the login that the server asked for knows why nothing came of it.
  if (!page.isOpen || code === loginClosed) return
  const { nickname = null, avatar = null, uid = null } = LoginHelper.userInfo ?? {}
  if (script && code === 0 && data?.inviteCode) {
    script.InvitationDialog.show({ uid, nickname, avatar, code: data.inviteCode })
  } else KToast.show('网络好像开小差了，请稍后重试~')
}
