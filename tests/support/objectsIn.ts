import { Container } from '../../src/engine/display/Container.ts';
import type { DisplayObject } from '../../src/engine/display/DisplayObject.ts';

/** The object and all that lies in it. */
export const objectsIn = (object: DisplayObject): number =>
  1 + (object instanceof Container ? object.children.reduce((sum, child) => sum + objectsIn(child), 0) : 0);
