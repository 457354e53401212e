/*
 * Holds the ready campaign plans and works out on which day one should start. The plans are plain
 * data: their steps carry offsets in days and no dates, so a plan fits any start. Most of the text
 * here is shown to the user or handed on as a brief, in Turkish and English side by side.
 * `usualStart` reads nothing of a plan but its `occasion`, and gets today and the special days
 * from its caller, which keeps it free of the clock and easy to test.
 */
import type { Bilingual } from '#core/config/locale.ts'
import { addDays } from '#locale/dates.ts'
import type { SpecialDay } from '#planning/special-days/special-day.ts'

/**
 * `day` counts from 0, the start itself. The sale week has 0, 1, 3, 5 and 6, so from 2028-01-01
 * its posts fall on 1, 2, 4, 6 and 7 January. The inherited `tr` and `en` are the step's title,
 * picked by locale.
 */
export interface CampaignPlanStep extends Bilingual {
  /** Days after the start. */
  day: number
  /** What customers are told, then a direction to whoever writes, in words that the own writer knows as one. */
  briefTr: string
  /**
   * The direction closes the text in a set form: "Mention …" in English and "… belirt" in Turkish,
   * or "Do not mention prices" and "Fiyat yazma" for the holiday greeting. Keep to these forms in
   * a new step.
   */
  briefEn: string
}

/**
 * A plan with an `occasion` is timed backwards from a special day; one without it can start on any
 * day. `occasion.day` is an offset like that of a step, and in the plans below it equals the `day`
 * of the step meant for the special day itself.
 */
export interface CampaignPlanTemplate extends Bilingual {
  /**
   * Has to be unique. It marks the open row in the card, and it is sent in place of the steps when
   * a plan is applied, so the receiving side must know the same key.
   */
  key: string
  /**
   * Both descriptions state the number of posts in words of their own. Nothing counts the steps
   * for them, so adding or dropping a step means changing both texts.
   */
  descTr: string
  descEn: string
  /**
   * Kept in order of `day`, with no day twice: the list numbers the steps by their place and uses
   * `day` as the React key.
   */
  steps: CampaignPlanStep[]
  /** The special days that it is made for, and which of its days falls on them. */
  occasion?: { keys: string[]; day: number }
}

/**
 * Four strings in a row, titles first and briefs after, Turkish before English in each pair. The
 * types cannot tell them apart, so a swapped pair compiles and shows up only as text in the wrong
 * language or place.
 */
const step = (day: number, tr: string, en: string, briefTr: string, briefEn: string): CampaignPlanStep => ({
  day,
  tr,
  en,
  briefTr,
  briefEn,
})

/**
 * The order here is the order of the rows in the card. The offsets and the texts depend on each
 * other: the sale is announced for "tomorrow" on day 0 and begins on day 1, and the shop that
 * opens "in one week" opens on day 7. Moving a step may therefore need new wording in both
 * languages. The holiday plan puts its greeting on the special day and the last order day two days
 * before it.
 */
