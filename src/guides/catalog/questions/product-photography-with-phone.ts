/**
 * English advice on photographing products with a phone, as five pairs in reading order.
 * `telefonla-urun-fotografi-cekme` covers the same five questions in Turkish, in the same order.
 * Details may differ: this text steers away from coloured awnings, while the Turkish one suggests
 * an awning first and then warns about its colour.
 */
export const QUESTIONS = [
  {
    q: 'Should I use portrait mode for products?',
    a: 'It can blur handles, chains and edges by mistake. Shoot in normal mode, and move the product away from the wall if you want a softer background.',
  },
  {
    q: 'What if I can only shoot in the evening?',
    a: 'Use one white lamp from the side and switch off all the others. If the shadow is harsh, point your lamp at a white wall and let the light bounce.',
  },
  {
    q: 'Can an old phone take good product photos?',
    a: 'In daylight it can. Older phones struggle mostly in dim rooms, so move close to the window and prop yours against something solid.',
  },
  {
    q: 'Where do I shoot if my shop has no window?',
    a: 'Put a stool just inside the open door and set your card up there. Avoid a coloured awning, which tints everything beneath it.',
  },
  {
    q: 'How do I photograph clothes without a mannequin?',
    a: 'Iron the piece and hang it against a plain wall, or lay it flat and shoot from above. Add one picture of it being worn; you can leave the face out.',
  },
]
