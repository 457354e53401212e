/*
 * Offers the stock photo search as a tool, and lets a link open it or bring a photo directly.
 */
import { Images } from 'lucide-react'
import { openTool } from '#composer/tools/tool-store.ts'
import { forPhotos, type Tool } from '#composer/tools/tool.ts'
import { tellFailure } from '#core/errors/tell-failure.ts'
import { lazyDialog } from '#core/ui/lazy-part.tsx'

export const tool: Tool = {
  icon: Images,
  label: { tr: 'Stok fotoğraf', en: 'Stock photo' },
  menu: { group: 'photo', rank: 5 },
  beside: { photo: 30, emptyPlace: 10 },
  shows: forPhotos,
  Sheet: lazyDialog(async () => (await import('./StockSheet.tsx')).StockSheet),
}

/** `stock` opens the search, also when it is empty, and `img` brings a photo. */
export function followStockLink(params: URLSearchParams): void {
  // An empty `img` counts as none. Both parameters may be present: the sheet then opens while the
  // photo is being fetched.
  const photo = params.get('img')
  if (params.has('stock')) openTool(tool)
  // `tellFailure` reports an import that fails.
  if (photo) import('./take-stock-photo.ts').then(({ takeStockPhoto }) => takeStockPhoto(photo), tellFailure)
}
