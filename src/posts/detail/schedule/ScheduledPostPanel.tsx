import { defineTexts } from '#core/config/locale.ts'
import type { PlatformId } from '#core/config/platforms.ts'
import { Button } from '#core/ui/Button.tsx'
import { State } from '#core/ui/status/State.tsx'
import { formatDateTime } from '#locale/dates.ts'
import { useTexts } from '#locale/use-locale.ts'
import { targetLabel } from '#posts/detail/accounts/targets.ts'
import { usePostDetail } from '#posts/detail/post-detail.ts'
import { CancelPlan } from './CancelPlan.tsx'
import { PublishNow } from './PublishNow.tsx'

const TEXTS = defineTexts({
  tr: {
    title: 'Otomatik Yayın Planlandı',
    promise: 'Belirlenen gün ve saatte Pelora bağlı hesaplarında içeriği otomatik olarak yayına alacaktır.',
    linked: 'Bağlı - Otomatik Yayın',
    waiting: 'Bağlantı Bekliyor',
    edit: 'Planı Düzenle',
  },
  en: {
    title: 'Auto publish scheduled',
    promise:
      'On the chosen day and time, Pelora publishes the content to your connected accounts automatically.',
    linked: 'Connected - auto publish',
    waiting: 'Waiting for connection',
    edit: 'Edit schedule',
  },
})

/** The plan as it is stored. A time without a plan, such as the composer's wish, is only noted. */
export function ScheduledPostPanel() {
  const { post, live, schedule, busy } = usePostDetail()
  const texts = useTexts(TEXTS)
  if (!post.scheduledAt) return null
  const time = formatDateTime(post.scheduledAt)
  if (post.status !== 'scheduled') return <p className="-mb-4 text-small text-soft">Plan: {time}</p>

  return (
    <section className="grid gap-2">
      <h2 className="font-bold">
        {texts.title} <span className="block text-[1.75rem] leading-tight tabular-nums">{time}</span>
      </h2>
      <p className="text-small text-soft">{texts.promise}</p>
      <ul className="flex flex-wrap gap-2">
        {post.targets
          .filter((platform) => !live.includes(platform))
          .map((platform) => (
            <PlannedTarget key={platform} platform={platform} />
          ))}
      </ul>
      <div className="tools mt-1">
        <Button variant="outline" size="sm" disabled={busy} onClick={() => schedule.setOpen(true)}>
          {texts.edit}
        </Button>
        <PublishNow />
        <CancelPlan>
          <span lang="tr">Planı İptal Et (Taslak)</span>
        </CancelPlan>
      </div>
    </section>
  )
}

function PlannedTarget({ platform }: { platform: PlatformId }) {
  const { accounts } = usePostDetail()
  const texts = useTexts(TEXTS)
  const isReady = accounts.linked.includes(platform) && !accounts.expired.includes(platform)
  return (
    <li>
      <State pill tone={isReady ? 'done' : 'idle'}>
        {targetLabel(platform)}
        {accounts.known && ` · ${isReady ? texts.linked : texts.waiting}`}
      </State>
    </li>
  )
}
