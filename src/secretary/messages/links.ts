// Where the links in the secretary's messages lead. The chat has links of the same kinds, with rules of its own.
import { notify, text, type TextKey } from '../../core/words.ts';
import { clock } from '../../engine/time/Clock.ts';
import { lumo } from '../../lumo.ts';
import { MsgRule } from '../../net/MsgRule.ts';
import { ifStillHere } from '../../ui/windows/ifStillHere.ts';

const TEXT = {
  competitionIsOver: 370011,
  quizIsClosed: 723091,
  worldBossFrom: 723592,
  noImpeachment: 741139,
  noReferendum: 741299,
  notRunning: 744199,
  noShop: 17001,
  customersAreBack: 508536,
  noBuilding: 'refused.noBuilding',
  noDesk: 'letters.noDesk',
};
/**
 * Tab numbers count within one view only, so equal values here mean different tabs: 2 is the
 * blocks tab of the land view and the lost staff tab of the headhunting centre.
 */
const TAB = { purchases: 1, shopManager: 1, publicStaff: 1, marketRewards: 1, blocks: 2, lostStaff: 2, bag: 3 };
const RELATIONS = 3;
/** Milliseconds for another map to appear, and for the list of stocks to come. */
const [MAP_DELAY, STOCK_DELAY] = [1500, 100];
/**
 * Looks that may follow the first one in `addCapital`. With 4 there are at most five waits of 1500
 * ms, so 7.5 seconds in all.
 */
const MORE_LOOKS = 4;

const inform = (key: TextKey, ...values: number[]): void => lumo.MessageTip.AddMessageInfo(text(key, ...values));
/**
 * Read afresh on each call, since the player may change while a delayed step waits. The conversion
 * lets it be compared strictly with numbers taken from a link.
 */
const ownId = (): number => Number(lumo.RoleData.RoleID);
const hallIsOpen = (): boolean => lumo.ConfigFunctionLimit.FunctionIsOpen(lumo.OfficialCommand.OFFICIAL_HALL);
/**
 * The thousands of a post's number pick its tree: 3002 gives type 3.
 */
const openTreeOf = (post: number): void =>
  notify(lumo.OfficialCommand.OFFICIAL_MAIN, { type: Math.floor(post / 1000) });

type OwnShop = NonNullable<ReturnType<typeof lumo.ShopData.GetShopData>>;

/** A shop may have gone since the message was written. */
function ifItStands(id: number, goOn: (shop: OwnShop) => void): void {
  const shop = lumo.ShopData.GetShopData(id);
  if (shop) goOn(shop);
  else inform(TEXT.noShop);
}

/**
 * The situation view comes first and `goOn` opens its own panel after it. The view's data is a
 * shallow copy, put in place before the notice goes out. If the shop is gone, neither opens.
 */
const inShop = (id: number, goOn: (shop: OwnShop) => void): void =>
  ifItStands(id, (shop) => {
    lumo.ShopData.OPEN_SITUATION_DATA = { ...shop };
    notify(lumo.ShopCommand.SITUATION_VIEW);
    goOn(shop);
  });

function openPublicStaff(id: number): void {
  const building = lumo.PublicData.GetShopData(id);
  if (!building) return inform(TEXT.noBuilding);
  const { building_id, map_type, server_id, x, y } = building;
  // The building must be chosen before the panel is called for, as the notice carries only the
  // tab.
  lumo.PublicData.SetShopBuildingId(ownId(), building_id, map_type, server_id, x, y);
  notify(lumo.PublicCommand.PublicBuildingInfoPanel, TAB.publicStaff);
}

/** The message may be here before the news of the vote, so the record is read first. */
function openCase(id: number, noCase: number): void {
  if (!hallIsOpen()) return;
  notify(lumo.OfficialCommand.OFFICIAL_HALL);
  // A post that is not known locally ends here without a request. The hall is already open by then
  // and stays open behind the message.
  if (!lumo.DataUserOfficialInfo.GetOfficial(id)) return inform(noCase);
  lumo.OfficialModule.ReqOfficialInformation(id).for({}, ({ official }) => {
    // A missing record and an empty or zero `impeach_time` both count as no case, with the wording
    // the caller chose.
    if (!official?.impeach_time) return inform(noCase);
    openTreeOf(official.official_id);
    lumo.OfficialModule2.openDelatePanel(id);
  });
}

