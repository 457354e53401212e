/*
 * Holds the wording of post ideas that are put together without a language model. For a type of
 * idea and a language, PRODUCT_IDEAS gives a function that sets a product's name into five ready
 * ideas; IDEA_TEXTS holds the labels, the hints for special days and the idea made from a user's
 * own note. Nothing is chosen here: which ideas are used is up to the caller. A new IdeaType does
 * not compile until it has an entry.
 */
import { type Bilingual, defineTexts } from '#core/config/locale.ts'
import type { IdeaType } from '#planning/chat/idea-prompt.ts'

/**
 * Told apart by position only. firstLine is text for the post itself, while whatToShow tells the
 * shopkeeper what to photograph or film.
 */
export type Idea = [title: string, firstLine: string, whatToShow: string]

/**
 * Each fits any product and claims nothing about it. The name stands where Turkish gives it no ending, for an
 * ending would have to be guessed.
 */
export const PRODUCT_IDEAS: Record<IdeaType, Bilingual<(name: string) => Idea[]>> = {
  trend: {
    // The name follows a colon or opens the sentence, where it needs no ending: with “Simit” the
    // second idea begins “Simit, on saniyede.”
    tr: (name) => [
      ['Bugünden bir kare', `Bugün tezgâhta: ${name}.`, 'Gün ışığında, olduğu yerde, tek kare çek.'],
      ['On saniyelik video', `${name}, on saniyede.`, 'Hazırlanışını üç kısa çekimle göster.'],
      [
        'Mevsimin ürünü',
        `Bu havada aklımızda tek şey var: ${name}.`,
        'Mevsimi belli eden bir şeyle yan yana çek.',
      ],
      ['Paketlerken', `${name} yola çıkmaya hazırlanıyor.`, 'Paketleyen elleri yukarıdan çek.'],
      ['Hafta sonu', `Hafta sonu için önerimiz: ${name}.`, 'Cuma günü, kullanılacağı yerde göster.'],
    ],
    // The same five ideas in the same order as the Turkish ones, so a change to one list belongs
    // in the other too.
    en: (name) => [
      [
        'A picture of today',
        `On the counter today: ${name}.`,
        'Take one picture in daylight, where it stands.',
      ],
      ['A ten-second video', `${name}, in ten seconds.`, 'Show it being prepared in three short shots.'],
      [
        'Made for the season',
        `One thing is on our minds in this weather: ${name}.`,
        'Put something of the season beside it.',
      ],
      ['Packing it', `${name}, getting ready to go.`, 'Film the hands that pack it from above.'],
      ['For the weekend', `Our pick for the weekend: ${name}.`, 'On Friday, show it where it will be used.'],
    ],
  },
  evergreen: {
    // “hakkında” takes the name as it is, so any name can be put in front of it unchanged. The
    // first idea of this list is the one that the tests expect for an occasion that is not known.
    tr: (name) => [
      ['Perde arkası', `${name} size gelmeden önce neler oluyor?`, 'Hazırlığından bir anı göster.'],
      ['Yakından bak', `${name}, hiç bu kadar yakından görmediniz.`, 'En sevdiğin ayrıntısını yakından çek.'],
      [
        'En çok sorulan',
        `${name} hakkında en çok bunu soruyorsunuz.`,
        'Soruyu fotoğrafın üstüne, yanıtını açıklamaya yaz.',
      ],
      ['Hikâyesi', `${name} bizde nasıl başladı?`, 'Elinde tutarken çek, ilk gününü anlat.'],
      [
        'Yanına ne gider?',
        `${name} en çok neyle yakışır?`,
        'Kendi eşleştirmeni göster, takipçine onunkini sor.',
      ],
    ],
    // A comma or a colon follows the name in all five, so no article or verb has to agree with it:
    // “Cup” and “Cups” fit equally well.
    en: (name) => [
      [
        'Behind the scenes',
        `${name}: what happens before it reaches you?`,
        'Show one moment of getting it ready.',
      ],
      [
        'A close look',
        `${name}, closer than you have ever seen it.`,
        'Take a close-up of your favourite detail.',
      ],
      [
        'Most asked',
        `${name}: this is what you ask us most.`,
        'Put the question on the photo and the answer in the caption.',
      ],
      ['Its story', `${name}: how did it begin?`, 'Hold it in your hands and tell of its first day.'],
      ['What goes with it?', `${name}: what goes best with it?`, 'Show your own pairing and ask for theirs.'],
    ],
  },
  hook: {
    // The first idea does not use the name, since that would give the answer away. In the others,
    // “almadan önce” and “için” also take a bare name.
    tr: (name) => [
      [
        'Bil bakalım',
        'Bunun ne olduğunu ilk karede bilen çıkar mı?',
        'Çok yakından başla, ikinci karede tamamını göster.',
      ],
      [
        'Önce bunu oku',
        `${name} almadan önce bunu bilin.`,
        'Seçerken bakılacak tek ayrıntıyı parmağınla göster.',
      ],
      ['Önce ve sonra', `${name} az önce böyleydi.`, 'Hazırlıktaki hâliyle son hâlini art arda koy.'],
      ['Küçük sır', `${name} hakkında pek anlatmadığımız bir şey var.`, 'Kameraya bak, tek cümleyle anlat.'],
      [
        'Tek kelime',
        `${name} için tek kelime hakkınız var.`,
        'Sade bir zeminde çek, yanıtları hikâyende paylaş.',
      ],
    ],
    // “looked” is the same for one thing and for many, so here too the name may be singular or
    // plural.
    en: (name) => [
      [
        'Guess what',
        'Can anyone tell what this is from the first picture?',
        'Start very close, and show all of it in the second.',
      ],
      ['Read this first', `${name}: know this before you buy.`, 'Point at the one detail to look for.'],
      [
        'Before and after',
        `${name} looked like this a moment ago.`,
        'Show it being prepared, then finished.',
      ],
      [
        'A small secret',
        `${name}: there is something we rarely tell.`,
        'Look into the camera and say it in one sentence.',
      ],
      [
        'One word',
        `${name}: you get one word for it.`,
        'Use a plain background, and share the answers in your Story.',
      ],
    ],
  },
}

