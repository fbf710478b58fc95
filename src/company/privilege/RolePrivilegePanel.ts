import { Config } from '../../core/tables/Config.ts';
import { lumo } from '../../lumo.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';

/** The five cards, the highest first; a tap puts one in use. */
export class RolePrivilegePanel extends BasePanel {
  declare cards: ListBox<{ item_id: number }>;

  constructor(data?: unknown) {
    super(data);
    this.initApp('role/Privilege/RolePrivilegePanelSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.cards.scroller.bounces = false;
    this.cards.onItemTap((card) => lumo.RoleModule.checkPrivilegeCardUse(card));
    this.hear(lumo.BagCommand.REFRESH_LIST, this.onrefresh);
    this.onrefresh();
  }

  override onrefresh(): void {
    const ids = Object.values(Config.PreciousCard).map(({ ItemId }) => ItemId);
    this.cards.items = ids.sort((a, b) => b - a).map((item_id) => ({ item_id }));
  }
}
