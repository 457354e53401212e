/*
 * Describes twenty brand layouts as functions from a `Brand` to a list of marks; nothing is
 * painted here. Positions are in layout units, measured from the edges through `W`, `H` and the
 * margin `M`, so a layout follows the shape of the picture. Order in a list matters, because later
 * marks are painted over earlier ones: plates and fades come first, then badges and words. Parts
 * that depend on a name, contact or badge are written as conditions, and `marksFor` drops what
 * those leave behind.
 */
import { italic, sans, serif } from './fonts.ts'
import {
  badge,
  border,
  centred,
  disc,
  fade,
  logo,
  M,
  path,
  rect,
  text,
  type Brand,
  type Layout,
  type Mark,
} from './marks.ts'

const SHADOW = 0.45

/**
 * Turkish rules, so `i` becomes `İ` and not `I`.
 */
const upper = (value: string) => value.toLocaleUpperCase('tr')

type Line = [value: string, height: number]

/** The middles of lines that stand below one another around `middle`. An empty one takes no room. */
function stack<const Lines extends Line[]>(middle: number, ...lines: Lines) {
  // For `stack(H - 74, [name, 64], [contact, 36])` the block is 100 high and starts at H - 124,
  // which puts the middles at H - 92 and H - 42. Without a contact the name's middle is H - 74
  // itself.
  const heights = lines.map(([value, height]) => (value ? height : 0))
  let bottom = middle - heights.reduce((sum, height) => sum + height, 0) / 2
  return heights.map((height) => (bottom += height) - height / 2) as { [Index in keyof Lines]: number }
}

const bottomStrip: Layout = ({ W, H, name, contact, hasBadge, line, band, ink }) => {
  // The badge is 92 wide, which leaves 24 between it and the words. Without a badge they start at
  // the margin.
  const x = hasBadge ? M + 116 : M
  const [nameY, contactY] = stack(H - 74, [name, 64], [contact, 36])
  return [
    rect(0, H - 150, W, 150, band(0.9)),
    rect(0, H - 150, W, 4, line()),
    badge(M, H - 121, 92, { ring: line() }),
    text(name, [x, nameY], W - x - M, sans(700, 40), ink()),
    text(contact, [x, contactY], W - x - M, sans(400, 25), ink(0.86)),
  ]
}

const cornerTag: Layout = ({ H, inner, name, contact, hasBadge, nameWidth, band, ink }) => {
  const font = sans(700, 32)
  // A contact line goes below the tag and lifts it by 44.
  const top = H - M - 88 - (contact ? 44 : 0)
  // The 124 are 92 before the name and 32 after it. A name 300 wide gives a tag of 424 and a text
  // room of 424 - 116 = 308; a long one is held to `inner`.
  const width = Math.min(inner, nameWidth(font) + 124)
  return [
    hasBadge && rect(M, top, width, 88, { radius: 44, fill: band(0.9) }),
    badge(M + 12, top + 12, 64),
    text(name, [M + 92, top + 44], width - 116, font, ink()),
    text(contact, [M + 6, H - M - 12], inner, sans(500, 24), ink(), { shadow: SHADOW }),
  ]
}

const thinFrame: Layout = ({ W, H, name, contact, hasBadge, line, band, ink }) => {
  const x = hasBadge ? 134 : 60
  // H - 92 is the middle of the band, which runs from H - 154 to H - 30 and so ends level with the
  // frame.
  const [nameY, contactY] = stack(H - 92, [name, 52], [contact, 32])
  return [
    border(30, W, H, line(), 3),
    rect(30, H - 154, W - 60, 124, band(0.82)),
    badge(54, H - 124, 64),
    text(name, [x, nameY], W - x - 60, sans(700, 36), ink()),
    text(contact, [x, contactY], W - x - 60, sans(400, 23), ink(0.85)),
  ]
}

const topTitle: Layout = ({ W, H, inner, name, contact, line, band, ink }) => [
  rect(0, 0, W, 118, band(0.86)),
  rect(0, 114, W, 4, line()),
  badge(M, 23, 68),
  centred(name, 59, inner - 160, sans(700, 40), ink()),
  centred(contact, H - M, inner, sans(500, 26), ink(), { shadow: SHADOW }),
]

const signature: Layout = ({ W, H, inner, name, contact, nameWidth, line, ink }) => {
  const font = italic(serif(400, 50))
  // The rule is as long as the name, up to 340. It is measured with the same font the name is
  // drawn in; another font here would make the two differ.
  const rule = Math.min(nameWidth(font), 340)
  return [
    text(name, [W - M, H - M - 96], inner, font, ink(), { align: 'right', shadow: 0.5 }),
    name && rect(W - M - rule, H - M - 62, rule, 3, line()),
    text(contact, [W - M, H - M - 22], inner, sans(400, 23), ink(), { align: 'right', shadow: SHADOW }),
    logo(M, M, 72, ink(0.8)),
  ]
}

