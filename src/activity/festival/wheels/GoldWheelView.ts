import { ImageEffect } from '../../../anim/sprites/ImageEffect.ts';
import { ImageEffectType } from '../../../anim/sprites/ImageEffectType.ts';
import { MoneyEvent } from '../../../core/MoneyEvent.ts';
import { ActivityTyps } from '../../../core/shared/activityTypes.ts';
import { text } from '../../../core/words.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Box } from '../../../engine/kit/Box.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { Ease } from '../../../engine/time/Tween.ts';
import { lumo } from '../../../lumo.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import type { Countdown } from '../../../ui/pieces/Countdown.ts';
import { isCurrent } from '../../data/prices.ts';
import { Draw } from './Draw.ts';
import { GoldWheelItemState, type GoldWheelItem } from './GoldWheelItem.ts';

const TEXT = { left: 745602, next: 745603, noneLeft: 745604 };
const FULL_TURN = 360;
/** Where the coin is dropped, and where the slit has swallowed it. */
const COIN = { from: 560, to: 700, falls: 375, height: 60, sinksAfter: 200, sinks: 162 };
const TURNS = [3, 6] as const;
/** Each prize that is won makes the rest quicker to run round. */
const TURNS_FOR_EACH_WON = 0.6;
const RUNS = [3000, 5000] as const;
const PRIZE_SHOWS = 2000;

const BOARD = { left: 40, width: 610, middle: 380, row: 110, slot: 98, gap: 10 };

/** So many slots round the board, clockwise from the upper left: one at each side, the others above and below. */
function ringOf(count: number): { places: { x: number; y: number }[]; size: number } {
  const { left, width, middle, row, slot, gap } = BOARD;
  const above = Math.ceil(Math.max(0, count - 2) / 2);
  const pitch = width / Math.max(2, above);
  const line = (slots: number, y: number) =>
    Array.from({ length: slots }, (_, n) => ({ x: left + width / 2 + (n - (slots - 1) / 2) * pitch, y }));
  const [west, east] = [left + pitch / 2, left + width - pitch / 2];
  const below = line(Math.max(0, count - 2 - above), middle + row).toReversed();
  const places = [...line(above, middle - row), { x: east, y: middle }, ...below, { x: west, y: middle }];
  return { places: places.slice(0, count), size: Math.min(slot, pitch - gap) };
}

/** A light runs round the prizes that are left, at a price that rises with each spin. */
export class GoldWheelView extends BasePanel {
  declare lbl_time: Countdown;
  declare lbl_coin: Label;
  declare btn_start: ComButton;
  declare group_coin: Group;
  declare img_coin: Image;
  declare rect_mask: Box;
  declare group_items: Group;

  private readonly draw = new Draw(this);

