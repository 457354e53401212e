/*
 * Builds the page on which a sign-in waits for its second step, and the page shown when that
 * sign-in has run out. The first offers an app code, a backup code, a QR code and a new mail link,
 * and marks what came of the last form through Outcome. Its script polls WAITING_PATH and loads
 * the page again once the answer is false, which lets the server decide what comes next; a failed
 * poll counts as still waiting. Both pages carry the next address on in their link back to signing
 * in.
 */
import { signInPath } from '#accounts/sign-in/next-url.ts'
import { PRODUCT_ORIGIN } from '#core/config/hosts.ts'
import { defineTexts } from '#core/config/locale.ts'
import { SECOND_STEP_PATH } from '#core/session/second-step.ts'
import { qrSvg } from '#core/ui/qr-code.ts'
import { qrImageSource } from '#core/ui/qr-image.ts'
import type { Call } from '#service/feature.ts'
import { Html, html, plainPage } from '#service/http/plain-page.ts'
import { APPROVAL_LINK_SECONDS, type Challenge, CHALLENGE_SECONDS } from './challenges.ts'

/**
 * The script below has this path written into it, and the handlers serve it from the same
 * constant.
 */
export const WAITING_PATH = `${SECOND_STEP_PATH}/waiting`

/**
 * Some keys are looked up by value: code and backup by CodeField, sent and exhausted by
 * Outcome.mail. Renaming one means renaming the other. CHALLENGE_SECONDS should be a multiple of
 * 60, or the text shows a fraction of a minute.
 */
const TEXTS = defineTexts({
  tr: {
    title: 'İki adımlı doğrulama',
    code: 'Uygulamadaki 6 haneli kod',
    backup: 'Yedek kod',
    noApp: 'Telefonum yanımda değil',
    submit: 'Doğrula ve gir',
    phone: 'Ya da telefonundan onayla',
    scan: 'Hesabının açık olduğu telefonla bu kodu okut. Onayladığında bu sayfa kendiliğinden açılır.',
    qrCode: 'Giriş onayı QR kodu',
    mailNote: `E-postana bir onay bağlantısı da geldi; ${APPROVAL_LINK_SECONDS} saniye geçerli. Süresi dolduysa yenisini iste.`,
    mail: 'E-posta ile bağlantı al',
    sent: 'Yeni bağlantı gönderildi. Hesabının açık olduğu bir cihazda aç.',
    exhausted: 'Bu giriş için başka e-posta gönderilemez. Kodu yaz ya da QR kodu okut.',
    back: 'Giriş ekranına dön',
    expired: 'Bu girişin süresi doldu',
    again: `İkinci adım için ${CHALLENGE_SECONDS / 60} dakikan var. Yeniden giriş yap.`,
  },
  en: {
    title: 'Two-step verification',
    code: 'The 6-digit code from the app',
    backup: 'Backup code',
    noApp: 'I don’t have my phone',
    submit: 'Verify and sign in',
    phone: 'Or approve on your phone',
    scan: 'Scan this code with a phone where you are signed in. This page opens by itself once you approve.',
    qrCode: 'Sign-in approval QR code',
    mailNote: `An approval link was also emailed to you. It works for ${APPROVAL_LINK_SECONDS} seconds. If it has run out, ask for a new one.`,
    mail: 'Get a link by email',
    sent: 'A new link was sent. Open it on a device where you are signed in.',
    exhausted: 'No more emails can be sent for this sign-in. Enter the code, or scan the QR code.',
    back: 'Back to sign in',
    expired: 'This sign-in has run out',
    again: `You have ${CHALLENGE_SECONDS / 60} minutes for the second step. Sign in again.`,
  },
})

/** Asks for the page anew when the wait is over. A form goes once, or a double tap would spend the code twice. */
const SCRIPT = new Html(`<script>
let isLeaving = false
addEventListener('submit', (event) => {
  if (isLeaving) return event.preventDefault()
  isLeaving = true
  setTimeout(() => (isLeaving = false), 10000)
})
setInterval(async () => {
  const waiting = await fetch('${WAITING_PATH}').then((answer) => answer.json()).catch(() => true)
  if (waiting !== false || isLeaving) return
  isLeaving = true
  location.replace(location.pathname + location.search)
}, 1500)
</script>`)

