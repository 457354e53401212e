import twitterText from 'twitter-text'
import { namesFamily } from '#accounts/identity/reserved-names.ts'
import type { Bilingual } from '#core/config/locale.ts'
import { shortened } from '#locale/letters.ts'
import { ownerOf, type UserId, type WorkspaceId } from '#service/store/owner.ts'
import { shopName } from './account.ts'
import { emailOf, hasConfirmedEmail } from './auth.ts'

const LONGEST_NAME = 40
/** "7/24 Market, 1985" has fewer, and "444 0 123" as many. */
const PHONE_DIGITS = 7

/** Anybody can sign up with somebody else's address. */
const UNCONFIRMED = { tr: 'doğrulanmamış adres', en: 'unconfirmed address' }

/** Mail programs make links of these without "https://" too. The parser knows every domain ending, so "Dr.Ayşe" is none. */
const holdsLink = (text: string) =>
  text.includes('://') || twitterText.extractUrls(text.replaceAll('@', ' ')).length > 0

const holdsPhone = (text: string) =>
  text.split(/\p{L}{2,}/u).some((piece) => piece.replace(/\P{Nd}/gu, '').length >= PHONE_DIGITS)

/** Empty for a name that would speak for us, or lead somewhere. */
export function quotedName(typed: string): string {
  const name = typed
    .normalize('NFKC')
    .replace(/["“”„«»]|\p{Bidi_Control}/gu, '')
    .replace(/[\s\p{Cc}]+/gu, ' ')
    .trim()
  const isMessage = holdsPhone(name) || holdsLink(name) || namesFamily(name)
  return name && !isMessage ? `“${shortened(name, LONGEST_NAME)}”` : ''
}

/**
 * Somebody as we name them to people who may not know them. A name may be any sentence, "Your account will be closed",
 * and would be read as ours. So it stands in quotes beside the address, after words of our own, or not at all.
 */
export function introduce(userId: UserId, typedName: string): Bilingual {
  const [name, email] = [quotedName(typedName), emailOf(userId)]
  const say = (unconfirmed: string) => {
    const address = email && !hasConfirmedEmail(userId) ? `${email}, ${unconfirmed}` : email
    return name && address ? `${name} (${address})` : name || address
  }
  return { tr: say(UNCONFIRMED.tr), en: say(UNCONFIRMED.en) }
}

/** For whoever is not in its team. */
export const introduceShop = (workspaceId: WorkspaceId) =>
  introduce(ownerOf(workspaceId), shopName(workspaceId))
