/*
 * Puts the overlays within a click's reach: one dialog sample per placement and a row of toast
 * buttons, with a card and a tour card below. The toast calls sit in one table keyed by button
 * label. Each dialog sample keeps its own open flag, so the samples don't affect one another.
 */
import { useState } from 'react'
import { Button } from '#core/ui/Button.tsx'
import { TextareaField } from '#core/ui/form/TextareaField.tsx'
import { TextField } from '#core/ui/form/TextField.tsx'
import { ConfirmButton } from '#core/ui/overlay/ConfirmButton.tsx'
import { Dialog, type DialogProps } from '#core/ui/overlay/Dialog.tsx'
import { toast } from '#core/ui/overlay/toast.ts'
import { Card, CardContent, CardDescription, CardHeader, CardTitle } from '#core/ui/page/Card.tsx'
import type { TourStep } from '#locale/tour/tour-store.ts'
import { TourCard } from '#locale/tour/TourCard.tsx'
import { Row, Specimen } from './Specimen.tsx'

/**
 * Undo takes nothing back here, it only raises a second toast. Both the first toast button and the
 * dialog's main button call this.
 */
const tellMoved = () => toast('Paylaşım taşındı.', { undo: () => toast.success('Geri alındı.') })

/**
 * Each key is the label of its button, and Object.entries keeps the written order, so the buttons
 * stand in the order of this table.
 */
const TOASTS = {
  Düz: tellMoved,
  Oldu: () => toast.success('Gönderi onaylandı, planlı saatinde yayınlanacak.'),
  Olmadı: () => toast.error('Kaydedilemedi. Yeniden dene.'),
  // Shares its id with the warning below, so that both calls name one toast: press this first and
  // the other after it to go from running to finished.
  Sürüyor: () => toast.loading('Arka plan kaldırılıyor…', { id: 'gallery' }),
  Bitti: () => toast.warning('3 gönderildi, 1 başarısız.', { id: 'gallery' }),
}

/** Enough of them to make the sheet scroll. */
const NOTES = ['Instagram metni', 'Facebook metni', 'X metni', 'LinkedIn metni', 'Ekibe not']

export function OverlaySpecimens() {
  return (
    <Specimen name="Soru ve haber">
      <Row>
        <SampleDialog name="Pencere" placement="center" />
        <SampleDialog name="Alt sayfa" placement="sheet" />
        <SampleDialog name="Çekmece" placement="side" />
      </Row>
      <Row>
        {Object.entries(TOASTS).map(([name, tell]) => (
          <Button key={name} variant="outline" size="sm" onClick={tell}>
            {name}
          </Button>
        ))}
      </Row>
      <Card>
        <CardHeader>
          <CardTitle>Ispanaklı börek</CardTitle>
          <CardDescription>Örnek gönderi</CardDescription>
        </CardHeader>
        <CardContent>Sabah fırından yeni çıktı. Çayını demle, gerisi bizden.</CardContent>
      </Card>
      <SampleTour />
    </Specimen>
  )
}

/**
 * The tour step is held here and handed down. Finishing sets it to 'connect' instead of removing
 * the card, so the sample stays on the page and can be walked through again.
 */
function SampleTour() {
  const [step, setStep] = useState<TourStep>('share')
  return <TourCard step={step} onStep={setStep} onFinish={() => setStep('connect')} />
}

/**
 * The dialog is mounted only while open is true, so its fields start fresh each time: a time
 * changed from 18:00 reads 18:00 again at the next opening. Confirming the deletion closes it,
 * while the move button raises its toast and leaves it open. The note fields are added for the
 * sheet alone.
 */
function SampleDialog({ name, placement }: { name: string } & Pick<DialogProps, 'placement'>) {
  const [open, setOpen] = useState(false)
  return (
    <>
      <Button variant="outline" onClick={() => setOpen(true)}>
        {name}
      </Button>
      {open && (
        <Dialog
          placement={placement}
          title="Paylaşım taşınsın mı?"
          description="Gönderi seçili hesaplara yeni saatinde gidecek."
          onClose={() => setOpen(false)}
          foot={
            <>
              <ConfirmButton
                variant="outline"
                confirmTitle="Yayınlanmış paylaşım silinsin mi?"
                onConfirm={() => setOpen(false)}
              >
                Sil
              </ConfirmButton>
              <Button onClick={tellMoved}>Taşı</Button>
            </>
          }
        >
          <TextField label="Yeni saat" defaultValue="18:00" data-autofocus />
          {placement === 'sheet' && NOTES.map((label) => <TextareaField key={label} label={label} />)}
        </Dialog>
      )}
    </>
  )
}
