import { useNavigate } from '@tanstack/react-router'
import { ArrowRight, Globe, Sparkles } from 'lucide-react'
import { useEffect, useRef, useState } from 'react'
import { openConnectStart } from '#connections/start-connecting.ts'
import { useChange } from '#core/data/use-change.ts'
import { FailureLine } from '#core/errors/FailureLine.tsx'
import { useTyped } from '#core/typed/typed-store.ts'
import { Button } from '#core/ui/Button.tsx'
import { Progress } from '#core/ui/status/Progress.tsx'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { BrandWordmark } from '#site/brand/BrandWordmark.tsx'
import { NO_ANSWERS, type OnboardingProfile } from './onboarding.ts'
import { recordOnboardingOpened } from './operations.ts'
import { onboardingMutation } from './queries.ts'
import { BusinessStep, SocialStep, StoreStep } from './WizardSteps.tsx'

const STEPS = {
  1: {
    name: 'İş Profili',
    title: 'İşletmenizi Tanımlayın',
    lead: 'Pelora yapay zekâsı paylaşımlarınızı ve açıklamalarınızı işletmenizin tarzına göre hazırlasın.',
  },
  2: {
    name: 'Sosyal Medya',
    title: 'Sosyal Medya Hesabınızı Bağlayın',
    lead: 'Tek tıkla Instagram Business ve Facebook Sayfanızı bağlayarak gönderilerinizi otomatik paylaşın.',
  },
  3: {
    name: 'Katalog & Mağaza',
    title: 'E-Ticaret & Katalog Entegrasyonu',
    lead: 'Ürünlerinizi otomatik çekmek için mağazanızı veya ürün XML beslemenizi ekleyebilirsiniz (İsteğe bağlı).',
  },
}

type Step = keyof typeof STEPS

/** Turkish only. Both ways out save first, and a save that fails leaves everything where it is. */
export function OnboardingWizard() {
  const navigate = useNavigate()
  const heading = useRef<HTMLHeadingElement>(null)
  const [step, setStep] = useState<Step>(1)
  const [answers, setAnswers] = useTyped('onboarding', NO_ANSWERS)
  const { send, isPending, error, reset } = useChange(onboardingMutation(), { quiet: true })
  const { name, title, lead } = STEPS[step]

  useEffect(() => void recordOnboardingOpened().catch(() => {}), [])

  const change = (changes: Partial<OnboardingProfile>) => setAnswers((before) => ({ ...before, ...changes }))
  const connect = () => send(answers, () => void openConnectStart('instagram'))
  const finish = () =>
    send(answers, () => {
      setAnswers(NO_ANSWERS)
      void navigate({ to: '/create' })
    })

  function goTo(next: Step) {
    reset()
    setStep(next)
    heading.current?.focus()
  }

  return (
    <main lang="tr" className="min-h-dvh overflow-x-clip">
      <div className="mx-auto max-w-xl px-edge pb-12">
        <div className="field pt-4 pb-6">
          <BrandWordmark />
          <p className="mt-6 mb-2 flex flex-wrap justify-between gap-x-4 text-small font-semibold">
            <span>Adım {step} / 3</span> <span>{name}</span>
          </p>
          <Progress label="Kurulum" value={step} max={3} />
          <h1 ref={heading} tabIndex={-1} className="mt-6 scroll-mt-40 text-decision outline-none">
            {title}
          </h1>
          <p className="mt-2">{lead}</p>
        </div>
        <div className="grid grid-cols-1 gap-4 pt-5">
          {step === 1 && <BusinessStep answers={answers} onChange={change} />}
          {step === 2 && (
            <SocialStep>
              <WorkingButton variant="outline" working={isPending} onClick={connect}>
                <Globe />
                Meta ile 1-Tık Bağlan
              </WorkingButton>
            </SocialStep>
          )}
          {step === 3 && <StoreStep answers={answers} onChange={change} />}
          <FailureLine error={error} fallback="Kaydedilemedi. Yeniden dene." />
          <div className="mt-2 flex flex-wrap gap-3 *:flex-1 *:last:flex-[2_1_12rem]">
            {step > 1 && (
              <Button variant="outline" disabled={isPending} onClick={() => goTo(step === 3 ? 2 : 1)}>
                Geri
              </Button>
            )}
            {step === 1 && (
              <Button onClick={() => goTo(2)}>
                Devam Et
                <ArrowRight />
              </Button>
            )}
            {step === 2 && (
              <Button disabled={isPending} onClick={() => goTo(3)}>
                Şimdilik Atla / İleri
              </Button>
            )}
            {step === 3 && (
              <WorkingButton working={isPending} workingLabel="Kaydediliyor…" onClick={finish}>
                <Sparkles />
                Kurulumu Tamamla
              </WorkingButton>
            )}
          </div>
        </div>
      </div>
    </main>
  )
}
