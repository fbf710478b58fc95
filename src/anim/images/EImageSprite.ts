import { Image } from '../../engine/kit/Image.ts';
import type { EffectEntry } from '../sprites/effectCatalogue.ts';

/** Most effects lie over buttons and panels that must go on working. */
const TOUCHABLE = ['Eff_Cloud', 'Eff_PirateBoat', 'Eff_WoodHorse'];

/** The picture of one sprite effect. It is as large as its texture: effects are sized by scale. */
export class EImageSprite extends Image {
  /** None once the sprite was removed. */
  eff_config: EffectEntry | null = null;

  constructor(readonly EFF_NAME: string) {
    super();
  }

  override get width(): number {
    return this.texture?.width ?? 0;
  }

  override set width(_width: number) {}

  override get height(): number {
    return this.texture?.height ?? 0;
  }

  override set height(_height: number) {}

  protected override containsPoint(x: number, y: number): boolean {
    return TOUCHABLE.includes(this.EFF_NAME) && super.containsPoint(x, y);
  }
}
