/*
 * Draws one tab in the strip of rush buy levels, taking its name, selection and red point from its
 * row of data.
 */
import { text } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import { NameTab } from '../../festival/tasks/shared/NameTab.ts';
import type { RushLevel } from '../../reward/offers/rushBuy/ActivityRushBuyItem.ts';

const NAMES = 732060;

export class NSActivityRushBuyTab extends NameTab<RushLevel> {
  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('activity/NewServerActivity', 'NSActivityRushBuyTabSkin');
  }

  protected override dataChanged(): void {
    // The name's key is the base plus SubType: a SubType of 2 reads text 732062.
    if (this.data) this.show(text(NAMES + this.data.SubType), this.data.isSelect, this.data.isShowRedPoint);
  }
}
