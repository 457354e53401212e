/*
 * Words the mails about accounts and hands them to the mailbox. Three of them lead somewhere: each
 * builds an absolute address and goes through one helper, which takes the language from the
 * request, adds it to the address and sends. The notice of a deletion has no link and is sent
 * directly, in the language that its caller gives.
 */
import { CONTACT_EMAIL, MAKER_SITE_ORIGIN, PRODUCT_ORIGIN } from '#core/config/hosts.ts'
import { callerLocale, defineTexts } from '#core/config/locale.ts'
import { sendMail } from '#service/mail/mailbox.ts'
import type { Actor } from './actor.ts'

/** How long the link of a mail works. */
export const LINK_MINUTES = 60

/**
 * Joined to the maker site’s origin below, and followed by the query of the library’s own link.
 */
export const CONFIRMATION_PATH = '/verify-email'

/**
 * The Turkish keys are the kinds that can be sent, so a new kind needs its words in both
 * languages. The minutes come from the constant, so these sentences follow when it changes.
 */
const MAILS = defineTexts({
  tr: {
    confirmation: {
      subject: 'E-posta adresini doğrula',
      text: `Pelora hesabın açıldı. Bu adresin sana ait olduğunu doğrula. Bağlantı ${LINK_MINUTES} dakika geçerli.`,
      label: 'Adresimi doğrula',
    },
    accountExists: {
      subject: 'Bu adresle zaten bir hesabın var',
      text: 'Bu adresle yeni bir Pelora hesabı açılmak istendi; hesabın zaten var ve değişmedi. Giriş yapabilir, şifreni unuttuysan aynı sayfada “Şifremi unuttum” ile yenisini alabilirsin.',
      label: 'Giriş yap',
    },
    passwordReset: {
      subject: 'Şifreni yenile',
      text: `Pelora hesabın için yeni şifre istendi. Bağlantı ${LINK_MINUTES} dakika geçerli ve bir kez kullanılır. Sen istemediysen bir şey yapman gerekmez.`,
      label: 'Yeni şifre belirle',
    },
  },
  en: {
    confirmation: {
      subject: 'Confirm your email address',
      text: `Your Pelora account is ready. Confirm that this address is yours. The link works for ${LINK_MINUTES} minutes.`,
      label: 'Confirm my address',
    },
    accountExists: {
      subject: 'You already have an account with this address',
      text: 'Somebody tried to create a Pelora account with this address. Yours exists already and has not changed. Sign in, or get a new password with “Forgot password” on the same page.',
      label: 'Sign in',
    },
    passwordReset: {
      subject: 'Reset your password',
      text: `A new password was requested for your Pelora account. The link works once, for ${LINK_MINUTES} minutes. If it wasn’t you, there is nothing to do.`,
      label: 'Set a new password',
    },
  },
})

const DELETED = defineTexts({
  tr: {
    subject: 'Hesabın silindi',
    owner:
      'Pelora ve Ardena hesabın, içindeki her şeyle birlikte silindi. Herkese açık sayfan vardıysa adı bir yıl başkasına verilmez; bu adresle yeniden hesap açıp adresini doğrularsan onu hemen geri alabilirsin.',
    member:
      'Pelora ve Ardena hesabın, kendi dükkânınla birlikte silindi. Ekip için hazırladıkların ekipte kaldı.',
    notYou: `Sen silmediysen ${CONTACT_EMAIL} adresine yaz.`,
  },
  en: {
    subject: 'Your account has been deleted',
    owner:
      'Your Pelora and Ardena account has been deleted with all that was in it. If you had a public page, nobody else gets its name for a year; open an account with this address again and confirm it, and you can take it back at once.',
    member:
      'Your Pelora and Ardena account has been deleted, together with your own shop. What you made for the team has stayed with the team.',
    notYou: `If it wasn’t you, write to ${CONTACT_EMAIL}.`,
  },
})

interface ToUser {
  user: { email: string }
}

/** In the language of the page that caused it. */
function mail(kind: keyof typeof MAILS.tr, to: string, href: string, request?: Request): void {
  const locale = callerLocale(request?.headers)
  // The words left over, subject and text, go to the mailbox as they are; the label belongs to the
  // link.
  const { label, ...words } = MAILS[locale][kind]
  // The link may be opened in another browser, which knows nothing of that page.
  const link = new URL(href)
  // Joins whatever query there is, so “?token=abc” becomes “?token=abc&lang=en” and the token
  // survives.
  link.searchParams.set('lang', locale)
  sendMail({ to, ...words, link: { label, href: link.href } })
}

/**
 * Of “/path?token=abc” only “?token=abc” is kept, so a token anywhere but in the query would be
 * lost.
 */
export async function mailConfirmation({ user, url }: ToUser & { url: string }, request?: Request) {
  // The same token and target, on a page that says what came of it.
  mail('confirmation', user.email, MAKER_SITE_ORIGIN + CONFIRMATION_PATH + new URL(url).search, request)
}

/**
 * Takes no address from the library, as there is no token to carry: the link is just the login
 * page.
 */
export async function mailAccountExists({ user }: ToUser, request?: Request) {
  mail('accountExists', user.email, `${PRODUCT_ORIGIN}/login`, request)
}

/**
 * Here the library’s address is used whole, path included, and only the language is added to it.
 */
export async function mailPasswordReset({ user, url }: ToUser & { url: string }, request?: Request) {
  mail('passwordReset', user.email, url, request)
}

/**
 * Works from three plain values, so a caller can keep them and still send this once the account’s
 * records are gone.
 */
export function mailAccountDeleted({
  email,
  isMember,
  locale,
}: Pick<Actor, 'email' | 'isMember' | 'locale'>) {
  const { subject, notYou, ...texts } = DELETED[locale]
  sendMail({ to: email, subject, text: `${isMember ? texts.member : texts.owner} ${notYou}` })
}
