/*
 * Keeps the tweet's images in the typed store, and their failure and progress in the component.
 */
import { useState } from 'react'
import { failureText } from '#core/errors/failure-text.ts'
import { useTyped } from '#core/typed/typed-store.ts'
import { IMAGE_UNREADABLE, X_MAX_IMAGES } from './x-post.ts'

export type XImagesState = ReturnType<typeof useXImages>

export function useXImages() {
  const [list, setList, forget, isReading] = useTyped<string[]>('tweet-images', [])
  const [failure, setFailure] = useState('')
  const [isPreparing, setPreparing] = useState(false)

  /** Takes as many as there is room for, one after the other. Those before a failure stay. */
  async function add(files: File[]) {
    setFailure('')
    setPreparing(true)
    try {
      const { prepareXImage } = await import('./prepare-x-image.ts')
      // With three images in place and three more picked, only the first is prepared.
      for (const file of files.slice(0, X_MAX_IMAGES - list.length)) {
        const image = await prepareXImage(file)
        // Appends to the latest list, which may have changed during the wait, and cuts it to the
        // limit again.
        setList((before) => [...before, image].slice(0, X_MAX_IMAGES))
      }
    } catch (error) {
      setFailure(failureText(error, { fallback: IMAGE_UNREADABLE, locale: 'tr' }))
    } finally {
      setPreparing(false)
    }
  }

  const remove = (index: number) => setList((before) => before.filter((_, place) => place !== index))

  // Reading the stored images counts as preparing too, which holds publishing back.
  return { list, failure, isPreparing: isPreparing || isReading, add, remove, forget }
}
