import type { Size } from '#media/formats.ts'
import { clamp } from '#media/geometry.ts'
import type { Pixels } from '#media/pixels.ts'
import { minCut, NEIGHBOURS } from './min-cut.ts'
import { fitMixture, squaredDistance } from './mixture.ts'
import { tidyPieces } from './pieces.ts'
import type { Triple } from './symmetric-matrix.ts'

const ROUNDS = 5
const FIRST_ROUND_WITH_SHADOWS = 3
const SAMPLE_EVERY = 7
/** Within this distance from the centre, where the middle of an edge is 1, the product is expected. */
const MIDDLE = 0.6
const RIM_SHARE = 0.02
/** These outermost pixels are ground whatever their colour. */
const BORDER = 2
/** The cut works on whole numbers. */
const COST_SCALE = 16
const CERTAIN_GROUND = -1e6
/** Into how many typical colours each side is summed up. The ground has more things in it. */
const PRODUCT_COLOURS = 5
const GROUND_COLOURS = 12
const SHADOW_COLOURS = 5
/** A shadow leaves the ground these shares of its light. */
const SHADOW_LIGHTS = [0.6, 0.4]
/** What it costs to explain a colour by a shadow, so that dark products are not taken for one. */
const SHADOW_COST = 1.5
/** A kept pixel whose colour leans less than this to the product could as well be ground. */
const CLEAR_LEAD = 2

const LINEAR = Float32Array.from({ length: 256 }, (_, byte) =>
  byte <= 10 ? byte / 255 / 12.92 : ((byte / 255 + 0.055) / 1.055) ** 2.4,
)

const labCurve = (value: number) => (value > 0.008856 ? Math.cbrt(value) : 7.787 * value + 16 / 116)

/** A pixel in Lab under a share of its light. Lightness counts less than hue, since shading changes it. */
function colourAt({ data }: Pixels, pixel: number, light = 1): Triple {
  const red = LINEAR[data[pixel * 4]!]! * light
  const green = LINEAR[data[pixel * 4 + 1]!]! * light
  const blue = LINEAR[data[pixel * 4 + 2]!]! * light
  const x = labCurve(0.4339 * red + 0.3762 * green + 0.1899 * blue)
  const y = labCurve(0.2126 * red + 0.7152 * green + 0.0722 * blue)
  const z = labCurve(0.0177 * red + 0.1095 * green + 0.8728 * blue)
  return [0.6 * (116 * y - 16), 500 * (x - y), 200 * (y - z)]
}

function distanceFromEdge({ width, height }: Size, pixel: number): number {
  const x = pixel % width
  const y = Math.floor(pixel / width)
  return Math.min(x, y, width - 1 - x, height - 1 - y)
}

function distanceFromCentre({ width, height }: Size, pixel: number): number {
  return Math.hypot((2 * (pixel % width) + 1) / width - 1, (2 * Math.floor(pixel / width) + 1) / height - 1)
}

/** What it costs to part each pixel from each of its neighbours: little where the colour jumps. */
function linkNeighbours(size: Size, colours: readonly Triple[]): Int32Array {
  const jumps = new Float32Array(colours.length * 8).fill(-1)
  let sum = 0
  let count = 0
  colours.forEach((colour, pixel) => {
    if (distanceFromEdge(size, pixel) === 0) return
    NEIGHBOURS.forEach(([x, y], direction) => {
      const next = pixel + y * size.width + x
      if (distanceFromEdge(size, next) === 0) return
      sum += jumps[pixel * 8 + direction] = squaredDistance(colour, colours[next]!)
      count++
    })
  })
  const usualJump = sum / count || 1
  return new Int32Array(jumps.length).map((_, link) => {
    if (jumps[link]! < 0) return 0
    const length = link % 8 < 4 ? 1 : Math.SQRT2
    return Math.round((COST_SCALE * (0.3 + 40 * Math.exp(-jumps[link]! / (2 * usualJump)))) / length)
  })
}

/** How much better each pixel's colour suits the product's samples than the ground's. */
function leadsOf(
  photo: Pixels,
  colours: Triple[],
  product: number[],
  ground: number[],
  withShadows: boolean,
) {
  const colourOf = (pixel: number) => colours[pixel]!
  const productCost = fitMixture(product.map(colourOf), PRODUCT_COLOURS, 0.2)
  const groundCost = fitMixture(ground.map(colourOf), GROUND_COLOURS, 0.2)
  // The product's shadow is the ground under less light.
  const shaded = withShadows
    ? ground.flatMap((pixel) => SHADOW_LIGHTS.map((light) => colourAt(photo, pixel, light)))
    : []
  const shadowCost = fitMixture(shaded, SHADOW_COLOURS, 4)
  return colours.map((colour) => {
    const asGround = Math.min(groundCost(colour), shadowCost(colour) + SHADOW_COST)
    return asGround - productCost(colour)
  })
}

/** A product that runs out of the picture keeps its part of the border. */
function extendToBorder(mask: Uint8Array, { width, height }: Size): Uint8Array {
  return mask.map((_, pixel) => {
    const x = clamp(pixel % width, BORDER, width - 1 - BORDER)
    const y = clamp(Math.floor(pixel / width), BORDER, height - 1 - BORDER)
    return mask[y * width + x]!
  })
}

/** A wrong mask looks as smooth as a right one; what gives it away is that much of it has the ground's colours. */
function isBelievable(mask: Uint8Array, pieces: number, leads: readonly number[]): boolean {
  const kept = leads.filter((_, pixel) => mask[pixel])
  const share = kept.length / mask.length
  const doubtful = kept.filter((lead) => lead < CLEAR_LEAD)
  return share >= 0.02 && share <= 0.9 && pieces <= 5 && doubtful.length <= 0.3 * kept.length
}

/**
 * Marks the product's pixels in a small photo with 1, or answers null where it cannot tell product from ground. It
 * begins with the middle as product and the rim as ground, and in turn learns the colours of both and cuts between them.
 */
export function findProduct(photo: Pixels): Uint8Array | null {
  const pixels = Array.from({ length: photo.width * photo.height }, (_, pixel) => pixel)
  const colours = pixels.map((pixel) => colourAt(photo, pixel))
  const links = linkNeighbours(photo, colours)
  const samples = pixels.filter((pixel) => pixel % SAMPLE_EVERY === 0)
  const rim = Math.max(BORDER, RIM_SHARE * Math.min(photo.width, photo.height))

  function pullOf(lead: number, pixel: number): number {
    const inset = distanceFromEdge(photo, pixel)
    if (inset < BORDER) return inset === 0 ? 0 : CERTAIN_GROUND
    return Math.round(COST_SCALE * (clamp(lead, -20, 20) + 2 * (MIDDLE - distanceFromCentre(photo, pixel))))
  }

  let product = samples.filter((pixel) => distanceFromCentre(photo, pixel) < MIDDLE)
  let ground = samples.filter((pixel) => distanceFromEdge(photo, pixel) < rim)
  for (let round = 1; product.length > 0; round++) {
    const leads = leadsOf(photo, colours, product, ground, round >= FIRST_ROUND_WITH_SHADOWS)
    const cut = minCut(Int32Array.from(leads, pullOf), links.slice(), photo.width)
    if (round === ROUNDS) {
      const mask = extendToBorder(cut, photo)
      return isBelievable(mask, tidyPieces(mask, photo.width), leads) ? mask : null
    }
    product = samples.filter((pixel) => cut[pixel])
    ground = samples.filter((pixel) => !cut[pixel])
  }
  return null
}
