/*
 * A row that sells one gift for blessings and shows the koi prize its buyer may win. `KoiItem`
 * fills the name and rewards of the koi, this class the gift, the price and whether the player has
 * entered. The button sends the exchange by prize id, and the row changes when it gets new data.
 */
import { ItemId } from '../../../../core/shared/itemTypes.ts';
import { rich, text } from '../../../../core/words.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/kit/Label.ts';
import { lumo } from '../../../../lumo.ts';
import type { ComButton } from '../../../../ui/controls/ComButton.ts';
import type { Rich } from '../../../../ui/pieces/Rich.ts';
import { KoiItem } from './KoiItem.ts';

const TEXT = {
  joined: 734425,
  winners: 734426,
  drawnAt: 734424,
  blessings: 734429,
  taken: 734433,
  tooFew: 734480,
  howToEnter: 734431,
  entered: 734432,
};

/** A gift for blessings, and the koi prize behind it. */
export class FancyCarpGiftItem extends KoiItem {
  declare lblGift: Label;
  declare giftRewards: Group;
  declare lblBlessings: Label;
  declare lblDrawnAt: Label;
  declare lblTaken: Label;
  declare lblEnter: Rich;
  declare entered: Group;
  declare lblEntered: Label;
  declare btnExchange: ComButton;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('activity/DoubleEleven', 'FancyCarpGiftItemSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    lumo.ActivityReItem.explainIn(this, this.giftRewards);
    this.lblEntered.text = text(TEXT.entered);
    this.tap(this.btnExchange, () => lumo.DoubleElevenData.GReqKoiExchangeReward(this.data!.id));
  }

  protected override dataChanged(): void {
    // The base returns early without data, but only from its own method, so the check is needed
    // again here.
    super.dataChanged();
    if (!this.data) return;
    const { gift_name, gift_reward, sub_blessing, exchange_times, join_num, reward_num, reward_time } = this.data;
    // Read only when data is set, so the row does not notice a change in the bag by itself;
    // `FancyCarpGiftView` sets the list again on news of it.
    const held = lumo.BagData.GetNum(ItemId.Blessing);
    this.lblGift.text = gift_name ?? '';
    lumo.ActivityReItem.fill(this.giftRewards, lumo.ActivityData.parseReward(gift_reward));
    this.lblJoined.text = text(TEXT.joined, join_num);
    this.lblBlessings.text = text(TEXT.blessings, held, sub_blessing);
    this.lblWinners.text = text(TEXT.winners, reward_num);
    this.lblDrawnAt.text = text(TEXT.drawnAt, lumo.Utils.shortDate('MM.dd hh:mm', reward_time));
    this.lblTaken.text = text(TEXT.taken, exchange_times);
    this.lblEnter.text = rich(TEXT.howToEnter, gift_name ?? '');
    // One exchange is enough to be in the draw. The hint on how to enter and the mark of having
    // entered take turns.
    this.entered.visible = exchange_times > 0;
    this.lblEnter.visible = !this.entered.visible;
    // With 30 held and a price of 50 the button is given a reason against it; with exactly 50 it
    // gets null.
    this.btnExchange.whyNot = held < sub_blessing ? text(TEXT.tooFew) : null;
  }
}
