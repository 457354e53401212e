/**
 * Gives the English answers on product pictures, question for question with
 * e-ticaret-urun-gorseli-ipuclari.ts. Both texts name the same six shots, the same minimum of
 * three, and the same start with ten best sellers plus five often returned products. Change such a
 * number in both, since nothing in the code ties the two texts together.
 */
export const QUESTIONS = [
  {
    q: 'How many photos does one product need?',
    a: 'Start with six: front, back, inside, close-up, scale and in use. For something as simple as soap you can drop to three, but never repeat an angle.',
  },
  {
    q: 'Does the background have to be white?',
    a: 'Not on your own site or social media, where plain and consistent is enough. Marketplace rules can vary by category, so check yours before you shoot.',
  },
  {
    q: "Can I use my supplier's photos?",
    a: 'You can if you have written permission. Check that your stock matches the pictures exactly, and add a scale shot of your own.',
  },
  {
    q: 'Should I put my logo on product photos?',
    a: "Keep the main shot clean. If you worry about copying, let your name appear on the product's own tag, box or card, where it hides nothing.",
  },
  {
    q: 'I have hundreds of products. Where do I start?',
    a: 'Begin with your ten best sellers and the five most often returned. Take all the main shots first, then all the close-ups, so you rarely move the set-up.',
  },
]
