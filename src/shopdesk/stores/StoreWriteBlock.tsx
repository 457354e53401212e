/*
 * Puts everything about writing a product to stores into one block: the ticks and send button, a
 * line on what each platform can do, the stock and price sender, and the links of the newest
 * cards. Stores and cards are two separate queries, each with its own loading and failure display,
 * so one can fail while the other still shows. The product and its companions pass through to
 * WriteToStores untouched; this block decides who gets to see it.
 */
import { useQuery } from '@tanstack/react-query'
import { Link } from '@tanstack/react-router'
import { defineTexts } from '#core/config/locale.ts'
import { Loaded } from '#core/data/Loaded.tsx'
import { LOAD_FAILED } from '#core/errors/load-failed.ts'
import { useRight } from '#core/session/use-right.ts'
import { Skeleton } from '#core/ui/status/Skeleton.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { ProductStoreLinks } from './ProductStoreLinks.tsx'
import { deskCardsQuery, storesQuery } from './queries.ts'
import { StockPriceSender } from './StockPriceSender.tsx'
import { STORE_PLATFORMS, type StorePlatform } from './store-platforms.ts'
import { type WriteProps, WriteToStores } from './WriteToStores.tsx'

const TEXTS = defineTexts({
  tr: {
    hint: 'Ürün kartı buradan bağlı e-ticaret mağazalarına yazılır. Instagram, Facebook Sayfası, LinkedIn ve diğer sosyal hesaplar kanallar bölümünde seçilir ve Pelora ile paylaşılır; yorumlar ve DM’ler Mesajlar’dadır.',
    failed: LOAD_FAILED.tr,
    none: [
      'Bağlı mağaza yok. ',
      ' veya ',
      ' üzerinden Shopify, WooCommerce, Trendyol, Hepsiburada, ikas veya Ticimax ekle.',
    ],
    automation: 'Otomasyon',
    connections: 'Bağlantılar',
    ownerOnly: 'Ekip onayı açıkken mağazalara yalnızca işletme sahibi yazar.',
    writable: 'Yazılabilen',
    bySku: 'SKU ile stok/fiyat',
    xmlOnly: 'IdeaSoft ve T-Soft yalnızca XML.',
  },
  en: {
    hint: 'This writes the product card to your connected online stores. Instagram, the Facebook Page, LinkedIn and the other social accounts are chosen in the channels section and published through Pelora; comments and DMs live in Messages.',
    failed: LOAD_FAILED.en,
    none: [
      'No connected store. Add Shopify, WooCommerce, Trendyol, Hepsiburada, ikas or Ticimax from ',
      ' or ',
      '.',
    ],
    automation: 'Automation',
    connections: 'Connections',
    ownerOnly: 'While team approval is on, only the owner of the business writes to the stores.',
    writable: 'Writable',
    bySku: 'Stock/price by SKU',
    xmlOnly: 'IdeaSoft and T-Soft are XML only.',
  },
})

export function StoreWriteBlock(props: WriteProps) {
  const texts = useTexts(TEXTS)
  const list = useQuery(storesQuery())
  const cards = useQuery(deskCardsQuery())
  // Covers both the ticks and the stock sender. The links of the cards are shown without asking
  // for it.
  const maySend = useRight('sendDirectly') !== 'no'
  // Empty while the stores load or when loading failed, which keeps the sender hidden until there
  // is a store it can serve.
  const syncing = list.data?.stores.filter(({ stockSync }) => stockSync) ?? []
  // Prefers the catalogue that came with the stores and falls back to the built-in list, so the
  // line is filled before any answer arrives. With the built-in list, write and create together
  // give 'Shopify, WooCommerce, İkas, Ticimax', and stockSync gives 'WooCommerce, Trendyol,
  // Hepsiburada'.
  const namesOf = (can: (platform: StorePlatform) => unknown) =>
    (list.data?.catalog ?? STORE_PLATFORMS)
      .filter(can)
      .map(({ tr }) => tr)
      .join(', ')

  return (
    <div className="grid grid-cols-1 gap-3">
      <p className="text-smallest text-soft">{texts.hint}</p>
      <Loaded query={list} failed={texts.failed} waiting={<Skeleton className="h-24" />}>
        {({ stores }) => {
          // Comes before the check of the right, so a member who may not send still learns that no
          // store is connected.
          if (stores.length === 0) return <NoStores />
          if (!maySend) return <p className="text-small text-soft">{texts.ownerOnly}</p>
          return <WriteToStores stores={stores} {...props} />
        }}
      </Loaded>
      <p className="text-smallest text-soft">
        {texts.writable}: {namesOf(({ write, create }) => write && create)}. {texts.bySku}:{' '}
        {namesOf(({ stockSync }) => stockSync)}. {texts.xmlOnly}
      </p>
      <div className="-mb-4 *:border-t">
        {maySend && syncing.length > 0 && <StockPriceSender stores={syncing} />}
        <Loaded query={cards} failed={texts.failed} waiting={null}>
          {(some) => some.length > 0 && <ProductStoreLinks newest={some} />}
        </Loaded>
      </div>
    </div>
  )
}

/** The links stay inside the page, so that the post that is being made is still there on the way back. */
function NoStores() {
  // The sentence comes in three pieces that go around two links. Each language needs exactly
  // three, even where the last is just a full stop as in English, and the link to automation comes
  // first in both.
  const { none, automation, connections } = useTexts(TEXTS)
  return (
    <p className="text-small">
      {none[0]}
      <Link to="/otomasyon" className="ui-link">
        {automation}
      </Link>
      {none[1]}
      <Link to="/connect" className="ui-link">
        {connections}
      </Link>
      {none[2]}
    </p>
  )
}
