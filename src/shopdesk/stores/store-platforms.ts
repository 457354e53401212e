/**
 * Describes each shop platform as one table row, from which the form takes its labels and hints,
 * the write block its lists of names, and the test its expectations. Three presets hold what kinds
 * of platform have in common: own shops, marketplaces and sites that are read by feed. A row
 * spreads its preset first and then adds or overrides values, so what a row says itself wins.
 * Behaviour follows from these values, above all from `write`, `create` and `stockSync`.
 */
type ProductField = 'title' | 'description' | 'price' | 'stock' | 'sku' | 'image' | 'productUrl'

export interface StorePlatform {
  /**
   * The form compares it with 'trendyol' and 'hepsiburada' to set up their inputs, and sends it as
   * storeId. A renamed id would miss those cases.
   */
  id: string
  tr: string
  /**
   * The test looks for this exact spelling on the questions page, capitals included, which is why
   * ikas is lower case here.
   */
  en: string
  /** The server's adapter. Without one nothing can be written, and no key is kept. */
  write: string | null
  /**
   * Whether new products can be put there. It is separate from `write`: Trendyol has an adapter
   * but no create, so a store there takes stock and price and cannot be ticked for a product.
   */
  create: boolean
  /**
   * Whether stock and price can be sent on their own. It decides which names appear in the line
   * about SKU.
   */
  stockSync: boolean
  importApi: boolean
  /**
   * How the platform's products can come in by themselves; the marketplaces have null, as they are
   * read through importApi.
   */
  inbound: 'webhook' | 'xml' | null
  tokenLabel: string
  /** Of the second secret; empty where there is none. */
  extraLabel: string
  /**
   * Its dot is a switch: the form takes a text with one for a sample address and labels the field
   * as such, and uses a text without one as the label itself. A seller id label must therefore
   * contain no dot, and a sample address needs one.
   */
  shopLabel: string
  fields: ProductField[]
  helpTr: string
  helpEn: string
}

/**
 * Defaults that a row may override: WooCommerce turns stockSync and importApi on and names a
 * second secret. The spread has to stay first in the row, or these values would win instead.
 */
const OWN_SITE = { create: true, stockSync: false, importApi: false, extraLabel: '' }
/**
 * One array shared by Shopify, WooCommerce and Ticimax, so changing it in place would change all
 * three.
 */
const ALL_FIELDS: ProductField[] = ['title', 'description', 'price', 'stock', 'sku', 'image']

/**
 * Leaves out `write` and the labels, which each marketplace must then supply or the table does not
 * compile. `satisfies` keeps the field names as literals; without it they would widen to string
 * and no longer fit ProductField.
 */
const MARKETPLACE = {
  create: false,
  stockSync: true,
  importApi: true,
  inbound: null,
  fields: ['title', 'price', 'stock', 'sku', 'image'],
} satisfies Partial<StorePlatform>

/**
 * With `write` null the form shows a sentence in place of the token field and disables its button,
 * and the empty labels are never put on screen.
 */
const FEED_ONLY = {
  write: null,
  create: false,
  stockSync: false,
  importApi: false,
  inbound: 'xml',
  tokenLabel: '',
  extraLabel: '',
  shopLabel: 'https://magazam.example/xml',
  fields: ['title', 'price', 'stock', 'image', 'productUrl'],
} satisfies Partial<StorePlatform>

/**
 * Typed as a list with at least one entry, so that index 0 is known to exist: it is the form's
 * starting choice and its fallback. The order is also that of the options on screen and of the
 * names in the write block.
 */
