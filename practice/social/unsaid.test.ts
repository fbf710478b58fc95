/*
 * Draws sixty sayings from four, with a foreign line after each.
 */
import { expect, test } from 'vitest';
import { diceFor } from '../kit/Dice.ts';
import { unsaid } from './unsaid.ts';

test('nobody repeats one of the last lines, whatever else was said in between', () => {
  const dice = diceFor('small talk');
  const said: string[] = [];
  for (let n = 0; n < 60; n++) {
    const line = unsaid(dice, 'chat.reply', 4, said);
    expect(said.slice(-4)).not.toContain(line);
    said.push(line, 'Hello!');
  }
  // The four sayings plus "Hello!": barring recent ones still lets each have its turn.
  expect(new Set(said).size).toBe(5);
});
