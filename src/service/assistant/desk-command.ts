/*
 * Lets the owner of the service switch the ads on or off by writing to the assistant. A message is
 * reduced to plain words and looked up as a whole. A match is answered at once, after the settings
 * file was changed if the owner sent it; anything else gives undefined and is left to the caller.
 */
import { defineTexts, type Locale } from '#core/config/locale.ts'
import { plainLetters } from '#locale/letters.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { updateSettingsFile } from '#service/settings-file.ts'

/** Only a message that is the command and nothing else counts: "reklamları kapatma" must not. */
const ADS_ENABLED_BY = new Map([
  ['reklamlari kapat', false],
  ['turn ads off', false],
  ['turn off ads', false],
  ['reklamlari ac', true],
  ['turn ads on', true],
  ['turn on ads', true],
])

const TEXTS = defineTexts({
  tr: {
    off: 'Reklamlar kapatıldı. Açık sayfalarda on dakika içinde kalkar. Geri almak için “reklamları aç” yaz.',
    on: 'Reklamlar açıldı. Geri almak için “reklamları kapat” yaz.',
    notYours: 'Bu komutu yalnızca hizmetin sahibi verebilir. Hiçbir şey değişmedi.',
  },
  en: {
    off: 'Ads are off. Open pages follow within ten minutes. To undo it, write “turn ads on”.',
    on: 'Ads are on. To undo it, write “turn ads off”.',
    notYours: 'Only the owner of the service can give this command. Nothing has changed.',
  },
})

/** Says what was done; undefined for a message that is no command. */
export function runDeskCommand(actor: Actor, message: string, locale: Locale): string | undefined {
  // “REKLAMLARI KAPAT.” becomes “reklamlari kapat”: each run of blanks, dots and exclamation marks
  // shrinks to one blank, and trim removes the last.
  const adsEnabled = ADS_ENABLED_BY.get(
    plainLetters(message)
      .replace(/[\s.!]+/g, ' ')
      .trim(),
  )
  // Compared with undefined because false is a command too, the one that turns the ads off.
  if (adsEnabled === undefined) return undefined
  if (actor.staffRole !== 'owner') return TEXTS[locale].notYours
  updateSettingsFile({ adsEnabled })
  return TEXTS[locale][adsEnabled ? 'on' : 'off']
}
