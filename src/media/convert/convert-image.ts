import { createCanvas, encodeCanvas, fillWhite, releaseCanvas } from '#media/canvas.ts'
import type { AnyCanvas } from '#media/canvas.ts'
import { rgbToHex } from '#media/color.ts'
import { plainGroundOf, readEdge } from '#media/edge.ts'
import { fitToLongEdge, fitWithin, halvingSteps, pickInstagramFormat } from '#media/formats.ts'
import type { FocusBox, FormatPick, ImageFormatKind, Size } from '#media/formats.ts'
import { hasRealAlpha } from '#media/pixels.ts'
import { readBytes } from './bytes.ts'
import { isMadeInCanva } from './canva.ts'
import { centreCutOut, type CentredCutOut } from './centre-cut-out.ts'
import { decodeImageByKind } from './decode.ts'
import type { DecodedImage } from './decode.ts'
import { findFocusBox } from './focus-box.ts'
import { SNIFF_LENGTH, sniffImageFormat } from './sniff.ts'

/** The one form in which the rest of the app knows a photo: upright, sRGB, at most 2560 pixels a side. */
export interface MasterImage extends Size {
  /** A JPEG, or a PNG when `hasAlpha`. */
  master: Blob
  srcWidth: number
  srcHeight: number
  format: ImageFormatKind
  focus: FocusBox
  pick: FormatPick
  hasAlpha: boolean
  /** The colour that most of its edge has. */
  edgeColor: string
  /** The same, where the photo was taken before a plain wall. */
  plainGround?: string
  /** Finished in Canva, words and all. */
  isDesign: boolean
  /** Of a cut-out that was put onto a canvas of its own. */
  cutAt?: CentredCutOut['cutAt']
  /** Where it was asked for and the master is larger. */
  screenCopy?: Blob
}

export interface ConvertOptions {
  /**
   * Also make a small copy to show. A browser keeps every picture that it has shown in memory, long after it
   * has left the page, and a master takes 30 MB there.
   */
  screenCopy?: boolean
  /** Put a cut-out into the middle of a new canvas. */
  centreCutOut?: boolean
}

export type ConvertStage = 'download' | 'read' | 'decode' | 'resize' | 'encode'
export type OnConvertProgress = (stage: ConvertStage, pct: number) => void

export const MASTER_QUALITY = 0.93
const SCREEN_COPY_EDGE = 1280
const SCREEN_COPY_QUALITY = 0.85
const ALPHA_PROBE_SIDE = 64
const THUMBNAIL_WIDTH = 96
const THUMBNAIL_MAX_HEIGHT = 4096

export async function convertImage(
  file: Blob,
  name: string,
  report?: OnConvertProgress,
  options: ConvertOptions = {},
): Promise<MasterImage> {
  report?.('read', 5)
  const format = sniffImageFormat(await readBytes(file.slice(0, SNIFF_LENGTH)), name, file.type)
  report?.('decode', 20)
  const source = await decodeImageByKind(file, format)
  let canvas: AnyCanvas | undefined
  try {
    report?.('resize', 60)
    const size = fitWithin(source.width, source.height)
    const hasAlpha = format !== 'jpeg' && !source.master && detectRealAlpha(source)
    const isDesign = await isMadeInCanva(file)
    // A JPEG covers its ground anyway.
    canvas = source.master ?? downscaleByHalves(source, size, format !== 'jpeg' && !hasAlpha)
    const centred = options.centreCutOut && hasAlpha && !isDesign ? centreCutOut(canvas) : null
    if (centred) {
      releaseCanvas(canvas)
      canvas = centred.canvas
    }
    const thumbnail = greyThumbnail(canvas)
    const focus = centred?.focus ?? findFocusBox(thumbnail.grey, thumbnail.width, thumbnail.height)
    const { width, height } = centred?.canvas ?? source
    const pick = pickInstagramFormat(width, height, focus)
    const edge = readEdge(canvas)
    report?.('encode', 85)
    const type = hasAlpha ? 'image/png' : 'image/jpeg'
    const [master, screenCopy] = await Promise.all([
      encodeCanvas(canvas, type, MASTER_QUALITY),
      options.screenCopy ? makeScreenCopy(canvas, type) : undefined,
    ])
    report?.('encode', 100)
    return {
      master,
      ...(centred ? { width, height } : size),
      srcWidth: source.width,
      srcHeight: source.height,
      format,
      focus,
      pick,
      hasAlpha,
      edgeColor: edge ? rgbToHex(edge.color) : '#fff',
      plainGround: plainGroundOf(edge),
      isDesign,
      cutAt: centred?.cutAt,
      screenCopy,
    }
  } finally {
    source.release()
    if (canvas) releaseCanvas(canvas)
  }
}

function detectRealAlpha({ bitmap }: DecodedImage): boolean {
  const probe = createCanvas(ALPHA_PROBE_SIDE, ALPHA_PROBE_SIDE)
  probe.drawImage(bitmap, 0, 0, ALPHA_PROBE_SIDE, ALPHA_PROBE_SIDE)
  return hasRealAlpha(probe.getImageData(0, 0, ALPHA_PROBE_SIDE, ALPHA_PROBE_SIDE))
}

function downscaleByHalves(source: DecodedImage, target: Size, onWhite: boolean): AnyCanvas {
  let previous: AnyCanvas | undefined
  for (const width of halvingSteps(source.width, target.width)) {
    const height =
      width === target.width ? target.height : Math.max(1, Math.round((source.height * width) / source.width))
    const context = createCanvas(width, height)
    const from = previous ?? source
    // At exactly half the size the cheap filter gives the same pixels.
    if (from.width === width * 2 && from.height === height * 2) context.imageSmoothingQuality = 'low'
    if (onWhite) fillWhite(context)
    context.drawImage(previous ?? source.bitmap, 0, 0, width, height)
    if (previous) releaseCanvas(previous)
    previous = context.canvas
  }
  return previous!
}

export async function makeScreenCopy(
  master: AnyCanvas,
  type: 'image/png' | 'image/jpeg',
): Promise<Blob | undefined> {
  const { width, height } = fitToLongEdge(master.width, master.height, SCREEN_COPY_EDGE)
  if (width >= master.width) return undefined
  const context = createCanvas(width, height)
  context.drawImage(master, 0, 0, width, height)
  return encodeCanvas(context.canvas, type, SCREEN_COPY_QUALITY).finally(() => releaseCanvas(context.canvas))
}

/** What is transparent counts as white. */
function greyThumbnail(master: AnyCanvas): Size & { grey: Uint8Array } {
  const width = THUMBNAIL_WIDTH
  // A strip a few pixels wide would ask for a canvas taller than any browser makes.
  const height = Math.min(
    THUMBNAIL_MAX_HEIGHT,
    Math.max(8, Math.round((width * master.height) / master.width)),
  )
  const context = createCanvas(width, height)
  fillWhite(context)
  context.drawImage(master, 0, 0, width, height)
  const { data } = context.getImageData(0, 0, width, height)
  const grey = new Uint8Array(width * height).map(
    (_, pixel) => (299 * data[pixel * 4]! + 587 * data[pixel * 4 + 1]! + 114 * data[pixel * 4 + 2]!) / 1000,
  )
  return { grey, width, height }
}
