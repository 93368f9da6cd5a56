/*
 * Checks the machine's timing and random choices on fake timers, once locked and once open. The
 * choices aren't seeded, so each test runs 200 rounds and checks what must hold in every one.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { SlotMachine } from './SlotMachine.ts'

beforeEach(() => void vi.useFakeTimers())

/**
 * Gives the indexes of the boxes in a state, not the boxes.
 */
const boxesOf = (machine: SlotMachine, state: string) =>
  [...machine.boxes.keys()].filter((box) => machine.boxes[box] === state)

test('another box shakes every two seconds until the machine is unlocked, and none while nobody watches', () => {
  let isWatched = true
  const machine = new SlotMachine(() => isWatched)
  machine.start()
  expect(boxesOf(machine, 'still')).toHaveLength(9)
  // No box has this index, so the first shake passes the comparison.
  let last = -1
  for (let count = 0; count < 200; count++) {
    vi.advanceTimersByTime(2000)
    const shaking = boxesOf(machine, 'shaking')
    expect(shaking).toHaveLength(1)
    expect(shaking[0]).not.toBe(last)
    last = shaking[0]
  }
  // The interval goes on but skips its action, so ten ticks later the last box is still shaking.
  isWatched = false
  vi.advanceTimersByTime(20_000)
  expect(boxesOf(machine, 'shaking')).toEqual([last])
  isWatched = true

  expect(machine.unlock()).toBe(true)
  expect(machine.unlock()).toBe(false)
  vi.advanceTimersByTime(20_000)
  expect(boxesOf(machine, 'still')).toHaveLength(9)
  machine.dispose()
})

test('an open machine calls with two or three still boxes at a time, each of which it may be', () => {
  const machine = new SlotMachine(() => true)
  machine.start()
  vi.advanceTimersByTime(2000)
  machine.open()
  // Opening before unlocking is ignored, as the lock isn't springing yet.
  expect(machine.lock).toBe('locked')
  machine.unlock()
  machine.open()
  const called = new Set<number>()
  const counts = new Set<number>()
  for (let count = 0; count < 200; count++) {
    const calling = boxesOf(machine, 'calling')
    counts.add(calling.length)
    for (const box of calling) {
      called.add(box)
      // Only still boxes can be called, so without this reset the calls of several rounds would
      // mix.
      machine.setBox(box, 'still')
    }
    vi.advanceTimersByTime(2000)
  }
  expect([...counts].sort()).toEqual([2, 3])
  expect(called.size).toBe(9)

  machine.boxes.fill('still')
  machine.setBox(4, 'opening')
  vi.advanceTimersByTime(60_000)
  expect(machine.boxes[4]).toBe('opening')
  machine.dispose()
  expect(vi.getTimerCount()).toBe(0)
})
