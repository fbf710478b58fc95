import { AlphaMask, ColorMatrixFilter, Container, Graphics, ScissorMask, Texture, type ColorMatrix } from 'pixi.js';
import type { Rect } from '../geometry.ts';
import type { PaintNode, PictureNode, ShapeCommand, ShapeNode, TextNode } from '../painter.ts';
import { Placeholder } from '../resource/Placeholder.ts';
import type { TextLayout } from '../text/layout.ts';
import { isPainted, regroup, showAgain, skipClear } from './bookkeeping.ts';
import { PixiHandle } from './PixiHandle.ts';
import type { PixiPainter } from './PixiPainter.ts';
import { QuadPart, QuadView } from './QuadView.ts';
import { plateOf, quadsOf } from './quads.ts';
import './ScissorPipe.ts';
import { fieldOf, ShapeView } from './ShapeView.ts';
import { TextView } from './TextView.ts';

/** Milliseconds of a frame for letters that are not seen yet. */
const AHEAD = 8;

/**
 * Holds a Pixi view. Views are never destroyed: whoever still has the node may write to it, and what nobody has any
 * more is the garbage collector's.
 */
export class PixiNode<V extends Container = Container> implements PaintNode {
  private clipping: ScissorMask | null = null;
  private maskedBy: AlphaMask | null = null;
  private cached = false;

  constructor(
    protected readonly painter: PixiPainter,
    readonly view: V,
  ) {}

  place(
    x: number,
    y: number,
    scaleX: number,
    scaleY: number,
    rotation: number,
    anchorX: number,
    anchorY: number,
  ): void {
    const { view } = this;
    view.position.set(x, y);
    view.scale.set(scaleX, scaleY);
    view.pivot.set(anchorX, anchorY);
    view.angle = rotation;
    this.painter.touch();
  }

  setAlpha(alpha: number): void {
    this.view.alpha = alpha;
    skipClear(this.view);
    this.painter.touch();
  }

  setVisible(visible: boolean): void {
    this.view.visible = visible;
    this.painter.touch();
  }

  insert(child: PaintNode, index: number): void {
    this.view.addChildAt((child as PixiNode).view, index);
    this.painter.touch();
  }

  remove(child: PaintNode): void {
    const { view } = child as PixiNode;
    this.view.removeChild(view);
    this.painter.left(view);
  }

  arrange(children: readonly PaintNode[]): void {
    const { view } = this;
    // In one go: moving them one by one searches the whole list each time.
    view.children.splice(0, children.length, ...children.map((child) => (child as PixiNode).view));
    this.regroup();
  }

  private regroup(): void {
    regroup(this.view);
    this.painter.touch();
  }

  clip(rect: Rect | null): void {
    const { view } = this;
    if (!rect) {
      if (!this.clipping) return;
      view.removeEffect(this.clipping);
      view.removeChild(this.clipping.mask);
      this.clipping = null;
    } else {
      if (!this.clipping) {
        // Stays behind the children, so that their order is not disturbed.
        this.clipping = new ScissorMask(view.addChild(new Graphics()));
        view.addEffect(this.clipping);
      } else {
        const { minX, minY, maxX, maxY } = this.clipping.mask.getLocalBounds();
        if (minX === rect.x && minY === rect.y && maxX === rect.right && maxY === rect.bottom) return;
      }
      const shape = this.clipping.mask as Graphics;
      shape.clear().rect(rect.x, rect.y, rect.width, rect.height).fill(0xffffff);
    }
    this.regroup();
  }

  mask(node: PaintNode | null): void {
    const { view } = this;
    if (this.maskedBy) {
      view.removeEffect(this.maskedBy);
      showAgain(this.maskedBy.mask);
      this.maskedBy.destroy();
      this.maskedBy = null;
    } else if (view.mask) {
      const old = view.mask as Container;
      view.mask = null;
      showAgain(old);
    }
    if (node instanceof PixiShape || (node instanceof PixiNode && !(node.view instanceof QuadView))) {
      view.mask = node.view;
    } else if (node instanceof PixiNode) {
      // Of a picture the opaque pixels count, not its rectangle.
      this.maskedBy = new AlphaMask({ mask: node.view });
      view.setMask({ channel: 'alpha' });
      view.addEffect(this.maskedBy);
    }
    if (node) skipClear((node as PixiNode).view);
    this.painter.touch();
  }

