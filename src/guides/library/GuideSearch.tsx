/*
 * Shows the search box for the Turkish guides and sends its text as a GET request to the guides
 * index. Typing changes local state alone; results change once the form is submitted and the page
 * loads with the new q parameter.
 */
import { useState } from 'react'
import { Button } from '#core/ui/Button.tsx'
import { SearchField } from '#core/ui/form/SearchField.tsx'
import { GUIDES_PATH } from '#guides/catalog/slugs.ts'

/** A plain form, which searches before any script has come. */
export function GuideSearch({ query }: { query: string }) {
  // The prop seeds the state on first mount and is ignored afterwards. A caller whose query
  // changes must remount the component, which GuidesIndexPage does by using the query as its key.
  const [typed, setTyped] = useState(query)
  // The field's name has to stay "q", because the index route's loader reads that parameter.
  // Submitting "heic" requests the index path with ?q=heic.
  return (
    <form method="get" action={GUIDES_PATH.tr} className="mt-6 flex max-w-2xl gap-2">
      <SearchField
        id="rehber-q"
        name="q"
        label="Rehberlerde ara"
        placeholder="Rehberlerde ara: hikaye boyutu, HEIC, hashtag, algoritma…"
        value={typed}
        onValue={setTyped}
        className="max-w-none min-w-0 flex-1"
      />
      <Button type="submit">Ara</Button>
    </form>
  )
}
