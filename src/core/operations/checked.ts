import type { z } from 'zod'
import type { Bilingual } from '#core/config/locale.ts'
import { Refusal } from './refusal.ts'

/** An input check whose failure a person can read: the given sentence, or one that names the field. */
export function checked<S extends z.ZodType>(schema: S, sentence?: Bilingual) {
  return (input: z.input<S>): z.output<S> => {
    const result = schema.safeParse(input)
    if (result.success) return result.data
    const field = result.error.issues[0]?.path.join('.')
    const where = field ? ` (${field.slice(0, 60)})` : ''
    throw new Refusal(
      sentence ?? {
        tr: `Gönderilen bilgi geçerli değil${where}.`,
        en: `What was sent is not valid${where}.`,
      },
    )
  }
}
