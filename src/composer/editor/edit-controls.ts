import type { PhotoEdit } from '#media/editor/photo-edit.ts'

/** What each of the editor's tabs is given. */
export interface EditControlsProps {
  edit: PhotoEdit
  onChange: (changes: Partial<PhotoEdit>) => void
}
