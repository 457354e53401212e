/*
 * Runs a check of the business's place on request and shows its result as one paragraph per
 * condition, then a verdict on whether the location tag can be sent. The server supplies the
 * finished lines; `CheckLine` splits off a leading sign and `Mark` draws it.
 */
import { Check, MapPin, X } from 'lucide-react'
import { useChange } from '#core/data/use-change.ts'
import { FieldError } from '#core/ui/form/FieldError.tsx'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { checkPlaceMutation } from './queries.ts'

export function CheckPlace() {
  const { send, isPending, answer, error } = useChange(checkPlaceMutation(), { quiet: true })

  // The lines serve as their own React keys, so they have to differ from one another within an
  // answer.
  return (
    <div className="grid grid-cols-1 justify-items-start gap-2">
      <WorkingButton variant="outline" size="sm" working={isPending} onClick={() => send()}>
        <MapPin />
        Konumu kontrol et
      </WorkingButton>
      {answer && (
        <div role="status" className="text-small">
          {answer.lines.map((line) => (
            <CheckLine key={line} line={line} />
          ))}
          <p className="mt-1 font-bold">
            {answer.ready ? (
              'Gerçek paylaşımda konum etiketi gönderilir.'
            ) : (
              <>
                Konum etiketi şu an gönderilemez; yukarıdaki <Mark sign="✗" /> adımı düzelt.
              </>
            )}
          </p>
        </div>
      )}
      <FieldError>{error && 'Kontrol yapılamadı. Yeniden dene.'}</FieldError>
    </div>
  )
}

function CheckLine({ line }: { line: string }) {
  // For "✓ Sayfa" the sign is "✓" and " Sayfa" remains. `slice(1)` suffices because both signs are
  // a single UTF-16 unit. A line without a sign is shown whole.
  const sign = /^[✓✗]/.exec(line)?.[0]
  return (
    <p>
      {sign && <Mark sign={sign} />}
      {sign ? line.slice(1) : line}
    </p>
  )
}

/** The fonts have neither sign, so they are drawn. */
function Mark({ sign }: { sign: string }) {
  // Whatever is not ✓ gets the cross. The hidden text keeps the sign available to screen readers.
  return (
    <>
      {sign === '✓' ? <Check className="inline size-4 text-ok" /> : <X className="inline size-4 text-bad" />}
      <span className="sr-only">{sign}</span>
    </>
  )
}
