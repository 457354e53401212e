/*
 * Form in which the place of a business is shown, replaced, removed and checked. The query
 * supplies the current place and the connected Facebook page, while the typed link is held in the
 * typed store. A link sent by submitting and the connected page sent by its button go through the
 * same mutation, so they share one pending state, one refusal message and one failure line.
 */
import { useQuery } from '@tanstack/react-query'
import { MapPin } from 'lucide-react'
import type { FormEvent } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import { Loaded } from '#core/data/Loaded.tsx'
import { useChange } from '#core/data/use-change.ts'
import { FailureLine } from '#core/errors/FailureLine.tsx'
import { useRight } from '#core/session/use-right.ts'
import { useTyped } from '#core/typed/typed-store.ts'
import { Button } from '#core/ui/Button.tsx'
import { Input } from '#core/ui/form/Input.tsx'
import { Labelled } from '#core/ui/form/Labelled.tsx'
import { toast } from '#core/ui/overlay/toast.ts'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { useLocale } from '#locale/use-locale.ts'
import { MAX_PLACE_LINK } from './business-place.ts'
import { CheckPlace } from './CheckPlace.tsx'
import { businessPlaceQuery, removePlaceMutation, savePlaceMutation } from './queries.ts'

const TEXTS = defineTexts({
  tr: {
    saved: 'Konum kaydedildi',
    removed: 'Konum kaldırıldı.',
    notSaved: 'Kaydedilemedi. Bağlantını kontrol edip yeniden dene.',
    notLoaded: 'Konum yüklenemedi.',
    save: 'Kaydet',
    remove: 'Kaldır',
    usePage: 'Bağlı Facebook sayfamı kullan',
  },
  en: {
    saved: 'Location saved',
    removed: 'Location removed.',
    notSaved: "Couldn't save. Check your connection and try again.",
    notLoaded: 'The location could not be loaded.',
    save: 'Save',
    remove: 'Remove',
    usePage: 'Use my connected Facebook page',
  },
})

/** It is a form of its own, so it stands beside other forms and not inside one. Only the owner gets it. */
export function BusinessPlaceEditor({ compact }: { compact?: boolean }) {
  const { locale } = useLocale()
  const texts = TEXTS[locale]
  const read = useQuery(businessPlaceQuery())
  const [input, setInput] = useTyped('place', '')
  const saving = useChange(savePlaceMutation(), {
    inForm: texts.notSaved,
    // A refusal arrives as a normal answer with `ok: false`, not as an error. The handler then
    // leaves the text in place so that it can be corrected, and the message appears at the field.
    onDone(answer, request) {
      if (!answer.ok) return
      // A request for the connected page carries no text, so the `input` in scope stands in for
      // it. The field is emptied only if it still holds what was sent: after sending
      // "facebook.com/a", a text that has meanwhile grown to "facebook.com/ab" stays.
      const sent = 'input' in request ? request.input : input
      setInput((typed) => (typed === sent ? '' : typed))
      toast.success(`${texts.saved}: ${answer.place.name}`)
    },
  })
  const removing = useChange(removePlaceMutation(), { onDone: () => toast.success(texts.removed) })
  // This return stands below the hooks because React needs them called in the same order on every
  // render. Only a definite 'no' hides the form; the operations for saving and removing have the
  // `shopOwner` guard of their own.
  if (useRight('manage') === 'no') return null

  // Until the query has data all three are undefined, so neither the current place nor the page
  // button is drawn, but a link can already be typed.
  const { id, name, facebookPage } = read.data ?? {}

  // Without `preventDefault` the browser would submit the form itself and reload the page.
  // Trimming only decides whether there is anything to send; the text goes out as it was typed.
  function save(event: FormEvent) {
    event.preventDefault()
    if (input.trim()) void saving.send({ input })
  }

  // The form is marked as Turkish because its label and hint are fixed in that language, so the
  // controls with translated texts set their own `lang`. The page button appears only while the
  // connected page differs from the saved place. `CheckPlace` is keyed by the place's id: another
  // place mounts it anew, which drops the result of the earlier check.
  return (
    <form
      lang="tr"
      className="grid grid-cols-1 gap-2"
      data-unsaved={input.trim() ? true : undefined}
      onSubmit={save}
    >
      <Labelled
        label="Paylaşım konumu (Instagram ve Facebook)"
        hint={!compact && 'İşletmenin Facebook sayfası veya konum bağlantısını yapıştır'}
        error={saving.answer?.ok === false && saving.answer.message}
      >
        {(control) => (
          <>
            {id && (
              <p className="flex items-center gap-2">
                <MapPin className="size-5 shrink-0" />
                <span className="min-w-0 flex-1 truncate font-semibold">{name}</span>
                <WorkingButton
                  lang={locale}
                  variant="ghost"
                  size="sm"
                  working={removing.isPending}
                  onClick={() => removing.send()}
                >
                  {texts.remove}
                </WorkingButton>
              </p>
            )}
            <div className="flex gap-2">
              <Input
                {...control}
                inputMode="url"
                autoCapitalize="none"
                autoComplete="off"
                maxLength={MAX_PLACE_LINK}
                placeholder="facebook.com/sayfan"
                className="min-w-0 flex-1"
                value={input}
                onValue={setInput}
              />
              <WorkingButton
                lang={locale}
                type="submit"
                variant="outline"
                className="shrink-0"
                disabled={!input.trim()}
                working={saving.isPending}
              >
                {texts.save}
              </WorkingButton>
            </div>
          </>
        )}
      </Labelled>
      {facebookPage && facebookPage.id !== id && (
        <Button
          lang={locale}
          variant="ghost"
          size="sm"
          className="justify-self-start text-start"
          disabled={saving.isPending}
          onClick={() => saving.send({ useConnectedPage: true })}
        >
          {texts.usePage} ({facebookPage.name})
        </Button>
      )}
      <FailureLine error={saving.error} fallback={texts.notSaved} />
      <Loaded query={read} failed={texts.notLoaded} />
      {id && !compact && <CheckPlace key={id} />}
    </form>
  )
}
