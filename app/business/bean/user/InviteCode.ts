/*
 * Carries an invite code as its single text field.
 */
import { record, text } from '#platform'

export class InviteCode extends record({ inviteCode: text }) {}
