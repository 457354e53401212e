/*
 * Carries an approved snap to the targets the person chose: a draft post, a product card, a link
 * for an ad and a WhatsApp link with its QR code. The draft is made first, because the card is
 * tied to its post. Approving the same photo and name again reaches the same draft, which is
 * overwritten only while nobody has worked on it. A failure while saving the draft or the card
 * becomes that target's answer and leaves the others alone.
 */
import type { FailedTarget, SnapApproval, SnapApproveResult, SnapDraft } from '#composer/snap/snap-draft.ts'
import type { Locale } from '#core/config/locale.ts'
import { isPlatformId } from '#core/config/platforms.ts'
import { whatsappShareUrl } from '#core/config/whatsapp-link.ts'
import { Refusal } from '#core/operations/refusal.ts'
import { qrSvg } from '#core/ui/qr-code.ts'
import { wallToInstant } from '#locale/dates.ts'
import { formatMoney } from '#locale/numbers.ts'
import { BORROWED_TEXT } from '#platforms/caption/borrowed-text.ts'
import { captionForPlatform, joinSections, type Section, withOwnText } from '#platforms/caption/sections.ts'
import { platformDisplayName } from '#platforms/names.ts'
import { shortenToFit } from '#platforms/rules/shorten.ts'
import { nextPostingSlot } from '#posts/best-hours/best-hours.ts'
import type { Post } from '#posts/post.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { asRefusal } from '#service/failure.ts'
import { adDraftPath } from '#service/family/ad-draft.ts'
import { bestHoursOf } from '#service/posts/best-hours.ts'
import { addDraft, findDraft } from '#service/posts/drafts.ts'
import { checkPicture } from '#service/posts/pictures.ts'
import { findPost, requireDetails, updateDetails, updatePost } from '#service/posts/posts.ts'
import { keepCardPhoto } from '#service/products/card-photo.ts'
import { saveCards } from '#service/products/cards.ts'
import { waitFor } from '#service/products/shown-cards.ts'
import { digestOf } from '#service/secrets.ts'
import { transaction } from '#service/store/store.ts'
import { materialFor } from '#service/words/writing.ts'
import { lines } from '#service/writer/own/lines.ts'
import { productKey } from '#shopdesk/products/product-key.ts'
import { readFact, requireFact } from '#shopdesk/products/typed-facts.ts'
import { platformTexts } from './draft-snap.ts'

/** A longer link still fits a QR code, but one too fine to be scanned from a phone's screen. */
const QR_LINK_MAX = 800
const QR_SIZE = 280

/**
 * The draft does get a time, the next good slot, but that is a proposal; this sentence tells the
 * person so.
 */
const NOT_PLANNED = {
  tr: 'Henüz planlanmadı; Gönderiler’den açıp planlayabilirsin.',
  en: 'It is not scheduled yet; open it in Posts to schedule it.',
}
const CHANGED_SINCE = {
  tr: 'Bu fotoğrafın taslağı sonradan değişmiş; üzerine yazılmadı. Gönderiler’den düzenleyebilirsin.',
  en: 'This photo’s draft has changed since, and was left as it is. You can edit it in Posts.',
}

function priceText(price: string, locale: Locale): string {
  // A price that does not read as an amount stays as typed, since the draft and the link can carry
  // words. The card needs a number and goes through requireFact.
  const amount = readFact('priceTl', price)
  return amount === undefined ? price.trim() : formatMoney(amount, locale)
}

async function saveAsCard(actor: Actor, { image, draft }: SnapApproval, postId: string | undefined) {
  const { workspaceId } = actor
  // Comes before the photo is kept, so that a refused price leaves no picture behind.
  const priceTl = requireFact('priceTl', draft.price)
  const photo = await keepCardPhoto(workspaceId, image)
  // There is no post id when no draft was wanted or when saving it failed. The card is saved all
  // the same, without a post to wait for.
  const post = postId ? findPost(workspaceId, postId) : undefined
  saveCards(workspaceId, [{ name: draft.name, priceTl, photo }], { waitsFor: waitFor(actor, post) })
  return { state: 'saved' } as const
}

function isUntouched({ workspaceId }: Actor, post: Post): boolean {
  // A post without a recorded count of edits is compared with its own, so the other conditions
  // decide. The caption must still be letter for letter the one that was drafted.
  const { draftedCaption, draftedEdits = post.edits, rewrites } = requireDetails(workspaceId, post.id)
  const isPlainDraft = post.status === 'review' && !post.approval && post.edits === draftedEdits
  return isPlainDraft && post.caption === draftedCaption && !post.hashtags && rewrites === 0
}

