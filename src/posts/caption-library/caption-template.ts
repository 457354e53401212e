/** Fills `{urun}` and `{isletme}` of a ready-made caption and closes the gap that a missing name leaves. */
export function fillCaptionTemplate(
  template: string,
  { urun, isletme, en }: { urun?: string; isletme?: string; en?: boolean },
): string {
  const product = urun?.trim() || (en ? 'our product' : 'ürünümüz')
  return template
    .replace(/\{(urun|isletme)\}/g, (_, name) => (name === 'urun' ? product : (isletme?.trim() ?? '')))
    .replace(/(?<!\s)\s+(?=[.,!])/g, '')
    .replace(/ {2,}/g, ' ')
    .trim()
}
