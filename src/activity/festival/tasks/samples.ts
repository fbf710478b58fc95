import { chooseSeason, give, happened, MoneyEvent, type Player, type Season } from '../../../../practice/kit/index.ts';
import type { World } from '../../../../practice/world.ts';
import type { Samples } from '../../../../tests/tour/sample.ts';
import { lumo } from '../../../lumo.ts';

/** Does a task of each group, and begins with some others. */
export function busyDay(player: Player): void {
  happened(player, 'bankCredit', { cash: 1000 });
  happened(player, 'shipIncome', { count: 20_000 });
  happened(player, 'friendCoopTime', { count: 3 });
  for (let n = 0; n < 2; n++) happened(player, 'auctionTimes', {});
  happened(player, 'staffTrained', { count: 2 });
}

/** A company in the middle of the events of a season: some tasks done, and half of what the exchanges want. */
const inSeason = (season: Season) => (player: Player, world: World) => {
  chooseSeason(world, season);
  busyDay(player);
  const item = [9875, 9876, 9877, 9878, 9868].map((id) => ({ id, num: 6 }));
  give(player, { item }, MoneyEvent.TaskAward);
};

export const samples: Samples = {
  ChnValentineView: {
    arrange: inSeason('fairs'),
    open: (game) => game.open(lumo.ActivityCommand.ChnValentineView),
  },
  /** The first of these tasks waits for the others. */
  'ChnValentineView.friends': {
    arrange: inSeason('fairs'),
    async open(game) {
      await game.open(lumo.ActivityCommand.ChnValentineView);
      await game.tap(game.view('ChnValentineView').m_pTaskList.rowAt(2));
    },
  },
  ChnValentineRankView: {
    arrange: inSeason('fairs'),
    open: (game) => game.open(lumo.ActivityCommand.ChnValentineRankView),
  },
  ChnValentineRewardRankView: {
    arrange: inSeason('fairs'),
    async open(game) {
      await game.open(lumo.ActivityCommand.ChnValentineRankView);
      lumo.UpManager.currentTagPanal?.selectTab(1);
      await game.wait(300);
    },
  },
  CollectItemView: {
    arrange: inSeason('fairs'),
    open: (game) => game.open(lumo.ActivityCommand.CollectItemView),
  },
  CollectItemExchangeView: {
    arrange: inSeason('fairs'),
    open: (game) => game.open(lumo.ActivityCommand.CollectItemExchangeView),
  },
  CollectWordView: {
    arrange: inSeason('winter'),
    open: (game) => game.open(lumo.ActivityCommand.CollectWordView_Open),
  },
  CollectWordExchangeView: {
    arrange: inSeason('winter'),
    open: (game) => game.open(lumo.ActivityCommand.CollectWordExchangeView_Open),
  },
  NewYearPigView: {
    arrange: inSeason('sales'),
    open: (game) => game.open(lumo.ActivityCommand.NewYearPigView),
  },
  FancyCarpGiftView: {
    arrange: inSeason('fairs'),
    open: (game) => game.open(lumo.ActivityCommand.DoubleEleven, 0),
    allow: { aged: { lblJoined: 'Others go on joining.' } },
  },
  CollectBlessingView: {
    arrange: inSeason('fairs'),
    open: (game) => game.open(lumo.ActivityCommand.DoubleEleven, 1),
  },
  FancyCarpDrawView: {
    arrange: inSeason('fairs'),
    open: (game) => game.open(lumo.ActivityCommand.DoubleEleven, 2),
    allow: { aged: { list: 'Others go on spending their blessings.' } },
  },
  ExchangeGift: {
    arrange(player, world) {
      chooseSeason(world, 'winter');
      give(player, { item: [9871, 9872].map((id) => ({ id, num: 3 })) }, MoneyEvent.TaskAward);
    },
    open: (game) => game.open(lumo.ActivityCommand.ChristmasExchangeGift),
  },
  FancyCarpDrawListView: {
    arrange: inSeason('fairs'),
    open: (game) => game.open(lumo.ActivityCommand.FancyCarpDrawListView, lumo.DoubleElevenData.koi_list.at(-1)!.id),
    allow: { aged: { FancyCarpDrawListView: 'The last koi of another day is another one.' } },
  },
};
