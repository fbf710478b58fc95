// What the controls of an own shop's status screen do.
import { RoleDot } from '../../core/RoleDot.ts';
import { TileGID } from '../../core/TileGID.ts';
import { notify, rich, text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { Closable } from '../../net/request.ts';
import type { ShopAddress, ShopRecord } from '../model/records.ts';

const TEXT = {
  tooUnknown: 508794,
  go: 720255,
  famous: 599072,
  stockFull: 599377,
  expandAt30: 508752,
  expandAt50: 508753,
  preset: 370381,
  pledged: 740481,
  robbingOver: 508536,
};
export const [PUBLICITY_TAB, PURCHASES_TAB] = [0, 1];
const PLEDGES_TAB = 2;

/** A keeper or a clerk; supervisors alone run no shop. */
export const hasStaff = ({ building_id }: ShopAddress): boolean =>
  lumo.StaffData.GetBuildStaffList(building_id, false).length > 0;

/** There is no publicity in the business competition. */
export const isFamous = ({ popularity }: ShopRecord): boolean =>
  lumo.SceneData.inBcMap || lumo.ShopData.CalculatePopularityLevel(popularity) >= lumo.ShopData.topPopularityLevel;

export const tileOf = (shop: ShopAddress): TileGID => shop.tile ?? TileGID.at(shop);

/** The open shop, as its pages remember it. */
export function openAddress(): ShopAddress {
  const { building_id, rid, map_type, server_id, x, y, tile } = lumo.ShopData;
  return { building_id, rid, map_type, server_id, x, y, tile };
}

/** Asks for an own shop's figures. The block comes first, for its decorations count in them. */
export function askOwn(view: Closable, address: ShopAddress): void {
  const { BlockData, SceneOperModel, ShopData } = lumo;
  const tile = tileOf(address);
  ShopData.needRefreshDetail = false;
  const askShop = (): void => {
    ShopData.BuildingInfoDetailsReq(address.building_id);
    ShopData.BuildingInfoReq(address.building_id);
  };
  SceneOperModel.getLandRefresh(tile).for(view, {
    answered(block) {
      BlockData.takeRefresh(tile, block);
      askShop();
    },
    failed: askShop,
  });
}

/** Says what stands in the way, and offers to go where that is mended. */
export function leadOn(words: string, go: () => void, button = TEXT.go, title = ''): void {
  lumo.UpManager.offer(words, text(button), go, title);
}

export function upgrade(shop: ShopRecord): void {
  const { DotUtils, ShopCommand, ShopData, StaffCommand } = lumo;
  if (ShopData.IsCanUpgrade(shop))
    return leadOn(rich(TEXT.tooUnknown, ShopData.upgradePopularityLevel), () => advertise(shop));
  if (!hasStaff(shop)) return StaffCommand.showStaffAdjustIn(shop.building_id);
  DotUtils.sendTPUpShopDot(RoleDot.D_BTN_UPGRADE_S);
  if (ShopData.hasChargeEmpty(shop))
    notify(ShopCommand.ShopCommissionPanel, ShopData.getDefalutCommissionChargeId(shop));
  else notify(ShopCommand.shop_upgrade_view, { shopId: shop.building_id });
}

export function advertise(shop: ShopRecord): void {
  if (isFamous(shop)) lumo.MessageTip.AddMessageInfo2Tag(TEXT.famous);
  else notify(lumo.ShopCommand.SHOP_PUBLICIZE_VIEW, PUBLICITY_TAB);
}

export function restock({ building_id, inventory }: ShopRecord): void {
  const isFull = inventory >= lumo.ConfigBuildingShop.GetShopCapacityUpperLimit(building_id);
  if (isFull) lumo.MessageTip.AddMessageInfo2Tag(TEXT.stockFull);
  else notify(lumo.ShopCommand.SHOP_PUBLICIZE_VIEW, PURCHASES_TAB);
}

export function addStaff({ building_id }: ShopRecord): void {
  const { SceneData, StaffCommand, StaffData } = lumo;
  if (!SceneData.inBcMap && !StaffData.GetIdleStaffNum()) notify(StaffCommand.STAFF_HIRE);
  else StaffCommand.showStaffAdjustIn(building_id, !SceneData.inBcMap);
}

export function manageStaff(shop: ShopRecord): void {
  const { DotUtils, SceneData, ShopCommand, ShopData, StaffData } = lumo;
  if (SceneData.inBcMap || !hasStaff(shop)) return addStaff(shop);
  StaffData.currShopData = { building_id: shop.building_id, building_type: shop.building_type };
  if (!ShopData.IsCanUpgrade(shop)) return notify(ShopCommand.shop_staff_panel);
  DotUtils.sendTPPromoteDot(RoleDot.D_BTN_STAFF_S);
  notify(ShopCommand.shop_staff_panel2);
}

export function expand(shop: ShopRecord): void {
  const { MessageTip, SceneOperCommand, ShopData } = lumo;
  if (ShopData.isShopCanExpand(shop)) {
    notify(SceneOperCommand.EXPAND_BUILD, { isExpand: true, shopData: shop, tileGid: tileOf(shop) });
  } else if (!ShopData.isLargest(shop)) {
    MessageTip.AddMessageInfo2Tag(shop.scale_size < 2 ? TEXT.expandAt30 : TEXT.expandAt50);
  }
}

export function pullDown(shop: ShopRecord): void {
  if (shop.is_config) lumo.MessageTip.AddMessageInfo2Tag(TEXT.preset);
  else if (shop.mortgage_time) leadOn(rich(TEXT.pledged), showPledges);
  else notify(lumo.SceneOperCommand.REMOVE_BUILDING, shop);
}

export function showPledges(): void {
  notify(lumo.BankCommand.LOAN_PANEL, { index: PLEDGES_TAB });
}

export function defend(shop: ShopRecord): void {
  const { MessageTip, RobbedCommand, RobbedData, ShopCommand } = lumo;
  if (RobbedData.GetSelfRobbedData(shop.building_id))
    return notify(RobbedCommand.RobbedShopBaseView, { shop_detail: shop });
  MessageTip.AddMessageInfo2Tag(TEXT.robbingOver);
  notify(ShopCommand.SITUATION_VIEW_REFRESH);
}

export function giveUpRobbing({ building_type, map_type }: ShopRecord): void {
  const held = lumo.RobbedData.GetOtherRobbedDataWithType(building_type, map_type);
  if (held) notify(lumo.RobbedCommand.RobbedShopBaseView, { shop_detail: held });
}

/** The list takes this screen's place, and that of an earlier list below it. */
export function showCompetitors({ building_id }: ShopRecord): void {
  const { SceneOperCommand, ShopData, UpManager } = lumo;
  UpManager.history(false);
  if (ShopData.isShowCompetition) UpManager.history(false);
  notify(SceneOperCommand.BlockCompetitionShop, building_id);
}
