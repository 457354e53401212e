import { useEffect, useState } from 'react'

/** Whole seconds down to 0, by the clock: timers rest while the person is in their mail app. */
export function useCountdown(
  firstSeconds: number,
): [secondsLeft: number, restart: (seconds: number) => void] {
  const [run, setRun] = useState({ seconds: firstSeconds })
  const [secondsLeft, setSecondsLeft] = useState(firstSeconds)

  useEffect(() => {
    const end = Date.now() + run.seconds * 1000
    const timer = setInterval(() => {
      const left = Math.max(0, Math.round((end - Date.now()) / 1000))
      setSecondsLeft(left)
      if (left === 0) clearInterval(timer)
    }, 1000)
    return () => clearInterval(timer)
  }, [run])

  function restart(seconds: number) {
    setRun({ seconds })
    setSecondsLeft(seconds)
  }

  return [secondsLeft, restart]
}
