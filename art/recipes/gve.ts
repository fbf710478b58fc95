/*
 * Draws emblems, name plates, posters and banners for a contest of teams. One table, CHAPTERS,
 * feeds the three series of numbered pictures through perChapter, so its order fixes their
 * numbers. The banners share night, a rounded card with a gradient into which rays, figures and
 * trophies are clipped. The two groups of five are listed from the outside in, with the largest
 * figure last and in the middle.
 */
import { eventScene } from '../scenery/eventScenes.ts';
import { palette, shade } from '../paint/colour.ts';
import { company } from '../people/sideBySide.ts';
import { eventHosts } from '../scenery/eventHosts.ts';
import { icon } from '../paint/icon.ts';
import { moulded, raised } from '../paint/moulded.ts';
import { person, type Person } from '../people/person.ts';
import { confetti } from '../paint/sceneParts.ts';
import { poster } from '../scenery/poster.ts';
import { at, clipped, gradient, path, polygon, rect, starPoints, type Svg } from '../paint/svg.ts';
import { halo, sunburst } from '../paint/sunburst.ts';
import { field, iconPicture } from '../paint/widgets.ts';
import { picture, pictures, type Recipe } from '../recipe.ts';

/** The team fight's chapters. Purchasing shows some of their emblems for its industries. */
const CHAPTERS = [
  { thing: 'steaming-bowl', colour: '#e0743a', beside: ['chopsticks', 'dumpling'] },
  { thing: 'anchor', colour: '#2a86c4', beside: ['fish', 'sailboat'] },
  { thing: 'shopping-cart', colour: '#2e9b6b', beside: ['convenience-store', 'shopping-bags'] },
  { thing: 'ferris-wheel', colour: '#8a5bd0', beside: ['balloon', 'carousel-horse'] },
  { thing: 'clapper-board', colour: '#c2456f', beside: ['film-projector', 'star'] },
  { thing: 'gem-stone', colour: '#3a4a9c', beside: ['crown', 'ring'] },
];

/**
 * Turns the table into an object to be spread into a set. Keys count from 1, so 'anchor', the
 * second row, gives GVE_Icon2_png, GVE_NameText2_png and FGVE_Chapter2_png. A row put in between
 * would shift the numbers of those after it.
 */
const perChapter = (key: (n: number) => string, recipe: (chapter: (typeof CHAPTERS)[number]) => Recipe) =>
  Object.fromEntries(CHAPTERS.map((chapter, n) => [key(n + 1), recipe(chapter)]));

export const chapterEmblems = pictures('GVE', {
  ...perChapter(
    (n) => `GVE_Icon${n}_png`,
    ({ thing }) => iconPicture(thing, 112),
  ),
  // The name itself is a label on it.
  ...perChapter(
    (n) => `GVE_NameText${n}_png`,
    ({ colour, thing }) =>
      picture(360, 62, () => {
        const dark = shade(colour, 0.5);
        // The plate has a notch at the right that cuts in as far as 338; the yellow lines end at
        // 334 and so stay clear of it.
        return (
          moulded(path('M0 0H360L338 31L360 62H0Z', dark), 4, '#0c0618') +
          rect(0, 5, 334, 3, palette.yellow) +
          rect(0, 54, 334, 3, palette.yellow) +
          icon(thing, 22, 7, 48)
        );
      }),
  ),
});

/**
 * What is passed as more is clipped together with the sky to a corner radius of 20, so it may
 * overrun the card. The corners stay transparent.
 */
const night = (width: number, height: number, left: string, right: string, more = ''): Svg => {
  const sky = gradient(
    [
      [0, left],
      [1, right],
    ],
    'right',
  );
  return sky.define + clipped(rect(0, 0, width, height, '#ffffff', 20), rect(0, 0, width, height, sky.fill) + more);
};

/**
 * One factor dims rays and halo alike: at 0.4 they have 0.12 and 0.18.
 */
const rays = (x: number, y: number, strength = 1): Svg =>
  sunburst(x, y, 420, '#ffe9a0', 0.3 * strength) + halo(x, y, 150, '#ffe9a0', 0.45 * strength);

/** Nobody knows the five before the fight: they hide behind dark glasses. */
const STRANGERS: readonly Person[] = [
  { skin: '#f3c39f', hair: '#2a2030', cut: 'swept', beard: 'moustache', hat: 'trilby', mood: 'smirks' },
  { woman: true, skin: '#8f5a38', hair: '#1f1a18', cut: 'curls', mood: 'proud' },
  { skin: '#c98a5c', hair: '#d8d8e0', cut: 'quiff', mood: 'grins' },
  { woman: true, skin: '#ffdfc8', hair: '#b5302a', cut: 'bun', mood: 'smirks' },
  { skin: '#6e4228', hair: '#1a1614', cut: 'sideParting', hat: 'flatCap', mood: 'proud' },
];

