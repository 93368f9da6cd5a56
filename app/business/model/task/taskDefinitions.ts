import { LoginHelper } from '#common/login/LoginHelper.ts'
import type { RoutePath } from '#common/route/RoutePath.ts'
import { LoginState, LoginType } from '#login'
import { type AppEvents, EasyEvents, type EventName } from '#system/utils/EasyEvents.ts'
import { LogUtil } from '#system/utils/LogUtil.ts'
import { TaskType } from './TaskType.ts'

type Count = (n: number) => void

interface TaskDefinition {
  /** Counts from now on, whenever the fan does it. */
  observe: (count: Count) => void
  /** The page where it is done. Null for the parts of the discover tab. */
  route: RoutePath | null
}

const tag = 'TaskEventObserver'

/** The kinds of tasks that the app knows. */
export const taskDefinitions: Record<number, TaskDefinition> = {
  [TaskType.userLogin]: { observe: onAccountLogin, route: '/mine_page/main' },
  [TaskType.setAlarm]: { observe: on('setAlarm'), route: '/alarm_clock/main' },
  [TaskType.highlightsTime]: { observe: on('highlightOnce', (seconds) => seconds ?? 0), route: null },
  // The server counts the friends who come.
  [TaskType.inviteUser]: { observe: () => {}, route: '/mine_page/main' },
  [TaskType.lotteryOnce]: { observe: on('lotteryOnce'), route: '/lottery/main' },
  [TaskType.chatNum]: { observe: on('chatOnce'), route: '/chat/contact' },
  [TaskType.topicFavor]: { observe: on('topicFavorOnce'), route: null },
  [TaskType.topicSend]: { observe: on('topicSendOnce'), route: '/topic/send' },
}

function on<N extends EventName>(name: N, amountOf: (payload: AppEvents[N] | null) => number = () => 1) {
  return (count: Count) =>
    EasyEvents.register(name, {
      valueListener: ({ payload }) => {
        LogUtil.log({ tag, msg: `${name}: ${payload}` })
        count(amountOf(payload))
      },
    })
}

function onAccountLogin(count: Count): void {
  LoginHelper.registerListener((type, state) => {
    const isAccount = type === LoginType.qq || type === LoginType.weChat
    if (state === LoginState.success && isAccount) count(1)
  })
}
