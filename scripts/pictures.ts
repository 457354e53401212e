// Draws the icons, social cards and hero photo in `public/`. Run it after a title or a mark has changed.
import { launchBrowser } from '../tests/kit/chromium.ts'
import { drawCards } from './pictures/cards.ts'
import { drawHero } from './pictures/hero.ts'
import { drawIcons } from './pictures/icons.ts'

const browser = await launchBrowser()
try {
  const page = await browser.newPage()
  await drawIcons(page)
  await drawCards(page)
  await drawHero(page)
} finally {
  await browser.close()
}
