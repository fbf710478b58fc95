/*
 * Runs a short game in which taps on a ghost are counted until the clock runs out, and the count
 * is then sent off for a reward. `SetData` prepares the sprites and the display, the fight button
 * opens the game, and a tick each second leads to the request. Its answer or its failure ends in
 * `showResult`, whose panel has the button that closes the scene. Items and coins are held back
 * from `SetData` until closing.
 */
import type { EImageSprite } from '../../anim/images/EImageSprite.ts';
import { ImageEffect } from '../../anim/sprites/ImageEffect.ts';
import { ImageEffectType } from '../../anim/sprites/ImageEffectType.ts';
import { Config } from '../../core/tables/Config.ts';
import { rich, text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import { TouchEvent } from '../../engine/events.ts';
import { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { whenWhole } from '../../engine/resource/whenWhole.ts';
import { lumo } from '../../lumo.ts';
import { hold, letGo } from '../../net/holds.ts';
import type { GResExpelGhost } from '../../net/messages.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { ClaimScene } from '../claim/ClaimScene.ts';
import { getItemFlyPoints, type PrizeKind, PRIZES } from './prizeFlight.ts';

const TEXT = { escaped: 724607, driven: 724651, hits: 724652, item: 724653, silver: 724654, cash: 724655 };
const NO_ANSWER = 'visitors.noAnswer';
/**
 * Shared by the waiting and the hurt ghost, so that changing from one to the other does not move
 * it.
 */
const PLACE = { x: 150, y: 350, scale: 1.3, below: true };
/** The ghost can be hit on so much more than its picture, which is shown larger than it is. */
const REACH = 1.2;
/** Milliseconds of flight for each unit of the way. */
const SLOWNESS = 2;
/** Milliseconds that the clock waits for the ghost's picture. */
const LONGEST_WAIT = 10_000;

/** A ghost that the player drives out with a hammer, against the clock. */
export class HallowmasGhost extends ClaimScene {
  /** The tens and the units of the seconds left. */
  declare grp_sec: Group;
  declare grp_main: Group;
  declare label_hitTimes: Label;
  declare label_tip: Label;
  declare btn_fight: ComButton;
  declare grp_result: Group;
  declare label_event: Label;
  /** What the hits have brought: their number, things, silver, cash. */
  declare grp_reward: Group;
  declare btn_reward: ComButton;

  /**
   * Taps count while this is set: from the fight button until the result is shown.
   */
  private isBegin = false;
  /**
   * Set while the hammer swings, so one swing cannot count twice.
   */
  private isFighting = false;
  private hitTimes = 0;
  private time = 0;
  /**
   * Does nothing until the clock has started and put its own stop function here.
   */
  private stopClock = (): void => {};

  private waiting!: EImageSprite;
  private hurt!: EImageSprite;
  private hammer!: EImageSprite;

  constructor() {
    super({ skin: 'activity/HallowmasGhostSkin', taps: 'buttonsOnly' });
  }

  override SetData(): void {
    this.playMusic('HallowmasBg');
    // The prizes arrive when the scene is over, however long it waits for its turn.
    hold('items', 'coins');
    this.waiting = this.addSprite(ImageEffectType.Eff_GhostWait, this.grp_main, PLACE);
    this.hurt = this.addSprite(ImageEffectType.Eff_GhostHurt, this.grp_main, PLACE);
    this.hammer = this.addSprite(ImageEffectType.Eff_Hammer, this.grp_main);
    this.playAct(this.waiting);

    this.listen(this, TouchEvent.BEGIN, this.onClick);
    this.tap(this.btn_fight, this.clickFight);
    this.tap(this.btn_reward, () => this.onClose());
    // A missing or unreadable limit becomes 0, and the first tick then sends the request.
    this.time = Number(Config.SystemStr.Festival_Beat_Time_Limit?.Value) || 0;
    this.showTime();
    this.showHits();
  }

  override StartEffect(): void {
    super.StartEffect();
    // The celebration before this one may have let go of them.
    hold('items', 'coins');
  }

  private showTime(): void {
    // Relies on the skin's order: the tens first, then the units.
    const [tens, units] = this.grp_sec.children as Image[];
    // From 9 down the tens disappear, so the clock shows 9 and not 09.
    tens.visible = this.time > 9;
    // The remainder keeps this to one digit: 125 seconds would show as 25.
    tens.source = `FMall_Num_${Math.floor(this.time / 10) % 10}_png`;
    units.source = `FMall_Num_${this.time % 10}_png`;
  }

  private showHits(): void {
    this.label_hitTimes.text = String(this.hitTimes).padStart(2, '0');
  }

  private clickFight(): void {
    this.isBegin = true;
    this.grp_sec.visible = this.label_hitTimes.visible = true;
    this.btn_fight.visible = this.label_tip.visible = false;
    const begin = (): void => void (this.stopClock = this.every(1000, this.updateTime));
    // The seconds count from when there is a ghost to be hit.
    this.atEnd(whenWhole(() => this.waiting.width > 0, LONGEST_WAIT, begin));
  }

  /**
   * The tick that brings the time to 0 still shows it, and the request goes out on the next one. A
   * limit of 10 therefore takes eleven ticks.
   */
  private updateTime(): void {
    if (this.time > 0) {
      this.time--;
      return this.showTime();
    }
    // Stopped before the request, or another would go out a second later.
    this.stopClock();
    // A failure also leads to the result panel, without reward lines, because its button is the
    // player's way out.
    lumo.ActivityData.GReqExpelGhost(this.hitTimes).for(this, {
      answered: (answer) => this.setFinishState(answer),
      failed: () => this.showResult(text(NO_ANSWER)),
    });
  }

  // ── The hammer ──

  private onClick({ stageX, stageY }: TouchEvent): void {
    if (!this.isBegin || this.isFighting) return;
    // Into the coordinates of `grp_main`, where the ghost, the hammer and the prizes are placed.
    const { x, y } = this.grp_main.globalToLocal(stageX, stageY);
    // The waiting sprite is the measure even while the hurt one is showing. With a width of 200
    // the ghost can be hit from x 150 to 150 + 1.2 × 200 = 390.
    const ghost = this.waiting;
    const isHit =
      x >= ghost.x && x <= ghost.x + REACH * ghost.width && y >= ghost.y && y <= ghost.y + REACH * ghost.height;
    if (!isHit) return;

    this.hitTimes++;
    this.showHits();
    this.isFighting = true;
    lumo.Sound.loadSound('pain', true);
    lumo.Sound.loadSound('hammer', true);
    Object.assign(this.hammer, { x: x - this.hammer.width / 2, y: y - (REACH * this.hammer.height) / 2 });
    ImageEffect.runAction(this.hammer, () => (this.isFighting = false));
    // If the result has appeared meanwhile, the ghost must not go back to waiting.
    this.playAct(this.hurt, () => this.isBegin && this.playAct(this.waiting));
    this.popItemEffect(x, y - 30);
  }

  /**
   * Throws out one to three random prizes for show; what the player really gets comes with the
   * answer.
   */
  private popItemEffect(x: number, y: number): void {
    const pick = (count: number): number => Math.floor(Math.random() * count);
    for (let left = 1 + pick(3); left > 0; left--) this.createFlyAction(PRIZES[pick(PRIZES.length)], x, y);
  }

  /** It appears on the first leg of its way, and grows pale on the second half. */
  private createFlyAction({ source, size, scale }: PrizeKind, x: number, y: number): void {
    const way = getItemFlyPoints({ x, y }, this.width, this.height);
    const prize = this.grp_main.addChild(new Image());
    const look = {
      source,
      width: size,
      height: size,
      anchorX: size / 2,
      anchorY: size / 2,
      scaleX: scale,
      scaleY: scale,
    };
    // The first point of the way gives the start, and the prize is invisible there. It takes no
    // touches, so it cannot get in the way of the next blow.
    Object.assign(prize, look, way[0], { alpha: 0, touchEnabled: false });
    const flight = this.tween(prize);
    // `leg` counts from 0 while `to` is already the point after it, so `way[leg]` is where the leg
    // begins.
    way.slice(1).forEach((to, leg) => {
      const from = way[leg];
      const isLast = leg === way.length - 2;
      // On a way of 10 points the prize is at full strength up to leg 5, at 3 / 5 = 0.6 on leg 7,
      // and at 0 on leg 8, the last.
      const alpha = isLast ? 0 : leg === 0 ? 1 : Math.min(1, (way.length - leg) / (way.length / 2));
      const turn = isLast ? {} : { rotation: to.rotation };
      // The time follows the length of the leg, which keeps the speed even: 15 units take 30
      // milliseconds.
      flight.to({ x: to.x, y: to.y, alpha, ...turn }, SLOWNESS * Math.hypot(to.x - from.x, to.y - from.y));
    });
    // Without this, spent prizes would pile up unseen in the group.
    flight.call(() => prize.removeFromParent());
  }

  // ── The end ──

  private setFinishState({ rewards }: Pick<GResExpelGhost, 'rewards'>): void {
    // An amount that is missing counts as 0.
    const amount = (value: number | null | undefined): string => lumo.Utils.ConvertNumberCommon(Number(value ?? 0));
    const { items, money } = rewards ?? {};
    const thing = items?.at(0)?.number;
    // The order is that of the rows in `grp_reward`. An empty string keeps a row's place and hides
    // it, so a reward of cash alone fills the first and the fourth.
    const lines = [
      rich(TEXT.hits, this.hitTimes),
      thing ? rich(TEXT.item, thing) : '',
      money?.silver ? rich(TEXT.silver, amount(money.silver)) : '',
      money?.cash ? rich(TEXT.cash, amount(money.cash)) : '',
    ];
    this.showResult(text(this.hitTimes > 0 ? TEXT.driven : TEXT.escaped), lines);
  }

  private showResult(headline: string, lines: readonly string[] = []): void {
    this.isBegin = false;
    this.grp_sec.visible = this.label_hitTimes.visible = false;
    this.grp_result.visible = true;
    this.label_event.text = headline;
    for (const [place, line] of (this.grp_reward.children as Rich[]).entries()) {
      line.text = lines.at(place) ?? '';
      line.visible = line.text !== '';
    }
    // A ghost that was never hit goes on waiting; one that was is left in its hurt sprite, stopped
    // as soon as it starts.
    if (this.hitTimes === 0) return;
    this.playAct(this.hurt);
    ImageEffect.stopAction(this.hurt);
  }

  protected override beforeClose(): void {
    letGo('items', 'coins');
  }
}
