/*
 * Shows one line of text that springs up over a firework while the veil darkens the screen and
 * lifts again. `SetData` picks the words and the firework, and `StartEffect` sets off sound, veil
 * and text on one count of frames. The hold on the coins is let go after a second, or on closing
 * if that comes sooner.
 */
import { NTweenAction } from '../../anim/actions/NTweenAction.ts';
import { lowerPraise } from '../../anim/celebration/lowerPraise.ts';
import type { EImageSprite } from '../../anim/images/EImageSprite.ts';
import { ImageEffect } from '../../anim/sprites/ImageEffect.ts';
import { ImageEffectType } from '../../anim/sprites/ImageEffectType.ts';
import { text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { letGo } from '../../net/holds.ts';
import { Veil } from './Veil.ts';

interface Windfall {
  multiple: number;
  /** 1 is the small firework, 2 the large one. */
  size: number;
  /** 1 for a sale or a delivery, whose line names no figure. */
  type?: number;
}

const [WINDFALL, TIMES_OVER] = [719016, 740485];
const SOUND = 'EffIncome2';

/** An income that came many times over. Its starter holds the money display back until the line has been read. */
export class BankMultiple extends Veil<Windfall> {
  declare Group_Main: Group;
  declare successText: Label;
  declare honour: Image;

  private firework!: EImageSprite;
  /**
   * True until the hold has been released, so that the timer and the closing do not both let go.
   */
  private holdsCoins = true;

  constructor() {
    super({ skin: 'common/EffectCommonText', taps: 'ignored' });
  }

  override SetData({ multiple, size, type }: Windfall): void {
    this.successText.text = type === 1 ? text(WINDFALL) : text(TIMES_OVER, multiple);
    this.honour.source = 'FPraise_Windfall_png';
    this.effectBackground.visible = false;
    lumo.Sound.fetch(SOUND);
    // Whatever is not size 1 gets the large firework.
    this.firework =
      size === 1
        ? this.addSprite(ImageEffectType.Eff_BankFireorkX2, this, { x: 160, y: 380, scale: 2 })
        : this.addSprite(ImageEffectType.Eff_BankFireorkX5, this, { y: 360, scale: 2 });
    // Behind the figure that it celebrates.
    this.setChildIndex(this.firework, this.getChildIndex(this.Group_Main));
  }

  override resize(): void {
    super.resize();
    lowerPraise(this);
  }

  override StartEffect(): void {
    super.StartEffect();
    this.after(200, () => lumo.Sound.loadSound(SOUND, true));
    // At frame 60 the line still stands in full; it begins to fade at frame 100.
    this.after(1000, this.freeCoins);
    // Frames from the start: 135 of them, at sixty a second, close the scene after 2.25 seconds.
    this.playVeil({ down: 12, lifts: 115, gone: 135 });
    NTweenAction.create(this.successText)
      .set()
      .scaleTo(18)
      .wait(12)
      .call(() => ImageEffect.runAction(this.firework))
      .next(26)
      .scaleTo(176)
      .next(31)
      .scaleTo(100)
      .play();
    // A second action on the same label, for its alpha alone. It fades in over frames 12 to 20 and
    // out over 100 to 113, just before the veil lifts at 115.
    NTweenAction.create(this.successText)
      .set()
      .alphaTo(0)
      .wait(12)
      .next(20)
      .alphaTo(1)
      .wait(100)
      .next(113)
      .alphaTo(0)
      .play();
  }

  /**
   * Covers a scene that closes before its first second is over.
   */
  protected override beforeClose(): void {
    this.freeCoins();
  }

  private freeCoins(): void {
    if (this.holdsCoins) letGo('coins');
    this.holdsCoins = false;
  }
}
