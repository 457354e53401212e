/*
 * Shows the business profile that was entered in Lodran, or an invitation to enter it there. The
 * state in `durum` picks the view: a profile goes to `Details`, `yok` gives the invitation, and
 * the rest renders nothing. Both views get the edit link from one checked value, so neither uses
 * the raw address.
 */
import { ArrowRight } from 'lucide-react'
import { safeHref } from '#core/config/safe-href.ts'
import { Button } from '#core/ui/Button.tsx'
import { ValueList, ValueRow } from '#core/ui/page/ValueList.tsx'
import type { SharedBusinessProfile, SharedDetails } from './shared-profile.ts'

/**
 * Further colours are cut off: of eight colours, the first five are drawn.
 */
const MOST_SWATCHES = 5

export function SharedBusinessProfileCard({
  shared: { durum, duzenle, profil },
}: {
  shared: SharedBusinessProfile
}) {
  // May be undefined, which is why the invitation leaves its button out without it.
  const href = safeHref(duzenle)
  // `profil` is optional in the type, so it is tested together with the state. A `var` without a
  // profile falls through to the next line and shows nothing, just like `kapali`.
  if (durum === 'var' && profil) return <Details profile={profil} href={href} />
  if (durum !== 'yok') return null

  return (
    <div
      lang="tr"
      data-testid="ortak-profil-adim"
      className="grid grid-cols-1 justify-items-start gap-2 text-small"
    >
      <p className="font-bold">İşletme profilini Lodran'da bir kez gir, tüm sitelerde görünsün</p>
      <p className="text-soft">
        Ad, adres, telefon ve çalışma saatlerini bir kez yazarsın; Pelora, Ardena ve Sonvel aynı bilgiyi
        kullanır.
      </p>
      {href && (
        <Button asChild variant="outline" size="sm">
          <a href={href}>Lodran'da işletme profilini gir</a>
        </Button>
      )}
    </div>
  )
}

/**
 * Works on strings that may be empty but must be there: `profile.site.replace` would throw on
 * undefined.
 */
function Details({ profile, href }: { profile: SharedDetails; href?: string }) {
  const lines = Object.entries({
    Adres: profile.address,
    Telefon: profile.phone,
    'E-posta': profile.email,
    'Çalışma saatleri': profile.hours,
    'Web sitesi': profile.site.replace(/^https:\/\/|\/$/g, ''),
  }).filter(([, value]) => value)

  return (
    <div lang="tr" data-testid="ortak-profil-kart" className="grid grid-cols-1 gap-2">
      <div className="flex flex-wrap items-center gap-3">
        {profile.logo && <img src={profile.logo} alt="" className="size-10 object-contain" />}
        <div className="min-w-0 flex-1">
          <p translate={profile.name ? 'no' : undefined} className="text-name">
            {profile.name || 'İşletme profili'}
          </p>
          {profile.category && <p className="text-small text-soft">{profile.category}</p>}
        </div>
        <div className="flex gap-1">
          {profile.colors.slice(0, MOST_SWATCHES).map((color, at) => (
            <span
              key={at}
              title={color}
              className="size-5 rounded-full border"
              style={{ backgroundColor: color }}
            />
          ))}
        </div>
      </div>
      <ValueList>
        {lines.map(([label, value]) => (
          <ValueRow key={label} label={label} translate="no">
            {value}
          </ValueRow>
        ))}
      </ValueList>
      <p className="text-smallest text-soft">
        Bu bilgiler Lodran'daki işletme profilinden geliyor ·{' '}
        <a href={href} className="ui-link">
          Lodran'da düzenle <ArrowRight className="inline size-3.5" />
        </a>
      </p>
    </div>
  )
}
