import { expect, test } from 'vitest';
import { play } from '../../../tests/support/play.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';

test('a landmark is called free only when the server has said so', async () => {
  const game = await play({ like: 'tycoon' });
  const free = text(312213);
  await game.tunnel(1000, async () => {
    await game.open(lumo.ClanCommand.ClanLandmarkView, 0);
    expect(game.read()).not.toContain(free);
  });
  expect(game.read()).toContain(free);
});
