/*
 * Renders one footer column as a heading and a list. Addresses are the React keys, so a column
 * can't hold the same address twice.
 */
import { DESK_NAMES } from '#core/config/desk.ts'
import { cx } from '#core/ui/cx.ts'
import type { FooterColumn } from './footer-links.ts'

/** A heading and its links, both already in the footer's language. */
export function FooterLinks({ title, links, room }: FooterColumn) {
  // A title that equals a desk's name exactly is marked so that browser translation leaves it
  // alone.
  const isName = Object.values(DESK_NAMES).includes(title)
  return (
    <div data-room={room} translate={isName ? 'no' : undefined} className={cx(isName && 'notranslate')}>
      <h2 className="mb-1 text-smallest font-semibold text-soft">{title}</h2>
      <ul>
        {links.map(({ label, href }) => (
          <li key={href} className="break-inside-avoid">
            <a href={href} className="family-footer-link">
              {label}
            </a>
          </li>
        ))}
      </ul>
    </div>
  )
}
