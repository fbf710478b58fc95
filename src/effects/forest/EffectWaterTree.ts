import { ImageEffectType } from '../../anim/sprites/ImageEffectType.ts';
import { TreeCareScene } from './TreeCareScene.ts';

export class EffectWaterTree extends TreeCareScene {
  constructor() {
    super({ sprite: ImageEffectType.Eff_WaterTree, sound: 'treeWater', x: -20, y: -100 });
  }
}
