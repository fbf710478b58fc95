import { DisplayObject } from '../display/DisplayObject.ts';
import { painter, type ShapeCommand, type ShapeNode } from '../painter.ts';

/** Lines, arcs and filled areas, drawn by code. Each `fill` or `stroke` paints the path since the one before. */
export class Shape extends DisplayObject {
  declare readonly node: ShapeNode;
  private commands: ShapeCommand[] = [];
  private farX = 0;
  private farY = 0;

  protected override createNode(): ShapeNode {
    return painter().shape();
  }

  clear(): this {
    this.commands = [];
    this.farX = 0;
    this.farY = 0;
    return this.changed();
  }

  rect(x: number, y: number, width: number, height: number): this {
    return this.add({ kind: 'rect', x, y, width, height, radius: 0 }, x + width, y + height);
  }

  circle(x: number, y: number, radius: number): this {
    return this.ellipse(x, y, radius, radius);
  }

  ellipse(x: number, y: number, radiusX: number, radiusY: number): this {
    return this.add({ kind: 'ellipse', x, y, radiusX, radiusY }, x + radiusX, y + radiusY);
  }

  moveTo(x: number, y: number): this {
    return this.add({ kind: 'moveTo', x, y }, x, y);
  }

  lineTo(x: number, y: number): this {
    return this.add({ kind: 'lineTo', x, y }, x, y);
  }

  /** Clockwise from one angle to another, in radians. */
  arc(x: number, y: number, radius: number, from: number, to: number): this {
    return this.add({ kind: 'arc', x, y, radius, from, to }, x + radius, y + radius);
  }

  closePath(): this {
    return this.add({ kind: 'close' }, 0, 0);
  }

  fill(colour: number, alpha = 1): this {
    return this.add({ kind: 'fill', colour, alpha }, 0, 0);
  }

  stroke(thickness: number, colour: number, alpha = 1): this {
    return this.add({ kind: 'stroke', thickness, colour, alpha }, 0, 0);
  }

  private add(command: ShapeCommand, right: number, bottom: number): this {
    this.commands.push(command);
    this.farX = Math.max(this.farX, right);
    this.farY = Math.max(this.farY, bottom);
    return this.changed();
  }

  private changed(): this {
    this.invalidateSize();
    return this;
  }

  protected override measureWidth(): number {
    return this.farX;
  }

  protected override measureHeight(): number {
    return this.farY;
  }

  protected override applyBox(): void {
    this.node.draw(this.commands);
  }
}
