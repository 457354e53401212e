function read(blob: Blob, failure: string): Promise<string> {
  return new Promise((resolve, reject) => {
    const reader = new FileReader()
    reader.onloadend = () =>
      typeof reader.result === 'string' ? resolve(reader.result) : reject(new Error(failure))
    reader.readAsDataURL(blob)
  })
}

export const readBlobAsDataUrl = (blob: Blob) => read(blob, 'Dosya okunamadı')

/** For a photo that a person picked: the failure speaks of the photo. */
export const readFileAsDataUrl = (file: Blob) => read(file, 'Fotoğraf okunamadı.')

/** The bytes behind any address. A photo's data URL is unpacked directly where possible: `fetch` is slow at it. */
export async function fetchBlob(address: string): Promise<Blob> {
  const head = /^data:([^,;]*);base64,/.exec(address)
  const { fromBase64 } = Uint8Array as { fromBase64?: (text: string) => Uint8Array<ArrayBuffer> }
  if (!head || !fromBase64) return (await fetch(address)).blob()
  return new Blob([fromBase64(address.slice(head[0].length))], { type: head[1] })
}
