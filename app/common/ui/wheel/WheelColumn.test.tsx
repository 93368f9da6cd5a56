/*
 * Turns WheelColumn in a real browser by finger, mouse, keys and select, then checks which row
 * stands in the middle and what onChange heard. Two coupled columns keep the state as an owner
 * would, so a choice in the first also swaps the second's rows. Positions are measured on the
 * drawn rows, and checks after a turn wait until they hold.
 */
import { useState } from 'react'
import { expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { Finger } from '#sandbox/Finger.ts'
import { DeviceInfo } from '#system/utils/DeviceInfo.ts'
import { WheelColumn } from './WheelColumn.tsx'

const sizes = [20, 3, 8]

/** The second column's rows depend on the first one's. */
function Columns({ onChange }: { onChange(columns: [number, number]): void }) {
  const [[first, second], setColumns] = useState<[number, number]>([0, 12])
  const choose = (columns: [number, number]) => {
    setColumns(columns)
    onChange(columns)
  }
  const row = (index: number) => `${index}`
  return (
    <div style={{ display: 'grid', gridTemplateColumns: '150px 150px', height: 180 }}>
      <WheelColumn
        label="first"
        count={3}
        index={first}
        onChange={(at) => choose([at, 0])}
        {...{ row, rowHeight: 36 }}
      />
      <WheelColumn
        label="second"
        count={sizes[first]}
        index={second}
        onChange={(at) => choose([first, at])}
        {...{ row, rowHeight: 36 }}
      />
    </div>
  )
}

const choice = (name: string) => page.getByRole('combobox', { name })
/**
 * The rows are hidden from role queries, so the turning part is reached as the select's next
 * sibling.
 */
const column = (name: string) => choice(name).element().nextElementSibling!
const middle = (name: string) =>
  [...column(name).children].findIndex((row) => {
    const { top } = row.getBoundingClientRect()
    // A height of 180 px holds five rows of 36, so the middle one starts (180 - 36) / 2 = 72 px
    // down. While the column is between two rows, findIndex gives -1.
    return Math.abs(top - column(name).getBoundingClientRect().top - 72) < 1
  })
const comesToRest = (name: string, row: number) => vi.waitFor(() => expect(middle(name)).toBe(row))

test('tells each row that passes, rests on one, and takes new rows without a word', async () => {
  const onChange = vi.fn()
  // Compares the whole list of calls, so an extra or repeated one fails too.
  const passes = (...columns: [number, number][]) =>
    vi.waitFor(() => expect(onChange.mock.calls.flat()).toEqual(columns))
  await render(<Columns onChange={onChange} />)
  expect(middle('second')).toBe(12)

  const finger = new Finger()
  await finger.down(220, 60)
  // The column starts at 12 * 36 = 432; 80 px less is 352, and 352 / 36 rounds to 10.
  await finger.move(0, 80, 20)
  await passes([0, 11], [0, 10])
  await finger.up()
  await vi.waitFor(() => expect(middle('second')).toBeGreaterThan(-1))

  onChange.mockClear()
  await userEvent.click(page.elementLocator(column('first')).getByText('1'))
  await comesToRest('first', 1)
  // The second column's jump to 0 is not told: its effect has noted row 0 before the scroll event
  // comes.
  await passes([1, 0])
  await comesToRest('second', 0)
})

test('turns by the keys and under a dragging mouse', async () => {
  const onChange = vi.fn()
  await render(<Columns onChange={onChange} />)
  await userEvent.tab()
  await userEvent.tab()
  await userEvent.keyboard('{ArrowDown}')
  await comesToRest('second', 13)
  await userEvent.keyboard('{Home}')
  await comesToRest('second', 0)

  const rows = page.elementLocator(column('second'))
  // The way of 72 px is over 4, so letting go doesn't count as a tap. Without exact, "2" would
  // also match 12.
  await userEvent.dragAndDrop(rows.getByText('2', { exact: true }), rows.getByText('0', { exact: true }))
  await comesToRest('second', 2)
  await vi.waitFor(() => expect(onChange).toHaveBeenLastCalledWith([0, 2]))
})

test('a finger at the upper edge turns the column, too', async () => {
  await render(<Columns onChange={vi.fn()} />)
  const { x, y } = column('second').getBoundingClientRect()
  const finger = new Finger()
  // (3 - 90) / 36 rounds to -2, so the tap brings row 12 - 2 = 10.
  await finger.down(x + 75, y + 3)
  await finger.up()
  await comesToRest('second', 10)
})

test('a reader turns nothing by what it brings into sight, only by choosing', async () => {
  // Set before rendering: only on iOS does the select take pointer events, which elementFromPoint
  // below needs.
  vi.spyOn(DeviceInfo, 'isIOS', 'get').mockReturnValue(true)
  const onChange = vi.fn()
  await render(<Columns onChange={onChange} />)
  const options = page.getByRole('option').elements()
  expect(options).toHaveLength(sizes[0] + 3)
  for (const option of options) {
    option.scrollIntoView()
    // Scroll events go out before a frame's callbacks, so a turned column would have spoken by
    // then.
    await new Promise(requestAnimationFrame)
  }
  expect(onChange).not.toHaveBeenCalled()

  const { left, top, width, height } = choice('first').element().getBoundingClientRect()
  expect(document.elementFromPoint(left + width / 2, top + height / 2)).toBe(choice('first').element())
  await userEvent.selectOptions(choice('first'), '2')
  await comesToRest('first', 2)
  expect(choice('second').getByRole('option').elements()).toHaveLength(sizes[2])
  await userEvent.selectOptions(choice('second'), '7')
  await comesToRest('second', 7)
  expect(onChange.mock.calls.flat()).toEqual([
    [2, 0],
    [2, 7],
  ])
})

test('stands on its row also when the rows come late', async () => {
  const onChange = vi.fn()
  const wheel = (count: number) => (
    <div style={{ height: 180 }}>
      <WheelColumn label="late" index={12} row={(at) => at} rowHeight={36} {...{ count, onChange }} />
    </div>
  )
  // Without rows there is nothing to scroll. The changed count alone makes the effect run again,
  // to 12 * 36 = 432.
  const { rerender } = await render(wheel(0))
  await rerender(wheel(20))
  expect(middle('late')).toBe(12)
  expect(onChange).not.toHaveBeenCalled()
})
