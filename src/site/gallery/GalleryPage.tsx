/*
 * Lays out the gallery page: a header band with the theme switch, a photo, a long name and two
 * buttons, then the grid of specimen groups, then a bottom bar. The groups get no props. Each
 * brings its own sample data and whatever state it needs, so one can be moved or taken out without
 * touching the others.
 */
import { ThemeToggle } from '#core/theme/ThemeToggle.tsx'
import { BreakableName } from '#core/ui/BreakableName.tsx'
import { Button } from '#core/ui/Button.tsx'
import { PageHeader } from '#core/ui/page/PageHeader.tsx'
import { Photo } from '#core/ui/Photo.tsx'
import { State } from '#core/ui/status/State.tsx'
import { ControlSpecimens } from './ControlSpecimens.tsx'
import { FigureSpecimens } from './FigureSpecimens.tsx'
import { FoundationSpecimens } from './FoundationSpecimens.tsx'
import { ListSpecimens } from './ListSpecimens.tsx'
import { OverlaySpecimens } from './OverlaySpecimens.tsx'
import { SAMPLE_PHOTO } from './sample-photo.ts'
import { StateSpecimens } from './StateSpecimens.tsx'

/** Every primitive in every state, for whoever builds screens. Its sample texts are Turkish only. */
export function GalleryPage() {
  // The language is set on the wrapper because browsers use it for hyphenation, letter case and
  // speech; a part with English words, such as the type steps, overrides it further down. The very
  // long word in the name is there to make BreakableName break inside a word on a narrow screen.
  // The photo has an empty alt, so screen readers pass over it.
  return (
    <div lang="tr">
      <div className="page">
        <div className="field pt-6 pb-5">
          <PageHeader
            kicker="Tezgâh"
            title="Parçalar"
            sub="Her parça, her hâliyle."
            action={<ThemeToggle everywhere />}
          />
          <div className="counter-wide flex flex-wrap gap-4">
            <Photo src={SAMPLE_PHOTO} alt="" className="w-42 shrink-0">
              <State tone="due" pill>
                Planlandı
              </State>
            </Photo>
            <p className="text-[2rem] leading-none font-bold tabular-nums">18:00</p>
          </div>
          <p className="mt-3 text-decision">
            <BreakableName>Gaziantepfıstıklı çikolatalandırılmış baklava</BreakableName>
          </p>
          <div className="mt-4 flex flex-wrap gap-2.5">
            <Button size="lg">Onayla</Button>
            <Button size="lg" variant="outline">
              Düzenle
            </Button>
          </div>
        </div>
        <div className="grid gap-12 py-10 md:grid-cols-2 lg:grid-cols-3">
          <StateSpecimens />
          <ControlSpecimens />
          <OverlaySpecimens />
          <ListSpecimens />
          <FigureSpecimens />
          <FoundationSpecimens />
        </div>
      </div>
      <div className="ui-bottom-bar field relative">
        <div className="page flex flex-wrap gap-2.5">
          <Button size="lg">Oluştur</Button>
          <Button size="lg" variant="outline">
            Metinsiz hazırla
          </Button>
        </div>
      </div>
    </div>
  )
}
