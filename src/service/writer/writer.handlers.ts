/*
 * Hooks the writer into the service: its image job, the withdrawal of notices on takeover, and a
 * report line that tells whether any provider has an AI key.
 */
import type { Handlers } from '#service/feature.ts'
import { configuredProviders } from './ask.ts'
import { imageJob } from './draw-image.ts'
import { withdrawNotices } from './own-keys.ts'

export const handlers: Handlers = {
  jobs: [imageJob],
  takeOver: withdrawNotices,
  report() {
    const providers = configuredProviders()
    return [
      providers.length > 0
        ? `AI keys are set for ${providers.join(', ')}.`
        : 'No AI keys are set: the built-in writer writes the captions, and photos are not read.',
    ]
  },
}
