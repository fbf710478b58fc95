import { text } from '../../../../core/words.ts';
import { Collection } from '../../../../engine/kit/Collection.ts';
import { List } from '../../../../engine/kit/List.ts';
import { lumo } from '../../../../lumo.ts';
import { BasePanel } from '../../../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../../../ui/pieces/ListBox.tsx';
import { type Goal, goalsInTab } from '../../../tiers/goals.ts';

const TABS = [734121, 734122, 734123, 734124];

/** One of the four groups of an event's tasks. */
export interface TaskTabRecord {
  /** From 1. */
  target_id: number;
  label: string;
  isSelect: boolean;
  needNotice: boolean;
}

/** The tasks of an event in four tabs. An heir says where they come from, and calls `rebuild` when they have changed. */
export abstract class TaskEventView extends BasePanel {
  /** The chosen group. */
  protected target = 1;
  /** As they were when the list was last built; none before that. */
  private goals: Goal[] | null = null;

  protected abstract get tabList(): List;
  protected abstract get taskList(): ListBox<Goal>;
  protected abstract readGoals(): Goal[];
  protected abstract hasDueTask(target: number): boolean;
  protected abstract askDetails(): void;

  override onCreate(): void {
    super.onCreate();
    this.listen(this.tabList, List.ITEM_TAP, ({ itemIndex }) => {
      lumo.Sound.play('BtnClick');
      this.target = itemIndex + 1;
      this.showTab();
      this.taskList.scrollToItem(0);
    });
    this.showTab();
    this.askDetails();
  }

  override onrefresh(): void {
    this.askDetails();
  }

  protected rebuild(): void {
    this.goals = this.readGoals();
    this.showTab();
  }

  protected showTab(): void {
    const tabs = TABS.map((label, place): TaskTabRecord => {
      const target_id = place + 1;
      const isSelect = target_id === this.target;
      return { target_id, label: text(label), isSelect, needNotice: this.hasDueTask(target_id) };
    });
    this.tabList.dataSource = new Collection(tabs);
    if (this.goals) this.taskList.items = goalsInTab(this.goals, this.target);
  }

  /** The dates of an event as its head tells them. */
  protected period(start: number, end: number, pattern = 'yyyy.MM.dd', key = 734002): string {
    return text(key, ...lumo.Utils.dateSpan(pattern, start, end));
  }
}
