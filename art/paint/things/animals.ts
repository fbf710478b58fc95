/*
 * Draws animal pictures as strings of SVG, laid out around x = 16 in a square of about 32 units. A
 * drawing is a function that takes the paint makers and joins shapes with +, and since SVG paints
 * later shapes over earlier ones, the order of the terms is the order of the layers. Ears, horns
 * and fins therefore tend to come before the head or body that hides their roots, and faces come
 * late. Some parts are shared: eyes for faces seen from the front, horned for two of the heads.
 * The table at the end ties public names to the drawings, so it has to follow them.
 */
import { circle, ellipse, group, path, rect, times, type Svg } from '../svg.ts';
import { soft, thick, type Toy } from './toys.ts';

/**
 * Both highlights shift up and to the left by the same fixed amount, so the pair seems lit from
 * one side and is not mirrored. The highlight's size follows r but its offset does not: r = 2
 * gives a pupil 2 by 2.5 with a 0.72 highlight, still 0.5 left and 0.7 up. The join with an empty
 * string keeps commas out of the markup.
 */
export const eyes = (left: number, right: number, y: number, r = 1.5): Svg =>
  [left, right]
    .map((x) => ellipse(x, y, r, r * 1.25, '#33202c') + circle(x - 0.5, y - 0.7, r * 0.36, '#ffffff'))
    .join('');

/**
 * The mane is a ring of tufts, and the disc of radius 11.4 after it fills the middle, so only the
 * tufts' outer parts show. The tufts reach 10.8 + 4.4 = 15.2 from the centre, which keeps them
 * between 0.8 and 31.2.
 */
const lion: Toy = ({ across, down }) =>
  times(12, (n) => {
    // A twelfth of a turn for each n, measured clockwise from the top because x uses the sine and
    // y subtracts the cosine: n = 0 lands at (16, 5.2) and n = 3 at (26.8, 16).
    const turn = (n * Math.PI) / 6;
    // Tufts 2 to 6, from 60 to 180 degrees, take the darker colour, which puts the shadow at the
    // right and below.
    return circle(16 + 10.8 * Math.sin(turn), 16 - 10.8 * Math.cos(turn), 4.4, n > 1 && n < 7 ? '#b8481a' : '#e0701f');
  }) +
  circle(16, 16, 11.4, '#cc5a1c') +
  circle(8.4, 8.6, 3.2, '#ffc23a') +
  circle(23.6, 8.6, 3.2, '#f5a01e') +
  ellipse(16, 16.4, 9.8, 9.4, across('#ffe68a', '#ffc02e', '#f0981a')) +
  ellipse(13.2, 20.4, 3.8, 3.4, '#fff3d6') +
  ellipse(18.8, 20.4, 3.8, 3.4, '#fff3d6') +
  path('M13.4 17H18.6L16 20Z', '#7a2c26', soft('#7a2c26', 1.2)) +
  path('M16 20V21.8M12.8 22.4Q14.6 23.8 16 22Q17.4 23.8 19.2 22.4', 'none', soft('#7a2c26', 1.1)) +
  eyes(11.6, 20.4, 14) +
  path('M14 7.4Q16 9.8 18 7.4', 'none', soft(down('#e0701f', '#e0701f'), 1.6));

/**
 * Horns and ears come first so that the head covers their inner ends. The ears mirror each other,
 * with centres 4.6 and 27.4 adding up to 32 and opposite turns, but the right one is darker to
 * match the shading of the head.
 */
const ox: Toy = ({ across, down }) =>
  path('M9 9.4C4.4 9.2 2.4 6.4 2.4 2.6M23 9.4C27.6 9.2 29.6 6.4 29.6 2.6', 'none', soft('#ffe3a8', 3.8)) +
  ellipse(4.6, 14, 4, 2.5, '#a8532a', { transform: 'rotate(14 4.6 14)' }) +
  ellipse(27.4, 14, 4, 2.5, '#7d3820', { transform: 'rotate(-14 27.4 14)' }) +
  path(
    'M16 5.4C22 5.4 25 8.6 24.6 14C24.4 19 22.8 26 16 26S7.6 19 7.4 14C7 8.6 10 5.4 16 5.4Z',
    across('#d98a50', '#b3602f', '#8a3f20'),
  ) +
  path('M11.6 5.6Q16 1.6 20.4 5.6Q19 10.4 16 11.4Q13 10.4 11.6 5.6Z', '#7a3620', soft('#7a3620', 0.8)) +
  ellipse(16, 23.4, 8.8, 6.4, down('#ffe3cc', '#f2b08c')) +
  ellipse(12.6, 22.4, 1.5, 1.9, '#8a3f30') +
  ellipse(19.4, 22.4, 1.5, 1.9, '#8a3f30') +
  path('M12.6 26.6Q16 28.4 19.4 26.6', 'none', soft('#8a3f30', 1.2)) +
  eyes(11.8, 20.2, 14.6);

