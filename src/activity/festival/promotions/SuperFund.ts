/*
 * Shows one fund at a time under a row of tabs, and lets the player buy it or sends him to
 * recharge first. The chosen type lives in SuperFundModule.DefaultStyle: a tab writes it and asks
 * for the details, and the refresh event that follows brings the type to show. refresh() finds
 * that fund and marks its tab, then showFund() fills the page and settles what the button does.
 * The page thus changes with the data, not with the tap.
 */
import { ActivityDot } from '../../../core/ActivityDot.ts';
import { ActivityTyps } from '../../../core/shared/activityTypes.ts';
import { notify, text } from '../../../core/words.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { GResSuperFoundation, GResSuperFoundationInfo } from '../../../net/messages.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../../ui/pieces/ListBox.tsx';
import type { Meter } from '../../../ui/pieces/Meter.tsx';
import { isCurrent } from '../../data/prices.ts';
import { FundActivityItem } from './FundActivityItem.ts';
import type { FundDay } from './SuperFundItem.ts';

const TEXT = { name: 716600, condition: 716611, price: 716612, buy: 716653, recharge: 716654, closed: 716655 };
const USED = 2;
const INKS = [0x31587f, 0x73317f, 0x841e19];

enum Action {
  ToChongzhi = 1,
  Buy = 2,
}

/** Funds that whoever has recharged enough can buy, and that pay a reward for each day. */
export class SuperFund extends BasePanel {
  declare grpFunds: Group;
  declare imgBg: Image;
  declare lblCondition: Label;
  declare lblPrice: Label;
  declare lblTime: Label;
  declare recharge: Meter;
  declare lblClosed: Label;
  declare btnAction: ComButton;
  declare days: ListBox<FundDay>;

  /** The one on show. */
  private fund: GResSuperFoundationInfo | null = null;
  /**
   * Set by showFund() together with the label of the button, so that act() does what the button
   * says.
   */
  private action = Action.Buy;

  constructor() {
    super();
    this.initApp('activity/SuperFund/SuperFundSkin');
  }

  override onCreate(): void {
    super.onCreate();
    lumo.DotUtils.sendActivityDot(ActivityDot.SuperFund, USED);
    this.lblClosed.text = text(TEXT.closed);
    this.tap(this.btnAction, this.act);
    this.hear(lumo.ActivityCommand.SuperFundRefresh, this.refresh);
    // The sale may end before the player's eyes.
    this.refreshOnChange(() => (lumo.SuperFundModule.SuperFundData?.buy_end_time ?? 0) > lumo.Utils.getServerTime());
    // Draws what is already known at once; the request after it brings the details up to date.
    this.refresh(lumo.SuperFundModule.DefaultStyle);
    this.askDetails();
  }

  /** The player may come back from recharging. */
  override onrefresh(): void {
    this.askDetails();
  }

  private askDetails(): void {
    lumo.ActivityData.getActivityDetailedInfo([ActivityTyps.SuperFund]);
  }

  private choose(type: number): void {
    // Nothing is redrawn yet: the former fund stays on show until the details arrive.
    lumo.SuperFundModule.DefaultStyle = type;
    this.askDetails();
  }

  /** A kind that is no longer offered gives way to the first. */
  private refresh(type: number | null): void {
    const all = lumo.SuperFundModule.SuperFundData;
    // Data may have its dates before it has a list. The panel is then left as it is, and the
    // refresh that brings a list does the work.
    if (!all?.list?.length) return;
    // The tabs are made once, from the first list that is not empty; later refreshes change only
    // which one is selected.
    if (this.grpFunds.numChildren === 0) this.addTabs(all.list);
    const fund = all.list.find((one) => one.type === type) ?? all.list[0];
    // Written back so that the fallback is remembered too. With funds 1 and 3 on offer and type 2
    // remembered, fund 1 is shown and kept.
    lumo.SuperFundModule.DefaultStyle = fund.type;
    for (const tab of this.grpFunds.children as FundActivityItem[]) tab.isSelected = tab.type === fund.type;
    this.showFund(fund, all);
  }

  private addTabs(funds: readonly GResSuperFoundationInfo[]): void {
    for (const { type } of funds) {
      const tab = this.grpFunds.addChild(new FundActivityItem());
      tab.show(type);
      this.tap(tab, () => this.choose(type));
    }
  }

  private showFund(fund: GResSuperFoundationInfo, { start_time, buy_end_time, recharge }: GResSuperFoundation): void {
    this.fund = fund;
    const { type, need_recharge, spend, is_bought, list } = fund;
    this.imgBg.source = `FActivity_SuperfundBg${type}_jpg`;
    this.lblCondition.text = text(TEXT.condition, need_recharge);
    this.lblPrice.text = text(TEXT.price, spend, text(TEXT.name + type));
    this.lblTime.text = lumo.Utils.dateSpan('MM.dd hh:mm', start_time, buy_end_time).join('-');
    // Types count from 1 and the inks from 0, so type 1 takes the first ink. A type without an ink
    // of its own takes the third.
    for (const label of [this.lblCondition, this.lblPrice, this.lblTime]) label.textColor = INKS[type - 1] ?? INKS[2];
    this.recharge.progress = [recharge, need_recharge];
    const inFull = (gold: number): string => lumo.Utils.ConvertNumberCommon(gold, 2, false);
    this.recharge.figure.text = `${inFull(recharge)} / ${inFull(need_recharge)}`;
    // Each day is copied with the type of its fund added, because a row needs both to claim its
    // reward.
    this.days.items = list.map((day) => ({ ...day, fund: type }));

    const now = lumo.Utils.getServerTime();
    // Both ends are excluded: in the very second of start_time or buy_end_time the fund is not on
    // sale.
    const isOnSale = start_time < now && now < buy_end_time;
    const isReached = recharge >= need_recharge;
    // For a fund not yet bought, either the closed notice or the button shows, never both; a
    // bought fund shows neither.
    this.lblClosed.visible = !is_bought && !isOnSale;
    this.btnAction.visible = !is_bought && isOnSale;
    // The price stands on the button only when a tap would buy. With 60 needed and 59 recharged
    // there is no price, and the button offers recharging instead.
    this.btnAction.price = isReached ? { icon: 'FCommon_Gold_png', amount: spend } : null;
    this.action = isReached ? Action.Buy : Action.ToChongzhi;
    this.btnAction.changeCurrentState(isReached ? 'SBlue' : 'Blue');
    this.btnAction.text = text(isReached ? TEXT.buy : TEXT.recharge);
  }

  /**
   * Buys the fund on show and not the one DefaultStyle names, since a tab may have been tapped
   * whose details are still on their way.
   */
  private act(): void {
    if (this.action === Action.ToChongzhi) notify(lumo.MallCommand.MALL_RECHARGE);
    else if (isCurrent(this.fund)) lumo.SuperFundModule.buy(this.fund);
  }
}
