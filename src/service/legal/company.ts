import { isDevHost, MAKER_DOMAIN } from '#core/config/hosts.ts'
import type { SellerDetails } from '#locale/legal/legal-document.ts'
import { findActor } from '#service/accounts/actor.ts'
import { SAMPLE_SELLER } from './documents.ts'

/** Only the hosted server issues deletion codes. This one shows how a finished deletion looks. */
const SAMPLE_DELETION_CODE = 'ornek-silme'

export function readDeletionStatus(code: string): { status: string } {
  return { status: code === SAMPLE_DELETION_CODE && isDevHost(MAKER_DOMAIN) ? 'completed' : 'unknown' }
}

/** Null for a caller who is not signed in. */
export async function sellerFor(headers: Headers): Promise<SellerDetails | null> {
  return (await findActor(headers)) ? SAMPLE_SELLER : null
}
