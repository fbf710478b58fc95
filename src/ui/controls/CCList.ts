import { List } from '../../engine/kit/List.ts';

/** Forgets its items and its rows' class when it leaves the stage. */
export class CCList extends List {
  protected override onLeaveStage(): void {
    super.onLeaveStage();
    if (!this.dataSource) return;
    this.dataSource.removeAll();
    this.rowClass = null;
    this.dataSource = null;
  }
}
