import { useTexts } from '#locale/use-locale.ts'

const SENTENCE = { tr: 'Bu sayfa henüz hazır değil.', en: 'This page is not ready yet.' }

export function NotBuiltYet() {
  return <h1 className="page py-12 text-section">{useTexts(SENTENCE)}</h1>
}
