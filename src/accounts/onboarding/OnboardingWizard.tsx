/*
 * Leads an owner through three setup steps: the business, the social accounts and the store. The
 * wizard holds the current step, the form and the saving, while the step components only draw
 * fields and report changes. Steps 1 and 3 send the form's edits and move on when the save is
 * done; step 2 saves nothing, as connecting goes through startPlatformConnect. After the third
 * step the stored step is forgotten and the user lands on the page for creating a post.
 */
import { useNavigate } from '@tanstack/react-router'
import { ArrowRight, Globe, Sparkles } from 'lucide-react'
import { useEffect, useRef } from 'react'
import { startPlatformConnect } from '#connections/start-connecting.ts'
import { DESK_NAMES } from '#core/config/desk.ts'
import { defineTexts } from '#core/config/locale.ts'
import { useChange } from '#core/data/use-change.ts'
import { useDesk } from '#core/desk/use-desk.ts'
import { FailureLine } from '#core/errors/FailureLine.tsx'
import { SAVE_FAILED } from '#core/errors/save-failed.ts'
import { useTyped } from '#core/typed/typed-store.ts'
import { Button } from '#core/ui/Button.tsx'
import { Progress } from '#core/ui/status/Progress.tsx'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { BrandWordmark } from '#site/brand/BrandWordmark.tsx'
import { recordOnboardingOpened } from './operations.ts'
import { onboardingMutation } from './queries.ts'
import { useOnboardingForm } from './use-onboarding-form.ts'
import { BusinessStep, SocialStep, StoreStep } from './WizardSteps.tsx'

/**
 * The {site} mark is replaced by the desk's name when the lead is drawn. Only the first step's
 * leads contain it; the others pass through unchanged.
 */
const TEXTS = defineTexts({
  tr: {
    steps: {
      1: {
        name: 'İş Profili',
        title: 'İşletmenizi Tanımlayın',
        lead: '{site} yapay zekâsı paylaşımlarınızı ve açıklamalarınızı işletmenizin tarzına göre hazırlasın.',
      },
      2: {
        name: 'Sosyal Medya',
        title: 'Sosyal Medya Hesabınızı Bağlayın',
        lead: 'Tek tıkla Instagram Business ve Facebook Sayfanızı bağlayarak gönderilerinizi otomatik paylaşın.',
      },
      3: {
        name: 'Katalog & Mağaza',
        title: 'E-Ticaret & Katalog Entegrasyonu',
        lead: 'Ürünleriniz mağazanızdan veya XML beslemenizden gelecekse burada belirtin (İsteğe bağlı).',
      },
    },
    step: 'Adım',
    setup: 'Kurulum',
    connect: 'Meta ile 1-Tık Bağlan',
    back: 'Geri',
    next: 'Devam Et',
    skip: 'Şimdilik Atla / İleri',
    finish: 'Kurulumu Tamamla',
    saving: 'Kaydediliyor…',
  },
  en: {
    steps: {
      1: {
        name: 'Business',
        title: 'Tell us about your business',
        lead: '{site}’s AI writes your posts and captions to suit it.',
      },
      2: {
        name: 'Social media',
        title: 'Connect your social media',
        lead: 'Connect Instagram Business and your Facebook Page in one tap, and share straight from here.',
      },
      3: {
        name: 'Store',
        title: 'Your online store',
        lead: 'Tell us if your products should come from a store or its XML feed (optional).',
      },
    },
    step: 'Step',
    setup: 'Setup',
    connect: 'Connect with Meta',
    back: 'Back',
    next: 'Continue',
    skip: 'Skip for now',
    finish: 'Finish setup',
    saving: 'Saving…',
  },
})

/**
 * The union 1 | 2 | 3, taken from the keys of the texts. The total of 3 in the counter and in the
 * progress bar is written out separately, so another step means changing those and the buttons as
 * well.
 */
type Step = keyof typeof TEXTS.tr.steps

