import { expect, onTestFinished, test, vi } from 'vitest';
import { itemCount } from '../../practice/kit/index.ts';
import { play, type Playing, type PlayOptions } from '../../tests/support/play.ts';
import { books } from '../../tests/tour/everySample.ts';
import { differences } from '../../tests/tour/WayHome.ts';
import { IEffectType } from '../anim/celebration/IEffectType.ts';
import { text } from '../core/words.ts';
import { taps } from '../engine/display/TouchInput.ts';
import { Screen } from '../engine/platform/Screen.ts';
import { Outage } from '../engine/resource/Loader.ts';
import { resources } from '../engine/resource/Resources.ts';
import { RoleGrowth } from '../company/role/RoleGrowth.ts';
import { lumo } from '../lumo.ts';
import { StaffGrowth } from '../staff/model/StaffGrowth.ts';
import { send } from './request.ts';

const GOLD_CARD = 9043;
const PRICE = 320;

test('in a tunnel nothing is bought twice, nobody gets lost, and each answer finds its question', async () => {
  const game = await play({
    manners: '',
    given: ({ role }) => void Object.assign(role, { gold: 2000, binding_gold: 0 }),
  });
  const staff = (): number => Object.keys(lumo.StaffData.m_pStaffList).length;
  const [before, rivals] = [staff(), game.world.rivals.slice(0, 2).map(({ role }) => role)];
  await game.open(lumo.MallCommand.MALL_TOOLS);
  const buy = () => lumo.MallData.buyItem(lumo.MallData.getItemInfo({ id: GOLD_CARD })!, 1);
  await game.tunnel(35_000, async () => {
    for (const { rid } of rivals) {
      buy();
      lumo.StaffModule.ReqStaffHires(1);
      lumo.StaffModule.loadRoster();
      await game.open(lumo.RoleCommand.ROLE_CARDINFO, rid);
      await game.skip({ seconds: 12 });
    }
    // Nothing asks him to try again: what he has asked for is still under way.
    expect(game.toasts).toEqual([]);
    expect(game.read(lumo.ApplicationMediator.app().coinLevel)).toContain(text('lineSilent'));
  });
  await game.wait(1500);
  expect(game.toasts).toContain(text('lineIsBack'));
  expect(game.player.role.gold).toBe(2000 - PRICE);
  expect(staff()).toBeGreaterThan(before);
  expect(differences(game, books)).toEqual([]);
  expect(game.read(game.view(lumo.RoleCardInfo))).toContain(rivals[1].nick);
});

test('who taps a purchase again in a tunnel, because nothing has come of it, has it once, whatever he has bought in between', async () => {
  const game = await play({
    manners: '',
    given: ({ role }) => void Object.assign(role, { gold: 20_000, binding_gold: 0 }),
  });
  await game.open(lumo.MallCommand.MALL_TOOLS);
  const others = lumo.MallData.getItemList().filter(
    ({ tool_id, tool_buyMax }) => tool_id !== GOLD_CARD && !tool_buyMax,
  );
  const other = others.find(({ gold_price }) => gold_price > 0 && gold_price < 2000)!.tool_id;
  const before = [GOLD_CARD, other].map((id) => itemCount(game.player, id));
  await game.tunnel(25_000, async () => {
    for (const id of [GOLD_CARD, other, GOLD_CARD]) {
      await game.open(lumo.MallCommand.MALL_BUYTOOL, { id });
      await game.tap(game.view(lumo.MallBuyTool).cb_gold_buy);
      if (game.shows(lumo.UIDialog)) await game.confirm();
      await game.wait(3000);
      await game.close();
    }
  });
  await game.wait(3000);
  expect([GOLD_CARD, other].map((id, at) => itemCount(game.player, id) - before[at])).toEqual([1, 1]);
});

