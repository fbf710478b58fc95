import { expect, test } from 'vitest';
import { till } from '../../../../practice/cashier/orders.ts';
import { play } from '../../../../tests/support/play.ts';
import { lumo } from '../../../lumo.ts';

test.each(['refuse', 'lose'] as const)(
  'nobody is promised a first purchase’s bonus a second time (%s)',
  async (befall) => {
    const game = await play({
      manners: '',
      language: 'En',
      like: 'tycoon',
      given: (player) => void Object.assign(till(player), { paid: 232, bought: [201, 202, 203, 204] }),
    });
    game[befall]('GReqRechargeList');
    await game.open(lumo.MallCommand.MALL_RECHARGE);
    await game.wait(12_000);
    // He has had it for the smallest four; what the window does not know it may leave out.
    const row = game.view(lumo.Recharge).list_RechargeItem.list.rowAt(0);
    expect(row ? game.read(row) : '').not.toMatch(/First buy/);
  },
);
