import { extensions, Graphics, GraphicsPipe, Matrix, type Container, type InstructionSet } from 'pixi.js';
import type { ShapeCommand } from '../painter.ts';
import { isBatched, isPainted, isRedrawn } from './bookkeeping.ts';
import { isLarge } from './QuadView.ts';

interface Field {
  x: number;
  y: number;
  width: number;
  height: number;
  colour: number;
}

/** Draws shapes, and knows when it is nothing but one opaque rectangle. */
export class ShapeView extends Graphics {
  field: Field | null = null;
}

export function fieldOf([first, second, ...others]: readonly ShapeCommand[]): Field | null {
  if (first?.kind !== 'rect' || first.radius || second?.kind !== 'fill' || second.alpha < 1 || others.length)
    return null;
  return { ...first, colour: second.colour };
}

/** A field that is the first thing painted in a layer, fills the screen and lets nothing shine through. */
export function groundOf(layer: Container, screen: { width: number; height: number }): ShapeView | null {
  let view = layer;
  while (!(view instanceof ShapeView)) {
    const first = view.children.find((child) => isPainted(child));
    if (!first) return null;
    view = first;
  }
  return view.field && fills(view, view.field, screen) ? view : null;
}

/** Half a pixel may be missing at the edges. */
const SLACK = 0.5;

/** From a view's own coordinates to those of the screen, as they are now. */
export function placeOf(view: Container): Matrix {
  const place = new Matrix();
  for (let at: Container | null = view; at; at = at.parent) {
    at.updateLocalTransform();
    place.prepend(at.localTransform);
  }
  return place;
}

function fills(view: Container, field: Field, screen: { width: number; height: number }): boolean {
  for (let at: Container | null = view; at; at = at.parent) {
    if (!at.visible || at.alpha < 1 || at.effects?.length || at.isCachedAsTexture) return false;
  }
  const { a, b, c, d, tx, ty } = placeOf(view);
  const left = a * field.x + tx;
  const top = d * field.y + ty;
  return (
    !b &&
    !c &&
    left <= SLACK &&
    top <= SLACK &&
    left + a * field.width >= screen.width - SLACK &&
    top + d * field.height >= screen.height - SLACK
  );
}

class ShapePipe extends GraphicsPipe {
  override addRenderable(shape: Graphics, set: InstructionSet): void {
    const { batch } = this.renderer.renderPipes;
    const isAlone = isLarge(shape);
    if (isAlone) batch.break(set);
    super.addRenderable(shape, set);
    if (isAlone) batch.break(set);
  }

  override updateRenderable(shape: Graphics): void {
    // What masks something hidden is in no batch, and would be taken for empty ever after.
    if (isRedrawn(shape)) shape.unload();
    else if (isBatched(shape, this.renderer)) super.updateRenderable(shape);
  }
}

extensions.remove(GraphicsPipe).add(ShapePipe);
