/*
 * Sums up the latest health check in a line or two, choosing among three cases: never run, site
 * down, site up.
 */
import { Notice } from '#core/ui/status/Notice.tsx'
import { formatAdminTime, type HealthDesk, healthState, healthWarnings } from './health.ts'

/**
 * Stands in when the site is down but healthWarnings finds no marked line.
 */
const SITE_DOWN = 'Dikkat: site açılmıyor, yapılacak: siteyi yeniden kontrol et'

export function HealthStatusLine({ health }: { health: HealthDesk }) {
  const state = healthState(health)
  // Empty when there is no readable time, which the branches below use to drop or replace it.
  const last = formatAdminTime(health.lastSuccess)
  if (state === 'empty') return <Notice tone="failed">Son başarılı kontrol: yok</Notice>
  if (state === 'down') {
    return (
      <>
        <Notice tone="failed">{healthWarnings(health)[0] ?? SITE_DOWN}</Notice>
        {last && <p className="mt-3">Son başarılı kontrol: {last}</p>}
      </>
    )
  }
  // The time of the run replaces a missing last success; it exists here, as a run without one is
  // 'empty'. The site may be up while another check failed, so 'Hepsi sağlam' depends on ok.
  return (
    <>
      <p className="font-semibold text-ok">Son başarılı kontrol: {last || formatAdminTime(health.ranAt)}</p>
      {health.ok && <p className="text-soft">Hepsi sağlam.</p>}
    </>
  )
}
