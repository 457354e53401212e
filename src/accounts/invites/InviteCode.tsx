/**
 * Draws a labelled invite code that browsers are told not to translate and that may wrap anywhere
 * on narrow screens.
 */
export function InviteCode({ label, code }: { label: string; code: string }) {
  return (
    <p className="min-w-0">
      <span className="block text-small text-soft">{label}</span>
      <span
        translate="no"
        className="block font-mono text-[1.75rem] leading-tight font-bold tracking-widest wrap-anywhere"
      >
        {code}
      </span>
    </p>
  )
}
