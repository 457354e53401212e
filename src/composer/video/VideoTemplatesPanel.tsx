/*
 * Lets the user choose a template and products, and makes the video from them on the device. The
 * template id and the ticks come from the typed store and are matched against the loaded offer on
 * each render. A click fetches the latest slides first and only then renders; the finished video
 * and the percentage come back through `useSlideshow`.
 */
import { useQuery } from '@tanstack/react-query'
import { Loaded } from '#core/data/Loaded.tsx'
import { useChange } from '#core/data/use-change.ts'
import { NOT_COMPLETED } from '#core/errors/not-completed.ts'
import { useTyped } from '#core/typed/typed-store.ts'
import { Chip } from '#core/ui/form/Chip.tsx'
import { latestSlides, videoTemplatesQuery } from './queries.ts'
import { RenderButtons } from './RenderButtons.tsx'
import { MAX_SLIDES, type VideoTemplate, type VideoTemplates } from './slideshow.ts'
import { TickList } from './TickList.tsx'
import { useSlideshow } from './use-slideshow.ts'

export function VideoTemplatesPanel() {
  return (
    <div lang="tr" className="grid grid-cols-1 gap-4">
      <Loaded
        query={useQuery(videoTemplatesQuery())}
        failed="Okunamadı."
        waiting={<p className="text-soft">Yükleniyor…</p>}
      >
        {(offer) => <TemplateChoices {...offer} />}
      </Loaded>
    </div>
  )
}

function TemplateChoices({ templates, products }: VideoTemplates) {
  const [templateId, setTemplateId] = useTyped('video-template', '')
  const [ticked, setTicked] = useTyped<string[]>('video-products', [])
  // Undefined while nothing is chosen, and also when a stored id is no longer on offer. The render
  // button is disabled in both cases.
  const template = templates.find(({ id }) => id === templateId)
  // Slides follow the order of the product list, not that of the ticks: with products a, b and c,
  // ticking c and then a gives a, c. Ticks beyond the limit stay ticked but add no slide.
  const slides = products.filter(({ id }) => ticked.includes(id)).slice(0, MAX_SLIDES)
  const { video, percentage, renderVideo } = useSlideshow('products')
  // Pending covers the fetching as well as the rendering, so the button shows work from the click
  // on.
  const render = useChange(
    {
      // The template is the one given to `send`. If the latest slides cannot be had, the change
      // fails before `renderVideo` is called.
      mutationFn: async (chosen: VideoTemplate, { client }) =>
        renderVideo(chosen.id, chosen, await latestSlides(client, slides)),
    },
    NOT_COMPLETED,
  )

  return (
    <>
      <p className="text-soft">
        Video telefonunda/tarayıcında hazırlanır; indirip Paylaş ekranından yüklersin.
      </p>
      <div role="group" aria-label="Şablon" className="flex flex-wrap gap-2">
        {templates.map(({ id, title, seconds }) => (
          <Chip key={id} chosen={id === templateId} onClick={() => setTemplateId(id)}>
            {title} · {seconds} sn
          </Chip>
        ))}
        {templates.length === 0 && <p className="text-soft">Henüz veri yok</p>}
      </div>
      <TickList
        label={`Ürünler (en çok ${MAX_SLIDES})`}
        items={products}
        ticked={ticked}
        onChange={setTicked}
        empty="Henüz ürün kartı yok."
      />
      <RenderButtons
        label="Video oluştur"
        video={video}
        working={render.isPending}
        percentage={percentage}
        disabled={!template || slides.length === 0}
        onRender={() => template && render.send(template)}
      />
    </>
  )
}
