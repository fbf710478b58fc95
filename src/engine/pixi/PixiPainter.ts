// Lets the painter run under a content policy that forbids making code from text; must come first.
import 'pixi.js/unsafe-eval';
import {
  BrowserAdapter,
  DOMAdapter,
  extensions,
  FilterPipe,
  FilterSystem,
  Graphics,
  Container,
  Matrix,
  RenderTexture,
  Texture as PixiTexture,
  TextureSource,
  WebGLRenderer,
} from 'pixi.js';
import type { Rect } from '../geometry.ts';
import {
  NothingToPaintWith,
  type Painter,
  type PaintNode,
  type PictureNode,
  type PixelSource,
  type ShapeNode,
  type TextNode,
  type TextureHandle,
} from '../painter.ts';
import { useMeasure } from '../text/measure.ts';
import { Backdrop } from './Backdrop.ts';
import { dropBatches, rebuild } from './bookkeeping.ts';
import { Glyphs, plainLetters } from './Glyphs.ts';
import { TEXTURES_IN_BATCH, useLeanShaders } from './LeanBatchAdaptor.ts';
import { PixiHandle } from './PixiHandle.ts';
import { PixiNode, PixiPicture, PixiShape, PixiText } from './nodes.ts';
import { PictureSource } from './PictureSource.ts';
import type { Upload } from './QuadView.ts';
import { Rehearsal } from './Rehearsal.ts';

extensions.add(FilterSystem, FilterPipe);
useLeanShaders();

const CONTEXT = { alpha: false, antialias: false, stencil: true };

/** The rehearsal begins when the login screen has long been there, and lets so many frames pass each time. */
const REHEARSAL = { begins: 60, pause: 10 };

/** Paints the tree with PixiJS on WebGL. Frames in which nothing changed are not painted at all. */
export class PixiPainter implements Painter {
  readonly glyphs: Glyphs;
  readonly sendGlyphs: Upload;
  private dirty = true;
  /** All batches and kept bitmaps have to be made again. */
  private anew = false;
  private root: Container | null = null;
  /** What was taken off, until the next frame tells whether it came back elsewhere. */
  private readonly taken = new Set<Container>();
  readonly backdrop: Backdrop;
  private readonly rehearsal: Rehearsal;
  /** How many frames were really painted; the rest cost nothing. */
  painted = 0;

  constructor(private readonly renderer: WebGLRenderer) {
    const glyphs = new Glyphs(renderer.resolution);
    this.glyphs = glyphs;
    this.backdrop = new Backdrop(renderer);
    this.rehearsal = new Rehearsal(renderer);
    this.sendGlyphs = { renderPipeId: 'quads', canBundle: true, run: () => glyphs.flush() };
    // Phones take the graphics card away from pages in the background.
    this.canvas.addEventListener('webglcontextrestored', () => this.startAnew());
  }

  get canvas(): HTMLCanvasElement {
    return this.renderer.canvas as HTMLCanvasElement;
  }

  container(): PaintNode {
    return new PixiNode(this, new Container());
  }

  picture(): PictureNode {
    return new PixiPicture(this);
  }

  text(): TextNode {
    return new PixiText(this);
  }

  shape(): ShapeNode {
    return new PixiShape(this);
  }

  /** Something looks different from the last frame. */
  touch(): void {
    this.dirty = true;
  }

  /** Something was taken off; whether for good shows at the next frame. */
  left(view: Container): void {
    this.taken.add(view);
    this.dirty = true;
  }

  upload(pixels: PixelSource): TextureHandle {
    const source =
      pixels instanceof ImageBitmap
        ? new PictureSource(pixels)
        : TextureSource.from({ resource: pixels, alphaMode: 'premultiply-alpha-on-upload' });
    return new PixiHandle(new PixiTexture({ source }));
  }

  async sendAhead(handle: TextureHandle): Promise<void> {
    const source = handle instanceof PixiHandle ? handle.texture.source : null;
    if (source instanceof PictureSource && this.renderer.context.webGLVersion === 2) {
      await source.sendInPieces(this.renderer);
    }
  }

  snapshot(node: PaintNode, area: Rect, scale: number): TextureHandle {
    return new PixiHandle(this.paintOnto(node, area, scale));
  }

  /** The same as a PNG's data address: tests look at its colours. */
  async exportPicture(node: PaintNode, area: Rect): Promise<string> {
    const texture = this.paintOnto(node, area, 1);
    try {
      return (this.renderer.texture.generateCanvas(texture) as HTMLCanvasElement).toDataURL('image/png');
    } catch {
      // A picture from another address that did not allow it keeps the canvas closed.
      return '';
    } finally {
      texture.destroy(true);
    }
  }

