/*
 * Decides by patterns alone, without a language model, which of the shop's records a message asks
 * about. subjectsOf first accepts prompts of the idea generator, then turns away requests for a
 * change, and then tries the patterns. Ideas, hours and automation may stand among any other
 * words, while stock and orders count only if every word of the message is a known one. When
 * nothing fits, the list is empty.
 */
import { anyOf, plainLetters } from '#locale/letters.ts'
import { readIdeaPrompt } from '#planning/chat/idea-prompt.ts'
import type { SHOP_STATE } from './shop-state.ts'

export type Subject = keyof typeof SHOP_STATE | 'idea'

/**
 * Verb endings of someone wondering what to do. They follow a stem directly: “paylaş” with “ayım”
 * gives “paylaşayım”.
 */
const WISH = '(?:ayım|alım|sam|sak|malıyım|malıyız|abilirim|mak)'
/**
 * String.raw keeps the backslash before p. A plain template would drop it, and the pattern would
 * look for the letter p.
 */
const WHEN = String.raw`(?:ne zaman|hangi saat\p{L}*|kaçta)`
const POST = String.raw`(?:post|gönderi|paylaşım|hik[aâ]ye|story|reels)\p{L}*`

/** What else such a message says does no harm: ideas and hours fit any topic. */
const ASKED_BY: [Subject, RegExp][] = [
  ['automation', anyOf(String.raw`otomasyon\p{L}*|automations?`)],
  [
    'idea',
    anyOf(
      String.raw`(?:paylaşım|gönderi|içerik|post) (?:fik|öneri)\p{L}*|fikir(?:ler)? (?:ver|üret|öner|söyle|lazım)\p{L}*|(?:^|için )(?:\d{1,2} )?fikir$`,
      String.raw`ne (?:${POST} )?(?:paylaş|at)${WISH}|ne paylaş[ıa]ca\p{L}*|paylaşacak (?:bir ?)?şey`,
      `(?:günü|bayram|gece)\\p{L}* (?:için )?ne yap${WISH}`,
      String.raw`(?:give|need|want|post|content|some|more|new|three|\d{1,2}) (?:\p{L}+ ){0,2}ideas?|^ideas?|any ideas for`,
      'what (?:(?:should|shall|can|could|do) (?:i|we)|to) (?:post|share)|suggest (?:a |some )?posts?',
    ),
  ],
  [
    'hours',
    anyOf(
      `${WHEN} (?:(?:${POST} )?paylaş|${POST} (?:yap|at))${WISH}|(?:^|${POST} )(?:saat )?${WHEN} at${WISH}`,
      String.raw`(?:aktif|paylaşım|en iyi) saat\p{L}*`,
      String.raw`hangi saat\p{L}* (?:daha )?(?:iyi|uygun)|(?:müşteri|takipçi)\p{L}* (?:en çok )?ne zaman (?:aktif|çevrimiçi)`,
      '(?:when|what time) (?:(?:should|shall|can|do) (?:i|we)|to) (?:post|share)(?! next)|(?:active|posting) (?:times?|hours?)',
      '(?:best|good|right) (?:times?|hours?|days?)(?! (?:to|for) (?!post|shar|stor|reel|insta|facebook|tiktok))',
      String.raw`what (?:times?|hours?) (?:is|are) (?:best|good)|when are (?:my|our) \p{L}+ (?:online|active)`,
    ),
  ],
]

/** Counts answer only who asks for them: "Siparişlerimi nasıl paketlerim?" does not. */
const COUNTS_ASKED_BY: [Subject, RegExp][] = [
  [
    'stock',
    anyOf(
      String.raw`sto(?:k|ğ|ck)\p{L}*|bit(?:en|ti|miş|iyor|mek)\p{L}*|tüken\p{L}*|azal\p{L}*|az kal\p{L}*`,
      'inventory|restock|reorder|(?:run|ran|running|sold|sell) (?:out|low)|(?:are|almost) out|low|gone|finished',
    ),
  ],
  ['orders', anyOf(String.raw`si?pariş\p{L}*|kargo durum\p{L}*|orde?rs?`)],
]