  constructor(viewData?: unknown) {
    super(viewData);
    this.initApp('activity/GoldWheel/GoldWheelSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.img_coin.mask = this.rect_mask;
    this.lbl_time.wording = `${text(TEXT.left)}%s`;
    this.lbl_time.format = (seconds) => lumo.Utils.diffTimeFormat(text('wheels.daysLeft'), seconds);
    this.lbl_time.until = lumo.LanternAndLoverData.getFestivalDataByType(ActivityTyps.GoldWheel)?.end_time ?? null;
    this.tap(this.btn_start, this.spin);
    for (const slot of this.slots) this.tap(slot, () => slot.explain());
    const lights = this.addSprite(ImageEffectType.Eff_GoldWheelLight, this, { x: 16, y: 198 });
    lights.touchEnabled = false;
    ImageEffect.runAction(lights);
    this.hear(lumo.ActivityCommand.GoldWheelView_Refresh, this.showRecord);
    this.showRecord();
    lumo.ActivityData.getActivityDetailedInfo([ActivityTyps.GoldWheel]);
  }

  /** Missing until the details have come. */
  private get record() {
    return lumo.LanternAndLoverData.getOtherDataByType(ActivityTyps.GoldWheel);
  }

  private get slots(): readonly GoldWheelItem[] {
    return this.group_items.children as GoldWheelItem[];
  }

  /** Those whose prizes can still be won, in the order of the slots. */
  private get remaining(): GoldWheelItem[] {
    return this.slots.filter((_, place) => this.record?.item.at(place)?.is_reward === 0);
  }

  /** Of the next spin; none when all are made. */
  get gold_cost(): number | undefined {
    return this.record?.spend_gold.at(this.record.times);
  }

  private showRecord(): void {
    const { record, gold_cost } = this;
    this.btn_start.enabled = !this.draw.isBusy && isCurrent(record);
    // A record that comes while the light runs would give the prize away; it is shown at the end.
    if (this.draw.isBusy) return;
    if (record) this.makeRoom(record.item.length);
    for (const [place, slot] of this.slots.entries()) {
      const prize = record?.item.at(place);
      slot.visible = prize !== undefined;
      if (prize) slot.show(prize);
    }
    const noneLeft = record && gold_cost === undefined ? text(TEXT.noneLeft) : null;
    this.btn_start.whyNot = noneLeft;
    this.lbl_coin.text =
      gold_cost === undefined ? (noneLeft ?? '') : text(TEXT.next, lumo.Utils.ConvertNumberCommon(gold_cost));
  }

  private makeRoom(count: number): void {
    while (this.slots.length < count) {
      const slot = this.group_items.addChild(new lumo.GoldWheelItem());
      this.tap(slot, () => slot.explain());
    }
    const { places, size } = ringOf(count);
    for (const [n, { x, y }] of places.entries()) {
      const slot = this.slots[n];
      slot.scaleX = slot.scaleY = size / slot.width;
      Object.assign(slot, { x: x - size / 2, y: y - size / 2 });
    }
  }

  private spin(): void {
    const { record, gold_cost } = this;
    if (!record || gold_cost === undefined) return;
    // The next record may come before the answer, and counts this prize among those that are won.
    const slots = this.remaining;
    const isLast = record.times >= record.spend_gold.length - 1;
    this.draw.start({
      gold: gold_cost,
      reason: MoneyEvent.GoldWheel,
      ask: () => {
        this.btn_start.enabled = false;
        return lumo.WheelData.GReqGoldWheelReward();
      },
      show: ({ index }) => {
        const won = slots.findIndex((slot) => slot.index === index);
        this.dropCoin(() => (isLast ? this.draw.end() : this.runLight(slots, Math.max(0, won))));
      },
      free: () => this.showRecord(),
    });
  }

  private dropCoin(then: () => void): void {
    this.group_coin.y = COIN.from;
    this.rect_mask.height = COIN.height;
    this.group_coin.visible = true;
    this.tween(this.rect_mask).wait(COIN.sinksAfter).to({ height: 0 }, COIN.sinks);
    this.tween(this.group_coin).to({ y: COIN.to }, COIN.falls).set({ visible: false }).call(then);
  }

  /** Once round the prizes that are left for each full turn, and on to the one that is won. */
  private runLight(slots: readonly GoldWheelItem[], target: number): void {
    const { GetRandomNum } = lumo.Utils;
    const degree = Math.floor(FULL_TURN / slots.length);
    const won = (this.record?.item.length ?? 0) - slots.length;
    const turns = GetRandomNum(...TURNS) + Math.round(TURNS_FOR_EACH_WON * won);
    const light = { degrees: 0 };
    const onChange = (): void => {
      const lit = Math.floor((light.degrees % FULL_TURN) / degree);
      for (const [place, slot] of slots.entries()) {
        slot.state = place === lit ? GoldWheelItemState.Light : GoldWheelItemState.Normal;
      }
    };
    this.tween(light, { onChange })
      .to({ degrees: FULL_TURN * turns + degree * target }, GetRandomNum(...RUNS), Ease.sineOut)
      .wait(PRIZE_SHOWS)
      .call(() => this.draw.end());
  }
}
