/*
 * The field for the line that lies on a Story picture, with buttons to have it written or removed.
 * The text is held in the draft and not here, so the field and the line drawn on the photo show
 * the same words. Typing and removing both go through `typeStoryText`.
 */
import { Sparkles } from 'lucide-react'
import { useDraft } from '#composer/draft/draft-store.ts'
import { storyLineOf } from '#composer/draft/frame.ts'
import { defineTexts } from '#core/config/locale.ts'
import { Button } from '#core/ui/Button.tsx'
import { TextField } from '#core/ui/form/TextField.tsx'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { STORY_TEXT_MAX_LENGTH } from '#media/story/story-text.ts'
import { typeStoryText, useStoryPlacement, useStoryWriter } from './story-line.ts'

const TEXTS = defineTexts({
  tr: {
    title: 'Hikâye yazısı (görselin üstünde)',
    placeholder: 'Kısa yazı, 6-8 kelime',
    writing: 'Yazılıyor…',
    write: 'Yapay zekâ yazsın',
    remove: 'Kaldır',
    note: 'Yazıyı önizlemede sürükleyerek taşı. Hikâyede açıklama olmaz.',
  },
  en: {
    title: 'Story text (on the image)',
    placeholder: 'Short line, 6-8 words',
    writing: 'Writing…',
    write: 'Write with AI',
    remove: 'Remove',
    note: 'Drag the text on the preview to move it. Stories have no caption.',
  },
})

/** Shown while the photo is a Story. As long as it is, the line is written and placed by itself. */
export function StoryTextBox() {
  const texts = useTexts(TEXTS)
  const draft = useDraft()
  // Called before the button is pressed because the hook also writes on its own while this box is
  // mounted; the button asks for a line by hand. It is disabled while the product name is blank.
  const { writeStoryText, storyTextBusy } = useStoryWriter(draft)
  // Returns nothing to draw: its effect is on the draft, where the preview finds the line's
  // position.
  useStoryPlacement(draft)
  // A draft without a Story line gives an empty string, so the field stays controlled. The
  // "writing" placeholder can be seen only in this empty state.
  const text = storyLineOf(draft)?.text ?? ''

  return (
    <div className="mt-2 grid gap-2">
      <TextField
        label={texts.title}
        hint={texts.note}
        placeholder={storyTextBusy ? texts.writing : texts.placeholder}
        maxLength={STORY_TEXT_MAX_LENGTH}
        autoComplete="off"
        value={text}
        onValue={typeStoryText}
      />
      <div className="flex flex-wrap gap-x-5">
        <WorkingButton
          variant="outline"
          size="sm"
          working={storyTextBusy}
          disabled={!draft.productName.trim()}
          onClick={writeStoryText}
        >
          <Sparkles />
          {texts.write}
        </WorkingButton>
        {text.trim() && (
          <Button variant="ghost" size="sm" onClick={() => typeStoryText('')}>
            {texts.remove}
          </Button>
        )}
      </div>
    </div>
  )
}
