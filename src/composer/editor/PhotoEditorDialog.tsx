/*
 * Opens the photo editor and carries its result into the draft. One `edit` object in the dialog's
 * state feeds the preview and the four tabs, and their partial changes are merged back into it.
 * The draft stays as it was until the person confirms: `prepareEdit` then does the slow work and
 * returns a function, and calling that function puts the result in. Cancelling or closing before
 * that discards the edit.
 */
import { useId, useState } from 'react'
import { usePostingShop } from '#business/posting-shop.ts'
import { useDraft } from '#composer/draft/draft-store.ts'
import type { ToolSheetProps } from '#composer/tools/tool.ts'
import { useIsHere } from '#core/browser/use-is-here.ts'
import { defineTexts } from '#core/config/locale.ts'
import { Button } from '#core/ui/Button.tsx'
import { FilterBar } from '#core/ui/form/FilterBar.tsx'
import { Dialog } from '#core/ui/overlay/Dialog.tsx'
import { toast } from '#core/ui/overlay/toast.ts'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { useLocale } from '#locale/use-locale.ts'
import type { PhotoEdit } from '#media/editor/photo-edit.ts'
import { adviceForPhotoFailure, PHOTO_FAILURES } from '#media/failures.ts'
import { usePicture } from '#media/preview/use-picture.ts'
import { CropControls } from './CropControls.tsx'
import { EditedPreview } from './EditedPreview.tsx'
import { lastEdit, prepareEdit } from './editing.ts'
import { FilterControls } from './FilterControls.tsx'
import { LogoControls } from './LogoControls.tsx'
import { TextControls } from './TextControls.tsx'
import './editor.css'

const TABS = ['crop', 'filter', 'text', 'logo'] as const

const TEXTS = defineTexts({
  tr: {
    title: 'Fotoğrafı düzenle',
    description: 'Kırp, logonu, bir filtre ya da kısa bir yazı ekle.',
    tabs: { crop: 'Kırp', filter: 'Filtre', text: 'Yazı', logo: 'Logo ve filigran' },
    cancel: 'Vazgeç',
    use: 'Bu fotoğrafı kullan',
    notOpened: 'Fotoğraf açılamadı.',
  },
  en: {
    title: 'Edit photo',
    description: 'Crop, add your logo, a filter or a short text.',
    tabs: { crop: 'Crop', filter: 'Filter', text: 'Text', logo: 'Logo and watermark' },
    cancel: 'Cancel',
    use: 'Use this photo',
    notOpened: 'Photo could not be opened.',
  },
})

/** Each opening goes on from the last settings. */
export function PhotoEditorSheet({ open, onClose }: ToolSheetProps) {
  // The dialog is mounted only while it is open and a photo exists, so its state is built anew
  // each time it opens. The key does the same when the draft's photo changes meanwhile, because
  // settings for one photo must not carry over to another.
  const { photo } = useDraft()
  return open && photo ? <PhotoEditorDialog key={photo} photo={photo} onClose={onClose} /> : null
}

function PhotoEditorDialog({ photo, onClose }: { photo: string; onClose: () => void }) {
  const { locale } = useLocale()
  const texts = TEXTS[locale]
  const panelId = useId()
  const draft = useDraft()
  const account = usePostingShop()?.entitlement
  const [tab, setTab] = useState<(typeof TABS)[number]>('crop')
  // Read once, when the dialog mounts. Later changes to the draft or the account do not overwrite
  // what the person has set, so the shop should be loaded before the dialog opens.
  const [edit, setEdit] = useState(() => lastEdit(draft, account))
  const [isExporting, setExporting] = useState(false)
  // The unedited photo comes first because `edit` already contains the earlier crop and filter.
  // Showing the edited photo here would apply them a second time.
  const thumbnail = draft.uneditedPhoto ?? draft.screenPhoto ?? photo
  // The preview needs only the photo's shape, which its small copy has too.
  const shape = usePicture(thumbnail, () => toast.error(texts.notOpened))
  const controls = {
    edit,
    // Merges into the newest state, not the one from this render, so that two changes in quick
    // succession both survive.
    onChange: (changes: Partial<PhotoEdit>) => setEdit((now) => ({ ...now, ...changes })),
  }

  const isOpen = useIsHere()

  // Works from the full photo, while `shape` gives the size measured on the thumbnail. The bench
  // is inert during the export, so the settings on screen cannot drift from the ones being
  // rendered. A failed preparation becomes null and ends in a message, with the dialog still open.
  async function handOver() {
    if (!shape) return
    setExporting(true)
    const putIn = await prepareEdit(draft.uneditedPhoto ?? photo, shape, edit).catch(() => null)
    // Closing meanwhile is a change of mind.
    if (!isOpen()) return
    // Cleared before the failure check, so that after an error the controls work again and the
    // person can retry.
    setExporting(false)
    if (!putIn) return void toast.error(adviceForPhotoFailure(new Error(PHOTO_FAILURES.jpeg))[locale])
    // Closing comes first: `putIn` may change the draft's photo, which is the dialog's key, and a
    // dialog still open would be mounted afresh.
    onClose()
    putIn()
  }

  return (
    <Dialog
      title={texts.title}
      description={texts.description}
      className="editor"
      onClose={onClose}
      foot={
        <>
          <Button variant="outline" onClick={onClose}>
            {texts.cancel}
          </Button>
          <WorkingButton disabled={!shape} working={isExporting} onClick={() => void handOver()}>
            {texts.use}
          </WorkingButton>
        </>
      }
    >
      <div className="editor-bench" inert={isExporting}>
        <div className="editor-stage">
          {shape && <EditedPreview src={thumbnail} photo={shape} edit={edit} />}
        </div>
        <FilterBar
          tabs
          label={texts.title}
          controls={panelId}
          options={TABS.map((value) => ({ value, label: texts.tabs[value] }))}
          value={tab}
          onChange={setTab}
        />
        <div id={panelId} role="tabpanel" aria-label={texts.tabs[tab]} className="editor-panel">
          {tab === 'crop' && <CropControls {...controls} thumbnail={thumbnail} size={shape} />}
          {tab === 'filter' && <FilterControls {...controls} thumbnail={thumbnail} />}
          {tab === 'text' && <TextControls {...controls} />}
          {tab === 'logo' && <LogoControls {...controls} />}
        </div>
      </div>
    </Dialog>
  )
}
