import { fillWhite } from '#media/canvas.ts'
import { PHOTO_FAILURES } from '#media/failures.ts'
import { wrapWords } from '#media/wrap-words.ts'
import { type ReviewCardInput, reviewParts } from './review-card.ts'

const SIZE = 1080
const TEXT_WIDTH = 880
const MAX_LINES = 9
const LINE_HEIGHT = 64

/** A word that is wider than a line is broken at the width. */
export function wrapReviewText(
  context: { measureText: (text: string) => { width: number } },
  text: string,
  maxWidth: number,
): string[] {
  const measure = (line: string) => context.measureText(line).width

  function piecesOf(word: string): string[] {
    const pieces = ['']
    for (const letter of word) {
      if (measure(pieces.at(-1) + letter) > maxWidth) pieces.push(letter)
      else pieces[pieces.length - 1] += letter
    }
    return pieces
  }

  return wrapWords(text.split(' ').flatMap(piecesOf), maxWidth, measure)
}

/** The card as a JPEG data URL. */
export function drawReviewCard(review: ReviewCardInput): string {
  const canvas = Object.assign(document.createElement('canvas'), { width: SIZE, height: SIZE })
  const context = canvas.getContext('2d')
  if (!context) throw new Error(PHOTO_FAILURES.noCanvas)
  const { stars, quote, signature } = reviewParts(review)

  fillWhite(context)
  context.fillStyle = '#111111'
  context.textAlign = 'center'
  context.font = '72px sans-serif'
  context.fillText(stars, SIZE / 2, 260)

  context.font = '48px sans-serif'
  const lines = wrapReviewText(context, quote, TEXT_WIDTH).slice(0, MAX_LINES)
  lines.forEach((line, row) => context.fillText(line, SIZE / 2, 400 + LINE_HEIGHT * row))

  context.font = 'bold 40px sans-serif'
  context.fillText(signature, SIZE / 2, 460 + LINE_HEIGHT * lines.length, TEXT_WIDTH)
  return canvas.toDataURL('image/jpeg', 0.9)
}
