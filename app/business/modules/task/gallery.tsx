/*
 * Gives the gallery a section with a balance pill and three task cards made from fixed samples,
 * with no model or server behind them. Tapping the pill or a card starts the same reward
 * animation, which looks up the pill's wrapper by its id at the moment of the tap. The id in the
 * query and the one on the wrapper must therefore stay the same.
 */
import type { TaskCardModel } from '#business/model/task/TaskCardModel.ts'
import { BalancePill } from '#business/ui/BalancePill.tsx'
import type { GallerySection } from '#common/ui/gallery/GallerySection.ts'
import { showSurprisedView } from '../shop/animation/showSurprisedView.tsx'
import { TaskCardWidget } from './TaskCardWidget.tsx'

/**
 * The claimable card is also the base that the others spread and override.
 */
const card: TaskCardModel = {
  taskId: 1,
  taskType: 1,
  title: '登录账号，领一份见面礼',
  progressText: '完成进度 1/1',
  buttonText: '立即领取',
  gainText: '+100',
  taskFlag: 'newPeople',
  completeState: 'canReward',
  rewardType: 'energy',
  rewardCount: 100,
  canDouble: false,
  link: null,
}
const cards: readonly TaskCardModel[] = [
  card,
  {
    ...card,
    title: '和明星聊完三个话题，再把最喜欢的一句话念给自己听',
    progressText: '完成进度 2/3',
    buttonText: '去聊天',
    gainText: '+12.5',
    taskFlag: 'common',
    completeState: 'todo',
    rewardType: 'coin',
  },
  {
    ...card,
    title: '发一条动态',
    buttonText: '已完成',
    gainText: '+30',
    taskFlag: 'common',
    completeState: 'completed',
  },
]

/** The reward flies to the pill that is tapped. */
const burst = () => showSurprisedView(document.querySelector<HTMLElement>('#reward-target'), 20)

export const gallery: GallerySection[] = [
  {
    title: '任务与奖励',
    content: (
      <div>
        <div id="reward-target" style={{ width: 'max-content', margin: '10px 14px 20px' }}>
          <BalancePill kind="energy" balance={1280} onTap={burst} />
        </div>
        {cards.map((each) => (
          <TaskCardWidget key={each.title} card={each} onTap={burst} />
        ))}
      </div>
    ),
  },
]
