/*
 * Renders a header with the name of the current desk.
 */
import { DESK_NAMES } from '#core/config/desk.ts'
import { useDesk } from '#core/desk/use-desk.ts'

export function AppShell() {
  return <header>{DESK_NAMES[useDesk()]}</header>
}
