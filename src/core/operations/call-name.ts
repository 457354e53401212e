/**
 * When a connection that it has used before breaks off without an answer, a browser sends the call again by itself, and
 * no page hears of it. By this part of its address the service knows the call, and does what it asks once.
 */
export const CALL_NAME = 'call'

/** For a call that changes something. One that the page sends again is another call. */
export function withCallName(address: RequestInfo | URL): RequestInfo | URL {
  if (address instanceof Request) return address
  const path = String(address)
  // Before a call to another origin the browser asks whether it may, and remembers the answer for that address alone.
  if (!path.startsWith('/') && new URL(path).origin !== location.origin) return address
  return `${path}${path.includes('?') ? '&' : '?'}${CALL_NAME}=${crypto.randomUUID()}`
}
