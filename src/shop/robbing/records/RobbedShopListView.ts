/*
 * Shows a page of the robbings that run, for one side or the other. The subclasses fix the side
 * through isHeld, listen for their own refresh command and ask RobbedModule for the list; the base
 * class draws what the module holds at that moment. It also sets the module's shared flag, from
 * which the rows choose their wording.
 */
import { text } from '../../../core/words.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../../ui/pieces/ListBox.tsx';
import type { PlacedRobbing } from '../RobbedData.ts';
import { RobbedModule } from '../RobbedModule.ts';
import { LoneRobbedShopItem, RobbedShopListItem } from './RobbedShopListItem.ts';

const HELD = { about: 'duel.aboutRobbing', empty: 508594, picture: 'FCounter_Lure_png' };
const ROBBED = { about: 'duel.aboutBeingRobbed', empty: 508595, picture: 'FCounter_Guard_png' };

/** The robbings that run: of the shops that the player holds, or of his own. */
export class RobbedShopListView extends BasePanel {
  declare imgAbout: Image;
  declare lblAbout: Label;
  declare m_pListView: ListBox<PlacedRobbing>;

  /**
   * The parameter property is assigned right after super(), so the onrefresh call below can rely
   * on it. The labels are touched after initApp, which brings in the skin that they belong to.
   */
  constructor(private readonly isHeld: boolean) {
    super();
    this.initApp('Robbed/RobbedShopListSkin');
    const { about, empty, picture } = isHeld ? HELD : ROBBED;
    this.lblAbout.text = text(about);
    this.m_pListView.empty = text(empty);
    this.imgAbout.source = picture;
    this.onrefresh();
  }

  override onrefresh(): void {
    // Goes before the rows are filled, because they read the flag while they draw.
    RobbedModule.isRobbedView = this.isHeld;
    this.RefreshView();
  }

  RefreshView(): void {
    const shops = this.isHeld ? RobbedModule.GetRobbedShopList() : RobbedModule.GetMarketShopList();
    // Chosen anew at each refresh: one robbing gets the large row, none or several the ordinary
    // one.
    this.m_pListView.rowClass = shops.length === 1 ? LoneRobbedShopItem : RobbedShopListItem;
    this.m_pListView.items = shops;
  }
}

/** Whatever its name says, these are the shops that the player holds. */
export class HaveBeenRobbedView extends RobbedShopListView {
  constructor() {
    super(true);
  }

  override onCreate(): void {
    super.onCreate();
    // The listener is in place before the request goes out, so a refresh raised during that call
    // is not missed.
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
