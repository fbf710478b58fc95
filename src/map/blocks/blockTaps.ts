import { notify, rich } from '../../core/words.ts';
import { clock } from '../../engine/time/Clock.ts';
import { lumo } from '../../lumo.ts';
import { BuildingType, NpcBuildType } from '../../ui/sharedEnums.ts';
import { BuildingNameBoardState as Board } from '../boards/BuildingNameBoardState.ts';
import type { EventBoardItem } from '../boards/EventBoardItem.ts';
import { iBlockClick } from './iBlockClick.ts';
import type { BlockSprite, MapBlock } from './MapBlock.ts';
import type { Hit } from '../ground/TileMap.ts';

/** Of the bank. */
const REPAY_TAB = 2;
/** By then the player looks at the page that he has opened. */
const PAGE_OPENS = 600;

/** What a tap on each board does. With that it is over, unless the function says what else the tap has hit. */
const taps: { [State in Board]?: (block: MapBlock, sprite: BlockSprite) => Hit | void } = {
  [Board.Stockout]: () => notify(lumo.ShopCommand.SHOP_PUBLICIZE_VIEW, 1),
  [Board.LowPopularity]: () => notify(lumo.ShopCommand.SHOP_PUBLICIZE_VIEW, 0),
  [Board.Mortgage]: () => notify(lumo.BankCommand.LOAN_PANEL, { index: REPAY_TAB }),
  [Board.NotEnoughStaff]: (_, { buildingId }) => {
    if (lumo.SceneData.inBcMap) notify(lumo.ActivityBcCommand.BC_CREATE_ADJUST_IN, shopOf(buildingId));
    else lumo.StaffCommand.showStaffAdjustIn(buildingId, true);
  },
  [Board.INFO]: (_, sprite) => {
    lumo.MapBlockManager.collectCash(sprite);
  },
  [Board.Square]: (_, sprite) => [iBlockClick.NPC, sprite],
  [Board.SquareIcon]: (_, sprite) => [iBlockClick.NPC, sprite],
  [Board.newVisit]: (_, sprite) => [iBlockClick.NPC, sprite],
  [Board.Visit]: (block, sprite) => {
    block.visitReward();
    return [iBlockClick.None, sprite];
  },
  [Board.Suspend]: ({ col, row }) => {
    const record = lumo.SceneData.GetBlockData(col, row);
    const post = lumo.NetArgDecoder.OfficialHandler(record?.official_id ?? 0);
    lumo.MessageTip.AddMessageError(rich(741588, post, record?.official_nick ?? ''));
  },
  [Board.Event]: (block, sprite) => {
    if (lumo.SceneData.inBcMap) return [iBlockClick.Item, sprite];
    if (block.item) block.item.working = false;
    block.refresh();
    block.addBoardItem(Board.EventTip);
    // The building's page, which the same tap opens, covers the bubble: that waits until the page has closed.
    const { word } = block.item as EventBoardItem;
    if (word) clock.after(PAGE_OPENS, () => lumo.MessageTip.AddMessageInfo(word));
    return [iBlockClick.Item, sprite];
  },
  [Board.Gift]: ({ col, row }, { buildingId, roleID }) => {
    const buildings = lumo.PublicData;
    const own = buildings.PublicDataList[buildingId];
    if (!own) {
      buildings.GReqBuildingGiftReward(roleID, buildingId, lumo.SceneData.GetBlockData(col, row));
      return;
    }
    buildings.SetShopBuildingId(roleID, buildingId, own.map_type, own.server_id, col, row);
    notify(lumo.PublicCommand.PublicBuildingInfoPanel, 3);
  },
  [Board.NoShopKeeper]: (block, { buildingId }) => {
    block.onNoShopKeeperClickHandler(shopOf(buildingId));
  },
  [Board.NotEnoughCharge]: (block, { buildingId }) => {
    block.onNoShopChargeClickHandler(shopOf(buildingId));
  },
  [Board.PopulationOverload]: (_, sprite) => [iBlockClick.Item, sprite],
  [Board.ShopCanUpgrade]: (_, sprite) => [iBlockClick.Item, sprite],
  [Board.ShopCanExpand]: (_, sprite) => [iBlockClick.Item, sprite],
};

/** Boards that are not named above let the tap through to the building: null. */
export function tapBoard(block: MapBlock, sprite: BlockSprite, state: Board): Hit | null {
  const tap = taps[state];
  return tap ? (tap(block, sprite) ?? [iBlockClick.Item, null]) : null;
}

export function tapBuilding(block: MapBlock, sprite: BlockSprite): Hit {
  const { SceneData } = lumo;
  const { createBuildType: kind, buildType } = sprite;
  if (kind === BuildingType.Shop) {
    const collected = !SceneData.inBcMap && lumo.MapBlockManager.collectCash(sprite);
    return [collected ? iBlockClick.Item : iBlockClick.Shop, sprite];
  }
  if (kind !== BuildingType.Npc && kind !== BuildingType.Activity) return [iBlockClick.Building, sprite];
  if (!SceneData.isOnlyLook || buildType !== NpcBuildType.CompanyBuilding) return [iBlockClick.NPC, sprite];
  const taken = Number(lumo.RoleData.RoleDetail?.dream_prestige_count ?? 0);
  const limit = Number(lumo.Config.CompanySystem.Visit_Add_Prestige_Times?.Value ?? 0);
  if (taken >= limit) lumo.MessageTip.AddMessageInfo2Tag(731493);
  else if (!block.visitReward()) lumo.MessageTip.AddMessageInfo2Tag(731498);
  return [iBlockClick.None, sprite];
}

function shopOf(buildingId: number) {
  return lumo.ShopData.GetShopData(buildingId);
}
