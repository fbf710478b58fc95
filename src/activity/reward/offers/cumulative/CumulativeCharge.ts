/*
 * Shows the next gift a player can reach by total recharges, and what is still to be paid for it.
 * A refresh runs in two steps: first the server's total is written to the shared role data, then
 * the list of gifts already taken is asked for, and show works from both. It also settles the deed
 * that the button performs, so the button stays hidden until then. The reward cells are rebuilt at
 * each drawing.
 */
import { ActivityRechargeConfig } from '../../../../core/shared/rewards.ts';
import { Config, type Row } from '../../../../core/tables/Config.ts';
import { notify, rich, text } from '../../../../core/words.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import { TouchEvent } from '../../../../engine/events.ts';
import type { Image } from '../../../../engine/kit/Image.ts';
import type { Label } from '../../../../engine/kit/Label.ts';
import { lumo } from '../../../../lumo.ts';
import { ConfigProto } from '../../../../net/ConfigProto.ts';
import type { GResAccumulateGiftedList } from '../../../../net/messages.ts';
import { query, request } from '../../../../net/request.ts';
import type { ComButton } from '../../../../ui/controls/ComButton.ts';
import { BasePanel } from '../../../../ui/panel/BasePanel.ts';
import type { Rich } from '../../../../ui/pieces/Rich.ts';

const TEXT = { recharge: 744006, claim: 744007, allTaken: 744008, bonus: 744009, bonusRule: 744011, money: 710010 };
/** The bonus on later recharges has no picture of an item. */
const BONUS = { item_id: 3, amount: '' };
/** [milliseconds, look] after a short wait. */
const POP: [number, object][] = [
  [100, { alpha: 1, scaleX: 1.1, scaleY: 1.1 }],
  [100, { scaleX: 0.9, scaleY: 0.9 }],
  [80, { scaleX: 1, scaleY: 1 }],
];

/**
 * What a tap on the button does: take a reached gift, go and recharge, or nothing when all levels
 * are taken.
 */
type Deed = 'claim' | 'recharge' | 'none';

/** Gifts for all that the player has ever recharged, one level after another. */
export class CumulativeCharge extends BasePanel {
  /** The hub takes its ground away. */
  readonly bgVisible = false;
  declare imgBefore: Image;
  declare lblBefore: Label;
  declare lblAmount: Label;
  declare imgAfter: Image;
  declare lblAfter: Label;
  declare rewards: Group;
  declare grpHelp: Group;
  declare imgHelp: Image;
  declare helpBox: Group;
  declare lblHelp: Rich;
  declare btnGet: ComButton;
  /** So many levels; null until the server has told. */
  private taken: number | null = null;
  private deed: Deed = 'none';

