import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import { lumo } from '../../lumo.ts';
import { BasePanel, type GuideStep } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import { ClanActivityItem } from './ClanActivityItem.ts';
import { ENTRIES } from './entries.ts';

/** Of the two contests that keep hours, and of the welfare. */
const whatIsOpen = (): string =>
  [
    lumo.ClanMudule.IsClanBattleOpen()[0],
    lumo.ClanBattleModel.isInHours,
    lumo.RedPoint.isLit(lumo.RedPointType.ClanOfficialWelfare),
  ].join();

/** The hub's fourth tab: the ways into all that a clan does together. */
export class ClanActivitySubView extends BasePanel {
  declare activities: ListBox<{ id: number }>;

  constructor() {
    super();
    this.initApp('clan/ClanActivitySubSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.activities.rowClass = ClanActivityItem;
    this.hear(lumo.ClanCommand.refresh_ClanActivitySubView, this.fill);
    this.refreshOnChange(whatIsOpen);
    this.onrefresh();
  }

  override onrefresh(): void {
    this.fill();
    lumo.ClanMudule.GReqClanActivityOccupied();
    lumo.ClanBattleModel.getClanCompetitionInfo();
    lumo.ClanArenaData.requestClanArenaData().for(this, { shows: () => this.fill() });
  }

  override getGuideNode({ Param }: GuideStep): DisplayObject | null {
    const { activities } = this;
    activities.scrollToItem(Number(Param));
    activities.validateNow();
    return activities.list.visibleRows.find(({ data }) => data === activities.items[Number(Param)]) ?? null;
  }

  private fill(): void {
    this.activities.items = ENTRIES.map((_, index) => ({ id: index + 1 }));
    this.showGuideWithType(lumo.GuideUI.ClanActivity);
  }
}
