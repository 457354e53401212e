/** What we use of the HEIF decoder. Its own declarations leave out the classes. */
declare module 'libheif-js/libheif-wasm/libheif.js' {
  interface HeifImage {
    /**
     * Embind keeps the address of the native object in `$$.ptr`. The C functions below take a
     * handle as that number, not as the object.
     */
    handle: { $$: { ptr: number } }
    get_width(): number
    get_height(): number
    has_alpha_channel(): boolean
  }

  interface Channel {
    width: number
    height: number
    /**
     * Rows begin this many bytes apart, which may be more than the pixels of a row take up, so
     * step by it and not by `width`.
     */
    stride: number
    data: Uint8Array<ArrayBuffer>
  }

  export interface Libheif {
    HeifDecoder: new () => { decode(bytes: Uint8Array): HeifImage[] }
    heif_colorspace_RGB: unknown
    heif_colorspace_YCbCr: { value: number }
    heif_chroma_420: { value: number }
    heif_chroma_interleaved_RGBA: unknown
    /** A failure has no channels. */
    heif_js_decode_image2(
      handle: unknown,
      colorspace: unknown,
      chroma: unknown,
    ): Promise<{ channels?: Channel[] }>

    // The C functions, which take and answer addresses in the decoder's memory.
    HEAPU8: Uint8Array<ArrayBuffer>
    /**
     * The same memory in 32-bit words: the value at a byte address is at index address / 4. When
     * the memory grows, Emscripten replaces these views, so read them from the module again after
     * a call that may allocate.
     */
    HEAPU32: Uint32Array<ArrayBuffer>
    _malloc(bytes: number): number
    /**
     * C returns its error as a struct, so the first argument is the address where it is written.
     * `image` too is an address to write to: it receives the address of the decoded image.
     */
    _heif_decode_image(
      error: number,
      handle: number,
      image: number,
      colorspace: number,
      chroma: number,
      options: 0,
    ): void
    /**
     * `ids` needs room for `count` 32-bit numbers. The answer is how many were written.
     */
    _heif_image_handle_get_list_of_metadata_block_IDs(
      handle: number,
      type: number,
      ids: number,
      count: number,
    ): number
    _heif_image_handle_get_metadata_size(handle: number, id: number): number
    /**
     * `data` needs as many bytes as `_heif_image_handle_get_metadata_size` gives for the same
     * `id`.
     */
    _heif_image_handle_get_metadata(error: number, handle: number, id: number, data: number): void
    /**
     * Answers the address of the first sample, and writes the bytes from row to row at the address
     * `stride`.
     */
    _heif_image_get_plane_readonly2(image: number, channel: number, stride: number): number
    _heif_image_get_width(image: number, channel: number): number
    _heif_image_get_height(image: number, channel: number): number
    _heif_image_get_bits_per_pixel_range(image: number, channel: number): number
  }

  export default function startLibheif(options: {
    instantiateWasm(imports: WebAssembly.Imports, start: (instance: WebAssembly.Instance) => unknown): unknown
  }): Libheif
}
