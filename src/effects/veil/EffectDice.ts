import type { EImageSprite } from '../../anim/images/EImageSprite.ts';
import { ImageEffect } from '../../anim/sprites/ImageEffect.ts';
import { ImageEffectType } from '../../anim/sprites/ImageEffectType.ts';
import { notify } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import { lumo } from '../../lumo.ts';
import { Veil } from './Veil.ts';

interface Throw {
  start: number;
  end: number;
  roll: number;
  event: number;
}

const FRAMES = { down: 60, lifts: 200, gone: 220 };

/** The expedition's die rolls and comes to rest; then its board moves on. */
export class EffectDice extends Veil<Throw> {
  declare m_pMainGroup: Group;
  declare img_face: Image;

  private thrown!: Throw;
  private die!: EImageSprite;

  constructor() {
    super({ skin: 'activity/EffDiceSkin', taps: 'ignored' });
  }

  override SetData(thrown: Throw): void {
    this.thrown = thrown;
    const { width, height } = this.m_pMainGroup;
    this.die = this.addSprite(ImageEffectType.Eff_Touzi, this.m_pMainGroup, {
      x: width / 2 - 136,
      y: height / 2 - 155,
      scale: 2.2,
    });
  }

  override StartEffect(): void {
    super.StartEffect();
    ImageEffect.runAction(this.die, () => {
      this.img_face.source = `Expedition_Dice${this.thrown.roll}_png`;
      this.img_face.visible = true;
    });
    this.playVeil(FRAMES, () => this.onClose());
  }

  /** The marker moves, whether or not the die was seen. */
  protected override beforeClose(thrown: Throw): void {
    notify(lumo.ActivityCommand.RollExpeditionView, thrown);
  }
}
