/** Points on, in the colour of the text beside it. */
export function Chevron() {
  return (
    <svg width="6" height="11" viewBox="0 0 6 11" aria-hidden="true" style={{ flex: 'none' }}>
      <path
        d="M1 1l4 4.5-4 4.5"
        fill="none"
        stroke="currentColor"
        strokeWidth="1.6"
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </svg>
  )
}
