import type { PlaceChoice } from '#business/place/place-choice.ts'
import { PRODUCT_NAME_MAX, type PostGenerationInput } from '#composer/create/generation-input.ts'
import type { MediaKind, PlatformId } from '#core/config/platforms.ts'
import type { PhotoChange, PhotoMarks } from '#media/editor/photo-edit.ts'
import type { Crop, FocusBox, ImageFormatKind, InstagramFormatKey, Size } from '#media/formats.ts'
import type { Point } from '#media/geometry.ts'
import type { FormatChoice } from '#media/InstagramFormatPicker.tsx'
import type { AiImageAnalysis, ImageScore } from '#media/score/image-score.ts'
import type { StoryText } from '#media/story/story-text.ts'
import type { CustomTexts } from '#platforms/caption/combined-caption.ts'
import type { CardForm } from '#shopdesk/products/card-form.ts'
import type { Fact, ProductCard } from '#shopdesk/products/product-card.ts'

export const TOPIC_BRIEF_MAX = 280
export const READY_CAPTION_MAX = 2200

export interface PhotoMeta extends Size {
  focus: FocusBox
  /** The format that suits the photo. */
  pick: InstagramFormatKey
  format: ImageFormatKind
  /** The file as it was picked. */
  source: File | null
  hasAlpha: boolean
  /** Of a finished design: the colour of its edge, on which it stands in a frame of another shape. */
  ground?: string
  /** Of a photo before a plain wall: its colour. */
  plainGround?: string
}

/** What the photo or the video is made from, also in a page that is loaded anew. */
export interface PickedFile extends PhotoHistory {
  name: string
  /** Missing when the device had no room to keep it. */
  file?: File
}

export interface PhotoHistory {
  /** Where the editor's crop and filter made the photo: it goes on from the one before, if the device kept that. */
  edited?: { from?: Blob; fromFocus: FocusBox; change: PhotoChange; focus: FocusBox }
  /** The editor's logo and words. They stand on the finished picture, so the photo itself has none. */
  marks?: Omit<PhotoMarks, 'logo'> & { logo?: Blob }
  /** Finished elsewhere, words and all: it is shown whole, in its own colours, and gets no layout until one is chosen. */
  isDesign?: boolean
  /** Of the sample that anybody can try. */
  isSample?: boolean
  /** What was chosen in the layout sheet holds for the design. */
  isLayoutChosen?: boolean
  /** The automatic format in which the person has placed the photo. Another layout does not change it any more. */
  placedIn?: InstagramFormatKey
  /** Of a product's card: the post's words beside the card's own, as they stood when the card had filled it. */
  broughtWith?: string
  /** The address that the product's card had for it, as long as no tool has changed it. */
  cardPhoto?: string
  /** Where the background was removed on the way here: the photo that still had it. */
  uncut?: PickedFile
  /**
   * Of a product without background, on a canvas of its own: where its photo had cut it off, if anywhere. Null where a
   * place chosen by hand before has stayed.
   */
  cutAt?: Point | null
}

/** Made by hand for the photo. It holds in frames of this shape; an earlier release has not noted it. */
export interface HandCrop extends Crop {
  aspectRatio?: string
}

/** What the person has said about this one post. */
export interface DraftWords {
  productName: string
  /** Typed, or filled from a link or the sample. Until then a title read from the photo may replace it. */
  productNameTouched: boolean
  topicBrief: string
  readyCaption: string
  customTexts: CustomTexts
  storyText: StoryText | null
  /** The name that the writer made the Story line from; null once the line is the person's own. */
  storyTextFor: string | null
  /** The product is to be kept as a card once the post is there. */
  saveCard: boolean
  /** It was begun for the card, whose fields stand open. */
  begunForCard: boolean
  cardForm: CardForm
  /** What the last card put into the form, to tell it from what was typed. */
  fromCard: (Pick<DraftWords, 'topicBrief' | 'cardForm'> & Pick<ProductCard, 'id' | 'name'>) | null
  /** What was typed in the tools' sheets, by their names. */
  toolForms: Record<string, unknown>
  /** Picked before the person turned from photo to video, or back: it stands again when its kind is chosen again. */
  otherMedia: (Partial<DraftMedia> & { crop: HandCrop | null }) | null
}

