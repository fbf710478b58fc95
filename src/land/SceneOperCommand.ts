import { FeatureCommand } from '../core/FeatureCommand.ts';
import { Config } from '../core/tables/Config.ts';
import { type Note, text } from '../core/words.ts';
import { lumo } from '../lumo.ts';
import type { MapBuilding } from '../map/blocks/MapBuilding.ts';
import type { MapListsInfo } from '../map/blocks/MapListsInfo.ts';
import type { GResRobLandInfo, OwnLand, Shop } from '../net/messages.ts';
import type { Search } from './BlockSearchView.ts';
import type { TileGID } from '../core/TileGID.ts';
import type { OwnBuilding } from './model/BlockData.ts';
import type { Removal } from './moving/RemoveView.ts';
import { RemoveType } from './RemoveType.ts';

/** What the layout editor is opened for. */
export interface LayoutWish {
  tileGid: TileGID;
  /** The type of shop to begin with. */
  recommend?: number;
  expand?: boolean;
  isExpand?: boolean;
  /** The shop to enlarge. */
  shopData?: Shop;
}

const TITLE = { block: 599000, move: 598700, shopCompetition: 508700, search: 720152, remove: 720153 };
const TAB = {
  buy: 599001,
  info: 599002,
  unlock: 599003,
  capital: 599037,
  records: 599038,
  competition: 599061,
  recommend: 599062,
  explain: 508920,
  talks: 508400,
  team: 308201,
  move: 598701,
};

/** Opens the views of land. Those that name a block make it the tapped one, and are about it. */
export class SceneOperCommand extends FeatureCommand {
  static readonly NAME = 'SceneOperCommand';

  static readonly BLOCK_BUY = this.opensAt('block_buy', (tile) => {
    lumo.UpManager.tabOneView(text(TITLE.block), text(TAB.buy), 'BlockBuy', tile);
  });
  static readonly BLOCK_UnLock = this.opensAt('block_UnLock', (tile) => {
    lumo.UpManager.tabOneView(text(TITLE.block), text(TAB.unlock), 'BlockUnLock', tile);
  });
  static readonly BLOCK_INFO = this.opensAt('block_info', showInfo);
  static readonly BLOCK_ADDPRICE = this.opensAt('block_AddPrice', (tile) => {
    const views = ['BlockAddPriceView', 'BlockFouceBuyRecordView'] as const;
    lumo.UpManager.tabView(text(TITLE.block), [text(TAB.capital), text(TAB.records)], views, 0, tile);
  });
  static readonly BLOCK_FOUCE_BUY = this.opens('block_fouce_buy', (block: MapListsInfo) => {
    const views = ['BlockFouceBuyTalks', 'EditTeamSubView'] as const;
    lumo.UpManager.tabView(text(TITLE.block), [text(TAB.talks), text(TAB.team)], views, 0, block);
  });
  static readonly BLOCK_SEARCH_VIEW_TIP = this.opens('block_search_view', (search: Search) => {
    lumo.UpManager.popSmallView(new lumo.BlockSearchView(search), text(TITLE.search));
  });

  static readonly BLOCK_BUILD = this.opensAt('block_build', () => showEditor());
  static readonly BLOCK_RECOMMEND_BUILD = this.opens<LayoutWish>('block_recommend_build', showEditor);
  static readonly BLOCK_EXPAND = this.opens<LayoutWish>('block_expand', showEditor);
  static readonly EXPAND_BUILD = this.opens<LayoutWish>('EXPAND_BUILD', showEditor);

  static readonly BLOCK_COMPETITION = this.opens('block_competition', ({ tileGid }: { tileGid: TileGID }) => {
    lumo.SceneOperModel.tileGid = tileGid;
    showCompetition(tileGid, 0);
  });
  static readonly BLOCK_RECOMMEND = this.opensAt('block_recommend', (tile) => showCompetition(tile, 1));
  static readonly BlockCompetitionShop = this.opens('BlockCompetitionShop', (shopId: number | undefined) => {
    const views = ['BlockCompetitionShop', 'BlockCompetitionExplain'] as const;
    lumo.UpManager.tabView(text(TITLE.shopCompetition), [text(TAB.competition), text(TAB.explain)], views, 0, shopId);
  });

