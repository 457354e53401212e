import { qrImageSource } from '#core/ui/qr-image.ts'

export function SetupQrCode({ svg, alt, size }: { svg: string; alt: string; size: number }) {
  return (
    <img
      src={qrImageSource(svg)}
      alt={alt}
      width={size}
      height={size}
      className="shrink-0 rounded border bg-white"
    />
  )
}

/** In groups of four for the eye; a press selects it whole, and what is copied has no blanks. */
export function SetupKey({ text }: { text: string }) {
  return (
    <code
      translate="no"
      className="block rounded bg-idle-ground px-3 py-2 text-center font-mono text-small text-balance select-all"
    >
      {text.match(/.{1,4}/g)?.map((group, place) => (
        <span key={place} className="inline-block px-1">
          {group}
        </span>
      ))}
    </code>
  )
}
