import { Outlet, Scripts } from '@tanstack/react-router'
import { useEffect } from 'react'
import { useDesk } from '#core/desk/use-desk.ts'
import { DataCache } from './DataCache.tsx'
import { Frame } from './frame/Frame.tsx'
import { HeadTags } from './HeadTags.tsx'

export function RootDocument() {
  const desk = useDesk()
  // Read by the benchmark and by the journeys.
  useEffect(() => void performance.mark('hydrated'), [])

  return (
    // The boot scripts change this element before the page is hydrated.
    <html lang="tr" className="antialiased" data-desk={desk} suppressHydrationWarning>
      <head>
        <HeadTags />
      </head>
      <body>
        <DataCache>
          <Frame>
            <Outlet />
          </Frame>
        </DataCache>
        <Scripts />
      </body>
    </html>
  )
}
