/*
 * Links a person's WhatsApp number: they type it, get a code and send that code to the WhatsApp
 * line. `WhatsAppLinkPanel` reads the state and shows either the form or the reason why there is
 * none. The code is held only in the form's state, and the form is mounted anew when the linked
 * number changes, so the old code goes with it.
 */
import { useQuery } from '@tanstack/react-query'
import { type FormEvent, useState } from 'react'
import { Loaded } from '#core/data/Loaded.tsx'
import { useChange } from '#core/data/use-change.ts'
import { useTyped } from '#core/typed/typed-store.ts'
import { TextField } from '#core/ui/form/TextField.tsx'
import { toast } from '#core/ui/overlay/toast.ts'
import { Notice } from '#core/ui/status/Notice.tsx'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { MAX_CHANNEL_FIELD_LENGTH, type WhatsAppLinkState } from './channels.ts'
import { removeWhatsAppLinkMutation, whatsAppCodeMutation, whatsAppLinkQuery } from './queries.ts'

/**
 * Compared with the trimmed length in characters, inner spaces included: '  0500  ' counts as 4
 * and keeps the button off.
 */
const SHORTEST_NUMBER = 10

function WhatsAppLink({ linked, phone }: WhatsAppLinkState) {
  // The typed text is stored per linked number, so after that number changes the field starts from
  // a different entry.
  const [typed, setTyped] = useTyped(`whatsapp-link-${phone}`, '')
  const [code, setCode] = useState('')
  const asking = useChange(whatsAppCodeMutation(), {
    fallback: 'Kod oluşturulamadı',
    // A second request replaces the code on the screen, so the newest one is shown.
    onDone: (answer) => setCode(answer.code),
  })
  const removing = useChange(removeWhatsAppLinkMutation(), {
    fallback: 'Kaldırılamadı',
    onDone: () => toast.success('WhatsApp bağlantısı kaldırıldı'),
  })
  const canAsk = typed.trim().length >= SHORTEST_NUMBER

  // Without `preventDefault` the browser would submit the form itself and load the page again,
  // losing the code. The trimming serves the length test only; the number is sent as it was typed.
  function askForCode(event: FormEvent) {
    event.preventDefault()
    if (canAsk) void asking.send(typed)
  }

  return (
    <form data-testid="whatsapp-link" className="grid grid-cols-1 gap-4" onSubmit={askForCode}>
      <p>
        {linked
          ? `Bağlı numara ${phone}. Yazınca taslak plan gelir; onay bağlantıdadır.`
          : 'Numaranı yaz, kodu WhatsApp hattına gönder. Kod 15 dakika geçerli.'}
      </p>
      {code && (
        <Notice tone="turn" role="status">
          Kod: <strong className="text-base tracking-widest tabular-nums select-all">{code}</strong>
        </Notice>
      )}
      <TextField
        label="WhatsApp numarası"
        type="tel"
        autoComplete="tel"
        placeholder="05xx"
        maxLength={MAX_CHANNEL_FIELD_LENGTH}
        value={typed}
        onValue={setTyped}
      />
      <WorkingButton
        type="submit"
        variant={linked || code ? 'outline' : 'default'}
        disabled={!canAsk}
        working={asking.isPending}
      >
        Kod al
      </WorkingButton>
      {linked && (
        <WorkingButton variant="secondary" working={removing.isPending} onClick={() => removing.send()}>
          Bağlantıyı kaldır
        </WorkingButton>
      )}
    </form>
  )
}

/**
 * In a state other than 'ready' the given reason is shown, or a general sentence when the reason
 * is empty.
 */
export function WhatsAppLinkPanel() {
  return (
    <div lang="tr">
      <Loaded query={useQuery(whatsAppLinkQuery())} failed="WhatsApp durumu okunamadı.">
        {(link) =>
          link.state === 'ready' ? (
            // Linking spends the code that is shown, and unlinking ends it.
            <WhatsAppLink key={link.phone} {...link} />
          ) : (
            <p data-testid="whatsapp-link-blocked" className="text-soft">
              {link.reason || 'WhatsApp kanalı şu an kullanılamıyor.'}
            </p>
          )
        }
      </Loaded>
    </div>
  )
}
