/*
 * Two boxes for the credit line under posts, saved at each press without the settings form. A
 * press sends both boxes as they shall look and the name of the pressed one. While the save runs,
 * the boxes show that request; afterwards they show the stored answer again.
 */
import { useQuery } from '@tanstack/react-query'
import { shareCreditMutation, shareCreditQuery } from '#accounts/settings/queries.ts'
import { SHARE_CREDIT, SHARE_CREDIT_WITH_LINK } from '#business/business-profile.ts'
import { Loaded } from '#core/data/Loaded.tsx'
import { useChange } from '#core/data/use-change.ts'
import { Checkbox } from '#core/ui/form/Checkbox.tsx'
import { toast } from '#core/ui/overlay/toast.ts'
import { PopupSection } from '#core/ui/page/PopupSection.tsx'
import { RowText } from '#core/ui/page/RowText.tsx'

export function ShareCreditSettings() {
  const stored = useQuery(shareCreditQuery())
  const { send, request, isPending } = useChange(shareCreditMutation(), {
    title: 'Kaydedilemedi, tekrar dene.',
    // Compares the pressed box with what was really stored. If Instagram is switched on here while
    // the credit was switched off elsewhere, the save stores false for Instagram, the two differ,
    // and the warning appears in place of the success message.
    onDone(stored, { pressed, ...boxes }) {
      if (stored[pressed] === boxes[pressed]) toast.success('Kaydedildi')
      else toast.warning('Paylaşım imzası bu arada kapatılmış.')
    },
  })
  // Without data both boxes are off, and the first is also disabled, so nobody can press it before
  // the stored values are there. Switching the credit off takes Instagram along: from both on, the
  // request is both off.
  const { enabled = false, instagram = false } = (isPending ? request : stored.data) ?? {}

  return (
    <PopupSection lang="tr" title="Paylaşım imzası" testId="share-credit">
      <div>
        <Checkbox
          data-testid="share-credit-toggle"
          checked={enabled}
          disabled={!stored.data}
          onChange={(on) => void send({ enabled: on, instagram: on && instagram, pressed: 'enabled' })}
        >
          <RowText
            label={`“${SHARE_CREDIT}” satırı ekle`}
            hint={`Facebook, LinkedIn ve X gönderilerinin sonuna küçük bir “${SHARE_CREDIT_WITH_LINK}” satırı eklenir. İstediğin zaman kapatabilirsin. Metin sınırını aşacaksa eklenmez.`}
          />
        </Checkbox>
        <Checkbox
          data-testid="share-credit-instagram"
          className="ml-9"
          checked={instagram}
          disabled={!enabled}
          onChange={(on) => void send({ enabled, instagram: on, pressed: 'instagram' })}
        >
          <RowText
            label="Instagram açıklamasına da ekle"
            hint={`Kapalıyken Instagram açıklamasına hiçbir şey eklenmez. Açarsan bağlantısız “${SHARE_CREDIT}” yazar.`}
          />
        </Checkbox>
      </div>
      <Loaded query={stored} failed="Paylaşım imzası yüklenemedi." />
    </PopupSection>
  )
}
