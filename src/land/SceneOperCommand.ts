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
import type { FouceBuyRecord } from './model/LandRequests.ts';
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

/** Opens the views of land. Those that name a block make it the tapped one. */
export class SceneOperCommand extends FeatureCommand {
  static readonly NAME = 'SceneOperCommand';

  static readonly BLOCK_BUY = this.opensAt('block_buy', () => {
    lumo.UpManager.tabOneView(text(TITLE.block), text(TAB.buy), 'BlockBuy');
  });
  static readonly BLOCK_UnLock = this.opensAt('block_UnLock', () => {
    lumo.UpManager.tabOneView(text(TITLE.block), text(TAB.unlock), 'BlockUnLock');
  });
  static readonly BLOCK_INFO = this.opensAt('block_info', showInfo);
  static readonly BLOCK_ADDPRICE = this.opensAt('block_AddPrice', () => {
    const views = ['BlockAddPriceView', 'BlockFouceBuyRecordView'] as const;
    lumo.UpManager.tabView(text(TITLE.block), [text(TAB.capital), text(TAB.records)], views);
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
    showCompetition(0);
  });
  static readonly BLOCK_RECOMMEND = this.opensAt('block_recommend', () => showCompetition(1));
  static readonly BlockCompetitionShop = this.opens('BlockCompetitionShop', (shopId: number | undefined) => {
    const views = ['BlockCompetitionShop', 'BlockCompetitionExplain'] as const;
    lumo.UpManager.tabView(text(TITLE.shopCompetition), [text(TAB.competition), text(TAB.explain)], views, 0, shopId);
  });

  static readonly REMOVE_BUILDING = this.opens('remove_building', (building: OwnBuilding) => {
    askToRemove(RemoveType.REMOVE_BUILDING, building);
  });
  static readonly REMOVE_ALL_BUILDING = this.opens('block_all_remove', (first: MapBuilding) => {
    askToRemove(RemoveType.REMOVE_ALL_BUILDING, first);
  });
  static readonly REMOVE_OTHER = this.opens('block_remove_other', (nick: string) => {
    askToRemove(RemoveType.REMOVE_OTHER, nick);
  });
  static readonly REMOVE_BLOCK = this.opens('block_remove', () => askToRemove(RemoveType.REMOVE_BLOCK));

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
  static readonly BLOCK_FOUCE_BUY_RECORD_REFRESH = this.answers<FouceBuyRecord[]>('block_fouce_buy_record_refresh');
  static readonly BLOCK_FOUCE_BUY_TALKS_REFRESH = this.answers<GResRobLandInfo>('block_fouce_buy_talks_refresh');

  private static opens<Body = void>(name: string, show: (body: Body) => void): Note<Body> {
    return this.answers(name, (body: Body) => {
      show(body);
      lumo.UpManager.setTitleIcon('Block');
    });
  }

  private static opensAt(name: string, show: () => void): Note<TileGID> {
    return this.opens(name, (tile: TileGID) => {
      lumo.SceneOperModel.tileGid = tile;
      show();
    });
  }
}

function showInfo(): void {
  const { BlockData, RoleData, SceneData, UpManager } = lumo;
  const [title, info] = [text(TITLE.block), text(TAB.info)];
  const isOwn = BlockData.getBlockData()?.roleInfo.rid === RoleData.RoleID;
  if (SceneData.inBcMap) UpManager.tabView(title, [info], ['BcBlockInfo']);
  else if (isOwn && Config.District[SceneData.MapType]?.IsForcedBuy) {
    UpManager.tabView(title, [info, text(TAB.records)], ['BlockInfo', 'BlockFouceBuyRecordView']);
  } else UpManager.tabView(title, [info], ['BlockInfo']);
}

function showEditor(wish?: LayoutWish): void {
  const { SceneOperModel, UpManager } = lumo;
  if (wish) SceneOperModel.tileGid = wish.tileGid;
  const editor = UpManager.newView('BlockLayout', wish);
  if (editor) UpManager.popView(editor, '', UpManager.STYLE_FULL);
}

function showCompetition(tab: number): void {
  const views = ['BlockCompetition', 'BlockRecommend'] as const;
  lumo.UpManager.tabView(text(TITLE.block), [text(TAB.competition), text(TAB.recommend)], views, tab);
}

function askToRemove(type: RemoveType, what?: OwnBuilding | MapBuilding | string): void {
  const { RemoveView, UpManager } = lumo;
  RemoveView.remove_type = type;
  if (what !== undefined) RemoveView.user_data = what;
  UpManager.popSmallView(new RemoveView(), text(TITLE.remove));
}
