/*
 * Answers the link of the confirmation mail and the button that asks for another one. A visit runs
 * `confirm`, a press of the button runs `renewConfirmation`; both end in an `Outcome`, which
 * `pageFor` turns into text, status and the next step. An address is confirmed here only while the
 * browser has a session of the very account that the link names. The way back to where the person
 * was travels along in the query as `callbackURL`.
 */
import { verifyJWT } from 'better-auth/crypto'
import { signInPath } from '#accounts/sign-in/next-url.ts'
import { MAKER_SITE_ORIGIN, PRODUCT_ORIGIN } from '#core/config/hosts.ts'
import { defineTexts } from '#core/config/locale.ts'
import type { Call } from '#service/feature.ts'
import { html, plainPage } from '#service/http/plain-page.ts'
import { findActor, findSession } from './actor.ts'
import { auth } from './auth.ts'

const TEXTS = defineTexts({
  tr: {
    confirmed: {
      title: 'E-posta adresin doğrulandı',
      text: 'Teşekkürler. Kaldığın yerden devam edebilirsin.',
      button: 'Devam',
    },
    signedOut: {
      title: 'Önce giriş yap',
      text: 'Adresin, bu tarayıcıda giriş yapınca doğrulanır. Bu hesabı sen açmadıysan giriş ekranında “Şifremi unuttum” ile yeni şifre belirle; hesap yalnızca senin olur.',
      button: 'Giriş yap',
    },
    otherAccount: {
      title: 'Bu tarayıcıda başka bir hesap açık',
      text: 'Çıkış yap, sonra bu bağlantıyı yeniden aç. Bu hesabı sen açmadıysan giriş ekranında “Şifremi unuttum” ile yeni şifre belirle; hesap yalnızca senin olur.',
      button: 'Devam',
    },
    dead: {
      title: 'Bu bağlantı artık geçerli değil',
      text: 'Hesabın açık, adresin de doğrulanmış.',
      button: 'Devam',
    },
    deadSignedOut: {
      title: 'Bu bağlantı artık geçerli değil',
      text: 'Hesabın yine de açık. Adresin doğrulanmadıysa giriş yapınca burada yeni bir bağlantı isteyebilirsin.',
      button: 'Giriş yap',
    },
    renewable: {
      title: 'Bu bağlantı artık geçerli değil',
      text: 'Adresini doğrulamak için yeni bir bağlantı iste.',
      button: 'Yeni bağlantı gönder',
    },
    renewed: {
      title: 'Yeni bağlantı yolda',
      text: 'E-postandaki son bağlantıyı aç. Birkaç dakika içinde gelmezse Spam / Gereksiz klasörüne bak.',
      button: 'Devam',
    },
    tooMany: {
      title: 'Az önce gönderdik',
      text: 'Gelen kutuna ve Spam / Gereksiz klasörüne bak. Gelmediyse bir dakika sonra yeniden dene.',
      button: 'Yeni bağlantı gönder',
    },
    notSent: {
      title: 'Yeni bağlantı gönderilemedi',
      text: 'Biraz sonra yeniden dene ya da bağlantıyı Pelora’daki hesap sayfandan iste.',
      button: 'Yeni bağlantı gönder',
    },
  },
  en: {
    confirmed: {
      title: 'Your email address is confirmed',
      text: 'Thank you. You can go on where you were.',
      button: 'Continue',
    },
    signedOut: {
      title: 'Sign in first',
      text: 'Your address is confirmed once you sign in with this browser. If you did not create this account, set a new password with “Forgot password” on the sign-in screen; the account is then yours alone.',
      button: 'Sign in',
    },
    otherAccount: {
      title: 'Another account is signed in here',
      text: 'Sign out, then open this link again. If you did not create this account, set a new password with “Forgot password” on the sign-in screen; the account is then yours alone.',
      button: 'Continue',
    },
    dead: {
      title: 'This link is no longer valid',
      text: 'Your account works, and its address is confirmed.',
      button: 'Continue',
    },
    deadSignedOut: {
      title: 'This link is no longer valid',
      text: 'Your account still works. If its address is not confirmed yet, sign in and ask for a new link here.',
      button: 'Sign in',
    },
    renewable: {
      title: 'This link is no longer valid',
      text: 'Ask for a new one to confirm your address.',
      button: 'Send a new link',
    },
    renewed: {
      title: 'A new link is on its way',
      text: 'Open the latest link in your email. If it doesn’t arrive in a few minutes, check Spam / Junk.',
      button: 'Continue',
    },
    tooMany: {
      title: 'We have just sent one',
      text: 'Check your inbox and Spam / Junk. If nothing came, try again in a minute.',
      button: 'Send a new link',
    },
    notSent: {
      title: 'The new link could not be sent',
      text: 'Try again in a while, or ask for the link on your account page in Pelora.',
      button: 'Send a new link',
    },
  },
})

/**
 * Taken from the Turkish texts, so a new outcome there does not compile until `STATUS` has a code
 * for it.
 */
