import type { Samples } from '../../../tests/tour/sample.ts';
import { lumo } from '../../lumo.ts';

const choices = ['Income', 'Level', 'Popularity'].map((title) => ({ title }));

export const samples: Samples = {
  FilterBox: () => {
    const box = new lumo.FilterBox();
    const tag = { data: choices, index: 0 };
    lumo.UpManager.popView(box);
    box.setFilterDatas({ order: [tag], filter: [tag, tag, tag] });
    box.Group_Content.visible = true;
  },
  UIOrganizeHelper: () => {
    const row = (key: string) => ({ key, data: choices, index: 0 });
    const helper = new lumo.UIOrganizeHelper();
    helper.setDatas({ order: ['a', 'b'].map(row), filter: ['a', 'b', 'c', 'd'].map(row) });
    helper.OpenView(lumo.GameMain.getToolBar()!);
  },
};