/** The first step is saved before the second one offers to leave for Meta; a save that fails leaves everything where it is. */
export function OnboardingWizard() {
  const navigate = useNavigate()
  const desk = useDesk()
  const texts = useTexts(TEXTS)
  // Lets goTo move the focus to the title of the step that was entered.
  const heading = useRef<HTMLHeadingElement>(null)
  // The step is kept in the typed store under this key and starts at 1, so it is not tied to this
  // component's own state.
  const [step, setStep, forgetStep] = useTyped<Step>('onboarding-step', 1)
  const { form, isLoaded } = useOnboardingForm()
  // Forgets the edits that were sent and not those of the moment, since the fields can still be
  // changed while the request runs. A failure is shown by the FailureLine above the buttons.
  const saving = useChange(onboardingMutation(), { quiet: true, onDone: (_, sent) => form.forget(sent) })
  const { name, title, lead } = texts.steps[step]

  // Runs on mount only. The catch keeps a failed record from disturbing the setup, and void keeps
  // the promise from being returned to React, which expects a cleanup function or nothing.
  useEffect(() => void recordOnboardingOpened().catch(() => {}), [])

  // Clears the last save's error first, or it would still be shown under the next step. The
  // heading is the same element in every step, so it can take the focus before its new text is
  // drawn; its tabIndex of -1 allows that without adding a tab stop. The focus has to move because
  // the pressed button may disappear with its step.
  function goTo(next: Step) {
    saving.reset()
    setStep(next)
    heading.current?.focus()
  }

  // Handed to the save of step 3 as its follow-up, so it must not run on a failed save: the user
  // would leave and the step would be lost.
  function finish() {
    forgetStep(step)
    void navigate({ to: '/create' })
  }

  // Spread into the save buttons of steps 1 and 3, which both show the one mutation's progress.
  const working = { working: saving.isPending, workingLabel: texts.saving }

  // The useTexts call in the FailureLine's props is a hook. It must stay outside the step
  // conditions, or the order of hooks would change from step to step.
  return (
    <main className="min-h-dvh overflow-x-clip">
      <div className="mx-auto max-w-xl px-edge pb-12">
        <div className="field pt-4 pb-6">
          <BrandWordmark desk={desk} />
          <p className="mt-6 mb-2 flex flex-wrap justify-between gap-x-4 text-small font-semibold">
            <span>
              {texts.step} {step} / 3
            </span>{' '}
            <span>{name}</span>
          </p>
          <Progress label={texts.setup} value={step} max={3} />
          <h1 ref={heading} tabIndex={-1} className="mt-6 scroll-mt-40 text-decision outline-none">
            {title}
          </h1>
          <p className="mt-2">{lead.replace('{site}', DESK_NAMES[desk])}</p>
        </div>
        <div className="grid grid-cols-1 gap-4 pt-5">
          {step === 1 && <BusinessStep form={form} isLoaded={isLoaded} />}
          {step === 2 && (
            <SocialStep>
              <Button variant="outline" onClick={() => startPlatformConnect('instagram')}>
                <Globe />
                {texts.connect}
              </Button>
            </SocialStep>
          )}
          {step === 3 && <StoreStep form={form} />}
          <FailureLine error={saving.error} fallback={useTexts(SAVE_FAILED)} />
          <div className="mt-2 flex flex-wrap gap-3 *:flex-1 *:last:flex-[2_1_12rem]">
            {step > 1 && (
              <Button variant="outline" disabled={saving.isPending} onClick={() => goTo(step === 3 ? 2 : 1)}>
                {texts.back}
              </Button>
            )}
            {step === 1 && (
              <WorkingButton {...working} onClick={() => saving.send(form.edits, () => goTo(2))}>
                {texts.next}
                <ArrowRight />
              </WorkingButton>
            )}
            {step === 2 && <Button onClick={() => goTo(3)}>{texts.skip}</Button>}
            {step === 3 && (
              <WorkingButton {...working} onClick={() => saving.send(form.edits, finish)}>
                <Sparkles />
                {texts.finish}
              </WorkingButton>
            )}
          </div>
        </div>
      </div>
    </main>
  )
}
