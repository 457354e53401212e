import { Button, type ButtonProps } from '#core/ui/Button.tsx'

/** One of a few choices in a wrapping row; the chosen one is filled with ink. */
export function Chip({ chosen, ...rest }: { chosen: boolean } & Omit<ButtonProps, 'className'>) {
  return (
    <Button variant="outline" size="sm" aria-pressed={chosen} className="aria-pressed:ink-filled" {...rest} />
  )
}
