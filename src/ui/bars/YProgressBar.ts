import type { EImageSprite } from '../../anim/images/EImageSprite.ts';
import type { NumberRollAction } from '../../anim/actions/NumberRollAction.ts';
import { Box } from '../../engine/kit/Box.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import type { NineGrid } from '../../engine/resource/format.ts';
import type { AnySkin } from '../../engine/skin/skin.ts';
import { Tween } from '../../engine/time/Tween.ts';
import { lumo } from '../../lumo.ts';
import { CComponent2 } from '../panel/CComponent.ts';

/** Seconds that a count takes, however far it goes. */
const COUNT = 1;

/**
 * A value out of a maximum, which can count up before the player's eyes. When the maximum has changed, a level was
 * reached: the bar fills up to the old one first, then starts anew.
 */
export class YProgressBar extends CComponent2 {
  static readonly STY_GREEN = 1;
  static readonly STY_YELLOW = 2;
  static readonly STY_RED = 3;

  declare img_Thumb: Image;
  /** Shows how far an amount to be added would reach. */
  declare img_ThumbPre: Image;
  /** A light that sweeps over that preview. */
  declare img_ThumbMask: Image;
  declare lb_Value: Label;
  declare lb_Text: Label;

  maxValue = 0;
  /** Differs from the maximum while the count still has to reach the end of the level before. */
  old_Max = -1;
  nowValue = 0;
  newValue = 0;
  prefixValue = 0;
  unit = '';
  img_ThumbMinWidth = 15;
  thumbPadding = 0;
  hasEffect = false;
  isPlayEff = false;
  effect: EImageSprite | null = null;
  readonly styleRect: NineGrid = [13, 11, 2, 3];

  private showsAction = false;
  /** The count that runs. */
  private rollAction: NumberRollAction | null = null;
  /** What the running count has added so far. */
  private counted = 0;

  protected override usualSkin(): AnySkin {
    return lumo.YProgressBarSkin;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.img_ThumbMask.visible = this.showsAction;
    const window = this.addChild(new Box(0xffffff));
    window.left = window.right = window.top = window.bottom = 0;
    this.img_ThumbMask.mask = window;
    this.img_ThumbPre.width = 0;
  }

  // ── Value ──────────────────────────────────────────────────────────────────────────────────────────────────────

  initView(value: number, maximum: number, unit = '', resetPreview = true): void {
    this.takePadding();
    this.stopCount();
    this.old_Max = this.maxValue;
    this.maxValue = maximum;
    this.unit = unit;
    this.value = value;
    if (resetPreview) this.prefix = 0;
  }

  private takePadding(): void {
    if (!this.thumbPadding) this.thumbPadding = Math.max(0, this.img_Thumb.left ?? 0);
  }

  get thumbMaxWidth(): number {
    return this.width - 2 * this.thumbPadding;
  }

  get value(): number {
    return this.nowValue;
  }

  set value(value: number) {
    this.validateProperties();
    this.stopCount();
    this.newValue = value;
    if (this.showsAction) this.count((this.reachesLevel ? this.old_Max : value) - this.nowValue);
    else this.draw(value);
    if (this.hasEffect && value > 0) this.addEffect();
  }

  /** Views switch it on once their first value stands, so that only changes are played. */
  set isShowAction(shows: boolean) {
    this.showsAction = shows;
    this.img_ThumbMask.visible = shows;
  }

  get maximum(): number {
    return this.maxValue;
  }

  set maximum(maximum: number) {
    this.maxValue = maximum;
  }

  /** Another name for the maximum; bars begin at 0. */
  get minimum(): number {
    return this.maxValue;
  }

  set minimum(maximum: number) {
    this.maxValue = maximum;
  }

  get nowPercent(): number {
    return this.nowValue / this.maxValue;
  }

  resetAction(): void {
    this.stopCount();
    this.newValue = 0;
    this.nowValue = 0;
    this.img_Thumb.width = 0;
    this.img_ThumbMask.x = 0;
  }

  private draw(value: number): void {
    this.nowValue = value;
    const width = this.fillWidth(value, this.maxValue);
    this.img_Thumb.width = width ? Math.max(this.img_ThumbMinWidth, width) : 0;
    this.showNumbers(value, this.maxValue);
  }

  private fillWidth(value: number, maximum: number): number {
    return maximum > 0 ? Math.max(0, Math.min(1, value / maximum)) * this.thumbMaxWidth : 0;
  }

  private showNumbers(value: number, maximum: number): void {
    this.lb_Value.text = `${value}${this.unit}/${maximum}${this.unit}`;
  }

  // ── Counting ───────────────────────────────────────────────────────────────────────────────────────────────────

