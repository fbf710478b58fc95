import { FeatureCommand } from '../../core/FeatureCommand.ts';
import { note, text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { FestiveTree, TreeNews } from '../festival/tasks/christmas/ChristmasData.ts';
import type { GResKoiRewardWinners } from '../../net/messages.ts';
import type { PopTabView } from '../../ui/panel/PopTabView.ts';
import { lightTabDots } from '../festival/tasks/koi/tabDots.ts';

const TITLE = { words: 734001, pieces: 734101, lovers: 734301, koi: 734401, winners: 718513, pig: 'collect.pigTitle' };

const texts = (...keys: number[]): string[] => keys.map((key) => text(key));

function openChristmas(tab: 0 | 1): PopTabView | null {
  const window = lumo.UpManager.tabView(text(710700), texts(710701, 710721), ['ChristmasPoster', 'ExchangeGift'], tab);
  // Also marks the tab of the exchange.
  lumo.ChristmasData.haveExchange();
  return window;
}

/** The share of `ActivityCommand` for the events in which things are collected and exchanged. */
export class ActivityCollectCommand extends FeatureCommand {
  static readonly ChristmasPoster = this.answers('ChristmasPoster', () => openChristmas(0)?.playMusic('NewYear'));
  static readonly ChristmasExchangeGift = this.answers('ChristmasExchangeGift', () => openChristmas(1));
  static readonly ChristmasWater = this.answers('ChristmasWater', (tree: FestiveTree) =>
    lumo.UpManager.tabView(text(710700), [text(710701)], ['ChristmasWater'], 0, tree)?.playMusic('NewYear'),
  );
  static readonly CollectWordView_Open = this.answers('CollectWordView_Open', () =>
    lumo.UpManager.popView(new lumo.CollectWordView(), text(TITLE.words)),
  );
  static readonly CollectWordExchangeView_Open = this.answers('CollectWordExchangeView_Open', () =>
    lumo.UpManager.popView(new lumo.CollectWordExchangeView(), text(TITLE.words)),
  );
  static readonly CollectItemView = this.answers('CollectItemView', () =>
    lumo.UpManager.popView(new lumo.CollectItemView(), text(TITLE.pieces)),
  );
  static readonly CollectItemExchangeView = this.answers('CollectItemExchangeView', () =>
    lumo.UpManager.popView(new lumo.CollectItemExchangeView(), text(TITLE.pieces)),
  );
  static readonly ChnValentineView = this.answers('ChnValentineView', () =>
    lumo.UpManager.popView(new lumo.ChnValentineView(), text(TITLE.lovers)),
  );
  static readonly ChnValentineRankView = this.answers('ChnValentineRankView', () =>
    lumo.UpManager.tabView(text(734207), texts(734208, 734209), ['ChnValentineRankView', 'ChnValentineRewardRankView']),
  );
  static readonly DoubleEleven = this.answers('DoubleEleven', (tab: number | undefined) => {
    const pages = ['FancyCarpGiftView', 'CollectBlessingView', 'FancyCarpDrawView'] as const;
    lumo.UpManager.tabView(text(TITLE.koi), texts(734402, 734403, 734404), pages, tab ?? 0);
    lightTabDots();
  });
  static readonly FancyCarpDrawListView = this.answers('FancyCarpDrawListView', (id: number) => {
    const prize = lumo.DoubleElevenData.koi_list.findLast((one) => one.id === id);
    if (prize) lumo.UpManager.popSmallView(new lumo.FancyCarpDrawListView(prize), text(TITLE.winners));
  });
  static readonly NewYearPigView = this.answers('NewYearPigView', () =>
    lumo.UpManager.popView(new lumo.NewYearPigView(), text(TITLE.pig)),
  );

  static readonly CollectWordTaskFresh = this.answers('CollectWordTaskFresh');
  static readonly CollectItem_Refresh = this.answers('CollectItem_Refresh');
  static readonly ChnValentine_Refresh = this.answers('ChnValentine_Refresh');
  static readonly FancyCarpGift_Refresh = this.answers('FancyCarpGift_Refresh');
  static readonly CollectBlessing_Refresh = this.answers('CollectBlessing_Refresh');
  static readonly NewYearPig_Refresh = this.answers('NewYearPig_Refresh');

  static readonly ChristmasPoster_Refresh = note<unknown>('ChristmasPoster_Refresh');
  static readonly ChristmasExchangeGift_Refresh = note('ChristmasExchangeGift_Refresh');
  static readonly ChristmasWater_Refresh = note<TreeNews>('ChristmasWater_Refresh');
  static readonly ChristmasWater_ClearCd = note<TreeNews>('ChristmasWater_ClearCd');
  static readonly ChristmasWater_Water = note('ChristmasWater_Water');
  static readonly ExchangeMarket_Refresh = note('ExchangeMarket_Refresh');
  static readonly CollectItemExchange_Refresh = note('CollectItemExchange_Refresh');
  static readonly CollectItem_RefreshTask = note('CollectItem_RefreshTask');
  static readonly ChnValentine_RefreshTask = note('ChnValentine_RefreshTask');
  static readonly ChnValentineRankView_Refresh = note('ChnValentineRankView_Refresh');
  static readonly ChnValentineRewardRankView_Refresh = note('ChnValentineRewardRankView_Refresh');
  static readonly CollectBlessing_RefreshTask = note('CollectBlessing_RefreshTask');
  static readonly FancyCarpDrawView_Refresh = note('FancyCarpDrawView_Refresh');
  static readonly FancyCarpDrawListView_Refresh = note<GResKoiRewardWinners>('FancyCarpDrawListView_Refresh');
  static readonly NewYearPig_RefreshTask = note('NewYearPig_RefreshTask');
}
