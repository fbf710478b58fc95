import { IMapBlockStatus } from '../core/shared/mapTypes.ts';
import { TileGID } from '../core/TileGID.ts';
import type { Stage } from '../engine/display/Stage.ts';
import { TouchEvent } from '../engine/events.ts';
import type { Point } from '../engine/geometry.ts';
import { Mediator, type Notification } from '../engine/notify.ts';
import { clock } from '../engine/time/Clock.ts';
import { lumo } from '../lumo.ts';
import { neighbour } from '../neighbours.ts';
import { type CCTouchEventData, cloneTouchEvent, setTouchProperties } from '../ui/CCTouchEventData.ts';
import { BuildingType } from '../ui/sharedEnums.ts';
import { iBlockClick } from './iBlockClick.ts';
import { MapAcceAction } from './MapAcceAction.ts';
import type { MapBase } from './MapBase.ts';
import { MapCommand } from './MapCommand.ts';
import { TileMap } from './TileMap.ts';

/** A building sprite as a tap finds it. */
export interface TappedBuilding {
  createBuildType: BuildingType;
  buildType: number;
  buildingId: number;
  roleID: number;
  col: number;
  row: number;
  isGroup(): boolean;
}

/** A finger that moved no further taps. */
const TAP_RANGE = 20;
/** Let go within that time after the last move, the map glides on. */
const GLIDE_TIME = 250;

/** Moves the map under the finger, and finds out what a tap on it means. */
export class MapMediator extends Mediator<MapBase> {
  static readonly NAME: string = 'MapMediator';
  /** Two fingers that part by so many pixels change a map's scale by one. */
  static readonly MAP_SCALE_SPEED = 900;

  /** The fingers of this gesture, in the order in which they came. */
  m_pTouches: CCTouchEventData[] = [];
  m_pIsMove = false;
  m_pIsDoubleTap = false;
  /** From the map's place to the finger. */
  offsetX = 0;
  offsetY = 0;
  m_pStartPos: Point = { x: 0, y: 0 };
  readonly m_pMoveAction = new MapAcceAction();
  private stage: Stage | null = null;

  constructor(map: MapBase) {
    super(MapMediator.NAME, map);
    map.touchEnabled = true;
    map.on(TouchEvent.BEGIN, this.touchedHandler, this);
  }

  get map(): MapBase {
    return this.viewComponent;
  }

  get isMoving(): boolean {
    return this.m_pIsMove || this.m_pMoveAction.isLife;
  }

  // ── Fingers ────────────────────────────────────────────────────────────────────────────────────────────────────

  touchedHandler(event: TouchEvent): void {
    if (this.map.IsBuldingEffect || this.m_pMoveAction.isLife) {
      // The gesture ends all the same, or its finger would count at the next one.
      if (event.type === TouchEvent.END || event.type === TouchEvent.RELEASE_OUTSIDE) this.endGesture();
      return;
    }
    if (event.type === TouchEvent.BEGIN) this.listen();
    let touch = this.m_pTouches.find(({ touchPointID }) => touchPointID === event.touchId);
    if (touch) setTouchProperties(event, touch);
    else this.m_pTouches.push((touch = cloneTouchEvent(event)));
    this.onTouchs(this.m_pTouches);
    if (event.type === TouchEvent.END) {
      this.m_pIsDoubleTap = this.m_pTouches.length > 1;
      this.onTouchEventEnd(touch);
    } else if (event.type === TouchEvent.RELEASE_OUTSIDE) {
      // The platform took the finger away: that is no tap, and the map stays where it is.
      if (this.m_pIsMove) this.rest();
      this.endGesture();
    }
  }

  private listen(): void {
    this.unlisten();
    const { stage } = this.map;
    this.stage = stage;
    stage?.on(TouchEvent.END, this.touchedHandler, this);
    stage?.on(TouchEvent.RELEASE_OUTSIDE, this.touchedHandler, this);
    // A step that the player has to take keeps the map in its place.
    if (!neighbour('TaskGuide').isForeGuide()) stage?.on(TouchEvent.MOVE, this.touchedHandler, this);
  }

  private unlisten(): void {
    const { stage } = this;
    stage?.off(TouchEvent.END, this.touchedHandler, this);
    stage?.off(TouchEvent.RELEASE_OUTSIDE, this.touchedHandler, this);
    stage?.off(TouchEvent.MOVE, this.touchedHandler, this);
    this.stage = null;
  }

  private endGesture(): void {
    this.unlisten();
    this.m_pIsMove = false;
    this.m_pTouches = [];
  }

  onTouchs(touches: readonly CCTouchEventData[]): void {
    if (touches.length === 1) this.onTouchHandle(touches[0]);
  }

  onTouchHandle({ type, stageX, stageY }: CCTouchEventData): void {
    const { map } = this;
    if (type === TouchEvent.BEGIN) {
      this.offsetX = stageX - map.x;
      this.offsetY = stageY - map.y;
      this.m_pStartPos = { x: stageX, y: stageY };
    } else if (type === TouchEvent.MOVE) {
      if (Math.hypot(stageX - this.m_pStartPos.x, stageY - this.m_pStartPos.y) > TAP_RANGE) this.m_pIsMove = true;
      this.m_pMoveAction.lastPosition = map.getPosition();
      this.m_pMoveAction.lastActionTime = clock.now();
      map.setPosition(stageX - this.offsetX, stageY - this.offsetY);
      map.showMap();
    }
  }

