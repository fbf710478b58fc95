/*
 * Checks that the festival seasons change incomes and gold prices by the amounts their pages
 * state. Each case plays the same request in a quiet world and in a festive one, reads the change
 * in the purse or mailbox, and compares the two through the setting or rate the rules use. The
 * imported rule modules fill the rules map that the requests are looked up in, so those bare
 * imports must stay.
 */
import { expect, test } from 'vitest';
import { MoneyTypeConfig } from '../../src/core/MoneyTypeConfig.ts';
import { staffSkillIds } from '../../src/staff/model/formulas.ts';
import { openPracticeAccount } from '../accounts.ts';
import { handOver, round } from '../contest/arena.ts';
import { passTime } from '../kit/due.ts';
import { chooseSeason, inbox, MINUTE, type Player, type Season } from '../kit/index.ts';
import { portfolio } from '../market/portfolio.ts';
import { type RequestName, requestId, rules } from '../rule.ts';
import '../rules/04-stock.ts';
import '../rules/05-staff-growth.ts';
import '../rules/15-trade-goods.ts';
import { employ, makeStaff } from '../staff/roster.ts';
import { World } from '../world.ts';
import { setting } from './dailyHours.ts';
import { staffDiscounts } from './sales.ts';

function tycoonIn(season: Season): Player {
  // Both worlds start from one fixed time, so only the season differs between them. Starting at
  // 11:45 lets the arena case reach 12:00 with its step of 15 minutes.
  const world = new World(
    undefined,
    () => {},
    () => new Date(2030, 0, 10, 11, 45).getTime(),
  );
  chooseSeason(world, season);
  return world.player(openPracticeAccount(world, 'tycoon', 'tycoon'));
}

/** What a request brings in. */
function gain(player: Player, request: RequestName, fields: object): number {
  const before = player.role.cash;
  rules.get(requestId(request))!(fields as never, player, player.world);
  return player.role.cash - before;
}

/** Each that the festival's page promises to multiply, as the purse or the mailbox has it. */
const incomes: Record<string, (player: Player) => number> = {
  'gains on shares'(player) {
    portfolio(player).holdings[1] = { hold_number: 100, total_cost: 100 };
    // The 100 taken off is what the shares cost, which leaves the gain alone to be compared.
    return gain(player, 'GReqStockSell', { stock_id: 1, sell_time: player.seconds, sell_number: 100 }) - 100;
  },
  shipping(player) {
    player.world.dice.load(0.999, 0.999);
    return gain(player, 'GReqTradeBoatDeliverGoods', { boat_id: 3, goods_num: 10 });
  },
  'the clan arena'(player) {
    handOver(player, round(player).posts[0], player.role.rid);
    // The post pays by mail only after time has passed, so this income is read from the inbox and
    // not from cash.
    player.world.moveClock(15 * MINUTE);
    passTime(player.world);
    return inbox(player).mails[0].goods.silver!;
  },
};

test.each(Object.entries(incomes))('%s: the festival pays as much more as it promises', (_, income) => {
  const [usual, festive] = (['quiet', 'winter'] as const).map((season) => income(tycoonIn(season)));
  expect(usual).toBeGreaterThan(0);
  expect(festive).toBe(Math.floor((usual * setting('Trade_Stock_ClanBattle_Income_Times')) / 1000));
});

/** What the festival's page promises for less gold, with the row of the page. */
test.each<[RequestName, row: number]>([
  ['GReqStaffUpstar', 0],
  ['GReqStaffSkillUpgrade', 1],
  ['GReqStaffSkillTransform', 1],
  ['GReqStaffSkillSpecify', 1],
  ['GReqStaffAddSkillStudyChance', 2],
])('%s: the festival takes as much less gold as it promises', (request, row) => {
  const spent = (player: Player): number => {
    const [known, lacked] = staffSkillIds;
    const { staff_id } = employ(player, makeStaff(player, { level: 9, skills: [known] }));
    // Studying a chance needs a skill the employee lacks; the other requests work on the one
    // already known.
    const skill_id = request === 'GReqStaffAddSkillStudyChance' ? lacked : known;
    const choice = { staff_id, skill_id, skill_ids: [known], target_id: lacked };
    const before = player.role.binding_gold;
    rules.get(requestId(request))!({ ...choice, money_type: MoneyTypeConfig.MTC_GOLD } as never, player, player.world);
    return before - player.role.binding_gold;
  };
  const festival = tycoonIn('sales');
  const usual = spent(tycoonIn('quiet'));
  expect(usual).toBeGreaterThan(0);
  // The row is a place in the filtered list, so it fits only while all three staff sales are on.
  expect(spent(festival)).toBe(Math.ceil((usual * staffDiscounts(festival)[row].rate) / 1000));
});
