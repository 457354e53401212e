/*
 * Opens the collection menu for one post. The menu's code is loaded on demand, and it is mounted
 * while `isOpen` holds, so its list of collections is not asked for by a button that nobody has
 * pressed.
 */
import { FolderPlus } from 'lucide-react'
import { useState } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import { lazyDialog } from '#core/ui/lazy-part.tsx'
import { useTexts } from '#locale/use-locale.ts'

const CollectionMenu = lazyDialog(async () => (await import('./CollectionMenu.tsx')).CollectionMenu)

const LABEL = defineTexts({ tr: 'Koleksiyon', en: 'Collection' })

/**
 * The item carries no `thumb`: that field is for stock photos, and a post's picture is looked up
 * by its id.
 */
export function AddToCollectionButton({ postId }: { postId: string }) {
  const label = useTexts(LABEL)
  const [isOpen, setOpen] = useState(false)
  return (
    <>
      <button type="button" aria-haspopup="dialog" className="ui-tool" onClick={() => setOpen(true)}>
        <FolderPlus /> {label}
      </button>
      {isOpen && <CollectionMenu item={{ kind: 'post', ref: postId }} onClose={() => setOpen(false)} />}
    </>
  )
}
