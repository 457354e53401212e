/*
 * Shows a post's figures in a dialog and, beneath them, an offer to boost it. Two queries run one
 * after the other: the post's metrics load first, and only then does Analysis mount and send those
 * metrics off for the boost analysis. Each stage has its own Loaded wrapper, with the same waiting
 * line and failure text. Tiles joins both answers, taking the counts from the metrics and the rate
 * from the analysis. The post's id and the close handler travel through to BoostOffer.
 */
import { useQuery } from '@tanstack/react-query'
import { defineTexts } from '#core/config/locale.ts'
import { Loaded } from '#core/data/Loaded.tsx'
import { LOAD_FAILED } from '#core/errors/load-failed.ts'
import { FigureTile, FigureTiles } from '#core/ui/figures/FigureTile.tsx'
import { Dialog } from '#core/ui/overlay/Dialog.tsx'
import { Notice } from '#core/ui/status/Notice.tsx'
import { Spinner } from '#core/ui/status/Spinner.tsx'
import { langOf } from '#locale/letters.ts'
import { formatCount } from '#locale/numbers.ts'
import { useLocale, useTexts } from '#locale/use-locale.ts'
import { engagementOf } from '#posts/profile-insights.ts'
import { type BoostAnalysis, boostQuestionOf, type PostRealMetrics, rateText } from './boost.ts'
import { BoostOffer } from './BoostOffer.tsx'
import { boostAnalysisQuery, postMetricsQuery } from './queries.ts'

const MISSING = '—'

const TEXTS = defineTexts({
  tr: {
    title: 'Gönderi İstatistiği & Smart Boost',
    description: 'Organik gönderi performansı ve reklam boost analizi',
    // The notice arrives as a Turkish sentence, so Turkish readers see it unchanged. The English
    // entry ignores it and gives a fixed sentence, since the original would be in the wrong
    // language.
    notice: (sentence: string) => sentence,
    analysing: 'Etkileşim analizi yapılıyor…',
    failed: LOAD_FAILED.tr,
    views: 'İzlenme',
    reach: 'Erişim',
    engagement: 'Etkileşim',
    rate: 'Oran',
  },
  en: {
    title: 'Post stats & Smart Boost',
    description: 'Organic post performance and ad boost analysis',
    notice: () => 'Threads does not give stats to this app; see the numbers in the Threads app.',
    analysing: 'Analysing engagement…',
    failed: LOAD_FAILED.en,
    views: 'Views',
    reach: 'Reach',
    engagement: 'Engagement',
    rate: 'Rate',
  },
})

interface SmartBoostModalProps {
  /** A post's id, or the `ig_` id of what only Instagram has. */
  postId: string
  postCaption?: string
  onClose: () => void
}

export function SmartBoostModal(props: SmartBoostModalProps) {
  const texts = useTexts(TEXTS)
  const figures = useQuery(postMetricsQuery(props.postId))
  return (
    <Dialog
      title={texts.title}
      description={<span className="text-small text-soft">{texts.description}</span>}
      className="md:max-w-lg"
      onClose={props.onClose}
    >
      <Loaded query={figures} failed={texts.failed} waiting={<Analysing />}>
        {(data) => <Analysis {...props} figures={data} />}
      </Loaded>
    </Dialog>
  )
}

function Analysing() {
  return (
    <p className="flex min-h-48 items-center justify-center gap-2 text-soft">
      <Spinner /> {useTexts(TEXTS).analysing}
    </p>
  )
}

function Analysis({
  figures,
  postId,
  postCaption,
  onClose,
}: SmartBoostModalProps & { figures: PostRealMetrics }) {
  const texts = useTexts(TEXTS)
  // Safe to call without a guard, as this component renders only once the figures are there.
  // boostQuestionOf drops views and every null: likes 10, reach null and a baseline of 0.02 ask
  // with likes 10 and baseline 0.02, and no reach at all.
  const query = useQuery(boostAnalysisQuery(boostQuestionOf(figures)))
  return (
    <>
      {figures.notice && <Notice>{texts.notice(figures.notice)}</Notice>}
      <Loaded query={query} failed={texts.failed} waiting={<Analysing />}>
        {(analysis) => (
          <BoostOffer postId={postId} analysis={analysis} onClose={onClose}>
            {postCaption && (
              <p
                translate="no"
                lang={langOf(postCaption)}
                className="line-clamp-2 text-small wrap-anywhere text-soft italic"
              >
                “{postCaption}”
              </p>
            )}
            <Tiles metrics={figures.metrics} analysis={analysis} />
          </BoostOffer>
        )}
      </Loaded>
    </>
  )
}

function Tiles({ metrics, analysis }: Pick<PostRealMetrics, 'metrics'> & { analysis: BoostAnalysis }) {
  const { locale } = useLocale()
  const texts = useTexts(TEXTS)
  const { views, reach, likes, comments } = metrics
  // A fraction, where 0 means not known. So 0.034 shows as "3.4%" in English and "%3.4" in
  // Turkish, while 0 shows the dash.
  const rate = analysis.postEngagementRate
  // Null becomes the dash, but a 0 is still printed as a number. Reach is the exception: it is
  // passed as `reach || null`, so a reach of 0 shows the dash too. Engagement gets the dash only
  // when likes and comments are both null; if one of them is known, engagementOf works out the
  // figure.
  const count = (value: number | null) => (value === null ? MISSING : formatCount(value, locale))
  return (
    <FigureTiles className="grid-cols-2 border-b pb-4">
      <FigureTile label={texts.views} value={count(views)} />
      <FigureTile label={texts.reach} value={count(reach || null)} />
      <FigureTile
        label={texts.engagement}
        value={count(likes === null && comments === null ? null : engagementOf({ metrics }))}
      />
      <FigureTile label={texts.rate} value={rate > 0 ? rateText(rate, locale) : MISSING} />
    </FigureTiles>
  )
}
