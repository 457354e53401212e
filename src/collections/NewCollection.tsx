/*
 * Creates a collection from a typed name or, while there are none, from a tapped idea. Both ways
 * go through the same `send`, so the answer may belong to a name that is not in the field. The
 * code therefore compares the request with the typed text before it clears the field or shows a
 * refusal. After a success the new id goes to the parent.
 */
import { FolderPlus } from 'lucide-react'
import type { FormEvent } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import { useChange } from '#core/data/use-change.ts'
import { FailureLine } from '#core/errors/FailureLine.tsx'
import { useTyped } from '#core/typed/typed-store.ts'
import { Button } from '#core/ui/Button.tsx'
import { TextField } from '#core/ui/form/TextField.tsx'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { useLocale, useTexts } from '#locale/use-locale.ts'
import { COLLECTION_IDEAS, COLLECTION_NAME_MAX } from './collection.ts'
import { createCollectionMutation } from './queries.ts'

const TEXTS = defineTexts({
  tr: {
    name: 'Koleksiyon adı',
    placeholder: 'Yeni koleksiyon, örn. Sonbahar',
    create: 'Oluştur',
    ideas: 'Başlamak için fikirler',
    hint: 'Birine dokun, hemen oluşsun.',
    failed: 'Koleksiyon oluşturulamadı.',
  },
  en: {
    name: 'Collection name',
    placeholder: 'New collection, e.g. Autumn',
    create: 'Create',
    ideas: 'Ideas to start',
    hint: 'Tap one to create it.',
    failed: 'The collection could not be created.',
  },
})

export function NewCollection({ isFirst, onCreated }: { isFirst: boolean; onCreated: (id: string) => void }) {
  const texts = useTexts(TEXTS)
  const { locale } = useLocale()
  const [typed, setTyped] = useTyped('collection', '')
  // The trimmed name is what gets sent and compared, while the field keeps the spaces as typed. A
  // text of spaces alone counts as empty.
  const name = typed.trim()
  const { send, isPending, answer, error, request } = useChange(createCollectionMutation(locale), {
    onDone(creation, created) {
      if (!creation.ok) return
      // Clears the field if it still holds the name that was created. If "Autumn" was sent and
      // "Winter" has been typed since, "Winter" stays. The updater form is needed to see the text
      // as it is now and not as it was when sending.
      setTyped((now) => (now.trim() === created ? '' : now))
      onCreated(creation.id)
    },
    inForm: texts.failed,
  })
  // A refusal is shown for the name it was about. After "Autumn" is refused, typing "Autumn 2"
  // hides the message, and going back to "Autumn" brings it up again. With an empty field it shows
  // too, since a refused idea was never typed. The value is either the message or `false`.
  const refusal = answer?.ok === false && (request === name || !name) && answer.message

  function submit(event: FormEvent) {
    // Without this the browser would submit the form itself and load the page anew.
    event.preventDefault()
    if (name) void send(name)
  }

  return (
    <>
      <form className="grid grid-cols-1 gap-3" onSubmit={submit}>
        <TextField
          label={texts.name}
          placeholder={texts.placeholder}
          maxLength={COLLECTION_NAME_MAX}
          error={refusal}
          value={typed}
          onValue={setTyped}
        />
        <FailureLine error={error} fallback={texts.failed} />
        <WorkingButton type="submit" className="justify-self-start" working={isPending} disabled={!name}>
          <FolderPlus /> {texts.create}
        </WorkingButton>
      </form>
      {isFirst && (
        <section>
          <h2 className="text-name">{texts.ideas}</h2>
          <p className="mt-1 text-small text-soft">{texts.hint}</p>
          <div className="tools mt-3">
            {COLLECTION_IDEAS[locale].map((idea) => (
              <Button key={idea} variant="outline" size="sm" disabled={isPending} onClick={() => send(idea)}>
                {idea}
              </Button>
            ))}
          </div>
        </section>
      )}
    </>
  )
}
