import { ImageEffect } from '../../../anim/sprites/ImageEffect.ts';
import { ImageEffectType } from '../../../anim/sprites/ImageEffectType.ts';
import { Image } from '../../../engine/kit/Image.ts';
import { CComponent } from '../../../ui/panel/CComponent.ts';

interface Place {
  x: number;
  y: number;
}

const FLAME = 0.4;

/** A burning match, which is carried to a lantern. */
export class Matchstick extends CComponent {
  protected override onEnterStage(): void {
    super.onEnterStage();
    const stick = this.addChild(new Image());
    Object.assign(stick, { source: 'FLanterns_Match_png', x: 30, y: 62 });
    const { Eff_Matchstick_Ignite, Eff_Matchstick_Loop, Eff_Matchstick_Smoke } = ImageEffectType;
    const [ignite, loop] = [Eff_Matchstick_Ignite, Eff_Matchstick_Loop].map((one) =>
      this.addSprite(one, this, { scale: FLAME }),
    );
    const smoke = this.addSprite(Eff_Matchstick_Smoke, this, { x: 9, y: -26, scale: FLAME });
    ImageEffect.runAction(smoke);
    ImageEffect.runAction(ignite, () => {
      ignite.visible = false;
      ImageEffect.runAction(loop);
    });
  }

  /** Up to the lantern from below, and into it; `behind` and `lit` are called on the way. */
  carryTo({ x, y }: Place, behind: () => void, lit: () => void): void {
    this.tween(this)
      .wait(1000)
      .to({ x, y: y + 100 }, 1000)
      .call(behind)
      .to({ x, y }, 1000)
      .call(lit)
      .to({ x: x + 33, y: y + 70, alpha: 0.3 }, 500)
      .call(() => this.removeFromParent());
  }
}
