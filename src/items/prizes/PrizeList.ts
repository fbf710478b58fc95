import { notify } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import type { PrizeRow } from './PrizeRow.ts';

/** So many rows are in view at once. */
const LINES = { tiles: 2, most: 2, height: 352 };

/** A list of what was won. Whoever played an animation for it hears when it closes. */
export class PrizeList<Prize> extends BasePanel {
  declare grpCheer: Group;
  declare list_award: ListBox<Prize>;
  declare btnDone: ComButton;
  override readonly bringsNews = true;

  constructor(prizes: readonly Prize[], Row: new () => PrizeRow<Prize>) {
    super();
    this.initApp('bag/BriefcaseGetAward');
    this.list_award.rowClass = Row;
    // A single prize stands in the middle.
    if (prizes.length === 1) this.list_award.list.setLayout({ layout: 'column', horizontalAlign: 'center' });
    this.list_award.items = prizes;
    this.grpCheer.visible = prizes.length > 0;
    const lines = Math.ceil(prizes.length / LINES.tiles);
    if (lines) this.list_award.height = LINES.height * Math.min(lines, LINES.most);
  }

  override onCreate(): void {
    super.onCreate();
    this.tap(this.btnDone, () => lumo.UpManager.history());
    this.atEnd(() => notify(lumo.BagCommand.OpenBriefcase_Refresh));
  }
}
