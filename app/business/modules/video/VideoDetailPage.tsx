import type { ReactNode } from 'react'
import type { EntryHandle, Life } from '#platform'
import type { VideoPagerOptions } from './options.ts'

/** One full-screen video after the other, swiped upwards. */
export class VideoDetailPage {
  /** Its content for a page that already stands: `life` ends with the pager, `page` is what its back buttons close. */
  static open(_options: VideoPagerOptions, _life: Life, _page: EntryHandle | null = null): ReactNode {
    return <div style={{ height: '100%', background: '#000' }} />
  }
}
