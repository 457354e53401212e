/** Whether the settings offer template videos. */
export function useAiVideoVisible(): boolean {
  return false
}
