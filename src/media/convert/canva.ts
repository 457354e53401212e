/** The note stands near the start of a JPEG and near the end of a PNG. */
const SEARCHED = 65_536
const CREATOR_NOTE = /CreatorTool(?:>|=["'])Canva\b/

/** Canva says in each file that it made it. Nothing that a camera or another program wrote is taken for its work. */
export async function isMadeInCanva(file: Blob): Promise<boolean> {
  for (const part of [file.slice(0, SEARCHED), file.slice(-SEARCHED)]) {
    if (CREATOR_NOTE.test(await part.text())) return true
  }
  return false
}