  onTouchEventEnd({ stageX, stageY }: CCTouchEventData): void {
    const { m_pMoveAction: glide, map } = this;
    const [hasMoved, isSingle] = [this.m_pIsMove, !this.m_pIsDoubleTap];
    this.endGesture();
    if (hasMoved && clock.now() - glide.lastActionTime < GLIDE_TIME) glide.onAccelerMove(this, map.getPosition());
    if (glide.isLife) return;
    if (hasMoved) this.rest();
    else if (isSingle) this.onTap(stageX, stageY);
  }

  /** The map has come to rest: now its land is asked for. */
  private rest(): void {
    this.map.refresh();
    this.map.showObjects(true);
  }

  onMoveTo({ x, y }: Point): void {
    this.map.setPosition(Math.trunc(x), Math.trunc(y));
    this.map.showMap();
    if (!this.m_pMoveAction.isLife) this.rest();
  }

  // ── Taps ───────────────────────────────────────────────────────────────────────────────────────────────────────

  private onTap(x: number, y: number): void {
    const { map } = this;
    const { MapModel, MessageTip, SceneData } = lumo;
    if (map.checkClick(x, y)) return;
    const [kind, hit] = map.hitTestBuilding(x, y) as [iBlockClick, TappedBuilding | null];
    lumo.Sound.play('BtnClick');
    if (kind === iBlockClick.NPC && SceneData.isOnlyLook) {
      MessageTip.AddMessageError(lumo.Language.getLanguageNum(731499));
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
    else MessageTip.AddMessageInfo(lumo.Language.getLanguageNum(outsideText()));
  }

  /** Whether the tap meant the block, or what stands on it. */
  private tapBlock(gid: TileGID, kind: iBlockClick, hit: TappedBuilding | null): boolean {
    const blocks = neighbour('MapBlockManager');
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
    const { ApplicationFacade, DotUtils, Language, MessageTip, RoleDot, SceneData } = lumo;
    const land = neighbour('SceneOperCommand');
    SceneData.isClickBlock = true;
    if (status === IMapBlockStatus.Open) {
      DotUtils.sendTPBuyLandDot(RoleDot.D_BCK_BUY);
      ApplicationFacade.sendNotification(land.BLOCK_BUY, gid);
    } else if (status !== IMapBlockStatus.Lock) {
      DotUtils.sendTPBuildShopDot(RoleDot.D_BCK_INFO);
      ApplicationFacade.sendNotification(land.BLOCK_INFO, gid);
    } else if (SceneData.inBcMap) {
      MessageTip.AddMessageInfo(Language.getLanguageNum(370386));
    } else {
      ApplicationFacade.sendNotification(land.BLOCK_UnLock, gid);
    }
  }

  /** Opens what the building is for. */
  blockClickEvent(sprite: TappedBuilding): void {
    const blocks = neighbour('MapBlockManager');
    if (blocks.isOpenShop(sprite)) return;
    const { buildType, buildingId, roleID, col, row } = sprite;
    const { ApplicationFacade, RoleData, SceneData } = lumo;
    const { MapType, serverId } = SceneData;
    if (sprite.createBuildType === BuildingType.Public) {
      SceneData.isClickBlock = true;
      neighbour('PublicData').SetShopBuildingId(roleID, buildingId, MapType, serverId, col, row);
      if (roleID !== RoleData.RoleID) return;
      ApplicationFacade.sendNotification(neighbour('PublicCommand').PublicBuildingInfoPanel);
    } else if (sprite.createBuildType === BuildingType.Npc) {
      if (!SceneData.isOnlyLook) blocks.showNpcBuild(buildType, buildingId, col, row);
    } else if (sprite.createBuildType === BuildingType.Official) {
      neighbour('OfficialModule2').openMansionPanel(true, { type: buildType, map_type: MapType, col, row });
    }
  }

  // ── Notifications ──────────────────────────────────────────────────────────────────────────────────────────────

  override listNotificationInterests(): string[] {
    return [
      MapCommand.MAP_Update_Board,
      MapCommand.MAP_TILE_BUY,
      MapCommand.MAP_TILE_ACTION,
      MapCommand.MAP_BUILD_TILE,
      MapCommand.MAP_BUILD_BLACK_MARKET,
    ];
  }

  override handleNotification({ name, body }: Notification): void {
    const { map } = this;
    const blocks = neighbour('MapBlockManager');
    if (name === MapCommand.MAP_Update_Board) blocks.updateBoard(body);
    else if (name === MapCommand.MAP_TILE_ACTION) map.doTileAction(body);
    else if (name === MapCommand.MAP_TILE_BUY) {
      const { col, row } = body as { col: number; row: number };
      const vertex = lumo.MapModel.getTileVertex(col, row);
      if (vertex) blocks.getBlock(col, row)?.sold_type(vertex, false, true);
    } else if (name === MapCommand.MAP_BUILD_TILE) {
      map.showBuildTile(body);
      if (body.act === 'blockUpdate') map.blockUpdate(body.col, body.row);
    } else if (lumo.SceneData.MapType === lumo.AppConfig.MAP_TOWN) {
      (map as unknown as { addBlackShip(): void }).addBlackShip();
    }
  }

  destory(): void {
    this.map.off(TouchEvent.BEGIN, this.touchedHandler, this);
    this.endGesture();
    this.m_pMoveAction.onDestroy();
    lumo.ApplicationFacade.getInstance().removeMediator(MapMediator.NAME);
  }
}

/** Told where the map has no land. */
function outsideText(): number {
  const { AppConfig, SceneData } = lumo;
  if (SceneData.inBcMap) return 370386;
  return SceneData.MapType === AppConfig.MAP_CITY_E ? 599084 : 599083;
}
