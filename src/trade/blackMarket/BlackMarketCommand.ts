/*
 * Ties the names of the black market's commands to the views they open, and declares the notes by
 * which its open views are told to redraw. An entry made with `answers` has a handler that builds
 * a view or names one for UpManager, passing on what came with the command. An entry made with
 * `note` has no handler here, only a name and, where data comes with it, the type of that data.
 * Titles and view classes are looked up inside the handlers, so they are needed when a view opens
 * and not when this class is set up.
 */
import { FeatureCommand } from '../../core/FeatureCommand.ts';
import { note, text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type {
  BlackMarketPart,
  GResBlackTradeRobMatch,
  GResBlackTradeStaffCapability,
  GResBtAssistMain,
  GResBtOpenShop,
  GResBtShopBuyLog,
  GResBtTradeMission,
} from '../../net/messages.ts';
import type { MainRecord } from './BlackMarketData.ts';
import type { Encounter } from './encounters/BmAssistAndLoot.ts';

/**
 * Ids of texts, turned into words when a view opens. `parts` is a base and not a title of its own:
 * the part's id is added to it.
 */
const TITLE = {
  assist: 690210,
  boat: 690300,
  parts: 690310,
  boatUp: 690451,
  cargo: 690500,
  sail: 690551,
  store: 690600,
  records: 690651,
  crew: 690700,
  crewTab: 690701,
};

/** A cargo for which the chart asks a destination. */
export interface ChosenCargo {
  level_id: number;
  goods_id: number;
  isSelect: boolean;
}

export class BlackMarketCommand extends FeatureCommand {
  /**
   * The wish may be missing, and the view gets it as it came, so it must cope with undefined.
   */
  static readonly CREATE_MAINVIEW = this.answers('CREATE_MAINVIEW', (wish: { selectIdx: number } | undefined) =>
    lumo.UpManager.popFullMainView('BmMainView', '', wish),
  );
  /**
   * The chart also opens without a cargo, and then has no destination to ask for.
   */
  static readonly CREATE_TRADEMAP = this.answers('CREATE_TRADEMAP', (cargo: ChosenCargo | undefined) =>
    lumo.UpManager.popFullMainView('TradeBmMapView', '', cargo),
  );
  static readonly BOAT_VIEW = this.answers('BOAT_VIEW', () =>
    lumo.UpManager.tabView(text(TITLE.boat), [text(TITLE.boat)], ['BmBoatEquip']),
  );
  /**
   * The heading is that of the upgrade, while its single tab bears the boat's name.
   */
  static readonly BOAT_UP_VIEW = this.answers('BOAT_UP_VIEW', () =>
    lumo.UpManager.tabView(text(TITLE.boatUp), [text(TITLE.boat)], ['BmBoatUp']),
  );
  /**
   * Each part has its own title: part 3 takes text 690310 + 3 = 690313. A new part needs a text at
   * its place in that row.
   */
  static readonly EQUIP_UP_VIEW = this.answers('EQUIP_UP_VIEW', (part: BlackMarketPart) =>
    lumo.UpManager.popSmallView(new lumo.BmBoatEquipUp(part), text(TITLE.parts + part.part_id)),
  );
  static readonly CARGO_ITEM_VIEW = this.answers('CARGO_ITEM_VIEW', () =>
    lumo.UpManager.popView(new lumo.BmCargo(), text(TITLE.cargo)),
  );
  static readonly TRAVAL_START_VIEW = this.answers('TRAVAL_START_VIEW', (trip: { endPort: number }) =>
    lumo.UpManager.popView(new lumo.BmSailStart(trip), text(TITLE.sail)),
  );
  /**
   * The records stand under the store's heading, with their own title on the tab.
   */
  static readonly CHANGE_RECORD = this.answers('CHANGE_RECORD', () =>
    lumo.UpManager.tabView(text(TITLE.store), [text(TITLE.records)], ['BmExchange']),
  );
  static readonly BOATSAILOR_VIEW = this.answers('BOATSAILOR_VIEW', () =>
    lumo.UpManager.tabView(text(TITLE.crew), [text(TITLE.crewTab)], ['BmBoatSailor']),
  );
  static readonly STORE_VIEW = this.answers('STORE_VIEW', () =>
    lumo.UpManager.popView(new lumo.BmStore(), text(TITLE.store)),
  );
  static readonly ASSIST_VIEW = this.answers('ASSIST_VIEW', () =>
    lumo.UpManager.popView(new lumo.BmAssistList(), text(TITLE.assist)),
  );
  /**
   * Shares its title with the list of calls for assistance, but needs an encounter to show.
   */
  static readonly ASSISTANDLOOT_VIEW = this.answers('ASSISTANDLOOT_VIEW', (encounter: Encounter) =>
    lumo.UpManager.popSmallView(new lumo.BmAssistAndLoot(encounter), text(TITLE.assist)),
  );

  /**
   * The record's end time is absent until the server has answered, so a listener must not count on
   * it.
   */
  static readonly REFRESH_MAINVIEW = note<MainRecord>('REFRESH_MAINVIEW');
  static readonly MAINVIEW_RECV = note<MainRecord>('MAINVIEW_RECV');
  /**
   * Like the other notes without a type, it brings no data; a listener reads the current state for
   * itself.
   */
  static readonly PLAY_TRAVEL_EFFECT = note('PLAY_TRAVEL_EFFECT');
  static readonly UPDATE_ASSIST_CD = note('UPDATE_ASSIST_CD');
  static readonly CHECK_BOAT_POS = note('CHECK_BOAT_POS');
  static readonly LOAD_OTHER_BOAT = note('LOAD_OTHER_BOAT');
  static readonly REFRESH_CARGOVIEW = note<GResBtTradeMission>('REFRESH_CARGOVIEW');
  static readonly REFRESH_BOAT_EQUIP = note('REFRESH_BOAT_EQUIP');
  static readonly REFRESH_BOAT_UP = note('REFRESH_BOAT_UP');
  /** With the part that has been raised. */
  static readonly REFRESH_EQUIP_UP = note<number>('REFRESH_EQUIP_UP');
  static readonly REFRESH_SAILOR = note<GResBlackTradeStaffCapability>('REFRESH_SAILOR');
  /** A slot's number opens the choice of staff for it; "se" goes back to the crew; without either, somebody moved. */
  static readonly REFRESH_EDITSAILORTEAM = note<number | 'se' | undefined>('REFRESH_EDITSAILORTEAM');
  static readonly REFRESH_STOREVIEW = note<GResBtOpenShop>('REFRESH_STOREVIEW');
  static readonly REFRESH_SHOPITEM = note('REFRESH_SHOPITEM');
  static readonly REFRESH_CHANGERECORD = note<GResBtShopBuyLog>('REFRESH_CHANGERECORD');
  static readonly REFRESH_ASSIST = note<GResBtAssistMain>('REFRESH_ASSIST');
  static readonly REFRESH_LOOT = note<GResBlackTradeRobMatch>('REFRESH_LOOT');
}
