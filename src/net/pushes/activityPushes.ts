import { atLogout } from '../../core/atLogout.ts';
import { clock } from '../../engine/time/Clock.ts';
import { notify } from '../../core/words.ts';
import { ConfigProto } from '../ConfigProto.ts';
import { lumo } from '../../lumo.ts';
import type { GResNewSingleCollectTaskRank } from '../messages.ts';
import { ignore, type PushHandlers } from './handlers.ts';

/** The festival hub keeps the latest message of each activity, which may have something to claim by now. */
function store(type: number, message: object): void {
  lumo.LanternAndLoverData.othersData[type] = message;
  lumo.LanternAndLoverData.refreshButtons();
}

/** The details come back as a push of their own. */
function askDetails(type: number): void {
  lumo.ActivityData.getActivityDetailedInfo([type]);
}

/** Milliseconds before the god of wealth appears. */
const GOD_OF_WEALTH_DELAY = 2000;
/** He is on his way to this player, and not to the next one. */
let dismissGodOfWealth = (): void => {};
atLogout(() => dismissGodOfWealth());

/** The timed activities. */
export const activityPushes: PushHandlers = {
  [ConfigProto.GResActivityConfig]: ignore,
  [ConfigProto.GResWheelActivityConfig]: (message) => lumo.WheelData.loadRollingActList(message),
  [ConfigProto.GResFestivalActivityConfig]: ({ festival_activity: festival }) => {
    if (!festival || festival.type !== lumo.ActivityTyps.Christmas) return;
    const { start_date, end_date, switch_state } = festival;
    const now = lumo.Utils.getServerTime();
    lumo.ChristmasData.isOpen = switch_state === 1 && start_date <= now && now <= end_date;
    lumo.ChristmasData.startTime = start_date;
    lumo.ChristmasData.endTime = end_date;
    lumo.ChristmasData.getHasExchangeTimes();
    lumo.ActivityData.awaitNext('NextChristmas', [festival]);
  },
  [ConfigProto.GResAccumulateRecharge]: (message) => {
    lumo.GoldTierData.setAccRechargeData(message);
    lumo.LanternAndLoverData.festivalData[lumo.ActivityTyps.AccumulateRecharge] = message;
    lumo.LanternAndLoverData.refreshButtons();
  },
  [ConfigProto.GResSingleRechargeActivity]: (message) => lumo.SingleRechargeData.getSingleRechargeData(message),
  [ConfigProto.GResAccumulateSpendGold]: (message) => lumo.GoldTierData.setSpendGoldData(message),
  [ConfigProto.GResNewServerRechargePosition]: (message) => lumo.NewServerModule.updateNSSingleRecharge(message),
  [ConfigProto.GResCompanyGiftActivity]: (message) => {
    const type = lumo.ActivityTyps.CompanyGift;
    store(type, Object.assign(message, { type }));
    notify(lumo.ActivityCommand.Recharge3_Refresh);
  },
  [ConfigProto.GResEveryRecharge]: (message) => {
    const type = lumo.ActivityTyps.EveryRecharge;
    store(type, Object.assign(message, { type }));
    notify(lumo.ActivityCommand.Recharge2_Refresh);
  },
  [ConfigProto.GResLimitBuyShop]: (message) => {
    lumo.MallData.limitTimeData = Object.assign(message, { end_date: message.end_time });
    notify(lumo.MallCommand.MALL_GOODS_REFRESH);
  },
  [ConfigProto.GResTotalActivity]: (message) => lumo.ActivityComData.saveActivityComData(message),
  [ConfigProto.GResNewSerialRecharge]: (message) => {
    store(lumo.ActivityTyps.NewSerialRecharge, message);
    notify(lumo.ActivityCommand.Recharge6_Refresh);
  },
  [ConfigProto.GResOnlineGift]: (message) => lumo.OnlineAwardData.saveData(message),
  [ConfigProto.GResStaffUpgradeActivity]: (message) => {
    store(lumo.ActivityTyps.StaffUpgrade, message);
    notify(lumo.ActivityCommand.Recharge7_Refresh);
  },
  [ConfigProto.GResExchangeItemActivity]: (message) => {
    lumo.ExchangeMarketData.getData(message);
    lumo.LanternAndLoverData.refreshButtons();
    notify(lumo.ActivityCommand.ExchangeMarket_Refresh);
  },
  [ConfigProto.GResSpendWheelInfo]: (message) => {
    store(lumo.ActivityTyps.CoinLuckyRoller, message);
    notify(lumo.ActivityCommand.RefreshCoinLuckyRoller);
  },
  [ConfigProto.GResSuperMemberInfo]: (message) => lumo.PromotionData.getSuperVipData(message),
  [ConfigProto.GResTreasureInfo]: (message) => {
    store(lumo.ActivityTyps.Treasury, message);
    notify(lumo.ActivityCommand.onrefreshTreasuryData);
  },
  [ConfigProto.GResGrouponActivityInfo]: (message) => {
    lumo.GroupBuyMudule.GroupBuyData = message;
    lumo.MenuBtnData.initBtn('TimeLimitGroupBuy');
    notify(lumo.ActivityCommand.onrefreshGroupBuyPanel);
  },
  [ConfigProto.GResSuperFoundation]: (message) => {
    lumo.SuperFundModule.SuperFundData = message;
    lumo.MenuBtnData.initBtn('SuperFundBtn');
    notify(lumo.ActivityCommand.SuperFundRefresh, lumo.SuperFundModule.DefaultStyle);
  },
  [ConfigProto.GResShareCheckReward]: (message) => lumo.ActivityShareData.getRewardData(message),
  [ConfigProto.GResSnatchTreasureActivityInfo]: (message) =>
    lumo.TimelimitIndianaData.getSnatchTreasureActivityInfo(message),
  [ConfigProto.GResTotalAndContinuationLogin]: (message) => lumo.CumulativeLoginData.getData(message),
  [ConfigProto.GResConsumeInfo]: (message) => lumo.LanternAndLoverData.updateTotalConsumeData(message),
  [ConfigProto.GResFestivalLoginActivity]: (message) => lumo.FestivalLoginData.getData(message),
  [ConfigProto.GResOfficialStriveDataInfos]: (message) => notify(lumo.ActivityCommand.OfficialStriveRefresh, message),
  [ConfigProto.GResTopNegoScoreList]: (message) => notify(lumo.ActivityCommand.TopNegoScoreRefresh, message),
  [ConfigProto.GResJonGiftDetail]: (message) => notify(lumo.ActivityCommand.JonSendGiftRefresh, message),
  [ConfigProto.GResJonGiftNumber]: ({ number }) => notify(lumo.ActivityCommand.JonSendGiftUpdataTimes, number),
  [ConfigProto.GResSuperFootballFestivalInfo]: (message) => notify(lumo.ActivityCommand.FootBallInfo_Refresh, message),
  [ConfigProto.GResScratchCardInfo]: (message) => notify(lumo.ActivityCommand.ScratchTicketView_Refresh, message),
  [ConfigProto.GResScratchTimes]: ({ times, can_exchange }) => {
    lumo.ScratchTicketData.ScratchTicketTimes = times;
    lumo.ScratchTicketData.ScratchTicketChange = can_exchange;
    lumo.LanternAndLoverData.refreshButtons();
  },
  [ConfigProto.GResFundList]: (message) => lumo.GrowthFundData.GResFundList(message),
  [ConfigProto.GResExpelGhostMessage]: ({ is_trigger }) => {
    if (is_trigger) lumo.EffectManager.startupEffect(lumo.IEffectType.HallowmasGhost);
  },
  [ConfigProto.GResMeetTheWitch]: (message) =>
    lumo.EffectManager.startupEffect(lumo.IEffectType.HallowmasWitch, message),
  [ConfigProto.GResExplorationMessage]: (message) => {
    const { ExpeditionModel, ExpeditionItemType } = lumo;
    const { left_event } = message;
    const get_time_sign = lumo.Utils.getServerTime();
    const chests = message.chests.map((chest) => Object.assign(chest, { get_time_sign }));
    ExpeditionModel.ExpeditionData = Object.assign(message, { chests });
    const isBox = left_event >= ExpeditionItemType.SuperBox && left_event <= ExpeditionItemType.LowBox;
    if (isBox && chests.length === 2) {
      // Both places are taken: the new box is shown beside them until the player decides.
      chests.push({ type: left_event, create_time: 0, left_time: 0, get_time_sign: 0 });
    } else if (left_event) ExpeditionModel.settleFind();
    notify(lumo.ActivityCommand.RefreshExpeditionView, { isDiceNum: true });
  },
  [ConfigProto.GResPresellActivity]: (message) => {
    lumo.ActivityData.presellData = message;
    lumo.MenuBtnData.initBtn('PresellBtn');
  },
  [ConfigProto.GResFestivalWheelInfo]: (message) => {
    store(lumo.ActivityTyps.FestivalRoller, message);
    notify(lumo.ActivityCommand.RefreshFestivalRoller);
  },
  [ConfigProto.GResBuildingAdvertisement]: (message) => {
    lumo.PromotionData.BuildingAdvertisementData = message;
  },
  [ConfigProto.GResCountDownMessage]: ({ is_reward, rewards }) => {
    if (is_reward !== 1) return;
    lumo.PromotionData.NewYearCountDownRewards = lumo.ActivityData.ParseServerGResRewards(rewards);
    notify(lumo.ActivityCommand.NewYearCountDownView);
  },
  [ConfigProto.GResCollectWordMessage]: ({ tasks, exchange }) => {
    lumo.CollectWordData.taskData = tasks;
    lumo.CollectWordData.exchangeData = exchange;
    // The new year's pigs tell their tasks in the same way, also while no words are hunted.
    if (lumo.CollectWordData.isOpen()) lumo.MenuBtnData.initBtn('CollectWordBtn');
    notify(lumo.ActivityCommand.CollectWordTaskFresh);
  },
  [ConfigProto.GResCollectWordTaskFresh]: () => askDetails(lumo.ActivityTyps.CollectionWord),
  [ConfigProto.GResLoginGiftMessage]: ({ is_reward }) => {
    if (is_reward !== 1) return;
    lumo.ActivityData.LoginRedPackNotice = true;
    lumo.LanternAndLoverData.refreshButtons();
    notify(lumo.ActivityCommand.LoginRedPack);
  },
  [ConfigProto.GResFruitMachineInfo]: (message) => {
    lumo.FruitRollerData.FruitMachineInfo = message;
    lumo.LanternAndLoverData.refreshButtons();
    notify(lumo.ActivityCommand.FruitMachineInfoRefresh);
  },
  [ConfigProto.GResSendWorldRichTopRewardInfo]: ignore,
  [ConfigProto.GResMeetGodOfWealth]: (message) => {
    const appear = () => lumo.EffectManager.startupEffect(lumo.IEffectType.GodOfWealth, message);
    dismissGodOfWealth = clock.after(GOD_OF_WEALTH_DELAY, appear);
  },
  [ConfigProto.GResLanternInfo]: (message) => {
    lumo.LanternData.LanternFestivalData = message;
    lumo.LanternAndLoverData.refreshButtons();
    notify(lumo.ActivityCommand.LanternFestival_Refresh);
  },
  [ConfigProto.GResPokerInfo]: (record) => {
    const { show_time, open_times, change_times, group, score, best_group, nick, reward } = record;
    const state = { show_time, open_times, change_times, group, score, best_group, nick, reward };
    Object.assign(lumo.PokerData, state, { record });
    notify(lumo.ActivityCommand.PokerGame_Refresh);
  },
  [ConfigProto.GResIslandIncomeTopMessage]: ({ game_start, game_end, rewards }) => {
    Object.assign(lumo.RoyalRankData, { startTime: game_start, endTime: game_end, rewardData: rewards });
    notify(lumo.ActivityCommand.RoyalRankRewardView_Refresh);
  },
  [ConfigProto.GResPlantTreeMessage]: ({ operate_time, watering_times, trees, helps }) => {
    Object.assign(lumo.RichForestData, { operate_time, watering_times, treeList: trees, helpList: helps });
    lumo.LanternAndLoverData.refreshButtons();
    notify(lumo.ActivityCommand.RichForestView_Refresh);
  },
  [ConfigProto.GResPlantTreeHelped]: ({ type, growth, info }) => {
    lumo.RichForestData.updatePlantTreeInfo(type, growth);
    lumo.RichForestData.updatePlantHelpInfo(info);
    lumo.LanternAndLoverData.refreshButtons();
    notify(lumo.ActivityCommand.RichForestView_Refresh);
  },
  [ConfigProto.GResSingleCollectMessage]: ({ tasks, exchanges }) => {
    lumo.CollectItemModule.taskData = tasks;
    lumo.CollectItemModule.exchangeData = exchanges;
    lumo.MenuBtnData.initBtn('CollectItemBtn');
    notify(lumo.ActivityCommand.CollectItem_Refresh);
    notify(lumo.ActivityCommand.CollectItemExchange_Refresh);
  },
  [ConfigProto.GResSingleCollectTaskFresh]: () => askDetails(lumo.ActivityTyps.CollectItem),
  [ConfigProto.GResRedPacketInfo]: ({ redPackets }) => {
    lumo.RedPacketData.redPacketList = redPackets;
    lumo.RedPacketData.updateChatRedPacketState();
    lumo.MenuBtnData.RefreshBtn('RedPacketBtn');
    notify(lumo.ActivityCommand.RedPacketInfo_Refresh);
    lumo.RedPacketData.initCountTimer();
  },
  [ConfigProto.GResLimitGiftMessage]: (message) => lumo.LimitTimeGiftData.getData(message),
  [ConfigProto.GResGoldDoubleMessage]: ({ message: additions, reward }) => {
    lumo.GoldDoubleData.additionData = additions.sort((a, b) => a.vip_level - b.vip_level);
    lumo.GoldDoubleData.updateRewardData(reward);
    lumo.LanternAndLoverData.refreshButtons();
    notify(lumo.ActivityCommand.GoldDoubleView_Refresh);
    notify(lumo.MallCommand.MALL_RECHARGE_REFRESH);
  },
  [ConfigProto.GResGoldWheelMessage]: (message) => {
    store(lumo.ActivityTyps.GoldWheel, message);
    notify(lumo.ActivityCommand.GoldWheelView_Refresh);
  },
  [ConfigProto.GResItemWheelInfo]: (message) => {
    store(lumo.ActivityTyps.ItemWheel, message);
    notify(lumo.ActivityCommand.ItemWheel_Refresh);
  },
  [ConfigProto.GResNewSingleCollectMessage]: ({ tasks, rewards, show_time_start }) => {
    Object.assign(lumo.ChnValentineData, { taskData: tasks, rewardData: rewards, showtimeData: show_time_start });
    lumo.MenuBtnData.initBtn('ChnValentine');
    notify(lumo.ActivityCommand.ChnValentine_Refresh);
    notify(lumo.ActivityCommand.ChnValentineRewardRankView_Refresh);
  },
  // The news that something changed shares its number with the ranking. While that is asked for, it is taken for the
  // answer, and the ranking itself comes here.
  [ConfigProto.GResNewSingleCollectTaskFresh]: (message) => {
    const { rank } = message as Partial<GResNewSingleCollectTaskRank>;
    if (rank?.length) lumo.ChnValentineRewardRankData.take(rank);
    else askDetails(lumo.ActivityTyps.ChnValentine);
  },
  [ConfigProto.GResActivityDecodeMessage]: (message) => {
    lumo.DecodeModule.activity_data = message;
    lumo.MenuBtnData.RefreshBtn('DecodeBtn');
    notify(lumo.ActivityCommand.DecodeRewardView_Refresh);
  },
  [ConfigProto.GResKoiFishCollectMessage]: ({ tasks, koi, koi_start_time, accumulative_blessings }) => {
    Object.assign(lumo.DoubleElevenData, { tasks, koi_list: koi, koi_start_time, accumulative_blessings });
    lumo.MenuBtnData.initBtn('DoubleEleven');
    notify(lumo.ActivityCommand.CollectBlessing_Refresh);
    notify(lumo.ActivityCommand.FancyCarpGift_Refresh);
    notify(lumo.ActivityCommand.FancyCarpDrawView_Refresh);
  },
  [ConfigProto.GResKoiCollectTaskFresh]: () => askDetails(lumo.ActivityTyps.DoubleEleven),
  [ConfigProto.GResKoiFishNotice]: () => {
    askDetails(lumo.ActivityTyps.DoubleEleven);
    lumo.DoubleElevenData.koi_red_dot = true;
  },
  [ConfigProto.GResActivityDelimitMessage]: (message) => {
    lumo.DelimitLandData.activity_data = message;
    lumo.MenuBtnData.RefreshBtn('DelimitLandBtn');
    notify(lumo.ActivityCommand.DelimitLandRewardView_Refresh);
  },
};
