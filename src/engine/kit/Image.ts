import { DisplayObject } from '../display/DisplayObject.ts';
import { painter, type PictureNode } from '../painter.ts';
import type { NineGrid } from '../resource/format.ts';
import { Placeholder } from '../resource/Placeholder.ts';
import { pictures } from '../resource/pictures.ts';
import { Texture, type TextureUser } from '../resource/Texture.ts';

export type ImageSource = string | Texture | null;

let isForAnother = false;

/** While a row is filled for another item, no picture of the former one stands in for one on its way. */
export function fillForAnother(fill: () => void): void {
  const before = isForAnother;
  isForAnother = true;
  try {
    fill();
  } finally {
    isForAnother = before;
  }
}

/** Shows a picture by key, address or texture, stretched over its box. */
export class Image extends DisplayObject implements TextureUser {
  static readonly LOADED = 'loaded';

  declare readonly node: PictureNode;
  private _source: ImageSource = null;
  private shown: Texture | Placeholder | null = null;
  private _grid: NineGrid | null = null;
  private _tile = false;
  private _tint = 0xffffff;
  /** Only touches on opaque pixels count. */
  pixelHit = false;

  constructor(source: ImageSource = null) {
    super();
    if (source) this.source = source;
  }

  protected override createNode(): PictureNode {
    return painter().picture();
  }

  get source(): ImageSource {
    return this._source;
  }

  set source(source: ImageSource) {
    if (source === this._source && (this.texture || !source)) return;
    this._source = source;
    this.fetch(source);
  }

  private fetch(source: ImageSource): void {
    // The old picture stays until the new one is there, so that a change of picture does not flicker.
    const arrived = (texture: Texture | null): void => {
      if (this._source !== source) return;
      this.take(texture ?? this.placeholder);
      if (texture) this.emit(Image.LOADED);
    };
    // Once the line has lost the new one, the old one would only mislead. Who is off the stage asks again on return.
    const patient = (): boolean => {
      if (this._source !== source || !this.stage) return false;
      this.take(this.placeholder);
      return true;
    };
    if (source instanceof Texture) {
      if (source.again) source.again(arrived, patient);
      else this.take(source);
      return;
    }
    const ready = source ? pictures().get(source) : null;
    if (source && !ready) {
      if (!this.texture || isForAnother) this.take(this.placeholder);
      pictures().load(source, arrived, { patient });
    } else this.take(ready);
  }

  /** Words that stand on the picture can be read before it is there. */
  private get placeholder(): Placeholder | null {
    return typeof this._source === 'string' ? (pictures().placeholder?.(this._source) ?? null) : null;
  }

  /** What is shown; null until the picture is loaded. */
  get texture(): Texture | null {
    return this.shown instanceof Texture ? this.shown : null;
  }

  /** Stretchable middle as [left, top, width, height]; without one, the picture's own holds. */
  get grid(): NineGrid | null {
    return this._grid ?? this.texture?.grid ?? null;
  }

  set grid(grid: NineGrid | null) {
    this._grid = grid;
    this.invalidateBox();
  }

  /** Repeats the picture instead of stretching it. */
  get tile(): boolean {
    return this._tile;
  }

  set tile(tile: boolean) {
    this._tile = tile;
    this.invalidateBox();
  }

  get tint(): number {
    return this._tint;
  }

  set tint(colour: number) {
    this._tint = colour;
    this.node.tint(colour);
  }

  /** The texture is about to be destroyed; it is fetched again when the image is next put on the stage. */
  blank(texture: Texture): void {
    if (texture === this.shown) this.take(null);
  }

  private take(picture: Texture | Placeholder | null): void {
    if (picture === this.shown) return;
    const { width, height } = this.shown ?? { width: 0, height: 0 };
    this.texture?.removeUser(this);
    this.shown = picture instanceof Texture && picture.destroyed ? null : picture;
    if (this.stage) this.texture?.addUser(this);
    // Nothing may go on drawing pixels that are gone, not even until the next layout.
    if (!this.texture) this.node.show(null, 0, 0, null, false);
    // The pictures of an animation are alike in size: the layout around them need not be worked out at every change.
    if (this.shown?.width === width && this.shown.height === height) this.invalidateBox();
    else this.invalidateSize();
  }

  // Only what is on the stage counts as a user, so that a texture does not keep closed panels alive.
  protected override onEnterStage(): void {
    if (this.texture?.destroyed) this.take(null);
    if (this.texture) this.texture.addUser(this);
    else if (this._source) this.fetch(this._source);
  }

  protected override onLeaveStage(): void {
    this.texture?.removeUser(this);
  }

  protected override measureWidth(): number {
    return this.shown?.width ?? 0;
  }

  protected override measureHeight(): number {
    return this.shown?.height ?? 0;
  }

  protected override applyBox(width: number, height: number): void {
    if (this.shown) this.node.show(this.shown, width, height, this.grid, this._tile);
  }

  protected override containsPoint(x: number, y: number): boolean {
    return super.containsPoint(x, y) && (!this.pixelHit || this.isOpaqueAt(x, y));
  }

  override hitTestPixel(stageX: number, stageY: number): boolean {
    const { x, y } = this.globalToLocal(stageX, stageY);
    return super.containsPoint(x, y) && this.isOpaqueAt(x, y);
  }

  private isOpaqueAt(x: number, y: number): boolean {
    const { texture } = this;
    return !texture || texture.opaqueAt((x / this.width) * texture.width, (y / this.height) * texture.height);
  }
}
