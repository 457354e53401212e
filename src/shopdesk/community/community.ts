import { instagramProfileOrigin } from '#core/config/hosts.ts'
import { searchFor } from '#locale/search.ts'

export interface CommunityMember {
  userId: string
  name: string
  /** On Instagram; on the shop desk, the shop's user name. Without its "@", and empty where there is none. */
  handle: string
}

/** One site's community, as a shop sees it. */
export interface CommunityState {
  optedIn: boolean
  /** The shop's own. Without one it cannot join, but may still leave. */
  handle: string
  members: CommunityMember[]
}

export interface CommunityAdminRow extends CommunityMember {
  clicks30d: number
  hidden: boolean
}

export interface CommunityAdminState {
  members: number
  clicks30d: number
  rows: CommunityAdminRow[]
}

export const NO_SHOP_NAME = {
  tr: 'Önce Ayarlar’dan mağaza kullanıcı adını yaz.',
  en: 'Write a shop username in Settings first.',
}

/** Of a user name or a profile's address; empty for anything else. */
export function instagramHandle(value: string | null | undefined): string {
  const [name = ''] = (value ?? '')
    .trim()
    .replace(/^@+/, '')
    .replace(/^https?:\/\/(?:www\.)?instagram\.com\//i, '')
    .split(/[/?#]/)
  return /^[\w.]{1,30}$/.test(name) ? name : ''
}

export function instagramProfileUrl(value: string | null | undefined): string {
  const name = instagramHandle(value)
  return name && `${instagramProfileOrigin()}/${name}/`
}

export function filterMembers(members: CommunityMember[], query: string): CommunityMember[] {
  const isFound = searchFor(query.trim().replace(/^@+/, ''))
  return members.filter(({ handle, name }) => isFound(`${handle} ${name}`))
}

export function initialOf(name: string): string {
  const [first = 'P'] = name.replace(/^@/, '').trim()
  return first.toLocaleUpperCase('tr')
}
