/*
 * Runs a fruit machine whose draws give either items or a share of a gold pool that the whole
 * world plays for. Each paid request feeds the pool first and then draws, and a share won is taken
 * out at once, so later draws see a smaller pool. The draws a player has made are kept in
 * `progress` for the gifts, while the pool and its log are shared, also with the rivals.
 */
import type { FruitMachineLogBean } from '../../data/schema/messages.d.ts';
import { ActivityTyps } from '../../src/core/shared/activityTypes.ts';
import { runs } from '../activity/timetable.ts';
import {
  countDraws,
  freshWheel,
  type Gift,
  giveBallots,
  hasGifts,
  type Prize,
  rollerRecord,
  takeGift,
} from '../activity/wheels.ts';
import {
  give,
  MINUTE,
  MoneyEvent,
  named,
  on,
  pay,
  type Player,
  refuse,
  rivalsAct,
  seasonal,
  settingIn,
  type World,
} from '../kit/index.ts';
import { announce, who } from '../social/chat.ts';

const WHY = MoneyEvent.FruitMachine;
const TICKET = 9862;
const NOTICE = 58015;
const LOG_LENGTH = 30;
const FIRST_POOL = 2000;

/** The cells in order. Those without a count are shares of the pool: first, second and third prize. */
export const fruitSlots: readonly Prize[] = [
  [9072, 1, 1],
  [2, 0, 3],
  [1, 0, 1],
  [3, 0, 8],
  [9054, 3, 18],
  [9055, 3, 18],
  [9061, 2, 16],
  [9064, 1, 12],
  [9053, 1, 12],
  [9104, 1, 4],
];
const OPTIONS = [
  { num: 1, gold: 20 },
  { num: 10, gold: 180 },
];
const GIFTS: readonly Gift[] = [
  [5, { silver: 600, item: [{ id: 9055, num: 3 }] }],
  [20, { item: [{ id: 9064, num: 3 }] }],
  [50, { bindingGold: 100, item: [{ id: 9023, num: 2 }] }],
  [100, { item: [{ id: 9072, num: 1 }], car: [{ id: 6 }] }],
];
/**
 * By prize number less one, as the names of the settings spell them.
 */
const SHARES = ['First', 'Second', 'Third'];

const machine = runs(ActivityTyps.FruitRoller, {
  details(player, tell) {
    // The shares of the pool are no items, so they are kept out of the list that the details show.
    const items = fruitSlots.filter(([, count]) => count > 0);
    const { list, ...record } = rollerRecord(player, progress, items, GIFTS);
    tell('GResFruitMachineInfo', {
      ...record,
      list: list.map((item) => ({ item, special: 0, effects: 0 })),
      times: OPTIONS,
      spend_items: TICKET,
      main_title: named('draws.fruit'),
      bonus_pool: pool(player.world).gold,
    });
  },
});
const progress = machine.progress(freshWheel);
hasGifts(progress, GIFTS);
const pool = seasonal('fruit-machine-pool', () => ({ gold: FIRST_POOL, log: [] as FruitMachineLogBean[] }));

function log({ world, role, seconds }: Player, type: 0 | 1, id: number, num: number): void {
  const own = pool(world);
  own.log.unshift({ rid: role.rid, type, id, num, time: seconds, nick: role.nick, server_name: named('server.1') });
  // New entries go in front, so cutting the length drops the oldest. The minimum matters while the
  // log is short: setting a greater length would leave holes at its end.
  own.log.length = Math.min(own.log.length, LOG_LENGTH);
}

/** Takes a share out of the pool, and lets everybody know. */
function winShare(winner: Player, prize: number): number {
  const { world } = winner;
  // Prize 2 reads the setting with `Second` in its name. The setting is in thousandths: at 100, a
  // pool of 2000 pays 2000 × 0.1 = 200 and keeps 1800. Parts of a gold are rounded down and stay
  // in the pool.
  const name = `Fruit_Machine_${SHARES[prize - 1]}_Prize_Proportion`;
  const share = settingIn('ActivitySystem', name) / 1000;
  const gold = Math.floor(pool(world).gold * share);
  pool(world).gold -= gold;
  log(winner, 0, prize, gold);
  announce(listeners(world), NOTICE, [...who(winner), gold]);
  return gold;
}

const listeners = (world: World): Player[] => world.present.filter((player) => machine.isOn(player));

on('GReqUseFruitMachine', ({ num, type }, player, world) => {
  machine.require(player);
  const { gold } = OPTIONS.find((one) => one.num === num) ?? refuse('refused.wheelOption');
  // Tickets are paid one for each draw, so ten draws take ten of them; only gold has the lower
  // price for ten.
  pay(player, type === 1 ? { item: [{ id: TICKET, num }] } : { gold }, WHY);
  giveBallots(player, num > 1, WHY);
  // Half the gold price goes into the pool, also when tickets were paid: 10 for one draw, 90 for
  // ten. It is added before the draws, so a share won now includes it.
  pool(world).gold += Math.floor(gold / 2);
  countDraws(player, progress, num);
  const items = [];
  const reward = [];
  for (let draw = 0; draw < num; draw++) {
    // The weights add up to 93, so the first prize, with a weight of 1, is the rarest along with
    // the first cell.
    const [id, count] = world.dice.pick(fruitSlots, ([, , weight]) => weight);
    // Without a count the id is no item but the number of the prize, 1 to 3. In the log such wins
    // have type 0, and items type 1.
    if (count === 0) {
      const won = winShare(player, id);
      give(player, { gold: won }, WHY);
      reward.push({ id, gold: won });
    } else {
      log(player, 1, id, count);
      give(player, { item: [{ id, num: count }] }, WHY);
      items.push({ item_id: id, number: count, time: 0 });
    }
  }
  return { items, reward };
});

on('GReqFruitMachinePointReward', ({ times }, player) => {
  machine.require(player);
  takeGift(player, progress, GIFTS, times, WHY);
  return {};
});

on('GReqFruitMachineLogList', (_, _player, world) => ({ List: pool(world).log }));

// Each of their wins rolls over the whole screen, so it has to be a rare event.
rivalsAct('fruit-machine', 25 * MINUTE, (rival) => {
  pool(rival.world).gold += 750;
  // Third prize is named three times, second once and first not at all, so rivals never take the
  // first prize.
  winShare(rival, rival.world.dice.pick([2, 3, 3, 3]));
});
