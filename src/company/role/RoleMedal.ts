import { lumo } from '../../lumo.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import { Medals } from './Medals.ts';
import type { MedalRow } from './RoleMedalItem.ts';

/** So many rows are in view without scrolling. */
const FIRST_ROWS = 3;

/** All medals, the held ones first. It is opened with the place of a medal among all six, which is then chosen. */
export class RoleMedal extends BasePanel<number | undefined> {
  declare medals: ListBox<MedalRow>;

  constructor(place?: number) {
    super(place);
    this.initApp('role/RoleMedalSkin');
  }

  override onCreate(): void {
    super.onCreate();
    // Rows change places when a medal runs out.
    this.medals.choice = { by: ({ medal_id }) => medal_id };
    this.onrefresh();
    const row = this.medals.items.findIndex(({ medal_id }) => medal_id === Medals.ALL[this.viewData ?? -1]);
    this.medals.list.selectedIndex = row;
    if (row >= FIRST_ROWS) this.later(() => this.medals.scrollToItem(row));
    this.every(1000, () => {
      if (this.medals.items.some(({ medal_id, isHeld }) => isHeld && !Medals.isHeld(medal_id))) this.onrefresh();
    });
  }

  override onrefresh(): void {
    this.medals.items = Medals.ALL.map((medal_id) => ({
      medal_id,
      isHeld: Medals.isHeld(medal_id),
      end_time: lumo.RoleData.getMedalData(medal_id)?.end_time ?? lumo.Utils.getServerTime(),
    })).sort((a, b) => Number(b.isHeld) - Number(a.isHeld));
  }
}
