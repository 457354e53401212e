import type { ComponentProps, ReactNode } from 'react'
import { ShellSwitch } from '#core/ui/form/Switch.tsx'
import { SettingsRow } from '#core/ui/page/SettingsRow.tsx'

interface SwitchRowProps extends ComponentProps<typeof ShellSwitch> {
  icon?: ReactNode
  /** What the row shows, where it is not the switch's own label. */
  title?: ReactNode
  hint: ReactNode
}

export function SwitchRow({ icon, title, hint, ...control }: SwitchRowProps) {
  return (
    <SettingsRow icon={icon} label={title ?? control.label} hint={hint}>
      <ShellSwitch {...control} />
    </SettingsRow>
  )
}
