/*
 * Draws the fields of the three wizard steps. BusinessStep and StoreStep are given the wizard's
 * form, show its values and report each change through set, so an answer outlives the step that
 * asked for it. SocialStep takes no form: it reads the connections of the signed-in user and lists
 * those made with Meta, above the button that the wizard passes in. None of them saves or changes
 * the step.
 */
import { useQuery } from '@tanstack/react-query'
import type { ReactNode } from 'react'
import { connectionsQuery } from '#connections/queries.ts'
import { defineTexts } from '#core/config/locale.ts'
import type { PlatformId } from '#core/config/platforms.ts'
import { MAX_NAME_LENGTH } from '#core/session/account.ts'
import { useUser } from '#core/session/session.ts'
import type { Edits } from '#core/typed/use-edits.ts'
import { TextField } from '#core/ui/form/TextField.tsx'
import { Disclosure } from '#core/ui/page/Disclosure.tsx'
import { State } from '#core/ui/status/State.tsx'
import { useLocale, useTexts } from '#locale/use-locale.ts'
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

/**
 * The parts are the words that BusinessStep joins with commas and puts into the missing sentence,
 * so they are written to fit into its middle.
 */
const TEXTS = defineTexts({
  tr: {
    name: 'İşletme veya Marka Adı',
    namePh: 'Örn: Lale Butik, Köşe Fırını',
    city: 'Şehir',
    cityPh: 'Örn: İstanbul, İzmir, Ankara',
    category: 'İşletme Kategorisi',
    tone: 'Paylaşım Tonu & Üslubu',
    missing: (what: string) => `Henüz eksik: ${what}.`,
    parts: { name: 'ad', city: 'şehir', category: 'ne sattığın' },
    meta: "Meta'nın kendi sayfasında izin verirsin; şifreni biz görmeyiz.",
    connected:
      "Hesabınızı bağladığınızda hazırladığınız taslakları Instagram ve Facebook'ta anında veya planlanan saatte otomatik yayınlayabilirsiniz.",
    done: (name: string) => `${name} bağlandı`,
    store: 'Mağaza türü',
    feed: "XML Katalog Besleme URL'si",
  },
  en: {
    name: 'Business or brand name',
    namePh: 'e.g. Tulip Boutique, Corner Bakery',
    city: 'City',
    cityPh: 'e.g. Istanbul, Izmir, Ankara',
    category: 'What you sell',
    tone: 'Tone of your posts',
    missing: (what) => `Still missing: ${what}.`,
    parts: { name: 'name', city: 'city', category: 'what you sell' },
    meta: 'You allow it on Meta’s own page; we never see your password.',
    connected:
      'Once it is connected, the drafts you prepare can go out on Instagram and Facebook at once or at the time you plan.',
    done: (name) => `${name} is connected`,
    store: 'Kind of store',
    feed: 'Address of the XML product feed',
  },
})

/**
 * The platforms whose connections SocialStep confirms; others are left out there.
 */
const META_PLATFORMS: PlatformId[] = ['instagram', 'facebook']

interface StepProps {
  /**
   * Holds the current values and the setter. The wizard owns it, as the same edits are sent at the
   * end of steps 1 and 3.
   */
  form: Edits<OnboardingProfile>
}

/**
 * Needs isLoaded only for the hint at the bottom; the fields can be used before that.
 */
