/*
 * Uploads a CSV of product cards and reports what became of it. A visible button opens the hidden
 * file input, the picked file goes straight to the import mutation, and its answer is drawn below
 * as a count, the errors and any notes. A request that fails as a whole shows a failure line
 * instead, whereas faulty rows are part of a normal answer and can stand beside saved ones.
 */
import { Upload } from 'lucide-react'
import { type ChangeEvent, useRef } from 'react'
import { bringIntoView } from '#core/browser/bring-into-view.ts'
import { defineTexts } from '#core/config/locale.ts'
import { useChange } from '#core/data/use-change.ts'
import { FailureLine } from '#core/errors/FailureLine.tsx'
import { Button } from '#core/ui/Button.tsx'
import { lazyPart } from '#core/ui/lazy-part.tsx'
import { Disclosure } from '#core/ui/page/Disclosure.tsx'
import { Notice } from '#core/ui/status/Notice.tsx'
import { State } from '#core/ui/status/State.tsx'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { langOf } from '#locale/letters.ts'
import { useLocale } from '#locale/use-locale.ts'
import { type CsvImport, PRODUCT_CSV_TEMPLATE } from './import-file.ts'
import { importCsvMutation } from './queries.ts'

const BUTTONS = defineTexts({
  tr: { upload: 'CSV yükle', uploading: 'Yükleniyor…', sample: 'Örnek dosya' },
  en: { upload: 'Upload CSV', uploading: 'Uploading…', sample: 'Sample file' },
})

/**
 * Functions, since the count goes into the sentence. Turkish leaves the noun in the singular after
 * a number, so only English needs a case for 1; 0 gives '0 product cards saved.'
 */
const RESULT = defineTexts({
  tr: (saved: number) => `${saved} ürün kartı kaydedildi.`,
  en: (saved) => (saved === 1 ? '1 product card saved.' : `${saved} product cards saved.`),
})

/**
 * Loaded when it is first drawn, which happens only for an answer that has notes.
 */
const ImportNotes = lazyPart(async () => (await import('./ImportNotes.tsx')).ImportNotes)

/**
 * Used both for the mutation and as the fallback of the failure line, so the two say the same. It
 * is Turkish in both locales, like the section around it.
 */
const FAILED = 'Dosya yüklenemedi.'
const MORE_ERRORS = { tr: 'Diğer satırlar', en: 'Other rows' }
/**
 * With 12 errors the first 10 stand open and the other 2 go under the disclosure. With exactly 10
 * there is no disclosure, as the test is for more than this.
 */
const SHOWN_ERRORS = 10

/** Without the byte-order mark Excel misreads the Turkish letters. */
const TEMPLATE_ADDRESS = `data:text/csv;charset=utf-8,${encodeURIComponent(`\uFEFF${PRODUCT_CSV_TEMPLATE}`)}`

export function BulkCardsImport() {
  // The file input is hidden, so the upload button clicks it through this ref.
  const picker = useRef<HTMLInputElement>(null)
  const { locale } = useLocale()
  const buttons = BUTTONS[locale]
  const importing = useChange(importCsvMutation(), { inForm: FAILED })

  // Runs on each pick and sends at once, without a separate submit step.
  function importPicked({ currentTarget }: ChangeEvent<HTMLInputElement>) {
    // Taken before the value is cleared below, because clearing a file input empties its list of
    // files too. With nothing picked this is undefined and nothing is sent.
    const file = currentTarget.files?.[0]
    if (file) void importing.send(file)
    // Or the same file could not be picked again.
    currentTarget.value = ''
  }

  // The section is marked as Turkish for its fixed texts, and the tools inside are marked again
  // with the page's locale, so that a screen reader pronounces each part rightly.
  return (
    <section lang="tr" className="grid grid-cols-1 gap-3">
      <div>
        <h2 className="text-section">Toplu ürün kartı</h2>
        <p className="mt-1 text-small text-soft">
          Excel dosyanı "CSV UTF-8", o yoksa "CSV" olarak kaydet ve yükle. Her satır bir ürün; ad ve https
          foto bağlantısı zorunlu. Kartı olan ürünlerin fiyat ve stoku fotoğrafsız da yenilenir.
        </p>
      </div>
      <div lang={locale} className="tools">
        <input
          ref={picker}
          hidden
          type="file"
          accept=".csv,text/csv"
          aria-label="CSV dosyası seç"
          onChange={importPicked}
        />
        <WorkingButton
          variant="outline"
          working={importing.isPending}
          workingLabel={buttons.uploading}
          onClick={() => picker.current?.click()}
        >
          <Upload />
          {buttons.upload}
        </WorkingButton>
        <Button asChild variant="ghost">
          <a href={TEMPLATE_ADDRESS} download="pelora-urun-sablonu.csv">
            {buttons.sample}
          </a>
        </Button>
      </div>
      <FailureLine error={importing.error} fallback={FAILED} />
      {importing.answer && <ImportResult {...importing.answer} />}
    </section>
  )
}

/**
 * Each error carries its own language where langOf can tell it from the text, and the page's
 * locale otherwise. The list is drawn twice for a long answer, once open and once folded.
 */
function Errors({ errors }: Pick<CsvImport, 'errors'>) {
  const { locale } = useLocale()
  return (
    <ul className="grid list-[square] gap-1 pl-4 marker:text-bad">
      {errors.map((error) => (
        <li key={error} lang={langOf(error) ?? locale}>
          {error}
        </li>
      ))}
    </ul>
  )
}

/** The new cards come in above it, and would push it out of sight. */
function ImportResult({ saved, errors, notes = [] }: CsvImport) {
  // The ref below is one fixed function, so React runs it when the block is mounted, not on each
  // render, and the page does not jump back later. A count of 0 gets the idle tone, so a file that
  // saved nothing does not look done.
  const { locale } = useLocale()
  return (
    <div ref={bringIntoView} className="grid scroll-mb-40 grid-cols-1 gap-3">
      <State role="status" tone={saved > 0 ? 'done' : 'idle'} className="text-small" lang={locale}>
        {RESULT[locale](saved)}
      </State>
      {errors.length > 0 && (
        <Notice tone="failed">
          <Errors errors={errors.slice(0, SHOWN_ERRORS)} />
          {errors.length > SHOWN_ERRORS && (
            <Disclosure title={MORE_ERRORS[locale]}>
              <Errors errors={errors.slice(SHOWN_ERRORS)} />
            </Disclosure>
          )}
        </Notice>
      )}
      {notes.length > 0 && <ImportNotes notes={notes} />}
    </div>
  )
}
