/*
 * Defines the themes that customer messages are sorted into, each with a pattern, a caption, an
 * idea for the picture and mostly an objection with its answer. The comment analysis tests the
 * patterns on text that went through plainLetters, then calls caption and answer with the facts in
 * Known. prices, inStock and whereWeAre each turn those facts into one sentence or an empty
 * string. sentences drops the empty ones, so a shop with few facts still gets a text without gaps.
 */
import { anyOf } from '#locale/letters.ts'
import { formatMoney } from '#locale/numbers.ts'
import { HOW_MUCH, PRAISE } from '#service/inbox/customer-words.ts'
import { type ProductCard, stockState } from '#shopdesk/products/product-card.ts'

/** All that an answer may state. */
export interface Known {
  /** Those that the theme's customers named come first. */
  cards: ProductCard[]
  /** The address, else the town; may be empty. */
  place: string
}

export interface CommentTheme {
  name: string
  words: RegExp
  caption: (known: Known) => string
  visualBrief: string
  /** What keeps a customer from buying; praise has none. */
  objection?: { label: string; reassurance: string; answer: (known: Known) => string }
}

const MOST_PRODUCTS = 3

const sentences = (...all: string[]) => all.filter(Boolean).join(' ')

function prices({ cards }: Known): string {
  // A card with no price, or a price of 0, is skipped, and so is one that is sold out. The name
  // stands right before its price, which is the pair that reword compares.
  const listed = cards.flatMap((card) =>
    card.priceTl && stockState(card) !== 'out' ? `${card.name} ${formatMoney(card.priceTl, 'tr')}` : [],
  )
  // Cut after the filter, so skipped cards take none of the three places, and cards that customers
  // named come first.
  return listed.length > 0 ? `${listed.slice(0, MOST_PRODUCTS).join(', ')}.` : ''
}

function inStock({ cards }: Known): string {
  // Stricter than prices: only these two states may be called in stock, whereas prices leaves out
  // just the sold-out cards.
  const names = cards.filter((card) => ['in', 'low'].includes(stockState(card))).map(({ name }) => name)
  return names.length > 0 ? `Şu an elimizde olanlardan: ${names.slice(0, MOST_PRODUCTS).join(', ')}.` : ''
}

const whereWeAre = ({ place }: Known) => (place ? `Yerimiz: ${place}.` : '')

/**
 * Between themes with equal counts this order decides, since the analysis sorts stably. A message
 * may match several patterns. The lookbehind in the stock pattern keeps some questions out of it:
 * "simit var mı" asks for stock, "kargo var mı" does not and is left to delivery.
 */
