/*
 * Draws the buttons for signing in through another provider. Both components only report the
 * picked id to their caller, which starts the sign-in, and both stay disabled until the page's
 * script runs. Google has its own component, so the screen can place it apart from the rest.
 */
import { useQuery } from '@tanstack/react-query'
import { useLoaderData } from '@tanstack/react-router'
import { useHydrated } from '#core/browser/use-hydrated.ts'
import type { Bilingual } from '#core/config/locale.ts'
import { type BrandedProvider, GOOGLE_PROVIDER_ID, isBrandedProvider } from '#core/session/provider-hosts.ts'
import { Button } from '#core/ui/Button.tsx'
import { useLocale } from '#locale/use-locale.ts'
import { GoogleLogo } from '#platforms/logos/GoogleLogo.tsx'
import { LOGIN_TEXTS } from './login-texts.ts'
import { signInOptionsQuery } from './queries.ts'
import { SocialProviderIcon } from './SocialProviderIcon.tsx'

/**
 * The record type demands a label for each branded provider, so adding one there without words
 * here does not compile.
 */
const SOCIAL_BUTTON_LABELS: Record<BrandedProvider, Bilingual> = {
  apple: { tr: 'Apple ile giriş yap', en: 'Sign in with Apple' },
  microsoft: { tr: 'Microsoft ile oturum aç', en: 'Sign in with Microsoft' },
  facebook: { tr: 'Facebook ile devam et', en: 'Continue with Facebook' },
  twitter: { tr: 'X ile giriş yap', en: 'Sign in with X' },
}

interface ProviderButtonsProps {
  onPick: (providerId: string) => void
  disabled: boolean
}

export function GoogleButton({ onPick, disabled }: ProviderButtonsProps) {
  const { locale } = useLocale()
  return (
    <Button
      variant="outline"
      disabled={!useHydrated() || disabled}
      onClick={() => onPick(GOOGLE_PROVIDER_ID)}
    >
      <GoogleLogo className="size-5" />
      {LOGIN_TEXTS[locale].withGoogle}
    </Button>
  )
}

/** Whichever the server offers beside Google. */
export function OtherProviderButtons({ onPick, disabled }: ProviderButtonsProps) {
  const { locale } = useLocale()
  // With the server's list in the first HTML, what stands under the buttons does not jump.
  const { options } = useLoaderData({ from: '/login' })
  // The loader's list is shown only until the query answers. As placeholder data it does not enter
  // the cache, so it never counts as a fresh answer.
  const { data } = useQuery({ ...signInOptionsQuery(), placeholderData: options })
  const isIdle = useHydrated() && !disabled

  // Ids without a label and icon are filtered out first. With none left the div is empty and hides
  // itself, so it leaves no gap in the column.
  return (
    <div className="flex flex-col gap-2 empty:hidden">
      {data?.social?.filter(isBrandedProvider).map((id) => (
        <Button key={id} variant="outline" disabled={!isIdle} onClick={() => onPick(id)}>
          <SocialProviderIcon id={id} />
          {SOCIAL_BUTTON_LABELS[id][locale]}
        </Button>
      ))}
    </div>
  )
}
