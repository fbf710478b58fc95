import { clock } from '../../engine/time/Clock.ts';
import { ConfigProto } from '../ConfigProto.ts';
import { game } from '../game.ts';
import { ignore, notify, type PushHandlers } from './handlers.ts';

/** The festival hub keeps the latest message of each activity. */
function store(type: number, message: object): void {
  game.LanternAndLoverData.othersData[type] = message;
}

/** The details come back as a push of their own. */
function askDetails(type: number): void {
  game.ActivityData.getActivityDetailedInfo([type]);
}

/** Milliseconds before the god of wealth appears. */
const GOD_OF_WEALTH_DELAY = 2000;

/** The timed activities. */
export const activityPushes: PushHandlers = {
  [ConfigProto.GResActivityConfig]: ignore,
  [ConfigProto.GResWheelActivityConfig]: (message) => game.ActivityData.loadRollingActList(message),
  [ConfigProto.GResFestivalActivityConfig]: ({ festival_activity: festival }) => {
    if (!festival || festival.type !== game.ActivityTyps.Christmas) return;
    const { start_date, end_date, switch_state } = festival;
    const now = game.Utils.getServerTime();
    game.ChristmasData.isOpen = switch_state === 1 && start_date <= now && now <= end_date;
    game.ChristmasData.startTime = start_date;
    game.ChristmasData.endTime = end_date;
    game.ChristmasData.getHasExchangeTimes();
  },
  [ConfigProto.GResAccumulateRecharge]: (message) => {
    game.ActivityData.setAccRechargeData(message);
    game.LanternAndLoverData.festivalData[game.ActivityTyps.AccumulateRecharge] = message;
  },
  [ConfigProto.GResSingleRechargeActivity]: (message) => game.SingleRechargeData.getSingleRechargeData(message),
  [ConfigProto.GResAccumulateSpendGold]: (message) => game.ActivityData.setSpendGoldData(message),
  [ConfigProto.GResNewServerRechargePosition]: (message) => game.ActivityData.updateNSSingleRecharge(message),
  [ConfigProto.GResCompanyGiftActivity]: (message) => {
    const type = game.ActivityTyps.CompanyGift;
    store(type, Object.assign(message, { type }));
    notify(game.ActivityCommand.Recharge3_Refresh);
  },
  [ConfigProto.GResEveryRecharge]: (message) => {
    const type = game.ActivityTyps.EveryRecharge;
    store(type, Object.assign(message, { type }));
    notify(game.ActivityCommand.Recharge2_Refresh);
  },
  [ConfigProto.GResLimitBuyShop]: (message) => {
    game.MallData.limitTimeData = Object.assign(message, { end_date: message.end_time });
  },
  [ConfigProto.GResTotalActivity]: (message) => game.ActivityComData.saveActivityComData(message),
  [ConfigProto.GResNewSerialRecharge]: (message) => {
    store(game.ActivityTyps.NewSerialRecharge, message);
    notify(game.ActivityCommand.Recharge6_Refresh);
  },
  [ConfigProto.GResOnlineGift]: (message) => game.OnlineAwardData.saveData(message),
  [ConfigProto.GResStaffUpgradeActivity]: (message) => {
    store(game.ActivityTyps.StaffUpgrade, message);
    notify(game.ActivityCommand.Recharge7_Refresh);
  },
  [ConfigProto.GResExchangeItemActivity]: (message) => game.ExchangeMarketData.getData(message),
  [ConfigProto.GResSpendWheelInfo]: (message) => store(game.ActivityTyps.CoinLuckyRoller, message),
  [ConfigProto.GResSuperMemberInfo]: (message) => game.LanternAndLoverData.getSuperVipData(message),
  [ConfigProto.GResTreasureInfo]: (message) => {
    store(game.ActivityTyps.Treasury, message);
    notify(game.ActivityCommand.onrefreshTreasuryData);
  },
  [ConfigProto.GResGrouponActivityInfo]: (message) => {
    game.GroupBuyMudule.GroupBuyData = message;
    notify(game.ActivityCommand.onrefreshGroupBuyPanel);
  },
  [ConfigProto.GResSuperFoundation]: (message) => {
    game.SuperFundModule.SuperFundData = message;
    notify(game.ActivityCommand.SuperFundRefresh, game.SuperFundModule.DefaultStyle);
  },
  [ConfigProto.GResShareCheckReward]: (message) => game.ActivityShareData.getRewardData(message),
  [ConfigProto.GResSnatchTreasureActivityInfo]: (message) =>
    game.TimelimitIndianaData.getSnatchTreasureActivityInfo(message),
  [ConfigProto.GResTotalAndContinuationLogin]: (message) => game.CumulativeLoginData.getData(message),
  [ConfigProto.GResConsumeInfo]: (message) => {
    game.LanternAndLoverData.updateTotalConsumeData(message);
    game.MenuBtnData.RefreshBtn('LanternAndLoverBtn');
  },
  [ConfigProto.GResFestivalLoginActivity]: (message) => game.FestivalLoginData.getData(message),
  [ConfigProto.GResOfficialStriveDataInfos]: (message) => notify(game.ActivityCommand.OfficialStriveRefresh, message),
  [ConfigProto.GResTopNegoScoreList]: (message) => notify(game.ActivityCommand.TopNegoScoreRefresh, message),
  [ConfigProto.GResJonGiftDetail]: (message) => notify(game.ActivityCommand.JonSendGiftRefresh, message),
  [ConfigProto.GResJonGiftNumber]: ({ number }) => notify(game.ActivityCommand.JonSendGiftUpdataTimes, number),
  [ConfigProto.GResSuperFootballFestivalInfo]: (message) => notify(game.ActivityCommand.FootBallInfo_Refresh, message),
  [ConfigProto.GResScratchCardInfo]: (message) => notify(game.ActivityCommand.ScratchTicketView_Refresh, message),
  [ConfigProto.GResScratchTimes]: ({ times, can_exchange }) => {
    game.ActivityData.ScratchTicketTimes = times;
    game.ActivityData.ScratchTicketChange = can_exchange;
  },
  [ConfigProto.GResFundList]: (message) => game.GrowthFundData.GResFundList(message),
  [ConfigProto.GResExpelGhostMessage]: ({ is_trigger }) => {
    if (is_trigger) game.EffectManager.startupEffect(game.IEffectType.HallowmasGhost);
  },
  [ConfigProto.GResMeetTheWitch]: (message) =>
    game.EffectManager.startupEffect(game.IEffectType.HallowmasWitch, message),
  [ConfigProto.GResExplorationMessage]: (message) => {
    const { ExpeditionModel, ExpeditionItemType } = game;
    const { left_event } = message;
    const get_time_sign = game.Utils.getServerTime();
    const chests = message.chests.map((chest) => Object.assign(chest, { get_time_sign }));
    ExpeditionModel.ExpeditionData = Object.assign(message, { chests });
    const isBox = left_event >= ExpeditionItemType.SuperBox && left_event <= ExpeditionItemType.LowBox;
    if (isBox && chests.length === 2) {
      // Both places are taken: the new box is shown beside them until the player decides.
      chests.push({ type: left_event, create_time: 0, left_time: 0, get_time_sign });
    } else if (left_event) ExpeditionModel.GReqExplorationHandleEvent(true);
    notify(game.ActivityCommand.RefreshExpeditionView, { isDiceNum: true });
  },
  [ConfigProto.GResPresellActivity]: (message) => {
    game.ActivityData.presellData = message;
  },
  [ConfigProto.GResFestivalWheelInfo]: (message) => store(game.ActivityTyps.FestivalRoller, message),
  [ConfigProto.GResBuildingAdvertisement]: (message) => {
    game.ActivityData.BuildingAdvertisementData = message;
  },
  [ConfigProto.GResCountDownMessage]: ({ is_reward, rewards }) => {
    if (is_reward !== 1) return;
    game.ActivityData.NewYearCountDownRewards = game.ActivityData.ParseServerGResRewards(rewards);
    notify(game.ActivityCommand.NewYearCountDownView);
  },
  [ConfigProto.GResCollectWordMessage]: ({ tasks, exchange }) => {
    game.CollectWordData.taskData = tasks;
    game.CollectWordData.exchangeData = exchange;
    game.MenuBtnData.initBtn('CollectWordBtn');
    notify(game.ActivityCommand.CollectWordTaskFresh);
  },
  [ConfigProto.GResCollectWordTaskFresh]: () => askDetails(game.ActivityTyps.CollectionWord),
  [ConfigProto.GResLoginGiftMessage]: ({ is_reward }) => {
    if (is_reward !== 1) return;
    game.ActivityData.LoginRedPackNotice = true;
    notify(game.ActivityCommand.LoginRedPack);
  },
  [ConfigProto.GResFruitMachineInfo]: (message) => {
    game.FruitRollerData.FruitMachineInfo = message;
    game.MenuBtnData.RefreshBtn('LanternAndLoverBtn');
    notify(game.ActivityCommand.FruitMachineInfoRefresh);
  },
  [ConfigProto.GResSendWorldRichTopRewardInfo]: (message) => {
    game.ActivityData.RichRankingsAwardItemInfo = message;
  },
  [ConfigProto.GResMeetGodOfWealth]: (message) => {
    clock.after(GOD_OF_WEALTH_DELAY, () => game.EffectManager.startupEffect(game.IEffectType.GodOfWealth, message));
  },
  [ConfigProto.GResLanternInfo]: (message) => {
    game.ActivityData.LanternFestivalData = message;
    notify(game.ActivityCommand.LanternFestival_Refresh);
  },
  [ConfigProto.GResPokerInfo]: ({ show_time, open_times, change_times, group, score, best_group, nick, reward }) => {
    const state = { show_time, open_times, change_times, group, score, best_group, nick, reward };
    Object.assign(game.PokerData, state);
    notify(game.ActivityCommand.PokerGame_Refresh);
  },
  [ConfigProto.GResIslandIncomeTopMessage]: ({ game_start, game_end, rewards }) => {
    Object.assign(game.RoyalRankData, { startTime: game_start, endTime: game_end, rewardData: rewards });
    notify(game.ActivityCommand.RoyalRankRewardView_Refresh);
  },
  [ConfigProto.GResPlantTreeMessage]: ({ operate_time, watering_times, trees, helps }) => {
    Object.assign(game.RichForestData, { operate_time, watering_times, treeList: trees, helpList: helps });
    notify(game.ActivityCommand.RichForestView_Refresh);
  },
  [ConfigProto.GResPlantTreeHelped]: ({ type, growth, info }) => {
    game.RichForestData.updatePlantTreeInfo(type, growth);
    game.RichForestData.updatePlantHelpInfo(info);
    notify(game.ActivityCommand.RichForestView_Refresh);
  },
  [ConfigProto.GResSingleCollectMessage]: ({ tasks, exchanges }) => {
    game.CollectItemModule.taskData = tasks;
    game.CollectItemModule.exchangeData = exchanges;
    game.MenuBtnData.initBtn('CollectItemBtn');
    notify(game.ActivityCommand.CollectItem_Refresh);
    notify(game.ActivityCommand.CollectItemExchange_Refresh);
  },
  [ConfigProto.GResSingleCollectTaskFresh]: () => askDetails(game.ActivityTyps.CollectItem),
  [ConfigProto.GResRedPacketInfo]: ({ redPackets }) => {
    game.RedPacketData.redPacketList = redPackets;
    game.RedPacketData.updateChatRedPacketState();
    notify(game.ActivityCommand.RedPacketInfo_Refresh);
    game.RedPacketData.initCountTimer();
  },
  [ConfigProto.GResLimitGiftMessage]: (message) => game.LimitTimeGiftData.getData(message),
  [ConfigProto.GResGoldDoubleMessage]: ({ message: additions, reward }) => {
    game.GoldDoubleData.additionData = additions.sort((a, b) => a.vip_level - b.vip_level);
    game.GoldDoubleData.updateRewardData(reward);
    notify(game.ActivityCommand.GoldDoubleView_Refresh);
  },
  [ConfigProto.GResGoldWheelMessage]: (message) => {
    store(game.ActivityTyps.GoldWheel, message);
    notify(game.ActivityCommand.GoldWheelView_Refresh);
  },
  [ConfigProto.GResItemWheelInfo]: (message) => {
    store(game.ActivityTyps.ItemWheel, message);
    notify(game.ActivityCommand.ItemWheel_Refresh);
  },
  [ConfigProto.GResNewSingleCollectMessage]: ({ tasks, rewards, show_time_start }) => {
    Object.assign(game.ChnValentineData, { taskData: tasks, rewardData: rewards, showtimeData: show_time_start });
    game.MenuBtnData.initBtn('ChnValentine');
    notify(game.ActivityCommand.ChnValentine_Refresh);
    notify(game.ActivityCommand.ChnValentineRewardRankView_Refresh);
  },
  // Arrives as the message of the ranking, which shares the number; only the news that something changed counts.
  [ConfigProto.GResNewSingleCollectTaskFresh]: () => askDetails(game.ActivityTyps.ChnValentine),
  [ConfigProto.GResActivityDecodeMessage]: (message) => {
    game.DecodeModule.activity_data = message;
    game.MenuBtnData.RefreshBtn('DecodeBtn');
    notify(game.ActivityCommand.DecodeRewardView_Refresh);
  },
  [ConfigProto.GResKoiFishCollectMessage]: ({ tasks, koi, koi_start_time, accumulative_blessings }) => {
    Object.assign(game.DoubleElevenData, { tasks, koi_list: koi, koi_start_time, accumulative_blessings });
    game.MenuBtnData.initBtn('DoubleEleven');
    notify(game.ActivityCommand.CollectBlessing_Refresh);
    notify(game.ActivityCommand.FancyCarpGift_Refresh);
    notify(game.ActivityCommand.FancyCarpDrawView_Refresh);
  },
  [ConfigProto.GResKoiCollectTaskFresh]: () => askDetails(game.ActivityTyps.DoubleEleven),
  [ConfigProto.GResKoiFishNotice]: () => {
    askDetails(game.ActivityTyps.DoubleEleven);
    game.DoubleElevenData.koi_red_dot = true;
  },
  [ConfigProto.GResActivityDelimitMessage]: (message) => {
    game.DelimitLandData.activity_data = message;
    game.MenuBtnData.RefreshBtn('DelimitLandBtn');
    notify(game.ActivityCommand.DelimitLandRewardView_Refresh);
  },
};
