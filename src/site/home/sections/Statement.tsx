/**
 * Sets one large line above a smaller one, centred; `label` is not displayed but names the section
 * for screen readers.
 */
export function Statement({ label, line, sub }: { label: string; line: string; sub: string }) {
  return (
    <section aria-label={label} className="mx-auto mt-24 max-w-4xl text-center lg:mt-36 lg:pb-8">
      <p className="text-landing text-primary">{line}</p>
      <p className="mt-5 text-lead text-balance lg:mt-7">{sub}</p>
    </section>
  )
}
