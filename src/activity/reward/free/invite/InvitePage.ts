import { rich } from '../../../../core/words.ts';
import { lumo } from '../../../../lumo.ts';
import { BasePanel } from '../../../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../../../ui/pieces/ListBox.tsx';
import type { Rich } from '../../../../ui/pieces/Rich.ts';
import type { InviteRow } from './InviteRow.ts';

/** A tab of the invitations: what it is about, and its steps. */
export abstract class InvitePage<T> extends BasePanel {
  declare lblTip: Rich;
  declare list: ListBox<T>;

  constructor(viewData?: unknown) {
    super(viewData);
    this.initApp('activity/InviteFriends/MyInviteViewSkin');
  }

  protected show(tip: number, rowClass: new () => InviteRow<T>): void {
    this.lblTip.text = rich(tip);
    // The band has room for two lines.
    if (this.lblTip.label.numLines > 2) this.lblTip.fit = 'auto';
    this.list.rowClass = rowClass;
    lumo.ActivityReItem.explainIn(this, this.list);
  }
}
