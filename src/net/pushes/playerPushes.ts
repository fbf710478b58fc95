import { AppConfig } from '../../core/platform/AppConfig.ts';
import { ConfigProto } from '../ConfigProto.ts';
import { game } from '../game.ts';
import { ignore, notify, type PushHandlers } from './handlers.ts';

/** Account, role, staff, land, shops, items, mail and money. */
export const playerPushes: PushHandlers = {
  [ConfigProto.GResLoginForbid]: ({ forbidReason }) => game.PushNotify.showDisconnect(forbidReason ?? ''),
  [ConfigProto.GResLoginReturnInfo]: ({ open_id, nick }) => {
    Object.assign(AppConfig, { OPEN_ID: open_id ?? '', SDK_NICK: nick ?? '' });
  },
  [ConfigProto.GResForcedOffline]: () => game.PushNotify.showDisconnect(game.Language.getLanguage(730010)),
  [ConfigProto.GResDuplicateLogin]: () => game.PushNotify.showDisconnect(game.Language.getLanguage(11019)),

  [ConfigProto.PRO_RES_MONEYINFO]: ({ error, gold, cash, silver, binding_gold }) => {
    if (error) return;
    Object.assign(game.RoleData, { Gold: gold, Cash: cash, Silver: silver, BindingGold: binding_gold });
    if (!game.PushNotify.IsStopPlayCoin) notify(game.MenuCommand.UPDATEINFO);
  },
  [ConfigProto.GResPersonalCash]: (message) => game.RoleModule.GResPersonalCash(message),
  [ConfigProto.GResRoleVentureFund]: ({ cash, cash_tmp, fund_max }) => {
    const now = game.Utils.getServerTime();
    Object.assign(game.ActivityData, {
      VentureFundNowReceiveCash: cash,
      VentureFundCash: cash_tmp,
      VentureFundCashMax: fund_max,
      VentureTime: now,
      VentureLastTime: now,
    });
    game.TimerQueue.addVentureFundRefresh();
  },
  [ConfigProto.GResEmptySpecialEffects]: () => {
    game.RoleData.special_effects = 0;
  },
  [ConfigProto.GResSdkPlayTime]: ({ pop_type, msg }) => {
    if (pop_type === 1) game.NativeHelper.onRealNameVerification();
    else if (pop_type === 2) game.MessageTip.AddMessageInfo(msg ?? '');
    else if (pop_type === 3) game.UpManager.popView(new game.RealNameVerTipsView(), game.Language.getLanguage(130));
  },

  [ConfigProto.GResStaffPoachDelete]: ({ staff_id }) => game.StaffData.removeFromStaffList(staff_id),
  [ConfigProto.GResAddStaff]: ({ staff }) => game.StaffData.addStaffToList(staff[0]),
  [ConfigProto.GResAccumulateHuntingCount]: (message) => game.ShopData.setHuntingCounts(message),
  [ConfigProto.GResNotEnoughMaintainCosts]: () => game.StaffData.declineStaffLoyal(),
  [ConfigProto.GResStarStaffList]: (message) => game.StaffModule.GResStaffByUserItem(message),

  [ConfigProto.PRO_RES_LandRefresh]: (message) => game.SceneData.MapBlockRefreshRes(message),
  [ConfigProto.GResDreamVisitReward]: (message) => game.RoleModule.GResDreamVisitReward(message, false),
  [ConfigProto.GResDreamVisitNotice]: (message) => game.RoleModule.hasNewVisitor(message),
  [ConfigProto.GResLandReset]: (message) => {
    game.SceneData.RefreshBlockReset(message);
    game.ShopData.removeShop(message.lands);
    notify(game.BuildingCommand.BUILDING_LIST_REFRESH);
    notify(game.ShopCommand.refresh_shop_removed, message);
  },

  [ConfigProto.GResClanDonation]: (message) => game.ClanMudule.GResClanDonation(message),
  [ConfigProto.GResClanSendMessage]: (message) => game.ClanMudule.GResClanSendMessageData(message),

  // The shop list has no name of its own as a push.
  1208006: (message) => game.ShopModule.ShopListRefreshResp(message),
  [ConfigProto.PRO_RES_ResShopSales]: (message) => game.ShopData.ShopSalesListResp(message),
  [ConfigProto.GResShopUpdate]: (message) => game.ShopModule.ShopUpdateResp(message),

  [ConfigProto.GResSimpleBlackList]: (message) => game.SocialFriendsModule.GResSimpleBlackList(message),
  [ConfigProto.GResAuctionResult]: (message) => {
    game.AuctionData.AuctionResultResp(message);
    game.AuctionData.auction_type = 0;
    notify(game.AuctionCommand.AUCTION_LIST_REFRESH);
  },
  [ConfigProto.GResNewAuctionNotice]: (message) => {
    const { AuctionData, AuctionCommand } = game;
    AuctionData.auction_type = 0;
    AuctionData.winer = message.bidder;
    notify(AuctionCommand.LUXURY_AUCTION_ROUND_END, message);
    notify(AuctionCommand.AUCTION_LIST_REFRESH);
    const won = message.bidder?.rid === Number(game.RoleData.RoleID);
    if (!won && AuctionData.show_luxury_fail) game.MessageTip.AddMessageInfo2Tag(740877);
    AuctionData.show_luxury_fail = false;
  },
  [ConfigProto.PRO_RES_MSGLIST]: (message) => game.SecretaryModule.ResMsgListResp(message),
  [ConfigProto.GResOfficialUpdate]: (message) => game.OfficialModule.GResOfficialUpdate(message),
  [ConfigProto.GResOfficialClose]: (message) => {
    if (message.rid === Number(game.RoleData.RoleID)) game.OfficialModule2.pushCloseTime(message);
  },
  [ConfigProto.GResShutUpEndTime]: (message) => game.ChatModel.GResForbidTime(message),
  [ConfigProto.GResTradeHarbourList]: (message) => {
    game.TradeData.refreshPortList(message);
    notify(game.TradeCommand.REFRESH_TRADE_PORT_DELIVERY);
  },

  [ConfigProto.PRO_RES_ResGroupChat]: (message) => game.ChatModel.GroupChatResp(message),
  [ConfigProto.PRO_RES_PrivateChat]: (message) => game.ChatModel.PrivateChatResp(message),
  [ConfigProto.PRO_RES_NOTICE]: (message) => {
    game.ChatModel.NoticeResp(message);
    if (message.notice_id !== FRUIT_MACHINE_NOTICE) return;
    game.FruitRollerData.isShowNotice = game.FruitRollerData.checkShowNotice();
    game.ActivityData.getActivityDetailedInfo([game.ActivityTyps.FruitRoller]);
  },
  [ConfigProto.GResBulletinRoll]: (message) => game.ChatModel.BulletinRoll(message),
  [ConfigProto.GResCloseBulletinRoll]: (message) => game.ChatModel.CloseBulletinRoll(message),
  [ConfigProto.PRO_RES_ResPushingListen]: (message) => game.OnlineMessageModule.GResPushingListenData(message),

  [ConfigProto.GResLuckyShoppingList]: (message) => game.ActivityData.GResLuckyShoppingList(message, false),
  [ConfigProto.GResAddItems]: ({ list }) => game.PushNotify.receiveItems(list),
  [ConfigProto.GResSubItems]: ({ list }) => game.BagData.RemoveListProp(list),
  [ConfigProto.GResAddRandomItemList]: ({ list }) => {
    if (list.length === 0) return;
    game.UpManager.history();
    notify(game.BagCommand.ShowRandomItemList, list);
  },
  [ConfigProto.PRO_RES_RECHANGE]: ({ index, add_vip, first_recharge_gifted, total_recharge }) => {
    const { RoleData, ActivityData } = game;
    const detail = RoleData.RoleDetail;
    const hasCode = Number(game.GameConfig.selectOne('BuyGold', { Idx: index })?.CodeProcess) > 0;
    if (detail && hasCode) detail.read_vip_code = 1;
    RoleData.updataVIPInfo(add_vip);
    RoleData.FirstRechargeGifted = first_recharge_gifted;
    if (detail) detail.accumulate_recharge_cash = total_recharge;
    game.MallData.GReqRechargeList();
    ActivityData.reqAccumulateGiftedList();
    game.MenuBtnData.RefreshBtn('FirstBtn');
    ActivityData.updateRenewGiftRechargeCash(index);
    game.GoldDoubleData.reqAdditionData();
    if (game.LimitTimeGiftData.isOpenLimitTimeGift()) {
      ActivityData.getActivityDetailedInfo([game.ActivityTyps.LimitTimeGift]);
    }
  },
  [ConfigProto.GResPrivilegeCardList]: (message) => game.ActivityData.GetPrivilegeCardInfo(message),
  [ConfigProto.GResRenevalBagInfos]: ignore,
  [ConfigProto.GResPreferentialGiftInfos]: (message) => game.PreferentialGiftData.GReqPreferentialGiftInfos(message),
  [ConfigProto.GResConsortiumKickOut]: () => game.ConsortiumData.clear(),
  [ConfigProto.GResPurchaseDifferentListen]: (message) => game.PurchaseData.updatePurchaseDiff(message),
  [ConfigProto.GResPurchaseRestrictListen]: (message) => game.PurchaseData.updatePurchaseLimit(message),
  [ConfigProto.GResReceiveCarList]: (message) => game.RoleModule.addCarList(message, true),

  [ConfigProto.GResShopRobFightSuccess]: (message) => game.RobbedModule.RobbedBuildingSuccessResp(message),
  [ConfigProto.GResShopRobFightBackSuccess]: (message) => game.RobbedModule.DefandBuildingSuccessResp(message),
  [ConfigProto.GResShopRobGiveUp]: (message) =>
    game.RobbedModule.RobbedGiveUpResp(Object.assign(message, { remove: true })),
  [ConfigProto.GResShopRobRemove]: (message) => game.RobbedModule.RobRemoveBuildingResp(message),
  [ConfigProto.GResShopRobbedRemove]: (message) => game.RobbedModule.DefandRemoveBuildingResp(message),
  [ConfigProto.GResExpectedIncome]: ({ expected_income_info }) => {
    game.ShopData.ExpIncome = expected_income_info?.expected_income ?? 0;
    notify(game.MenuCommand.UPDATEINFO);
    notify(game.CompanyCommand.refresh_CompanyInfoPanel);
    notify(game.ToolBarCommand.UpdateToolBarTaskInfo);
  },
  [ConfigProto.GResExpectedIncome3]: (message) => game.EffectsNotify.getInstance().GResEICommonInfo1(message),

  [ConfigProto.GResRedPointInfo]: (message) => game.RedPoint.GResRedPointInfo(message),
  [ConfigProto.GResAssistantBuy]: (message) => game.SecretaryModule.GResAssistantBuy(message),
  [ConfigProto.GResTitle]: (message) => game.RoleModule.getRoleTitleList(message),
};

/** The broadcast that the fruit machine has paid out. */
const FRUIT_MACHINE_NOTICE = 58015;
