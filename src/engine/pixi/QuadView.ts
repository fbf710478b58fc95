import {
  ExtensionType,
  extensions,
  Texture,
  ViewContainer,
  type Batcher,
  type BatchableMeshElement,
  type Batch,
  type InstructionSet,
  type RenderPipe,
  type WebGLRenderer,
} from 'pixi.js';
import { IN_GREY } from './LeanBatchAdaptor.ts';
import { isShown } from './bookkeeping.ts';
import { PictureSource } from './PictureSource.ts';
import type { Quads } from './quads.ts';

/** Corner numbers of rectangles, two triangles each; shared by everything that is drawn. */
let corners = new Uint32Array(0);

function cornersFor(quads: number): Uint32Array {
  if (corners.length < quads * 6) {
    corners = new Uint32Array(Math.max(64, quads * 2) * 6);
    for (let i = 0, c = 0; i < corners.length; c += 4) for (const step of [0, 1, 2, 0, 2, 3]) corners[i++] = c + step;
  }
  return corners;
}

interface Look {
  colour?: number;
  alpha?: number;
  /** 1 puts the corners on whole pixels of the screen. */
  roundPixels?: 0 | 1;
  isGrey?: boolean;
}

/** Rectangles of one view that take their colours from one source. */
export class QuadPart implements BatchableMeshElement {
  readonly batcherName = 'default';
  readonly topology = 'triangle-list';
  readonly packAsQuad = false;
  readonly attributeOffset = 0;
  readonly indexOffset = 0;
  positions: Float32Array;
  uvs: Float32Array;
  indices: Uint32Array;
  own: number;
  readonly roundPixels: 0 | 1;
  readonly isGrey: boolean;
  // Kept by the batcher.
  _textureId = 0;
  _attributeStart = 0;
  _indexStart = 0;
  declare _batcher: Batcher;
  declare _batch: Batch;

  constructor(
    private readonly view: QuadView,
    public texture: Texture,
    quads: Quads,
    { colour = 0xffffff, alpha = 1, roundPixels = 0, isGrey = false }: Look = {},
  ) {
    this.isGrey = isGrey;
    this.roundPixels = roundPixels;
    // The batcher wants alpha, blue, green, red.
    const red = (colour >> 16) & 0xff;
    this.own = ((Math.round(alpha * 255) << 24) | ((colour & 0xff) << 16) | (colour & 0xff00) | red) >>> 0;
    this.positions = quads.positions;
    this.uvs = quads.uvs;
    this.indices = cornersFor(quads.positions.length / 8);
  }

  /** Pixels of the source down one unit; at the corners of a picture whose middle is stretched. */
  get density(): number {
    const { positions, uvs, texture } = this;
    return ((uvs[5] - uvs[1]) * texture.source.height) / (positions[5] - positions[1]);
  }

  get attributeSize(): number {
    return this.positions.length / 2;
  }

  get indexSize(): number {
    return (this.positions.length / 8) * 6;
  }

  get transform() {
    return this.view.groupTransform;
  }

  get blendMode() {
    return this.isGrey ? IN_GREY : this.view.groupBlendMode;
  }

  get color(): number {
    const shown = this.view.groupColorAlpha;
    const { own } = this;
    if (own === 0xffffffff) return shown;
    if (shown === 0xffffffff) return own;
    const share = (shift: number) => Math.round((((shown >>> shift) & 0xff) * ((own >>> shift) & 0xff)) / 255) << shift;
    return (share(24) | share(16) | share(8) | share(0)) >>> 0;
  }
}

export interface Upload {
  readonly renderPipeId: 'quads';
  readonly canBundle: boolean;
  run(): void;
}

/** Draws textured rectangles, all of them in the common batch: pictures of every kind, and texts. */
export class QuadView extends ViewContainer {
  override readonly renderPipeId = 'quads';
  readonly batched = true;
  parts: QuadPart[] = [];
  /** The parts are others than those last put into a batch, or take more room there. */
  regrouped = true;

  constructor() {
    super({});
    // A rectangle that clips the view is kept inside it.
    this.allowChildren = true;
  }

  /** Called before the parts are drawn for the first time or after a change. */
  prepare(): void {}

  /** An instruction that has to run before the parts are drawn, for those who prepare pixels. */
  get upload(): Upload | null {
    return null;
  }

  setParts(parts: QuadPart[]): void {
    const old = this.parts;
    this.regrouped ||=
      parts.length !== old.length ||
      parts.some(
        ({ texture, indexSize, isGrey }, i) =>
          texture.source !== old[i].texture.source || indexSize !== old[i].indexSize || isGrey !== old[i].isGrey,
      );
    if (this.regrouped) {
      this.parts = parts;
    } else {
      // Same room, same source: the place in the batch stays.
      parts.forEach((part, i) => Object.assign(old[i], { positions: part.positions, uvs: part.uvs, own: part.own }));
    }
    this.onViewUpdate();
  }

  protected override updateBounds(): void {
    const bounds = this._bounds;
    bounds.clear();
    for (const { positions } of this.parts) {
      for (let i = 0; i < positions.length; i += 8) {
        bounds.addFrame(positions[i], positions[i + 1], positions[i + 4], positions[i + 5]);
      }
    }
    if (!bounds.isValid) bounds.set(0, 0, 0, 0);
  }
}

/** What covers more of the screen is worth a batch of its own, whose shader looks into one texture only, or into none. */
const LARGE = 60_000;

/** Of a picture's pixels so many come to one of the screen: with two of them its edges are still smooth. */
const SMALL = 2.3;

export function isLarge({ bounds, groupTransform: { a, b, c, d } }: ViewContainer): boolean {
  return bounds.width * bounds.height * Math.abs(a * d - b * c) > LARGE;
}

class QuadPipe implements RenderPipe<QuadView> {
  static readonly extension = { type: [ExtensionType.WebGLPipes], name: 'quads' } as const;

  constructor(private readonly renderer: WebGLRenderer) {}

  addRenderable(view: QuadView, set: InstructionSet): void {
    view.prepare();
    view.regrouped = false;
    const { upload } = view;
    // Batches are closed later, so this comes before the one that the parts go into.
    if (upload && set.instructions[set.instructionSize - 1] !== upload) set.add(upload);
    const { batch } = this.renderer.renderPipes;
    const isAlone = !upload && isLarge(view);
    if (isAlone) batch.break(set);
    for (const part of view.parts) {
      const { source } = part.texture;
      if (source instanceof PictureSource && part.density > SMALL * this.renderer.resolution)
        source.halve(this.renderer);
      batch.addToBatch(part, set);
    }
    if (isAlone) batch.break(set);
  }

  validateRenderable(view: QuadView): boolean {
    // What is hidden is not in any batch; it comes into one when it is shown.
    if (!isShown(view)) return false;
    view.prepare();
    return view.regrouped;
  }

  updateRenderable(view: QuadView): void {
    if (!view.regrouped) for (const part of view.parts) part._batcher.updateElement(part);
  }

  execute(upload: Upload): void {
    upload.run();
  }

  destroy(): void {}
}

extensions.add(QuadPipe);
