/*
 * Tells the person that unsaved words from earlier are on show, and lets them go back to the saved
 * text after a confirmation. It does not check for such words itself, so whoever renders it
 * decides when it applies.
 */
import { defineTexts } from '#core/config/locale.ts'
import { ConfirmButton } from '#core/ui/overlay/ConfirmButton.tsx'
import { Notice } from '#core/ui/status/Notice.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { textsOf } from '#posts/detail/own/own-changes.ts'
import { usePostDetail } from '#posts/detail/post-detail.ts'

const TEXTS = defineTexts({
  tr: {
    title: 'Daha önce yazdığın metin duruyor; henüz kaydedilmedi.',
    drop: 'Kayıtlı metne dön',
    question: 'Yazdığın metin silinsin mi?',
  },
  en: {
    title: 'What you wrote earlier is still here, but not saved yet.',
    drop: 'Back to the saved text',
    question: 'Delete what you wrote?',
  },
})

/** Whoever comes back later could take their own words for the stored ones, which a plan sends. */
export function EarlierText() {
  const { own, busy } = usePostDetail()
  const texts = useTexts(TEXTS)
  // The release is given what textsOf picks out of own.changes, not the whole set, which can also
  // hold a newly chosen publish time.
  return (
    <Notice
      role="status"
      title={texts.title}
      action={
        <ConfirmButton
          variant="outline"
          size="sm"
          disabled={busy}
          confirmTitle={texts.question}
          onConfirm={() => own.release(textsOf(own.changes))}
        >
          {texts.drop}
        </ConfirmButton>
      }
    />
  )
}
