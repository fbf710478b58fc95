/*
 * Turns one shop record into a row of figures, alarm markers and bubbles. `show` fills the common
 * parts and the figures first and the markers last, asking the game's data afresh for robberies,
 * keeper and seizure. Which bubble is open is kept in the records and not in the row, so a tap
 * changes the records and refreshes the list, and the rows then draw what the records say.
 */
import { inColour, rich, text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import type { List } from '../../engine/kit/List.ts';
import { lumo } from '../../lumo.ts';
import type { StaffModel } from '../../staff/model/StaffModel.ts';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { colours } from '../../ui/skins/look.ts';
import type { ShopRecord } from '../model/records.ts';
import { ShopRow } from './ShopRow.ts';

/**
 * From 0 on, the values are places in `tipLangueIds` and in the array of marks in
 * `childrenCreated`, so all three must keep the same order.
 */
export enum ShopMarker {
  None = -1,
  Crowd,
  Keeper,
  Robbed,
  Robbing,
}

export interface ListedShop extends ShopRecord {
  /** Those who are served. */
  real_population: number;
  /** 1 crowded, -1 deserted. */
  state: number;
  /** The marker whose bubble is open. */
  tipType: ShopMarker;
}

/** Under a shop that earns nothing. */
const IDLE_GROUND = 0xffdcd6;
/**
 * The crowd marker serves two states, so its second text stands outside the table below.
 */
const [CROWDED, SOLD_OUT] = [599624, 599664];
/** By marker; the first is for a deserted shop. */
const tipLangueIds = [599623, 599625, 599626, 599627];

/** A shop's figures and alarms. The business competition's row looks its staff and its name up elsewhere. */
export class BuildingListItem extends ShopRow<ListedShop> {
  declare plate: Image;
  declare lblIncome: Label;
  declare lblCustomers: Label;
  declare lblStaff: Rich;
  declare lblAddition: Label;
  declare markCrowd: Group;
  declare imgCrowd: Image;
  declare imgCrowdDot: Image;
  declare markKeeper: Group;
  declare markRobbed: Group;
  declare markRobbing: Group;
  declare markCompetition: Group;
  /** Why such a shop earns nothing. */
  declare markIdle: Group;
  declare lblIdle: Label;
  /** Marks what a game of the business competition began with. */
  declare img_isConfig: Image;
  declare grpTip: Group;
  declare lblTip: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('building', 'buildingListItemSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    // The place in this array is handed to `toggleTip` as the marker: `markRobbed` is third, which
    // gives 2, `ShopMarker.Robbed`.
    [this.markCrowd, this.markKeeper, this.markRobbed, this.markRobbing].forEach((mark, marker) =>
      this.tap(mark, (event) => {
        // Without this the tap would travel on to the list, where a tap on a row opens the shop.
        event.stopPropagation();
        this.toggleTip(marker);
      }),
    );
  }

  protected show(shop: ListedShop): void {
    const { Utils } = lumo;
    const staff = this.getBuildStaffList(shop.building_id).length;
    // A shop without any staff has its 0 in the warning colour.
    const count = inColour(staff, staff ? colours.text : colours.unmet);
    // Must run before `showMarkers`, which reads the visibility of `imgSealed` that is set here.
    this.showShop(shop);
    this.lblIncome.text = Utils.currencyForamt(shop.expected_income);
    this.lblCustomers.text = Utils.currencyForamt(shop.real_population);
    this.lblCustomers.textColor = shop.population_limit ? colours.unmet : colours.text;
    this.lblStaff.text = rich('shopWork.soManyOf', count, this.getStaffLimit(shop.building_id));
    // The addition counts tenths of a percent and is rounded down: 125 gives 12%.
    this.lblAddition.text = `${Math.floor(shop.addition / 10)}%`;
    this.showMarkers(shop);
  }

  private showMarkers(shop: ListedShop): void {
    const { building_id, building_type, map_type, competive_state, inventory, state, tipType } = shop;
    const { RobbedData } = lumo;
    this.markRobbing.visible = Boolean(RobbedData.GetOtherRobbedDataWithType(building_type, map_type));
    this.markRobbed.visible = Boolean(RobbedData.GetSelfRobbedData(building_id));
    this.markKeeper.visible = Boolean(this.getBuildShopKeeper(building_id));
    this.markCrowd.visible = state !== 0;
    this.imgCrowd.source = state > 0 ? 'FShop_hot_png' : 'FShop_cold_png';
    this.imgCrowdDot.visible = state > 0;
    const isSeized = lumo.ShopData.isSeized(shop);
    // A sealed shop already shows its closure picture, so the idle tag gives way to it. The ground
    // below is tinted in both cases.
    this.markIdle.visible = (isSeized || inventory <= 0) && !this.imgSealed.visible;
    // An overdue loan is named before empty shelves when both are true.
    this.lblIdle.text = text(isSeized ? 'shopWork.loanOverdue' : SOLD_OUT);
    this.plate.tint = this.markIdle.visible || this.imgSealed.visible ? IDLE_GROUND : colours.white;
    this.markCompetition.visible = competive_state > 0 && !this.imgSealed.visible;
    this.grpTip.visible = tipType !== ShopMarker.None;
    // For the crowd marker, state 1 gives 599624 and state -1 gives entry 0, 599623. The others
    // look themselves up: `Robbing` is 3 and gives 599627. `None` has no entry, hence the
    // condition.
    if (this.grpTip.visible)
      this.lblTip.text = text(tipType === ShopMarker.Crowd && state > 0 ? CROWDED : tipLangueIds[tipType]);
  }

  /** One bubble at most is open in the whole list. */
  private toggleTip(marker: ShopMarker): void {
    const shops = (this.parent as List).dataSource;
    if (!this.data || !shops) return;
    // A second tap on the same marker closes its bubble; a tap on another marker moves it there.
    const opened = this.data.tipType === marker ? ShopMarker.None : marker;
    // Shops are compared by identity, so `data` has to be the very object in the list's source,
    // not a copy.
    for (const shop of shops.source as ListedShop[]) shop.tipType = shop === this.data ? opened : ShopMarker.None;
    shops.refresh();
  }

  protected getStaffLimit(buildingId: number): number {
    return lumo.ConfigBuildingShop.GetShopStaffUpperLimit(buildingId);
  }

  protected getBuildStaffList(buildingId: number): StaffModel[] {
    return lumo.StaffData.GetBuildStaffList(buildingId, false);
  }

  protected getBuildShopKeeper(buildingId: number): StaffModel | undefined {
    return lumo.StaffData.getBuildShopKeeper(buildingId);
  }
}
