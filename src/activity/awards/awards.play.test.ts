import { expect, test, vi } from 'vitest';
import type { GResRewards } from '../../../data/schema/messages.d.ts';
import { play } from '../../../tests/support/play.ts';
import { LuckyRollerLogType } from '../../core/shared/activityTypes.ts';
import { text } from '../../core/words.ts';
import { Group } from '../../engine/display/Group.ts';
import { lumo } from '../../lumo.ts';

test('a row shows all its rewards, however many', async () => {
  await play();
  const row = new Group();
  for (let place = 0; place < 4; place++) row.addChild(new lumo.ActivityReItem());
  const shown = (count: number) => {
    lumo.ActivityReItem.fill(
      row,
      Array.from({ length: count }, () => ({ type: 2, typeId: 9001, value: 1 })),
    );
    const icons = row.children.filter(({ visible }) => visible);
    return [icons.length, icons[0].scaleX];
  };
  expect([shown(8), shown(3)]).toEqual([
    [8, 0.5],
    [3, 4 / 3],
  ]);
});

test.each([
  ['KnowAwardItem', { RankStart: 1, RankEnd: 1, Reward: { silver: 1_259_999 } }],
  ['DecodeRewardItem', { condition: 1, rewards: { silver: 1_259_999 } }],
] as const)('%s counts rewards in whole units', async (name, data) => {
  const game = await play();
  const row = game.view(lumo.MenuPanel).stage!.addChild(new lumo[name]());
  await game.wait();
  Object.assign(row, { data });
  expect((row.rewardGroup.children[0] as InstanceType<typeof lumo.ActivityReItem>).Lbl_Num.text).toBe('125万');
});

const SENT = { cars: [{ car_id: 7, number: 2, time: 0 }] };
const CELL = { car: [{ id: 7, num: 2 }] };
test.each([
  ['ActStaffUpgradeItem', { condition: 1, rewards: SENT }],
  ['IntegralRewardItem', { NeedPoint: 1, Reward: CELL }],
  ['SingleRechargeItem', { money: 6, times: 1, rewards: SENT }],
  ['SpendGoldItem', { reward: CELL, limit: 1 }],
  ['TopNegoScoreRewardItem', { RankStart: 1, RankEnd: 1, Reward: CELL }],
  ['TotalConsumeItem', { condition: 1, state: 1, rewards: SENT }],
] as const)('%s promises as many cars as the carport will have to take', async (name, data) => {
  const game = await play();
  const row = game.view(lumo.MenuPanel).stage!.addChild(new lumo[name]());
  await game.wait();
  Object.assign(row, { data });
  const icon = row.rewardGroup.children[0] as InstanceType<typeof lumo.ActivityReItem>;
  expect([icon.itemType, icon.Lbl_Num.text]).toEqual([3, '2']);
});

test('the three converters keep their own names, order and omissions', async () => {
  await play();
  const { ActivityData } = lumo;
  const rewards = {
    cars: [{ car_id: 7, number: 2, time: 0 }],
    items: [
      { item_id: 0, number: 1, time: 0 },
      { item_id: 9001, number: 3, time: 90000 },
    ],
    money: { cash: 0, silver: -5, gold: 50, binding_gold: 4 },
  } as GResRewards;
  expect(ActivityData.ParseServerGResRewards(rewards).map((one) => [one.itemId, one.itemCount, one.etime])).toEqual([
    [7, 2, text(118305)],
    [9001, 3, lumo.Utils.formatTime3(90000)],
    [2, -5, undefined],
    [3, 50, undefined],
    [4, 4, undefined],
  ]);
  expect(ActivityData.parseReward(rewards).map((one) => [one.typeId, one.value])).toEqual([
    [0, 1],
    [9001, 3],
    [7, 1],
    [4, 4],
    [3, 50],
  ]);
  expect(ActivityData.ParseConfigReward({ gold: 0, car: { a: { id: 7, num: 1, etime: 60 } }, fame: 2 })).toEqual([
    { id: 3, num: 0, type: 1 },
    { id: 7, num: 1, etime: 60, type: 3 },
    { id: undefined, num: 2, type: 1 },
  ]);
  expect(ActivityData.getItemData({ cash: 0, silver: 20 })).toEqual({ source: 'FCommon_Silver_png', number: 20 });
});

test.each([
  { itemId: 3, itemType: 1, opens: undefined },
  { itemId: 9053, itemType: 2, opens: 'AwardItemInfo' },
  { itemId: 500, itemType: 2, opens: 'PreviewBuildingPanel' },
  { itemId: 57, itemType: 3, opens: 'AwardItemInfo' },
])('a tap on reward $itemId of kind $itemType opens $opens', async ({ itemId, itemType, opens }) => {
  const game = await play();
  const cell = game.view(lumo.MenuPanel).stage!.addChild(new lumo.ActivityShareItem());
  cell.setData({ itemId, itemType, itemCount: 1 });
  cell.y = 500;
  await game.wait(100);
  await game.tap(cell.item_icon);
  cell.removeFromParent();
  expect(lumo.UpManager.CurrentPanel?.constructor.name).toBe(opens);
});

test("a wheel's log hides the draw that still spins, and takes no name for mark-up", async () => {
  const game = await play();
  const List = [200, 100].map((time) => ({
    rid: 1,
    type: 0,
    id: 1,
    num: 5,
    time,
    nick: `<u>N${time}`,
    server_name: 'S',
  }));
  vi.spyOn(lumo.FruitRollerData, 'GReqFruitMachineLogList').mockImplementation((answered) =>
    (answered as (answer: object) => void)({ List }),
  );
  await game.open(lumo.ActivityCommand.LuckyRollerLog, {
    log_type: LuckyRollerLogType.FRUITROLLER,
    isPlayingAnimation: true,
    getRewardTime: 200,
  });
  expect(game.read()).toContain(lumo.Utils.escapeRich('<u>N100'));
  expect(game.read()).not.toContain('N200');
  await game.open(lumo.ActivityCommand.Refresh_LuckyRollerLog);
  expect(game.read()).toContain('N200');
});

test('an attachment is drawn by its id, with nothing left of the one before', async () => {
  await play();
  const icon = new lumo.RewardItem();
  const shown = [2105, 1098, 100, 1, 9001, 30].map((item_id) => {
    icon.initView({ item_id, amount: 'many' });
    if (icon.m_pChipGroup.visible) return icon.m_pChipIcon.source;
    return icon.m_pDrawingGroup.visible ? icon.m_pDrawingImg.source : icon.img_icon.source;
  });
  expect(shown).toEqual([
    'Building_2021_png',
    'Item_2010_png',
    'Building_2001_png',
    'FCommon_Cash_png',
    'Item_9001_png',
    null,
  ]);
  expect(icon.reward_num.text).toBe('0');
});
