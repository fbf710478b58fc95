import type { RichValue } from '../../../../core/words.ts';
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

  /** The sentences of repeatable tasks have one place for both. */
  protected override figures(progress: string, goal: string): RichValue[] {
    return this.data?.isRepeatable ? [`(${progress}/${goal})`] : super.figures(progress, goal);
  }

  claim(taskId: number): void {
    lumo.DoubleElevenData.GReqKoiCollectReward(taskId);
  }
}
