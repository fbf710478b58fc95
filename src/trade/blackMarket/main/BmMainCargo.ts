/*
 * Shows a voyage record as a load, a list of finds and a button that collects the reward. Data
 * comes in through setDatas, which sets the button, shows or hides the parts of the hold and fills
 * the list. The load depends on the leg: goods with their expected takings on the way out, coins
 * otherwise. A tap on the button goes by the current state in BlackMarketData, not by the record
 * last drawn.
 */
import { figure, text } from '../../../core/words.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../../ui/pieces/ListBox.tsx';
import { BlackMarketData, type MainRecord } from '../BlackMarketData.ts';
import { BlackMarketModel } from '../BlackMarketModel.ts';
import { cargoName } from '../cargo/missions.ts';
import { VoyageLeg } from '../voyage.ts';
import type { RewardLine } from './BmRewardItem.ts';

const TEXT = {
  aboard: 690113,
  expected: 690114,
  collectedAlready: 690118,
  collected: 690122,
  coins: 690123,
  takings: 690124,
  tonnes: 690421,
  collect: 721019,
};

/**
 * The finds are listed in this order. Each kind must be a key of reward.money, and what remains
 * besides kind and name is handed to the row as its look.
 */
const MONEYS = [
  { kind: 'cash', name: 710011, source: 'FBank_CaskIcon_png', scale: 0.5 },
  { kind: 'silver', name: 710012, source: 'FBank_SilverIcon_png', scale: 0.5 },
  { kind: 'gold', name: 710013, source: 'Gold_png' },
  { kind: 'binding_gold', name: 710014, source: 'FBlackMarket_BundingGold_png' },
  { kind: 'personal_cash', name: 710015, source: 'FBlackMarket_Persional_png' },
] as const;

/** The hold, and the finds below it. */
const LEAST_HEIGHT = 440;

/** The main view's second tab: what the boat carries, what it has found, and the button that collects both. */
export class BmMainCargo extends BasePanel {
  declare img_item: Image;
  declare img_bg: Image;
  declare imgEmptyHold: Image;
  declare label_name: Label;
  declare label_num: Label;
  declare label_reward: Label;
  declare label_topTip: Label;
  declare label_bottomTip: Label;
  declare list_reward: ListBox<RewardLine>;
  declare btn_cargo: ComButton;

  /** All of it, which scrolls where the screen is low. */
  declare whole: Group;

  constructor() {
    super();
    this.initApp('BlackMarket/BmMainCargoSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.tap(this.btn_cargo, this.takeReward);
  }

  protected override applyBox(width: number, height: number): void {
    // A box 380 high still gives 440, and one of 600 gives 600. The height is set before the base
    // class applies the box.
    this.whole.height = Math.max(height, LEAST_HEIGHT);
    super.applyBox(width, height);
  }

  setDatas(record: MainRecord): void {
    const hasCargo = record.capacity > 0;
    this.showButton(Boolean(record.haved_reward));
    for (const part of [this.img_item, this.img_bg, this.label_name, this.label_num, this.label_reward]) {
      part.visible = hasCargo;
    }
    // With an empty hold the button still shows while a reward waits, so that it can be collected.
    this.btn_cargo.visible = hasCargo || BlackMarketData.rewardWaits();
    this.label_topTip.visible = this.imgEmptyHold.visible = !hasCargo;
    // Must come after the loop above, which shows label_reward: showLoad hides it again when the
    // hold has coins.
    if (hasCargo) this.showLoad(record);
    this.list_reward.items = hasCargo ? linesOf(record.reward) : [];
  }

  private showLoad({ trade_status, goods_id, capacity, black_money }: MainRecord): void {
    const [load, coins] = [capacity, black_money].map(figure);
    const isOutward = trade_status === VoyageLeg.Out;
    this.img_item.source = isOutward ? lumo.IconHelper.getTradeGoodsIcon(goods_id) : 'FBlackMarket_BigGold_png';
    this.label_name.text = isOutward ? cargoName(goods_id) : text(TEXT.coins);
    this.label_num.text = isOutward ? text(TEXT.aboard) + load + text(TEXT.tonnes) : text(TEXT.takings) + coins;
    this.label_reward.text = isOutward ? text(TEXT.expected, coins) : '';
    this.label_reward.visible = isOutward;
  }

  private showButton(isCollected: boolean): void {
    const hasEnded = BlackMarketData.isEnd();
    // A reward counts as collected in words only once the voyage has ended; before that the button
    // keeps its usual text, in gray.
    this.btn_cargo.text = text(isCollected && hasEnded ? TEXT.collected : TEXT.collect);
    this.btn_cargo.gray = isCollected || !hasEnded;
    // The red point appears exactly when the voyage has ended and the reward has not been
    // collected.
    this.btn_cargo.showRedPoint(!this.btn_cargo.gray);
  }

  private takeReward(): void {
    // Checked before the voyage's end, so a reward already taken gets its own message even at sea.
    if (BlackMarketData.mainData.haved_reward) return lumo.MessageTip.AddMessageInfo2Tag(TEXT.collectedAlready);
    if (!BlackMarketData.isEnd()) return lumo.MessageTip.AddMessageInfo2Tag('refused.smugglerAtSea');
    // Shown as collected before the answer comes; a failure puts the button back so the player can
    // try again.
    this.showButton(true);
    BlackMarketModel.GReqBtTradeReward().for(this, { failed: () => this.showButton(false) });
  }
}

function linesOf(reward: MainRecord['reward']): RewardLine[] {
  if (!reward) return [];
  const { IconHelper, Utils } = lumo;
  const cars = reward.cars.map(({ car_id }) => ({
    source: IconHelper.getCarIcon(car_id),
    desc: IconHelper.getCarName(car_id),
  }));
  const moneys = MONEYS.flatMap(({ kind, name, ...look }) => {
    const amount = reward.money?.[kind];
    // A kind with no amount, or 0, gets no line at all.
    return amount ? [{ ...look, desc: text('blackMarket.amount', Utils.ConvertNumberCommon(amount), text(name)) }] : [];
  });
  const items = reward.items.map(({ item_id }) => ({
    source: IconHelper.getItemIcon(item_id),
    desc: IconHelper.getItemName(item_id),
  }));
  // Cars come first, then moneys, then items; cars and items are named without a number.
  return [...cars, ...moneys, ...items];
}
