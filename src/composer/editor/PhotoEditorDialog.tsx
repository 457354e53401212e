import { useEffect, useId, useRef, useState } from 'react'
import { useDraft } from '#composer/draft/draft-store.ts'
import { handlePhotoFile } from '#composer/intake/take-photo.ts'
import type { ToolSheetProps } from '#composer/tools/tool.ts'
import { defineTexts } from '#core/config/locale.ts'
import { Button } from '#core/ui/Button.tsx'
import { FilterBar } from '#core/ui/form/FilterBar.tsx'
import { Dialog } from '#core/ui/overlay/Dialog.tsx'
import { toast } from '#core/ui/overlay/toast.ts'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { useLocale } from '#locale/use-locale.ts'
import { fetchBlob } from '#media/data-url.ts'
import { NO_EDIT, type PhotoEdit } from '#media/editor/photo-edit.ts'
import { adviceForPhotoFailure, PHOTO_FAILURES } from '#media/failures.ts'
import { runMediaJob } from '#media/worker/client.ts'
import { CropControls } from './CropControls.tsx'
import { EditedPreview } from './EditedPreview.tsx'
import { FilterControls } from './FilterControls.tsx'
import { LogoControls } from './LogoControls.tsx'
import { readSavedLogo } from './saved-logo.ts'
import { TextControls } from './TextControls.tsx'
import { usePicture } from './use-picture.ts'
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

/** Unlike other tools it keeps nothing: each opening, and each photo, starts afresh. */
export function PhotoEditorSheet({ open, onClose }: ToolSheetProps) {
  const { photo, screenPhoto } = useDraft()
  if (!open || !photo) return null
  return <PhotoEditorDialog key={photo} src={photo} thumbnail={screenPhoto ?? photo} onClose={onClose} />
}

function PhotoEditorDialog({
  src,
  thumbnail,
  onClose,
}: {
  src: string
  thumbnail: string
  onClose: () => void
}) {
  const { locale } = useLocale()
  const texts = TEXTS[locale]
  const panelId = useId()
  const [tab, setTab] = useState<(typeof TABS)[number]>('crop')
  const [edit, setEdit] = useState(() => ({ ...NO_EDIT, logo: readSavedLogo() }))
  const [isExporting, setExporting] = useState(false)
  // The preview needs only the photo's shape, which its small copy has too.
  const photo = usePicture(thumbnail, () => toast.error(texts.notOpened))
  const logo = usePicture(edit.logo)
  const controls = {
    edit,
    onChange: (changes: Partial<PhotoEdit>) => setEdit((now) => ({ ...now, ...changes })),
  }

  const isOpen = useRef(false)
  useEffect(() => {
    isOpen.current = true
    return () => void (isOpen.current = false)
  }, [])

  async function handOver() {
    setExporting(true)
    const picture = await runMediaJob('renderEditedPhoto', { address: src, edit }).catch(() => null)
    // Closing meanwhile is a change of mind.
    if (!isOpen.current) return
    setExporting(false)
    if (!picture) return void toast.error(adviceForPhotoFailure(new Error(PHOTO_FAILURES.jpeg))[locale])
    const { logo: logoAddress, ...settings } = edit
    const editing = {
      unedited: await fetchBlob(src),
      settings,
      logo: logoAddress ? await fetchBlob(logoAddress) : undefined,
    }
    onClose()
    await handlePhotoFile(new File([picture], 'duzenlenmis.jpg', { type: 'image/jpeg' }), editing)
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
          <WorkingButton disabled={!photo} working={isExporting} onClick={() => void handOver()}>
            {texts.use}
          </WorkingButton>
        </>
      }
    >
      <div className="editor-bench" inert={isExporting}>
        <div className="editor-stage">
          {photo && <EditedPreview src={thumbnail} photo={photo} logo={logo} edit={edit} />}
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
          {tab === 'crop' && <CropControls {...controls} thumbnail={thumbnail} size={photo} />}
          {tab === 'filter' && <FilterControls {...controls} thumbnail={thumbnail} />}
          {tab === 'text' && <TextControls {...controls} />}
          {tab === 'logo' && <LogoControls {...controls} />}
        </div>
      </div>
    </Dialog>
  )
}