export const STORE_PLATFORMS: [StorePlatform, ...StorePlatform[]] = [
  {
    ...OWN_SITE,
    id: 'shopify',
    tr: 'Shopify',
    en: 'Shopify',
    write: 'shopify_admin',
    inbound: 'webhook',
    tokenLabel: 'Admin API access token',
    shopLabel: 'magazam.myshopify.com',
    fields: ALL_FIELDS,
    helpTr:
      'Shopify yönetiminde Ayarlar › Uygulamalar › Uygulama geliştir › Admin API yolunu izle. write_products ve read_inventory izinlerini ver.',
    helpEn:
      'In the Shopify admin go to Settings › Apps › Develop app › Admin API. Grant the scopes write_products and read_inventory.',
  },
  {
    ...OWN_SITE,
    id: 'woocommerce',
    tr: 'WooCommerce',
    en: 'WooCommerce',
    write: 'woo_rest',
    stockSync: true,
    importApi: true,
    inbound: 'xml',
    tokenLabel: 'Consumer key + secret',
    extraLabel: 'Consumer secret',
    shopLabel: 'https://magazam.example',
    fields: ALL_FIELDS,
    helpTr:
      'WooCommerce › Ayarlar › Gelişmiş › REST API › Anahtar ekle yolunu izle ve okuma/yazma izni ver. Bağlantı ürün yazar, ürünleri içe aktarır, stok ve fiyatı SKU ile günceller.',
    helpEn:
      'Go to WooCommerce › Settings › Advanced › REST API › Add key and give it read/write rights. The link writes products, imports products and updates stock and price by SKU.',
  },
  {
    ...MARKETPLACE,
    id: 'trendyol',
    tr: 'Trendyol',
    en: 'Trendyol',
    write: 'trendyol_api',
    tokenLabel: 'API Key',
    extraLabel: 'API Secret',
    shopLabel: 'Satıcı ID (Cari ID)',
    helpTr:
      'Satıcı ID, API Key ve API Secret, Trendyol satıcı panelinde Hesap Bilgilerim › Entegrasyon Bilgileri altındadır. Onaylı ürünler içe aktarılır, stok ve fiyat barkodla gönderilir. Yeni ürün Trendyol panelinden açılır.',
    helpEn:
      'The seller id, API key and API secret are in the Trendyol seller panel, under Account information › Integration information. Approved products are imported; stock and price are sent by barcode. New products are opened in the Trendyol panel.',
  },
  {
    ...MARKETPLACE,
    id: 'hepsiburada',
    tr: 'Hepsiburada',
    en: 'Hepsiburada',
    write: 'hb_api',
    tokenLabel: 'Servis anahtarı',
    extraLabel: 'Entegratör kullanıcı adı (User-Agent)',
    shopLabel: 'Mağaza ID (Merchant ID)',
    helpTr:
      'Mağaza ID ve entegratörün servis anahtarı, Hepsiburada satıcı panelinde Hesabım › Bilgilerim › Entegrasyon › Entegratör Bilgileri altındadır. Entegratör kullanıcı adı User-Agent olarak gider. Ürünler içe aktarılır, stok ve fiyat satıcı stok koduyla (merchantSku) gönderilir.',
    helpEn:
      'The merchant id and the integrator’s service key are in the Hepsiburada seller panel, under My account › Information › Integration › Integrator information. The integrator user name goes out as the User-Agent. Products are imported; stock and price are sent by your stock code (merchantSku).',
  },
  {
    ...OWN_SITE,
    id: 'ikas',
    tr: 'İkas',
    en: 'ikas',
    write: 'ikas_gql',
    inbound: 'webhook',
    tokenLabel: 'Admin API Bearer',
    shopLabel: 'https://api.myikas.com/api/v1/admin/graphql',
    fields: ['title', 'price', 'sku', 'image'],
    helpTr: 'Admin API anahtarını ikas geliştirici alanından al. Ürünler createProduct ile yazılır.',
    helpEn: 'Get an Admin API token in the ikas developer area. Products are written with createProduct.',
  },
  {
    ...OWN_SITE,
    id: 'ticimax',
    tr: 'Ticimax',
    en: 'Ticimax',
    write: 'ticimax_soap',
    inbound: 'xml',
    tokenLabel: 'WS Yetki Kodu (UyeKodu)',
    shopLabel: 'https://magazam.example',
    fields: ALL_FIELDS,
    helpTr:
      'Kodu Ticimax’te Ayarlar › WS Yetki Kodu Yönetimi altından al. Ürünler SaveUrun (SOAP) ile yazılır.',
    helpEn:
      'Get the code in Ticimax under Settings › WS auth code management. Products are written with SaveUrun (SOAP).',
  },
  {
    ...FEED_ONLY,
    id: 'ideasoft',
    tr: 'IdeaSoft',
    en: 'IdeaSoft',
    helpTr:
      'IdeaSoft’un herkese açık ortak bir yazma API’si yok. Google Merchant ya da ürün XML akışı içe aktarılır.',
    helpEn: 'IdeaSoft has no shared public write API. Its Google Merchant or product XML feed is imported.',
  },
  {
    ...FEED_ONLY,
    id: 'tsoft',
    tr: 'T-Soft',
    en: 'T-Soft',
    helpTr: 'T-Soft’un herkese açık ortak bir yazma API’si yok. Ürün XML akışı içe aktarılır.',
    helpEn: 'T-Soft has no shared public write API. Its product XML feed is imported.',
  },
]

/**
 * Matches the id exactly and gives undefined for an unknown one, so callers need a fallback.
 */
export const findStorePlatform = (id: string) => STORE_PLATFORMS.find((platform) => platform.id === id)
