import { lumo } from '../../../lumo.ts';
import { ActivityCenter } from '../../hub/ActivityCenter.ts';
import type { ActivityTab } from '../../notice/ActivityItem.ts';
import { CONTESTS, ContestState, runningContest, stateOf } from './contests.ts';

const VISIT = { first: 2002, kind: 1 };

export interface ContestTab extends ActivityTab {
  state: ContestState;
}

const contestTabs = (): ContestTab[] => CONTESTS.map((type) => ({ type, state: stateOf(type) }));

/** The contests of a new server's first days, one a day. One page shows them all in turn. */
export class ActivityRankCenter extends ActivityCenter {
  override setViewData(): void {
    this.m_pListView.rowClass = lumo.RankActivityItem;
    this.getOpenActListFuntion = contestTabs;
    this.openBtnName = 'ActivityRankBtn';
    this.m_iActIndex = Math.min(Math.max(0, runningContest() - 1), CONTESTS.length - 1);
  }

  /** Each day has a contest of its own. */
  override beginDay(): void {
    this.setViewData();
    this.lastSelectIndex = -1;
    super.beginDay();
  }

  override getViews(): string[] {
    return CONTESTS.map(() => 'ActivityRank');
  }

  override selectView(index: number): void {
    this.viewData = CONTESTS[index];
    if (this.lastSelectIndex !== index) lumo.DotUtils.sendActivityDot(VISIT.first + index, VISIT.kind);
    super.selectView(index);
  }
}
