/*
 * Lists the addresses to enter on each platform's side so that its events reach the app, and what
 * each call is verified by. Nothing is loaded: the rows are fixed in the code, and only the texts
 * follow the language.
 */
import { originOf } from '#core/config/hosts.ts'
import { defineTexts } from '#core/config/locale.ts'
import { Disclosure } from '#core/ui/page/Disclosure.tsx'
import { useTexts } from '#locale/use-locale.ts'

const TEXTS = defineTexts({
  tr: {
    title: 'Canlı Webhook Uç Noktaları (Endpoints)',
    hint: 'Bu adresleri Shopify ya da ikas panelinde yeni ürün (product.created) olayına yaz. Gelen ürünler Ardena’da kart olur; sosyal ağlarda hiçbir şey paylaşılmaz.',
    ikas: 'İkas',
    verification: 'Doğrulama',
    missing: 'Eksikse sistem 503 "Kurulum bekliyor" döner',
  },
  en: {
    title: 'Live webhook endpoints',
    hint: 'Enter these addresses for the product.created event in Shopify or ikas. Incoming products become cards in Ardena; nothing is published to social networks.',
    ikas: 'ikas',
    verification: 'Verification',
    missing: 'if missing, the system returns 503 "Kurulum bekliyor"',
  },
})

export function WebhookEndpointList() {
  const texts = useTexts(TEXTS)
  // Built inside the component because some rows need `texts`. `path` is both the React key and
  // the last part of the address, so it has to be unique and match the route: `shopify` gives
  // `/api/webhooks/shopify`. The proofs show the names of the secrets, not their values.
  const endpoints = [
    {
      path: 'meta',
      name: 'Meta (Instagram & Facebook)',
      methods: 'GET / POST',
      proof: (
        <>
          <code>META_WEBHOOK_VERIFY_TOKEN</code> (GET challenge) & <code>META_APP_SECRET</code> (
          <code>X-Hub-Signature-256</code> HMAC SHA256).
        </>
      ),
    },
    {
      path: 'shopify',
      name: 'Shopify',
      methods: 'POST',
      proof: (
        <>
          <code>SHOPIFY_WEBHOOK_SECRET</code> HMAC SHA256 ({texts.missing}).
        </>
      ),
    },
    {
      path: 'ikas',
      name: texts.ikas,
      methods: 'POST',
      proof: (
        <>
          <code>IKAS_WEBHOOK_SECRET</code> HMAC SHA256.
        </>
      ),
    },
  ]

  // With `select-all` one click marks the whole address for copying, and `translate="no"` keeps a
  // browser's translation from altering it.
  return (
    <section>
      <h2 className="text-section">{texts.title}</h2>
      <p className="mt-1 text-small text-soft">{texts.hint}</p>
      {endpoints.map(({ path, name, methods, proof }) => (
        <div key={path} className="mt-3 text-small wrap-anywhere">
          <h3 className="font-semibold">{name} Webhook URL:</h3>
          <p translate="no" className="mt-1.5 rounded bg-idle-ground px-3 py-2.5 select-all">
            {originOf('pelora')}/api/webhooks/{path}
          </p>
          <Disclosure title={texts.verification} note={methods}>
            <p className="text-soft">{proof}</p>
          </Disclosure>
        </div>
      ))}
    </section>
  )
}
