import type { ConnectablePlatform } from '#connections/connect.ts'
import { originOf } from '#core/config/hosts.ts'
import type { UserId } from '#service/store/owner.ts'
import { tickets } from '#service/store/tickets.ts'

/** What the service asks a platform for. It is handed over directly, so that no link can change it. */
interface PermissionRequest {
  userId: UserId
  platform: ConnectablePlatform
  /** Who is signed in at the platform. The sandbox has no people of its own and plays whom it is told. */
  handle: string
  /** Names the Mastodon server that the sandbox plays. */
  server?: string
  callback: string
  state: string
}

/** The accounts that may be posted to: one, but for somebody who manages several Facebook Pages. */
interface Grant {
  state: string
  handles: string[]
}

export type Decision = 'agree' | 'agree-several' | 'refuse'

const USER_NAME = /^[\w.-]{1,30}$/

const requests = tickets<PermissionRequest>('sandbox-permission-request', 15 * 60_000)
const grants = tickets<Grant>('sandbox-grant', 5 * 60_000)

/** The address of the page on which the person decides. */
export function askPermission(request: PermissionRequest): string {
  return `${originOf('sandbox')}/permission/${requests.issue(request.userId, request)}`
}

export function findPermissionRequest(token: string): PermissionRequest | undefined {
  return requests.read(token)
}

/** Whether the person may say as whom they are signed in there. */
export const asksName = ({ platform, server }: PermissionRequest) => platform !== 'facebook' && !server

/** The way back, with a code or with the refusal. */
export function decide(request: PermissionRequest, decision: Decision, name = ''): URL {
  const { userId, platform, callback, state } = request
  const handle = asksName(request) && USER_NAME.test(name) ? name.toLowerCase() : request.handle
  const several = platform === 'facebook' && decision === 'agree-several'
  const handles = several ? [handle, `${handle} Şube`, `${handle} Toptan`] : [handle]
  const address = new URL(callback)
  address.searchParams.set('state', state)
  if (decision === 'refuse') address.searchParams.set('error', 'access_denied')
  else address.searchParams.set('code', grants.issue(userId, { state, handles }))
  return address
}

/** A code is good once, and only with the state that it was given for. */
export function redeemCode(code: string, state: string): string[] | undefined {
  const grant = grants.read(code)
  if (grant?.state !== state) return undefined
  grants.spend(code)
  return grant.handles
}
