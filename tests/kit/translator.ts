import type { Page } from 'playwright-core'

/** What a translator puts in a text's place, and how long it thinks about later ones. */
export interface Manner {
  puts: 'two fonts' | 'one font' | 'a font around it' | 'other words'
  afterMs?: number
  /** It begins once the page is usable, and not as soon as its text has come. */
  isLate?: boolean
}

declare global {
  interface Window {
    __showOriginal?: () => void
  }
}

/**
 * Ends each translated text. It has no width, and journeys do not see it, so that they find a translated page's words
 * like any other's.
 */
export const MARK = '\u200b'

function translateFromNowOn({ puts, afterMs, isLate, mark }: Manner & { mark: string }): void {
  const KEPT = 'script, style, noscript, textarea, option, svg, font, [translate=no], .notranslate'
  const texts = new Map<Text, HTMLElement | undefined>()
  let isOver = false

  function translate(text: Text): void {
    if (isOver || !text.parentElement || text.parentElement.closest(KEPT)) return
    if (!text.data.trim() || text.data.endsWith(mark)) return
    const font = puts === 'other words' ? undefined : document.createElement('font')
    texts.set(text, font)
    const words = text.data + mark
    if (!font) text.data = words
    else if (puts === 'a font around it') {
      text.before(font)
      font.append(text)
      text.data = words
    } else if (puts === 'one font') {
      const { parentNode, nextSibling } = text
      text.remove()
      font.append(words)
      parentNode?.insertBefore(font, nextSibling)
    } else {
      font.append(Object.assign(document.createElement('font'), { textContent: words }))
      text.replaceWith(font)
    }
  }
  function translateIn(root: Node): void {
    const walker = document.createTreeWalker(root, NodeFilter.SHOW_TEXT)
    const found = root instanceof Text ? [root] : []
    while (walker.nextNode()) found.push(walker.currentNode as Text)
    found.forEach(translate)
  }

  const later = new MutationObserver((changes) => {
    const changed = changes.flatMap(({ type, target, addedNodes }) =>
      type === 'characterData' ? [target] : [...addedNodes],
    )
    if (afterMs) setTimeout(() => changed.forEach(translateIn), afterMs)
    else changed.forEach(translateIn)
  })
  window.__showOriginal = () => {
    isOver = true
    for (const [text, font] of texts) {
      if (text.data.endsWith(mark)) text.data = text.data.slice(0, -1)
      font?.replaceWith(text)
    }
  }
  function begin(): void {
    if (isLate && !document.documentElement.dataset.hydrated) return void requestAnimationFrame(begin)
    translateIn(document.body)
    later.observe(document.body, { subtree: true, childList: true, characterData: true })
  }
  document.addEventListener('DOMContentLoaded', begin)
}

/** "Translate this page", for each page that the tab loads from now on. */
export async function translatePages(page: Page, manner: Manner): Promise<void> {
  await page.addInitScript(translateFromNowOn, { ...manner, mark: MARK })
}

export function showOriginal(page: Page): Promise<void> {
  return page.evaluate(() => window.__showOriginal?.())
}

/** The texts on the page that a translator has put there. */
export function translatedTexts(page: Page): Promise<string[]> {
  return page.evaluate((mark) => document.body.innerText.split('\n').filter((it) => it.includes(mark)), MARK)
}
