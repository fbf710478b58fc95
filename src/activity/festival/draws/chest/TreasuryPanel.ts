/*
 * Offers three sizes of draw from the treasury's chest and plays the one that is tapped. onrefresh
 * writes prices and counts from the shared record, and start hands the draw to a Draw, which is
 * given the request to send and the show to put on. From there jump, turnKey, openLid and
 * showPrizes follow one another: the last key frame of one starts the next and hands the rewards
 * on. closeChest undoes what these steps changed, so that the next draw begins from a shut chest.
 */
import type { EImageSprite } from '../../../../anim/images/EImageSprite.ts';
import { ImageEffect } from '../../../../anim/sprites/ImageEffect.ts';
import { ImageEffectType } from '../../../../anim/sprites/ImageEffectType.ts';
import { ActivityDot } from '../../../../core/ActivityDot.ts';
import { MoneyEvent } from '../../../../core/MoneyEvent.ts';
import { ActivityTyps } from '../../../../core/shared/activityTypes.ts';
import { notify, rich, text } from '../../../../core/words.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Image } from '../../../../engine/kit/Image.ts';
import type { Label } from '../../../../engine/kit/Label.ts';
import type { RandomPrize } from '../../../../items/prizes/RandomItemRender.ts';
import { lumo } from '../../../../lumo.ts';
import type { GResRewards } from '../../../../net/messages.ts';
import { BasePanel } from '../../../../ui/panel/BasePanel.ts';
import type { Rich } from '../../../../ui/pieces/Rich.ts';
import { isCurrent } from '../../../data/prices.ts';
import { Draw } from '../../wheels/Draw.ts';
import { wheelDates } from '../../wheels/WheelPanel.ts';
import { type KeyFrame, playKeyFrames } from './keyFrames.ts';

const TEXT = { coins: 716505, draws: 716506, free: 716507 };
const PICTURE = {
  closed: 'Treasury_CloseBox_png',
  open: 'Treasury_OpenBox_png',
  key: 'Treasury_keyAll_png',
  keyInLock: 'Treasury_keyHrlf_png',
};
const USED = 2;
/**
 * The item that prizesIn moves to the head of the list.
 */
const JACKPOT = 9087;
/**
 * How long the open chest stays in view before the draw ends and its prizes are listed.
 */
const PRIZES_AFTER = 3000;
/** The chest jumps about its middle, and bounces on its foot. */
const MIDDLE = { anchorY: 147, y: 405 };
/**
 * The anchor and y change together so that the chest hardly shifts: its top is at 405 - 147 = 258
 * about the middle and at 550 - 294 = 256 on the foot.
 */
const FOOT = { anchorY: 294, y: 550 };

/** A key opens a chest, for gold or, once a day, for nothing. */
export class TreasuryPanel extends BasePanel {
  declare m_lblOpenTime: Label;
  declare m_gpOneTimes: Group;
  declare m_gpFiveTimes: Group;
  declare m_gpTenTimes: Group;
  declare m_lblOne: Label;
  declare m_lblFive: Label;
  declare m_lblTen: Label;
  declare m_lblOneInfo1: Rich;
  declare m_lblFiveInfo1: Rich;
  declare m_lblTenInfo1: Rich;
  declare m_lblOneInfo2: Rich;
  declare m_lblFiveInfo2: Rich;
  declare m_lblTenInfo2: Rich;
  declare m_imgOneGold: Image;
  declare m_gpPreview: Group;
  declare m_gpRecord: Group;
  declare m_gpBoxEff: Group;
  declare m_imgBox: Image;
  declare m_imgKey: Image;

  private readonly draw = new Draw(this);
  private light!: EImageSprite;

  constructor(viewData?: unknown) {
    super(viewData);
    this.initApp('activity/Treasury/TreasuryPanelSkin');
  }