  colourMatrix(matrix: readonly number[] | null): void {
    if (!matrix) {
      this.view.filters = [];
    } else {
      const filter = new ColorMatrixFilter();
      filter.matrix = [...matrix] as ColorMatrix;
      filter.resolution = 'inherit';
      this.view.filters = [filter];
    }
    this.painter.touch();
  }

  cacheAsBitmap(on: boolean, refresh: boolean): void {
    if (on !== this.cached) this.view.cacheAsTexture(on);
    else if (on && refresh) this.view.updateCacheTexture();
    this.cached = on;
    this.painter.touch();
  }

  isolate(): void {
    this.view.enableRenderGroup();
    this.painter.touch();
  }

  rest(on: boolean): void {
    this.painter.backdrop.rest(this.view, on);
    this.painter.touch();
  }

  drawAhead(): boolean {
    const end = performance.now() + AHEAD;
    const isReady = prepareWhile(() => performance.now() < end, this.view);
    this.painter.glyphs.flush();
    return isReady;
  }
}

function prepareWhile(hasTime: () => boolean, { children }: Container): boolean {
  return children.every((child) => {
    if (!isPainted(child)) return true;
    return (!(child instanceof TextView) || child.prepareWhile(hasTime)) && prepareWhile(hasTime, child);
  });
}

export class PixiPicture extends PixiNode<QuadView> implements PictureNode {
  private shown: Parameters<PictureNode['show']> = [null, 0, 0, null, false];
  private window: Rect | null = null;

  constructor(painter: PixiPainter) {
    super(painter, new QuadView());
  }

  /** A picture is cut to size, which costs far less than a mask. */
  override clip(rect: Rect | null): void {
    if (!rect && !this.window) return;
    this.window = rect;
    this.show(...this.shown);
  }

  show(...shown: Parameters<PictureNode['show']>): void {
    this.shown = shown;
    this.view.setParts(this.partsOf(...shown));
    this.painter.touch();
  }

  private partsOf(...[picture, width, height, grid, tile]: Parameters<PictureNode['show']>): QuadPart[] {
    const { view, window } = this;
    if (picture instanceof Placeholder) {
      const { colour, alpha, radius } = picture;
      return [new QuadPart(view, Texture.WHITE, plateOf(width, height, radius, window), { colour, alpha })];
    }
    const handle = picture?.destroyed ? null : picture?.source.handle;
    if (!picture || !(handle instanceof PixiHandle)) return [];
    const { isGrey } = picture;
    return [new QuadPart(view, handle.texture, quadsOf(picture, width, height, grid, tile, window), { isGrey })];
  }

  tint(colour: number): void {
    this.view.tint = colour;
    this.painter.touch();
  }
}

export class PixiText extends PixiNode<TextView> implements TextNode {
  constructor(painter: PixiPainter) {
    super(painter, new TextView(painter.glyphs, painter.sendGlyphs));
  }

  show(layout: TextLayout | null): void {
    this.view.show(layout);
    this.painter.touch();
  }
}

export class PixiShape extends PixiNode<ShapeView> implements ShapeNode {
  constructor(painter: PixiPainter) {
    super(painter, new ShapeView());
    // A shape of many corners would get a shader of its own, which takes several frames to make when it is first shown.
    this.view.context.batchMode = 'batch';
  }

  draw(commands: readonly ShapeCommand[]): void {
    const g = this.view.clear();
    this.view.field = fieldOf(commands);
    for (const c of commands) {
      switch (c.kind) {
        case 'rect':
          if (c.width <= 0 || c.height <= 0) break;
          if (c.radius) g.roundRect(c.x, c.y, c.width, c.height, c.radius);
          else g.rect(c.x, c.y, c.width, c.height);
          break;
        case 'ellipse':
          g.ellipse(c.x, c.y, c.radiusX, c.radiusY);
          break;
        case 'moveTo':
          g.moveTo(c.x, c.y);
          break;
        case 'lineTo':
          g.lineTo(c.x, c.y);
          break;
        case 'arc':
          g.arc(c.x, c.y, c.radius, c.from, c.to);
          break;
        case 'close':
          g.closePath();
          break;
        case 'fill':
          g.fill({ color: c.colour, alpha: c.alpha });
          break;
        case 'stroke':
          g.stroke({ color: c.colour, alpha: c.alpha, width: c.thickness, join: 'round', cap: 'round' });
      }
    }
    this.painter.touch();
  }
}
