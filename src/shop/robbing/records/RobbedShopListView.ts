import { text } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../../ui/pieces/ListBox.tsx';
import type { PlacedRobbing } from '../RobbedData.ts';
import { RobbedModule } from '../RobbedModule.ts';
import { RobbedShopListItem } from './RobbedShopListItem.ts';

const EMPTY = { held: 508594, robbed: 508595 };

/** The robbings that run: of the shops that the player holds, or of his own. */
export class RobbedShopListView extends BasePanel {
  declare m_pListView: ListBox<PlacedRobbing>;

  constructor(private readonly isHeld: boolean) {
    super();
    this.initApp('Robbed/RobbedShopListSkin');
    this.m_pListView.rowClass = RobbedShopListItem;
    this.m_pListView.empty = text(isHeld ? EMPTY.held : EMPTY.robbed);
    this.m_pListView.emptyPicture = isHeld ? 'FRobbed_Lure_png' : 'FRobbed_Shield_png';
    this.onrefresh();
  }

  override onrefresh(): void {
    RobbedModule.isRobbedView = this.isHeld;
    this.RefreshView();
  }

  RefreshView(): void {
    this.m_pListView.items = this.isHeld ? RobbedModule.GetRobbedShopList() : RobbedModule.GetMarketShopList();
  }
}

/** Whatever its name says, these are the shops that the player holds. */
export class HaveBeenRobbedView extends RobbedShopListView {
  constructor() {
    super(true);
  }

  override onCreate(): void {
    super.onCreate();
    this.hear(lumo.RobbedCommand.refresh_HaveBeenRobbedView, this.RefreshView);
    RobbedModule.getHaveBeenRobbedList();
  }
}

export class RobbedShopView extends RobbedShopListView {
  constructor() {
    super(false);
  }

  override onCreate(): void {
    super.onCreate();
    this.hear(lumo.RobbedCommand.refresh_RobbedShopListView, this.RefreshView);
    RobbedModule.getRobbedShopList();
  }
}
