/*
 * Accepts the login dialog's options and does nothing with them.
 */
import type { LoginDialogOptions } from '#common/handedIn.ts'
export function openPlainLoginDialog(_options: LoginDialogOptions): void {}
