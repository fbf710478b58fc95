/*
 * Page for the gold spent during a festival. It draws what LanternAndLoverData holds, asks the
 * server for newer figures, and draws again on TotalConsume_Refresh. Each row gets a state worked
 * out here from the sum spent and the list of taken tiers, and TotalConsumeItem goes by that
 * state.
 */
import { ActivityTyps } from '../../../core/shared/activityTypes.ts';
import { rich, text } from '../../../core/words.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../../ui/pieces/ListBox.tsx';
import type { Rich } from '../../../ui/pieces/Rich.ts';
import type { FestivalTier } from './ActRechargeItem.ts';

const TEXT = { hint: 710903, left: 713101 };
const VISIT = { activity: 15, kind: 2 };
/** Days, hours, minutes and seconds. */
const UNITS = 4;
const STATE = { short: 0, due: 1, taken: 2 };
const ROWS_IN_VIEW = 2;

export interface ConsumeDataInfoWithState extends FestivalTier {
  /** 0 short of it, 1 to be taken, 2 taken. */
  state: number;
}

/** Rewards for all the gold that is spent during a festival. */
export class TotalConsume extends BasePanel {
  declare lbl_time: Rich;
  declare lbl_tip: Label;
  declare itemList: ListBox<ConsumeDataInfoWithState>;

  constructor(viewData?: unknown) {
    super(viewData);
    this.initApp('activity/TotalConsumeSkin');
  }

  override onCreate(): void {
    super.onCreate();
    lumo.DotUtils.sendActivityDot(VISIT.activity, VISIT.kind);
    this.lbl_tip.text = text(TEXT.hint);
    this.every(1000, this.showTime);
    this.itemList.rowClass = lumo.TotalConsumeItem;
    lumo.ActivityReItem.explainIn(this, this.itemList);
    this.hear(lumo.ActivityCommand.TotalConsume_Refresh, this.showTiers);
    // Comes after the listener is set, so that the answer to its request finds the page listening.
    this.onrefresh();
  }

  /** The player may come back from spending, if only on another tab. */
  override onrefresh(): void {
    this.showTiers();
    lumo.ActivityData.getActivityDetailedInfo([ActivityTyps.TotalConsume]);
  }

  private get record() {
    return lumo.LanternAndLoverData.getOtherDataByType(ActivityTyps.TotalConsume);
  }

  private showTime(): void {
    // Without a record the end counts as 0, which makes the difference negative; it is then shown
    // as no time left.
    const left = (this.record?.activityendTime ?? 0) - lumo.Utils.getServerTime();
    this.lbl_time.text = rich(TEXT.left) + lumo.TimeUtil.FormatTime6(Math.max(0, left), UNITS);
  }

  private showTiers(): void {
    if (!this.record) return;
    const { dataInfos, allConsume, alreadyGetList } = this.record;
    this.showTime();
    const stateOf = (condition: number): number => {
      // Spending exactly the condition reaches it. With 300 spent and 100 already taken, the
      // conditions 100, 300 and 500 give 2, 1 and 0.
      if (allConsume < condition) return STATE.short;
      return alreadyGetList.includes(condition) ? STATE.taken : STATE.due;
    };
    const rows = dataInfos.map(({ condition, rewards }) => {
      const state = stateOf(condition);
      return { type: condition, condition, rewards, state, spend_sum: allConsume, act_type: ActivityTyps.TotalConsume };
    });
    this.itemList.items = rows;
    const due = rows.findIndex(({ state }) => state === STATE.due);
    // Brings the first tier that is due into view. Nothing is due at -1, and place 0 needs no
    // scrolling.
    if (rows.length > ROWS_IN_VIEW && due > 0) this.later(() => this.itemList.scrollToItem(due));
  }
}
