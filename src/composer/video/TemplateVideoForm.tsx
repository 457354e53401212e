import { Sparkles } from 'lucide-react'
import { useState } from 'react'
import { useChange } from '#core/data/use-change.ts'
import { NOT_COMPLETED } from '#core/errors/not-completed.ts'
import { useTyped } from '#core/typed/typed-store.ts'
import { Checkbox } from '#core/ui/form/Checkbox.tsx'
import { Chip } from '#core/ui/form/Chip.tsx'
import { TextareaField } from '#core/ui/form/TextareaField.tsx'
import { TextField } from '#core/ui/form/TextField.tsx'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { type AiVideoState, VIDEO_LINES_MAX, VIDEO_TITLE_MAX, type VideoStockHit } from './ai-video.ts'
import { OwnPhotos } from './OwnPhotos.tsx'
import { suggestTextMutation } from './queries.ts'
import { RenderButtons } from './RenderButtons.tsx'
import { MAX_SLIDES, type SlideshowItem } from './slideshow.ts'
import { TickList } from './TickList.tsx'
import { useTemplateVideo } from './use-template-video.ts'
import { VideoStockSearch } from './VideoStockSearch.tsx'

const STYLES = { slide: 'Kaydır', zoom: 'Yakınlaştır', price: 'Fiyat' }
const MAX_UPLOADS = 8
const NO_WORDS = { title: '', lines: '' }

const stockId = (hit: VideoStockHit) => `px-${hit.id}`

export function TemplateVideoForm({ shown, state }: { shown: boolean; state: AiVideoState }) {
  const { products, pexelsAvailable } = state
  const [style, setStyle] = useTyped('video-style', 'slide')
  const [words, setWords] = useTyped('video-words', NO_WORDS)
  const [ticked, setTicked] = useTyped<string[]>('video-ticks', [])
  const [picked, setPicked, , isReading] = useTyped<SlideshowItem[]>('video-photos', [])
  /** Photos of a finished video serve the next one, too, as long as the form is open. */
  const [used, setUsed] = useState<SlideshowItem[]>([])
  const [found, setFound] = useState<VideoStockHit[]>([])
  const [withVoice, setWithVoice] = useTyped('video-voice', false)
  const suggest = useChange(suggestTextMutation(), { ...NOT_COMPLETED, onDone: setWords })
  const render = useTemplateVideo()

  // The device may have had no room to keep a photo.
  const uploads = [...used, ...picked.filter(({ photo }) => photo)]
  const title = words.title.trim()
  const subject = title || 'ürün'
  const hits = pexelsAvailable ? found : []
  const isTicked = ({ id }: SlideshowItem) => ticked.includes(id)
  const stock = hits.map((hit) => ({
    id: stockId(hit),
    name: title || 'Görsel',
    photo: hit.url,
    priceTl: null,
  }))
  const slides = [...products.filter(isTicked), ...uploads, ...stock.filter(isTicked)].slice(0, MAX_SLIDES)

  function forgetUsed() {
    setUsed(uploads)
    setPicked((now) => now.filter((photo) => !uploads.includes(photo)))
  }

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
        label="Ürünler"
        items={products}
        ticked={ticked}
        onChange={setTicked}
        empty="Ürün kartı yok; kendi fotoğrafını yükle."
      />
      <OwnPhotos
        count={uploads.length}
        onAdd={(added) => setPicked((earlier) => [...earlier, ...added].slice(0, MAX_UPLOADS - used.length))}
      />
      {pexelsAvailable && <VideoStockSearch subject={subject} onFound={setFound} />}
      <TickList
        label="Stok fotoğraflar"
        items={hits.map((hit) => ({ id: stockId(hit), name: `Stok #${hit.id}` }))}
        ticked={ticked}
        onChange={setTicked}
      />
      <TextField
        label="Başlık"
        maxLength={VIDEO_TITLE_MAX}
        value={words.title}
        onValue={(typed) => setWords({ ...words, title: typed })}
      />
      <TextareaField
        label="2–3 satır"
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
        onClick={() => suggest.send((products.find(isTicked) ?? products[0])?.name ?? subject)}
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
          onRender={() => render.send({ style, words, slides, withVoice }, forgetUsed)}
        />
      )}
    </div>
  )
}