test('the same goes for whatever else he pays for', async () => {
  const game = await play({ manners: '' });
  const [clerk] = lumo.StaffData.everybody.map(({ staff_id }) => staff_id);
  const [course] = StaffGrowth.coursesOf(1);
  const deeds: Record<string, (choice: number) => unknown> = {
    GReqStaffHires: (way) => lumo.StaffModule.ReqStaffHires(way),
    GReqBankPurchase: (goods) => lumo.BankData.purchase(goods),
    GReqStaffUpgrade: (money) => lumo.StaffModule.raiseLevels(money, [clerk]),
    GReqStaffUpstar: (money) => StaffGrowth.tryStar(clerk, money),
    GReqBatchStaffUpstar: (money) => lumo.StaffModule.ReqBatchUpStar(money, [clerk]),
    GReqStaffSkillUpgrade: (money) => StaffGrowth.raiseSkills(clerk, [1], money),
    GReqStaffSkillStudy: (skill) => StaffGrowth.learnSkill(clerk, skill),
    GReqStaffSkillSpecify: (skill) => StaffGrowth.aimSkill(clerk, skill, 3),
    GReqStaffTrainList: (way) => StaffGrowth.train({ ...course, Way: way }, [clerk]),
    GReqRoleSkillUp: (skill) => RoleGrowth.investInSkill(skill, 1000),
    GReqBanquetSendRedPacket: (type) => lumo.FamousBanquetData.GReqBanquetSendRedPacket(1, type, ''),
    GReqGrouponBuy: (pack) => lumo.GroupBuyMudule.BuyGiftPackage(pack),
    GReqGiveFriends: (gift) => lumo.SocialFriendsModule.GReqGiveFriends(gift, 0, game.world.rivals[0].role.rid),
    GeqShopSurvey: (index) => lumo.ShopSurvey.GeqShopSurvey(game.world.rivals[index].role.rid),
  };
  await game.tunnel(10_000, () => {
    for (const choice of [1, 2, 1]) for (const deed of Object.values(deeds)) taps.hear(() => deed(choice));
  });
  await game.wait(3000);
  const counts = Object.keys(deeds).map((name) => [name, game.requests.filter((sent) => sent === name).length]);
  expect(counts).toEqual(Object.keys(deeds).map((name) => [name, 2]));
});

test('nobody reads of the line for one slow answer, and whoever has read that it is silent hears when it is back', async () => {
  const game = await play({ manners: '' });
  const hire = () => lumo.StaffModule.ReqStaffHires(1);
  game.hold('GReqStaffHires');
  hire();
  await game.skip({ seconds: 9 });
  expect(game.toasts).toEqual([]);
  expect(game.requests.filter((name) => name === 'GReqHeartbeat')).toHaveLength(1);
  await game.release('GReqStaffHires');
  await game.tunnel(12_000, hire);
  await game.wait(1000);
  expect(game.toasts).toEqual([text('lineIsBack')]);
});

test('the clock is set also while the server is asked whether it hears us', async () => {
  const game = await play({ manners: '' });
  lumo.CSocket.onReturn();
  lumo.Utils.ServerTime -= 60_000;
  lumo.TimerQueue.askForTime();
  await game.wait();
  expect(lumo.Utils.getServerTime()).toBeCloseTo(game.player.seconds, -1);
});

test.each<[string, (game: Playing) => unknown, PlayOptions?]>([
  ['something is asked for', () => lumo.StaffModule.loadRoster()],
  ['something is only told', () => send(lumo.ConfigProto.GReqTaskUpdateGuidance, { index: 1, step: 1 })],
  ['a gift waits for its pictures', () => openGiftWithoutPictures()],
  [
    'a secretary is hired',
    (game) => game.tap(game.view(lumo.SecretaryCreateView).btn_Sure),
    { like: 'unattended', given: ({ role }) => void (role.secretary_id = 0) },
  ],
])('on a line that never speaks again, %s: he reads of it, and can go on within a minute', async (_, ask, options) => {
  const game = await play({ manners: '', ...options });
  const says = (key: string) => game.read(lumo.ApplicationMediator.app().coinLevel).includes(text(key));
  game.silenceLine();
  await ask(game);
  await game.skip({ seconds: 6 });
  expect(says('lineSlow')).toBe(true);
  await game.skip({ seconds: 8 });
  expect(says('lineSilent')).toBe(true);
  await game.skip({ seconds: 46 });
  expect(await game.confirm()).toContain(text(730007));
});

function openGiftWithoutPictures(): void {
  const picture = { handle: { destroy() {} }, width: 1, height: 1 };
  const pictures = new Promise<typeof picture>((arrive) => onTestFinished(() => arrive(picture)));
  vi.spyOn(resources['loader'], 'picture').mockReturnValue(pictures);
  lumo.EffectManager.startupEffect(IEffectType.LoginRedPack);
}

