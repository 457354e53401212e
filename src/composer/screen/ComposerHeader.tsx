/*
 * Draws the top of the create screen from the shared draft: where the draft came from, what it is
 * for and when it is wished. It writes to the draft in one case, when the weather note is closed.
 */
import { useQuery } from '@tanstack/react-query'
import { profileQuery } from '#business/queries.ts'
import { changeDraft, useWordlessDraft } from '#composer/draft/draft-store.ts'
import { wishedTime } from '#composer/draft/draft.ts'
import { UnfinishedPost } from '#composer/unfinished/UnfinishedPost.tsx'
import { defineTexts } from '#core/config/locale.ts'
import { Loaded } from '#core/data/Loaded.tsx'
import { Button } from '#core/ui/Button.tsx'
import { PageHeader } from '#core/ui/page/PageHeader.tsx'
import { Notice } from '#core/ui/status/Notice.tsx'
import { formatDayTime } from '#locale/dates.ts'
import { useLocale, useTexts } from '#locale/use-locale.ts'
import { usePostWords } from '#locale/use-post-words.ts'
import { NOT_SCHEDULED } from '#posts/post-status.ts'

const TEXTS = defineTexts({
  tr: {
    fromWeather: 'Hava durumu kampanyasından aktarıldı',
    close: 'Kapat',
    occasion: 'Gün',
    noProfile: 'İşletme bilgileri yüklenemedi.',
  },
  en: {
    fromWeather: 'Brought over from the weather campaign',
    close: 'Close',
    occasion: 'For',
    noProfile: "Your business details couldn't be loaded.",
  },
})

export function ComposerHeader() {
  // The page title and intro come from the shared post words, the remaining texts from `TEXTS`
  // above.
  const t = usePostWords()
  const texts = useTexts(TEXTS)
  const draft = useWordlessDraft()
  // The note's flag is part of the draft, not state of this component, so a closed note stays
  // closed when the header is mounted again with the same draft.
  const { fromWeatherCampaign, occasion } = draft
  const { locale } = useLocale()
  // Shown only beside an occasion: a draft with a time but no occasion shows neither. The time is
  // followed by the `NOT_SCHEDULED` words, so a wish is not taken for a planned post.
  const time = wishedTime(draft)
  // `Loaded` gets this query and a failure text but no content, so nothing of the profile itself
  // is drawn here.
  const profile = useQuery(profileQuery())

  return (
    <div className="mb-2 grid grid-cols-1 gap-2">
      <UnfinishedPost />
      {fromWeatherCampaign && (
        <Notice
          tone="turn"
          icon={<span aria-hidden>🌤️</span>}
          className="py-1"
          action={
            <Button variant="ghost" size="sm" onClick={() => changeDraft({ fromWeatherCampaign: false })}>
              {texts.close}
            </Button>
          }
        >
          {texts.fromWeather}
        </Notice>
      )}
      <PageHeader
        title={t('share.title')}
        sub={t('share.intro')}
        className="mb-0 *:flex *:flex-wrap *:items-baseline *:gap-x-5"
      />
      {occasion && (
        <p className="text-small">
          {texts.occasion}: <b>{occasion}</b>
          {time && ` · ${formatDayTime(time, locale)} · ${NOT_SCHEDULED[locale]}`}
        </p>
      )}
      <Loaded query={profile} failed={texts.noProfile} />
    </div>
  )
}
