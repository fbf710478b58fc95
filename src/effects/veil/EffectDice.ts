/*
 * Rolls a die sprite, replaces it with a still picture of the number thrown, and springs up a
 * ribbon with the steps. The veil's frames run beside the roll and decide when the scene closes.
 * On closing, the throw is passed on as a notice, so the board's move does not hang on the sprite
 * having finished.
 */
import { sized } from '../../anim/actions/enter.ts';
import type { EImageSprite } from '../../anim/images/EImageSprite.ts';
import { ImageEffect } from '../../anim/sprites/ImageEffect.ts';
import { ImageEffectType } from '../../anim/sprites/ImageEffectType.ts';
import { notify, text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { Ease } from '../../engine/time/Tween.ts';
import { lumo } from '../../lumo.ts';
import { Veil } from './Veil.ts';

interface Throw {
  start: number;
  end: number;
  roll: number;
  event: number;
}

/**
 * At sixty frames a second the scene lasts 220 / 60, about 3.7 seconds.
 */
const FRAMES = { down: 60, lifts: 200, gone: 220 };

/** The expedition's die rolls and comes to rest; then its board moves on. */
export class EffectDice extends Veil<Throw> {
  declare m_pMainGroup: Group;
  declare img_face: Image;
  /** Says how far the marker moves. */
  declare forward: Group;
  declare steps: Label;

  private thrown!: Throw;
  private die!: EImageSprite;

  constructor() {
    super({ skin: 'activity/EffDiceSkin', taps: 'ignored' });
  }

  override SetData(thrown: Throw): void {
    this.thrown = thrown;
    this.steps.text = text('expedition.steps', thrown.roll);
    const { width, height } = this.m_pMainGroup;
    this.die = this.addSprite(ImageEffectType.Eff_Touzi, this.m_pMainGroup, {
      x: width / 2 - 163,
      y: height / 2 - 182,
      scale: 2.64,
    });
  }

  override StartEffect(): void {
    super.StartEffect();
    // Runs when the roll has ended: a roll of 5 shows `Expedition_Dice5_png`. The ribbon is set to
    // 0.3 of its size before it becomes the tween's target, so it grows from there to full size in
    // 260 milliseconds.
    ImageEffect.runAction(this.die, () => {
      this.img_face.source = `Expedition_Dice${this.thrown.roll}_png`;
      this.img_face.visible = true;
      Object.assign(this.forward, { visible: true, ...sized(0.3) });
      this.tween(this.forward).to(sized(1), 260, Ease.backOut);
    });
    this.playVeil(FRAMES, () => this.onClose());
  }

  /** The marker moves, whether or not the die was seen. */
  protected override beforeClose(thrown: Throw): void {
    // The whole throw goes along, including `start`, `end` and `event`, which the scene itself
    // does not use.
    notify(lumo.ActivityCommand.RollExpeditionView, thrown);
  }
}
