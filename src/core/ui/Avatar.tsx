import { useState } from 'react'
import { cx } from './cx.ts'

function avatarInitials(name: string): string {
  const words = name.trim().split(/\s+/).slice(0, 2)
  return words.map(([first = '']) => first.toLocaleUpperCase('tr-TR')).join('') || 'A'
}

interface AvatarProps {
  /** Empty while it is being read: the disc then stays blank. */
  name: string
  photo?: string | null
  /** In px, since it does not grow with the text. */
  size?: number
  className?: string
}

/** The photo, or the initials where there is none or it fails. Only a sign: the name stands beside it. */
export function Avatar({ name, photo, size = 34, className }: AvatarProps) {
  const [brokenPhoto, setBrokenPhoto] = useState('')
  return (
    <span
      aria-hidden
      className={cx('ui-avatar', className)}
      style={{ width: size, height: size, fontSize: Math.round(size * 0.38) }}
    >
      {photo && photo !== brokenPhoto ? (
        <img src={photo} alt="" referrerPolicy="no-referrer" onError={() => setBrokenPhoto(photo)} />
      ) : (
        name && avatarInitials(name)
      )}
    </span>
  )
}
