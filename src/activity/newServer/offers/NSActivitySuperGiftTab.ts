/*
 * Draws one stage's tab in the strip of super-value packs, taking its name, selection and notice
 * mark from its row of data.
 */
import { text } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import type { StageTab } from '../../reward/offers/packs/ConfigBuyGift.ts';
import { NameTab } from '../../festival/tasks/shared/NameTab.ts';

const NAMES = 731680;

export class NSActivitySuperGiftTab extends NameTab<StageTab> {
  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('activity/NewServerActivity', 'NSActivitySuperGiftTabSkin');
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    // Stage 1 reads text 731681; a flag left unset counts as false.
    this.show(text(NAMES + this.data.stage), Boolean(this.data.isSelect), Boolean(this.data.needNotice));
  }
}
