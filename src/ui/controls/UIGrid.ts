import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import { CComponent } from '../panel/CComponent.ts';

/** Shows of its tiles only what lies under its mask. */
export class UIGrid extends CComponent {
  declare GridTile: DisplayObject;
  declare GridMask: DisplayObject;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.GridTile.mask = this.GridMask;
  }
}
