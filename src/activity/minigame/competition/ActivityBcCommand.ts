/*
 * Turns notifications into windows: each handler passes a title, tab titles, view names and
 * sometimes data to `UpManager`. The handlers keep no state and read `lumo` only when they run.
 * The notes at the end open nothing; `ActivityBcModule` sends them, some with the server's answer,
 * once new data has been stored or has arrived.
 */
import { FeatureCommand } from '../../../core/FeatureCommand.ts';
import type { TileGID } from '../../../core/TileGID.ts';
import { note, text } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import type { GResBcCheckLandInfo, GResBcOpenGame } from '../../../net/messages.ts';
import type { ShopRecord } from '../../../shop/model/records.ts';

/**
 * Whoever opens the moving window may do so without a shop.
 */
type Shop = ShopRecord | undefined;

/**
 * Numbers of texts, not texts: they go through `text` or `tabTitles` when a window opens.
 */
const TITLE = { competition: 370000, staff: 205, buildings: 370305, shop: 508700, moving: 290301, score: 370400 };
const TAB = {
  games: 370001,
  rewards: 370101,
  server: 370201,
  allServers: 370202,
  card: 291100,
  shops: 370303,
  publics: 370304,
  rivals: 599061,
  recommended: 599062,
  moveIn: 290303,
  moveOut: 290302,
  managers: 200102,
  upgrade: 508851,
  score: 370401,
  map: 370301,
};

/** Opens the views of the business competition. */
export class ActivityBcCommand extends FeatureCommand {
  /**
   * Titles and view names are matched by position, so a tab added to one list needs its partner at
   * the same place in the other.
   */
  static readonly BC_CREATE_MAIN_VIEW = this.answers('BC_CREATE_MAIN_VIEW', () => {
    const { UpManager } = lumo;
    const tabs = UpManager.tabTitles([TAB.games, TAB.rewards, TAB.server, TAB.allServers]);
    UpManager.tabView(text(TITLE.competition), tabs, ['BcMain', 'BcMainReward', 'BcLocalRank', 'BcGlobalRank'], 0);
  });
  /**
   * The staff member goes along as the view's data.
   */
  static readonly BC_STAFF_INFO = this.answers('BC_STAFF_INFO', (staff: { staff_id: number }) =>
    lumo.UpManager.tabViewData(text(TITLE.staff), [text(TAB.card)], ['BcStaffInfo'], 0, staff),
  );
  static readonly BC_CREATE_SHOP_LIST = this.answers('BC_CREATE_SHOP_LIST', () =>
    lumo.UpManager.tabView(text(TITLE.buildings), [text(TAB.shops)], ['BcShopList'], 0),
  );
  static readonly BC_CREATE_PUBLISH_LIST = this.answers('BC_CREATE_PUBLISH_LIST', () =>
    lumo.UpManager.tabView(text(TITLE.buildings), [text(TAB.publics)], ['BcPublicListPanel'], 0),
  );
  /**
   * The tile whose rivals are wanted is handed on to the view as its data.
   */
  static readonly BC_CREATE_COMPETITION_LIST = this.answers('BC_CREATE_COMPETITION_LIST', (tile: TileGID) => {
    const tabs = [text(TAB.rivals), text(TAB.recommended)];
    lumo.UpManager.tabView(text(TITLE.shop), tabs, ['BcBlockCompetition', 'BcBlockRecommend'], 0, tile);
  });
  /**
   * Both directions open the same window and differ only in the tab shown first: 0 for moving in,
   * 1 for moving out.
   */
  static readonly BC_CREATE_ADJUST_IN = this.answers('BC_CREATE_ADJUST_IN', (shop: Shop) => showMoving(0, shop));
  static readonly BC_CREATE_ADJUST_OUT = this.answers('BC_CREATE_ADJUST_OUT', (shop: Shop) => showMoving(1, shop));
  /**
   * The building is not part of the notification: it is read from `ShopData` at that moment, so
   * the shop must have been set there first.
   */
  static readonly BC_CREATE_MANAGER_LIST = this.answers('BC_CREATE_MANAGER_LIST', () =>
    lumo.UpManager.tabView(text(TITLE.shop), [text(TAB.managers)], ['BcManagerList'], 0, lumo.ShopData.building_id),
  );
  static readonly BC_CREATE_MANAGER_JOB = this.answers('BC_CREATE_MANAGER_JOB', () =>
    lumo.UpManager.tabView(text(TITLE.shop), [text(TAB.upgrade)], ['ShopUpgradePanel'], 0, lumo.ShopData.building_id),
  );
  static readonly BC_CREATE_DERECTION = this.answers('BC_CREATE_DERECTION', () =>
    lumo.UpManager.tabView(text(TITLE.score), [text(TAB.score)], ['BcExplain'], 0),
  );
  static readonly BC_MINI_MAP = this.answers('BC_MINI_MAP', () =>
    lumo.UpManager.tabView(text(TITLE.competition), [text(TAB.map)], ['BmMiniMap'], 0),
  );

  /**
   * The type argument is what travels with the note. Notes without one only say that the lists in
   * `ActivityBcData` have changed.
   */
  static readonly BC_REFRESH_MAIN_VIEW = note<GResBcOpenGame>('BC_REFRESH_MAIN_VIEW');
  static readonly BC_LOCAL_RANK_REFRESH = note('BC_LOCAL_RANK_REFRESH');
  static readonly BC_WORLD_RANK_REFRESH = note('BC_WORLD_RANK_REFRESH');
  static readonly BC_SHOP_LIST_REFRESH = note('BC_SHOP_LIST_REFRESH');
  static readonly BC_PUBLISH_LIST_REFRESH = note('BC_PUBLISH_LIST_REFRESH');
  static readonly DrawMiniMap = note('DrawMiniMap');
  static readonly BcBlockInfoRefresh = note<GResBcCheckLandInfo>('BcBlockInfoRefresh');
}

/**
 * Spreading an undefined shop adds nothing, so the views then get just `isShop: true`. That flag
 * comes last, so no field of the shop can override it.
 */
function showMoving(tab: number, shop: Shop): void {
  const tabs = [text(TAB.moveIn), text(TAB.moveOut)];
  lumo.UpManager.tabView(text(TITLE.moving), tabs, ['BcStaffAdjustIn', 'BcStaffAdjustOut'], tab, {
    ...shop,
    isShop: true,
  });
}
