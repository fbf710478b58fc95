/*
 * These tests check that words typed but not yet sent survive an interruption. Each opens a clan
 * screen as vice president, starts editing the first row, puts text in its input, breaks off with
 * lookAway or breakLine and waits. The row is then fetched again from the page, because a list may
 * have rebuilt its rows meanwhile.
 */
import { expect, test } from 'vitest';
import { seatAs } from '../../../practice/clan/posts.ts';
import { play } from '../../../tests/support/play.ts';
import { ClanPosition } from '../../core/shared/clanTypes.ts';
import { lumo } from '../../lumo.ts';
import type { ClanRulesEditItem } from './ClanRulesItem.ts';

const asVice = () =>
  play({ like: 'tycoon', manners: '', given: (player) => void seatAs(player, ClanPosition.VicePresident) });

test("over a new line the clan's letter that is being written stays", async () => {
  const game = await asVice();
  await game.open(lumo.ClanCommand.ClanMailView, 1);
  const page = game.view(lumo.ClanAutoMailView);
  const { input } = (page.grpMails.children[0] as InstanceType<typeof lumo.ClanAutoMailItem>).words;
  await game.tap(page.btnEdit);
  await game.type(input, 'Be here at eight');
  await game.lookAway(() => {});
  await game.wait(4000);
  // The input taken before the interruption may no longer be on the screen, and would still hold
  // its text. Looking the row up afresh makes the check fail if a new, blank row has taken its
  // place.
  const now = page.grpMails.children[0] as InstanceType<typeof lumo.ClanAutoMailItem>;
  expect(now.words.input.text).toBe('Be here at eight');
});

test('over a new line the rule that is being written stays', async () => {
  const game = await asVice();
  await game.open(lumo.ClanCommand.ClanRulesPanel);
  const { btnEdit, rules } = game.view(lumo.ClanRulesPanel);
  await game.tap(btnEdit);
  const { input } = game.row<ClanRulesEditItem>(rules.list, 0);
  await game.tap(input);
  input.text = 'Be kind';
  await game.breakLine(() => {});
  await game.wait(4000);
  expect(game.row<ClanRulesEditItem>(rules.list, 0).input.text).toBe('Be kind');
});
