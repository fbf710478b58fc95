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
/** Pixels for which the card is busy for most of a frame before it has room for them. */
const LARGE = 1_000_000;
/** Milliseconds. A weak card that has other windows to serve may not say for minutes that it has room. */
const LONGEST = 500;

/**
 * Firefox converts a whole picture beside the game, but for each piece all of it again, while the game waits. To measure
 * that would cost more than one picture does.
 */
const TAKES_WHOLE = CSS.supports('-moz-appearance', 'none');

const pause = (): Promise<void> => new Promise((done) => setTimeout(done));

/** Comes when the graphics card has done all that it was told so far, or seems to be busy with others. */
async function isDone(gl: GlRenderingContext): Promise<void> {
  const fence = gl.fenceSync(gl.SYNC_GPU_COMMANDS_COMPLETE, 0);
  gl.flush();
  const end = performance.now() + LONGEST;
  const isOver = (): boolean => gl.getSyncParameter(fence!, gl.SYNC_STATUS) === gl.SIGNALED;
  while (fence && performance.now() < end && !document.hidden && !gl.isContextLost() && !isOver()) await pause();
  gl.deleteSync(fence);
}

function makeHalf(gl: GlRenderingContext): void {
  gl.texParameteri(gl.TEXTURE_2D, gl.TEXTURE_MAX_LEVEL, 1);
  gl.generateMipmap(gl.TEXTURE_2D);
}

/**
 * Room is made for one large picture at a time. The card gets no pixels meanwhile: the game would have to wait until it
 * takes them.
 */
let roomIsMade = Promise.resolve();

/** A decoded picture, which can reach the graphics card in pieces before it is first shown. */
export class PictureSource extends ImageSource {
  override uploadMethodId = 'pieces';
  /** Rows on the card; without a number the picture goes there as a whole. */
  private sent: number | null = null;

  constructor(private readonly bitmap: ImageBitmap) {
    super({ resource: bitmap, alphaMode: 'premultiply-alpha-on-upload', mipmapFilter: 'nearest' });
  }

  /**
   * Something is shown at less than half its size: each of its pixels would see but four of the picture's, and its edges
   * were jagged. From now on the graphics card keeps a copy of half the size, and takes such things from there.
   */
  halve(renderer: WebGLRenderer): void {
    if (this.mipLevelCount > 1 || renderer.context.webGLVersion === 1) return;
    renderer.texture.initSource(this);
    this.mipLevelCount = 2;
    // Makes it the card's present picture, too.
    this.emit('styleChange', this);
    makeHalf(renderer.gl);
  }

  private get isLarge(): boolean {
    return this.bitmap.width * this.bitmap.height > LARGE;
  }

  /** Other work, and frames, come between two pieces. */
  async sendInPieces(renderer: WebGLRenderer): Promise<void> {
    if (TAKES_WHOLE) {
      renderer.texture.initSource(this);
      return;
    }
    if (this.isLarge) {
      const room = roomIsMade.then(() => this.makeRoom(renderer));
      roomIsMade = room.catch(() => {});
      await room;
    } else {
      this.begin(renderer);
    }
    while (this.sent !== null && this.sent < this.bitmap.height) {
      await pause();
      await roomIsMade;
      if (this.destroyed) return;
      this.update();
    }
    // A card that loses everything gets the picture back as a whole.
    this.sent = null;
  }

  private async makeRoom(renderer: WebGLRenderer): Promise<void> {
    if (this.destroyed) return;
    this.begin(renderer);
    await isDone(renderer.gl);
  }

  private begin(renderer: WebGLRenderer): void {
    this.sent = 0;
    renderer.texture.initSource(this);
  }

  upload(texture: GlTexture, gl: GlRenderingContext): void {
    const { target, internalFormat, format, type } = texture;
    const { bitmap } = this;
    const { width, height } = bitmap;
    if (this.sent === null) {
      gl.texImage2D(target, 0, internalFormat, format, type, bitmap);
      if (this.mipLevelCount > 1) makeHalf(gl);
      return;
    }
    if (texture.width !== width) {
      // New on this card, or the card has lost everything.
      gl.texImage2D(target, 0, internalFormat, width, height, 0, format, type, null);
      texture.width = width;
      this.sent = 0;
      if (this.isLarge) return;
    }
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
