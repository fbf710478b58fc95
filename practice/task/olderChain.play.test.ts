import { expect, test } from 'vitest';
import { followGuide } from '../../tests/support/followGuide.ts';
import { play } from '../../tests/support/play.ts';
import type { Player } from '../kit/index.ts';
import { bareShop } from '../land/sites.ts';
import { employ, employAt, makeStaff, StaffPost } from '../staff/roster.ts';
import { progress } from './progress.ts';

const TO_LEVEL_2 = [1001, 2001, 3001, 4001, 37001, 5001, 1002, 12001, 6001];
const TO_SECOND_SHOP = [...TO_LEVEL_2, 7001, 1003, 3002, 4002];
const TO_LEVEL_3 = [...TO_SECOND_SHOP, 1004, 3003, 4003, 5002, 8001, 1005, 6002];

/** A company as an older world has left it, with little in the till. */
const stored =
  ({
    level,
    shops,
    cash,
    claimed,
    reached,
  }: Record<'level' | 'shops' | 'cash', number> & Record<'claimed' | 'reached', number[]>) =>
  (player: Player): void => {
    Object.assign(player.role, { company_level: level, cash, secretary_id: 3 });
    for (let n = 0; n < shops; n++) {
      const { buildings, map_type } = bareShop(player, { x: 1 + n, y: 7 }, 1001 + n);
      const at = { ...buildings[0], map_type };
      for (const post of [StaffPost.KEEPER, StaffPost.CLERK]) employAt(player, post, { level: 1 }, { at });
    }
    for (let n = 0; n < 3; n++) employ(player, makeStaff(player, {}));
    Object.assign(progress(player), { claimed: [...claimed], reached: [...claimed, ...reached], guideRewards: [1] });
  };

test.each([
  {
    stands: 'before the third shop',
    level: 2,
    shops: 2,
    cash: 40_000,
    claimed: TO_SECOND_SHOP,
    reached: [1004],
    due: 50_000,
    to: 6002,
  },
  {
    stands: 'before the fourth',
    level: 3,
    shops: 3,
    cash: 15_000,
    claimed: TO_LEVEL_3,
    reached: [3005],
    due: 50_000,
    to: 6003,
  },
])('a company that an older world left $stands gets its due, once, and is led on', async ({ due, to, ...left }) => {
  const game = await play({ like: 'unattended', given: stored(left) });
  expect(game.player.role.cash).toBe(left.cash + due);
  await game.reload();
  expect(game.player.role.cash).toBe(left.cash + due);
  await followGuide(game, () => progress(game.player).claimed.includes(to));
});
