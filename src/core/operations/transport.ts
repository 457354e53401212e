const SERIALIZED_HEADER = 'x-tss-serialized'
const RAW_HEADER = 'x-tss-raw'

export function isSerializedResultEnvelope(text: string): boolean {
  return text.trimStart().startsWith('{') && text.includes('"k":["result"')
}

/** A server on another origin may not expose its marker; without it the result would not be decoded. */
export async function markSerializedResponse(response: Response): Promise<Response> {
  const isMarked = response.headers.get(SERIALIZED_HEADER) === 'true' || response.headers.has(RAW_HEADER)
  if (isMarked || !response.headers.get('content-type')?.includes('application/json')) return response

  const text = await response.text()
  const headers = new Headers(response.headers)
  if (isSerializedResultEnvelope(text)) headers.set(SERIALIZED_HEADER, 'true')
  // Statuses such as 204 allow no body, not even an empty one.
  return new Response(text || null, { status: response.status, statusText: response.statusText, headers })
}

export async function serverFnFetch(address: RequestInfo | URL, options?: RequestInit): Promise<Response> {
  return markSerializedResponse(await fetch(address, options))
}
