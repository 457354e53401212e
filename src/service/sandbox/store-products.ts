import { dropCardPhoto, keepCardPhoto } from '#service/products/card-photo.ts'
import { digestOf } from '#service/secrets.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { collection } from '#service/store/store.ts'
import { productKey } from '#shopdesk/products/product-key.ts'
import type { CommerceStore } from '#shopdesk/stores/store.ts'

/** A store that a shop has connected. */
export interface ShopStore {
  workspaceId: WorkspaceId
  store: CommerceStore
}

/** A product as a store that the sandbox plays holds it. */
export interface StoreProduct {
  /** The store is known by its platform and address, so that its products outlast a connection. */
  place: string
  sku: string
  title: string
  description?: string
  price?: number
  stock?: number
  /** A picture of the shop that is this product's alone, or an https address. */
  photo?: string
  createdAt: string
}

type Written = Omit<StoreProduct, 'place' | 'sku' | 'createdAt'> & { sku?: string }

const SAMPLES = [
  { sku: 'FINCAN-1', title: 'Kahve fincanı', price: 340, stock: 18, photo: 'coffee-cup' },
  { sku: 'LALE-1', title: 'Lale buketi', price: 650, stock: 3, photo: 'tulips' },
  { sku: 'BAL-1', title: 'Kestane balı', price: 1250.5, stock: 7, photo: 'honey' },
]

const products = collection<StoreProduct>('sandbox-store-product', { sortBy: (product) => product.createdAt })

const placeOf = ({ store }: ShopStore) => `${store.storeId}/${store.shopUrl}`

/** A title has one SKU in every store, so that importing it from two of them makes one card. */
const skuFor = (title: string) => `U-${digestOf(productKey(title)).slice(0, 8).toUpperCase()}`

export const acceptsKey = (key: string) => key !== '' && key !== 'wrong'

/** Oldest first. */
export function storeProductsOf(shop: ShopStore): StoreProduct[] {
  return products.list(shop.workspaceId, { where: { place: placeOf(shop) }, order: 'asc' })
}

export function findStoreProduct(shop: ShopStore, sku: string): StoreProduct | undefined {
  return products.get(shop.workspaceId, `${placeOf(shop)}/${sku}`)
}

/** The same SKU, else the same title, is one product. What is not given stays as it is. */
export function putStoreProduct(shop: ShopStore, written: Written): StoreProduct {
  const hasTitle = ({ title }: StoreProduct) => productKey(title) === productKey(written.title)
  const known = (written.sku && findStoreProduct(shop, written.sku)) || storeProductsOf(shop).find(hasTitle)
  const given = Object.entries(written).filter(([, value]) => value !== undefined && value !== '')
  const product: StoreProduct = {
    place: placeOf(shop),
    createdAt: new Date().toISOString(),
    title: written.title,
    ...known,
    ...Object.fromEntries(given),
    sku: known?.sku ?? (written.sku || skuFor(written.title)),
  }
  if (known?.photo && known.photo !== product.photo) dropCardPhoto(shop.workspaceId, known.photo)
  return products.put(shop.workspaceId, `${product.place}/${product.sku}`, product)
}

/** A store whose products can be imported has some to begin with. */
export async function openStore(shop: ShopStore): Promise<void> {
  if (!shop.store.importApi || storeProductsOf(shop).length > 0) return
  const { seedPhoto } = await import('#service/posts/seed-photos.ts')
  for (const sample of SAMPLES) {
    putStoreProduct(shop, {
      ...sample,
      photo: await keepCardPhoto(shop.workspaceId, seedPhoto(sample.photo)),
    })
  }
}
