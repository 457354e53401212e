/*
 * Turns one guide slug into a list item with a title, a short description and two links to the
 * same guide. The slug is the sole input: it looks up the texts in the catalogue and also fills
 * the $slug part of the route, so what is shown and where it leads can't drift apart.
 */
import { Link } from '@tanstack/react-router'
import { ArrowRight, BookOpen } from 'lucide-react'
import { GUIDE_DESCRIPTIONS } from '#guides/catalog/descriptions.ts'
import type { GuideSlug } from '#guides/catalog/slugs.ts'
import { GUIDE_TITLES } from '#guides/catalog/titles.ts'

/**
 * The root is a list item, so the caller has to place it inside a list, as GuidesIndexPage does.
 */
export function GuideCard({ slug }: { slug: GuideSlug }) {
  // A title entry is an object and needs unpacking, whereas the description entry further down is
  // rendered directly.
  const { title } = GUIDE_TITLES[slug]
  // In a grid row the cards stretch to equal height, and mt-auto on the last link pushes it to the
  // bottom, so the links line up even when descriptions differ in length. The sr-only title tells
  // screen reader users which guide each otherwise identical link opens.
  return (
    <li className="flex flex-col items-start border-t pt-4">
      <p className="flex flex-wrap items-center gap-x-1.5 text-smallest text-soft">
        <BookOpen className="size-4" />
        Adım Adım Kılavuz <span aria-hidden>·</span> 3 dk okuma
      </p>
      <h2 className="mt-2 max-w-full text-name wrap-break-word @xl:text-section">
        <Link
          to="/rehber/$slug"
          params={{ slug }}
          className="decoration-2 underline-offset-4 hover:underline"
        >
          {title}
        </Link>
      </h2>
      <p className="mt-2 line-clamp-3 max-w-full text-soft">{GUIDE_DESCRIPTIONS[slug]}</p>
      <Link to="/rehber/$slug" params={{ slug }} className="ui-link mt-auto flex min-h-11 items-center gap-2">
        Rehberi Oku
        <span className="sr-only">: {title}</span>
        <ArrowRight className="size-4" />
      </Link>
    </li>
  )
}
