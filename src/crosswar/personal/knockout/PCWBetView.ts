import { ActivityDot } from '../../../core/ActivityDot.ts';
import { notify, text } from '../../../core/words.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../../ui/pieces/ListBox.tsx';
import { PCWCommand } from '../PCWCommand.ts';
import { type Competitor, keyOf, PCWData } from '../PCWData.ts';
import { beacon } from '../terms.ts';
import { PCWBetItem } from './PCWBetItem.ts';

const TEXT = { endsIn: 717303, closed: 717318 };

/** The last eight with their votes, the favourite first. */
export class PCWBetView extends BasePanel {
  declare lbl_title: Label;
  declare list_bet: ListBox<Competitor>;

  private stopTimer: (() => void) | null = null;

  constructor(viewData?: unknown) {
    super(viewData);
    this.initApp('PersonalCrossWar/PCWBetViewSkin');
  }

  override onCreate(): void {
    super.onCreate();
    beacon.shown(ActivityDot.PCWBetView);
    this.list_bet.rowClass = PCWBetItem;
    this.list_bet.items = [...PCWData.competitorsInfo.values()].sort((a, b) => a.reward - b.reward);
    this.list_bet.onItemTap((competitor) => notify(PCWCommand.PCWBetSubView, competitor));
    this.hear(PCWCommand.VoteSucceed, this.refreshItem);
    this.stopTimer = this.every(1000, this.updataTimer);
    this.updataTimer();
  }

  updataTimer(): void {
    const left = Math.ceil(PCWData.hotEndTime - lumo.Utils.getServerTime());
    if (left > 0) this.lbl_title.text = text(TEXT.endsIn) + lumo.Utils.formatTime(left);
    else this.endTimer();
  }

  endTimer(): void {
    this.stopTimer?.();
    this.stopTimer = null;
    this.lbl_title.text = text(TEXT.closed);
  }

  refreshItem(competitor: Competitor): void {
    const place = this.list_bet.items.findIndex((row) => keyOf(row) === keyOf(competitor));
    if (place >= 0) this.list_bet.list.dataSource?.replaceItemAt({ ...competitor }, place);
  }
}
