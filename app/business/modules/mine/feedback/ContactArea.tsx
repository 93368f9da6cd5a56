import { TextField } from '#common/ui/field/TextField.tsx'
import { Picture } from '#common/ui/Picture.tsx'
import { useNotifier } from '#platform'
import { K } from '#resources/lang/K.ts'
import styles from './ContactArea.module.css'
import { contactWays } from './contactWays.ts'
import type { FeedBackModel } from './FeedBackModel.ts'

/** How and where the fan can be reached. */
export function ContactArea({ model }: { model: FeedBackModel }) {
  const { content, isChoosingWay } = useNotifier(model)
  const { contact, contactWay } = content
  return (
    <div className={styles.area}>
      <button
        type="button"
        className={styles.way}
        aria-haspopup="menu"
        aria-expanded={isChoosingWay}
        onClick={() => model.chooseWay(true)}
      >
        {contactWay.label}
        <Picture name="common_next_btn" width={18} className={styles.chevron} />
      </button>
      <TextField
        className={styles.contact}
        aria-label="联系方式"
        placeholder={K.mineFeedBackContactHint}
        inputMode={contactWay.inputMode}
        value={contact}
        onChange={(typed) => model.change({ contact: typed })}
      />
      {isChoosingWay && <Menu model={model} />}
    </div>
  )
}

function Menu({ model }: { model: FeedBackModel }) {
  return (
    <>
      <button
        type="button"
        className={styles.beside}
        aria-label="关闭菜单"
        onClick={() => model.chooseWay(false)}
      />
      <div className={styles.menu} role="menu">
        {contactWays.map((way) => (
          <button key={way.label} type="button" role="menuitem" onClick={() => model.selectContactWay(way)}>
            <Picture name={way.icon} width={24} />
            {way.label}
          </button>
        ))}
      </div>
    </>
  )
}
