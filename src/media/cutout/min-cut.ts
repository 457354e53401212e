/** The eight neighbours of a pixel, in pairs: the opposite of direction `d` is `d ^ 1`. */
export const NEIGHBOURS = [
  [1, 0],
  [-1, 0],
  [0, 1],
  [0, -1],
  [1, 1],
  [-1, -1],
  [-1, 1],
  [1, -1],
] as const

// Flow runs from the source through neighbouring pixels to the sink, as much as their links hold. Two trees of pixels
// grow towards each other, one from each end. Where they meet (`grow`) a path is found, and what fits is sent along it
// (`augment`). That uses up a link, and the pixel behind it looks for another parent in its tree (`adopt`). When the
// trees meet no more, the source's tree is one side of the cheapest cut.
//
// A link is known by a number: that of its pixel times eight, plus its direction.

/** The tree that a pixel is in. */
const SOURCE = 1
const SINK = -1
const FREE = 0

/** What stands in the place of the direction to a pixel's parent, where the parent is no pixel. */
const TERMINAL = 8
const ORPHAN = 9

/**
 * The cheapest way to part a grid of pixels in two, by Boykov and Kolmogorov's search trees. `pull` draws each pixel
 * to the source (positive) or the sink; `links` holds eight capacities for each pixel. Both are used up. The outermost
 * pixels must have neither. The answer is 1 on the source's side.
 */
export function minCut(pull: Int32Array, links: Int32Array, width: number): Uint8Array {
  const steps = Int32Array.from(NEIGHBOURS, ([x, y]) => y * width + x)
  const tree = Int8Array.from(pull, Math.sign)
  const parent = new Uint8Array(pull.length).fill(TERMINAL)
  // A pixel's distance from its terminal is trusted only in the round in which it was measured.
  const depth = new Int32Array(pull.length)
  const measuredIn = new Int32Array(pull.length)
  const isActive = new Uint8Array(pull.length)
  const active: number[] = []
  const orphans: number[] = []
  let round = 0

  /** The link between a parent and its child in `direction`, the way that flow runs in their tree. */
  const linkDown = (side: number, from: number, direction: number) =>
    side === SOURCE ? from * 8 + direction : (from + steps[direction]!) * 8 + (direction ^ 1)
  const above = (pixel: number) => pixel + steps[parent[pixel]!]!

  function activate(pixel: number) {
    if (!isActive[pixel]) active.push(pixel)
    isActive[pixel] = 1
  }

  function orphan(pixel: number) {
    parent[pixel] = ORPHAN
    orphans.push(pixel)
  }

  /** Takes in the free neighbours, until it meets the other tree: then it answers with the link to that. */
  function grow(pixel: number): number | undefined {
    const side = tree[pixel]!
    for (let direction = 0; direction < 8; direction++) {
      const link = linkDown(side, pixel, direction)
      const next = pixel + steps[direction]!
      if (links[link] === 0 || tree[next] === side) continue
      if (tree[next] !== FREE) return link
      tree[next] = side
      parent[next] = direction ^ 1
      activate(next)
    }
    return undefined
  }

  /** What runs through a link can later be sent back, so it is added to the opposite one. */
  function send(link: number, flow: number) {
    const direction = link & 7
    const next = (link >> 3) + steps[direction]!
    links[link]! -= flow
    links[next * 8 + (direction ^ 1)]! += flow
  }

  /** The most that can still flow between a pixel and the end that its tree grows from. */
  function roomToTerminal(side: number, pixel: number): number {
    let room = Infinity
    for (; parent[pixel] !== TERMINAL; pixel = above(pixel)) {
      room = Math.min(room, links[linkDown(side, above(pixel), parent[pixel]! ^ 1)]!)
    }
    return Math.min(room, side * pull[pixel]!)
  }

  function sendToTerminal(side: number, pixel: number, flow: number) {
    while (parent[pixel] !== TERMINAL) {
      const next = above(pixel)
      const link = linkDown(side, next, parent[pixel]! ^ 1)
      send(link, flow)
      if (links[link] === 0) orphan(pixel)
      pixel = next
    }
    pull[pixel]! -= side * flow
    if (pull[pixel] === 0) orphan(pixel)
  }

  /** Sends what fits along the path that leads over this link from one tree to the other. */
  function augment(bridge: number) {
    const from = bridge >> 3
    const to = from + steps[bridge & 7]!
    const flow = Math.min(links[bridge]!, roomToTerminal(SOURCE, from), roomToTerminal(SINK, to))
    send(bridge, flow)
    sendToTerminal(SOURCE, from, flow)
    sendToTerminal(SINK, to, flow)
  }

  /** How many steps lead from a pixel to the root of its tree. Infinite for one that hangs from an orphan. */
  function depthOf(start: number): number {
    let pixel = start
    let length = 0
    for (; measuredIn[pixel] !== round && parent[pixel] !== TERMINAL; pixel = above(pixel), length++) {
      if (parent[pixel] === ORPHAN) return Infinity
    }
    const total = length + (parent[pixel] === TERMINAL ? 0 : depth[pixel]!)
    for (let at = start, left = total; at !== pixel; at = above(at), left--) {
      depth[at] = left
      measuredIn[at] = round
    }
    return total
  }

  /** Hangs an orphan from the neighbour nearest to the terminal, or sets it free and its children with it. */
  function adopt(pixel: number) {
    const side = tree[pixel]!
    let nearest = Infinity
    let found = ORPHAN
    for (let direction = 0; direction < 8; direction++) {
      const next = pixel + steps[direction]!
      if (tree[next] !== side || links[linkDown(side, next, direction ^ 1)] === 0) continue
      const distance = depthOf(next)
      if (distance >= nearest) continue
      nearest = distance
      found = direction
    }
    parent[pixel] = found
    if (found !== ORPHAN) return
    tree[pixel] = FREE
    for (let direction = 0; direction < 8; direction++) {
      const next = pixel + steps[direction]!
      if (tree[next] !== side) continue
      if (links[linkDown(side, next, direction ^ 1)] !== 0) activate(next)
      if (parent[next] === (direction ^ 1)) orphan(next)
    }
  }

  tree.forEach((side, pixel) => side !== FREE && activate(pixel))
  for (const pixel of active) {
    while (tree[pixel] !== FREE) {
      const bridge = grow(pixel)
      if (bridge === undefined) break
      round++
      augment(bridge)
      for (const lost of orphans) adopt(lost)
      orphans.length = 0
    }
    isActive[pixel] = 0
  }
  return Uint8Array.from(tree, (side) => Number(side === SOURCE))
}
