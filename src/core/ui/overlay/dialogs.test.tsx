/*
 * Tests the dialogs together with what surrounds them: the work a question waits for, the queue of
 * `ask`, the forms and the messages. They act through buttons and open layers and then read the
 * document, since dialogs are drawn into the body and not where they are rendered.
 */
import { act } from 'react'
import { expect, test, vi } from 'vitest'
import { button, press, render, see } from '#core/testing/render.tsx'
import { ask } from './ask.tsx'
import { ConfirmButton } from './ConfirmButton.tsx'
import { Dialog, DialogFoot } from './Dialog.tsx'
import { toast } from './toast.ts'
import { ToastStack } from './ToastStack.tsx'
import { openLayers } from './use-back-to-close.ts'

const dialogText = () => document.querySelector('dialog')?.textContent

test('a question waits for its work, takes no second press, and stays until the work has succeeded', async () => {
  let work = Promise.withResolvers<boolean>()
  // Each call puts a new promise into `work`, so the test settles the latest try by hand.
  const onConfirm = vi.fn(() => (work = Promise.withResolvers()).promise)
  await render(
    <ConfirmButton confirmTitle="Silinsin mi?" confirmLabel="Evet" onConfirm={onConfirm}>
      Sil
    </ConfirmButton>,
  )
  await press('Sil')
  const yes = button('Evet')

  await press('Evet')
  await act(async () => yes.click())
  // The cross is there but does nothing while the work is under way, so the failure below still
  // finds its question open.
  await press('Kapat')
  expect(onConfirm).toHaveBeenCalledOnce()
  await act(async () => work.reject(new Error('Bu ürün siparişte.')))
  expect(dialogText()).toContain('Bu ürün siparişte.')

  await press('Evet')
  await act(async () => work.resolve(false))
  // Each try clears the last failure first, and `false` keeps the question open without telling a
  // new one.
  expect(dialogText()).not.toContain('Bu ürün siparişte.')

  await press('Evet')
  await act(async () => work.resolve(true))
  expect(dialogText()).toBeUndefined()
})

test('questions asked together come one after the other, and “back” answers no', async () => {
  await render(null)
  let answers: Promise<boolean>[] = []
  await act(async () => void (answers = ['Bir', 'İki', 'Üç'].map((title) => ask({ title }))))

  await press('Vazgeç')
  expect(dialogText()).toContain('İki')
  await press('Evet, devam et')
  // Calls the topmost layer's own way to close, as `keepLayersInHistory` does when "back" is
  // pressed.
  await act(async () => openLayers.get().at(-1)?.())
  expect(await Promise.all(answers)).toEqual([false, true, false])
  expect(dialogText()).toBeUndefined()
})

test("a button in the foot sends the dialog's form, and not the form in which it was opened", async () => {
  const [sendPage, sendDialog] = [vi.fn(), vi.fn()]
  await render(
    <form onSubmit={sendPage}>
      <Dialog title="Konum" onSubmit={sendDialog}>
        <DialogFoot>
          <button type="submit">Kaydet</button>
        </DialogFoot>
      </Dialog>
    </form>,
  )
  // `DialogFoot` draws the button inside the dialog's form, so it submits that one. React would
  // pass the event on to the outer form, had `Modal` not stopped it.
  await press('Kaydet')
  expect(sendDialog).toHaveBeenCalledOnce()
  expect(sendPage).not.toHaveBeenCalled()
})

test('an offer stays under a dialog that opens after it, and any other message lies over all', async () => {
  await render(<ToastStack />)
  const dialogAround = async (text: string) => {
    await see(text)
    const message = [...document.querySelectorAll('.ui-toast')].find((one) => one.textContent.includes(text))
    return message?.closest('dialog')?.querySelector('h2')?.textContent
  }
  await act(async () => void toast('Kural silindi.', { undo: vi.fn() }))
  await render(<Dialog title="Yeni kural" />)
  // No dialog was open when the offer came, so it covers none and stays in the body.
  expect(await dialogAround('Kural silindi.')).toBeUndefined()

  await act(async () => void toast.success('Kopyalandı.'))
  expect(await dialogAround('Kopyalandı.')).toBe('Yeni kural')
  await act(async () => void toast('Yanıt silindi.', { undo: vi.fn() }))
  await render(<Dialog title="Hazır yanıtlar" />)
  // The offer lies over the dialog that was open when it came, and not over the later one.
  expect(await dialogAround('Yanıt silindi.')).toBe('Yeni kural')
})