/** The words of such questions, in any order. With any other word a message may ask for something else. */
const COUNT_WORDS = anyOf(
  String.raw`ne(?:ler|dir)?|hangi\p{L}*|kaç\p{L}*|nasıl|kadar|var(?:mı)?|yok(?:mu)?|m[ıu]|tane\p{L}*|adet|toplam|durum\p{L}*`,
  String.raw`ürün\p{L}*|kargo\p{L}*|eksik\p{L}*|az|kal(?:an|dı|ma)\p{L}*|olan\p{L}*|olmayan\p{L}*|üzere|bekl[ei]\p{L}*|yeni|açık|sayı\p{L}*|nerede|bir|şey|hazırlan\p{L}*|verilecek\p{L}*`,
  String.raw`gel(?:en|di|miş)\p{L}*|al(?:dı|mış)\p{L}*|gör\p{L}*|göster\p{L}*|söyle\p{L}*|listele\p{L}*|bak(?:ar|ayım|mak)?`,
  String.raw`bugün\p{L}*|hafta\p{L}*|gün\p{L}*|şu|an|anda|şimdi|bu|son|ve|ile|de|da|bana|benim|bizim|elim\p{L}*|dükk[aâ]n\p{L}*|mağaza\p{L}*`,
  'merhaba|mrb|selam|slm|acaba|lütfen|hello|hi|hey|please|thanks',
  'wh?ich|whats?|where|ones?|can|s|is|are|was|were|do|did|has|have|had|be|there|how|many|much|any|anything|everything|all|some|the|a|i|we|it',
  'my|our|me|us|get|got|see|show|tell|list|check|need|should|to|in|on|of|at|out|up|and|or|that|now|today|this|week|right',
  'products?|items?|things?|goods|levels?|left|enough|run|ran|running|sold|sell|almost|nearly|soon|count|number|new|open|pending|waiting|status|ship|shipping|shop|store',
)

/** The assistant changes nothing, and counts in answer to "Siparişlerimi sil" would pass for the deed. */
const ASKS_FOR_CHANGE = anyOf(
  String.raw`(?:sil|iptal e[td]|değiştir|güncelle|kapat|kaldır|ekle)(?:[aeiı]?r|in|ın|y?[ae]bilir)?`,
  'delete|remove|cancel|change|update|turn (?:on|off)',
)

/**
 * “how do i ship my orders” consists of known words only, yet it asks for advice and not for a
 * count. “how can i check my orders” gets through, because see, check and find are excepted.
 */
const ASKS_HOW_TO = anyOf(String.raw`how (?:do|can|should) (?:i|we) (?!see|check|find)\p{L}+|to (?:get|have)`)

/**
 * Only runs of letters are looked at, so digits and punctuation do no harm. “yeni siparis varmi”
 * passes because all three words are known; “baklava bitti mi” fails on “baklava”.
 */
function asksForCounts(letters: string): boolean {
  // The subject patterns count as known words too, or “orders” itself would rule its message out.
  const known = [COUNT_WORDS, ...COUNTS_ASKED_BY.map(([, words]) => words)]
  const words = letters.match(/\p{L}+/gu) ?? []
  return !ASKS_HOW_TO.test(letters) && words.every((word) => known.some((pattern) => pattern.test(word)))
}

/** What a message asks of the shop's own records. Empty where that is not sure. */
export function subjectsOf(message: string): Subject[] {
  // Comes first, so that a word such as “cancel” inside a generator prompt cannot turn it away.
  if (readIdeaPrompt(message)) return ['idea']
  // One idea pattern must reach the end of the text, so “3 fikir?!” has to become “3 fikir”. The
  // lookbehind lets a match start only where a run of such marks begins, which keeps a long run in
  // mid-text from being scanned again from each of its characters.
  const letters = plainLetters(message).replace(/(?<![?.!\s])[?.!\s]+$/, '')
  if (ASKS_FOR_CHANGE.test(letters)) return []
  const subjects = asksForCounts(letters) ? [...ASKED_BY, ...COUNTS_ASKED_BY] : ASKED_BY
  const asked = subjects.filter(([, words]) => words.test(letters)).map(([subject]) => subject)
  // Automation stands alone, even if the same message also matches hours or ideas.
  return asked.includes('automation') ? ['automation'] : asked
}
