import { animals } from './animals.ts';
import { festival } from './festival.ts';
import { food } from './food.ts';
import { garden } from './garden.ts';
import { leisure } from './leisure.ts';
import { melodies } from './melodies.ts';
import { sport } from './sport.ts';
import type { Toy } from './toys.ts';
import { travel } from './travel.ts';

/** What people celebrate, eat, keep, play and travel with. */
export const pleasures: Record<string, Toy | undefined> = {
  ...festival,
  ...food,
  ...garden,
  ...animals,
  ...leisure,
  ...melodies,
  ...sport,
  ...travel,
};
