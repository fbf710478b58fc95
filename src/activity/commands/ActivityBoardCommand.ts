import { FeatureCommand } from '../../core/FeatureCommand.ts';
import { sayMissing } from '../../core/unbuilt.ts';
import { note } from '../../core/words.ts';

/** The share of `ActivityCommand` for the board games and the duels. */
export class ActivityBoardCommand extends FeatureCommand {
  static readonly ExpeditionBoxView = this.answers<unknown>('ExpeditionBoxView', sayMissing);
  static readonly PokerGameView = this.answers<unknown>('PokerGameView', sayMissing);
  static readonly DecodeView = this.answers<unknown>('DecodeView', sayMissing);
  static readonly DecodeRewardView = this.answers<unknown>('DecodeRewardView', sayMissing);
  static readonly DecodeRewardTipsView = this.answers<unknown>('DecodeRewardTipsView', sayMissing);
  static readonly DelimitLandView = this.answers<unknown>('DelimitLandView', sayMissing);
  static readonly DelimitLandRewardView = this.answers<unknown>('DelimitLandRewardView', sayMissing);
  static readonly DelimitLandRewardTipsView = this.answers<unknown>('DelimitLandRewardTipsView', sayMissing);

  static readonly RefreshExpeditionView = note<unknown>('RefreshExpeditionView');
  static readonly RollExpeditionView = note<unknown>('RollExpeditionView');
  static readonly ExpeditionView = note<unknown>('ExpeditionView');
  static readonly UpdateExpeditionBoxTime = note<unknown>('UpdateExpeditionBoxTime');
  static readonly PokerGame_Refresh = note<unknown>('PokerGame_Refresh');
  static readonly PokerGameRank_Refresh = note<unknown>('PokerGameRank_Refresh');
  static readonly DecodeInfo_Update = note<unknown>('DecodeInfo_Update');
  static readonly DecodeMatch = note<unknown>('DecodeMatch');
  static readonly DecodeMatchSuccess = note<unknown>('DecodeMatchSuccess');
  static readonly DecodeMatchCancel = note<unknown>('DecodeMatchCancel');
  static readonly DecodeStepChange = note<unknown>('DecodeStepChange');
  static readonly DecodeGuessNumber = note<unknown>('DecodeGuessNumber');
  static readonly DecodeSettle = note<unknown>('DecodeSettle');
  static readonly DecodeGuessNumber_Other = note<unknown>('DecodeGuessNumber_Other');
  static readonly DecodeChat = note<unknown>('DecodeChat');
  static readonly SyncAttemptGuessNumber = note<unknown>('SyncAttemptGuessNumber');
  static readonly DecodeKickPlayer = note<unknown>('DecodeKickPlayer');
  static readonly DecodeRewardView_Refresh = note<unknown>('DecodeRewardView_Refresh');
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
