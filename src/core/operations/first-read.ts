import { toJSON } from 'seroval'
import type { Desk } from '#core/config/desk.ts'

declare module '@tanstack/react-router' {
  interface StaticDataRouteOption {
    /**
     * The address of the read that the screen begins with, which the page asks for while its scripts are on their way.
     * Only the server knows it: `createIsomorphicFn().server(() => addressOf(listThings))`.
     */
    firstRead?: (place: { params: Record<string, string>; desk: Desk }) => string | undefined
  }
}

type Reading<Input> = ((call: { data: Input }) => unknown) & { url: string }

/** Where the page will call the operation, to the letter. */
export function addressOf<Input>({ url }: Reading<Input>, data?: Input): string {
  const payload =
    data === undefined ? '' : `?${new URLSearchParams({ payload: JSON.stringify(toJSON({ data })) })}`
  return url + payload
}
