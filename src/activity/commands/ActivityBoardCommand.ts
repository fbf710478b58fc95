import { FeatureCommand } from '../../core/FeatureCommand.ts';
import { sayMissing } from '../../core/unbuilt.ts';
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
  GResActivtyDecodeChat,
} from '../../net/messages.ts';

const TITLE = { decode: 718500, prizes: 718513, matchRewards: 718516 };

/** The share of `ActivityCommand` for the board games and the duels. */
export class ActivityBoardCommand extends FeatureCommand {
  static readonly ExpeditionBoxView = this.answers<unknown>('ExpeditionBoxView', sayMissing);
  static readonly PokerGameView = this.answers<unknown>('PokerGameView', sayMissing);
  static readonly DecodeView = this.answers('DecodeView', (matchesAtOnce: boolean) =>
    lumo.UpManager.popView(new lumo.DecodeView(matchesAtOnce), text(TITLE.decode)),
  );
  static readonly DecodeRewardView = this.answers('DecodeRewardView', () =>
    lumo.UpManager.popSmallView(new lumo.DecodeRewardView(), text(TITLE.prizes)),
  );
  static readonly DecodeRewardTipsView = this.answers('DecodeRewardTipsView', () =>
    lumo.UpManager.popSmallView(new lumo.DecodeRewardTipsView(), text(TITLE.matchRewards)),
  );
  static readonly DelimitLandView = this.answers<unknown>('DelimitLandView', sayMissing);
  static readonly DelimitLandRewardView = this.answers<unknown>('DelimitLandRewardView', sayMissing);
  static readonly DelimitLandRewardTipsView = this.answers<unknown>('DelimitLandRewardTipsView', sayMissing);

  static readonly RefreshExpeditionView = note<unknown>('RefreshExpeditionView');
  static readonly RollExpeditionView = note<unknown>('RollExpeditionView');
  static readonly ExpeditionView = note<unknown>('ExpeditionView');
  static readonly UpdateExpeditionBoxTime = note<unknown>('UpdateExpeditionBoxTime');
  static readonly PokerGame_Refresh = note<unknown>('PokerGame_Refresh');
  static readonly PokerGameRank_Refresh = note<unknown>('PokerGameRank_Refresh');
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
  static readonly DelimitLandInfo_Update = note<unknown>('DelimitLandInfo_Update');
  static readonly DelimitLandMatch = note<unknown>('DelimitLandMatch');
  static readonly DelimitLandMatchSuccess = note<unknown>('DelimitLandMatchSuccess');
  static readonly DelimitLandMatchCancel = note<unknown>('DelimitLandMatchCancel');
  static readonly DelimitLandStepChange = note<unknown>('DelimitLandStepChange');
  static readonly DelimitLand = note<unknown>('DelimitLand');
  static readonly DelimitLandConfirm = note<unknown>('DelimitLandConfirm');
  static readonly DelimitOtherDrawLine = note<unknown>('DelimitOtherDrawLine');
  static readonly DelimitLandRoundSettle = note<unknown>('DelimitLandRoundSettle');
  static readonly DelimitLandSettle = note<unknown>('DelimitLandSettle');
  static readonly DelimitLandChat = note<unknown>('DelimitLandChat');
  static readonly DelimitLandKickPlayer = note<unknown>('DelimitLandKickPlayer');
  static readonly DelimitLandRewardView_Refresh = note<unknown>('DelimitLandRewardView_Refresh');
  static readonly DelimitLandView_Refresh = note<unknown>('DelimitLandView_Refresh');
}
