import type { Bilingual } from '#core/config/locale.ts'

export interface CampaignPlanStep extends Bilingual {
  /** Days after the start. */
  day: number
  briefTr: string
  briefEn: string
}

export interface CampaignPlanTemplate extends Bilingual {
  key: string
  descTr: string
  descEn: string
  steps: CampaignPlanStep[]
}

const step = (day: number, tr: string, en: string, briefTr: string, briefEn: string): CampaignPlanStep => ({
  day,
  tr,
  en,
  briefTr,
  briefEn,
})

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
        'İndirimin yarın başladığını duyur, hangi ürünlerde olduğunu yaz',
        'Announce that the sale starts tomorrow, say which products are in it',
      ),
      step(
        1,
        'İndirim başladı',
        'Sale is on',
        'İndirimin başladığını duyur, oranı ve bitiş tarihini yaz',
        'Announce that the sale is on, give the rate and the end date',
      ),
      step(
        3,
        'Müşteri favorisi',
        'Customer favourite',
        'En çok sevilen ürünü göster, indirimli fiyatını yaz',
        'Show the best-loved product, give its sale price',
      ),
      step(
        5,
        'Son 2 gün',
        '2 days left',
        'İndirime iki gün kaldığını hatırlat, kalan ürünleri yaz',
        'Remind people that two days are left, name what is still there',
      ),
      step(
        6,
        'Son gün',
        'Last day',
        'İndirimin bugün bittiğini duyur, son sipariş saatini yaz',
        'Announce that the sale ends today, give the last hour to order',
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
        'Yeni üründen küçük bir ayrıntı göster, çıkış tarihini yaz',
        'Show one small detail of the new product, give the launch date',
      ),
      step(
        2,
        'Tanıtım',
        'Reveal',
        'Yeni ürünü tanıt, özelliklerini ve fiyatını yaz',
        'Present the new product, give its features and price',
      ),
      step(
        4,
        'Nasıl kullanılır',
        'How to use',
        'Ürünü kullanırken göster, bir ipucu ver',
        'Show the product in use, give one tip',
      ),
      step(
        7,
        'İlk yorumlar',
        'First reviews',
        'İlk müşterilerin yorumunu paylaş, nasıl sipariş verileceğini yaz',
        'Share what the first customers said, say how to order',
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
        'Açılışı duyur, tarihi ve adresi yaz',
        'Announce the opening, give the date and the address',
      ),
      step(
        4,
        'Hazırlıklar',
        'Getting ready',
        'Dükkândaki son hazırlıkları göster, açılış gününü hatırlat',
        'Show the last preparations, remind people of the opening day',
      ),
      step(
        7,
        'Bugün açılıyoruz',
        'We open today',
        'Herkesi açılışa çağır, saati ve adresi yaz',
        'Invite everybody to the opening, give the hour and the address',
      ),
      step(
        9,
        'Teşekkürler',
        'Thank you',
        'Açılışa gelenlere teşekkür et, çalışma saatlerini yaz',
        'Thank those who came, give the opening hours',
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
        'Sezon sonu indirimini duyur, oranı ve ürünleri yaz',
        'Announce the end-of-season sale, give the rate and the products',
      ),
      step(
        3,
        'Kalan bedenler',
        'Last sizes',
        'Kalan ürünleri göster, bedenleri ve renkleri yaz',
        'Show what is left, give the sizes and colours',
      ),
      step(
        6,
        'Ek indirim',
        'Extra discount',
        'Ek indirimi duyur, yeni oranı ve son günü yaz',
        'Announce the extra discount, give the new rate and the last day',
      ),
      step(
        9,
        'Yeni sezon yakında',
        'New season soon',
        'Yeni sezondan bir parça göster, geliş tarihini yaz',
        'Show one piece of the new season, say when it arrives',
      ),
    ],
  },
  {
    key: 'bayram',
    tr: 'Bayram kampanyası',
    en: 'Holiday campaign',
    descTr: 'Bayram öncesi hediye ve kutlama: 4 gönderi.',
    descEn: 'Gifts before the holiday and greeting: 4 posts.',
    steps: [
      step(
        0,
        'Bayram hediyesi',
        'Holiday gifts',
        'Bayrama uygun hediyeleri göster, fiyatlarını yaz',
        'Show gifts for the holiday, give their prices',
      ),
      step(
        3,
        'Son sipariş günü',
        'Last order day',
        'Bayrama yetişecek son sipariş gününü ve saatini duyur',
        'Announce the last day and hour to order in time for the holiday',
      ),
      step(
        5,
        'Bayram kutlaması',
        'Holiday greeting',
        'Müşterilerinin bayramını kutla, satış yapma',
        'Wish your customers a happy holiday, sell nothing',
      ),
      step(
        6,
        'Çalışma saatleri',
        'Opening hours',
        'Bayramda hangi gün ve saatlerde açık olduğunu yaz',
        'Give the days and hours on which you are open over the holiday',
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
        'Bir müşterinin yorumunu izniyle paylaş, teşekkür et',
        "Share a customer's review with their permission, thank them",
      ),
      step(
        2,
        'Perde arkası',
        'Behind the scenes',
        'Bir ürünün nasıl hazırlandığını göster, kimin emeği olduğunu yaz',
        'Show how a product is made, say whose work it is',
      ),
      step(
        4,
        'Sık sorulanlar',
        'FAQ',
        'En çok sorulan üç soruyu yanıtla, yeni soruları yorumlara çağır',
        'Answer the three commonest questions, invite more in the comments',
      ),
    ],
  },
  {
    key: 'efsane-cuma',
    tr: 'Efsane Cuma haftası',
    en: 'Black Friday week',
    descTr: 'Ön duyuru, gün, son saatler: 4 gönderi.',
    descEn: 'Pre-announcement, the day, last hours: 4 posts.',
    steps: [
      step(
        0,
        'Efsane Cuma geliyor',
        'Black Friday is coming',
        'Efsane Cuma indirimini duyur, başlangıç tarihini yaz',
        'Announce the Black Friday sale, give its start date',
      ),
      step(
        3,
        'Listeyi hazırla',
        'Make your list',
        'İndirime girecek ürünleri göster, gönderiyi kaydetmelerini iste',
        'Show the products that go on sale, ask people to save the post',
      ),
      step(
        4,
        'Efsane Cuma başladı',
        'Black Friday is on',
        'İndirimin başladığını duyur, oranı ve ürünleri yaz',
        'Announce that the sale is on, give the rate and the products',
      ),
      step(
        6,
        'Son saatler',
        'Last hours',
        'İndirimin bittiği saati hatırlat, nasıl sipariş verileceğini yaz',
        'Remind people of the hour the sale ends, say how to order',
      ),
    ],
  },
]
