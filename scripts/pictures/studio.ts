import { mkdirSync, readFileSync, writeFileSync } from 'node:fs'
import { dirname, extname, join } from 'node:path'
import type { Desk } from '#core/config/desk.ts'

const ROOT = join(import.meta.dirname, '../..')

/** The light theme's tokens: a picture cannot follow the reader's theme. */
export const COLORS = { floor: '#f9f9f9', ink: '#1f1915', soft: '#544d48', onPrimary: '#ffffff' }
export const SITE_COLORS: Record<Desk, { field: string; primary: string }> = {
  pelora: { field: '#d8cefa', primary: '#51269a' },
  tarvik: { field: '#b0ded9', primary: '#04534e' },
}

const MEDIA_TYPES: Record<string, string> = {
  '.jpg': 'image/jpeg',
  '.svg': 'image/svg+xml',
  '.webp': 'image/webp',
  '.woff2': 'font/woff2',
}

/** A file of the project as an address that a blank page can load. */
export function embed(file: string): string {
  return `data:${MEDIA_TYPES[extname(file)]};base64,${readFileSync(join(ROOT, file), 'base64')}`
}

export function photo(name: string): string {
  return embed(`scripts/pictures/photos/${name}`)
}

export function publish(path: string, content: Buffer | string): void {
  const file = join(ROOT, 'public', path)
  mkdirSync(dirname(file), { recursive: true })
  writeFileSync(file, content)
  console.log(`${String(Math.ceil(content.length / 1024)).padStart(4)} KB  ${path}`)
}
