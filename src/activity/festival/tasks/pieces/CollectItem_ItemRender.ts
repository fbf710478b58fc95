/*
 * Draws one task of the piece event and sends its claim through CollectItemModule, adding a colour
 * and a skin to the shared task row.
 */
import { lumo } from '../../../../lumo.ts';
import { EventTaskItem } from '../shared/EventTaskItem.ts';

/** A task that brings pieces. */
export class CollectItem_ItemRender extends EventTaskItem {
  protected override readonly colour = 0x3a8fe0;
  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('activity/CollectItem', 'CollectItem_ItemSkin');
  }

  protected get event() {
    return lumo.CollectItemModule;
  }

  claim(taskId: number): void {
    lumo.CollectItemModule.GReqSingleCollectReward(taskId);
  }
}