export const THEMES: CommentTheme[] = [
  {
    name: 'Fiyat',
    words: anyOf(
      String.raw`(?:fiyat|ücret|pahalı|indirim)\p{L}*`,
      HOW_MUCH,
      'prices?|costs?|how much|expensive',
    ),
    // With no priced card the middle sentence falls away and the other two still read on.
    caption: (known) =>
      sentences('Fiyatları sordunuz.', prices(known), 'Merak ettiğiniz ürünü yazın, fiyatını söyleyelim.'),
    visualBrief: 'Ürünler yan yana, her birinin önünde elle yazılmış fiyat kartı.',
    objection: {
      label: 'Fiyatı bilmiyor',
      reassurance: 'Sormaktan çekinmeyin; fiyatı sipariş vermeden önce söyleriz.',
      // Gives unit prices only; the total waits until the customer names product and quantity.
      answer: (known) =>
        sentences(prices(known), 'Hangi üründen kaç tane istediğinizi yazın, tutarı iletelim.'),
    },
  },
  {
    name: 'Stok ve çeşit',
    words: anyOf(
      String.raw`(?:sto[kğ]|mevcut|tüken)\p{L}*|kaldı mı|(?<!(?:kargo|teslimat|servis|indirim|şube)\p{L}* )var ?mı`,
      String.raw`(?:yapıyor|satıyor) musunuz|in stock|available|sold out|do you have`,
    ),
    caption: (known) =>
      sentences('“Var mı?” diye soranlar için.', inStock(known), 'Aradığınızı mesajla sorabilirsiniz.'),
    visualBrief: 'Bugünkü raf ya da tezgâh, karşıdan ve gün ışığında.',
    objection: {
      label: 'Aradığı var mı, emin değil',
      reassurance: 'Bize yazın, elimizde olup olmadığına bakalım.',
      answer: (known) => sentences(inStock(known), 'Aradığınız ürünü yazın, durumunu bildirelim.'),
    },
  },
  {
    name: 'Kargo ve teslimat',
    words: anyOf(
      String.raw`(?:kargo|teslimat|kurye|shipping|deliver)\p{L}*|eve servis|şehir dışı\p{L}*|(?:gönderiyor|getiriyor) musunuz`,
    ),
    // Known holds nothing about delivery, so the caption and the answer ask where the customer is
    // and promise nothing.
    caption: () =>
      'Teslimatı soruyorsunuz. Nerede olduğunuzu mesajla yazın, size ulaştırıp ulaştıramayacağımızı söyleyelim.',
    visualBrief: 'Paketlenmiş tek bir ürün, sade bir zeminde, yukarıdan.',
    objection: {
      label: 'Eline nasıl ulaşacağını bilmiyor',
      reassurance: 'Nasıl teslim alacağınızı siparişten önce konuşalım.',
      answer: () => 'Bulunduğunuz yeri yazın, hangi seçeneklerin olduğunu söyleyelim.',
    },
  },
  {
    name: 'Beden, ölçü ve miktar',
    words: anyOf(
      String.raw`(?:beden|ölçü|boyut|ebat)\p{L}*|kaç (?:kişilik|gram|kilo|cm|santim|numara)\p{L}*|toplu sipariş\p{L}*|(?<!\d)\d+ (?:tane|adet)|sizes?`,
    ),
    caption: () => 'Hangi boy, kaç tane? Ne için alacağınızı yazın, birlikte karar verelim.',
    visualBrief: 'Ürün elde tutulurken; büyüklüğü ilk bakışta anlaşılsın.',
    objection: {
      label: 'Ölçüden ya da miktardan emin değil',
      reassurance: 'Kararsız kaldıysanız sorun, birlikte seçelim.',
      // Sizes are not in Known either, so this too asks and does not state.
      answer: () => 'İstediğiniz ölçüyü ya da adedi yazın, uygun olup olmadığını bildirelim.',
    },
  },
  {
    name: 'Yer ve çalışma saatleri',
    words: anyOf(
      String.raw`(?:adres|konum|şube|neredesin)\p{L}*|(?:yeriniz|dükkanınız|mağazanız) nerede|kaçta|kaça kadar|(?:açık|kapalı) mı\p{L}*`,
      String.raw`çalışma saat\p{L}*|address|where are you|opening hours|are you open`,
    ),
    // Known has a place but no opening hours, so the text gives the first and asks customers to
    // write about the second.
    caption: (known) =>
      sentences(
        'Yerimizi ve saatlerimizi soruyorsunuz.',
        whereWeAre(known),
        'Yola çıkmadan önce yazın, açık olup olmadığımızı söyleyelim.',
      ),
    visualBrief: 'Dükkânın kapısı ve tabelası, sokaktan görüldüğü gibi.',
    objection: {
      label: 'Nereye, ne zaman geleceğini bilmiyor',
      reassurance: 'Boşuna yorulmayın; gelmeden önce bir mesaj yeter.',
      answer: (known) =>
        sentences(whereWeAre(known), 'Gelmek istediğiniz günü yazın, saatlerimizi iletelim.'),
    },
  },
  {
    name: 'Övgü ve teşekkür',
    words: anyOf(PRAISE, '😍|❤'),
    // Having no objection does two things in the analysis: messages judged negative are not
    // counted here, and the theme adds no entry to the objections.
    caption: () =>
      'Güzel sözlerinizi tek tek okuyoruz. Yazan, anlatan, yolu bize düşen herkese teşekkür ederiz.',
    visualBrief: 'Tezgâhın arkasında gülümseyen siz, elinizde en sevilen ürün.',
  },
]
