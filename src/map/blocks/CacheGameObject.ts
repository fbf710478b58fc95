import { Container } from '../../engine/display/Container.ts';

/** Something on the map that is put away and used again. */
export class CacheGameObject extends Container {
  className = '';
  /** True until it is used again for the first time. */
  isNew = true;
  /** Its place in the depth of the map. */
  sort_value = 0;

  /** Lets go of what it shows; `final` when it will not be used again. */
  destroy(_final?: boolean): void {}
}
