/*
 * Offers to turn a post that does well into a paid campaign, and shows the campaign once it
 * exists. `BoostOffer` starts with the post's figures, the `Verdict` on them and the buttons, of
 * which the start button needs an eligible analysis. When the campaign is created, `handOver`
 * tries to leave for its address, and the answer replaces the offer with `CampaignReady`. That
 * view carries the link itself, for when the page did not leave.
 */
import { ArrowUpRight, Lock } from 'lucide-react'
import type { ReactNode } from 'react'
import { takeFocus } from '#core/browser/take-focus.ts'
import { ADS_HANDOFF_PATH } from '#core/config/family-links.ts'
import { defineTexts } from '#core/config/locale.ts'
import { safeHref } from '#core/config/safe-href.ts'
import { useChange } from '#core/data/use-change.ts'
import { FailureLine } from '#core/errors/FailureLine.tsx'
import { Button } from '#core/ui/Button.tsx'
import { DialogFoot } from '#core/ui/overlay/Dialog.tsx'
import { ValueList, ValueRow } from '#core/ui/page/ValueList.tsx'
import { Notice } from '#core/ui/status/Notice.tsx'
import { State } from '#core/ui/status/State.tsx'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { useLocale, useTexts } from '#locale/use-locale.ts'
import { BOOST_BUDGET_TL, type BoostAnalysis, type BoostCampaignResult, rateText } from './boost.ts'
import { boostCampaignMutation } from './queries.ts'

/**
 * The amount of 150 and the 20 percent rule are written into these sentences, while the budget
 * sent and the eligibility come from the analysis and `BOOST_BUDGET_TL`. Changing either means
 * changing both languages here as well.
 */
const TEXTS = defineTexts({
  tr: {
    // The rates arrive as finished text, but `above` is a bare whole number: Turkish puts the
    // percent sign before it, English after it.
    above: (rate: string, baseline: string, above: number) =>
      `Bu gönderinin etkileşimi (${rate}), hesap ortalamanızın (${baseline}) %${above} üzerinde seyrediyor.`,
    budget: 'Önerilen Bütçe:',
    amount: '150 TL',
    status: 'Varsayılan Durum:',
    paused: 'PAUSED (Duraklatılmış)',
    safety: 'Güvenlik:',
    promise:
      'Kampanya asla doğrudan harcama başlatmaz. Sonvel panelinde kampanya detaylarını görmeden aktifleşmez.',
    noData: 'Veri henüz yok',
    average: (baseline: string) =>
      `Hesap ortalaması: ${baseline}. Smart Boost için organik etkileşimin hesap ortalamasının en az %20 üzerine çıkması önerilir.`,
    noAverage: 'Meta Graph API üzerinden organik gönderi etkileşim ve erişim verileri henüz alınmadı.',
    rule: "Smart Boost (Organikten Reklama): Etkileşim baseline'ın %20 üstündeyse 150 TL ile PAUSED reklam hazırla.",
    start: 'Sonvel ile 150 TL Boost Başlat (PAUSED)',
    starting: 'Hazırlanıyor…',
    failed: 'Kampanya oluşturulamadı.',
    review: 'Sonvel Panelinde İncele',
    ready: 'Kampanya Hazırlandı!',
    state: 'Durum: PAUSED (Harcama başlamaz)',
    open: "Sonvel'de aç",
    close: 'Kapat',
  },
  en: {
    above: (rate, baseline, above) =>
      `This post's engagement (${rate}) is ${above}% above your account average (${baseline}).`,
    budget: 'Suggested budget:',
    amount: '₺150',
    status: 'Default status:',
    paused: 'PAUSED',
    safety: 'Safety:',
    promise:
      'The campaign never starts spending on its own. It does not go live until you have reviewed it in the Sonvel panel.',
    noData: 'No data yet',
    average: (baseline) =>
      `Account average: ${baseline}. Smart Boost is recommended when organic engagement is at least 20% above your account average.`,
    noAverage: 'Organic engagement and reach data has not come in from the Meta Graph API yet.',
    rule: 'Smart Boost (organic to ad): If engagement is 20% above your baseline, prepare a PAUSED ₺150 ad.',
    start: 'Start a ₺150 boost with Sonvel (PAUSED)',
    starting: 'Preparing…',
    failed: 'Could not create the campaign.',
    review: 'Review in the Sonvel panel',
    ready: 'Campaign ready',
    state: 'Status: PAUSED (no spend starts)',
    open: 'Open in Sonvel',
    close: 'Close',
  },
})

interface BoostOfferProps {
  postId: string
  analysis: BoostAnalysis
  onClose: () => void
  /** The post's figures. They make way for the campaign once it is ready. */
  children: ReactNode
}

