/*
 * Plays through one case: one secretary is made the companion, another is then chosen, and the
 * page is refreshed. The choice must outlast the refresh, and the message about the companion must
 * not come twice.
 */
import { expect, test } from 'vitest';
import { secretarySkills } from '../../../practice/secretary/skills.ts';
import { play } from '../../../tests/support/play.ts';
import { SecretarySkill } from '../../core/shared/secretaryTypes.ts';
import { lumo } from '../../lumo.ts';

const { Trade, Visit } = SecretarySkill;

test('over a new line the chosen secretary stays chosen, and nobody is told again who accompanies him', async () => {
  const game = await play({ manners: '', given: (player) => void secretarySkills(player).owned.push(Trade, Visit) });
  await game.open(lumo.SSecretaryCommand.SSecretary_OPEN_SKILL, Trade);
  const page = game.view(lumo.SSecretary);
  await game.tap(page.btn1);
  await game.confirm();
  await game.wait(4000);
  // Counted after the companion's message has been shown, so only messages that come later are
  // compared.
  const told = game.toasts.length;
  const strip = page.m_pListIcon.list;
  const place = (strip.dataSource!.source as { skill_id: number }[]).findIndex(({ skill_id }) => skill_id === Visit);
  // Trade now accompanies the player while Visit is chosen, so a fallback to the companion would
  // be noticed.
  await game.tap(game.row(strip, place));
  await game.lookAway(() => {});
  await game.wait(4000);
  expect([game.toasts.slice(told), page.current_select?.skill_id]).toEqual([[], Visit]);
});
