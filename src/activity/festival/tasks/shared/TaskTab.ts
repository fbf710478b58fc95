import { NameTab } from './NameTab.ts';
import type { TaskTabRecord } from './TaskEventView.ts';

/** One group of tasks in the bar above them. */
export class TaskTab extends NameTab<TaskTabRecord> {
  protected override dataChanged(): void {
    if (this.data) this.show(this.data.label, this.data.isSelect, this.data.needNotice);
  }
}
