import { useTyped } from '#core/typed/typed-store.ts'

/** A template that has been picked and not uploaded yet. */
interface TemplateUpload {
  name?: string
  image?: string
}

const NONE: TemplateUpload = {}

export const useTemplateUpload = () => useTyped('template', NONE)