function sectionsOf(actor: Actor, { name, platforms }: SnapDraft, notes: string): Section[] {
  // One filled text is enough to make the person's choice count: with Instagram filled and another
  // platform emptied, the post goes to Instagram alone. The own writer steps in only when every
  // text is blank.
  const edited = platforms.filter(({ text }) => text.trim())
  const texts =
    edited.length > 0
      ? edited
      : platformTexts(actor.workspaceId, materialFor(actor, { product: name, notes }))
  // The input takes any short word as a platform, so unknown ones are dropped here.
  return texts.flatMap(({ platform, text }) =>
    isPlatformId(platform) ? [[platform, text.trim()] as const] : [],
  )
}

async function saveAsDraft(actor: Actor, { image, draft }: SnapApproval, now: number) {
  const { workspaceId, locale } = actor
  // The photo's digest and the name's key together say which draft is meant. A new name for the
  // same photo can therefore make a second draft.
  const key = `snap/${digestOf(image)}/${productKey(draft.name)}`
  const keep = checkPicture(workspaceId, image, 'processed')
  // The picture was checked above, but is kept only for a draft that does not exist yet.
  const picture = findDraft(workspaceId, key) ? '' : await keep()

  // Looked up again, because the same approval may have made the draft while the picture was being
  // kept. From here to the end of the transaction nothing is awaited, so the answer still holds
  // when the draft is written.
  const known = findDraft(workspaceId, key)
  if (known && !isUntouched(actor, known)) throw new Refusal(CHANGED_SINCE, 409)
  const topicBrief = lines(draft.description, priceText(draft.price, locale))
  const sections = sectionsOf(actor, draft, topicBrief)
  const [caption, targets] = [joinSections(sections), sections.map(([platform]) => platform)]
  const at = wallToInstant(nextPostingSlot(bestHoursOf(workspaceId).hours, now)!)!
  // Draft, caption and the record of what was drafted go in together. A draft left without that
  // record would look changed to isUntouched, and the next approval would be refused.
  const postId = transaction(() => {
    const { id, platform } = addDraft(actor, { key, title: draft.name, caption, picture })
    const { edits } = updatePost(workspaceId, id, {
      caption,
      scheduledAt: at,
      platform: targets[0] ?? platform,
      platforms: targets,
      targets,
    })
    // The count is taken after the update above, so this write does not pass for an edit by the
    // person.
    updateDetails(workspaceId, id, { topicBrief, draftedCaption: caption, draftedEdits: edits })
    return id
  })
  // One joined caption serves every target. Reading it back for each platform shows where the
  // approved text did not survive, and the note names those platforms.
  const replaced = sections.filter(([platform, text]) => captionForPlatform(caption, platform) !== text)
  const names = replaced.map(([platform]) => platformDisplayName(platform)).join(', ')
  const [source = 'instagram'] = withOwnText(targets)
  return {
    state: 'draft',
    postId,
    at,
    note: names
      ? `${NOT_PLANNED[locale]} ${BORROWED_TEXT[locale](names, platformDisplayName(source))}`
      : NOT_PLANNED[locale],
  } as const
}

function whatsappLink({ name, price, description }: SnapDraft, locale: Locale) {
  const linkTo = (text: string) => whatsappShareUrl('', text)
  const whole = lines(name, priceText(price, locale), description.trim())
  // The finished link is measured, not the text, for encoding makes it longer: "ş" alone takes six
  // characters, %C5%9F.
  const url = linkTo(shortenToFit(whole, (text) => linkTo(text).length <= QR_LINK_MAX))
  return { state: 'link', url, qr: qrSvg(url, QR_SIZE) } as const
}

/** Each target succeeds or fails alone, and nothing is published. */
export async function approveSnap(
  actor: Actor,
  approval: SnapApproval,
  now = Date.now(),
): Promise<SnapApproveResult> {
  const { locale } = actor
  const { draft, want } = approval
  // Turns a failure into an answer in the person's language, so that the promise resolves and the
  // next target gets its turn.
  const failed = (error: unknown): FailedTarget => ({
    state: 'error',
    message: asRefusal(error).sentence[locale],
  })
  const pelora = want.pelora ? await saveAsDraft(actor, approval, now).catch(failed) : undefined
  const postId = pelora?.state === 'draft' ? pelora.postId : undefined
  // A target that was not wanted has no key in the result. The ad gets just an address that
  // carries the product's name; no ad is saved here.
  return {
    ...(want.tarvik && { tarvik: await saveAsCard(actor, approval, postId).catch(failed) }),
    ...(pelora && { pelora }),
    ...(want.ads && { ads: { state: 'handoff', url: adDraftPath({ signal: draft.name }, locale) } }),
    ...(want.whatsapp && { whatsapp: whatsappLink(draft, locale) }),
  }
}
