import { SDGRewardState } from '../../../core/shared/activityTypes.ts';
import type { Row } from '../../../core/tables/Config.ts';
import { text } from '../../../core/words.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import { entriesOfCell } from '../../awards/RankRewardRow.ts';
import { GOAL, GoalRow } from '../../tiers/GoalRow.ts';

const TEXT = { title: 40_000_000, opponent: 308900, honour: 110000, cannot: 718213 };
const WORDS = { go: 718231, claim: 718211, taken: 718212 };
const COLOUR = { reached: 0x1f9d01, short: 0x8a7452 };
const TAPPED = 2;
const TASK = 1;

export type WeekTask = Row<'ActivitySevenGoalTask'> & { state: SDGRewardState };

/** A task of the first week. */
export class SevenDayGoalTaskItem extends GoalRow<WeekTask> {
  protected override readonly colour = 0xee7a3c;
  declare lblTitle: Label;
  declare lblProgress: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('activity', 'SevenDayGoal/SevenDayGoalTaskItemSkin');
  }

  protected override get words() {
    return WORDS;
  }

  private get target(): number {
    return Number(this.data?.Condition.value ?? 0);
  }

  private get progress(): number {
    const { Day, Order, state } = this.data!;
    if (state === SDGRewardState.CanGet || state === SDGRewardState.HaveGot) return this.target;
    return Number(lumo.SevenDayGoalData.GetSevenDayGoalValue(Day, TASK, Order) ?? 0);
  }

  protected override dataChanged(): void {
    const task = this.data;
    if (!task) return;
    lumo.ActivityReItem.fill(this.rewardGroup, entriesOfCell(task.Reward));
    this.lblTitle.text = titleOf(task);
    const isReached = this.progress >= this.target;
    const [done, all] = [Math.min(this.progress, this.target), this.target].map((n) =>
      lumo.Utils.ConvertNumberCommon(n),
    );
    this.lblProgress.text = `(${done}/${all})`;
    this.lblProgress.textColor = isReached ? COLOUR.reached : COLOUR.short;
    this.lblProgress.visible = !COUNTS_NOTHING.includes(task.TaskKey);

    const { state } = task;
    const waits = state === SDGRewardState.PreDate && isReached;
    const hasWay = typeof task.OpenInterface === 'object';
    if (state === SDGRewardState.HaveGot) this.setButtonState(GOAL.taken);
    else this.setButtonState(state === SDGRewardState.CanGet || waits || !hasWay ? GOAL.due : GOAL.short);
    // Its day has yet to come, or nothing leads to it.
    this.holdBack(state !== SDGRewardState.CanGet && (waits || !hasWay) ? text(TEXT.cannot) : null);
  }

  onClick(): void {
    const task = this.data;
    if (!task) return;
    const { Day, Type, Order, state } = task;
    lumo.DotUtils.sendActivityDot(1000 + 100 * Day + 10 * (Type + 1) + (Order % 10), TAPPED);
    if (state === SDGRewardState.CanGet) lumo.SevenDayGoalData.GReqSevenReceiveReward(Day, TASK, Order);
    else jump(task);
  }
}

/** Their titles say it all. */
const COUNTS_NOTHING = ['clanPve', 'roleHonor'];

function titleOf({ Order, TaskKey, Condition: { type, value } }: WeekTask): string {
  const key = TEXT.title + Order;
  if (TaskKey === 'clanPve') return text(key, text(TEXT.opponent + Number(type)));
  if (TaskKey === 'roleHonor') return text(key, text(TEXT.honour + value));
  const count = lumo.Utils.ConvertNumberCommon(value);
  return type ? text(key, count, type) : text(key, count);
}

function jump({ TaskKey, Condition, OpenInterface }: WeekTask): void {
  const { command, data } = lumo.TaskData.GetTaskOperation(OpenInterface as { ui: string });
  // Whoever lacks people has nobody to train.
  const mustHire = data !== undefined && TaskKey === 'allStaffLevel' && Condition.type === 1;
  if (mustHire) lumo.ApplicationFacade.sendNotification(lumo.StaffCommand.STAFF_HIRE);
  else if (command) lumo.ApplicationFacade.sendNotification(command, data);
}
