import { NTweenAction } from '../../anim/actions/NTweenAction.ts';
import type { EImageSprite } from '../../anim/images/EImageSprite.ts';
import { ImageEffect } from '../../anim/sprites/ImageEffect.ts';
import { ImageEffectType } from '../../anim/sprites/ImageEffectType.ts';
import type { Group } from '../../engine/display/Group.ts';
import { lumo } from '../../lumo.ts';
import type { YProgressBar } from '../../ui/bars/YProgressBar.ts';
import type { Celebration } from '../Celebration.ts';
import { spriteOn } from '../spriteOn.ts';

/** What the bar does, in frames from its start, sixty a second. */
export interface BarScript {
  fadeIn: readonly [from: number, to: number];
  /** Where the sound plays and the value begins to move. */
  start: number;
  steps: readonly (readonly [value: number, by: number])[];
  /** From the last step until this frame. */
  fadedOut: number;
}

/** For scripts that are thought of in milliseconds. */
export const framesOf = (milliseconds: number): number => (milliseconds * 60) / 1000;

/** The bar of something that may fail: it fills or falls back, with a spark at its end. Made while the scene is set up. */
export class TrialBar {
  constructor(
    scene: Celebration,
    private readonly bar: YProgressBar,
  ) {
    bar.initView(0, 100);
    bar.valueVisible(false);
    bar.alpha = 0;
    bar.addEffect(scene.addSprite(ImageEffectType.Eff_ProgressPoint, bar), -56);
    lumo.Sound.fetch('EffProgress');
  }

  run({ fadeIn: [from, to], start, steps, fadedOut }: BarScript, done?: () => void): void {
    const script = NTweenAction.create(this.bar).set().alphaTo(0).wait(from).next(to).alphaTo(1).wait(start);
    script.call(() => lumo.Sound.loadSound('EffProgress', true));
    for (const [value, by] of steps) script.next(by).valueTo(value);
    script.next(fadedOut).alphaTo(0);
    script.play(() => {
      this.bar.removeEffect();
      done?.();
    });
  }
}

/** How a trial ends, about the middle of a group: in fireworks, or in smoke and lightning. */
export class TrialEnding {
  private readonly fireworks: EImageSprite;
  private readonly smoke: EImageSprite;
  private readonly lightning: EImageSprite;

  constructor(scene: Celebration, group: Group, fireworksScale = 3, fireworksRise = 0) {
    this.fireworks = spriteOn(scene, ImageEffectType.Eff_Yanhua, group, fireworksScale, fireworksRise);
    this.smoke = spriteOn(scene, ImageEffectType.Eff_Smoke, group, 2, 50);
    this.lightning = spriteOn(scene, ImageEffectType.Eff_lightning1, group, 1.2, 120);
  }

  cheer(): void {
    ImageEffect.runAction(this.fireworks);
  }

  mourn(): void {
    ImageEffect.runAction(this.smoke);
    ImageEffect.runAction(this.lightning);
  }
}
