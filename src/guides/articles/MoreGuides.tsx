/*
 * Lists links to further guides in the order given, under a heading that also names the whole
 * block for screen readers. Turkish pages get one more sentence that leads to the features page.
 */
import { Link } from '@tanstack/react-router'
import { ChevronRight } from 'lucide-react'
import { useId } from 'react'
import type { Locale } from '#core/config/locale.ts'
import type { GuideRelatedLink } from './load-guide.ts'

export function MoreGuides({
  lang,
  title,
  links,
}: {
  lang: Locale
  title: string
  links: GuideRelatedLink[]
}) {
  // Ties the `aside` to its heading through `aria-labelledby`; `useId` gives the same id on the
  // server and in the browser, so hydration finds no difference.
  const id = useId()
  return (
    <aside aria-labelledby={id} className="text-body">
      <h2 id={id} className="border-b-2 border-ink pb-3 text-section">
        {title}
      </h2>
      <ul>
        {links.map((link) => (
          <li key={link.href} className="border-b">
            <a href={link.href} className="ui-row justify-between font-medium">
              <span className="min-w-0">{link.title}</span>
              <ChevronRight className="size-4.5 shrink-0" />
            </a>
          </li>
        ))}
      </ul>
      {lang === 'tr' && (
        <p className="mt-4 text-small text-soft">
          Pelora'nın neler yaptığını{' '}
          <Link to="/ozellikler" className="ui-link text-ink">
            Özellikler sayfasında
          </Link>{' '}
          görebilirsin.
        </p>
      )}
    </aside>
  )
}
