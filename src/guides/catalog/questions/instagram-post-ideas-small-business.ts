/**
 * Five question and answer pairs in English for small shops looking for post ideas, shown as plain
 * text in array order. The Turkish guide `kucuk-isletme-instagram-gonderi-fikirleri` answers the
 * same five questions in the same order, and no code ties the two, so a changed rule such as the
 * three tries has to be edited in both.
 */
export const QUESTIONS = [
  {
    q: 'How often can I reuse the same idea?',
    a: 'Every week if you like, so long as the product and photo change. Run your best seller on the same day each week and it becomes a series.',
  },
  {
    q: 'Can I post without showing my face?',
    a: 'Yes. Hands kneading, wrapping or cutting show that a person is behind the work, so lean your phone on a shelf and film the bench.',
  },
  {
    q: 'What do I post if I sell a service?',
    a: 'Show the result and the stages on the way. If you valet cars, post the seat before and after; if you tutor, solve the problem pupils find hardest.',
  },
  {
    q: 'Should every post ask people to buy?',
    a: 'Only the ones that show a product. Under a care tip or the shop cat, you will sound more natural asking a question, or asking for nothing.',
  },
  {
    q: 'How do I know which ideas work?',
    a: 'Judge each by its purpose: messages for a product, saves for a tip, comments for a joke. Try an idea three times before you drop it.',
  },
]