/** How and where the post is to go out. These stay when the form is cleared. */
export interface DraftChoices {
  mediaKind: MediaKind
  formatChoice: FormatChoice
  videoAsStory: boolean
  alsoStory: boolean
  previewView: 'feed' | 'story'
  /** Never holds Facebook, which is a flag of its own. */
  platforms: PlatformId[]
  includeFacebook: boolean
  /** For the person, or they have chosen themselves. */
  defaultPlatformPicked: boolean
  /** Null until it is chosen here: the shop's default template holds, unless its layout is locked. */
  useBuiltInLayout: boolean | null
  /** Null until one is picked here: the account's layout holds, or else the device's. */
  templateLayoutId: number | null
  /** A saved template. Null: never chosen. Empty: "No template". */
  templateId: string | null
  schemaId: string | null
  locationOff: boolean
  /** Goes before the business's place. */
  locationPick: PlaceChoice | null
  publishMode: 'now' | 'later'
  /** Turkey wall text. */
  scheduledAt: string
  occasion: string
  fromWeatherCampaign: boolean
  /** What was typed into the dialog that has a picture drawn. */
  imagePrompt: string
  /** The address's query as it was last taken over. */
  readQuery: string
  /** The history entry whose link has been taken over, see `historyEntry`. */
  readEntry: string
}

/** The photo or the video, and all that was made from it. */
interface DraftMedia {
  picked: PickedFile | null
  /** Picked and not to be seen yet: it is being read, was left by an earlier page, or could not be kept. */
  waiting: PickedFile | null
  /** The address of the master photo, before any framing. */
  photo: string | null
  /** A smaller copy of a large photo, for the screen. */
  screenPhoto: string | null
  photoMeta: PhotoMeta | null
  /** The addresses of the photo in `picked.edited` and of the logo in `picked.marks`. */
  uneditedPhoto: string | null
  editorLogo: string | null
  videoFile: File | null
  videoUrl: string | null
  videoCover: string | null
  /** Null where this browser cannot tell. */
  videoSeconds: number | null
  /** The finished picture, but for a Story's line; null when it could not be made. */
  previewImage: string | null
  /** What `previewImage` was made from: see `pictureKey`. */
  previewKey: string
  visualScore: ImageScore | null
  /** What the server's AI said, where `visualScore` comes from it. */
  analysis: AiImageAnalysis | null
  scoreBusy: boolean
  /** The photo and format whose score was last asked for. */
  analysedImageKey: string
  titleState: 'idle' | 'reading' | 'done' | 'empty' | 'busy'
  storyTextMoved: boolean
  /**
   * Made with the first attempt and kept for the next, so that one wish never becomes two posts. Another photo is
   * another product's, whose post is a wish of its own.
   */
  wishId: string | null
  /** What was sent to have the post made, until the person knows how that ended. */
  asked: PostGenerationInput | null
  /** The photo of the product's card could not be had, and none was picked since. */
  lacksCardPhoto: boolean
}

export type WordlessDraft = DraftChoices & DraftMedia
export type Draft = DraftWords & WordlessDraft

export const NO_WORDS: DraftWords = {
  productName: '',
  productNameTouched: false,
  topicBrief: '',
  readyCaption: '',
  customTexts: {},
  storyText: null,
  storyTextFor: '',
  saveCard: false,
  begunForCard: false,
  cardForm: {},
  fromCard: null,
  toolForms: {},
  otherMedia: null,
}

export const FIRST_CHOICES: DraftChoices = {
  mediaKind: 'image',
  formatChoice: 'auto',
  videoAsStory: false,
  alsoStory: false,
  previewView: 'feed',
  platforms: ['instagram'],
  includeFacebook: false,
  defaultPlatformPicked: false,
  useBuiltInLayout: null,
  templateLayoutId: null,
  templateId: null,
  schemaId: null,
  locationOff: false,
  locationPick: null,
  publishMode: 'now',
  scheduledAt: '',
  occasion: '',
  fromWeatherCampaign: false,
  imagePrompt: '',
  readQuery: '',
  readEntry: '',
}

