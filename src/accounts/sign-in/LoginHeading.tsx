/*
 * Shows the title and subtitle of the current view and moves the focus to the title when that view
 * changes.
 */
import { useEffect, useRef } from 'react'
import { useHydrated } from '#core/browser/use-hydrated.ts'
import { lastUserId } from '#core/session/session.ts'
import { useTexts } from '#locale/use-locale.ts'
import type { LoginView } from './login-form.ts'
import { LOGIN_TEXTS } from './login-texts.ts'

/**
 * Keys into the login texts, title first. The const assertion keeps them literal, so a misspelt
 * key fails the type check.
 */
const WORDS = {
  signin: ['titleSignin', 'subSignin'],
  signup: ['titleSignup', 'subSignup'],
  reset: ['titleReset', 'subReset'],
  'new-password': ['titleReset', 'subNewPw'],
  unsaved: ['titleUnsaved', 'subUnsaved'],
} as const

/** It takes the focus when the view changes: the button that was pressed is gone by then. */
export function LoginHeading({ view, hasLeft }: { view: LoginView; hasLeft: boolean }) {
  const texts = useTexts(LOGIN_TEXTS)
  const [title, subtitle] = WORDS[view]
  // Whoever signs out is forgotten on the device.
  const isAgain = useHydrated() && view === 'signin' && !hasLeft && lastUserId() !== ''
  const heading = useRef<HTMLHeadingElement>(null)
  // Starts as the first view, so loading the page moves no focus. From "signin" to "reset" the two
  // differ once, the title is focused, and the new view is remembered.
  const lastView = useRef(view)

  useEffect(() => {
    if (lastView.current !== view) heading.current?.focus()
    lastView.current = view
  }, [view])

  return (
    <div>
      <h1 ref={heading} tabIndex={-1} className="text-title outline-none">
        {texts[title]}
      </h1>
      <p className="mt-1.5 text-small text-soft">{texts[isAgain ? 'subSigninAgain' : subtitle]}</p>
    </div>
  )
}
