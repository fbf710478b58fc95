import { expect, test } from 'vitest';
import { landmarkOf, sitDown } from '../../../practice/contest/landmarks.ts';
import { play } from '../../../tests/support/play.ts';
import { lumo } from '../../lumo.ts';

test.each(['refuse', 'lose'] as const)(
  'nobody pays to call his clan to a landmark that it holds (%s)',
  async (befall) => {
    const game = await play({
      manners: '',
      like: 'tycoon',
      given: (player) => void sitDown(player, landmarkOf(player, 1), 1),
    });
    game[befall]('GReqClanLandMarkList');
    await game.open(lumo.ClanCommand.ClanLandmarkMainView, 1);
    await game.wait(12_000);
    const { silver } = game.player.role;
    const { btnCall } = game.view(lumo.ClanLandmarkMainView);
    if (!game.obstacle(btnCall)) await game.tap(btnCall);
    if (game.shows(lumo.UIDialog)) await game.confirm();
    await game.wait(500);
    expect(game.player.role.silver).toBe(silver);
  },
);
