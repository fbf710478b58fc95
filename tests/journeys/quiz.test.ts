/*
 * Leads from the day's programme into the quiz and answers its first question. The season is
 * chosen and the clock set to noon before the first tap, because the journey counts on the quiz
 * being the first row of the list.
 */
import { expect } from 'vitest';
import { chooseSeason } from '../../practice/kit/index.ts';
import { enterCompany } from '../support/company.ts';
import { journey } from '../support/journey.ts';

journey("the day's programme leads to the quiz, and the first answer to the second question", async ({ game }) => {
  chooseSeason(game.practice.world, 'sales');
  const { player, faults } = await enterCompany(game, 'tycoon', '12:00:00');
  await player.tap('MenuPanel.DailyActivityBtn');
  await player.tap('DailyActivityList.list.list.0');
  await player.tap('KnowExplainPanel.btn_begin');
  await player.tap('KnowAnswerPanel.keyItem2');
  await player.tap('KnowAnswerPanel.btn_commit');
  // The number alone on its line shows that the second question has replaced the first.
  await player.read('KnowAnswerPanel', /\n2\.\n/);
  await player.photograph('the second question of the quiz');
  expect(faults).toEqual([]);
});
