// Signing up may take a detour that forgets where it began, so an invitation's token waits on the device.
import { deviceStorage } from '#core/browser/storage.ts'
import { JOIN_PATH, MAX_INVITE_TOKEN_LENGTH } from './team.ts'

const TEAM_INVITE_STORAGE_KEY = 'pelora-team-invite'
const TOKEN = /^[\w-]{20,100}$/

/** Does nothing for any other address than an invitation's. */
export function keepTeamInvite({ pathname, searchParams }: URL): void {
  const token = pathname.startsWith(JOIN_PATH) && searchParams.get('t')
  if (token) deviceStorage.write(TEAM_INVITE_STORAGE_KEY, token.slice(0, MAX_INVITE_TOKEN_LENGTH))
}

export function storedTeamInvite(): string | undefined {
  return deviceStorage.read(TEAM_INVITE_STORAGE_KEY)?.match(TOKEN)?.[0]
}

export function clearStoredTeamInvite(): void {
  deviceStorage.remove(TEAM_INVITE_STORAGE_KEY)
}
