import { type ReactNode, useCallback } from 'react'
import { GuidePosMgr } from './GuidePosMgr.ts'

/** Marks the one view in it as what a guide points to. */
export function GuidePosSendWidget({ guideType, children }: { guideType: number; children: ReactNode }) {
  const register = useCallback(
    (box: HTMLElement | null) => {
      if (box?.firstElementChild) GuidePosMgr.setContext(guideType, box.firstElementChild)
    },
    [guideType],
  )
  return (
    <div ref={register} style={{ display: 'contents' }}>
      {children}
    </div>
  )
}
