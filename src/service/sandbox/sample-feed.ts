/*
 * Holds a small product feed in XML and recognises the address at which the sandbox serves it.
 */
import { HOSTS, isDevHost } from '#core/config/hosts.ts'
import { parseAddress } from '#core/config/safe-href.ts'

export const SAMPLE_FEED_PATH = '/feed.xml'

export const SAMPLE_FEED = `<?xml version="1.0" encoding="UTF-8"?>
<root>
  <urun>
    <urun_adi>El yapımı kupa</urun_adi>
    <stok_kodu>KUPA-1</stok_kodu>
    <fiyat>250</fiyat>
    <stok>12</stok>
    <resim>https://magazam.example/kupa.jpg</resim>
  </urun>
  <urun>
    <urun_adi>Örgü battaniye</urun_adi>
    <stok_kodu>BATTANIYE-1</stok_kodu>
    <fiyat>1.250,50</fiyat>
    <stok>2</stok>
    <resim>https://magazam.example/battaniye.jpg</resim>
  </urun>
  <urun>
    <urun_adi>Hediye paketi</urun_adi>
    <fiyat>40</fiyat>
  </urun>
</root>
`

/** The service never calls this machine, so it knows the sample by its address. */
export function isSampleFeed(address: string): boolean {
  const url = parseAddress(address)
  // An address that does not parse fails the first comparison. Only the path is compared after the
  // host, so `/feed.xml?a=1` still counts as the sample and `/feed.xml/` does not.
  return url?.hostname === HOSTS.sandbox && isDevHost(url.host) && url.pathname === SAMPLE_FEED_PATH
}
