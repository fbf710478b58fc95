import { EImageSprite } from '../../src/anim/images/EImageSprite.ts';
import type { DisplayObject } from '../../src/engine/display/DisplayObject.ts';
import type { Stage } from '../../src/engine/display/Stage.ts';
import { layoutQueue } from '../../src/engine/display/layoutQueue.ts';
import { Image } from '../../src/engine/kit/Image.ts';
import { shown } from '../support/play/looking.ts';
import { type Flaw, misfits, opacity, placesOfTexts } from './reading.ts';
import { nameOf } from './sight.ts';

/** The stage of most phones by now. */
const TALL = 1624;
/** By so many pixels a picture's empty edge may stand out. */
const SLACK = 6;

/** Where each picture of a scene stands. Sprites are lights and sparks, and may go where they like. */
export function placesOfPictures(scene: DisplayObject): Map<DisplayObject, string> {
  const pictures = shown(scene).filter((one) => one instanceof Image && !(one instanceof EImageSprite));
  return new Map(pictures.map((one) => [one, JSON.stringify(one.globalMatrix)]));
}

/** Shows the game on a tall phone for a moment in which no time passes. */
export function onTallPhone<T>(stage: Stage, look: () => T): T {
  const { width, height } = stage;
  const showOn = (high: number): void => {
    stage.resizeTo(width, high);
    layoutQueue.flush();
  };
  showOn(TALL);
  const seen = look();
  showOn(height);
  return seen;
}

/** What is whole on a phone of the usual shape, and loses its sides on a tall one. Only what stands where it stood `before`. */
export function cutOnTallPhone(scene: DisplayObject, before: Map<DisplayObject, string>): Flaw[] {
  const stage = scene.stage!;
  const { width } = stage;
  const isWhole = ({ globalBounds: { x, right } }: DisplayObject): boolean => x >= -SLACK && right <= width + SLACK;
  const whole = [...placesOfPictures(scene)].flatMap(([one, place]) =>
    before.get(one) === place && opacity(one) > 0.5 && isWhole(one) ? one : [],
  );
  const [cut, flaws] = onTallPhone(stage, () => [
    whole.filter((one) => !isWhole(one)),
    misfits(scene, placesOfTexts(scene)),
  ]);
  const says = 'loses its sides: make it narrower, or let its scene not grow (`capped`)';
  return [...cut.map((one): Flaw => ({ says: `${nameOf(one)} ${says}`, parts: [one], liberty: 'cut' })), ...flaws];
}
