/*
 * Offers the writing template, the place and, for an Instagram feed photo, the comment and Story
 * settings. The template and the Story toggle are written straight to the shared draft, so there
 * is nothing to submit here. The comments switch saves to the account instead.
 */
import { useQuery } from '@tanstack/react-query'
import { usePostingShop } from '#business/posting-shop.ts'
import { promptSchemasQuery } from '#business/queries.ts'
import { changeDraft, useWordlessDraft } from '#composer/draft/draft-store.ts'
import { defineTexts } from '#core/config/locale.ts'
import { Loaded } from '#core/data/Loaded.tsx'
import { Chip } from '#core/ui/form/Chip.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { AlsoStoryToggle } from '#posts/AlsoStoryToggle.tsx'
import { InstagramCommentsPermissionNote } from '#posts/comments/InstagramCommentsPermissionNote.tsx'
import { CommentsSwitch } from './CommentsSwitch.tsx'
import { PlaceOptions } from './PlaceOptions.tsx'

const TEXTS = defineTexts({
  tr: { label: 'Yazım Şablonu', notLoaded: 'Yazım şablonları yüklenemedi.' },
  en: { label: 'Writing template', notLoaded: "The writing templates couldn't be loaded." },
})

export function CaptionOptions({ inInstagramFeed }: { inInstagramFeed: boolean }) {
  const texts = useTexts(TEXTS)
  const { schemaId, alsoStory } = useWordlessDraft()
  const shop = usePostingShop()
  const schemas = useQuery(promptSchemasQuery())
  // The marked template is the draft's own pick, else the shop's fixed one, else the first in the
  // list. With no pick, a fixed id of b and a list of a, b, c, the chip b is marked. This is only
  // for show: schemaId stays unset in the draft until a chip is pressed. While the list loads
  // there may be no id, and no chip is drawn either.
  const shownId = schemaId ?? shop?.profile.fixedSchemaId ?? schemas.data?.[0]?.id

  return (
    <>
      <fieldset>
        <legend className="ui-label mb-2">{texts.label}</legend>
        <div className="flex min-h-9 flex-wrap gap-2">
          {schemas.data?.map(({ id, name }) => (
            <Chip key={id} chosen={id === shownId} onClick={() => changeDraft({ schemaId: id })}>
              {name}
            </Chip>
          ))}
        </div>
        <Loaded query={schemas} failed={texts.notLoaded} />
      </fieldset>
      <PlaceOptions />
      {inInstagramFeed && (
        <div className="-my-2">
          <CommentsSwitch />
          <InstagramCommentsPermissionNote />
          <AlsoStoryToggle value={alsoStory} onChange={(on) => changeDraft({ alsoStory: on })} />
        </div>
      )}
    </>
  )
}