const glassCard: Layout = ({ W, H, inner, name, address, phone, hasBadge, line, band, ink }) => {
  const top = H - M - 176
  const x = M + (hasBadge ? 152 : 34)
  const width = W - M - x - 30
  // With all three lines the middles are 52, 100 and 138 below `top`. Without an address they
  // close up to 70 and 120 for name and phone.
  const [nameY, addressY, phoneY] = stack(top + 90, [name, 60], [address, 36], [phone, 40])
  const glass = { fill: 'rgba(255, 255, 255, 0.14)', stroke: 'rgba(255, 255, 255, 0.38)', lineWidth: 1.5 }
  return [
    rect(M, top, inner, 176, { radius: 30, fill: band(0.42) }),
    rect(M, top, inner, 176, { radius: 30, ...glass }),
    badge(M + 28, top + 38, 100, { ring: ink(0.7) }),
    text(name, [x, nameY], width, sans(700, 40), ink()),
    text(address, [x, addressY], width, sans(400, 24), ink(0.88)),
    text(phone, [x, phoneY], width, sans(700, 24), line()),
  ]
}

const shadedBottom: Layout = ({ W, H, inner, name, contact, hasLogo, line, band, ink }) => {
  // Room for the 88 wide logo at the right and a gap of 22.
  const width = inner - (hasLogo ? 110 : 0)
  return [
    fade(H * 0.5, H, band(0), band(0.92)),
    name && rect(M, H - M - 172, 64, 5, line()),
    text(name, [M, H - M - 116], width, sans(800, 54), ink()),
    text(contact, [M, H - M - 46], width, sans(400, 25), ink(0.9)),
    logo(W - M - 88, H - M - 120, 88, line()),
  ]
}

const sideStrip: Layout = ({ W, H, inner, name, address, phone, line, band, ink }) => [
  rect(0, 0, 112, H, band(0.9)),
  rect(112, 0, 4, H, line()),
  badge(14, M, 84),
  text(name, [56, H / 2 + 50], H - 2 * M - 140, sans(700, 40), ink(), { align: 'center', upwards: true }),
  text(address, [W - M, H - M - 40], inner - 112, sans(400, 24), ink(), { align: 'right', shadow: SHADOW }),
  text(phone, [W - M, H - M], inner - 112, sans(700, 26), ink(), { align: 'right', shadow: SHADOW }),
]

const doubleRule: Layout = ({ W, H, inner, name, contact, line, band, ink }) => [
  fade(H * 0.62, H, band(0), band(0.78)),
  name && rect(W / 2 - 80, H - 222, 160, 2, line()),
  name && rect(W / 2 - 80, H - 118, 160, 2, line()),
  centred(name, H - 170, inner, serif(400, 50), ink()),
  centred(contact, H - 70, inner, sans(500, 22), ink(0.9), { spacing: 2 }),
  logo(W / 2 - 40, M, 80, ink(0.8)),
]

const rosette: Layout = ({ W, H, inner, name, contact, hasBadge, line, band, ink }) => [
  hasBadge && disc(W - M - 82, M + 82, 82, { fill: band(0.9), stroke: line(), lineWidth: 4 }),
  badge(W - M - 142, M + 22, 120, { fill: band(0.01) }),
  text(name, [M, H - M - 56], inner, sans(800, 48), ink(), { shadow: 0.55 }),
  text(contact, [M, H - M - 6], inner, sans(500, 24), ink(), { shadow: 0.55 }),
]

const editorial: Layout = ({ H, inner, name, contact, line, band, ink }) => [
  fade(H * 0.55, H, band(0), band(0.8)),
  logo(M, M, 66, ink(0.85)),
  text(name, [M, H - M - 120], inner, serif(400, 66), ink(), { shadow: 0.35 }),
  name && rect(M, H - M - 68, 120, 2, line()),
  text(upper(contact), [M, H - M - 26], inner, sans(600, 20), ink(0.9), { spacing: 2.5 }),
]

