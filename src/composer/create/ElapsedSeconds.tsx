import { useEffect, useState } from 'react'
import { useLocale } from '#locale/use-locale.ts'

const secondsSince = (start: number) => Math.round((Date.now() - start) / 1000)

/** For the eye: the button that holds it would be read aloud each second. */
export function ElapsedSeconds({ since }: { since: number }) {
  const { locale } = useLocale()
  const [seconds, setSeconds] = useState(() => secondsSince(since))
  useEffect(() => {
    const timer = setInterval(() => setSeconds(secondsSince(since)), 1000)
    return () => clearInterval(timer)
  }, [since])
  return (
    seconds > 0 && (
      <span aria-hidden>
        {seconds} {locale === 'en' ? 's' : 'sn'}
      </span>
    )
  )
}
