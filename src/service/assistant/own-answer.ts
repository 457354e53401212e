/*
 * Writes the chat's answer when no provider has given one. A message with a photo gets only the
 * reason and an offer of other questions. Otherwise the subjects recognised in the message are
 * answered from the shop's records, and failing that the chosen modes decide. If there are no
 * modes either, the reader learns the reason and what can be asked without AI.
 */
import { defineTexts } from '#core/config/locale.ts'
import type { AssistantMessage } from '#planning/chat/chat.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { canSeePhotos, hasProvider } from '#service/writer/ask.ts'
import { type Subject, subjectsOf } from './asked-subjects.ts'
import { writeIdeas } from './ideas.ts'
import { SHOP_STATE } from './shop-state.ts'

const TEXTS = defineTexts({
  tr: {
    needsKey:
      'Bunun için bir yapay zekâ anahtarı gerekir. İşletme sahibi kendi anahtarını [Ayarlar](/settings#anahtar) sayfasında ekleyebilir.',
    noAnswer:
      'Yapay zekâ şu an yanıt vermedi. Biraz sonra yeniden dene; sürerse [Ayarlar](/settings#anahtar) sayfasındaki anahtarı kontrol et.',
    unseen: 'Fotoğrafa bakamadım.',
    byMode: 'Yazdığını yorumlayamadım; aşağıdaki yanıt yalnızca seçili konuya göre.',
    offer: `Yapay zekâ olmadan şunları sorabilirsin:
- “Üç paylaşım fikri ver.”
- “Ne zaman paylaşayım?”
- “Stokta ne azaldı?”
- “Siparişlerim ne durumda?”
- “Otomasyon ne yapar?”`,
  },
  en: {
    needsKey: 'This needs an AI key. The owner of the business can add one in [Settings](/settings#anahtar).',
    noAnswer:
      'The AI did not answer just now. Try again shortly; if it goes on, check the key in [Settings](/settings#anahtar).',
    unseen: 'I could not look at the photo.',
    byMode: 'I could not interpret what you wrote; what follows goes by the chosen subject alone.',
    offer: `Without AI you can ask:
- “Give me three post ideas.”
- “When should I post?”
- “What is low on stock?”
- “How many orders do I have?”
- “What does automation do?”`,
  },
})

/** Written without a provider, from the shop's records. It never acts as if it had understood or seen. */
export function ownAnswer(workspaceId: WorkspaceId, sent: AssistantMessage, take: number): string {
  const { message, modes, locale } = sent
  const texts = TEXTS[locale]
  const hasPhoto = modes.includes('vision')
  // sendMessage comes here after trying the provider, so having one means that it did not answer;
  // having none means that a key is needed. For a photo, the question is whether the provider can
  // see photos.
  const why = (hasPhoto ? canSeePhotos : hasProvider)(workspaceId) ? texts.noAnswer : texts.needsKey
  if (hasPhoto) return `${texts.unseen} ${why}\n\n${texts.offer}`

  // SHOP_STATE is indexed by the subject, so a new Subject other than 'idea' needs an entry there.
  const answerOn = (subject: Subject) =>
    subject === 'idea'
      ? writeIdeas(workspaceId, message, locale, take)
      : SHOP_STATE[subject](workspaceId, locale)

  const asked = subjectsOf(message)
  // Recognised subjects win over the chosen modes and are answered without the reason; two of them
  // give two blocks, in the order found.
  if (asked.length > 0) return asked.map(answerOn).join('\n\n')
  // A message with 'vision' has returned above, so nothing is removed at run time. The filter
  // narrows the type to modes that answerOn accepts.
  const chosen = modes.filter((mode) => mode !== 'vision')
  return [why, ...(chosen.length > 0 ? [texts.byMode, ...chosen.map(answerOn)] : [texts.offer])].join('\n\n')
}
