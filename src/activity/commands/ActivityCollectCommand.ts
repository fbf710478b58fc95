import { sayMissing } from '../../core/unbuilt.ts';
import { note } from '../../core/words.ts';
import { ActivityDrawCommand } from './ActivityDrawCommand.ts';

/** The share of `ActivityCommand` for the events in which things are collected and exchanged. */
export class ActivityCollectCommand extends ActivityDrawCommand {
  static readonly ChristmasPoster = this.answers<unknown>('ChristmasPoster', sayMissing);
  static readonly ChristmasExchangeGift = this.answers<unknown>('ChristmasExchangeGift', sayMissing);
  static readonly ChristmasWater = this.answers<unknown>('ChristmasWater', sayMissing);
  static readonly CollectWordView_Open = this.answers<unknown>('CollectWordView_Open', sayMissing);
  static readonly CollectWordExchangeView_Open = this.answers<unknown>('CollectWordExchangeView_Open', sayMissing);
  static readonly CollectItemView = this.answers<unknown>('CollectItemView', sayMissing);
  static readonly CollectItemExchangeView = this.answers<unknown>('CollectItemExchangeView', sayMissing);
  static readonly ChnValentineView = this.answers<unknown>('ChnValentineView', sayMissing);
  static readonly ChnValentineRankView = this.answers<unknown>('ChnValentineRankView', sayMissing);
  static readonly DoubleEleven = this.answers<unknown>('DoubleEleven', sayMissing);
  static readonly FancyCarpDrawListView = this.answers<unknown>('FancyCarpDrawListView', sayMissing);
  static readonly NewYearPigView = this.answers<unknown>('NewYearPigView', sayMissing);

  static readonly CollectWordTaskFresh = this.answers<unknown>('CollectWordTaskFresh');
  static readonly CollectItem_Refresh = this.answers<unknown>('CollectItem_Refresh');
  static readonly ChnValentine_Refresh = this.answers<unknown>('ChnValentine_Refresh');
  static readonly FancyCarpGift_Refresh = this.answers<unknown>('FancyCarpGift_Refresh');
  static readonly CollectBlessing_Refresh = this.answers<unknown>('CollectBlessing_Refresh');
  static readonly NewYearPig_Refresh = this.answers<unknown>('NewYearPig_Refresh');

  static readonly ChristmasPoster_Refresh = note<unknown>('ChristmasPoster_Refresh');
  static readonly ChristmasExchangeGift_Refresh = note<unknown>('ChristmasExchangeGift_Refresh');
  static readonly ChristmasWater_Refresh = note<unknown>('ChristmasWater_Refresh');
  static readonly ChristmasWater_ClearCd = note<unknown>('ChristmasWater_ClearCd');
  static readonly ChristmasWater_Water = note<unknown>('ChristmasWater_Water');
  static readonly ExchangeMarket_Refresh = note<unknown>('ExchangeMarket_Refresh');
  static readonly CollectItemExchange_Refresh = note<unknown>('CollectItemExchange_Refresh');
  static readonly CollectItem_RefreshTask = note<unknown>('CollectItem_RefreshTask');
  static readonly ChnValentine_RefreshTask = note<unknown>('ChnValentine_RefreshTask');
  static readonly ChnValentineRankView_Refresh = note<unknown>('ChnValentineRankView_Refresh');
  static readonly ChnValentineRewardRankView_Refresh = note<unknown>('ChnValentineRewardRankView_Refresh');
  static readonly CollectBlessing_RefreshTask = note<unknown>('CollectBlessing_RefreshTask');
  static readonly FancyCarpDrawView_Refresh = note<unknown>('FancyCarpDrawView_Refresh');
  static readonly FancyCarpDrawListView_Refresh = note<unknown>('FancyCarpDrawListView_Refresh');
  static readonly NewYearPig_RefreshTask = note<unknown>('NewYearPig_RefreshTask');
}
