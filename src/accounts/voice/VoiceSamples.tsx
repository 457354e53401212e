/*
 * Shows the caption samples with an editor below them and the switch for learning from published
 * captions. The query supplies the stored samples, while the edited one is held apart as an id
 * with an optional body. Choosing a sample sets the id, and the editor looks up the stored text by
 * it. The editor stands outside Loaded, so it can be used while the samples load or when they
 * fail.
 */
import { useQuery } from '@tanstack/react-query'
import { useRef } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import { Loaded } from '#core/data/Loaded.tsx'
import { useChange } from '#core/data/use-change.ts'
import { useTyped } from '#core/typed/typed-store.ts'
import { Button } from '#core/ui/Button.tsx'
import { Checkbox } from '#core/ui/form/Checkbox.tsx'
import { ConfirmButton } from '#core/ui/overlay/ConfirmButton.tsx'
import { PopupSection } from '#core/ui/page/PopupSection.tsx'
import { RowText } from '#core/ui/page/RowText.tsx'
import { Notice } from '#core/ui/status/Notice.tsx'
import { Skeleton } from '#core/ui/status/Skeleton.tsx'
import { useDictionary } from '#locale/use-dictionary.ts'
import { useTexts } from '#locale/use-locale.ts'
import { captionVoiceQuery, deleteSampleMutation, learningMutation } from './queries.ts'
import { NEW_SAMPLE, SampleEditor } from './SampleEditor.tsx'

const TEXTS = defineTexts({
  tr: {
    notLoaded: 'Örnekler yüklenemedi.',
    question: 'Bu örnek silinsin mi?',
    ownWriter:
      'Şu an yapay zekâ bağlı değil. Metinler örneklerinin uzunluğuna ve emoji kullanımına, marka tonundaki “kısa”, “resmi”, “samimi” gibi sözcüklere uyar; üslubunu taklit etmez.',
  },
  en: {
    notLoaded: 'Your samples could not be loaded.',
    question: 'Delete this sample?',
    ownWriter:
      'No AI is connected at present. Captions follow the length and emoji use of your samples, and words such as “short”, “formal” or “friendly” in a brand’s tone; they do not imitate your style.',
  },
})

/**
 * Samples whose source is "manual" can be edited; learned ones can only be deleted. A new sample
 * has an empty id, finds no stored text and so starts empty.
 */
export function VoiceSamples() {
  const t = useDictionary()
  const texts = useTexts(TEXTS)
  // Until data arrives, the learning checkbox and the notice are left out, since their state is
  // not known yet.
  const voice = useQuery(captionVoiceQuery())
  const field = useRef<HTMLTextAreaElement>(null)
  // Shared by the list and the editor, so there is one edit at a time.
  const [edited, setEdited] = useTyped('voice-sample', NEW_SAMPLE)
  // While a switch is being sent, the checkbox shows the requested value; after a failure it shows
  // the stored one again.
  const learning = useChange(learningMutation())
  const deleting = useChange(deleteSampleMutation(), {
    // Deleting the sample that is being edited empties the editor, or a later save would carry the
    // id of a deleted one. An edit of another sample is left alone.
    onDone: (_answer, id) => setEdited((now) => (now.id === id ? NEW_SAMPLE : now)),
  })

  function edit(id: string) {
    // Sets no body, so the editor shows the stored text and follows it if it changes. Unsaved text
    // from a previous edit is replaced.
    setEdited({ id })
    // The textarea is already mounted, because the editor is rendered whether or not a sample is
    // chosen, so it can take the focus at once.
    field.current?.focus()
  }

  return (
    <PopupSection title={t('voice.title')} description={t('voice.body')}>
      <Loaded query={voice} failed={texts.notLoaded} waiting={<Skeleton className="h-10" />}>
        {({ samples }) =>
          samples.length === 0 ? (
            <p className="text-small">{t('voice.empty')}</p>
          ) : (
            <ul className="divide-y border-y">
              {samples.map(({ id, body, source }) => (
                <li key={id} className="pt-3 pb-1">
                  <p translate="no" className="wrap-anywhere whitespace-pre-line">
                    {body}
                  </p>
                  <div className="flex flex-wrap items-center justify-between gap-x-4">
                    {source === 'manual' ? (
                      <Button variant="ghost" size="sm" onClick={() => edit(id)}>
                        {t('voice.edit')}
                      </Button>
                    ) : (
                      <p className="text-smallest text-soft">{t('voice.learned')}</p>
                    )}
                    <ConfirmButton
                      variant="ghost"
                      size="sm"
                      confirmTitle={texts.question}
                      confirmLabel={t('voice.delete')}
                      onConfirm={() => deleting.send(id)}
                    >
                      {t('voice.delete')}
                    </ConfirmButton>
                  </div>
                </li>
              ))}
            </ul>
          )
        }
      </Loaded>
      <SampleEditor
        ref={field}
        sample={edited}
        stored={voice.data?.samples.find(({ id }) => id === edited.id)?.body}
        onChange={setEdited}
      />
      {voice.data && (
        <Checkbox
          checked={learning.isPending ? Boolean(learning.request) : voice.data.learn}
          onChange={(on) => void learning.send(on)}
        >
          <RowText label={t('voice.learn')} hint={t('voice.learnHint')} />
        </Checkbox>
      )}
      {voice.data?.ownWriterOnly && <Notice>{texts.ownWriter}</Notice>}
    </PopupSection>
  )
}
