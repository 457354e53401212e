import { fillWhite } from '#media/canvas.ts'
import { PHOTO_FAILURES } from '#media/failures.ts'
import { breakAtWidth, fitLines, wrapWords } from '#media/wrap-words.ts'
import { type ReviewCardInput, reviewParts } from './review-card.ts'

const SIZE = 1080
const TEXT_WIDTH = 880
/** Nine lines of the largest letters. */
const QUOTE = { height: 576, largestLetters: 48, lineHeight: 4 / 3 }
const STAR_SIZE = 72
const STAR_MIDDLE = 234

/** A word that is wider than a line is broken at the width. */
export function wrapReviewText(
  context: { measureText: (text: string) => { width: number } },
  text: string,
  maxWidth: number,
): string[] {
  const measure = (line: string) => context.measureText(line).width
  const words = text.split(' ').flatMap((word) => breakAtWidth(word, maxWidth, measure))
  return wrapWords(words, maxWidth, measure)
}

/** As shapes, because a device whose fonts lack the sign would leave the rating out. */
function drawStars(context: CanvasRenderingContext2D, count: number): void {
  for (let star = 0; star < count; star++) {
    const middle = SIZE / 2 + (star - (count - 1) / 2) * STAR_SIZE
    context.beginPath()
    for (let corner = 0; corner < 10; corner++) {
      const radius = STAR_SIZE * (corner % 2 === 0 ? 0.46 : 0.19)
      const angle = (corner * Math.PI) / 5
      context.lineTo(middle + radius * Math.sin(angle), STAR_MIDDLE - radius * Math.cos(angle))
    }
    context.fill()
  }
}

/** The card in the middle of a white picture that it fills from side to side, as a JPEG data URL. */
export function drawReviewCard(
  review: ReviewCardInput,
  { width, height } = { width: SIZE, height: SIZE },
): string {
  const canvas = Object.assign(document.createElement('canvas'), { width, height })
  const context = canvas.getContext('2d')
  if (!context) throw new Error(PHOTO_FAILURES.noCanvas)
  const { quote, signature } = reviewParts(review)

  fillWhite(context)
  context.setTransform(width / SIZE, 0, 0, width / SIZE, 0, (height - width) / 2)
  context.fillStyle = '#111111'
  context.textAlign = 'center'
  drawStars(context, review.stars)

  const { lines, step } = fitLines(QUOTE, (fontSize) => {
    context.font = `${fontSize}px sans-serif`
    return wrapReviewText(context, quote, TEXT_WIDTH)
  })
  lines.forEach((line, row) => context.fillText(line, SIZE / 2, 400 + step * row))

  context.font = 'bold 40px sans-serif'
  context.fillText(signature, SIZE / 2, 460 + step * lines.length, TEXT_WIDTH)
  return canvas.toDataURL('image/jpeg', 0.9)
}