export function BusinessStep({ form: { values, set }, isLoaded }: StepProps & { isLoaded: boolean }) {
  const { locale } = useLocale()
  const texts = useTexts(TEXTS)
  const { businessName, city, category } = values
  // Each entry is a word or false, and the filter drops the false ones. With the name Lale, a city
  // of blanks and no category, the English hint reads "Still missing: city, what you sell." It is
  // only a hint: the wizard's Continue button does not look at it.
  const missing = [
    !businessName.trim() && texts.parts.name,
    !city.trim() && texts.parts.city,
    !category && texts.parts.category,
  ].filter(Boolean)
  // The hint waits for isLoaded, or answers saved earlier would be called missing until they
  // arrive. The tone's note shows the chosen label while the section is closed, and nothing before
  // a choice.
  return (
    <>
      <TextField
        id="biz-name"
        label={texts.name}
        placeholder={texts.namePh}
        autoComplete="organization"
        maxLength={MAX_NAME_LENGTH}
        value={businessName}
        onValue={(typed) => set('businessName', typed)}
      />
      <TextField
        id="biz-city"
        label={texts.city}
        placeholder={texts.cityPh}
        maxLength={MAX_CITY_LENGTH}
        value={city}
        onValue={(typed) => set('city', typed)}
      />
      <Choices
        legend={texts.category}
        className="grid grid-cols-1 items-start gap-x-3 sm:grid-cols-2"
        options={ONBOARDING_CATEGORIES}
        value={category}
        onChange={(chosen) => set('category', chosen)}
      />
      <Disclosure
        title={texts.tone}
        note={values.tone && ONBOARDING_TONES[values.tone]?.[locale]}
        className="border-y"
      >
        <Choices
          legend={<span className="sr-only">{texts.tone}</span>}
          options={ONBOARDING_TONES}
          value={values.tone}
          onChange={(chosen) => set('tone', chosen)}
        />
      </Disclosure>
      {/* Its line is kept free, so that the button under it stays where it is. */}
      <p className="min-h-[1lh] text-small text-soft">
        {isLoaded && missing.length > 0 && texts.missing(missing.join(', '))}
      </p>
    </>
  )
}

/** The child is the button that connects. An account may also be connected outside the page, by the phone app. */
export function SocialStep({ children }: { children: ReactNode }) {
  const texts = useTexts(TEXTS)
  const isSignedIn = useUser() !== null
  // Not asked for a visitor without a session. The data is then undefined unless already cached,
  // and the list below falls back to empty.
  const { data } = useQuery({ ...connectionsQuery(), enabled: isSignedIn })
  // Counts only connections that have oauth set and belong to Instagram or Facebook; one without
  // oauth gets no confirmation line.
  const connected = data?.filter(({ platform, oauth }) => oauth && META_PLATFORMS.includes(platform)) ?? []
  // The status element is drawn even while it is empty, because screen readers announce changes
  // inside a live region that already exists. A connection that appears later is then read out.
  return (
    <>
      <div className="flex items-center gap-3">
        <PlatformLogo id="instagram" className="size-10 shrink-0" />
        <p className="min-w-0">
          <b className="block">Instagram Business & Facebook</b>
          <span className="block text-small text-soft">{texts.meta}</span>
        </p>
      </div>
      <p>{texts.connected}</p>
      <div role="status" className="empty:-mt-4">
        {connected.map(({ platform, handle }) => (
          <State key={platform} tone="done">
            {texts.done(platformName(platform, 'connect'))}
            {handle && `: ${handle}`}
          </State>
        ))}
      </div>
      {children}
    </>
  )
}

/**
 * The feed address is asked for only when the store type is xml. Choosing another type hides the
 * field but does not clear xmlFeedUrl here, so an address typed before is back when xml is chosen
 * again.
 */
export function StoreStep({ form: { values, set } }: StepProps) {
  const texts = useTexts(TEXTS)
  return (
    <>
      <Choices
        legend={texts.store}
        options={ONBOARDING_STORE_TYPES}
        value={values.storeType}
        onChange={(chosen) => set('storeType', chosen)}
      />
      {values.storeType === 'xml' && (
        <TextField
          id="xml-url"
          label={texts.feed}
          inputMode="url"
          placeholder="https://magazam.example/urunler.xml"
          maxLength={MAX_FEED_URL_LENGTH}
          value={values.xmlFeedUrl}
          onValue={(typed) => set('xmlFeedUrl', typed)}
        />
      )}
    </>
  )
}
