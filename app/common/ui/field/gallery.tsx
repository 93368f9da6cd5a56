/*
 * Shows a name field, a phone field and a longer text with its count, all on one piece of screen.
 * The first two fields keep their own text, whereas `Words` holds its text in state because the
 * count beneath is drawn from it.
 */
import { useState } from 'react'
import type { GallerySection } from '../gallery/GallerySection.ts'
import { Screen } from '../gallery/Screen.tsx'
import { PhoneInputWidget } from './PhoneInputWidget.tsx'
import { TextField } from './TextField.tsx'

const row = {
  display: 'grid',
  gridTemplateColumns: '92px 1fr',
  padding: '14px var(--card-pad)',
  borderBottom: '0.5px solid var(--hairline)',
}

function Words() {
  // The count spreads the text into characters, just as `fitText` measures it against `max`;
  // `length` would count an emoji such as 🚢 as two.
  const [text, setText] = useState('海鸥闹铃太准时了，能不能加一个“再睡五分钟”？')
  return (
    <div style={{ padding: 'var(--card-pad)' }}>
      <TextField value={text} onChange={setText} max={100} lines={4} aria-label="意见" placeholder="说说看" />
      <p style={{ margin: '8px 0 0', color: 'var(--note)', textAlign: 'right' }}>{[...text].length}/100</p>
    </div>
  )
}

export const gallery: GallerySection[] = [
  {
    title: '输入框',
    content: (
      <Screen height="auto">
        <label style={row}>
          <b>收货人姓名</b>
          <TextField allows={/[一-龥\da-zA-Z]/} max={17} placeholder="请填写您的姓名" />
        </label>
        <label style={row}>
          <b>手机号码</b>
          <PhoneInputWidget placeholder="请输入11位手机号码" />
        </label>
        <Words />
      </Screen>
    ),
  },
]
