/*
 * Checks that only a creator note naming Canva counts, wherever it stands in the file.
 */
import { expect, test } from 'vitest'
import { bytesOf, photo, withSegment } from '#tests/kit/photos.ts'
import { isMadeInCanva } from './canva.ts'

const noteOf = (program: string) =>
  bytesOf(`http://ns.adobe.com/xap/1.0/\0<xmp:CreatorTool>${program}</xmp:CreatorTool>`)
const jpegFrom = (program: string) => withSegment(photo('quarters.jpg'), 0xe1, noteOf(program))

// The 200,000 empty bytes push the PNG's note beyond the first 65,536, so only the search from the
// end finds it. In the last case Canva follows the title's tag.
test.each([
  ['a JPEG from Canva', jpegFrom('Canva (Renderer)'), true],
  ['a PNG, whose note stands behind the picture', bytesOf(new Uint8Array(200_000), noteOf('Canva')), true],
  ['a photo that another program has changed', jpegFrom('Snapseed 2.0'), false],
  ['a photo whose owner speaks of Canva', jpegFrom('Camera</xmp:CreatorTool><dc:title>Canva'), false],
])('%s', async (_, file, expected) => {
  expect(await isMadeInCanva(new Blob([file]))).toBe(expected)
})
