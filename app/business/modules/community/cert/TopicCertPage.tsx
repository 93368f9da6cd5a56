import { ReportHolder } from '#business/report/ReportHolder.ts'
import { PhoneInputWidget } from '#common/ui/field/PhoneInputWidget.tsx'
import { PageTitle } from '#common/ui/page/PageTitle.tsx'
import { type OpenPage, useNotifier } from '#platform'
import { useSecondsUntil } from '#system/utils/useSecondsUntil.ts'
import { TopicFonts } from '../TopicFonts.ts'
import { TopicCertModel } from './TopicCertModel.ts'
import styles from './TopicCertPage.module.css'

const report = (action: number) => ReportHolder.topicCertReport.setAction(action)

export const open: OpenPage = (_params, life, page) => {
  const model = life.own(new TopicCertModel(() => page.close()))
  life.onEnd(() => report(8))
  report(1)
  return <TopicCertPage model={model} />
}

function TopicCertPage({ model }: { model: TopicCertModel }) {
  const { errorTips, isConfirmEnable } = useNotifier(model)
  const confirm = async () => {
    report(3)
    report((await model.confirm()) ? 4 : 5)
  }
  return (
    <PageTitle title="绑定手机号">
      <div className={styles.panel} style={TopicFonts.certPageNum}>
        <div className={styles.row}>
          <PhoneInputWidget placeholder="请输入手机号" onChange={model.setPhone} />
        </div>
        <div className={styles.row}>
          <PhoneInputWidget
            placeholder="请输入6位数字验证码"
            max={6}
            autoComplete="one-time-code"
            onChange={model.setCode}
          />
          <CodeButton model={model} />
        </div>
        <p className={styles.error} style={TopicFonts.certPageErrorTips} role="alert">
          {errorTips}
        </p>
        <button
          type="button"
          className={styles.confirm}
          style={TopicFonts.certPageConfirmButton}
          disabled={!isConfirmEnable}
          onClick={confirm}
        >
          确认
        </button>
      </div>
    </PageTitle>
  )
}

function CodeButton({ model }: { model: TopicCertModel }) {
  const seconds = useSecondsUntil(useNotifier(model, ({ nextCodeAt }) => nextCodeAt))
  const request = async () => {
    report(2)
    report((await model.getAuthCode()) ? 6 : 7)
  }
  if (seconds > 0) {
    return (
      <span className={styles.code} style={TopicFonts.certPageNumTips}>
        {seconds}s后再次获取
      </span>
    )
  }
  return (
    <button type="button" className={styles.code} style={TopicFonts.certPageGetCodeTips} onClick={request}>
      获取验证码
    </button>
  )
}
