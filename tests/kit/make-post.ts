import { randomUUID } from 'node:crypto'
import type { PostGenerationInput } from '#composer/create/generation-input.ts'
import type { Size } from '#media/formats.ts'

/** Enough of a JPEG for the service, which only looks at its kind and its size. */
export function jpegOf({ width, height }: Size, length = 32): string {
  const sides = [height, width].map((side) => String.fromCharCode(side >> 8, side & 255)).join('')
  return `data:image/jpeg;base64,${btoa(`\xff\xd8\xff\xc0\0\x11\b${sides}`.padEnd(length, '\0'))}`
}
export const TINY_JPEG = jpegOf({ width: 1, height: 1 })

/** What the composer sends for a photo post to Instagram whose caption the writer is to write. */
export function makeWish(changes: Partial<PostGenerationInput> = {}): PostGenerationInput {
  return {
    wishId: randomUUID(),
    platform: 'instagram',
    platforms: ['instagram'],
    includeFacebook: false,
    shareDesk: 'pelora',
    productName: 'Susamlı simit',
    topicBrief: 'pekmezli, 20 TL',
    readyCaption: null,
    schemaId: null,
    originalImage: TINY_JPEG,
    processedImage: TINY_JPEG,
    thumbnail: TINY_JPEG,
    igFormat: 'portrait',
    templateId: null,
    visualScore: null,
    visionNotes: '',
    includeLocation: true,
    locationOff: false,
    locationPick: null,
    scheduledAt: null,
    ...changes,
  }
}
