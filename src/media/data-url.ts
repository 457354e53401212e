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
