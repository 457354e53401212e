import { lines, paragraphs } from '#service/writer/own/lines.ts'
import type { Material } from '#service/writer/own/material.ts'
import { ANYTHING } from '#service/writer/own/shop-kinds.ts'
import { ownCaption } from './writing.ts'

export interface WeekTheme {
  name: string
  /** For a provider. */
  aim: string
  write: (material: Material) => string
}

/** Only what surely is a thing lies in a window or on a counter. A driving licence does not. */
const isThing = ({ kind }: Material) => kind !== ANYTHING && !kind.invitation

/** The name behind its lead, what was told, and a last line, which leaves out what the notes say themselves. */
const told =
  (lead: string, last: string, leadOfOthers = lead): WeekTheme['write'] =>
  (material) =>
    paragraphs(
      `${isThing(material) ? lead : leadOfOthers}: ${material.name}`,
      lines(material.details, material.offer),
      material.agrees(last) && last,
    )

export const DISCOUNT_THEME: WeekTheme = {
  name: 'İndirim',
  aim: 'announce the discount that the notes name',
  write: told('Haftanın fırsatı', 'Yararlanmak için bize bir mesaj gönderin.'),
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
    write: told('Bu hafta vitrinde', 'Ayırtmak isterseniz bize yazın.', 'Bu hafta gündemimizde'),
  },
  {
    name: 'Fikir',
    aim: 'suggest when or how to enjoy it',
    write: ({ name, words, offer, rotate }) =>
      paragraphs(
        `Bugün için küçük bir fikir: ${name}`,
        // The last line asks for that already.
        lines(
          rotate(words.ideas).find((idea) => !idea.includes('kayde')),
          offer,
        ),
        'Aklınızda kalsın diye bu gönderiyi kaydedin.',
      ),
  },
  {
    name: 'Hikâye',
    aim: 'a look behind the counter, without inventing a history',
    write: told(
      'Tezgâhın arkasından merhaba! Bugün elimizde',
      'İşimizin en çok hangi yanını merak ediyorsunuz? Yazın, anlatalım.',
      'Merhaba! Bugün gündemimizde',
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
    write: told('Biraz daha yakından', 'Bunu sevecek birini tanıyorsanız ona da gönderin.'),
  },
  {
    name: 'Hatırlatma',
    aim: 'remind those who missed it',
    write: told('Gözünden kaçanlar için', 'Aklınızda kaldıysa bir mesaj yeter.'),
  },
]
