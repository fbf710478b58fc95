/*
 * Drives RoleModule in a simulated game and compares what lumo.RoleData holds afterwards with what
 * the server's answers allow. A refusal is arranged before the action it is meant for, and the
 * waits let the answers arrive before the state is read.
 */
import { expect, test, vi } from 'vitest';
import { standing } from '../../practice/role/standing.ts';
import { play } from '../../tests/support/play.ts';
import { text } from '../core/words.ts';
import { lumo } from '../lumo.ts';
import { answerRequest } from '../net/endings.ts';

test('a block is kept over a reload, and one that is refused is taken back', async () => {
  const game = await play();
  const [first, second] = game.world.rivals.map(({ role }) => role.rid);
  lumo.RoleModule.addShieldPlayer(first);
  await game.wait(100);
  game.refuse('GReqForbidChat');
  lumo.RoleModule.addShieldPlayer(second);
  // Read before the answer comes: the second block is listed at once and only the refusal removes
  // it.
  expect(lumo.RoleData.ForbidList).toHaveLength(2);
  await game.wait(100);
  expect(lumo.RoleData.ForbidList).toEqual([{ rid: first }]);
  // The list is filled from the role's data at login, so the first block survives only if the
  // server has kept it.
  await game.reload();
  expect(lumo.RoleData.ForbidList).toEqual([{ rid: first }]);
});

test('a visit leads into the town of the host, and gives its prestige once', async () => {
  const game = await play();
  const { rid } = game.world.rivals[0].role;
  const prestige = lumo.RoleData.PrestigeExp + 3 * 12;
  lumo.RoleModule.GReqDreamVisit(rid);
  await game.wait(5000);
  expect(lumo.SceneData.visitId).toBe(rid);
  // The second request must add nothing, neither to the client's prestige nor to the simulated
  // server's.
  for (let taps = 0; taps < 2; taps++) {
    lumo.RoleModule.GReqDreamVisitReward(rid);
    await game.wait(100);
  }
  expect([lumo.RoleData.PrestigeExp, standing(game.player).prestige_exp]).toEqual([prestige, prestige]);
});

// In the rows that count, the two ids differ by a multiple of 50: 53 and 3, 3 and 103. So do 0 and
// 50, yet a lucky car of 0 must match nothing.
test.each([
  [53, 3, true],
  [3, 103, true],
  [0, 50, false],
  [4, 3, false],
])('with lucky car %i, car %i counts: %s', async (lucky, car_id, counts) => {
  await play();
  Object.assign(lumo.RoleData, { LuckyCarId: lucky, CarData: [{ car_id }] });
  expect(lumo.RoleModule.checkHasLuckyCar()).toBe(counts);
});

test('a card or head window that the server refuses within its answer changes nothing', async () => {
  const game = await play({ like: 'tycoon', manners: 'strict' });
  const before = lumo.RoleData.preciousCard;
  game.refuse('GReqUseItems');
  lumo.RoleModule.usePrivilegeCard({ item_id: 9042 });
  await game.wait();
  game.refuse('GReqUseItems');
  lumo.RoleModule.checkRoleHeadWindowUse({ item_id: lumo.RoleModule.headWindow[0]?.itemID ?? 9100 }, true);
  await game.wait();
  expect([game.toasts, lumo.RoleData.preciousCard]).toEqual([[text(27007), text(27007)], before]);
});

// Card 9042 has 500 seconds left and each card brings 7200. The lower 9041 is turned down with a
// toast and the 500 stay. The same card adds up to 7700 after a confirmation. The higher 9043,
// once confirmed, takes over with its own 7200, and the 500 are dropped.
test.each([
  { card: 9041, becomes: [9042, 500], asks: false },
  { card: 9042, becomes: [9042, 500 + 7200], asks: true },
  { card: 9043, becomes: [9043, 7200], asks: true },
])('card $card over card 9042 leaves $becomes', async ({ card, becomes, asks }) => {
  const game = await play();
  const { RoleData, RoleModule, Config } = lumo;
  const before = Config.PreciousCard;
  const rows = [9041, 9042, 9043].map((ItemId) => ({ ItemId, AdditionValue: 50, Time: 7200 }));
  lumo.GameConfig.getInstance().parseConfig('PreciousCard', rows);
  vi.spyOn(lumo.BagData, 'usable').mockReturnValue({ item_id: card, expire_time: 0, number: 1, is_clan: 0 });
  vi.spyOn(lumo.EffectManager, 'startupEffect').mockReturnValue();
  const now = lumo.Utils.getServerTime();
  Object.assign(RoleData, { precious_card: 9042, precious_card_time: now + 500 });
  // Answers the first request on the spot with an empty reply, so the outcome rests on the
  // client's own reckoning.
  vi.spyOn(lumo.CSocket, 'requestWithCallback').mockImplementationOnce(
    (asked) => void answerRequest(lumo.ConfigProto.getResProtocol(asked!.protocol), {}),
  );
  RoleModule.checkPrivilegeCardUse({ item_id: card });
  await game.wait(500);
  if (asks) {
    await game.confirm();
  } else {
    expect(game.toasts).toEqual([text(741717)]);
  }
  // The rows parsed above replaced this table, so the earlier one is put back for the tests that
  // follow.
  Object.assign(Config, { PreciousCard: before });
  expect(RoleData.preciousCard).toBe(becomes[0]);
  // The server's clock may move on between reading now and using the card, so the end may lie up
  // to three seconds later than reckoned, but not earlier.
  expect(Number(RoleData.precious_card_time) - now - becomes[1]).toBeLessThan(3);
  expect(Number(RoleData.precious_card_time) - now).toBeGreaterThanOrEqual(becomes[1]);
});
