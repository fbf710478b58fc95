import type { Shop } from '../../data/schema/messages.d.ts';
import { basePrice, raised, shopSkills } from '../../src/shop/model/formulas.ts';
import type { Player } from '../kit/index.ts';
import { priceAt } from '../purchase/centres.ts';
import { skillValue } from '../role/standing.ts';
import { premisesOf } from './premises.ts';

/** What one piece of a shop's goods costs this company. */
export const unitPriceOf = (player: Player, shop: Shop): number =>
  raised(priceAt(player, shop.building_type, basePrice(premisesOf(shop).type)), skillValue(player, shopSkills.price));
