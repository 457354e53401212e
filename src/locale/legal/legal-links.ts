import { followedLink } from '#core/browser/followed-link.ts'
import { HOSTS } from '#core/config/hosts.ts'
import { LEGAL_IDS, LEGAL_SLUG_EN, type LegalDocRef } from '#locale/legal-urls.ts'

/** Short and former paths that stand for a document too. */
const LEGAL_PATH_ALIASES: Record<string, LegalDocRef> = {
  '/gizlilik': { id: 'gizlilik', lang: 'tr' },
  '/privacy': { id: 'gizlilik', lang: 'en' },
  '/en/privacy': { id: 'gizlilik', lang: 'en' },
  '/kosullar': { id: 'kullanim-kosullari', lang: 'tr' },
  '/kullanim-kosullari': { id: 'kullanim-kosullari', lang: 'tr' },
  '/kullanim-sartlari': { id: 'kullanim-kosullari', lang: 'tr' },
  '/terms': { id: 'kullanim-kosullari', lang: 'en' },
  '/en/terms': { id: 'kullanim-kosullari', lang: 'en' },
  '/cerezler': { id: 'cerezler', lang: 'tr' },
  '/cookies': { id: 'cerezler', lang: 'en' },
  '/en/cookies': { id: 'cerezler', lang: 'en' },
  '/veri-silme': { id: 'veri-silme', lang: 'tr' },
  '/data-deletion': { id: 'veri-silme', lang: 'en' },
  '/satici-bilgileri': { id: 'satici-bilgileri', lang: 'tr' },
  '/seller-information': { id: 'satici-bilgileri', lang: 'en' },
  '/yasal/cerez': { id: 'cerezler', lang: 'tr' },
  '/yasal/iade': { id: 'iptal-iade', lang: 'tr' },
  '/yasal/kosullar': { id: 'kullanim-kosullari', lang: 'tr' },
}

/** The document that an address on the legal site, or on the page's own, stands for. */
function resolveLegalLink(link: URL, pageOrigin: string): LegalDocRef | undefined {
  if (link.origin !== pageOrigin && link.hostname.replace(/^www\./, '') !== HOSTS.maker) return undefined
  // With a code the address shows how a deletion stands, and not the text about deletions.
  if (link.searchParams.has('code')) return undefined
  const path = link.pathname.replace(/\/+$/, '')
  for (const id of LEGAL_IDS) {
    if (path === `/yasal/${id}`) return { id, lang: 'tr' }
    if (path.replace(/^\/en\//, '/') === `/legal/${LEGAL_SLUG_EN[id]}`) return { id, lang: 'en' }
  }
  return LEGAL_PATH_ALIASES[path]
}

/**
 * Takes plain clicks on legal links before any handler of the page, the router's included. The window stays for what
 * stops a press altogether.
 */
export function installLegalModal(open: (doc: LegalDocRef) => void): () => void {
  function intercept(click: MouseEvent) {
    const address = followedLink(click)
    const doc = address && resolveLegalLink(address, location.origin)
    const link = doc && (click.target as Element).closest('a')
    if (!link || link.hasAttribute('data-legal-full')) return
    click.preventDefault()
    click.stopPropagation()
    // The dialog gives the focus back to where it was, and not every browser puts it on a clicked link.
    link.focus({ preventScroll: true })
    open(doc)
  }
  document.addEventListener('click', intercept, true)
  return () => document.removeEventListener('click', intercept, true)
}
