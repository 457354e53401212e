import { askNativeBridge } from './native-bridge.ts'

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
    return Boolean(appTookIt)
  }
}
