/*
 * Wraps the voice and brand operations for TanStack Query. The topics in meta tie the two sides
 * together: the query names what it shows and each mutation names what it changes. Mutations that
 * could overtake one another share a scope, within which they run one after the other.
 */
import { mutationOptions, queryOptions } from '@tanstack/react-query'
import type { BrandProfile } from '#business/brand.ts'
import { retryIfLost } from '#core/data/lost-answer.ts'
import { pageLocale } from '#locale/page-locale.ts'
import {
  createBrandProfile,
  deleteBrandProfile,
  deleteCaptionVoiceSample,
  getCaptionVoice,
  renameBrandProfile,
  saveCaptionVoiceSample,
  setActiveBrandProfile,
  setBrandProfileTone,
  setCaptionVoiceLearning,
} from './operations.ts'

/**
 * Adds the topic to the shared type, with no effect at run time.
 */
declare module '#core/data/topics.ts' {
  interface Topics {
    voice: true
  }
}

/**
 * Samples can also be learned from published captions, so the list depends on posts as well as on
 * its own mutations.
 */
export const captionVoiceQuery = () =>
  queryOptions({
    queryKey: ['caption-voice'],
    meta: { shows: ['voice', 'ownKeys', 'posts'] },
    // Wrapped, so that the context which the library passes to queryFn does not reach the
    // operation as its input.
    queryFn: () => getCaptionVoice(),
  })

export const saveSampleMutation = () =>
  mutationOptions({
    mutationFn: (sample: { id: string; body: string }) =>
      saveCaptionVoiceSample({ data: { ...sample, locale: pageLocale() } }),
    meta: { changes: ['voice'] },
    retry: retryIfLost,
  })

export const deleteSampleMutation = () =>
  mutationOptions({
    mutationFn: (id: string) => deleteCaptionVoiceSample({ data: id }),
    meta: { changes: ['voice'] },
    retry: retryIfLost,
  })

/**
 * The scope keeps quick clicks in order: on, off, on arrive as made, and the last one stands.
 */
export const learningMutation = () =>
  mutationOptions({
    mutationFn: (enabled: boolean) => setCaptionVoiceLearning({ data: { enabled, locale: pageLocale() } }),
    meta: { changes: ['voice'] },
    retry: retryIfLost,
    scope: { id: 'voice-learning' },
  })

/**
 * Has no scope, so it does not wait for changes to existing brands.
 */
export const createBrandMutation = () =>
  mutationOptions({
    mutationFn: (data: Omit<BrandProfile, 'id'>) => createBrandProfile({ data }),
    meta: { changes: ['brands'] },
    retry: retryIfLost,
  })

/**
 * Has the same scope as tone, deletion and activation. Clicking delete straight from the name
 * field first saves the name on blur, and the deletion waits for that to finish.
 */
export const renameBrandMutation = () =>
  mutationOptions({
    mutationFn: (data: Omit<BrandProfile, 'tone'>) => renameBrandProfile({ data }),
    meta: { changes: ['brands'] },
    retry: retryIfLost,
    scope: { id: 'brands' },
  })

export const brandToneMutation = () =>
  mutationOptions({
    mutationFn: (data: Omit<BrandProfile, 'name'>) => setBrandProfileTone({ data }),
    meta: { changes: ['brands'] },
    retry: retryIfLost,
    scope: { id: 'brands' },
  })

export const deleteBrandMutation = () =>
  mutationOptions({
    mutationFn: (id: string) => deleteBrandProfile({ data: { id } }),
    meta: { changes: ['brands'] },
    retry: retryIfLost,
    scope: { id: 'brands' },
  })

export const activeBrandMutation = () =>
  mutationOptions({
    mutationFn: (id: string) => setActiveBrandProfile({ data: { id } }),
    meta: { changes: ['brands'] },
    retry: retryIfLost,
    scope: { id: 'brands' },
  })
