import { expect } from 'vitest';
import { chooseSeason } from '../../practice/kit/index.ts';
import { decode } from '../../practice/match/decode.ts';
import { delimit } from '../../practice/match/delimit.ts';
import { enterCompany } from '../support/company.ts';
import type { Game } from '../support/game.ts';
import { journey } from '../support/journey.ts';

/** A step that waits for the finger, however busy the machine is. */
const PATIENT = 600;

async function enterInSeason(game: Game) {
  chooseSeason(game.practice.world, 'games');
  const visit = await enterCompany(game, 'complete');
  const { world } = game.practice;
  return { ...visit, boss: world.player(world.find(visit.account)!) };
}

journey('the wheels of the code lock are dialled, and the guess is judged', async ({ game }) => {
  const { page, player, faults, boss } = await enterInSeason(game);
  decode.start(boss).since += PATIENT;
  await player.tap('MenuPanel.DecodeBtn');
  const hundreds = 'DecodeView.scroller_1';
  await player.see(hundreds);
  const wheel = (await page.evaluate(() => lumoTest!.rect('DecodeView', 'scroller_1')))!;
  await player.drag(hundreds, { x: wheel.x + wheel.width / 2, y: wheel.y - 100 }, 20);
  await player.frames(90);
  await player.photograph('the dials of the code lock');
  await player.tap('DecodeView.group_match');
  await expect.poll(() => decode.find(boss)?.game.values[0]).toBeGreaterThan(99);
  expect(faults).toEqual([]);
});

journey('a finger draws a line through the land, and the line is confirmed', async ({ game }) => {
  const { page, player, faults, boss } = await enterInSeason(game);
  delimit.start(boss).since += PATIENT;
  await player.tap('MenuPanel.DelimitLandBtn');
  await player.see('DelimitLandView.sure_btn');
  const board = (await page.evaluate(() => lumoTest!.rect('DelimitLandView', 'group_cake')))!;
  const at = (x: number, y: number) => ({ x: board.x + x * board.width, y: board.y + y * board.height });
  await player.drag(at(0.2, 0.3), at(0.8, 0.7), 20);
  await player.photograph('a line through the land');
  await expect.poll(() => delimit.find(boss)?.game.cut ?? null).not.toBeNull();
  await player.tap('DelimitLandView.sure_btn');
  await expect.poll(() => delimit.find(boss)?.game.scores.length).toBe(1);
  await player.read('DelimitLandView', /x\d+\.\d/);
  await player.photograph('what a cut has brought');
  expect(faults).toEqual([]);
});
