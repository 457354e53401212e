/*
 * Makes a template video on the device and then reports it to the list. One run refreshes the
 * slides, builds the options, fetches a voice if wished, renders, and only then records the title
 * and shows a toast. The slides come first because the options, the spoken text and the fallback
 * title all depend on them.
 */
import type { MutationFunctionContext } from '@tanstack/react-query'
import { useChange } from '#core/data/use-change.ts'
import { NOT_COMPLETED } from '#core/errors/not-completed.ts'
import { toast } from '#core/ui/overlay/toast.ts'
import { templateVideoOptions, type VideoText, type Voiceover } from './ai-video.ts'
import { synthesizeVoiceover } from './operations.ts'
import { latestSlides, recordVideoMutation } from './queries.ts'
import { captionPattern, fillSlideCaption, NO_SLIDES, type SlideshowItem } from './slideshow.ts'
import { useSlideshow } from './use-slideshow.ts'

const NOTHING_TO_READ = 'Okunacak bir yazı yok; video sessiz hazırlandı.'

interface Wish {
  style: string
  words: VideoText
  slides: SlideshowItem[]
  withVoice: boolean
}

/**
 * Empty text makes no request; the note takes the place of the sound and is shown at the end.
 */
async function readAloud(text: string): Promise<Voiceover> {
  return text ? synthesizeVoiceover({ data: { text } }) : { note: NOTHING_TO_READ }
}

export function useTemplateVideo() {
  const { video, percentage, renderVideo } = useSlideshow('words')
  // The video is on the device by then, whether or not the list hears of it.
  const addToList = useChange(recordVideoMutation(), { quiet: true })

  async function make(wish: Wish, { client }: MutationFunctionContext): Promise<void> {
    const { style, words, withVoice } = wish
    const slides = await latestSlides(client, wish.slides)
    const [first] = slides
    if (!first) throw new Error(NO_SLIDES)
    const options = templateVideoOptions(style, words, slides.length)
    // Beside typed words no price is read: that of the first product would stand for all.
    const text = fillSlideCaption(options.text ?? captionPattern(options), first)
    // Without a wish for voice the object is empty, so no note about missing sound can come from
    // it.
    const voice: Voiceover = withVoice ? await readAloud(text) : {}
    const result = await renderVideo('sablon', options, slides, voice)
    // Nothing comes back when the screen has gone meanwhile; then the video is neither listed nor
    // announced.
    if (!result) return

    // Not awaited, so the toast does not wait for the list. A blank title falls back to the first
    // slide's name, then to a fixed one.
    void addToList.send(words.title.trim() || first.name || 'Şablon video')
    // The voice's own note counts only if it brought no sound. With sound, only a failure to add
    // it while rendering is told.
    const note = (!voice.audioBase64 && voice.note) || result.silentNote
    if (note) toast(note)
    else toast.success('Şablon video hazır.')
  }

  return { video, percentage, ...useChange({ mutationFn: make }, NOT_COMPLETED) }
}
