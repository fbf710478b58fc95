/*
 * Keeps animated figures on a layer for those places of a fixed table that lie in the visible part
 * of the map. Each call compares the table with that part, removes what has left it and loads what
 * has entered; figures that stay are not touched, so it can be called again whenever the map
 * moves.
 */
import type { EImageSprite } from '../../anim/images/EImageSprite.ts';
import type { Container } from '../../engine/display/Container.ts';
import { lumo } from '../../lumo.ts';
import type { MapBase } from '../ground/MapBase.ts';
import { showRect } from './showRect.ts';

/** Where the dragons, the lions and the gods of wealth dance. */
const ItemPosition = [
  [2180, 875, 1.5, 'Eff_DragonDL'],
  [2380, 2900, 1.5, 'Eff_DragonUL'],
  [4380, 1550, 1.5, 'Eff_DragonDL'],
  [1374, 2499, 1.5, 'Eff_WealthGod_Move'],
  [3351, 756, 1.5, 'Eff_WealthGod_Move'],
  [1288, 1768, 1.5, 'Eff_WealthGod_Move'],
  [3015, 1925, 1.5, 'Eff_WealthGod_Move'],
  [1546, 1146, 1.5, 'Eff_LionW1'],
  [1718, 1219, 1.5, 'Eff_LionW3'],
  [3375, 2817, 1.5, 'Eff_LionW2'],
  [3216, 2896, 1.5, 'Eff_LionW4'],
  [3854, 670, 1.5, 'Eff_LionW2'],
  [3744, 670, 2, 'Eff_LionC2'],
] as const;

/** The figures of the spring festival in the town, as far as they are near the screen. */
export class CommonNewYearEffect {
  effList: Record<string, EImageSprite> = {};

  constructor(readonly layer: Container) {}

  ShowItemOnView(map: MapBase): void {
    const { ImageEffect } = lumo;
    const seen = showRect(map);
    for (const [x, y, scale, effect] of ItemPosition) {
      // The sum of both coordinates is the key: 2180 + 875 gives 3055. Rows must therefore differ
      // in their sums, as they now do; the closest are 3055 and 3056.
      const key = `${x + y}`;
      const shown = this.effList[key];
      if (shown && !seen.contains(x, y)) {
        ImageEffect.removeAction(shown);
        delete this.effList[key];
      } else if (!shown && seen.contains(x, y)) {
        const figure = ImageEffect.loadSpriteAnimation(effect);
        Object.assign(figure, { x, y, scaleX: scale, scaleY: scale });
        this.layer.addChild(figure);
        ImageEffect.runAction(figure);
        this.effList[key] = figure;
      }
    }
  }

  /**
   * Emptying the list as well lets the next ShowItemOnView load the figures anew.
   */
  DestroyAll(): void {
    lumo.ImageEffect.removeActionList(Object.values(this.effList));
    this.effList = {};
  }
}
