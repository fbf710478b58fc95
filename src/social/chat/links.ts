/*
 * Carries out the links in chat lines. followLink splits a link's argument at the commas, turns
 * the leading run of whole numbers into values and passes them to the LINKS entry for that kind.
 * An entry sends a command or a request, in many cases after checking a level, a clan or whether
 * the thing is open; a refusal shows a message tip or does nothing. Quiz help takes its own path,
 * because one of its values is a nick and not a number.
 */
import { notify, text } from '../../core/words.ts';
import { clock } from '../../engine/time/Clock.ts';
import { lumo } from '../../lumo.ts';
import { MsgRule } from '../../net/MsgRule.ts';
import { ifStillHere } from '../../ui/windows/ifStillHere.ts';

const TEXT = {
  noWheel: 55006,
  noClanBattle: 320481,
  blackMarketFrom: 690121,
  gameIsClosed: 718555,
  quizIsClosed: 723091,
  worldBossFrom: 723592,
  banquetFrom: 725093,
  postIsVacant: 741064,
  noClan: 742018,
  notRunning: 744199,
};
const [REPAY_TAB, PURCHASE_TAB, QUIZ_REWARD_TAB] = [2, 1, 2];
const ROLLER_DELAY = 200;

const inform = (key: number, ...values: number[]): void => lumo.MessageTip.AddMessageInfo(text(key, ...values));
const object = (key: number): void => lumo.MessageTip.AddMessageError(text(key));
const isOwn = (rid: number): boolean => rid === lumo.RoleData.RoleID;
/**
 * At most 15 digits, so even 999999999999999 is below Number.MAX_SAFE_INTEGER and Number() loses
 * nothing. A sign, a point, an empty or a missing value fails.
 */
const isWhole = (value: string | undefined): boolean => /^\d{1,15}$/.test(value ?? '');
const hallIsOpen = (): boolean => lumo.ConfigFunctionLimit.FunctionIsOpen(lumo.OfficialCommand.OFFICIAL_HALL);
/**
 * The thousands of a post's id choose its tree: 3012 gives type 3, and an id below 1000 gives 0.
 */
const openTreeOf = (post: number): void =>
  notify(lumo.OfficialCommand.OFFICIAL_MAIN, { type: Math.floor(post / 1000) });
/** The hub would show another festival in place of one that is over. */
function openFestival(type: number): void {
  if (lumo.LanternAndLoverData.openActList().some((tab) => tab.type === type))
    notify(lumo.ActivityCommand.LanternAndLover, type);
  else inform(TEXT.notRunning);
}

/** Whether the company has the level of that row; if not, it is told. */
function hasReached(row: { Value: unknown } | undefined, why: number): boolean {
  // A missing row or Value counts as level 0. With 30 in the row and a company at 29, the player
  // is told 30 and the answer is false, so callers need no message of their own.
  const level = Number(row?.Value ?? 0);
  if (lumo.RoleData.CompanyLevel < level) inform(why, level);
  return lumo.RoleData.CompanyLevel >= level;
}

function openRoller(kind: number): void {
  const { ActivityData, ActivityTyps } = lumo;
  const type = kind === 0 ? ActivityTyps.Activity_Rolling_Recharge : ActivityTyps.Activity_Rolling_Pay;
  // Only the list that comes anew tells whether the roller runs.
  const open = ifStillHere<void>(() => openFestival(type));
  // The look into the list waits ROLLER_DELAY more after the answer. The guard around open is made
  // before the request, so it is in place while the answer is on its way.
  ActivityData.GReqActivityConfig(() => void clock.after(ROLLER_DELAY, open));
}

/** The owner is a role in the town and on the islands, and a clan in a clan's district. */
function jumpOnMap(packed: number, owner = 0, districtLevel = 0): void {
  const { AppConfig, Config } = lumo;
  const place = lumo.NetArgDecoder.mapPosition(packed);
  const { map_type, serverId, x, y } = place;
  if (!Config.District[map_type] || map_type === AppConfig.MAP_BC) return;

  if (map_type === AppConfig.MAP_CITY_E && owner && owner !== lumo.ClanInfo.ClanId) {
    // Checked before the windows close, so a link whose level has no row leaves the screen as it
    // was.
    if (!Config.ClanDistrictLevel[districtLevel]) return;
    lumo.UpManager.close(false);
    lumo.MapModel.visitOtherClanMap(owner, districtLevel, x, y);
    return notify(lumo.ToolBarCommand.ResetBtn);
  }
  if (map_type === AppConfig.MAP_TOWN && owner && !isOwn(owner)) {
    // The town already being visited needs only a move within it, not a new visit. jumpArea takes
    // y before x, while GReqDreamVisit takes x first.
    if (owner === lumo.SceneData.visitId) lumo.Utils.jumpArea(map_type, y, x, serverId, { animate: false });
    else lumo.RoleModule.GReqDreamVisit(owner, x, y);
    return;
  }
  if (!lumo.SecretaryModule.checkJumpMap(map_type)) return;
  if (map_type === AppConfig.MAP_ISLAND) lumo.IslandsModel.jumpToIslandByRid(owner, place);
  else lumo.Utils.jumpArea(map_type, y, x, serverId);
}