/**
 * The default keeps `owner` out of the function's `length`, so `followLink` asks for the position
 * alone. The owner matters only on the island map; left out or unreadable, it is falsy and no jump
 * is made there.
 */
function jumpOnMap(packed: number, owner = 0): void {
  const { AppConfig, SecretaryModule } = lumo;
  const place = lumo.NetArgDecoder.mapPosition(packed);
  const { map_type, serverId, x, y } = place;
  if (!SecretaryModule.checkJumpMap(map_type)) return;
  if (map_type === AppConfig.MAP_CITY_E && !SecretaryModule.checkHasClan()) return;
  if (map_type !== AppConfig.MAP_ISLAND) lumo.Utils.jumpArea(map_type, y, x, serverId);
  else if (owner) lumo.IslandsModel.jumpToIslandByRid(owner, place);
}

function addCapital(packed: number): void {
  const { map_type, serverId, x, y } = lumo.NetArgDecoder.mapPosition(packed);
  // Mind the order: `TileGID` and `jumpArea` take y before x, while `getMapListInfo` takes x
  // before y.
  const tile = new lumo.TileGID(y, x, map_type, serverId);
  const player = ownId();
  // A function and not a value, because the map and its blocks may load between one look and the
  // next.
  const findBlock = () => lumo.SceneData.mapOf(tile)?.getMapListInfo(x, y);
  const offer = (): void => {
    // Checked at the moment of offering, as seconds may have passed: the same player must be
    // logged in and must own the block. An unknown block gives NaN, which equals no player, so
    // nothing is offered.
    if (ownId() !== player || Number(findBlock()?.roleInfo.rid) !== player) return;
    notify(lumo.SceneOperCommand.BLOCK_ADDPRICE, tile);
  };
  // Of the map on show, only what lies near the view is known.
  if (findBlock()) return offer();
  if (!lumo.Config.District[map_type]) return;
  lumo.Utils.jumpArea(map_type, y, x, serverId);
  const show = ifStillHere(offer);
  // On a slow line the blocks come well after the map.
  const look = (again: number): void =>
    void clock.after(MAP_DELAY, () => (again && !findBlock() ? look(again - 1) : show(null)));
  // Each look waits first, then either repeats or ends with `show`. After the last look it ends
  // even without a block, and `offer` then returns without doing anything.
  look(MORE_LOOKS);
}

function enterCompetition(): void {
  const { ActivityBcData, Config, Utils } = lumo;
  // With a start at 1000 and a length of 600 the end is 1600, and at 1600 it already counts as
  // over. Between start and end, a competition that is not open gives no message.
  const end = ActivityBcData.start_time + Number(Config.CompetitionSystem.Activity_Time?.Value);
  if (!ActivityBcData.start_time || Utils.getServerTime() >= end) inform(TEXT.competitionIsOver);
  else if (ActivityBcData.BcIsOpen()) notify(lumo.ActivityBcCommand.BC_CREATE_MAIN_VIEW);
}

const editTeam = (): void => notify(lumo.ClanCommand.EditTeamSubView);

