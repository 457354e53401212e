/**
 * Names two Instagram permissions and tells whether a granted list holds one.
 */
export const COMMENTS_SCOPE = 'instagram_business_manage_comments'
export const MESSAGES_SCOPE = 'instagram_business_manage_messages'

export const RECONNECT_FOR_COMMENT_CONTROL_TEXT = 'Yorum kapatma için yeniden Bağla'

/**
 * No list means nothing is granted; spaces around a granted entry are ignored.
 */
export function hasGrantedScope(granted: readonly string[] | undefined, scope: string): boolean {
  return granted?.some((one) => one.trim() === scope) ?? false
}
