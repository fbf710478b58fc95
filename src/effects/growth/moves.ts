import { NTweenAction } from '../../anim/actions/NTweenAction.ts';
import type { Group } from '../../engine/display/Group.ts';
import { lumo } from '../../lumo.ts';
import type { Celebration } from '../Celebration.ts';
import type { BarScript } from '../trial/Trial.ts';

export function play(sound: string): void {
  lumo.Sound.loadSound(sound, true);
}

export function preload(...sounds: string[]): void {
  for (const sound of sounds) lumo.Sound.fetch(sound);
}

/** How much of the light is left behind what was missed. */
export const QUIET = 0.3;

/** Of a star that is gained, and of a skill that is learned. */
export const fillingBar: BarScript = {
  fadeIn: [40, 55],
  start: 65,
  steps: [
    [70, 80],
    [80, 90],
    [100, 95],
  ],
  fadedOut: 120,
};

/** A skill's icon pops in, then turns over as it rises; its script goes on from frame 55. Sizes are in percent. */
export function popAndTurn(
  icon: Group,
  { rise, turned, settled }: { rise: number; turned: number; settled: number },
  told: { popped(): void; turned?(): void },
): NTweenAction {
  const { y } = icon;
  NTweenAction.create(icon)
    .wait(30)
    .next(55)
    .orderToY(y - rise)
    .play();
  const size = NTweenAction.create(icon).wait(9).set().scaleTo(0).next(18).scaleTo(180).next(24).scaleTo(150);
  size.call(told.popped).wait(30).next(45).scaleToX(-turned).scaleToY(turned);
  return size
    .call(() => told.turned?.())
    .next(55)
    .scaleTo(settled);
}

/** In an arc to the lower right. */
export function flyOff(scene: Celebration, icon: Group): void {
  const { x, y } = icon;
  scene
    .tween(icon)
    .to({ x: x + 153, y: y - 183 }, 200)
    .to({ x: x + 189, y: y + 550 }, 250);
}