  private paintOnto(node: PaintNode, area: Rect, scale: number): RenderTexture {
    // Nothing may be missing from the picture.
    this.backdrop.forget();
    const view = (node as PixiNode).view;
    const texture = RenderTexture.create({
      width: Math.max(1, Math.ceil(area.width * scale)),
      height: Math.max(1, Math.ceil(area.height * scale)),
      resolution: 1,
    });
    const wasGroup = view.isRenderGroup;
    const transform = new Matrix(scale, 0, 0, scale, -area.x * scale, -area.y * scale);
    const { visible, alpha } = view;
    view.visible = true;
    view.alpha = 1;
    this.renderer.render({ container: view, target: texture, transform, clearColor: [0, 0, 0, 0] });
    view.visible = visible;
    view.alpha = alpha;
    if (!wasGroup) view.disableRenderGroup();
    this.dirty = true;
    return texture;
  }

  render(root: PaintNode): void {
    const { view } = root as PixiNode;
    if ((!this.dirty && view === this.root) || this.renderer.gl.isContextLost()) return;
    this.dirty = false;
    this.root = view;
    this.painted++;
    this.letGo(view);
    if (this.glyphs.full) {
      this.glyphs.reset();
      this.anew = true;
    }
    if (this.anew) rebuild(view);
    this.anew = false;
    const { begins, pause } = REHEARSAL;
    if (this.painted >= begins && this.painted % pause === 0 && this.rehearsal.next()) this.backdrop.repaint();
    this.backdrop.render(view);
  }

  /** What has left the stage keeps no memory on the graphics card. */
  private letGo(root: Container): void {
    for (const view of this.taken) {
      let top: Container = view;
      while (top.parent) top = top.parent;
      if (top !== root) release(view);
    }
    this.taken.clear();
  }

  resize(width: number, height: number, pixelsPerUnit: number): void {
    this.renderer.resize(width, height, pixelsPerUnit);
    if (this.glyphs.scale !== pixelsPerUnit) this.glyphs.reset(pixelsPerUnit);
    this.startAnew();
  }

  private startAnew(): void {
    this.backdrop.forget();
    this.anew = true;
    this.dirty = true;
  }
}

function release(view: Container): void {
  // The renderer would keep the shape, and the whole panel around it, for another minute or two.
  if (view instanceof Graphics) view.context.unload();
  dropBatches(view);
  for (const child of view.children) release(child);
}

/**
 * To learn what the graphics card can do, the library opens a second connection to it, which takes a good part of the
 * time until the first picture. The one that paints can answer as well.
 */
function askOneContext(painting: RenderingContext): void {
  DOMAdapter.set({
    ...BrowserAdapter,
    createCanvas(width, height) {
      const canvas = BrowserAdapter.createCanvas(width, height);
      const open = canvas.getContext.bind(canvas) as (kind: string, options?: unknown) => unknown;
      canvas.getContext = ((kind: string, options?: unknown) =>
        kind === 'webgl' ? painting : open(kind, options)) as typeof canvas.getContext;
      return canvas;
    },
  });
}

/** Starts the painter on a new canvas inside the given element, and measures texts with its fonts. */
export async function createPixiPainter(holder: HTMLElement): Promise<PixiPainter> {
  const canvas = document.createElement('canvas');
  const painting = canvas.getContext('webgl2', CONTEXT) ?? canvas.getContext('webgl', CONTEXT);
  if (!painting) throw new NothingToPaintWith('this browser has no WebGL');
  askOneContext(painting);
  const renderer = new WebGLRenderer();
  await renderer.init({
    canvas,
    // The library takes the older kind as well, though it does not say so.
    context: painting as WebGL2RenderingContext,
    width: 750,
    height: 1334,
    resolution: 1,
    antialias: false,
    backgroundAlpha: 1,
    backgroundColor: 0x163a5c,
    preferWebGLVersion: 2,
    // Touches, accessibility and page elements are the engine's own business.
    skipExtensionImports: true,
  });
  const limitBatches = (): void => void Object.assign(renderer.limits, { maxBatchableTextures: TEXTURES_IN_BATCH });
  limitBatches();
  // A card that was lost and came back is measured anew.
  renderer.runners.contextChange.add({ contextChange: limitBatches });
  holder.append(canvas);
  const context = document.createElement('canvas').getContext('2d');
  if (context) {
    plainLetters(context);
    useMeasure((character, font) => {
      context.font = font;
      return context.measureText(character).width;
    });
  }
  return new PixiPainter(renderer);
}
