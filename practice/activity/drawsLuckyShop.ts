// The lucky shop: an offer for each company that changes every few minutes, and lucky coins.
import { corner, MINUTE, type Player, table } from '../kit/index.ts';

const OFFERED = 8;
const LASTS = 5 * MINUTE;

export const luckyShop = corner('lucky-shop', () => ({
  coins: 30,
  goods: [] as { id: number; state: number }[],
  redraws: 0,
  until: 0,
}));

/** Other goods. The price of the next change stays until the offer changes by itself. */
export function drawOffer(player: Player): void {
  const { dice } = player.world;
  const own = luckyShop(player);
  const left = [...table('LuckyStore')];
  own.goods = [];
  while (own.goods.length < OFFERED && left.length) {
    const picked = dice.pick(left, ({ ShowWeight }) => ShowWeight);
    left.splice(left.indexOf(picked), 1);
    own.goods.push({ id: picked.Type, state: 0 });
  }
}

export function offerFor(player: Player) {
  const own = luckyShop(player);
  if (own.until <= player.seconds) {
    drawOffer(player);
    Object.assign(own, { redraws: 0, until: player.seconds + LASTS });
  }
  return {
    luckyCoin: own.coins,
    item_list: own.goods,
    count: own.redraws,
    nextRefreshTime: own.until - player.seconds,
  };
}

export function giveLuckyCoins(player: Player, coins: number): void {
  luckyShop(player).coins += coins;
  player.push('GResLuckyShoppingList', offerFor(player));
}
