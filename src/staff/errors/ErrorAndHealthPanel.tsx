/*
 * Draws the error log, the site's health, or both, depending on focus. Each part loads and fails
 * by itself, so a broken error log does not hide the health line. The console uses the panel for
 * two of its sections, each time with one focus.
 */
import { useQuery } from '@tanstack/react-query'
import { Loaded } from '#core/data/Loaded.tsx'
import { Badge } from '#core/ui/status/Badge.tsx'
import { ConsoleSection } from '#staff/ConsoleSection.tsx'
import { HealthStatusLine } from '#staff/health/HealthStatusLine.tsx'
import { errorLogQuery, healthDeskQuery } from '#staff/queries.ts'
import { ErrorList } from './ErrorList.tsx'

/**
 * Each condition below excludes the other focus: 'hatalar' drops the health part, 'erisim' drops
 * the errors, and 'all' matches neither and keeps both.
 */
export function ErrorAndHealthPanel({ focus = 'all' }: { focus?: 'all' | 'hatalar' | 'erisim' }) {
  // Both queries run whatever the focus is, since hooks may not depend on a condition.
  const errors = useQuery(errorLogQuery())
  const health = useQuery(healthDeskQuery())
  // Zero while loading or after a failed first read, so the badge appears only for a known number
  // of open errors.
  const open = errors.data?.open ?? 0

  // The badge takes the log's own open count and does not count the rows. While the rows load, the
  // list is drawn empty.
  return (
    <>
      {focus !== 'erisim' && (
        <ConsoleSection
          id="hatalar"
          title={
            <>
              Hatalar{' '}
              {open > 0 && (
                <Badge variant="danger" className="staff-count">
                  {open} yeni
                </Badge>
              )}
            </>
          }
          description="Sunucu, tarayıcı ve uygulama kabuğu. Adres ve jeton yazılmaz."
        >
          <Loaded query={errors} failed="Hatalar yüklenemedi." waiting={<ErrorList entries={[]} />}>
            {({ rows }) => <ErrorList entries={rows} />}
          </Loaded>
        </ConsoleSection>
      )}
      {focus !== 'hatalar' && (
        <ConsoleSection
          id="erisilebilirlik"
          title="Erişilebilirlik"
          description="Site açık mı, son kontrol ne zaman yapıldı."
        >
          <Loaded
            query={health}
            failed="Kontrol sonucu yüklenemedi."
            waiting={<p className="text-soft">Kontrol yükleniyor.</p>}
          >
            {(data) => <HealthStatusLine health={data} />}
          </Loaded>
        </ConsoleSection>
      )}
    </>
  )
}
