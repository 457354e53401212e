import type { Page } from 'playwright-core'
import type { Desk } from '#core/config/desk.ts'
import { FAMILY_SITE_MARKS } from '#core/config/site-marks.ts'
import { COLORS, publish, SITE_COLORS } from './studio.ts'

/** In a tab the glyph needs all the room it can get. Phones round the corners themselves, or cut a circle. */
const SHAPES = {
  tab: { corner: 14, margin: 12 },
  homeScreen: { corner: 0, margin: 16 },
}

function iconSvg(desk: Desk, shape: keyof typeof SHAPES): string {
  const { viewBox, path } = FAMILY_SITE_MARKS[desk]
  const { corner, margin } = SHAPES[shape]
  const side = 64 - 2 * margin
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 64 64">
  <rect width="64" height="64" rx="${corner}" fill="${SITE_COLORS[desk].primary}"/>
  <svg x="${margin}" y="${margin}" width="${side}" height="${side}" viewBox="${viewBox}">
    <path fill="${COLORS.onPrimary}" d="${path}"/>
  </svg>
</svg>
`
}

async function asPng(page: Page, svg: string, size: number): Promise<Buffer> {
  await page.setViewportSize({ width: size, height: size })
  await page.setContent(`<body style="display: grid; margin: 0">${svg}</body>`)
  return page.screenshot({ omitBackground: true })
}

/** An icon file may hold a PNG: the file's header, one directory entry, then the picture. */
function asIco(png: Buffer, size: number): Buffer {
  const header = Buffer.alloc(22)
  header.writeUInt16LE(1, 2) // kind: icon
  header.writeUInt16LE(1, 4) // number of pictures
  header.writeUInt8(size, 6)
  header.writeUInt8(size, 7)
  header.writeUInt16LE(1, 10) // colour planes
  header.writeUInt16LE(32, 12) // bits per pixel
  header.writeUInt32LE(png.length, 14)
  header.writeUInt32LE(header.length, 18)
  return Buffer.concat([header, png])
}

export async function drawIcons(page: Page): Promise<void> {
  publish('/favicon.ico', asIco(await asPng(page, iconSvg('pelora', 'tab'), 48), 48))

  for (const desk of ['pelora', 'tarvik'] as const) {
    const site = desk === 'tarvik' ? '-tarvik' : ''
    const tab = iconSvg(desk, 'tab')
    const homeScreen = iconSvg(desk, 'homeScreen')
    publish(`/favicon${site}.svg`, tab)
    publish(`/favicon${site}-32x32.png`, await asPng(page, tab, 32))
    publish(`/apple-touch-icon${site}.png`, await asPng(page, homeScreen, 180))
    publish(`/icon${site}-192.png`, await asPng(page, homeScreen, 192))
    publish(`/icon${site}-512.png`, await asPng(page, homeScreen, 512))
  }
}
