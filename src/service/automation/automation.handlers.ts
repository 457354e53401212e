import { Refusal } from '#core/operations/refusal.ts'
import type { Address, Call, Handlers, OpenAddress } from '#service/feature.ts'
import { json, plainText } from '#service/http/answers.ts'
import { takeMetaEvents } from './meta-events.ts'
import { isSameSecret, readSigned, requireSecret, type Sender } from './signatures.ts'

const WRONG_TOKEN = { tr: 'Doğrulama anahtarı yanlış.', en: 'The verify token is wrong.' }

/** No session is asked for: a webhook's sender signs what it sends. */
const webhook = (method: Address['method'], sender: Sender, answer: OpenAddress['answer']): Address => ({
  host: 'sites',
  method,
  path: `/api/webhooks/${sender}`,
  guard: 'open',
  answer,
})

function answerChallenge({ url: { searchParams } }: Call): Response {
  const token = requireSecret('META_WEBHOOK_VERIFY_TOKEN')
  const isMeta = isSameSecret(searchParams.get('hub.verify_token') ?? '', token)
  if (!isMeta || searchParams.get('hub.mode') !== 'subscribe') throw new Refusal(WRONG_TOKEN, 403)
  return plainText(searchParams.get('hub.challenge') ?? '', 200)
}

async function takeMeta({ request }: Call): Promise<Response> {
  return json({ ok: true, taken: takeMetaEvents(await readSigned(request, 'meta')) })
}

export const handlers: Handlers = {
  addresses: [webhook('GET', 'meta', answerChallenge), webhook('POST', 'meta', takeMeta)],
}
