/*
 * Tells the tour how to bring up the friends windows, each in a given state. Most views come
 * twice: in the `tycoon` game, and under a name ending in `.empty` in a game without that setting.
 */
import type { Samples, Visitor } from '../../../tests/tour/sample.ts';
import { lumo } from '../../lumo.ts';

const tab = (index: number) => (game: Visitor) => game.open(lumo.SocialFriendsCommand.MAIN, index);
const searchTab = (index: number) => (game: Visitor) => game.open(lumo.SocialFriendsCommand.APPLY, index);

export const samples: Samples = {
  FriendsListView: { like: 'tycoon', open: tab(0) },
  'FriendsListView.empty': tab(0),
  OptimisiticFriendsListView: { like: 'tycoon', open: tab(1) },
  'OptimisiticFriendsListView.empty': tab(1),
  RivalFriendsListView: { like: 'tycoon', open: tab(2) },
  'RivalFriendsListView.empty': tab(2),
  ShildListView: { like: 'tycoon', open: tab(3) },
  'ShildListView.empty': tab(3),
  SearchFriendsListView: {
    // The window must be open before its search field can be found and typed into.
    async open(game) {
      await searchTab(0)(game);
      await game.type(game.view('SearchFriendsListView').searchLabel, 'sea');
    },
    allow: { aged: { IncomeLabel: 'It is that of the hour of the search.' } },
  },
  ApplyFriendsListView: { like: 'tycoon', open: searchTab(1) },
  'ApplyFriendsListView.empty': searchTab(1),
  FriendPresent: {
    like: 'tycoon',
    // Needs a game with at least one friend, as the first one becomes the receiver. The first row
    // is selected so that the sample shows a choice.
    async open(game) {
      await game.open(lumo.SocialFriendsCommand.FRIEND_PRESENT, lumo.SocialData.FriendsList[0]);
      game.view('FriendPresent').m_pListview.selectedIndex = 0;
    },
  },
};
