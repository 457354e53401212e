import type { ReactNode } from 'react'
import type { Desk } from '#core/config/desk.ts'
import { MAKER_SITE_ORIGIN } from '#core/config/hosts.ts'
import { Button } from '#core/ui/Button.tsx'
import { SiteMark } from '#core/ui/SiteMark.tsx'
import { BrandWordmark } from '#site/brand/BrandWordmark.tsx'
import { SHOP_DESK_SIGN_UP_URL, withEnglishLoginLang } from '#site/chrome/sign-in-links.ts'

const SHOP_DESK_WORDMARK = (
  <span translate="no" className="notranslate brand-wordmark">
    <SiteMark site="tarvik" className="brand-mark" />
    Ardena
  </span>
)

const INVITATIONS: Record<Desk, { wordmark: ReactNode; pitch: string; signUp: string }> = {
  pelora: {
    wordmark: <BrandWordmark />,
    pitch: 'Turn a product photo into ready posts for Instagram, TikTok, YouTube, X, Facebook and LinkedIn.',
    signUp: `${MAKER_SITE_ORIGIN}/register`,
  },
  tarvik: {
    wordmark: SHOP_DESK_WORDMARK,
    pitch: 'Your shop’s posts, products, orders and messages on one desk.',
    signUp: SHOP_DESK_SIGN_UP_URL,
  },
}

/** What a site is and the way in: only the English footers have it. */
export function FooterInvitation({ desk }: { desk: Desk }) {
  const { wordmark, pitch, signUp } = INVITATIONS[desk]
  return (
    <>
      {wordmark}
      <p className="mt-2 mb-4 max-w-sm text-small text-soft">{pitch}</p>
      <Button asChild variant="outline">
        <a href={withEnglishLoginLang(signUp)}>Start free</a>
      </Button>
    </>
  )
}