type Outcome = keyof typeof TEXTS.tr

/**
 * 403 means that the link is good but the session is not the right one; 410 means that the link
 * itself no longer counts.
 */
const STATUS: Record<Outcome, number> = {
  confirmed: 200,
  signedOut: 403,
  otherAccount: 403,
  dead: 410,
  deadSignedOut: 410,
  renewable: 410,
  renewed: 200,
  tooMany: 429,
  notSent: 503,
}

/**
 * The link proves the mailbox and the session proves the password. On the link alone, the owner of an address
 * would confirm an account that a stranger has opened with it and can still enter.
 */
async function confirm(token: string, headers: Headers): Promise<Outcome> {
  const { secret, internalAdapter } = await auth.$context
  // Gives nothing for a token that is forged, damaged or expired, and all of these are treated as
  // a dead link.
  const claim = await verifyJWT<{ email: string; userId?: string }>(token, secret)
  const user = claim && (await internalAdapter.findUserByEmail(claim.email))?.user
  // A token that names a user must match the account that has the address today. If the account
  // was deleted and another was made with the same address, the old link is dead.
  if (!user || (claim.userId && claim.userId !== user.id)) {
    // A dead link proves nothing, so the answer goes by the session alone: none leads to the
    // sign-in, a confirmed one needs nothing more, and an unconfirmed one is offered a new link.
    const session = await findSession(headers)
    if (!session) return 'deadSignedOut'
    return session.user.emailVerified ? 'dead' : 'renewable'
  }
  // Comes before the look at the session, so opening the link a second time says "confirmed" even
  // in a browser that is signed out.
  if (user.emailVerified) return 'confirmed'

  const actor = await findActor(headers)
  // Without a session the left side is undefined, which never equals an id, so both cases land
  // here and `actor` tells them apart.
  if (actor?.userId !== user.id) return actor ? 'otherAccount' : 'signedOut'
  // `auth.ts` closes this path to outside requests, so the library's own link cannot be used to go
  // around the session check above. The call from the server still works.
  await auth.api.verifyEmail({ query: { token } })
  return 'confirmed'
}

function pageFor(outcome: Outcome, { url, locale }: Call): Response {
  const { title, text, button } = TEXTS[locale][outcome]
  // Keeps the query, and with it the token, so that the link can be opened again after the
  // sign-in.
  const thisPage = MAKER_SITE_ORIGIN + url.pathname + url.search
  const comesBack = outcome === 'signedOut' || outcome === 'deadSignedOut'
  // With `?token=T&callbackURL=/orders`, a signed-out visitor signs in, returns to this page with
  // T, is confirmed, and only then does the button lead on to `/orders`.
  const next = comesBack ? thisPage : url.searchParams.get('callbackURL')
  // The form has no action, so it posts to the address of the page, query included. That is how
  // `renewConfirmation` gets the `callbackURL`.
  const way =
    outcome === 'renewable' || outcome === 'tooMany' || outcome === 'notSent'
      ? html`<form method="post"><button class="filled">${button}</button></form>`
      : html`<a class="button filled" href="${PRODUCT_ORIGIN + signInPath(next)}">${button}</a>`
  return plainPage({
    locale,
    title,
    kicker: 'Pelora',
    status: STATUS[outcome],
    body: html`<p>${text}</p>
      ${way}`,
  })
}

/** The link of the confirmation mail only confirms: it signs nobody in. */
export async function confirmationPage(call: Call): Promise<Response> {
  return pageFor(await confirm(call.url.searchParams.get('token') ?? '', call.request.headers), call)
}

/** Another link for whoever is signed in, by the same address and under the same limit as from the screens. */
export async function renewConfirmation(call: Call): Promise<Response> {
  const session = await findSession(call.request.headers)
  // The button on this page leads through the sign-in back to the link, which then offers a new
  // one if it has died.
  if (!session) return pageFor('signedOut', call)
  if (session.user.emailVerified) return pageFor('confirmed', call)

  // The copy keeps the cookies and the client's address, which the library needs for the session
  // and for its limit per network.
  const headers = new Headers(call.request.headers)
  headers.set('content-type', 'application/json')
  // Type and length described the submitted form; the body is now JSON of another size.
  headers.delete('content-length')
  const callbackURL = call.url.searchParams.get('callbackURL') ?? '/'
  // The address comes from the session and not from the request, so nobody can have mail sent to
  // someone else's mailbox here.
  const body = JSON.stringify({ email: session.user.email, callbackURL })
  const address = new URL('/api/auth/send-verification-email', call.url)
  // Goes through `handler` because the library does not apply its rate limits to direct `auth.api`
  // calls.
  const answer = await auth.handler(new Request(address, { method: 'POST', headers, body }))
  if (answer.ok) return pageFor('renewed', call)
  // Only a 429 means that a mail went out lately; any other failure asks the person to try later.
  return pageFor(answer.status === 429 ? 'tooMany' : 'notSent', call)
}
