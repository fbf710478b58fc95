// Packs of which the whole world buys: the rush buy, and the group buy whose rewards grow with the buyers.
import { ActivityTyps } from '../../src/core/shared/activityTypes.ts';
import { IGoldType } from '../../src/core/shared/paidGoods.ts';
import { sells } from '../cashier/orders.ts';
import {
  asRewards,
  type Goods,
  items,
  MINUTE,
  type Player,
  refuse,
  rivalsAct,
  type Row,
  seasonOf,
  table,
} from '../kit/index.ts';
import { runs } from './timetable.ts';

type Counts = Record<number, number | undefined>;

const raise = (counts: Counts, key: number, by = 1): void => void (counts[key] = (counts[key] ?? 0) + by);

// ── The rush buy ──

/** The client asks for it by itself, so it is not in the list. */
export const rushBuy = runs(ActivityTyps.RushBuy, { listed: () => null });

/** The world keeps what was `sold`, each player the rest. */
const rush = rushBuy.progress(() => ({ sold: {} as Counts, own: {} as Counts, waiting: {} as Counts }));

export const rushPack = (level: number): Row<'BuyLimitGift'> =>
  table('BuyLimitGift').find(({ Type }) => Type === level) ?? refuse('refused.notOnSale');

export const rushStateOf = (player: Player, level: number) => ({
  state: Number((rush(player).waiting[level] ?? 0) > 0),
  all_buy_number: rush(player.world).sold[level] ?? 0,
  personal_buy_number: rush(player).own[level] ?? 0,
});

export function takeRushPack(player: Player, level: number): void {
  if (!rush(player).waiting[level]) refuse('refused.giftNotEarned');
  raise(rush(player).waiting, level, -1);
}

sells(IGoldType.rushBuy, {
  check(player, { SubType }) {
    rushBuy.require(player);
    const { SelfBuyLimit, WorldBuyLimit } = rushPack(SubType);
    const { state, all_buy_number, personal_buy_number } = rushStateOf(player, SubType);
    if (state || all_buy_number >= WorldBuyLimit || personal_buy_number >= SelfBuyLimit)
      refuse('refused.boughtAlready');
  },
  deliver(player, { SubType }) {
    raise(rush(player.world).sold, SubType);
    raise(rush(player).own, SubType);
    raise(rush(player).waiting, SubType);
  },
});

rivalsAct('rivals-rush', MINUTE, (_, player) => {
  const level = player.world.dice.between(1, table('BuyLimitGift').length);
  const { sold } = rush(player.world);
  if (rushBuy.isOn(player) && (sold[level] ?? 0) < rushPack(level).WorldBuyLimit) raise(sold, level);
});

// ── The group buy ──

interface Pack {
  former: number;
  price: number;
  limit: number;
  goods: Goods;
  /** What each buyer may take once so many have bought. */
  extras: Record<number, Goods>;
}

export const PACKS: Record<number, Pack> = {
  1: {
    former: 128,
    price: 60,
    limit: 3,
    goods: { ...items([9024, 1], [9052, 5]), silver: 300 },
    extras: { 5: items([9054, 2]), 20: { silver: 500 }, 50: items([9023, 3]), 100: items([9024, 1]) },
  },
  2: {
    former: 680,
    price: 300,
    limit: 2,
    goods: { ...items([9042, 1], [9057, 3], [9024, 2]), cash: 200000 },
    extras: { 5: { silver: 1000 }, 15: items([9024, 1]), 40: items([9086, 2]), 80: { bindingGold: 200 } },
  },
  3: {
    former: 2280,
    price: 980,
    limit: 1,
    goods: { car: [{ id: 7, etime: 1296000 }], ...items([9043, 1], [9072, 1]), silver: 5000 },
    extras: { 3: items([9024, 3]), 10: { bindingGold: 300 }, 25: items([9042, 1]), 50: { car: [{ id: 6 }] } },
  },
};

export const groupBuy = runs(ActivityTyps.TimeLimeiGroupBuy, {
  button: 'TimeLimitGroupBuy',
  details: (player, tell) => tell('GResGrouponActivityInfo', groupBuyOf(player)),
});

/** The world keeps the `buyers` of each pack, each player how many he `bought` and which extras he took. */
export const group = groupBuy.progress(() => ({
  buyers: {} as Counts,
  bought: {} as Counts,
  taken: {} as Record<number, number[] | undefined>,
}));

export const canTakeExtra = (player: Player, type: number, quota: number): boolean =>
  (group(player).bought[type] ?? 0) > 0 &&
  (group(player.world).buyers[type] ?? 0) >= quota &&
  !group(player).taken[type]?.includes(quota);

function groupBuyOf(player: Player) {
  const { start, end } = seasonOf(player);
  const packs = Object.entries(PACKS).map(([key, { former, price, limit, goods, extras }]) => {
    const typeId = Number(key);
    return {
      typeId,
      originalPrice: former,
      presentPrice: price,
      rewards: asRewards(goods),
      sumTime: limit,
      alreadyBuyTime: group(player).bought[typeId] ?? 0,
      extraRewards: Object.entries(extras).map(([quota, reward]) => ({
        condition: Number(quota),
        alreadyBuyNumber: group(player.world).buyers[typeId] ?? 0,
        alreadly_reward: Number(group(player).taken[typeId]?.includes(Number(quota)) ?? false),
        isCanGet: Number(canTakeExtra(player, typeId, Number(quota))),
        rewards: asRewards(reward),
      })),
    };
  });
  return { activity_type: ActivityTyps.TimeLimeiGroupBuy, start_time: start, end_time: end, gResGrouponInfo: packs };
}

/** Everybody who is here sees the number of buyers rise. */
export function countBuyer(player: Player, type: number): void {
  raise(group(player.world).buyers, type);
  for (const one of player.world.present) if (groupBuy.isOn(one)) one.push('GResGrouponActivityInfo', groupBuyOf(one));
}

rivalsAct('rivals-group-buy', MINUTE, (_, player) => {
  if (groupBuy.isOn(player)) countBuyer(player, player.world.dice.pick([1, 1, 1, 2, 2, 3]));
});
