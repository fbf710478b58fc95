import type { Samples, Visitor } from '../../../tests/tour/sample.ts';
import { IEffectType } from '../../anim/celebration/IEffectType.ts';
import { lumo } from '../../lumo.ts';

const giftOf = (building_type: number, haveSpecial: boolean) => (game: Visitor) => {
  const block_data = { buildings: [{ building_type }], roleInfo: { nick: game.rival } };
  lumo.EffectManager.startupEffect(IEffectType.BuildingGift, { block_data, haveSpecial });
};

export const samples: Samples = {
  EffectBuildingGift: giftOf(2058, true),
  'EffectBuildingGift.casino': giftOf(2101, false),
  'EffectBuildingGift.pig': giftOf(2146, true),
};
