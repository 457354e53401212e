import { isRecord } from '#core/config/is-record.ts'
import { fetchInPageLanguage, hasType } from './fetch-json.ts'
import { gatewayRefusal, isForReader } from './gateway-refusal.ts'

const SERIALIZED_HEADER = 'x-tss-serialized'
const RAW_HEADER = 'x-tss-raw'

/** The framework's form of an answer is an object whose keys are listed under `k`, with `result` or `error` first. */
export function isSerializedResultEnvelope(text: string): boolean {
  return text.trimStart().startsWith('{') && /"k":\["(?:result|error)"/.test(text)
}

function isMarked({ headers }: Response): boolean {
  return headers.get(SERIALIZED_HEADER) === 'true' || headers.has(RAW_HEADER)
}

/** A server on another origin may not expose its marker; without it the result would not be decoded. */
export async function markSerializedResponse(response: Response): Promise<Response> {
  if (isMarked(response) || !hasType(response, 'application/json')) return response

  const text = await response.text()
  const headers = new Headers(response.headers)
  if (isSerializedResultEnvelope(text)) headers.set(SERIALIZED_HEADER, 'true')
  // Statuses such as 204 allow no body, not even an empty one.
  return new Response(text || null, { status: response.status, statusText: response.statusText, headers })
}

/**
 * The server marks its results, or sends them as JSON with a `result`, and its refusals are sentences in plain text.
 * Anything else comes from a gateway or a Wi-Fi portal on the way.
 */
async function isServersAnswer(response: Response): Promise<boolean> {
  if (isMarked(response)) return true
  if (hasType(response, 'text/plain')) {
    const isRefusal = response.status >= 400 && response.status <= 500 && response.status !== 401
    return isRefusal && isForReader(await response.clone().text())
  }
  if (!response.ok || !hasType(response, 'application/json')) return false
  const body: unknown = await response
    .clone()
    .json()
    .catch(() => null)
  return isRecord(body) && 'result' in body
}

interface Envelope {
  p: { k: string[]; v: { t: number; s?: unknown }[] }
}

/** Null and undefined, as the framework writes them. */
const isNothing = (value: Envelope['p']['v'][number] | undefined) =>
  value?.t === 2 && (value.s === 0 || value.s === 1)

/**
 * The hosted server names an `error` in each answer, also where there is none. The framework takes the mere name for a
 * failure.
 */
async function withoutEmptyError(response: Response): Promise<Response> {
  const isEnvelope =
    response.headers.get(SERIALIZED_HEADER) === 'true' && hasType(response, 'application/json')
  if (!isEnvelope) return response

  const text = await response.text()
  if (!text.includes('"k":["result","error"')) return new Response(text, response)
  const { k: names, v: values } = (JSON.parse(text) as Envelope).p
  const isFailure = !isNothing(values[names.indexOf('error')])
  // Only the name is changed: to write a long answer anew would take longer than to read it.
  return new Response(isFailure ? text : text.replace('"error"', '"noError"'), response)
}

/** The framework would take a gateway's JSON or a Wi-Fi portal's page for a result. */
export async function serverFnFetch(address: RequestInfo | URL, options?: RequestInit): Promise<Response> {
  const response = await markSerializedResponse(await fetchInPageLanguage(address, options))
  if (!(await isServersAnswer(response))) throw await gatewayRefusal(response)
  return withoutEmptyError(response)
}
