export { convertPhotoToJpegDataUrl } from '#media/convert/jpeg-data-url.ts'
export { ensureImageDataUrl } from '#media/upload/image-data-url.ts'
export { uploadImageBlob } from '#media/upload/upload-image-blob.ts'
export { look } from './look.ts'
