/** A connection on which nothing has arrived for so long has gone, though the browser may wait on. */
const STALLED_MS = 30_000

/** For a file that takes as long as the line needs. One that has stopped coming fails. */
export async function fetchWhileComing(
  url: string,
  options: RequestInit = {},
  onBytes?: (count: number) => void,
): Promise<Response> {
  const stalled = new AbortController()
  const giveUp = () => stalled.abort(new Error(`${url} has stopped coming`))
  let patience = setTimeout(giveUp, STALLED_MS)
  const answer = await fetch(url, { ...options, signal: stalled.signal })
  const watch = new TransformStream<Uint8Array<ArrayBuffer>, Uint8Array<ArrayBuffer>>({
    transform(chunk, onwards) {
      clearTimeout(patience)
      patience = setTimeout(giveUp, STALLED_MS)
      onwards.enqueue(chunk)
      onBytes?.(chunk.length)
    },
    flush: () => clearTimeout(patience),
  })
  const { status, headers } = answer
  return new Response(answer.body?.pipeThrough(watch), { status, headers })
}
