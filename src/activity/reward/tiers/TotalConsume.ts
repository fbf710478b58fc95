import { ActivityTyps } from '../../../core/shared/activityTypes.ts';
import { text } from '../../../core/words.ts';
import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import { TouchEvent } from '../../../engine/events.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import type { Countdown } from '../../../ui/pieces/Countdown.ts';
import type { ListBox } from '../../../ui/pieces/ListBox.tsx';
import type { FestivalTier } from './ActRechargeItem.ts';

const TEXT = { hint: 710903, left: 713101 };
const VISIT = { activity: 15, kind: 2 };
/** Days, hours, minutes and seconds. */
const UNITS = 4;
const STATE = { short: 0, due: 1, taken: 2 };
const ROWS_IN_VIEW = 3;

export interface ConsumeDataInfoWithState extends FestivalTier {
  /** 0 short of it, 1 to be taken, 2 taken. */
  state: number;
}

/** Rewards for all the gold that is spent during a festival. */
export class TotalConsume extends BasePanel {
  declare lbl_time: Countdown;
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
    this.lbl_time.format = (seconds) => lumo.TimeUtil.FormatTime6(seconds, UNITS) ?? '';
    this.lbl_time.wording = `${text(TEXT.left)}%s`;
    this.itemList.rowClass = lumo.TotalConsumeItem as never;
    this.listen(this.itemList, TouchEvent.TAP, ({ target }) =>
      lumo.ActivityReItem.around(target as DisplayObject)?.explain(),
    );
    this.hear(lumo.ActivityCommand.TotalConsume_Refresh, () => this.onrefresh());
    lumo.ActivityData.getActivityDetailedInfo([ActivityTyps.TotalConsume]);
    this.onrefresh();
  }

  override onrefresh(): void {
    const { totalConsumeInfo: info, consumeDataInfos, allConsume, alreadyGetList } = lumo.LanternAndLoverData;
    if (!info) return;
    this.lbl_time.until = info.activityendTime;
    const stateOf = (condition: number): number => {
      if (allConsume < condition) return STATE.short;
      return alreadyGetList.includes(condition) ? STATE.taken : STATE.due;
    };
    const rows = consumeDataInfos.map(({ condition, rewards }) => {
      const state = stateOf(condition);
      return { type: condition, condition, rewards, state, spend_sum: allConsume, act_type: ActivityTyps.TotalConsume };
    });
    this.itemList.items = rows;
    const due = rows.findIndex(({ state }) => state === STATE.due);
    if (rows.length > ROWS_IN_VIEW && due > 0) this.later(() => this.itemList.scrollToItem(due));
  }
}
