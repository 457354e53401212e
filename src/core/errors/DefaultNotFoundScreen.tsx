import { Button } from '#core/ui/Button.tsx'
import { NothingHere } from './NothingHere.tsx'

const HELPFUL_LINKS = [
  ['/rehber', 'Rehber'],
  ['/sss', 'Sık sorulan sorular'],
  ['/iletisim', 'İletişim'],
]

/** For a route that keeps its "not found" to itself and brings no screen for it. */
export function DefaultNotFoundScreen() {
  return (
    <NothingHere lang="tr" title="Bu sayfa yok" text="Adres değişmiş olabilir. Ana sayfadan devam et.">
      <Button asChild>
        <a href="/">Ana sayfa</a>
      </Button>
      <nav aria-label="Yardımcı bağlantılar" className="mt-4 flex flex-wrap gap-x-6">
        {HELPFUL_LINKS.map(([path, label]) => (
          <a key={path} href={path} className="ui-link py-2.5">
            {label}
          </a>
        ))}
      </nav>
    </NothingHere>
  )
}
