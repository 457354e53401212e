/*
 * Lists the videos with a player, or a line on how each one stands. While at least one is running,
 * a timer has the server look at the running ones and then refreshes the `videos` topic, which is
 * how new states reach the page.
 */
import { useQueryClient } from '@tanstack/react-query'
import { useEffect } from 'react'
import { refreshTopics } from '#core/data/topics.ts'
import type { AiVideoItem } from './ai-video.ts'
import { refreshAiVideo } from './operations.ts'

const REFRESH_MS = 10_000

function stateLine({ status, error }: AiVideoItem): string {
  // Any status but these two counts as a failure, and an empty error gets a general sentence. A
  // `done` video comes here only when the server has no file for it.
  if (status === 'running') return 'Hazırlanıyor…'
  return status === 'done' ? 'Şablon video (cihazda indirildi).' : error || 'Üretilemedi.'
}

/** The server looks at a running video only when it is asked to. */
function useRefreshWhileRunning(videos: AiVideoItem[]): void {
  const client = useQueryClient()
  // A string, because effects compare by identity: each refetch may bring a new array, but the
  // same ids give an equal string and the timer runs on. With nothing running it is empty.
  const running = videos.flatMap(({ id, status }) => (status === 'running' ? [id] : [])).join('\n')

  useEffect(() => {
    if (!running) return undefined
    async function refresh() {
      // A failed request is swallowed, so the remaining videos are still asked about and the topic
      // is still refreshed.
      for (const id of running.split('\n')) await refreshAiVideo({ data: { id } }).catch(() => undefined)
      await refreshTopics(client, ['videos'])
    }
    const timer = setInterval(() => void refresh(), REFRESH_MS)
    // Runs when the running ids change or the list goes away. A round already begun still
    // finishes.
    return () => clearInterval(timer)
  }, [client, running])
}

export function VideoList({ videos }: { videos: AiVideoItem[] }) {
  useRefreshWhileRunning(videos)

  return (
    <section>
      <h3 className="text-small font-semibold">Videoların</h3>
      {videos.length === 0 && <p className="text-soft">Henüz veri yok</p>}
      <ul className="divide-y">
        {videos.map((video) => (
          <li key={video.id} className="py-2.5">
            <p translate="no" className="wrap-anywhere">
              {video.prompt}
            </p>
            {video.status === 'done' && video.ready ? (
              // oxlint-disable-next-line jsx-a11y/media-has-caption -- its description stands above it
              <video
                controls
                playsInline
                preload="metadata"
                src={`/api/video/ai/${encodeURIComponent(video.id)}`}
                className="mt-2 max-h-80 w-full"
              />
            ) : (
              <p className="text-small text-soft">{stateLine(video)}</p>
            )}
          </li>
        ))}
      </ul>
    </section>
  )
}
