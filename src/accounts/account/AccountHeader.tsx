/*
 * Draws the top of the account page: picture, name and address, and below them what suits the kind
 * of account. A member sees a badge and whose workspace it is; anybody else is offered to connect
 * X, as long as no such connection exists.
 */
import { Link } from '@tanstack/react-router'
import { defineTexts } from '#core/config/locale.ts'
import type { AccountHome } from '#core/session/account.ts'
import { Avatar } from '#core/ui/Avatar.tsx'
import { Button } from '#core/ui/Button.tsx'
import { Badge } from '#core/ui/status/Badge.tsx'
import { useDictionary } from '#locale/use-dictionary.ts'
import { useTexts } from '#locale/use-locale.ts'

const TEXTS = defineTexts({
  tr: { member: 'Ekip Üyesi', workspace: 'Çalışma Alanı' },
  en: { member: 'Team member', workspace: 'Workspace' },
})

interface AccountHeaderProps {
  home: AccountHome
  /**
   * Name, photo and address are worked out by the parent, so this header shows the same as the
   * form beside it, unsaved edits included.
   */
  name: string
  photo?: string | null
  email: string
}

export function AccountHeader({ home, name, photo, email }: AccountHeaderProps) {
  const texts = useTexts(TEXTS)
  const t = useDictionary()
  // The owner's name, or else the address. When both are empty the badge stands alone.
  const owner = home.workspaceOwnerName || home.workspaceOwnerEmail
  // Only a connection with `oauth` set counts; an 'x' entry without it still leaves the button in
  // place.
  const hasX = home.connections.some(({ platform, oauth }) => oauth && platform === 'x')
  return (
    <header className="flex flex-wrap items-center gap-x-4 gap-y-3">
      <Avatar name={name} photo={photo} size={56} />
      <div className="min-w-0 flex-[1_1_12rem] wrap-anywhere">
        <h1 translate="no" className="text-decision md:text-title">
          {name}
        </h1>
        <p className="text-soft">{email}</p>
      </div>
      {home.isMember && (
        <p className="tools w-full text-small wrap-anywhere">
          <Badge variant="outline">{texts.member}</Badge>
          {owner && `${texts.workspace}: ${owner}`}
        </p>
      )}
      {!home.isMember && !hasX && (
        <Button asChild variant="outline" size="sm">
          <Link to="/connect">{t('profile.connectX')}</Link>
        </Button>
      )}
    </header>
  )
}
