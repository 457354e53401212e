import { languageHeaders } from '#locale/call-locale.ts'
import { CALL_NAME_HEADER, newCallName } from './call-name.ts'
import { keepEarlyAnswer, takeEarlyAnswer } from './early-answers.ts'

/** What `fetch` throws without a connection, so that every caller treats the two alike. */
export const lostAnswer = () => new TypeError('Failed to fetch')

/** What a call throws that began offline: it has not left the device. */
export class UnsentCall extends TypeError {
  constructor() {
    super(lostAnswer().message)
  }
}

export const hasType = (response: Response, type: string) =>
  Boolean(response.headers.get('content-type')?.includes(type))

function inPageLanguage(options?: RequestInit): RequestInit & { headers: Headers } {
  const headers = new Headers(options?.headers)
  for (const [name, value] of Object.entries(languageHeaders())) headers.set(name, value)
  return { ...options, headers }
}

/** Sends a read that the page will want as soon as its scripts have come. The first call like it gets the answer. */
export function fetchEarly(address: string, options?: RequestInit): void {
  const request = inPageLanguage(options)
  keepEarlyAnswer(address, request, fetch(address, request))
}

export async function fetchInPageLanguage(
  address: RequestInfo | URL,
  options?: RequestInit,
): Promise<Response> {
  const request = inPageLanguage(options)
  if ((request.method ?? 'GET') !== 'GET') request.headers.set(CALL_NAME_HEADER, newCallName())
  // Asked before the call, since a line that breaks off during it may have carried it to the server.
  const isOffline = navigator.onLine === false
  try {
    return (await takeEarlyAnswer(address, request)) ?? (await fetch(address, request))
  } catch (error) {
    throw isOffline && error instanceof TypeError ? new UnsentCall() : error
  }
}

/**
 * `fetch` for a REST address that answers in JSON. A failure keeps its status; a success without JSON, such as
 * the page of a Wi-Fi portal, is a lost answer.
 */
export async function fetchJson(address: RequestInfo | URL, options?: RequestInit): Promise<Response> {
  const response = await fetchInPageLanguage(address, options)
  if (response.status === 200 && !hasType(response, 'json')) throw lostAnswer()
  return response
}
