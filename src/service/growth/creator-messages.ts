/*
 * Writes three ready messages in which a shop offers a creator a gift, each in another tone, plus
 * fixed tips. ownTemplates fills them from the request and the shop's name, and the job passes
 * only the message texts through reword. A text that reword does not accept stays as the template
 * wrote it, so three messages come back either way.
 */
import { capitalise } from '#locale/letters.ts'
import { handleIn, type InfluencerRequest, type InfluencerTemplatesResult } from '#planning/growth/growth.ts'
import { shopFacts } from '#service/posts/write-post.ts'
import { defineWritingJob } from '#service/words/writing.ts'
import { reword } from './reword.ts'

const TIPS = [
  'Göndermeden önce son paylaşımlarına bak; beğendiğin birini ilk cümlede kendi sözlerinle an.',
  'Adresini ancak olumlu yanıt verdikten sonra iste.',
  'Yanıt gelmezse birkaç gün sonra bir kez hatırlat, ısrar etme.',
  'Paylaşırsa ürünün hediye olduğunu belirtmesini rica et.',
]

/** What was typed stands only where Turkish gives it no ending. */
function ownTemplates(request: InfluencerRequest, shop: string): InfluencerTemplatesResult['templates'] {
  const handle = handleIn(request.profileHandleOrUrl)
  // Only a plain handle gets the @; anything else, such as a name with a space, is greeted as it
  // was typed.
  const name = /^[\w.]+$/.test(handle) ? `@${handle}` : request.profileHandleOrUrl
  // The templates add their own punctuation after the gift, so "seramik kupa!!" becomes "seramik
  // kupa". The lookbehind lets a match start only at the head of a run of marks, which spares
  // retries inside a long one.
  const gift = request.offeredGiftProduct.replace(/(?<![.!])[.!]+$/, '')
  const niche = request.influencerNiche
  // Must end in "paylaşımlar", because the templates attach "ını" or "ınız" straight to it. It is
  // capitalised since it opens a sentence wherever it is used.
  const theirPosts = niche ? `${capitalise(niche, 'tr')} üzerine paylaşımlar` : 'Paylaşımlar'
  const template = (styleName: string, tone: string, ...paragraphs: string[]) => ({
    styleName,
    tone,
    messageText: paragraphs.join('\n\n'),
  })

  // An empty shop name or niche has a wording of its own, so no gap or stray comma is left.
  return [
    template(
      'Komşu selamı',
      'Samimi',
      `Merhaba ${name}! ${shop ? `Biz ${shop}, küçük` : 'Biz küçük'} bir işletmeyiz. ${theirPosts}ını görünce yazmak istedik.`,
      `Sana bir hediyemiz var: ${gift}. Dener, seversen takipçilerine de anlatırsan çok seviniriz; içinden gelmezse canın sağ olsun.`,
      'Gönderelim mi?',
    ),
    template(
      'İş birliği önerisi',
      'Resmî',
      `Merhaba ${name},`,
      `${shop ? `${shop} adına yazıyorum. ` : ''}${theirPosts}ınızın ürünlerimizle örtüştüğünü düşünüyoruz. Uygun görürseniz denemeniz için size bir hediye göndermek isteriz: ${gift}.`,
      'Deneyiminizi kendi üslubunuzla paylaşmanız bizi memnun eder. İlgilenirseniz ayrıntıları konuşabiliriz.',
      'Saygılarımızla',
    ),
    template(
      'Kısa ve net',
      'Doğrudan',
      `Selam ${name}, ${shop ? `${shop} burada. ` : ''}${capitalise(gift, 'tr')} hediye etsek dener misin? ${niche ? `${theirPosts}ına yakışır diye düşündük. ` : ''}Beğenirsen paylaşırsın, karar senin.`,
    ),
  ]
}

export const creatorMessagesJob = defineWritingJob<InfluencerRequest>(
  'creator-messages',
  'feature_influencer_outreach',
  async ({ workspaceId: owner }, input): Promise<InfluencerTemplatesResult> => {
    const own = ownTemplates(input, shopFacts(owner).name)
    const texts = await reword(
      owner,
      'messages that offer a creator a gift',
      own.map(({ messageText }) => messageText),
    )
    // Style name and tone are kept; only the text is replaced, by position.
    return {
      templates: own.map((template, place) => ({ ...template, messageText: texts[place]! })),
      tips: TIPS,
    }
  },
)
