import { useQuery } from '@tanstack/react-query'
import { WaysOut } from '#accounts/session/WaysOut.tsx'
import { TwoStepVerificationCard } from '#accounts/two-step/TwoStepVerificationCard.tsx'
import { Loaded } from '#core/data/Loaded.tsx'
import { accountHomeQuery } from '#core/session/queries.ts'
import { useUser } from '#core/session/session.ts'
import { ShellPageHeader } from '#core/ui/page/ShellPageHeader.tsx'
import { Skeleton } from '#core/ui/status/Skeleton.tsx'
import { useDictionary } from '#locale/use-dictionary.ts'
import { useTexts } from '#locale/use-locale.ts'
import { NameCard } from './NameCard.tsx'

const LOAD_FAILED = { tr: 'Hesap bilgileri yüklenemedi.', en: 'Account details could not be loaded.' }

export function AccountPage() {
  const t = useDictionary()
  const email = useUser()?.primaryEmail
  return (
    <div className="page pt-3 pb-12">
      <ShellPageHeader title={t('settings.account')} sub={<span className="wrap-anywhere">{email}</span>} />
      <div className="mt-6 grid max-w-xl grid-cols-1 items-start gap-12 xl:max-w-5xl xl:grid-cols-[2fr_3fr] xl:gap-x-18">
        <Names />
        <div className="grid min-w-0 grid-cols-1 gap-12">
          <TwoStepVerificationCard />
          <WaysOut />
        </div>
      </div>
    </div>
  )
}

function Names() {
  const loadFailed = useTexts(LOAD_FAILED)
  const home = useQuery(accountHomeQuery())
  return (
    <Loaded query={home} failed={loadFailed} waiting={<NamesSkeleton />}>
      {(stored) => <NameCard stored={stored} />}
    </Loaded>
  )
}

function NamesSkeleton() {
  return (
    <div className="grid gap-4">
      <Skeleton className="h-7 w-24" />
      <Skeleton className="h-72" />
      <Skeleton className="h-11" />
    </div>
  )
}
