/*
 * Plays one athletics mission through the interface, skipping the fight with its jump button, and
 * compares the screen with what the practice world recorded.
 */
import { expect } from 'vitest';
import { athletics } from '../../practice/contest/athletics.ts';
import { enterCompany } from '../support/company.ts';
import { journey } from '../support/journey.ts';

journey('from the tool bar he wins a mission, and the next building opens', async ({ game }) => {
  const { player, account, faults } = await enterCompany(game, 'tycoon');
  const { world } = game.practice;
  const company = world.player(world.find(account)!);
  await player.tap('ToolBarPanel.AthleticsBtn');
  await player.tap('AthleticsSubView.Challenge');
  await player.see('AthleticeVsView');
  await player.tap('AthleticeVsView.JumpBtn');
  await player.tap('AthleticeVSDetail.EnterBtn');
  await player.read('AthleticsSubView', /9\/10/);
  await player.photograph('the road of athletics');
  // Eight missions beaten in the world go with 9/10 on the screen, which already points to the
  // next one.
  expect([athletics(company).beaten, faults]).toEqual([8, []]);
});
