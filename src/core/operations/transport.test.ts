import { expect, test } from 'vitest'
import { markSerializedResponse } from './transport.ts'

const ENVELOPE = ' {"t":10,"p":{"k":["result","error","context"]}}'
const JSON_TYPE = 'application/json; charset=utf-8'

test.each([
  [ENVELOPE, JSON_TYPE, 'true'],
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

test('an answer without a body passes', async () => {
  const empty = new Response(null, { status: 204, headers: { 'content-type': JSON_TYPE } })
  expect((await markSerializedResponse(empty)).status).toBe(204)
})
