import { FeatureCommand } from '../../core/FeatureCommand.ts';
import { note, text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type {
  GResActivityDecodeAttemptGuess,
  GResActivityDecodeCancelMatch,
  GResActivityDecodeGuess,
  GResActivityDecodeInfo,
  GResActivityDecodeMatch,
  GResActivityDecodeMatchSuccess,
  GResActivityDecodeOtherGuess,
  GResActivityDecodeSettle,
  GResActivityDecodeStepChange,
  GResActivityDelimitCancelMatch,
  GResActivityDelimitDrawLine,
  GResActivityDelimitInfo,
  GResActivityDelimitMatch,
  GResActivityDelimitMatchSuccess,
  GResActivityDelimitOtherDrawLine,
  GResActivityDelimitSettle,
  GResActivityDelimitStepChange,
  GResActivtyDecodeChat,
  GResActivtyDelimitChat,
} from '../../net/messages.ts';
import type { ChestTime } from '../minigame/expedition/ExpeditionBoxView.ts';
import { CHEST_NAMES } from '../minigame/expedition/ExpeditionItemType.ts';
import type { BoardChange, Chest, Move } from '../minigame/expedition/ExpeditionModel.ts';

const TITLE = { decode: 718500, delimit: 718570, prizes: 718513, matchRewards: 718516 };

/** The share of `ActivityCommand` for the board games and the duels. */
export class ActivityBoardCommand extends FeatureCommand {
  static readonly ExpeditionBoxView = this.answers('ExpeditionBoxView', (body: { data: Chest }) =>
    lumo.UpManager.popSmallView(new lumo.ExpeditionBoxView(body), text(CHEST_NAMES + body.data.type)),
  );
  static readonly PokerGameView = this.answers('PokerGameView', (tab: number | undefined) =>
    lumo.UpManager.tabView(
      text(732700),
      lumo.UpManager.tabTitles([732700, 732800, 732850, 732880]),
      ['PokerGameView', 'PokerGameRankView', 'PokerGameTypeReward', 'PokerGameRankReward'],
      tab ?? 0,
    ),
  );
  static readonly DecodeView = this.answers('DecodeView', (matchesAtOnce: boolean) =>
    lumo.UpManager.popView(new lumo.DecodeView(matchesAtOnce), text(TITLE.decode)),
  );
  static readonly DecodeRewardView = this.answers('DecodeRewardView', () =>
    lumo.UpManager.popSmallView(new lumo.DecodeRewardView(), text(TITLE.prizes)),
  );
  static readonly DecodeRewardTipsView = this.answers('DecodeRewardTipsView', () =>
    lumo.UpManager.popSmallView(new lumo.DecodeRewardTipsView(), text(TITLE.matchRewards)),
  );
  static readonly DelimitLandView = this.answers('DelimitLandView', (_: unknown) =>
    lumo.UpManager.popView(new lumo.DelimitLandView(), text(TITLE.delimit)),
  );
  static readonly DelimitLandRewardView = this.answers('DelimitLandRewardView', () =>
    lumo.UpManager.popSmallView(new lumo.DelimitLandRewardView(), text(TITLE.prizes)),
  );
  static readonly DelimitLandRewardTipsView = this.answers('DelimitLandRewardTipsView', () =>
    lumo.UpManager.popSmallView(new lumo.DelimitLandRewardTipsView(), text(TITLE.matchRewards)),
  );

  static readonly RefreshExpeditionView = note<BoardChange>('RefreshExpeditionView');
  static readonly RollExpeditionView = note<Move>('RollExpeditionView');
  static readonly ExpeditionView = note<unknown>('ExpeditionView');
  static readonly UpdateExpeditionBoxTime = note<ChestTime>('UpdateExpeditionBoxTime');
  static readonly PokerGame_Refresh = note('PokerGame_Refresh');
  static readonly PokerGameRank_Refresh = note('PokerGameRank_Refresh');
  static readonly DecodeInfo_Update = note<GResActivityDecodeInfo>('DecodeInfo_Update');
  static readonly DecodeMatch = note<GResActivityDecodeMatch>('DecodeMatch');
  static readonly DecodeMatchSuccess = note<GResActivityDecodeMatchSuccess>('DecodeMatchSuccess');
  static readonly DecodeMatchCancel = note<GResActivityDecodeCancelMatch>('DecodeMatchCancel');
  static readonly DecodeStepChange = note<GResActivityDecodeStepChange>('DecodeStepChange');
  static readonly DecodeGuessNumber = note<GResActivityDecodeGuess>('DecodeGuessNumber');
  static readonly DecodeSettle = note<GResActivityDecodeSettle>('DecodeSettle');
  static readonly DecodeGuessNumber_Other = note<GResActivityDecodeOtherGuess>('DecodeGuessNumber_Other');
  static readonly DecodeChat = note<GResActivtyDecodeChat>('DecodeChat');
  static readonly SyncAttemptGuessNumber = note<GResActivityDecodeAttemptGuess>('SyncAttemptGuessNumber');
  static readonly DecodeKickPlayer = note('DecodeKickPlayer');
  static readonly DecodeRewardView_Refresh = note('DecodeRewardView_Refresh');
  static readonly DelimitLandInfo_Update = note<GResActivityDelimitInfo>('DelimitLandInfo_Update');
  static readonly DelimitLandMatch = note<GResActivityDelimitMatch>('DelimitLandMatch');
  static readonly DelimitLandMatchSuccess = note<GResActivityDelimitMatchSuccess>('DelimitLandMatchSuccess');
  static readonly DelimitLandMatchCancel = note<GResActivityDelimitCancelMatch>('DelimitLandMatchCancel');
  static readonly DelimitLandStepChange = note<GResActivityDelimitStepChange>('DelimitLandStepChange');
  static readonly DelimitLand = note<GResActivityDelimitDrawLine>('DelimitLand');
  static readonly DelimitLandConfirm = note<number>('DelimitLandConfirm');
  static readonly DelimitOtherDrawLine = note<GResActivityDelimitOtherDrawLine>('DelimitOtherDrawLine');
  static readonly DelimitLandRoundSettle = note<unknown>('DelimitLandRoundSettle');
  static readonly DelimitLandSettle = note<GResActivityDelimitSettle>('DelimitLandSettle');
  static readonly DelimitLandChat = note<GResActivtyDelimitChat>('DelimitLandChat');
  static readonly DelimitLandKickPlayer = note('DelimitLandKickPlayer');
  static readonly DelimitLandRewardView_Refresh = note('DelimitLandRewardView_Refresh');
  static readonly DelimitLandView_Refresh = note<unknown>('DelimitLandView_Refresh');
}
