import { lumo } from '../../lumo.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import { Medals } from './Medals.ts';
import type { MedalType } from './MedalType.ts';
import type { MedalRow } from './RoleMedalItem.ts';

/** So many rows are in view without scrolling. */
const FIRST_ROWS = 3;

/** All medals, the held ones first. It is opened with the place of a medal among all six, which is then chosen. */
export class RoleMedal extends BasePanel<number | undefined> {
  declare medals: ListBox<MedalRow>;

  /** The medal and not its row: rows change places when a medal runs out. */
  private chosen: MedalType | undefined;

  constructor(place?: number) {
    super(place);
    this.initApp('role/RoleMedalSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.chosen = Medals.ALL[this.viewData ?? -1];
    this.onrefresh();
    const row = this.medals.list.selectedIndex;
    if (row >= FIRST_ROWS) this.later(() => this.medals.scrollToItem(row));
    this.medals.onItemTap(({ medal_id }) => (this.chosen = medal_id));
    this.every(1000, () => {
      if (this.medals.items.some(({ medal_id, isHeld }) => isHeld && !Medals.isHeld(medal_id))) this.onrefresh();
    });
  }

  override onrefresh(): void {
    const rows = Medals.ALL.map((medal_id) => ({
      medal_id,
      isHeld: Medals.isHeld(medal_id),
      end_time: lumo.RoleData.getMedalData(medal_id)?.end_time ?? lumo.Utils.getServerTime(),
    })).sort((a, b) => Number(b.isHeld) - Number(a.isHeld));
    this.medals.items = rows;
    this.medals.list.selectedIndex = rows.findIndex(({ medal_id }) => medal_id === this.chosen);
  }
}
