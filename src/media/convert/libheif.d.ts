/** What we use of the HEIF decoder. Its own declarations leave out the classes. */
declare module 'libheif-js/libheif-wasm/libheif.js' {
  interface HeifImage {
    handle: unknown
    get_width(): number
    get_height(): number
    has_alpha_channel(): boolean
  }

  export interface Channel {
    width: number
    height: number
    stride: number
    bits_per_pixel: number
    data: Uint8Array<ArrayBuffer>
  }

  interface Libheif {
    HeifDecoder: new () => { decode(bytes: Uint8Array): HeifImage[] }
    heif_colorspace_RGB: unknown
    heif_colorspace_YCbCr: unknown
    heif_chroma_420: unknown
    heif_chroma_interleaved_RGBA: unknown
    /** A failure has no channels. */
    heif_js_decode_image2(
      handle: unknown,
      colorspace: unknown,
      chroma: unknown,
    ): Promise<{ channels?: Channel[] }>
  }

  export default function startLibheif(options: {
    instantiateWasm(imports: WebAssembly.Imports, start: (instance: WebAssembly.Instance) => unknown): unknown
  }): Libheif
}
