import { lumo } from '../../../../lumo.ts';
import { RepeatableTaskItem } from '../shared/RepeatableTaskItem.ts';

/** A task that brings blessings. */
export class CollectBlessingItem extends RepeatableTaskItem {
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
