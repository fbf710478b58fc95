import { DisplayObject } from '../display/DisplayObject.ts';
import { painter, type ShapeNode } from '../painter.ts';

/** A plain filled rectangle of any size: masks, lines, simple fields. */
export class Box extends DisplayObject {
  declare readonly node: ShapeNode;
  private _color = 0;
  private _radius = 0;
  private _strokeColor = 0;
  private _stroke = 0;

  constructor(color = 0, width = NaN, height = NaN) {
    super();
    this._color = color;
    this.width = width;
    this.height = height;
  }

  protected override createNode(): ShapeNode {
    return painter().shape();
  }

  get color(): number {
    return this._color;
  }

  set color(color: number) {
    this._color = color;
    this.invalidateBox();
  }

  get radius(): number {
    return this._radius;
  }

  set radius(radius: number) {
    this._radius = radius;
    this.invalidateBox();
  }

  get stroke(): number {
    return this._stroke;
  }

  set stroke(stroke: number) {
    this._stroke = stroke;
    this.invalidateBox();
  }

  get strokeColor(): number {
    return this._strokeColor;
  }

  set strokeColor(strokeColor: number) {
    this._strokeColor = strokeColor;
    this.invalidateBox();
  }

  protected override applyBox(width: number, height: number): void {
    const { _stroke: s, _radius: radius } = this;
    this.node.draw([
      { kind: 'rect', x: s / 2, y: s / 2, width: width - s, height: height - s, radius },
      { kind: 'fill', colour: this._color, alpha: 1 },
      ...(s ? [{ kind: 'stroke' as const, colour: this._strokeColor, alpha: 1, thickness: s }] : []),
    ]);
  }
}
