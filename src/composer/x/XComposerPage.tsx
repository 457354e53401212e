/*
 * Shows the page for writing on X, in Turkish whatever the reader's language. The session's
 * entitlement decides whether the connect notice appears and whether the form may publish. The
 * address of a published post is the switch between the two views: the form sets it, and "Yeni
 * tweet" clears it again.
 */
import { useQuery } from '@tanstack/react-query'
import { useState } from 'react'
import { ConnectLink } from '#connections/ConnectLink.tsx'
import { entitlementQuery } from '#core/session/queries.ts'
import { PageHeader } from '#core/ui/page/PageHeader.tsx'
import { Notice } from '#core/ui/status/Notice.tsx'
import { Skeleton } from '#core/ui/status/Skeleton.tsx'
import { XLogo } from '#platforms/logos/MainLogos.tsx'
import { XForm } from './XForm.tsx'
import { XPublished } from './XPublished.tsx'

export function XComposerPage() {
  const { data: entitlement, isPending, isFetched } = useQuery(entitlementQuery())
  // Compared with undefined and not by truthiness, so even an empty address counts as published
  // and does not bring the form back.
  const [publishedUrl, setPublishedUrl] = useState<string>()
  // False while the entitlement is absent, so after a failed read the form is shown with the
  // connect notice and publishing stays off.
  const isConnected = entitlement?.connected.includes('x') ?? false

  return (
    <div lang="tr" className="page pt-3">
      <PageHeader
        kicker={
          <span className="flex items-center gap-2">
            <XLogo className="size-4" /> X
          </span>
        }
        title="X'te yaz"
        sub="Yalnızca metin yeterli. İstersen bir ile dört görsel ekle. Bu sayfa diğer hesapların yazıcısından ayrıdır."
      />
      {isPending && !isFetched ? (
        <Skeleton className="h-48 max-w-xl" />
      ) : (
        <div className="grid max-w-xl grid-cols-1 gap-5">
          {!isConnected && (
            <Notice
              tone="turn"
              title="X bağlı değil"
              action={
                <ConnectLink variant="outline" size="sm" state={{ connectFrom: '/x' }}>
                  Hesabı bağla
                </ConnectLink>
              }
            >
              Yayın, bağlı X hesabıyla gider. Önce hesabı bağla.
            </Notice>
          )}
          {publishedUrl === undefined ? (
            <XForm isConnected={isConnected} onPublished={setPublishedUrl} />
          ) : (
            <XPublished url={publishedUrl} onNew={() => setPublishedUrl(undefined)} />
          )}
        </div>
      )}
    </div>
  )
}
