import { expect, test } from 'vitest';
import { privilege } from '../../../practice/role/privilege.ts';
import { play } from '../../../tests/support/play.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { PrivilegeWorkshop } from './PrivilegeWorkshop.ts';
import type { RolePrivilegeItem } from './RolePrivilegeItem.ts';

test('a card is used, extended, and counted in the bag again once its time is up', async () => {
  const game = await play({ like: 'tycoon' });
  await game.open(lumo.RoleCommand.ROLE_PRIVILEGE);
  const bronze = () => game.row<RolePrivilegeItem>(game.view(lumo.RolePrivilegePanel).cards.list, 4);
  for (let used = 1; used <= 2; used++) {
    await game.tap(bronze());
    await game.confirm();
    await game.celebrate();
  }
  expect(bronze().lblState.text).toBe(`${text(741703)}${lumo.Utils.formatTime3(59 * 60)}`);
  expect(lumo.RoleData.precious_card_time).toBeCloseTo(privilege(game.player).until, -1);
  await game.skip({ hours: 1 });
  expect([bronze().markActive.visible, bronze().lblState.text]).toEqual([false, `${text(741702)}3`]);
});

test('a card that has run out while the player was away counts nowhere', async () => {
  await play({ like: 'tycoon', given: (player) => void Object.assign(privilege(player), { card: 9045, until: 1 }) });
  const { RoleData, ChatModel, IncomeGuideFunc } = lumo;
  expect(RoleData.precious_card).toBe(9045);
  expect([ChatModel.getSelfRoleInfo().precious_card, IncomeGuideFunc.applies(505)]).toEqual([0, true]);
});

test.each([
  { index: 1, view: 'RolePrivilegeChange', request: 'GReqPreciousCardCompose', made: 9042, lacks: 9041, left: '1/4' },
  { index: 2, view: 'RolePrivilegeCompose', request: 'GReqComposePreciousCard', made: 9041, lacks: 9046, left: '2/10' },
] as const)('$view works after a refusal, and its card arrives as the scene ends', async (tab) => {
  const game = await play({ like: 'tycoon' });
  await game.open(lumo.RoleCommand.ROLE_PRIVILEGE, { index: tab.index });
  const view = game.view<PrivilegeWorkshop>(lumo[tab.view]);
  const before = lumo.BagData.GetNum(tab.made);
  game.refuse(tab.request);
  await game.tap(view.btnMake);
  await game.tap(view.btnMake);
  expect(lumo.BagData.GetNum(tab.made)).toBe(before);
  await game.celebrate();
  expect([lumo.BagData.GetNum(tab.made), view.lblCostCount.text]).toEqual([before + 1, tab.left]);
  await game.tap(view.btnMake);
  expect(game.view(lumo.MallBuyTool).tool_data.tool_id).toBe(tab.lacks);
});

test.each([
  { wish: { index: 1, cardId: 7200 }, view: 'RolePrivilegeChange', name: 500372 },
  { wish: { index: 1, cardId: 9042 }, view: 'RolePrivilegeChange', name: 909043 },
  { wish: { index: 1, cardId: 4500 }, view: 'RolePrivilegeChange', name: 909042 },
  { wish: { index: 2, cardId: 9049 }, view: 'RolePrivilegeCompose', name: 909044 },
] as const)('opened for $wish it offers $name', async ({ wish, view, name }) => {
  const game = await play();
  await game.open(lumo.RoleCommand.ROLE_PRIVILEGE, wish);
  expect(game.view<PrivilegeWorkshop>(lumo[view]).lblResultName.text).toBe(text(name));
});
