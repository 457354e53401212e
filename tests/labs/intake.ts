export { convertImageFile } from '#media/convert/convert-file.ts'
