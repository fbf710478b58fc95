import type { Samples, Visitor } from '../../../tests/tour/sample.ts';
import { lumo } from '../../lumo.ts';

const openList = (game: Visitor) => game.open(lumo.RoleCommand.SHOP_SURVEY);

export const samples: Samples = {
  RoleCardShopSurvey: { like: 'tycoon', open: openList },
  'RoleCardShopSurvey.empty': openList,
  async ShopSurveyView(game) {
    await game.open(lumo.RoleCommand.ShopSurveyView);
    const view = game.view('ShopSurveyView');
    await game.type(view.m_pInput, 'or');
    await game.tap(view.Btn_Search);
    await game.tap(view.m_pList.list.rowAt(0)!);
  },
};