/** Side by side: this is whom it takes five to beat. */
const gang = (foot: number): Svg =>
  company(
    foot,
    (
      [
        [0, 86, 0.6],
        [4, 572, 0.6],
        [1, 206, 0.64],
        [3, 452, 0.64],
        [2, 329, 0.67],
      ] as const
    ).map(([n, x, size]) => [
      {
        ...STRANGERS[n],
        glasses: 'dark',
        suit: '#3a1020',
        tie: '#ffc53d',
        wear: 'tie',
        turn: n === 2 ? 0 : x < 329 ? 0.5 : -0.5,
        tilt: 0,
        gesture: n === 2 ? 'folds' : undefined,
      },
      x,
      size,
    ]),
  );

/** Five who have won together; words stand at their left. */
function team(): Svg {
  const five = [eventHosts.runner, eventHosts.cook, eventHosts.champion, eventHosts.florist, eventHosts.inventor];
  // Left, top and scale of a figure, in the order of five. The last has the largest scale and is
  // painted over its neighbours. A figure's middle is 180 in its own units, as founder in
  // friends.ts also reckons, so the last one stands at 362 + 180 × 0.52 = 455.6, on the axis of
  // the rays at 456.
  const place = (n: number): readonly [x: number, y: number, size: number] =>
    [
      [238, 34, 0.44],
      [500, 34, 0.44],
      [304, 18, 0.48],
      [432, 18, 0.48],
      [362, 2, 0.52],
    ][n] as [number, number, number];
  const members = five.map((who, n) => {
    const [x, y, size] = place(n);
    // The hosts bring things and gestures of their own; both are cleared, so that nothing held
    // sticks out into a neighbour.
    return at(x, y, person({ ...who, holds: undefined, gesture: undefined, mood: n % 2 ? 'laughs' : 'beams' }), size);
  });
  // The trophy is added after the team and stands before it. It reaches 206, and the card's clip
  // cuts off the last 6.
  return night(
    658,
    200,
    '#1d3f9c',
    '#5a6cf0',
    sunburst(456, 110, 460, '#ffffff', 0.4, 22) +
      halo(456, 100, 180, '#fff3b0', 0.9) +
      confetti(640, 150, 34, 12, ['#ff5f7a', '#ffd23f', '#5fd0ff', '#7ad66a']) +
      raised(members.join(''), 5, '#0c1a4a') +
      raised(icon('trophy', 404, 118, 88), 6, '#0c1a4a'),
  );
}

const [CRIMSON, ROYAL] = ['#c23a54', '#2a7fc9'];

/**
 * In a chapter's poster the first name in beside goes to the upper left of the pair and the second
 * to the lower right. The rivals get a foot line of 262 on a card 246 high, so the clip takes what
 * lies below the edge. The strip's grid keeps 24 free on all four sides, which holds the corner
 * radius of 20.
 */
export const teamFight = pictures('FGVE', {
  ...perChapter(
    (n) => `FGVE_Chapter${n}_png`,
    ({ colour, beside: [left, right] }) => poster(colour, () => icon(left, 410, 20, 70) + icon(right, 592, 122, 64)),
  ),
  FGVE_Strip_png: picture(658, 116, () => night(658, 116, '#15264d', '#3b3f9a', rays(60, 58, 0.4)), {
    grid: [24, 24, 610, 68],
  }),
  FGVE_Rivals_png: picture(658, 246, () =>
    night(
      658,
      246,
      shade(CRIMSON, 0.62),
      CRIMSON,
      sunburst(329, 150, 460, '#ffd0a0', 0.42, 22) + halo(329, 140, 250, '#ffd9a8', 0.75) + gang(262),
    ),
  ),
  FGVE_Own_png: picture(658, 286, () =>
    night(
      658,
      286,
      '#d9edfb',
      '#c2e0f6',
      polygon(starPoints(329, 0, 560, 50, 16), '#ffffff', { opacity: 0.35 }) + rect(0, 0, 658, 8, ROYAL),
    ),
  ),
  FGVE_Team_png: picture(658, 200, team, { alone: true }),
  FGVE_Call_png: eventScene({
    place: 'Arena',
    colour: '#3d55c8',
    who: { ...eventHosts.champion, holds: 'triangular-flag' },
    atRight: true,
    things: ['trophy', 'crossed-swords'],
  }),
  /** The foot of a chapter's row, for its figures. */
  FGVE_Paper_png: picture(
    100,
    88,
    () =>
      path('M0 0H100V70Q100 88 82 88H18Q0 88 0 70Z', '#d9a86a') +
      path('M0 0H100V66Q100 83 82 83H18Q0 83 0 66Z', '#fffaf0') +
      rect(0, 0, 100, 5, '#ffd23f'),
    { grid: [24, 20, 52, 30] },
  ),
  FGVE_Veil_png: field('#2c4058', 18, { opacity: 0.5 }),
  FGVE_Lock_png: iconPicture('locked', 72),
  FGVE_Level_png: iconPicture('office-building', 48),
  FGVE_Strength_png: iconPicture('flexed-biceps', 48),
  FGVE_Chest_png: iconPicture('wrapped-gift', 72),
});
