/*
 * Shows the list page, the list below a header and the page of one record with sample stars,
 * answered after a delay instead of by a server. What a request brings is steered by `next`, a
 * plain object that its closure shares with the component; React state only marks the chosen chip.
 * The models are made once per sample and kept in state, so they outlive the renders, and the
 * layouts draw whatever the models tell.
 */
import { useState } from 'react'
import { linkedPull } from '#business/ui/header/linkedPull.ts'
import { HttpResult } from '#common/http/HttpResult.ts'
import { Chip } from '#common/ui/gallery/Chip.tsx'
import type { GallerySection } from '#common/ui/gallery/GallerySection.ts'
import { mediaUrl } from '#common/ui/gallery/mediaUrl.ts'
import { Screen } from '#common/ui/gallery/Screen.tsx'
import { StarRow } from '#common/ui/gallery/StarRows.tsx'
import { stars } from '#common/ui/gallery/stars.ts'
import { BasePageEmptyWidget } from '#common/ui/holder/BasePageEmptyWidget.tsx'
import { HeaderFoot, HeaderPicture, HeaderWithRefresh } from '#common/ui/refresh/HeaderWithRefresh.tsx'
import { Answer } from './answer/Answer.ts'
import { AnswerLayout } from './answer/AnswerLayout.tsx'
import { BasePageWithTitleBarContainer } from './BasePageWithTitleBarContainer.tsx'
import { ItemList } from './ItemList.tsx'
import { ListState } from './ListState.ts'
import { pagedList } from './pagedList.ts'

/**
 * Taken from the sample data, so the type follows when its fields change.
 */
type Star = (typeof stars)[number]

/** What the next load brings. */
const outcomes = { 满页: 10, 不满一页: 9, 没有内容: 0, 失败: null }
type Outcome = keyof typeof outcomes

/**
 * The 900 milliseconds leave time to see the loading state. Null makes a failure, while an empty
 * array is a success without items. The comma in `<T,>` keeps the parser from reading it as a JSX
 * tag.
 */
const answered = async <T,>(data: T | null) => {
  await new Promise((over) => setTimeout(over, 900))
  return new HttpResult({ data, success: data !== null })
}

/** A list of stars, and the choice of what its next load brings. */
function useSampleList() {
  // createList is handed over, not called, so React runs it for the first render alone. Called
  // here, it would make a list and start a load on every render.
  const [{ list, next }] = useState(createList)
  const [outcome, setOutcome] = useState<Outcome>('满页')
  const load = (outcome: Outcome) => {
    setOutcome(outcome)
    // Must come before refresh, since the request reads it when it is asked. setOutcome alone
    // wouldn't reach the request, which knows only this object.
    next.outcome = outcome
    void list.refresh()
  }
  return { list, load, choice: <Chips all={outcomes} chosen={outcome} onChoose={load} /> }
}

function createList() {
  const next = { outcome: '满页' as Outcome }
  // Pages count from 1. The first three bring what is chosen, and every later one an empty
  // success, even when failure is chosen, so a list of full pages ends at 30 stars.
  const request = (page: number) => {
    // The gallery goes on below.
    const count = page > 3 ? 0 : outcomes[next.outcome]
    // Goes on where the page before ended, as if that one was full, and takes the first six stars
    // in turn: page 2 has from = 10, so it begins with star 10 % 6 = 4 and ends with 19 % 6 = 1.
    const from = (page - 1) * 10
    return answered(count === null ? null : [...Array(count).keys()].map((at) => stars[(from + at) % 6]))
  }
  const list = new ListState(pagedList(request, (data) => data))
  void list.refresh()
  return { list, next }
}

const row = (star: Star) => <StarRow star={star} />

/**
 * Width over height, as CSS's aspectRatio wants it. Only the index counts: the second tile is
 * lower than the others, which gives the staggered look its steps.
 */
const ratioOf = (_: Star, index: number) => (index === 1 ? 173 / 190 : 173 / 239)
const tile = ({ key }: Star, index: number) => (
  <img
    src={mediaUrl(`${key}-portrait`)}
    alt=""
    style={{
      display: 'block',
      width: '100%',
      aspectRatio: ratioOf(stars[0], index),
      borderRadius: 'var(--radius-tile)',
      objectFit: 'cover',
    }}
  />
)

/**
 * The three columns pass index 0 for every tile, so all have one shape. The staggered look passes
 * the true index, and tells the list each height as a multiple of the width: 190 / 173, about
 * 1.10, for the second tile and 239 / 173, about 1.38, for the others. Both must come from
 * ratioOf, or the heights told would differ from those drawn.
 */
const looks = {
  一列: { item: row, gap: 14 },
  三列: { item: (star: Star) => tile(star, 0), columns: 3, gap: 6 },
  两列错落: { item: tile, staggered: (star: Star, index: number) => 1 / ratioOf(star, index), gap: 6 },
}
type Look = keyof typeof looks

