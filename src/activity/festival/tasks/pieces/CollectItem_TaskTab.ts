/*
 * A tab of the piece event that adds just its skin to TaskTab.
 */
import { lumo } from '../../../../lumo.ts';
import { TaskTab } from '../shared/TaskTab.ts';

export class CollectItem_TaskTab extends TaskTab {
  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('activity/NewServerActivity', 'NSActivitySuperGiftTabSkin');
  }
}
