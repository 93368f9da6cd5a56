/*
 * Checks how typed, pasted and composed text is cut down to what a field may hold, first through
 * `fitText` alone and then through mounted fields in the browser. The table marks the caret with a
 * bar inside plain strings. The mounted tests drive the keyboard and an input method, then read
 * value and caret back from the one textbox on the page.
 */
import { useState } from 'react'
import { expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { devTools } from '#sandbox/devTools.ts'
import { endWordOnIphone } from '#sandbox/endWordOnIphone.ts'
import { fitText } from './fitText.ts'
import { PhoneInputWidget } from './PhoneInputWidget.tsx'
import { TextField } from './TextField.tsx'

/** An input method shows what it is given, letter by letter, and puts a word in its place. */
async function compose(letters: string, word: string) {
  // Each round sends the whole word so far, as a composition replaces its own earlier text: "wan"
  // goes out as w, wa, wan.
  for (let end = 1; end <= letters.length; end++) {
    const text = letters.slice(0, end)
    await devTools.send('Input.imeSetComposition', { text, selectionStart: end, selectionEnd: end })
  }
  // The field under test allows no Latin letters, yet they have to stand here: trimming them
  // before the word ends would break the composition.
  expect(field().value).toContain(letters)
  await devTools.send('Input.insertText', { text: word })
}

const field = () => page.getByRole('textbox').element() as HTMLInputElement

test.each([
  ['the end of a paste gives way', 'ab|', { max: 1 }, 'a|'],
  ['the old text stays when the new one is too long', 'abXYZ|cd', { max: 5 }, 'abX|cd'],
  ['what may not enter takes no room', '+1-3|8', { allows: /\d/, max: 3 }, '13|8'],
  [
    'what may not enter keeps its neighbours apart',
    '3-2#楼1-|',
    { allows: /[\d楼 ]/, instead: ' ' },
    '3 2 楼1 |',
  ],
  ['wide digits become plain ones', '１３８号|', { allows: /[一-龥\d]/ }, '138号|'],
  ['wide digits stay where any may enter', '１３ ８|', { allows: /[^ ]/ }, '１３８|'],
  ['a sign of two units stays whole', '船🚢🚢|', { max: 2 }, '船🚢|'],
  [
    'a wide character counts twice',
    '小满ab|',
    { max: 5, sizeOf: (c: string) => (c < '\x7f' ? 1 : 2) },
    '小满a|',
  ],
])('%s', (_, typed, rule, expected) => {
  // The bar's index is also the caret's offset once the bar is gone. "abXYZ|cd" becomes "abXYZcd"
  // with the caret at 5; its size of 7 exceeds 5, so Z and Y go and "abX|cd" is left.
  const { text, caret } = fitText(typed.replace('|', ''), typed.indexOf('|'), rule)
  expect(`${text.slice(0, caret)}|${text.slice(caret)}`).toBe(expected)
})

test('ten characters of an input method arrive whole, the eleventh does not enter', async () => {
  const onChange = vi.fn()
  const onSubmit = vi.fn()
  await render(<TextField max={10} allows={/[一-龥]/} {...{ onChange, onSubmit }} />)
  await userEvent.click(field())
  await compose("gang'wan'li'de", '港湾里的')
  await compose("deng'ta'liang'zhe", '灯塔亮着')
  await compose('wan', '晚')
  await compose('an', '安')
  expect(field().value).toBe('港湾里的灯塔亮着晚安')
  expect(onChange).toHaveBeenLastCalledWith('港湾里的灯塔亮着晚安')

  // The field is full, so the character entered at 4 is itself the one to give way, and the caret
  // returns to 4.
  field().setSelectionRange(4, 4)
  await compose('na', '那')
  expect(field().value).toBe('港湾里的灯塔亮着晚安')
  expect(field().selectionStart).toBe(4)
  endWordOnIphone(field())
  await userEvent.keyboard('{Enter}')
  expect(onSubmit).toHaveBeenCalledExactlyOnceWith('港湾里的灯塔亮着晚安')
})

test('a dropped character leaves the caret where it was typed', async () => {
  await render(<PhoneInputWidget defaultValue="1380000" />)
  await userEvent.click(field())
  // The x is dropped and the caret must stay at 3 for the 5 to land behind 138. Setting the value
  // alone would move it to the end.
  field().setSelectionRange(3, 3)
  await userEvent.keyboard('x5')
  expect([field().value, field().selectionStart]).toEqual(['13850000', 4])
})

/** Keeps a number of at most four digits. */
function Count() {
  // Null stands for an empty field, which a count of 0 could not tell from a typed 0.
  const [count, setCount] = useState<number | null>(null)
  return (
    <PhoneInputWidget
      value={`${count ?? ''}`}
      onChange={(text) => setCount(text === '' ? null : Math.min(Number(text), 9999))}
    />
  )
}

test('an owner that keeps the text has the last word', async () => {
  await render(<Count />)
  await userEvent.click(field())
  // The first 0 gives a count of 0, the second makes "00", which is still 0 and shows as "0", and
  // the 7 makes "07", which is 7.
  await userEvent.keyboard('007')
  expect(field().value).toBe('7')
  // The digits run up to 7654; the last one makes 76543, which the owner caps at 9999.
  await userEvent.keyboard('6543')
  expect([field().value, field().selectionStart]).toEqual(['9999', 4])
})
