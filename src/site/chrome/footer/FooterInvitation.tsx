/*
 * Shows a desk's wordmark, a one-line pitch and a sign-up button. The texts are English only, and
 * the sign-up address goes through withEnglishLoginLang.
 */
import type { Desk } from '#core/config/desk.ts'
import { MAKER_SITE_ORIGIN } from '#core/config/hosts.ts'
import { Button } from '#core/ui/Button.tsx'
import { BrandWordmark } from '#site/brand/BrandWordmark.tsx'
import { SHOP_DESK_SIGN_UP_URL, withEnglishLoginLang } from '#site/chrome/sign-in-links.ts'

/**
 * Keyed by Desk, so adding a desk to that type fails the type check until it has an invitation
 * here.
 */
const INVITATIONS: Record<Desk, { pitch: string; signUp: string }> = {
  pelora: {
    pitch: 'Turn a product photo into ready posts for Instagram, TikTok, YouTube, X, Facebook and LinkedIn.',
    signUp: `${MAKER_SITE_ORIGIN}/register`,
  },
  tarvik: {
    pitch: 'Your shop’s posts, products, orders and messages on one desk.',
    signUp: SHOP_DESK_SIGN_UP_URL,
  },
}

/** What a site is and the way in: only the English footers have it. */
export function FooterInvitation({ desk }: { desk: Desk }) {
  const { pitch, signUp } = INVITATIONS[desk]
  return (
    <>
      <BrandWordmark desk={desk} />
      <p className="mt-2 mb-4 max-w-sm text-small text-soft">{pitch}</p>
      <Button asChild variant="outline">
        <a href={withEnglishLoginLang(signUp)}>Start free</a>
      </Button>
    </>
  )
}
