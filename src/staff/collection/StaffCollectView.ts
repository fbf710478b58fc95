/*
 * Groups the staff table by stars and hands each class to the list, with the faces collected so
 * far. What has been collected lives in StaffData, not here, so a refresh reads it anew.
 */
import { Config } from '../../core/tables/Config.ts';
import { lumo } from '../../lumo.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import type { Meter } from '../../ui/pieces/Meter.tsx';
import type { StaffClass } from './StaffCollectItem.ts';

/** Every face that can work for a company, by class; grey until it has. */
export class StaffCollectView extends BasePanel {
  declare m_pProgress: Meter;
  declare m_pList: ListBox<StaffClass>;

  constructor() {
    super();
    this.initApp('staff/StaffCollectSkin');
  }

  override onCreate(): void {
    super.onCreate();
    // Those who work here now are added first, so the first drawing below has them without waiting
    // for the load, which refreshes again.
    lumo.StaffData.addCollectList(lumo.StaffData.everybody);
    lumo.StaffModule.loadCollection().for(this, { shows: () => this.onrefresh() });
    this.onrefresh();
  }

  override onrefresh(): void {
    const faces = Object.values(Config.Staff);
    const classes = [...new Set(faces.map(({ Star }) => Star))]
      .sort((a, b) => a - b)
      .map((star) => ({
        star,
        heads: faces.filter(({ Star }) => Star === star).map(({ IconId }) => IconId),
        collected: lumo.StaffData.collect_list[star] ?? [],
      }));
    // With 3 and 5 collected in two classes and 40 faces in the table, this is 8 of 40.
    this.m_pProgress.progress = [classes.flatMap(({ collected }) => collected).length, faces.length];
    this.m_pList.items = classes;
  }
}
