/*
 * Reports one measurement twice, as a command and as an object, with the same rounded change in
 * both.
 */
import type { Metric } from 'web-vitals'
import { readEnv } from '#core/config/build-env.ts'
import { pushCommand, pushToDataLayer } from './track-event.ts'

export function reportWebVital(metric: Pick<Metric, 'name' | 'id' | 'value' | 'delta' | 'rating'>): void {
  const { name, delta } = metric
  // Analytics keeps whole numbers, and a layout shift is a small fraction.
  const value = Math.round(name === 'CLS' ? delta * 1000 : delta)
  // The exact figures go along because rounding can lose a change: a shift of 0.0004 becomes 0.
  const common = {
    metric_id: metric.id,
    metric_value: metric.value,
    metric_delta: delta,
    metric_rating: metric.rating,
    page_path: location.pathname,
  }
  const host = location.hostname
  const sendTo = readEnv('ANALYTICS_ID') || undefined
  pushCommand('event', name, { ...common, send_to: sendTo, value, non_interaction: true, site_host: host })
  pushToDataLayer({ event: 'web_vitals', web_vitals: { name, value, host, ...common } })
}
