/*
 * Brings each of the two filter controls onto the screen with data in it.
 */
import type { Samples } from '../../../tests/tour/sample.ts';
import { lumo } from '../../lumo.ts';
import { presetWith } from '../../shop/BuildingCommand.ts';

export const samples: Samples = {
  FilterBox: () => {
    const box = new lumo.FilterBox();
    lumo.UpManager.popView(box);
    box.setFilterDatas(presetWith());
    box.Group_Content.visible = true;
  },
  UIOrganizeHelper: async (game) => {
    // The sort button belongs to the building list, so that view must open first.
    await game.open(lumo.BuildingCommand.BUILDING_VIEW);
    await game.tap(game.view('BuildingListPanel1').m_pSortBtn);
  },
};
