/*
 * Supplies the places that a search in the sandbox can find: a fixed list, headed by the shop's
 * own Facebook page when one is connected. Ids are hashed from names instead of being stored or
 * counted, so the same name gives the same id after a restart.
 */
import { createHash } from 'node:crypto'
import type { PlaceSearchHit } from '#business/place/business-place.ts'
import type { PlaceChoice } from '#business/place/place-choice.ts'
import { findConnection } from '#service/connections/connections.ts'
import type { WorkspaceId } from '#service/store/owner.ts'

/**
 * The id depends on the first entry alone, so two rows with the same name would share an id even
 * if their details differed.
 */
const NAMES = [
  ['Kadıköy', 'İstanbul'],
  ['Moda', 'Kadıköy, İstanbul'],
  ['Kadıköy Çarşısı', 'Kadıköy, İstanbul'],
  ['Bağdat Caddesi', 'Kadıköy, İstanbul'],
  ['Üsküdar', 'İstanbul'],
  ['Kuzguncuk', 'Üsküdar, İstanbul'],
  ['Beşiktaş', 'İstanbul'],
  ['Ortaköy', 'Beşiktaş, İstanbul'],
  ['Karaköy', 'Beyoğlu, İstanbul'],
  ['Nişantaşı', 'Şişli, İstanbul'],
  ['Balat', 'Fatih, İstanbul'],
  ['Kapalıçarşı', 'Fatih, İstanbul'],
  ['Bakırköy', 'İstanbul'],
  ['Kızılay', 'Çankaya, Ankara'],
  ['Tunalı Hilmi Caddesi', 'Çankaya, Ankara'],
  ['Hamamönü', 'Altındağ, Ankara'],
  ['Alsancak', 'Konak, İzmir'],
  ['Kemeraltı Çarşısı', 'Konak, İzmir'],
  ['Karşıyaka', 'İzmir'],
  ['Urla', 'İzmir'],
  ['Alaçatı', 'Çeşme, İzmir'],
  ['Koza Han', 'Osmangazi, Bursa'],
  ['Nilüfer', 'Bursa'],
  ['Kaleiçi', 'Muratpaşa, Antalya'],
  ['Kaş', 'Antalya'],
  ['Bodrum', 'Muğla'],
  ['Ayvalık', 'Balıkesir'],
  ['Odunpazarı', 'Eskişehir'],
  ['Safranbolu', 'Karabük'],
  ['Avanos', 'Nevşehir'],
  ['Bakırcılar Çarşısı', 'Şahinbey, Gaziantep'],
  ['Uzun Çarşı', 'Antakya, Hatay'],
  ['Seyhan', 'Adana'],
  ['Meram', 'Konya'],
  ['Ortahisar', 'Trabzon'],
  ['Sur', 'Diyarbakır'],
] as const

/** Fifteen digits that follow from the name, so that a stored id outlives a change of the list. */
const idOf = (name: string) => String(1e14 + createHash('sha256').update(name).digest().readUIntBE(0, 6))

/**
 * Six bytes of the hash reach at most 281474976710655. With 1e14 added, an id lies between
 * 100000000000000 and 381474976710655, which is fifteen digits and still exact as a number.
 */
const PLACES: PlaceSearchHit[] = NAMES.map(([name, detail]) => ({ id: idOf(name), name, detail }))

export function connectedPageOf(workspaceId: WorkspaceId): PlaceChoice | null {
  const page = findConnection(workspaceId, 'facebook')
  // The `page/` prefix keeps a page called Moda from getting the id of the district Moda.
  return page?.oauth ? { id: idOf(`page/${page.handle}`), name: page.handle } : null
}

/** All the places that the sandbox's platforms know for this shop. */
export function knownPlaces(workspaceId: WorkspaceId): PlaceSearchHit[] {
  const page = connectedPageOf(workspaceId)
  // Without a page this is the shared list itself, not a copy, so callers must not change it.
  return page ? [{ ...page, detail: 'Facebook' }, ...PLACES] : PLACES
}
