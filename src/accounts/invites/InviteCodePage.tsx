/*
 * Greets somebody who opened an invite link and leads them to sign up. The code in the address is
 * normalized once; a valid one is shown and written to device storage, from where useInviteClaim
 * later sends it. An invalid one shows an error instead, while the sign-up link stays usable.
 */
import { Link, useParams } from '@tanstack/react-router'
import { UserPlus } from 'lucide-react'
import { useEffect } from 'react'
import { deviceStorage } from '#core/browser/storage.ts'
import { useHydrated } from '#core/browser/use-hydrated.ts'
import { Button } from '#core/ui/Button.tsx'
import { FieldError } from '#core/ui/form/FieldError.tsx'
import { BrandWordmark } from '#site/brand/BrandWordmark.tsx'
import { OrbitMark } from '#site/brand/OrbitMark.tsx'
import { INVITE_CODE_STORAGE_KEY, normalizeInviteCode } from './invite-code.ts'
import { InviteCode } from './InviteCode.tsx'

/** Leaves the code on the device; the shell claims it once there is an account. Turkish only. */
export function InviteCodePage() {
  // Forgiving about case, spaces and hyphens: abc-23 becomes ABC23. Anything that is then not 5 to
  // 12 signs of the code alphabet becomes an empty string, which the rest of the page reads as
  // invalid.
  const code = normalizeInviteCode(useParams({ from: '/davet/$code' }).code)
  const isHydrated = useHydrated()
  // Effects run only in the browser, which is why the link below waits for hydration. An invalid
  // link writes nothing, so it does not replace a code that an earlier invite page stored.
  useEffect(() => {
    if (code) deviceStorage.write(INVITE_CODE_STORAGE_KEY, code)
  }, [code])

  return (
    <main lang="tr" className="min-h-dvh overflow-x-clip">
      <div className="mx-auto max-w-md px-edge pb-12 lg:max-w-4xl">
        <div className="field flex items-end justify-between gap-8 pt-4 pb-6">
          <div className="min-w-0">
            <BrandWordmark />
            <UserPlus strokeWidth={1.5} className="mt-12 mb-3 size-10 lg:mt-24" />
            <h1 className="text-title">Pelora’ya davetlisin</h1>
            <p className="mt-2 max-w-md">
              Ürün fotoğrafını yükle, açıklaması ve etiketleri hazır gelsin, tek dokunuşla paylaş.
            </p>
          </div>
          <OrbitMark className="pointer-events-none size-64 shrink-0 max-lg:hidden" />
        </div>
        <div className="grid max-w-md grid-cols-1 gap-4 pt-5">
          {code ? (
            <InviteCode label="Davet kodu" code={code} />
          ) : (
            <FieldError>Bu davet bağlantısı geçersiz.</FieldError>
          )}
          <Button asChild size="lg">
            {/* Followed before the script has come, the link would leave the code behind. */}
            <Link to="/login" search={{ hesap: 'yeni' }} disabled={code !== '' && !isHydrated}>
              Kayıt ol / Giriş yap
            </Link>
          </Button>
          {code && (
            <p className="text-small text-soft">
              Uygulamadan kayıt olursan karşılama ekranında bu kodu yazman yeterli.
            </p>
          )}
        </div>
      </div>
    </main>
  )
}
