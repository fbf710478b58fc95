import type { Group } from '../engine/display/Group.ts';
import { ItemRenderer } from '../engine/kit/ItemRenderer.ts';
import { type Stop, withChores } from './chores.ts';
import { EventManager } from './EventManager.ts';
import { layout } from './utils/layout.ts';

/** Base of every list row: presses feel alike, and a row that leaves lets go of all it holds. */
export class ListItemRenderer<T = unknown> extends withChores(ItemRenderer)<T> {
  /** Carries the row's content, where the skin has such a group. */
  declare ContentGroup?: Group;

  /** Rows are used again and again: what `dataChanged` starts belongs to one item, and ends with it. */
  private itemChores: Stop[] = [];
  private isFilling = false;

  override get data(): T | null {
    return super.data;
  }

  override set data(data: T | null) {
    for (const stop of this.itemChores.splice(0)) stop();
    this.isFilling = true;
    try {
      super.data = data;
    } finally {
      this.isFilling = false;
    }
  }

  override atEnd(release: () => unknown): Stop {
    const stop = super.atEnd(release);
    if (this.isFilling) this.itemChores.push(stop);
    return stop;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    if (this.ContentGroup) EventManager.addItemRenderAnim(this.ContentGroup, 0.95);
  }

  protected override onLeaveStage(): void {
    layout.removeAllTween(this);
    if (this.ContentGroup) {
      EventManager.removeEventListener(this.ContentGroup);
      this.ContentGroup.removeChildren();
    }
    EventManager.removeEventListeners(this);
    this.skin = null;
    super.onLeaveStage();
  }
}