  static readonly REMOVE_BUILDING = this.opens('remove_building', (building: OwnBuilding) => {
    askToRemove({ type: RemoveType.REMOVE_BUILDING, building });
  });
  static readonly REMOVE_ALL_BUILDING = this.opens(
    'block_all_remove',
    (block: { tile: TileGID; first: MapBuilding }) => {
      askToRemove({ type: RemoveType.REMOVE_ALL_BUILDING, ...block });
    },
  );
  static readonly REMOVE_OTHER = this.opens('block_remove_other', (block: { tile: TileGID; nick: string }) => {
    askToRemove({ type: RemoveType.REMOVE_OTHER, ...block });
  });
  static readonly REMOVE_BLOCK = this.opens('block_remove', (tile: TileGID) => {
    askToRemove({ type: RemoveType.REMOVE_BLOCK, tile });
  });

  static readonly BLOCK_MOVE = this.opens('block_move', (sites: { block_list: OwnLand[] }) => {
    lumo.UpManager.tabView(text(TITLE.move), [text(TAB.move)], ['BlockMoveView'], 0, sites);
  });
  static readonly BLOCK_REMOVAL = this.opens('block_removal', (site: OwnLand) => {
    lumo.UpManager.tabView(text(TITLE.move), [text(TAB.move)], ['BlockMoveDescView'], 0, site);
  });

  static readonly BLOCK_INFO_REFRESH = this.answers('block_info_refresh');
  /** With true when a public building has just been built. */
  static readonly BLOCK_LAYOUT_RETURN = this.answers<boolean | undefined>('block_layout_return');
  static readonly BLOCK_LAND_REFRESH = this.answers('block_LandRefresh');
  static readonly BLOCK_FOUCE_BUY_TALKS_REFRESH = this.answers<GResRobLandInfo>('block_fouce_buy_talks_refresh');

  private static opens<Body = void>(name: string, show: (body: Body) => void): Note<Body> {
    return this.answers(name, (body: Body) => {
      show(body);
      lumo.UpManager.setTitleIcon('Block');
    });
  }

  private static opensAt(name: string, show: (tile: TileGID) => void): Note<TileGID> {
    return this.opens(name, (tile: TileGID) => {
      lumo.SceneOperModel.tileGid = tile;
      show(tile);
    });
  }
}

function showInfo(tile: TileGID): void {
  const { BlockData, RoleData, SceneData, UpManager } = lumo;
  const [title, info] = [text(TITLE.block), text(TAB.info)];
  const isOwn = BlockData.getBlockData(tile)?.roleInfo.rid === RoleData.RoleID;
  // This is no tab of a building's window.
  BlockData.currentBuildingData = null;
  if (SceneData.inBcMap) UpManager.tabView(title, [info], ['BcBlockInfo'], 0, tile);
  else if (isOwn && Config.District[SceneData.MapType]?.IsForcedBuy) {
    UpManager.tabView(title, [info, text(TAB.records)], ['BlockInfo', 'BlockFouceBuyRecordView'], 0, tile);
  } else UpManager.tabView(title, [info], ['BlockInfo'], 0, tile);
}

function showEditor(wish?: LayoutWish): void {
  const { SceneOperModel, UpManager } = lumo;
  if (wish) SceneOperModel.tileGid = wish.tileGid;
  const editor = UpManager.newView('BlockLayout', wish);
  if (editor) UpManager.popView(editor, '', UpManager.STYLE_FULL);
}

function showCompetition(tile: TileGID, tab: number): void {
  const views = ['BlockCompetition', 'BlockRecommend'] as const;
  lumo.UpManager.tabView(text(TITLE.block), [text(TAB.competition), text(TAB.recommend)], views, tab, tile);
}

function askToRemove(removal: Removal): void {
  const { RemoveView, UpManager } = lumo;
  UpManager.popSmallView(new RemoveView(removal), text(TITLE.remove));
}
