import { DESK_NAMES } from '#core/config/desk.ts'
import { useDesk } from '#core/desk/use-desk.ts'
import { LangSwitch } from './LangSwitch.tsx'

export function PublicTop() {
  return (
    <header className="page flex items-center justify-between">
      {DESK_NAMES[useDesk()]}
      <LangSwitch />
    </header>
  )
}

export function PublicBottom() {
  return <footer>Dovrel Works</footer>
}
