import { useState } from 'react'
import { UserModel } from '#business/model/UserModel.ts'
import { ReportHolder } from '#business/report/ReportHolder.ts'
import { TextField } from '#common/ui/field/TextField.tsx'
import { PageTitleWithAction } from '#common/ui/page/PageTitle.tsx'
import { KToast } from '#common/ui/toast/KToast.ts'
import { type OpenPage, serviceLocator } from '#platform'
import { TopicFonts } from '../../TopicFonts.ts'
import styles from './TopicMineEditNamePage.module.css'

/** `userName` is the nickname until now. */
export const open: OpenPage = ({ userName }, _life, page) => {
  const mayTake = (name: string) => [...name].length > 1 && name !== userName
  const commit = async (name: string) => {
    ReportHolder.topicMineEditReport.setAction(5)
    if (!mayTake(name) || !(await serviceLocator.get(UserModel).changeName(name))) return
    page.close()
    KToast.show('修改成功')
  }
  return <TopicMineEditNamePage mayTake={mayTake} commit={commit} />
}

interface Props {
  mayTake: (name: string) => boolean
  commit: (name: string) => void
}

function TopicMineEditNamePage({ mayTake, commit }: Props) {
  const [name, setName] = useState('')
  const isReady = mayTake(name)
  return (
    <PageTitleWithAction
      title="修改昵称"
      action={
        <button
          type="button"
          className={styles.commit}
          style={isReady ? TopicFonts.minePageEditLabelCommit : TopicFonts.minePageEditLabelTips}
          disabled={!isReady}
          onClick={() => commit(name)}
        >
          提交审核
        </button>
      }
    >
      <div className={styles.body}>
        <label className={styles.row} style={TopicFonts.minePageEditLabel}>
          昵称
          <TextField
            value={name}
            onChange={setName}
            onSubmit={(text) => text !== '' && commit(text)}
            allows={/[^ ]/}
            max={20}
            sizeOf={widthOf}
            placeholder="输入昵称"
            enterKeyHint="done"
            autoCapitalize="none"
          />
        </label>
      </div>
    </PageTitleWithAction>
  )
}

/** Ten Chinese characters take as much room as twenty letters. */
const widthOf = (character: string) => (character <= '\x7f' ? 1 : 2)
