import { notify, text } from '../../core/words.ts';
import { List } from '../../engine/kit/List.ts';
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import { FamousBanquetCommand as Command } from '../FamousBanquetCommand.ts';
import { FamousBanquetData as Data } from '../FamousBanquetData.ts';
import { SOCIAL_POINTS } from '../hall/GiftTile.ts';
import type { BlessReward } from './FamousBanquetBlessRewardItem.ts';
import type { BlessTab } from './FamousBanquetBlessTabItem.ts';

const TEXT = { firstType: 725391, claim: 725396, bless: 725426 };
const TYPES = [1, 2, 3];
/** Blessings of a set. */
export const SET = 4;

/** Three sets of four blessings: each can be drawn, and a full one brings a gift. */
export class FamousBanquetBlessView extends BasePanel {
  declare list_tab: ListBox<BlessTab>;
  declare list_bless: ListBox<{ id: number; number: number }>;
  declare list_reward: ListBox<BlessReward>;
  declare btn_bless: ComButton;

  constructor() {
    super();
    this.initApp('FamousBanquet/FamousBanquetBlessViewSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.tap(this.btn_bless, this.onBless, { spring: true });
    this.list_tab.items = TYPES.map((type, n) => ({ BlessingType: type, title: text(TEXT.firstType + n) }));
    this.list_tab.list.selectedIndex = 0;
    this.listen(this.list_tab.list, List.CHANGE, this.onTabListClick);
    this.hear(Command.FamousBanquetBlessView_Refresh, this.updateBlessList);
    this.onTabListClick();
    this.onrefresh();
  }

  override onrefresh(): void {
    Data.GReqBanquetBlessingMain(Data.join_id);
  }

  private get type(): number {
    return this.list_tab.list.selectedIndex + 1;
  }

  private get blessings(): readonly { id: number; number: number }[] {
    return Data.bless_bag.slice((this.type - 1) * SET, this.type * SET);
  }

  /** Before the bag is known nothing can be claimed. */
  private get isComplete(): boolean {
    return this.blessings.length === SET && this.blessings.every(({ number }) => number > 0);
  }

  private onTabListClick(): void {
    this.updateBlessList();
    const row = lumo.Config.PartyBlessingType[this.type];
    const rewards = lumo.ActivityData.ParseConfigReward(row?.CollectReward);
    this.list_reward.items = [...rewards, { type: SOCIAL_POINTS, num: row?.CollectAddSocialPoint ?? 0 }];
  }

  private updateBlessList(): void {
    if (Data.bless_bag.length) this.list_bless.items = this.blessings;
    this.btn_bless.text = text(this.isComplete ? TEXT.claim : TEXT.bless);
    this.btn_bless.changeCurrentState(this.isComplete ? 'Yellow' : 'Blue');
  }

  private onBless(): void {
    if (!Data.bless_bag.length) return;
    if (this.isComplete) Data.GReqBanquetBlessingReward(Data.join_id, this.type);
    else notify(Command.FamousBanquetBless_GetBless, this.type);
  }
}
