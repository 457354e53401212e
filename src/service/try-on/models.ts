/*
 * Holds the models for a try-on and builds the provider's instruction from the `look` of one of
 * them.
 */
import type { TryOnModel } from '#composer/try-on/try-on.ts'

/** Invented adults. No photo of them exists: the provider is told their `look`. */
export const MODELS: (Omit<TryOnModel, 'hasReference'> & { look: string })[] = [
  {
    id: 'defne',
    name: 'Defne',
    gender: 'kadin',
    ageRange: '25–30',
    look: 'a woman of about 28 with long dark brown hair and a slim build',
  },
  {
    id: 'nermin',
    name: 'Nermin',
    gender: 'kadin',
    ageRange: '45–50',
    look: 'a woman of about 47 with shoulder-length chestnut hair and a full figure',
  },
  {
    id: 'emre',
    name: 'Emre',
    gender: 'erkek',
    ageRange: '25–30',
    look: 'a man of about 28 with short black hair and an athletic build',
  },
  {
    id: 'kemal',
    name: 'Kemal',
    gender: 'erkek',
    ageRange: '45–50',
    look: 'a man of about 48 with greying hair, a short beard and an average build',
  },
]

/**
 * The `look` is set right after "photo of", so each one has to be a phrase such as "a woman of
 * about 28 with …" and not a full sentence. The product itself is not described here: the text
 * relies on a picture sent with it.
 */
export const tryOnPrompt = (look: string) =>
  `An upright 4:5 catalogue photo of ${look}, fully dressed, wearing or holding the product in the attached picture. ` +
  'Keep the colour, pattern and shape of the product exactly. Soft daylight, a plain background, no text.'
