/*
 * Manages the place a business puts on its posts: saving it from a link or the connected page,
 * searching for it, and checking whether it can be used. Links and searches are matched against
 * the sandbox's known places, with both sides reduced to plain letters and digits first. A shop
 * has one place, stored under a fixed key, so saving replaces it. Saving and removing need the
 * manage right, while checking and searching do not ask for it.
 */
import { unescape } from 'node:querystring'
import {
  type BusinessPlace,
  PLACE_PLATFORMS,
  type PlaceCheck,
  type PlaceSaved,
  type PlaceSearchHit,
} from '#business/place/business-place.ts'
import type { PlaceChoice } from '#business/place/place-choice.ts'
import { defineTexts } from '#core/config/locale.ts'
import type { PlatformId } from '#core/config/platforms.ts'
import { parseAddress } from '#core/config/safe-href.ts'
import { plainLetters } from '#locale/letters.ts'
import { platformDisplayName } from '#platforms/names.ts'
import type { Post } from '#posts/post.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { connectedPageOf, knownPlaces } from '#service/sandbox/places.ts'
import { requireAccess } from '#service/sandbox/platform.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { collection } from '#service/store/store.ts'
import { requireRight } from '#service/team/rights.ts'

const TEXTS = defineTexts({
  tr: {
    noLink: 'Bu bir Facebook sayfası ya da konum bağlantısı değil. Örnek: facebook.com/kadikoy',
    noPlace: 'Bu bağlantıda bir konum bulunamadı. Bağlantıyı kontrol edip yeniden dene.',
    noPage: 'Bağlı bir Facebook sayfan yok.',
    noHit: 'Bu adla bir yer bulunamadı.',
    saved: 'Konum kayıtlı',
    notSaved: 'Kayıtlı konum yok',
    connected: 'bağlı',
    notConnected: 'bağlı değil ya da yeniden bağlanmalı',
  },
  en: {
    noLink: 'That is no link to a Facebook Page or a place. Example: facebook.com/kadikoy',
    noPlace: 'No place was found at that link. Check it and try again.',
    noPage: 'No Facebook Page is connected.',
    noHit: 'No place of that name was found.',
    saved: 'Location saved',
    notSaved: 'No location is saved',
    connected: 'is connected',
    notConnected: 'is not connected, or needs reconnecting',
  },
})

/**
 * Matches the domain itself or a subdomain at the very end of the host: m.facebook.com passes,
 * facebook.com.example.org does not.
 */
const PLACE_HOST = /(?:^|\.)(?:facebook|fb|instagram)\.com$/
const MOST_HITS = 8

const places = collection<PlaceChoice>('business-place')

/** "Kadıköy Çarşısı" and "kadikoy-carsisi" are the same. */
const keyOf = (text: string) => plainLetters(text).replace(/[^\p{L}\p{N}]/gu, '')

export const businessPlaceOf = (workspaceId: WorkspaceId) => places.get(workspaceId, 'own')

/** The post's own place, else the business's as it is now. */
export function placeOfPost(workspaceId: WorkspaceId, post: Post): PlaceChoice | undefined {
  if (post.location) return { id: post.locationPageId, name: post.location }
  return businessPlaceOf(workspaceId)
}

export function readBusinessPlace(workspaceId: WorkspaceId): BusinessPlace {
  // The empty values come first so that a saved place overrides them. The connected page is looked
  // up on each read and is not part of what is stored.
  return { id: '', name: '', ...businessPlaceOf(workspaceId), facebookPage: connectedPageOf(workspaceId) }
}

/** The names and ids that a link holds. It is only read, never called. */
function keysInLink(input: string): string[] | undefined {
  const text = input.trim()
  const link = parseAddress(/^https?:/i.test(text) ? text : `https://${text}`)
  if (!link || !PLACE_HOST.test(link.hostname)) return undefined
  // Split before decoding, so an encoded slash stays inside its segment. This unescape tolerates a
  // stray %, as in "yok%", where decodeURIComponent would throw.
  const segments = link.pathname.split('/').map((segment) => unescape(segment))
  return [link.searchParams.get('id') ?? '', ...segments].map(keyOf)
}

