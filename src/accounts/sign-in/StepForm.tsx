import type { ReactNode } from 'react'

/** The steps judge what was typed, not the browser. It posts, so that no password can ever reach an address. */
export function StepForm({ onSubmit, children }: { onSubmit: () => unknown; children: ReactNode }) {
  return (
    <form
      method="post"
      noValidate
      className="flex flex-col gap-3"
      onSubmit={(event) => {
        event.preventDefault()
        onSubmit()
      }}
    >
      {children}
    </form>
  )
}
