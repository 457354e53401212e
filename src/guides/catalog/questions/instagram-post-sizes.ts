/**
 * English answers about picture sizes on Instagram, as plain strings. Their numbers hang together:
 * 1080 x 1350 is 4:5, a little wider than the 3:4 grid tile, so the grid hides about 34 pixels on
 * each side, while a 1080 pixel square loses 135 on each. Change one figure and the others need
 * checking.
 */
export const QUESTIONS = [
  {
    q: 'What is the best Instagram size for a product photo?',
    a: 'Portrait, at 1080 x 1350 pixels, suits most products. If you shot something round from above, choose square so that no space is wasted.',
  },
  {
    q: 'Will a bigger file look sharper?',
    a: 'Hardly. Instagram scales large photos down, so you gain little beyond 1080 pixels in width. More light and a clean lens will do more for you.',
  },
  {
    q: 'Why is my post whole in the feed but cut on my profile?',
    a: 'Your grid shows a 3:4 piece from the middle of each post, which hides the sides of square and landscape photos. Tap the tile and you see all of it.',
  },
  {
    q: 'Can I change the size of a post after publishing?',
    a: "You can't reframe a photo that is already live. If the product was badly cut, archive the post and share the original again in a better format.",
  },
  {
    q: 'Do all my posts need to be the same size?',
    a: 'No, your grid shows them all as equal tiles. Sticking to one format does help you learn how much room to leave when you shoot.',
  },
]
