import { describe, expect, test, vi } from 'vitest';
import { play, type Playing } from '../../../tests/support/play.ts';
import { text } from '../../core/words.ts';
import { Resources, resources } from '../../engine/resource/Resources.ts';
import { lumo } from '../../lumo.ts';
import type { TileMap } from '../../map/ground/TileMap.ts';

const pressLogin = (game: Playing, then = {}) => game.tap(game.view(lumo.LoadingUI).m_pLoginBtn, then);
/** The next moment counts: a late server is not waited for. */
const AT_ONCE = { wait: 0 };

async function expectTheCity(game: Playing): Promise<void> {
  await game.until(() => !lumo.LoadControl.IS_LOADING && lumo.Utils.getMapObject());
  await game.skip({ minutes: 1 });
  expect([game.shows(lumo.ToolBarPanel), lumo.UpManager.havePanel]).toEqual([true, false]);
  expect(lumo.RoleData.RoleID).toBe(game.player.role.rid);
}

/** Until the returned function is called, the map's signs are on their way. */
function holdMapSigns(): () => void {
  const load = resources.loadGroup.bind(resources);
  let arrive = (): void => {};
  const signs = new Promise<void>((done) => (arrive = done));
  vi.spyOn(resources, 'loadGroup').mockImplementation(async (group, priority) => {
    if (group === 'Map_chunk') await signs;
    return load(group, priority);
  });
  return arrive;
}

test("the player's state loads beside the map's signs, and the map waits for them", async () => {
  const game = await play({ login: false });
  const arrive = holdMapSigns();
  await pressLogin(game);
  await game.wait(1000);
  expect(game.requests).toContain('GReqShopList');
  expect(lumo.Utils.getMapObject()).toBeFalsy();
  arrive();
  await expectTheCity(game);
});

test.each([
  ['wait a moment for their pictures', true],
  ['do not wait in vain for them where the line took long for less', false],
])('the bars %s', async (_, isWaiting) => {
  const game = await play({ login: false });
  vi.spyOn(resources, 'travelTime').mockReturnValue(isWaiting ? 300 : 1000);
  const arrive = holdMapSigns();
  await pressLogin(game, AT_ONCE);
  await game.wait(1000);
  vi.spyOn(resources, 'awaitsPictures').mockReturnValue(true);
  arrive();
  await game.until(() => lumo.GameMain.getToolBar());
  await game.wait(50);
  const bars = [lumo.GameMain.getMenuPanel(), lumo.GameMain.getToolBar()];
  expect(bars.map((bar) => bar?.veiled)).toEqual([isWaiting, isWaiting]);
});

test('who reads the login screen finds the ground of his city there', async () => {
  const game = await play();
  const map = (): TileMap => lumo.Utils.getMapObject() as never;
  // Wherever he looked last, the next login begins at the block in the middle.
  map().setPosition(map().x - 300, map().y - 200);
  map().showMap();
  lumo.Utils.refreshMap();
  const fetched = vi.spyOn(resources, 'loadItem');
  await game.visit();
  await game.wait(1000);
  const known = fetched.mock.calls.map(([key]) => key);
  await game.enter();
  const { x, y, m_pCacheMaps, tileWidth, tileHeight, scale } = map();
  const seen = m_pCacheMaps.filter((piece) => {
    const [left, top] = [x + piece.x * scale, y + piece.y * scale];
    return left < game.stage.width && left + tileWidth > 0 && top < game.stage.height && top + tileHeight > 0;
  });
  expect(seen.length).toBeGreaterThan(4);
  expect(known).toEqual(expect.arrayContaining(seen.map(({ wanted }) => wanted)));
});

test('the loading screen stays until there is a map, and what is said meanwhile is heard', async () => {
  const game = await play({ login: false });
  game.hold('GReqEnterMap');
  await pressLogin(game, AT_ONCE);
  await game.until(() => game.requests.includes('GReqScanStaff') && !lumo.GameInfo.isLoading);
  expect(lumo.LoadControl.IS_LOADING).toBe(true);
  await game.breakLine(() => void (game.player.role.nick = 'Renamed'), 100);
  await game.release('GReqEnterMap');
  await expectTheCity(game);
  expect(lumo.RoleData.Nick).toBe('Renamed');
});

