import { ImageEffectType } from '../../anim/sprites/ImageEffectType.ts';
import { TreeCareScene } from './TreeCareScene.ts';

export class EffectFertilizeTree extends TreeCareScene {
  constructor() {
    super({ sprite: ImageEffectType.Eff_FertilizeTree_1, sound: 'treeFertilize', x: -70, y: -100 });
  }
}
