/*
 * Draws the mark as four coloured arcs directly in the frame, without a square behind them;
 * `grayscale` is passed on to the frame and leaves these fills as they are.
 */
import { LogoFrame, type LogoProps } from './LogoFrame.tsx'

export function GoogleLogo(props: LogoProps) {
  return (
    <LogoFrame {...props}>
      <path fill="#FFC107" d="M6.3 14.7a20 20 0 0 0 0 18.6l6.4-5.2a12 12 0 0 1 .2-8.6z" />
      <path fill="#FF3D00" d="M6.3 14.7a20 20 0 0 1 31.3-5.3L32 15a12 12 0 0 0-19.1 4.5z" />
      <path fill="#4CAF50" d="M6.2 33.1a20 20 0 0 0 31.2 5.7l-6.2-5.2a12 12 0 0 1-18.5-5.5z" />
      <path fill="#1976D2" d="M24 20h19.6a20 20 0 0 1-6.2 18.8l-6.2-5.2a12 12 0 0 0 4.1-5.6H24z" />
    </LogoFrame>
  )
}
