import type { EImageSprite } from '../../anim/images/EImageSprite.ts';
import { ImageEffect } from '../../anim/sprites/ImageEffect.ts';
import { Celebration } from '../Celebration.ts';

const FADES_FOR = 2000;

/**
 * Something that comes to the player by itself and waits until a tap claims what it brings: a packet, a gift, a visitor.
 * Its animation has several acts. Add their sprites in `SetData`, so that none keeps the player waiting.
 */
export abstract class ClaimScene<Data = null> extends Celebration<Data> {
  private act: EImageSprite | null = null;

  /** Takes the place of the act before. One that plays once stays on its last frame, and then `ended` runs. */
  protected playAct(act: EImageSprite, ended?: () => void): void {
    if (this.act && this.act !== act) {
      ImageEffect.stopAction(this.act);
      this.act.visible = false;
    }
    this.act = act;
    ImageEffect.runAction(act, () => {
      ImageEffect.getLastFrame(act);
      act.visible = true;
      ended?.call(this);
    });
  }

  /** The whole scene grows pale, and closes. */
  protected fadeAway(): void {
    this.tween(this as { alpha: number })
      .to({ alpha: 0 }, FADES_FOR)
      .call(() => this.onClose());
  }
}
