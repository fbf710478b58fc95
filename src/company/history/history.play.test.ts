import { expect, onTestFinished, test } from 'vitest';
import { DAY } from '../../../practice/kit/index.ts';
import { history } from '../../../practice/rules/03-company-history.ts';
import { play } from '../../../tests/support/play.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { Milestone } from '../../net/messages.ts';
import { photoOf } from './milestones.ts';

test('the chronicle is grouped by date, and its pages turn back to the founding', async () => {
  const name = '7<color=ff0000>Up';
  const game = await play({
    language: 'En',
    given(player) {
      const at = (ago: number) => ({ level: 1, happen_time: player.seconds - ago, value_two: '' });
      history(player).list = [
        { ...at(7 * DAY), type: 101, value_one: name },
        { ...at(0), type: 103, value_one: '3', value_two: '2' },
        { ...at(60), type: 107, value_one: '20000' },
      ];
    },
  });
  await game.open(lumo.CompanyCommand.COMPANY, { index: 3 });
  const { days, grpContents } = game.view(lumo.CompanyPhylogenyView);
  expect(days.items.map((day) => day.map(({ pages }) => pages))).toEqual([[3, 2], [1]]);

  await game.tap(text(410103));
  const page = game.view(lumo.CompanyPhylogenyDesc);
  expect(game.read(page)).toContain(text(601004));
  await game.tap(page.NextBtn);
  expect(game.read(page)).toContain('20,000');
  await game.tap(page.NextBtn);
  expect([game.read(page), page.NextBtn.visible]).toEqual([expect.stringMatching(/7.color=ff0000.Up/), false]);
  await game.tap(page.CloseBtn);
  expect(grpContents.visible).toBe(true);
});

test('a milestone that is newer than our photos has none', async () => {
  await play();
  const { CompanyPhylogeny } = lumo.Config;
  CompanyPhylogeny[199] = CompanyPhylogeny[101];
  onTestFinished(() => void delete CompanyPhylogeny[199]);
  expect([101, 199].map((type) => photoOf({ type } as Milestone))).toEqual(['FCompanyPhoto_101_png', null]);
});
