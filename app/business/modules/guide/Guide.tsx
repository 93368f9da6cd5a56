import type { ReactNode } from 'react'
import { GuideReport } from '#business/report/guide/GuideReport.ts'
import { ChangeNotifier, useNotifier } from '#platform'
import { GuideSettings } from './GuideSettings.ts'

/** Points a newcomer to something once. It draws itself where its host puts what `build` answers. */
export abstract class Guide extends ChangeNotifier {
  /** Its bits in the settings. */
  abstract readonly guideType: number
  isShowing = false
  /** What the usage rows call it, as its host said at the last `show`. */
  protected source = 0

  protected abstract buildGuide(): ReactNode

  /** What is completed when it goes away. */
  protected get shownType(): number {
    return this.guideType
  }

  isNeedShow(): Promise<boolean> {
    return GuideSettings.isNeedShow(this.guideType)
  }

  /** Does nothing while it is shown, and once it is completed. */
  async show({ source = 0 } = {}): Promise<void> {
    // Another call may have shown it meanwhile.
    if (this.isShowing || !(await this.isNeedShow()) || this.isShowing) return
    this.isShowing = true
    this.source = source
    this.notifyListeners()
    GuideReport.reportEx(1, source)
  }

  /** Completes it, if it is shown. */
  async dismiss(): Promise<void> {
    if (!this.isShowing) return
    this.hide()
    await GuideSettings.cancel(this.shownType)
  }

  /** It will show again. */
  hide(): void {
    if (!this.isShowing) return
    this.isShowing = false
    this.notifyListeners()
  }

  build(): ReactNode {
    return <Shown guide={this} draw={() => this.buildGuide()} />
  }
}

function Shown({ guide, draw }: { guide: Guide; draw: () => ReactNode }) {
  return useNotifier(guide, ({ isShowing }) => isShowing) ? draw() : null
}
