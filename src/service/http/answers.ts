import { setImmediate as nextTurn } from 'node:timers/promises'

const NO_STORE = { 'cache-control': 'no-store' }

export function json(value: unknown, status = 200): Response {
  return Response.json(value, { status, headers: NO_STORE })
}

/** For JSON that takes long to read: others are answered between its pieces. */
export function jsonInPieces(pieces: Iterable<string>): Response {
  const reading = pieces[Symbol.iterator]()
  const texts = new ReadableStream<string>({
    async pull(body) {
      await nextTurn()
      const { done, value } = reading.next()
      if (done) body.close()
      else body.enqueue(value)
    },
  })
  return new Response(texts.pipeThrough(new TextEncoderStream()), {
    headers: { ...NO_STORE, 'content-type': 'application/json' },
  })
}

export function plainText(text: string, status: number): Response {
  return new Response(text, { status, headers: { ...NO_STORE, 'content-type': 'text/plain; charset=utf-8' } })
}

export function script(code: string): Response {
  return new Response(code, { headers: { ...NO_STORE, 'content-type': 'text/javascript; charset=utf-8' } })
}

/** Unlike `Response.redirect`, its headers can still be added to. */
export function redirectTo(address: string | URL, status = 302): Response {
  return new Response(null, { status, headers: { ...NO_STORE, location: String(address) } })
}

export function withCookiesOf(source: Headers, response: Response): Response {
  for (const cookie of source.getSetCookie()) response.headers.append('set-cookie', cookie)
  return response
}
