/*
 * Collects the choices for one TikTok video and hands them on when the person posts. The account
 * is fetched first; from it, the stored choices and the video's length, the full options are
 * worked out anew on each render, then validated, and the result decides whether the button works.
 * The choices are local state, so they are gone once the form is unmounted.
 */
import { useQuery } from '@tanstack/react-query'
import { useState } from 'react'
import { Loaded } from '#core/data/Loaded.tsx'
import { DialogFoot } from '#core/ui/overlay/Dialog.tsx'
import { Spinner } from '#core/ui/status/Spinner.tsx'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { useDictionary } from '#locale/use-dictionary.ts'
import { useLocale } from '#locale/use-locale.ts'
import { tiktokCreatorQuery } from './queries.ts'
import {
  buildTikTokOptions,
  NO_TIKTOK_CHOICES,
  tiktokDurationError,
  validateTikTokOptions,
  type TikTokPostOptions,
} from './tiktok-options.ts'
import { TikTokAccount } from './TikTokAccount.tsx'
import { TikTokChoices } from './TikTokChoices.tsx'

export interface TikTokPostFormProps {
  busy: boolean
  videoDurationSec?: number | null
  onPost: (options: TikTokPostOptions) => void
}

const WAITING = (
  <p className="flex items-center gap-2 text-soft">
    <Spinner /> TikTok
  </p>
)

export function TikTokPostForm({ busy, videoDurationSec, onPost }: TikTokPostFormProps) {
  const t = useDictionary()
  const { locale } = useLocale()
  const info = useQuery(tiktokCreatorQuery())
  const [choices, setChoices] = useState(NO_TIKTOK_CHOICES)

  // Stays undefined while loading and after a refusal; options and check are then missing too,
  // which hides the choices and disables the button.
  const creator = info.data?.ok ? info.data.creator : undefined
  const options = creator && buildTikTokOptions(creator, choices, videoDurationSec)
  const check = options && validateTikTokOptions(creator, options)
  const tooLong = tiktokDurationError(videoDurationSec, creator?.maxVideoPostDurationSec, locale)
  // For an answer without a creator: the server's own message, or a general one if that is empty.
  // It is shown ahead of the other two errors.
  const unreachable = info.data && !creator && (info.data.message || t('share.tiktokCreatorMissing'))
  // Held back until a privacy level is chosen; before that, a soft hint asks for one instead of an
  // error.
  const invalid = choices.privacy && check?.ok === false && check.message

  return (
    <div className="grid gap-3">
      <Loaded query={info} failed={t('share.tiktokCreatorMissing')} waiting={WAITING} />
      {options && (
        <>
          <TikTokAccount creator={creator} />
          <TikTokChoices
            creator={creator}
            options={options}
            onChange={(changes) => setChoices({ ...choices, ...changes })}
          />
        </>
      )}
      <DialogFoot>
        <div aria-live="polite" className="text-small">
          <p className="text-bad">{unreachable || tooLong || invalid}</p>
          {creator && !choices.privacy && <p className="text-soft">{t('share.tiktokNeedPrivacy')}</p>}
        </div>
        <WorkingButton working={busy} disabled={!check?.ok} onClick={() => options && onPost(options)}>
          {t('share.tiktokPost')}
        </WorkingButton>
      </DialogFoot>
    </div>
  )
}
