/*
 * Starts the scene for a shop of the player's, one level up, with figures that a push lacks:
 * capacity grows by 512 and strength by 90.
 */
import type { Samples } from '../../../tests/tour/sample.ts';
import { lumo } from '../../lumo.ts';

export const samples: Samples = {
  EffectShopUpgrade: {
    open() {
      const { building_id, building_type: type, level } = lumo.ShopData.shops[1];
      const figures = { pre_capacity: 1324, new_capacity: 1836, pre_competition: 420, new_competition: 510 };
      lumo.EffectManager.startupEffect(lumo.IEffectType.ShopUpgrade, {
        building_id,
        type,
        new_level: level + 1,
        ...figures,
      });
    },
    moment: 2200,
  },
};
