/*
 * Stacks the saved templates of a shop, a collapsible form for an own image, and the ready
 * layouts. An image that was picked but not uploaded lives in a store outside this component; here
 * it decides whether the form starts open.
 */
import { useState } from 'react'
import { useSettings } from '#accounts/settings/settings-context.ts'
import { usePostingShop } from '#business/posting-shop.ts'
import { defineTexts } from '#core/config/locale.ts'
import { Disclosure } from '#core/ui/page/Disclosure.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { LayoutTemplates } from './LayoutTemplates.tsx'
import { SavedTemplates } from './SavedTemplates.tsx'
import { TemplateUploadForm } from './TemplateUploadForm.tsx'
import { useTemplateUpload } from './use-template-upload.ts'

const OWN_IMAGE = defineTexts({ tr: 'Kendi görselini yükle', en: 'Upload your own image' })

export function TemplatesSection() {
  const { read } = useSettings()
  // The posting shop wins; the one from the settings steps in when the hook gives null or
  // undefined.
  const shop = usePostingShop() ?? read
  const [upload] = useTemplateUpload()
  // Keeps the answer of the first render, so picking or clearing an image later does not change
  // startsOpen.
  const [wasPicked] = useState(Boolean(upload.image))

  return (
    <>
      <p lang="tr" className="text-small text-soft">
        Logo ve bilgilerin olduğu saydam görsel. Fotoğrafın üzerine biner, orijinal değişmez.
      </p>
      <SavedTemplates {...shop} />
      <Disclosure title={useTexts(OWN_IMAGE)} startsOpen={wasPicked} className="border-y">
        <TemplateUploadForm />
      </Disclosure>
      <LayoutTemplates />
    </>
  )
}