  constructor() {
    super();
    this.initApp('activity/ActivityCumulativeSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.tap(this.btnGet, this.act);
    this.tap(this.imgHelp, (event) => {
      // Any other tap on the panel hides the box.
      event.stopPropagation();
      // The tap stops here because the panel's own tap listener hides the box, which would undo
      // the opening straight away.
      this.toggleHelp();
    });
    this.listen(this, TouchEvent.TAP, () => (this.helpBox.visible = false));
    // No deed is known yet; show brings the button back once the server has told how many gifts
    // are taken.
    this.btnGet.visible = false;
    // A payment may be told when the player is back on the page.
    this.refreshOnChange(() => lumo.RoleData.RoleDetail?.accumulate_recharge_cash);
    this.onrefresh();
  }

  override onrefresh(): void {
    // askTaken is started from this query's callback and not beside it, because show compares the
    // levels with the total written here.
    query(ConfigProto.GReqAccumulateGold, {}, ({ accumulate_gold }) => {
      if (lumo.RoleData.RoleDetail) lumo.RoleData.RoleDetail.accumulate_recharge_cash = accumulate_gold;
    }).for(this, { free: () => this.askTaken() });
  }

  private askTaken(): void {
    const shows = ({ indexes }: GResAccumulateGiftedList): void => {
      // The number of entries is what counts, not their values: three entries mean that three
      // levels are taken.
      this.taken = indexes.length;
      this.show(this.taken);
    };
    request(ConfigProto.GReqAccumulateGiftedList).for(this, { shows });
  }

  private show(taken: number): void {
    const levels = Object.values(Config.ActivityRecharge);
    // Levels count from zero here, so taken is also the index of the next one: after 2 gifts it is
    // the third level. This relies on gifts being taken in table order.
    const next = levels.at(taken);
    // With all levels taken the last one stays on show; an empty table ends the drawing.
    const level = next ?? levels.at(-1);
    if (!level) return;
    const paid = lumo.RoleData.RoleDetail?.accumulate_recharge_cash ?? 0;
    // With Recharge 100, a total of 60 gives 'recharge' and a total of exactly 100 gives 'claim'.
    this.deed = !next ? 'none' : paid >= next.Recharge ? 'claim' : 'recharge';
    // Shared with the rest of the program, so it must be set at each drawing, also back to false
    // after the last claim.
    lumo.RechargeGiftData.CumulativeReward = this.deed === 'claim';

    const isShort = this.deed === 'recharge';
    // The missing part while short, 100 - 60 = 40, otherwise the whole sum that the level needs.
    const amount = isShort ? level.Recharge - paid : level.Recharge;
    this.lblAmount.text = lumo.Utils.ConvertNumberCommon(amount, next ? 2 : 0);
    this.imgBefore.source = isShort ? 'FActivity_Add_label7_png' : 'FActivity_Add_label6_png';
    this.imgAfter.source = isShort ? 'FActivity_Add_label3_png' : 'FActivity_Add_label5_png';
    this.lblBefore.text = text(isShort ? 'offers.stillToPay' : 'offers.giftNeeds');
    this.lblAfter.text = text(isShort ? 'offers.forNextGift' : 'offers.giftIsYours');
    this.btnGet.visible = true;
    this.btnGet.text = text({ claim: TEXT.claim, recharge: TEXT.recharge, none: TEXT.allTaken }[this.deed]);
    this.btnGet.changeCurrentState(this.deed === 'claim' ? 'Yellow' : 'Blue');
    this.btnGet.enabled = this.deed !== 'none';
    this.btnGet.gray = this.deed === 'none';
    this.showRewards(level);
  }

  private showRewards({ Reward, RechargeGiftPercent }: Row<'ActivityRecharge'>): void {
    this.rewards.removeChildren();
    this.grpHelp.visible = RechargeGiftPercent > 0;
    this.helpBox.visible = false;
    // The config value is in tenths of a percent point as shown: 50 appears as 5, both here and on
    // the bonus cell.
    this.lblHelp.text = rich(TEXT.bonusRule, RechargeGiftPercent / 10);
    if (RechargeGiftPercent > 0) this.addReward(BONUS, text(TEXT.bonus)).setChargeNum(RechargeGiftPercent / 10);
    for (const [key, what] of Object.entries(Reward)) {
      // Items hold a list of ids and numbers, and each gets its own cell. Other keys are kinds of
      // money looked up in ActivityRechargeConfig; a key unknown there is skipped without a cell.
      if (key === 'item') {
        for (const { id = 0, num = 0 } of Object.values(what as { id?: number; num?: number }[])) {
          this.addReward({ item_id: id, amount: num }, lumo.IconHelper.getItemName(id));
        }
      } else if (Object.hasOwn(ActivityRechargeConfig, key)) {
        const { item_id, lan } = ActivityRechargeConfig[key as keyof typeof ActivityRechargeConfig];
        this.addReward({ item_id, amount: what as number }, text(TEXT.money + lan));
      }
    }
    // They stand as large as the light has room for them.
    const { numChildren } = this.rewards;
    // One cell stands at 1.9. Two or three stay at the cap of 1.45, and from four on the row
    // shrinks to fit: 4.35 / 4 is about 1.09 and 4.35 / 5 is 0.87.
    this.rewards.scaleX = this.rewards.scaleY = numChildren > 1 ? Math.min(1.45, 4.35 / numChildren) : 1.9;
  }

  private addReward(what: { item_id: number; amount: number | string }, title: string) {
    const cell = this.rewards.addChild(new lumo.RewardItem());
    cell.initView(what);
    cell.Bg.source = 'GCommonEffect_ItemBack_png';
    cell.scaleX = cell.scaleY = 0.9;
    // Kept before setTitle and put back below, so the cell ends with the amount that initView
    // wrote.
    const amount = cell.reward_num.text;
    cell.setTitle(title, 0xffffff);
    cell.TitleName.strokeColor = 0x7a2c08;
    // Compares the object itself, so the bonus must be passed as the BONUS constant; a copy of it
    // would show its amount.
    cell.reward_num.visible = what !== BONUS;
    cell.reward_num.text = amount;
    return cell;
  }

  private toggleHelp(): void {
    const box = this.helpBox;
    box.visible = !box.visible;
    if (!box.visible) return;
    // Each opening starts again from invisible, as the last pop left the box fully shown. The wait
    // and the three steps take 50 + 100 + 100 + 80 = 330 milliseconds.
    Object.assign(box, { alpha: 0, scaleX: 1, scaleY: 1 });
    let pop = this.tween(box).wait(50);
    for (const [duration, look] of POP) pop = pop.to(look, duration);
  }

  private act(): void {
    if (this.deed === 'recharge') notify(lumo.MallCommand.MALL_RECHARGE);
    if (this.deed !== 'claim' || this.taken === null) return;
    // The server counts levels from one, so with 2 taken the claim names level 3. The count is not
    // raised here: taken changes only in askTaken, from the server's own list.
    const fields = { accumulate_level: this.taken + 1 };
    request(ConfigProto.GReqAccumulateGift, fields, { reads: () => this.askTaken() });
  }
}
