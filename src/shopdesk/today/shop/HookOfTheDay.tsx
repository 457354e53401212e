import { Link } from '@tanstack/react-router'
import { RotateCw, Sparkles } from 'lucide-react'
import { useState } from 'react'
import { composerLink } from '#core/config/composer-link.ts'
import { defineTexts } from '#core/config/locale.ts'
import { Button } from '#core/ui/Button.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { BoardPanel } from '#shopdesk/today/BoardPanel.tsx'

const TEXTS = defineTexts({
  tr: {
    heading: 'Günün Viral Kancası & Trend AI Fikri',
    note: 'Gönderi etkileşimini artıran dikkat çekici açılış cümleleri',
    next: 'Başka Fikir',
    use: 'Bu Fikirle Paylaş',
  },
  en: {
    heading: "Today's Viral Hook & Idea",
    note: 'High engagement opening lines for your captions',
    next: 'Next Hook',
    use: 'Use This Hook',
  },
})

const TODAY_HOOKS = defineTexts<[line: string, hashtags: string][]>({
  tr: [
    ['Kimse söylemiyor ama satışları artıran asıl sır bu...', '#eticaret #başarı'],
    ['Ürünümüzü paketlerken en çok dikkat ettiğimiz 3 detay ✨', '#kargo #kalite'],
    ["Bunu bilmeden alışveriş yapanların %90'ı pişman oluyor!", '#ipucu #faydalıbilgiler'],
    ['Haftanın en çok tercih edilen favori ürünü stoklarda 🚀', '#trend #yeniürün'],
    ['Kendi hikayemizi anlatıyoruz: Sıfırdan buraya nasıl geldik?', '#girişimcilik #hikaye'],
    ['Müşterimizden gelen bu geri bildirim tüm günümüzü güzelleştirdi ❤️', '#müşterimemnuniyeti'],
  ],
  en: [
    ['Nobody talks about it, but this is the real secret behind more sales...', '#ecommerce #smallbusiness'],
    ['The 3 details we care about most when we pack your order ✨', '#shipping #quality'],
    ['90% of people who shop without knowing this end up regretting it!', '#tips #goodtoknow'],
    ['The most-loved product of the week is back in stock 🚀', '#trending #newin'],
    ['Our story: how did we get here from scratch?', '#entrepreneur #ourstory'],
    ['This message from a customer made our whole day ❤️', '#happycustomers'],
  ],
})

export function HookOfTheDay() {
  const texts = useTexts(TEXTS)
  const hooks = useTexts(TODAY_HOOKS)
  const [index, setIndex] = useState(0)
  const [line, hashtags] = hooks[index]!
  return (
    <BoardPanel title={texts.heading} note={texts.note}>
      <div aria-live="polite" className="border-l-2 border-ink pl-4">
        <p className="text-lead font-semibold max-sm:min-h-[2lh]">"{line}"</p>
        <p className="text-small text-soft">{hashtags}</p>
      </div>
      <div className="tools mt-3 gap-x-4">
        <Button asChild variant="outline">
          <Link {...composerLink({ brief: line })}>
            <Sparkles />
            {texts.use}
          </Link>
        </Button>
        <Button variant="ghost" onClick={() => setIndex((index + 1) % hooks.length)}>
          {texts.next}
          <RotateCw />
        </Button>
      </div>
    </BoardPanel>
  )
}
