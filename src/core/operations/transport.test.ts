/*
 * Checks how an answer to an operation is sorted into the server's own, a gateway's refusal or a
 * lost one, and what the caller then gets. Most cases stub the global `fetch` with one fixed
 * answer and go through `serverFnFetch`, which marks the answer, judges its origin and then
 * renames an empty error. `fetchJson` runs beside it as the plainer REST path, which judges only a
 * 200 by its content type.
 */
import { fromCrossJSON, toCrossJSONAsync } from 'seroval'
import { expect, onTestFinished, test, vi } from 'vitest'
import { retryIfLost } from '#core/data/lost-answer.ts'
import { failureText } from '#core/errors/failure-text.ts'
import { callNameOf } from './call-name.ts'
import { fetchJson } from './fetch-json.ts'
import { markSerializedResponse, serverFnFetch } from './transport.ts'

/**
 * The leading blank shows that the envelope is recognised after trimming, while the body passes on
 * with the blank still in it.
 */
const ENVELOPE = ' {"t":10,"p":{"k":["result","error","context"]}}'
const JSON_TYPE = 'application/json; charset=utf-8'

test.each([
  [ENVELOPE, JSON_TYPE, 'true'],
  ['{"t":10,"p":{"k":["error","context"]}}', JSON_TYPE, 'true'],
  [ENVELOPE, 'text/html', null],
  ['[{"k":["result"]}]', JSON_TYPE, null],
])('%s as %s keeps its body and is marked %s', async (body, type, mark) => {
  const answer = await markSerializedResponse(
    new Response(body, { status: 201, headers: { 'content-type': type } }),
  )
  expect([answer.status, answer.headers.get('x-tss-serialized'), await answer.text()]).toEqual([
    201,
    mark,
    body,
  ])
})

// The JSON type makes the body be read, which gives an empty string; `new Response('', { status:
// 204 })` would throw, so null has to be passed instead.
test('an answer without a body passes', async () => {
  const empty = new Response(null, { status: 204, headers: { 'content-type': JSON_TYPE } })
  expect((await markSerializedResponse(empty)).status).toBe(204)
})

const LOST = 'Failed to fetch'

/** The body that reaches the caller, or the message of the failure. */
function outcomeOf(call: typeof fetchJson, status: number, type: string, body: string, marks = {}) {
  vi.stubGlobal(
    'fetch',
    async () => new Response(body, { status, headers: { 'content-type': type, ...marks } }),
  )
  onTestFinished(() => void vi.unstubAllGlobals())
  return call('/').then(
    (answer) => answer.text(),
    (error: Error) => error.message,
  )
}

test.each([
  ['a marked answer, whatever its status', 503, JSON_TYPE, '[]', { 'x-tss-raw': 'true' }],
  ['plain JSON with a result', 200, JSON_TYPE, '{"result":null}', {}],
  ['a refusal', 413, 'text/plain', 'Depo dolu', {}],
  ['a failure of the server', 500, 'text/plain', 'Olmadı.', {}],
])('an operation takes %s', async (_name, status, type, body, marks) => {
  expect(await outcomeOf(serverFnFetch, status, type, body, marks)).toBe(body)
})

// A row without `taken` must come through unchanged. In the second row the inner `error` keeps its
// name: the outer key list comes first in the text, and only the first `"error"` is replaced.
test.each<[answer: object, taken?: object]>([
  [
    { result: 'Simit', error: undefined, context: {} },
    { result: 'Simit', noError: undefined, context: {} },
  ],
  [
    { result: { error: undefined }, error: null },
    { result: { error: undefined }, noError: null },
  ],
  [{ result: undefined, error: 'Olmadı.' }],
  [{ error: undefined }],
])('the answer %o names an error only where there is one', async (answer, taken = answer) => {
  const body = JSON.stringify(await toCrossJSONAsync(answer, { refs: new Map() }))
  const text = await outcomeOf(serverFnFetch, 200, JSON_TYPE, body)
  // Strict equality is needed here, since `toEqual` would treat `{ error: undefined }` and a
  // missing key as the same.
  expect(fromCrossJSON(JSON.parse(text), {})).toStrictEqual(taken)
})

