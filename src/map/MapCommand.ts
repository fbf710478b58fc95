import { FeatureCommand } from '../core/FeatureCommand.ts';
import { note } from '../core/words.ts';
import { lumo } from '../lumo.ts';
import type { GResIslandReclamationLands, IslandOwner } from '../net/messages.ts';
import type { MapOwner } from '../core/TileGID.ts';
import type { BuildTileBody, MapBase } from './ground/MapBase.ts';

/** Where a map change leads: to a block, and so many pixels past it. */
export interface MapChange {
  mapType: number;
  serverId: number;
  row: number;
  col: number;
  offsetX: number;
  offsetY: number;
  owner?: MapOwner;
  /** It is to be entered anew, whatever is on show. */
  isOther?: boolean;
}

export type BlockPlace = Pick<MapChange, 'row' | 'col'>;

/** Changes the map, and opens the views that choose one. */
export class MapCommand extends FeatureCommand {
  static readonly NAME = 'MapCommand';
  static readonly MAP_CHANGE = this.answersAtOnce('map_change', (to: MapChange) => new MapCommand().changeMap(to));
  /** With a building's id, or for all. */
  static readonly MAP_Update_Board = this.answers<number | void>('map_updateBoard');
  static readonly MAP_AREA = this.answers('map_area', () => new MapCommand().chooseDistrict());
  static readonly MAP_AREA_REFRESH = note('map_area_refresh');
  static readonly MAP_TILE_BUY = this.answers<BlockPlace>('map_tile_buy');
  static readonly MAP_BUILD_TILE = this.answers<BuildTileBody & Partial<BlockPlace> & { act?: string }>(
    'map_build_tile',
  );
  static readonly MAP_TILE_ACTION = this.answers<Parameters<MapBase['doTileAction']>[0]>('map_tile_act');
  static readonly MAP_SERVER_SELECT = this.answers('map_server_select', (mapType: number) => {
    if (mapType) new MapCommand().chooseServer(mapType);
  });
  static readonly MAP_BUILD_BLACK_MARKET = this.answers('map_build_black_market');
  static readonly MAP_SHOW_ISLAND = note<GResIslandReclamationLands>('map_show_island');
  static readonly MAP_SHOW_SCALE_ISLAND = note<readonly IslandOwner[]>('map_show_scale_island');
  static readonly MAP_UNLOCK_BLOCK = note<BlockPlace>('MAP_UNLOCK_BLOCK');

  private changeMap(body: MapChange): void {
    const { AppConfig, SceneData, Utils } = lumo;
    const { mapType, serverId, row, col, offsetX, offsetY, owner = {}, isOther } = body;
    if (mapType === AppConfig.MAP_ISLAND) {
      lumo.IslandsModel.curLocation = owner.island ?? lumo.IslandsModel.myIslandLocation;
    }
    if (isOther || !SceneData.isShown(mapType, serverId, owner)) {
      this.enterMap(body);
      return;
    }
    const map = Utils.getMapObject();
    if (map instanceof lumo.MapBase) map.moveToJump(col, row, offsetX, offsetY);
    else if (map instanceof lumo.SeaMap) {
      map.jumpTo(lumo.IslandsModel.curLocation!, col, row, offsetX, offsetY);
    }
  }

  /** Takes the map on show away and opens another one. */
  enterMap({ mapType, serverId, row, col, offsetX, offsetY, owner }: MapChange): void {
    const { AppConfig, ApplicationMediator, CityMap, SceneData, TownMap, Utils } = lumo;
    Utils.getMapObject()?.destory();
    ApplicationMediator.app().mapLevel.removeChildren();
    SceneData.show(mapType, serverId, owner);
    if (mapType === AppConfig.MAP_TOWN) TownMap.enter(row, col, offsetX, offsetY);
    else if (mapType !== AppConfig.MAP_ISLAND && mapType !== AppConfig.MAP_SCALE_ISLAND) {
      CityMap.enter(row, col, offsetX, offsetY);
    } else this.enterIslands(mapType, row, col, offsetX, offsetY);
  }

  private enterIslands(mapType: number, row: number, col: number, offsetX: number, offsetY: number): void {
    const { AppConfig, IsLandsMap, IslandsModel, ScaleIslandsMap } = lumo;
    const { curLocation, maxRange } = IslandsModel;
    if (maxRange === null || !curLocation) IslandsModel.enterIsland(mapType, row, col, offsetX, offsetY);
    else if (mapType === AppConfig.MAP_SCALE_ISLAND) ScaleIslandsMap.enter(curLocation);
    else IsLandsMap.enter(curLocation, row, col, offsetX, offsetY);
  }

  private chooseDistrict(): void {
    const { AppConfig, Language, SceneData, UpManager } = lumo;
    const isAtSea = SceneData.inIsland || SceneData.MapType === AppConfig.MAP_SCALE_ISLAND;
    const views = (['MapArea', 'ThumbnailView'] as const).slice(0, isAtSea ? 1 : 2);
    const titles = [598901, 598902].slice(0, views.length).map((key) => Language.getLanguageNum(key));
    UpManager.tabView(Language.getLanguageNum(598900), titles, views, 0, true);
    UpManager.setTitleIcon('Block');
  }

  private chooseServer(mapType: number): void {
    const { UpManager, Utils } = lumo;
    const view = UpManager.newView('MapServerSelect', mapType);
    if (view) UpManager.popSmallView(view, Utils.getMapName(mapType));
  }
}
