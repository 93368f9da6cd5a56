import { afterEach, beforeEach, describe, expect, test } from 'vitest'
import { localFiles } from '#platform'

const textOf = async (path: string) => (await localFiles.read(path)).text()

type Move = (this: FileSystemFileHandle, folder: FileSystemDirectoryHandle, name: string) => Promise<void>
const prototype = FileSystemFileHandle.prototype as FileSystemFileHandle & { move: Move }
const { createWritable, move } = prototype
afterEach(() => Object.assign(prototype, { createWritable, move }))

/** As iOS 16, which moves no file over another. */
const moveToFreePlace: Move = async function (folder, name) {
  for await (const taken of folder.keys()) if (taken === name) throw new DOMException('', 'UnknownError')
  await move.call(this, folder, name)
}

describe.each(['the browser', 'a worker'])('%s', (writer) => {
  beforeEach(() => {
    if (writer === 'the browser') return
    Reflect.deleteProperty(prototype, 'createWritable')
    prototype.move = moveToFreePlace
  })

  test('writes, lists, moves and removes files in folders made as needed', async () => {
    const support = await localFiles.directory('support')
    await localFiles.write(`${support}/alarms//a.mp3`, 'first')
    await localFiles.write(`${support}/alarms/a.mp3`, new Blob(['second']))
    await localFiles.write(`${support}/../Sounds/b.mp3`, new TextEncoder().encode('other'))
    expect(await textOf(`${support}/alarms/a.mp3`)).toBe('second')
    expect(await textOf('/Sounds/b.mp3')).toBe('other')
    expect(await localFiles.list(`${support}/alarms`)).toEqual(['a.mp3'])
    expect(await localFiles.stat(`${support}/alarms/a.mp3`)).toMatchObject({ size: 6, isDirectory: false })
    expect(await localFiles.stat(`${support}/alarms`)).toMatchObject({ isDirectory: true })

    await localFiles.rename('/Sounds/b.mp3', `${support}/alarms/a.mp3`)
    expect(await textOf(`${support}/alarms/a.mp3`)).toBe('other')
    expect(await localFiles.stat('/Sounds/b.mp3')).toBeNull()
    const url = await localFiles.url(`${support}/alarms/a.mp3`)
    expect(await (await fetch(url)).text()).toBe('other')
    URL.revokeObjectURL(url)

    await localFiles.remove(support)
    expect(await localFiles.list(`${support}/alarms`)).toEqual([])
    await expect(localFiles.read(`${support}/alarms/a.mp3`)).rejects.toThrow('No file at')
  })

  test('a write that breaks off leaves what was there, or nothing', async () => {
    const broken = () =>
      new ReadableStream<Uint8Array>({
        start(stream) {
          stream.enqueue(new TextEncoder().encode('half'))
          stream.error(new Error('the network is gone'))
        },
      })
    await localFiles.write('/tmp/kept', 'whole')
    await expect(localFiles.write('/tmp/kept', broken())).rejects.toThrow('the network is gone')
    await expect(localFiles.write('/tmp/new', broken())).rejects.toThrow('the network is gone')
    expect(await textOf('/tmp/kept')).toBe('whole')
    expect(await localFiles.list('/tmp')).toEqual(['kept'])
    expect(await localFiles.list('/.unfinished')).toEqual([])
  })
})

test('a file that the phone refuses to move leaves the older one in its place', async () => {
  await localFiles.write('/tmp/kept', 'whole')
  await localFiles.write('/tmp/new', 'new')
  Reflect.deleteProperty(prototype, 'createWritable')
  prototype.move = async function (folder, name) {
    if ((await (await this.getFile()).text()) === 'new') throw new DOMException('', 'UnknownError')
    await move.call(this, folder, name)
  }
  await expect(localFiles.rename('/tmp/new', '/tmp/kept')).rejects.toThrow(DOMException)
  expect(await textOf('/tmp/kept')).toBe('whole')
  expect((await localFiles.list('/tmp')).toSorted()).toEqual(['kept', 'new'])
})
