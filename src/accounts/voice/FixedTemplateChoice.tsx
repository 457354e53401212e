/*
 * Offers the writing templates as chips, with an automatic choice in front, and saves a click at
 * once to the profile settings. The automatic chip shows even while the templates load or after
 * they fail, so a fixed template can still be released.
 */
import { useQuery } from '@tanstack/react-query'
import { useSettings } from '#accounts/settings/settings-context.ts'
import { profileSettingsMutation, promptSchemasQuery } from '#business/queries.ts'
import { Loaded } from '#core/data/Loaded.tsx'
import { useChange } from '#core/data/use-change.ts'
import { Chip } from '#core/ui/form/Chip.tsx'
import { toast } from '#core/ui/overlay/toast.ts'
import { PopupSection } from '#core/ui/page/PopupSection.tsx'

/**
 * Its null id is what gets saved to release a fixed template.
 */
const AUTOMATIC = { id: null, name: 'Otomatik (Varsayılan)' }

export function FixedTemplateChoice() {
  const { profile } = useSettings().read
  const schemas = useQuery(promptSchemasQuery())
  const saving = useChange(profileSettingsMutation(), {
    fallback: 'Kaydedilemedi',
    onDone: () => toast.success('Yazım şablonu tercihi kaydedildi'),
  })
  // A pending click is marked before the profile confirms it. An unset fixedSchemaId becomes null
  // here, since undefined would not equal the automatic chip's id and no chip would be marked.
  const chosen = (saving.isPending ? saving.request : profile)?.fixedSchemaId ?? null

  return (
    <PopupSection
      lang="tr"
      title="Sabit Yazım Şablonu"
      description="Her yeni gönderide otomatik olarak seçilmesini istediğin yazım şablonunu buradan sabitleyebilirsin."
    >
      <div className="flex flex-wrap gap-2">
        {[AUTOMATIC, ...(schemas.data ?? [])].map(({ id, name }) => (
          <Chip key={id} chosen={id === chosen} onClick={() => saving.send({ fixedSchemaId: id })}>
            {name}
          </Chip>
        ))}
      </div>
      <Loaded query={schemas} failed="Yazım şablonları yüklenemedi." />
    </PopupSection>
  )
}
