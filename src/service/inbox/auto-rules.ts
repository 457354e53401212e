/*
 * Keeps one settings record per workspace, under the key 'own'. Reading combines the stored switch
 * with whether a provider is there at that moment, while saving and stopping write the stored
 * switch itself.
 */
import type { Outcome } from '#core/operations/answers.ts'
import type { Actor } from '#service/accounts/actor.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { collection } from '#service/store/store.ts'
import { requireRight } from '#service/team/rights.ts'
import { hasProvider } from '#service/writer/ask.ts'
import type { AutoRules, AutoRulesInput } from '#shopdesk/auto-replies/auto-rules.ts'

const SAVED = { tr: 'Otomatik yanıt ayarları kaydedildi.', en: 'Auto-reply settings saved.' }
const NEEDS_KEY = {
  tr: 'Bunun için bir yapay zekâ anahtarı gerekir. Anahtar kelime kuralları anahtarsız da çalışır.',
  en: 'This needs an AI key. Keyword rules work without one.',
}

const settings = collection<AutoRules>('inbox-auto-rules')

/** The switch reads as off once the key has been taken away, since nothing would be sent. */
export function autoRulesOf(workspaceId: WorkspaceId): AutoRules {
  const stored = settings.get(workspaceId, 'own') ?? { autoOn: false, rule: '', banned: [] }
  // Only the answer is changed, not the record: a stored true counts again as soon as a provider
  // is back.
  return { ...stored, autoOn: stored.autoOn && hasProvider(workspaceId) }
}

export function saveAutoRules(actor: Actor, { autoOn, rule, banned }: AutoRulesInput): Outcome {
  requireRight(actor, 'autoReply')
  const words = banned.split(',').map((word) => word.trim())
  const ok = !autoOn || hasProvider(actor.workspaceId)
  // Without a provider the rule and banned words are still saved, and only the switch is forced
  // off. "iade, kargo,,iade" is kept as "iade" and "kargo".
  settings.put(actor.workspaceId, 'own', {
    autoOn: autoOn && ok,
    rule: rule.trim(),
    banned: [...new Set(words.filter(Boolean))],
  })
  return { ok, message: (ok ? SAVED : NEEDS_KEY)[actor.locale] }
}

/** Answers whether replies were sent by the shop's instruction. */
export function stopInstructedReplies(workspaceId: WorkspaceId): boolean {
  const stored = settings.get(workspaceId, 'own')
  // The rule text and banned words stay, so switching on again needs no retyping.
  if (stored?.autoOn) settings.put(workspaceId, 'own', { ...stored, autoOn: false })
  // Read before the write, so it tells the earlier state; with no record it is false.
  return stored?.autoOn === true
}
