import { defineTexts, type Locale } from '#core/config/locale.ts'
import type { PublishResult } from '#posts/post.ts'

/** Like the notes, Turkish in both languages. */
export const INSTAGRAM_SUCCESS = "Instagram'da yayınlandı"

export const INSTAGRAM_NOTES = {
  commentsClosed: 'Yorumlar kapatıldı.',
  placeRefused:
    'Konum etiketi kabul edilmedi; gönderi konumsuz yayınlandı. İşletme bilgilerindeki konumu kontrol et.',
  firstComment: 'Etiketler ilk yoruma yazıldı.',
  lacksCommentRight:
    "Etiketleri ilk yoruma yazmak için Instagram'ı yeniden bağla; bu sefer açıklamaya eklendi.",
  alsoStory: 'Hikâye olarak da paylaşıldı.',
}

/** Of all that the server says about a published post, only these reach the person, in this order. */
const INSTAGRAM_RESULT_NOTES = [
  INSTAGRAM_NOTES.placeRefused,
  INSTAGRAM_NOTES.firstComment,
  'Etiketler ilk yoruma yazılamadı; gönderi etiketsiz yayınlandı.',
  INSTAGRAM_NOTES.lacksCommentRight,
  INSTAGRAM_NOTES.alsoStory,
  'Hikâye paylaşılamadı; gönderi yayında.',
]

const COMMENTS_LINE = defineTexts({
  tr: { on: 'Yorumlar açık.', off: INSTAGRAM_NOTES.commentsClosed },
  en: { on: 'Comments are on.', off: 'Comments are off.' },
})

interface InstagramOutcome {
  showSuccess: boolean
  title: string
  commentsNote: string
  url: string
}

type Answer = Omit<PublishResult, 'platform'>

function describeInstagramOutcome({ ok, message, url, commentsClosed }: Answer): InstagramOutcome {
  if (!ok) return { showSuccess: false, title: '', commentsNote: '', url: '' }
  const areClosed = commentsClosed || message.includes(INSTAGRAM_NOTES.commentsClosed)
  return {
    showSuccess: true,
    title: INSTAGRAM_SUCCESS,
    commentsNote: areClosed ? INSTAGRAM_NOTES.commentsClosed : '',
    url: url?.trim() ?? '',
  }
}

export function instagramSuccessLine(answer: Answer): string {
  const { title, commentsNote } = describeInstagramOutcome(answer)
  const notes = INSTAGRAM_RESULT_NOTES.filter((note) => answer.message.includes(note))
  return [title, commentsNote, ...notes].filter(Boolean).join(' ')
}

/** A success line stays true when the comments are turned on or off after it was written. */
export function withCommentsState(line: string, areOn: boolean | undefined, locale: Locale): string {
  const { on, off } = COMMENTS_LINE[locale]
  const note = INSTAGRAM_NOTES.commentsClosed
  if (line.includes(note)) return line.replace(note, areOn ? on : off)
  return areOn === false ? line.replace(INSTAGRAM_SUCCESS, `${INSTAGRAM_SUCCESS} ${off}`) : line
}

/** The title has no full stop of its own, and would run into the note after it. */
export const asSentences = (line: string) => line.replace(`${INSTAGRAM_SUCCESS} `, `${INSTAGRAM_SUCCESS}. `)
