import { lumo } from '../../../../lumo.ts';
import { EventTaskItem } from '../shared/EventTaskItem.ts';
import type { TaskEventData } from '../shared/TaskEventData.ts';

/** A task that brings words. */
export class CollectWordTaskItem extends EventTaskItem {
  protected override readonly colour = 0xffb52e;
  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('activity/CollectWord', 'CollectWordTaskItemSkin');
  }

  protected get event(): typeof TaskEventData {
    return lumo.CollectWordData;
  }

  protected override get words() {
    return { go: 734005, claim: 734006, taken: 734007, wait: 734008 };
  }

  claim(taskId: number): void {
    lumo.CollectWordData.GReqCollectWordReward(taskId);
  }
}
