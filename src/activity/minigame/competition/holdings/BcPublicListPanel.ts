/*
 * Reuses the ordinary panel of public buildings with competition rows and population figures, and
 * fills it again whenever BC_PUBLISH_LIST_REFRESH is heard.
 */
import { PublicListPanel } from '../../../../land/lists/PublicListPanel.ts';
import { lumo } from '../../../../lumo.ts';
import { BcPublicListItem } from './BcPublicListItem.ts';

/** The public buildings of the saved game that is on show. */
export class BcPublicListPanel extends PublicListPanel {
  override onCreate(): void {
    super.onCreate();
    const { ActivityBcCommand, ActivityBcData, ActivityBcModule } = lumo;
    this.list.rowClass = BcPublicListItem;
    // Registered before the request below, so that a refresh it brings about finds its listener.
    this.hear(ActivityBcCommand.BC_PUBLISH_LIST_REFRESH, this.initData);
    ActivityBcModule.GReqBcPublicBuildingList(ActivityBcData.curVisitFile ?? 0);
  }

  protected override populationOf(type: number, buildingId: number): number {
    return lumo.ActivityBcData.GetPublicAddPolulation(type, buildingId);
  }
}
