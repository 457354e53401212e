/*
 * Edits the hashtag topics and the pinned hashtags of the settings form. Nothing is saved here:
 * each change is cut to its limit and written into the form that `useSettingsForm` shares, and an
 * `UnsavedMark` stands by each field.
 */
import { pinnedPlaces, withoutSign } from '#accounts/settings/settings-form.ts'
import { useSettingsForm } from '#accounts/settings/use-settings-form.ts'
import { defineTexts } from '#core/config/locale.ts'
import { UnsavedMark } from '#core/typed/UnsavedMark.tsx'
import { Input } from '#core/ui/form/Input.tsx'
import { TextareaField } from '#core/ui/form/TextareaField.tsx'
import { useTexts } from '#locale/use-locale.ts'

/**
 * These keys are spread into `TextareaField` as props, so their names have to stay those of its
 * props.
 */
const TOPICS = defineTexts({
  tr: { label: 'Etiket konuları', placeholder: 'fırın, kahvaltı, yerel lezzet', hint: 'Virgülle ayır.' },
  en: {
    label: 'Hashtag topics',
    placeholder: 'bakery, breakfast, local food',
    hint: 'Separate them with commas.',
  },
})

/**
 * Counts the characters of the whole text, commas included, and not the topics. What is typed or
 * pasted beyond it is dropped without a message.
 */
const MAX_TOPICS = 800
/**
 * Applies to what `withoutSign` leaves, because the cut comes after it. In the other order, a sign
 * at the front would use up one of the 40.
 */
const MAX_TAG = 40

export function HashtagFields() {
  const topics = useTexts(TOPICS)
  const { form, read } = useSettingsForm()
  // Only the number of places matters here; the texts come from the form. With three places the
  // fields are `tag0` to `tag2`, labelled 1 to 3. The position can be the key, as each input gets
  // its value by position and holds none of its own. With no places, the whole group is left out.
  const places = pinnedPlaces(read)

  return (
    <>
      <TextareaField
        id="topics"
        {...topics}
        aside={<UnsavedMark form={form} name="hashtagTopics" label={topics.label} />}
        rows={2}
        className="[&_textarea]:min-h-0"
        value={form.values.hashtagTopics}
        onValue={(text) => form.set('hashtagTopics', text.slice(0, MAX_TOPICS))}
      />
      {places.length > 0 && (
        <fieldset lang="tr" className="min-w-0">
          <legend className="ui-label mb-1.5">Sabit etiketler</legend>
          <div className="grid grid-cols-1 gap-2 md:grid-cols-3">
            {places.map((_tag, at) => (
              <div key={at}>
                <Input
                  aria-label={`Sabit etiket ${at + 1}`}
                  placeholder={`#sabit${at + 1}`}
                  autoCapitalize="none"
                  value={form.values[`tag${at}`]}
                  onValue={(text) => form.set(`tag${at}`, withoutSign(text).slice(0, MAX_TAG))}
                />
                <UnsavedMark form={form} name={`tag${at}`} label={`Sabit etiket ${at + 1}`} />
              </div>
            ))}
          </div>
          <p className="mt-1.5 text-smallest text-soft">
            {places.length} adet. Her paylaşımın etiketlerine eklenir.
          </p>
        </fieldset>
      )}
    </>
  )
}