const rabbit: Toy = ({ across }) => {
  // Both layers turn about the same point (x, 12), below the ear's centre, so the pink stays
  // inside the white and the tips swing outwards: -10 leans the left ear left, 10 the right ear
  // right. Changing one pivot alone would pull the layers apart.
  const ear = (x: number, turn: number): Svg =>
    ellipse(x, 7, 3.6, 7.6, '#f2f7ff', { transform: `rotate(${turn} ${x} 12)` }) +
    ellipse(x, 7.6, 1.7, 5.2, '#ff9cb0', { transform: `rotate(${turn} ${x} 12)` });
  // The ears reach down to about 14.6 while the head starts at 10.8, so painting the head second
  // hides where they end.
  return (
    ear(11, -10) +
    ear(21, 10) +
    ellipse(16, 20.8, 11.4, 10, across('#ffffff', '#f6faff', '#bcd2ee')) +
    ellipse(8.8, 23.2, 2.2, 1.6, '#ffb0bc') +
    ellipse(23.2, 23.2, 2.2, 1.6, '#ffb0bc') +
    eyes(11.2, 20.8, 19.6, 1.6) +
    path('M14.6 22.4H17.4L16 24Z', '#f0527a', soft('#f0527a', 1)) +
    path('M13.2 25.4Q14.8 26.8 16 25.2Q17.2 26.8 18.8 25.4', 'none', soft('#8a4a62', 1.1))
  );
};

/**
 * Seen from the side and facing left, so the single eye is built here from two circles instead of
 * with eyes, which draws a pair. The tail starts at x = 22 and the body ends at 25.8; that overlap
 * hides the joint. The white bands must follow the body, or it would cover them.
 */
const fish: Toy = ({ across, down }) =>
  path('M22 16L30 8.6Q31 16 30 23.6Z', down('#ffd23a', '#f08c08'), soft('#ffb41e', 1.6)) +
  path('M9 8.4Q14 1.6 20.6 5.2L20 10Z', '#ff9a1e', soft('#ff9a1e', 1.4)) +
  path('M11 24Q14 30.4 19 27.4L18.6 22Z', '#e87a14', soft('#e87a14', 1.4)) +
  ellipse(13.4, 16, 12.4, 10, across('#ffb05a', '#ff7a24', '#e0501a')) +
  path('M11.2 6.4Q15.4 16 11.2 25.6L15.6 25.7Q19.6 16 15.6 6.3Z', '#ffffff') +
  path('M20.6 8.4Q23.4 16 20.6 23.6L22.8 21.6Q25.4 16 22.8 10.4Z', '#ffffff') +
  circle(7.4, 13.6, 2.9, '#ffffff') +
  circle(6.9, 13.8, 1.7, '#33202c') +
  path('M3.4 19.4Q5.4 21 7.4 19.8', 'none', soft('#9c2c14', 1.3));

/**
 * The spiky fringe is larger than the head and painted before it, so it shows as a border. The
 * pupils sit 0.5 nearer the middle than the whites, which eyes could not do, and the brows come
 * last to cut across the tops of the eyes.
 */
