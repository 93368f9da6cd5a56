/** What the login dialog is opened with; `onClose` hears once, as it closes, whether a login succeeded. */
export interface LoginDialogOptions {
  title: string | null
  /** The fan may close it without a login. */
  cancelable: boolean
  /** The place that asks, for the usage rows. */
  source: number | null
  onClose: (success: boolean) => void
}

interface HandedIn {
  reportHelper: {
    /** The install channel, which every request names. */
    getCurrentChannelId(): Promise<string | null>
    saveOpenId(openId: string | null): void
    saveUUID(uuid: string | null): void
  }
  /** Sends one usage row: its table and its fields. */
  reportRow(table: string, fields: Record<string, number>): void
  openLoginDialog(options: LoginDialogOptions): void
}

/** What the server client and the login need from the floors above them; the start-up puts it in. */
export const handedIn: HandedIn = {
  reportHelper: { getCurrentChannelId: async () => '', saveOpenId: () => {}, saveUUID: () => {} },
  reportRow: () => {},
  openLoginDialog: (options) =>
    void import('./login/PlainLoginDialog.tsx').then(({ openPlainLoginDialog }) =>
      openPlainLoginDialog(options),
    ),
}
