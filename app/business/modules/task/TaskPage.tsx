import { AnswerFailure } from '#business/base/answer/AnswerFailure.tsx'
import { TaskDataModel } from '#business/model/task/TaskDataModel.ts'
import { BasePageEmptyWidget } from '#common/ui/holder/BasePageEmptyWidget.tsx'
import { QuillfernFooter } from '#common/ui/refresh/QuillfernFooter.tsx'
import { type OpenPage, RefreshList, useNotifier, useProvided } from '#platform'
import { clickTaskButton } from './reward/clickTaskButton.ts'
import { TaskCardPlaceholder, TaskCardWidget } from './TaskCardWidget.tsx'
import styles from './TaskPage.module.css'
import { TaskPageHeader } from './TaskPageHeader.tsx'
import { TaskPageModel } from './TaskPageModel.ts'

export const open: OpenPage = (_params, life) => {
  const model = life.own(new TaskPageModel())
  model.start(life)
  return <TaskPage model={model} />
}

const placeholders = [0, 1, 2, 3, 4]

/** Where energy is earned: bubbles to collect, and tasks that pay. */
export function TaskPage({ model }: { model: TaskPageModel }) {
  const { failure, refreshController, pull } = useNotifier(model)
  const isEmpty = useNotifier(useProvided(TaskDataModel), ({ cards }) => !cards?.length)
  return (
    <RefreshList
      className={styles.page}
      header={{ extent: 70, triggerDistance: 70, completeDuration: 500, floating: true, link: pull }}
      footer={isEmpty ? null : new QuillfernFooter({ noMore: true })}
      onRefresh={model.refresh}
      controller={refreshController}
      firstRefresh
      emptyView={
        failure && isEmpty ? (
          <div className={styles.failure}>
            <TaskPageHeader model={model} hasSea={false} />
            <AnswerFailure answer={model} retry={() => refreshController.refresh()} />
          </div>
        ) : null
      }
    >
      <TaskPageHeader model={model} hasSea />
      <TaskBottomPanel model={model} />
    </RefreshList>
  )
}

function TaskBottomPanel({ model }: { model: TaskPageModel }) {
  const { cards } = useNotifier(useProvided(TaskDataModel))
  if (cards === null) return placeholders.map((at) => <TaskCardPlaceholder key={at} />)
  if (cards.length === 0) return <BasePageEmptyWidget emptyText="新的任务还在路上" />
  return cards.map((card) => (
    <TaskCardWidget key={card.taskId} card={card} onTap={() => clickTaskButton(card, model.energyBar)} />
  ))
}
