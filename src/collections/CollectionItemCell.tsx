/*
 * Draws one item of a collection as a linked picture with a name and a remove button. A stock
 * photo leads to the composer with its address as the image, a post leads to its own page. What a
 * post shows comes from `post`, which may arrive later than the item itself.
 */
import { Link } from '@tanstack/react-router'
import { Trash2 } from 'lucide-react'
import { composerLink } from '#core/config/composer-link.ts'
import { defineTexts } from '#core/config/locale.ts'
import { useChange } from '#core/data/use-change.ts'
import { Button } from '#core/ui/Button.tsx'
import { Photo } from '#core/ui/Photo.tsx'
import { Spinner } from '#core/ui/status/Spinner.tsx'
import { useTexts } from '#locale/use-locale.ts'
import type { CollectionItem, PostThumb } from './collection.ts'
import { removeItemMutation } from './queries.ts'
import { proxyAddress } from './stock/stock-photo.ts'

/**
 * `stock` and `post` must keep the names of the item kinds, since the fallback name is looked up
 * by `kind`.
 */
const TEXTS = defineTexts({
  tr: {
    use: 'Yeni gönderide kullan',
    stock: 'Stok fotoğraf',
    post: 'Gönderi',
    remove: 'Çıkar',
    failed: 'Çıkarılamadı.',
  },
  en: {
    use: 'Use in a new post',
    stock: 'Stock photo',
    post: 'Post',
    remove: 'Remove',
    failed: 'Could not remove.',
  },
})

interface CollectionItemCellProps {
  item: CollectionItem
  /** Of a post, once it has come. */
  post: PostThumb | undefined
}

export function CollectionItemCell({ item: { id, kind, ref, thumb }, post }: CollectionItemCellProps) {
  const texts = useTexts(TEXTS)
  // The id is bound into the mutation, so `send` is called without an argument.
  const removal = useChange(removeItemMutation(id), { title: texts.failed })
  // A post that has not come yet, or that has an empty title, is called by the label of its kind.
  // `||` and not `??` is needed for the empty title, and in the same way for a stock photo's empty
  // `thumb` below.
  const name = post?.title || texts[kind]

  return (
    <li>
      {kind === 'stock' ? (
        <Link {...composerLink({ img: ref })} title={texts.use}>
          <Photo src={thumb || proxyAddress(ref)} alt="" />
        </Link>
      ) : (
        <Link to="/posts/$id" params={{ id: ref }} title={name}>
          <Photo src={post?.thumb} alt="" />
        </Link>
      )}
      <div>
        <span translate={post && 'no'}>{name}</span>
        <Button variant="ghost" size="icon" title={texts.remove} onClick={() => removal.send()}>
          {removal.isPending ? <Spinner /> : <Trash2 />}
          <span className="sr-only">{texts.remove}</span>
        </Button>
      </div>
    </li>
  )
}
