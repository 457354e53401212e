/**
 * Gives the English answers on caption length, in the same order as
 * instagram-aciklama-karakter-siniri.ts. The 2,200 characters for a caption and the 60 for the
 * line on a story picture are written into the sentences as text, not read from a constant. A
 * changed limit therefore has to be edited by hand in both languages.
 */
export const QUESTIONS = [
  {
    q: 'Do spaces count towards the caption limit?',
    a: 'They do. Your 2,200 characters include spaces, line breaks, emojis and hashtags, so read the count with spaces if you draft elsewhere.',
  },
  {
    q: 'Can I continue a long caption in the comments?',
    a: 'You can, but not everyone opens them. Keep the price, size and way to order in the caption, and leave extras such as a recipe for the comment.',
  },
  {
    q: 'Are long or short captions better?',
    a: 'Aim for the shortest one that leaves no question open. If people ask about something you did write, you have put it too far down.',
  },
  {
    q: 'Can people tap a link in my caption?',
    a: 'An address in an Instagram caption stays plain text. Put the link on your profile and point to it, or use a link sticker in a story.',
  },
  {
    q: 'Do stories have a caption too?',
    a: 'A story you send from Pelora has no caption or hashtags. You put one short line of up to 60 characters on the picture instead.',
  },
]
