import { useQuery } from '@tanstack/react-query'
import { useDictionary } from '#locale/use-dictionary.ts'
import { useLocale } from '#locale/use-locale.ts'
import { teamQuery } from './queries.ts'
import { seatsOf } from './team.ts'

/** What the team's row in the settings says at its end: the seats taken, or that one is a member. */
export function TeamSeats() {
  const t = useDictionary()
  const team = useQuery(teamQuery(useLocale().locale)).data
  if (!team) return null
  return team.role === 'member' ? t('settings.teamMember') : seatsOf(team)
}
