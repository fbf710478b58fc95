/*
 * Two windows show what members have donated, items in one and cars in the other, and lead on to
 * donating or allotting. Neither keeps the stock itself: each asks the server, hears a note and
 * then draws from the shared clan data. The window of items leaves its list and its redrawing to
 * `ShelfView`, while that of cars does its own and also watches for cars running out.
 */
import { ClanRight } from '../../core/shared/clanTypes.ts';
import { notify } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import {
  carsInStock,
  ClanWarehouseCarItem,
  ClanWareHouseItem,
  countExpiredCars,
  showFreeBays,
  type WarehouseCar,
} from './rows.ts';
import { ShelfView } from './ShelfView.ts';

/** Of the donations' window. */
const TAB = { drawings: 1, cars: 2 };

/**
 * The allotment windows open for a member's id, which from here is the player's own.
 */
const ownRid = (): number => Number(lumo.RoleData.RoleID);

/** The items that members have donated. */
export class ClanWarehouseItemListView extends ShelfView {
  declare btnDonate: ComButton;
  declare btnAllot: ComButton;

  constructor() {
    super();
    this.initApp('ClanFunction/ClanWarehouseItemListSkin');
  }

  override onCreate(): void {
    super.onCreate();
    const { ClanCommand, ClanInfo, ClanMudule } = lumo;
    this.goods.rowClass = ClanWareHouseItem;
    this.goods.tiles = 3;
    // Read once, when the window is created.
    this.btnAllot.visible = ClanInfo.may(ClanRight.Allot);
    this.tap(this.btnDonate, () => notify(ClanCommand.ClanGoldDonationView, TAB.drawings));
    this.tap(this.btnAllot, () => notify(ClanCommand.ClanWarehouseAllotItemView, ownRid()));
    // A true flag means that the stock must be asked for again, a false or missing one that the
    // data is there to draw. The note that follows an answer must not carry the flag, or each
    // answer would bring another request.
    this.hear(ClanCommand.refresh_ClanWarehouseItemListView, (isStale) =>
      isStale ? ClanMudule.ReqClanWarehouse() : this.rebuild(),
    );
    ClanMudule.ReqClanWarehouse();
  }
}

/** The cars that members have donated. */
export class ClanWarehouseCarList extends BasePanel {
  declare cars: ListBox<WarehouseCar>;
  /** Where the next cars would stand. */
  declare freeBays: Group;
  declare btnDonate: ComButton;
  declare btnAllot: ComButton;

  constructor() {
    super();
    this.initApp('ClanFunction/ClanWarehouseCarListSkin');
  }

  override onCreate(): void {
    super.onCreate();
    const { ClanCommand, ClanInfo } = lumo;
    const show = (): void => {
      // Before the first answer this shows an empty list, and a count of 0 keeps the free bays
      // hidden.
      const cars = carsInStock() ?? [];
      this.cars.items = cars;
      showFreeBays(this.freeBays, cars.length);
    };
    this.cars.rowClass = ClanWarehouseCarItem;
    this.btnAllot.visible = ClanInfo.may(ClanRight.Allot);
    this.tap(this.btnDonate, () => notify(ClanCommand.ClanGoldDonationView, TAB.cars));
    this.tap(this.btnAllot, () => notify(ClanCommand.ClanWarehouseAllotCarView, ownRid()));
    this.hear(ClanCommand.refresh_ClanWarehouseCarList, show);
    // A car runs out by the clock, without any note. The count then goes from, say, 1 to 2, which
    // is the change watched for here.
    this.refreshOnChange(countExpiredCars);
    // The first load takes the same way as later ones, after the listener is in place.
    this.onrefresh();
  }

  /** He may come back from donating one. */
  override onrefresh(): void {
    lumo.ClanMudule.CarClanOpenReq();
  }
}
