/*
 * Draws the social cards: one for each of the two sites, and one for each listed page that has a
 * card file and a deep enough breadcrumb trail. Each card is first plain data, then a small HTML
 * page, then a screenshot, which is published under the card's file name. They share one browser
 * page, so they are drawn one after another.
 */
import type { Page } from 'playwright-core'
import { type Desk, DESK_NAMES } from '#core/config/desk.ts'
import { FAMILY_SITE_MARKS } from '#core/config/site-marks.ts'
import { breadcrumbTrail } from '#site/meta/breadcrumbs.ts'
import { INDEXABLE_PATHS } from '#site/meta/paths.ts'
import { CARD_SIZE, ownCardFile, SITE_CARDS } from '#site/meta/social-tags.ts'
import { COLORS, embed, photo, publish, SITE_COLORS } from './studio.ts'

interface Card {
  file: string
  desk: Desk
  /** None on a site's own card, which both languages share. */
  title?: string
  /** Hangs under the counter, opposite the site's name. */
  note: string
  goods: Good[]
}

/** What can stand on the counter, with its height there. */
const GOODS = { 'olive-oil': 380, 'coffee-cup': 96, tulips: 380, 'ceramic-bowl': 150 }

/**
 * Taken from the table of heights, so that nothing can be put on a counter without a height.
 */
type Good = keyof typeof GOODS

const DISPLAYS: Good[][] = [['coffee-cup', 'olive-oil'], ['tulips'], ['ceramic-bowl']]

function siteCard(desk: Desk, goods: Good[]): Card {
  return { file: SITE_CARDS[desk].file, desk, note: 'Dovrel Works', goods }
}

function pageCards(): Card[] {
  // The index counts pages without a card too, so pairs stay together: 0 and 1 get the first
  // display, 2 and 3 the second, 4 and 5 the third, 6 and 7 the first again.
  return [...INDEXABLE_PATHS].flatMap((path, index): Card[] => {
    const file = ownCardFile(path)
    // The trail's first step is skipped. A page with fewer than three steps has no section and
    // title of its own to show, and gets no card.
    const [, section, page] = breadcrumbTrail(path, 'pelora')
    // Twins follow each other in the list, and get the same goods.
    const goods = DISPLAYS[Math.floor(index / 2) % DISPLAYS.length] ?? []
    return file && section && page
      ? [{ file, desk: 'pelora', title: page.name, note: section.name, goods }]
      : []
  })
}

/** No line ends at a hyphen: "auto-post" stays whole. */
function titleHtml(title: string): string {
  // 36 characters still get the large letters, 37 the small ones.
  const size = title.length > 36 ? 78 : 104
  // The ampersand goes first, or the one in `&lt;` would be escaped again. The spans are added
  // after this, so they stay markup.
  const text = title.replaceAll('&', '&amp;').replaceAll('<', '&lt;')
  return `<h1 style="font-size: ${size}px">${text.replaceAll(/\S+-\S+/g, '<span>$&</span>')}</h1>`
}

function cardHtml({ desk, title, note, goods }: Card): string {
  const { field, primary } = SITE_COLORS[desk]
  const { viewBox, path } = FAMILY_SITE_MARKS[desk]
  // The first picture is positioned and so painted above the second, which slides 32px beneath it.
  return `<style>
    @font-face { font-family: Calistoga; src: url(${embed('src/core/ui/fonts/calistoga.woff2')}) }
    @font-face { font-family: Figtree; font-weight: 400 800; src: url(${embed('src/core/ui/fonts/figtree.woff2')}) }
    body { display: grid; grid-template-rows: 1fr 132px; height: 100vh; margin: 0; color: ${COLORS.ink} }
    main, footer { display: flex; padding: 0 72px }
    main { justify-content: space-around; align-items: end; border-bottom: 6px solid; background: ${field} }
    h1 { flex: 1; margin: 0 32px 44px 0; font: 1px/1.04 Calistoga; letter-spacing: -0.024em; text-wrap: balance }
    h1 span { white-space: nowrap }
    img { position: relative }
    img + img { position: static; margin-left: -32px }
    footer { align-items: center; gap: 18px; background: ${COLORS.floor}; font: 52px Calistoga }
    footer svg { height: 56px; fill: ${primary} }
    footer span { margin-left: auto; color: ${COLORS.soft}; font: 650 32px Figtree }
  </style>
  <main>
    ${title ? titleHtml(title) : ''}
    ${goods.map((good) => `<img src="${photo(`${good}.webp`)}" height="${GOODS[good]}">`).join('')}
  </main>
  <footer>
    <svg viewBox="${viewBox}"><path d="${path}"/></svg>${DESK_NAMES[desk]}<span>${note}</span>
  </footer>`
}

export async function drawCards(page: Page): Promise<void> {
  // Set before drawing: the layout fills the window's height, and the screenshot shows just the
  // window.
  await page.setViewportSize(CARD_SIZE)
  const cards = [
    siteCard('pelora', ['coffee-cup', 'olive-oil', 'tulips']),
    siteCard('tarvik', ['tulips', 'ceramic-bowl', 'olive-oil']),
    ...pageCards(),
  ]
  for (const card of cards) {
    await page.setContent(cardHtml(card))
    // Asks for each declared font and waits for it, so that no card is taken in fallback letters.
    await page.evaluate(() => Promise.all([...document.fonts].map((font) => font.load())))
    publish(card.file, await page.screenshot(card.file.endsWith('.jpg') ? { type: 'jpeg', quality: 72 } : {}))
  }
}
