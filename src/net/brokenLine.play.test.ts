import { describe, expect, test } from 'vitest';
import { play, type Playing } from '../../tests/support/play.ts';
import { books } from '../../tests/tour/everySample.ts';
import { differences } from '../../tests/tour/WayHome.ts';
import { text } from '../core/words.ts';
import { taps } from '../engine/display/TouchInput.ts';
import { Screen } from '../engine/platform/Screen.ts';
import { clock } from '../engine/time/Clock.ts';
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

test('who is back buys at once, though something that the login does not wait for is never answered', async () => {
  const game = await play({
    manners: '',
    given: ({ role }) => void Object.assign(role, { gold: 2000, binding_gold: 0 }),
  });
  await game.open(lumo.MallCommand.MALL_TOOLS);
  game.lose('GReqDailyFeastInfo');
  await game.lookAway(() => {});
  lumo.MallData.buyItem(lumo.MallData.getItemInfo({ id: GOLD_CARD })!, 1);
  await game.wait(1500);
  expect(game.player.role.gold).toBe(2000 - 320);
});

test('he does, too, after a purchase that fell with the line', async () => {
  const game = await play({
    manners: '',
    given: ({ role }) => void Object.assign(role, { gold: 5000, binding_gold: 0 }),
  });
  const buy = (num: number): unknown =>
    taps.hear(() => lumo.MallData.buyItem(lumo.MallData.getItemInfo({ id: GOLD_CARD })!, num), `buy ${num}`);
  await game.open(lumo.MallCommand.MALL_TOOLS);
  game.lose('GReqDailyFeastInfo');
  await game.lookAway(() => buy(1));
  await game.wait(300);
  const { gold } = game.player.role;
  buy(2);
  await game.wait(3000);
  expect(game.player.role.gold).toBeLessThan(gold);
});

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

// ── The new line's login is refused ──────────────────────────────────────────────────────────────────────────────────

test.each(['says so', 'says so, and hangs up'])(
  'who comes back to a server that %s reads why, and has a way on',
  async (how) => {
    const game = await play({ manners: '' });
    const { backstage } = game;
    const why = 'We are back at noon.';
    let isClosed = true;
    backstage.beforeRequest = (name) => {
      if (name !== 'GReqLogin' || !isClosed) return;
      game.refuse('GReqLogin', why);
      if (how !== 'says so') clock.after(100, () => backstage.cut());
    };
    await game.lookAway(() => {});
    await game.wait(5000);
    const read = [...game.toasts, game.read()].join();
    expect(read.split(why)).toHaveLength(2);
    isClosed = false;
    await game.confirm();
    await game.until(() => game.shows(lumo.LoadingUI) || game.shows(lumo.ToolBarPanel));
    if (game.shows(lumo.LoadingUI)) await game.enter();
    expect(differences(game, books)).toEqual([]);
  },
);

// ── Before the login's answer ────────────────────────────────────────────────────────────────────────────────────────

test('own land is known as such before the new line stands', async () => {
  const game = await play({ manners: '' });
  const { row, col } = Object.values(lumo.SceneData.CellGameData).find(
    ({ roleInfo, buildings }) => roleInfo.rid === game.player.role.rid && !buildings.length,
  )!;
  game.hold('GReqLogin');
  await game.lookAway(() => {});
  lumo.SceneData.isClickBlock = true;
  await game.open(lumo.SceneOperCommand.BLOCK_INFO, lumo.TileGID.create(row, col));
  expect(game.view(lumo.BlockInfo).BtnBuild.visible).toBe(true);
});

test('there is a city although the line broke between the state and the first map', async () => {
  const game = await play({ login: false, manners: '' });
  game.hold('GReqEnterMap');
  await game.enter();
  await game.lookAway(() => {});
  game.player.trouble.release(lumo.ConfigProto.PRO_REQ_ENTERMAP);
  await game.until(() => lumo.Utils.getMapObject());
  expect([game.shows(lumo.UIDialog), differences(game, books)]).toEqual([false, []]);
});

test('while the code of the screens is loading, a new line brings the city up to date', async () => {
  const game = await play({ manners: '', download: () => new Promise(() => {}) });
  await game.lookAway(() => {});
  await game.wait(1000);
  expect(game.requests).toContain('GReqLandList');
});

test('what is said before the very first login is accepted is sent', async () => {
  const game = await play({ login: false, manners: '' });
  game.hold('GReqLogin');
  await game.tap(game.view(lumo.LoadingUI).m_pLoginBtn);
  await game.until(() => game.requests.includes('GReqLogin'));
  lumo.CSocket.requestWithProtocol(lumo.ConfigProto.PRO_REQ_HEARTBEAT);
  expect(game.requests).toContain('GReqHeartbeat');
});

// ── Away again ───────────────────────────────────────────────────────────────────────────────────────────────────────

test('who looks away again while a new line is tried has as much patience as before', async () => {
  const game = await play({ manners: '' });
  for (let times = 0; times < 2; times++) {
    await game.lookAway(() => {});
    game.silenceLine();
    await game.skip({ seconds: 40 });
  }
  game.backstage.leaveTunnel();
  await game.wait(1000);
  expect([game.shows(lumo.UIDialog), differences(game, books)]).toEqual([false, []]);
});

describe('in a mini-game on iOS', () => {
  const hide = async (game: Playing, seconds = 5): Promise<void> => {
    lumo.AppConfig.System = 'iOS';
    lumo.CSocket.onWxHide();
    await game.skip({ seconds });
  };

  test('who plays on another device meanwhile is not thrown out there', async () => {
    const game = await play({ manners: '' });
    await hide(game);
    await game.push('GResDuplicateLogin', {});
    lumo.CSocket.onWxShow();
    await game.wait(2000);
    expect(game.read()).toContain(text(11019));
    expect(game.requests).not.toContain('GReqLogin');
  });

  test('who looks away again before the new line is logged in need not wait for it', async () => {
    const game = await play({ manners: '' });
    await hide(game);
    lumo.CSocket.onWxShow();
    game.silenceLine();
    await game.wait(20);
    await hide(game);
    lumo.CSocket.onWxShow();
    await game.wait(2000);
    expect(lumo.CSocket.getInstance().getRspLogin()).not.toBeNull();
    expect([game.shows(lumo.UIDialog), differences(game, books)]).toEqual([false, []]);
  });
});
