/*
 * Lists platform names under a label, without those that usePlatformSoon reports. The comparison
 * is exact, so both lists must spell a name alike. If no name is left, the label stays above an
 * empty list.
 */
import { cx } from '#core/ui/cx.ts'
import { usePlatformSoon } from '#site/home/use-platform-soon.ts'

export function PlatformStrip({
  label,
  names,
  className,
}: {
  label: string
  names: string[]
  className?: string
}) {
  const soon = usePlatformSoon()
  return (
    <section aria-label={label} className={cx('flex flex-wrap items-baseline gap-x-6 gap-y-2', className)}>
      <p className="text-small text-soft">{label}</p>
      <ul translate="no" className="notranslate flex flex-wrap gap-x-6 gap-y-2 text-name">
        {names
          .filter((name) => !soon.includes(name))
          .map((name) => (
            <li key={name}>{name}</li>
          ))}
      </ul>
    </section>
  )
}
