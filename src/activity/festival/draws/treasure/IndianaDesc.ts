import { lumo } from '../../../../lumo.ts';
import { BasePanel } from '../../../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../../../ui/pieces/ListBox.tsx';

/** The text of each rule, by its key. */
const RULES = ['treasure.rule1', 'treasure.rule2', 'treasure.rule3', 'treasure.rule4', 'treasure.rule5'];

export class IndianaDesc extends BasePanel {
  declare list: ListBox<{ lid: string }>;

  constructor() {
    super();
    this.initApp('activity/TimelimitIndiana/IndianaDesc');
  }

  override onCreate(): void {
    super.onCreate();
    this.list.rowClass = lumo.IndianaDescItem;
    this.list.items = RULES.map((lid) => ({ lid }));
  }
}
