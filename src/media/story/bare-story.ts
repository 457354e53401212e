/** A Story that goes to Instagram alone has no caption: its words stand on the picture. */
export function usesStoryTextOverlay(
  format: string | null | undefined,
  platforms: readonly string[],
  disabled = false,
): boolean {
  return (
    format === 'story' && !disabled && platforms.length > 0 && platforms.every((id) => id === 'instagram')
  )
}