  private get reachesLevel(): boolean {
    return this.old_Max !== 0 && this.old_Max !== this.maxValue;
  }

  private count(amount: number): void {
    this.rollAction = new lumo.NumberRollAction();
    this.rollAction.roll(amount, COUNT, this.onCount, this);
  }

  private onCount(counted: number): void {
    this.counted = counted;
    const maximum = this.reachesLevel ? this.old_Max : this.maxValue;
    this.img_Thumb.width = this.fillWidth(this.nowValue + counted, maximum);
    this.showNumbers(this.nowValue + counted, maximum);
    if (this.isPlayEff) this.addEffect();
    if (this.rollAction!.isLife) return;
    const levelReached = this.reachesLevel;
    this.stopCount();
    if (levelReached) this.count(this.newValue);
  }

  /** The next count goes on from what this one has reached, or from 0 where it was about to end a level. */
  private stopCount(): void {
    if (!this.rollAction) return;
    this.rollAction.onDestroy();
    this.rollAction = null;
    this.nowValue = this.reachesLevel ? 0 : this.nowValue + this.counted;
    this.old_Max = this.maxValue;
    this.counted = 0;
  }

  // ── Preview ────────────────────────────────────────────────────────────────────────────────────────────────────

  /** Shows where the whole value would be. */
  set prefix(value: number) {
    this.showPreview(value - this.newValue, value);
  }

  /** Shows how far so much more would reach. */
  set addPrefix(amount: number) {
    this.showPreview(amount, this.newValue + amount);
  }

  get prefixIsFull(): boolean {
    return this.prefixValue + this.nowValue >= this.maxValue;
  }

  private showPreview(amount: number, value: number): void {
    this.prefixValue = amount;
    this.img_ThumbPre.width = this.maxValue > 0 ? Math.max(0, Math.min(1, value / this.maxValue)) * this.width : 0;
    const light = this.img_ThumbMask;
    Tween.removeTweens(light);
    light.x = -light.width;
    if (amount <= 0 || !this.showsAction) return;
    const end = this.img_ThumbPre.width - light.width;
    Tween.get(light, { loop: true })
      .set({ x: light.x })
      .to({ x: end }, Math.max(1000, (end / this.width) * 4500));
  }

  // ── Looks ──────────────────────────────────────────────────────────────────────────────────────────────────────

  valueVisible(show = false): void {
    this.lb_Value.visible = show;
  }

  set text(text: string) {
    this.lb_Text.text = text;
  }

  setText(value: number | string, maximum: number | string): void {
    this.lb_Value.visible = false;
    this.text = `${value}${this.unit}/${maximum}${this.unit}`;
  }

  /** Puts the numbers so far from the bar's right edge. */
  setValueRight(right: number): void {
    Object.assign(this.lb_Value, { horizontalCenter: null, left: null, textAlign: 'right', width: 300, right });
  }

  setRes(source: string): void {
    this.img_Thumb.source = source;
  }

  setStyle(style: number): void {
    this.validateProperties();
    const colour = style === YProgressBar.STY_GREEN ? 'Green' : style === YProgressBar.STY_YELLOW ? 'Yellow' : 'Red';
    this.img_Thumb.x = 0;
    this.img_Thumb.y = 0;
    this.img_Thumb.grid = this.styleRect;
    this.setRes(`FCommon_Progress7${colour}_png`);
  }

  // ── An effect that rides on the end of the fill ────────────────────────────────────────────────────────────────

  /** Takes a sprite, which starts with the next value above 0; without one, starts it and moves it to its place. */
  addEffect(sprite: EImageSprite | null = null, y = 0, scaleX = 1.2, scaleY = 1.3): void {
    if (sprite) {
      sprite.scaleX = scaleX;
      sprite.scaleY = scaleY;
      sprite.y = y ? y - 60 : -this.height / 2 - 73;
      this.effect = sprite;
      if (!this.hasEffect) {
        sprite.x = 0;
        this.addChild(sprite);
        this.hasEffect = true;
        return;
      }
    }
    if (!this.effect) return;
    if (!this.isPlayEff) lumo.ImageEffect.runAction(this.effect);
    this.isPlayEff = true;
    this.effect.x = this.img_Thumb.width - this.effect.width + 10;
  }

  removeEffect(): void {
    this.hasEffect = false;
    this.isPlayEff = false;
    lumo.ImageEffect.removeAction(this.effect);
    this.effect = null;
  }

  protected override onLeaveStage(): void {
    if (this.rollAction) {
      this.stopCount();
      this.draw(this.newValue);
    }
    Tween.removeTweens(this.img_ThumbMask);
    this.removeEffect();
    super.onLeaveStage();
  }
}
