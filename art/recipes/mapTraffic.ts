/*
 * Makes the sheets for the cars and walkers that move about the map. Each model in the two tables
 * becomes a group of its own, with pictures named by the model, the heading and, for walkers, the
 * pose. Cars have one picture for each heading; walkers have one standing and six walking, which
 * `onTheWay` draws. Both kinds of group are named with `mapCar_`, so a model key must not occur in
 * both tables.
 */
import { car, type Car, type Heading } from '../city/car.ts';
import { at, type Svg } from '../paint/svg.ts';
import { facingLeft, passerby, type Passerby } from '../city/passersby.ts';
import { picture, pictures } from '../recipe.ts';

const headings: Heading[] = ['Up', 'Down', 'Left', 'Right'];

/**
 * The keys are strings because their leading zero is part of the names: '03' gives the group
 * `mapCar_03` and the picture `03Up`.
 */
const cars: Record<string, Car> = {
  '03': { colour: '#f0324c', body: 'saloon' },
  '04': { colour: '#ffb81e', body: 'taxi' },
  '05': { colour: '#f4f7f9', body: 'van' },
  '06': { colour: '#1f86ec', body: 'sport' },
  '07': { colour: '#22b46a', body: 'pickup' },
  '08': { colour: '#8a55e8', body: 'saloon' },
  '09': { colour: '#ff8a2e', body: 'van' },
};

const walkers: Record<string, Passerby> = {
  101: { top: '#3f6fa8', legs: '#2f4556', hair: '#4a352a', skin: '#f3c9a5' },
  102: { top: '#f0647a', legs: '#f0647a', hair: '#6b3f2a', skin: '#f7d3b4', wears: 'dress', isLong: true },
  103: { top: '#ffc53d', legs: '#3a8fd0', hair: '#2f2a2a', skin: '#e0ab83', wears: 'cap' },
};

/** Somebody on his way, or at one of the six moments of two steps. */
function onTheWay(who: Passerby, heading: Heading, moment?: number): Svg {
  const isSeen = heading === 'Right' || heading === 'Down';
  // The half step spreads the six moments evenly about zero: 0.5, 1, 0.5, -0.5, -1, -0.5. Without
  // it, moments 0 and 3 would both have a stride of zero.
  const stride = Math.sin((((moment ?? 0) + 0.5) / 6) * 2 * Math.PI);
  // The test is for undefined because moment 0 is a walking picture too.
  const drawing = moment === undefined ? passerby(who, 'stands', isSeen) : passerby(who, 'walks', isSeen, stride);
  // Two views serve four headings: Right and Up are used as drawn, Down and Left are the same
  // views turned over.
  return heading === 'Right' || heading === 'Up' ? drawing : facingLeft(drawing);
}

/** Each car and each passer-by has a sheet of its own, under the name by which the map lets it go. */
export const mapCars = Object.entries(cars).map(([model, what]) =>
  pictures(
    `mapCar_${model}`,
    Object.fromEntries(
      headings.map((heading) => [`${model}${heading}`, picture(34, 38, () => at(17, 19, car(what, heading), 1 / 1.8))]),
    ),
    { scale: 3, scenery: true },
  ),
);

export const mapWalkers = Object.entries(walkers).map(([model, who]) =>
  pictures(
    `mapCar_${model}`,
    Object.fromEntries(
      headings.flatMap((heading) => {
        const moment = (n?: number) => picture(30, 64, () => at(15, 32, onTheWay(who, heading, n), 1 / 1.316));
        const steps = Array.from({ length: 6 }, (_, n) => [`${model}${heading}W${n + 1}`, moment(n)] as const);
        // `flatMap` removes one level only, so these seven name and picture pairs stay whole for
        // `Object.fromEntries`.
        return [[`${model}${heading}S`, moment()] as const, ...steps];
      }),
    ),
    { scale: 3, scenery: true },
  ),
);
