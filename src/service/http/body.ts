import { setTimeout as letOthersIn } from 'node:timers/promises'
import type { z } from 'zod'
import { checked } from '#core/operations/checked.ts'
import { Refusal, TOO_LARGE } from '#core/operations/refusal.ts'
import { holdsMoreValues } from './count-values.ts'

export const UNREADABLE = { tr: 'İstek okunamadı.', en: 'The request could not be read.' }

const SMALL_BODY_BYTES = 64 * 1024
/** Far more than any real call holds. Anybody can sign up, so a session is no reason to parse more. */
const MAX_VALUES = 100_000

/** The whole body, refused as soon as it grows over the limit, whatever length it announced. */
export async function readBody(request: Request, maxBytes = SMALL_BODY_BYTES): Promise<Buffer<ArrayBuffer>> {
  if (Number(request.headers.get('content-length')) > maxBytes) throw new Refusal(TOO_LARGE, 413)
  const chunks: Uint8Array[] = []
  let size = 0
  try {
    for await (const chunk of request.body?.values({ preventCancel: true }) ?? []) {
      size += chunk.length
      if (size > maxBytes) break
      chunks.push(chunk)
    }
  } catch {
    throw new Refusal(UNREADABLE)
  }
  if (size > maxBytes) throw new Refusal(TOO_LARGE, 413)
  return Buffer.concat(chunks)
}

async function readParsable(request: Request, maxBytes?: number): Promise<Buffer<ArrayBuffer>> {
  const body = await readBody(request, maxBytes)
  if (holdsMoreValues(body, MAX_VALUES)) throw new Refusal(TOO_LARGE, 413)
  // Parsing a file of 20 MB takes a while of its own.
  await letOthersIn()
  return body
}

/** The same request with its body read, for a handler that has no limit of its own. */
export async function withinLimit(request: Request, maxBytes?: number): Promise<Request> {
  if (request.method === 'GET' || request.method === 'HEAD') return request
  const body = await readParsable(request, maxBytes)
  // Given as it is, a large body would be copied twice.
  const stream = new ReadableStream({
    start(controller) {
      controller.enqueue(body)
      controller.close()
    },
  })
  const { method, headers } = request
  const init = { method, headers, body: body.length ? stream : null, duplex: 'half' }
  return new Request(request.url, init)
}

export async function readJson<S extends z.ZodType>(
  request: Request,
  schema: S,
  maxBytes?: number,
): Promise<z.output<S>> {
  const text = (await readParsable(request, maxBytes)).toString()
  let value: z.input<S>
  try {
    value = JSON.parse(text)
  } catch {
    throw new Refusal(UNREADABLE)
  }
  return checked(schema)(value)
}

export async function readForm(request: Request): Promise<URLSearchParams> {
  return new URLSearchParams((await readBody(request)).toString())
}
