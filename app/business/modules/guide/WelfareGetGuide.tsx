import { GuideReport } from '#business/report/guide/GuideReport.ts'
import { FutureUtil } from '#system/utils/FutureUtil.ts'
import { Guide } from './Guide.tsx'
import { GuideBubble } from './GuideBubble.tsx'

const delay = 4000

/** Points to the welfare entry of the home tab. */
export class WelfareGetGuide extends Guide {
  readonly guideType = 8

  override async show(options: { source?: number } = {}): Promise<void> {
    await FutureUtil.wait(delay)
    await super.show(options)
  }

  protected override buildGuide() {
    const tap = () => {
      GuideReport.reportEx(3, 1)
      void this.dismiss()
    }
    return (
      <GuideBubble
        kind="welfare"
        text="明星签名照、星园门票在这里领哦~"
        onTap={tap}
        onClose={() => void this.dismiss()}
      />
    )
  }
}