/**
 * Keeps the next address, so that signing in anew still leads to the place first asked for.
 */
const signInUrl = ({ url }: Call) => PRODUCT_ORIGIN + signInPath(url.searchParams.get('next'))

/**
 * Also the names of the inputs, by which answerSecondStep tells which form was sent.
 */
type CodeField = 'code' | 'backup'

/** What came of the form that was sent last. */
interface Outcome {
  /**
   * Left out, it counts as the app code, which is the field to focus on a first visit.
   */
  field?: CodeField
  /**
   * A sentence already in the language of the call.
   */
  refusal?: string
  /**
   * When set, it replaces the note about the mailed link and moves the focus to the mail button.
   */
  mail?: 'sent' | 'exhausted'
  status?: number
}

/** A form for each kind of code, because each wants another keyboard. */
function codeForm(name: CodeField, texts: typeof TEXTS.tr, { field = 'code', refusal, mail }: Outcome): Html {
  // At most one element may take the focus. After a refused backup code that is the backup field,
  // inside the opened details; after a mail request it is neither field, as the button has it.
  const isCurrent = name === field && !mail
  // Ties the message to its own input, so the other form shows no error.
  const isRefused = isCurrent && refusal !== undefined
  return html`<form method="post">
    <label for="${name}">${texts[name]}</label>
    <input
      id="${name}"
      name="${name}"
      inputmode="${name === 'code' ? 'numeric' : 'text'}"
      autocomplete="${name === 'code' ? 'one-time-code' : 'off'}"
      autocapitalize="none"
      spellcheck="false"
      required
      ${isCurrent && html`autofocus`}
      ${isRefused && html`aria-invalid="true" aria-describedby="refusal"`}
    />
    ${isRefused && html`<p id="refusal" role="alert">${refusal}</p>`}
    <div><button ${name === 'code' && html`class="filled"`}>${texts.submit}</button></div>
  </form>`
}

/**
 * Without an outcome it is the first visit: the app code has the focus and no refusal is shown.
 * The mail form has no input, only a named button, so pressing it sends an empty mail field.
 */
export function secondStepPage(call: Call, challenge: Challenge, outcome: Outcome = {}): Response {
  const texts = TEXTS[call.locale]
  const { field, mail, status } = outcome
  // Carries the id and not the key from the cookie. The id lets a signed-in phone approve this
  // challenge, but does not find it for the second step.
  const qrCode = qrImageSource(qrSvg(`${PRODUCT_ORIGIN}/auth/onayla?c=${challenge.id}`))
  return plainPage({
    locale: call.locale,
    kicker: 'Dovrel Works',
    title: texts.title,
    status,
    body: html`<p class="soft">${challenge.email}</p>
      ${codeForm('code', texts, outcome)}
      <details ${field === 'backup' && html`open`}>
        <summary>${texts.noApp}</summary>
        ${codeForm('backup', texts, outcome)}
      </details>
      <section>
        <h2>${texts.phone}</h2>
        <p>${texts.scan}</p>
        <img src="${qrCode}" alt="${texts.qrCode}" width="200" height="200" />
        <form method="post">
          <p role="status">${mail ? html`<strong>${texts[mail]}</strong>` : texts.mailNote}</p>
          <button name="mail" ${mail && html`autofocus`}>${texts.mail}</button>
          <a class="button" href="${signInUrl(call)}">${texts.back}</a>
        </form>
      </section>
      ${SCRIPT}`,
  })
}

/**
 * Has no script, since there is no challenge left to wait for.
 */
export function expiredPage(call: Call): Response {
  const texts = TEXTS[call.locale]
  return plainPage({
    locale: call.locale,
    kicker: 'Dovrel Works',
    title: texts.expired,
    status: 410,
    body: html`<p>${texts.again}</p>
      <a class="button filled" href="${signInUrl(call)}">${texts.back}</a>`,
  })
}
