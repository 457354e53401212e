import type { LookupAddress } from 'node:dns'
import { lookup } from 'node:dns/promises'
import type { ClientRequest, IncomingMessage } from 'node:http'
import { request, type RequestOptions } from 'node:https'
import type { LookupFunction } from 'node:net'
import { pipeline, type Readable } from 'node:stream'
import { createGunzip } from 'node:zlib'
import { parseAddress } from '#core/config/safe-href.ts'
import { Refusal } from '#core/operations/refusal.ts'
import { isPublicName } from '#service/connections/server-name.ts'
import { isPublicAddress } from './public-address.ts'

interface OutsideRequest {
  /** A post is never sent on to another address. */
  method?: 'GET' | 'POST'
  /** Sent to the given address's own origin only, and not to where it redirects. */
  headers?: Record<string, string>
  body?: string | Uint8Array
  /** With `manual` a redirect is the answer. */
  redirect?: 'follow' | 'manual'
  /** The largest answer that is taken, measured after unpacking. */
  maxBytes?: number
  /** The time limit for the whole call, redirects and reading included. */
  timeoutMs?: number
}

/** What a test replaces, to play the internet on this machine. */
export interface Network {
  findAddresses: (name: string) => Promise<LookupAddress[]>
  isPublicAddress: (address: string) => boolean
  request: (url: URL, options: RequestOptions) => ClientRequest
}

const INTERNET: Network = { findAddresses: (name) => lookup(name, { all: true }), isPublicAddress, request }

const MAX_REDIRECTS = 3
const REDIRECTS = [301, 302, 303, 307, 308]

const REFUSALS = {
  notPublic: {
    tr: 'Adres https:// ile başlamalı ve herkese açık bir siteye ait olmalı.',
    en: 'The address must begin with https:// and belong to a public site.',
  },
  unreachable: { tr: 'Bu adrese ulaşılamadı.', en: 'This address could not be reached.' },
  tooSlow: { tr: 'Bu adres zamanında yanıt vermedi.', en: 'This address did not answer in time.' },
  tooLarge: { tr: 'Bu adresin yanıtı çok büyük.', en: 'The answer of this address is too large.' },
  tooManyRedirects: { tr: 'Bu adres çok fazla yönlendiriyor.', en: 'This address redirects too often.' },
}

/** An address of the form that may be called. Where its name leads is seen only when it is. */
export function readOutsideAddress(address: string): URL | undefined {
  const url = parseAddress(address)
  const isPlain = url?.protocol === 'https:' && !url.port && !url.username && !url.password
  return isPlain && isPublicName(url.hostname) ? url : undefined
}

/** The connection itself asks this, so the address that was checked is the address that is used. */
function publicLookup(network: Network): LookupFunction {
  return (name, _options, done) => {
    network.findAddresses(name).then(
      (found) => {
        const isPublic = found.length > 0 && found.every(({ address }) => network.isPublicAddress(address))
        done(isPublic ? null : new Refusal(REFUSALS.notPublic), found)
      },
      (error: Error) => done(error, []),
    )
  }
}

async function readAnswer(answer: IncomingMessage, maxBytes: number): Promise<Response> {
  const { 'content-encoding': encoding, ...others } = answer.headers
  const content: Readable = encoding === 'gzip' ? pipeline(answer, createGunzip(), () => {}) : answer
  const chunks: Buffer[] = []
  let size = 0
  for await (const chunk of content as AsyncIterable<Buffer>) {
    size += chunk.length
    if (size > maxBytes) throw new Refusal(REFUSALS.tooLarge, 502)
    chunks.push(chunk)
  }
  const headers = Object.entries(others).map(([name, value]): [string, string] => [name, String(value)])
  return new Response(size ? Buffer.concat(chunks) : null, { status: answer.statusCode, headers })
}

/**
 * The one way to an address that a person gave: it reaches nothing on this machine or in its network. Any status is
 * an answer; whatever else goes wrong is a `Refusal` that the person can read.
 */
export async function fetchOutside(
  address: string,
  {
    method = 'GET',
    headers,
    body,
    redirect,
    maxBytes = 1024 * 1024,
    timeoutMs = 10_000,
  }: OutsideRequest = {},
  network = INTERNET,
): Promise<Response> {
  const signal = AbortSignal.timeout(timeoutMs)
  const follows = method === 'GET' && redirect !== 'manual'

  async function ask(target: string, redirectsLeft: number): Promise<Response> {
    const url = readOutsideAddress(target)
    if (!url) throw new Refusal(REFUSALS.notPublic)
    const isGivenOrigin = url.origin === new URL(address).origin
    const options = { method, signal, agent: false, autoSelectFamily: true, lookup: publicLookup(network) }
    const answer = await new Promise<IncomingMessage>((resolve, reject) => {
      network
        .request(url, {
          ...options,
          headers: { 'user-agent': 'Pelora', 'accept-encoding': 'gzip', ...(isGivenOrigin && headers) },
        })
        .on('response', resolve)
        .on('error', reject)
        .on('close', () => reject(new Error('The connection ended without an answer.')))
        .end(body)
    })

    const { location } = answer.headers
    if (!follows || !location || !REDIRECTS.includes(answer.statusCode ?? 0))
      return readAnswer(answer, maxBytes)
    answer.destroy()
    if (redirectsLeft === 0) throw new Refusal(REFUSALS.tooManyRedirects, 502)
    return ask(new URL(location, url).href, redirectsLeft - 1)
  }

  try {
    const response = await ask(address, MAX_REDIRECTS)
    // An answer that names no length seems whole when the time limit has cut it.
    signal.throwIfAborted()
    return response
  } catch (error) {
    if (error instanceof Refusal) throw error
    throw signal.aborted ? new Refusal(REFUSALS.tooSlow, 504) : new Refusal(REFUSALS.unreachable, 502)
  }
}
