// The moves of which badge celebrations are made. Frames count from the start of the celebration, 60 to the second.
import { NTweenAction } from '../../anim/actions/NTweenAction.ts';
import type { EImageSprite } from '../../anim/images/EImageSprite.ts';
import { ImageEffect } from '../../anim/sprites/ImageEffect.ts';
import { ImageEffectType } from '../../anim/sprites/ImageEffectType.ts';
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Celebration } from '../Celebration.ts';
import { spriteOn } from '../spriteOn.ts';

const DIMMING = 10;
const FADING = 20;

/** Dims the screen, and lights it again by the last frame. */
export function dimUntil(background: DisplayObject, last: number, ended: () => void): void {
  NTweenAction.create(background)
    .set()
    .alphaTo(0)
    .next(DIMMING)
    .alphaTo(1)
    .wait(last - DIMMING)
    .next(last)
    .alphaTo(0)
    .play(ended);
}

/** What flies off goes to a place on the screen below, which by then is to be seen. */
export function uncoverScreen(city: DisplayObject, leaves: number): void {
  NTweenAction.create(city, 0, 0, true)
    .wait(leaves - DIMMING)
    .next(leaves)
    .alphaTo(0.3)
    .play();
}

/** The fireworks above both ends of a title, whose group has its origin in the title's middle: the words stay clear. */
export function addFireworks(scene: Celebration, title: Group): EImageSprite[] {
  const bursts = [
    Object.assign(spriteOn(scene, ImageEffectType.Eff_Fireworks, title, 2, 150), { horizontalCenter: -250 }),
    Object.assign(spriteOn(scene, ImageEffectType.Eff_Yanhua, title, 3, 190), { horizontalCenter: 250 }),
  ];
  return bursts.map((burst) => title.addChildAt(burst, 0));
}

/** The fireworks, and sparkles on the letters. */
export function addTitleSprites(scene: Celebration, title: Group): EImageSprite[] {
  return [...addFireworks(scene, title), spriteOn(scene, ImageEffectType.Eff_FontPoint1, title, 1, 60)];
}

export function runAll(sprites: readonly EImageSprite[]): void {
  for (const sprite of sprites) ImageEffect.runAction(sprite);
}

export function openRibbon(ribbon: DisplayObject, from: number, leaves: number): void {
  NTweenAction.create(ribbon)
    .wait(from)
    .set()
    .scaleTo(8.7)
    .alphaTo(0)
    .next(from + 13)
    .scaleTo(100)
    .alphaTo(1)
    .wait(leaves)
    .next(leaves + FADING)
    .alphaTo(0)
    .play();
}

/** The title leaps up from below, bounces to rest and sets off its sprites. */
export function bounceTitle(
  title: DisplayObject,
  sprites: readonly EImageSprite[],
  from: number,
  leaves: number,
): void {
  const { y } = title;
  NTweenAction.create(title)
    .wait(from)
    .set()
    .orderToY(y + 124)
    .scaleTo(85)
    .alphaTo(0)
    .next(from + 6)
    .orderToY(y - 100)
    .scaleTo(100, 128)
    .alphaTo(0.5)
    .next(from + 12)
    .orderToY(y + 1)
    .scaleTo(100, 71)
    .alphaTo(1)
    .next(from + 17)
    .orderToY(y - 26)
    .next(from + 23)
    .orderToY(y - 4)
    .scaleTo(100)
    .call(() => runAll(sprites))
    .next(from + 27)
    .orderToY(y - 10)
    .next(from + 31)
    .orderToY(y)
    .wait(leaves)
    .next(leaves + FADING)
    .alphaTo(0)
    .play();
}