/**
 * The links are written in Markdown and lead to the same path in both languages. firstLine is only
 * the label that announces an opening sentence, not the sentence itself.
 */
export const IDEA_TEXTS = defineTexts({
  tr: {
    firstLine: 'İlk cümle:',
    anyProduct: 'En sevilen ürünümüz',
    noProducts:
      'Henüz ürünün yok, bu yüzden fikirler genel. [Ürünler](/urunler) sayfasına eklersen adlarıyla yazarım.',
    ofDay: 'O güne en uygun ürününü göster.',
    ofGreeting: 'Dükkânından sade bir kare paylaş.',
    remembrance: 'Bu bir anma günü: satış yapma, ürün ve fiyat gösterme. Sade bir fotoğraf yeter.',
    readyText: 'Hazır metin:',
    waysToTell: ['Bir fotoğraf ve tek cümleyle anlat.', 'Hikâyende kısa bir yazıyla duyur.'],
    // The note becomes the first line unchanged, so a capital or a full stop has to be added
    // before it gets here. The return type matters: on its own, TypeScript would take this for a
    // string array of any length.
    ofNote: (note: string): Idea => [
      'Senin notun',
      note,
      'Bunu en iyi anlatan tek kareyi çek, sözü fotoğrafın üstüne yaz.',
    ],
  },
  en: {
    firstLine: 'First line:',
    anyProduct: 'Our favourite',
    noProducts:
      'You have no products yet, so these are general. Add some under [Products](/urunler) and I will name them.',
    ofDay: 'Show the product that suits the day best.',
    ofGreeting: 'Share a quiet picture of your shop.',
    remembrance:
      'This is a day of remembrance: sell nothing, and show no product or price. A plain picture is enough.',
    readyText: 'A ready text:',
    waysToTell: ['Tell it with one picture and one sentence.', 'Announce it with a few words in your Story.'],
    // Must return the same three parts in the same order as the Turkish one, because they are read
    // by position.
    ofNote: (note) => [
      'Your note',
      note,
      'Take the one picture that tells it best, and put the words on it.',
    ],
  },
})
