import { useState, type ComponentProps } from 'react'
import { useUser } from '#core/session/session.ts'
import { Button } from '#core/ui/Button.tsx'
import { TextField } from '#core/ui/form/TextField.tsx'
import { ConfirmButton } from '#core/ui/overlay/ConfirmButton.tsx'
import {
  Dialog,
  DialogContent,
  DialogDescription,
  DialogFooter,
  DialogHeader,
  DialogTitle,
} from '#core/ui/overlay/Dialog.tsx'
import { useShellToast } from '#core/ui/overlay/shell-toast.ts'
import { toast } from '#core/ui/overlay/toast.ts'
import { Card, CardContent, CardDescription, CardHeader, CardTitle } from '#core/ui/page/Card.tsx'
import { Row, Specimen } from './Specimen.tsx'

const tellMoved = () =>
  toast('Paylaşım taşındı.', { action: { label: 'Geri al', onClick: () => toast.success('Geri alındı.') } })

const TOASTS = {
  Düz: tellMoved,
  Oldu: () => toast.success('Gönderi onaylandı, planlı saatinde yayınlanacak.'),
  Olmadı: () => toast.error('Kaydedilemedi. Yeniden dene.'),
  Sürüyor: () => toast.loading('Arka plan kaldırılıyor…', { id: 'gallery' }),
  Bitti: () => toast.warning('3 gönderildi, 1 başarısız.', { id: 'gallery' }),
}

export function OverlaySpecimens() {
  return (
    <Specimen name="Soru ve haber">
      <Row>
        <SampleDialog name="Pencere" placement="center" />
        <SampleDialog name="Alt sayfa" placement="bottom" />
        <SampleDialog name="Çekmece" placement="side" />
      </Row>
      <Row>
        {Object.entries(TOASTS).map(([name, tell]) => (
          <Button key={name} variant="outline" size="sm" onClick={tell}>
            {name}
          </Button>
        ))}
        <ShellToastButton />
      </Row>
      <Card>
        <CardHeader>
          <CardTitle>Ispanaklı börek</CardTitle>
          <CardDescription>Örnek gönderi</CardDescription>
        </CardHeader>
        <CardContent>Sabah fırından yeni çıktı. Çayını demle, gerisi bizden.</CardContent>
      </Card>
    </Specimen>
  )
}

/** Only the shell draws this toast, so it takes a session. */
function ShellToastButton() {
  const shell = useShellToast()
  if (!useUser()) return null
  const tell = () => shell.toast('Paylaşım taşındı.', () => shell.toast('Geri alındı.'))
  return (
    <Button variant="outline" size="sm" onClick={tell}>
      Altta, geri almalı
    </Button>
  )
}

function SampleDialog({
  name,
  placement,
}: { name: string } & Pick<ComponentProps<typeof DialogContent>, 'placement'>) {
  const [open, setOpen] = useState(false)
  return (
    <Dialog open={open} onOpenChange={setOpen}>
      <Button variant="outline" onClick={() => setOpen(true)}>
        {name}
      </Button>
      <DialogContent placement={placement}>
        <DialogHeader>
          <DialogTitle>Paylaşım taşınsın mı?</DialogTitle>
          <DialogDescription>Gönderi seçili hesaplara yeni saatinde gidecek.</DialogDescription>
        </DialogHeader>
        <TextField label="Yeni saat" defaultValue="18:00" data-autofocus />
        <DialogFooter>
          <ConfirmButton
            variant="outline"
            confirmTitle="Yayınlanmış paylaşım silinsin mi?"
            onConfirm={() => setOpen(false)}
          >
            Sil
          </ConfirmButton>
          <Button onClick={tellMoved}>Taşı</Button>
        </DialogFooter>
      </DialogContent>
    </Dialog>
  )
}