export function saveBusinessPlace(
  actor: Actor,
  wish: { input: string } | { useConnectedPage: true },
): PlaceSaved {
  requireRight(actor, 'manage')
  const { workspaceId } = actor
  const texts = TEXTS[actor.locale]

  // Stores just the id and name, even when the place passed in has more fields. Without a place it
  // returns the message and leaves the saved one as it was.
  function keep(place: PlaceChoice | null | undefined, message: string): PlaceSaved {
    if (!place) return { ok: false, message }
    places.put(workspaceId, 'own', { id: place.id, name: place.name })
    return { ok: true, place: readBusinessPlace(workspaceId) }
  }

  if ('useConnectedPage' in wish) return keep(connectedPageOf(workspaceId), texts.noPage)
  const keys = keysInLink(wish.input)
  if (!keys) return { ok: false, message: texts.noLink }
  // The path /pages/kadikoy-carsisi/ gives the keys "pages" and "kadikoycarsisi", and the second
  // equals the key of Kadıköy Çarşısı. The first known place that matches by id or name is taken.
  const named = knownPlaces(workspaceId).find(
    ({ id, name }) => keys.includes(id) || keys.includes(keyOf(name)),
  )
  return keep(named, texts.noPlace)
}

export function removeBusinessPlace(actor: Actor): { ok: true } {
  requireRight(actor, 'manage')
  // Posts with a location of their own keep it, since placeOfPost looks there first.
  places.remove(actor.workspaceId, 'own')
  return { ok: true }
}

function canPublishOn(workspaceId: WorkspaceId, platform: PlatformId): boolean {
  // requireAccess throws where there is no usable access. Here that is an answer, not an error, so
  // one unconnected platform does not stop the check of the others.
  try {
    return Boolean(requireAccess(workspaceId, platform))
  } catch {
    return false
  }
}

export function checkBusinessPlace({ workspaceId, locale }: Actor): PlaceCheck {
  const texts = TEXTS[locale]
  const place = businessPlaceOf(workspaceId)
  // One usable platform is enough to be ready, though the lines report on each of them.
  const usable = PLACE_PLATFORMS.filter((platform) => canPublishOn(workspaceId, platform))
  const accountLine = (platform: PlatformId) =>
    usable.includes(platform)
      ? `✓ ${platformDisplayName(platform)} ${texts.connected}`
      : `✗ ${platformDisplayName(platform)} ${texts.notConnected}`

  return {
    lines: [
      place ? `✓ ${texts.saved}: ${place.name}` : `✗ ${texts.notSaved}`,
      ...PLACE_PLATFORMS.map(accountLine),
    ],
    ready: place !== undefined && usable.length > 0,
  }
}

export function searchPlaces(
  { workspaceId, locale }: Actor,
  query: string,
): { places: PlaceSearchHit[]; message: string } {
  // Words of nothing but punctuation vanish here. A query like "??" is left with none, and
  // holdsAll then refuses, because every() on an empty list would be true and match each place.
  const words = query.split(/\s+/).map(keyOf).filter(Boolean)
  // Words may be partial and in any order: "cars kadi" finds Kadıköy Çarşısı.
  const holdsAll = (text: string) => words.length > 0 && words.every((word) => keyOf(text).includes(word))
  // Places that match by name alone go before those that needed the detail. The sort is stable, so
  // within both groups the order of knownPlaces remains.
  const hits = knownPlaces(workspaceId)
    .filter(({ name, detail }) => holdsAll(`${name} ${detail}`))
    .sort((a, b) => Number(holdsAll(b.name)) - Number(holdsAll(a.name)))
  return { places: hits.slice(0, MOST_HITS), message: hits.length > 0 ? '' : TEXTS[locale].noHit }
}
