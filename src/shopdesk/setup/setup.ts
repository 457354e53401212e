/*
 * Turns the setup progress of a shop into the ordered rows of the setup guide. The flags of
 * SetupProgress double as step keys, which ties together the texts, the links and the done marks.
 * Two small tests on the same data tell which steps a member may do and whether the shop is still
 * new.
 */
import type { Bilingual } from '#core/config/locale.ts'

export interface SetupProgress {
  /** Name, city and what is sold are filled in. */
  businessName: boolean
  connected: boolean
  firstPost: boolean
  scheduled: boolean
  bioOn: boolean
}

/**
 * A new flag in SetupProgress becomes a step key by itself. The Record type of STEP_TEXTS then
 * asks for its texts, but STEPS is a plain list and raises no error when the key is left out.
 */
type SetupStepKey = keyof SetupProgress

/** A row of the setup guide, in Turkish. */
export interface SetupStep {
  key: SetupStepKey
  title: string
  text: string
  href: string
  done: boolean
}

export const STEP_TEXTS: Bilingual<Record<SetupStepKey, Pick<SetupStep, 'title' | 'text'>>> = {
  tr: {
    businessName: {
      title: 'İşletme bilgilerini gir',
      text: 'Ad, şehir ve ne sattığın; metinler buna göre yazılır.',
    },
    connected: { title: 'Bir hesap bağla', text: 'Instagram, Facebook veya başka bir platform.' },
    firstPost: { title: 'İlk gönderini hazırla', text: 'Fotoğraf yükle, yapay zekâ metni yazsın.' },
    scheduled: { title: 'Bir gönderiyi takvime koy', text: 'En iyi saate planla, kendisi paylaşılsın.' },
    bioOn: { title: 'Bio sayfanı aç', text: 'Müşteriler tek linkten sana ulaşsın.' },
  },
  en: {
    businessName: {
      title: 'Add your business details',
      text: 'Name, city and what you sell; captions are written from these.',
    },
    connected: { title: 'Connect an account', text: 'Instagram, Facebook or another platform.' },
    firstPost: { title: 'Prepare your first post', text: 'Upload a photo and let AI write the caption.' },
    scheduled: {
      title: 'Put a post on the calendar',
      text: 'Schedule it for the best time and it posts itself.',
    },
    bioOn: { title: 'Turn on your bio page', text: 'Customers reach you from a single link.' },
  },
}

/**
 * The order here is the order on screen and decides which open step comes next.
 */
const STEPS: Pick<SetupStep, 'key' | 'href'>[] = [
  { key: 'businessName', href: '/onboarding' },
  { key: 'connected', href: '/connect' },
  { key: 'firstPost', href: '/create' },
  { key: 'scheduled', href: '/calendar' },
  { key: 'bioOn', href: '/settings#bio' },
]

/**
 * With only connected true, all five rows come back and just the second has done set.
 */
export function setupSteps(progress: SetupProgress): SetupStep[] {
  return STEPS.map(({ key, href }) => ({ key, href, ...STEP_TEXTS.tr[key], done: progress[key] }))
}

/** What only the shop's owner may do. */
const OWNERS_STEPS: readonly SetupStepKey[] = ['businessName', 'connected', 'bioOn']

/**
 * Lets firstPost and scheduled through.
 */
export const isMembersStep = ({ key }: SetupStep) => !OWNERS_STEPS.includes(key)

/**
 * Either flag alone ends the newcomer state; the other three are not looked at.
 */
export const isNewUser = ({ connected, firstPost }: SetupProgress) => !connected && !firstPost
