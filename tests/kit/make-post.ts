import { randomUUID } from 'node:crypto'
import type { PostGenerationInput } from '#composer/create/generation-input.ts'

/** Enough of a JPEG for the service, which only looks at how a file begins. */
export const TINY_JPEG = `data:image/jpeg;base64,${btoa('\xff\xd8\xff\xe0'.padEnd(32, '\0'))}`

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
