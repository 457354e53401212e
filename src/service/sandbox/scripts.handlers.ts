/*
 * Serves small browser scripts at the paths where pages expect those of outside services. Each
 * script takes over the global that its page already uses. The tag manager needs
 * `window.dataLayer` to exist, and logs the waiting entries before it wraps `push`. The ad library
 * replaces the waiting array with an object and then handles one unit for each entry that had
 * queued up. The translator sets `window.google` first and only then calls the function named by
 * `cb` in its own address, since that callback may use it at once.
 */
import {
  AD_LIBRARY_PATH,
  SPEED_BEACON_PATH,
  TAG_MANAGER_PATH,
  TRANSLATOR_PATH,
  VISIT_BEACON_PATH,
} from '#core/config/outside-scripts.ts'
import type { Handlers } from '#service/feature.ts'
import { sandboxAddress } from '#service/http/address.ts'
import { script } from '#service/http/answers.ts'

// Stand-ins for the scripts of other firms. They store nothing and send nothing.

/** Writes the data layer to the console: what is there, and what comes. */
const TAG_MANAGER = `(() => {
  const layer = window.dataLayer
  const write = (entry) => console.info('[dataLayer]', JSON.stringify(entry.length ? [...entry] : entry))
  layer.forEach(write)
  layer.push = (entry) => (write(entry), [].push.call(layer, entry))
})()`

/** Each push fills the next unit with a plain box. */
const AD_LIBRARY = `(() => {
  function push() {
    const unit = document.querySelector('ins.adsbygoogle[data-pelora-pushed]:not([data-adsbygoogle-status])')
    if (!unit) return
    const height = unit.closest('[data-rail]') ? 250 : 90
    unit.innerHTML = '<div lang="tr" style="display:grid;place-items:center;background:#8882;height:' + height + 'px">Örnek reklam</div>'
    Object.assign(unit.dataset, { adsbygoogleStatus: 'done', adStatus: 'filled' })
  }
  const waiting = Array.isArray(window.adsbygoogle) ? window.adsbygoogle : []
  window.adsbygoogle = { loaded: true, push }
  waiting.forEach(push)
})()`

/** Has the select, and translates nothing. */
const TRANSLATOR = `(() => {
  function TranslateElement({ includedLanguages }, hostId) {
    const select = Object.assign(document.createElement('select'), { className: 'goog-te-combo' })
    select.append(...includedLanguages.split(',').map((code) => new Option(code)))
    select.value = /googtrans=\\/tr\\/([\\w-]+)/.exec(document.cookie)?.[1] ?? 'tr'
    document.getElementById(hostId).append(select)
  }
  window.google = { translate: { TranslateElement } }
  window[new URL(document.currentScript.src).searchParams.get('cb')]?.()
})()`

/**
 * The code is fixed when the address is registered, so every request to a path gets the same
 * script, whatever its query says.
 */
const standIn = (path: string, code: string) => sandboxAddress('GET', path, () => script(code))

export const handlers: Handlers = {
  addresses: [
    standIn(TAG_MANAGER_PATH, TAG_MANAGER),
    standIn(AD_LIBRARY_PATH, AD_LIBRARY),
    standIn(TRANSLATOR_PATH, TRANSLATOR),
    standIn(SPEED_BEACON_PATH, ''),
    standIn(VISIT_BEACON_PATH, ''),
  ],
}