  override onCreate(): void {
    super.onCreate();
    const { ActivityCommand, DotUtils } = lumo;
    // The place of a group, 0 to 2, is also the place of its option in the record's times, so this
    // order must match the one in onrefresh.
    for (const [place, group] of [this.m_gpOneTimes, this.m_gpFiveTimes, this.m_gpTenTimes].entries()) {
      this.tap(group, () => this.start(place), { spring: true });
    }
    this.tap(this.m_gpPreview, this.openPreview, { spring: true });
    this.tap(this.m_gpRecord, () => notify(ActivityCommand.Open_TreasuryRecordPanel), { spring: true });
    this.light = this.addSprite(ImageEffectType.Eff_Treasury, this.m_gpBoxEff, { x: -150, y: -120, scale: 2 });
    this.hear(ActivityCommand.onrefreshTreasuryData, () => this.onrefresh());
    DotUtils.sendActivityDot(ActivityDot.Treasury, USED);
    // This hides the light, so the sprite must have been made by now.
    this.closeChest();
    // Shows what is already known; the details asked for next may replace it.
    this.onrefresh();
    lumo.ActivityData.getActivityDetailedInfo([ActivityTyps.Treasury]);
  }

  /** Missing until the details have come. */
  private get record() {
    return lumo.TreasuryData.record;
  }

  override onrefresh(): void {
    const { record } = this;
    this.m_lblOpenTime.text = record ? wheelDates(record) : '';
    const { Treasure_A_Laffey_Num: one, Treasure_B_Laffey_Num: five, Treasure_C_Laffey_Num: ten } = lumo.Config.System;
    const options = [
      [this.m_lblOne, this.m_lblOneInfo1, this.m_lblOneInfo2, one],
      [this.m_lblFive, this.m_lblFiveInfo1, this.m_lblFiveInfo2, five],
      [this.m_lblTen, this.m_lblTenInfo1, this.m_lblTenInfo2, ten],
    ] as const;
    // The coins come from the configuration and are shown even without a record. The number of
    // draws needs a record, and the price one that is also current; otherwise they stay empty.
    for (const [place, [price, coins, draws, { Value }]] of options.entries()) {
      const option = record?.times.at(place);
      price.text = option && isCurrent(record) ? String(option.gold) : '';
      coins.text = rich(TEXT.coins, Number(Value));
      draws.text = option ? rich(TEXT.draws, option.num) : '';
    }
    const free = isCurrent(record) ? record.free_times : 0;
    // Must follow the loop, which has just written the gold price into the same label. With one
    // free draw the label tells of it and the gold picture goes; once it is used, the price and
    // picture return.
    if (free > 0) this.m_lblOne.text = text(TEXT.free, free);
    this.m_imgOneGold.visible = free <= 0;
  }

  private openPreview(): void {
    if (!this.record) return;
    const { car_list, item_list, money_list } = this.record;
    notify(lumo.ActivityCommand.Open_TreasuryPreviewPanel, [...car_list, ...item_list, ...money_list]);
  }

  private start(place: number): void {
    const { record } = this;
    // A record that is missing or not current, or that lacks this option, ends the tap here
    // without a request.
    const option = isCurrent(record) && record.times.at(place);
    if (!option) return;
    // Free draws apply to the single draw alone; the larger ones cost gold even while one is left.
    const isFree = place === 0 && record.free_times > 0;
    this.draw.start({
      gold: isFree ? 0 : option.gold,
      reason: MoneyEvent.CoinLuckyRoller,
      // The server is told the number of draws in the option, not its place on the page.
      ask: () => lumo.TreasuryData.GetTreasureReward(option.num),
      show: ({ rewards }) => this.jump(rewards),
      free: () => {
        this.closeChest();
        this.onrefresh();
      },
    });
  }

  // ── The chest jumps, the key turns, the lid flies open ──

  private play(object: Group | Image, frames: readonly KeyFrame[]): void {
    playKeyFrames(object, (target) => this.tween(target), frames);
  }

  /**
   * Resets the anchor too, since openLid leaves the chest standing on its foot, and a jump may
   * have been broken off with the chest squashed or tilted.
   */
  private closeChest(): void {
    Object.assign(this.m_gpBoxEff, MIDDLE, { scaleX: 1, scaleY: 1, rotation: 0 });
    this.m_imgBox.source = PICTURE.closed;
    this.m_imgKey.alpha = 0;
    this.light.visible = false;
  }

