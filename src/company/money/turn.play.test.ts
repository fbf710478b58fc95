import { expect, test } from 'vitest';
import { give, MoneyEvent } from '../../../practice/kit/index.ts';
import { play } from '../../../tests/support/play.ts';
import { lumo } from '../../lumo.ts';

test('who is back and taps does not wait for all that his window has asked before', async () => {
  const game = await play({
    like: 'tycoon',
    // Each answer takes up to 600 ms.
    manners: 'late',
    given(player) {
      player.role.cash = 0;
      for (let n = 1; n <= 600; n++) give(player, { cash: n }, MoneyEvent.FriendRivalRob);
    },
  });
  await game.open(lumo.RoleCommand.ROLE_MONEY_INFO, 1);
  const { records, btnGains } = game.view(lumo.RoleMoneyLog);
  for (let page = 1; page <= 30; page++) {
    records.scrollToItem(records.items.length - 1);
    await game.drag(records, { by: { y: -100 } });
    await game.wait(300);
  }
  await game.lookAway(() => {});
  await game.until(() => !lumo.CSocket.isMending);
  await game.tap(btnGains, { wait: 20 });
  const tapped = game.time.now();
  await game.until(() => records.items.length);
  expect(game.time.now() - tapped).toBeLessThan(3000);
});
