import { expect, test } from 'vitest';
import { chooseSeason } from '../../../../practice/kit/index.ts';
import { play } from '../../../../tests/support/play.ts';
import { text } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import type { RedPacket } from '../../../net/messages.ts';
import type { RedPacketItem } from './RedPacketItem.ts';

async function open() {
  const game = await play({ given: (_, world) => chooseSeason(world, 'winter') });
  await game.open(lumo.ActivityCommand.RedPacketView_Open);
  return { game, view: game.view(lumo.RedPacketMainView), data: lumo.RedPacketData };
}

const cell = ({ game, view }: Awaited<ReturnType<typeof open>>, type: number): RedPacketItem =>
  game.row<RedPacketItem>(
    view.m_redPacketList.list,
    view.m_redPacketList.items.findIndex((one) => one.type === type),
  );

test('a packet is announced at its time, opened, and shows who has had how much', async () => {
  const opened = await open();
  const { game, data } = opened;
  const now = lumo.Utils.getServerTime();
  const next = data.redPacketList.find(({ send_time }) => send_time > now + 30)!;
  expect(cell(opened, next.type).lbl_text.text).toContain(text(717906));
  await game.tap(cell(opened, next.type));
  expect(game.toasts.at(-1)).toBe(text(717952));

  await game.skip({ seconds: next.send_time - lumo.Utils.getServerTime() });
  await game.until(() => data.chatRedPacketData[next.type] !== undefined);
  expect(game.read(game.view(lumo.ToolBarPanel).grpChat)).toMatch(/\]$/);
  await game.until(() => cell(opened, next.type).lbl_text.text === text(717905));
  const before = { ...game.player.role };
  await game.tap(cell(opened, next.type));
  await game.celebrate();
  await game.until(() => game.shows(lumo.RedPacketResultPanel));
  const [own] = data.getRedPacketLogs();
  expect([own.isSelf, own.rid]).toEqual([true, game.player.role.rid]);
  const sum = ({ cash, silver, binding_gold }: typeof before): number => cash + silver + binding_gold;
  expect(sum(game.player.role) - sum(before)).toBe(own.value);
  expect(game.requests.filter((name) => name === 'GReqRedPacketDetail')).toHaveLength(1);
  expect(data.redPacketList.find(({ type }) => type === next.type)!.is_reward).toBe(true);

  const result = game.view(lumo.RedPacketResultPanel);
  await game.resize(1624);
  expect(result.height).toBe(1624);
  await game.tap(result.grpRedPacket);
  await game.until(() => cell(opened, next.type).lbl_text.text === text(717903));
});

test('packets are announced for as long as the event runs, and not only the few that were listed at first', async () => {
  const game = await play({ given: (_, world) => chooseSeason(world, 'winter') });
  const { RedPacketData: data, Utils } = lumo;
  const last = data.redPacketList.at(-1)!;
  await game.skip({ seconds: last.send_time + 1 - Utils.getServerTime() });
  await game.until(() => data.getRedPacketCountItem() !== undefined);
  await game.skip({ minutes: 4 });
  await game.until(() => data.chatRedPacketData[last.type + 1] !== undefined);
});

test('a packet that is sent just after a look at the list is announced, however late the list comes again', async () => {
  const { game, data } = await open();
  const next = data.getRedPacketCountItem()!;
  await game.skip({ seconds: next.send_time - 2 - lumo.Utils.getServerTime() });
  game.lose('GReqActivityConfigDetailed');
  await game.close();
  await game.wait(4000);
  expect(data.chatRedPacketData[next.type]).toBeDefined();
});

test('whoever comes too late sees the shares, and nothing stays held back', async () => {
  const opened = await open();
  const { game, data } = opened;
  const isGone = ({ is_over }: RedPacket): boolean => is_over;
  const gone = data.redPacketList.find(isGone)!;
  gone.is_over = false;
  await game.tap(cell(opened, gone.type));
  await game.until(() => game.shows(lumo.RedPacketResultPanel));
  expect([game.toasts.at(-1), data.total_num]).toEqual([text(717951), gone.reward_limit]);
  expect(game.read()).toContain(text(717951));
  // The dot on the bar goes by this.
  expect(data.redPacketList.find(({ type }) => type === gone.type)!.is_over).toBe(true);
});

test('a packet that others have emptied meanwhile calls nobody any more', async () => {
  const opened = await open();
  const { game, data } = opened;
  const next = data.getRedPacketCountItem()!;
  await game.skip({ seconds: next.send_time + 2 - lumo.Utils.getServerTime() });
  await game.until(() => cell(opened, next.type).lbl_text.text === text(717905));
  await game.skip({ minutes: 8 });
  await game.until(() => cell(opened, next.type).lbl_text.text === text(717904));
});

test('a second tap while a packet is being opened asks for nothing, lest it find the packet gone', async () => {
  const opened = await open();
  const { game, data } = opened;
  const next = data.getRedPacketCountItem()!;
  await game.skip({ seconds: next.send_time + 2 - lumo.Utils.getServerTime() });
  await game.until(() => cell(opened, next.type).lbl_text.text === text(717905));
  game.hold('GReqGetRedPackReward');
  await game.tap(cell(opened, next.type));
  await game.wait(500);
  await game.tap(cell(opened, next.type));
  expect(game.requests.filter((name) => name === 'GReqRedPacketDetail')).toHaveLength(1);
});

test.each([
  ['the best share is the player’s own', [5, 9, 3], 1, [1, 0, 2], 0],
  ['it is another’s', [5, 9, 3], 2, [2, 1, 0], 1],
  ['the player has none', [5, 9, 3], 7, [1, 0, 2], 0],
])('shares are listed with the own and the best first: %s', async (_, values, own, order, best) => {
  await play();
  const { RedPacketData, RoleData } = lumo;
  RedPacketData.redPacketLogs = values.map((value, n) => {
    return { rid: n === own ? Number(RoleData.RoleID) : n + 1, nick: '', server_name: '', value, time: 10 + n };
  });
  const logs = RedPacketData.getRedPacketLogs();
  expect(logs.map(({ time }) => time - 10)).toEqual(order);
  expect(logs.findIndex(({ isBest }) => isBest)).toBe(best);
});
