import { expect, test } from 'vitest';
import { play, type Playing } from '../../tests/support/play.ts';
import { books } from '../../tests/tour/everySample.ts';
import { differences } from '../../tests/tour/WayHome.ts';
import { Screen } from '../engine/platform/Screen.ts';
import { lumo } from '../lumo.ts';

// ── A company is founded ─────────────────────────────────────────────────────────────────────────────────────────────

test.each<[string, (game: Playing, deed: () => unknown) => Promise<void>]>([
  ['looks away', (game, deed) => game.lookAway(deed)],
  ['has an iPhone', (game, deed) => game.breakLine(deed)],
  [
    'comes into another network',
    async (game, deed) => {
      game.backstage.isDead = true;
      await deed();
      game.stage.emit(Screen.ONLINE);
      await game.cutLine();
    },
  ],
])('who founds a company, and %s as the line breaks, goes on with it', async (_, lose) => {
  const game = await play({ like: 'new', manners: '' });
  await game.type(game.view(lumo.RoleCreate).input_Name, '远帆');
  await lose(game, () => game.tap(game.view(lumo.RoleCreate).Btn_Sure));
  await game.until(() => game.shows(lumo.SecretaryCreateView));
  await game.wait(1000);
  await lose(game, () => game.tap(game.view(lumo.SecretaryCreateView).btn_Sure));
  await game.until(() => !lumo.LoadControl.IS_LOADING && lumo.Utils.getMapObject());
  expect([lumo.RoleData.Nick, game.player.role.nick, game.toasts, game.shows(lumo.UIDialog)]).toEqual([
    '远帆',
    '远帆',
    [],
    false,
  ]);
  expect(differences(game, books)).toEqual([]);
});

// ── The player is back before the new line ───────────────────────────────────────────────────────────────────────────

const GOLD_CARD = 9043;

test('who buys as the line breaks, and again before there is a new one, has bought once', async () => {
  const game = await play({
    manners: '',
    given: ({ role }) => void Object.assign(role, { gold: 2000, binding_gold: 0 }),
  });
  await game.open(lumo.MallCommand.MALL_BUYTOOL, { id: GOLD_CARD });
  const buy = async (): Promise<void> => {
    await game.tap(game.view(lumo.MallBuyTool).cb_gold_buy);
    await game.confirm();
  };
  game.hold('GReqLogin');
  await game.lookAway(buy);
  await buy();
  await game.release('GReqLogin');
  await game.wait(3000);
  expect(game.player.role.gold).toBe(2000 - 320);
  expect(differences(game, books)).toEqual([]);
});
