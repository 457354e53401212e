import { useEffect, useRef } from 'react'
import { useTexts } from '#locale/use-locale.ts'
import type { LoginView } from './login-form.ts'
import { LOGIN_TEXTS } from './login-texts.ts'

const WORDS = {
  signin: ['titleSignin', 'subSignin'],
  signup: ['titleSignup', 'subSignup'],
  reset: ['titleReset', 'subReset'],
  'new-password': ['titleReset', 'subNewPw'],
  unsaved: ['titleUnsaved', 'subUnsaved'],
} as const

/** It takes the focus when the view changes: the button that was pressed is gone by then. */
export function LoginHeading({ view }: { view: LoginView }) {
  const texts = useTexts(LOGIN_TEXTS)
  const [title, subtitle] = WORDS[view]
  const heading = useRef<HTMLHeadingElement>(null)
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
      <p className="mt-1.5 text-small text-soft">{texts[subtitle]}</p>
    </div>
  )
}
