import { chooseSeason, MoneyEvent, pay, type Player, type World } from '../../../practice/kit/index.ts';
import type { Sample, Samples, Visitor } from '../../../tests/tour/sample.ts';
import { ActivityTyps } from '../../core/shared/activityTypes.ts';
import { lumo } from '../../lumo.ts';

/** The player has spent some gold today. */
function inTheGames(player: Player, world: World): void {
  chooseSeason(world, 'games');
  pay(player, { gold: 88 }, MoneyEvent.BuyItem);
}

const secondTab = async (game: Visitor): Promise<void> => {
  lumo.UpManager.currentTagPanal?.selectTab(1);
  await game.wait(300);
};

const games = (open: Sample['open']): Sample => ({ like: 'tycoon', arrange: inTheGames, open });

const openStrive = (game: Visitor) => game.open(lumo.ActivityCommand.LanternAndLover, ActivityTyps.OfficialStrive);
const openHolders = async (game: Visitor): Promise<void> => {
  await openStrive(game);
  await game.tap(game.view('OfficialStriveInfo').img_rank);
};

export const samples: Samples = {
  RichRankingsView: games((game) => game.open(lumo.ActivityCommand.RichRankingsView)),
  RichTotleRankingsView: games(async (game) => {
    await game.open(lumo.ActivityCommand.RichRankingsView);
    await secondTab(game);
  }),
  RichRankingsListView: games((game) => game.open(lumo.ActivityCommand.RichRankingsListView)),
  RichRankingsYesListView: games(async (game) => {
    await game.open(lumo.ActivityCommand.RichRankingsListView);
    await secondTab(game);
  }),
  RichTotleRankingsListView: games((game) => game.open(lumo.ActivityCommand.RichTotleRankingsListView)),

  RoyalRankRewardView: games((game) => game.open(lumo.ActivityCommand.RoyalRankView)),
  RoyalRankListView: games(async (game) => {
    await game.open(lumo.ActivityCommand.RoyalRankView);
    await secondTab(game);
  }),

  OfficialStriveInfo: games(openStrive),
  OfficialStriveIndustryRank: games(openHolders),
  OfficialStriveAreaRank: games(async (game) => {
    await openHolders(game);
    await secondTab(game);
  }),
};
