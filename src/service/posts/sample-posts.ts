/*
 * Holds the example posts of two shops, a bakery and a florist, as plain data. Days and hours are
 * relative to the first start, and `sampleTime` turns them into real dates. Pictures are named
 * without folder or ending, which `seedPhoto` adds. The sample collections refer to bakery posts
 * by photo and status, as in `honey-approved`, so a change of either here has to be followed
 * there.
 */
import type { PlatformId } from '#core/config/platforms.ts'
import type { PostStatus } from '#posts/post.ts'

export interface SamplePost {
  /** The name of its picture in `seed-photos/`, and of a copy 320 pixels wide in its `thumbnails/`. */
  photo: string
  /**
   * Shown to the owner as the product, and free to differ between entries that share a photo:
   * `nigella-buns` serves both an olive bun and a nigella one.
   */
  productName: string
  /**
   * Decides how a post of day 0 is timed. A scheduled one is planned at least three hours after
   * the current full hour, and one of another status is never later than that hour.
   */
  status: PostStatus
  /** Set for what the shop's member has made and sent to the owner. */
  approval?: 'pending'
  /**
   * Where the caption has sections, as that of the spinach pastry does, they stand here in the
   * same order: Instagram, Facebook, X.
   */
  targets: PlatformId[]
  /** Days from the first start, and the hour in Turkey: when it was made, went out or is planned for. */
  day: number
  /**
   * Two digits for the hour and two for the minute, as in `09:00`. It is pasted into an ISO date
   * with the offset +03:00, where `9:00` would give an invalid date.
   */
  time: string
  /**
   * The facts that the caption draws on, such as prices and ingredients. A price changed here has
   * to be changed in the caption too. May be empty.
   */
  notes: string
  /**
   * Either one text for all targets, or one section for each platform under a line with its name.
   * Blank lines separate sections, but may also stand inside one.
   */
  caption: string
  /**
   * One string, with the tags separated by spaces and each with its `#`.
   */
  hashtags: string
}

/**
 * Shows a shop in mid-work: the entries cover review, approved, scheduled, published, published
 * without location, failed and rejected. Photos repeat, but no pair of photo and status does,
 * which keeps names like `sesame-rings-published` unambiguous beside the rejected post with the
 * same picture.
 */
