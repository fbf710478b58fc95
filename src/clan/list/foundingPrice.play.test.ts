import { expect, test } from 'vitest';
import { play } from '../../../tests/support/play.ts';
import { lumo } from '../../lumo.ts';

test.each(['refuse', 'lose'] as const)(
  'nobody pays the dear price while a clan costs the usual one (%s)',
  async (befall) => {
    const game = await play({ manners: '', given: ({ role }) => void Object.assign(role, { gold: 5000 }) });
    const usual = Number(lumo.Config.ClanSystem.Create_Gold.Value);
    game[befall]('GReqClanList');
    await game.open(lumo.ClanCommand.ClanListPanel);
    await game.wait(12_000);
    await game.tap(game.view(lumo.ClanListPanel).btnCreate);
    const form = game.view(lumo.CreateClanPanel);
    await game.type(form.inputName, 'Lumos');
    if (!game.obstacle(form.btnCreate)) await game.tap(form.btnCreate);
    if (game.shows(lumo.UIDialog)) await game.confirm();
    await game.wait(1000);
    expect(5000 - game.player.role.gold).toBeLessThanOrEqual(usual);
  },
);

test('who asks for the price before the list has come finds all clans in it', async () => {
  const game = await play({ manners: '' });
  const open = async (): Promise<number> => {
    await game.open(lumo.ClanCommand.ClanListPanel);
    await game.wait(1000);
    return game.view(lumo.ClanListPanel).clans.items?.length ?? 0;
  };
  game.hold('GReqClanList');
  expect(await open()).toBe(0);
  await game.tap(game.view(lumo.ClanListPanel).btnCreate);
  await game.tap(game.view(lumo.CreateClanPanel).btnCreate);
  await game.release('GReqClanList');
  await game.wait(1000);
  const { length } = lumo.ClanInfo.ClanList;
  lumo.UpManager.closeAll(false);
  expect(length).toBe(await open());
});
