import { animals } from './animals.ts';
import { drinks } from './drinks.ts';
import { festival } from './festival.ts';
import { flowers } from './flowers.ts';
import { food } from './food.ts';
import { garden } from './garden.ts';
import { hobbies } from './hobbies.ts';
import { leisure } from './leisure.ts';
import { melodies } from './melodies.ts';
import { pets } from './pets.ts';
import { shore } from './shore.ts';
import { sport } from './sport.ts';
import { sweets } from './sweets.ts';
import type { Toy } from './toys.ts';
import { travel } from './travel.ts';
import { wheels } from './wheels.ts';

/** What people celebrate, eat, keep, play and travel with. */
export const pleasures: Record<string, Toy | undefined> = {
  ...festival,
  ...food,
  ...sweets,
  ...drinks,
  ...garden,
  ...flowers,
  ...animals,
  ...pets,
  ...shore,
  ...leisure,
  ...hobbies,
  ...melodies,
  ...sport,
  ...travel,
  ...wheels,
};
