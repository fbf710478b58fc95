import { ConfigProto } from '../ConfigProto.ts';
import { neighbours } from '../../neighbours.ts';
import { ignore, notify, type PushHandlers } from './handlers.ts';

/** Wars, contests, the black market, the bourse, islands, banquets and team games. */
export const contestPushes: PushHandlers = {
  // The stages of the team war have no name of their own as a push.
  1246008: (message) => neighbours.CrossWarModule.resUpdateInfo(message),
  [ConfigProto.GResCSWUpdateTeamInfo]: (message) => neighbours.CrossWarModule.updateTeamInfo(message),
  [ConfigProto.GResGveMyTeam]: (message) => neighbours.GVEModule.GResGveMyTeam(message),
  [ConfigProto.GResGveKickedPiaozi]: ({ nick }) => {
    const { Language, MessageTip, Utils } = neighbours;
    MessageTip.AddMessageInfo(Utils.stringFormat(Language.getLanguage(723774), Utils.escapeRich(nick)));
  },
  [ConfigProto.GResShareCanGetRewards]: ({ infoLists }) =>
    neighbours.ActivityData.getWanBaShareCanRewardData(infoLists),
  [ConfigProto.GResWorldBossUI]: (message) => neighbours.WorldBossData.getWorldBossInfo(message),
  [ConfigProto.GResWorldBossDelHP]: (message) => neighbours.WorldBossData.UpdateBossHP(message),

  [ConfigProto.GResBcPushData]: ({ game: file }) => {
    if (!file) return;
    const files = neighbours.ActivityBcData.FileData;
    (files[file.type] ??= {}).game = file;
    notify(neighbours.MenuCommand.UPDATEINFO);
  },
  [ConfigProto.GResBcActivity]: (message) => neighbours.ActivityBcModule.getBcOpenData(message),
  [ConfigProto.GResBtShopFreshNotice]: () => notify(neighbours.BlackMarketCommand.REFRESH_SHOPITEM),
  [ConfigProto.GResBlackTradeCoin]: ({ addCoin }) => neighbours.BlackMarketData.setAddBlackCoin(addCoin),

  [ConfigProto.GResIndividualCombatInfo]: (message) => {
    if (message.is_login) neighbours.PCWModel.getOpenInfo(message);
    else neighbours.PCWModel.GReqIndividualCombatMain(0);
  },
  [ConfigProto.GResIndividualCombatMain]: (message) => neighbours.PCWModel.GResIndividualCombatMain(message),
  [ConfigProto.GResIndividualCombatSignUp]: (message) => neighbours.PCWModel.GResIndividualCombatSignUp(message),
  [ConfigProto.GResIndividualCombatGroupPoint]: (message) =>
    neighbours.PCWModel.GResIndividualCombatGroupPoint(message),
  [ConfigProto.GResIndividualCombatSeniorPoint]: (message) =>
    neighbours.PCWModel.GResIndividualCombatSeniorPoint(message),
  [ConfigProto.GResIndividualCombatKnockout]: (message) => neighbours.PCWModel.GResIndividualCombatKnockout(message),
  [ConfigProto.GResIndividualCombatShow]: (message) => neighbours.PCWModel.GResIndividualCombatShow(message),
  [ConfigProto.GResKonckoutInfo]: (message) => neighbours.PCWModel.GResKonckoutInfo(message),
  [ConfigProto.GResIndividualRank]: ({ rank }) => neighbours.PCWModel.GResIndividualRank(rank),
  [ConfigProto.GResIndividualCoin]: (message) => neighbours.PCWModel.GResIndividualCoin(message),

  [ConfigProto.GResCompanyListingInfo]: (message) => neighbours.BourseModel.GResCompanyListingInfo(message),
  [ConfigProto.GResBoursePrivilegeBrief]: ({ briefs }) => {
    neighbours.BourseData.PrivilegeList = Object.fromEntries(briefs.map((brief) => [brief.stock_type, brief]));
  },
  [ConfigProto.GResNewTransactionSuccessInfo]: (message) =>
    neighbours.BourseModel.GResNewTransactionSuccessInfo(message),

  [ConfigProto.GResIslandReclamationLands]: (message) => notify(neighbours.MapCommand.MAP_SHOW_ISLAND, message),
  [ConfigProto.GResInitIslandCoordinate]: ({ area }) => {
    neighbours.IslandsModel.dubai_area = area;
    notify(neighbours.MapCommand.MAP_AREA_REFRESH);
  },
  [ConfigProto.GResIslandReclamationRobbed]: ({ islandX, islandY }) => {
    const { IslandsModel, AppConfig, SceneData } = neighbours;
    IslandsModel.curLocation = { islandX, islandY };
    IslandsModel.myIslandLocation = { islandX, islandY };
    IslandsModel.protect_buy_times = 0;
    IslandsModel.changeArea();
    if (![AppConfig.MAP_SCALE_ISLAND, AppConfig.MAP_ISLAND].includes(SceneData.MapType)) return;
    neighbours.MessageTip.AddMessageInfo('您所在的岛屿已被抢夺');
    neighbours.Utils.jumpArea(AppConfig.MAP_SCALE_ISLAND, 0, 0, 0);
  },

  [ConfigProto.GResBanquetMainPush]: ({ atmosphere, member_num, broadcast, welfare, red_packet_times }) => {
    const data = neighbours.FamousBanquetData;
    if (!data.banquet) return;
    data.atmosphere = atmosphere;
    data.banquet.atmosphere = atmosphere;
    data.paraseBroadcastsPush(broadcast);
    data.paraseWelfarePush(welfare ?? { redPackets: [], blessingPackets: [], fortune: [] });
    data.paraseRedPacketTimesPush(red_packet_times);
    data.banquet.member_num = member_num;
    notify(neighbours.FamousBanquetCommand.FamousBanquetMain_Refresh);
  },
  [ConfigProto.GResBanquetFirework]: ignore,
  [ConfigProto.GResBanquetPointPush]: (message) =>
    notify(neighbours.FamousBanquetCommand.FamousBanquetPointPush, message),

  [ConfigProto.GResActivityDecodeMatchSuccess]: (message) =>
    notify(neighbours.ActivityCommand.DecodeMatchSuccess, message),
  [ConfigProto.GResActivityDecodeStepChange]: (message) => notify(neighbours.ActivityCommand.DecodeStepChange, message),
  [ConfigProto.GResActivityDecodeSettle]: (message) => notify(neighbours.ActivityCommand.DecodeSettle, message),
  [ConfigProto.GResActivtyDecodeChat]: (message) => notify(neighbours.ActivityCommand.DecodeChat, message),
  [ConfigProto.GResActivityDecodeOtherGuess]: (message) =>
    notify(neighbours.ActivityCommand.DecodeGuessNumber_Other, message),
  [ConfigProto.GResActivityDecodeAttemptGuess]: (message) =>
    notify(neighbours.ActivityCommand.SyncAttemptGuessNumber, message),
  [ConfigProto.GResActivityDecodeKick]: () => notify(neighbours.ActivityCommand.DecodeKickPlayer),

  [ConfigProto.GResActivityDelimitMatchSuccess]: (message) =>
    notify(neighbours.ActivityCommand.DelimitLandMatchSuccess, message),
  [ConfigProto.GResActivityDelimitKick]: () => notify(neighbours.ActivityCommand.DelimitLandKickPlayer),
  [ConfigProto.GResActivityDelimitStepChange]: (message) =>
    notify(neighbours.ActivityCommand.DelimitLandStepChange, message),
  [ConfigProto.GResActivityDelimitOtherDrawLine]: (message) =>
    notify(neighbours.ActivityCommand.DelimitOtherDrawLine, message),
  [ConfigProto.GResActivityDelimitSettle]: (message) => notify(neighbours.ActivityCommand.DelimitLandSettle, message),
  [ConfigProto.GResActivtyDelimitChat]: (message) => notify(neighbours.ActivityCommand.DelimitLandChat, message),
};
