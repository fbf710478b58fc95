/*
 * Draws one entry of a growth fund and claims its reward. dataChanged works out why the button may
 * not be used, and the look of the tray follows from that reason. The reward is parsed already
 * when it gets here. A claim goes to GrowthFundData, which marks the entry once it is answered and
 * announces the change.
 */
import { ListItemRenderer } from '../../../core/ListItemRenderer.ts';
import { text } from '../../../core/words.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import { entriesOfParsed } from '../../awards/RankRewardRow.ts';
import { hasRoomForCars } from '../../awards/room.ts';
import { ActivityRewardType } from '../../../core/shared/ActivityRewardType.ts';
import { lightTray } from '../../hub/tray.ts';
import type { FundEntry } from './GrowthFundData.ts';

const COLOUR = 0x35a060;
const TEXT = { level: 724511, take: 724512, taken: 724513 };

/** What a growth fund pays at one level. */
export class GrowthFundItem extends ListItemRenderer<FundEntry> {
  declare tray: Image;
  declare hoard: Image;
  declare lbl_level: Label;
  declare cb_get: ComButton;
  declare group_item: Group;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('activity', 'GrowthFund/GrowthFundItemSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.tap(this.cb_get, this.claim);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { type, hasGet, needLevel, reward } = this.data;
    const { GrowthFundData, RoleData } = lumo;
    const level = RoleData.CompanyLevel;
    // The level shown stops at the one needed: at company level 12, an entry for level 10 shows 10
    // of 10.
    this.lbl_level.text = text(TEXT.level, Math.min(level, needLevel), needLevel);
    this.cb_get.text = text(hasGet ? TEXT.taken : TEXT.take);
    // The order decides which reason is given: taken comes first, then a fund not bought, and last
    // a level too low. Without a reason the entry is due.
    if (hasGet) this.cb_get.whyNot = text('cards.fundTaken');
    else if (!GrowthFundData.FundList?.[type]?.bought) this.cb_get.whyNot = text('cards.fundFirst');
    else this.cb_get.whyNot = needLevel > level ? text('cards.fundLevel', needLevel) : null;
    // Reads whyNot, so it has to follow the lines that set it.
    const state = hasGet ? 'taken' : this.cb_get.whyNot ? 'short' : 'due';
    const { tray, hoard, itemIndex } = this;
    lightTray({ tray, hoard, itemIndex, rewardGroup: this.group_item }, state, COLOUR);
    lumo.ActivityReItem.fill(this.group_item, entriesOfParsed(reward));
  }

  private claim(): void {
    if (!this.data) return;
    const { type, index, reward } = this.data;
    // Just the cars among the rewards are checked for room; without it no request is sent.
    if (hasRoomForCars(reward.filter((one) => one.type === ActivityRewardType.Car)))
      lumo.GrowthFundData.GReqGetFundReward(type, index);
  }
}
