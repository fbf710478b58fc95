import { roomAbove, shopBottom, shopRoof, shopStorey, type Shop } from '../city/shops.ts';
import { at, type Svg } from '../paint/svg.ts';
import { trades } from '../city/trades.ts';
import { picture, pictures, type Recipe } from '../recipe.ts';
import { table } from '../tables.ts';

/** How much larger the map shows a shop than its picture is. */
const SHOWN = 1.7;
/** Pixels of a picture for each step of the size table. */
const STEP = 0.408;
const CELL = 14.5;
/** A ground floor is so much higher than the table has it, for its windows and its door, and lifts all that stands on it. */
const LIFT = 18;

/**
 * Every shop in three parts that the map stacks: the ground floor, a storey, and the roof. Their middle is the middle of
 * the house's ground; one sheet for each type and size.
 */
export const shops = table('BuildingSize')
  .filter(({ Type }) => trades[Number(Type)])
  .map(({ Type, SizeId, SizeWidth, BottomOffset, MidOffset }) => {
    const side = Number(SizeWidth) * CELL;
    const shop: Shop = {
      type: Number(Type),
      size: Number(SizeId),
      side,
      ground: Number(BottomOffset) * STEP * SHOWN + LIFT,
      storey: Number(MidOffset) * STEP * SHOWN,
      isBusy: true,
    };
    const part = (draw: (shop: Shop) => Svg, lift = LIFT): Recipe => {
      const [width, height] = [
        Math.round((2 * side) / SHOWN),
        2 * Math.ceil((side * 0.58 + roomAbove(shop.size) + LIFT) / SHOWN),
      ];
      const y = height / 2 - lift / SHOWN;
      return picture(width, height, () => at(width / 2 - side / SHOWN, y, draw(shop), 1 / SHOWN));
    };
    const name = `${Type}_${SizeId}`;
    return pictures(
      `Shop_${name}`,
      {
        [`Bottom_${name}`]: part(shopBottom, 0),
        [`Mid_${name}`]: part(shopStorey),
        [`Top_${name}`]: part(shopRoof),
      },
      { scale: 2, scenery: true, soft: true },
    );
  });
