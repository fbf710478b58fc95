import { ActivityDot } from '../../../../core/ActivityDot.ts';
import { rich, text } from '../../../../core/words.ts';
import type { Label } from '../../../../engine/kit/Label.ts';
import { lumo } from '../../../../lumo.ts';
import type { GResTotalAndContinuationLoginInfo } from '../../../../net/messages.ts';
import { BasePanel } from '../../../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../../../ui/pieces/ListBox.tsx';
import type { Rich } from '../../../../ui/pieces/Rich.ts';
import { LOGIN_STATE } from './CumulativeLoginData.ts';

const TEXT = { time: 724001, about: 724052 };
const USED = 2;

/** The festival hub's page with the rewards for coming back. */
export class CumulativeLogin extends BasePanel {
  declare lblAbout: Rich;
  declare lblTime: Label;
  declare list: ListBox<GResTotalAndContinuationLoginInfo>;

  constructor(viewData?: unknown) {
    super(viewData);
    this.initApp('activity/LanternAndLover/CumulativeLoginSkin');
  }

  override onCreate(): void {
    super.onCreate();
    lumo.DotUtils.sendActivityDot(ActivityDot.CumulativeLogin, USED);
    this.lblAbout.text = rich(TEXT.about);
    lumo.ActivityReItem.explainIn(this, this.list);
    this.hear(lumo.ActivityCommand.CumulativeLoginRefresh, () => this.onrefresh());
    this.onrefresh();
    const due = this.list.items.findIndex(({ state }) => state === LOGIN_STATE.due);
    if (due > 0) this.later(() => this.list.scrollToItem(due));
  }

  override onrefresh(): void {
    const { CumulativeLoginData, Utils } = lumo;
    const { startTime, endTime, rewards } = CumulativeLoginData;
    const period = Utils.dateSpan('MM.dd hh:mm', startTime, endTime).join(' - ');
    this.lblTime.text = endTime ? text(TEXT.time) + period : '';
    this.list.items = [...rewards].sort((a, b) => a.type - b.type || a.days - b.days);
  }
}
