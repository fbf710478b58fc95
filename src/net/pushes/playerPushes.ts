import { AppConfig } from '../../core/platform/AppConfig.ts';
import { ConfigProto } from '../ConfigProto.ts';
import { neighbours } from '../../neighbours.ts';
import { ignore, notify, type PushHandlers } from './handlers.ts';

/** Account, role, staff, land, shops, items, mail and money. */
export const playerPushes: PushHandlers = {
  [ConfigProto.GResLoginForbid]: ({ forbidReason }) => neighbours.PushNotify.showDisconnect(forbidReason ?? ''),
  [ConfigProto.GResLoginReturnInfo]: ({ open_id, nick }) => {
    Object.assign(AppConfig, { OPEN_ID: open_id ?? '', SDK_NICK: nick ?? '' });
  },
  [ConfigProto.GResForcedOffline]: () => neighbours.PushNotify.showDisconnect(neighbours.Language.getLanguage(730010)),
  [ConfigProto.GResDuplicateLogin]: () => neighbours.PushNotify.showDisconnect(neighbours.Language.getLanguage(11019)),

  [ConfigProto.PRO_RES_MONEYINFO]: ({ error, gold, cash, silver, binding_gold }) => {
    if (error) return;
    Object.assign(neighbours.RoleData, { Gold: gold, Cash: cash, Silver: silver, BindingGold: binding_gold });
    if (!neighbours.PushNotify.IsStopPlayCoin) notify(neighbours.MenuCommand.UPDATEINFO);
  },
  [ConfigProto.GResPersonalCash]: (message) => neighbours.RoleModule.GResPersonalCash(message),
  [ConfigProto.GResRoleVentureFund]: ({ cash, cash_tmp, fund_max }) => {
    const now = neighbours.Utils.getServerTime();
    Object.assign(neighbours.ActivityData, {
      VentureFundNowReceiveCash: cash,
      VentureFundCash: cash_tmp,
      VentureFundCashMax: fund_max,
      VentureTime: now,
      VentureLastTime: now,
    });
    neighbours.TimerQueue.addVentureFundRefresh();
  },
  [ConfigProto.GResEmptySpecialEffects]: () => {
    neighbours.RoleData.special_effects = 0;
  },
  [ConfigProto.GResSdkPlayTime]: ({ pop_type, msg }) => {
    if (pop_type === 1) neighbours.NativeHelper.onRealNameVerification();
    else if (pop_type === 2) neighbours.MessageTip.AddMessageInfo(msg ?? '');
    else if (pop_type === 3)
      neighbours.UpManager.popView(new neighbours.RealNameVerTipsView(), neighbours.Language.getLanguage(130));
  },

  [ConfigProto.GResStaffPoachDelete]: ({ staff_id }) => neighbours.StaffData.removeFromStaffList(staff_id),
  [ConfigProto.GResAddStaff]: ({ staff }) => neighbours.StaffData.addStaffToList(staff[0]),
  [ConfigProto.GResAccumulateHuntingCount]: (message) => neighbours.ShopData.setHuntingCounts(message),
  [ConfigProto.GResNotEnoughMaintainCosts]: () => neighbours.StaffData.declineStaffLoyal(),
  [ConfigProto.GResStarStaffList]: (message) => neighbours.StaffModule.GResStaffByUserItem(message),

  [ConfigProto.PRO_RES_LandRefresh]: (message) => neighbours.SceneData.MapBlockRefreshRes(message),
  [ConfigProto.GResDreamVisitReward]: (message) => neighbours.RoleModule.GResDreamVisitReward(message, false),
  [ConfigProto.GResDreamVisitNotice]: (message) => neighbours.RoleModule.hasNewVisitor(message),
  [ConfigProto.GResLandReset]: (message) => {
    neighbours.SceneData.RefreshBlockReset(message);
    neighbours.ShopData.removeShop(message.lands);
    notify(neighbours.BuildingCommand.BUILDING_LIST_REFRESH);
    notify(neighbours.ShopCommand.refresh_shop_removed, message);
  },

  [ConfigProto.GResClanDonation]: (message) => neighbours.ClanMudule.GResClanDonation(message),
  [ConfigProto.GResClanSendMessage]: (message) => neighbours.ClanMudule.GResClanSendMessageData(message),

  // The shop list has no name of its own as a push.
  1208006: (message) => neighbours.ShopModule.ShopListRefreshResp(message),
  [ConfigProto.PRO_RES_ResShopSales]: (message) => neighbours.ShopData.ShopSalesListResp(message),
  [ConfigProto.GResShopUpdate]: (message) => neighbours.ShopModule.ShopUpdateResp(message),

  [ConfigProto.GResSimpleBlackList]: (message) => neighbours.SocialFriendsModule.GResSimpleBlackList(message),
  [ConfigProto.GResAuctionResult]: (message) => {
    neighbours.AuctionData.AuctionResultResp(message);
    neighbours.AuctionData.auction_type = 0;
    notify(neighbours.AuctionCommand.AUCTION_LIST_REFRESH);
  },
  [ConfigProto.GResNewAuctionNotice]: (message) => {
    const { AuctionData, AuctionCommand } = neighbours;
    AuctionData.auction_type = 0;
    AuctionData.winer = message.bidder;
    notify(AuctionCommand.LUXURY_AUCTION_ROUND_END, message);
    notify(AuctionCommand.AUCTION_LIST_REFRESH);
    const won = message.bidder?.rid === Number(neighbours.RoleData.RoleID);
    if (!won && AuctionData.show_luxury_fail) neighbours.MessageTip.AddMessageInfo2Tag(740877);
    AuctionData.show_luxury_fail = false;
  },
  [ConfigProto.PRO_RES_MSGLIST]: (message) => neighbours.SecretaryModule.ResMsgListResp(message),
  [ConfigProto.GResOfficialUpdate]: (message) => neighbours.OfficialModule.GResOfficialUpdate(message),
  [ConfigProto.GResOfficialClose]: (message) => {
    if (message.rid === Number(neighbours.RoleData.RoleID)) neighbours.OfficialModule2.pushCloseTime(message);
  },
  [ConfigProto.GResShutUpEndTime]: (message) => neighbours.ChatModel.GResForbidTime(message),
  [ConfigProto.GResTradeHarbourList]: (message) => {
    neighbours.TradeData.refreshPortList(message);
    notify(neighbours.TradeCommand.REFRESH_TRADE_PORT_DELIVERY);
  },

  [ConfigProto.PRO_RES_ResGroupChat]: (message) => neighbours.ChatModel.GroupChatResp(message),
  [ConfigProto.PRO_RES_PrivateChat]: (message) => neighbours.ChatModel.PrivateChatResp(message),
  [ConfigProto.PRO_RES_NOTICE]: (message) => {
    neighbours.ChatModel.NoticeResp(message);
    if (message.notice_id !== FRUIT_MACHINE_NOTICE) return;
    neighbours.FruitRollerData.isShowNotice = neighbours.FruitRollerData.checkShowNotice();
    neighbours.ActivityData.getActivityDetailedInfo([neighbours.ActivityTyps.FruitRoller]);
  },
  [ConfigProto.GResBulletinRoll]: (message) => neighbours.ChatModel.BulletinRoll(message),
  [ConfigProto.GResCloseBulletinRoll]: (message) => neighbours.ChatModel.CloseBulletinRoll(message),
  [ConfigProto.PRO_RES_ResPushingListen]: (message) => neighbours.OnlineMessageModule.GResPushingListenData(message),

  [ConfigProto.GResLuckyShoppingList]: (message) => neighbours.ActivityData.GResLuckyShoppingList(message, false),
  [ConfigProto.GResAddItems]: ({ list }) => neighbours.PushNotify.receiveItems(list),
  [ConfigProto.GResSubItems]: ({ list }) => neighbours.BagData.RemoveListProp(list),
  [ConfigProto.GResAddRandomItemList]: ({ list }) => {
    if (list.length === 0) return;
    neighbours.UpManager.history();
    notify(neighbours.BagCommand.ShowRandomItemList, list);
  },
  [ConfigProto.PRO_RES_RECHANGE]: ({ index, add_vip, first_recharge_gifted, total_recharge }) => {
    const { RoleData, ActivityData } = neighbours;
    const detail = RoleData.RoleDetail;
    const hasCode = Number(neighbours.GameConfig.selectOne('BuyGold', { Idx: index })?.CodeProcess) > 0;
    if (detail && hasCode) detail.read_vip_code = 1;
    RoleData.updataVIPInfo(add_vip);
    RoleData.FirstRechargeGifted = first_recharge_gifted;
    if (detail) detail.accumulate_recharge_cash = total_recharge;
    neighbours.MallData.GReqRechargeList();
    ActivityData.reqAccumulateGiftedList();
    neighbours.MenuBtnData.RefreshBtn('FirstBtn');
    ActivityData.updateRenewGiftRechargeCash(index);
    neighbours.GoldDoubleData.reqAdditionData();
    if (neighbours.LimitTimeGiftData.isOpenLimitTimeGift()) {
      ActivityData.getActivityDetailedInfo([neighbours.ActivityTyps.LimitTimeGift]);
    }
  },
  [ConfigProto.GResPrivilegeCardList]: (message) => neighbours.ActivityData.GetPrivilegeCardInfo(message),
  [ConfigProto.GResRenevalBagInfos]: ignore,
  [ConfigProto.GResPreferentialGiftInfos]: (message) =>
    neighbours.PreferentialGiftData.GReqPreferentialGiftInfos(message),
  [ConfigProto.GResConsortiumKickOut]: () => neighbours.ConsortiumData.clear(),
  [ConfigProto.GResPurchaseDifferentListen]: (message) => neighbours.PurchaseData.updatePurchaseDiff(message),
  [ConfigProto.GResPurchaseRestrictListen]: (message) => neighbours.PurchaseData.updatePurchaseLimit(message),
  [ConfigProto.GResReceiveCarList]: (message) => neighbours.RoleModule.addCarList(message, true),

  [ConfigProto.GResShopRobFightSuccess]: (message) => neighbours.RobbedModule.RobbedBuildingSuccessResp(message),
  [ConfigProto.GResShopRobFightBackSuccess]: (message) => neighbours.RobbedModule.DefandBuildingSuccessResp(message),
  [ConfigProto.GResShopRobGiveUp]: (message) =>
    neighbours.RobbedModule.RobbedGiveUpResp(Object.assign(message, { remove: true })),
  [ConfigProto.GResShopRobRemove]: (message) => neighbours.RobbedModule.RobRemoveBuildingResp(message),
  [ConfigProto.GResShopRobbedRemove]: (message) => neighbours.RobbedModule.DefandRemoveBuildingResp(message),
  [ConfigProto.GResExpectedIncome]: ({ expected_income_info }) => {
    neighbours.ShopData.ExpIncome = expected_income_info?.expected_income ?? 0;
    notify(neighbours.MenuCommand.UPDATEINFO);
    notify(neighbours.CompanyCommand.refresh_CompanyInfoPanel);
    notify(neighbours.ToolBarCommand.UpdateToolBarTaskInfo);
  },
  [ConfigProto.GResExpectedIncome3]: (message) => neighbours.EffectsNotify.getInstance().GResEICommonInfo1(message),

  [ConfigProto.GResRedPointInfo]: (message) => neighbours.RedPoint.GResRedPointInfo(message),
  [ConfigProto.GResAssistantBuy]: (message) => neighbours.SecretaryModule.GResAssistantBuy(message),
  [ConfigProto.GResTitle]: (message) => neighbours.RoleModule.getRoleTitleList(message),
};

/** The broadcast that the fruit machine has paid out. */
const FRUIT_MACHINE_NOTICE = 58015;