const dragon: Toy = ({ across, down }) =>
  path(
    'M10 9C8.6 6 5.6 5.6 5 1.6M8.4 5.6L4.4 6.6M22 9C23.4 6 26.4 5.6 27 1.6M23.6 5.6L27.6 6.6',
    'none',
    soft('#ffb81e', 2.8),
  ) +
  path(
    'M16 6L23 7.6L30 8.6L27.4 13L31 17L27 19.4L28.4 24L23 25L16 31L9 25L3.6 24L5 19.4L1 17L4.6 13L2 8.6L9 7.6Z',
    down('#ff8a3a', '#e0303f'),
    soft('#ec4a3c', 1.4),
  ) +
  path(
    'M16 6.4C22 6.4 25 9.4 25 13.6C25 16 24.4 17.4 24.4 19.4C24.4 24 21 26.4 16 26.4S7.6 24 7.6 19.4C7.6 17.4 7 16 7 13.6C7 9.4 10 6.4 16 6.4Z',
    across('#8ff08a', '#2fbf6a', '#12865a'),
  ) +
  ellipse(16, 21, 9.4, 5.2, down('#d6ffb0', '#7fdc7a')) +
  ellipse(12.6, 19.2, 1.5, 1.2, '#0f5c44') +
  ellipse(19.4, 19.2, 1.5, 1.2, '#0f5c44') +
  path('M8.6 22.4Q16 26 23.4 22.4', 'none', soft('#0f5c44', 1.4)) +
  path('M10 23.2H13L11.6 26.4ZM19 23.2H22L20.4 26.4Z', '#ffffff', soft('#ffffff', 0.6)) +
  circle(11.8, 13.6, 2.8, '#ffffff') +
  circle(20.2, 13.6, 2.8, '#ffffff') +
  circle(12.3, 13.9, 1.7, '#33202c') +
  circle(19.7, 13.9, 1.7, '#33202c') +
  path('M8.6 10.4L13.8 11.4M23.4 10.4L18.2 11.4', 'none', soft('#ffc62e', 2.2));

/**
 * Each big eye is a stack of pale disc, coloured disc and pupil, from large to small. The pale
 * discs reach 16.4 and 15.6, so they overlap slightly in the middle, and the beak painted
 * afterwards covers the lower part of that seam.
 */
const owl: Toy = ({ across, down }) =>
  path('M5.4 4L12 7.4H20L26.6 4L26 12H6Z', '#a8562a', soft('#a8562a', 2)) +
  path('M16 5.6C24 5.6 27 11 27 18S23 30 16 30S5 25 5 18S8 5.6 16 5.6Z', across('#d9894a', '#b3602f', '#80391c')) +
  ellipse(16, 23.4, 6.8, 6.2, '#ffe3b0') +
  path(
    'M12.6 21.6Q14.2 23.4 15.8 21.6M16.2 21.6Q17.8 23.4 19.4 21.6M14.4 25Q16 26.8 17.6 25',
    'none',
    soft('#d98a4a', 1.4),
  ) +
  circle(10.8, 13.6, 5.6, '#fff3d6') +
  circle(21.2, 13.6, 5.6, '#fff3d6') +
  circle(10.8, 13.6, 3.9, down('#ffd23a', '#ffa41e')) +
  circle(21.2, 13.6, 3.9, down('#ffd23a', '#ffa41e')) +
  eyes(11.2, 20.8, 13.6, 2) +
  path('M13.8 15.4H18.2L16 20Z', '#ff8a1e', soft('#ff8a1e', 1));

/**
 * Both ears are subpaths of one path, so they share one fill and outline. The snout has to come
 * after the head and before the nostrils.
 */
const pig: Toy = ({ across, down }) =>
  path(
    'M4.6 4.4Q11 3.6 13 9L6.6 13.4Q3.8 9 4.6 4.4ZM27.4 4.4Q21 3.6 19 9L25.4 13.4Q28.2 9 27.4 4.4Z',
    '#f0678c',
    soft('#f0678c', 1.4),
  ) +
  ellipse(16, 17.4, 13, 12, across('#ffd0dc', '#ff9ab6', '#e8658e')) +
  ellipse(16, 20.2, 6.6, 5, down('#ff86a8', '#ec5a88')) +
  ellipse(13.6, 20, 1.4, 2, '#9c2450') +
  ellipse(18.4, 20, 1.4, 2, '#9c2450') +
  path('M13.4 26.6Q16 28 18.6 26.6', 'none', soft('#b33a64', 1.3)) +
  eyes(9.6, 22.4, 14.6, 1.6);

/**
 * The ears are placed at 7 and 25, equally far from the middle, and the head is painted over their
 * lower inner parts.
 */
const mouse: Toy = ({ across }) =>
  [7, 25].map((x) => circle(x, 9.4, 6, '#9fb0d8') + circle(x, 9.8, 3.7, '#ff9cb4')).join('') +
  path(
    'M16 7C23.6 7 27 12.4 26 17.6C25 23 20.4 28.6 16 28.6S7 23 6 17.6C5 12.4 8.4 7 16 7Z',
    across('#dfe9ff', '#a9bce6', '#7288c0'),
  ) +
  ellipse(16, 23.8, 5.6, 4.2, '#f4f8ff') +
  ellipse(16, 22, 2.3, 1.8, '#ff4f7c') +
  path('M14 25.4Q16 27 18 25.4', 'none', soft('#5a5a8c', 1.1)) +
  eyes(11, 21, 16, 1.7);

