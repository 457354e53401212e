/*
 * Draws the marks of six platforms, each as white shapes on a `LogoSquare`. The square paints the
 * ground and passes white down as the fill, so a shape names a fill only where it differs. With
 * `grayscale` the square swaps its ground for grey by itself; only the marks with further colours
 * of their own have to look at that prop.
 */
import { useId } from 'react'
import { TIKTOK_GLYPH_PATH, X_GLYPH_PATH } from './glyphs.ts'
import { LogoSquare, type LogoProps } from './LogoFrame.tsx'

export function FacebookLogo(props: LogoProps) {
  return (
    <LogoSquare fill="#0866FF" {...props}>
      <path d="M26.4 39V26.3h4.3l.7-5h-5v-3.1c0-1.5.5-2.5 2.6-2.5h2.6v-4.5c-.5-.1-2-.2-3.9-.2-3.9 0-6.5 2.4-6.5 6.7v3.6H17v5h4.2V39z" />
    </LogoSquare>
  )
}

/**
 * The ground is a gradient, which the square's `fill` does not draw here, so a rectangle covers it
 * with the same corner radius of 12. In grayscale the rectangle is left out and the square's grey
 * shows through.
 */
export function InstagramLogo(props: LogoProps) {
  // Its own for every logo: a shared gradient would vanish with the logo that holds it.
  const gradientId = `instagram-${useId().replaceAll(':', '')}`
  return (
    <LogoSquare fill="none" {...props}>
      {!props.grayscale && <rect width={48} height={48} rx={12} fill={`url(#${gradientId})`} />}
      <radialGradient id={gradientId} cx="30%" cy="108%" r="120%">
        <stop offset={0} stopColor="#FFD600" />
        <stop offset={0.18} stopColor="#FF7A00" />
        <stop offset={0.42} stopColor="#FF0069" />
        <stop offset={0.68} stopColor="#D300C5" />
        <stop offset={1} stopColor="#7638FA" />
      </radialGradient>
      <g fill="none" stroke="#fff" strokeWidth={2.6}>
        <rect x={14} y={14} width={20} height={20} rx={6} />
        <circle cx={24} cy={24} r={5} />
      </g>
      <circle cx={30.6} cy={17.4} r={1.45} />
    </LogoSquare>
  )
}

/**
 * The faint outline is inset by half a unit, so its one-unit stroke stays within the 48 units of
 * the view box.
 */
export function XLogo(props: LogoProps) {
  return (
    <LogoSquare fill="#0F1419" {...props}>
      <rect x={0.5} y={0.5} width={47} height={47} rx={11.5} fill="none" stroke="#fff" opacity={0.16} />
      <path d={X_GLYPH_PATH} transform="translate(10.4 11.6) scale(1.12)" />
    </LogoSquare>
  )
}

export function LinkedInLogo(props: LogoProps) {
  return (
    <LogoSquare fill="#0A66C2" radius={10} {...props}>
      <circle cx={14.6} cy={14.2} r={2.15} />
      <rect x={12.7} y={18.4} width={3.8} height={14.2} rx={0.5} />
      <path d="M20.4 18.4h3.7v2c.8-1.4 2.4-2.4 4.7-2.4 4 0 5.5 2.4 5.5 6.4v8.2h-3.8v-7.4c0-2.2-.7-3.6-2.8-3.6-2.3 0-3.5 1.5-3.5 3.9v7.1h-3.8z" />
    </LogoSquare>
  )
}

export function YouTubeLogo(props: LogoProps) {
  return (
    <LogoSquare fill="#FF0033" {...props}>
      <path d="M20.2 15.2v17.6L34.6 24z" />
    </LogoSquare>
  )
}

/**
 * The glyph is drawn three times, and later shapes cover earlier ones: the white copy must come
 * last, leaving the two shifted copies visible only as edges. In grayscale those edges turn into
 * light greys.
 */
export function TikTokLogo(props: LogoProps) {
  return (
    <LogoSquare fill="#111111" {...props}>
      <g transform="translate(12.2 10.2) scale(0.98)">
        <path
          d={TIKTOK_GLYPH_PATH}
          transform="translate(-1.15 0.85)"
          fill={props.grayscale ? '#e5e7eb' : '#25F4EE'}
        />
        <path
          d={TIKTOK_GLYPH_PATH}
          transform="translate(1.15 -0.7)"
          fill={props.grayscale ? '#d1d5db' : '#FE2C55'}
        />
        <path d={TIKTOK_GLYPH_PATH} />
      </g>
    </LogoSquare>
  )
}
