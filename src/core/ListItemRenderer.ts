import type { Group } from '../engine/display/Group.ts';
import { ItemRenderer } from '../engine/kit/ItemRenderer.ts';
import { EventManager } from './EventManager.ts';

/** Base of every list row: presses feel alike, and a row that leaves lets go of all it holds. */
export class ListItemRenderer<T = unknown> extends ItemRenderer<T> {
  /** Carries the row's content, where the skin has such a group. */
  declare ContentGroup?: Group;

  protected override childrenCreated(): void {
    super.childrenCreated();
    if (this.ContentGroup) EventManager.addItemRenderAnim(this.ContentGroup, 0.95);
  }

  protected override onLeaveStage(): void {
    if (this.ContentGroup) {
      EventManager.removeEventListener(this.ContentGroup);
      this.ContentGroup.removeChildren();
    }
    EventManager.removeEventListeners(this);
    this.skin = null;
    super.onLeaveStage();
  }
}
