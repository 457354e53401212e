/*
 * Collects a list of competitor accounts with optional notes, sends those that have a handle for
 * analysis, and shows the findings. The input rows and the findings take turns: an answer hides
 * the rows, and resetting the change brings them back with what was typed, because the rows are
 * held apart from the answer. Every edit replaces the row array instead of altering it.
 */
import { Plus, Sparkles, X } from 'lucide-react'
import { type FormEvent, useState } from 'react'
import { useLastingChange } from '#core/data/use-lasting-change.ts'
import { useTyped } from '#core/typed/typed-store.ts'
import { Button } from '#core/ui/Button.tsx'
import { TextareaField } from '#core/ui/form/TextareaField.tsx'
import { TextField } from '#core/ui/form/TextField.tsx'
import { toast } from '#core/ui/overlay/toast.ts'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { type CompetitorInput, MAX_COMPETITORS, MAX_GROWTH_FIELD_LENGTH, MAX_NOTES_LENGTH } from './growth.ts'
import { radarMutation } from './queries.ts'
import { RadarFindings } from './RadarFindings.tsx'

/**
 * One object serves as the starting row and as each added row. That works because edits copy a row
 * before changing it; writing into a row directly would alter every blank one.
 */
const EMPTY_ROW: CompetitorInput = { handle: '', pastedCaptionsOrNotes: '' }

export function CompetitorRadar() {
  const [rows, setRows] = useTyped('rivals', [EMPTY_ROW])
  // Keeps the form from complaining before the first attempt to submit.
  const [wasTried, setWasTried] = useState(false)
  const radar = useLastingChange(radarMutation(), {
    fallback: 'Analiz gerçekleştirilemedi.',
    // A missing list and an empty one both count as all accounts read. When some could not be read
    // the toast still reports success, as the other numbers did arrive, but its text says so.
    onDone: ({ unavailable }) =>
      toast.success(
        unavailable?.length
          ? "Bazı hesaplar okunamadı. Gelen sayılar Instagram'dan."
          : "Rakip sayıları Instagram'dan alındı.",
      ),
  })

  // Merges the typed field into the row at that place and leaves the others as the same objects.
  // It builds on the latest rows, so two edits in quick succession do not overwrite each other.
  // Changing the handle at place 1 keeps that row's notes and leaves row 0 untouched.
  const change = (place: number, typed: Partial<CompetitorInput>) =>
    setRows((all) => all.map((row, other) => (other === place ? { ...row, ...typed } : row)))

  // Rows with a blank handle are skipped, along with any notes in them. Handles of "a", " " and
  // "b" leave two rows to send. The trim here only decides whether a row counts; the row itself is
  // passed on as typed.
  const filled = rows.filter(({ handle }) => handle.trim())

  // Default submission would reload the page, so it is stopped first. The attempt is recorded even
  // when nothing can be sent, since that is what makes the error appear.
  function submit(event: FormEvent) {
    event.preventDefault()
    setWasTried(true)
    if (filled.length > 0) void radar.send(filled)
  }

  // The error sits on the first row alone, because one handle anywhere is enough; it goes away as
  // soon as some row has one. Rows have no id and are keyed by position, which suits fields that
  // take their value from state. The remove button is offered from two rows on, so this form
  // cannot be emptied completely, and the add button disappears at the maximum.
  return (
    <>
      <form className="growth-form" onSubmit={submit}>
        <div className="tools justify-between">
          <h2 className="text-section">
            İncelenecek Rakipler ({rows.length}/{MAX_COMPETITORS})
          </h2>
          {rows.length < MAX_COMPETITORS && (
            <Button variant="outline" size="sm" onClick={() => setRows([...rows, EMPTY_ROW])}>
              <Plus /> Rakip Ekle
            </Button>
          )}
        </div>
        <p className="text-small text-soft">
          Rakip Instagram kullanıcı adını (handle) yazın. İsteğe bağlı olarak özel gönderi metni veya not da
          ekleyebilirsiniz.
        </p>
        {!radar.answer && (
          <>
            {rows.map((row, place) => (
              <div key={place} role="group" aria-label={`${place + 1}. rakip`} className="growth-rival">
                <TextField
                  label="Instagram Kullanıcı Adı (Handle)"
                  className="growth-handle"
                  placeholder="hesap adı"
                  autoCapitalize="none"
                  spellCheck={false}
                  maxLength={MAX_GROWTH_FIELD_LENGTH}
                  value={row.handle}
                  error={
                    wasTried && filled.length === 0 && place === 0 && 'En az bir rakip kullanıcı adı yaz.'
                  }
                  onValue={(handle) => change(place, { handle })}
                />
                {rows.length > 1 && (
                  <Button
                    // Once a row is gone, what stands in its place removes another.
                    key={rows.length}
                    variant="ghost"
                    size="icon"
                    aria-label={`${place + 1}. rakibi kaldır`}
                    onClick={() => setRows(rows.toSpliced(place, 1))}
                  >
                    <X />
                  </Button>
                )}
                <TextareaField
                  label="İsteğe Bağlı Ek Metin / Öne Çıkan Gönderi Notu"
                  placeholder="Örn: 'Son reels paylaşımında el yapımı seramik fincanları 24 saatliğine %30 indirimle duyurdu...'"
                  rows={2}
                  maxLength={MAX_NOTES_LENGTH}
                  value={row.pastedCaptionsOrNotes}
                  onValue={(pastedCaptionsOrNotes) => change(place, { pastedCaptionsOrNotes })}
                />
              </div>
            ))}
            <WorkingButton
              type="submit"
              working={radar.isPending}
              workingLabel="Canlı Metrikler & Kancalar Çözümleniyor…"
            >
              <Sparkles /> Canlı Metrikleri ve Kancaları Analiz Et
            </WorkingButton>
          </>
        )}
      </form>
      {radar.answer && (
        <>
          <RadarFindings {...radar.answer} />
          <Button variant="outline" className="justify-self-start" onClick={radar.reset}>
            Yeni Analiz Yap
          </Button>
        </>
      )}
      <p className="max-w-prose text-smallest text-soft">
        <b>Instagram Business Discovery & Canlı Metrikler:</b> Bağlı Instagram İşletme hesabınız üzerinden
        rakiplerinizin takipçi, gönderi, ortalama etkileşim metrikleri ve kanca stratejileri canlı çözümlenir,
        snapshot olarak kaydedilir.
      </p>
    </>
  )
}