/** What each kind does with the numbers that follow it. A link with fewer than its entry names opens nothing. */
const LINKS: Partial<Record<MsgRule, (...numbers: number[]) => unknown>> = {
  [MsgRule.RoleId]: (rid) => rid !== ownId() && notify(lumo.RoleCommand.ROLE_CARDINFO, rid),
  [MsgRule.BagClk]: () => notify(lumo.RoleCommand.ROLE_INFO, TAB.bag),
  [MsgRule.PreciousCardClk]: () => notify(lumo.RoleCommand.ROLE_PRIVILEGE),
  [MsgRule.RoleTitleClk]: () => notify(lumo.RoleCommand.RoleTitleList),
  [MsgRule.OpenBriefcaseClk]: () => notify(lumo.BagCommand.OpenBriefcase),
  [MsgRule.AuctionClk]: () => notify(lumo.AuctionCommand.AUCTION_INIT),
  [MsgRule.LotteryClk]: () => notify(lumo.CharityCommand.CHARITY_TICKET),
  [MsgRule.CharityClk]: () => notify(lumo.CharityCommand.CHARITY_TOP),
  [MsgRule.CompanyDividendClk]: () => notify(lumo.CompanyCommand.DIVIDEND),
  [MsgRule.VipQQClickOpenUrl]() {
    const address = lumo.Config.SystemStr.Vip_Orvant_QQ?.Value;
    if (address) lumo.SourceUtils.openURL(String(address));
    else inform(TEXT.noDesk);
  },
  [MsgRule.StockClk](id) {
    notify(lumo.StockCommand.StockListAll);
    // If the list is still empty after the delay, the player is left at the list and no single
    // stock opens.
    clock.after(STOCK_DELAY, () => lumo.StockData.StockList.length > 0 && notify(lumo.StockCommand.StockView, id));
  },

  [MsgRule.StaffTrainClk]: () => notify(lumo.StaffCommand.STAFF_TRAIN_BASE),
  [MsgRule.StaffUpgradeClk]: () => notify(lumo.StaffCommand.STAFF_TRAIN_UP),
  [MsgRule.StaffJumpClk]: () => notify(lumo.HeadhuntingCenterCommand.MAIN, TAB.lostStaff),
  [MsgRule.NegoTrainClk]: editTeam,
  [MsgRule.NegoStaffClk]: editTeam,
  [MsgRule.DepartmentChargeClk]: (department_id) =>
    notify(lumo.DepartmentCommand.DEPARTMENT_UPGRADE, { department_id, noCheck: true }),
  // Any kind other than 3 leads to the marketing view.
  [MsgRule.DepartmentTeamClk]: (kind) =>
    notify(kind === RELATIONS ? lumo.RobbedCommand.RobbedRelationsView : lumo.RobbedCommand.RobbedMarketingView),

  [MsgRule.ShopPurchaseClk]: () => notify(lumo.ShopCommand.SHOP_PUBLICIZE_VIEW, TAB.purchases),
  [MsgRule.ShopChargeClk]: (id) =>
    inShop(id, () => notify(lumo.ShopCommand.shop_upgrade_view, { index: TAB.shopManager })),
  [MsgRule.ShopStaffClk]: (id) => inShop(id, () => notify(lumo.ShopCommand.shop_staff_panel)),
  [MsgRule.ShopRobFightBackClk]: (id) =>
    inShop(id, (shop_detail) => {
      if (lumo.RobbedData.GetSelfRobbedData(id)) notify(lumo.RobbedCommand.RobbedShopBaseView, { shop_detail });
      else inform(TEXT.customersAreBack);
    }),
  // Unlike its neighbours, this one opens no situation view first; it only makes sure that the
  // shop exists.
  [MsgRule.ShopCompeteClk]: (id) => ifItStands(id, () => notify(lumo.SceneOperCommand.BlockCompetitionShop, id)),
  [MsgRule.PublicStaffClk]: openPublicStaff,

  [MsgRule.MapClk]: jumpOnMap,
  [MsgRule.Capital]: addCapital,
  [MsgRule.LandRobClk]: () => notify(lumo.BuildingCommand.LandView, { tabs: TAB.blocks }),
  // The unused `_area` has to stay: it holds the first place, so that the coordinates are read
  // from the second and third numbers, and it makes the link need three.
  [MsgRule.IslandReclamationClk](_area, islandX, islandY) {
    lumo.IslandsModel.curLocation = { islandX, islandY };
    lumo.Utils.jumpArea(lumo.AppConfig.MAP_SCALE_ISLAND, 3, 3, 0);
  },

  [MsgRule.ClanId]: (clanId) => notify(lumo.ClanCommand.RoleClanInfoPanel, { clanId }),
  [MsgRule.ClanGveClk]: () => notify(lumo.ClanCommand.TeamAthleticsSubView),
  [MsgRule.LandMarkTypeClk]: (id) => notify(lumo.ClanCommand.ClanLandmarkMainView, id),
  [MsgRule.GroupBuyTypeClk]: () => notify(lumo.ClanCommand.ClanPurchaseView),
  [MsgRule.ClanDonateClk]: () => notify(lumo.ClanCommand.ClanGoldDonationView),
  [MsgRule.ClanBattleClk]: (level) => lumo.ArenaLink.follow(level),

  [MsgRule.OfficialClk](post) {
    if (!hallIsOpen()) return;
    openTreeOf(post);
    const election = lumo.DataUserOfficialInfo.GetElectionInfo(post);
    // The tree opens in any case; the election is added on top only when one is known for the
    // post.
    if (election) notify(lumo.OfficialCommand.OFFICIAL_ELECTION, { id: election.official_id });
  },
  [MsgRule.OfficialImpeachClk]: (id) => openCase(id, TEXT.noImpeachment),
  [MsgRule.OfficialReferendumClk]: (id) => openCase(id, TEXT.noReferendum),
  [MsgRule.OfficialVisitClk](index) {
    const mansion = lumo.OfficialModule.buildings[index];
    if (mansion) lumo.OfficialModule2.openMansionPanel(true, mansion);
    else inform(TEXT.noBuilding);
  },

  [MsgRule.BmRewardClk]: () => notify(lumo.BlackMarketCommand.CREATE_MAINVIEW, { selectIdx: TAB.marketRewards }),
  [MsgRule.BmStoreClk]: () => notify(lumo.BlackMarketCommand.STORE_VIEW),
  [MsgRule.CSWarSign]: () => notify(lumo.CrossWarCommand.CROSSWAR_TEAM),
  [MsgRule.PCWApplyClk]() {
    // Set before the requests go out, so that it already holds when their answers arrive.
    lumo.PCWModel.isReqApply = true;
    lumo.PCWModel.GReqIndividualCombatMain(1);
    lumo.PCWModel.GReqIndividualOpenShop();
  },
  // Help is given in the chat.
  [MsgRule.KnowHelpClk]() {},
  [MsgRule.KnowAnswerClk]() {
    if (lumo.KnowledgeData.isOpen()) lumo.KnowledgeData.GReqAnswerInfo();
    else lumo.MessageTip.AddMessageError(text(TEXT.quizIsClosed));
  },
  [MsgRule.GVEMainClk]: () => notify(lumo.GVECommand.GVEMyTeam),
  [MsgRule.WorldBossClk]() {
    // Without a configured level the limit is 0.
    const level = Number(lumo.Config.System.World_Boss_Open_Level?.Value ?? 0);
    if (lumo.RoleData.CompanyLevel >= level) notify(lumo.ActivityCommand.WorldBoss);
    else inform(TEXT.worldBossFrom, level);
  },
  [MsgRule.TimelimitIndiana]() {
    if (lumo.TimelimitIndianaData.isOpen()) notify(lumo.ActivityCommand.TimelimitIndiana);
    else inform(TEXT.notRunning);
  },
  [MsgRule.BcEnterClk]: enterCompetition,
};

