/*
 * Checks how judge sorts hands into types and how beats compares two of them.
 */
import { describe, expect, test } from 'vitest';
import { beats, type Card, judge } from './hands.ts';

/** "s14 h13": suits by their English letter. */
const hand = (cards: string): Card[] =>
  cards.split(' ').map((card) => ({ tag: 'dchs'.indexOf(card[0]) + 1, num: Number(card.slice(1)) }));

// The ace is tried at both ends of a straight, and in the middle, where 13, 14, 2, 3, 4 counts as
// high card only.
describe('a hand', () => {
  test.each([
    ['s10 s11 s12 s13 s14', 1],
    ['h6 h7 h8 h9 h10', 2],
    ['h14 h2 h3 h4 h5', 2],
    ['s14 h14 c14 d14 s2', 3],
    ['s13 h13 c13 c2 h2', 4],
    ['s2 s3 s7 s9 s10', 5],
    ['s5 h6 c7 d8 d9', 6],
    ['s14 h2 c3 d4 d5', 6],
    ['s13 h14 c2 d3 d4', 10],
    ['s10 h10 d10 s13 d2', 7],
    ['s13 h13 c9 h9 s14', 8],
    ['h5 c5 s12 h13 d4', 9],
    ['s14 h11 h9 c4 c3', 10],
  ])('%s is of type %d', (cards, type) => expect(judge(hand(cards))).toBe(type));

  // Pairs are compared before the other cards, 14-2-3-4-5 counts as five high and loses to six
  // high, and equal ranks beat nobody, since suits do not count.
  test.each([
    ['h5 c5 s12 h13 d4', 's14 h11 h9 c4 c3', true],
    ['h6 c6 s2 h3 d4', 'h5 c5 s14 h13 d4', true],
    ['h5 c5 s14 h3 d4', 's5 d5 s13 h12 d11', true],
    ['s14 h2 c3 d4 d5', 's2 h3 c4 d5 d6', false],
    ['s14 h11 h9 c4 c3', 'h14 s11 s9 d4 d3', false],
  ])('%s beats %s: %s', (one, other, wins) => expect(beats(hand(one), hand(other))).toBe(wins));
});
