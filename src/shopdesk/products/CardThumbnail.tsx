import { useState } from 'react'

/** An imported card's photo lies on somebody else's site: it learns nothing of this page, and may be gone. */
export function CardThumbnail({ photo }: { photo: string }) {
  const [failedPhoto, setFailedPhoto] = useState('')
  return (
    <span
      aria-hidden
      className="grid size-[48px] flex-none place-items-center overflow-hidden rounded-[6px] bg-idle-ground text-soft"
    >
      {photo && photo !== failedPhoto ? (
        <img
          src={photo}
          alt=""
          loading="lazy"
          decoding="async"
          referrerPolicy="no-referrer"
          className="size-[48px] object-cover"
          onError={() => setFailedPhoto(photo)}
        />
      ) : (
        '—'
      )}
    </span>
  )
}
