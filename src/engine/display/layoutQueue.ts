import { report } from '../report.ts';
import type { DisplayObject } from './DisplayObject.ts';

interface HasProperties extends DisplayObject {
  validateProperties(): void;
}

/**
 * What is on the stage and has something to settle before the next picture: first properties (a list makes its rows, a
 * widget takes its state), then places and sizes. Outer objects come first, since they decide the room of inner ones.
 */
class LayoutQueue {
  private properties = new Set<HasProperties>();
  private boxes = new Set<DisplayObject>();

  addProperties(object: HasProperties): void {
    this.properties.add(object);
  }

  addBox(object: DisplayObject): void {
    this.boxes.add(object);
  }

  flush(): void {
    // Settling one thing may unsettle another; a loop that never comes to rest must not freeze the game.
    for (let round = 0; this.properties.size || this.boxes.size; round++) {
      if (round === 50) {
        report('the layout does not come to rest');
        this.properties.clear();
        this.boxes.clear();
        return;
      }
      if (this.properties.size) {
        const batch = byDepth(this.properties);
        this.properties.clear();
        for (const object of batch) settle(object, () => object.validateProperties());
      } else {
        const batch = byDepth(this.boxes);
        this.boxes.clear();
        for (const object of batch) settle(object, () => object.validateBox());
      }
    }
  }
}

function settle(object: DisplayObject, step: () => void): void {
  if (!object.stage) return;
  try {
    step();
  } catch (error) {
    report(`${object.name || 'an object'} could not be laid out`, error);
  }
}

function byDepth<T extends DisplayObject>(objects: Set<T>): T[] {
  if (objects.size < 2) return [...objects];
  const depths = new Map<T, number>();
  for (const object of objects) {
    let depth = 0;
    for (let at: DisplayObject | null = object; at; at = at.parent) depth++;
    depths.set(object, depth);
  }
  return [...objects].sort((a, b) => depths.get(a)! - depths.get(b)!);
}

export const layoutQueue = new LayoutQueue();
