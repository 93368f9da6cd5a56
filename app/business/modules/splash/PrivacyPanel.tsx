/*
 * Lays out the notice on permissions and the two agreements, with one way to agree and one to
 * leave. It keeps no state: each button only calls the function it was given, and whoever shows
 * the panel also has to take it away.
 */
import { MainButton } from '#common/ui/button/MainButton.tsx'
import styles from './PrivacyPanel.module.css'

/**
 * The line breaks belong to the string, and the paragraph shows them only if its style preserves
 * white space.
 */
const introduction = `欢迎您使用“ 澄悦星港 ”。我们将严格遵守相关的法律法规和隐私政策保护您的个人信息。为提供基本服务，我们需要联网并调用如下权限，部分权限会收集应用正常运行必要的个人信息：

• 读取手机状态：
用于获取设备识别码，识别和区分用户
• 读写存储权限：
用于App内视频、壁纸图片等功能的加载等

如果您不同意调用以上必要权限，可能导致应用的部分功能无法正常运行。如果您想撤回授权，您可选择卸载本应用或前往“设置”>“权限管理”关闭对本应用的授权。`

interface Props {
  onAgree: () => void
  onRefuse: () => void
  onUserAgreement: () => void
  onPrivacyPolicy: () => void
}

export function PrivacyPanel({ onAgree, onRefuse, onUserAgreement, onPrivacyPolicy }: Props) {
  return (
    <section className={styles.panel} aria-label="用户协议和隐私协议提示">
      <div className={styles.text}>
        <h1>用户协议和隐私协议提示</h1>
        <p>{introduction}</p>
        <p>
          请您阅读并同意以下协议
          <button type="button" className={styles.link} onClick={onUserAgreement}>
            《用户协议》
          </button>
          和
          <button type="button" className={styles.link} onClick={onPrivacyPolicy}>
            《隐私协议》
          </button>
        </p>
      </div>
      <MainButton onClick={onAgree}>同意</MainButton>
      <button type="button" className={styles.leave} onClick={onRefuse}>
        不同意并退出
      </button>
    </section>
  )
}
