/*
 * Shows up to four gift boxes, each with its picture, count and a button that opens or buys it.
 * The boxes are taken in their sorted order, so slot 1 holds the first of them. The screen first
 * draws the records already held and draws again when the refresh command follows an answer, a
 * push or an opening. What a tap does is decided from the records at that moment, not from how the
 * button looked.
 */
import { IGoldType } from '../../../../core/shared/paidGoods.ts';
import { notify, text } from '../../../../core/words.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Image } from '../../../../engine/kit/Image.ts';
import type { Label } from '../../../../engine/kit/Label.ts';
import { lumo } from '../../../../lumo.ts';
import type { ComButton } from '../../../../ui/controls/ComButton.ts';
import { BasePanel } from '../../../../ui/panel/BasePanel.ts';
import { type Box, isDirect } from './PreferentialGiftData.ts';

const TEXT = { tip: 718302, rule: 718303, names: 718304, bought: 718311, left: 718312, open: 710252, buy: 718316 };

/** The places of the screen. */
const BOX_SLOTS = [1, 2, 3, 4] as const;
export type BoxSlot = (typeof BOX_SLOTS)[number];

/** How often a box can still be opened for nothing, or was bought. */
export function countsOf(box: Box, bought: number): string {
  const { limit_times } = lumo.PreferentialGiftData.recordOf(box);
  // Counts down for a free box: LimitNum 3 and limit_times 1 give 2 of 3. The floor at zero keeps
  // a count above the limit from showing as negative.
  if (isDirect(box)) return text(TEXT.left, Math.max(0, box.LimitNum - limit_times), box.LimitNum);
  // Counts up for a paid box, with a text number chosen by the caller so that the list and the
  // info window can word it differently.
  return text(bought, limit_times, box.LimitNum);
}

/** The boxes side by side, each with its button. */
export class PreferentialGiftView extends BasePanel {
  declare lbl_tip1: Label;
  declare lbl_tip2: Label;
  declare group1: Group;
  declare group2: Group;
  declare group3: Group;
  declare group4: Group;
  declare cb_buy1: ComButton;
  declare cb_buy2: ComButton;
  declare cb_buy3: ComButton;
  declare cb_buy4: ComButton;
  declare img_hasGet1: Image;
  declare img_hasGet2: Image;
  declare img_hasGet3: Image;
  declare img_hasGet4: Image;
  declare lbl_limit1: Label;
  declare lbl_limit2: Label;
  declare lbl_limit3: Label;
  declare lbl_limit4: Label;
  declare lbl_title1: Label;
  declare lbl_title2: Label;
  declare lbl_title3: Label;
  declare lbl_title4: Label;
  declare img_boxInfo1: Image;
  declare img_boxInfo2: Image;
  declare img_boxInfo3: Image;
  declare img_boxInfo4: Image;

  constructor() {
    super();
    this.initApp('activity/PreferentialGift/PreferentialGiftViewSkin');
  }

  override onCreate(): void {
    super.onCreate();
    const { ActivityCommand, PreferentialGiftData } = lumo;
    this.lbl_tip1.text = text(TEXT.tip);
    this.lbl_tip2.text = text(TEXT.rule);
    this.hear(ActivityCommand.PreferentialGiftRefresh, this.onrefresh);
    for (const slot of BOX_SLOTS) {
      // The box is looked up at the tap, so the handler follows the current table; a slot without
      // a box does nothing.
      const withBox = (act: (box: Box) => unknown) => () => {
        const box = PreferentialGiftData.boxes().at(slot - 1);
        if (box) act(box);
      };
      this.tap(this[`cb_buy${slot}`], withBox(openOrBuy));
      const explain = withBox((box) => notify(ActivityCommand.PreferentialGiftInfoView, box));
      this.tap(this[`img_boxInfo${slot}`], explain, { spring: true });
    }
    // The answer arrives later and redraws through the refresh command; the call below fills the
    // screen meanwhile.
    PreferentialGiftData.GReqPreferentialGiftInfos();
    this.onrefresh();
  }

  override onrefresh(): void {
    const boxes = lumo.PreferentialGiftData.boxes();
    for (const slot of BOX_SLOTS) {
      const box = boxes.at(slot - 1);
      // Slots beyond the end of the list are hidden whole, so their button and picture go with
      // them.
      this[`group${slot}`].visible = box !== undefined;
      if (box) this.showBox(slot, box);
    }
  }

  private showBox(slot: BoxSlot, box: Box): void {
    const { PreferentialGiftData } = lumo;
    const button = this[`cb_buy${slot}`];
    const canOpen = PreferentialGiftData.canOpen(box);
    // A free box is used up as soon as it cannot be opened. A paid one also needs its purchases to
    // reach the limit: with LimitNum 2 and limit_times 2 but reward 1 it still shows the button,
    // and the tick comes once that reward is taken.
    const isUsedUp = !canOpen && (isDirect(box) || PreferentialGiftData.recordOf(box).limit_times >= box.LimitNum);
    // Title texts are numbered by Index and not by slot: Index 1 gives 718305.
    this[`lbl_title${slot}`].text = text(TEXT.names + box.Index);
    this[`img_boxInfo${slot}`].source = `FOffers_Box${box.Index}_png`;
    this[`lbl_limit${slot}`].text = countsOf(box, TEXT.bought);
    this[`img_hasGet${slot}`].visible = isUsedUp;
    button.visible = !isUsedUp;
    // An openable box never shows a price, so a reward already paid for is offered before another
    // purchase. Without goods in the config the price is left blank.
    button.text = canOpen ? text(TEXT.open) : text(TEXT.buy, goodsOf(box)?.Money ?? '');
    button.changeCurrentState(canOpen ? 'SYellow' : 'SBlue');
  }
}

const goodsOf = ({ Id }: Box) => lumo.ConfigBuyGift.getBuySecConfig(IGoldType.preferentialGift, Id);

/** A box that costs nothing is never ordered. */
function openOrBuy(box: Box): void {
  const { BuyGoldData, PreferentialGiftData } = lumo;
  // Opening comes first, so a paid box with a waiting reward is not charged again. A free box that
  // is used up falls through both branches, and the tap has no effect.
  if (PreferentialGiftData.canOpen(box)) PreferentialGiftData.GReqPreferentialGiftReward(box.Id, box);
  else if (!isDirect(box)) BuyGoldData.recharge(goodsOf(box)?.Idx ?? 0);
}
