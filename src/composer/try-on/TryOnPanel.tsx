/*
 * Loads the try-on view and then shows the form: model, product image, photo or video, the
 * generate button and the latest result. The choices and the running generation come in through
 * `tryOn`, so whoever renders the panel owns them. A click on generate hands the loaded view back
 * to `tryOn.generate`, which checks the choices against it. A failed query and an empty view end
 * in the same sentence.
 */
import { useQuery } from '@tanstack/react-query'
import { defineTexts } from '#core/config/locale.ts'
import { Loaded } from '#core/data/Loaded.tsx'
import { SegmentedTabs } from '#core/ui/form/SegmentedTabs.tsx'
import { Spinner } from '#core/ui/status/Spinner.tsx'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { whereFilesArrive } from '#media/save/save-file.ts'
import { ModelChoices } from './ModelChoices.tsx'
import { ProductImage } from './ProductImage.tsx'
import { tryOnViewQuery } from './queries.ts'
import { ResultView } from './ResultView.tsx'
import { chosenModel, TRYON_REASON_EN, type TryOnView } from './try-on.ts'
import { type TryOn, VIDEO_OFF } from './use-try-on.ts'

const TEXTS = defineTexts({
  tr: {
    loading: 'Giydirme yükleniyor…',
    failed: 'Giydirme şu an açılamadı. Biraz sonra yeniden dene.',
    off: 'Bu bağlantı şu an kapalı. Kullanmak için destekten iste.',
    output: 'Çıktı türü',
    photo: 'Fotoğraf',
    videoOff: VIDEO_OFF.tr,
    generate: 'Üret',
    generating: 'Üretiliyor…',
    inactive: (reason: string) => `Giydirme: ${reason}`,
  },
  en: {
    loading: 'Loading try-on…',
    failed: "Try-on couldn't open right now. Try again in a moment.",
    off: 'This connection is off right now. Ask support to turn it on.',
    output: 'Output type',
    photo: 'Photo',
    videoOff: VIDEO_OFF.en,
    generate: 'Generate',
    generating: 'Generating…',
    // The reason arrives in Turkish and is looked up in the table: `şu an kapalı` gives "Try-on:
    // off right now". One that the table lacks is shown as it came, so it still appears, only
    // untranslated.
    inactive: (reason) => `Try-on: ${TRYON_REASON_EN[reason] ?? reason}`,
  },
})

export function TryOnPanel({ tryOn }: { tryOn: TryOn }) {
  const texts = useTexts(TEXTS)
  const waiting = (
    <p className="flex items-center gap-2 text-soft">
      <Spinner />
      {texts.loading}
    </p>
  )

  return (
    <Loaded query={useQuery(tryOnViewQuery())} failed={texts.failed} waiting={waiting}>
      {(view) =>
        view ? <TryOnForm view={view} tryOn={tryOn} /> : <p className="text-soft">{texts.failed}</p>
      }
    </Loaded>
  )
}

/**
 * Gets a view that is there for certain, since the panel has already dealt with an empty one.
 */
function TryOnForm({ view, tryOn }: { view: TryOnView; tryOn: TryOn }) {
  const texts = useTexts(TEXTS)
  const { models, gallery, video, inactiveReason } = view
  const { result, drafting } = tryOn
  // Shown only while video is chosen, and only when there is something to say.
  const elsewhere = whereFilesArrive()
  // Either a stated reason or an empty list of models turns generating off. With a reason, the
  // button also carries it in place of its usual label; with no models and no reason, only the
  // notice above the form explains the disabled button.
  const isOff = Boolean(inactiveReason) || models.length === 0
  // While video is off its tab stays visible but disabled, with the view's reason as the hover
  // title. A `kind` that already stands on video is not reset here; `generate` refuses it with a
  // toast.
  const videoLabel = video.systemOn ? 'Video' : <span title={video.disabledReason}>{texts.videoOff}</span>

  return (
    <div className="grid grid-cols-1 gap-6">
      {isOff && <p className="text-soft">{texts.off}</p>}
      <ModelChoices
        models={models}
        chosenId={chosenModel(models, tryOn.modelId)?.id}
        onChoose={tryOn.setModelId}
      />
      <ProductImage gallery={gallery} image={tryOn.productImage} onChoose={tryOn.setProductImage} />
      <div className="grid grid-cols-1 gap-3">
        <SegmentedTabs
          label={texts.output}
          options={[
            { value: 'photo', label: texts.photo },
            { value: 'video', label: videoLabel, disabled: !video.systemOn },
          ]}
          value={tryOn.kind}
          onChange={tryOn.setKind}
        />
        {tryOn.kind === 'video' && elsewhere && <p className="text-small">{elsewhere}</p>}
        <WorkingButton
          variant={result ? 'outline' : 'default'}
          working={tryOn.isGenerating}
          workingLabel={texts.generating}
          disabled={isOff || drafting.isPending}
          onClick={() => tryOn.generate(view)}
        >
          {inactiveReason ? texts.inactive(inactiveReason) : texts.generate}
        </WorkingButton>
      </div>
      {result && <ResultView result={result} drafting={drafting} />}
    </div>
  )
}
