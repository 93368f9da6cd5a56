import { TaskDataModel } from '#business/model/task/TaskDataModel.ts'
import { ErrorRetryWidget } from '#common/ui/holder/ErrorRetryWidget.tsx'
import { QuillfernFooter } from '#common/ui/refresh/QuillfernFooter.tsx'
import { type OpenPage, RefreshList, useNotifier, useProvided } from '#platform'
import { clickTaskButton } from './reward/clickTaskButton.ts'
import { TaskCardWidget } from './TaskCardWidget.tsx'
import styles from './TaskPage.module.css'
import { TaskPageHeader } from './TaskPageHeader.tsx'
import { TaskPageModel } from './TaskPageModel.ts'

export const open: OpenPage = (_params, life) => {
  const model = life.own(new TaskPageModel())
  model.start(life)
  return <TaskPage model={model} />
}

/** Where energy is earned: bubbles to collect, and tasks that pay. */
export function TaskPage({ model }: { model: TaskPageModel }) {
  const { hasFailed, refreshController, pull } = useNotifier(model)
  const isEmpty = useNotifier(useProvided(TaskDataModel), ({ cards }) => cards === null)
  return (
    <RefreshList
      className={styles.page}
      header={{ extent: 70, triggerDistance: 70, completeDuration: 500, floating: true, link: pull }}
      footer={new QuillfernFooter({ noMore: true })}
      onRefresh={model.refresh}
      controller={refreshController}
      firstRefresh
      emptyView={
        hasFailed && isEmpty ? (
          <div className={styles.failure}>
            <TaskPageHeader model={model} hasSea={false} />
            <ErrorRetryWidget retryCallback={() => refreshController.refresh()} />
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
  return cards?.map((card) => (
    <TaskCardWidget key={card.taskId} card={card} onTap={() => clickTaskButton(card, model.energyBar)} />
  ))
}
