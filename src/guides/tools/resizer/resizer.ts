import type { FocusBox, InstagramFormatKey, Size } from '#media/formats.ts'

/** The converted photo, from which every format is drawn. */
export interface ResizerPhoto extends Size {
  /** The master's object URL. */
  url: string
  /** A small copy for the formats' thumbnails: the browser keeps the pixels of every picture that it has shown. */
  stamp: string
  focus: FocusBox
  pick: InstagramFormatKey
  name: string
}

/** A finished JPEG. It keeps what it was made from, because it stays on show while the next one is drawn. */
export interface ResizerPreview extends Size {
  url: string
  jpeg: Blob
  photo: ResizerPhoto
}

export function baseName(fileName: string): string {
  return fileName.replace(/\.[^.]+$/, '') || 'pelora'
}

export function downloadName({ photo, width, height }: ResizerPreview): string {
  return `${photo.name}-${width}x${height}.jpg`
}
