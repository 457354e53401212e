/*
 * Offers up to two next steps on the Today screen: turning a strong post into an ad, and preparing
 * a post for a new product. suggestAd and suggestProduct each return a finished Suggestion or
 * undefined, and TodaySuggestions drops the missing and dismissed ones before drawing the rest.
 * The ad depends on the profile insights together with the board's igToPost map, the product on
 * the board alone. When nothing is left, the whole panel disappears.
 */
import { useQuery } from '@tanstack/react-query'
import { Link } from '@tanstack/react-router'
import { type ReactElement, useState } from 'react'
import { composerLink } from '#core/config/composer-link.ts'
import { ADS_HANDOFF_PATH } from '#core/config/family-links.ts'
import { defineTexts, type Locale } from '#core/config/locale.ts'
import { Button } from '#core/ui/Button.tsx'
import { ownDirection } from '#core/ui/own-direction.tsx'
import { shortened } from '#locale/letters.ts'
import { useLocale, useTexts } from '#locale/use-locale.ts'
import { firstLineOf, recentPostsOf, type RecentPost } from '#posts/profile-insights.ts'
import { profileInsightsQuery } from '#posts/queries.ts'
import { BoardPanel } from '#shopdesk/today/BoardPanel.tsx'
import type { TodayBoard } from '#shopdesk/today/today-board.ts'
import { formatRatio, postWorthAnAd } from './engagement.ts'

/**
 * Limit handed to shortened, so that a long first line of a caption does not fill the title.
 */
const TITLE_LENGTH = 48

const TEXTS = defineTexts({
  tr: {
    heading: 'Diğer masalardan',
    note: 'Pelora, Ardena ve Sonvel aynı veriyi paylaşır',
    notNow: 'Şimdi değil',
    untitled: 'Gönderin',
    doingWell: (name: string) => `"${name}" iyi gidiyor`,
    lift: (ratio: string) =>
      `Son gönderilerinin ortalamasının ${ratio} katı etkileşim aldı. Reklam paneline taslak kampanya olarak gönderebilirsin.`,
    advertise: 'Reklama çevir',
    newProduct: "Ardena'ya yeni ürün eklendi",
    notPosted: (name: string) => `"${name}" henüz paylaşılmadı. Gönderisini hazırlayabilirsin.`,
    prepare: 'Gönderi hazırla',
  },
  en: {
    heading: 'From your other desks',
    note: 'Pelora, Ardena and Sonvel share the same data',
    notNow: 'Not now',
    untitled: 'Your post',
    doingWell: (name) => `"${name}" is doing well`,
    lift: (ratio) =>
      `It got ${ratio}× the average engagement of your recent posts. You can send it to the ads panel as a draft campaign.`,
    advertise: 'Turn into an ad',
    newProduct: 'New product added in Ardena',
    notPosted: (name) => `"${name}" hasn't been posted yet. You can prepare its post.`,
    prepare: 'Prepare post',
  },
})

/**
 * What both kinds of suggestion are reduced to, so one list item can draw either.
 */
interface Suggestion {
  /**
   * Serves as the React key and as the mark of a dismissal. The prefixes ad- and product- keep a
   * post and a product with equal ids apart.
   */
  id: string
  /** The initial of the product that it comes from. */
  letter: string
  title: string
  text: string
  /**
   * Has to be a single element, because Button with asChild takes it as its child and lends it the
   * button's looks.
   */
  link: ReactElement
}

/**
 * Engagements of 150, 75 and 75 average 100, so the first post has a lift of 1.5 and is offered
 * with that ratio in the text. The link carries best.postId, which for a post with an ig_ id is
 * the one found in igToPost.
 */
function suggestAd(posts: RecentPost[], { igToPost }: TodayBoard, locale: Locale): Suggestion | undefined {
  // Undefined with fewer than three counted posts, with a lift under 1.5, or when no post id is
  // known for the best one.
  const best = postWorthAnAd(posts, igToPost)
  if (!best) return undefined
  const texts = TEXTS[locale]
  const name = shortened(firstLineOf(best.post), TITLE_LENGTH)
  return {
    id: `ad-${best.postId}`,
    letter: 'S',
    title: texts.doingWell(name || texts.untitled),
    text: texts.lift(formatRatio(best.lift, locale)),
    link: (
      <a href={`${ADS_HANDOFF_PATH}?boostPostId=${encodeURIComponent(best.postId)}`}>{texts.advertise}</a>
    ),
  }
}

/**
 * Needs no insights, so this suggestion can show while they are loading or after they failed.
 */
function suggestProduct({ newProduct }: TodayBoard, locale: Locale): Suggestion | undefined {
  if (!newProduct) return undefined
  const texts = TEXTS[locale]
  const { id, name } = newProduct
  return {
    id: `product-${id}`,
    letter: 'A',
    title: texts.newProduct,
    text: texts.notPosted(name),
    link: <Link {...composerLink({ product: name, card: id })}>{texts.prepare}</Link>,
  }
}

export function TodaySuggestions({ board }: { board: TodayBoard }) {
  const { locale } = useLocale()
  const texts = useTexts(TEXTS)
  const posts = recentPostsOf(useQuery(profileInsightsQuery()).data)
  // Held in this component alone, so a dismissed suggestion can return after a remount. Since ids
  // name their subject, dismissing one post does not silence a later, different one.
  const [dismissed, setDismissed] = useState<string[]>([])
  // The order here is the order on screen, the ad first. Missing suggestions must go before the
  // second filter, which destructures id and would throw on undefined.
  const suggestions = [suggestAd(posts, board, locale), suggestProduct(board, locale)]
    .filter((suggestion) => suggestion !== undefined)
    .filter(({ id }) => !dismissed.includes(id))
  // Stands below all the hooks, since they have to run in the same order on every render.
  if (suggestions.length === 0) return null

  return (
    <BoardPanel title={texts.heading} note={texts.note}>
      <ul className="divide-y">
        {suggestions.map(({ id, letter, title, text, link }) => (
          <li key={id} className="flex gap-3 py-4 first:pt-1 last:pb-0">
            <span
              aria-hidden
              className="grid size-[32px] flex-none place-items-center rounded-thumb bg-ink font-bold text-floor"
            >
              {letter}
            </span>
            <div className="min-w-0 wrap-anywhere">
              <h3 translate="no" className="font-semibold">
                {ownDirection(title)}
              </h3>
              <p className="text-small text-soft">{text}</p>
              <div className="tools mt-2 gap-x-4">
                <Button asChild variant="outline" size="sm">
                  {link}
                </Button>
                <Button variant="ghost" size="sm" onClick={() => setDismissed([...dismissed, id])}>
                  {texts.notNow}
                </Button>
              </div>
            </div>
          </li>
        ))}
      </ul>
    </BoardPanel>
  )
}
