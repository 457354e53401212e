/*
 * Suggests an opening line for a caption and leads to the composer with it. HookOfTheDay keeps an
 * index into the hook list of the current language, shows that pair of line and hashtags, and
 * builds the brief from the same pair, so what is read is what gets passed on. The other button
 * moves the index one step. No date enters into the choice.
 */
import { Link } from '@tanstack/react-router'
import { RotateCw, Sparkles } from 'lucide-react'
import { useLeftState } from '#core/browser/use-left-state.ts'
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
    // Wraps the line as an instruction for the brief; the hashtags are added after it, outside the
    // quotes.
    brief: (line: string) => `“${line}” diye başla.`,
  },
  en: {
    heading: "Today's Viral Hook & Idea",
    note: 'High engagement opening lines for your captions',
    next: 'Next Hook',
    use: 'Use This Hook',
    brief: (line) => `Begin with “${line}”.`,
  },
})

/** Said to customers of whatever the post shows, so none may claim anything. */
const TODAY_HOOKS = defineTexts<[line: string, hashtags: string][]>({
  tr: [
    ['Kaydırmadan önce buna bir bakın 👀', '#keşfet #bugün'],
    ['Bugün kendinize küçük bir güzellik yapın ✨', '#küçükmutluluklar #bugün'],
    ['Bunu en çok kim sever? Etiketleyin 😊', '#hediyefikri #arkadaş'],
    ['Sonra aramamak için kaydedin 📌', '#ipucu #kaydet'],
    ['Aklınıza takılanı yorumlara yazın, yanıtlayalım 💬', '#soru #sohbet'],
    ['Küçük bir esnafa destek bir beğeniyle başlar ❤️', '#esnaf #küçükişletme'],
  ],
  en: [
    ['Before you scroll on, have a look at this 👀', '#discover #today'],
    ['Treat yourself to a little something today ✨', '#littlejoys #today'],
    ['Who would love this most? Tag them 😊', '#giftidea #friends'],
    ['Save this one, so you need not search for it later 📌', '#tip #saveforlater'],
    ['Ask us anything in the comments, and we will answer 💬', '#questions #hello'],
    ['Supporting a small shop starts with a like ❤️', '#smallbusiness #shoplocal'],
  ],
})

export function HookOfTheDay() {
  const texts = useTexts(TEXTS)
  const hooks = useTexts(TODAY_HOOKS)
  // One index serves both languages, so a switch of language shows the hook at the same place in
  // the other list.
  const [index, setIndex] = useLeftState('hook', 0)
  // The assertion holds while the index lies within the list. Both lists have six entries and the
  // button wraps round, from 5 to (5 + 1) % 6 = 0. Shortening a list, or making the two unequal,
  // could leave the index pointing past the end.
  const [line, hashtags] = hooks[index]!
  return (
    <BoardPanel isLater title={texts.heading} note={texts.note}>
      <div aria-live="polite" className="border-l-2 border-ink pl-4">
        <p className="text-lead font-semibold max-sm:min-h-[2lh]">"{line}"</p>
        <p className="text-small text-soft">{hashtags}</p>
      </div>
      <div className="tools mt-3 gap-x-4">
        <Button asChild variant="outline">
          <Link {...composerLink({ brief: `${texts.brief(line)} ${hashtags}` })}>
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