export const CAMPAIGN_PLAN_TEMPLATES: CampaignPlanTemplate[] = [
  {
    key: 'indirim-haftasi',
    tr: 'İndirim haftası',
    en: 'Sale week',
    descTr: 'Duyuru, geri sayım, son gün: 5 gönderi.',
    descEn: 'Announcement, countdown, last day: 5 posts.',
    steps: [
      step(
        0,
        'İndirim geliyor',
        'Sale is coming',
        'İndirim yarın başlıyor! Hangi ürünlerde geçerli olacağını belirt.',
        'Our sale starts tomorrow! Mention which products are in it.',
      ),
      step(
        1,
        'İndirim başladı',
        'Sale is on',
        'İndirim başladı! Oranını ve bitiş tarihini belirt.',
        'The sale is on! Mention the rate and the end date.',
      ),
      step(
        3,
        'Müşteri favorisi',
        'Customer favourite',
        'Müşterilerimizin en sevdiği ürün. İndirimli fiyatını belirt.',
        "Our customers' favourite. Mention its sale price.",
      ),
      step(
        5,
        'Son 2 gün',
        '2 days left',
        'İndirimin bitmesine iki gün kaldı. Kalan ürünleri belirt.',
        'Two days are left of the sale. Mention what is still there.',
      ),
      step(
        6,
        'Son gün',
        'Last day',
        'İndirimde son gün! Son sipariş saatini belirt.',
        'Last day of the sale! Mention the last hour to order.',
      ),
    ],
  },
  {
    key: 'yeni-urun',
    tr: 'Yeni ürün çıkışı',
    en: 'New product launch',
    descTr: 'Merak, tanıtım, kullanım, yorum: 4 gönderi.',
    descEn: 'Teaser, reveal, how to use, reviews: 4 posts.',
    steps: [
      step(
        0,
        'Yakında',
        'Coming soon',
        'Yeni ürünümüz yakında geliyor. Çıkış tarihini belirt.',
        'Our new product is coming soon. Mention the launch date.',
      ),
      step(
        2,
        'Tanıtım',
        'Reveal',
        'Yeni ürünümüzle tanışın. Özelliklerini ve fiyatını belirt.',
        'Meet our new product. Mention its features and price.',
      ),
      step(
        4,
        'Nasıl kullanılır',
        'How to use',
        'Kullanması çok kolay. Bir ipucunu belirt.',
        'It is easy to use. Mention one tip.',
      ),
      step(
        7,
        'İlk yorumlar',
        'First reviews',
        'İlk müşterilerimiz denedi. Yorumlarını ve nasıl sipariş verileceğini belirt.',
        'Our first customers have tried it! Mention what they said and how to order.',
      ),
    ],
  },
  {
    key: 'acilis',
    tr: 'Dükkan açılışı',
    en: 'Shop opening',
    descTr: 'Geri sayım, açılış günü, teşekkür: 4 gönderi.',
    descEn: 'Countdown, opening day, thanks: 4 posts.',
    steps: [
      step(
        0,
        'Açılışa 1 hafta',
        '1 week to opening',
        'Bir hafta sonra açılıyoruz! Tarihi ve adresi belirt.',
        'We open in one week! Mention the date and the address.',
      ),
      step(
        4,
        'Hazırlıklar',
        'Getting ready',
        'Açılış için son hazırlıkları yapıyoruz. Açılış gününü belirt.',
        'We are getting ready for our opening. Mention the opening day.',
      ),
      step(
        7,
        'Bugün açılıyoruz',
        'We open today',
        'Bugün açılıyoruz! Saati ve adresi belirt.',
        'We open today! Mention the hour and the address.',
      ),
      step(
        9,
        'Teşekkürler',
        'Thank you',
        'Açılışımıza gelen herkese teşekkür ederiz. Çalışma saatlerini belirt.',
        'Thank you to everybody who came to our opening. Mention the opening hours.',
      ),
    ],
  },
  {
    key: 'sezon-sonu',
    tr: 'Sezon sonu',
    en: 'End of season',
    descTr: 'Sezon sonu indirimi: 4 gönderi.',
    descEn: 'End-of-season sale: 4 posts.',
    steps: [
      step(
        0,
        'Sezon sonu başladı',
        'End of season sale',
        'Sezon sonu indirimi başladı! Oranı ve ürünleri belirt.',
        'The end-of-season sale is on! Mention the rate and the products.',
      ),
      step(
        3,
        'Kalan bedenler',
        'Last sizes',
        'Sezonun son ürünleri kaldı. Bedenleri ve renkleri belirt.',
        'These are the last of the season. Mention the sizes and colours.',
      ),
      step(
        6,
        'Ek indirim',
        'Extra discount',
        'Sezon sonunda ek indirim başladı! Yeni oranı ve son günü belirt.',
        'An extra discount is on! Mention the new rate and the last day.',
      ),
      step(
        9,
        'Yeni sezon yakında',
        'New season soon',
        'Yeni sezon yakında geliyor. Geliş tarihini belirt.',
        'The new season is coming soon. Mention when it arrives.',
      ),
    ],
  },
  {
    key: 'bayram',
    tr: 'Bayram kampanyası',
    en: 'Holiday campaign',
    descTr: 'Bayram öncesi hediye ve kutlama: 4 gönderi.',
    descEn: 'Gifts before the holiday and greeting: 4 posts.',
    occasion: { keys: ['ramazan-bayrami', 'kurban-bayrami'], day: 5 },
    steps: [
      step(
        0,
        'Bayram hediyesi',
        'Holiday gifts',
        'Bayram için güzel bir hediye. Fiyatını belirt.',
        'A lovely gift for the holiday. Mention its price.',
      ),
      step(
        3,
        'Son sipariş günü',
        'Last order day',
        'Bayram siparişlerinizi bekliyoruz. Son sipariş gününü ve saatini belirt.',
        'We are taking orders for the holiday. Mention the last day and hour to order.',
      ),
      step(
        5,
        'Bayram kutlaması',
        'Holiday greeting',
        'Herkese iyi bayramlar dileriz. Fiyat yazma.',
        'Happy holidays to everyone! Do not mention prices.',
      ),
      step(
        6,
        'Çalışma saatleri',
        'Opening hours',
        'Bayramda çalışma saatlerimiz değişebilir. Açık olduğun günleri ve saatleri belirt.',
        'Our opening hours may change over the holiday. Mention the days and hours.',
      ),
    ],
  },
  {
    key: 'musteri-haftasi',
    tr: 'Müşteri haftası',
    en: 'Customer week',
    descTr: 'Yorumlar, perde arkası, soru-cevap: 3 gönderi.',
    descEn: 'Reviews, behind the scenes, Q&A: 3 posts.',
    steps: [
      step(
        0,
        'Müşteri yorumu',
        'Customer review',
        'Bir müşterimizin sözleri bizi çok sevindirdi. Yorumunu izin alarak belirt.',
        "A customer's kind words made our day. Mention them with their permission.",
      ),
      step(
        2,
        'Perde arkası',
        'Behind the scenes',
        'Bugün sizi perde arkasına götürüyoruz. Ürünün nasıl hazırlandığını belirt.',
        'Today we take you behind the scenes. Mention how the product is made.',
      ),
      step(
        4,
        'Sık sorulanlar',
        'FAQ',
        'En çok sorduklarınızı yanıtlıyoruz. Üç soruyu yanıtıyla belirt.',
        'We answer what you ask most. Mention three questions with their answers.',
      ),
    ],
  },
  {
    key: 'efsane-cuma',
    tr: 'Efsane Cuma haftası',
    en: 'Black Friday week',
    descTr: 'Ön duyuru, gün, son saatler: 4 gönderi.',
    descEn: 'Pre-announcement, the day, last hours: 4 posts.',
    occasion: { keys: ['efsane-cuma'], day: 4 },
    steps: [
      step(
        0,
        'Efsane Cuma geliyor',
        'Black Friday is coming',
        'Efsane Cuma indirimimiz yaklaşıyor. Başlangıç tarihini belirt.',
        'Our Black Friday sale is coming. Mention its start date.',
      ),
      step(
        3,
        'Listeyi hazırla',
        'Make your list',
        'Efsane Cuma için listenizi hazırlayın! İndirime girecek ürünleri belirt.',
        'Make your list for Black Friday! Mention the products that go on sale.',
      ),
      step(
        4,
        'Efsane Cuma başladı',
        'Black Friday is on',
        'Efsane Cuma indirimimiz başladı! Oranı ve ürünleri belirt.',
        'Our Black Friday sale is on! Mention the rate and the products.',
      ),
      step(
        6,
        'Son saatler',
        'Last hours',
        'Efsane Cuma indirimimizde son saatler! Bitiş saatini belirt.',
        'These are the last hours of our Black Friday sale! Mention when it ends.',
      ),
    ],
  },
]

/** So that the plan meets its special day, the next of `days`. Tomorrow without one, or when it is too late for that. */
export function usualStart({ occasion }: CampaignPlanTemplate, today: string, days: SpecialDay[]): string {
  // Takes the first match, so `days` must be in date order for it to be the next one. The keys are
  // alternatives: the holiday plan goes with whichever of its two holidays comes first. It is
  // undefined for a plan without an occasion, or when none of its days is in the list.
  const next = occasion && days.find(({ key }) => occasion.keys.includes(key))
  // Counts back from the special day: a holiday on 2027-03-09 with `day` 5 gives 2027-03-04, so
  // that the fifth day after the start is the holiday.
  const start = next && addDays(next.date, -occasion.day)
  // ISO dates compare correctly as strings. A start that is today still counts: on 2027-11-22 the
  // Black Friday plan begins the same day. On 2027-03-07 the start 2027-03-04 is gone, so the
  // answer is 2027-03-08; the special day after that is not tried.
  return start && start >= today ? start : addDays(today, 1)
}
