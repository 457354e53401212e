import { Fragment } from 'react'

/** For a title: a word breaks only where no line has room for the whole of it, as where the letters are enlarged. */
export const wholeWords = (title: string) =>
  title.split(' ').map((word, place) => (
    <Fragment key={place}>
      {place > 0 && ' '}
      <span className="inline-block max-w-full">{word}</span>
    </Fragment>
  ))
