/*
 * Holds the try-on's choices, its generation and the step into a draft for whatever renders the
 * panel. `generate` checks the choices in turn, tells the first one that doesn't fit by toast, and
 * sends the rest of the way only what passed. Model, image and kind are stored under fixed keys,
 * the same for the page and the sheet, while the wish id belongs to the one component that called
 * the hook.
 */
import { useRef } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import { useChange } from '#core/data/use-change.ts'
import { useLastingChange } from '#core/data/use-lasting-change.ts'
import { useTyped } from '#core/typed/typed-store.ts'
import { toast } from '#core/ui/overlay/toast.ts'
import { useTexts } from '#locale/use-locale.ts'
import { isFileLost } from '#media/save/save-file.ts'
import { addToDraftMutation, generateMutation } from './queries.ts'
import { chosenModel, type TryOnKind, type TryOnView } from './try-on.ts'

/**
 * Exported so that the panel's disabled tab and the toast here use the same words.
 */
export const VIDEO_OFF = defineTexts({ tr: 'Video şu an kapalı', en: 'Video is off right now' })

const TEXTS = defineTexts({
  tr: {
    noModel: 'Bir manken seç.',
    preparing: 'Bu manken henüz hazırlanıyor.',
    noImage: 'Ürün görseli seç.',
    videoOff: VIDEO_OFF.tr,
    failed: 'Üretim başarısız.',
    added: 'Taslağa eklendi.',
    notAdded: 'Taslak yazılamadı.',
  },
  en: {
    noModel: 'Pick a model.',
    preparing: 'This model is still being prepared.',
    noImage: 'Choose a product image.',
    videoOff: VIDEO_OFF.en,
    failed: 'Generation failed.',
    added: 'Added to the draft.',
    notAdded: "Couldn't write the draft.",
  },
})

export type TryOn = ReturnType<typeof useTryOn>

/** Held by whatever shows the panel, so that the choices and a paid result outlast the closing of a sheet. */
export function useTryOn() {
  const texts = useTexts(TEXTS)
  const [modelId, setModelId] = useTyped('try-on-model', '')
  const [productImage, setProductImage] = useTyped('try-on-image', '')
  const [kind, setKind] = useTyped<TryOnKind>('try-on-kind', 'photo')
  const wishId = useRef<string>(undefined)
  const generation = useLastingChange(generateMutation(), { fallback: texts.failed })
  const drafting = useChange(addToDraftMutation(), {
    fallback: texts.notAdded,
    onDone: () => toast.success(texts.added),
  })

  async function generate({ models, video }: TryOnView): Promise<unknown> {
    // Chosen by the same rule as the panel's marked model: the picked id, else the first with
    // reference images, else the first of all. What is sent is therefore what was marked, even if
    // nobody tapped it.
    const model = chosenModel(models, modelId)
    if (!model) return toast.error(texts.noModel)
    // Reached when the picked model isn't ready, or when none of them is.
    if (!model.hasReference) return toast.error(texts.preparing)
    if (!productImage) return toast.error(texts.noImage)
    if (kind === 'video' && !video.systemOn) return toast.error(texts.videoOff)
    if (kind === 'video' && isFileLost()) return undefined

    // A repeated press after a failed send reuses the id, so the server can recognise the same
    // wish. Only an answer that worked clears it, and the next press then makes a new one.
    wishId.current ??= crypto.randomUUID()
    const worked = await generation.send({ modelId: model.id, productImage, kind, wishId: wishId.current })
    if (worked) wishId.current = undefined
    return worked
  }

  // `result` is empty while a generation runs, so an earlier picture doesn't stand beside the
  // working button.
  return {
    modelId,
    setModelId,
    productImage,
    setProductImage,
    kind,
    setKind,
    generate,
    isGenerating: generation.isPending,
    result: generation.isPending ? undefined : generation.answer,
    drafting,
  }
}
