import { FeatureCommand } from '../../core/FeatureCommand.ts';
import { note, text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type * as Message from '../../net/messages.ts';
import type { ChestPrize } from '../festival/draws/chest/TreasuryPreviewPanel.ts';
import type { LuckyChoice } from '../festival/draws/luckyShop/LuckyChangePanel.ts';
import type { ScratchOffer } from '../festival/draws/scratch/ScratchChangeView.ts';

/** A gift on a wheel's score bar. */
interface Gift {
  title: string;
  rewards: Message.GResRewards | null;
  index: number;
}

/** The share of `ActivityCommand` for the wheels, draws and lucky shops. */
export class ActivityDrawCommand extends FeatureCommand {
  static readonly Open_TreasuryPreviewPanel = this.answers(
    'Open_TreasuryPreviewPanel',
    (prizes: readonly ChestPrize[]) => lumo.UpManager.popSmallView(new lumo.TreasuryPreviewPanel(prizes), text(716551)),
  );
  static readonly Open_TreasuryRecordPanel = this.answers('Open_TreasuryRecordPanel', () =>
    lumo.UpManager.popSmallView(new lumo.TreasuryRecordPanel(), text(716541)),
  );
  static readonly IndianaResult = this.answers('IndianaResult', (detail: Message.GResItemDetailInfo) =>
    lumo.UpManager.popSmallView(new lumo.IndianaResult(detail), text(716951)),
  );
  static readonly TimelimitIndiana = this.answers('TimelimitIndiana', () =>
    lumo.UpManager.popView(new lumo.TimelimitIndianaPanel(), text(716801)),
  );
  static readonly ShowExtraRewardPanel = this.answers(
    'ShowExtraRewardPanel',
    ({ title, rewards }: Omit<Gift, 'index'>) =>
      lumo.UpManager.popSmallView(new lumo.ShowExtraRewardPanel(rewards), title),
  );
  static readonly RollerRewardPanel = this.answers('RollerRewardPanel', ({ title, rewards, index }: Gift) =>
    lumo.UpManager.popSmallView(new lumo.RollerRewardPanel(rewards, index), title),
  );
  static readonly IndianaDescribe = this.answers('IndianaDescribe', () =>
    lumo.UpManager.popSmallView(new lumo.IndianaDesc(), text(716851)),
  );
  static readonly ScratchTicketView = this.answers('ScratchTicketView', () =>
    lumo.UpManager.tabOneView(text('scratch.title'), text('scratch.title'), 'ScratchTicketView'),
  );
  static readonly ScratchCardView = this.answers('ScratchCardView', ({ type }: { type: 1 | 10 }) =>
    lumo.UpManager.popSmallView(new lumo.ScratchCardView(type), text('scratch.title')),
  );
  static readonly ScratchChangeView = this.answers('ScratchChangeView', (offer: ScratchOffer) =>
    lumo.UpManager.popView(new lumo.ScratchChangeView(offer), text(421011)),
  );
  static readonly LuckyShopView = this.answers('LuckyShopView', () =>
    lumo.UpManager.tabView(text(724400), [text(724401), text(724451)], ['LuckyShopView', 'ScoreShopView']),
  );
  static readonly LuckyChangePanel = this.answers('LuckyChangePanel', (choice: LuckyChoice) =>
    lumo.UpManager.popSmallView(new lumo.LuckyChangePanel(choice), text(724411)),
  );
  static readonly FestivalRollerRewardPanel = this.answers(
    'FestivalRollerRewardPanel',
    ({ title, rewards, index }: Gift) =>
      lumo.UpManager.popSmallView(new lumo.FestivalRollerRewardPanel(rewards, index), title),
  );
  static readonly FruitMachineRewardPanel = this.answers('FruitMachineRewardPanel', ({ title, rewards, index }: Gift) =>
    lumo.UpManager.popSmallView(new lumo.FruitMachineRewardPanel(rewards, index), title),
  );
  static readonly FruitMachineMoneyAward = this.answers('FruitMachineMoneyAward', (prize: number) =>
    lumo.UpManager.popSmallView(new lumo.FruitMoneyAwardInfo(prize), text(744737 + prize)),
  );
  static readonly ItemWheelRewardPanel = this.answers('ItemWheelRewardPanel', ({ title, rewards, index }: Gift) =>
    lumo.UpManager.popSmallView(new lumo.ItemWheelRewardPanel(rewards, index), title),
  );

  static readonly Open_TreasuryPanle = this.answers<unknown>('Open_TreasuryPanle');
  static readonly onrefreshTreasuryData = note('onrefreshTreasuryData');
  static readonly FruitMachineInfoRefresh = note('FruitMachineInfoRefresh');

  static readonly ScratchChangeView_Refresh = note<unknown>('ScratchChangeView_Refresh');
  static readonly IndianaDetailPanel = note<Message.GResItemDetailInfo>('IndianaDetailPanel');
  static readonly ChangeToDetailPanel = note<number>('ChangeToDetailPanel');
  static readonly IndianaCostRefresh = note('IndianaCostRefresh');
  static readonly RefreshCoinLuckyRoller = note('RefreshCoinLuckyRoller');
  static readonly ScratchCardView_Refresh = note<Message.GResScratchCard>('ScratchCardView_Refresh');
  static readonly ScratchTicketView_Refresh = note<Message.GResScratchCardInfo>('ScratchTicketView_Refresh');
  static readonly ScratchTicketView_Open = note<number>('ScratchTicketView_Open');
  static readonly ScratchTicketView_ChangeScore = note<number>('ScratchTicketView_ChangeScore');
  static readonly ScratChangeView_ChangeScore = note<number>('ScratChangeView_ChangeScore');
  static readonly LuckyShopView_Refresh = note<Message.GResLuckyShoppingList>('LuckyShopView_Refresh');
  static readonly ScoreShopView = note<unknown>('ScoreShopView');
  static readonly ScoreShopView_Refresh = note<{ luckyCoin: number }>('ScoreShopView_Refresh');
  static readonly RefreshFestivalRoller = note('RefreshFestivalRoller');
  static readonly GoldWheelView = note<unknown>('GoldWheelView');
  static readonly GoldWheelView_Refresh = note('GoldWheelView_Refresh');
  static readonly ItemWheel_Refresh = note('ItemWheel_Refresh');
}
