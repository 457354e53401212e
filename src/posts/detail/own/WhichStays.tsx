/*
 * Puts the saved and the own value of one disputed part side by side and hands the answer to
 * onChoose: true keeps the own value, false the saved one. It holds no state of the choice;
 * useDispute waits on the callbacks and takes the dialog away once one of them has answered.
 */
import { defineTexts } from '#core/config/locale.ts'
import { isPlatformId } from '#core/config/platforms.ts'
import { Button } from '#core/ui/Button.tsx'
import { Dialog } from '#core/ui/overlay/Dialog.tsx'
import { formatDateTime } from '#locale/dates.ts'
import { useLocale } from '#locale/use-locale.ts'
import { platformDisplayName } from '#platforms/names.ts'
import { platformsIn } from './own-changes.ts'
import { PART_NAMES } from './part-names.ts'
import type { Dispute } from './use-dispute.ts'

const TEXTS = defineTexts({
  tr: {
    captionOn: (name: string) => `${name} açıklaması`,
    question: (part: string) => `${part}: hangisi kalsın?`,
    why: 'Sen burada değiştirirken başka yerde de değiştirilip kaydedildi.',
    stored: 'Kayıtlı olan',
    mine: 'Seninki',
    keepStored: 'Kayıtlı olan kalsın',
    keepMine: 'Benimki kalsın',
    empty: 'Boş',
  },
  en: {
    captionOn: (name) => `Caption on ${name}`,
    question: (part) => `${part}: which one stays?`,
    why: 'While you changed it here, it was changed and saved elsewhere too.',
    stored: 'The saved one',
    mine: 'Yours',
    keepStored: 'Keep the saved one',
    keepMine: 'Keep mine',
    empty: 'Empty',
  },
})

/** Shows both versions of a part that two sides have changed, and has the person choose. */
export function WhichStays({ part, mine, stored, onChoose, onClose }: Dispute) {
  const { locale } = useLocale()
  const texts = TEXTS[locale]
  // PART_NAMES has no entry for a platform id, since such a part is that platform's caption, so
  // its name is built from the platform's.
  const name = isPlatformId(part) ? texts.captionOn(platformDisplayName(part)) : PART_NAMES[locale][part]

  // Accounts are ids parted by spaces, so "facebook x" becomes two display names with a comma
  // between. An empty time skips the formatting and comes back as it is, which lets the caller
  // show the word for empty.
  function inWords(value: string): string {
    if (part === 'time' && value) return formatDateTime(value, locale)
    return part === 'accounts' ? platformsIn(value).map(platformDisplayName).join(', ') : value
  }

  // The values are the person's own words: translate="no" keeps a browser from translating them,
  // and pre-line keeps the line breaks of a caption.
  return (
    <Dialog
      title={texts.question(name)}
      description={texts.why}
      onClose={onClose}
      foot={
        <>
          <Button variant="outline" onClick={() => onChoose(false)}>
            {texts.keepStored}
          </Button>
          <Button variant="outline" onClick={() => onChoose(true)}>
            {texts.keepMine}
          </Button>
        </>
      }
    >
      <dl className="grid gap-4 md:grid-cols-2">
        {[
          { label: texts.stored, value: stored },
          { label: texts.mine, value: mine },
        ].map(({ label, value }) => (
          <div key={label}>
            <dt className="text-smallest text-soft">{label}</dt>
            <dd translate="no" className="wrap-anywhere whitespace-pre-line">
              {inWords(value) || texts.empty}
            </dd>
          </div>
        ))}
      </dl>
    </Dialog>
  )
}
