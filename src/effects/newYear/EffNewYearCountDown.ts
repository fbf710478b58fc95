/*
 * Plays a timed show of bursts, then a gift, then a greeting, and pays a reward when the gift is
 * tapped. SetData prepares the sprites and the tap handler, and run sets timers that all count
 * from the same start. From the tap on, openGift takes over: it claims the reward and starts the
 * countdown to closing. The flag isOpen links the two paths, as the tap may come before the gift's
 * own timer.
 */
import type { EImageSprite } from '../../anim/images/EImageSprite.ts';
import { ImageEffect } from '../../anim/sprites/ImageEffect.ts';
import { ImageEffectType } from '../../anim/sprites/ImageEffectType.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { lightFirework } from '../banquet/FamousBanquetFirework.ts';
import { ClaimScene } from '../claim/ClaimScene.ts';

/**
 * Each row gets a timer of its own, so the rows need not be sorted by delay. The row [2, 600, 300,
 * 150, 2] asks for Firework_2 at (600, 300) after 150 ms, at scale 2.
 */
const BURSTS: readonly [kind: number, x: number, y: number, delay: number, scale: number][] = [
  [0, 100, 100, 100, 1],
  [1, 200, 200, 100, 1.5],
  [2, 600, 300, 150, 2],
  [2, 100, 1100, 150, 2],
  [1, 200, 1060, 550, 1],
  [0, 600, 1200, 580, 0.8],
  [1, 200, 560, 550, 1],
  [0, 100, 1200, 580, 0.8],
  [0, 600, 300, 600, 1],
  [0, 630, 600, 630, 2],
  [1, 610, 900, 500, 1.8],
  [0, 150, 500, 700, 1],
  [1, 630, 600, 730, 1.3],
  [2, 375, 500, 780, 2],
  [0, 100, 1100, 1100, 1.6],
  [0, 630, 960, 980, 1.4],
  [1, 350, 1200, 1200, 1.5],
  [0, 100, 300, 800, 1.6],
  [1, 630, 560, 930, 1.4],
  [2, 350, 800, 1200, 2.5],
];

/**
 * Shared by the box, the lid and the light, so that the three sprites lie exactly over one
 * another.
 */
const GIFT = { x: -175, y: -217, scale: 2 };
/**
 * The first two count from the start of the show, but CLOSES counts from the tap.
 */
const [GIFT_COMES, GREETING_COMES, CLOSES] = [500, 1500, 2500];
const TURN = 4000;

/** Fireworks, a gift and a greeting at the turn of the year. The gift waits for a tap. */
export class EffNewYearCountDown extends ClaimScene {
  declare m_pMainGroup: Group;
  declare firework_group: Group;
  declare gift_group: Group;
  declare lightImage: Image;
  declare text_group: Group;
  declare label_tip: Label;

  private box!: EImageSprite;
  private lid!: EImageSprite;
  private light!: EImageSprite;
  private greeting!: EImageSprite;
  private isOpen = false;

  constructor() {
    super({ skin: 'activity/HappyNewYear/NewYearCountDownView', taps: 'onceSettled', capped: true, hasControls: true });
  }

  override SetData(): void {
    this.box = this.addSprite(ImageEffectType.Eff_NewYearGift_Show, this.gift_group, GIFT);
    this.lid = this.addSprite(ImageEffectType.Eff_NewYearGift_Open, this.gift_group, GIFT);
    this.light = this.addSprite(ImageEffectType.Eff_NewYearGift_Light, this.gift_group, GIFT);
    this.greeting = this.addSprite(ImageEffectType.Eff_HappyNewYear, this.text_group, {
      x: -367,
      y: -76,
      below: true,
    });
    this.tap(this.gift_group, this.openGift, { spring: true });
  }

  /** Also while it waits for its turn. */
  protected override run(): void {
    for (const [kind, x, y, delay, scale] of BURSTS) {
      const place = { kind: `Firework_${kind}`, x, y, delay, scale };
      this.after(delay, () => lightFirework(this, this.firework_group, place));
    }
    this.after(GIFT_COMES, this.showGift);
    this.after(GREETING_COMES, () => {
      ImageEffect.runAction(this.greeting);
      // The group starts at alpha 0 in the skin. Starting at 1500 and taking 1000, the fade ends
      // at 2500 ms.
      this.tween(this.text_group as { alpha: number }).to({ alpha: 1 }, 1000);
    });
  }

  private showGift(): void {
    // After an early tap the lid is already playing, so the closed box must not start over it. The
    // rays come up either way.
    if (!this.isOpen) this.playAct(this.box);
    this.lightImage.visible = true;
    // 360 and 0 degrees look the same, so the reset at the end of each turn does not show.
    this.tween(this.lightImage as { rotation: number }, { loop: true })
      .to({ rotation: 360 }, TURN)
      .set({ rotation: 0 });
  }

  private openGift(): void {
    if (this.isOpen) return;
    // Set before anything else, so that a second tap neither claims again nor starts another
    // closing timer.
    this.isOpen = true;
    this.label_tip.visible = false;
    this.playAct(this.lid, () => this.settle());
    ImageEffect.runAction(this.light);
    // Claimed at the tap. The closing timer below does not wait for an answer.
    lumo.ActivityData.getCountDownReward();
    this.after(CLOSES, () => this.onClose());
  }
}
