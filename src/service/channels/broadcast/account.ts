/*
 * Keeps the WhatsApp business account of a workspace with the name of its chosen message template,
 * and decides what a broadcast may use. A shop saves the account, requests a template with a
 * sendable post, and selects it by name. Only the name is stored; the status is looked up in the
 * account's templates at each check, so a later decision counts without another save. Functions
 * that take an actor demand the right to manage, while those that take a workspace id leave rights
 * to their callers.
 */
import type { BusinessAccountInput, WhatsAppTemplate } from '#connections/channels/broadcast/broadcast.ts'
import { Refusal } from '#core/operations/refusal.ts'
import type { Post } from '#posts/post.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { isMetaId, requireWhatsAppNumber } from '#service/channels/own-channels.ts'
import { requirePost } from '#service/posts/posts.ts'
import { submitTemplate, templatesOf } from '#service/sandbox/phone/whatsapp.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { collection } from '#service/store/store.ts'
import { lacksApproval } from '#service/team/approval.ts'
import { requireRight } from '#service/team/rights.ts'

/**
 * `template` is the name of the chosen one, or empty while none is chosen.
 */
type BusinessAccount = BusinessAccountInput & { template: string }

/**
 * "yeni_urun" passes. "Yeni ürün" fails on the capital, the space and the ü, and an empty name
 * fails because of the plus.
 */
const TEMPLATE_NAME = /^[a-z\d_]+$/

const REFUSALS = {
  notAnId: {
    tr: 'WABA ID ve App ID yalnızca rakamlardan oluşur.',
    en: 'The WABA ID and the App ID are made of digits only.',
  },
  noAccount: { tr: "Önce WABA ID'yi kaydet.", en: 'Save the WABA ID first.' },
  badName: {
    tr: 'Şablon adında yalnızca küçük harf (a–z), rakam ve _ olabilir.',
    en: 'A template’s name may hold small letters (a–z), digits and _ only.',
  },
  unknownTemplate: { tr: 'Bu şablon hesabında yok.', en: 'Your account has no such template.' },
  noTemplate: { tr: 'Önce bir şablon seç.', en: 'Choose a template first.' },
  pending: { tr: 'Meta bu şablonu henüz onaylamadı.', en: 'Meta has not approved this template yet.' },
  rejected: {
    tr: 'Meta bu şablonu reddetti. Başka bir şablon seç ya da yenisini iste.',
    en: 'Meta rejected this template. Choose another, or ask for a new one.',
  },
  noPicture: {
    tr: 'Bu gönderi yollanamaz. Görseli olan bir gönderi seç.',
    en: 'This post cannot be sent. Pick one with a picture.',
  },
}

const accounts = collection<BusinessAccount>('whatsapp-account')

export function readBusinessAccount(workspaceId: WorkspaceId): BusinessAccount {
  // Before the first save callers get empty fields instead of null, so they test `wabaId` itself.
  return accounts.get(workspaceId, 'own') ?? { wabaId: '', appId: '', template: '' }
}

/** Templates belong to an account, so another account begins without a chosen one. */
export function saveBusinessAccount(
  actor: Actor,
  input: BusinessAccountInput,
): { subscribed: boolean; error: string } {
  requireRight(actor, 'manage')
  requireWhatsAppNumber(actor.workspaceId)
  const [wabaId, appId] = [input.wabaId.trim(), input.appId.trim()]
  // The App ID may be left empty, the WABA ID may not. Both are trimmed first, so a pasted space
  // does no harm.
  if (!isMetaId(wabaId) || (appId && !isMetaId(appId))) throw new Refusal(REFUSALS.notAnId)
  const before = readBusinessAccount(actor.workspaceId)
  // Saving 2077 over 2077 keeps the chosen template; saving another id over it clears the choice.
  const template = wabaId === before.wabaId ? before.template : ''
  // The empty field shows the stored id, so leaving it empty keeps that.
  accounts.put(actor.workspaceId, 'own', { wabaId, appId: appId || before.appId, template })
  return { subscribed: true, error: '' }
}

export function listMessageTemplates(workspaceId: WorkspaceId): WhatsAppTemplate[] {
  return templatesOf(workspaceId, readBusinessAccount(workspaceId).wabaId)
}

const findTemplate = (workspaceId: WorkspaceId, name: string) =>
  listMessageTemplates(workspaceId).find((template) => template.name === name)

export function selectTemplate(actor: Actor, name: string): { ok: true } {
  requireRight(actor, 'manage')
  // An empty name skips the lookup and so takes back the choice.
  if (name && !findTemplate(actor.workspaceId, name)) throw new Refusal(REFUSALS.unknownTemplate, 404)
  accounts.update(actor.workspaceId, 'own', (account) => ({ ...account, template: name }))
  return { ok: true }
}

export function requireApprovedTemplate(workspaceId: WorkspaceId): void {
  // Nothing chosen and a chosen name that the account no longer lists both end here without a
  // template, and get the same refusal.
  const template = findTemplate(workspaceId, readBusinessAccount(workspaceId).template)
  if (!template) throw new Refusal(REFUSALS.noTemplate, 409)
  if (template.status === 'APPROVED') return
  // Any status other than these two counts as still waiting.
  throw new Refusal(template.status === 'REJECTED' ? REFUSALS.rejected : REFUSALS.pending, 409)
}

/** A template carries a picture, and what was rejected or waits for approval goes to nobody. */
export function requireSendablePost(workspaceId: WorkspaceId, id: string): Post {
  const post = requirePost(workspaceId, id)
  // An empty `processedImage` counts as no picture. The one refusal covers this and a post that is
  // rejected or lacks approval.
  if (!isOffered(post) || !post.processedImage) throw new Refusal(REFUSALS.noPicture, 409)
  return post
}

/**
 * The list of posts and the check before sending share this rule. It doesn't look at the picture,
 * so a post without one can be listed and is refused only on sending.
 */
export const isOffered = (post: Post) => post.status !== 'rejected' && !lacksApproval(post)

export function requestTemplate(actor: Actor, input: { name: string; postId: string }): { status: string } {
  requireRight(actor, 'manage')
  const { wabaId } = readBusinessAccount(actor.workspaceId)
  const name = input.name.trim()
  if (!wabaId) throw new Refusal(REFUSALS.noAccount, 409)
  if (!TEMPLATE_NAME.test(name)) throw new Refusal(REFUSALS.badName)
  // Called for its refusals only: the post it returns is not handed to `submitTemplate`.
  requireSendablePost(actor.workspaceId, input.postId)
  return { status: submitTemplate(actor.workspaceId, wabaId, name) }
}