/**
 * Leaves the page only for an address that passes `safeHref` and comes out as https. Otherwise it
 * does nothing and raises no error, and the person goes on from `CampaignReady`.
 */
function handOver({ handoffUrl }: BoostCampaignResult): void {
  if (safeHref(handoffUrl)?.startsWith('https://')) location.assign(handoffUrl)
}

export function BoostOffer({ postId, analysis, onClose, children }: BoostOfferProps) {
  const texts = useTexts(TEXTS)
  const campaign = useChange(boostCampaignMutation(postId), { inForm: texts.failed })
  // The answer replaces everything, `children` included. This return has to stay below the hooks,
  // and a new hook belongs above it, because React needs the same hooks on every render.
  if (campaign.answer) return <CampaignReady campaign={campaign.answer} onClose={onClose} />

  // The review link needs no campaign: it hands the post and the standard budget over in the
  // address, and is there for posts that are not eligible too. `URLSearchParams` escapes the id,
  // so "a&b" can't break the query.
  const query = new URLSearchParams({ boostPostId: postId, budget: String(BOOST_BUDGET_TL) })
  // When sending, `||` makes a suggested budget of 0 fall back to the standard one, just like a
  // missing one. The button follows `campaign.isPending`, and a failure appears above it while the
  // offer stays open for another try.
  return (
    <>
      {children}
      <Verdict analysis={analysis} />
      <p className="text-smallest text-soft">{texts.rule}</p>
      <DialogFoot>
        <FailureLine error={campaign.error} fallback={texts.failed} />
        <div className="grid gap-2.5">
          {analysis.eligible && (
            <WorkingButton
              working={campaign.isPending}
              workingLabel={texts.starting}
              onClick={() => campaign.send(analysis.suggestedBudget || BOOST_BUDGET_TL, handOver)}
            >
              {texts.start}
            </WorkingButton>
          )}
          <Button asChild variant="outline">
            <a href={`${ADS_HANDOFF_PATH}?${query}`}>{texts.review}</a>
          </Button>
        </div>
      </DialogFoot>
    </>
  )
}

/**
 * Explains the analysis in one of two ways: for an eligible post, how far it is above the average
 * and what a campaign would be; for others, the average to beat.
 */
function Verdict({ analysis }: { analysis: BoostAnalysis }) {
  const { locale } = useLocale()
  const texts = useTexts(TEXTS)
  const baseline = rateText(analysis.baselineEngagementRate, locale)
  // An empty recommendation counts as none, so the heading then says that there is no data yet.
  const heading = <h3 className="font-sans font-semibold">{analysis.recommendationCopy || texts.noData}</h3>
  // A baseline of 0 means that there is no average to quote, so the text says that figures are
  // still to come instead of naming a rate of zero.
  if (!analysis.eligible) {
    return (
      <div>
        {heading}
        <p className="text-small text-soft">
          {analysis.baselineEngagementRate > 0 ? texts.average(baseline) : texts.noAverage}
        </p>
      </div>
    )
  }

  // The ratio becomes a whole percentage above the average: 1.35 gives 35. Rounding also clears
  // floating-point remains, as 1.2 would otherwise give 19.999… instead of 20. A ratio below 1
  // would turn negative, so this belongs after the check for eligibility.
  const above = Math.round((analysis.ratioVsBaseline - 1) * 100)
  return (
    <div className="grid gap-1.5">
      {heading}
      <p className="text-small">
        {texts.above(rateText(analysis.postEngagementRate, locale), baseline, above)}
      </p>
      <ValueList>
        <ValueRow label={texts.budget}>{texts.amount}</ValueRow>
        <ValueRow label={texts.status}>{texts.paused}</ValueRow>
      </ValueList>
      <p className="text-smallest text-soft">
        <Lock className="inline size-3.5 align-[-2px]" /> <b>{texts.safety}</b> {texts.promise}
      </p>
    </div>
  )
}

function CampaignReady({ campaign, onClose }: { campaign: BoostCampaignResult; onClose: () => void }) {
  const texts = useTexts(TEXTS)
  // If `safeHref` gives nothing back, the link is left out and only the close button remains.
  const href = safeHref(campaign.handoffUrl)
  // The start button that was pressed is gone by now, so `takeFocus` receives the new link as it
  // mounts; keyboard users would otherwise lose their place.
  return (
    <>
      <Notice role="status" tone="done" title={texts.ready}>
        <p className="mb-2">{campaign.message}</p>
        <State tone="idle">{texts.state}</State>
      </Notice>
      <DialogFoot>
        <Button variant="outline" onClick={onClose}>
          {texts.close}
        </Button>
        {href && (
          <Button asChild>
            <a href={href} ref={takeFocus}>
              {texts.open} <ArrowUpRight />
            </a>
          </Button>
        )}
      </DialogFoot>
    </>
  )
}
