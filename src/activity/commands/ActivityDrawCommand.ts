import { sayMissing } from '../../core/unbuilt.ts';
import { note } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { GResRewards } from '../../net/messages.ts';
import { ActivityRankingCommand } from './ActivityRankingCommand.ts';

/** A gift on a wheel's score bar. */
interface Gift {
  title: string;
  rewards: GResRewards | null;
  index: number;
}

/** The share of `ActivityCommand` for the wheels, draws and lucky shops. */
export class ActivityDrawCommand extends ActivityRankingCommand {
  static readonly Open_TreasuryPreviewPanel = this.answers<unknown>('Open_TreasuryPreviewPanel', sayMissing);
  static readonly Open_TreasuryRecordPanel = this.answers<unknown>('Open_TreasuryRecordPanel', sayMissing);
  static readonly IndianaResult = this.answers<unknown>('IndianaResult', sayMissing);
  static readonly TimelimitIndiana = this.answers<unknown>('TimelimitIndiana', sayMissing);
  static readonly ShowExtraRewardPanel = this.answers(
    'ShowExtraRewardPanel',
    ({ title, rewards }: Omit<Gift, 'index'>) =>
      lumo.UpManager.popSmallView(new lumo.ShowExtraRewardPanel(rewards), title),
  );
  static readonly RollerRewardPanel = this.answers('RollerRewardPanel', ({ title, rewards, index }: Gift) =>
    lumo.UpManager.popSmallView(new lumo.RollerRewardPanel(rewards, index), title),
  );
  static readonly IndianaDescribe = this.answers<unknown>('IndianaDescribe', sayMissing);
  static readonly ScratchTicketView = this.answers<unknown>('ScratchTicketView', sayMissing);
  static readonly ScratchCardView = this.answers<unknown>('ScratchCardView', sayMissing);
  static readonly ScratchChangeView = this.answers<unknown>('ScratchChangeView', sayMissing);
  static readonly LuckyShopView = this.answers<unknown>('LuckyShopView', sayMissing);
  static readonly LuckyChangePanel = this.answers<unknown>('LuckyChangePanel', sayMissing);
  static readonly FestivalRollerRewardPanel = this.answers(
    'FestivalRollerRewardPanel',
    ({ title, rewards, index }: Gift) =>
      lumo.UpManager.popSmallView(new lumo.FestivalRollerRewardPanel(rewards, index), title),
  );
  static readonly FruitMachineRewardPanel = this.answers<unknown>('FruitMachineRewardPanel', sayMissing);
  static readonly FruitMachineMoneyAward = this.answers<unknown>('FruitMachineMoneyAward', sayMissing);
  static readonly ItemWheelRewardPanel = this.answers('ItemWheelRewardPanel', ({ title, rewards, index }: Gift) =>
    lumo.UpManager.popSmallView(new lumo.ItemWheelRewardPanel(rewards, index), title),
  );

  static readonly Open_TreasuryPanle = this.answers<unknown>('Open_TreasuryPanle');
  static readonly onrefreshTreasuryData = this.answers<unknown>('onrefreshTreasuryData');
  static readonly FruitMachineInfoRefresh = this.answers<unknown>('FruitMachineInfoRefresh');

  static readonly ScratchChangeView_Refresh = note<unknown>('ScratchChangeView_Refresh');
  static readonly IndianaDetailPanel = note<unknown>('IndianaDetailPanel');
  static readonly ChangeToDetailPanel = note<unknown>('ChangeToDetailPanel');
  static readonly IndianaCostRefresh = note<unknown>('IndianaCostRefresh');
  static readonly RefreshCoinLuckyRoller = note('RefreshCoinLuckyRoller');
  static readonly ScratchCardView_Refresh = note<unknown>('ScratchCardView_Refresh');
  static readonly ScratchTicketView_Refresh = note<unknown>('ScratchTicketView_Refresh');
  static readonly ScratchTicketView_Open = note<unknown>('ScratchTicketView_Open');
  static readonly ScratchTicketView_ChangeScore = note<unknown>('ScratchTicketView_ChangeScore');
  static readonly ScratChangeView_ChangeScore = note<unknown>('ScratChangeView_ChangeScore');
  static readonly LuckyShopView_Refresh = note<unknown>('LuckyShopView_Refresh');
  static readonly ScoreShopView = note<unknown>('ScoreShopView');
  static readonly ScoreShopView_Refresh = note<unknown>('ScoreShopView_Refresh');
  static readonly RefreshFestivalRoller = note('RefreshFestivalRoller');
  static readonly GoldWheelView = note<unknown>('GoldWheelView');
  static readonly GoldWheelView_Refresh = note('GoldWheelView_Refresh');
  static readonly ItemWheel_Refresh = note('ItemWheel_Refresh');
}
