import { expect, test } from 'vitest';
import { play, type Playing } from '../../../../tests/support/play.ts';
import { lumo } from '../../../lumo.ts';

// Over a new line an open window asks again for what it has asked before. That must not take the place of what the
// player has asked for last.

async function openSearch() {
  const game = await play({ manners: '', language: 'En' });
  await game.open(lumo.SocialFriendsCommand.APPLY, 0);
  const view = game.view(lumo.SearchFriendsListView);
  return {
    game,
    found: () => view.box.items.map(({ rid }) => rid),
    async search(name: string) {
      await game.type(view.searchLabel, name);
      await game.tap(view.m_pSearchBtn);
    },
  };
}

test.each<[string, (game: Playing, search: () => Promise<void>) => Promise<void>]>([
  ['the line breaks', (game, search) => game.breakLine(search, 5000)],
  ['he looks away', (game, search) => game.lookAway(search).then(() => game.wait(5000))],
])('who searches as %s finds whom he has sought last', async (_, meanwhile) => {
  const { game, found, search } = await openSearch();
  await search('sea');
  const sought = found();
  await search('new');
  expect(found()).not.toEqual(sought);
  await meanwhile(game, () => search('sea'));
  expect(found()).toEqual(sought);
});

test('whom a first search has found does not give way to those whom the server recommends', async () => {
  const { game, found, search } = await openSearch();
  await game.breakLine(() => search('sea'), 5000);
  const seen = found();
  await search('sea');
  expect(seen).toEqual(found());
});
