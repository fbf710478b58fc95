import { expect, test } from 'vitest';
import { play } from '../../../../tests/support/play.ts';
import { lumo } from '../../../lumo.ts';

test.each(['lookAway', 'breakLine'] as const)(
  'who begins the quiz as his line breaks finds the first question (%s)',
  async (way) => {
    const game = await play({ like: 'tycoon', manners: '' });
    await game.open(lumo.KnowCommand.OpenView);
    const { btn_begin } = game.view(lumo.KnowExplainPanel);
    await game[way](() => game.tap(btn_begin));
    await game.wait(4000);
    expect(game.shows(lumo.KnowAnswerPanel)).toBe(true);
  },
);
