/*
 * Computes and shows three figures: the addition in per mille, the traffic and the cost of the
 * waiting items. What stands on the block is gathered in start, through setInfo and one
 * addHightClassEffectValue call per item. updateInfo then totals standing and waiting items, rolls
 * the labels up from the figures in shown, and stores the new totals there. resetAdditionValue
 * brings shown back to start, so it goes before a fresh count.
 */
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import type { AnySkin } from '../../engine/skin/skin.ts';
import { Tween } from '../../engine/time/Tween.ts';
import { lumo } from '../../lumo.ts';
import { CComponent } from '../../ui/panel/CComponent.ts';
import { BuildingType } from '../../ui/sharedEnums.ts';
import { additionOf, maxAddition, neededBy, trafficOf } from './greenery.ts';
import { canPay } from './prices.ts';

interface Host {
  /** How many of that type stand on the block. */
  GetBuildingNum(type: number): number;
}

const COST_COLOUR = { payable: 0xe4feff, short: 0xfe0000 };
/** How far the figures roll in a second. */
const PACE = { addition: 200, traffic: 500 };

const sum = (numbers: readonly number[]): number => numbers.reduce((total, one) => total + one, 0);
/**
 * Rounds to a whole per mille first, which leaves at most one decimal: 123.4 becomes 123 and reads
 * 12.3%.
 */
const percent = (perMille: number): string => `${Math.round(perMille) / 10}%`;
const whole = (traffic: number): string => String(Math.round(traffic));

/** What the block's environment items bring, with those that wait, and what the waiting ones cost. */
export class ShopEnvAddItem extends CComponent {
  declare lblAddition: Label;
  declare imgMax: Image;
  declare grpTraffic: Group;
  declare lblTraffic: Label;
  declare imgCost: Image;
  declare lblCost: Label;

  /** What stands on the block; additions are per mille. */
  private readonly start = { addition: 0, traffic: 0 };
  /**
   * The totals last aimed at, which a label that is still rolling may not have reached yet.
   */
  private shown = { addition: 0, traffic: 0 };
  /**
   * Set by a reset, so that the next update writes the addition at once; the traffic still rolls.
   */
  private skipsNextRoll = false;

  protected override usualSkin(): AnySkin {
    return lumo.ShopEnvAddItemSkin;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const labels = [this.lblAddition, this.lblTraffic];
    this.atEnd(() => labels.forEach((label) => lumo.ActionManager.removeAction(label)));
  }

  setType(kind: BuildingType): void {
    const isHighClass = kind === BuildingType.HightClassEnvironment;
    const coin = isHighClass ? 'FCommon_Gold_png' : 'FCommon_Silver_png';
    this.grpTraffic.visible = isHighClass;
    this.imgCost.source = lumo.SceneData.inBcMap ? 'FActivity_BcConsumePoint_png' : coin;
  }

  /**
   * Changes start but not shown, which is why updateInfo compares the two before it rolls.
   */
  setInfo(shopType: number, host: Host): number {
    this.start.addition = this.capped(standingAddition(shopType, host));
    this.write(this.lblAddition, percent(this.start.addition));
    return this.start.addition;
  }

  /**
   * Adds to the running total at each call, so counting the same item twice doubles its traffic.
   */
  addHightClassEffectValue(type: number): void {
    this.shown.traffic = this.start.traffic += trafficOf(type);
    this.write(this.lblTraffic, whole(this.shown.traffic));
  }

  updateInfo(
    waiting: readonly { buildType: number }[],
    buildings: readonly { building_type: number }[],
    host: Host,
  ): number {
    const [queued, standing] = [waiting.map((one) => one.buildType), buildings.map((one) => one.building_type)];
    // A waiting item counts once for each standing building that needs it, and duplicates in the
    // queue all count. With two items standing and one waiting, at 20 each, a shop gains 40 + 20 =
    // 60 per mille, or 6%.
    const gain = (shopType: number): number =>
      standingAddition(shopType, host) +
      sum(queued.filter((type) => neededBy(shopType).includes(type)).map(additionOf));
    const addition = this.capped(sum(standing.map(gain)));
    const traffic = sum([...queued, ...standing].map(trafficOf));

    // The roll begins at the higher of the two known figures: with 0 shown, 120 in start and 150
    // as the new total, it runs from 120. When skipping, both ends are equal and the figure is
    // just written.
    const before = this.skipsNextRoll ? addition : Math.max(this.shown.addition, this.start.addition);
    this.roll(this.lblAddition, before, addition, PACE.addition, percent);
    this.roll(this.lblTraffic, this.shown.traffic, traffic, PACE.traffic, whole);
    this.skipsNextRoll = false;
    this.shown = { addition, traffic };
    return addition;
  }

  /** Back to what stands on the block, which with a value is that value from now on. */
  resetAdditionValue(value?: number): void {
    // One value replaces both figures, and 0 counts as a value. The cap is applied again so that
    // the maximum badge follows.
    const { start } = this;
    start.addition = this.capped(value ?? start.addition);
    start.traffic = value ?? start.traffic;
    // A copy, because start is changed in place and shown must not move with it.
    this.shown = { ...start };
    this.skipsNextRoll = true;
    this.write(this.lblAddition, percent(start.addition));
    this.write(this.lblTraffic, whole(start.traffic));
  }

  setBuildCost(money: number, amount: number): void {
    this.lblCost.text = lumo.Utils.ConvertNumberCommon(amount);
    // With nothing to pay, the colour stays as it was.
    if (amount) this.lblCost.textColor = canPay({ money, amount }) ? COST_COLOUR.payable : COST_COLOUR.short;
  }

  /**
   * Also switches the maximum badge, judging by the sum before it is cut, so every caller updates
   * both together.
   */
  private capped(addition: number): number {
    this.imgMax.visible = addition >= maxAddition();
    return Math.min(addition, maxAddition());
  }

  /** Ends whatever the label was doing. */
  private write(label: Label, text: string): void {
    // Swelling is a tween and rolling may be an action, so both are ended. The scale is put back
    // because a tween cut short would leave the label enlarged.
    Tween.removeTweens(label);
    lumo.ActionManager.removeAction(label);
    Object.assign(label, { text, scaleX: 1, scaleY: 1 });
  }

  /** A figure that rises swells, and then rolls; one that falls is just written. */
  private roll(label: Label, from: number, to: number, pace: number, format: (value: number) => string): void {
    // A rising figure stands at its old value while it swells. The roll lasts in proportion to the
    // gain: 30 per mille at a pace of 200 takes 0.15 seconds.
    this.write(label, format(Math.min(from, to)));
    if (to <= from) return;
    this.tween(label)
      .to({ scaleX: 1.6, scaleY: 1.6 }, 100)
      .to({ scaleX: 1, scaleY: 1 }, 100)
      .call(() => lumo.UIAnimUtil.DoMoneyValue(label, from, to, (to - from) / pace, format));
  }
}

function standingAddition(shopType: number, host: Host): number {
  return sum(neededBy(shopType).map((type) => host.GetBuildingNum(type) * additionOf(type)));
}
