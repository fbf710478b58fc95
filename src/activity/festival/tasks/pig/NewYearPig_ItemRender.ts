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
}
