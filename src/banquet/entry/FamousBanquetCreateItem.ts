/*
 * Shows one kind of banquet as a card: guests, duration, goal and price, or a veil if the kind is
 * only announced. Words that are the same on each card are set once in `childrenCreated`;
 * `dataChanged` fills in what depends on the row.
 */
import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import type { Row } from '../../core/tables/Config.ts';
import { notify, text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { FamousBanquetCommand } from '../FamousBanquetCommand.ts';
import { showPrice } from '../prices.ts';

/**
 * `name` is a base to which the type is added, so type 2 reads text 725142. The others are used as
 * they stand.
 */
const TEXT = { preparing: 725135, stayTuned: 725136, name: 725140, people: 725150, lasts: 725151, goal: 725152 };
const PRICE = 725153;
/** Announced, but not given yet. */
export const LOCKED_TYPE = 4;

export class FamousBanquetCreateItem extends ListItemRenderer<Row<'PartyType'>> {
  declare img_BG: Image;
  declare lbl_name: Label;
  declare btn_tips: Image;
  declare Group_PartyInfo: Group;
  declare lbl_people_num: Label;
  declare lbl_time: Label;
  declare lbl_target: Label;
  declare lbl_cost_title: Label;
  declare img_money: Image;
  declare lbl_cost: Label;
  declare Group_Mask: Group;
  declare lbl_tips_1: Label;
  declare lbl_tips_2: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('FamousBanquet', 'FamousBanquetCreateItemSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.lbl_cost_title.text = text(PRICE);
    this.lbl_tips_1.text = text(TEXT.preparing);
    this.lbl_tips_2.text = text(TEXT.stayTuned);
    this.tap(this.btn_tips, this.onTips, { spring: true });
  }

  private onTips(): void {
    // The help opens for a locked kind too, as nothing here asks for the lock.
    if (this.data) notify(FamousBanquetCommand.FamousBanquetPartyTipsView, this.data.PartyType);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { PartyType, PeopleLimit, TimeLimit, AtmosphereTarget, CreateCost } = this.data;
    const isLocked = PartyType === LOCKED_TYPE;
    this.img_BG.source = `FB_CreateType_${PartyType}_jpg`;
    this.lbl_name.text = text(TEXT.name + PartyType);
    // Both groups are set on each pass, so a card that gets another row does not keep the veil of
    // the one before.
    this.Group_PartyInfo.visible = !isLocked;
    this.Group_Mask.visible = isLocked;
    // The figures below sit in the group just hidden, so they can be left as they are.
    if (isLocked) return;
    this.lbl_people_num.text = text(TEXT.people) + PeopleLimit;
    this.lbl_time.text = text(TEXT.lasts) + lumo.TimeUtil.FormatTime2(TimeLimit);
    this.lbl_target.text = text(TEXT.goal) + lumo.Utils.ConvertNumberCommon(AtmosphereTarget);
    showPrice(CreateCost, this.img_money, this.lbl_cost);
  }
}
