import { ConfigProto } from '../ConfigProto.ts';
import { game } from '../game.ts';
import { ignore, notify, type PushHandlers } from './handlers.ts';

/** Wars, contests, the black market, the bourse, islands, banquets and team games. */
export const contestPushes: PushHandlers = {
  // The stages of the team war have no name of their own as a push.
  1246008: (message) => game.CrossWarModule.resUpdateInfo(message),
  [ConfigProto.GResCSWUpdateTeamInfo]: (message) => game.CrossWarModule.updateTeamInfo(message),
  [ConfigProto.GResGveMyTeam]: (message) => game.GVEModule.GResGveMyTeam(message),
  [ConfigProto.GResGveKickedPiaozi]: ({ nick }) => {
    const { Language, MessageTip, Utils } = game;
    MessageTip.AddMessageInfo(Utils.stringFormat(Language.getLanguage(723774), Utils.escapeRich(nick)));
  },
  [ConfigProto.GResShareCanGetRewards]: ({ infoLists }) => game.ActivityData.getWanBaShareCanRewardData(infoLists),
  [ConfigProto.GResWorldBossUI]: (message) => game.WorldBossData.getWorldBossInfo(message),
  [ConfigProto.GResWorldBossDelHP]: (message) => game.WorldBossData.UpdateBossHP(message),

  [ConfigProto.GResBcPushData]: ({ game: file }) => {
    if (!file) return;
    const files = game.ActivityBcData.FileData;
    (files[file.type] ??= {}).game = file;
    notify(game.MenuCommand.UPDATEINFO);
  },
  [ConfigProto.GResBcActivity]: (message) => game.ActivityBcModule.getBcOpenData(message),
  [ConfigProto.GResBtShopFreshNotice]: () => notify(game.BlackMarketCommand.REFRESH_SHOPITEM),
  [ConfigProto.GResBlackTradeCoin]: ({ addCoin }) => game.BlackMarketData.setAddBlackCoin(addCoin),

  [ConfigProto.GResIndividualCombatInfo]: (message) => {
    if (message.is_login) game.PCWModel.getOpenInfo(message);
    else game.PCWModel.GReqIndividualCombatMain(0);
  },
  [ConfigProto.GResIndividualCombatMain]: (message) => game.PCWModel.GResIndividualCombatMain(message),
  [ConfigProto.GResIndividualCombatSignUp]: (message) => game.PCWModel.GResIndividualCombatSignUp(message),
  [ConfigProto.GResIndividualCombatGroupPoint]: (message) => game.PCWModel.GResIndividualCombatGroupPoint(message),
  [ConfigProto.GResIndividualCombatSeniorPoint]: (message) => game.PCWModel.GResIndividualCombatSeniorPoint(message),
  [ConfigProto.GResIndividualCombatKnockout]: (message) => game.PCWModel.GResIndividualCombatKnockout(message),
  [ConfigProto.GResIndividualCombatShow]: (message) => game.PCWModel.GResIndividualCombatShow(message),
  [ConfigProto.GResKonckoutInfo]: (message) => game.PCWModel.GResKonckoutInfo(message),
  [ConfigProto.GResIndividualRank]: ({ rank }) => game.PCWModel.GResIndividualRank(rank),
  [ConfigProto.GResIndividualCoin]: (message) => game.PCWModel.GResIndividualCoin(message),

  [ConfigProto.GResCompanyListingInfo]: (message) => game.BourseModel.GResCompanyListingInfo(message),
  [ConfigProto.GResBoursePrivilegeBrief]: ({ briefs }) => {
    game.BourseData.PrivilegeList = Object.fromEntries(briefs.map((brief) => [brief.stock_type, brief]));
  },
  [ConfigProto.GResNewTransactionSuccessInfo]: (message) => game.BourseModel.GResNewTransactionSuccessInfo(message),

  [ConfigProto.GResIslandReclamationLands]: (message) => notify(game.MapCommand.MAP_SHOW_ISLAND, message),
  [ConfigProto.GResInitIslandCoordinate]: ({ area }) => {
    game.IslandsModel.dubai_area = area;
    notify(game.MapCommand.MAP_AREA_REFRESH);
  },
  [ConfigProto.GResIslandReclamationRobbed]: ({ islandX, islandY }) => {
    const { IslandsModel, AppConfig, SceneData } = game;
    IslandsModel.curLocation = { islandX, islandY };
    IslandsModel.myIslandLocation = { islandX, islandY };
    IslandsModel.protect_buy_times = 0;
    IslandsModel.changeArea();
    if (![AppConfig.MAP_SCALE_ISLAND, AppConfig.MAP_ISLAND].includes(SceneData.MapType)) return;
    game.MessageTip.AddMessageInfo('您所在的岛屿已被抢夺');
    game.Utils.jumpArea(AppConfig.MAP_SCALE_ISLAND, 0, 0, 0);
  },

  [ConfigProto.GResBanquetMainPush]: ({ atmosphere, member_num, broadcast, welfare, red_packet_times }) => {
    const data = game.FamousBanquetData;
    if (!data.banquet) return;
    data.atmosphere = atmosphere;
    data.banquet.atmosphere = atmosphere;
    data.paraseBroadcastsPush(broadcast);
    data.paraseWelfarePush(welfare ?? { redPackets: [], blessingPackets: [], fortune: [] });
    data.paraseRedPacketTimesPush(red_packet_times);
    data.banquet.member_num = member_num;
    notify(game.FamousBanquetCommand.FamousBanquetMain_Refresh);
  },
  [ConfigProto.GResBanquetFirework]: ignore,
  [ConfigProto.GResBanquetPointPush]: (message) => notify(game.FamousBanquetCommand.FamousBanquetPointPush, message),

  [ConfigProto.GResActivityDecodeMatchSuccess]: (message) => notify(game.ActivityCommand.DecodeMatchSuccess, message),
  [ConfigProto.GResActivityDecodeStepChange]: (message) => notify(game.ActivityCommand.DecodeStepChange, message),
  [ConfigProto.GResActivityDecodeSettle]: (message) => notify(game.ActivityCommand.DecodeSettle, message),
  [ConfigProto.GResActivtyDecodeChat]: (message) => notify(game.ActivityCommand.DecodeChat, message),
  [ConfigProto.GResActivityDecodeOtherGuess]: (message) =>
    notify(game.ActivityCommand.DecodeGuessNumber_Other, message),
  [ConfigProto.GResActivityDecodeAttemptGuess]: (message) =>
    notify(game.ActivityCommand.SyncAttemptGuessNumber, message),
  [ConfigProto.GResActivityDecodeKick]: () => notify(game.ActivityCommand.DecodeKickPlayer),

  [ConfigProto.GResActivityDelimitMatchSuccess]: (message) =>
    notify(game.ActivityCommand.DelimitLandMatchSuccess, message),
  [ConfigProto.GResActivityDelimitKick]: () => notify(game.ActivityCommand.DelimitLandKickPlayer),
  [ConfigProto.GResActivityDelimitStepChange]: (message) => notify(game.ActivityCommand.DelimitLandStepChange, message),
  [ConfigProto.GResActivityDelimitOtherDrawLine]: (message) =>
    notify(game.ActivityCommand.DelimitOtherDrawLine, message),
  [ConfigProto.GResActivityDelimitSettle]: (message) => notify(game.ActivityCommand.DelimitLandSettle, message),
  [ConfigProto.GResActivtyDelimitChat]: (message) => notify(game.ActivityCommand.DelimitLandChat, message),
};
