import { lumo } from '../../../../lumo.ts';
import { CollectWordTaskItem } from '../words/CollectWordTaskItem.ts';

/** A task of the pig's new year. It is claimed with the words. */
export class NewYearPig_ItemRender extends CollectWordTaskItem {
  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('activity/NewYearPig', 'NewYearPig_ItemSkin');
  }

  protected override get event() {
    return lumo.NewYearPigData;
  }

  /** The answer has the words' details asked for, which may not tell of the pigs. */
  override claim(taskId: number): void {
    lumo.CollectWordData.GReqCollectWordReward(taskId).for({}, () => lumo.NewYearPigData.getNewYearPigInfo());
  }
}
