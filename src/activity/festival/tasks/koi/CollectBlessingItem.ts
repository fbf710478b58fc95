/*
 * A row in the list of blessing tasks, which names `DoubleElevenData` as its event and sends the
 * claim for a task's reward there by task id.
 */
import { lumo } from '../../../../lumo.ts';
import { RepeatableTaskItem } from '../shared/RepeatableTaskItem.ts';

/** A task that brings blessings. */
export class CollectBlessingItem extends RepeatableTaskItem {
  protected override readonly colour = 0x1d9a8a;
  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('activity/DoubleEleven', 'CollectBlessingItemSkin');
  }

  protected get event() {
    return lumo.DoubleElevenData;
  }

  claim(taskId: number): void {
    lumo.DoubleElevenData.GReqKoiCollectReward(taskId);
  }
}
