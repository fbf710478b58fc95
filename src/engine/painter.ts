import type { Rect } from './geometry.ts';
import type { NineGrid } from './resource/format.ts';
import type { Placeholder } from './resource/Placeholder.ts';
import type { Texture } from './resource/Texture.ts';
import type { TextLayout } from './text/layout.ts';

/** One node of the painted tree. Every display object holds exactly one; nothing else speaks to the painter. */
export interface PaintNode {
  /** x and y place the anchor; scale and rotation (degrees) turn about it. */
  place(x: number, y: number, scaleX: number, scaleY: number, rotation: number, anchorX: number, anchorY: number): void;
  setAlpha(alpha: number): void;
  setVisible(visible: boolean): void;
  insert(child: PaintNode, index: number): void;
  remove(child: PaintNode): void;
  /** Changes the order of the children, of which none may be missing. */
  arrange(children: readonly PaintNode[]): void;
  /** Shows only what lies inside the rectangle, in the node's own coordinates. */
  clip(rect: Rect | null): void;
  /** Shows only what lies under the opaque pixels of another node, which is itself not shown. */
  mask(node: PaintNode | null): void;
  /** 4 × 5 colour matrix by rows, offsets as shares of full brightness. */
  colourMatrix(matrix: readonly number[] | null): void;
  /** Keeps the whole subtree as one bitmap until it is switched off; `refresh` paints the bitmap anew. */
  cacheAsBitmap(on: boolean, refresh: boolean): void;
  /** Asks for a render group of its own: ground, moving things and menus do not disturb one another. */
  isolate(): void;
  /** While on, what moves inside this layer may stand still: something above it has the player's attention. */
  rest(on: boolean): void;
  /**
   * Draws some of the letters that it will show once it is unveiled: all of them at once would hold up that frame. True
   * when none is left.
   */
  drawAhead(): boolean;
}

export interface PictureNode extends PaintNode {
  /** Stretches the picture over the box; with a grid only its middle stretches; with `tile` it repeats instead. */
  show(
    picture: Texture | Placeholder | null,
    width: number,
    height: number,
    grid: NineGrid | null,
    tile: boolean,
  ): void;
  tint(colour: number): void;
}

export interface TextNode extends PaintNode {
  show(layout: TextLayout | null): void;
}

export interface ShapeNode extends PaintNode {
  draw(commands: readonly ShapeCommand[]): void;
}

export type ShapeCommand =
  | { kind: 'rect'; x: number; y: number; width: number; height: number; radius: number }
  | { kind: 'ellipse'; x: number; y: number; radiusX: number; radiusY: number }
  | { kind: 'moveTo' | 'lineTo'; x: number; y: number }
  | { kind: 'arc'; x: number; y: number; radius: number; from: number; to: number }
  | { kind: 'close' }
  | { kind: 'fill'; colour: number; alpha: number }
  | { kind: 'stroke'; colour: number; alpha: number; thickness: number };

export interface Painter {
  container(): PaintNode;
  picture(): PictureNode;
  text(): TextNode;
  shape(): ShapeNode;
  /** Takes decoded pixels over; the returned handle is what a `Texture` carries. */
  upload(pixels: PixelSource, width: number, height: number): TextureHandle;
  /** Brings a picture to the graphics card before it is shown, in pieces that hold no frame up. */
  sendAhead(handle: TextureHandle): Promise<void>;
  /** Paints part of a node, in its own coordinates, into a picture that the caller owns. */
  snapshot(node: PaintNode, area: Rect, scale: number): TextureHandle;
  render(root: PaintNode): void;
  /** Design units across and down, and how many device pixels one unit takes. */
  resize(width: number, height: number, pixelsPerUnit: number): void;
}

/** The browser offers no graphics card, not even a simulated one. */
export class NothingToPaintWith extends Error {}

export type PixelSource = ImageBitmap | HTMLCanvasElement | HTMLImageElement | HTMLVideoElement;

export interface TextureHandle {
  /** What was taken over, for painting with it elsewhere; none outside a browser. */
  readonly pixels?: PixelSource | null;
  /** A copy of half the size lies beside the picture. */
  readonly isHalved?: boolean;
  /** Lets the graphics memory go. Nothing may show the texture any more: `Texture.destroy` sees to that. */
  destroy(): void;
}

class StillNode implements PictureNode, TextNode, ShapeNode {
  place(): void {}
  setAlpha(): void {}
  setVisible(): void {}
  insert(): void {}
  remove(): void {}
  arrange(): void {}
  clip(): void {}
  mask(): void {}
  colourMatrix(): void {}
  cacheAsBitmap(): void {}
  isolate(): void {}
  rest(): void {}
  drawAhead(): boolean {
    return true;
  }
  show(): void {}
  tint(): void {}
  draw(): void {}
}

const still = new StillNode();
const nothing: TextureHandle = { destroy() {} };

/** Paints nothing: the whole tree, its layout and its touches run without a browser. */
const stillPainter: Painter = {
  container: () => still,
  picture: () => still,
  text: () => still,
  shape: () => still,
  upload: () => nothing,
  sendAhead: async () => {},
  snapshot: () => nothing,
  render() {},
  resize() {},
};

let current: Painter = stillPainter;

export function painter(): Painter {
  return current;
}

/** Chosen once, before the first display object is made. */
export function usePainter(next: Painter): void {
  current = next;
}
