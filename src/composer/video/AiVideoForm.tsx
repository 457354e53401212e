/*
 * Takes the description of a video and asks for it to be generated. The answer only starts the
 * work, so the form reports that with a toast and shows no video itself.
 */
import { useChange } from '#core/data/use-change.ts'
import { NOT_COMPLETED } from '#core/errors/not-completed.ts'
import { useTyped } from '#core/typed/typed-store.ts'
import { TextareaField } from '#core/ui/form/TextareaField.tsx'
import { DialogFoot } from '#core/ui/overlay/Dialog.tsx'
import { toast } from '#core/ui/overlay/toast.ts'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { VIDEO_PROMPT_MAX, VIDEO_PROMPT_MIN } from './ai-video.ts'
import { startAiVideoMutation } from './queries.ts'

/**
 * Blanks at the ends do not count towards the minimum of 10: nine letters and five spaces leave
 * the button disabled.
 */
export function AiVideoForm({ shown }: { shown: boolean }) {
  const [prompt, setPrompt, forget] = useTyped('ai-video', '')
  const start = useChange(startAiVideoMutation(), {
    ...NOT_COMPLETED,
    // `forget` gets the text that was sent, since the field may hold other words by the time the
    // answer comes.
    onDone(_answer, sent) {
      forget(sent)
      toast.success('Video hazırlanıyor; birkaç dakika sürebilir.')
    },
  })
  // Stands after the hooks, because React needs the same hooks on each render.
  if (!shown) return null

  return (
    <>
      <TextareaField
        label="Videoyu anlat"
        placeholder="örn. Ahşap masada dönen el yapımı seramik kupa, sıcak ışık"
        maxLength={VIDEO_PROMPT_MAX}
        value={prompt}
        onValue={setPrompt}
      />
      <DialogFoot>
        <WorkingButton
          lang="tr"
          working={start.isPending}
          disabled={prompt.trim().length < VIDEO_PROMPT_MIN}
          onClick={() => start.send(prompt)}
        >
          Video üret
        </WorkingButton>
      </DialogFoot>
    </>
  )
}
