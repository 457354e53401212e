import { PRODUCT_ORIGIN } from '#core/config/hosts.ts'
import { isRecord } from '#core/config/is-record.ts'
import { failureText } from '#core/errors/failure-text.ts'
import { fetchJson } from '#core/operations/fetch-json.ts'
import { bearerHeaders } from '#core/session/bearer-token.ts'
import type { TwoStepSetup } from './two-step.ts'

// Calls to the family's sign-on service. None of them throws.

export const SSO_API_BASE = `${PRODUCT_ORIGIN}/api`
export const SSO_TIMEOUT_MS = 7000

export interface SsoAnswer {
  ok: boolean
  /** 0 when no answer came. */
  status: number
  data: Record<string, unknown>
}

function send(
  address: string,
  { headers, ...options }: Omit<RequestInit, 'headers'> & { headers?: Record<string, string> },
) {
  return fetchJson(address, {
    credentials: 'include',
    // The token too, so that the call speaks for the account that this tab shows.
    headers: { 'content-type': 'application/json', ...bearerHeaders(), ...headers },
    ...options,
  }).catch(() => undefined)
}

async function read(response: Response | undefined): Promise<SsoAnswer> {
  const data: unknown = await response?.json().catch(() => null)
  return { ok: response?.ok ?? false, status: response?.status ?? 0, data: isRecord(data) ? data : {} }
}

const posting = (body: object) => ({ method: 'POST', body: JSON.stringify(body) })

/** On the page's own origin. */
export async function ssoRequest(path: string, body?: object): Promise<SsoAnswer> {
  return read(await send(`/api/sso/${path}`, body ? posting(body) : {}))
}

/** On the product's origin, whichever site asks. Only the wait for the headers is timed. */
export async function ssoApiPost(path: string, body: object): Promise<SsoAnswer> {
  const limit = new AbortController()
  const timer = setTimeout(() => limit.abort(), SSO_TIMEOUT_MS)
  const headers = { accept: 'application/json' }
  const response = await send(SSO_API_BASE + path, { ...posting(body), headers, signal: limit.signal })
  clearTimeout(timer)
  return read(response)
}

/** A wrong code can come with status 200, and a success without `ok`. */
export function isAccepted({ ok, data }: SsoAnswer): boolean {
  return ok && data.ok !== false && !data.error
}

export function refusalIn({ data: { error } }: SsoAnswer, fallback: string): string {
  return typeof error === 'string' ? failureText(new Error(error), { fallback }) : fallback
}

export function setupIn({ ok, data: { svg, key } }: SsoAnswer): TwoStepSetup | undefined {
  return ok && typeof svg === 'string' && typeof key === 'string' && svg && key ? { svg, key } : undefined
}

export function backupCodesIn({ data: { backupCodes } }: SsoAnswer): string[] {
  return Array.isArray(backupCodes) ? backupCodes.filter((code) => typeof code === 'string') : []
}
