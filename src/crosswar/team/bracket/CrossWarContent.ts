/*
 * Fills one page of the knock-out's pager: the page's index picks the round, and its ties go to a
 * list whose rows are `CrossWarWeedOutItem`.
 */
import { Collection } from '../../../engine/kit/Collection.ts';
import type { List } from '../../../engine/kit/List.ts';
import { lumo } from '../../../lumo.ts';
import type { WarPairing } from '../../../net/messages.ts';
import { UIPageDelegate } from '../../../ui/controls/UIPage.ts';
import { tiesHeight } from '../look.ts';
import { CrossWarWeedOutItem } from './CrossWarWeedOutItem.ts';

/** The ties of one round. */
export class CrossWarContent extends UIPageDelegate {
  declare list_content: List;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('CrossWar', 'CrossWarWeedOutContentSkin');
    this.height = tiesHeight;
    this.list_content.rowClass = CrossWarWeedOutItem;
  }

  override dataChanged(_data: unknown, index: number, rounds: WarPairing[][]): void {
    const [shown, ties] = [this.list_content.dataSource, rounds[index]];
    // With as many ties as before, each is replaced in place and the list keeps its collection;
    // the first fill or another count makes a new one.
    if (shown?.length === ties.length) ties.forEach((tie, place) => shown.replaceItemAt(tie, place));
    else this.list_content.dataSource = new Collection(ties);
  }
}
