import { expect, test } from 'vitest';
import { lumo } from '../../src/lumo.ts';
import { play } from './play.ts';

test('a gift code pays once', async () => {
  const game = await play();
  const gold = lumo.RoleData.Gold;
  await game.open(lumo.SettingCommand.EXCHANGE_CODE);
  const view = game.view(lumo.ExchangeCodeView);
  await game.type(view.label_code, 'lumo');
  await game.tap(view.cb_exchange_btn);
  expect([lumo.RoleData.Gold, game.player.role.gold]).toEqual([gold + 20, gold + 20]);
  await game.close();
});
