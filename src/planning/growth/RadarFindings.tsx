/*
 * Lays out the result of a competitor radar job: first the accounts that could not be read, then a
 * column of figures for each account, then four lists of findings. The notice and the figures
 * disappear when there is nothing to put in them, while the four lists stay and say that there is
 * no data. It holds no state; what it shows follows from the result alone.
 */
import { bringIntoView } from '#core/browser/bring-into-view.ts'
import { ValueList, ValueRow } from '#core/ui/page/ValueList.tsx'
import { Notice } from '#core/ui/status/Notice.tsx'
import { State } from '#core/ui/status/State.tsx'
import { formatCount } from '#locale/numbers.ts'
import { RuledSection } from '#planning/RuledSection.tsx'
import type { CompetitorRadarResult } from './growth.ts'

const NO_DATA = 'Veri yok'

/**
 * Only null counts as unknown, so a real 0 is still shown as a figure. The sign goes in front of a
 * known value only: the averages pass '~' to read as approximate, and a null average gives "Veri
 * yok" without it.
 */
const figure = (value: number | null, sign = '') =>
  value === null ? NO_DATA : sign + formatCount(value, 'tr')

/**
 * `metrics` and `unavailable` are optional in the result, and the empty defaults let the length
 * checks below work without them. An empty `counterStrategy` is turned into an empty list, so that
 * it shows "Veri yok" and not a blank line.
 */
export function RadarFindings({
  metrics = [],
  topHooks,
  trendingThemes,
  counterStrategy,
  suggestedActionItems,
  unavailable = [],
}: CompetitorRadarResult) {
  return (
    <>
      {unavailable.length > 0 && (
        <Notice ref={bringIntoView} tone="warning">
          Okunamayan hesaplar: {unavailable.join(' · ')}
        </Notice>
      )}
      {metrics.length > 0 && (
        <RuledSection title="Kaydedilen Rakip Metrik Snapshot'ları">
          <ul className="growth-columns">
            {metrics.map(({ handle, biography, followersCount, mediaCount, avgLikes, avgComments }) => (
              <li key={handle}>
                <h3>
                  <span translate="no">{handle}</span> <State tone="done">Canlı</State>
                </h3>
                <p className="line-clamp-2 text-soft">{biography || NO_DATA}</p>
                <ValueList>
                  <ValueRow label="Takipçi:">{figure(followersCount)}</ValueRow>
                  <ValueRow label="Gönderi:">{figure(mediaCount)}</ValueRow>
                  <ValueRow label="Ort. Beğeni:">{figure(avgLikes, '~')}</ValueRow>
                  <ValueRow label="Ort. Yorum:">{figure(avgComments, '~')}</ValueRow>
                </ValueList>
              </li>
            ))}
          </ul>
        </RuledSection>
      )}
      <div className="growth-pair">
        <Lines title="Rakiplerin kullandığı kancalar" lines={topHooks} />
        <Lines title="Öne çıkan temalar" lines={trendingThemes} />
      </div>
      <div className="growth-pair">
        <Lines
          title="Öne Geçme Stratejisi (Counter-Strategy)"
          lines={counterStrategy ? [counterStrategy] : []}
        />
        <Lines title="Hemen Uygulanabilir 3 Pratik Aksiyon" lines={suggestedActionItems} numbered />
      </div>
    </>
  )
}

function Lines({ title, lines, numbered }: { title: string; lines: string[]; numbered?: boolean }) {
  // An empty list is never numbered, otherwise "Veri yok" would appear as item 1.
  const List = numbered && lines.length > 0 ? 'ol' : 'ul'
  return (
    <RuledSection title={title}>
      <List className="growth-lines">
        {lines.map((line) => (
          <li key={line}>{line}</li>
        ))}
        {lines.length === 0 && <li className="text-soft">{NO_DATA}</li>}
      </List>
    </RuledSection>
  )
}
