import { useState } from 'react'
import { Chip } from '#common/ui/gallery/Chip.tsx'
import type { GallerySection } from '#common/ui/gallery/GallerySection.ts'
import { Screen } from '#common/ui/gallery/Screen.tsx'
import { StarRows } from '#common/ui/gallery/StarRows.tsx'
import { BasePageEmptyWidget } from '#common/ui/holder/BasePageEmptyWidget.tsx'
import { BaseModel, type BindModelView, pageSize } from './BaseModel.ts'
import { BasePageWithTitleBarContainer } from './BasePageWithTitleBarContainer.tsx'
import { BaseRefreshLoadState } from './BaseRefreshLoadState.ts'
import { RefreshLayout } from './RefreshLayout.tsx'

/** What the next page brings. */
const answers = { 满页: pageSize, 不满一页: pageSize - 1, 没有内容: 0, 失败: null }
type Answer = keyof typeof answers

class SampleModel extends BaseModel<number | null> {
  answer: Answer = '满页'

  protected async onLoadData(): Promise<number | null> {
    await new Promise((over) => setTimeout(over, 900))
    return answers[this.answer]
  }

  protected isDataLoadFailed = (count: number | null) => count === null
  protected isDataEmpty = (count: number | null) => count === 0
  protected isDataNotFullPage = (count: number | null, size: number) => (count ?? 0) < size
}

function createPage() {
  const page = { count: 0, model: null as SampleModel | null }
  const state = new BaseRefreshLoadState<number | null>({
    onCreateModel: (view: BindModelView<number | null>) => {
      page.model = new SampleModel(view)
      return page.model
    },
    onDataLoaded: (count) => {
      page.count = count ?? 0
    },
    onLoadedMoreData: (count) => {
      page.count += count ?? 0
    },
  })
  void state.refresh()
  return { page, state }
}

function SampleList() {
  const [{ page, state }] = useState(createPage)
  const [answer, setAnswer] = useState<Answer>('满页')
  const load = (next: Answer) => {
    setAnswer(next)
    state.getModel()
    page.model!.answer = next
    void state.refresh()
  }
  return (
    <>
      <div style={{ display: 'flex', flexWrap: 'wrap', gap: 8, marginBottom: 10 }}>
        {(Object.keys(answers) as Answer[]).map((each) => (
          <Chip key={each} isChosen={each === answer} onClick={() => load(each)}>
            {each}
          </Chip>
        ))}
      </div>
      <Screen height={560}>
        <BasePageWithTitleBarContainer title="我的来电">
          <RefreshLayout
            state={state}
            getEmptyWidget={() => (
              <BasePageEmptyWidget
                emptyText="您还没有明星来电哦，快去看看pick哪一个"
                actionText="去看看"
                actionCallback={() => load('满页')}
              />
            )}
            buildRefreshContent={() => (
              <div style={{ paddingTop: 9 }}>
                <StarRows count={page.count} />
              </div>
            )}
          />
        </BasePageWithTitleBarContainer>
      </Screen>
    </>
  )
}

export const gallery: GallerySection[] = [{ title: '列表页', content: <SampleList /> }]
