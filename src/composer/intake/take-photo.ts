import { changeDraft, currentDraft } from '#composer/draft/draft-store.ts'
import {
  keptWithMedia,
  ownName,
  type Draft,
  type PhotoHistory,
  type PickedFile,
} from '#composer/draft/draft.ts'
import { defineTexts } from '#core/config/locale.ts'
import { reloadOffer } from '#core/errors/not-loaded.ts'
import { toast } from '#core/ui/overlay/toast.ts'
import { pageLocale } from '#locale/page-locale.ts'
import { convertImageFile } from '#media/convert/convert-file.ts'
import { fetchBlob } from '#media/data-url.ts'
import { adviceForPhotoFailure, isNotLoaded, isOutdated } from '#media/failures.ts'
import { DEFAULT_FOCUS_BOX, pickInstagramFormat, WHOLE_PHOTO } from '#media/formats.ts'
import { runIntake, type Intake } from './intake.ts'

const SAMPLE = defineTexts({
  tr: { name: 'Ispanaklı börek', loaded: 'Örnek fotoğraf yüklendi', failed: 'Örnek yüklenemedi' },
  en: { name: 'Spinach börek', loaded: 'Sample photo loaded', failed: "Couldn't load the sample" },
})

/** A name that was read from the last photo goes with it, and so does the sample's; the person's own stays. */
function nameForNext(next: PhotoHistory = {}): Partial<Draft> {
  const { productName, productNameTouched, picked } = currentDraft()
  const isSampleLeft = picked?.isSample && !next.isSample
  const isSampleName = Object.values(SAMPLE).some(({ name }) => name === productName)
  if (isSampleLeft && isSampleName) return { productName: '', productNameTouched: false }
  return { productName: productNameTouched ? productName : '' }
}

/** What outlives a change of the photo by another tool, such as the logo and words on top of it. */
export function historyAfterTool(): PhotoHistory {
  const { marks, isDesign, isSample, isLayoutChosen, placedIn, uncut, cutAt } = currentDraft().picked ?? {}
  return { marks, isDesign, isSample, isLayoutChosen, placedIn, uncut, cutAt }
}

/** A phone without room may have kept the edited photo and not the one before: then the editor goes on from it. */
const withWholeEdit = (picked: PickedFile): PickedFile =>
  picked.edited && !picked.edited.from ? { ...picked, edited: undefined } : picked

/** For a file that had to be fetched first: it keeps its turn, before whatever was picked meanwhile. */
export async function takeFile(intake: Intake, source: File, history?: PhotoHistory): Promise<boolean> {
  const { waiting, mediaKind } = currentDraft()
  const isLeft = waiting?.file === source
  const picked = withWholeEdit(isLeft ? waiting : { ...history, name: source.name, file: source })
  // What waits is of the draft's own kind, and a photo on its way to a video's draft may still fail.
  if (mediaKind === 'image') changeDraft({ waiting: picked })
  intake.report(1)
  try {
    const { master, screenCopy, width, height, format, hasAlpha, edgeColor, plainGround, ...seen } =
      await convertImageFile(source, (_stage, percentage) => intake.report(percentage), {
        screenCopy: true,
        centreCutOut: !picked.isDesign && picked.cutAt !== null,
      })
    const { edited, marks } = picked
    const isDesign = picked.isDesign ?? seen.isDesign
    const cutAt = picked.cutAt === undefined ? seen.cutAt : picked.cutAt
    // The editor has shown the photo framed around its own box.
    const focus = isDesign ? WHOLE_PHOTO : (edited?.focus ?? seen.focus)
    const pick = isDesign || edited ? pickInstagramFormat(width, height, focus) : seen.pick
    const ground = isDesign ? edgeColor : undefined
    const photoMeta = {
      width,
      height,
      focus,
      pick: pick.format,
      format,
      source,
      hasAlpha,
      ground,
      plainGround,
    }
    if (!intake.counts()) return false
    return intake.deliver({
      mediaKind: 'image',
      picked: { ...picked, isDesign, cutAt },
      photo: URL.createObjectURL(master),
      screenPhoto: screenCopy ? URL.createObjectURL(screenCopy) : null,
      photoMeta,
      uneditedPhoto: edited?.from ? URL.createObjectURL(edited.from) : null,
      editorLogo: marks?.logo ? URL.createObjectURL(marks.logo) : null,
      ...(isLeft ? keptWithMedia(currentDraft()) : nameForNext(picked)),
    })
  } catch (error) {
    if (!intake.counts()) return false
    const advice = adviceForPhotoFailure(error)[pageLocale()]
    toast.error(advice, isOutdated(error) ? reloadOffer() : undefined)
    // What only lacked its code is read by the page that is loaded anew.
    if (!isNotLoaded(error) && currentDraft().waiting === picked) changeDraft({ waiting: null })
    return false
  }
}

/** Makes any picked file the post's photo, and says whether it did. One that cannot be read changes nothing. */
export function handlePhotoFile(source: File, history?: PhotoHistory): Promise<boolean> {
  return runIntake((intake) => takeFile(intake, source, history))
}

/**
 * Replaces the photo by what a tool makes of it, which may change its history. Once another was picked, neither result
 * nor failure is told.
 */
export function reworkPhoto(
  rework: (photo: string, report: Intake['report']) => Promise<PhotoHistory & { file: File }>,
): Promise<boolean> {
  return runIntake(async (intake) => {
    const { photo } = currentDraft()
    const isWanted = () => intake.counts() && currentDraft().photo === photo
    try {
      const made = photo && (await rework(photo, intake.report))
      if (!made || !isWanted()) return false
      const { file, ...history } = made
      return await takeFile(intake, file, { ...historyAfterTool(), ...history })
    } catch (error) {
      if (isWanted()) throw error
      return false
    }
  })
}

/** For a picture that needs no converting, because we made it ourselves. */
export function setPhotoFromDataUrl(make: () => Promise<string>, history?: PhotoHistory): Promise<boolean> {
  return runIntake(async (intake) => {
    const [photo, { loadImageWithCors }] = await Promise.all([make(), import('#media/load-image.ts')])
    const { naturalWidth: width, naturalHeight: height } = await loadImageWithCors(photo)
    const file = new File([await fetchBlob(photo)], 'photo.jpg', { type: 'image/jpeg' })
    return intake.deliver({
      mediaKind: 'image',
      picked: { ...history, name: file.name, file },
      photo,
      photoMeta: {
        width,
        height,
        focus: DEFAULT_FOCUS_BOX,
        pick: pickInstagramFormat(width, height).format,
        format: 'jpeg',
        source: null,
        hasAlpha: false,
      },
      ...nameForNext(history),
    })
  })
}

export async function trySample(): Promise<void> {
  const texts = SAMPLE[pageLocale()]
  const load = async () => (await import('#media/samples/sample-photo.ts')).loadSamplePhoto()
  try {
    if (!(await setPhotoFromDataUrl(load, { isSample: true }))) return
    if (!currentDraft().productName.trim()) changeDraft(ownName(texts.name))
    toast(texts.loaded)
  } catch {
    toast.error(texts.failed)
  }
}
