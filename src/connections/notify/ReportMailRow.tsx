/*
 * Shows the switch for the report by mail, worded by its stored cadence, and nothing at all until
 * the setting has been read.
 */
import { useQuery } from '@tanstack/react-query'
import { useChange } from '#core/data/use-change.ts'
import { reportMailMutation, reportMailQuery } from './settings-queries.ts'
import { SwitchRow } from './SwitchRow.tsx'

const WEEKLY = { title: 'Haftalık e-posta raporu', hint: 'Her pazartesi Pelora, Ardena ve Sonvel özeti' }
const MONTHLY = { title: 'Aylık kısa e-posta raporu', hint: "Her ayın 1'inde kısa özet" }

export function ReportMailRow() {
  const setting = useQuery(reportMailQuery()).data
  // While a change runs the switch shows `request`, the value just asked for; afterwards it
  // follows the stored setting again.
  const { send, request, isPending } = useChange(reportMailMutation())
  if (!setting) return null

  // These texts exist only in Turkish, so screen readers are told the language.
  return (
    <div lang="tr">
      <SwitchRow
        {...(setting.cadence === 'weekly' ? WEEKLY : MONTHLY)}
        label="E-posta raporu"
        testId="report-mail"
        checked={isPending ? Boolean(request) : setting.on}
        disabled={isPending}
        onChange={send}
      />
    </div>
  )
}
