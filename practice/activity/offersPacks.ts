import { PackState } from '../../src/activity/reward/offers/packs/PackState.ts';
import { ActivityTyps } from '../../src/core/shared/activityTypes.ts';
import { IGoldType } from '../../src/core/shared/paidGoods.ts';
import { SecretaryType } from '../../src/core/shared/SecretaryType.ts';
import { sells } from '../cashier/orders.ts';
import {
  asRewards,
  corner,
  daily,
  due,
  type Goods,
  named,
  type Player,
  refuse,
  type Row,
  seasonOf,
  sendMail,
  share,
  table,
  times,
  together,
  when,
} from '../kit/index.ts';
import { runs } from './timetable.ts';

// ── The ladder: the novice pack, and the super-value packs ──

runs(ActivityTyps.OneRecharge);

/** `since` is when the player first heard of them, and `isQuick` whether he bought the novice pack soon after. */
const packs = corner('gift-packs', () => ({ states: [] as PackState[], since: 0, isQuick: false }));

export function packsOf(player: Player) {
  const own = packs(player);
  if (!own.since) own.since = player.seconds;
  const [{ ExtraReward, ExtraRewardTime }] = table('BuyGift');
  return {
    states: table('BuyGift').map((_, stage) => own.states[stage] ?? PackState.open),
    extraTime: Math.max(0, own.since + ExtraRewardTime - player.seconds),
    extra: own.isQuick ? ExtraReward : null,
    put: (stage: number, state: PackState) => void (own.states[stage] = state),
  };
}

share('gift-packs', [], (player, { kind }) => {
  if (kind === 'tycoon') packs(player).states = [PackState.received];
});

sells(IGoldType.gift, {
  check: (player, { SubType }) =>
    void (packsOf(player).states[SubType] === PackState.open || refuse('refused.boughtAlready')),
  deliver(player, { SubType }) {
    const { put, extraTime } = packsOf(player);
    put(SubType, PackState.bought);
    if (SubType === 0) packs(player).isQuick = extraTime > 0;
  },
});

// ── The boxes ──

/** What is bought waits for ever to be opened; how many there are counts for the day. */
export const bought = corner('boxes', () => ({ waiting: {} as Record<number, number> }));
export const usedToday = daily('boxes-today', () => ({ times: {} as Record<number, number> }));

export const boxesOf = (player: Player) =>
  table('PreferentialGift').map(({ Id }) => ({
    type: Id,
    limit_times: usedToday(player).times[Id] ?? 0,
    reward: bought(player).waiting[Id] ?? 0,
  }));

export const boxOf = (id: number): Row<'PreferentialGift'> =>
  table('PreferentialGift').find(({ Id }) => Id === id) ?? refuse('refused.notOnSale');

const addTo = (counts: Record<number, number>, id: number, more = 1): void =>
  void (counts[id] = (counts[id] ?? 0) + more);

export function useBox(player: Player, id: number): void {
  if (boxOf(id).Type === 0) {
    if ((usedToday(player).times[id] ?? 0) >= boxOf(id).LimitNum) refuse('refused.giftTaken');
    return addTo(usedToday(player).times, id);
  }
  if (!bought(player).waiting[id]) refuse('refused.giftNotEarned');
  addTo(bought(player).waiting, id, -1);
}

sells(IGoldType.preferentialGift, {
  check(player, { SubType }) {
    if ((usedToday(player).times[SubType] ?? 0) >= boxOf(SubType).LimitNum) refuse('refused.boughtAlready');
  },
  deliver(player, { SubType }) {
    addTo(usedToday(player).times, SubType);
    addTo(bought(player).waiting, SubType);
    player.push('GResPreferentialGiftInfos', { infos: boxesOf(player) });
  },
});

// ── The limited gifts ──

/** By their price; `former` is what they cost otherwise. */
const LIMITED: Record<number, { former: number; limit: number; goods: Goods }> = {
  6: { former: 18, limit: 3, goods: { item: [{ id: 9024, num: 1 }], silver: 300, bindingGold: 60 } },
  12: {
    former: 40,
    limit: 3,
    goods: {
      item: [
        { id: 9054, num: 10 },
        { id: 9052, num: 5 },
      ],
      bindingGold: 120,
    },
  },
  30: { former: 98, limit: 2, goods: { car: [{ id: 6, etime: 604800 }], item: [{ id: 9042, num: 1 }], cash: 300000 } },
  68: {
    former: 198,
    limit: 2,
    goods: {
      item: [
        { id: 9073, num: 1 },
        { id: 9104, num: 3 },
      ],
      bindingGold: 680,
    },
  },
  128: { former: 388, limit: 1, goods: { car: [{ id: 8 }], item: [{ id: 9043, num: 1 }], silver: 8000, gold: 1280 } },
};

const limitedGifts = runs(ActivityTyps.LimitTimeGift, {
  button: 'LimitTimeGift',
  details: (player, tell) => tell('GResLimitGiftMessage', { message: limitedOf(player) }),
});

const limitedProgress = limitedGifts.progress(() => ({
  bought: {} as Record<number, number>,
  waiting: {} as Record<number, number>,
}));

function limitedOf(player: Player) {
  const own = limitedProgress(player);
  return Object.entries(LIMITED).map(([price, { former, limit, goods }]) => ({
    type: Number(price),
    price: former,
    gift: named(`limitedGift.${price}`),
    buy_number: own.bought[Number(price)] ?? 0,
    limit_number: limit,
    get_number: own.waiting[Number(price)] ?? 0,
    rewards: asRewards(goods),
  }));
}

export function takeLimited(player: Player, price: number): Goods {
  const { waiting } = limitedProgress(player);
  if (!waiting[price]) refuse('refused.giftNotEarned');
  waiting[price]--;
  return LIMITED[price].goods;
}

sells(IGoldType.limitGift, {
  check(player, { Money }) {
    limitedGifts.require(player);
    if ((limitedProgress(player).bought[Money] ?? 0) >= (LIMITED[Money]?.limit ?? 0)) refuse('refused.boughtAlready');
  },
  deliver(player, { Money }) {
    addTo(limitedProgress(player).bought, Money);
    addTo(limitedProgress(player).waiting, Money);
    offerEnds.at(player, seasonOf(player).end, {});
  },
});

/** What has been paid for and not been claimed comes by mail. */
function sendRest(player: Player): void {
  const own = limitedProgress(player);
  const rest = Object.entries(own.waiting).flatMap(([price, count]) =>
    count ? times(count, LIMITED[Number(price)].goods) : [],
  );
  if (!rest.length) return;
  own.waiting = {};
  sendMail(player, SecretaryType.MAct_GiftExpire, { goods: together(...rest) });
}
const offerEnds = due('limited-gifts-end', sendRest);
when('seasonLeft', sendRest);