  private jump(rewards: GResRewards | null): void {
    // The chest is put in its place first because the frames give offsets from it: the last one is
    // 0, 0 although the chest stands at y 405.
    Object.assign(this.m_gpBoxEff, MIDDLE);
    this.play(this.m_gpBoxEff, [
      { frame: 0, x: 1, y: -147 },
      { frame: 4, x: -6, y: 28, scaleY: 0.749, rotation: -3.7 },
      { frame: 8, x: 11, y: -8, scaleY: 1.03, rotation: 5.5 },
      { frame: 12, x: -4, y: 0, rotation: -2 },
      { frame: 14, x: 0, y: 0, reached: () => this.turnKey(rewards) },
    ]);
  }

  /**
   * The key flies in, turns in the lock and flies back out, and then the lid opens. Its turning is
   * drawn by squeezing scaleY, as from 1.135 down to 0.049. Frame 3 is listed twice: the first
   * entry swaps in the picture of the key in the lock, the second shifts it from 110 to 107 at
   * that same moment.
   */
  private turnKey(rewards: GResRewards | null): void {
    const key = this.m_imgKey;
    // Remembered before the frames move the key, and given back at the end, so that a later draw
    // starts from the same spot.
    const [x, y] = [key.x, key.y];
    key.source = PICTURE.key;
    key.alpha = 1;
    this.play(key, [
      { frame: 0, x: -51, y: 3, rotation: 9.2 },
      { frame: 3, x: 110, y: -5, reached: () => (key.source = PICTURE.keyInLock) },
      { frame: 3, x: 107, y: -5 },
      { frame: 4, x: 108, y: -11, scaleY: 0.202, rotation: 5.8 },
      { frame: 8, x: 107, y: -9, scaleY: 1.135, rotation: 15.4 },
      { frame: 11, x: 109, y: -13, scaleY: 0.049 },
      { frame: 14, x: 107, y: -6, scaleY: 0.908, rotation: 9.2 },
      { frame: 17, x: 107, y: -6, reached: () => (key.source = PICTURE.key) },
      { frame: 18, x: 110, y: -5, scaleY: 1 },
      { frame: 21, x: 66, y: -3, rotation: 9.1 },
      {
        frame: 24,
        x: 0,
        y: 0,
        rotation: 9.2,
        // The key is hidden and back in place before the lid opens.
        reached: () => {
          Object.assign(key, { x, y, alpha: 0 });
          this.openLid(rewards);
        },
      },
    ]);
  }

  /**
   * The bounce squashes the chest to 0.736 of its height and stretches it to 1.21. Anchored on its
   * foot, it does this from the ground up and not about its middle.
   */
  private openLid(rewards: GResRewards | null): void {
    this.m_imgBox.source = PICTURE.open;
    this.light.visible = true;
    ImageEffect.runAction(this.light);
    Object.assign(this.m_gpBoxEff, FOOT);
    this.play(this.m_gpBoxEff, [
      { frame: 0, x: 0, y: 36, scaleY: 0.736 },
      { frame: 4, x: 0, y: -34, scaleY: 1.21 },
      { frame: 8, x: -1, y: 16, scaleY: 0.864, rotation: -0.1 },
      { frame: 12, x: 2, y: -1, rotation: 1 },
      { frame: 16, x: -2, y: 0, rotation: -0.7 },
      { frame: 20, x: 0, y: 0, reached: () => this.showPrizes(rewards) },
    ]);
  }

  private showPrizes(rewards: GResRewards | null): void {
    this.draw.giveLast(() => this.draw.release());
    // Null rewards give an empty list here.
    this.after(PRIZES_AFTER, () => this.draw.end(prizesIn(rewards)));
  }
}

/** Cars, then items; a jackpot leads. Money needs no list. */
export function prizesIn(rewards: GResRewards | null): RandomPrize[] {
  const prizes: RandomPrize[] = [...(rewards?.cars ?? []), ...(rewards?.items ?? [])];
  // The place is 0 when the jackpot already leads and -1 when there is none; both leave the list
  // as it is. With car 5 and items 1, 9087 and 2 the place is 2, and the list becomes 9087, 5, 1,
  // 2. Filtering by place and not by item keeps a second jackpot.
  const jackpot = prizes.findIndex(({ item_id }) => item_id === JACKPOT);
  return jackpot > 0 ? [prizes[jackpot], ...prizes.filter((_, place) => place !== jackpot)] : prizes;
}
