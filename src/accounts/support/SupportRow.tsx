/*
 * Draws the settings row for a support request, labelled in the current language, and leaves the
 * press to its caller.
 */
import { defineTexts } from '#core/config/locale.ts'
import { SettingsRow } from '#core/ui/page/SettingsRow.tsx'
import { useTexts } from '#locale/use-locale.ts'

const REQUEST = defineTexts({ tr: 'Destek talebi', en: 'Support request' })

export function SupportRow({ onClick }: { onClick: () => void }) {
  return <SettingsRow label={useTexts(REQUEST)} onClick={onClick} />
}
