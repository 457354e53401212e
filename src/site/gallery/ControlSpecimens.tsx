/*
 * Shows the shared controls with sample content, grouped into named specimens. Controls that need
 * a value get it from `useState` inside their own group, while others start from a default or stay
 * fixed. Within a group, several controls may share one state, so moving one visibly moves the
 * others.
 */
import { ArrowRight, ChevronRight, Search } from 'lucide-react'
import { useState } from 'react'
import { ThemeSegmented } from '#core/theme/ThemeSegmented.tsx'
import { Button } from '#core/ui/Button.tsx'
import { CharacterCounter } from '#core/ui/form/CharacterCounter.tsx'
import { Checkbox } from '#core/ui/form/Checkbox.tsx'
import { CopyField } from '#core/ui/form/CopyField.tsx'
import { FileDropZone } from '#core/ui/form/FileDropZone.tsx'
import { FilterBar } from '#core/ui/form/FilterBar.tsx'
import { SearchField } from '#core/ui/form/SearchField.tsx'
import { SegmentedTabs } from '#core/ui/form/SegmentedTabs.tsx'
import { SelectField } from '#core/ui/form/SelectField.tsx'
import { Slider } from '#core/ui/form/Slider.tsx'
import { ShellSwitch, Switch } from '#core/ui/form/Switch.tsx'
import { TextareaField } from '#core/ui/form/TextareaField.tsx'
import { TextField } from '#core/ui/form/TextField.tsx'
import { toast } from '#core/ui/overlay/toast.ts'
import { formatPercent } from '#locale/numbers.ts'
import { PlatformLogo } from '#platforms/logos/PlatformLogo.tsx'
import { ContractConsentCheckbox } from '#site/brand/ContractConsentCheckbox.tsx'
import { SAMPLE_PHOTO } from './sample-photo.ts'
import { Row, Specimen } from './Specimen.tsx'

/**
 * The first value is also the starting state in `Choices`; renaming it there or here alone would
 * leave no tab selected.
 */
const TIMES = [
  { value: 'now', label: 'Şimdi' },
  { value: 'later', label: 'Sonra' },
]

/**
 * The counts are fixed samples, from a four-digit number down to zero. Choosing a filter changes
 * the selection only, as there is no list behind it.
 */
const FILTERS = [
  { value: 'all', label: 'Tümü', count: 1072 },
  { value: 'scheduled', label: 'Planlı', count: 2 },
  { value: 'draft', label: 'Taslak', count: 0 },
]

/**
 * Each group is a component of its own, so typing or sliding in one rerenders that group and
 * leaves its siblings alone.
 */
export function ControlSpecimens() {
  return (
    <>
      <Buttons />
      <Fields />
      <SpecialFields />
      <Choices />
      <Disabled />
      <Files />
    </>
  )
}

/**
 * Shows the variants and sizes of the button. None has a click handler, so pressing one does
 * nothing, except for the large one, which wraps a real link to `/login` through `asChild`. The
 * icon buttons have no text, so their `aria-label` is the only name a screen reader can announce.
 */
function Buttons() {
  return (
    <Specimen name="Düğme">
      <Row>
        <Button>Onayla</Button>
        <Button variant="outline">Düzenle</Button>
        <Button variant="ghost">Takvim</Button>
      </Row>
      <Row>
        <Button variant="destructive">Sil</Button>
        <Button variant="secondary" size="sm">
          Yeniden dene
        </Button>
        <Button variant="outline" size="icon" aria-label="Sonraki">
          <ChevronRight />
        </Button>
        <Button variant="ghost" size="icon" aria-label="Ara">
          <Search />
        </Button>
      </Row>
      <Row>
        <Button asChild size="lg">
          <a href="/login">
            Ücretsiz başla <ArrowRight />
          </a>
        </Button>
      </Row>
    </Specimen>
  )
}

/**
 * The text field is controlled by `name`, while the select and the textarea keep their own values
 * in the browser.
 */
function Fields() {
  // Feeds the field, the counter and the hint, so all three change with each keystroke. `length`
  // counts UTF-16 units: "Ispanaklı börek" gives 15, but many an emoji counts as 2. The limit of
  // 20 is passed to the counter alone.
  const [name, setName] = useState('')
  return (
    <Specimen name="Alan">
      <TextField
        label="Ürün Adı"
        placeholder="Ispanaklı börek"
        value={name}
        onValue={setName}
        aside={<CharacterCounter count={name.length} max={20} />}
        hint={`${name.length} harf`}
      />
      <SelectField label="Katalogdan seç">
        <option>Seramik kâse</option>
        <option>Lale buketi</option>
      </SelectField>
      <TextareaField label="Detaylı konu" defaultValue="Sabah çıktı, içi bol ıspanaklı. Tepsisi ₺620." />
    </Specimen>
  )
}