function offerQuizHelp([question, asker, nick, num]: string[]): void {
  // A missing value is undefined and fails isWhole, so a short link does nothing. The nick may be
  // any text and is not checked.
  if (![question, asker, num].every(isWhole) || isOwn(Number(asker))) return;
  // A question packs type, index and four last digits that are dropped here: 300120005 gives type
  // 3, and its rest 120005 / 1e4 = 12.0005 gives index 12.
  const [type, index] = [Math.floor(Number(question) / 1e8), Math.floor((Number(question) % 1e8) / 1e4)];
  notify(lumo.KnowCommand.Mian_Help, { type, index, rid: Number(asker), nick, num });
}

/** What each kind does with the numbers that follow it. A link with fewer than its entry requires does nothing. */
const LINKS: Partial<Record<MsgRule, (...numbers: number[]) => void>> = {
  [MsgRule.RoleId]: (rid) =>
    isOwn(rid) ? notify(lumo.RoleCommand.ROLE_INFO) : notify(lumo.RoleCommand.ROLE_CARDINFO, rid),
  [MsgRule.MapClk]: jumpOnMap,
  [MsgRule.ShopPurchaseClk]: () => notify(lumo.ShopCommand.SHOP_PUBLICIZE_VIEW, PURCHASE_TAB),
  [MsgRule.CarClk]: () => notify(lumo.CarCommand.CAR_OPEN),
  [MsgRule.AuctionClk]: () => notify(lumo.AuctionCommand.AUCTION_INIT),
  [MsgRule.AuctionNewClk]: () => notify(lumo.AuctionCommand.AUCTION_INIT),
  [MsgRule.OpenBriefcaseClk]: () => notify(lumo.BagCommand.OpenBriefcase),
  [MsgRule.CompanyStockClk]: () => notify(lumo.FinanceCenterCommand.FINANCE_CENTER),
  [MsgRule.LoanRepayClk]: () => notify(lumo.BankCommand.LOAN_PANEL, { index: REPAY_TAB }),
  [MsgRule.LotteryClk]: () => notify(lumo.CharityCommand.CHARITY_TICKET),
  [MsgRule.BlackMarketAssistClk]() {
    if (hasReached(lumo.Config.NavigationSystem.Open_Level, TEXT.blackMarketFrom))
      notify(lumo.BlackMarketCommand.ASSIST_VIEW);
  },
  [MsgRule.BanquetClk](id, type) {
    if (hasReached(lumo.Config.System.Party_Open_Level, TEXT.banquetFrom))
      lumo.FamousBanquetData.GReqBanquetList({ id, type });
  },

  [MsgRule.ClanId]: (clanId) => notify(lumo.ClanCommand.RoleClanInfoPanel, { clanId }),
  // The rest parameter makes the function's length 0, so the link works without a stage, which is
  // then undefined.
  [MsgRule.ClanGveClk]: (...[stage]) => notify(lumo.ClanCommand.TeamAthleticsSubView, { stage }),
  [MsgRule.LandMarkTypeClk]: (type) => notify(lumo.ClanCommand.ClanLandmarkMainView, type),
  [MsgRule.GroupBuyTypeClk]: () => notify(lumo.ClanCommand.ClanPurchaseView),
  [MsgRule.ClanDonateClk]() {
    if (lumo.SecretaryModule.checkHasClan()) notify(lumo.ClanCommand.ClanGoldDonationView);
  },
  [MsgRule.ClanBattleClk]() {
    if (lumo.ClanInfo.ClanId <= 0) object(TEXT.noClan);
    else if (!lumo.ClanMudule.IsClanBattleOpen()[0]) object(TEXT.noClanBattle);
    else notify(lumo.ClanCommand.ClanArenaView);
  },

  [MsgRule.OfficialClk](id) {
    if (!hallIsOpen() || !lumo.Config.Official[id]) return;
    openTreeOf(id);
    notify(lumo.OfficialCommand.OFFICIAL_ELECTION, { id });
  },
  // Only inTree is required, and a post left out counts as 0. Hall and tree open whether or not
  // the post is held.
  [MsgRule.OfficialImpeachClk](inTree, post = 0) {
    if (!hallIsOpen()) return;
    notify(lumo.OfficialCommand.OFFICIAL_HALL);
    openTreeOf(inTree);
    if (lumo.DataUserOfficialInfo.GetOfficial(post)) lumo.OfficialModule2.openDelatePanel(post);
    else inform(TEXT.postIsVacant);
  },

  [MsgRule.KnowAnswerClk]: () =>
    lumo.KnowledgeData.isOpen() ? lumo.KnowledgeData.GReqAnswerInfo() : object(TEXT.quizIsClosed),
  [MsgRule.KnowAnswerAwardClk]: () => lumo.KnowledgeData.GReqAnswerInfo({ index: QUIZ_REWARD_TAB }),
  [MsgRule.GVEJoinClk]: (team) => lumo.GVEModule.GReqGveApplyJoin(team),
  [MsgRule.NewServerRankClk]: () => notify(lumo.ActivityCommand.ActivityRank),
  [MsgRule.WorldBossClk]() {
    if (hasReached(lumo.Config.System.World_Boss_Open_Level, TEXT.worldBossFrom))
      notify(lumo.ActivityCommand.WorldBoss);
  },

  [MsgRule.LuckyClk]: openRoller,
  [MsgRule.LuckyGoldClk]: () => openFestival(lumo.ActivityTyps.CoinLuckyRoller),
  [MsgRule.FestivalWheelClk]: () => openFestival(lumo.ActivityTyps.FestivalRoller),
  [MsgRule.FruitRollerClk]: () => openFestival(lumo.ActivityTyps.FruitRoller),
  [MsgRule.Treasury]: () => openFestival(lumo.ActivityTyps.Treasury),
  [MsgRule.LanternAndLover]: (type) =>
    lumo.ActivityData.hasItemWheelopen() ? openFestival(type) : inform(TEXT.noWheel),
  [MsgRule.GroupBuySwitch]() {
    if (lumo.GroupBuyMudule.checkGrouponActivityIsOpen()) notify(lumo.ActivityCommand.TimeLimeiGroupBuy);
    else inform(TEXT.notRunning);
  },
  [MsgRule.TimelimitIndiana]() {
    if (lumo.TimelimitIndianaData.isOpen()) notify(lumo.ActivityCommand.TimelimitIndiana);
  },
  [MsgRule.ActivityDecodeClk]: () =>
    lumo.DecodeModule.isOpen() ? notify(lumo.ActivityCommand.DecodeView, true) : object(TEXT.gameIsClosed),
  [MsgRule.ActivityDecodeRewardClk]: () => notify(lumo.ActivityCommand.DecodeRewardTipsView),
  [MsgRule.ActivityDelimitLandClk]: () =>
    lumo.DelimitLandData.isOpen() ? notify(lumo.ActivityCommand.DelimitLandView, true) : object(TEXT.gameIsClosed),
  [MsgRule.ActivityDelimitLandRewardClk]: () => notify(lumo.ActivityCommand.DelimitLandRewardTipsView),
};

/** A link is its kind and that kind's values, with commas between. */
export function followLink(argument: string): void {
  const [kind, ...values] = argument.split(',');
  // This comes before the numbers are picked out, as the nick would end their run.
  if (Number(kind) === MsgRule.KnowHelpClk) return offerQuizHelp(values);
  // Values count up to the first that is not whole: in 5001,,7 the empty one ends the run and only
  // 5001 is left. If all are whole, end is -1 and the undefined lets slice take them all.
  const end = values.findIndex((value) => !isWhole(value));
  const numbers = values.slice(0, end < 0 ? undefined : end).map(Number);
  const follow = LINKS[Number(kind) as MsgRule];
  // length counts the parameters before the first default or rest: 2 for BanquetClk, 1 for
  // jumpOnMap, 0 for ClanGveClk. A kind without an entry gives undefined and is ignored.
  if (follow && numbers.length >= follow.length) follow(...numbers);
}
