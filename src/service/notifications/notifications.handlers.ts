/*
 * Registers the address that turns campaign notifications off, along with the push job and the
 * special day job. Opening the address withdraws the consent at once and answers with a small page
 * in the caller's language.
 */
import { defineTexts } from '#core/config/locale.ts'
import type { Call, Handlers } from '#service/feature.ts'
import { openAddress } from '#service/http/address.ts'
import { html, plainPage } from '#service/http/plain-page.ts'
import { OPT_OUT_PATH, optOut } from './marketing-consent.ts'
import { pushJob } from './push/outbox.ts'
import { specialDayJob } from './special-day-reminders.ts'

const TEXTS = defineTexts({
  tr: {
    done: 'Kampanya bildirimleri kapatıldı',
    unknown: 'Bu bağlantı geçerli değil',
    hint: 'Bu izni istediğin an Ayarlar’da, Bildirimler’den değiştirebilirsin.',
    settings: 'Ayarları aç',
  },
  en: {
    done: 'Campaign notifications are off',
    unknown: 'This link is not valid',
    hint: 'You can change this choice at any time in Settings, under Notifications.',
    settings: 'Open settings',
  },
})

function takeOptOut({ params: { userId = '', proof = '' }, locale }: Call): Response {
  const { done, unknown, hint, settings } = TEXTS[locale]
  // The consent is changed before the page is built. A repeated visit still succeeds, since optOut
  // checks just the proof; a wrong proof changes nothing and gives the 404 page.
  const isDone = optOut(userId, proof)
  const body = html`<p>${hint}</p>
    <a class="button" href="/settings">${settings}</a>`
  return plainPage({ locale, title: isDone ? done : unknown, body, status: isDone ? 200 : 404 })
}

export const handlers: Handlers = {
  addresses: [openAddress('GET', `${OPT_OUT_PATH}/:userId/:proof`, takeOptOut)],
  jobs: [pushJob, specialDayJob],
}
