/*
 * Lists the checks that tell whether the service works, each with the words for staff when it does
 * not. An entry of HEALTH_CHECKS pairs a test with a fault and a remedy, and whoever runs the list
 * decides when to call them. The tests read live state: the two sites over HTTP, the store, the
 * settings file, the waiting jobs, the failed posts and the model providers. No check depends on
 * another's result.
 */
import { get } from 'node:http'
import { type Desk, DESK_NAMES } from '#core/config/desk.ts'
import { HOSTS } from '#core/config/hosts.ts'
import { DAY_MS, formatDayTime } from '#locale/dates.ts'
import { openJobs } from '#service/jobs/records.ts'
import { everyPost } from '#service/posts/posts.ts'
import { copies } from '#service/sandbox/copies.ts'
import { settingsFault } from '#service/settings-file.ts'
import { SERVICE, type ServiceId } from '#service/store/owner.ts'
import { collection } from '#service/store/store.ts'
import { lastingTroubles } from '#service/writer/providers/troubles.ts'

const SITE_WAIT_MS = 15_000
const OVERDUE_AFTER_MS = 5 * 60_000

/** It fails by answering false or by throwing. */
export interface HealthCheck {
  /**
   * May be synchronous or give a promise. Any falsy result counts as a failure, so a test must end
   * in something truthy.
   */
  passes: () => unknown
  /**
   * A function where the words depend on what is wrong at the moment, as with the settings file.
   */
  fault: string | (() => string)
  remedy: string
  isOfSite?: boolean
}

const probes = collection<string, ServiceId>('health-probe')

/** Through the server's own port, as a visitor comes. Node cannot look up `*.localhost`, so the host is a header. */
function siteAnswers(desk: Desk): Promise<boolean> {
  const address = process.env.LOCAL_ADDRESS ?? 'http://localhost:3000'
  // Without a shared agent each check opens a new connection. The signal turns a site that hangs
  // into an error, and so into a failed check.
  const options = { headers: { host: HOSTS[desk] }, agent: false, signal: AbortSignal.timeout(SITE_WAIT_MS) }
  return new Promise((resolve, reject) => {
    get(address, options, (page) => {
      // The body must be read to its end even though nobody uses it, or "end" would not come and
      // the promise would stay open.
      page.resume().on('error', reject)
      // Redirects are not followed by get, so a redirect counts as not answering.
      page.on('end', () => resolve(page.statusCode === 200))
    }).on('error', reject)
  })
}

const siteCheck = (desk: Desk): HealthCheck => ({
  passes: () => siteAnswers(desk),
  fault: `${DESK_NAMES[desk]} açılmıyor`,
  remedy: 'hata günlüğüne bak ve hizmeti yeniden başlat',
  isOfSite: true,
})

/** A job that has begun is not waiting: its own time limit ends it. */
function noJobIsOverdue(): boolean {
  // At 09:15 this asks for jobs that were due by 09:10 and have no attempt yet. One is enough to
  // fail, hence the limit.
  const upTo = new Date(Date.now() - OVERDUE_AFTER_MS).toISOString()
  return openJobs.everyone({ upTo, where: { attempts: null }, limit: 1 }).length === 0
}

/** One shop's failure is mostly its own, such as an account that has expired. */
function postsGoOut(): boolean {
  const dayAgo = new Date(Date.now() - DAY_MS).toISOString()
  // Without a publication in the past day the count starts a day ago, so older failures do not
  // keep the check failing.
  const lastOut = copies.everyone({ from: dayAgo, limit: 1 })[0]?.value.publishedAt ?? dayAgo
  const failedSince = everyPost({ status: 'failed' }).filter(
    ({ value }) => (value.scheduledAt ?? '') > lastOut,
  )
  // Counts shops, not posts: five failures in one shop pass, one failure in each of two shops does
  // not.
  return new Set(failedSince.map(({ owner }) => owner)).size < 2
}

const aiFaults = () =>
  lastingTroubles().map(
    ({ name, since, reason }) =>
      `${name} yanıt vermiyor (ilk hata ${formatDayTime(since, 'tr')}, son neden: ${reason})`,
  )

export const HEALTH_CHECKS: HealthCheck[] = [
  siteCheck('pelora'),
  siteCheck('tarvik'),
  {
    // A real write, under one fixed key so that the probes do not pile up. It fails when the store
    // throws.
    passes: () => probes.put(SERVICE, 'latest', new Date().toISOString()),
    fault: 'kayıtlar yazılamıyor',
    remedy: 'diskteki boş yeri ve veri klasörünün izinlerini kontrol et',
  },
  {
    passes: () => !settingsFault(),
    fault: () => settingsFault()?.tr ?? '',
    remedy: 'dosyayı düzelt; true ve false tırnaksız yazılır',
  },
  {
    passes: noJobIsOverdue,
    fault: 'beş dakikadan uzun süredir bekleyen iş var',
    remedy: 'hata günlüğüne bak ve hizmeti yeniden başlat',
  },
  {
    passes: postsGoOut,
    fault: 'birkaç işletmenin gönderisi yayınlanamadı, o zamandan beri çıkan da yok',
    remedy: 'paylaşım kuyruğunda nedenine bak',
  },
  {
    passes: () => aiFaults().length === 0,
    fault: () => aiFaults().join('; '),
    remedy: 'yapay zekâ anahtarını, kredisini ve modelin adını kontrol et',
  },
]
