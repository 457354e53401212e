import type { Actor } from '#service/accounts/actor.ts'
import { bioPages } from '#service/bio/bio-settings.ts'
import { makeActor } from './make-actor.ts'

/** A new shop whose bio page anybody can open. */
export function makeShopWithBioPage(): { shop: Actor; slug: string } {
  const shop = makeActor()
  const slug = `firin${shop.userId.slice(0, 8)}`
  bioPages.put(shop.workspaceId, 'own', { slug, enabled: true, whatsapp: '0532 111 22 33' })
  return { shop, slug }
}
