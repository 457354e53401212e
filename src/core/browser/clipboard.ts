import { askNativeBridge } from './native-bridge.ts'

/** The older way, for views of other apps that refuse the newer one. The text is put in as the browser copies. */
function copyAtEvent(text: string): boolean {
  let isTaken = false
  const handOver = (event: ClipboardEvent) => {
    event.clipboardData?.setData('text/plain', text)
    event.preventDefault()
    event.stopImmediatePropagation()
    isTaken = true
  }
  window.addEventListener('copy', handOver, { capture: true })
  try {
    return document.execCommand('copy') && isTaken
  } catch {
    return false
  } finally {
    window.removeEventListener('copy', handOver, { capture: true })
  }
}

/** Whether the phone app or the clipboard took the text. */
export async function copyText(text: string): Promise<boolean> {
  if (!text) return false
  const appTookIt = askNativeBridge((bridge) => {
    bridge.copyText?.(text)
    return Boolean(bridge.copyText)
  })
  try {
    await navigator.clipboard.writeText(text)
    return true
  } catch {
    return appTookIt || copyAtEvent(text)
  }
}
