import type { EImageSprite } from '../../anim/images/EImageSprite.ts';
import type { Container } from '../../engine/display/Container.ts';
import { lumo } from '../../lumo.ts';

/** A launch place: where, and by how much the fireworks there differ in size. */
export type LaunchPlace = readonly [x: number, y: number, spread: number];

/** One colour of firework. */
export class Fireworks {
  readonly sprite: EImageSprite;
  private isGone = false;

  constructor(layer: Container, effect: string) {
    this.sprite = layer.addChild(lumo.ImageEffect.loadSpriteAnimation(effect));
  }

  /** Those of one volley stand beside each other, by their index. */
  setAttribute([x, y, spread]: LaunchPlace, index?: number): void {
    const [u, v, w] = [Math.random(), Math.random(), Math.random()];
    const isAlone = index === undefined;
    this.sprite.x = isAlone ? x + 200 * u : x + 100 * u + 50 * index;
    this.sprite.y = isAlone ? y + 200 * v : y + 100 * v - 50 * index;
    this.sprite.scaleX = this.sprite.scaleY = 1 + spread * w;
  }

  playEffect(): void {
    if (!this.isGone) lumo.ImageEffect.runAction(this.sprite);
  }

  removeEffect(): void {
    this.isGone = true;
    lumo.ImageEffect.removeAction(this.sprite);
  }
}
