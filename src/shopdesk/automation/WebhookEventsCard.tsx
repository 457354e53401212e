/*
 * Shows the latest Meta events from a dashboard query that the parent hands in, and tells real
 * ones from samples. The heading counts all loaded events, while the list shows a few at once and
 * some more behind a fold. `WebhookEventsCard` settles what to show on failure and for an empty
 * list; `EventList` draws the rows of both parts. Events appear in the order they come, as nothing
 * here sorts them.
 */
import type { UseQueryResult } from '@tanstack/react-query'
import { defineTexts } from '#core/config/locale.ts'
import { Loaded } from '#core/data/Loaded.tsx'
import { LOAD_FAILED } from '#core/errors/load-failed.ts'
import { ownDirection } from '#core/ui/own-direction.tsx'
import { Disclosure } from '#core/ui/page/Disclosure.tsx'
import { Badge } from '#core/ui/status/Badge.tsx'
import { RowsSkeleton } from '#core/ui/status/RowsSkeleton.tsx'
import { formatWhen } from '#locale/dates.ts'
import { useLocale, useTexts } from '#locale/use-locale.ts'
import { type AutomationDashboard, isSampleWebhookEvent, type WebhookEvent } from './automation.ts'

const TEXTS = defineTexts({
  tr: {
    title: 'Meta Webhook Olayları (Son Gelenler)',
    line: 'Instagram ve Facebook’tan gelen gerçek yorum, mesaj, etiketleme (mention) ve akış (feed) olayları',
    real: 'gerçek kayıt',
    failed: LOAD_FAILED.tr,
    empty:
      'Henüz veri yok — Meta webhook üzerinden gerçek yorum, mesaj, etiketleme (mention) veya akış (feed) olayı geldiğinde burada listelenir.',
    more: 'Daha fazla göster',
    sample: 'Test olayı (Meta örneği)',
    sampleHint:
      'Meta panelindeki Test düğmesinin gönderdiği örnek olay; gerçek bir müşteri etkileşimi değil.',
  },
  en: {
    title: 'Meta webhook events (latest)',
    line: 'Real comment, message, mention and feed events from Instagram and Facebook',
    real: 'real',
    failed: LOAD_FAILED.en,
    empty:
      'No data yet. Real comment, message, mention or feed events from the Meta webhook will be listed here.',
    more: 'Show more',
    sample: 'Test event (Meta sample)',
    sampleHint:
      'A sample event sent by the Test button in the Meta dashboard; not a real customer interaction.',
  },
})

/**
 * Keyed by plain strings because Meta may send a type that is not listed here; `EventList` then
 * shows the raw type.
 */
const EVENT_TYPES = defineTexts<Record<string, string>>({
  tr: { comments: 'Yorum', messages: 'Mesaj', mentions: 'Mention', feed: 'Akış (Feed)' },
  en: { comments: 'Comment', messages: 'Message', mentions: 'Mention', feed: 'Feed' },
})

const UNFOLDED = 3
/**
 * An end position, not a count: the fold takes positions 3 to 14, so at most 12 events. Of 20
 * events the last 5 are not listed, yet the heading counts them.
 */
const SHOWN = 15

interface WebhookEventsCardProps {
  /**
   * The whole query and not just its data, since the card also needs the failure state and the
   * time the data came.
   */
  dashboard: UseQueryResult<AutomationDashboard>
  /** Where no other part of the page says that the dashboard did not come. */
  tellsFailure: boolean
}

export function WebhookEventsCard({ dashboard, tellsFailure }: WebhookEventsCardProps) {
  const texts = useTexts(TEXTS)
  // `isLoadingError` is set when the first load failed and there are no data. A failed refresh of
  // loaded data does not set it, so the card does not vanish then.
  if (dashboard.isLoadingError && !tellsFailure) return null
  // Undefined until the data are there, which leaves the count out of the heading instead of
  // showing 0.
  const all = dashboard.data?.webhookEvents
  // Of 7 events with 2 samples, the heading says 5 real and 2 test. Without samples the second
  // part is left out.
  const samples = all?.filter(isSampleWebhookEvent).length ?? 0

  return (
    <section>
      <div className="border-b-2 border-ink pb-2">
        <h2 className="text-name">{texts.title}</h2>
        {all && (
          <p className="text-smallest text-soft">
            {all.length - samples} {texts.real}
            {samples > 0 && ` · ${samples} test`}
          </p>
        )}
      </div>
      <Loaded query={dashboard} failed={texts.failed} waiting={<RowsSkeleton rows={1} />}>
        {({ webhookEvents: events }) =>
          events.length === 0 ? (
            <p className="mt-3 text-small text-soft">{texts.empty}</p>
          ) : (
            <>
              <EventList events={events.slice(0, UNFOLDED)} now={dashboard.dataUpdatedAt} />
              {events.length > UNFOLDED && (
                <Disclosure title={texts.more}>
                  <EventList events={events.slice(UNFOLDED, SHOWN)} now={dashboard.dataUpdatedAt} />
                </Disclosure>
              )}
              <p className="mt-2 text-smallest text-soft">
                {texts.line} (<code>webhook_events</code>).
              </p>
            </>
          )
        }
      </Loaded>
    </section>
  )
}

/**
 * `now` is the time the data came, not the time of drawing, so both parts of the list reckon from
 * the same moment and a redraw does not shift it.
 */
function EventList({ events, now }: { events: WebhookEvent[]; now: number }) {
  const { locale } = useLocale()
  const texts = TEXTS[locale]
  // An event without a time gets a dash. The summary is text from outside in whatever language, so
  // `dir="auto"` lets its own letters decide the direction.
  return (
    <ul>
      {events.map((event) => (
        <li
          key={event.id}
          className="grid grid-cols-1 justify-items-start gap-1 border-b py-2.5 wrap-anywhere"
        >
          <p className="flex w-full flex-wrap justify-between gap-x-3 text-smallest text-soft">
            <span className="min-w-0">
              <strong className="text-ink">{EVENT_TYPES[locale][event.eventType] ?? event.eventType}</strong>{' '}
              {event.objectType.toUpperCase()}
              {event.senderName && <span translate="no"> · {ownDirection(event.senderName)}</span>}
            </span>
            <span>{event.receivedAt ? formatWhen(event.receivedAt, locale, now) : '—'}</span>
          </p>
          {event.summary && (
            <p translate="no" dir="auto" className="text-small">
              {event.summary}
            </p>
          )}
          {isSampleWebhookEvent(event) && (
            <Badge variant="outline" title={texts.sampleHint}>
              {texts.sample}
            </Badge>
          )}
        </li>
      ))}
    </ul>
  )
}
