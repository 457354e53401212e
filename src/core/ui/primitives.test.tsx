/*
 * Mounts the shared controls through the testing helpers and checks what a person or a form would
 * notice: which element is drawn, which callback runs and with what, and where the focus ends.
 * Controls are pressed by their visible text or their `aria-label`, so a changed label breaks
 * these tests too.
 */
import { expect, test, vi } from 'vitest'
import { button, fire, press, render } from '#core/testing/render.tsx'
import { BreakableName } from './BreakableName.tsx'
import { Button } from './Button.tsx'
import { FileDropZone } from './form/FileDropZone.tsx'
import { SegmentedTabs } from './form/SegmentedTabs.tsx'
import { ShellSwitch, Switch } from './form/Switch.tsx'
import { TextField } from './form/TextField.tsx'
import { ConfirmButton } from './overlay/ConfirmButton.tsx'
import { WorkingButton } from './WorkingButton.tsx'

test('a link drawn as a button stays a link and keeps its own class', async () => {
  const page = await render(
    <Button asChild id="go">
      <a href="/sss" className="w-full">
        SSS
      </a>
    </Button>,
  )
  expect(page.querySelector('a#go.ui-button.w-full')?.getAttribute('href')).toBe('/sss')
  expect(page.querySelector('button')).toBeNull()
})

test('a working button takes no press and sends no form', async () => {
  const sent = vi.fn()
  // One spy listens for both the click and the submit, so a single check covers both.
  const page = await render(
    <form onSubmit={sent}>
      <WorkingButton working type="submit" aria-label="Kaydet" onClick={sent} />
    </form>,
  )
  await press('Kaydet')
  expect(sent).not.toHaveBeenCalled()
  // The press has to be stopped by something other than the `disabled` attribute, which would also
  // take the button out of the tab order.
  expect(page.querySelector(':disabled')).toBeNull()
})

test('only the red answer confirms', async () => {
  const onConfirm = vi.fn()
  await render(
    <ConfirmButton confirmTitle="Delete?" onConfirm={onConfirm}>
      Delete
    </ConfirmButton>,
    'en',
  )

  // The spy is not reset between rounds, so the numbers are running totals: 0, 0, then 1. The
  // confirming answer has to come last.
  for (const [answer, confirmed] of [
    ['Cancel', 0],
    ['Close', 0],
    ['Yes, continue', 1],
  ] as const) {
    await press('Delete')
    expect(document.querySelector('dialog')?.textContent).toContain("This can't be undone.")
    await press(answer)
    expect(document.querySelector('dialog')).toBeNull()
    expect(onConfirm).toHaveBeenCalledTimes(confirmed)
  }
})

test('the question can be skipped', async () => {
  const onConfirm = vi.fn()
  await render(
    <ConfirmButton skipConfirm confirmTitle="Silinsin mi?" onConfirm={onConfirm}>
      Sil
    </ConfirmButton>,
  )
  await press('Sil')
  expect(onConfirm).toHaveBeenCalledOnce()
  expect(document.querySelector('dialog')).toBeNull()
})

test('a switch asks for the opposite, unless it is disabled', async () => {
  const onChange = vi.fn()
  await render(
    <>
      <Switch on label="a" onChange={onChange} />
      <ShellSwitch checked={false} label="b" onChange={onChange} />
      <Switch on disabled label="c" onChange={onChange} />
      <ShellSwitch checked disabled label="d" onChange={onChange} />
    </>,
  )
  for (const name of 'abcd') await press(name)
  // Both kinds of switch share the spy: "a" is on and asks for false, "b" is off and asks for
  // true, while "c" and "d" add no call.
  expect(onChange.mock.calls).toEqual([[false], [true]])
})

// The first two rows wrap round the ends. A value that matches no option counts as standing on the
// first, so one step down from it gives "b".
test.each([
  ['c', 'ArrowRight', 'a'],
  ['a', 'ArrowUp', 'c'],
  ['b', 'ArrowLeft', 'a'],
  ['unknown', 'ArrowDown', 'b'],
])('segments: from %s, %s chooses and focuses %s', async (value, key, next) => {
  const onChange = vi.fn()
  const options = ['a', 'b', 'c'].map((name) => ({ value: name, label: name }))
  const page = await render(<SegmentedTabs label="Harf" {...{ options, value, onChange }} />)
  await fire(page.querySelector('[tabindex="0"]'), new KeyboardEvent('keydown', { key, bubbles: true }))
  expect(onChange.mock.calls).toEqual([[next]])
  // `value` stays as it was, because the spy changes nothing, so the focus has to move without
  // waiting for a new value.
  expect(document.activeElement).toBe(button(next))
})

test('a field is described by its error and its hint', async () => {
  const page = await render(<TextField label="E-posta" error="Geçersiz." hint="İş adresin" />)
  // `aria-describedby` lists ids parted by spaces, and they are read out in that order: the error
  // has to come before the hint.
  const ids = page.querySelector('input[aria-invalid]')?.getAttribute('aria-describedby')?.split(' ')
  expect(ids?.map((id) => document.getElementById(id)?.textContent)).toEqual(['Geçersiz.', 'İş adresin'])
})

test('a drop hands on its first file, of whatever type, and an empty one nothing', async () => {
  const onFile = vi.fn()
  const page = await render(<FileDropZone kind="video" accept="image/png" onFile={onFile} />)
  const files = ['notes.txt', 'b.mp4'].map((name) => new File([], name))

  for (const dropped of [[], files]) {
    // A plain event with `dataTransfer` added is enough here, as the drop is read from that
    // property.
    const drop = Object.assign(new Event('drop', { bubbles: true, cancelable: true }), {
      dataTransfer: { files: dropped },
    })
    await fire(page.querySelector('input'), drop)
    // This holds for the empty drop too. Without it the browser would follow its own default for
    // whatever is dropped on the page.
    expect(drop.defaultPrevented).toBe(true)
  }
  // The text file is handed on although the zone is for video, and `b.mp4` is passed over because
  // it comes second.
  expect(onFile.mock.calls.map(([file]) => file.name)).toEqual(['notes.txt'])
  // With both given, `kind` decides what the file picker offers, not the `accept` of image/png.
  expect(page.querySelector('input')?.accept).toMatch(/^video/)
})

test('a file is taken although its field has gone while the person was choosing', async () => {
  const onFile = vi.fn()
  const page = await render(<FileDropZone onFile={onFile} />)
  const field = page.querySelector('input')!
  const photo = new File([], 'buket.jpg')
  // Defined on the element itself, because the browser's own `files` property takes only a
  // `FileList`, not an array.
  Object.defineProperty(field, 'files', { value: [photo] })

  const pick = () => fire(field, new Event('change', { bubbles: true }))
  await pick()
  expect(onFile.mock.calls).toEqual([[photo]])
  // Once removed, the field's events no longer bubble up to the root where React listens, so the
  // second pick arrives only if the field has a listener of its own.
  field.remove()
  await pick()
  expect(onFile.mock.calls).toEqual([[photo], [photo]])
})

test('a name that may break is heard whole, and once', async () => {
  const page = await render(<BreakableName>Ispanaklı börek</BreakableName>)
  // With the hidden copy gone, what is left must be the exact name: a second copy or a soft hyphen
  // in it would fail.
  page.querySelector('[aria-hidden]')?.remove()
  expect(page.textContent).toBe('Ispanaklı börek')
})
