import { isAPIError } from 'better-auth/api'
import { signInPath } from '#accounts/sign-in/next-url.ts'
import { PRODUCT_ORIGIN } from '#core/config/hosts.ts'
import { defineTexts } from '#core/config/locale.ts'
import type { Call } from '#service/feature.ts'
import { html, plainPage } from '#service/http/plain-page.ts'
import { auth } from './auth.ts'

const TEXTS = defineTexts({
  tr: {
    confirmed: {
      title: 'E-posta adresin doğrulandı',
      text: 'Teşekkürler. Kaldığın yerden devam edebilirsin.',
    },
    dead: {
      title: 'Bu bağlantı artık geçerli değil',
      text: 'Hesabın yine de açık; şifrenle giriş yapabilirsin.',
    },
    goOn: 'Devam',
  },
  en: {
    confirmed: { title: 'Your email address is confirmed', text: 'Thank you. You can go on where you were.' },
    dead: {
      title: 'This link is no longer valid',
      text: 'Your account still works; sign in with your password.',
    },
    goOn: 'Continue',
  },
})

async function confirm(token: string): Promise<boolean> {
  try {
    await auth.api.verifyEmail({ query: { token } })
    return true
  } catch (error) {
    if (isAPIError(error)) return false
    throw error
  }
}

/** The link of the confirmation mail only confirms: it signs nobody in. */
export async function confirmationPage({ url, locale }: Call): Promise<Response> {
  const isConfirmed = await confirm(url.searchParams.get('token') ?? '')
  const { title, text } = TEXTS[locale][isConfirmed ? 'confirmed' : 'dead']
  const onward = PRODUCT_ORIGIN + signInPath(url.searchParams.get('callbackURL'))
  return plainPage({
    locale,
    title,
    kicker: 'Pelora',
    status: isConfirmed ? 200 : 410,
    body: html`<p>${text}</p>
      <a class="button filled" href="${onward}">${TEXTS[locale].goOn}</a>`,
  })
}
