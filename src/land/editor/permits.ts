/*
 * Decides whether the player may put up a building of a given type and at what price. `permit`
 * checks the quota first where the kind has one, then the conditions of that kind, and reads the
 * price last; it stops at the first refusal, so one message appears at most. The checks themselves
 * show messages or offers, so they are not for silent queries. Whether the player can afford the
 * price is left to the caller.
 */
import { Config } from '../../core/tables/Config.ts';
import { notify, rich, text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { BuildingType } from '../../ui/sharedEnums.ts';
import * as prices from './prices.ts';

const TEXT = {
  go: 720255,
  ok: 720251,
  tooFewEntrants: 370382,
  shopLimit: 599831,
  buildingLimit: 599881,
  notListed: 420628,
  toListing: 420629,
  noDrawing: 599883,
  noCompanyDrawing: 599958,
  /** Plus the type; the newer ones share one text. */
  noActivityDrawing: 718000,
  noNewActivityDrawing: 720100,
  otherMaps: 599895,
  otherMap: 599896,
  mapName: 500100,
} as const;

const LAST_NAMED_ACTIVITY = 2100;
const COMPANY_BUILDINGS = [2071, 2072];
const PRIVILEGE_CARD_TAB = 1;

export const isCompanyBuilding = (type: number): boolean => COMPANY_BUILDINGS.includes(type);

/** Says what is lacking; its one button leaves the editor for the place where that can be mended. */
export function offerWayOut(message: string, go: () => void, button = text(TEXT.go)): void {
  // The editor is told to return before `go` opens the other place.
  const leave = (): void => {
    notify(lumo.SceneOperCommand.BLOCK_LAYOUT_RETURN);
    go();
  };
  lumo.UpManager.offer(message, button, leave);
}

/** The price of a building that the player may build on the tapped block. Null when he may not: he has been told why. */
export function permit(kind: BuildingType, type: number, sizeId: number): prices.BuildPrice | null {
  switch (kind) {
    case BuildingType.Shop:
      return mayBuildShop(type, sizeId) ? prices.shopPrice(type, sizeId) : null;
    case BuildingType.Public:
    case BuildingType.Activity:
    case BuildingType.CompanyBuilding:
      return isWithin(prices.publicQuota(type)) && mayBuildPublic(type) ? prices.publicPrice(type) : null;
    case BuildingType.Official:
      return isWithin(prices.officialQuota(type)) ? prices.officialPrice(type) : null;
    default:
      return null;
  }
}

/**
 * A type without a table row has a limit of 0 and is refused here even with none built.
 */
function isWithin({ built, limit }: prices.Quota): boolean {
  if (built >= limit) lumo.MessageTip.AddMessageError2Tag(TEXT.buildingLimit);
  return built < limit;
}

function mayBuildShop(type: number, sizeId: number): boolean {
  const { DepartmentData } = lumo;
  if (lumo.SceneData.inBcMap) {
    // A shop of `MaxLevel` 4 needs 3 idle entrants. A missing size row counts as level 1 and needs
    // none.
    const managers = (lumo.ConfigBuildingSize.GetConfigByKey(type, sizeId)?.MaxLevel ?? 1) - 1;
    if (managers <= lumo.ActivityBcData.GetIdleStaffList().length) return true;
    lumo.MessageTip.AddMessageError2Tag(TEXT.tooFewEntrants);
    return false;
  }
  if (lumo.ShopData.getShopTotalNum() < DepartmentData.GetMarketShopMaxCount()) return true;
  offerWayOut(rich(TEXT.shopLimit), () => notify(lumo.DepartmentCommand.DEPARTMENT_INFO, DepartmentData.DT_MARKETING));
  return false;
}

function mayBuildPublic(type: number): boolean {
  if (lumo.SceneData.inBcMap) return true;
  if (prices.isListedPrivilege(type)) return isListed(type);
  // The row is sure to exist because `permit` calls `isWithin` first, and off the competition map
  // that reads the same table, refusing a type without a row.
  const { NeedDrawing, BuildNeedMapTpye } = Config.BuildingPublic[type]!;
  // The drawing comes before the map, so a player who lacks both hears of the drawing.
  if (lumo.BagData.GetNum(NeedDrawing) > 0) return isOnItsMap(String(BuildNeedMapTpye));
  tellOfDrawing(type);
  return false;
}

function isListed(type: number): boolean {
  const { BourseData } = lumo;
  if (BourseData.canBuliding(type)) return true;
  // Plates are numbered from the first privileged type: 2903 asks for plate 3.
  const message = rich(TEXT.notListed, BourseData.getPlateName(type - prices.LAST_ORDINARY_PUBLIC));
  const toListing = (): void => notify(lumo.BourseCommand.PrivilegeListedCenter);
  lumo.UpManager.offer(message, text(TEXT.toListing), toListing, '', 'Blue');
  return false;
}

function tellOfDrawing(type: number): void {
  if (lumo.ConfigBuildingShop.IsActivity(type)) {
    // Type 2050 gives key 720050; types above 2100 share one key.
    const key = type > LAST_NAMED_ACTIVITY ? TEXT.noNewActivityDrawing : TEXT.noActivityDrawing + type;
    lumo.UpManager.offer(rich(key), text(TEXT.ok));
  } else if (isCompanyBuilding(type)) {
    // Type 2071 leads to card 7100 and 2072 to 7200.
    const card = { index: PRIVILEGE_CARD_TAB, cardId: (type % 100) * 100 };
    offerWayOut(rich(TEXT.noCompanyDrawing), () => notify(lumo.RoleCommand.ROLE_PRIVILEGE, card));
  } else {
    offerWayOut(rich(TEXT.noDrawing), () =>
      notify(lumo.DevelopmentCommand.DevelopmentResearchPanel, { public_type: type }),
    );
  }
}

/** `allowed` is "0" for any map, or map types joined by "_". */
function isOnItsMap(allowed: string): boolean {
  // "3_5" becomes 3 and 5. With a single type `another` is undefined, and the message can name
  // that map.
  const maps = allowed.split('_').map(Number);
  if (allowed === '0' || maps.includes(lumo.SceneOperModel.tileGid.mapType)) return true;
  const [only, another] = maps;
  lumo.MessageTip.AddMessageInfo(another ? rich(TEXT.otherMaps) : rich(TEXT.otherMap, text(TEXT.mapName + only)));
  return false;
}
