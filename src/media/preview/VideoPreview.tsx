/*
 * Plays a video under a cover with one large play button, and swaps that button for the browser's
 * controls while it runs. The click only asks the element to play; `playing` follows the element's
 * own events, so it stays right when the native controls pause the video. Pausing or reaching the
 * end brings the button back.
 */
import { Play } from 'lucide-react'
import { useRef, useState } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import { toast } from '#core/ui/overlay/toast.ts'
import { useTexts } from '#locale/use-locale.ts'

const TEXTS = defineTexts({
  tr: { play: 'Videoyu Oynat', unplayable: 'Bu cihaz videoyu oynatamıyor. Başka bir cihazda dene.' },
  en: { play: 'Play the video', unplayable: 'This device can’t play the video. Try another one.' },
})

export function VideoPreview({ src, poster, label }: { src: string; poster: string; label?: string }) {
  const texts = useTexts(TEXTS)
  const video = useRef<HTMLVideoElement>(null)
  const [playing, setPlaying] = useState(false)

  // What this browser cannot play keeps its cover and its button.
  const play = () =>
    video.current?.play().catch((error: Error) => {
      // The play event can come before the promise fails, so the state is set back here.
      setPlaying(false)
      // Other failures, such as a pause before playback has begun, say nothing about the format
      // and stay silent.
      if (error.name === 'NotSupportedError') toast.error(texts.unplayable)
    })

  return (
    <>
      {/* oxlint-disable-next-line jsx-a11y/media-has-caption -- the person's own video comes without captions */}
      <video
        ref={video}
        src={src}
        poster={poster}
        aria-label={label || undefined}
        playsInline
        controls={playing}
        className="absolute inset-0 size-full object-contain"
        onPlay={() => setPlaying(true)}
        onPause={() => setPlaying(false)}
        onEnded={() => setPlaying(false)}
      />
      {!playing && (
        <button
          type="button"
          aria-label={texts.play}
          className="absolute inset-0 grid size-full place-items-center rounded-[inherit] bg-black/20 -outline-offset-3"
          onClick={play}
        >
          <span className="grid size-14 place-items-center rounded-full bg-sheet text-ink">
            <Play className="size-6 translate-x-px fill-current" />
          </span>
        </button>
      )}
    </>
  )
}
