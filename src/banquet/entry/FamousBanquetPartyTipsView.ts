/*
 * Tells which atmosphere a kind of party must reach and which rewards that brings. The view data
 * is the bare party type, so it can be opened from the create list and from the join view alike.
 */
import type { TableRewardEntry } from '../../activity/awards/rewardEntries.ts';
import { text } from '../../core/words.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';

const GOAL = 725247;

/** What every guest takes home if the party reaches its goal. */
export class FamousBanquetPartyTipsView extends BasePanel<number> {
  declare lbl_tips_1: Label;
  declare itemList: ListBox<TableRewardEntry>;
  declare btn_OK: ComButton;

  constructor(type: number) {
    super(type);
    this.initApp('FamousBanquet/FamousBanquetPartyTipsView');
  }

  override onCreate(): void {
    super.onCreate();
    // For an unknown type `row` is undefined, and the optional access below passes that on instead
    // of throwing.
    const row = lumo.Config.PartyType[this.viewData];
    this.lbl_tips_1.text = text(GOAL, lumo.Utils.ConvertNumberCommon(row?.AtmosphereTarget));
    this.itemList.items = lumo.ActivityData.ParseConfigReward(row?.RankGif);
    this.tap(this.btn_OK, () => lumo.UpManager.history());
  }
}
