/*
 * Builds coins, ranking medals, a bundle of notes and a money bag as SVG text, and files them in a
 * table by name. An entry is a function that gets the paints and returns markup, so colours from
 * across and down are made at drawing time. The Metal palettes feed two factories, one for coins
 * and one for medals. Pieces are joined with +, and later text paints over earlier text, so the
 * order of the terms is the order of the layers.
 */
import { at, circle, ellipse, group, path, polygon, rect, starPoints, type Svg } from '../svg.ts';
import { soft, thick, type Paints, type Toy } from './toys.ts';

interface Metal {
  /**
   * Coins spread both colours into down, while a medal takes only the second as its flat edge
   * colour.
   */
  side: [string, string];
  rim: [string, string, string];
  /**
   * Serves as the ring around the face and also as the dark copy under the sign or figure.
   */
  groove: string;
  face: [string, string];
  sign: [string, string];
}

const gold: Metal = {
  side: ['#f09a12', '#a34c00'],
  rim: ['#fff8c4', '#ffd23a', '#f8a010'],
  groove: '#bf6400',
  face: ['#ffb41c', '#ffa012'],
  sign: ['#fffde0', '#ffe676'],
};

const silver: Metal = {
  side: ['#a9bdd6', '#3d5273'],
  rim: ['#ffffff', '#ffffff', '#a9bfd8'],
  groove: '#526a8e',
  face: ['#8ba6c8', '#d5e4f3'],
  sign: ['#ffffff', '#f2f8ff'],
};

const violet: Metal = {
  side: ['#a97cf5', '#43208f'],
  rim: ['#f3e9ff', '#b58cff', '#8450e6'],
  groove: '#4f269e',
  face: ['#8f5cec', '#a67af8'],
  sign: ['#ffffff', '#f3e9ff'],
};

/** About the middle of a coin. */
const crown = (fill: string): Svg =>
  path('M-5.2 4.6L-6.4 -3.4L-2.7 -0.4L0 -5.2L2.7 -0.4L6.4 -3.4L5.2 4.6Z', fill, soft(fill, 1.6));
const star = (fill: string): Svg => polygon(starPoints(0, 0.4, 6.4, 3.3), fill, soft(fill, 1.6));

/** It is turned a little to the left, so that one sees how thick it is. */
const coin =
  (metal: Metal, sign: (fill: string) => Svg): Toy =>
  ({ across, down }) => {
    // Takes the same amount off both radii, so the rings keep an even width: 2.7 gives 9.9 by 11.1
    // and 3.3 gives 9.3 by 10.5.
    const disc = (less: number, fill: string): Svg => ellipse(14.2, 15.6, 12.6 - less, 13.8 - less, fill);
    return group(
      thick((fill) => disc(0, fill), across(...metal.rim), down(...metal.side), 3.6, 0.6) +
        disc(2.7, metal.groove) +
        at(0.5, 0.6, disc(3.3, down(...metal.face))) +
        at(15.6, 16.4, sign(metal.groove)) +
        at(15, 15.3, sign(down(...metal.sign))) +
        path('M4.2 11.4A10.8 12 0 0 1 9.4 5.2', 'none', soft('#ffffff', 1.5)),
      'rotate(-9 16 16)',
    );
  };

/**
 * The export table calls medal(bronze, ...) while the module loads, so this constant has to stand
 * above it.
 */
const bronze: Metal = {
  side: ['#d97a3c', '#6b2c10'],
  rim: ['#ffe0c0', '#f2a468', '#c46a34'],
  groove: '#8a421a',
  face: ['#c96f38', '#e39055'],
  sign: ['#fffaf2', '#ffe9d2'],
};

/** For a place in a ranking. */
const medal =
  (metal: Metal, figure: string): Toy =>
  ({ across, down }) =>
    path('M5 1.8H13L19.6 14L12.6 16.6Z', '#3f9cf5', soft('#3f9cf5', 1)) +
    path('M27 1.8H19L12.4 14L19.4 16.6Z', '#1d5cb8', soft('#1d5cb8', 1)) +
    thick((fill) => circle(15.8, 20, 10, fill), across(...metal.rim), metal.side[1], 0.6, 1.2) +
    circle(15.8, 20, 7.6, metal.groove) +
    circle(16, 20.3, 7.2, down(...metal.face)) +
    at(16.3, 20.9, path(figure, 'none', soft(metal.groove, 2.9))) +
    at(15.8, 20.1, path(figure, 'none', soft('#ffffff', 2.7)));

