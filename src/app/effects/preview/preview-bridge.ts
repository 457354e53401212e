import { isRecord } from '#core/config/is-record.ts'
import { parseAddress, safeHref } from '#core/config/safe-href.ts'
import { layersHere } from '#core/ui/overlay/layer-history.ts'

const PREVIEW_BRIDGE_CHANNEL = 'duda-preview-bridge'
const CONNECTOR_TOKEN_READY_EVENT = 'duda:connector-token-ready'
/** In a history entry's state: true on the frame's first entry, from which a step back would leave the site. */
const ROOT_KEY = '__dudaPreviewBridgeRoot'

interface PreviewedSite {
  navigate: (path: string) => void
  routePaths: string[]
}

const isSafeInternalPath = (path: string) =>
  path.startsWith('/') && !path.includes('\\') && safeHref(path) !== undefined

const withRootMark = (state: unknown, isRoot: boolean) => ({
  ...(isRecord(state) && state),
  [ROOT_KEY]: isRoot,
})
/** What lies over the first page is closed by a step back. */
const isAtRoot = () => history.state?.[ROOT_KEY] === true && !layersHere()

/** The history's length does not tell: it also counts where the editor's own tab has been. */
const isOpenedBy = (parentOrigin: string) =>
  history.length <= 1 || parseAddress(document.referrer)?.origin === parentOrigin

/** Keeps the root's mark and tells of every new address. Returns the function that undoes it. */
function watchHistory(parentOrigin: string, onMove: () => void): () => void {
  const push = history.pushState.bind(history)
  const replace = history.replaceState.bind(history)
  if (!isRecord(history.state) || !(ROOT_KEY in history.state)) {
    replace(withRootMark(history.state, isOpenedBy(parentOrigin)), '')
  }

  history.pushState = (state, ...rest) => {
    push(isRecord(state) ? withRootMark(state, false) : state, ...rest)
    onMove()
  }
  history.replaceState = (state, ...rest) => {
    replace(isAtRoot() ? withRootMark(state, true) : state, ...rest)
    onMove()
  }
  return () => void Object.assign(history, { pushState: push, replaceState: replace })
}

/** Talks to the parent window at this origin, and to nobody else. Returns the function that ends it. */
export function installPreviewHostBridge(parentOrigin: string, site: PreviewedSite): () => void {
  const send = (type: string, fields?: object) =>
    window.parent.postMessage({ channel: PREVIEW_BRIDGE_CHANNEL, version: 1, type, ...fields }, parentOrigin)
  const sendLocation = () =>
    send('location', { path: location.pathname || '/', search: location.search, hash: location.hash })

  function introduce() {
    sendLocation()
    send('routes', { paths: site.routePaths })
    send('ready')
  }

  function hear({ source, origin, data }: MessageEvent<unknown>) {
    if (source !== window.parent || origin !== parentOrigin || !isRecord(data)) return
    if (data.channel !== PREVIEW_BRIDGE_CHANNEL || data.version !== 1) return
    const { type, path, delta } = data
    if (type === 'hello') introduce()
    if (type === 'navigate' && typeof path === 'string' && path) {
      if (isSafeInternalPath(path)) site.navigate(path)
      queueMicrotask(sendLocation)
    }
    if (type === 'history' && (delta === 1 || (delta === -1 && !isAtRoot()))) history.go(delta)
    if (type === 'connector-token-ready') window.dispatchEvent(new Event(CONNECTOR_TOKEN_READY_EVENT))
  }

  const installed = new AbortController()
  const { signal } = installed
  signal.addEventListener('abort', watchHistory(parentOrigin, sendLocation))
  window.addEventListener('message', hear, { signal })
  window.addEventListener('popstate', sendLocation, { signal })
  window.addEventListener('hashchange', sendLocation, { signal })
  introduce()
  return () => installed.abort()
}
