import { Images } from 'lucide-react'
import { Badge } from '#core/ui/Badge.tsx'
import { Button } from '#core/ui/Button.tsx'
import { EmptyNote } from '#core/ui/EmptyNote.tsx'
import { EmptyState } from '#core/ui/EmptyState.tsx'
import { LoadError } from '#core/ui/LoadError.tsx'
import { Skeleton } from '#core/ui/Skeleton.tsx'
import { State } from '#core/ui/State.tsx'
import { SuccessCheck } from '#core/ui/SuccessCheck.tsx'
import { TextField } from '#core/ui/TextField.tsx'
import { toast } from '#core/ui/toast.ts'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { Row, Specimen } from './Specimen.tsx'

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
const STATES = [
  ['done', 'Paylaşıldı'],
  ['idle', 'Planlandı'],
  ['ready', 'Hazır'],
  ['turn', 'Onayını bekliyor'],
  ['failed', 'Gönderilemedi'],
] as const

export function StateSpecimens() {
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
      </Specimen>

      <Specimen name="Olmadı">
        <LoadError
          message="Paylaşımlar yüklenemedi."
          detail="Bağlantı koptu."
          onRetry={() => toast('Yeniden deneniyor.')}
        />
        <TextField label="E-posta" defaultValue="nermin@tasfirin" error="E-posta geçersiz." />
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
