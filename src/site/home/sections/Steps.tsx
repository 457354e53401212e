/**
 * Renders steps as an ordered list with drawn numbers, `index + 1`, hidden from screen readers
 * because the list itself conveys the order. Titles serve as React keys, so two steps must not
 * share one.
 */
export function Steps({ steps }: { steps: { title: string; text: string }[] }) {
  return (
    <ol className="border-t-2 border-ink">
      {steps.map(({ title, text }, index) => (
        <li key={title} className="flex gap-4 border-b py-5 sm:gap-6 sm:py-7">
          <span
            aria-hidden
            className="grid size-10 shrink-0 place-items-center rounded-full border-2 border-ink text-name"
          >
            {index + 1}
          </span>
          <div className="min-w-0 pt-1.5">
            <h3 className="text-section">{title}</h3>
            <p className="mt-2 max-w-prose text-soft lg:text-lead">{text}</p>
          </div>
        </li>
      ))}
    </ol>
  )
}
