import { lines, paragraphs } from '#service/writer/own/lines.ts'
import type { Material } from '#service/writer/own/material.ts'
import { ANYTHING } from '#service/writer/own/shop-kinds.ts'
import { detailsOf, ownCaption } from './writing.ts'

export interface WeekTheme {
  name: string
  /** For a provider. */
  aim: string
  write: (material: Material) => string
}

const factsOf = (material: Material) => lines(detailsOf(material), material.offer)

/** Only what surely is a thing lies in a window or on a counter. A driving licence does not. */
const isThing = ({ kind }: Material) => kind !== ANYTHING && !kind.invitation

export const DISCOUNT_THEME: WeekTheme = {
  name: 'İndirim',
  aim: 'announce the discount that the notes name',
  write: (material) =>
    paragraphs(
      `Haftanın fırsatı: ${material.name}`,
      factsOf(material),
      'Yararlanmak için bize bir mesaj gönderin.',
    ),
}

/** For what nobody cheers or rates, such as a funeral wreath, and for what is a message of its own. */
export const PLAIN_THEME: WeekTheme = {
  name: 'Bilgi',
  aim: 'state it soberly, without praise, question or appeal',
  write: (material) => ownCaption(material).caption,
}

/** A week without a discount. No line claims anything of the product, or speaks for a customer. */
export const WEEK_THEMES: WeekTheme[] = [
  {
    name: 'Lansman',
    aim: 'introduce the product',
    write: (material) =>
      paragraphs(
        `${isThing(material) ? 'Bu hafta vitrinde' : 'Bu hafta gündemimizde'}: ${material.name}`,
        factsOf(material),
        'Bilgi ve sipariş için bize yazın.',
      ),
  },
  {
    name: 'Fikir',
    aim: 'suggest when or how to enjoy it',
    write: (material) =>
      paragraphs(
        `Bugün için küçük bir fikir: ${material.name}`,
        lines(
          // The last line asks for that already.
          material.rotate(material.words.ideas).find((idea) => !idea.includes('kayde')),
          material.offer,
        ),
        'Aklınızda kalsın diye bu gönderiyi kaydedin.',
      ),
  },
  {
    name: 'Hikâye',
    aim: 'a look behind the counter, without inventing a history',
    write: (material) =>
      paragraphs(
        `${isThing(material) ? 'Tezgâhın arkasından merhaba! Bugün elimizde' : 'Merhaba! Bugün gündemimizde'}: ${material.name}`,
        detailsOf(material),
        'İşimizin en çok hangi yanını merak ediyorsunuz? Yazın, anlatalım.',
      ),
  },
  {
    name: 'Soru',
    aim: 'ask the followers a question',
    write: ({ name, words, rotate }) =>
      paragraphs(
        `Günün konusu: ${name}`,
        rotate(words.questions)[0] ?? 'Siz ne dersiniz?',
        'Yanıtınızı yorumlara bekliyoruz.',
      ),
  },
  {
    name: 'Müşteri kanıtı',
    aim: 'ask customers to tell their experience',
    write: ({ name }) =>
      paragraphs(
        `Söz sizde: ${name}`,
        'Deneyenler, nasıl buldunuz? Yorumunuz, karar vermeye çalışan birine yol gösterir.',
        'Fotoğrafını paylaşırsanız bizi etiketlemeyi unutmayın.',
      ),
  },
  {
    name: 'Yakından',
    aim: 'show its details',
    write: (material) =>
      paragraphs(
        `Biraz daha yakından: ${material.name}`,
        factsOf(material),
        'Bunu sevecek birini tanıyorsanız ona da gönderin.',
      ),
  },
  {
    name: 'Hatırlatma',
    aim: 'remind those who missed it',
    write: (material) =>
      paragraphs(
        `Gözünden kaçanlar için: ${material.name}`,
        factsOf(material),
        'Aklınızda kaldıysa bir mesaj yeter.',
      ),
  },
]
