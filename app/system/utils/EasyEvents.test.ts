/*
 * Checks the order and the rules of delivery of `EasyEvents` on one event name. Its registry
 * outlives a test, so all listeners of the name are removed after each one. Delivery is
 * synchronous, hence `heard` can be compared right after `notify`.
 */
import { afterEach, expect, test } from 'vitest'
import { EasyEvents } from './EasyEvents.ts'

const event = 'prism_load_completed'
const heard: string[] = []
const hear = (who: string) => () => void heard.push(who)

afterEach(() => {
  EasyEvents.unregister(event)
  heard.length = 0
})

test('calls the last registered first, and void listeners only without a payload', () => {
  EasyEvents.register(event, {
    valueListener: ({ value, payload }) => heard.push(`${value} ${payload}`),
  })
  EasyEvents.register(event, { voidListener: hear('void') })
  EasyEvents.notify({ name: event, value: 7 })
  EasyEvents.notify({ name: event, payload: 'x' })
  // The payload 'x' reaches the value listener alone; fields that the sender leaves out arrive as
  // null.
  expect(heard).toEqual(['void', '7 null', 'null x'])
})

test('listeners may come and go while an event is delivered', () => {
  const a = hear('A')
  EasyEvents.register(event, { voidListener: a })
  EasyEvents.register(event, { voidListener: hear('B') })
  const c = () => {
    heard.push('C')
    EasyEvents.unregister(event, { listener: a })
    EasyEvents.unregister(event, { listener: c })
    EasyEvents.register(event, { voidListener: hear('D') })
  }
  EasyEvents.register(event, { voidListener: c })
  EasyEvents.notify({ name: event })
  // `notify` walks a copy of A, B, C from its end. C removes A, which is then skipped, and adds D,
  // which is not in that copy. The list is now B, D, so the next event reaches D first.
  expect(heard).toEqual(['C', 'B'])
  EasyEvents.notify({ name: event })
  expect(heard).toEqual(['C', 'B', 'D', 'B'])
})

test('a listener registered twice leaves once at a time', () => {
  const twice = hear('twice')
  EasyEvents.register(event, { voidListener: twice })
  EasyEvents.register(event, { voidListener: twice })
  EasyEvents.unregister(event, { listener: twice })
  EasyEvents.notify({ name: event })
  expect(heard).toEqual(['twice'])
})

test('a throwing listener stops the ones before it and fails the sender', () => {
  EasyEvents.register(event, { voidListener: hear('first') })
  EasyEvents.register(event, {
    voidListener: () => {
      throw new Error('broken')
    },
  })
  expect(() => EasyEvents.notify({ name: event })).toThrow('broken')
  // The broken listener registered last and runs first, so 'first' is never reached.
  expect(heard).toEqual([])
})
