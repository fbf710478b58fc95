import {
  extensions,
  ExtensionType,
  ImageSource,
  type GlRenderingContext,
  type GlTexture,
  type GLTextureUploader,
  type TextureSource,
  type WebGLRenderer,
} from 'pixi.js';

/** Pixels that are sent at once: a few milliseconds of work, where a whole sheet would cost several frames. */
const PIECE = 200_000;

/** A decoded picture, which can reach the graphics card in pieces before it is first shown. */
export class PictureSource extends ImageSource {
  override uploadMethodId = 'pieces';
  /** Rows on the card; without a number the picture goes there as a whole. */
  private sent: number | null = null;

  constructor(private readonly bitmap: ImageBitmap) {
    super({ resource: bitmap, alphaMode: 'premultiply-alpha-on-upload' });
  }

  /** Other work, and frames, come between two pieces. */
  async sendInPieces(renderer: WebGLRenderer): Promise<void> {
    this.sent = 0;
    renderer.texture.initSource(this);
    while (this.sent < this.bitmap.height) {
      await new Promise((done) => setTimeout(done));
      if (this.destroyed) return;
      this.update();
    }
    // A card that loses everything gets the picture back as a whole.
    this.sent = null;
  }

  upload({ target, internalFormat, format, type }: GlTexture, gl: GlRenderingContext): void {
    const { bitmap } = this;
    const { width, height } = bitmap;
    if (this.sent === null) {
      gl.texImage2D(target, 0, internalFormat, format, type, bitmap);
      return;
    }
    // Takes its room now. Otherwise the card would look for it, and put the pieces there, only when it first shows them.
    if (this.sent === 0) gl.texStorage2D(target, 1, gl.RGBA8, width, height);
    const rows = Math.min(height - this.sent, document.hidden ? height : Math.ceil(PIECE / width));
    gl.pixelStorei(gl.UNPACK_SKIP_ROWS, this.sent);
    gl.texSubImage2D(target, 0, 0, this.sent, width, rows, format, type, bitmap);
    gl.pixelStorei(gl.UNPACK_SKIP_ROWS, 0);
    this.sent += rows;
  }
}

const uploader: GLTextureUploader & { extension: unknown } = {
  extension: { type: ExtensionType.TextureUploaderWebGL, name: 'pieces' },
  id: 'pieces',
  upload: (source: TextureSource, target: GlTexture, gl: GlRenderingContext) =>
    (source as PictureSource).upload(target, gl),
};

extensions.add(uploader);
