/*
 * Holds the fixed looks of the people in the game as plain data, with nothing computed. In both
 * lists the position is what tells people apart, so inserting or reordering entries would give
 * existing numbers another face. Flags such as woman, beard, glasses and laughs are written only
 * where they are true. A tie colour is left out exactly for those who wear 'open' or 'blouse'.
 */
import type { Person } from './person.ts';

/** Whoever a player can be, in the order of the choice. */
export const founders: readonly Person[] = [
  { skin: '#f6c5a1', hair: '#3d2a20', cut: 0, suit: '#e08a3c', tie: '#2f7f86', wear: 'vest', laughs: true },
  { woman: true, skin: '#ffdfc8', hair: '#4a2d22', cut: 1, suit: '#34508c', tie: '#f0647a', wear: 'bow' },
  { skin: '#dba27a', hair: '#2b211d', cut: 2, suit: '#4d5b68', tie: '#ffc53d', wear: 'knit', beard: true },
  { woman: true, skin: '#fbd3b8', hair: '#22242f', cut: 2, suit: '#ee7284', wear: 'open', laughs: true },
  { skin: '#fbd3b8', hair: '#262a38', cut: 4, suit: '#7c68b8', tie: '#3a3f52', wear: 'knit', glasses: true },
  { woman: true, skin: '#ffdfc8', hair: '#9a5f34', cut: 3, suit: '#2f8f8a', tie: '#ffc53d', wear: 'scarf' },
];

/** In the order of their numbers: two men, then the women. */
export const secretaries: readonly Person[] = [
  { skin: '#f6c5a1', hair: '#22242f', cut: 1, suit: '#34508c', tie: '#3aa0e8', wear: 'tie' },
  { skin: '#dba27a', hair: '#5b3a29', cut: 3, suit: '#2f8f8a', tie: '#f0647a', wear: 'vest', laughs: true },
  { woman: true, skin: '#ffdfc8', hair: '#5b3a29', cut: 0, suit: '#7c68b8', tie: '#f7a6b4', wear: 'bow' },
  { woman: true, skin: '#fbd3b8', hair: '#a4673a', cut: 3, suit: '#f0a03c', wear: 'open', laughs: true },
  { woman: true, skin: '#ffdfc8', hair: '#22242f', cut: 1, suit: '#4f9fbf', tie: '#ffffff', wear: 'scarf' },
  { woman: true, skin: '#f0bd98', hair: '#33251f', cut: 5, suit: '#4d5b68', wear: 'blouse' },
  {
    woman: true,
    skin: '#fbd3b8',
    hair: '#4a2f3a',
    cut: 2,
    suit: '#4cae7c',
    tie: '#f1f8fb',
    wear: 'knit',
    glasses: true,
  },
  { woman: true, skin: '#f6c5a1', hair: '#7a3f2c', cut: 4, suit: '#d9566c', wear: 'blouse', laughs: true },
];

/**
 * Stands outside both lists, so no number leads here and the order of the others does not matter
 * to it.
 */
export const investor: Person = {
  skin: '#f0bd98',
  hair: '#c9ced6',
  cut: 1,
  suit: '#5a3440',
  tie: '#ffc53d',
  wear: 'vest',
  glasses: true,
  beard: true,
};
