import { SETTLING_MS } from '#core/browser/stray-press.ts'
import { MAKER_DOMAIN } from '#core/config/hosts.ts'
import { TAG_MANAGER_ID, TAG_MANAGER_URL } from '#core/config/outside-scripts.ts'
import {
  CONSENT_CHANGE_EVENT,
  CONSENT_COOKIE,
  CONSENT_COOKIE_ATTRIBUTES,
  CONSENT_COOKIE_PATTERN,
  CONSENT_STORAGE_KEY,
  consentMode,
  LEGACY_CONSENT_STORAGE_KEY,
} from './consent.ts'
import { KEY_IN_ADDRESS } from './key-in-address.ts'

// The head's scripts. They honour the choice, and take one, before any module has come.

const COOKIE_CHOICE = `${CONSENT_COOKIE_PATTERN}.exec(document.cookie)?.[1]`
const MODES = JSON.stringify({ granted: consentMode('granted'), denied: consentMode('denied') })

/** The text of a function: the twin of `isOutsideAllowed`, but it answers the choice as it is written. */
const CONSENT_READ_SCRIPT = `() => { try {
  const app = window.PeloraNative;
  const choice = window.__peloraUnkeptConsent || ${COOKIE_CHOICE} || localStorage.getItem('${CONSENT_STORAGE_KEY}') ||
    localStorage.getItem('${LEGACY_CONSENT_STORAGE_KEY}') || '';
  return choice !== 'denied' && typeof app?.getConsentStatus === 'function' ? app.getConsentStatus() : choice;
} catch { return '' } }`

export const CONSENT_DEFAULT_SCRIPT = `(() => {
  const modes = ${MODES};
  window.dataLayer = window.dataLayer || [];
  window.gtag = function () { window.dataLayer.push(arguments) };
  window.gtag('consent', 'default', modes.denied);
  if ((${CONSENT_READ_SCRIPT})() === 'granted') window.gtag('consent', 'update', modes.granted);
})()`

/**
 * Hides the banner from whoever has chosen, and answers its buttons as the twin of `saveConsentChoice`. The cookie
 * is copied into this site's storage, or an old yes there would outlive a no given on the other site.
 *
 * Until the page can be used, the framework stops each press at the document, so this takes it before. Nothing else
 * stops the second half of a double click by then, which would land on whatever the banner has covered.
 */
export const CONSENT_BOOT_SCRIPT = `(() => {
  const modes = ${MODES};
  const attempt = (step) => { try { return step() } catch {} };
  const readCookie = () => attempt(() => ${COOKIE_CHOICE});
  const store = (choice) => attempt(() => localStorage.setItem('${CONSENT_STORAGE_KEY}', choice));
  const mark = () => document.documentElement.setAttribute('data-consent-decided', '1');
  const cookie = readCookie();
  if (cookie) store(window.__dovrelworksConsent = cookie);
  const stored = attempt(() => localStorage.getItem('${CONSENT_STORAGE_KEY}'));
  if (cookie || stored === 'granted' || stored === 'denied' || window.PeloraNative ||
    navigator.userAgent.includes('; wv)')) mark();
  const answer = ({ target }) => {
    const choice = target.closest?.('[data-cookie-banner] [data-choice]')?.dataset.choice;
    if (!choice) return false;
    store(choice);
    const domain = ('.' + location.hostname).endsWith('.${MAKER_DOMAIN}') ? '; Domain=.${MAKER_DOMAIN}' : '';
    const secure = location.protocol === 'https:' ? '; Secure' : '';
    attempt(() => document.cookie = '${CONSENT_COOKIE}=' + choice + '${CONSENT_COOKIE_ATTRIBUTES}' + domain + secure);
    window.__peloraUnkeptConsent = readCookie() === choice ? undefined : choice;
    mark();
    attempt(() => window.gtag('consent', 'update', modes[choice]));
    window.dispatchEvent(new Event('${CONSENT_CHANGE_EVENT}'));
    return true;
  };
  const isUsable = () => document.documentElement.hasAttribute('data-hydrated');
  let answeredAt;
  window.addEventListener('click', (press) => {
    if (press.detail && press.timeStamp - answeredAt < ${SETTLING_MS}) {
      press.preventDefault();
      press.stopImmediatePropagation();
    } else if (!isUsable() && answer(press)) answeredAt = press.timeStamp;
  }, true);
  document.addEventListener('click', (press) => isUsable() && answer(press));
})()`

/** Loads the tag manager once: at a yes, or after an earlier one when the page has loaded and is idle. */
export const TAG_MANAGER_LOADER_SCRIPT =
  TAG_MANAGER_URL &&
  `(() => {
  const read = ${CONSENT_READ_SCRIPT};
  let done = false;
  const load = () => {
    if (done || ${KEY_IN_ADDRESS}.test(location.search + document.referrer) || read() !== 'granted') return;
    done = true;
    (window.dataLayer = window.dataLayer || []).push({ 'gtm.start': Date.now(), event: 'gtm.js' });
    const script = document.createElement('script');
    script.async = true;
    script.src = ${JSON.stringify(`${TAG_MANAGER_URL}?id=${TAG_MANAGER_ID}`)};
    document.querySelector('script').before(script);
  };
  window.__dovrelworksLoadGtm = load;
  window.addEventListener('${CONSENT_CHANGE_EVENT}', load);
  if (read() !== 'granted') return;
  const whenIdle = () => window.requestIdleCallback ? requestIdleCallback(load, { timeout: 2500 }) : setTimeout(load);
  if (document.readyState === 'complete') whenIdle();
  else window.addEventListener('load', whenIdle, { once: true });
})()/* gtm.js?id=${TAG_MANAGER_ID} */`
