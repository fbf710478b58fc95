import { IMapBlockStatus } from '../../core/shared/mapTypes.ts';
import { TileGID } from '../../core/TileGID.ts';
import type { Notification } from '../../engine/notify.ts';
import { lumo } from '../../lumo.ts';
import { DragMediator } from './DragMediator.ts';
import { iBlockClick } from '../blocks/iBlockClick.ts';
import { landNews, takeLandNews } from './landNews.ts';
import type { MapBase } from './MapBase.ts';
import { MapCommand } from '../MapCommand.ts';
import { openBuilding, type TappedBuilding } from '../buildings/openBuilding.ts';
import { notify } from '../../core/words.ts';
import { TileMap } from './TileMap.ts';

/** Finds out what a tap on a map with land means. */
export class MapMediator extends DragMediator<MapBase> {
  protected override get isHeld(): boolean {
    return this.map.IsBuldingEffect;
  }

  protected override dragTo(x: number, y: number): void {
    this.map.setPosition(x, y);
    this.map.showMap();
  }

  override refresh(): void {
    this.map.refresh();
  }

  // ── Taps ───────────────────────────────────────────────────────────────────────────────────────────────────────

  protected override onTap(stageX: number, stageY: number): void {
    const { x, y } = lumo.TaskGuide.meantBy(stageX, stageY);
    const { map } = this;
    const { MapModel, MessageTip, SceneData } = lumo;
    if (map.checkClick(x, y)) return;
    const [kind, hit] = map.hitTestBuilding(x, y) as [iBlockClick, TappedBuilding | null];
    lumo.Sound.play('BtnClick');
    if (kind === iBlockClick.NPC && SceneData.isOnlyLook) {
      MessageTip.AddMessageError2Tag(731499);
      return;
    }
    if (kind === iBlockClick.Item) {
      if (hit) this.blockClickEvent(hit);
      return;
    }
    const { x: mapX, y: mapY } = map.globalToLocal(x, y);
    const vertex = map.hitTestBlock(mapX, mapY, MapModel.currentMapGids);
    if (TileMap.isBeside(vertex)) {
      if (hit) this.blockClickEvent(hit);
      return;
    }
    if (vertex && this.tapBlock(new TileGID(vertex.realRow, vertex.realCol), kind, hit)) return;
    if (hit) this.blockClickEvent(hit);
    else MessageTip.AddMessageInfo2Tag(outsideText());
  }

  /** Whether the tap meant the block, or what stands on it. */
  private tapBlock(gid: TileGID, kind: iBlockClick, hit: TappedBuilding | null): boolean {
    const blocks = lumo.MapBlockManager;
    const { col, row } = gid;
    if (blocks.isClickShopBlock(gid)) return true;
    const status = this.map.getBlockStatus(col, row);
    if (status === IMapBlockStatus.Npc) {
      const building = this.map.getMapListInfo(col, row)?.buildings[0];
      if (building && !lumo.SceneData.isOnlyLook) {
        blocks.showNpcBuild(building.building_type, building.building_id, col, row);
      }
      return true;
    }
    const own: TappedBuilding | null = hit && (blocks.getBlock(col, row)?.shop ?? null);
    if (own) {
      this.blockClickEvent(own);
      return true;
    }
    if (kind === iBlockClick.Building && hit?.isGroup()) return false;
    this.openLand(gid, status);
    return true;
  }

  private openLand(gid: TileGID, status: IMapBlockStatus): void {
    const { DotUtils, MessageTip, RoleDot, SceneData } = lumo;
    const land = lumo.SceneOperCommand;
    SceneData.isClickBlock = true;
    if (status === IMapBlockStatus.Open) {
      DotUtils.sendTPBuyLandDot(RoleDot.D_BCK_BUY);
      notify(land.BLOCK_BUY, gid);
    } else if (status !== IMapBlockStatus.Lock) {
      DotUtils.sendTPBuildShopDot(RoleDot.D_BCK_INFO);
      notify(land.BLOCK_INFO, gid);
    } else if (SceneData.inBcMap) {
      MessageTip.AddMessageInfo2Tag(370386);
    } else {
      notify(land.BLOCK_UnLock, gid);
    }
  }

  /** Opens what the building is for. */
  blockClickEvent(sprite: TappedBuilding): void {
    openBuilding(sprite, () => {
      const { buildType, buildingId, col, row } = sprite;
      if (!lumo.SceneData.isOnlyLook) lumo.MapBlockManager.showNpcBuild(buildType, buildingId, col, row);
    });
  }

  // ── Notifications ──────────────────────────────────────────────────────────────────────────────────────────────

  override listNotificationInterests(): string[] {
    return [...landNews, MapCommand.MAP_BUILD_BLACK_MARKET];
  }

  override handleNotification(notification: Notification): void {
    const { name, body } = notification;
    if (name === MapCommand.MAP_BUILD_TILE) this.map.showBuildTile(body);
    if (name !== MapCommand.MAP_BUILD_BLACK_MARKET) takeLandNews(this.map, notification);
    else if (this.map instanceof lumo.TownMap) this.map.addBlackShip();
  }
}

/** Told where the map has no land. */
function outsideText(): number {
  const { AppConfig, SceneData } = lumo;
  if (SceneData.inBcMap) return 370386;
  return SceneData.MapType === AppConfig.MAP_CITY_E ? 599084 : 599083;
}
