/*
 * Runs the shared downloader against the sandbox server in `world` and judges it by the task's
 * status, the files on the phone and the requests sent. Faults and holds set before `enqueue`
 * decide what the server answers. Before each test the world is reset and a new folder named,
 * because a file left at the same path would turn the expected GET into a HEAD.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { localFiles } from '#platform'
import { world } from '#sandbox/testing.ts'
import { HttpDownloader, Task, TaskStatus } from './HttpDownloader.ts'

const { instance } = HttpDownloader
const { succeed, Failed } = TaskStatus
const media = `${location.origin}/~sandbox/media/lanlan-avatar.webp`
const url = (name: string) => `${world.address}/files/${name}`
const methodsAt = async (name: string) => (await world.requests(`/files/${name}`)).map(({ method }) => method)
let folder = ''

beforeEach(async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {})
  await world.reset({ all: true })
  folder = `${await localFiles.directory('temporary')}/${crypto.randomUUID()}`
})

// Two URLs against one path, and two empty lists, both end in `Task.fromError`, which returns a
// failed copy before anything is sent.
test('a task whose lists do not fit fails without a request', async () => {
  const task = await instance.enqueue(Task.fromMulti([url('a'), url('b')], [`${folder}/a`]))
  expect(task).toMatchObject({ status: Failed, urls: [url('a'), url('b')], paths: [`${folder}/a`] })
  expect((await instance.enqueue(Task.fromMulti([], []))).status).toBe(Failed)
  expect(await world.requests()).toHaveLength(0)
})

test('what is complete already is not fetched again', async () => {
  const path = `${folder}/a.webp`
  const fetched = vi.spyOn(window, 'fetch')
  const methods = async () => {
    fetched.mockClear()
    expect((await instance.enqueue(Task.fromSingle(media, path))).status).toBe(succeed)
    return fetched.mock.calls.map(([, init]) => init?.method)
  }
  // With no file at the path there is nothing to compare, so the HEAD is skipped.
  expect(await methods()).toEqual(['GET'])
  expect(await methods()).toEqual(['HEAD'])
  const whole = await localFiles.read(path)
  // One byte less than the server's length is enough to have the whole file fetched again.
  await localFiles.write(path, whole.slice(1))
  expect(await methods()).toEqual(['HEAD', 'GET'])
  expect((await localFiles.read(path)).size).toBe(whole.size)
  fetched.mockRestore()
})

// The fault with `times: 1` is used up first, so `a` answers 202 and later 200. File 3 is
// therefore written, yet `a` stays Failed, as both places share one entry in `statusByUrl`.
test('an answer without a file fails the task, not the files after it', async () => {
  await world.fault('/files/a', { body: 'a' })
  await world.fault('/files/a', { status: 202, times: 1 })
  await world.fault('/files/b', { body: 'b' })
  const task = Task.fromMulti(
    [url('a'), url('b'), url('a')],
    ['1', '2', '3'].map((name) => `${folder}/${name}`),
  )
  await instance.enqueue(task)
  expect([task.status, ...task.statusByUrl.values()]).toEqual([Failed, Failed, succeed])
  expect((await localFiles.list(folder)).sort()).toEqual(['2', '3'])
})

test('a server that refuses ends the task with its error', async () => {
  await world.fault('/files/a', { status: 404 })
  const task = Task.fromMulti([url('a'), url('b')], [`${folder}/a`, `${folder}/b`])
  await expect(instance.enqueue(task)).rejects.toThrow('404')
  expect(await methodsAt('b')).toEqual([])
  expect(await localFiles.stat(`${folder}/a`)).toBeNull()
})

// The second load has a local file and stops at its HEAD. Were the page's length believed, the 11
// bytes of the half film would outdo the 6 of the page and count as complete.
test('a web page is neither the file nor its length', async () => {
  const path = `${folder}/a`
  const load = () => instance.enqueue(Task.fromSingle(url('a'), path))
  await world.fault('/files/a', { body: '<html>', type: 'text/html' })
  await expect(load()).rejects.toThrow('web page')
  expect(await localFiles.stat(path)).toBeNull()
  await localFiles.write(path, 'half a film')
  await expect(load()).rejects.toThrow('web page')
  expect(await methodsAt('a')).toEqual(['GET', 'HEAD'])
})

test('a task that is broken off keeps what is whole, and fetches nothing more', async () => {
  await world.fault('/files/a', { body: 'a' })
  await world.hold('/files/b')
  const urls = ['a', 'b', 'c'].map(url)
  const paths = ['1', '2', '3'].map((name) => `${folder}/${name}`)
  const left = new AbortController()
  const task = instance.enqueue(Task.fromMulti(urls, paths), left.signal)
  // Aborting before the GET for `b` has arrived could end the task before file 1 is written.
  await vi.waitFor(async () => expect(await methodsAt('b')).toEqual(['GET']))
  left.abort()
  await expect(task).rejects.toThrow('abort')
  expect(await localFiles.list(folder)).toEqual(['1'])
  expect(await methodsAt('c')).toEqual([])
})
