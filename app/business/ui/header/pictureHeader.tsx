import { HeaderWithRefresh } from '#common/ui/refresh/HeaderWithRefresh.tsx'
import { ScreenUtil } from '#system/utils/ScreenUtil.ts'
import { linkedPull } from './linkedPull.ts'
import { MHeaderContentDelegate } from './MHeaderContentDelegate.tsx'

type Options = ConstructorParameters<typeof MHeaderContentDelegate>[0] & {
  /** Before the list scrolls, on a screen 375 wide. */
  height: number
}

/** What an `ItemList` takes to begin with a picture, in which its pull shows too. */
export function pictureHeader({ height, ...look }: Options) {
  const pull = linkedPull()
  const header = (
    <HeaderWithRefresh
      linkNotifier={pull.link}
      expandedHeight={Math.round((ScreenUtil.width * height) / 375)}
      contentDelegate={new MHeaderContentDelegate(look)}
    />
  )
  return { pull, header }
}
