import { IBuildEffectType, IMiniMapType } from '../../core/shared/mapTypes.ts';
import type { MapBuilding } from './MapBuilding.ts';
import type { MapListsInfo } from './MapListsInfo.ts';
import type { Container } from '../../engine/display/Container.ts';
import { runEach } from '../../core/runEach.ts';
import { notify, text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { BuildingType } from '../../ui/sharedEnums.ts';
import { BuildingNameBoardState } from '../boards/BuildingNameBoardState.ts';
import type { BlockNews, BlockSprite, MapBlock } from './MapBlock.ts';
import { openNpcBuilding } from '../buildings/npcBuildings.ts';
import type { TileVertex } from '../ground/TileVertex.ts';

/** What a tap needs to know of a building. */
type Tapped = Pick<BlockSprite, 'createBuildType' | 'buildingId' | 'roleID' | 'col' | 'row'>;

/** Keeps one display object for each land block in view, and knows what can be done with all buildings on the map. */
export class MapBlockManager {
  static readonly BLOCK_CLASSNAME = 'lumo.MapBlock';
  /** By position hash. */
  static m_pBlocks = new Map<number, MapBlock>();
  /** Where the next news may come up. */
  static m_pRandoms: MapBlock[] = [];
  /** News that wait to be read. */
  static m_pRandomEventNum = 0;

  // ── Blocks in view ─────────────────────────────────────────────────────────────────────────────────────────────

  static get newBlock(): MapBlock {
    return lumo.ObjectPool.getPool(this.BLOCK_CLASSNAME).borrowObject();
  }

  static removeBlock(block: MapBlock): void {
    block.removeAll();
    lumo.ObjectPool.getPool(this.BLOCK_CLASSNAME).returnObject(block);
    block.removeFromParent();
  }

  /** Puts the blocks away that have left the view. */
  static blockDiff(): void {
    const visible = new Set(lumo.MapModel.currentMapGids.map(hashOf));
    this.cleanBlocks([...this.m_pBlocks.keys()].filter((hash) => !visible.has(hash)));
  }

  /** One block for each place; those that were there already stay as they are. */
  static blockWithGids(vertices: readonly TileVertex[], layer: Container): void {
    this.changeRandomEvent();
    this.blockDiff();
    const steps = vertices.toReversed().map((vertex) => () => this.blockAt(vertex, layer));
    runEach('placing the blocks', steps);
  }

  private static blockAt(vertex: TileVertex, layer: Container): void {
    const held = this.m_pBlocks.get(hashOf(vertex));
    if (held) {
      held.cacheAsBitmap = false;
      if (lumo.SceneData.inIsland) layer.addChild(held);
      held.refresh();
      return;
    }
    const block = this.newBlock;
    block.visible = true;
    place(block, vertex);
    this.m_pBlocks.set(hashOf(vertex), block);
    layer.addChild(block);
  }

  static showBlockSign(vertices: readonly TileVertex[]): void {
    for (const vertex of vertices) this.m_pBlocks.get(hashOf(vertex))?.shop_block();
  }

  /** Also when its land has changed hands, or was given up, while it was in view. */
  static shopBlockData(vertex?: TileVertex | null, record?: MapListsInfo | null): void {
    const block = vertex && this.m_pBlocks.get(hashOf(vertex));
    if (!block) return;
    place(block, vertex);
    if (record) block.showShop(vertex, record);
    block.cacheAsBitmap = true;
  }

  static removeBlockSprites(col: number, row: number): void {
    this.getBlock(col, row)?.removeAll();
  }

  /** Takes a building down, on all blocks that it covers. */
  static clearBlock(vertex: TileVertex, building: MapBuilding, showSold = false, isOthers = false): void {
    const { ConfigBuildingSize, SceneData } = lumo;
    const { realCol, realRow } = vertex;
    if (ConfigBuildingSize.GetIsGroupBuilding(building.building_type, building.scale_size)) {
      for (const part of vertex.getGroups()) {
        const block = this.m_pBlocks.get(hashOf(part));
        if (!block) continue;
        block.removeAll();
        if (!showSold) continue;
        block.sold_type(part, isOthers);
        const record = SceneData.GetBlockData(part.realCol, part.realRow);
        if (record) record.buildings = [];
      }
    } else {
      this.removeBlockSprites(realCol, realRow);
    }
    const { MapType, serverId } = SceneData;
    const { building_type } = building;
    lumo.BlockData.updateBigPublicBlock(MapType, realCol, realRow, IMiniMapType.Buy, building_type, serverId);
  }

  static getBlock(col: number, row: number): MapBlock | null {
    return this.m_pBlocks.get(lumo.GameData.GenPosHash(col, row)) ?? null;
  }

  static blockVisible(col: number, row: number, visible = true): void {
    const block = this.getBlock(col, row);
    if (!block) return;
    block.visible = visible;
    block.hangPlates();
  }

  static cleanBlocks(hashes?: readonly number[]): void {
    for (const hash of hashes ?? [...this.m_pBlocks.keys()]) {
      const block = this.m_pBlocks.get(hash);
      this.m_pBlocks.delete(hash);
      if (block) this.removeBlock(block);
    }
  }

  /** The blocks in view that a new public building brings visitors to. */
  static getPublicBuildingRadiationBlocks(
    size: IBuildEffectType,
    { realCol, realRow }: TileVertex,
    { building_type }: MapBuilding,
  ): MapBlock[] {
    const row = lumo.Config.BuildingPublic[building_type];
    if (!Number(row?.PopulationPerLand)) return [];
    const side = Number(row!.RadiationSize);
    const before = Math.ceil((side - (size === IBuildEffectType.Four ? 2 : 1)) / 2);
    const steps = Array.from({ length: side }, (_, i) => i - before);
    const square = steps.flatMap((right) => steps.map((up) => this.getBlock(realCol + right, realRow + up)));
    return square.filter((block) => block !== null);
  }

  // ── Boards ─────────────────────────────────────────────────────────────────────────────────────────────────────

  /** Shows how one building fares by now, or how all of them do. */
  static updateBoard(buildingId?: number | null, news?: BlockNews): void {
    const blocks = [...this.m_pBlocks.values()].filter(({ shop }) => !buildingId || shop?.buildingId === buildingId);
    runEach(
      'refreshing the boards',
      blocks.map((block) => () => refresh(block, news)),
    );
    this.changeRandomEvent();
  }

  static changeRandomEvent(): void {
    this.m_pRandomEventNum = 0;
    this.m_pRandoms = [];
  }

  /** The block's news have been read. */
  static pushRandomEvent(block: MapBlock): void {
    if (this.m_pRandomEventNum <= 0) {
      this.changeRandomEvent();
      return;
    }
    this.m_pRandomEventNum--;
    this.m_pRandoms.push(block);
  }

  /** Lets news come up over one of the player's buildings that have nothing else to tell. */
  static randomBlockEvent(): void {
    const map = lumo.Utils.getMapObject();
    // In the competition nothing would be seen of it, nor of what the shop has to tell afterwards.
    if (!map || map.isMoving || lumo.SceneData.inBcMap) return;
    if (!this.m_pRandoms.length && !this.m_pRandomEventNum) {
      const blocks = [...this.m_pBlocks].sort(([a], [b]) => a - b).map(([, block]) => block);
      this.m_pRandoms = blocks.filter(hasNothingToTell);
    }
    const most = Number(lumo.Config.BuildingSystem.Status_Show_Max_Num?.Value ?? 0);
    if (!this.m_pRandoms.length || this.m_pRandomEventNum >= most) return;
    const [block] = this.m_pRandoms.splice(lumo.Utils.random(0, this.m_pRandoms.length - 1), 1);
    this.m_pRandomEventNum++;
    refresh(block, { state: BuildingNameBoardState.Event });
  }

  // ── Taps on buildings ──────────────────────────────────────────────────────────────────────────────────────────

  /** Takes the income of all own shops, when the one that was tapped has any. */
  static collectCash({ roleID, buildingId }: Tapped): boolean {
    const { MapModel, RoleData } = lumo;
    const shops = lumo.ShopData.ShopDataList;
    if (roleID !== RoleData.RoleID || !(Number(shops[buildingId]?.income) > 0)) return false;
    MapModel.ShopIncomeCollectReq(() => {
      const incomes = Object.values(shops).map((shop) => [shop, Number(shop.income)] as const);
      const sum = incomes.reduce((total, [, income]) => total + income, 0);
      for (const [shop] of incomes) shop.income = 0;
      RoleData.Cash = Number(RoleData.Cash) + sum;
      notify(lumo.MenuCommand.UPDATEINFO);
      this.updateBoard();
      return () => {
        for (const [shop, income] of incomes) shop.income = Number(shop.income) + income;
        // Unseen, for the money may be there all the same: it would fly in twice.
        RoleData.Cash = Number(RoleData.Cash) - sum;
        this.updateBoard();
      };
    }).for({}, () => {
      // News that had left before may have brought back what is taken by now.
      const taken = Object.values(shops).filter(({ income }) => Number(income) > 0);
      for (const shop of taken) shop.income = 0;
      if (taken.length) this.updateBoard();
    });
    return true;
  }

  /** Whether that was a shop: its income is collected, or its view opens. */
  static isOpenShop(sprite: Tapped): boolean {
    if (sprite.createBuildType !== BuildingType.Shop) return false;
    const { DotUtils, SceneData } = lumo;
    if (!SceneData.inBcMap && this.collectCash(sprite)) return true;
    const { roleID: rid, buildingId: building_id, col: x, row: y } = sprite;
    const { MapType: map_type, serverId: server_id } = SceneData;
    DotUtils.sendBckShopDot(building_id);
    const tile = lumo.TileGID.create(y, x);
    lumo.ShopData.OPEN_SITUATION_DATA = { rid, building_id, show_street: true, map_type, server_id, x, y, tile };
    SceneData.isClickBlock = true;
    notify(lumo.ShopCommand.SITUATION_VIEW);
    return true;
  }

  static isClickShopBlock({ col, row }: { col: number; row: number }): boolean {
    const sprite = this.getBlock(col, row)?.shop;
    return sprite ? this.isOpenShop(sprite) : false;
  }

  /** Opens what one of the city's own buildings is for, once the company is large enough. */
  static showNpcBuild(type: number, buildingId: number, col: number, row: number): void {
    const { ConfigFunctionLimit, MessageTip, RoleData } = lumo;
    // They bear the negative number of what they open.
    const level = ConfigFunctionLimit.GetNpcCompanyLevel(-buildingId);
    if (RoleData.CompanyLevel >= level) this.fireSceneNpcBuildClick(type, buildingId, col, row);
    else MessageTip.AddMessageInfo(text(741402, level));
  }

  static fireSceneNpcBuildClick(type: number, buildingId: number, col: number, row: number): void {
    openNpcBuilding(type, buildingId, col, row);
  }
}

function hashOf({ realCol, realRow }: TileVertex): number {
  return lumo.GameData.GenPosHash(realCol, realRow);
}

function place(block: MapBlock, { realX, realY, realRow, realCol }: TileVertex): void {
  Object.assign(block, { x: realX, y: realY, row: realRow, col: realCol });
}

/** What has changed on the block has to get into the picture that is kept of it. */
function refresh(block: MapBlock, news?: BlockNews): void {
  block.refresh(news);
  block.cacheAsBitmap = true;
}

function hasNothingToTell({ shop, item }: MapBlock): boolean {
  return (
    shop !== null &&
    item !== null &&
    shop.createBuildType !== BuildingType.Npc &&
    shop.roleID === lumo.RoleData.RoleID &&
    item.showState === BuildingNameBoardState.NONE
  );
}