test.each<[string, (game: Playing) => Promise<unknown>]>([
  ['speaks again', (game) => game.tunnel(30_000, () => lumo.StaffModule.loadRoster())],
  [
    'is replaced',
    async (game) => {
      game.stage.emit(Screen.DEACTIVATE);
      await game.cutLine();
      await game.wait(30_000);
      game.stage.emit(Screen.ACTIVATE);
      await game.wait(400);
    },
  ],
])('pictures that have failed are there as soon as the line %s', async (_, comeBack) => {
  const game = await play({ manners: '' });
  const end = game.time.now() + 29_000;
  vi.spyOn(resources['loader'], 'picture').mockImplementation(async () => {
    if (game.time.now() < end) throw new Outage();
    return { handle: { destroy() {} }, width: 1, height: 1 };
  });
  const shown = vi.fn();
  resources.load(`heads/${end}.png`, shown);
  await comeBack(game);
  expect(shown).toHaveBeenCalled();
});

test('a line is slow, and not silent, as long as anything comes', async () => {
  const game = await play({ manners: '' });
  const says = (key: string) => game.read(lumo.ApplicationMediator.app().coinLevel).includes(text(key));
  game.hold('GReqStaffHires');
  game.hold('GReqHeartbeat');
  lumo.StaffModule.ReqStaffHires(1);
  for (let second = 0; second < 70; second += 5) {
    await game.skip({ seconds: 5 });
    await game.push('GResMoneyInfo', { gold: 5 });
  }
  expect([says('lineSlow'), says('lineSilent'), game.shows(lumo.UIDialog)]).toEqual([true, false, false]);
  await game.release('GReqStaffHires');
  await game.release('GReqHeartbeat');
  await game.wait(1500);
  expect([says('lineSlow'), game.toasts]).toEqual([false, []]);
});

test('whoever looks at another app in a tunnel finds his session, and what he has asked for', async () => {
  const game = await play({ manners: '' });
  const before = Object.keys(lumo.StaffData.m_pStaffList).length;
  await game.tunnel(40_000, async () => {
    lumo.StaffModule.ReqStaffHires(1);
    game.stage.emit(Screen.DEACTIVATE);
    await game.skip({ seconds: 5 });
    game.stage.emit(Screen.ACTIVATE);
  });
  await game.wait(1500);
  expect(Object.keys(lumo.StaffData.m_pStaffList).length).toBeGreaterThan(before);
  expect([game.shows(lumo.UIDialog), game.requests.includes('GReqLogin')]).toEqual([false, false]);
});

test('on a line that has died with its network the session goes on ten seconds after there is another', async () => {
  const game = await play({ manners: '' });
  game.silenceLine();
  await game.skip({ seconds: 30 });
  game.stage.emit(Screen.ONLINE);
  await game.skip({ seconds: 8 });
  expect(game.requests).not.toContain('GReqLogin');
  await game.skip({ seconds: 3 });
  expect(game.requests).toContain('GReqLogin');
  expect([game.shows(lumo.UIDialog), differences(game, books)]).toEqual([false, []]);
});

test('a page out of sight loses its line, and goes on where it was', async () => {
  const game = await play({ manners: '', given: ({ role }) => void (role.gold = 2000) });
  await game.open(lumo.MallCommand.MALL_TOOLS);
  game.stage.emit(Screen.DEACTIVATE);
  await game.cutLine();
  await game.skip({ hours: 1 });
  game.stage.emit(Screen.ACTIVATE);
  await game.wait(1500);
  expect([game.shows(lumo.UIDialog), game.shows(lumo.MallTools), differences(game, books)]).toEqual([false, true, []]);
});

test('while a busy server answers nothing but heartbeats, nobody is told to look at what he has bought', async () => {
  const game = await play({
    manners: '',
    given: ({ role }) => void Object.assign(role, { gold: 5000, binding_gold: 0 }),
  });
  await game.open(lumo.MallCommand.MALL_TOOLS);
  game.backstage.beforeRequest = (name) => {
    if (name !== 'GReqHeartbeat') game.hold(name as 'GReqLogin');
  };
  for (const num of [1, 2]) {
    taps.hear(() => lumo.MallData.buyItem(lumo.MallData.getItemInfo({ id: GOLD_CARD })!, num), `buy ${num}`);
    await game.wait(1000);
  }
  await game.skip({ seconds: 24 });
  expect(game.toasts).not.toContain(text('request.unheard'));
});