test('the company has its tasks although the departments are told last', async () => {
  const game = await play({ login: false });
  game.hold('GReqDepartmentList');
  await pressLogin(game);
  await game.wait(1000);
  await game.release('GReqDepartmentList');
  await expectTheCity(game);
  expect(lumo.TaskData.MainTaskList.length).toBeGreaterThan(0);
});

describe('a login that does not get on', () => {
  /** What has come behind the login screen is too old by then. One that hangs is asked for once more. */
  const silence = async (game: Playing, ...files: string[]): Promise<void> => {
    await game.skip({ minutes: 2 });
    game.backstage.silences.push(...files, ...files);
  };

  test.each<[string, (game: Playing) => unknown, says: string]>([
    ['the login is refused', (game) => game.refuse('GReqLogin'), 'loginRefused'],
    ['the login is lost', (game) => game.lose('GReqLogin'), 'loginStalled'],
    ['the role is refused', (game) => game.refuse('GReqRoleInfo'), 'loginRefused'],
    ['the shops are refused', (game) => game.refuse('GReqShopList'), 'loginRefused'],
    ['the shops are lost', (game) => game.loseAnswer('GReqShopList'), 'loginStalled'],
    ['the staff is refused', (game) => game.refuse('GReqScanStaff'), 'loginRefused'],
    ['the tables never come', (game) => silence(game, 'h5-config'), 'loginStalled'],
    ['the texts never come', (game) => silence(game, 'h5-LanguageCn'), 'loginStalled'],
    ['neither tables nor texts come', (game) => silence(game, 'h5-config', 'h5-LanguageCn'), 'loginStalled'],
    ['the first map is refused', (game) => game.refuse('GReqEnterMap'), 'mapFail'],
    ['the first map is lost', (game) => game.lose('GReqEnterMap'), 'mapFail'],
  ])('says so and tries again when %s', async (_, trouble, says) => {
    const game = await play({ login: false });
    await trouble(game);
    await pressLogin(game);
    await game.until(() => game.shows(lumo.UIDialog));
    expect(await game.confirm()).toContain(text(says));
    await expectTheCity(game);
  });

  test('is left alone as long as anything arrives', async () => {
    const game = await play({ login: false });
    await silence(game, 'h5-config');
    await pressLogin(game);
    for (let i = 0; i < 6; i++) {
      await game.skip({ seconds: 10 });
      resources.emit(Resources.ARRIVING);
    }
    expect(game.shows(lumo.UIDialog)).toBe(false);
  });

  test.each(['GReqShopList', 'GReqEnterMap'] as const)('takes its question back when %s is only late', async (late) => {
    const game = await play({ login: false });
    game.hold(late);
    await pressLogin(game);
    await game.skip({ seconds: 16 });
    await game.until(() => game.shows(lumo.UIDialog));
    await game.release(late);
    await expectTheCity(game);
  });
});

describe('a newcomer', () => {
  const found = (game: Playing) => game.tap(game.view(lumo.RoleCreate).Btn_Sure);
  const hire = (game: Playing) => game.tap(game.view(lumo.SecretaryCreateView).btn_Sure);

  test('may think as long as they like, and goes on although both answers are lost', async () => {
    const game = await play({ like: 'new', manners: '' });
    await game.skip({ minutes: 5 });
    game.loseAnswer('GReqInit');
    await found(game);
    await game.skip({ seconds: 10 });
    game.loseAnswer('GReqInitSecretary');
    await hire(game);
    await game.skip({ seconds: 10 });
    await game.until(() => !lumo.LoadControl.IS_LOADING);
    expect(lumo.RoleData.Nick).toBe(game.player.role.nick);
  });

  test('keeps the name for another try when the request never arrived', async () => {
    const game = await play({ like: 'new' });
    await game.type(game.view(lumo.RoleCreate).input_Name, '远帆');
    game.lose('GReqInit');
    await found(game);
    await game.skip({ seconds: 10 });
    expect(game.toasts).toEqual([text('loginStalled')]);
    await found(game);
    expect([game.shows(lumo.SecretaryCreateView), game.player.role.nick]).toEqual([true, '远帆']);
  });

  test('whom the server lets in no more reads why', async () => {
    const game = await play({ like: 'new', manners: '' });
    game.lose('GReqInit');
    game.refuse('GReqLogin', 'Back at noon.');
    await found(game);
    await game.skip({ seconds: 10 });
    expect(await game.confirm()).toContain('Back at noon.');
    await game.enter();
    expect(game.shows(lumo.RoleCreate)).toBe(true);
  });
});

