// No static imports: this file is all that runs before the server's HTML has been painted.

const FIRST_PAINT_CAP_MS = 3000

function waitForFirstPaint(): Promise<void> {
  if (document.visibilityState === 'hidden') return Promise.resolve()
  return new Promise((resolve) => {
    const settle = () => requestAnimationFrame(() => setTimeout(resolve))
    try {
      if (!PerformanceObserver.supportedEntryTypes.includes('paint')) return void settle()
      const observer = new PerformanceObserver((entries) => {
        if (!entries.getEntriesByName('first-contentful-paint').length) return
        observer.disconnect()
        settle()
      })
      observer.observe({ type: 'paint', buffered: true })
      setTimeout(settle, FIRST_PAINT_CAP_MS)
    } catch {
      settle()
    }
  })
}

/** The router would ask for the screen's scripts only once it has come and started itself. */
function preloadScreen(): void {
  const matched = Object.values(window.$_TSR?.router?.manifest?.routes ?? {})
  for (const href of matched.flatMap(({ preloads }) => preloads ?? []))
    document.head.append(
      Object.assign(document.createElement('link'), { rel: 'modulepreload', crossOrigin: '', href }),
    )
}

async function bootClient(): Promise<void> {
  await waitForFirstPaint()
  const framework = Promise.all([
    import('react'),
    import('react-dom/client'),
    import('@tanstack/react-start/client'),
  ])
  preloadScreen()
  const [{ createElement, startTransition, StrictMode }, { hydrateRoot }, { StartClient }] = await framework
  startTransition(() => {
    hydrateRoot(document, createElement(StrictMode, null, createElement(StartClient)))
  })
}

// The router reloads by itself, uncounted, for the browser's own words about a missing module. Under another
// name the error reaches our recovery, which gives up after two reloads.
window.addEventListener('vite:preloadError', ({ payload }) => {
  payload.message = `ChunkLoadError: ${payload.message}`
})

void bootClient()
