/*
 * Gathers a creator's profile, an optional niche and a gift, asks for message templates and lists
 * them for copying. The form fields and the templates take turns depending on whether there is an
 * answer; resetting it shows the fields again. The typed values are held separately from the
 * answer, so they are still there for another round.
 */
import { Sparkles } from 'lucide-react'
import { type FormEvent, useState } from 'react'
import { useLastingChange } from '#core/data/use-lasting-change.ts'
import { useTyped } from '#core/typed/typed-store.ts'
import { Button } from '#core/ui/Button.tsx'
import { CopyButton } from '#core/ui/CopyButton.tsx'
import { TextField } from '#core/ui/form/TextField.tsx'
import { toast } from '#core/ui/overlay/toast.ts'
import { Badge } from '#core/ui/status/Badge.tsx'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { RuledSection } from '#planning/RuledSection.tsx'
import { type InfluencerTemplatesResult, MAX_GROWTH_FIELD_LENGTH } from './growth.ts'
import { creatorMessagesMutation } from './queries.ts'

/**
 * Shared by both required fields. It names the two together, yet each field shows it according to
 * its own value.
 */
const MISSING = 'Lütfen kullanıcı adı ve hediye ürün bilgisini girin.'

export function CreatorMessages() {
  const [profile, setProfile] = useTyped('creator', '')
  const [niche, setNiche] = useTyped('creator-niche', '')
  const [gift, setGift] = useTyped('creator-gift', '')
  // Errors wait for the first attempt to submit. From then on they follow the typing: a field's
  // message goes once it holds more than spaces and returns if it is cleared.
  const [wasTried, setWasTried] = useState(false)
  // The templates themselves are not handled in the callback, which merely announces them; they
  // are read from the change's answer during rendering.
  const writing = useLastingChange(creatorMessagesMutation(), {
    fallback: 'Şablonlar oluşturulamadı.',
    onDone: () => toast.success('Samimi iş birliği DM şablonları hazırlandı!'),
  })

  // Checks the same two conditions as the fields' errors, so whenever nothing is sent at least one
  // field says why. If either rule changes, the other has to follow.
  function submit(event: FormEvent) {
    event.preventDefault()
    setWasTried(true)
    if (!profile.trim() || !gift.trim()) return
    // Values are sent trimmed, while the fields keep what was typed. A blank niche is left out
    // entirely: for "  " the trimmed value is an empty string, and spreading that adds no key. A
    // niche of " moda " is sent as "moda".
    void writing.send({
      profileHandleOrUrl: profile.trim(),
      offeredGiftProduct: gift.trim(),
      ...(niche.trim() && { influencerNiche: niche.trim() }),
    })
  }

  // The heading and explanation stay in view in both states; the fields and the submit button are
  // what an answer replaces. Only the profile and the gift can show an error, as the niche may
  // stay empty.
  return (
    <>
      <form className="growth-form" onSubmit={submit}>
        <h2 className="text-section">Mikro-Influencer Hediye İş Birliği DM Sihirbazı</h2>
        <p className="text-small text-soft">
          Yerel ve butik içerik üreticilerine hediye ürün göndermek ve samimi deneyim paylaşımı rica etmek
          için spam hissi yaratmayan, doğal 3 farklı DM şablonu oluşturun. (Mesajları kullanıcı olarak siz
          elle gönderirsiniz, otomatik spam yapılmaz.)
        </p>
        {!writing.answer && (
          <>
            <div className="grid gap-3 md:grid-cols-2">
              <TextField
                label="Hedef Profil / Kullanıcı Adı"
                className="growth-handle"
                placeholder="@ornek_creator"
                autoCapitalize="none"
                spellCheck={false}
                maxLength={MAX_GROWTH_FIELD_LENGTH}
                value={profile}
                error={wasTried && !profile.trim() && MISSING}
                onValue={setProfile}
              />
              <TextField
                label="İçerik Üreticisinin Tarzı / Nişi"
                placeholder="Ev dekorasyonu, anne-bebek, moda, kahve..."
                maxLength={MAX_GROWTH_FIELD_LENGTH}
                value={niche}
                onValue={setNiche}
              />
            </div>
            <TextField
              label="Hediye Edilecek Ürün"
              placeholder="Örn: El yapımı seramik kupa ve özel tütsülük"
              maxLength={MAX_GROWTH_FIELD_LENGTH}
              value={gift}
              error={wasTried && !gift.trim() && MISSING}
              onValue={setGift}
            />
            <WorkingButton type="submit" working={writing.isPending} workingLabel="Şablonlar Hazırlanıyor…">
              <Sparkles /> 3 Farklı DM Şablonu Üret
            </WorkingButton>
          </>
        )}
      </form>
      {writing.answer && (
        <>
          <Templates {...writing.answer} />
          <Button variant="outline" className="justify-self-start" onClick={writing.reset}>
            Yeni Şablon Oluştur
          </Button>
        </>
      )}
    </>
  )
}

/**
 * Receives the fields of the answer as props and is rendered only once there is one. Style names
 * and tips act as React keys and therefore have to differ within their lists.
 */
function Templates({ templates, tips }: InfluencerTemplatesResult) {
  // The copy button gets the same string that is displayed, so line breaks survive in both: the
  // paragraph preserves them through its whitespace class. The message is marked as not to be
  // translated, so that a browser's page translation does not make the visible text differ from
  // the copied one.
  return (
    <>
      <ul className="growth-columns border-t-2 border-ink">
        {templates.map(({ styleName, tone, messageText }) => (
          <li key={styleName}>
            <h3>
              {styleName} <Badge>{tone}</Badge>
            </h3>
            <p className="whitespace-pre-line" translate="no">
              {messageText}
            </p>
            <div className="mt-auto">
              <CopyButton text={messageText} told="Şablon metni kopyalandı." locale="tr" />
            </div>
          </li>
        ))}
      </ul>
      <RuledSection title="İletişim notları">
        <ul className="growth-lines">
          {tips.map((tip) => (
            <li key={tip}>{tip}</li>
          ))}
        </ul>
      </RuledSection>
    </>
  )
}