/**
 * Pairs a search field and a copy field with two sliders, each slider having its own state.
 * Searching filters nothing; it only updates the field.
 */
function SpecialFields() {
  const [search, setSearch] = useState('')
  // A whole percentage between 100 and 300, so `formatPercent` receives 120 and not 1.2.
  const [zoom, setZoom] = useState(120)
  // Runs from -100 to 100 with its origin at 0, so 30 lies to the right of the middle and a
  // negative value to the left.
  const [shift, setShift] = useState(30)
  return (
    <Specimen name="Ara, kopyala, kaydır">
      <SearchField label="Ayarlarda ara" value={search} onValue={setSearch} />
      <CopyField label="Davet bağlantısı" value="https://pelora.example/davet/K7M2QA" />
      <div>
        <Slider
          label="Yakınlaş"
          min={100}
          max={300}
          value={zoom}
          valueText={formatPercent(zoom, 'tr')}
          onChange={setZoom}
        />
        <Slider label="Sol–sağ" min={-100} max={100} origin={0} value={shift} onChange={setShift} />
      </div>
    </Specimen>
  )
}

/**
 * Shows the controls for choosing. `ThemeSegmented` gets no props, so its choice does not come
 * from the state kept here.
 */
function Choices() {
  // Shared by both switches, the platform buttons and the consent checkbox. `ShellSwitch` shows
  // the opposite: turning it on passes `next` as true and sets `on` to false, which turns the
  // first switch off.
  const [on, setOn] = useState(true)
  const [time, setTime] = useState('now')
  // Must be one of the values in `FILTERS`, or no option would match the selection.
  const [filter, setFilter] = useState('all')
  // One of the two platform buttons is pressed at a time. With `on` true, the first compares true
  // with true and is pressed, the second true with false and is not. A click on either one flips
  // `on`, so clicking the pressed button also moves the choice to the other.
  return (
    <Specimen name="Seçim">
      <Row>
        <SegmentedTabs label="Yayın zamanı" options={TIMES} value={time} onChange={setTime} />
        <Switch label="Instagram yorumları" on={on} onChange={setOn} />
        <ShellSwitch label="Hikâyede de paylaş" checked={!on} onChange={(next) => setOn(!next)} />
      </Row>
      <Row>
        <ThemeSegmented />
      </Row>
      <FilterBar
        label="Gönderiler"
        options={FILTERS}
        value={filter}
        onChange={setFilter}
        className="border-b"
      />
      <Row>
        {(['instagram', 'facebook'] as const).map((id, index) => (
          <button
            key={id}
            type="button"
            className="ui-choice p-2"
            aria-label={id}
            aria-pressed={on === (index === 0)}
            onClick={() => setOn(!on)}
          >
            <PlatformLogo id={id} className="size-8" />
          </button>
        ))}
      </Row>
      <ContractConsentCheckbox checked={on} onChange={setOn} />
    </Specimen>
  )
}

/**
 * Shows controls in their disabled state. The switch and the checkbox have fixed values and get
 * empty handlers, so their look cannot change. The date is plain sample text in the field and is
 * not parsed.
 */
function Disabled() {
  return (
    <Specimen name="Kapalı">
      <Row>
        <Button disabled>Oluştur</Button>
        <Button disabled variant="outline">
          Metinsiz hazırla
        </Button>
        <Switch disabled label="Bildirimler" on onChange={() => {}} />
      </Row>
      <TextField
        disabled
        label="Yayın zamanı"
        defaultValue="26.12.2026 18:00"
        hint="Yayınlamak için bir hesap bağla."
      />
      <Checkbox disabled checked={false} onChange={() => {}}>
        Hikâyede de paylaş
      </Checkbox>
    </Specimen>
  )
}

/**
 * Shows the drop zone for photos and videos, each once empty and once with a preview. The previews
 * are fixed, so choosing a file does not replace them.
 */
function Files() {
  // The one thing done with a chosen file here is to show its name in a toast; the content is
  // neither read nor sent by this handler.
  const tellName = (file: File) => toast.success(file.name)
  // The video preview is a data URL with no content after the comma, so it has the right type but
  // no frames to play.
  return (
    <Specimen name="Dosya">
      <div className="counter grid grid-cols-2 gap-4">
        <FileDropZone label="Fotoğrafı sürükle veya seç" hint="JPEG, PNG, HEIC" onFile={tellName} />
        <FileDropZone preview={SAMPLE_PHOTO} onFile={tellName} />
      </div>
      <div className="counter grid grid-cols-2 gap-4">
        <FileDropZone kind="video" label="Galeriden video seç" onFile={tellName} />
        <FileDropZone kind="video" preview="data:video/mp4," onFile={tellName} />
      </div>
    </Specimen>
  )
}