test('our own words are there although the platform publishes only texts with numbers', async () => {
  const game = await play({ language: 'En' });
  await game.open(lumo.SSecretaryCommand.SSECRETARY_OPEN_EMAIL);
  const { AllDeleteBtn, AllGetBtn } = game.view(lumo.EmailView);
  expect([AllDeleteBtn.text, AllGetBtn.text]).toEqual(['Delete read', 'Claim all']);
});

test('an expired login is renewed', async () => {
  const game = await play();
  vi.spyOn(game.world, 'key', 'get').mockReturnValue('another');
  game.backstage.start();
  await game.wait();
  await game.confirm();
  await pressLogin(game);
  await game.confirm();
  await pressLogin(game);
  await expectTheCity(game);
});

test('a login that has expired leads back to the login screen, which asks for a new signature', async () => {
  // In an app, the shell logs out.
  const game = await play({ manners: '' });
  await game.push('GResError', { error: 11035 });
  expect(lumo.AppConfig.Server.id).toBe(0);
  expect(await game.confirm()).toContain(text(11035));
  await pressLogin(game);
  await expectTheCity(game);
});

test('the reason of a kick stays when the line closes after it', async () => {
  const game = await play();
  await game.push('GResDuplicateLogin', {});
  await game.cutLine();
  expect(await game.confirm()).toContain(text(11019));
});

test('whatever lay over the game when the line was lost, the way out is free', async () => {
  const game = await play();
  lumo.MaskUtils.showMaskTrans(() => undefined);
  lumo.UpManager.showTransMask(5000);
  lumo.ChatNewsTickerView.Instance.AddMsg({ id: 0, content_type: 5, chat_msg: { chat_data: 'News' } });
  lumo.GainEffectManager.getInstance().AddMessage(lumo.MoneyTypeConfig.MTC_CASH, 5);
  await game.wait(500);
  expect(game.shows(lumo.ChatNewsTickerView)).toBe(true);
  await game.cutLine();
  await game.wait(500);
  const { tickerLevel, coinLevel } = lumo.AppMediator.app();
  expect([...tickerLevel.children, ...coinLevel.children]).toEqual([]);
  expect(game.obstacle(game.view(lumo.UIDialog).btnOk)).toBeUndefined();
  await game.confirm();
  await game.until(() => game.shows(lumo.LoadingUI));
});

test('the login screen follows the chosen language', async () => {
  const game = await play();
  lumo.SettingData.setCurLanguageType(3);
  await game.visit();
  const view = game.view(lumo.LoadingUI);
  expect(game.read(view).replace(view.m_pServerName.text, '')).not.toMatch(/\p{Script=Han}/u);
});

test.each(['Cn', 'En'] as const)('the agreement fits a very narrow screen in %s', async (language) => {
  const game = await play({ language, login: false });
  await game.resize(2100);
  const { userProto_group, m_userTxt, m_companyTxt } = game.view(lumo.LoadingUI);
  const { x, width } = userProto_group.globalBounds;
  expect(x).toBeGreaterThan(20);
  expect(x + width).toBeLessThan(730);
  for (const link of [m_userTxt!, m_companyTxt!]) expect(link.globalBounds.height).toBeGreaterThan(50);
  await game.tap(m_companyTxt);
  expect(game.shows(lumo.UserPrivacyView)).toBe(true);
});
