import type { LocalFiles } from '../files/localFiles.ts'
import type { ProtectedStorage } from '../files/protectedStorage.ts'
import type { BackButton } from './backButton.ts'
import type { Clipboard } from './clipboard.ts'
import type { Connection } from './connection.ts'
import type { Display } from './display.ts'
import type { ImagePicker } from './imagePicker.ts'
import type { Keyboard } from './keyboard.ts'
import type { Lifecycle } from './lifecycle.ts'
import type { Links } from './links.ts'
import type { Sharing } from './sharing.ts'
import type { WakeLock } from './wakeLock.ts'
import type { WebViews } from './webViews.ts'

export type Platform = 'android' | 'ios' | 'mac' | 'windows' | 'other'
export type HostMethodHandler = (method: string, args: unknown) => unknown

/** A refused or failed call of the host; `notImplemented` when the host does not know the method. */
export class HostError extends Error {
  readonly code: string
  readonly details: unknown

  constructor(code: string, message: string, details: unknown = null) {
    super(message)
    this.name = 'HostError'
    this.code = code
    this.details = details
  }

  /** Also true for the errors of a host, whose script has its own copy of this class. */
  static override [Symbol.hasInstance](value: unknown): boolean {
    return typeof value === 'object' && value !== null && 'name' in value && value.name === 'HostError'
  }

  get notImplemented(): boolean {
    return this.code === 'notImplemented'
  }

  static notImplemented(what: string): HostError {
    return new HostError('notImplemented', `${what} is not implemented`)
  }
}

/** What the phone's maker says about it. */
export type DeviceInformation =
  | { platform: 'android'; manufacturer: string; model: string; release: string; sdkLevel: number }
  | { platform: 'ios'; name: string; model: string; systemName: string; systemVersion: string }

export interface PackageInformation {
  packageName: string
  version: string
}

/**
 * All that the app knows of the device. Values on the channels are those of JSON text: null, truth values, numbers,
 * texts, lists, and plain objects. The host keeps the text zoom of its web view at 100 %: the pages are laid out in
 * fixed lengths. It lets films play inside the page, and without a tap. The web view is that of Chromium 109, of iOS
 * 16.4, or a newer one.
 */
export interface HostPort extends Partial<HostServices> {
  readonly platform: Platform
  /** Rejects with a `HostError`. */
  invoke(channel: string, method: string, args?: unknown): Promise<unknown>
  /** Answers the host's own calls; throw `HostError.notImplemented` for an unknown method. */
  setHandler(channel: string, handler: HostMethodHandler | null): void
  /** Listens to an event channel until the returned function is called. */
  listen(channel: string, args: unknown, onEvent: (event: unknown) => void): () => void

  /** Rejects on what is neither an Android nor an iOS device. */
  deviceInformation(): Promise<DeviceInformation>
  packageInformation(): Promise<PackageInformation>
  leaveApp(): void
  /** The phone's crash reports, where it has any. */
  crashReports?: {
    init(appId: string): Promise<{ success: boolean; message: string }>
    send(crash: { message: string; stack: string }): void
  }
  /**
   * Sends requests in the browser's place, for servers that refuse the page's origin. When `init.signal`
   * aborts, the request must end, and with it the reading of its answer: else the app may wait for ever. After a
   * redirection the answer's `url` is where it led: the pieces of a media list are looked for beside it.
   */
  fetch?(url: string, init: RequestInit): Promise<Response>
}

/**
 * Services that a browser has as well. The app uses the ones that `#platform` exports under these names:
 * they are the host's own where it brings one.
 *
 * The host must bring what no web view does for a phone:
 * - `localFiles`, as the channels name files by its paths, which have to outlive an update of the app;
 * - `links`, `display` and `backButton`;
 * - on Android `keyboard` and `imagePicker`;
 * - on iOS `sharing`; `connection`, as the web view there takes mobile data for Wi-Fi; and `protectedStorage`, in the
 *   keychain, as iOS can end the web view's own until the page loads anew: who has logged out would be back.
 *
 * The web view fills the whole screen, under transparent bars. Where it reports no safe area, as on Android before
 * Chromium 136, the host sets `--inset-top` and `--inset-bottom` on the root element: else the phone's bars lie over the
 * pages.
 *
 * Web pages of others lie in frames of the app's page, so the host answers the main frame alone. Into the frames goes,
 * before any script of theirs, the one of `sandbox/server/withChannels.ts`: else a quiz earns nothing.
 *
 * All that the host serves under the app's address, the phone's files too, goes out with the header
 * `content-security-policy: frame-ancestors 'none'`: else a web page could lead its frame to a file that it has had
 * saved, and would have the app's rights there.
 */
export interface HostServices {
  connection: Connection
  lifecycle: Lifecycle
  links: Links
  wakeLock: WakeLock
  display: Display
  backButton: BackButton
  clipboard: Clipboard
  imagePicker: ImagePicker
  keyboard: Keyboard
  localFiles: LocalFiles
  protectedStorage: ProtectedStorage
  sharing: Sharing
  webViews: WebViews
}

export function hasHost(): boolean {
  return window.xinggang?.host !== undefined
}

/** The phone that the app runs on, as it introduced itself before the app's script ran. */
export function hostPort(): HostPort {
  const host = window.xinggang?.host
  if (!host) throw new Error('No phone is connected: nothing introduced itself before the app started')
  return host
}
