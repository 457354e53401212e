import { mutationOptions } from '@tanstack/react-query'
import { saveShelfProducts } from './operations.ts'
import type { ShelfProduct } from './shelf-item.ts'

export const saveShelfMutation = () =>
  mutationOptions({
    mutationFn: (items: ShelfProduct[]) => saveShelfProducts({ data: { items } }),
    meta: { changes: ['products'], refreshInBackground: true },
  })
