import { expect, test, vi } from 'vitest';
import type { GResPushingListen } from '../../../data/schema/messages.d.ts';
import { clans, isFull } from '../../../practice/clan/clans.ts';
import { membership } from '../../../practice/clan/membership.ts';
import { passTime } from '../../../practice/kit/due.ts';
import { callOf, callOut, OnlineMessageType as Kind } from '../../../practice/social/calls.ts';
import { play } from '../../../tests/support/play.ts';
import { ClanAdmission } from '../../core/shared/clanTypes.ts';
import { lumo } from '../../lumo.ts';
import type { MessageItemView } from './MessageItemView.ts';

const isLit = () => (lumo.GameMain.getToolBar() as InstanceType<typeof lumo.ToolBarPanel>).isNoticeShow;

test('calls light the button, and each goes by itself when it is dealt with', async () => {
  const game = await play();
  const offer = (rid: number, id: number) => [`15◆${rid}◎4◆<b>%s◎20◆9◎22◆${id}`];
  for (const parameters of [offer(1, 5), offer(2, 6), offer(1, 7)])
    await game.push('GResPushingListen', { push_id: Kind.Friends, parameters });
  expect(isLit()).toBe(true);
  await game.open(lumo.OnlineMessageCommand.MAIN);
  const { message_list: box } = game.view(lumo.OnlineMessageMainView);
  expect(box.items.map(({ push_data }) => push_data[3])).toEqual(['22◆7', '22◆6']);
  expect(game.read()).toContain('＜b＞％s');

  const told = vi.spyOn(lumo.ApplicationFacade, 'sendNotification').mockImplementationOnce(() => {});
  const [newest] = box.items;
  lumo.OnlineMessageUtil.MessageController(newest, () => lumo.OnlineMessageModule.DealNoticeBtnActive(newest));
  const [name, body] = told.mock.calls[0] as [string, { callback(): void }];
  expect([name, body]).toMatchObject(['SocialFriendsInvestment', { rid: 1, investment_id: 7, name: '<b>%s' }]);
  expect(lumo.OnlineMessageModule.MessageList).toHaveLength(3);
  body.callback();
  expect([lumo.OnlineMessageModule.MessageList.length, isLit()]).toEqual([2, true]);

  await game.push('GResPushingListen', { push_id: Kind.BlackMarketHelp });
  const row = game.row<MessageItemView>(box.list, 0);
  expect([row.TipName.text, row.MessageLab.text, row.GoBtn.visible]).toEqual(['', '', false]);
  await game.close();
  expect(isLit()).toBe(false);
});

test('a call that slides in under the finger is not taken for the one that was there', async () => {
  const game = await play();
  await game.push('GResPushingListen', { push_id: Kind.Lottery });
  await game.open(lumo.OnlineMessageCommand.MAIN);
  const { message_list } = game.view(lumo.OnlineMessageMainView);
  const button = game.row<MessageItemView>(message_list.list, 0).GoBtn;
  await game.push('GResPushingListen', { push_id: Kind.Trade });
  expect(game.obstacle(button)).toBeTruthy();
  await game.wait(700);
  expect(game.obstacle(button)).toBeFalsy();
});

test('a call shows the time of its arrival', async () => {
  const game = await play({ at: new Date(2026, 1, 17, 9, 30).getTime() });
  await game.push('GResPushingListen', { push_id: Kind.Trade });
  await game.skip({ minutes: 20 });
  await game.open(lumo.OnlineMessageCommand.MAIN);
  expect(game.read()).toMatch(/09:30:\d\d/);
});

test('every call of the practice world reads well, and a member is not recruited', async () => {
  const game = await play({ language: 'En' });
  const kinds = Object.values(Kind).filter((kind) => kind !== Kind.Friends && kind !== Kind.BlackMarketHelp);
  game.world.act(() => kinds.forEach((kind) => callOut([game.player], kind, callOf(kind, game.world.rivals[7]))));
  await game.wait(100);
  const { MessageList } = lumo.OnlineMessageModule;
  expect(MessageList).toHaveLength(kinds.length);
  for (const message of MessageList) {
    const read = JSON.stringify(lumo.OnlineMessageUtil.describe(message));
    expect(read).not.toMatch(/%s|undefined|Param Error|Func Not|\d{8}"|[\u4e00-\u9fff]/);
  }
  lumo.ClanInfo.ClanId = 9001;
  await game.push('GResPushingListen', { push_id: Kind.ClanRecruitment });
  expect(MessageList).toHaveLength(kinds.length);
});

test('a clan that calls for members has a place for them', async () => {
  const game = await play();
  const push = vi.spyOn(game.player, 'push');
  game.world.isLively = true;
  for (let n = 0; n < 50; n++) {
    game.player.habits.set('calls', 0);
    passTime(game.world);
  }
  const calls = push.mock.calls
    .map(([, fields]) => fields as object as Partial<GResPushingListen>)
    .filter(({ push_id }) => push_id === Kind.ClanRecruitment)
    .map(({ parameters }) => JSON.stringify(parameters));
  const taking = clans(game.world).list.filter(
    (clan) => clan.verify_type !== ClanAdmission.Closed && !isFull(game.world, clan),
  );
  expect(calls).not.toEqual([]);
  for (const call of calls) expect(taking.filter(({ name }) => call.includes(name))).toHaveLength(1);
});

test('a call to the clan costs silver, and its line keeps its link', async () => {
  const game = await play();
  Object.assign(membership(game.player), membership(game.world.rivals[7]));
  const { silver } = game.player.role;
  lumo.OnlineMessageModule.GReqPushingMessageData(Kind.ClanLandmark, lumo.PushTypeGReq.ClanNeedGold, 0);
  lumo.OnlineMessageModule.pushChatOnClanChannel(Kind.ClanLandmark, 'Tower', 2, '43,1');
  await game.wait(100);
  expect(lumo.RoleData.Silver).toBe(silver - 20);
  expect(lumo.ChatModel.chat_data.at(-1)).toMatchObject({
    chat_type: lumo.ChatTypeConfig.Clan,
    chat_msg: { chat_data: expect.stringContaining('<clk=43,1>') },
  });
});

test('the town calls nobody to what his level does not open yet', async () => {
  const game = await play({ given: ({ role }) => (role.company_level = 7) });
  game.world.isLively = true;
  for (let n = 0; n < 20; n++) await game.skip({ minutes: 2 });
  game.world.isLively = false;
  const kinds = lumo.OnlineMessageModule.MessageList.map(({ push_id }) => push_id);
  expect(kinds).toContain(Kind.Car);
  for (const closed of [Kind.Trade, Kind.AuctionHouse, Kind.Lottery]) expect(kinds).not.toContain(closed);
});
