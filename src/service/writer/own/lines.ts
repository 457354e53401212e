type Part = string | false | undefined

export const lines = (...parts: Part[]): string => parts.filter(Boolean).join('\n')
export const paragraphs = (...parts: Part[]): string => parts.filter(Boolean).join('\n\n')
