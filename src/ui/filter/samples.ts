import type { Samples } from '../../../tests/tour/sample.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';

const choices = () =>
  ['company.report.income', 'department.level', 'shop.popularity'].map((key) => ({ title: text(key) }));

export const samples: Samples = {
  FilterBox: () => {
    const box = new lumo.FilterBox();
    const tag = (index: number) => ({ data: choices(), index });
    lumo.UpManager.popView(box);
    box.setFilterDatas({ order: [tag(0)], filter: [0, 1, 2].map(tag) });
    box.Group_Content.visible = true;
  },
  UIOrganizeHelper: () => {
    const row = (key: string) => ({ key, data: choices(), index: 0 });
    const helper = new lumo.UIOrganizeHelper();
    helper.setDatas({ order: ['a', 'b'].map(row), filter: ['a', 'b', 'c', 'd'].map(row) });
    helper.OpenView(lumo.GameMain.getToolBar()!);
  },
};
