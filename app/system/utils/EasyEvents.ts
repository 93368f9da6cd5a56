import type { LifecycleState } from '#platform'

/** The app's events, and what each carries as its payload. */
export interface AppEvents {
  /** Shows a tab of the main page; `value` names a part of the discover tab. */
  toMainPageTable: number
  /** The tab `value` was hidden, when `extra` is 1, or shown, when it is 0. */
  main_page_hidden_changed: null
  app_lifecycle_state: LifecycleState
  /** The user model, whenever it has refreshed. */
  user_info: object
  /** The error, if there was one. */
  prism_load_completed: string | null
  /** How a notification was clicked, and its parameters. */
  systemPush: object
  /** An alarm is saved; heard by the daily tasks, as the next six. */
  setAlarm: null
  /** Seconds watched. */
  highlightOnce: number
  /** Whether the draw was free. */
  lotteryOnce: boolean
  /** What an exchange of toys brought: 4 energy, 6 a reward with a code, 5 nothing more to be had. */
  stateChanged: object
  /** A load has failed: the lottery loads anew. */
  forceRefreshLotteryRequest: null
  chatOnce: null
  topicFavorOnce: null
  topicSendOnce: null
  /** The fan has deleted what has this id. */
  topicPostDeleted: string
  topicCommentDeleted: string
  add_or_modify_alarm: null
  /** Whether the caller show was set. */
  add_call_show_setting: boolean
  /** A player has made its controller. */
  action_update_cover: object
}
export type EventName = keyof AppEvents

export interface EasyEvent<T = unknown> {
  readonly name: string
  readonly value: number | null
  readonly extra: number | null
  readonly payload: T | null
}

type ValueListener<N extends EventName> = (event: EasyEvent<AppEvents[N]>) => void
type VoidListener = () => void
type Registration = { listener: unknown; call: (event: EasyEvent) => void }

const registry = new Map<EventName, Registration[]>()

/** The app-wide bus: calls the listeners of a name inside `notify`, the last registered first. */
export class EasyEvents {
  /** A `voidListener` hears only events without a payload, a `valueListener` hears all. Answers how to stop listening. */
  static register<N extends EventName>(
    name: N,
    { valueListener, voidListener }: { valueListener?: ValueListener<N>; voidListener?: VoidListener },
  ): () => void {
    const registrations = registry.get(name) ?? []
    registry.set(name, registrations)
    if (voidListener) {
      registrations.push({
        listener: voidListener,
        call: ({ payload }) => payload === null && voidListener(),
      })
    } else if (valueListener) {
      registrations.push({
        listener: valueListener,
        call: (event) => valueListener(event as EasyEvent<AppEvents[N]>),
      })
    }
    const listener = voidListener ?? valueListener
    return () => {
      if (listener) EasyEvents.unregister(name, { listener })
    }
  }

  /** Without a listener, all listeners of the name go. */
  static unregister<N extends EventName>(
    name: N,
    { listener = null }: { listener?: ValueListener<N> | VoidListener | null } = {},
  ): void {
    const registrations = registry.get(name) ?? []
    const at = registrations.findIndex((registration) => registration.listener === listener)
    if (listener === null) registry.delete(name)
    else if (at >= 0) registrations.splice(at, 1)
  }

  /** A listener that throws ends the delivery, and its error reaches the sender. */
  static notify<N extends EventName>(
    event: { name: N } & Partial<Pick<EasyEvent<AppEvents[N]>, 'payload' | 'value' | 'extra'>>,
  ): void {
    const registrations = registry.get(event.name) ?? []
    const complete = { value: null, extra: null, payload: null, ...event }
    for (const registration of registrations.toReversed()) {
      // An earlier listener may have unregistered this one.
      if (registrations.includes(registration)) registration.call(complete)
    }
  }
}