/**
 * The look is the ItemList's key, so another look mounts a new one. The ListState lives in the
 * hook above it, so the loaded stars stay and nothing is asked again here.
 */
function SampleList() {
  const { list, load, choice } = useSampleList()
  const [look, setLook] = useState<Look>('一列')
  return (
    <>
      {choice}
      <Chips all={looks} chosen={look} onChoose={setLook} />
      <Screen height={560}>
        <BasePageWithTitleBarContainer title="我的来电">
          <ItemList
            key={look}
            list={list}
            above={<div style={{ height: 12 }} />}
            sides={12}
            empty={
              <BasePageEmptyWidget
                emptyText="您还没有明星来电哦，快去看看pick哪一个"
                actionText="去看看"
                actionCallback={() => load('满页')}
              />
            }
            {...looks[look]}
          />
        </BasePageWithTitleBarContainer>
      </Screen>
    </>
  )
}

/** The header is there from the start; its pull shows in it. */
function ListBelowHeader() {
  const { list, choice } = useSampleList()
  // List and header must share this one object: the list gets the pull, the header its link. It is
  // made once, as a new one on each render would replace it in the middle of a pull.
  const [pull] = useState(linkedPull)
  return (
    <>
      {choice}
      <Screen height={560}>
        <ItemList
          list={list}
          item={row}
          gap={14}
          sides={12}
          pull={pull}
          header={
            <HeaderWithRefresh
              linkNotifier={pull.link}
              barHeight={44}
              expandedHeight={198}
              topPadding={0}
              isUseColorLoading={false}
              keepsStatusBar
              contentDelegate={headerContent}
            />
          }
          empty={<BasePageEmptyWidget emptyText="今天还没有新的来电" actionText="看看昨天的" />}
        />
      </Screen>
    </>
  )
}

/**
 * Needs nothing from the component, so it stands outside and stays the same object through all
 * renders.
 */
const headerContent = {
  build: () => (
    <>
      <HeaderPicture>
        <img src={mediaUrl('youqing-banner')} alt="" />
      </HeaderPicture>
      <HeaderFoot>
        <div style={{ height: 20, borderRadius: '20px 20px 0 0', background: '#fff' }} />
      </HeaderFoot>
    </>
  ),
}

function createAnswer() {
  const next = { succeeds: true }
  const answer = new Answer(() => answered(next.succeeds ? stars[2] : null))
  void answer.load()
  return { answer, next }
}

const results = { 有内容: true, 失败: false }
type Result = keyof typeof results

function SampleAnswer() {
  const [{ answer, next }, setSample] = useState(createAnswer)
  const [result, setResult] = useState<Result>('有内容')
  const load = (result: Result) => {
    const sample = createAnswer()
    setResult(result)
    sample.next.succeeds = results[result]
    setSample(sample)
  }
  return (
    <>
      <Chips all={results} chosen={result} onChoose={load} />
      <Screen height={380}>
        <AnswerLayout answer={answer}>
          {(star) => (
            <div style={{ padding: 16 }}>
              <img
                src={mediaUrl(`${star.key}-banner`)}
                alt=""
                style={{ width: '100%', borderRadius: 'var(--radius-card)' }}
              />
              <h3>{star.title}</h3>
              {star.name} · {star.note}
              <p>
                <Chip
                  onClick={() => {
                    // Turned before refresh, which asks at once. With 有内容 chosen the first press
                    // fails and the second succeeds; after a failure the record stays, and a
                    // message tells of it.
                    next.succeeds = !next.succeeds
                    void answer.refresh()
                  }}
                >
                  刷新，每两次失败一次
                </Chip>
              </p>
            </div>
          )}
        </AnswerLayout>
      </Screen>
    </>
  )
}

interface ChipsProps<Name extends string> {
  all: Record<Name, unknown>
  chosen: Name
  onChoose: (name: Name) => void
}

/**
 * Only the keys of `all` are read, in their order, so any record can serve as the choices.
 * Object.keys gives plain strings, hence the cast back to Name.
 */
function Chips<Name extends string>({ all, chosen, onChoose }: ChipsProps<Name>) {
  return (
    <div style={{ display: 'flex', flexWrap: 'wrap', gap: 8, marginBottom: 10 }}>
      {(Object.keys(all) as Name[]).map((name) => (
        <Chip key={name} isChosen={name === chosen} onClick={() => onChoose(name)}>
          {name}
        </Chip>
      ))}
    </div>
  )
}

export const gallery: GallerySection[] = [
  { title: '列表页', content: <SampleList /> },
  { title: '页头下的列表', content: <ListBelowHeader /> },
  { title: '一条内容的页面', content: <SampleAnswer /> },
]
