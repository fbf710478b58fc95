import { expect, test } from 'vitest';
import { surveyShops } from '../../../practice/role/surveys.ts';
import { play } from '../../../tests/support/play.ts';
import { UIOrganizeHelperType } from '../../core/shared/companyTypes.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { RoleCardShopSurveyItem } from './RoleCardShopSurveyItem.ts';

const [FIRST, SECOND] = [10_000_001, 10_000_002];

test('a survey that ends gives way to the first that remains, and the last to the notice', async () => {
  const game = await play({
    given(player) {
      surveyShops(player, FIRST, 120);
      surveyShops(player, SECOND, 60);
    },
  });
  await game.open(lumo.RoleCommand.SHOP_SURVEY, SECOND);
  const { shops, companies } = game.view(lumo.RoleCardShopSurvey);
  expect(shops.items[0].rid).toBe(SECOND);
  await game.skip({ seconds: 61 });
  await game.wait(100);
  expect([shops.items[0].rid, companies.selectData?.value]).toEqual([FIRST, FIRST]);
  await game.skip({ seconds: 61 });
  expect([shops.items, shops.line.text, companies.selectData?.title]).toEqual([[], text(712108), text(712108)]);
});

test('over a new line the company that the player has turned to stays on view', async () => {
  const game = await play({ given: (player) => [FIRST, SECOND].forEach((rid) => surveyShops(player, rid)) });
  await game.open(lumo.RoleCommand.SHOP_SURVEY);
  const { companies, shops } = game.view(lumo.RoleCardShopSurvey);
  companies.selectIndex = 1;
  await game.until(() => shops.items[0]?.rid === companies.selectData?.value);
  const { rid } = shops.items[0];
  await game.lookAway(() => {});
  await game.wait(4000);
  expect([companies.selectIndex, shops.items[0].rid]).toEqual([1, rid]);
});

test('a company that was searched for is shown in the list that is open, as sorted and filtered', async () => {
  const game = await play({ given: (player) => surveyShops(player, SECOND) });
  await game.open(lumo.RoleCommand.SHOP_SURVEY);
  await game.tap(game.view(lumo.RoleCardShopSurvey).btnSurvey);
  const search = game.view(lumo.ShopSurveyView);
  await game.type(search.m_pInput, 'a', { enter: true });
  const place = search.m_pList.items.findIndex((found) => found.rid > SECOND);
  const { rid } = search.m_pList.items[place];
  await game.tap(game.row(search.m_pList.list, place));
  await game.tap(search.Btn_Probe);
  const view = game.view(lumo.RoleCardShopSurvey);
  expect([view.shops.items[0].rid, view.companies.datas.length]).toEqual([rid, 2]);

  const choose = async (type: UIOrganizeHelperType, key: string, index: number) => {
    view['choices'].setSelectIndex(type, key, index);
    view['choices'].m_pListener?.call(view);
    await game.wait(50);
  };
  await choose(UIOrganizeHelperType.ORDER, 'income', 2);
  const incomes = view.shops.items.map(({ expected_income }) => expected_income);
  expect(incomes).toEqual(incomes.toSorted((a, b) => b - a));
  await choose(UIOrganizeHelperType.FILTER, 'map_type', 6);
  const maps = view.shops.items.map(({ map_type }) => map_type);
  expect([maps, view.shops.line.text]).toEqual([[lumo.AppConfig.MAP_CITY_E], text(599622)]);
  await game.tap(game.row<RoleCardShopSurveyItem>(view.shops.list, 0).btnPlace);
  await game.wait(3000);
  expect([lumo.SceneData.MapType, game.shows(lumo.RoleCardShopSurvey)]).toEqual([lumo.AppConfig.MAP_CITY_E, false]);
});

test('a survey that was paid for opens although the answer was lost', async () => {
  const game = await play();
  game.loseAnswer('GeqShopSurvey');
  lumo.ShopSurvey.GeqShopSurvey(FIRST);
  await game.until(() => game.shows(lumo.RoleCardShopSurvey));
  await game.wait();
  expect(game.view(lumo.RoleCardShopSurvey).shops.items[0].rid).toBe(FIRST);
});