/** The mat has the text colour, so its words take the band's. */
const passepartout: Layout = ({ W, H, name, contact, hasBadge, line, band, ink }) => {
  // With nothing to write there is no mat either, and the picture stays whole.
  if (!hasBadge && !contact) return []
  // The 68 are the two sides of the mat. With a badge, W - 288 leaves 144 on each side, 24 more
  // than the badge's right edge at 120.
  const width = W - 68 - (hasBadge ? 220 : 40)
  const [nameY, contactY] = stack(H - 84, [name, 64], [contact, 40])
  return [
    rect(0, 0, W, 34, ink()),
    rect(0, 0, 34, H, ink()),
    rect(W - 34, 0, 34, H, ink()),
    rect(0, H - 176, W, 176, ink()),
    rect(34, 34, W - 68, H - 210, { stroke: line(), lineWidth: 1.5 }),
    badge(48, H - 124, 72),
    centred(name, nameY, width, serif(400, 44), band()),
    centred(contact, contactY, width, sans(400, 22), band(0.72)),
  ]
}

const cutCorner: Layout = ({ W, H, inner, name, contact, hasBadge, line, band, ink }) => [
  fade(H * 0.6, H, band(0), band(0.85)),
  hasBadge && path({ fill: line(0.95) }, [W, H - 270], [W, H], [W - 270, H]),
  badge(W - 138, H - 138, 98, { ring: ink(0.9), fill: band() }),
  text(name, [M, H - M - 66], inner - 148.5, sans(800, 46), ink()),
  text(contact, [M, H - M - 16], inner - 148.5, sans(400, 24), ink(0.9)),
]

const capsule: Layout = ({ W, H, inner, name, contact, hasBadge, nameWidth, line, band, ink }) => {
  const font = sans(700, 34)
  const width = Math.min(inner, nameWidth(font) + 140)
  const left = (W - width) / 2
  const top = H - M - 86 - (contact ? 58 : 0)
  // The badge side takes 86 and the far end 35, and the name is centred in what is left, not in
  // the capsule. For a name 300 wide the capsule is 440, the room 319 and the centre 245.5 from
  // `left`.
  const room = width - 86 - 35
  return [
    hasBadge && rect(left, top, width, 86, { radius: 43, fill: band(0.92), stroke: line(), lineWidth: 2 }),
    badge(left + 12, top + 13, 60),
    text(name, [left + 86 + room / 2, top + 43], room, font, ink(), { align: 'center' }),
    centred(contact, H - M - 14, inner, sans(500, 23), ink(), { shadow: SHADOW, spacing: 1.5 }),
  ]
}

const magazineCover: Layout = ({ W, H, inner, name, contact, hasLogo, line, band, ink }) => [
  fade(0, H * 0.3, band(0.8), band(0)),
  centred(name, M + 70, inner, serif(700, 92), ink(), { shadow: 0.35 }),
  name && rect(W / 2 - 110, M + 136, 220, 3, line()),
  (contact || hasLogo) && rect(0, H - 76, W, 76, band(0.78)),
  logo(M, H - 68, 60),
  centred(contact, H - 38, inner - (hasLogo ? 160 : 0), sans(500, 24), ink()),
]

const luxury: Layout = ({ W, H, inner, name, contact, line, band, ink }) => {
  // `reach` is half the diagonal of a square with sides of 10. Standing on its tip, it fills the
  // middle of the 36 wide gap between the two short rules.
  const [x, y, reach] = [W / 2, H - 131, 5 * Math.SQRT2]
  return [
    fade(0, H * 0.22, band(0.85), band(0)),
    fade(H * 0.62, H, band(0), band(0.9)),
    border(32, W, H, line(0.9), 1.5),
    border(44, W, H, line(0.9), 1.5),
    badge(x - 48, 78, 96, { ring: line(), fill: band(0.6), letters: line() }),
    centred(name, H - 176, inner - 40, serif(400, 54), ink(), { spacing: 4 }),
    name && rect(x - 70, H - 132, 52, 1.5, line()),
    name && rect(x + 18, H - 132, 52, 1.5, line()),
    name && path({ fill: line() }, [x, y - reach], [x + reach, y], [x, y + reach], [x - reach, y]),
    centred(upper(contact), H - 92, inner - 40, sans(500, 20), ink(0.9), { spacing: 3 }),
  ]
}

/**
 * In layout units and independent of `W`, unlike the strips that span the picture.
 */
const BLOCK_WIDTH = 886