/**
 * The neck is an unfilled curve with a stroke 5 wide, so its thickness is the stroke width and not
 * part of the path data. The body follows it and hides its lower end; the last curve marks the
 * wing on top of the body.
 */
const swan: Toy = ({ across, down }) =>
  path('M9.4 22C9.4 16.4 14.6 13.6 12.4 8.6C11.4 6 7.4 6 6.6 9', 'none', soft('#f4f9ff', 5)) +
  path('M4.8 7.4L1.6 11.2Q3.6 12.8 7 11Z', '#ff8a1e', soft('#ff8a1e', 1.4)) +
  circle(8.2, 7.6, 1.1, '#33202c') +
  path(
    'M7 20C8 28 13 29.6 19 29.6C26 29.6 30 24 30.4 13.4C26 17 22 14.4 17.6 17.4Q12 21 7 20Z',
    across('#ffffff', '#eaf4ff', '#a9c8ec'),
    soft('#dcebfb', 1),
  ) +
  path('M14.4 23.4C18 25 25 22.6 27 17.4', 'none', soft(down('#8fb4e0', '#8fb4e0'), 1.6));

/**
 * Facing right. Legs, head and neck go down first, then the shell over their inner ends, and last
 * the rim, which covers the shell's straight lower edge at y = 23.
 */
const turtle: Toy = ({ across, down }) =>
  ellipse(8.4, 25.6, 3.6, 3.4, '#58b53c') +
  ellipse(21, 25.6, 3.6, 3.4, '#3f9a34') +
  circle(26.4, 15.4, 5, across('#c4f08a', '#6cc644')) +
  path('M24 17L20 23H26Z', '#5cb83e', soft('#5cb83e', 2)) +
  circle(27.8, 14.6, 1.3, '#33202c') +
  path('M26.4 18.4Q28.6 18.8 30 17.4', 'none', soft('#2f7a2c', 1.1)) +
  path('M1.6 23C1.6 12 7 6.4 13.4 6.4S25 12 25 23Z', across('#ffc46a', '#e0822c', '#a84e1a'), soft('#d2702a', 1)) +
  path('M10 11H16.8L19 16L16.8 20.4H10L7.8 16Z', '#ffd98a', soft('#ffd98a', 1)) +
  thick((fill) => rect(0.8, 21.4, 25, 3.6, fill, 1.8), down('#ffe3a0', '#f5b04a'), '#a05a1c', 0, 0.8);

const bat: Toy = ({ across, down }) => {
  // Built once and used for both sides. It is shaded only from top to bottom, so the mirrored copy
  // keeps the same shading; a sideways gradient would be flipped with it.
  const wing = path(
    'M14 13C11 11.4 8 8.6 5.4 3.6C2 7 0.6 13 1.2 21.4Q3.4 16.6 6 20.8Q8 16.8 11.4 22.4Z',
    down('#9a6cf0', '#5a34b0'),
    soft('#6a40c0', 1.2),
  );
  // The transform scales first and moves afterwards, so x becomes 32 - x: the wing's root at 14
  // lands on 18. The body follows both wings to cover their roots.
  return (
    wing +
    group(wing, 'translate(32 0) scale(-1 1)') +
    path('M9.6 4L14 7.6H18L22.4 4L22.6 13H9.4Z', '#4c2c94', soft('#4c2c94', 1.4)) +
    ellipse(16, 16.2, 7.8, 9.4, across('#b08cff', '#7448d0', '#4a2a9c')) +
    eyes(13, 19, 13.8, 1.9) +
    path('M13 18.4Q16 20.6 19 18.4', 'none', soft('#2c1660', 1.2)) +
    path('M13.8 19.4H15.2L14.5 21.4ZM16.8 19.4H18.2L17.5 21.4Z', '#ffffff', soft('#ffffff', 0.5))
  );
};

/**
 * Makes a head from a coat, a muzzle colour and two ready pieces of SVG, one painted under the
 * head and one over the face. Those pieces are fixed when the module loads, before any paints
 * exist, so they can use flat colours only; the coat is turned into a fill when the toy is drawn.
 * An empty string means there is nothing on that layer.
 */
const horned =
  (coat: readonly string[], behind: Svg, muzzle: string, before: Svg): Toy =>
  ({ across }) =>
    behind +
    path('M16 6C22.4 6 25.4 9.6 25 15C24.6 20.4 22.4 28 16 28S7.4 20.4 7 15C6.6 9.6 9.6 6 16 6Z', across(...coat)) +
    ellipse(16, 23, 6.2, 4.8, muzzle) +
    path('M14 21.2H18L16 23.2ZM16 23V25M13.6 25.2Q16 26.8 18.4 25.2', 'none', soft('#7a3a34', 1.2)) +
    eyes(11.6, 20.4, 15, 1.7) +
    before;

