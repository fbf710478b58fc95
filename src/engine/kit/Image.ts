import { DisplayObject } from '../display/DisplayObject.ts';
import { painter, type PictureNode } from '../painter.ts';
import type { NineGrid } from '../resource/format.ts';
import { pictures } from '../resource/pictures.ts';
import { Texture, type TextureUser } from '../resource/Texture.ts';

export type ImageSource = string | Texture | null;

/** Shows a picture by key, address or texture, stretched over its box. */
export class Image extends DisplayObject implements TextureUser {
  static readonly LOADED = 'loaded';

  declare readonly node: PictureNode;
  private _source: ImageSource = null;
  private _texture: Texture | null = null;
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
    if (source === this._source && (this._texture || !source)) return;
    this._source = source;
    this.fetch(source);
  }

  private fetch(source: ImageSource): void {
    // The old picture stays until the new one is there, so that a change of picture does not flicker.
    const arrived = (texture: Texture | null): void => {
      if (this._source !== source) return;
      this.take(texture);
      if (texture) this.emit(Image.LOADED);
    };
    if (source instanceof Texture) {
      if (source.again) source.again(arrived);
      else this.take(source);
      return;
    }
    const ready = source ? pictures().get(source) : null;
    if (source && !ready) pictures().load(source, arrived);
    else this.take(ready);
  }

  /** What is shown; null until the picture is loaded. */
  get texture(): Texture | null {
    return this._texture;
  }

  /** Stretchable middle as [left, top, width, height]; without one, the picture's own holds. */
  get grid(): NineGrid | null {
    return this._grid ?? this._texture?.grid ?? null;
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
    if (texture === this._texture) this.take(null);
  }

  private take(texture: Texture | null): void {
    if (texture === this._texture) return;
    const { width, height } = this._texture ?? { width: 0, height: 0 };
    this._texture?.removeUser(this);
    this._texture = texture?.destroyed ? null : texture;
    if (this.stage) this._texture?.addUser(this);
    // Nothing may go on drawing pixels that are gone, not even until the next layout.
    if (!this._texture) this.node.show(null, 0, 0, null, false);
    // The pictures of an animation are alike in size: the layout around them need not be worked out at every change.
    if (this._texture?.width === width && this._texture.height === height) this.invalidateBox();
    else this.invalidateSize();
  }

  // Only what is on the stage counts as a user, so that a texture does not keep closed panels alive.
  protected override onEnterStage(): void {
    if (this._texture?.destroyed) this.take(null);
    if (this._texture) this._texture.addUser(this);
    else if (this._source) this.fetch(this._source);
  }

  protected override onLeaveStage(): void {
    this._texture?.removeUser(this);
  }

  protected override measureWidth(): number {
    return this._texture?.width ?? 0;
  }

  protected override measureHeight(): number {
    return this._texture?.height ?? 0;
  }

  protected override applyBox(width: number, height: number): void {
    if (this._texture) this.node.show(this._texture, width, height, this.grid, this._tile);
  }

  protected override containsPoint(x: number, y: number): boolean {
    return super.containsPoint(x, y) && (!this.pixelHit || this.isOpaqueAt(x, y));
  }

  override hitTestPixel(stageX: number, stageY: number): boolean {
    const { x, y } = this.globalToLocal(stageX, stageY);
    return super.containsPoint(x, y) && this.isOpaqueAt(x, y);
  }

  private isOpaqueAt(x: number, y: number): boolean {
    const texture = this._texture;
    return !texture || texture.opaqueAt((x / this.width) * texture.width, (y / this.height) * texture.height);
  }
}
