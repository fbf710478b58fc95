import { ConfigProto } from '../ConfigProto.ts';
import { leaveIsland } from '../errorAnswers.ts';
import { notify, rich, text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { ignore, type PushHandlers } from './handlers.ts';

/** Wars, contests, the black market, the bourse, islands, banquets and team games. */
export const contestPushes: PushHandlers = {
  // The stages of the team war have no name of their own as a push.
  1246008: (message) => lumo.CrossWarModule.resUpdateInfo(message),
  [ConfigProto.GResCSWUpdateTeamInfo]: (message) => lumo.CrossWarModule.updateTeamInfo(message),
  [ConfigProto.GResGveMyTeam]: (message) => lumo.GVEModule.GResGveMyTeam(message),
  [ConfigProto.GResGveKickedPiaozi]: ({ nick }) => lumo.MessageTip.AddMessageInfo(rich(723774, nick ?? '')),
  [ConfigProto.GResShareCanGetRewards]: ({ infoLists }) => lumo.ActivityData.getWanBaShareCanRewardData(infoLists),
  [ConfigProto.GResWorldBossUI]: (message) => lumo.WorldBossData.getWorldBossInfo(message),
  [ConfigProto.GResWorldBossDelHP]: (message) => lumo.WorldBossData.UpdateBossHP(message),

  [ConfigProto.GResBcPushData]: ({ game: file }) => {
    if (!file) return;
    const files = lumo.ActivityBcData.FileData;
    (files[file.type] ??= {}).game = file;
    notify(lumo.MenuCommand.UPDATEINFO);
  },
  [ConfigProto.GResBcActivity]: (message) => lumo.ActivityBcModule.getBcOpenData(message),
  [ConfigProto.GResBtShopFreshNotice]: () => notify(lumo.BlackMarketCommand.REFRESH_SHOPITEM),
  [ConfigProto.GResBlackTradeCoin]: ({ addCoin }) => lumo.BlackMarketData.setAddBlackCoin(addCoin),

  [ConfigProto.GResIndividualCombatInfo]: (message) => {
    if (message.is_login) lumo.PCWModel.getOpenInfo(message);
    else lumo.PCWModel.GReqIndividualCombatMain(0);
  },
  [ConfigProto.GResIndividualCombatMain]: (message) => lumo.PCWModel.GResIndividualCombatMain(message),
  [ConfigProto.GResIndividualCombatSignUp]: (message) => lumo.PCWModel.GResIndividualCombatSignUp(message),
  [ConfigProto.GResIndividualCombatGroupPoint]: (message) => lumo.PCWModel.GResIndividualCombatGroupPoint(message),
  [ConfigProto.GResIndividualCombatSeniorPoint]: (message) => lumo.PCWModel.GResIndividualCombatSeniorPoint(message),
  [ConfigProto.GResIndividualCombatKnockout]: (message) => lumo.PCWModel.GResIndividualCombatKnockout(message),
  [ConfigProto.GResIndividualCombatShow]: (message) => lumo.PCWModel.GResIndividualCombatShow(message),
  [ConfigProto.GResKonckoutInfo]: (message) => lumo.PCWModel.GResKonckoutInfo(message),
  [ConfigProto.GResIndividualRank]: ({ rank }) => lumo.PCWModel.GResIndividualRank(rank),
  [ConfigProto.GResIndividualCoin]: (message) => lumo.PCWModel.GResIndividualCoin(message),

  [ConfigProto.GResCompanyListingInfo]: (message) => lumo.BourseModel.GResCompanyListingInfo(message),
  [ConfigProto.GResBoursePrivilegeBrief]: ({ briefs }) => {
    lumo.BourseData.PrivilegeList = Object.fromEntries(briefs.map((brief) => [brief.stock_type, brief]));
  },
  [ConfigProto.GResNewTransactionSuccessInfo]: (message) => lumo.BourseModel.GResNewTransactionSuccessInfo(message),

  [ConfigProto.GResIslandReclamationLands]: (message) => notify(lumo.MapCommand.MAP_SHOW_ISLAND, message),
  [ConfigProto.GResInitIslandCoordinate]: ({ area }) => {
    lumo.IslandsModel.dubai_area = area;
    // An island comes with its hotel, and stays closed on the map while the client knows of none.
    lumo.IslandsModel.hotelLevel ||= 1;
    notify(lumo.MapCommand.MAP_AREA_REFRESH);
  },
  [ConfigProto.GResIslandReclamationRobbed]: ({ islandX, islandY }) => {
    const { IslandsModel, AppConfig, SceneData } = lumo;
    IslandsModel.curLocation = { islandX, islandY };
    IslandsModel.myIslandLocation = { islandX, islandY };
    IslandsModel.protect_buy_times = 0;
    IslandsModel.changeArea();
    if (![AppConfig.MAP_SCALE_ISLAND, AppConfig.MAP_ISLAND].includes(SceneData.MapType)) return;
    leaveIsland(() => lumo.MessageTip.AddMessageInfo(text('islands.seized')));
  },

  [ConfigProto.GResBanquetMainPush]: ({ atmosphere, member_num, broadcast, welfare, red_packet_times }) => {
    const data = lumo.FamousBanquetData;
    if (!data.banquet) return;
    data.atmosphere = data.banquet.atmosphere = atmosphere;
    data.paraseBroadcastsPush(broadcast);
    data.paraseWelfarePush(welfare ?? { redPackets: [], blessingPackets: [], fortune: [] });
    data.paraseRedPacketTimesPush(red_packet_times);
    data.banquet.member_num = member_num;
    notify(lumo.FamousBanquetCommand.FamousBanquetMain_Refresh);
  },
  [ConfigProto.GResBanquetFirework]: ignore,
  [ConfigProto.GResBanquetPointPush]: (message) => notify(lumo.FamousBanquetCommand.FamousBanquetPointPush, message),

  [ConfigProto.GResActivityDecodeMatchSuccess]: (message) => notify(lumo.ActivityCommand.DecodeMatchSuccess, message),
  [ConfigProto.GResActivityDecodeStepChange]: (message) => notify(lumo.ActivityCommand.DecodeStepChange, message),
  [ConfigProto.GResActivityDecodeSettle]: (message) => notify(lumo.ActivityCommand.DecodeSettle, message),
  [ConfigProto.GResActivtyDecodeChat]: (message) => notify(lumo.ActivityCommand.DecodeChat, message),
  [ConfigProto.GResActivityDecodeOtherGuess]: (message) =>
    notify(lumo.ActivityCommand.DecodeGuessNumber_Other, message),
  [ConfigProto.GResActivityDecodeAttemptGuess]: (message) =>
    notify(lumo.ActivityCommand.SyncAttemptGuessNumber, message),
  [ConfigProto.GResActivityDecodeKick]: () => notify(lumo.ActivityCommand.DecodeKickPlayer),

  [ConfigProto.GResActivityDelimitMatchSuccess]: (message) =>
    notify(lumo.ActivityCommand.DelimitLandMatchSuccess, message),
  [ConfigProto.GResActivityDelimitKick]: () => notify(lumo.ActivityCommand.DelimitLandKickPlayer),
  [ConfigProto.GResActivityDelimitStepChange]: (message) => notify(lumo.ActivityCommand.DelimitLandStepChange, message),
  [ConfigProto.GResActivityDelimitOtherDrawLine]: (message) =>
    notify(lumo.ActivityCommand.DelimitOtherDrawLine, message),
  [ConfigProto.GResActivityDelimitSettle]: (message) => notify(lumo.ActivityCommand.DelimitLandSettle, message),
  [ConfigProto.GResActivtyDelimitChat]: (message) => notify(lumo.ActivityCommand.DelimitLandChat, message),
};
