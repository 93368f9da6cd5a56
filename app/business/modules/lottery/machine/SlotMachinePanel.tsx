/*
 * Lays out the slot machine and connects it to the lottery model: taps on boxes, the start button
 * and the rules go to the model, while the button for owned toys goes to the caller. The small
 * parts below each subscribe to the notifier they need, the machine for the lock or info for price
 * and news, so the panel itself subscribes to nothing.
 */
import { TickerMarquee } from '#common/ui/motion/TickerMarquee.tsx'
import { Picture } from '#common/ui/Picture.tsx'
import { useNotifier } from '#platform'
import type { LotteryModel } from '../LotteryModel.ts'
import { PictureButton } from '../ui/PictureButton.tsx'
import { LotteryBoxLocker } from './LotteryBoxLocker.tsx'
import { SlotBoxItem } from './SlotBoxItem.tsx'
import styles from './SlotMachinePanel.module.css'

interface Props {
  lottery: LotteryModel
  onToys: () => void
}

/**
 * Box indexes run from left to right and downwards, so box 4 is the middle one, at top 258. The
 * top is also the row's React key and must differ between rows.
 */
const rows = [
  { top: 175, boxes: [0, 1, 2] },
  { top: 258, boxes: [3, 4, 5] },
  { top: 338, boxes: [6, 7, 8] },
]

/** The slot machine: boxes behind glass, under the roof of a stall. */
export function SlotMachinePanel({ lottery, onToys }: Props) {
  const { machine } = lottery
  return (
    <section className={styles.panel}>
      <div className={styles.machine}>
        <div className={styles.light} />
        <Picture name="lottery_slot_machine_bg" width={320} height={470} className={styles.body} />
        <PictureButton picture="lottery_btn_box_already_bg" className={styles.toys} onTap={onToys}>
          已拥有
        </PictureButton>
        <Price lottery={lottery} />
        <StartButton lottery={lottery} />
        <Invitation lottery={lottery} />
        {rows.map(({ top, boxes }) => (
          <div key={top} className={styles.row} style={{ top }}>
            {boxes.map((box) => (
              <SlotBoxItem key={box} machine={machine} box={box} onTap={() => void lottery.tapBox(box)} />
            ))}
          </div>
        ))}
        <LotteryBoxLocker machine={machine} />
        <Picture name="lottery_machine_roof" width={343} height={481} className={styles.roof} />
        <Notice lottery={lottery} />
        <PictureButton
          picture="lottery_image_box_doubt_bg"
          className={styles.rules}
          onTap={() => lottery.showRules()}
        >
          规则
        </PictureButton>
      </div>
    </section>
  )
}

/** What the next box costs: nothing once a day. */
function Price({ lottery }: { lottery: LotteryModel }) {
  // The result isn't used: the call subscribes this part, so that the getters below are read again
  // when info notifies.
  useNotifier(lottery.info)
  if (lottery.hasFreeBox) {
    return (
      <p className={styles.free}>
        免费<b>1</b>次
      </p>
    )
  }
  return (
    <div className={styles.sign}>
      <Picture name="lottery_image_box_energy_bg" width={140} height={118} />
      <p>
        花费: {lottery.price}
        <Picture name="mine_energy_ic" width={24} alt="澄悦能量" />
      </p>
    </div>
  )
}

/**
 * The model's unlock is handed over as a bare reference, so it has to work without being called on
 * the model.
 */
function StartButton({ lottery }: { lottery: LotteryModel }) {
  // Springing counts as no longer locked, so the button is disabled from the moment of unlocking
  // and not only once the glass is gone.
  const isLocked = useNotifier(lottery.machine, ({ lock }) => lock === 'locked')
  return (
    <PictureButton
      picture={isLocked ? 'lottery_btn_box_luck_draw' : 'lottery_btn_box_unluck_draw'}
      className={`${styles.start} ${isLocked ? styles.invites : styles.used}`}
      disabled={!isLocked}
      onTap={lottery.unlock}
    >
      开始
    </PictureButton>
  )
}

/** Says what the hands on the boxes show. */
function Invitation({ lottery }: { lottery: LotteryModel }) {
  // The output element stays while it is empty, so that the text arrives in an existing live
  // region, which screen readers can announce.
  const isOpen = useNotifier(lottery.machine, ({ lock }) => lock === 'open')
  return <output className={styles.invitation}>{isOpen && '请选一个盲盒'}</output>
}

/** Who won what lately. */
function Notice({ lottery }: { lottery: LotteryModel }) {
  const { data } = useNotifier(lottery.info)
  // Missing data gives an empty list, and null entries are dropped. The joined texts are the
  // marquee's key below, so changed news mounts a new marquee, while equal news leaves the running
  // one alone.
  const news = (data?.shufflingList ?? []).filter((text) => text !== null)
  return (
    <div className={styles.notice}>
      <Picture name="lottery_voice_ic" width={16} />
      <TickerMarquee key={news.join()} texts={news} itemDuration={1000} />
    </div>
  )
}
