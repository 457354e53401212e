/*
 * Composes the texts and the file name with which a post leaves the app.
 */
import { platformPostText } from '#platforms/caption/combined-caption.ts'

const GOOGLE_TEXT_LENGTH = 1500
const GOOGLE_HASHTAGS = 5

function closeGaps(text: string): string {
  return text.replace(/\n{3,}/g, '\n\n').trim()
}

/**
 * Turkish rules turn KADIKÖY into kadıköy; the general ones would give kadiköy and miss the place.
 */
const comparable = (text: string) => text.trim().toLocaleLowerCase('tr')

/** Drops the lines that only name the place, with or without a pin. */
function stripLocationLines(caption: string, location: string): string {
  const place = comparable(location)
  // An empty place would match blank lines and remove them all.
  if (!place) return caption.trim()
  const placeLines = [place, `📍 ${place}`, `📍${place}`]
  const lines = caption.split('\n').filter((line) => !placeLines.includes(comparable(line)))
  return closeGaps(lines.join('\n'))
}

export function composeCopyText(caption: string, hashtags: string, location: string): string {
  return platformPostText({ caption: stripLocationLines(caption, location), hashtags })
}

export function googleBusinessText(caption: string, hashtags: string): string {
  // Filtered before the first five are taken, so invalid tags use up no place.
  const tags = hashtags.split(/[\s,]+/).filter((tag) => /^#[\p{L}\p{N}_]+$/u.test(tag))
  const text = platformPostText({ caption, hashtags: tags.slice(0, GOOGLE_HASHTAGS).join(' ') })
  // Array.from splits by code point, so no emoji is cut in half. The hashtags stand last and are
  // lost first.
  return Array.from(closeGaps(text)).slice(0, GOOGLE_TEXT_LENGTH).join('')
}

/**
 * `||` also catches an empty name.
 */
export function imageFileName(productName: string | null | undefined): string {
  return `pelora-${productName?.replace(/\s+/g, '-') || 'gorsel'}.jpg`
}
