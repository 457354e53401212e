/*
 * Lays out the second composer step: the product name, the ready caption, the detailed topic and
 * the further options. The shared draft holds every value, and each field writes its change back
 * there, so the parts meet only through the draft. What is shown depends on two questions: whether
 * the post has a caption at all, and whether it is a photo. A pick from the caption library lands
 * in the draft and thereby brings up the ready caption field.
 */
import { usePostingShop } from '#business/posting-shop.ts'
import { PRODUCT_NAME_MAX } from '#composer/create/generation-input.ts'
import { changeDraft, useDraft } from '#composer/draft/draft-store.ts'
import { ownName, TOPIC_BRIEF_MAX } from '#composer/draft/draft.ts'
import { isStoryOnly } from '#composer/draft/frame.ts'
import { useVision } from '#composer/draft/use-vision.ts'
import { ComposerStep } from '#composer/screen/ComposerStep.tsx'
import { VelkoButton } from '#composer/velko/VelkoButton.tsx'
import { defineTexts } from '#core/config/locale.ts'
import { TextareaField } from '#core/ui/form/TextareaField.tsx'
import { TextField } from '#core/ui/form/TextField.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { usePostWords } from '#locale/use-post-words.ts'
import { CaptionLibrary } from '#posts/caption-library/CaptionLibrary.tsx'
import { CaptionOptionsSection } from './CaptionOptionsSection.tsx'
import { ReadyCaption } from './ReadyCaption.tsx'

/**
 * The keys of titleNotes must stay the same as the values of titleState, because the draft's state
 * looks up the hint directly. A new state needs a note in both languages.
 */
const TEXTS = defineTexts({
  tr: {
    name: 'Ürün Adı',
    namePlaceholder: 'Örn. Ispanaklı börek, yaz koleksiyonu',
    readingPlaceholder: 'Görsel inceleniyor…',
    titleNotes: {
      idle: '',
      reading: 'Yapay zeka görseli inceliyor; başlık birazdan gelir. İstersen kendin yaz.',
      done: 'Başlık görselden çıkarıldı. İstediğin gibi değiştirebilirsin.',
      empty: 'Görselden başlık çıkarılamadı. Ürünün adını kendin yaz.',
      busy: 'Yapay zeka şu an yoğun; başlık için bir dakika bekle ya da kendin yaz.',
    },
    topic: 'Detaylı konu',
    topicPlaceholder: 'Detaylı konu: sabah çıkmış, peynirli, 90 TL…',
    noteWithoutVision: 'Açıklama yazdıklarından hazırlanır; uydurma bilgi eklenmez.',
    noteBesideReady: 'Açıklama hazır metnin kendisidir; buraya yazdığın ona eklenmez.',
  },
  en: {
    name: 'Product Name',
    namePlaceholder: 'e.g. Spinach börek, summer collection',
    readingPlaceholder: 'Reading the image…',
    titleNotes: {
      idle: '',
      reading: 'AI is reading the image; the title arrives in a moment. You can also type it yourself.',
      done: 'Title taken from the image. Change it as you like.',
      empty: "Couldn't get a title from the image. Type the product name yourself.",
      busy: 'The AI is busy right now; wait a minute for the title, or type it yourself.',
    },
    topic: 'Details',
    topicPlaceholder: 'Details: baked this morning, with cheese, 90 TL…',
    noteWithoutVision: 'The caption is written from what you tell us; nothing is made up.',
    noteBesideReady: 'The caption is the ready text itself; what you type here is not added to it.',
  },
})

export function CaptionStep() {
  const t = usePostWords()
  const texts = useTexts(TEXTS)
  const draft = useDraft()
  const shop = usePostingShop()
  const vision = useVision()
  const { productName, titleState, topicBrief } = draft
  // A post that goes out only as a Story has no caption, which removes the library, the ready
  // caption and the caption options together.
  const hasCaption = !isStoryOnly(draft)

  // Without vision the note promises only what the typed words can give, as the image is not read.
  const ownNote = vision ? t('share.note') : texts.noteWithoutVision
  // On a video no words can stand.
  const hasWords = hasCaption || draft.mediaKind === 'image'
  // Trimmed, so a ready caption of nothing but spaces does not count and the topic keeps its usual
  // note. The ReadyCaption field gets the untrimmed value and still shows for those spaces, so
  // that they can be seen and removed.
  const hasReady = hasCaption && draft.readyCaption.trim() !== ''

  // Without a caption this is false, which React draws as nothing, so the step simply has no
  // aside. The text already typed is handed over too, along with the product and business names.
  const library = hasCaption && (
    <CaptionLibrary
      product={productName}
      business={shop?.profile.businessName}
      typed={draft.readyCaption}
      onPick={(readyCaption) => changeDraft({ readyCaption })}
    />
  )

  // The name goes through ownName instead of a plain patch, unlike the topic, so keep that call
  // when changing the field. The topic stays editable beside a ready caption, but its hint then
  // changes to say that the words are not added. For a video Story both the topic and the options
  // are gone, and only the name is left.
  return (
    <ComposerStep n={2} title={t('share.caption')} aside={library}>
      <div className="grid grid-cols-1 gap-x-5 gap-y-3 @[35rem]:grid-cols-2 @[35rem]:grid-rows-[auto_auto_1fr] @[35rem]:items-start @[35rem]:gap-y-0">
        <TextField
          id="product"
          label={texts.name}
          aside={<VelkoButton />}
          hint={texts.titleNotes[titleState]}
          placeholder={titleState === 'reading' ? texts.readingPlaceholder : texts.namePlaceholder}
          maxLength={PRODUCT_NAME_MAX}
          autoComplete="off"
          value={productName}
          onValue={(name) => changeDraft(ownName(name))}
        />
        {hasCaption && <ReadyCaption value={draft.readyCaption} />}
        {hasWords && (
          <>
            <TextareaField
              label={texts.topic}
              hint={hasReady ? texts.noteBesideReady : ownNote}
              placeholder={texts.topicPlaceholder}
              className="@[35rem]:col-start-2 @[35rem]:row-span-3 @[35rem]:row-start-1 @[35rem]:[&_textarea]:min-h-0"
              rows={2}
              maxLength={TOPIC_BRIEF_MAX}
              value={topicBrief}
              onValue={(text) => changeDraft({ topicBrief: text })}
            />
            <CaptionOptionsSection hasCaption={hasCaption} />
          </>
        )}
      </div>
    </ComposerStep>
  )
}
