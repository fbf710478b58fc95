/*
 * Lists the five rules of the treasure draw, whose text keys and pictures are built from the
 * numbers 1 to 5; a sixth needs a text and a picture named in the same way.
 */
import { lumo } from '../../../../lumo.ts';
import { BasePanel } from '../../../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../../../ui/pieces/ListBox.tsx';
import type { TreasureRule } from './IndianaDescItem.ts';

/** The text of each rule, by its key, and its picture. */
const RULES = [1, 2, 3, 4, 5].map((n) => ({ lid: `treasure.rule${n}`, picture: `FTreasure_Rule${n}_png` }));

export class IndianaDesc extends BasePanel {
  declare list: ListBox<TreasureRule>;

  constructor() {
    super();
    this.initApp('activity/TimelimitIndiana/IndianaDesc');
  }

  override onCreate(): void {
    super.onCreate();
    this.list.rowClass = lumo.IndianaDescItem;
    this.list.items = RULES;
  }
}
