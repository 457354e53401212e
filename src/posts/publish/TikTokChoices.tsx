/*
 * Draws the part of the form where the person picks who may see the video, which interactions it
 * allows and whether it is commercial, and agrees to the terms. It holds no state: the controls
 * show values from `options` and report changes through `onChange`, so they move only when the
 * caller renders again with new options. What the account forbids comes from `creator` and
 * disables the controls concerned.
 */
import { useId } from 'react'
import { Checkbox } from '#core/ui/form/Checkbox.tsx'
import { Radio } from '#core/ui/form/Radio.tsx'
import { useDictionary } from '#locale/use-dictionary.ts'
import { TIKTOK_PRIVACY_LABEL_KEYS, type TikTokCreator, type TikTokPostOptions } from './tiktok-options.ts'
import { TikTokConsent } from './TikTokConsent.tsx'

interface TikTokChoicesProps {
  creator: TikTokCreator
  options: TikTokPostOptions
  /**
   * Gets just the changed fields, so the caller must merge them over the rest. Toggling the
   * commercial box also sends an empty `commercialType`, so a kind picked earlier does not survive
   * switching off and on.
   */
  onChange: (changes: Partial<TikTokPostOptions>) => void
}

/**
 * `option` is the field that a box sets, `off` the account's flag that disables it.
 */
const INTERACTIONS = [
  { option: 'allowComment', off: 'commentDisabled', label: 'share.tiktokComment' },
  { option: 'allowDuet', off: 'duetDisabled', label: 'share.tiktokDuet' },
  { option: 'allowStitch', off: 'stitchDisabled', label: 'share.tiktokStitch' },
] as const

const COMMERCIAL_TYPES = [
  { type: 'own', label: 'share.tiktokOwnBrand', note: 'share.tiktokPromoNote' },
  { type: 'branded', label: 'share.tiktokBranded', note: 'share.tiktokPaidNote' },
] as const

export function TikTokChoices({ creator, options, onChange }: TikTokChoicesProps) {
  const t = useDictionary()
  // Keeps the two radio groups apart by name; radios that share one would unselect each other.
  const id = useId()
  // Levels closed to the account are still listed, but disabled. With `SELF_ONLY` alone in
  // `privacyOptions` and more levels in `allPrivacyOptions`, the others are greyed out and a note
  // appears below. Without the longer list, none is closed.
  const levels = creator.allPrivacyOptions?.length ? creator.allPrivacyOptions : creator.privacyOptions
  const isClosed = (level: string) => !creator.privacyOptions.includes(level)
  const commercialNote = COMMERCIAL_TYPES.find(({ type }) => type === options.commercialType)?.note

  return (
    <div className="divide-y *:py-2 *:last:pb-0">
      <fieldset>
        <legend className="font-semibold">{t('share.tiktokPrivacy')}</legend>
        {levels.map((level) => (
          <Radio
            key={level}
            name={`${id}-privacy`}
            checked={options.privacy === level}
            disabled={isClosed(level)}
            onChange={() => onChange({ privacy: level })}
          >
            {t(TIKTOK_PRIVACY_LABEL_KEYS[level] ?? 'share.tiktokOnlyMe')}
          </Radio>
        ))}
        {levels.some(isClosed) && <p className="text-small text-soft">{t('share.tiktokUnaudited')}</p>}
      </fieldset>
      <div>
        {INTERACTIONS.map(({ option, off, label }) => (
          <Checkbox
            key={option}
            className="flex-row-reverse justify-between"
            checked={options[option]}
            disabled={creator[off]}
            onChange={(checked) => onChange({ [option]: checked })}
          >
            {t(label)}
          </Checkbox>
        ))}
      </div>
      <div>
        <Checkbox
          checked={options.commercial}
          onChange={(commercial) => onChange({ commercial, commercialType: '' })}
        >
          {t('share.tiktokCommercial')}
        </Checkbox>
        {options.commercial && (
          <div role="radiogroup" aria-label={t('share.tiktokCommercial')} className="pl-9">
            {COMMERCIAL_TYPES.map(({ type, label }) => (
              <Radio
                key={type}
                name={`${id}-commercial`}
                checked={options.commercialType === type}
                onChange={() => onChange({ commercialType: type })}
              >
                {t(label)}
              </Radio>
            ))}
            {commercialNote && <p className="text-small text-soft">{t(commercialNote)}</p>}
          </div>
        )}
        <Checkbox checked={options.musicConsent} onChange={(musicConsent) => onChange({ musicConsent })}>
          <TikTokConsent branded={options.commercialType === 'branded'} />
        </Checkbox>
      </div>
    </div>
  )
}
