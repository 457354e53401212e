/**
 * English answers about stories, all resting on the 9:16 frame of 1080 x 1920 pixels. The zoom
 * answer can be checked with numbers: a 1080 x 1350 photo scaled to fill a height of 1920 becomes
 * 1536 wide, so 228 pixels fall off each side. The strings hold no markup or links.
 */
export const QUESTIONS = [
  {
    q: 'Are stories and Reels the same size?',
    a: 'Yes, you make both at 1080 x 1920 pixels. A Reel has its caption below and buttons on the right, so move your text a little higher and keep it central.',
  },
  {
    q: 'Why does my story look zoomed in?',
    a: 'Your photo is wider than 9:16, so its sides fall off when it fills the screen. Pinch it smaller before posting, or prepare it at story size.',
  },
  {
    q: 'How should I make a highlight cover?',
    a: 'Use a story-sized picture with one symbol or product dead centre. It is cropped to a small circle, so put your words in the title beneath it.',
  },
  {
    q: 'How do I fit a long price list into a story?',
    a: 'Split the list rather than shrinking the type. Keep to five lines a story, inside the safe zone, and date each one so nobody quotes you an old price.',
  },
  {
    q: 'Is a story deleted for good after 24 hours?',
    a: 'Your followers stop seeing it, but you still can if your archive is turned on. Add it to a highlight to keep it on your profile.',
  },
]
