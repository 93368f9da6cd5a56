import { key, record, text } from '#platform'

/** What the boxes may hold, and how likely. */
export class Pool extends record({ name: key('Name', text), quality: text, prob: text }) {}
