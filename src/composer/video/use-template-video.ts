import { useChange } from '#core/data/use-change.ts'
import { NOT_COMPLETED } from '#core/errors/not-completed.ts'
import { toast } from '#core/ui/overlay/toast.ts'
import { templateVideoOptions, type VideoText, type Voiceover } from './ai-video.ts'
import { synthesizeVoiceover } from './operations.ts'
import { recordVideoMutation } from './queries.ts'
import { captionPattern, fillSlideCaption, NO_SLIDES, type SlideshowItem } from './slideshow.ts'
import { useSlideshow } from './use-slideshow.ts'

interface Wish {
  style: string
  words: VideoText
  slides: SlideshowItem[]
  withVoice: boolean
}

export function useTemplateVideo() {
  const { video, percentage, renderVideo } = useSlideshow()
  // The video is on the device by then, whether or not the list hears of it.
  const addToList = useChange(recordVideoMutation(), { quiet: true })

  async function make({ style, words, slides, withVoice }: Wish): Promise<void> {
    const [first] = slides
    if (!first) throw new Error(NO_SLIDES)
    const options = templateVideoOptions(style, words, slides.length)
    const text = fillSlideCaption(captionPattern(options), first)
    const voice: Voiceover = withVoice ? await synthesizeVoiceover({ data: { text } }) : {}
    const result = await renderVideo('sablon', options, slides, voice)
    if (!result) return

    void addToList.send(words.title.trim() || first.name || 'Şablon video')
    const note = (!voice.audioBase64 && voice.note) || result.silentNote
    if (note) toast(note)
    else toast.success('Şablon video hazır.')
  }

  return { video, percentage, ...useChange({ mutationFn: make }, NOT_COMPLETED) }
}