/**
 * Everything extra belongs behind the head here: horns, ears and beard show only where they stick
 * out past its outline.
 */
const goat = horned(
  ['#ffffff', '#f4ead8', '#d8b78c'],
  path('M12.4 9C12.8 5.6 11.4 3 8.4 1.8M19.6 9C19.2 5.6 20.6 3 23.6 1.8', 'none', soft('#c4752c', 4)) +
    ellipse(5, 16, 4, 2.4, '#e8cda4', { transform: 'rotate(-34 5 16)' }) +
    ellipse(27, 16, 4, 2.4, '#c99c68', { transform: 'rotate(34 27 16)' }) +
    path('M13 26H19L16 30.8Z', '#e0c294', soft('#e0c294', 1.4)),
  '#ffd9c0',
  '',
);

/**
 * The same spiral twice: a dark stroke 4.4 wide, then a light one 2.6 wide moved up by 0.4. The
 * dark edge left showing is about 0.5 above and 1.3 below, which makes the horn look round. Change
 * both paths together.
 */
const curl =
  path(
    'M9.6 9.4C4.4 6.6 1.8 11 2.6 15.4C3.4 19.6 8.4 19.6 8.6 16C8.6 14 6.4 13.4 5.6 14.8',
    'none',
    soft('#9c4f14', 4.4),
  ) +
  path(
    'M9.6 9C4.4 6.2 1.8 10.6 2.6 15C3.4 19.2 8.4 19.2 8.6 15.6C8.6 13.6 6.4 13 5.6 14.4',
    'none',
    soft('#ffb84a', 2.6),
  );
/**
 * The wool and horns lie over the face, so they go in the last argument. The five tufts form an
 * arch: n = 0 and 4 sit at y = 7.4 and n = 2 at y = 5. The right horn is the left one mirrored
 * about x = 16.
 */
const ram = horned(
  ['#ffe3c4', '#f2bf90', '#c98a58'],
  '',
  '#fff0e0',
  times(5, (n) => circle(9.6 + n * 3.2, 7.4 - 2.4 * Math.sin((n * Math.PI) / 4), 3.6, '#ffffff')) +
    curl +
    group(curl, 'translate(32 0) scale(-1 1)'),
);

/**
 * Drawn at full size, then shrunk to 0.93 and moved, so coordinates inside the group are not final
 * ones: y = 30.6 ends near 29.1. Tail, legs and claw arm precede the body that covers their roots.
 */
const scorpion: Toy = ({ across, down }) =>
  group(
    path('M16 22C24 23 28.4 17 26 10.4C25 7.4 21.6 6 18.6 7.4', 'none', soft('#d94a2a', 4.6)) +
      path('M19.4 4.4L13.4 7.6L19.4 10.6Z', '#ffc62e', soft('#ffc62e', 1.4)) +
      path('M6.6 26L4 29.4M11 27L10.4 30.6M18 27L19 30.6M21.6 25.4L24.4 28.6', 'none', soft('#b3361f', 2.4)) +
      path('M6.4 18.6L4 14.4', 'none', soft('#b3361f', 3)) +
      path(
        'M4 14.6A4.4 4.4 0 1 1 8 8.4L5 10.6L8.8 11.6A4.4 4.4 0 0 1 4 14.6Z',
        down('#ff8a5a', '#e0482c'),
        soft('#ee6038', 1),
      ) +
      ellipse(12.6, 22, 9.8, 6.8, across('#ffa06a', '#ee5a30', '#b83420')) +
      eyes(7.8, 13.4, 20.6, 1.6) +
      path('M8.8 24.6Q10.8 26 12.8 24.6', 'none', soft('#7a1c14', 1.2)),
    'translate(2.2 0.6) scale(0.93)',
  );

/**
 * Two names may share one drawing, as with the pig. Keys are plain strings, so the compiler will
 * not catch a misspelt name.
 */
export const animals: Record<string, Toy> = {
  lion,
  ox,
  rabbit,
  'tropical-fish': fish,
  'dragon-face': dragon,
  owl,
  pig,
  'pig-face': pig,
  mouse,
  swan,
  turtle,
  bat,
  goat,
  ram,
  scorpion,
};