/**
 * `followLink` checks membership for these before it calls them. `ClanId` is left out, so a clan's
 * panel opens for players without a clan too.
 */
const FOR_MEMBERS: ReadonlySet<MsgRule> = new Set([
  MsgRule.ClanGveClk,
  MsgRule.LandMarkTypeClk,
  MsgRule.GroupBuyTypeClk,
  MsgRule.ClanBattleClk,
  MsgRule.ClanDonateClk,
]);

/**
 * True also for kinds whose entry does nothing, such as `KnowHelpClk`.
 */
export const isLinkKind = (kind: number): boolean => kind in LINKS;

/** A link is its kind and at least one value, with commas between. Says whether it was taken. */
export function followLink(link: string): boolean {
  // A blank piece becomes NaN, because `Number('')` would pass it off as a real 0: "5,,7" gives 5,
  // NaN, 7.
  const [kind, ...values] = link.split(',').map((piece) => (piece.trim() ? Number(piece) : NaN));
  const follow = LINKS[kind as MsgRule];
  if (!follow || !values.length) return false;
  if (FOR_MEMBERS.has(kind) && !lumo.SecretaryModule.checkHasClan()) return false;
  // `length` counts the parameters before the first default, so each entry's signature sets how
  // many numbers are required. Changing a signature changes which links work.
  const needed = values.slice(0, follow.length);
  // Only the required numbers are checked, but all values are passed on, so optional ones may
  // arrive as NaN.
  if (needed.length === follow.length && needed.every(Number.isSafeInteger)) follow(...values);
  // A known kind with missing or broken numbers still counts as taken, and the caller runs no
  // other action for it.
  return true;
}
