/*
 * Shows the tasks by tabs, under a meter of the blessings gathered so far. What it shows comes
 * from `DoubleElevenData`, and the small overrides hand the shared base its tabs, list and goals.
 * `onCreate` first subscribes to the news and then builds once; later news builds again.
 */
import { text } from '../../../../core/words.ts';
import type { Label } from '../../../../engine/kit/Label.ts';
import type { List } from '../../../../engine/kit/List.ts';
import { lumo } from '../../../../lumo.ts';
import type { ListBox } from '../../../../ui/pieces/ListBox.tsx';
import type { Meter } from '../../../../ui/pieces/Meter.tsx';
import type { Goal } from '../../../tiers/goals.ts';
import { TaskEventView } from '../shared/TaskEventView.ts';
import { renewTabDots } from './tabDots.ts';

const TEXT = { period: 734421, gathered: 734412, notYet: 734413, reached: 734414 };

/** The tasks that bring blessings, and how near their sum is to the rebate. */
export class CollectBlessingView extends TaskEventView {
  declare lblPeriod: Label;
  declare lblRebate: Label;
  declare lblRebateState: Label;
  declare rebate: Meter;
  declare tabs: List;
  declare tasks: ListBox<Goal>;

  constructor() {
    super();
    this.initApp('activity/DoubleEleven/CollectBlessingSkin');
  }

  protected get tabList(): List {
    return this.tabs;
  }

  protected get taskList(): ListBox<Goal> {
    return this.tasks;
  }

  override onCreate(): void {
    super.onCreate();
    const { startTime, endTime } = lumo.DoubleElevenData;
    this.lblPeriod.text = this.period(startTime, endTime, 'yyyy.MM.dd hh:mm', TEXT.period);
    this.hear(lumo.ActivityCommand.CollectBlessing_Refresh, () => {
      this.rebuild();
      renewTabDots();
    });
    // This news asks for new dots only, not for a rebuild.
    this.hear(lumo.ActivityCommand.CollectBlessing_RefreshTask, renewTabDots);
    this.rebuild();
  }

  protected override rebuild(): void {
    super.rebuild();
    const gathered = lumo.DoubleElevenData.accumulative_blessings;
    // Without a config row the need is 0, and then even 0 gathered reads as reached.
    const needed = Number(lumo.Config.ActivitySystem.Rebate_Need_Item?.Value ?? 0);
    this.lblRebate.text = text(TEXT.gathered, gathered, needed);
    this.lblRebateState.text = text(gathered < needed ? TEXT.notYet : TEXT.reached);
    // The meter stops at its end while the label tells the full sum: 130 gathered of 100 reads 130
    // in the text, but fills the meter as 100 of 100.
    this.rebate.progress = [Math.min(gathered, needed), needed];
  }

  protected readGoals(): Goal[] {
    return lumo.DoubleElevenData.goals();
  }

  protected hasDueTask(target: number): boolean {
    return lumo.DoubleElevenData.hasCompleteTask(target);
  }

  protected askDetails(): void {
    lumo.DoubleElevenData.askDetails();
  }
}
