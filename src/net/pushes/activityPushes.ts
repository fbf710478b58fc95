import { clock } from '../../engine/time/Clock.ts';
import { ConfigProto } from '../ConfigProto.ts';
import { neighbours } from '../../neighbours.ts';
import { ignore, notify, type PushHandlers } from './handlers.ts';

/** The festival hub keeps the latest message of each activity. */
function store(type: number, message: object): void {
  neighbours.LanternAndLoverData.othersData[type] = message;
}

/** The details come back as a push of their own. */
function askDetails(type: number): void {
  neighbours.ActivityData.getActivityDetailedInfo([type]);
}

/** Milliseconds before the god of wealth appears. */
const GOD_OF_WEALTH_DELAY = 2000;

/** The timed activities. */
export const activityPushes: PushHandlers = {
  [ConfigProto.GResActivityConfig]: ignore,
  [ConfigProto.GResWheelActivityConfig]: (message) => neighbours.ActivityData.loadRollingActList(message),
  [ConfigProto.GResFestivalActivityConfig]: ({ festival_activity: festival }) => {
    if (!festival || festival.type !== neighbours.ActivityTyps.Christmas) return;
    const { start_date, end_date, switch_state } = festival;
    const now = neighbours.Utils.getServerTime();
    neighbours.ChristmasData.isOpen = switch_state === 1 && start_date <= now && now <= end_date;
    neighbours.ChristmasData.startTime = start_date;
    neighbours.ChristmasData.endTime = end_date;
    neighbours.ChristmasData.getHasExchangeTimes();
  },
  [ConfigProto.GResAccumulateRecharge]: (message) => {
    neighbours.ActivityData.setAccRechargeData(message);
    neighbours.LanternAndLoverData.festivalData[neighbours.ActivityTyps.AccumulateRecharge] = message;
  },
  [ConfigProto.GResSingleRechargeActivity]: (message) => neighbours.SingleRechargeData.getSingleRechargeData(message),
  [ConfigProto.GResAccumulateSpendGold]: (message) => neighbours.ActivityData.setSpendGoldData(message),
  [ConfigProto.GResNewServerRechargePosition]: (message) => neighbours.ActivityData.updateNSSingleRecharge(message),
  [ConfigProto.GResCompanyGiftActivity]: (message) => {
    const type = neighbours.ActivityTyps.CompanyGift;
    store(type, Object.assign(message, { type }));
    notify(neighbours.ActivityCommand.Recharge3_Refresh);
  },
  [ConfigProto.GResEveryRecharge]: (message) => {
    const type = neighbours.ActivityTyps.EveryRecharge;
    store(type, Object.assign(message, { type }));
    notify(neighbours.ActivityCommand.Recharge2_Refresh);
  },
  [ConfigProto.GResLimitBuyShop]: (message) => {
    neighbours.MallData.limitTimeData = Object.assign(message, { end_date: message.end_time });
  },
  [ConfigProto.GResTotalActivity]: (message) => neighbours.ActivityComData.saveActivityComData(message),
  [ConfigProto.GResNewSerialRecharge]: (message) => {
    store(neighbours.ActivityTyps.NewSerialRecharge, message);
    notify(neighbours.ActivityCommand.Recharge6_Refresh);
  },
  [ConfigProto.GResOnlineGift]: (message) => neighbours.OnlineAwardData.saveData(message),
  [ConfigProto.GResStaffUpgradeActivity]: (message) => {
    store(neighbours.ActivityTyps.StaffUpgrade, message);
    notify(neighbours.ActivityCommand.Recharge7_Refresh);
  },
  [ConfigProto.GResExchangeItemActivity]: (message) => neighbours.ExchangeMarketData.getData(message),
  [ConfigProto.GResSpendWheelInfo]: (message) => store(neighbours.ActivityTyps.CoinLuckyRoller, message),
  [ConfigProto.GResSuperMemberInfo]: (message) => neighbours.LanternAndLoverData.getSuperVipData(message),
  [ConfigProto.GResTreasureInfo]: (message) => {
    store(neighbours.ActivityTyps.Treasury, message);
    notify(neighbours.ActivityCommand.onrefreshTreasuryData);
  },
  [ConfigProto.GResGrouponActivityInfo]: (message) => {
    neighbours.GroupBuyMudule.GroupBuyData = message;
    notify(neighbours.ActivityCommand.onrefreshGroupBuyPanel);
  },
  [ConfigProto.GResSuperFoundation]: (message) => {
    neighbours.SuperFundModule.SuperFundData = message;
    notify(neighbours.ActivityCommand.SuperFundRefresh, neighbours.SuperFundModule.DefaultStyle);
  },
  [ConfigProto.GResShareCheckReward]: (message) => neighbours.ActivityShareData.getRewardData(message),
  [ConfigProto.GResSnatchTreasureActivityInfo]: (message) =>
    neighbours.TimelimitIndianaData.getSnatchTreasureActivityInfo(message),
  [ConfigProto.GResTotalAndContinuationLogin]: (message) => neighbours.CumulativeLoginData.getData(message),
  [ConfigProto.GResConsumeInfo]: (message) => {
    neighbours.LanternAndLoverData.updateTotalConsumeData(message);
    neighbours.MenuBtnData.RefreshBtn('LanternAndLoverBtn');
  },
  [ConfigProto.GResFestivalLoginActivity]: (message) => neighbours.FestivalLoginData.getData(message),
  [ConfigProto.GResOfficialStriveDataInfos]: (message) =>
    notify(neighbours.ActivityCommand.OfficialStriveRefresh, message),
  [ConfigProto.GResTopNegoScoreList]: (message) => notify(neighbours.ActivityCommand.TopNegoScoreRefresh, message),
  [ConfigProto.GResJonGiftDetail]: (message) => notify(neighbours.ActivityCommand.JonSendGiftRefresh, message),
  [ConfigProto.GResJonGiftNumber]: ({ number }) => notify(neighbours.ActivityCommand.JonSendGiftUpdataTimes, number),
  [ConfigProto.GResSuperFootballFestivalInfo]: (message) =>
    notify(neighbours.ActivityCommand.FootBallInfo_Refresh, message),
  [ConfigProto.GResScratchCardInfo]: (message) => notify(neighbours.ActivityCommand.ScratchTicketView_Refresh, message),
  [ConfigProto.GResScratchTimes]: ({ times, can_exchange }) => {
    neighbours.ActivityData.ScratchTicketTimes = times;
    neighbours.ActivityData.ScratchTicketChange = can_exchange;
  },
  [ConfigProto.GResFundList]: (message) => neighbours.GrowthFundData.GResFundList(message),
  [ConfigProto.GResExpelGhostMessage]: ({ is_trigger }) => {
    if (is_trigger) neighbours.EffectManager.startupEffect(neighbours.IEffectType.HallowmasGhost);
  },
  [ConfigProto.GResMeetTheWitch]: (message) =>
    neighbours.EffectManager.startupEffect(neighbours.IEffectType.HallowmasWitch, message),
  [ConfigProto.GResExplorationMessage]: (message) => {
    const { ExpeditionModel, ExpeditionItemType } = neighbours;
    const { left_event } = message;
    const get_time_sign = neighbours.Utils.getServerTime();
    const chests = message.chests.map((chest) => Object.assign(chest, { get_time_sign }));
    ExpeditionModel.ExpeditionData = Object.assign(message, { chests });
    const isBox = left_event >= ExpeditionItemType.SuperBox && left_event <= ExpeditionItemType.LowBox;
    if (isBox && chests.length === 2) {
      // Both places are taken: the new box is shown beside them until the player decides.
      chests.push({ type: left_event, create_time: 0, left_time: 0, get_time_sign });
    } else if (left_event) ExpeditionModel.GReqExplorationHandleEvent(true);
    notify(neighbours.ActivityCommand.RefreshExpeditionView, { isDiceNum: true });
  },
  [ConfigProto.GResPresellActivity]: (message) => {
    neighbours.ActivityData.presellData = message;
  },
  [ConfigProto.GResFestivalWheelInfo]: (message) => store(neighbours.ActivityTyps.FestivalRoller, message),
  [ConfigProto.GResBuildingAdvertisement]: (message) => {
    neighbours.ActivityData.BuildingAdvertisementData = message;
  },
  [ConfigProto.GResCountDownMessage]: ({ is_reward, rewards }) => {
    if (is_reward !== 1) return;
    neighbours.ActivityData.NewYearCountDownRewards = neighbours.ActivityData.ParseServerGResRewards(rewards);
    notify(neighbours.ActivityCommand.NewYearCountDownView);
  },
  [ConfigProto.GResCollectWordMessage]: ({ tasks, exchange }) => {
    neighbours.CollectWordData.taskData = tasks;
    neighbours.CollectWordData.exchangeData = exchange;
    neighbours.MenuBtnData.initBtn('CollectWordBtn');
    notify(neighbours.ActivityCommand.CollectWordTaskFresh);
  },
  [ConfigProto.GResCollectWordTaskFresh]: () => askDetails(neighbours.ActivityTyps.CollectionWord),
  [ConfigProto.GResLoginGiftMessage]: ({ is_reward }) => {
    if (is_reward !== 1) return;
    neighbours.ActivityData.LoginRedPackNotice = true;
    notify(neighbours.ActivityCommand.LoginRedPack);
  },
  [ConfigProto.GResFruitMachineInfo]: (message) => {
    neighbours.FruitRollerData.FruitMachineInfo = message;
    neighbours.MenuBtnData.RefreshBtn('LanternAndLoverBtn');
    notify(neighbours.ActivityCommand.FruitMachineInfoRefresh);
  },
  [ConfigProto.GResSendWorldRichTopRewardInfo]: (message) => {
    neighbours.ActivityData.RichRankingsAwardItemInfo = message;
  },
  [ConfigProto.GResMeetGodOfWealth]: (message) => {
    clock.after(GOD_OF_WEALTH_DELAY, () =>
      neighbours.EffectManager.startupEffect(neighbours.IEffectType.GodOfWealth, message),
    );
  },
  [ConfigProto.GResLanternInfo]: (message) => {
    neighbours.ActivityData.LanternFestivalData = message;
    notify(neighbours.ActivityCommand.LanternFestival_Refresh);
  },
  [ConfigProto.GResPokerInfo]: ({ show_time, open_times, change_times, group, score, best_group, nick, reward }) => {
    const state = { show_time, open_times, change_times, group, score, best_group, nick, reward };
    Object.assign(neighbours.PokerData, state);
    notify(neighbours.ActivityCommand.PokerGame_Refresh);
  },
  [ConfigProto.GResIslandIncomeTopMessage]: ({ game_start, game_end, rewards }) => {
    Object.assign(neighbours.RoyalRankData, { startTime: game_start, endTime: game_end, rewardData: rewards });
    notify(neighbours.ActivityCommand.RoyalRankRewardView_Refresh);
  },
  [ConfigProto.GResPlantTreeMessage]: ({ operate_time, watering_times, trees, helps }) => {
    Object.assign(neighbours.RichForestData, { operate_time, watering_times, treeList: trees, helpList: helps });
    notify(neighbours.ActivityCommand.RichForestView_Refresh);
  },
  [ConfigProto.GResPlantTreeHelped]: ({ type, growth, info }) => {
    neighbours.RichForestData.updatePlantTreeInfo(type, growth);
    neighbours.RichForestData.updatePlantHelpInfo(info);
    notify(neighbours.ActivityCommand.RichForestView_Refresh);
  },
  [ConfigProto.GResSingleCollectMessage]: ({ tasks, exchanges }) => {
    neighbours.CollectItemModule.taskData = tasks;
    neighbours.CollectItemModule.exchangeData = exchanges;
    neighbours.MenuBtnData.initBtn('CollectItemBtn');
    notify(neighbours.ActivityCommand.CollectItem_Refresh);
    notify(neighbours.ActivityCommand.CollectItemExchange_Refresh);
  },
  [ConfigProto.GResSingleCollectTaskFresh]: () => askDetails(neighbours.ActivityTyps.CollectItem),
  [ConfigProto.GResRedPacketInfo]: ({ redPackets }) => {
    neighbours.RedPacketData.redPacketList = redPackets;
    neighbours.RedPacketData.updateChatRedPacketState();
    notify(neighbours.ActivityCommand.RedPacketInfo_Refresh);
    neighbours.RedPacketData.initCountTimer();
  },
  [ConfigProto.GResLimitGiftMessage]: (message) => neighbours.LimitTimeGiftData.getData(message),
  [ConfigProto.GResGoldDoubleMessage]: ({ message: additions, reward }) => {
    neighbours.GoldDoubleData.additionData = additions.sort((a, b) => a.vip_level - b.vip_level);
    neighbours.GoldDoubleData.updateRewardData(reward);
    notify(neighbours.ActivityCommand.GoldDoubleView_Refresh);
  },
  [ConfigProto.GResGoldWheelMessage]: (message) => {
    store(neighbours.ActivityTyps.GoldWheel, message);
    notify(neighbours.ActivityCommand.GoldWheelView_Refresh);
  },
  [ConfigProto.GResItemWheelInfo]: (message) => {
    store(neighbours.ActivityTyps.ItemWheel, message);
    notify(neighbours.ActivityCommand.ItemWheel_Refresh);
  },
  [ConfigProto.GResNewSingleCollectMessage]: ({ tasks, rewards, show_time_start }) => {
    Object.assign(neighbours.ChnValentineData, { taskData: tasks, rewardData: rewards, showtimeData: show_time_start });
    neighbours.MenuBtnData.initBtn('ChnValentine');
    notify(neighbours.ActivityCommand.ChnValentine_Refresh);
    notify(neighbours.ActivityCommand.ChnValentineRewardRankView_Refresh);
  },
  // Arrives as the message of the ranking, which shares the number; only the news that something changed counts.
  [ConfigProto.GResNewSingleCollectTaskFresh]: () => askDetails(neighbours.ActivityTyps.ChnValentine),
  [ConfigProto.GResActivityDecodeMessage]: (message) => {
    neighbours.DecodeModule.activity_data = message;
    neighbours.MenuBtnData.RefreshBtn('DecodeBtn');
    notify(neighbours.ActivityCommand.DecodeRewardView_Refresh);
  },
  [ConfigProto.GResKoiFishCollectMessage]: ({ tasks, koi, koi_start_time, accumulative_blessings }) => {
    Object.assign(neighbours.DoubleElevenData, { tasks, koi_list: koi, koi_start_time, accumulative_blessings });
    neighbours.MenuBtnData.initBtn('DoubleEleven');
    notify(neighbours.ActivityCommand.CollectBlessing_Refresh);
    notify(neighbours.ActivityCommand.FancyCarpGift_Refresh);
    notify(neighbours.ActivityCommand.FancyCarpDrawView_Refresh);
  },
  [ConfigProto.GResKoiCollectTaskFresh]: () => askDetails(neighbours.ActivityTyps.DoubleEleven),
  [ConfigProto.GResKoiFishNotice]: () => {
    askDetails(neighbours.ActivityTyps.DoubleEleven);
    neighbours.DoubleElevenData.koi_red_dot = true;
  },
  [ConfigProto.GResActivityDelimitMessage]: (message) => {
    neighbours.DelimitLandData.activity_data = message;
    neighbours.MenuBtnData.RefreshBtn('DelimitLandBtn');
    notify(neighbours.ActivityCommand.DelimitLandRewardView_Refresh);
  },
};