/**
 * Drawn about the origin as an open line, so fill is really the colour of the stroke. Scaling
 * thins the line too: 1.9 at 0.74 and 2.1 at 0.66 both come out near 1.4.
 */
const dollar = (fill: string, width = 1.9): Svg =>
  path('M3 -2.6C2.4 -4.4 -2.9 -4.6 -2.9 -1.9C-2.9 0.6 3 -0.4 3 2.2C3 4.9 -2.6 4.7 -3.2 2.7M0 -6V6', 'none', {
    ...soft(fill, width),
  });

/** A thick bundle of notes with a band around it. */
const notes: Toy = ({ across, down }) => {
  const sheet = (fill: string): Svg => rect(1.6, 5, 27, 16, fill, 3);
  // Has the same top and height as a sheet. Its thickness of 1.2 and 7.6 repeats the offset of the
  // lowest sheet, so change them together or the band no longer reaches the bottom of the bundle.
  const band = (fill: string): Svg => rect(4.6, 5, 5, 16, fill);
  return group(
    at(1.2, 7.6, sheet('#0a6a3a')) +
      at(0.9, 5.6, sheet('#7fe08a')) +
      at(0.7, 4.2, sheet('#0f8448')) +
      at(0.4, 2.4, sheet('#7fe08a')) +
      at(0.2, 1.2, sheet('#0f8448')) +
      sheet(across('#7cf08c', '#2cc863', '#14a552')) +
      thick(band, down('#fff0a0', '#ffc93a'), '#d98a12', 1.2, 7.6) +
      ellipse(19.2, 13, 6, 6, '#0d8746') +
      at(19.2, 13, dollar('#ffffff'), 0.74),
    'rotate(-10 16 16)',
  );
};

const wingedNotes: Toy = (paints) => {
  const wing = path(
    'M12 21C5 20 0.6 14 1 5.4C4.4 5.8 6.6 7 8 8.6C9.6 7.2 12 7.2 15 9.4',
    '#ffffff',
    soft('#ffffff', 2),
  );
  const feathers = path('M3.6 9.4Q6 13 10.6 14.4M6 15Q8.4 17.4 12 18', 'none', soft('#8fb4e2', 1.7));
  // The mirror sends x to 32 - x, so the wing's root at 12 lands on 20. The notes come last and
  // cover both roots.
  return wing + feathers + group(wing + feathers, 'translate(32 0) scale(-1 1)') + at(4.6, 8.2, notes(paints), 0.74);
};

/**
 * The neck ends at y 9 and the body starts at 10.4. The red band that moneyBag lays from 8 to 11.8
 * hides this gap.
 */
const sack = (p: Paints): Svg =>
  path('M10.4 3.4Q13.4 4.6 16 2.8Q18.6 4.6 21.6 3.4L19.6 9H12.4Z', p.down('#ffd08a', '#c97a34'), soft('#e09a50', 1.6)) +
  path(
    'M12 10.4C6 13.6 2 19.4 2 24.4C2 29.4 6 30.8 16 30.8S30 29.4 30 24.4C30 19.4 26 13.6 20 10.4Z',
    p.across('#ffd596', '#e0954a', '#a8602a'),
  );

const moneyBag: Toy = (p) =>
  sack(p) +
  rect(10.6, 8, 10.8, 3.8, p.down('#ff7a6a', '#d02f45'), 1.9) +
  at(16.5, 21.8, circle(0, 0, 6.9, '#93501c')) +
  at(16, 21.2, circle(0, 0, 6.9, p.across(...gold.rim))) +
  at(16, 21.2, circle(0, 0, 5, '#f09a12')) +
  at(16, 21.2, dollar('#fffbd0', 2.1), 0.66);

export const money: Record<string, Toy> = {
  coin: coin(gold, crown),
  'silver-coin': coin(silver, star),
  'violet-coin': coin(violet, star),
  'dollar-banknote': notes,
  '1st-place-medal': medal(gold, 'M-1.8 -2.4L0.8 -4.2V4.4'),
  '2nd-place-medal': medal(silver, 'M-2.6 -2.4C-2.4 -5 2.8 -5 2.6 -1.8C2.4 0.6 -1.4 2 -2.8 4.2H3'),
  '3rd-place-medal': medal(
    bronze,
    'M-2.6 -3.2C-1.6 -5 2.6 -4.8 2.4 -2.2C2.4 -0.4 0.4 -0.2 -0.4 -0.2C0.6 -0.2 2.8 0 2.8 2.2C2.8 5 -1.8 5 -2.8 3',
  ),
  'money-with-wings': wingedNotes,
  'money-bag': moneyBag,
};
