/*
 * Shows the ready caption for editing, with a button that removes it. The text itself lives in the
 * draft and comes in as a prop; only the question of whether someone is typing is kept here.
 */
import { useState } from 'react'
import { changeDraft } from '#composer/draft/draft-store.ts'
import { READY_CAPTION_MAX } from '#composer/draft/draft.ts'
import { defineTexts } from '#core/config/locale.ts'
import { Button } from '#core/ui/Button.tsx'
import { TextareaField } from '#core/ui/form/TextareaField.tsx'
import { useTexts } from '#locale/use-locale.ts'

const TEXTS = defineTexts({
  tr: { label: 'Hazır metin', note: 'Bu metin açıklama olur. Yapay zekâ kullanılmaz.', remove: 'Kaldır' },
  en: { label: 'Ready caption', note: 'This text is used as the caption. No AI.', remove: 'Remove' },
})

/** Shown once there is a ready caption. Emptied by hand, it waits for new words until it is left. */
export function ReadyCaption({ value }: { value: string }) {
  const texts = useTexts(TEXTS)
  // Keeps the field in place while its text is empty. Selecting all and deleting gives an empty
  // value with typing true, so the field stays; leaving it sets typing to false and the field
  // goes.
  const [typing, setTyping] = useState(false)
  if (!value && !typing) return null

  // Typing passes true and the remove button false, which is why the button makes the field vanish
  // at once.
  function change(readyCaption: string, stillTyping: boolean) {
    setTyping(stillTyping)
    changeDraft({ readyCaption })
  }

  return (
    <div className="@[35rem]:mt-3">
      <TextareaField
        label={texts.label}
        rows={3}
        maxLength={READY_CAPTION_MAX}
        value={value}
        onValue={(text) => change(text, true)}
        onBlur={() => setTyping(false)}
      />
      <p className="flex items-center justify-between gap-4 text-smallest text-soft">
        {texts.note}
        <Button variant="ghost" size="sm" className="flex-none" onClick={() => change('', false)}>
          {texts.remove}
        </Button>
      </p>
    </div>
  )
}
