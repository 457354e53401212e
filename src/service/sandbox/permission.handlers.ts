import { DESK_NAMES } from '#core/config/desk.ts'
import { PRODUCT_ORIGIN } from '#core/config/hosts.ts'
import { defineTexts, type Locale } from '#core/config/locale.ts'
import { platformName } from '#platforms/names.ts'
import type { Call, Handlers } from '#service/feature.ts'
import { sandboxAddress } from '#service/http/address.ts'
import { redirectTo } from '#service/http/answers.ts'
import { readForm } from '#service/http/body.ts'
import { html, plainPage } from '#service/http/plain-page.ts'
import { asksName, decide, findPermissionRequest } from './permission.ts'

const TEXTS = defineTexts({
  tr: {
    kicker: 'Deneme ortamı (sandbox)',
    title: (name: string) => `${name} izni`,
    question: `${DESK_NAMES.pelora} bu hesapta senin adına paylaşım yapmak istiyor:`,
    pages: 'Kaç Sayfa yönetiyorsun?',
    onePage: 'Tek Sayfa',
    severalPages: 'Birden çok Sayfa',
    agree: 'İzin ver',
    refuse: 'Reddet',
    notReal: (name: string) =>
      `Bu sayfa ${name} yerine duruyor. Gerçek bir hesap bağlanmaz; paylaşılanlar bu makinede kalır.`,
    expired: 'Bu isteğin süresi doldu',
    startAgain: 'Hesap bağlanmadı. Bağlamayı yeniden başlat.',
    back: 'Hesaplara dön',
  },
  en: {
    kicker: 'Sandbox',
    title: (name) => `${name} permission`,
    question: `${DESK_NAMES.pelora} wants to post to this account for you:`,
    pages: 'How many Pages do you manage?',
    onePage: 'One Page',
    severalPages: 'Several Pages',
    agree: 'Allow',
    refuse: 'Refuse',
    notReal: (name) =>
      `This page stands in for ${name}. No real account is connected; what is posted stays on this machine.`,
    expired: 'This request has expired',
    startAgain: 'The account wasn’t connected. Start connecting again.',
    back: 'Back to accounts',
  },
})

function expiredPage(locale: Locale): Response {
  const texts = TEXTS[locale]
  const body = html`<p>${texts.startAgain}</p>
    <a class="button filled" href="${PRODUCT_ORIGIN}/connect">${texts.back}</a>`
  return plainPage({ locale, kicker: texts.kicker, title: texts.expired, body, status: 410 })
}

function permissionPage({ params, locale }: Call): Response {
  const asked = findPermissionRequest(params.token ?? '')
  if (!asked) return expiredPage(locale)
  const texts = TEXTS[locale]
  const name = platformName(asked.platform, 'catalog')
  const pageChoice = html`<fieldset>
    <legend>${texts.pages}</legend>
    <label><input type="radio" name="pages" value="one" checked /> ${texts.onePage}</label>
    <label><input type="radio" name="pages" value="several" /> ${texts.severalPages}</label>
  </fieldset>`
  const account = asksName(asked)
    ? html`<label for="name">${texts.question}</label>
        <input id="name" name="name" value="${asked.handle}" maxlength="30" required />`
    : html`<p>${texts.question} <strong>${asked.handle}</strong></p>`
  const body = html`<form method="post">
      ${account} ${asked.platform === 'facebook' && pageChoice}
      <button class="filled" name="decision" value="agree">${texts.agree}</button>
      <button name="decision" value="refuse">${texts.refuse}</button>
    </form>
    <section class="soft">${texts.notReal(asked.server ?? name)}</section>`
  return plainPage({ locale, kicker: texts.kicker, title: texts.title(name), body })
}

async function takeDecision({ request, params, locale }: Call): Promise<Response> {
  const form = await readForm(request)
  const asked = findPermissionRequest(params.token ?? '')
  if (!asked) return expiredPage(locale)
  const several = form.get('pages') === 'several'
  const decision = form.get('decision') !== 'agree' ? 'refuse' : several ? 'agree-several' : 'agree'
  return redirectTo(decide(asked, decision, form.get('name') ?? ''), 303)
}

export const handlers: Handlers = {
  addresses: [
    sandboxAddress('GET', '/permission/:token', permissionPage),
    sandboxAddress('POST', '/permission/:token', takeDecision),
  ],
}
