/*
 * Receives the webhooks of Meta, Shopify and ikas, and registers the two campaign jobs. Each POST
 * is read through readSigned under its sender's name before anything is taken from it, and the
 * reply reports what was taken. Meta's GET is different: it is the handshake for a subscription
 * and is decided by a shared token.
 */
import { z } from 'zod'
import { checked } from '#core/operations/checked.ts'
import { Refusal } from '#core/operations/refusal.ts'
import type { Address, Call, Handlers, OpenAddress } from '#service/feature.ts'
import { openAddress } from '#service/http/address.ts'
import { json, plainText } from '#service/http/answers.ts'
import { isSameSecret } from '#service/secrets.ts'
import { clearanceJob, weatherJob } from './campaigns.ts'
import { takeMetaEvents } from './meta-events.ts'
import { readSigned, requireSecret, type Sender } from './signatures.ts'
import { type StoreEvent, takeStoreEvent } from './store-events.ts'

const WRONG_TOKEN = { tr: 'Doğrulama anahtarı yanlış.', en: 'The verify token is wrong.' }

const merchant = z.object({ merchantId: z.string().max(100) })

/** No session is asked for: a webhook's sender signs what it sends. */
const webhook = (method: Address['method'], sender: Sender, answer: OpenAddress['answer']): Address =>
  openAddress(method, `/api/webhooks/${sender}`, answer)

function answerChallenge({ url: { searchParams } }: Call): Response {
  const token = requireSecret('META_WEBHOOK_VERIFY_TOKEN')
  const isMeta = isSameSecret(searchParams.get('hub.verify_token') ?? '', token)
  if (!isMeta || searchParams.get('hub.mode') !== 'subscribe') throw new Refusal(WRONG_TOKEN, 403)
  // Meta takes the subscription as confirmed when its challenge comes back unchanged, hence plain
  // text and not JSON.
  return plainText(searchParams.get('hub.challenge') ?? '', 200)
}

async function takeMeta({ request }: Call): Promise<Response> {
  return json({ ok: true, taken: takeMetaEvents(await readSigned(request, 'meta')) })
}

async function takeShopify({ request }: Call): Promise<Response> {
  const product = await readSigned<StoreEvent>(request, 'shopify')
  // Shopify names the shop in a header, whereas ikas puts its merchant into the body.
  const domain = request.headers.get('x-shopify-shop-domain') ?? ''
  return json({ ok: true, taken: takeStoreEvent('shopify', domain, product) })
}

async function takeIkas({ request }: Call): Promise<Response> {
  const product = await readSigned<StoreEvent & { merchantId: string }>(request, 'ikas')
  // The type given to readSigned holds only at compile time, so merchantId is checked before it is
  // used to find the store. The product is passed on as it came, not as the schema returns it.
  return json({ ok: true, taken: takeStoreEvent('ikas', checked(merchant)(product).merchantId, product) })
}

/**
 * The path is made from the sender alone, so Meta's two entries share one and differ by method.
 */
export const handlers: Handlers = {
  addresses: [
    webhook('GET', 'meta', answerChallenge),
    webhook('POST', 'meta', takeMeta),
    webhook('POST', 'shopify', takeShopify),
    webhook('POST', 'ikas', takeIkas),
  ],
  jobs: [clearanceJob, weatherJob],
}
