import { defineTexts } from '#core/config/locale.ts'
import { anyOf, plainLetters } from '#locale/letters.ts'
import type { AssistantMessage } from '#planning/chat/chat.ts'
import { readIdeaPrompt } from '#planning/chat/idea-prompt.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { canSeePhotos, hasProvider } from '#service/writer/ask.ts'
import { writeIdeas } from './ideas.ts'
import { SHOP_STATE } from './shop-state.ts'

type Subject = keyof typeof SHOP_STATE | 'idea'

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

/** A word alone is not enough: "Sipariş kutusunu nasıl süslerim?" does not ask for the orders' counts. */
const ASKED_BY: [Subject, RegExp][] = [
  ['automation', anyOf(String.raw`otomasyon\p{L}*|automations?`)],
  [
    'idea',
    anyOf(
      String.raw`(?:paylaşım|gönderi|içerik|post) (?:fik|öneri)\p{L}*|fikir(?:ler)? (?:ver|üret|öner|lazım)\p{L}*|^fikir$`,
      String.raw`ne paylaş(?:ayım|sam|abilirim|malıyım)|(?:post|content|some|three) ideas?|^ideas?$|what (?:should i|can i|to) post`,
    ),
  ],
  [
    'hours',
    anyOf(
      String.raw`(?:ne zaman|hangi saat\p{L}*|kaçta) paylaş\p{L}*|(?:aktif|paylaşım|en iyi) saat\p{L}*`,
      '(?:when|what time) (?:should i|do i|to) post|(?:best|active|posting) (?:times?|hours?)',
    ),
  ],
  [
    'stock',
    anyOf(
      String.raw`sto[kğ]\p{L}* (?:\p{L}+ ){0,2}(?:bit|azal|tüken|durum|kal)\p{L}*|(?:biten|tükenen|azalan) ürün\p{L}*|bitmek üzere|^stok\p{L}*$`,
      String.raw`(?:ne|neler|hangi(?:si|leri| ürün\p{L}*)) (?:bit|azal|tüken|az kal)\p{L}*`,
      '(?:low (?:on |in )?|out of )stock|sold out|running low|stock levels?|^stock$',
    ),
  ],
  [
    'orders',
    anyOf(
      String.raw`(?:sipariş|kargo)\p{L}* (?:ne )?(?:durum\p{L}*|var mı)|(?:kaç|kaç tane|ne kadar|bekleyen) sipariş\p{L}*|siparişlerimi?|^sipariş\p{L}*$`,
      '(?:my|many|open|pending) orders|order status|^orders$',
    ),
  ],
]

/** The assistant changes nothing, and counts in answer to "Siparişlerimi sil" would pass for the deed. */
const ASKS_FOR_CHANGE = anyOf(
  String.raw`(?:sil|iptal e[td]|değiştir|güncelle|kapat|kaldır|ekle)(?:[aeiı]?r|in|ın|y?[ae]bilir)?`,
  'delete|remove|cancel|change|update|turn (?:on|off)',
)

function subjectsOf(message: string): Subject[] {
  if (readIdeaPrompt(message)) return ['idea']
  const letters = plainLetters(message).replace(/[?.!\s]+$/, '')
  if (ASKS_FOR_CHANGE.test(letters)) return []
  const asked = ASKED_BY.filter(([, words]) => words.test(letters)).map(([subject]) => subject)
  return asked.includes('automation') ? ['automation'] : asked
}

/** Written without a provider, from the shop's records. It never acts as if it had understood or seen. */
export function ownAnswer(workspaceId: WorkspaceId, sent: AssistantMessage, take: number): string {
  const { message, modes, locale } = sent
  const texts = TEXTS[locale]
  const hasPhoto = modes.includes('vision')
  const why = (hasPhoto ? canSeePhotos : hasProvider)(workspaceId) ? texts.noAnswer : texts.needsKey
  if (hasPhoto) return `${texts.unseen} ${why}\n\n${texts.offer}`

  const answerOn = (subject: Subject) =>
    subject === 'idea'
      ? writeIdeas(workspaceId, message, locale, take)
      : SHOP_STATE[subject](workspaceId, locale)

  const asked = subjectsOf(message)
  if (asked.length > 0) return asked.map(answerOn).join('\n\n')
  const chosen = modes.filter((mode) => mode !== 'vision')
  return [why, ...(chosen.length > 0 ? [texts.byMode, ...chosen.map(answerOn)] : [texts.offer])].join('\n\n')
}
