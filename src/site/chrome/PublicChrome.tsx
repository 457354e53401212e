import { DESK_NAMES } from '#core/config/desk.ts'
import { useDesk } from '#core/desk/use-desk.ts'

export function PublicTop() {
  return <header>{DESK_NAMES[useDesk()]}</header>
}

export function PublicBottom() {
  return <footer>Dovrel Works</footer>
}