export const NO_MEDIA: DraftMedia = {
  picked: null,
  waiting: null,
  photo: null,
  screenPhoto: null,
  photoMeta: null,
  uneditedPhoto: null,
  editorLogo: null,
  videoFile: null,
  videoUrl: null,
  videoCover: null,
  videoSeconds: null,
  previewImage: null,
  previewKey: '',
  visualScore: null,
  analysis: null,
  scoreBusy: false,
  analysedImageKey: '',
  titleState: 'idle',
  storyTextMoved: false,
  wishId: null,
  asked: null,
  lacksCardPhoto: false,
}

export const EMPTY_DRAFT: Draft = { ...NO_WORDS, ...FIRST_CHOICES, ...NO_MEDIA }

/** What the photo or the video can be made from again, and what then still holds. */
export function mediaToRemake(draft: Draft): Partial<DraftMedia> {
  const { waiting, picked, titleState, lacksCardPhoto } = draft
  return {
    ...keptWithMedia(draft),
    waiting: waiting ?? picked,
    lacksCardPhoto,
    titleState: titleState === 'reading' ? 'idle' : titleState,
  }
}

/** The draft as a page loaded anew finds it: whatever is made from the picked file has to be made again. */
export const withoutMade = (draft: Draft): Draft => ({ ...draft, ...NO_MEDIA, ...mediaToRemake(draft) })

/** What holds on for the same photo or video when a page that is loaded anew makes it again. */
export const keptWithMedia = ({ titleState, storyTextMoved, wishId, asked }: Draft): Partial<Draft> => ({
  titleState,
  storyTextMoved,
  wishId,
  asked,
})

/** It has words of its own, and nothing is laid over them. */
export const isBareDesign = ({ picked }: WordlessDraft) => picked?.isDesign === true && !picked.isLayoutChosen

/** What the photo stands on where it leaves room, if that is no blur of it. */
export const groundOf = ({ photoMeta }: Pick<WordlessDraft, 'photoMeta'>) =>
  photoMeta?.ground ?? (photoMeta?.hasAlpha ? '#fff' : photoMeta?.plainGround)

/** The editor's logo and words, as they are drawn; null when there are none. */
export function marksOf({ picked, editorLogo }: WordlessDraft): PhotoMarks | null {
  const marks = picked?.marks
  if (!marks || !(editorLogo || marks.text.trim() || marks.mark.trim())) return null
  return { ...marks, logo: editorLogo ?? '' }
}

/** A name that comes from the person, by hand or through a link. No title read from the photo replaces it. */
export function ownName(productName: string): Partial<Draft> {
  return { productName, productNameTouched: true, titleState: 'idle' }
}

/** The product's facts without those that a card brought. */
export const typedFacts = ({ cardForm, fromCard }: Draft): CardForm =>
  Object.fromEntries(
    Object.entries(cardForm).filter(([fact, { text }]) => fromCard?.cardForm[fact as Fact]?.text !== text),
  )

/** What the person typed. What a card brought is left out: its price would be told of another product. */
export const withoutCard = (draft: Draft): Pick<Draft, 'topicBrief' | 'cardForm' | 'fromCard'> => ({
  topicBrief: draft.topicBrief === draft.fromCard?.topicBrief ? '' : draft.topicBrief,
  cardForm: typedFacts(draft),
  fromCard: null,
})

/** For a tool whose text is of this product, whichever the post was of. */
export function turnedTo(product: string, draft: Draft): Partial<Draft> {
  const productName = product.slice(0, PRODUCT_NAME_MAX)
  return { ...(productName !== draft.fromCard?.name && withoutCard(draft)), ...ownName(productName) }
}

/** A text that a tool has written of a product. The product names the post where nobody has. */
export const toolText = (readyCaption: string, product: string, draft: Draft): Partial<Draft> => ({
  readyCaption,
  ...(!draft.productName.trim() && turnedTo(product, draft)),
})

/** What the post still lacks, in the order of the screen. */
export function missingFrom(draft: Draft): 'photo' | 'video' | 'name' | null {
  if (draft.mediaKind === 'image' && !draft.photo) return 'photo'
  if (draft.mediaKind === 'video' && !draft.videoCover) return 'video'
  return draft.productName.trim() ? null : 'name'
}

/** Turkey wall text, or null for a post that is not wished for later. */
export function wishedTime({ publishMode, scheduledAt }: WordlessDraft): string | null {
  return (publishMode === 'later' && scheduledAt) || null
}