// A 200 is lost when its JSON has no `result` or breaks off, and when it is plain text, since
// plain text counts only as a refusal. The 403 is lost because it is a page whose status has no
// sentence of its own.
test.each([
  [408, JSON_TYPE, '{"message":"Request Timeout"}'],
  [200, JSON_TYPE, '{"ok":true}'],
  [200, JSON_TYPE, '{"result":'],
  [200, 'text/html', '<h1>Wi-Fi</h1>'],
  [403, 'text/html', '<h1>Blocked</h1>'],
  [511, 'text/html', '<h1>Wi-Fi</h1>'],
  [200, 'text/plain', 'Success'],
])('an operation has lost its answer at %i %s %s', async (status, type, body) => {
  expect(await outcomeOf(serverFnFetch, status, type, body)).toBe(LOST)
})

const SAVED = 'Kaydedilemedi.'
const TOO_FAST = 'Kısa sürede çok istek geldi. Biraz bekleyip yeniden dene.'

// Bare status names such as "Conflict" give way to the fallback, and so does the 503, whose
// `result` does not count because the status is not a success. 413 and 429 have sentences of their
// own, which also replace the gateway's English one. Of these statuses, only the 5xx leave open
// whether something has changed.
test.each([
  [401, JSON_TYPE, '{"message":"No token"}', 'Oturumun kapanmış.', false],
  [401, 'text/html', '<h1>401 Authorization Required</h1>', 'Oturumun kapanmış.', false],
  [403, JSON_TYPE, '{"message":"Forbidden"}', SAVED, false],
  [409, 'text/plain', 'Conflict', SAVED, false],
  [409, JSON_TYPE, '{"ok":false,"error":"Başka biri değiştirdi."}', 'Başka biri değiştirdi.', false],
  [413, 'text/html', '<h1>413 Request Entity Too Large</h1>', 'Gönderilen veri çok büyük.', false],
  [429, 'text/html', '', TOO_FAST, false],
  [429, 'text/plain', 'Too many requests, please try again later.', TOO_FAST, false],
  [500, JSON_TYPE, '{"message":"Internal Server Error"}', SAVED, true],
  [500, 'text/plain', 'Internal Server Error', SAVED, true],
  [503, JSON_TYPE, '{"result":"error"}', SAVED, true],
])('a gateway’s %i as %s, %s, reads “%s”', async (status, type, body, told, mayHaveChanged) => {
  vi.stubGlobal('fetch', async () => new Response(body, { status, headers: { 'content-type': type } }))
  onTestFinished(() => void vi.unstubAllGlobals())
  const failure: unknown = await serverFnFetch('/').catch((error: unknown) => error)
  expect([failureText(failure, { fallback: SAVED }), retryIfLost(0, failure)]).toEqual([told, mayHaveChanged])
})

// The 401 page passes because `fetchJson` checks the type of a 200 alone; other statuses are left
// to the caller.
test.each([
  [200, JSON_TYPE, '{}', '{}'],
  [401, 'text/html', 'No', 'No'],
  [200, 'text/html', '<h1>Wi-Fi</h1>', LOST],
])('a REST call answered %i %s %s gives %s', async (status, type, body, outcome) => {
  expect(await outcomeOf(fetchJson, status, type, body)).toBe(outcome)
})

test('each call that changes something has a name of its own, and a read has none', async () => {
  const names: (string | undefined)[] = []
  vi.stubGlobal('fetch', async (_address: string, { headers }: { headers: Headers }) => {
    names.push(callNameOf(headers))
    return Response.json({})
  })
  onTestFinished(() => void vi.unstubAllGlobals())
  for (const method of ['GET', 'POST', 'POST']) await fetchJson('/api/orders', { method })
  expect(names).toEqual([undefined, expect.any(String), expect.any(String)])
  // Three distinct entries: undefined for the read and two different names for the two POSTs.
  expect(new Set(names).size).toBe(3)
})