const modernBlock: Layout = ({ H, name, address, phone, contact, hasBadge, line, band, ink }) => {
  if (!hasBadge && !contact) return []
  const top = H - 236 - 0.6 * M
  const x = hasBadge ? 164 : 48
  const width = BLOCK_WIDTH - x - 36
  const [nameY, addressY, phoneY] = stack(top + 122, [name, 70], [address, 50], [phone, 54])
  return [
    rect(0, top, BLOCK_WIDTH, 236, band(0.95)),
    rect(0, top, 12, 236, line()),
    badge(44, top + (contact ? 34 : 74), 96, { ring: ink(0.6) }),
    text(name, [x, nameY], width, sans(800, 46), ink()),
    text(address, [x, addressY], width, sans(400, 25), ink(0.85)),
    text(phone, [x, phoneY], width, sans(700, 27), line()),
  ]
}

/** Dark ink on a white card, whatever the band and text colours are. */
const galleryLabel: Layout = ({ W, H, name, address, phone, contact, hasLogo, line }) => {
  const left = W - M - 500
  const top = H - M - 220
  const x = left + 32
  // The name's 104 include the short rule 34 below its middle. With all lines the middles are 62,
  // 134 and 174 below `top`.
  const [nameY, addressY, phoneY] = stack(top + 102, [name, 104], [address, 40], [phone, 40])
  return [
    (name || contact) &&
      rect(left, top, 500, 220, { radius: 6, fill: 'rgba(255, 255, 255, 0.96)', raised: true }),
    logo(left + 414, nameY - 36, 60),
    text(name, [x, nameY], hasLogo ? 356 : 436, serif(400, 38), '#1d1d1f'),
    name && rect(x, nameY + 34, 60, 2.5, line()),
    text(address, [x, addressY], 436, sans(400, 22), 'rgba(29, 29, 31, 0.72)'),
    text(phone, [x, phoneY], 436, sans(600, 23), '#1d1d1f'),
  ]
}

const panel: Layout = ({ W, H, inner, name, contact, hasBadge, line, band, ink }) => {
  if (!hasBadge && !contact) return []
  // A fifth of the height, but at least 250, which holds up to H = 1250. At H = 1920 the panel is
  // 384 high.
  const top = H - Math.max(250, 0.2 * H)
  // The badge sits across the panel's upper edge and reaches 62 into it. With both lines the
  // name's row starts at 124 - 52 = 72, just below.
  const [nameY, contactY] = stack(top + (hasBadge ? 124 : 128), [name, 64], [contact, 40])
  return [
    fade(top, H, band(0.95), band(0.86)),
    rect(0, top, W, 6, line()),
    badge(W / 2 - 62, top - 62, 124, { ring: ink() }),
    centred(name, nameY, inner, sans(800, 44), ink()),
    centred(contact, contactY, inner, sans(400, 24), ink(0.88)),
  ]
}

const signedCorners: Layout = ({ W, H, inner, name, contact, line, band, ink }) => {
  // The signs of `across` and `down` turn the arms inwards: the right corners take a negative
  // `across`, the lower ones a negative `down`. The path runs through the corner, so both arms are
  // one stroke.
  const bracket = (x: number, y: number, across: number, down: number) =>
    path({ stroke: line(), lineWidth: 7 }, [x + across, y], [x, y], [x, y + down])
  return [
    bracket(40, 40, 96, 96),
    bracket(W - 40, 40, -96, 96),
    bracket(40, H - 40, 96, -96),
    bracket(W - 40, H - 40, -96, -96),
    fade(H * 0.62, H, band(0), band(0.75)),
    logo(W / 2 - 36, 64, 72, line()),
    centred(name, H - 170, inner - 192, serif(400, 50), ink(), { spacing: 3 }),
    centred(contact, H - 112, inner - 192, sans(500, 22), ink(0.9), { spacing: 2 }),
  ]
}

/**
 * The keys have to match the ids computed in `catalog.ts`: 13 is `Kesik köşe` there and
 * `cutCorner` here.
 */
const LAYOUTS: Record<number, Layout> = {
  1: bottomStrip,
  2: cornerTag,
  3: thinFrame,
  4: topTitle,
  5: signature,
  6: glassCard,
  7: shadedBottom,
  8: sideStrip,
  9: doubleRule,
  10: rosette,
  11: editorial,
  12: passepartout,
  13: cutCorner,
  14: capsule,
  15: magazineCover,
  16: luxury,
  17: modernBlock,
  18: galleryLabel,
  19: panel,
  20: signedCorners,
}

/** An id that the catalogue does not know gets the first layout. */
export function layoutFor(id: number): Layout {
  return LAYOUTS[id] ?? bottomStrip
}

export function marksFor(id: number, brand: Brand): Mark[] {
  // A failed condition leaves `false` or an empty string in the list, and neither is an object.
  // The order of the rest is kept for painting.
  return layoutFor(id)(brand).filter((mark) => typeof mark === 'object')
}
