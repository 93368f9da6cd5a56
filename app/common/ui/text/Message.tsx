import { clausesOf } from './clausesOf.ts'

/** A short text whose lines end with its clauses wherever these are short enough. */
export function Message({ text }: { text: string }) {
  const clauses = clausesOf(text)
  if (clauses.length < 2) return text
  return clauses.map((clause, at) =>
    clause === '\n' ? (
      clause
    ) : (
      // biome-ignore lint/suspicious/noArrayIndexKey: a clause is its place
      <span key={at} style={{ display: 'inline-block' }}>
        {clause}
      </span>
    ),
  )
}
