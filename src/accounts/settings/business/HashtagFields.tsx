import { withoutSign } from '#accounts/settings/settings-form.ts'
import { useSettingsForm } from '#accounts/settings/use-settings-form.ts'
import { defineTexts } from '#core/config/locale.ts'
import { UnsavedMark } from '#core/typed/UnsavedMark.tsx'
import { Input } from '#core/ui/form/Input.tsx'
import { TextareaField } from '#core/ui/form/TextareaField.tsx'
import { useTexts } from '#locale/use-locale.ts'

const TOPICS = defineTexts({
  tr: { label: 'Etiket konuları', placeholder: 'fırın, kahvaltı, yerel lezzet', hint: 'Virgülle ayır.' },
  en: {
    label: 'Hashtag topics',
    placeholder: 'bakery, breakfast, local food',
    hint: 'Separate them with commas.',
  },
})

const MAX_TOPICS = 800
const MAX_TAG = 40

export function HashtagFields() {
  const topics = useTexts(TOPICS)
  const { form } = useSettingsForm()
  const { hashtagTopics, pinnedHashtags: slots } = form.values

  return (
    <>
      <TextareaField
        id="topics"
        {...topics}
        aside={<UnsavedMark form={form} name="hashtagTopics" label={topics.label} />}
        rows={2}
        className="[&_textarea]:min-h-0"
        value={hashtagTopics}
        onValue={(text) => form.set('hashtagTopics', text.slice(0, MAX_TOPICS))}
      />
      {slots.length > 0 && (
        <fieldset lang="tr" className="min-w-0">
          <legend className="ui-label mb-1.5">Sabit etiketler</legend>
          <div className="grid grid-cols-1 gap-2 md:grid-cols-3">
            {slots.map((tag, at) => (
              <Input
                key={at}
                aria-label={`Sabit etiket ${at + 1}`}
                placeholder={`#sabit${at + 1}`}
                autoCapitalize="none"
                value={tag}
                onValue={(text) =>
                  form.set('pinnedHashtags', slots.with(at, withoutSign(text).slice(0, MAX_TAG)))
                }
              />
            ))}
          </div>
          <UnsavedMark form={form} name="pinnedHashtags" label="Sabit etiketler" />
          <p className="mt-1.5 text-smallest text-soft">
            {slots.length} adet. Her paylaşımın etiketlerine eklenir.
          </p>
        </fieldset>
      )}
    </>
  )
}
