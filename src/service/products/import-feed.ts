/*
 * Brings a product feed, pasted or fetched from an address, into the workspace's cards. The text
 * is parsed through readInThread, products without a photo are left out, and importList saves the
 * rest under a source derived from the first of them. Success and failure are both recorded as a
 * run, and failures reach the caller as a refusal.
 */
import { parseAddress } from '#core/config/safe-href.ts'
import { Refusal } from '#core/operations/refusal.ts'
import { recordFailedRun, recordRun } from '#service/automation/runs.ts'
import { asRefusal } from '#service/failure.ts'
import { fetchOutside } from '#service/http/fetch-outside.ts'
import { readInThread } from '#service/in-thread.ts'
import { isSampleFeed, SAMPLE_FEED } from '#service/sandbox/sample-feed.ts'
import { requireSwitchedOn } from '#service/settings-file.ts'
import type { Person } from '#service/team/rights.ts'
import { decodeTurkish, IMPORT_MAX_BYTES } from '#shopdesk/products/import-file.ts'
import type { FeedImport, FeedSource } from '#shopdesk/stores/store.ts'
import type { Source } from './card-sources.ts'
import { importList } from './cards.ts'
import type { FeedProduct } from './read-feed.ts'
import { waitFor } from './shown-cards.ts'

const TIMEOUT_MS = 20_000

const notServed = (status: number) => ({
  tr: `Bu adres akışı vermedi (${status}). Adresi kontrol et.`,
  en: `This address did not give the feed (${status}). Check the address.`,
})

/** In the encoding that the file declares, else that of its answer. */
export async function decodeFeed(response: Response): Promise<string> {
  const bytes = Buffer.from(await response.arrayBuffer())
  // Latin-1 gives every byte a character, so the declaration can be searched before the encoding
  // is known.
  const [, declared] = /^\s*<\?xml[^>]*encoding=["']([\w-]+)/.exec(bytes.toString('latin1', 0, 200)) ?? []
  const [, served] = /charset="?([\w-]+)/i.exec(response.headers.get('content-type') ?? '') ?? []
  try {
    // With neither name given this decodes as UTF-8. An unknown encoding name throws, and so do
    // bytes that do not fit, because of fatal. Both end in the Turkish fallback.
    return new TextDecoder(declared ?? served, { fatal: true }).decode(bytes)
  } catch {
    return decodeTurkish(bytes)
  }
}

async function fetchFeed(address: string): Promise<string> {
  // The sample is answered from memory, with no request made.
  if (isSampleFeed(address)) return SAMPLE_FEED
  const response = await fetchOutside(address, { maxBytes: IMPORT_MAX_BYTES, timeoutMs: TIMEOUT_MS })
  if (!response.ok) throw new Refusal(notServed(response.status))
  return decodeFeed(response)
}

/** Known by the site that its products lie on, as a pasted feed has no address. */
function sourceOfFeed([first]: FeedProduct[]): Source | undefined {
  // Expects products that have a photo, as the photo stands in for a missing store address. An
  // empty list gives no source.
  const site = first && parseAddress(first.input.storeUrl ?? first.input.photo!)?.hostname
  return site ? `feed ${site.replace(/^www\./, '')} ${first.codeName ?? ''}` : undefined
}

/** Pasted text goes before an address. */
export async function importFeed(person: Person, { xml, url }: FeedSource): Promise<FeedImport> {
  const { workspaceId } = person
  // Stands outside the try, so a switched-off feature is refused without a failed run being
  // recorded.
  requireSwitchedOn('feature_auto_draft_webhook')
  try {
    const feed = xml.trim() || (await fetchFeed(url.trim()))
    const products = await readInThread<FeedProduct[]>(
      workspaceId,
      '#service/products/feed-thread.ts',
      feed,
      feed.length,
    )
    const withPhoto = products.filter(({ input }) => input.photo)
    const inputs = withPhoto.map(({ input }) => input)
    const by = { source: sourceOfFeed(withPhoto), waitsFor: waitFor(person) }
    const saved = (await importList(workspaceId, 'list', inputs, by)).length
    // Products with a usable price give no reason and vanish here. Two in another currency come
    // out as otherCurrency: 2, and a reason that none has is absent from the result.
    const unpriced = Map.groupBy(
      withPhoto.flatMap((product) => product.unpriced ?? []),
      (why) => why,
    )
    recordRun(workspaceId, 'xml_feed', saved)
    return {
      saved,
      skipped: products.length - withPhoto.length,
      ...Object.fromEntries([...unpriced].map(([why, { length }]) => [why, length])),
    }
  } catch (error) {
    const refusal = asRefusal(error)
    recordFailedRun(workspaceId, 'xml_feed', refusal.sentence)
    throw refusal
  }
}
