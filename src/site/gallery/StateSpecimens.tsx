/*
 * Draws the gallery sections for a screen that is empty, waiting or failed, and for notices and
 * status words. It keeps no state: the waiting parts are frozen at fixed values, so they can be
 * looked at for as long as needed. The two lists at the top feed the last section, where each
 * entry becomes one sample per pass.
 */
import { Images } from 'lucide-react'
import { Button } from '#core/ui/Button.tsx'
import { TextField } from '#core/ui/form/TextField.tsx'
import { toast } from '#core/ui/overlay/toast.ts'
import { Badge } from '#core/ui/status/Badge.tsx'
import { EmptyNote } from '#core/ui/status/EmptyNote.tsx'
import { EmptyState } from '#core/ui/status/EmptyState.tsx'
import { LoadError } from '#core/ui/status/LoadError.tsx'
import { Notice } from '#core/ui/status/Notice.tsx'
import { Progress } from '#core/ui/status/Progress.tsx'
import { Skeleton } from '#core/ui/status/Skeleton.tsx'
import { State } from '#core/ui/status/State.tsx'
import { SuccessCheck } from '#core/ui/status/SuccessCheck.tsx'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { Row, Specimen } from './Specimen.tsx'

/**
 * Each name is both the variant handed to Badge and the text inside it, so a look can be matched
 * to its prop value. A variant added to Badge appears here only once it is listed.
 */
const BADGES = [
  'default',
  'solid',
  'warning',
  'danger',
  'success',
  'secondary',
  'destructive',
  'outline',
] as const
/**
 * Pairs of a tone and a sample word. The tone is also the React key, so it may appear only once.
 * The list is drawn twice, first as pills and then without, so 7 entries give 14 samples.
 */
const STATES = [
  ['done', 'Paylaşıldı'],
  ['idle', 'Taslak'],
  ['due', 'Planlandı'],
  ['ready', 'Hazır'],
  ['turn', 'Onayını bekliyor'],
  ['warning', 'Az kaldı'],
  ['failed', 'Gönderilemedi'],
] as const

export function StateSpecimens() {
  // The working button is always busy and its 6 seconds are plain text, so it never finishes. The
  // e-mail field gets its error as a fixed prop, so the message stays whatever is typed. The first
  // notice sets no tone and so shows the default, while the others name theirs. Of the buttons
  // here only retry is given a handler, and it just raises a toast.
  return (
    <>
      <Specimen name="Boş">
        <EmptyState
          icon={<Images />}
          title="Henüz paylaşım yok"
          body="İlk ürününü paylaş, burada görünsün."
          action={<Button>Ürün paylaş</Button>}
        />
      </Specimen>

      <Specimen name="Bekliyor">
        <div className="counter grid grid-cols-2 gap-5">
          <Skeleton className="h-32 rounded-t rounded-b-none" />
          <Skeleton className="h-32 rounded-t rounded-b-none" />
        </div>
        <Skeleton className="h-3 w-2/5" />
        <Skeleton className="-mt-2 h-3 w-1/4" />
        <WorkingButton working workingLabel="Açıklama yazılıyor… 6 sn">
          Oluştur
        </WorkingButton>
        <Progress label="Video yükleniyor" value={40} />
      </Specimen>

      <Specimen name="Olmadı">
        <LoadError
          message="Paylaşımlar yüklenemedi."
          detail="Bağlantı koptu."
          onRetry={() => toast('Yeniden deneniyor.')}
        />
        <TextField label="E-posta" defaultValue="nermin@tasfirin" error="E-posta geçersiz." />
      </Specimen>

      <Specimen name="Duyuru">
        <Notice>Bu gönderi ekibin onayını bekliyor.</Notice>
        <Notice
          tone="turn"
          action={
            <Button variant="outline" size="sm">
              Hesap bağla
            </Button>
          }
        >
          Paylaşmak için bir hesap gerekir.
        </Notice>
        <Notice tone="warning" title="Konumsuz paylaşıldı">
          Konum Instagram tarafından kabul edilmedi.
        </Notice>
        <Notice tone="done">12 ürün kartı kaydedildi.</Notice>
      </Specimen>

      <Specimen name="Durum">
        {[true, false].map((pill) => (
          <Row key={String(pill)}>
            {STATES.map(([tone, word]) => (
              <State key={tone} tone={tone} pill={pill}>
                {word}
              </State>
            ))}
          </Row>
        ))}
        <Row>
          {BADGES.map((variant) => (
            <Badge key={variant} variant={variant}>
              {variant}
            </Badge>
          ))}
          <SuccessCheck className="text-ok" />
        </Row>
        <EmptyNote>Bugün için not yok.</EmptyNote>
      </Specimen>
    </>
  )
}
