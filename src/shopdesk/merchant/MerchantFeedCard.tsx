/*
 * Loads the shop's merchant feed details with one query and lets Loaded choose between the waiting
 * text, the failure text and the body. The body passes the saved id down to MerchantIdForm, whose
 * mutation changes the same merchantFeed topic that this query shows.
 */
import { useQuery } from '@tanstack/react-query'
import { Loaded } from '#core/data/Loaded.tsx'
import { Arrow } from '#core/ui/Arrow.tsx'
import { CopyField } from '#core/ui/form/CopyField.tsx'
import { Notice } from '#core/ui/status/Notice.tsx'
import { MerchantIdForm } from './MerchantIdForm.tsx'
import { merchantFeedQuery } from './queries.ts'

/**
 * The missing bio page brings a warning and holds back neither the form nor the address. An empty
 * feedUrl is falsy, so the copy field stays out until there is an address. With 3 products the
 * hint gives that count, with 0 it says there is no data yet.
 */
export function MerchantFeedCard() {
  return (
    <Loaded
      query={useQuery(merchantFeedQuery())}
      failed="Feed bilgisi yüklenemedi."
      waiting={
        <p lang="tr" className="text-soft">
          Yükleniyor…
        </p>
      }
    >
      {({ bioReady, merchantId, feedUrl, products }) => (
        <div lang="tr" className="grid grid-cols-1 gap-4">
          <p className="text-soft">
            Ürün kartların Google Alışveriş'te ücretsiz listelenir. Merchant Center <Arrow /> Ürünler{' '}
            <Arrow /> Feed ekle <Arrow /> Planlanmış getirme'ye aşağıdaki adresi yapıştır.
          </p>
          {!bioReady && <Notice tone="warning" title="Ürün bağlantısı için önce bio sayfanı aç." />}
          <MerchantIdForm saved={merchantId} />
          {feedUrl && (
            <CopyField
              label="Feed adresi"
              value={feedUrl}
              hint={
                products > 0 ? `${products} ürün feed'de (fiyatlı ve fotoğraflı olanlar).` : 'Henüz veri yok'
              }
            />
          )}
        </div>
      )}
    </Loaded>
  )
}