export const BAKERY_POSTS: SamplePost[] = [
  {
    photo: 'spinach-borek',
    productName: 'Ispanaklı börek',
    status: 'review',
    targets: ['instagram', 'facebook', 'x'],
    day: -1,
    time: '17:40',
    notes: 'elde açıldı, beyaz peynirli, dilimi 90 TL',
    caption: [
      'Instagram\nÇay demlendiyse yanına ne geleceği belli: ıspanaklı börek 🥐\n\nElde açıldı, içinde bol ıspanak ve beyaz peynir var. Dilimi 90 TL.',
      'Facebook\nIspanaklı böreğimiz elde açılıyor, içine beyaz peynir giriyor. Dilimi 90 TL; tepsi siparişi için bize yazın.',
      'X\nElde açma, beyaz peynirli ıspanaklı börek. Dilimi 90 TL.',
    ].join('\n\n'),
    hashtags: '#ıspanaklıbörek #kadıköy #kahvaltı',
  },
  {
    photo: 'lemon-cake',
    productName: 'Limonlu kek',
    status: 'review',
    targets: ['instagram'],
    day: -1,
    time: '15:10',
    notes: 'limon kabuğu rendesiyle, dilimi 70 TL',
    caption:
      'Kahvenin yanında bir dilimlik yer açın 🍋\n\nLimonlu kekimizi bol kabuk rendesiyle yapıyoruz. Dilimi 70 TL.',
    hashtags: '#limonlukek #kadıköy #çaysaati #taşfırın',
  },
  {
    photo: 'nigella-buns',
    productName: 'Zeytinli açma',
    status: 'review',
    approval: 'pending',
    targets: ['instagram', 'facebook'],
    day: -1,
    time: '09:20',
    notes: 'siyah zeytinli, tanesi 35 TL',
    caption: 'Sabahın ilk tepsisi zeytinli açma: yumuşacık, içi bol siyah zeytinli. Tanesi 35 TL.',
    hashtags: '#açma #kadıköy #kahvaltı',
  },
  {
    photo: 'honey',
    productName: 'Süzme çiçek balı',
    status: 'approved',
    targets: ['instagram', 'facebook'],
    day: -2,
    time: '11:25',
    notes: 'Muğla’dan, 450 g, kavanozu 380 TL',
    caption:
      'Ekmeğimizin yanına bir arkadaş bulduk: Muğla’dan süzme çiçek balı. 450 gramlık kavanozu 380 TL.',
    hashtags: '#çiçekbalı #kahvaltılık #kadıköy',
  },
  {
    photo: 'sourdough-loaf',
    productName: 'Ekşi mayalı ekmek',
    status: 'scheduled',
    targets: ['instagram', 'facebook'],
    day: 1,
    time: '09:00',
    notes: 'un, su, tuz ve ekşi maya. 18 saat mayalanır. 120 TL',
    caption:
      'Un, su, tuz ve 18 saat sabır. Ekşi mayalı ekmeğimiz her sabah tezgâhta, 120 TL.\n\nAyırtmak için bir mesaj yeter.',
    hashtags: '#ekşimaya #kadıköy #taşfırın',
  },
  {
    photo: 'sugar-cookies',
    productName: 'Un kurabiyesi',
    status: 'scheduled',
    targets: ['instagram'],
    day: 0,
    time: '16:30',
    notes: 'tereyağlı, yarım kilosu 220 TL',
    caption:
      'Ağızda dağılan, parmakta pudra şekeri bırakan cinsten: tereyağlı un kurabiyesi. Yarım kilosu 220 TL.',
    hashtags: '#unkurabiyesi #çaysaati #kadıköy #ikram',
  },
  {
    photo: 'sesame-rings',
    productName: 'Susamlı simit',
    status: 'published',
    targets: ['instagram', 'facebook', 'x'],
    day: -2,
    time: '08:15',
    notes: 'pekmezli, bol susamlı, 20 TL',
    caption: 'Günaydın Kadıköy! Pekmezli, bol susamlı simitler çıktı. Vapura yetişecekler için tanesi 20 TL.',
    hashtags: '#simit #kadıköy #günaydın',
  },
  {
    photo: 'pistachio-baklava',
    productName: 'Fıstıklı baklava',
    status: 'published',
    targets: ['instagram', 'facebook'],
    day: 0,
    time: '10:30',
    notes: 'Antep fıstığı, sadeyağ, kilosu 1.100 TL',
    caption:
      'Tatlı yiyelim, tatlı konuşalım. Antep fıstığı ve sadeyağla yaptığımız baklavanın kilosu 1.100 TL.\n\nTepsi siparişini bir gün önceden alıyoruz.',
    hashtags: '#baklava #kadıköy #tatlı',
  },
  {
    photo: 'nigella-buns',
    productName: 'Çörek otlu poğaça',
    status: 'published_without_location',
    targets: ['instagram'],
    // So that last month's report has something to tell on almost any day of a first start.
    day: -31,
    time: '08:30',
    notes: 'peynirli ve sade, 25 TL',
    caption:
      'Peynirli mi, sade mi? Çörek otlu poğaçaların ikisi de 25 TL; karar veremeyene ikisini birden sarıyoruz.',
    hashtags: '#poğaça #kahvaltı #kadıköy #taşfırın',
  },
  {
    photo: 'coffee-cup',
    productName: 'Fırında kahve molası',
    status: 'failed',
    targets: ['linkedin'],
    day: -4,
    time: '12:30',
    notes: 'Toplantılarınız için kahve ve ikram kutusu hazırlıyoruz.',
    caption:
      'Kadıköy’deki ofislere toplantı ikramı hazırlıyoruz: kahve, tuzlu ve tatlı bir arada. Bir gün önceden haber vermeniz yeterli.',
    hashtags: '#kadıköy #toplantıikramı',
  },
  {
    photo: 'sesame-rings',
    productName: 'Akşam simidi',
    status: 'rejected',
    targets: ['instagram'],
    day: -12,
    time: '19:05',
    notes: '',
    caption: 'Akşam çayına simit ister misiniz?',
    hashtags: '#simit #çaysaati',
  },
]

/**
 * A single published post is enough to give the second shop something of its own to show.
 */
export const FLORIST_POSTS: SamplePost[] = [
  {
    photo: 'tulips',
    productName: 'Lale buketi',
    status: 'published',
    targets: ['instagram'],
    day: -3,
    time: '10:00',
    notes: '15 dal, 650 TL',
    caption: 'Çiçek almak için sebep gerekmez. 15 dallık lale buketi 650 TL.',
    hashtags: '#lale #buket #çiçekçi',
  },
]
