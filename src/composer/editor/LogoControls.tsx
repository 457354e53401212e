/*
 * Lets the person put a logo and a watermark text on the photo. A logo file is checked for size,
 * decoded as a test, turned into a data URL and passed to `onChange`, and it is also saved for the
 * shop when one is loaded. The controls for corner and size appear only while the edit has a logo.
 * The watermark is independent of the logo and can be filled in from the business name.
 */
import { ArrowDownLeft, ArrowDownRight, ArrowUpLeft, ArrowUpRight } from 'lucide-react'
import { usePostingShop } from '#business/posting-shop.ts'
import { defineTexts } from '#core/config/locale.ts'
import { Button } from '#core/ui/Button.tsx'
import { FileButton } from '#core/ui/form/FileButton.tsx'
import { SegmentedTabs } from '#core/ui/form/SegmentedTabs.tsx'
import { Slider } from '#core/ui/form/Slider.tsx'
import { TextField } from '#core/ui/form/TextField.tsx'
import { toast } from '#core/ui/overlay/toast.ts'
import { useTexts } from '#locale/use-locale.ts'
import { readBlobAsDataUrl } from '#media/data-url.ts'
import { WATERMARK_MAX } from '#media/editor/photo-edit.ts'
import type { EditControlsProps } from './edit-controls.ts'
import { saveLogo } from './saved-logo.ts'

const LOGO_TYPES = 'image/png,image/jpeg,image/webp'
/**
 * A file of exactly this many bytes still passes. `saveLogo` has a lower limit of its own, counted
 * in characters of the data URL, so a larger logo can be used now without being remembered.
 */
const LOGO_MAX_BYTES = 2_000_000
/**
 * Shortens only the label of the button that offers the business name. A click puts in the name up
 * to `WATERMARK_MAX`, not this shorter form.
 */
const NAME_SHOWN = 18

const CORNERS = [
  { value: 'tl', Icon: ArrowUpLeft },
  { value: 'tr', Icon: ArrowUpRight },
  { value: 'bl', Icon: ArrowDownLeft },
  { value: 'br', Icon: ArrowDownRight },
] as const

const TEXTS = defineTexts({
  tr: {
    add: 'Logo ekle',
    change: 'Logoyu değiştir',
    remove: 'Kaldır',
    corner: 'Logonun yeri',
    corners: { tl: 'Sol üst', tr: 'Sağ üst', bl: 'Sol alt', br: 'Sağ alt' },
    size: 'Logo boyutu',
    mark: 'Filigran',
    markPlaceholder: 'Filigran yazısı',
    tooLarge: 'Logo çok büyük (en çok 2 MB).',
    unreadable: 'Logo açılamadı. PNG, JPEG ya da WebP bir dosya seç.',
  },
  en: {
    add: 'Add logo',
    change: 'Change logo',
    remove: 'Remove',
    corner: 'Logo position',
    corners: { tl: 'Top left', tr: 'Top right', bl: 'Bottom left', br: 'Bottom right' },
    size: 'Logo size',
    mark: 'Watermark',
    markPlaceholder: 'Watermark text',
    tooLarge: 'Logo is too large (max 2 MB).',
    unreadable: 'The logo could not be opened. Pick a PNG, JPEG or WebP file.',
  },
})

/** Decoded the way that the worker will, so that the preview shows no logo which the finished photo lacks. */
async function readLogo(file: File): Promise<string> {
  // Rejects when the browser cannot decode the file, whatever its extension or declared type says.
  // The data URL below is then not made.
  const picture = await createImageBitmap(file)
  // Only the success of the decoding matters here, so the bitmap's memory is released at once
  // instead of waiting for garbage collection.
  picture.close()
  return readBlobAsDataUrl(file)
}

export function LogoControls({ edit, onChange }: EditControlsProps) {
  const texts = useTexts(TEXTS)
  const shop = usePostingShop()
  const businessName = shop?.profile.businessName

  // The size is checked first, so that an oversized file is neither decoded nor read. Either
  // failure shows a message and returns before `onChange`, which leaves the logo chosen earlier in
  // place. Removing a logo only sets it to an empty string in the edit: the one saved for the shop
  // stays.
  async function takeLogo(file: File) {
    if (file.size > LOGO_MAX_BYTES) return void toast.error(texts.tooLarge)
    const logo = await readLogo(file).catch(() => null)
    if (!logo) return void toast.error(texts.unreadable)
    onChange({ logo })
    if (shop) saveLogo(shop.entitlement, logo)
  }

  // The tabs show icons only, so the corner's name is given to the icon as its accessible label.
  const corners = CORNERS.map(({ value, Icon }) => ({
    value,
    label: <Icon role="img" aria-label={texts.corners[value]} className="size-4" />,
  }))

  return (
    <>
      <div className="tools">
        {edit.logo && <img src={edit.logo} alt="" className="editor-logo" />}
        <FileButton variant="outline" size="sm" accept={LOGO_TYPES} onFile={takeLogo}>
          {edit.logo ? texts.change : texts.add}
        </FileButton>
        {edit.logo && (
          <Button variant="ghost" size="sm" className="ml-auto" onClick={() => onChange({ logo: '' })}>
            {texts.remove}
          </Button>
        )}
      </div>
      {edit.logo && (
        <div>
          <SegmentedTabs
            label={texts.corner}
            options={corners}
            value={edit.logoCorner}
            onChange={(logoCorner) => onChange({ logoCorner })}
          />
          <Slider
            label={texts.size}
            min={0.08}
            max={0.35}
            step={0.01}
            value={edit.logoSize}
            onChange={(logoSize) => onChange({ logoSize })}
          />
        </div>
      )}
      <div className="editor-watermark">
        <TextField
          label={texts.mark}
          placeholder={texts.markPlaceholder}
          maxLength={WATERMARK_MAX}
          autoComplete="off"
          value={edit.mark}
          onValue={(mark) => onChange({ mark })}
        />
        {businessName && !edit.mark && (
          <Button variant="outline" onClick={() => onChange({ mark: businessName.slice(0, WATERMARK_MAX) })}>
            {businessName.slice(0, NAME_SHOWN)}
          </Button>
        )}
      </div>
    </>
  )
}
