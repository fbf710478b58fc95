/*
 * Fills the notice board once, when it is created: a text on top, the rules as a list, and a
 * closing text.
 */
import { Collection } from '../../engine/kit/Collection.ts';
import type { Label } from '../../engine/kit/Label.ts';
import type { List } from '../../engine/kit/List.ts';
import { lumo } from '../../lumo.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';

/**
 * Text keys in the order shown; ActivityNoticeItem turns each into its words.
 */
const RULES = [724302, 724303, 724304, 724305, 724306];

/** The activity notice board with its rules. */
export class ActivityNoticePanel extends BasePanel {
  declare lbl_tip: Label;
  declare list_rule: List;
  declare lbl_tip_end: Label;

  constructor(viewData?: unknown) {
    super(viewData);
    this.initApp('activity/ActivityNoticePanelSkin');
  }

  override onCreate(): void {
    super.onCreate();
    lumo.Utils.setRichLabel(this.lbl_tip, lumo.Language.getLanguage(724301));
    this.list_rule.rowClass = lumo.ActivityNoticeItem;
    // Two columns put the five rules in three rows, the last with one rule.
    this.list_rule.setLayout({ layout: 'tile', columns: 2, horizontalAlign: 'center' });
    this.list_rule.dataSource = new Collection(RULES);
    lumo.Utils.setRichLabel(this.lbl_tip_end, lumo.Language.getLanguage(724307));
  }
}
