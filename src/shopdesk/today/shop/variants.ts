/*
 * Holds what sets the two desks apart on the shop's board: wording, the tool in the head, the
 * shortcuts and the page for connecting. VARIANTS is looked up by desk, and the components receive
 * the chosen entry or its parts, so they need not ask for the desk again to find their words. The
 * two sets of texts share one shape, and the first shortcuts are common to both desks.
 */
import { CalendarDays, Layers, Lightbulb, type LucideIcon, Sparkles, TrendingUp, Zap } from 'lucide-react'
import type { Desk } from '#core/config/desk.ts'
import { type Bilingual, defineTexts } from '#core/config/locale.ts'

/**
 * Each language holds a pair, title first and note second. The order matters, since both are plain
 * strings and the compiler would not notice a swap.
 */
interface QuickLink extends Bilingual<[title: string, note: string]> {
  /**
   * A closed list of routes, so a mistyped address fails to compile. A shortcut to a new page has
   * to be added here first.
   */
  to: '/chat' | '/calendar' | '/otomasyon' | '/koleksiyonlar' | '/buyume'
  Icon: LucideIcon
}

/**
 * Spread in front of each desk's own links, so these two come first on both: tarvik ends up with
 * four shortcuts and pelora with three.
 */
const SHARED_LINKS: QuickLink[] = [
  {
    to: '/chat',
    Icon: Lightbulb,
    tr: ['Akıllı Asistan', 'Fikir al, metin yazdır'],
    en: ['AI Copy Assistant', 'Generate viral captions & ideas'],
  },
  {
    to: '/calendar',
    Icon: CalendarDays,
    tr: ['Yayın Takvimi', 'Özel günler ve planlananlar'],
    en: ['Editorial Calendar', 'Special days & scheduled posts'],
  },
]

/**
 * The shape of these texts is the model for the other desk's. A key added here must be added there
 * as well.
 */
const SHOP_TEXTS = defineTexts({
  tr: {
    title: 'Mağazam',
    sub: 'Ürünler, siparişler ve bugünkü paylaşımlar tek yerde.',
    tool: 'Otomasyon',
    create: 'Ürün paylaş',
    emptyDay:
      'Mağazanızdaki ürünleri seçerek yapay zekâ ile fotoğraflarınızı Instagram gönderisine dönüştürün ve anında yayınlayın.',
    fillDay: 'İlk Ürünü Paylaş',
    add: 'Yeni Ürün Paylaş',
    connections: 'E-Ticaret Entegrasyonu',
    connectionsText:
      'ikas, Shopify, Ticimax veya özel XML ürün kataloğunuzu bağlayarak tükenen ürünleri otomatik duraklatın.',
    connect: 'Mağaza Kataloğu Bağla',
  },
  en: {
    title: 'My Store',
    sub: "Products, orders and today's shares in one place.",
    tool: 'Automation',
    create: 'Share a product',
    emptyDay:
      'Select a product from your store inventory to generate an engaging Instagram caption and ready-to-publish image.',
    fillDay: 'Share a Product',
    add: 'Add Another Product',
    connections: 'E-Commerce Connections',
    connectionsText:
      'Connect ikas, Shopify, Ticimax or your own XML product feed, and posts of sold-out products pause by themselves.',
    connect: 'Configure Store Feed',
  },
})

/**
 * The type annotation makes a missing or misspelt key a compile error, so a component can read any
 * text without knowing the desk.
 */
const PRODUCT_TEXTS: typeof SHOP_TEXTS = {
  tr: {
    title: 'Panom',
    sub: 'Bugünkü paylaşımlar ve planlar.',
    tool: 'Asistan',
    create: 'Yeni gönderi',
    emptyDay:
      'Fotoğraf yükleyin veya yapay zekâ asistanına bugünün gönderisini hazırlatın. Otomatik etiketler ve metinler saniyeler içinde hazır.',
    fillDay: 'Bugünün Gönderisini Hazırla',
    add: 'Yeni Gönderi Ekle',
    connections: 'Sosyal Medya Bağlantısı',
    connectionsText:
      'Instagram ve Facebook sayfalarınızı bağlayarak tek tıkla doğrudan paylaşımlarınızı yayınlayın.',
    connect: 'Instagram Hesabını Bağla',
  },
  en: {
    title: 'My Board',
    sub: "Today's posts and plans.",
    tool: 'Assistant',
    create: 'New post',
    emptyDay:
      'Upload a photo or tell your AI assistant to generate today’s post with custom hashtags and viral copy.',
    fillDay: "Create Today's Post",
    add: 'Add New Post',
    connections: 'Social Connections',
    connectionsText: 'Connect Instagram Graph & Facebook Pages for 1-click scheduled auto-publishing.',
    connect: 'Connect Instagram / Meta',
  },
}

/**
 * All that a component needs to know of a desk. As VARIANTS is a Record over Desk, a new desk does
 * not compile until it has an entry with every one of these fields.
 */
export interface Variant {
  texts: typeof SHOP_TEXTS
  /**
   * Only route and icon: the label of the tool is the text named tool, so the two must be changed
   * together. For tarvik that is Otomasyon with /otomasyon, for pelora Asistan with /chat.
   */
  tool: Pick<QuickLink, 'to' | 'Icon'>
  links: QuickLink[]
  /**
   * Kept apart from the tool's route because the two need not agree: they are the same page for
   * tarvik, but /connect and /chat for pelora.
   */
  connectAt: '/otomasyon' | '/connect'
}

/** The product's variant is seen only where `?desk=` turns a development host into the shop desk. */
export const VARIANTS: Record<Desk, Variant> = {
  tarvik: {
    texts: SHOP_TEXTS,
    tool: { to: '/otomasyon', Icon: Zap },
    connectAt: '/otomasyon',
    links: [
      ...SHARED_LINKS,
      {
        to: '/otomasyon',
        Icon: Zap,
        tr: ['Mağaza & Stok Takibi', 'Otomatik taslak & stok koruması'],
        en: ['Store Automation', 'Campaign drafts & stock guard'],
      },
      {
        to: '/koleksiyonlar',
        Icon: Layers,
        tr: ['Koleksiyonlar', 'Öne çıkan ürün grupları'],
        en: ['Product Collections', 'Group products for promotion'],
      },
    ],
  },
  pelora: {
    texts: PRODUCT_TEXTS,
    tool: { to: '/chat', Icon: Sparkles },
    connectAt: '/connect',
    links: [
      ...SHARED_LINKS,
      {
        to: '/buyume',
        Icon: TrendingUp,
        tr: ['Büyüme & Pazar Radarı', 'Rakip analizi & DM şablonları'],
        en: ['Growth & Market Radar', 'Competitor radar & influencer DM'],
      },
    ],
  },
}
