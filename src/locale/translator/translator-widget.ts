/*
 * Puts Google's page translation widget into the page and drives it from code. loadPageTranslator
 * adds the styles, a host element and the script, which calls a global function when it is ready,
 * and that constructs the widget in the host. From then on selectTranslatorLanguage can change the
 * language through the widget's own select.
 */
import { TRANSLATOR_URL } from '#core/config/outside-scripts.ts'

interface TranslateElement {
  new (options: object, hostId: string): unknown
  InlineLayout?: { SIMPLE?: unknown }
}

/**
 * Optional throughout, because an outside script fills in google and may not have come.
 */
declare global {
  interface Window {
    google?: { translate?: { TranslateElement?: TranslateElement } }
    googleTranslateElementInit?: () => void
  }
}

const HOST_ID = 'google_translate_element'
const OFFERED_LANGUAGES = 'tr,en,de,fr,es,ar,ru,it,pt,ja,zh-CN'

/** The widget works unseen: the language is chosen with our own switch. */
const TRANSLATOR_HIDE_CSS = `
.goog-te-banner-frame.skiptranslate, .goog-te-banner-frame, iframe.goog-te-banner-frame, #goog-gt-tt,
.goog-te-balloon-frame, .goog-tooltip, .goog-tooltip:hover, .goog-te-gadget-icon, .goog-te-gadget-simple img {
  display: none !important; visibility: hidden !important; opacity: 0 !important; pointer-events: none !important;
}
body { top: 0px !important; position: static !important; }
#${HOST_ID}, .skiptranslate { display: none !important; }
.goog-text-highlight { background: transparent !important; box-shadow: none !important; }`

function constructWidget(): void {
  const Widget = window.google?.translate?.TranslateElement
  if (!Widget) return
  const options = { pageLanguage: 'tr', includedLanguages: OFFERED_LANGUAGES, autoDisplay: false }
  try {
    new Widget({ ...options, layout: Widget.InlineLayout?.SIMPLE }, HOST_ID)
  } catch (error) {
    // A widget that fails to start leaves the page as it was, so the error goes no further.
    console.warn('[Translator] Init warning:', error)
  }
}

function addOnce(parent: Element, tag: string, properties: { id: string } & Record<string, unknown>): void {
  // The id is the guard: a second call finds the element and adds nothing, so the script is not
  // run twice.
  if (!document.getElementById(properties.id))
    parent.append(Object.assign(document.createElement(tag), properties))
}

/** Safe to call any number of times. */
export function loadPageTranslator(): void {
  if (!TRANSLATOR_URL) return
  addOnce(document.head, 'style', { id: 'dovrel-stealth-translator-css', textContent: TRANSLATOR_HIDE_CSS })
  addOnce(document.body, 'div', { id: HOST_ID, hidden: true })
  // Set before the script is added, since the script looks the function up by the name given in
  // cb.
  window.googleTranslateElementInit = constructWidget
  const src = new URL(TRANSLATOR_URL, location.href)
  src.searchParams.set('cb', 'googleTranslateElementInit')
  addOnce(document.body, 'script', { id: 'google-translate-script', async: true, defer: true, src: src.href })
}

/** Does nothing until the widget has drawn its select. */
export function selectTranslatorLanguage(language: string): void {
  const select = document.querySelector<HTMLSelectElement>('.goog-te-combo')
  if (!select) return
  select.value = language
  // Setting value from code fires no event, so the widget would not notice the new language
  // without this one.
  select.dispatchEvent(new Event('change'))
}
