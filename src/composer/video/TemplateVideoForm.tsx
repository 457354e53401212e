/*
 * Gathers a style, words, photos from three sources and the wish for a voice, and has a template
 * video made from them. The choices live in the typed store, while the slides are worked out anew
 * on each render from the ticks and the photos. Both the suggested text and the video start from
 * those slides. When the form is not shown it is only hidden, so its hooks and a render under way
 * go on; just the render buttons are taken out.
 */
import { Sparkles } from 'lucide-react'
import { defineTexts } from '#core/config/locale.ts'
import { useChange } from '#core/data/use-change.ts'
import { NOT_COMPLETED } from '#core/errors/not-completed.ts'
import { useTyped } from '#core/typed/typed-store.ts'
import { useWriteOver } from '#core/typed/use-write-over.ts'
import { CharacterCounter } from '#core/ui/form/CharacterCounter.tsx'
import { Checkbox } from '#core/ui/form/Checkbox.tsx'
import { Chip } from '#core/ui/form/Chip.tsx'
import { TextareaField } from '#core/ui/form/TextareaField.tsx'
import { TextField } from '#core/ui/form/TextField.tsx'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { useTexts } from '#locale/use-locale.ts'
import {
  type AiVideoState,
  onlySubject,
  VIDEO_LINES_MAX,
  VIDEO_TITLE_MAX,
  type VideoStockHit,
} from './ai-video.ts'
import { OwnPhotos } from './OwnPhotos.tsx'
import { suggestTextMutation } from './queries.ts'
import { RenderButtons } from './RenderButtons.tsx'
import { MAX_SLIDES, type SlideshowItem } from './slideshow.ts'
import { TickList } from './TickList.tsx'
import { useTemplateVideo } from './use-template-video.ts'
import { VideoStockSearch } from './VideoStockSearch.tsx'

/**
 * The keys are what is stored and sent, the values what the chips show. With `price` and no words,
 * `templateVideoOptions` leaves the text open instead of asking for product names.
 */
const STYLES = { slide: 'Kaydır', zoom: 'Yakınlaştır', price: 'Fiyat' }
/**
 * How many of the user's own photos are kept, which is apart from how many fit in one video. With
 * 6 kept and 4 added, the first 8 stay and the last 2 fall away.
 */
const MAX_UPLOADS = 8
const NO_WORDS = { title: '', lines: '' }
/** A suggested text comes in the page's language. */
const TEXTS = defineTexts({ tr: { ourProducts: 'Ürünlerimiz' }, en: { ourProducts: 'Our products' } })

/**
 * Products and stock photos share one list of ticks, so the prefix keeps their ids apart. It also
 * makes a string of a numeric id: 123 becomes `px-123`.
 */
const stockId = (hit: VideoStockHit) => `px-${hit.id}`

export function TemplateVideoForm({ shown, state }: { shown: boolean; state: AiVideoState }) {
  const texts = useTexts(TEXTS)
  const { products, pexelsAvailable } = state
  const [style, setStyle] = useTyped('video-style', 'slide')
  const [words, setWords] = useTyped('video-words', NO_WORDS)
  // Holds the ticks of both lists. An id that is no longer offered may stay in here without
  // effect, because slides are picked from the items and not from the ticks.
  const [ticked, setTicked] = useTyped<string[]>('video-ticks', [])
  // Photos take time to read, so `onAdd` gives the setter a function that adds to what is held at
  // that moment. `isReading` keeps the render button disabled.
  const [picked, setPicked, , isReading] = useTyped<SlideshowItem[]>('video-own-photos', [])
  // A new search replaces these hits, so a photo ticked in an earlier search leaves the slides
  // unless it is found again.
  const [found, setFound] = useTyped<VideoStockHit[]>('video-stock', [])
  const [withVoice, setWithVoice] = useTyped('video-voice', false)
  const writeOver = useWriteOver()
  // Asks for a text about one thing only. One ticked product gives its name; one photo of the
  // user's own has no name, so the title serves. Several slides give an empty string, and the
  // request falls back to “our products”. With no slides, the whole product list is judged in the
  // same way.
  const suggest = useChange(suggestTextMutation(), {
    ...NOT_COMPLETED,
    onDone: (ready) => writeOver(words, ready, setWords),
  })
  const render = useTemplateVideo()

  // The device may have had no room to keep a photo.
  const uploads = picked.filter(({ photo }) => photo)
  const title = words.title.trim()
  // Hits kept from earlier do not count while the stock search is unavailable, as their list could
  // not be refilled.
  const hits = pexelsAvailable ? found : []
  const isTicked = ({ id }: SlideshowItem) => ticked.includes(id)
  const stock = hits.map((hit) => ({ id: stockId(hit), name: '', photo: hit.url, priceTl: null }))
  // The order decides who is cut: products, then the user's own photos, which need no tick, then
  // stock. Were the limit 5, four products, two own photos and one stock photo would give the four
  // products and the first own photo.
  const slides = [...products.filter(isTicked), ...uploads, ...stock.filter(isTicked)].slice(0, MAX_SLIDES)

  return (
    <div hidden={!shown} className="grid grid-cols-1 gap-4">
      <div role="group" aria-label="Tarz" className="flex flex-wrap gap-2">
        {Object.entries(STYLES).map(([key, label]) => (
          <Chip key={key} chosen={key === style} onClick={() => setStyle(key)}>
            {label}
          </Chip>
        ))}
      </div>
      <TickList
        label={`Ürünler (en çok ${MAX_SLIDES})`}
        items={products}
        ticked={ticked}
        onChange={setTicked}
        empty="Ürün kartı yok; kendi fotoğrafını yükle."
      />
      <OwnPhotos
        count={uploads.length}
        onAdd={(added) => setPicked((earlier) => [...earlier, ...added].slice(0, MAX_UPLOADS))}
        onRemove={() => setPicked([])}
      />
      {pexelsAvailable && <VideoStockSearch subject={title || 'ürün'} onFound={setFound} />}
      <TickList
        label="Stok fotoğraflar"
        items={hits.map((hit) => ({ id: stockId(hit), name: `Stok #${hit.id}` }))}
        ticked={ticked}
        onChange={setTicked}
      />
      <TextField
        label="Başlık"
        aside={<CharacterCounter count={words.title.length} max={VIDEO_TITLE_MAX} />}
        maxLength={VIDEO_TITLE_MAX}
        value={words.title}
        onValue={(typed) => setWords({ ...words, title: typed })}
      />
      <TextareaField
        label="2–3 satır"
        aside={<CharacterCounter count={words.lines.length} max={VIDEO_LINES_MAX} />}
        rows={3}
        maxLength={VIDEO_LINES_MAX}
        value={words.lines}
        onValue={(lines) => setWords({ ...words, lines })}
      />
      <WorkingButton
        variant="outline"
        className="justify-self-start"
        working={suggest.isPending}
        workingLabel="Yazılıyor…"
        onClick={() =>
          suggest.send(onlySubject(slides.length > 0 ? slides : products, title) || texts.ourProducts)
        }
      >
        <Sparkles />
        AI metin öner
      </WorkingButton>
      <Checkbox checked={withVoice} onChange={setWithVoice}>
        İsteğe bağlı ses (Gemini TTS; olmazsa sessiz)
      </Checkbox>
      {shown && (
        <RenderButtons
          label="Şablon video oluştur"
          video={render.video}
          working={render.isPending}
          percentage={render.percentage}
          disabled={slides.length === 0 || isReading}
          onRender={() => render.send({ style, words, slides, withVoice })}
        />
      )}
    </div>
  )
}
