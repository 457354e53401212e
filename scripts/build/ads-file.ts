import type { Plugin } from 'vite'
import { adNetworkAccountId } from '#ads/ad-config.ts'

/** The network's own id in the industry's register, the same for every publisher. */
const NETWORK_AUTHORITY_ID = 'f08c47fec0942fa0'

/** `/ads.txt` names who may sell the site's ad space, and so exists only with a real publisher id. */
export function adsFile(): Plugin {
  return {
    name: 'ads-file',
    applyToEnvironment: (environment) => environment.name === 'client',
    generateBundle() {
      const publisher = adNetworkAccountId()?.replace(/^ca-/, '')
      if (!publisher) return
      const source = `google.com, ${publisher}, DIRECT, ${NETWORK_AUTHORITY_ID}\n`
      this.emitFile({ type: 'asset', fileName: 'ads.txt', source })
    },
  }
}
