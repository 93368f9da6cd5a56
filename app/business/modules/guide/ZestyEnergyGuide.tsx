import { GuideReport } from '#business/report/guide/GuideReport.ts'
import { toTasks } from '#business/route/toTasks.ts'
import { PackedAnimation } from '#common/ui/animation/PackedAnimation.tsx'
import { MainButton } from '#common/ui/button/MainButton.tsx'
import { CloseButton } from '#common/ui/dialog/CloseButton.tsx'
import { blurred } from '#common/ui/dialog/grounds.ts'
import { type EntryHandle, rootNavigator } from '#platform'
import { ScreenUtil } from '#system/utils/ScreenUtil.ts'
import { Guide } from './Guide.tsx'
import styles from './ZestyEnergyGuide.module.css'

/** A dialog for who has too little energy; it leads to the page where there is more, until it is closed for good. */
export class ZestyEnergyGuide extends Guide {
  readonly guideType = 4
  #dialog: EntryHandle | null = null

  override async show(options: { source?: number } = {}): Promise<void> {
    if (!(await this.isNeedShow())) return
    await super.show(options)
    if (!this.#dialog?.isOpen) this.#dialog = rootNavigator.dialog(() => this.buildGuide(), blurred)
  }

  protected override buildGuide() {
    return (
      <div className={styles.screen} style={{ height: ScreenUtil.height }}>
        <section className={styles.card}>
          <h2>澄悦能量不足？快去领取更多吧</h2>
          <PackedAnimation name="energy" loop className={styles.drop} />
          <MainButton colour="energy" onClick={() => this.#earn()}>
            去领取
          </MainButton>
        </section>
        <CloseButton onTap={() => this.#close()} />
      </div>
    )
  }

  #earn(): void {
    this.#dialog?.close()
    toTasks('energyGuide')
    GuideReport.reportEx(4, this.source)
  }

  #close(): void {
    void this.dismiss()
    this.#dialog?.close()
    GuideReport.reportEx(5, this.source)
  }
}
