/*
 * Plays WhatsApp's side for a shop: it checks an access key, keeps message templates and delivers
 * template messages into the sandbox's chats. A template starts as PENDING and waits until
 * `reviewTemplate` approves or rejects it; submitting a rejected name again puts it back in the
 * queue. Sending does not look at the stored templates, so a caller that needs an approved one
 * must check `templatesOf` first.
 */
import { randomUUID } from 'node:crypto'
import type { WhatsAppTemplate } from '#connections/channels/broadcast/broadcast.ts'
import type { Bilingual } from '#core/config/locale.ts'
import { Refusal } from '#core/operations/refusal.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { collection } from '#service/store/store.ts'
import { addLine } from './chats.ts'

interface Template extends WhatsAppTemplate {
  id: string
  wabaId: string
  requestedAt: string
}

const WRONG_KEY = {
  tr: 'Meta bu erişim anahtarını kabul etmedi. Anahtarı kontrol et.',
  en: 'Meta did not accept this access key. Check it.',
}
const NOT_ON_WHATSAPP = { tr: 'Bu numara WhatsApp kullanmıyor.', en: 'This number does not use WhatsApp.' }

const templates = collection<Template>('sandbox-template', {
  keyBy: (template) => template.id,
  sortBy: (template) => template.requestedAt,
})

export const templateText = (text: string) =>
  `Yeni paylaşımımız: ${text}\n\nMesaj almak istemiyorsan DUR yaz.`

/**
 * Returns nothing when the key passes. The key is trimmed before the comparison, so ` wrong ` is
 * refused just like `wrong`.
 */
export function requireWorkingKey(key: string): void {
  if (['', 'wrong'].includes(key.trim())) throw new Refusal(WRONG_KEY, 401)
}

export function templatesOf(workspaceId: WorkspaceId, wabaId: string): WhatsAppTemplate[] {
  return templates
    .list(workspaceId, { where: { wabaId } })
    .map(({ name, language, status }) => ({ name, language, status }))
}

/** Answers its state. A name that is asked for again stays as it is, unless it was rejected. */
export function submitTemplate(workspaceId: WorkspaceId, wabaId: string, name: string): string {
  const [known] = templates.list(workspaceId, { where: { wabaId, name } })
  if (known && known.status !== 'REJECTED') return known.status
  // A rejected template keeps its id, so the new request replaces the old record instead of
  // standing beside it, and its new time moves it to the end of the waiting list.
  const id = known?.id ?? randomUUID()
  const requestedAt = new Date().toISOString()
  return templates.put(workspaceId, id, { id, wabaId, name, language: 'tr', status: 'PENDING', requestedAt })
    .status
}

export const waitingTemplates = () => templates.everyone({ where: { status: 'PENDING' }, order: 'asc' })

export function reviewTemplate(id: string, isApproved: boolean): void {
  const found = templates.findByKey(id)
  // An unknown id has no status and stops here too. A template that was already decided keeps its
  // first decision, even if the form is sent twice.
  if (found?.value.status !== 'PENDING') return
  templates.put(found.owner, id, { ...found.value, status: isApproved ? 'APPROVED' : 'REJECTED' })
}

/** It arrives at once, but at a number that ends in 0000. Answers why it did not. */
export function sendTemplateMessage(shop: WorkspaceId, phone: string, text: string): Bilingual | undefined {
  if (phone.endsWith('0000')) return NOT_ON_WHATSAPP
  addLine({ phone, shop }, { isOwn: false, text: templateText(text) })
  return undefined
}
