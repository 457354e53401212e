import { verifyJWT } from 'better-auth/crypto'
import { signInPath } from '#accounts/sign-in/next-url.ts'
import { MAKER_SITE_ORIGIN, PRODUCT_ORIGIN } from '#core/config/hosts.ts'
import { defineTexts } from '#core/config/locale.ts'
import type { Call } from '#service/feature.ts'
import { html, plainPage } from '#service/http/plain-page.ts'
import { findActor } from './actor.ts'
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
      text: 'Hesabın yine de açık; şifrenle giriş yapabilirsin.',
      button: 'Devam',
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
      text: 'Your account still works; sign in with your password.',
      button: 'Continue',
    },
  },
})

type Outcome = keyof typeof TEXTS.tr

const STATUS: Record<Outcome, number> = { confirmed: 200, signedOut: 403, otherAccount: 403, dead: 410 }

/**
 * The link proves the mailbox and the session proves the password. On the link alone, the owner of an address
 * would confirm an account that a stranger has opened with it and can still enter.
 */
async function confirm(token: string, headers: Headers): Promise<Outcome> {
  const { secret, internalAdapter } = await auth.$context
  const claim = await verifyJWT<{ email: string; userId?: string }>(token, secret)
  const user = claim && (await internalAdapter.findUserByEmail(claim.email))?.user
  if (!user || (claim.userId && claim.userId !== user.id)) return 'dead'
  if (user.emailVerified) return 'confirmed'

  const actor = await findActor(headers)
  if (actor?.userId !== user.id) return actor ? 'otherAccount' : 'signedOut'
  await auth.api.verifyEmail({ query: { token } })
  return 'confirmed'
}

/** The link of the confirmation mail only confirms: it signs nobody in. */
export async function confirmationPage({ url, request, locale }: Call): Promise<Response> {
  const outcome = await confirm(url.searchParams.get('token') ?? '', request.headers)
  const { title, text, button } = TEXTS[locale][outcome]
  const thisPage = MAKER_SITE_ORIGIN + url.pathname + url.search
  const next = outcome === 'signedOut' ? thisPage : url.searchParams.get('callbackURL')
  return plainPage({
    locale,
    title,
    kicker: 'Pelora',
    status: STATUS[outcome],
    body: html`<p>${text}</p>
      <a class="button filled" href="${PRODUCT_ORIGIN + signInPath(next)}">${button}</a>`,
  })
}
