/*
 * Shows today's signals with a suggestion, and offers to turn them into a post draft or, where ads
 * are available, an ad draft. A post draft leaves the user on the page with a toast that leads to
 * the drafts, while an ad draft sends the browser to the address in the answer. The findings are
 * in Turkish; only the buttons follow the user's language.
 */
import { useQuery } from '@tanstack/react-query'
import { useNavigate } from '@tanstack/react-router'
import { defineTexts } from '#core/config/locale.ts'
import { safeHref } from '#core/config/safe-href.ts'
import { useChange } from '#core/data/use-change.ts'
import { toast } from '#core/ui/overlay/toast.ts'
import { ownDirection } from '#core/ui/own-direction.tsx'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { useToday } from '#locale/clock.ts'
import { useLocale } from '#locale/use-locale.ts'
import { radarAdDraftMutation, radarCardQuery, radarPostDraftMutation } from './queries.ts'

const BUTTONS = defineTexts({
  tr: { post: 'Paylaşım taslağı', ad: 'Reklam taslağı', open: 'Taslakları aç' },
  en: { post: 'Post draft', ad: 'Ad draft', open: 'Open drafts' },
})

/**
 * Serves two cases: the request failed, or it answered with an address that cannot be opened.
 */
const AD_FAILED = 'Reklam taslağı açılamadı.'

/**
 * The address comes from the answer, so it goes through `safeHref` before the browser follows it.
 * When that gives nothing, the user stays here and sees the error.
 */
function openAdDraft({ url }: { url: string }): void {
  const address = safeHref(url)
  if (address) location.assign(address)
  else toast.error(AD_FAILED)
}

/** It claims nothing, so it stays away when it cannot be read. */
export function RadarSignalsCard() {
  // The query depends on the day, so a new day asks for new signals.
  const radar = useQuery(radarCardQuery(useToday())).data
  const navigate = useNavigate()
  const { locale } = useLocale()
  const buttons = BUTTONS[locale]
  // `void` drops the promise of the navigation, as the toast's action does not wait for it.
  const openDrafts = () => void navigate({ to: '/posts', search: { filtre: 'drafts' } })
  const post = useChange(radarPostDraftMutation(), {
    onDone: () =>
      toast.success('Paylaşım taslağı hazır.', { action: { label: buttons.open, onClick: openDrafts } }),
    fallback: 'Taslak yazılamadı.',
  })
  // Has no `onDone`: the button passes `openAdDraft` with the send itself, and the undefined
  // before it stands for the input that this mutation does not need.
  const ad = useChange(radarAdDraftMutation(), { fallback: AD_FAILED })
  // Hides the card while it loads, when there is no data and when the radar is switched off. It
  // has to stay below the hooks, which must run on every render.
  if (!radar?.enabled) return null
  const { signals, suggestion, nextUpdateLabel, ads } = radar

  return (
    <div lang="tr" className="grid grid-cols-1 gap-2 border-b py-3 text-small">
      <h3 className="text-name">Bugünün sinyalleri</h3>
      {signals.length === 0 && <p className="text-soft">Bugün için sinyal yok.</p>}
      {signals.map(({ kind, day, title, source, detail }) => (
        <p key={`${kind}/${day}/${title}`}>
          <b translate={kind === 'low-stock' ? 'no' : undefined} className="block font-semibold">
            {ownDirection(title)}
          </b>
          <span className="text-smallest text-soft">{detail ? `${source} · ${detail}` : source}</span>
        </p>
      ))}
      {suggestion && <p>{suggestion}</p>}
      {nextUpdateLabel && <p className="text-smallest text-soft">{nextUpdateLabel}</p>}
      {signals.length > 0 && (
        <div lang={locale} className="tools gap-x-4">
          <WorkingButton variant="outline" size="sm" working={post.isPending} onClick={() => post.send()}>
            {buttons.post}
          </WorkingButton>
          {ads && (
            <WorkingButton
              variant="ghost"
              size="sm"
              working={ad.isPending}
              onClick={() => ad.send(undefined, openAdDraft)}
            >
              {buttons.ad}
            </WorkingButton>
          )}
        </div>
      )}
    </div>
  )
}
