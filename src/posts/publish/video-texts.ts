// What is said about a video's upload. It is Turkish in both languages.
import { isRecord } from '#core/config/is-record.ts'
import { parseJson } from '#core/config/parse-json.ts'

/** How a transfer ended. Status 0 means that no answer came. */
export interface VideoUploadResult {
  ok: boolean
  status: number
  body: string
  message: string
}

/** The text at a path in a JSON text; empty when there is none. */
export function textInJson(json: string, ...path: (string | number)[]): string {
  // A step into anything that is not a record or an array gives undefined, and so do the steps
  // after it. This guard is needed because Reflect.get throws on a plain value: with errors set to
  // 5, the path errors, 0, reason ends as an empty text.
  const value = path.reduce(
    (inner, step) => (isRecord(inner) || Array.isArray(inner) ? Reflect.get(inner, step) : undefined),
    parseJson(json),
  )
  return typeof value === 'string' ? value : ''
}

export const idFromJson = (text: string) => textInJson(text, 'id')

/**
 * Joining the whitespace also lets a phrase match across a line break, as the search for "youtube
 * channel" below needs.
 */
const squashErrorText = (text: string) => text.replace(/\s+/g, ' ').trim().slice(0, 180)

export function youtubeWatchUrl(id: string): string {
  // An id of another shape gives no link at all, and the upload message then leaves it out.
  return /^[\w-]{6,32}$/.test(id) ? `https://www.youtube.com/watch?v=${id}` : ''
}

export function youtubeUploadMessage(id: string, privacy: string): string {
  // The link brings its own leading space, so the sentence has no gap when there is none.
  const link = youtubeWatchUrl(id) && ` ${youtubeWatchUrl(id)}`
  return privacy === 'private'
    ? `Video gizli yüklendi.${link} Doğrulama sonrası herkese açılabilir.`
    : `YouTube’a yüklendi.${link}`
}

export function tiktokUploadMessage(privacy: string): string {
  return privacy === 'SELF_ONLY'
    ? 'Video TikTok’a ulaştı. Yalnızca sana görünür olarak işleniyor.'
    : 'Video TikTok’a ulaştı, işleniyor.'
}

function youtubeErrorMessage(status: number, body: string): string {
  // A body that does not parse is taken as the message itself; from JSON, just error.message is
  // read.
  const message = squashErrorText(parseJson(body) === undefined ? body : textInJson(body, 'error', 'message'))
  const reason = textInJson(body, 'error', 'errors', 0, 'reason')
  // The particular causes come before the bare statuses. A 401 that speaks of a missing channel
  // must not be told as an expired connection, nor a 403 with uploadLimitExceeded as a missing
  // permission.
  if (reason === 'youtubeSignupRequired' || /youtube channel/i.test(message)) {
    return 'Bu Google hesabında YouTube kanalı yok. YouTube’da bir kanal aç, sonra yeniden bağla.'
  }
  if (reason === 'uploadLimitExceeded' || status === 429) {
    return 'YouTube günlük yükleme sınırına ulaşıldı. Bir süre sonra yeniden dene.'
  }
  if (status === 401 || reason === 'authError')
    return 'YouTube bağlantısının süresi doldu. Hesabı yeniden bağla.'
  if (status === 403) return 'YouTube paylaşım izni yok. Hesabı yeniden bağla ve izin ver.'
  return 'YouTube yüklemeyi kabul etmedi. Biraz sonra yeniden dene.'
}

/** Empty when TikTok says that all is well. */
function tiktokErrorMessage(status: number, body: string): string {
  // Looked at before the status, so a 401 whose code is ok still gives an empty text and the
  // caller falls back to the transfer's own message.
  const code = textInJson(body, 'error', 'code')
  if (code === 'ok') return ''
  // A 401 outweighs any other code: with rate_limit_exceeded it is still told as an expired
  // connection.
  switch (status === 401 ? 'access_token_invalid' : code) {
    case 'access_token_invalid':
      return 'TikTok bağlantısının süresi doldu. Hesabı yeniden bağla.'
    case 'scope_not_authorized':
      return 'TikTok paylaşım izni yok. Hesabı yeniden bağla ve izin ver.'
    case 'unaudited_client_can_only_post_to_private_accounts':
    case 'privacy_level_option_mismatch':
      return 'TikTok onayı gelene kadar paylaşım yalnızca sana görünür.'
    case 'spam_risk_too_many_pending_share':
    case 'spam_risk_too_many_posts':
      return 'TikTok çok bekleyen paylaşım gördü. Biraz bekleyip yeniden dene.'
    case 'rate_limit_exceeded':
      return 'TikTok istek sınırına takıldı. Biraz sonra yeniden dene.'
    default:
      return 'TikTok gönderiyi kabul etmedi. Biraz sonra yeniden dene.'
  }
}

export function videoUploadErrorText(platform: string, { status, body, message }: VideoUploadResult): string {
  // No answer came from the platform, so the transfer's own words are the best there is. A
  // platform other than youtube is read as TikTok below.
  if (message && status === 0 && !body) return message
  if (platform === 'youtube') return youtubeErrorMessage(status, body)
  return tiktokErrorMessage(status, body) || message || 'TikTok videoyu kabul etmedi.'
}
