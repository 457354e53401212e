/*
 * Plays the platform's side of connecting an account: a page on which somebody allows or refuses,
 * and a list on which given permissions are taken back. The page and its answer both look the
 * token up with `findPermissionRequest`, so a request that has run out between the two ends in
 * `expiredPage`. `takeDecision` turns the form into one of three decisions and redirects to the
 * address that `decide` builds. The list draws from `holders`, and taking back goes through the
 * same connections.
 */
import { isUsable } from '#connections/expiry.ts'
import { DESK_NAMES } from '#core/config/desk.ts'
import { PRODUCT_ORIGIN } from '#core/config/hosts.ts'
import { defineTexts, type Locale } from '#core/config/locale.ts'
import { platformName } from '#platforms/names.ts'
import { everyConnection } from '#service/connections/connections.ts'
import { endPermission } from '#service/connections/permissions.ts'
import type { Call, Handlers } from '#service/feature.ts'
import { sandboxAddress } from '#service/http/address.ts'
import { redirectTo } from '#service/http/answers.ts'
import { readForm } from '#service/http/body.ts'
import { html, plainPage } from '#service/http/plain-page.ts'
import { accountName } from './audience-forms.ts'
import { accountKey } from './audience.ts'
import { sandboxPage } from './page.ts'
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
    given: 'Verilen izinler',
    none: 'Hiçbir hesap bağlı değil.',
    takeBack: 'İzni geri al',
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
    given: 'Permissions given',
    none: 'No account is connected.',
    takeBack: 'Take the permission back',
  },
})

/**
 * The request is gone and with it the address to return to, so the button leads to the product's
 * own connect page.
 */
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
  // Shown for Facebook alone, the one platform for which `decide` can grant several handles.
  const pageChoice = html`<fieldset>
    <legend>${texts.pages}</legend>
    <label><input type="radio" name="pages" value="one" checked /> ${texts.onePage}</label>
    <label><input type="radio" name="pages" value="several" /> ${texts.severalPages}</label>
  </fieldset>`
  // The name can be changed only where `asksName` allows it. The field's limit of 30 matches the
  // longest name that `decide` accepts; elsewhere the handle is shown as fixed text.
  const account = asksName(asked)
    ? html`<label for="name">${texts.question}</label>
        <input id="name" name="name" value="${asked.handle}" maxlength="30" required />`
    : html`<p>${texts.question} <strong>${asked.handle}</strong></p>`
  // Both buttons are called `decision`, and the browser sends only the value of the one that was
  // pressed. The closing note names the Mastodon server when there is one, and otherwise the
  // platform.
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
  // Anything but `agree`, a missing field included, counts as a refusal. `pages` matters only
  // after that, so `several` sent with `refuse` is still `refuse`.
  const decision = form.get('decision') !== 'agree' ? 'refuse' : several ? 'agree-several' : 'agree'
  // Where no name was asked for, the field is missing and the empty string makes `decide` keep the
  // handle of the request. The 303 has the browser fetch the callback with GET.
  return redirectTo(decide(asked, decision, form.get('name') ?? ''), 303)
}

/**
 * Connections that are no longer usable are left out, both from the list and from what `takeBack`
 * ends.
 */
const holders = () => everyConnection().filter(({ value }) => isUsable(value))

/** What the account's owner does in the platform's own settings. */
function givenPage({ locale }: Call): Response {
  const { given, none, takeBack } = TEXTS[locale]
  // Keyed by account, so one that two shops have connected is listed once.
  const accounts = new Map(holders().map(({ value }) => [accountKey(value), accountName(value)]))
  // The button itself carries the account key, so each form says which account it is for without a
  // hidden field.
  const forms = [...accounts].map(
    ([key, name]) =>
      html`<form method="post">
        <p>${name} <button name="account" value="${key}">${takeBack}</button></p>
      </form>`,
  )
  return sandboxPage({ locale, title: given, body: forms.length > 0 ? html`${forms}` : html`<p>${none}</p>` })
}

async function takeBack({ request, locale }: Call): Promise<Response> {
  const account = (await readForm(request)).get('account')
  // Goes through all holders instead of stopping at the first, because the owner's one click ends
  // the permission of every shop that has connected the account. A key that matches nobody changes
  // nothing and leads back to the list.
  for (const { owner, value } of holders())
    if (accountKey(value) === account) endPermission(owner, value.platform)
  return redirectTo(`/permissions?lang=${locale}`, 303)
}

export const handlers: Handlers = {
  addresses: [
    sandboxAddress('GET', '/permissions', givenPage),
    sandboxAddress('POST', '/permissions', takeBack),
    sandboxAddress('GET', '/permission/:token', permissionPage),
    sandboxAddress('POST', '/permission/:token', takeDecision),
  ],
}
