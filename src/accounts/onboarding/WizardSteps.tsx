import { useQuery } from '@tanstack/react-query'
import type { ReactNode } from 'react'
import { connectionsQuery } from '#connections/queries.ts'
import type { PlatformId } from '#core/config/platforms.ts'
import { MAX_NAME_LENGTH } from '#core/session/account.ts'
import { useUser } from '#core/session/session.ts'
import { TextField } from '#core/ui/form/TextField.tsx'
import { State } from '#core/ui/status/State.tsx'
import { PlatformLogo } from '#platforms/logos/PlatformLogo.tsx'
import { platformName } from '#platforms/names.ts'
import { Choices } from './Choices.tsx'
import {
  MAX_CITY_LENGTH,
  MAX_FEED_URL_LENGTH,
  ONBOARDING_CATEGORIES,
  ONBOARDING_STORE_TYPES,
  ONBOARDING_TONES,
  type OnboardingProfile,
} from './onboarding.ts'

const META_PLATFORMS: PlatformId[] = ['instagram', 'facebook']

interface StepProps {
  answers: OnboardingProfile
  onChange: (changes: Partial<OnboardingProfile>) => void
}

export function BusinessStep({ answers, onChange }: StepProps) {
  return (
    <>
      <TextField
        id="biz-name"
        label="İşletme veya Marka Adı"
        placeholder="Örn: Lale Butik, Köşe Fırını"
        autoComplete="organization"
        maxLength={MAX_NAME_LENGTH}
        value={answers.businessName}
        onValue={(businessName) => onChange({ businessName })}
      />
      <TextField
        id="biz-city"
        label="Şehir"
        placeholder="Örn: İstanbul, İzmir, Ankara"
        maxLength={MAX_CITY_LENGTH}
        value={answers.city}
        onValue={(city) => onChange({ city })}
      />
      <Choices
        legend="İşletme Kategorisi"
        className="grid grid-cols-1 items-start gap-x-3 sm:grid-cols-2"
        options={ONBOARDING_CATEGORIES}
        value={answers.category}
        onChange={(category) => onChange({ category })}
      />
      <Choices
        legend="Paylaşım Tonu & Üslubu"
        options={ONBOARDING_TONES}
        value={answers.tone}
        onChange={(tone) => onChange({ tone })}
      />
    </>
  )
}

/** The child is the button that connects. An account may also be connected outside the page, by the phone app. */
export function SocialStep({ children }: { children: ReactNode }) {
  const isSignedIn = useUser() !== null
  const { data } = useQuery({ ...connectionsQuery(), enabled: isSignedIn, refetchOnWindowFocus: 'always' })
  const connected = data?.filter(({ platform, oauth }) => oauth && META_PLATFORMS.includes(platform)) ?? []
  return (
    <>
      <div className="flex items-center gap-3">
        <PlatformLogo id="instagram" className="size-10 shrink-0" />
        <p className="min-w-0">
          <b className="block">Instagram Business & Facebook</b>
          <span className="block text-small text-soft">Meta Graph API güvenli doğrudan bağlantı</span>
        </p>
      </div>
      <p>
        Hesabınızı bağladığınızda hazırladığınız taslakları Instagram ve Facebook'ta anında veya planlanan
        saatte otomatik yayınlayabilirsiniz.
      </p>
      <div role="status">
        {connected.map(({ platform, handle }) => (
          <State key={platform} tone="done">
            {platformName(platform, 'connect')} bağlandı{handle && `: ${handle}`}
          </State>
        ))}
      </div>
      {children}
    </>
  )
}

export function StoreStep({ answers, onChange }: StepProps) {
  return (
    <>
      <Choices
        legend="Mağaza türü"
        options={ONBOARDING_STORE_TYPES}
        value={answers.storeType}
        onChange={(storeType) => onChange({ storeType })}
      />
      {answers.storeType === 'xml' && (
        <TextField
          id="xml-url"
          label="XML Katalog Besleme URL'si"
          inputMode="url"
          placeholder="https://magazam.example/urunler.xml"
          maxLength={MAX_FEED_URL_LENGTH}
          value={answers.xmlFeedUrl}
          onValue={(xmlFeedUrl) => onChange({ xmlFeedUrl })}
        />
      )}
    </>
  )
}
