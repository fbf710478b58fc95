import { AppConfig } from '../../core/platform/AppConfig.ts';
import { notify, text } from '../../core/words.ts';
import { ConfigProto } from '../ConfigProto.ts';
import { early, lumo } from '../../lumo.ts';
import { ignore, type PushHandlers } from './handlers.ts';

/** Account, role, staff, land, shops, items, mail and money. */
export const playerPushes: PushHandlers = {
  [ConfigProto.GResLoginForbid]: ({ forbidReason }) => lumo.PushNotify.endLogin(forbidReason || text(730010)),
  [ConfigProto.GResLoginReturnInfo]: ({ open_id, nick }) => {
    Object.assign(AppConfig, { OPEN_ID: open_id ?? '', SDK_NICK: nick ?? '' });
  },
  [ConfigProto.GResForcedOffline]: () => lumo.PushNotify.showDisconnect(text(730010)),
  [ConfigProto.GResDuplicateLogin]: () => lumo.PushNotify.showDisconnect(text(11019)),

  [ConfigProto.PRO_RES_MONEYINFO]: ({ error, gold, cash, silver, binding_gold }) => {
    if (error) return;
    Object.assign(lumo.RoleData, { Gold: gold, Cash: cash, Silver: silver, BindingGold: binding_gold });
    if (!lumo.PushNotify.IsStopPlayCoin) notify(lumo.MenuCommand.UPDATEINFO);
  },
  [ConfigProto.GResPersonalCash]: (message) => lumo.RoleModule.GResPersonalCash(message),
  [ConfigProto.GResRoleVentureFund]: (message) => {
    lumo.VentureFundData.takeRecord(message);
    lumo.VentureFundData.VentureLastTime = lumo.Utils.getServerTime();
    lumo.TimerQueue.addVentureFundRefresh();
  },
  [ConfigProto.GResEmptySpecialEffects]: () => {
    lumo.RoleData.special_effects = 0;
  },
  [ConfigProto.GResSdkPlayTime]: ({ pop_type, msg }) => {
    if (pop_type === 1) lumo.NativeHelper.onRealNameVerification();
    else if (pop_type === 2) lumo.MessageTip.AddMessageInfo(msg ?? '');
    else if (pop_type === 3) lumo.UpManager.popView(new lumo.RealNameVerTipsView(), text(130));
  },

  [ConfigProto.GResStaffPoachDelete]: ({ staff_id }) => lumo.StaffData.removeFromStaffList(staff_id),
  [ConfigProto.GResAddStaff]: ({ staff }) => staff.forEach((one) => lumo.StaffData.addStaffToList(one)),
  [ConfigProto.GResAccumulateHuntingCount]: (message) => lumo.ShopData.setHuntingCounts(message),
  [ConfigProto.GResNotEnoughMaintainCosts]: () => lumo.StaffData.declineStaffLoyal(),
  [ConfigProto.GResStarStaffList]: (message) => lumo.StaffModule.GResStaffByUserItem(message),

  [ConfigProto.PRO_RES_LandRefresh]: (message) => lumo.SceneData.MapBlockRefreshRes(message),
  [ConfigProto.GResDreamVisitReward]: (message) => lumo.RoleModule.GResDreamVisitReward(message, false),
  [ConfigProto.GResDreamVisitNotice]: (message) => lumo.RoleModule.hasNewVisitor(message),
  [ConfigProto.GResLandReset]: (message) => {
    lumo.SceneData.RefreshBlockReset(message);
    lumo.ShopData.removeShop(message.lands);
    notify(lumo.BuildingCommand.BUILDING_LIST_REFRESH);
    notify(lumo.ShopCommand.refresh_shop_removed, message);
  },

  [ConfigProto.GResClanDonation]: (message) => lumo.ClanMudule.GResClanDonation(message),
  [ConfigProto.GResClanSendMessage]: (message) => lumo.ClanMudule.GResClanSendMessageData(message),

  // The shop list has no name of its own as a push.
  1208006: (message) => lumo.ShopModule.ShopListRefreshResp(message),
  [ConfigProto.PRO_RES_ResShopSales]: (message) => lumo.ShopData.ShopSalesListResp(message),
  [ConfigProto.GResShopUpdate]: (message) => lumo.ShopModule.ShopUpdateResp(message),

  [ConfigProto.GResSimpleBlackList]: (message) => lumo.SocialFriendsModule.GResSimpleBlackList(message),
  [ConfigProto.GResAuctionResult]: (message) => {
    lumo.AuctionData.AuctionResultResp(message);
    lumo.AuctionData.auction_type = 0;
    notify(lumo.AuctionCommand.AUCTION_LIST_REFRESH);
  },
  [ConfigProto.GResNewAuctionNotice]: (message) => {
    const { AuctionData, AuctionCommand } = lumo;
    AuctionData.auction_type = 0;
    AuctionData.winer = message.bidder;
    notify(AuctionCommand.LUXURY_AUCTION_ROUND_END, message);
    notify(AuctionCommand.AUCTION_LIST_REFRESH);
    const won = message.bidder?.rid === Number(lumo.RoleData.RoleID);
    if (!won && AuctionData.show_luxury_fail) lumo.MessageTip.AddMessageInfo2Tag(740877);
    AuctionData.show_luxury_fail = false;
  },
  [ConfigProto.PRO_RES_MSGLIST]: (message) => {
    lumo.SecretaryModule.ResMsgListResp(message);
    const hasBought = message.list.some(({ type }) => type === lumo.SecretaryType.RSecretaryStock);
    // That used up the quota, of which the tool bar tells.
    if (hasBought) lumo.StockModule.ReqStockList().for({}, () => notify(lumo.ToolBarCommand.UPDATE_RED_POINT_UI));
  },
  [ConfigProto.GResOfficialUpdate]: (message) => lumo.OfficialModule.GResOfficialUpdate(message),
  [ConfigProto.GResOfficialClose]: (message) => {
    if (message.rid === Number(lumo.RoleData.RoleID)) lumo.OfficialModule2.pushCloseTime(message);
  },
  [ConfigProto.GResShutUpEndTime]: (message) => lumo.ChatModel.GResForbidTime(message),
  [ConfigProto.GResTradeHarbourList]: (message) => {
    lumo.TradeData.refreshPortList(message);
    notify(lumo.TradeCommand.REFRESH_TRADE_PORT_DELIVERY);
  },

  [ConfigProto.PRO_RES_ResGroupChat]: (message) => lumo.ChatModel.GroupChatResp(message),
  [ConfigProto.PRO_RES_PrivateChat]: (message) => lumo.ChatModel.PrivateChatResp(message),
  [ConfigProto.PRO_RES_NOTICE]: (message) => {
    lumo.ChatModel.NoticeResp(message);
    if (message.notice_id !== FRUIT_MACHINE_NOTICE) return;
    if (lumo.FruitRollerData.checkShowNotice(message)) lumo.FruitRollerData.isShowNotice = true;
    lumo.ActivityData.getActivityDetailedInfo([lumo.ActivityTyps.FruitRoller]);
  },
  [ConfigProto.GResBulletinRoll]: (message) => lumo.ChatModel.BulletinRoll(message),
  [ConfigProto.GResCloseBulletinRoll]: (message) => lumo.ChatModel.CloseBulletinRoll(message),
  [ConfigProto.PRO_RES_ResPushingListen]: (message) => lumo.OnlineMessageModule.GResPushingListenData(message),

  [ConfigProto.GResLuckyShoppingList]: (message) => lumo.LuckyShopData.GResLuckyShoppingList(message, false),
  [ConfigProto.GResAddItems]: ({ list }) => lumo.PushNotify.receiveItems(list),
  [ConfigProto.GResSubItems]: ({ list }) => lumo.BagData.RemoveListProp(list),
  [ConfigProto.GResAddRandomItemList]: ({ list }) => {
    if (list.length === 0) return;
    // They take the place of the item's window. Where that has closed at its answer, whatever lies below stays.
    const panel = lumo.UpManager.CurrentPanel;
    const views = [early.ItemUsePanel, early.CompanyLevelGift, early.ShowRandomItemList];
    if (views.some((View) => View && panel instanceof View)) lumo.UpManager.history();
    notify(lumo.BagCommand.ShowRandomItemList, list);
  },
  [ConfigProto.PRO_RES_RECHANGE]: ({ index, add_vip, first_recharge_gifted, total_recharge }) => {
    // The answer to a direct purchase has the same number, and may tell nothing of what was booked.
    if (!first_recharge_gifted) return;
    const { ActivityData, RechargeGiftData, RoleData } = lumo;
    const detail = RoleData.RoleDetail;
    const hasCode = Number(lumo.GameConfig.selectOne('BuyGold', { Idx: index })?.CodeProcess) > 0;
    if (detail && hasCode) detail.read_vip_code = 1;
    RoleData.FirstRechargeGifted = first_recharge_gifted;
    if (detail) detail.accumulate_recharge_cash = total_recharge;
    lumo.MallData.GReqRechargeList();
    lumo.ConfigBuyGift.requestGifList();
    if (lumo.ActivityRechargeData.isOpen()) lumo.ActivityRechargeData.GReqRenevalBagInfos();
    RechargeGiftData.reqAccumulateGiftedList();
    lumo.MenuBtnData.RefreshBtn('FirstBtn');
    RechargeGiftData.updateRenewGiftRechargeCash(index);
    // Tells the open offers too, so it comes after what they show.
    RoleData.updataVIPInfo(add_vip);
    lumo.GoldDoubleData.reqAdditionData();
    lumo.ActivityComData.reqRechargeEvents();
    if (lumo.LimitTimeGiftData.isOpenLimitTimeGift()) {
      ActivityData.getActivityDetailedInfo([lumo.ActivityTyps.LimitTimeGift]);
    }
  },
  [ConfigProto.GResPrivilegeCardList]: (message) => lumo.PrivilegeCardData.GetPrivilegeCardInfo(message),
  [ConfigProto.GResRenevalBagInfos]: ignore,
  [ConfigProto.GResPreferentialGiftInfos]: (message) => lumo.PreferentialGiftData.GReqPreferentialGiftInfos(message),
  [ConfigProto.GResConsortiumKickOut]: () => lumo.ConsortiumData.clear(),
  [ConfigProto.GResPurchaseDifferentListen]: (message) => lumo.PurchaseData.updatePurchaseDiff(message),
  [ConfigProto.GResPurchaseRestrictListen]: (message) => lumo.PurchaseData.updatePurchaseLimit(message),
  [ConfigProto.GResReceiveCarList]: (message) => lumo.RoleModule.addCarList(message, true),

  [ConfigProto.GResShopRobFightSuccess]: (message) => lumo.RobbedModule.RobbedBuildingSuccessResp(message),
  [ConfigProto.GResShopRobFightBackSuccess]: (message) => lumo.RobbedModule.DefandBuildingSuccessResp(message),
  [ConfigProto.GResShopRobGiveUp]: (message) =>
    lumo.RobbedModule.RobbedGiveUpResp(Object.assign(message, { remove: true })),
  [ConfigProto.GResShopRobRemove]: (message) => lumo.RobbedModule.RobRemoveBuildingResp(message),
  [ConfigProto.GResShopRobbedRemove]: (message) => lumo.RobbedModule.DefandRemoveBuildingResp(message),
  [ConfigProto.GResExpectedIncome]: ({ expected_income_info }) => {
    lumo.ShopData.ExpIncome = expected_income_info?.expected_income ?? 0;
    notify(lumo.MenuCommand.UPDATEINFO);
    notify(lumo.CompanyCommand.refresh_CompanyInfoPanel);
    notify(lumo.ToolBarCommand.UpdateToolBarTaskInfo);
  },
  [ConfigProto.GResExpectedIncome3]: (message) => lumo.EffectsNotify.getInstance().GResEICommonInfo1(message),

  [ConfigProto.GResRedPointInfo]: (message) => lumo.RedPoint.GResRedPointInfo(message),
  [ConfigProto.GResAssistantBuy]: (message) => lumo.SecretaryModule.GResAssistantBuy(message),
  [ConfigProto.GResTitle]: (message) => lumo.RoleModule.getRoleTitleList(message),
};

/** The broadcast that the fruit machine has paid out. */
const FRUIT_MACHINE_NOTICE = 58015;
