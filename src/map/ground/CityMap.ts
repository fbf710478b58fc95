import { GROUND, layMap } from './layMap.ts';
import type { TileGID } from '../../core/TileGID.ts';
import type { Point } from '../../engine/geometry.ts';
import { lumo } from '../../lumo.ts';
import { MapBase } from './MapBase.ts';
import type { TileVertex } from './TileVertex.ts';

const SCALE = 0.8;

/** A district: the same streets repeat without end, and the company's land lies somewhere in them. */
export class CityMap extends MapBase {
  constructor(extent?: TileGID | null, withMediator = true) {
    super(extent, withMediator);
    const { AppConfig } = lumo;
    this.m_pTileWidth = AppConfig.CITY_MAP_WIDTH;
    this.m_pTileHeight = AppConfig.CITY_MAP_HEIGHT;
    this.m_pIsLoop = true;
    this.m_pGridRow = this.m_pMapBlockRow = AppConfig.MAP_CITY_SIZE_ROW;
    this.m_pGridCol = this.m_pMapBlockCol = AppConfig.MAP_CITY_SIZE_COL;
    this.m_pWidth = this.m_pTileWidth * this.m_pGridCol;
    this.m_pHeight = this.m_pTileHeight * this.m_pGridRow;
    this.m_pBlock = AppConfig.MAP_CITY_BLOCK_SIZE;
    this.m_pSourcePrefix = 'City_';
    this.initMapScale(SCALE);
    this.width = Math.trunc(this.m_pWidth * this.scale);
    this.height = Math.trunc(this.m_pHeight * this.scale);
    this.initWithContext(AppConfig.CITY_TILECOORDINATE, AppConfig.CITY_VERTICES);
  }

  static enter(row: number, col: number, dx = 0, dy = 0): void {
    const { MapModel, SceneData } = lumo;
    const map = new CityMap(MapModel.getMapTileMaxGid(SceneData.serverId, SceneData.MapType));
    layMap(map, GROUND.lawn);
    map.jump(row, col, dx, dy);
    map.showAreaData();
  }

  showAreaData(): void {
    this.showMap();
    this.refresh();
  }

  /** A clan's district may have grown since it was entered. */
  override refresh(): void {
    const { row, col } = lumo.MapModel.getMapTileMaxGid(lumo.SceneData.serverId, lumo.SceneData.MapType);
    if (row !== this.m_pMaxTileRow || col !== this.m_pMaxTileCol) {
      this.m_pMaxTileRow = row;
      this.m_pMaxTileCol = col;
      lumo.MapBlockManager.cleanBlocks();
    }
    super.refresh();
  }

  jump(row: number, col: number, dx = 0, dy = 0): void {
    const { x, y } = this.jumpArea(row, col, dx, dy);
    this.setPosition(x, y);
  }

  override jumpArea(row: number, col: number, dx = 0, dy = 0): Point {
    const found = this.getVertext(col, row);
    if (!found) return { x: 0, y: 0 };
    const [{ x, y }, across, down] = found;
    const { stageWidth, stageHeight } = lumo.ApplicationMediator.app();
    return {
      x: Math.trunc(-x * this.scale - dx + stageWidth / 2) - across * this.tileWidth * this.m_pGridCol,
      y: Math.trunc(-y * this.scale - dy + stageHeight / 2) + down * this.tileHeight * this.m_pGridRow,
    };
  }

  /** Undoes `TileVertex.realGid`: rows less columns grow by 17 from one repeat to the one above it. */
  override getVertext(col: number, row: number): [vertex: TileVertex, across: number, down: number] | null {
    const { MAP_CITY_ROW_NUM: side, MAP_CITY_COL_NUM: up } = lumo.AppConfig;
    for (const vertex of this.m_pObjectVertexs.values()) {
      const down = (row - col - (vertex.offsetRow - vertex.offsetCol)) / (2 * up - 1);
      const across = (col - vertex.offsetCol + (up - 1) * down) / side;
      if (Number.isInteger(down) && Number.isInteger(across)) return [vertex, across, down];
    }
    return null;
  }
}
