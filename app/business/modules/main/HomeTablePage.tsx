/*
 * Greets the fan in a placeholder frame and starts the page state of tab 1 as the tab opens.
 */
import { BaseTabPageState } from '#business/base/BaseTabPageState.ts'
import { UserModel } from '#business/model/UserModel.ts'
import { type Life, useNotifier, useProvided } from '#platform'
import { TabFrame } from './TabFrame.tsx'

export function openHomeTab(life: Life) {
  life.own(new BaseTabPageState(1)).start()
  return <HomeTablePage />
}

function HomeTablePage() {
  // Missing user info and a missing nickname both become null, which gives the greeting without a
  // name.
  const name = useNotifier(useProvided(UserModel), (user) => user.userInfo?.nickname ?? null)
  const greeting = name === null ? '欢迎来到星港' : `${name}，欢迎来到星港`
  return <TabFrame title="星港" note={`${greeting}\n大家正在布置舞台`} />
}
