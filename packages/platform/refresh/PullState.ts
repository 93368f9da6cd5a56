import { ChangeNotifier } from '../state/ChangeNotifier.ts'

/**
 * inactive · drag: follows the finger · armed: let go far enough, moves to its resting place ·
 * refresh: runs · refreshed: tells that it is over · done: goes back up.
 */
export type RefreshMode = 'inactive' | 'drag' | 'armed' | 'refresh' | 'refreshed' | 'done'

/** How far a list is pulled and why. Notifies at every frame of a pull, so a view follows it with `useFollow`. */
export class PullState extends ChangeNotifier {
  mode: RefreshMode = 'inactive'
  pulledExtent = 0
  triggerDistance = 0
  /** Null until the list stands. */
  indicatorExtent: number | null = null
  success = true
  noMore = false

  update(change: Partial<Omit<PullState, keyof ChangeNotifier | 'update'>>): void {
    Object.assign(this, change)
    this.notifyListeners()
  }
}
