/*
 * Tells the platform by asking `hostPort()` anew on each call, and describes the phone from its
 * device information. Details of Android go through `android()`, which rejects elsewhere, while
 * `describe` settles the other platforms first. Its callbacks therefore need to tell apart just
 * Android and iOS.
 */
import { type DeviceInformation, hostPort } from '#platform'

type Android = Extract<DeviceInformation, { platform: 'android' }>

/** What kind of phone the app runs on. */
export class DeviceInfo {
  static get isAndroid(): boolean {
    return hostPort().platform === 'android'
  }

  static get isIOS(): boolean {
    return hostPort().platform === 'ios'
  }

  static get isMAC(): boolean {
    return hostPort().platform === 'mac'
  }

  static get isWindows(): boolean {
    return hostPort().platform === 'windows'
  }

  /**
   * Rejects on anything but Android; `androidVersion` avoids that by looking at the platform
   * first.
   */
  static async manufacturer(): Promise<string> {
    return (await android()).manufacturer
  }

  /** The Android SDK level; -1 on everything else. */
  static async androidVersion(): Promise<number> {
    return DeviceInfo.isAndroid ? (await android()).sdkLevel : -1
  }

  /**
   * On Android this is the SDK level, not the release name.
   */
  static osVersion(): Promise<string> {
    return describe((device) =>
      device.platform === 'android' ? String(device.sdkLevel) : device.systemVersion,
    )
  }

  /** One line that describes the device. */
  static deviceModel(): Promise<string> {
    return describe((device) =>
      device.platform === 'android'
        ? `Android ${device.release} (SDK ${device.sdkLevel}) ${device.manufacturer} ${device.model}`
        : `${device.systemName} ${device.systemVersion} ${device.name} ${device.model}`,
    )
  }
}

async function android(): Promise<Android> {
  const device = await hostPort().deviceInformation()
  // The check also narrows the type, so that callers may read `sdkLevel` and `manufacturer`.
  if (device.platform !== 'android') throw new Error('This is no Android device')
  return device
}

async function describe(phone: (device: DeviceInformation) => string): Promise<string> {
  // These answers are fixed and never ask for device information.
  if (DeviceInfo.isMAC) return 'MAC'
  if (DeviceInfo.isWindows) return 'Windows'
  if (!DeviceInfo.isAndroid && !DeviceInfo.isIOS) return 'Unknown'
  return phone(await hostPort().deviceInformation())
}
