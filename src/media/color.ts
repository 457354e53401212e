/** Red, green and blue from 0 to 255. */
export type Rgb = readonly [red: number, green: number, blue: number]
/** Hue in degrees, saturation and lightness from 0 to 1. */
type Hsl = readonly [hue: number, saturation: number, lightness: number]

/** How bright a pixel looks, from 0 to 255. */
export function luma(red: number, green: number, blue: number): number {
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue
}

/** Reads `#rgb` and `#rrggbb`; null for a colour written in any other way. */
export function parseHexColor(color: string): Rgb | null {
  const digits = /^#([\da-f]{3}|[\da-f]{6})$/i.exec(color.trim())?.[1]
  if (!digits) return null
  const value = Number.parseInt(digits.length === 3 ? digits.replace(/./g, '$&$&') : digits, 16)
  return [value >> 16, (value >> 8) & 255, value & 255]
}

/** A colour that is not written in hex stays as it is, opaque. */
export function hexToRgba(color: string, alpha: number): string {
  const rgb = parseHexColor(color)
  return rgb ? `rgba(${rgb.join(', ')}, ${alpha})` : color
}

export function rgbToHex(rgb: Rgb): string {
  return `#${rgb.map((channel) => channel.toString(16).padStart(2, '0')).join('')}`
}

export function rgbTupleToHsl([red, green, blue]: Rgb): Hsl {
  const max = Math.max(red, green, blue)
  const min = Math.min(red, green, blue)
  const chroma = max - min
  const lightness = (max + min) / 510
  if (chroma === 0) return [0, 0, lightness]

  let sixth = (red - green) / chroma + 4
  if (max === red) sixth = (green - blue) / chroma + (green < blue ? 6 : 0)
  else if (max === green) sixth = (blue - red) / chroma + 2
  return [sixth * 60, chroma / (255 - Math.abs(max + min - 255)), lightness]
}

export function hslToRgbTuple([hue, saturation, lightness]: Hsl): Rgb {
  const reach = saturation * Math.min(lightness, 1 - lightness)
  const channel = (offset: number) => {
    const twelfth = (offset + hue / 30) % 12
    return Math.round(255 * (lightness - reach * Math.max(-1, Math.min(twelfth - 3, 9 - twelfth, 1))))
  }
  return [channel(0), channel(8), channel(4)]
}

/** As WCAG defines it. */
export function relativeLuminance([red, green, blue]: Rgb): number {
  const linear = (channel: number) => {
    const share = channel / 255
    return share <= 0.03928 ? share / 12.92 : ((share + 0.055) / 1.055) ** 2.4
  }
  return luma(linear(red), linear(green), linear(blue))
}

/** As WCAG defines it: from 1 (alike) to 21 (black and white). */
export function contrastRatio(one: Rgb, other: Rgb): number {
  const luminances = [relativeLuminance(one), relativeLuminance(other)]
  return (Math.max(...luminances) + 0.05) / (Math.min(...luminances) + 0.05)
}
