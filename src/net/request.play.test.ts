import { expect, test } from 'vitest';
import { plantTrees, watering } from '../../practice/activity/christmasTrees.ts';
import { chooseSeason, type Player, type World } from '../../practice/kit/index.ts';
import { play, type Playing } from '../../tests/support/play.ts';
import { books } from '../../tests/tour/everySample.ts';
import { differences } from '../../tests/tour/WayHome.ts';
import { text } from '../core/words.ts';
import { lumo } from '../lumo.ts';
import { isWaiting, request } from './request.ts';

test('a refused claim leaves the guide where it was', async () => {
  const game = await play();
  game.refuse('GReqTaskNewGetAward');
  const guide = (): number[] => [lumo.TaskData.CurrTaskGuidanceId, lumo.TaskData.CurrTaskGuidanceStep];
  const before = guide();
  lumo.MainTaskModule.GReqTaskNewGetAward(1001);
  await game.wait();
  expect(guide()).toEqual(before);
});

test.each([
  ['on its way', false],
  ['made without a line', true],
])('a request %s ends with the logout, and holds nothing back in the next account', async (_, isCut) => {
  const game = await play();
  const id = lumo.ConfigProto.GReqTitleList;
  const heard: unknown[] = [];
  if (isCut) await game.cutLine();
  else game.lose('GReqTitleList');
  request(id, {}, { hold: ['coins', 'labels', 'celebrations'], failed: (why) => heard.push(why) });
  await game.changeAccount();
  expect(heard).toEqual(['disconnected']);
  const { PushNotify, EffAddLabel, EffectManager } = lumo;
  expect([isWaiting(id), PushNotify.IsStopPlayCoin, EffAddLabel.IsLock, EffectManager.m_bIsLock]).not.toContain(true);
});

const staff = (): number[] => Object.keys(lumo.StaffData.m_pStaffList).map(Number);

test.each<[Parameters<Playing['loseAnswer']>[0], () => unknown]>([
  ['GReqStaffHires', () => lumo.StaffModule.ReqStaffHires(1)],
  ['GReqStaffFire', () => lumo.StaffModule.fire(staff().slice(0, 1))],
  ['GReqDepartmentUp', () => lumo.DepartmentData.ReqDepartmentUpgrade(1)],
  ['GReqLoanCredit', () => lumo.BankData.borrow(1e6)],
])('what %s has done is known although the answer was lost', async (name, act) => {
  const game = await play();
  const done = (): string => JSON.stringify(Object.values(books).map((book) => book.server(game.player, game.world)));
  const before = done();
  game.loseAnswer(name);
  act();
  await game.skip({ seconds: 11 });
  await game.wait(500);
  expect(done()).not.toBe(before);
  expect(differences(game, books)).toEqual([]);
});

const TREE = { npc_id: 1, map_type: 2, x: 30, y: 30, server_id: 0 };
const FORM = { qq_number: 12345, call_number: 13800138000, sex_number: 1, city: 'Wuhan' };

interface LostAnswer {
  request: Parameters<Playing['loseAnswer']>[0];
  given?: (player: Player, world: World) => void;
  open?: (game: Playing) => Promise<unknown>;
  act: (game: Playing) => unknown;
  shown: (game: Playing) => unknown;
  becomes: unknown;
}

test.each<LostAnswer>([
  {
    request: 'GReqAddBlackFriend',
    act: ({ world }) => lumo.SocialFriendsModule.GReqAddBlackFriend(world.rivals[1].role.rid),
    shown: ({ world }) => lumo.SocialData.isBlack(world.rivals[1].role.rid),
    becomes: true,
  },
  {
    request: 'GReqPurchaseInvest',
    given: ({ role }) => Object.assign(role, { company_level: 13, cash: 9_000_000 }),
    act: () => lumo.PurchaseModule.ReqPurchaseInvest(1001, 200_000),
    shown: () => lumo.PurchaseData.GetShop(1001)?.cur_cash,
    becomes: 200_000,
  },
  {
    request: 'GReqSuperFootballFestivalReward',
    given: (_, world) => chooseSeason(world, 'pioneers'),
    open: (game) => game.open(lumo.ActivityCommand.FootBallInfo),
    act: () => lumo.PromotionData.GReqSuperFootballFestivalReward(FORM),
    shown: (game) => game.view(lumo.FootBallInfo).btnJoin.gray,
    becomes: true,
  },
  {
    request: 'GReqSeekNPCBuyCount',
    given(player, world) {
      chooseSeason(world, 'winter');
      plantTrees(player, [TREE]);
      watering(player).count = 0;
    },
    async open(game) {
      lumo.ChristmasData.getSeekNPCData(TREE.npc_id, TREE.map_type, TREE.x, TREE.y, TREE.server_id);
      await game.until(() => game.shows(lumo.ChristmasWater));
    },
    act: () =>
      lumo.ChristmasData.buyWaterTreesTimes({ ...TREE, remainCount: 8, role_count: 0, day_buy_time: 0, cd_time: 0 }),
    shown: (game) => game.view(lumo.ChristmasWater).lbl_times.text.endsWith('3'),
    becomes: true,
  },
])('whoever waits for $request sees what it has done', async ({ request: name, given, open, act, shown, becomes }) => {
  const game = await play({ given });
  await open?.(game);
  expect(shown(game)).not.toBe(becomes);
  game.loseAnswer(name);
  act(game);
  await game.skip({ seconds: 11 });
  await game.wait(500);
  expect(shown(game)).toBe(becomes);
});

test.each<[string, Parameters<Playing['loseAnswer']>[0], (game: Playing) => Promise<unknown>, boolean]>([
  [
    'PendingOrderView',
    'GReqChipSell',
    async (game) => {
      await game.open(lumo.TradeCenterCommand.PENDING_ORDER, {
        item_id: 301,
        expire_time: lumo.AppConfig.TIME_FOREVER,
      });
      await game.tap(game.view(lumo.PendingOrderView).cb_sell_btn);
    },
    true,
  ],
  [
    'FriendPresent',
    'GReqGiveFriends',
    async (game) => {
      await game.open(lumo.SocialFriendsCommand.FRIEND_PRESENT, lumo.SocialData.FriendsList[0]);
      const view = game.view(lumo.FriendPresent);
      view.m_pListview.selectedIndex = 0;
      await game.tap(view.AllowBtn);
    },
    false,
  ],
])('%s: who has paid and heard nothing pays no second time unwarned', async (view, name, pay, isSeen) => {
  const game = await play({ like: 'tycoon' });
  game.loseAnswer(name);
  await pay(game);
  await game.skip({ seconds: 11 });
  await game.wait(1000);
  expect(game.toasts.includes(text('request.unheard'))).toBe(!isSeen);
  expect(game.shows(lumo[view as 'FriendPresent'])).toBe(!isSeen);
});

test('a refusal without words of its own still says that something failed', async () => {
  const game = await play({ language: 'En' });
  await game.push('GResError', { error: 58099 });
  expect(game.toasts).toContain('That did not work. Please try again later (58099)');
});

test.each<[string, Parameters<Playing['lose']>[0], () => unknown]>([
  ['the own clan', 'GReqClanInfo', () => lumo.ClanMudule.CheckJoinClan()],
  ['the tasks', 'GReqTaskNewList', () => lumo.MainTaskModule.openTaskMainView()],
])('whoever asked for %s and is given no answer is told so', async (_, name, ask) => {
  const game = await play();
  game.lose(name);
  ask();
  await game.skip({ seconds: 11 });
  await game.wait(1000);
  expect(game.toasts).toContain(text('request.unanswered'));
});
