/**
 * English answers about turning HEIC photos into JPEG. Several rest on one fact: JPEG is lossy, so
 * each new save of a copy costs detail. That is why the text says to convert once from the
 * original, to keep the HEIC file and to avoid chat apps; an edit to one of these should not
 * contradict the others.
 */
export const QUESTIONS = [
  {
    q: 'Does converting HEIC to JPEG lose quality?',
    a: "Convert once, from the original and at high quality, and you won't see a difference on a phone. Damage shows when you edit and save the same copy repeatedly.",
  },
  {
    q: 'Are HEIC and HEIF the same thing?',
    a: 'For your purposes, yes. HEIF is the general name of the format and HEIC is the ending phones give such photos. You convert both in the same ways.',
  },
  {
    q: 'Should I delete the HEIC file after converting?',
    a: 'Keep it. Your JPEG may be cropped and scaled down, and you will want the full original when you make a story or a poster of the same product.',
  },
  {
    q: 'Can I convert a photo by messaging it to myself?',
    a: 'Most chat apps do turn it into a JPEG, but they shrink it as well. Avoid that route when you want the weave of a fabric or the work in a ring to show.',
  },
  {
    q: 'What happens to a Live Photo when I convert it?',
    a: 'The JPEG keeps the still frame and drops the movement and sound. If you want the movement, save it as a video on your phone and post that.',
  },
]
