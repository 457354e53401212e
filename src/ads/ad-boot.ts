import { CONSENT_COOKIE_PATTERN, CONSENT_STORAGE_KEY, LEGACY_CONSENT_STORAGE_KEY } from '#consent/consent.ts'
import { AD_SCRIPT_ID, AD_SCRIPT_URL } from './ad-config.ts'

/** In the head of public pages. It loads nothing: `__ensureAdsense` is for the tag manager's own tags. */
export const AD_BOOT_SCRIPT = `(() => {
  const isGranted = () => { try {
    return (window.__peloraUnkeptConsent || ${CONSENT_COOKIE_PATTERN}.exec(document.cookie)?.[1] || localStorage.getItem('${CONSENT_STORAGE_KEY}') ||
    localStorage.getItem('${LEGACY_CONSENT_STORAGE_KEY}')) === 'granted';
  } catch { return false } };
  (window.adsbygoogle = window.adsbygoogle || []).requestNonPersonalizedAds = isGranted() ? 0 : 1;
  window.__ensureAdsense = () => {
    const src = ${JSON.stringify(AD_SCRIPT_URL)};
    if (!src || !isGranted() || document.getElementById('${AD_SCRIPT_ID}')) return;
    const script = document.createElement('script');
    document.head.append(Object.assign(script, { id: '${AD_SCRIPT_ID}', async: true, crossOrigin: 'anonymous', src }));
  };
})()`
