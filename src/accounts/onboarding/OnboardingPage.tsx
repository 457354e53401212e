/*
 * Decides who gets the setup wizard. A user without the right to manage sees a page saying that
 * the owner does the setup, with links to preparing a post and to the Today screen; otherwise the
 * wizard opens. The wizard and its hooks are not mounted for such a member, so no onboarding visit
 * is recorded for them.
 */
import { Link } from '@tanstack/react-router'
import { defineTexts } from '#core/config/locale.ts'
import { useDesk } from '#core/desk/use-desk.ts'
import { useRight } from '#core/session/use-right.ts'
import { Button } from '#core/ui/Button.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { BrandWordmark } from '#site/brand/BrandWordmark.tsx'
import { OnboardingWizard } from './OnboardingWizard.tsx'

/**
 * Wording for the member's page only; the wizard keeps its own.
 */
const TEXTS = defineTexts({
  tr: {
    title: 'Kurulumu işletme sahibi yapar',
    lead: 'İşletme bilgilerini ve hesapları o ekler. Sen gönderi hazırlamaya başlayabilirsin.',
    create: 'Gönderi hazırla',
    today: 'Bugün ekranına dön',
  },
  en: {
    title: 'The owner sets up the business',
    lead: 'They add its details and accounts. You can start preparing posts.',
    create: 'Prepare a post',
    today: 'Back to Today',
  },
})

export function OnboardingPage() {
  // Compares with 'no' on purpose: whatever else useRight answers leads to the wizard, so only a
  // definite refusal shows the other page.
  return useRight('manage') === 'no' ? <OwnersWork /> : <OnboardingWizard />
}

/** For a member, whose answers would be refused. */
function OwnersWork() {
  const texts = useTexts(TEXTS)
  return (
    <main className="min-h-dvh overflow-x-clip">
      <div className="mx-auto max-w-xl px-edge pb-12">
        <div className="field pt-4 pb-6">
          <BrandWordmark desk={useDesk()} />
          <h1 className="mt-6 text-decision">{texts.title}</h1>
          <p className="mt-2">{texts.lead}</p>
        </div>
        <div className="flex flex-wrap gap-3 pt-5 *:flex-auto">
          <Button asChild>
            <Link to="/create">{texts.create}</Link>
          </Button>
          <Button asChild variant="outline">
            <Link to="/bugun">{texts.today}</Link>
          </Button>
        </div>
      </div>
    </main>
  )
}
