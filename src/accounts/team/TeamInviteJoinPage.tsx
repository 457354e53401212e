/*
 * Lets a signed-in person look at a team invitation and accept it. The token comes from `t` in the
 * address, the lookup turns it into an invitation, and `inviteFault` decides between a notice and
 * the accept button. Accepting replaces the whole page, while a refusal or an error keeps the
 * person here with a message.
 */
import { useQuery } from '@tanstack/react-query'
import { useSearch } from '@tanstack/react-router'
import { useEffect } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import { Loaded } from '#core/data/Loaded.tsx'
import { useChange } from '#core/data/use-change.ts'
import { FailureLine } from '#core/errors/FailureLine.tsx'
import { Button } from '#core/ui/Button.tsx'
import { FieldError } from '#core/ui/form/FieldError.tsx'
import { ShellPageHeader } from '#core/ui/page/ShellPageHeader.tsx'
import { Notice } from '#core/ui/status/Notice.tsx'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { useLocale, useTexts } from '#locale/use-locale.ts'
import { INVITE_FAULTS, inviteFault } from './invite-fault.ts'
import { OwnShopMeanwhile } from './OwnShopMeanwhile.tsx'
import { acceptInviteMutation, teamInviteQuery } from './queries.ts'
import { clearStoredTeamInvite } from './stored-invite.ts'
import { MAX_INVITE_TOKEN_LENGTH, type TeamInviteLookup } from './team.ts'

const TEXTS = defineTexts({
  tr: {
    title: 'Ekibe katıl',
    sub: 'Hesap sahibinin çalışma alanında çalışırsın; marka, ürünler ve bağlı hesaplar ortaktır.',
    team: 'Ekip',
    email: 'Davet edilen e-posta:',
    accept: 'Daveti kabul et',
    notNow: 'Şimdi değil',
    failed: 'Davet yüklenemedi.',
    wentWrong: 'Bir şeyler ters gitti.',
  },
  en: {
    title: 'Join a team',
    sub: "You'll work inside the owner's workspace; brand, products and connected accounts are shared.",
    team: 'Team',
    email: 'Invited email:',
    accept: 'Accept invite',
    notNow: 'Not now',
    failed: "Couldn't load the invite.",
    wentWrong: 'Something went wrong.',
  },
})

export function TeamInviteJoinPage() {
  const texts = useTexts(TEXTS)
  const { t } = useSearch({ from: '/ekip/katil' })
  // A missing `t`, or one that is not text, becomes '' and ends in the `invalid` notice without a
  // request. Longer text is cut to the 100 characters that the operations accept, so 130
  // characters are looked up as their first 100 and not turned down for their length.
  const token = typeof t === 'string' ? t.slice(0, MAX_INVITE_TOKEN_LENGTH) : ''
  // A query that is not enabled and has no data stays pending, so the page must not hand it to
  // `Loaded` when the token is empty. Both tests therefore have to agree on what counts as no
  // token.
  const lookup = useQuery({ ...teamInviteQuery(token), enabled: token !== '' })
  // The person is signed in and here, which is all that the stored token was for.
  useEffect(() => clearStoredTeamInvite(), [])

  return (
    <div className="page pt-3 pb-12">
      <ShellPageHeader title={texts.title} sub={texts.sub} />
      <div className="mt-6 grid max-w-md grid-cols-1 gap-4">
        {token ? (
          <Loaded query={lookup} failed={texts.failed}>
            {(invite) => <Invitation token={token} invite={invite} />}
          </Loaded>
        ) : (
          <Unusable fault="invalid" />
        )}
        <Button asChild variant="ghost">
          <a href="/">{texts.notNow}</a>
        </Button>
      </div>
    </div>
  )
}

/**
 * The key picks a pair of texts from `INVITE_FAULTS`, and `useTexts` takes the current language
 * from it.
 */
function Unusable({ fault }: { fault: keyof typeof INVITE_FAULTS }) {
  return <Notice tone="warning">{useTexts(INVITE_FAULTS[fault])}</Notice>
}

function Invitation({ token, invite }: { token: string; invite: TeamInviteLookup }) {
  const texts = useTexts(TEXTS)
  const { locale } = useLocale()
  // There are two ways to fail. A refusal is an answer with `ok: false`, whose own message goes to
  // `FieldError`; a thrown error goes to `FailureLine`. After a success the mutation stays pending
  // until the page is replaced.
  const { send, isPending, answer, error } = useChange(acceptInviteMutation(token, locale), { quiet: true })
  const fault = inviteFault(invite)
  // This return has to stay below the hooks, because React needs them called in the same order on
  // each render, and a refetched invitation may have become expired or spent.
  if (fault) return <Unusable fault={fault} />

  return (
    <>
      <div className="wrap-anywhere">
        <p className="text-small text-soft">{texts.team}</p>
        <p translate="no" className="font-semibold">
          {invite.ownerName || 'Pelora'}
        </p>
        <p className="mt-1 text-small">
          {texts.email} <b>{invite.email}</b>
        </p>
      </div>
      <OwnShopMeanwhile {...invite.ownShop} />
      <FieldError>{answer?.ok === false && answer.message}</FieldError>
      <FailureLine error={error} fallback={texts.wentWrong} />
      <WorkingButton size="lg" working={isPending} onClick={() => send()}>
        {texts.accept}
      </WorkingButton>
    </>
  )
}
