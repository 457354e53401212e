/*
 * Draws one gallery section of figure tiles, a bar list and a ruled value list, all fed from fixed
 * samples. The tiles receive finished strings from the Turkish formatters, or a plain sentence
 * where there is no figure yet. Nothing is loaded and no state is kept.
 */
import { Bars } from '#core/ui/figures/Bars.tsx'
import { FigureTile, FigureTiles } from '#core/ui/figures/FigureTile.tsx'
import { ValueList, ValueRow } from '#core/ui/page/ValueList.tsx'
import { formatChange, formatCount, formatMoney, formatPercent } from '#locale/numbers.ts'
import { PlatformLogo } from '#platforms/logos/PlatformLogo.tsx'
import { platformDisplayName } from '#platforms/names.ts'
import { Specimen } from './Specimen.tsx'

/**
 * The zero shows how an empty bar looks beside 18 and 11. The const assertion keeps the ids as
 * literal types instead of widening them to string.
 */
const POSTS = [
  ['instagram', 18],
  ['facebook', 11],
  ['x', 0],
] as const

export function FigureSpecimens() {
  const bars = POSTS.map(([id, value]) => ({
    key: id,
    value,
    label: (
      <>
        <PlatformLogo id={id} />
        {platformDisplayName(id)}
      </>
    ),
  }))

  // The tiles cover an uneven series, a flat one of three equal values, and two without any
  // series.
  return (
    <Specimen name="Sayı">
      <FigureTiles>
        <FigureTile
          label="Erişim"
          value={formatCount(18_420, 'tr')}
          unit="kişi"
          series={[3, 4, 2, 5, 4, 6, 5, 9]}
        />
        <FigureTile label="Oran" value={formatPercent(4.4, 'tr', 1)} series={[4, 4, 4]} />
        <FigureTile
          label="Takipçi"
          value={formatCount(2146, 'tr')}
          unit={`${formatChange(38, 'tr')} / 28 gün`}
        />
        <FigureTile label="Etkileşim" value="Henüz veri yok" unit="kez" />
      </FigureTiles>
      <Bars rows={bars} />
      <ValueList ruled>
        <ValueRow label="Önerilen bütçe">{formatMoney(1250, 'tr')}</ValueRow>
        <ValueRow label="Bio sayfası tıklaması" note="WhatsApp 54 · Ürün 29 · Yol tarifi 13">
          96
        </ValueRow>
      </ValueList>
    </Specimen>
  )
}
