import { defineTexts } from '#core/config/locale.ts'
import type { PlatformId } from '#core/config/platforms.ts'
import { useTexts } from '#locale/use-locale.ts'
import { platformDisplayName } from '#platforms/names.ts'
import { usePostDetail } from '#posts/detail/post-detail.ts'

const TEXTS = defineTexts({
  tr: {
    expired: (name: string) => `${name} bağlantısının süresi doldu.`,
    unlinked: (name: string) => `${name} bağlı değil.`,
  },
  en: {
    expired: (name) => `The ${name} connection has expired.`,
    unlinked: (name) => `${name} is not connected.`,
  },
})

/** Says of each of these accounts to which nothing can go what is wrong with it; empty when all are well. */
export function useBreaks(platforms: PlatformId[]): string {
  const { accounts } = usePostDetail()
  const texts = useTexts(TEXTS)
  return platforms
    .filter(accounts.isBroken)
    .map((id) => texts[accounts.expired.includes(id) ? 'expired' : 'unlinked'](platformDisplayName(id)))
    .join(' ')
}
