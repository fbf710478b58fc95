/*
 * Draws the rows of the warehouse's lists, stacks of items and cars, and works out which donated
 * cars still count. A row redraws from its `data` whenever that changes and does nothing while it
 * has none. The car helpers read the shared clan data against the server's clock, so their results
 * can change with time alone.
 */
import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { ActivityRewardType } from '../../core/shared/ActivityRewardType.ts';
import { Config } from '../../core/tables/Config.ts';
import { text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import { TouchEvent } from '../../engine/events.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { BagItem, CarportCar } from '../../net/messages.ts';
import type { ItemIcon } from '../../ui/icons/ItemIcon.ts';
import { showAward, timeLeft } from '../economy/shown.ts';

/**
 * `items` and `cars` are bases to which an id is added: car 7 is named by text 119507. The other
 * numbers are whole text ids, used as they stand.
 */
const TEXT = { items: 900000, cars: 119500, costs: 305101, allotCosts: 305154, addition: 305201, carCosts: 305202 };

/**
 * `isCheck` is no part of the server's message. It is optional so that plain cars fit the same
 * row, which reads a missing mark as false.
 */
export type WarehouseCar = CarportCar & { isCheck?: boolean };

/** Those whose time has not run out; nothing before the warehouse has answered. */
export const carsInStock = (): CarportCar[] | undefined =>
  lumo.ClanInfo.ClanCar?.filter(({ expiry_time }) => expiry_time > lumo.Utils.getServerTime());

/**
 * Five cars of which three still run give 5 - 3 = 2. Before the warehouse has answered both sides
 * count 0.
 */
export const countExpiredCars = (): number => (lumo.ClanInfo.ClanCar?.length ?? 0) - (carsInStock()?.length ?? 0);

/** Behind those where cars stand. An empty garage says so in words. */
export function showFreeBays({ children }: Group, cars = 0): void {
  // Places count from 0: with three cars bays 0 to 2 hide and bay 3 shows. With no cars all of
  // them hide.
  for (const [place, bay] of children.entries()) bay.visible = cars > 0 && place >= cars;
}

/** A stack in the warehouse. */
export class ClanWareHouseItem extends ListItemRenderer<BagItem> {
  declare icon: ItemIcon;
  declare lblName: Label;
  declare lblPoints: Label;
  declare lblCount: Label;
  declare lblTime: Label;

  /**
   * A subclass may replace this and `rounding`. Both are read in `dataChanged`, not in the
   * constructor, where a subclass's values would not be set yet.
   */
  protected readonly costs: number = TEXT.costs;
  protected readonly rounding: 'up' | 'down' = 'up';

  constructor(skin = 'ClanWareHouseItemSkin') {
    super();
    this.skinName = lumo.Utils.getAppSkin('ClanFunction', skin);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    // A look at the item does not choose its row.
    this.listen(this.icon, TouchEvent.BEGIN, (event) => event.stopPropagation());
    this.tap(this.icon, (event) => {
      event.stopPropagation();
      if (this.data) showAward(this.data.item_id, ActivityRewardType.Item);
    });
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { item_id, number, expire_time } = this.data;
    this.icon.setItemId(item_id);
    this.icon.setBgVisible(false);
    this.lblName.text = text(TEXT.items + item_id);
    // An item that the table does not hold shows 0 points instead of failing.
    this.lblPoints.text = text(this.costs) + (Config.Item[item_id]?.GiveNeedPoint ?? 0);
    this.lblCount.text = `×${number}`;
    timeLeft(this.lblTime, expire_time, this.rounding);
  }
}

/** The same, to choose for a member. */
export class ClanWarehouseAllotItem extends ClanWareHouseItem {
  protected override readonly costs = TEXT.allotCosts;
  protected override readonly rounding = 'down';

  /**
   * Besides the skin, only the two fields above differ; drawing and taps are inherited.
   */
  constructor() {
    super('ClanWarehouseAllotItemSkin');
  }
}

export class ClanWarehouseCarItem extends ListItemRenderer<WarehouseCar> {
  declare imgCar: Image;
  declare lblName: Label;
  declare lblAddition: Label;
  declare lblPoints: Label;
  declare lblTime: Label;
  declare imgCheck: Image;
  declare imgPlate: Image;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('ClanFunction', 'ClanWarehouseCarItemSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.tap(this.imgCar, () => this.data && showAward(this.data.car_id, ActivityRewardType.Car));
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { car_id, expiry_time, isCheck = false } = this.data;
    // The car's id must be in the table, since taking fields from an absent entry throws.
    const { Addition, GiveNeedPoint } = Config.Car[car_id];
    this.imgCar.source = lumo.IconHelper.getCarIcon(car_id);
    this.lblName.text = text(TEXT.cars + car_id);
    // Rounded down after the division, so an `Addition` of 125 shows as 12.
    this.lblAddition.text = text(TEXT.addition, Math.floor(Addition / 10));
    this.lblPoints.text = text(TEXT.carCosts) + GiveNeedPoint;
    // Tick and plate are set both ways, so that a row given another car does not keep the look of
    // the last one.
    this.imgCheck.visible = isCheck;
    this.imgPlate.source = isCheck ? 'FCommon_ListItemBg2_png' : 'FCommon_ListItemBg_png';
    timeLeft(this.lblTime, expiry_time, 'down');
  }
}
