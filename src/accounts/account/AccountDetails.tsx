/*
 * Shows the account's details in a section that folds, with links to settings and to connecting
 * apps below it, and one to the admin console for staff. The names and the address come from the
 * parent as they stand in its form, while phone, location and membership date come from the stored
 * account. The sign-in methods and the state of the address come from a query of their own, so the
 * section can be drawn before that query answers.
 */
import { useQuery } from '@tanstack/react-query'
import { Link } from '@tanstack/react-router'
import { Link2, Settings, ShieldCheck } from 'lucide-react'
import type { SignupIdentity } from '#accounts/identity/identity.ts'
import { ADMIN_CONSOLE_ORIGIN } from '#core/config/hosts.ts'
import { defineTexts } from '#core/config/locale.ts'
import type { AccountHome } from '#core/session/account.ts'
import { formatTrPhone } from '#core/session/phone.ts'
import { lazyPart } from '#core/ui/lazy-part.tsx'
import { Disclosure } from '#core/ui/page/Disclosure.tsx'
import { ValueList, ValueRow } from '#core/ui/page/ValueList.tsx'
import { formatDate } from '#locale/dates.ts'
import { useTexts } from '#locale/use-locale.ts'
import { accountSecurityQuery } from './queries.ts'

/**
 * Loaded on demand, since only an account with an unconfirmed address needs it.
 */
const ConfirmAddress = lazyPart(async () => (await import('./ConfirmAddress.tsx')).ConfirmAddress)

const TEXTS = defineTexts({
  tr: {
    title: 'Hesap bilgileri',
    description: 'Bu hesaba özel işletme ve oturum bilgileri.',
    nickname: 'Kullanıcı adı',
    fullName: 'Ad soyad',
    email: 'E-posta',
    phone: 'Telefon',
    business: 'İşletme',
    location: 'Konum',
    since: 'Üyelik',
    signIn: 'Giriş',
    settings: 'Ayarları düzenle',
    admin: 'Yönetim',
    connect: 'Uygulamaları bağla',
  },
  en: {
    title: 'Account details',
    description: 'Business and sign-in details for this account.',
    nickname: 'Nickname',
    fullName: 'Full name',
    email: 'Email',
    phone: 'Phone',
    business: 'Business',
    location: 'Location',
    since: 'Member since',
    signIn: 'Sign-in',
    settings: 'Edit settings',
    admin: 'Admin',
    connect: 'Connect apps',
  },
})

interface AccountDetailsProps {
  /**
   * The stored account; unlike `names`, it does not change while somebody types.
   */
  home: AccountHome
  /** As they stand in the fields. */
  names: SignupIdentity
  /**
   * Passed in because the parent picks it from several sources.
   */
  email: string
}

export function AccountDetails({ home, names, email }: AccountDetailsProps) {
  const texts = useTexts(TEXTS)
  // Without an answer both values are undefined. The notice below compares with `false`, so it
  // does not flash up while the query is loading, and the sign-in row shows a dash.
  const { methods, emailConfirmed } = useQuery(accountSecurityQuery()).data ?? {}
  // Pairs of label and value in the order they are shown. A missing or blank value, even one of
  // spaces alone, becomes a dash. The label is also the React key, so no two labels of one
  // language may be the same.
  const written = [
    [texts.nickname, names.nickname],
    [texts.fullName, names.fullName],
    [texts.email, email],
    [texts.phone, formatTrPhone(home.phone)],
    [texts.business, names.businessName],
    [texts.location, home.location],
  ]

  // The rows of written values are marked `translate="no"`, or a browser's translator could alter
  // names and addresses. The admin console is at another origin, so it gets a plain anchor rather
  // than a router link.
  return (
    <section>
      {emailConfirmed === false && <ConfirmAddress email={email} />}
      <Disclosure title={texts.title} hint={texts.description} className="mb-2 border-y">
        <ValueList ruled className="wrap-anywhere">
          {written.map(([label, value]) => (
            <ValueRow key={label} label={label} translate="no">
              {value?.trim() || '—'}
            </ValueRow>
          ))}
          <ValueRow label={texts.since}>{formatDate(home.memberSince) || '—'}</ValueRow>
          <ValueRow label={texts.signIn}>{methods?.join(', ') || '—'}</ValueRow>
        </ValueList>
      </Disclosure>
      <Link to="/settings" className="ui-tool">
        <Settings />
        {texts.settings}
      </Link>
      {home.entitlement.isStaff && (
        <a href={ADMIN_CONSOLE_ORIGIN} className="ui-tool">
          <ShieldCheck />
          {texts.admin}
        </a>
      )}
      <Link to="/connect" className="ui-tool">
        <Link2 />
        {texts.connect}
      </Link>
    </section>
  )
}
