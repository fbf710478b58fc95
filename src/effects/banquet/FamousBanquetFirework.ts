import type { EImageSprite } from '../../anim/images/EImageSprite.ts';
import { ImageEffect } from '../../anim/sprites/ImageEffect.ts';
import { ObjectPool } from '../../ui/ObjectPool.ts';
import type { Group } from '../../engine/display/Group.ts';
import { CComponent2 } from '../../ui/panel/CComponent.ts';

interface FireworkPlace {
  /** Which of the classes below. */
  kind: string;
  x: number;
  y: number;
  /** Milliseconds after the effect was made. */
  delay: number;
  scale: number;
}

/** The middle of the burst. */
const ANCHOR = { anchorX: 149.25, anchorY: 305.5 };

/** One burst. It goes on until the whole effect closes. */
export class FamousBanquetFirework extends CComponent2 {
  private readonly sprite: EImageSprite;

  constructor(kind = 0, family = 'Eff_FamousBanquetFirework') {
    super();
    this.sprite = ImageEffect.loadSpriteAnimation(`${family}${kind}`);
    this.addChild(Object.assign(this.sprite, ANCHOR));
  }

  initEffect({ kind, x, y, scale }: FireworkPlace): void {
    Object.assign(this.sprite, { x, y, scaleX: scale, scaleY: scale });
    ImageEffect.runAction(this.sprite, () => {
      this.removeFromParent();
      ObjectPool.getPool(kind).returnObject(this);
    });
  }

  removeEffect(): void {
    ImageEffect.removeAction(this.sprite);
    this.removeFromParent();
  }
}

/** Lights one in a group of the scene. With the scene also those go that wait to be used again. */
export function lightFirework(
  scene: { atEnd(release: () => unknown): unknown },
  sky: Group,
  place: FireworkPlace,
): void {
  const firework = ObjectPool.getPool(place.kind).borrowObject<FamousBanquetFirework>();
  sky.addChild(firework);
  firework.initEffect(place);
  scene.atEnd(() => {
    firework.removeEffect();
    ObjectPool.clearPool<FamousBanquetFirework>(place.kind, (one) => one.removeEffect());
  });
}

/** Each kind by a name of its own, as the pool makes them. */
const kind = (number: number) =>
  class extends FamousBanquetFirework {
    constructor() {
      super(number);
    }
  };

export class FamousBanquetFirework_0 extends kind(0) {}
export class FamousBanquetFirework_1 extends kind(1) {}
export class FamousBanquetFirework_2 extends kind(2) {}
export class FamousBanquetFirework_3 extends kind(3) {}
export class FamousBanquetFirework_4 extends kind(4) {}
export class FamousBanquetFirework_5 extends kind(5) {}
export class FamousBanquetFirework_6 extends kind(6) {}
