/**
 * When a connection that it has used before breaks off without an answer, a browser sends the call again by itself, and
 * no page hears of it. By its name the service knows the call, and does what it asks once.
 *
 * It travels in one of the few headers that need no preflight. The other site's server need not allow it, and the
 * browser goes on remembering for each address that it may be called.
 */
export const CALL_NAME_HEADER = 'content-language'
const PRIVATE_MARK = 'x-call-'

/** For a call that changes something. One that the page sends again is another call. */
export const newCallName = () => PRIVATE_MARK + crypto.randomUUID()

export function callNameOf(headers: Headers): string | undefined {
  const name = headers.get(CALL_NAME_HEADER)
  return name?.startsWith(PRIVATE_MARK) ? name : undefined
}
