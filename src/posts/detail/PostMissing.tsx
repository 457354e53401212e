/*
 * Tells the reader that the post is gone, in a heading that is announced as an alert. Text that
 * was still being written is shown in a read-only field, and a link leads back to the list of
 * posts.
 */
import { Link } from '@tanstack/react-router'
import { defineTexts } from '#core/config/locale.ts'
import { Button } from '#core/ui/Button.tsx'
import { TextareaField } from '#core/ui/form/TextareaField.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { POST_NOT_FOUND } from '#posts/post.ts'

const TEXTS = defineTexts({
  tr: { back: 'Geri', unsaved: 'Yazdığın metin' },
  en: { back: 'Back', unsaved: 'The text you wrote' },
})

/** `unsaved` is what the person was writing when the post went, left for them to copy. */
export function PostMissing({ unsaved }: { unsaved?: string }) {
  // An `unsaved` that is undefined or an empty string is falsy, so the field is left out and only
  // the heading and the link remain.
  const texts = useTexts(TEXTS)
  const title = useTexts(POST_NOT_FOUND)
  return (
    <div className="grid max-w-xl justify-items-start gap-4 pt-6">
      <div className="counter w-full" aria-hidden>
        <div className="ui-place w-24" />
      </div>
      <div role="alert">
        <h1 className="text-decision">{title}</h1>
      </div>
      {unsaved && (
        <TextareaField label={texts.unsaved} value={unsaved} rows={8} readOnly className="w-full" />
      )}
      <Button asChild variant="outline">
        <Link to="/posts" activeOptions={{ exact: true }}>
          {texts.back}
        </Link>
      </Button>
    </div>
  )
}
