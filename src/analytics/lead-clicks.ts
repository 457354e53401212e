import { MAKER_DOMAIN } from '#core/config/hosts.ts'
import { isShopPage } from '#core/config/shop-page.ts'
import { trackEvent } from './track-event.ts'

const WHATSAPP_CHAT = /^https?:\/\/(wa\.me|api\.whatsapp\.com)\/\+?\d{6}/

/** A WhatsApp link with a ready text passes something on, and asks nothing of us. */
export function leadMethodForHref(href: string): 'email' | 'phone' | 'whatsapp' | undefined {
  const address = href.trim().toLowerCase()
  if (address.startsWith('mailto:') && address.includes(`@${MAKER_DOMAIN}`)) return 'email'
  if (address.startsWith('tel:')) return 'phone'
  return WHATSAPP_CHAT.test(address) && !address.includes('text=') ? 'whatsapp' : undefined
}

/** Returns the function that stops listening. */
export function trackLeadClicks(root: Document | Element): () => void {
  function count({ target }: Event) {
    const link = target instanceof Element ? target.closest('a[href]') : null
    const method = leadMethodForHref(link?.getAttribute('href') ?? '')
    // "Ara" on a shop's page calls the shop.
    if (method && !isShopPage(location.pathname))
      trackEvent('generate_lead', { method, currency: 'TRY', value: 0 })
  }
  root.addEventListener('click', count, true)
  return () => root.removeEventListener('click', count, true)
}
