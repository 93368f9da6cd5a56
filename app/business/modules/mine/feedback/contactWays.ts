import { K } from '#resources/lang/K.ts'

/** How the fan wants to be answered. */
export interface ContactWay {
  /** Also stands before the contact that is sent. */
  label: string
  icon: string
  rule: RegExp
  inputMode: 'numeric' | 'email' | 'tel'
}

export const contactWays: readonly ContactWay[] = [
  { label: K.mineFeedBackByQQ, icon: 'mine_feedback_byqq', rule: /^[0-9]+$/, inputMode: 'numeric' },
  {
    label: K.mineFeedBackByEMail,
    icon: 'mine_feedback_by_email',
    // Any sign may part the domain's labels, but none that can stand in one: else a long wrong text takes minutes.
    rule: /^[A-Za-z0-9一-龥]+@[a-zA-Z0-9_-]+([^a-zA-Z0-9_-][a-zA-Z0-9_-]+)+$/,
    inputMode: 'email',
  },
  {
    label: K.mineFeedBackByPhone,
    icon: 'mine_feedback_by_phone',
    rule: /^1[3-9][0-9]{9}$/,
    inputMode: 'tel',
  },
]
