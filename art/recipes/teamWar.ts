/*
 * Draws the pictures for a contest between teams: night arenas, stages for a duel, squads,
 * medallions, seats and the plates of a battle. Two small gradient helpers, one for a shaded
 * rectangle and one for a glow, lie under most of the larger scenes, and arena wraps a scene in
 * sky, beams, roofs and a border. Scenes are often drawn past their edges on purpose and then cut
 * by a rounded clip. Stars and roofs are placed by arithmetic on their index, not by chance, so
 * they come out the same on each run. The tables at the end tie the names to the recipes.
 */
import { across, ring } from '../scenery/clanRooms.ts';
import { founders, rivals } from '../people/cast.ts';
import { palette, shade } from '../paint/colour.ts';
import { company, vacancy } from '../people/sideBySide.ts';
import { icon } from '../paint/icon.ts';
import { raised } from '../paint/moulded.ts';
import { person } from '../people/person.ts';
import {
  at,
  circle,
  clipped,
  ellipse,
  gradient,
  group,
  path,
  polygon,
  rect,
  starPoints,
  type Svg,
} from '../paint/svg.ts';
import { sunburst } from '../paint/sunburst.ts';
import { field, iconPicture, token, roundButton, sign } from '../paint/widgets.ts';
import { picture, pictures, type Recipe } from '../recipe.ts';

const WHITE = '#ffffff';
const NIGHT = '#15264d';
const DUSK = '#3b3f9a';
const GOLD = '#ffd86b';
/**
 * This and ROYAL are the two sides: blue at the left, red at the right in the tie, the duel and
 * its stages. The red field of duelStage and the first two badges spell the same values out, so
 * they do not follow a change here.
 */
const CRIMSON = '#d8405a';
const ROYAL = '#2384d6';

/**
 * The rectangle starts at the origin and takes no position, so a caller that needs it elsewhere
 * wraps it in a translated group, as the ribbon and the score board do.
 */
function shaded(width: number, height: number, from: string, to: string, turn: 'down' | 'right' = 'down', r = 0): Svg {
  const { define, fill } = gradient(
    [
      [0, from],
      [1, to],
    ],
    turn,
  );
  // The definition travels with the shape that uses it, so the result can be joined into any
  // drawing as it is.
  return define + rect(0, 0, width, height, fill, r);
}

/**
 * Both stops have the same colour and only the opacity falls, to 0 at the radius, so the glow has
 * no visible rim.
 */
function shine(x: number, y: number, r: number, colour: string, opacity: number): Svg {
  const { define, fill } = gradient(
    [
      [0, colour, opacity],
      [1, colour, 0],
    ],
    'radial',
  );
  return define + circle(x, y, r, fill);
}

/** Searchlights that stand on the lower edge and lean towards `aim`. */
const beams = (width: number, height: number, aim: number): Svg =>
  [0.08, 0.32, 0.68, 0.92]
    .map((share) => {
      // The top lies at 35% of the foot's distance from aim. For width 658 and aim 329 the first
      // foot is at 52.6 and its top at 329 - 276.4 * 0.35 = 232.3, so the beams draw together as
      // they rise.
      const [foot, top] = [width * share, aim + (width * share - aim) * 0.35];
      // Each beam widens from 10 to 120. Where beams overlap the faint white adds up, so the light
      // is strongest near the top.
      return polygon(
        [
          [foot - 5, height],
          [foot + 5, height],
          [top + 60, 0],
          [top - 60, 0],
        ],
        WHITE,
        { opacity: 0.11 },
      );
    })
    .join('');

/** Blue against red, and night between them. */
function tie(): Svg {
  // NIGHT stands at two stops, which keeps the middle flat instead of letting blue run into red:
  // from about 290 to 369 of the 658.
  const sides = gradient(
    [
      [0, shade(ROYAL, 0.8)],
      [0.3, '#24407c'],
      [0.44, NIGHT],
      [0.56, NIGHT],
      [0.7, '#6b2a5a'],
      [1, shade(CRIMSON, 0.82)],
    ],
    'right',
  );
  // The corners are left square here; the recipe that calls this clips them to a radius of 22.
  return (
    sides.define +
    rect(0, 0, 658, 120, sides.fill) +
    rect(0, 0, 658, 3, WHITE, 0, { opacity: 0.3 }) +
    rect(0, 113, 658, 7, NIGHT, 0, { opacity: 0.55 })
  );
}

/** The stage of one tie: blue and red with a stand each, for heads by their middle, and between them a board for the score. */
const duelStage = (
  height: number,
  head: { x: number; y: number; reach: number },
  stand: number,
  digit: number,
): Recipe =>
  picture(
    658,
    height,
    () => {
      // All parts are centred on x, so the second call with 658 - head.x gives an exact mirror:
      // 126 on one side, 532 on the other. The front of the stand takes the full picture height
      // and runs out below, where the clip cuts it.
      const side = (x: number, colour: string): Svg =>
        sunburst(x, head.y, head.reach * 2.6, shade(colour, 1.9), 0.55, 16) +
        shine(x, head.y, head.reach * 1.5, '#fff3c4', 0.9) +
        rect(x - 118, stand, 236, height, NIGHT, 14) +
        across(shade(colour, 0.72), (fill) => rect(x - 112, stand + 10, 224, height, fill, 8), 1.5, 0.62) +
        rect(x - 112, stand + 12, 224, 14, NIGHT, 0, { opacity: 0.4 }) +
        rect(x - 124, stand - 11, 248, 28, NIGHT, 12) +
        across(GOLD, (fill) => rect(x - 120, stand - 8, 240, 20, fill, 9), 1.2, 0.72) +
        rect(x - 110, stand - 6, 220, 4, '#fffbe6', 2, { opacity: 0.8 });
      // Starts 6 above the picture and ends 6 below, so the blunt ends of the strokes fall outside
      // the clip. Only the bends depend on the height; 366 and 292 lie evenly about the middle,
      // 329.
      const bolt = `M366 -6L312 ${height * 0.36}L346 ${height * 0.42}L292 ${height + 6}`;
      // Called with 20, 12 and 4 on the same path, widest first. Each narrower stroke leaves 4
      // units of the one below on either side.
      const line = (colour: string, width: number): Svg =>
        path(bolt, 'none', { stroke: colour, 'stroke-width': width, 'stroke-linejoin': 'round' });
      // The board grows with the digits. For digit 92 and height 502 it is 174 wide, 150 high and
      // begins at 179, so its middle is at 254. The terms cancel so that this middle is 3 below
      // half the height for other digit sizes too.
      const [wide, high, top] = [digit * 1.5 + 36, digit + 58, height / 2 - 12 - digit / 2 - 14];
      // A larger inset shrinks the board on all sides and the corner with it, so the nested frames
      // stay parallel. A negative one enlarges it: -3 turns 174 by 150 into 180 by 156 with a
      // corner of 25.
      const board = (inset: number, fill: string): Svg =>
        rect(329 - wide / 2 + inset, top + inset, wide - 2 * inset, high - 2 * inset, fill, 22 - inset);
      // Painted over the full width; the clip below keeps only what lies to the right of the bolt.
      const red = shaded(660, height, '#7a2058', '#d8405a');
      // Adding H670V-6Z to the open zigzag closes it round the right side, which makes it the clip
      // for the red field. The bolt is stroked after the fields and stands, so it covers the
      // ragged border between the colours. The score board goes on last, its frames from the
      // outside in.
      return clipped(
        rect(0, 0, 658, height, '#000000', 22),
        shaded(658, height, '#173a86', '#2d7fe0') +
          clipped(path(`${bolt}H670V-6Z`, '#000000'), red) +
          side(head.x, ROYAL) +
          side(658 - head.x, CRIMSON) +
          line(NIGHT, 20) +
          line(GOLD, 12) +
          line('#fffbe6', 4) +
          group(board(0, NIGHT), 'translate(3 7)', { opacity: 0.45 }) +
          board(-3, NIGHT) +
          across(GOLD, (fill) => board(0, fill), 1.2, 0.7) +
          board(6, NIGHT) +
          across('#24407c', (fill) => board(8, fill), 1.2, 0.6),
      );
    },
    { alone: true },
  );

/** A duel to come: one's own in the light at the left, and a rival whom nobody knows yet. */
function duel(): Svg {
  // The order of the colours decides the sides: the first gradient is one's own, the second the
  // rival's.
  const [own, rival] = [ROYAL, CRIMSON].map((colour) =>
    gradient([
      [0, shade(colour, 1.2)],
      [1, shade(colour, 0.78)],
    ]),
  );
  // The gold bar is 12 wide and centred on the slanting edge of the rival's field, which runs from
  // 496 at the top to 457 at the foot. It hides that join, so the two polygons have to be moved
  // together.
  return (
    own.define +
    rival.define +
    rect(0, 0, 658, 156, own.fill) +
    shine(120, 66, 130, WHITE, 0.55) +
    polygon(
      [
        [496, 0],
        [658, 0],
        [658, 156],
        [457, 156],
      ],
      rival.fill,
    ) +
    shine(576, 60, 110, '#ffb46b', 0.85) +
    polygon(
      [
        [490, 0],
        [502, 0],
        [463, 156],
        [451, 156],
      ],
      GOLD,
    ) +
    rect(0, 149, 658, 7, NIGHT, 0, { opacity: 0.4 }) +
    rect(0, 0, 658, 3, WHITE, 0, { opacity: 0.45 })
  );
}

/** The cities of all servers, as one far row of roofs. */
const cities = (width: number, ground: number, tallest: number): Svg =>
  group(
    Array.from({ length: Math.ceil(width / 34) }, (_, n) => {
      // The remainder runs from 0 to 12, so a house has 0.35 to 0.95 of the tallest height. With
      // 64 the first three are 22.4, 32 and 41.6, and the pattern repeats after 13 houses.
      const height = tallest * (0.35 + ((n * 29) % 13) / 20);
      // Houses are 31 wide on a step of 34, which leaves gaps of 3. The window shifts by 9 on
      // every second house. Rounding the number up lets the row pass the right edge rather than
      // stop short of it.
      return (
        rect(n * 34, ground - height, 31, height, '#0b1733') +
        rect(n * 34 + 8 + (n % 2) * 9, ground - height + 9, 6, 8, GOLD)
      );
    }).join(''),
    undefined,
    { opacity: 0.4 },
  );

/**
 * The remainders keep the centres inside the picture. For 658 by 250 the first three are at (0,
 * 0), (144, 74) and (302, 154), with radii 1, 1.5 and 2. A higher count adds stars without moving
 * the earlier ones.
 */
const stars = (width: number, height: number, count: number): Svg =>
  Array.from({ length: count }, (_, n) =>
    circle((n * 137 + n * n * 7) % width, (n * 71 + n * n * 3) % height, 1 + (n % 3) * 0.5, WHITE, { opacity: 0.35 }),
  ).join('');

/**
 * The glow is centred below the lower edge, so only its upper part shows. The roofs take a fifth
 * of the height up to 64: 24 for a height of 120, 64 from 320 on. What more returns lies over all
 * of that but under the border, whose stroke of 3 is set in by 1.5 to stay wholly inside.
 */
const arena = (width: number, height: number, more: () => Svg = () => ''): Recipe =>
  picture(
    width,
    height,
    () =>
      clipped(
        rect(0, 0, width, height, '#000000', 22),
        shaded(width, height, NIGHT, DUSK) +
          stars(width, height, 36) +
          shine(width * 0.5, height * 1.1, width * 0.6, '#c85fa8', 0.55) +
          beams(width, height, width / 2) +
          cities(width, height, Math.min(64, height / 5)) +
          more() +
          rect(1.5, 1.5, width - 3, height - 3, 'none', 21, { stroke: WHITE, 'stroke-width': 3, opacity: 0.14 }),
      ),
    { alone: true },
  );

/** Five companies, one team. */
const squad = (width: number, height: number, isOut = false): Svg => {
  // Figures scale with the height alone, while their places are shares of the width. At height 230
  // the one in the middle gets 0.575 and the outermost 0.46.
  const size = height / 400;
  // Empties the hands and stops the gesture; for a beaten team it also sets the mood. When isOut
  // is false the inner spread adds nothing, so each figure keeps its own mood.
  const bare = { holds: undefined, gesture: undefined, ...(isOut && { mood: 'sad' as const }) };
  // For the last two, bare comes after the gesture, so a beaten team loses its fighting and
  // cheering poses. Put before it, the gesture would survive. Those at the left and right have
  // opposite turns, and the list goes from the outside to the middle.
  return (
    sunburst(width / 2, height * 0.5, width * 0.7, '#a87aff', 0.8, 22) +
    shine(width / 2, height * 0.5, width * 0.34, '#ffb0e0', 0.6) +
    company(height, [
      [{ ...founders[4], ...bare, turn: 0.8 }, width * 0.13, size * 0.8],
      [{ ...founders[5], ...bare, turn: -0.8 }, width * 0.87, size * 0.8],
      [{ ...rivals[3], ...bare, turn: 0.8 }, width * 0.31, size * 0.9],
      [{ ...founders[0], turn: -0.8, gesture: 'fights', ...(isOut && bare) }, width * 0.7, size * 0.9],
      [{ ...founders[3], gesture: 'cheers', ...(isOut && bare) }, width * 0.5, size],
    ])
  );
};

/**
 * The icon takes 0.64 of the size with 0.18 free on either side. Above it is 0.17 and below 0.19,
 * so it sits slightly high.
 */
const medallion = (size: number, colour: string, thing: string): Recipe =>
  picture(size, size, () => {
    return ring(size, '#e9b13c', colour) + icon(thing, size * 0.18, size * 0.17, size * 0.64);
  });

/**
 * The tile is set in by 3, and half of a stroke lies outside its edge. The widest in use, 6, thus
 * just reaches the picture's border; a wider one would be cut.
 */
const seat = (edge: string, width: number): Recipe =>
  picture(96, 96, () =>
    across('#24447f', (fill) => rect(3, 3, 90, 90, fill, 20, { stroke: edge, 'stroke-width': width }), 1.25),
  );

/**
 * Multiplying only the x values by way mirrors the arrow: the tip is at 0.1 for 1 and at -0.1 for
 * -1, while the heights stay equal.
 */
const turn = (way: 1 | -1): Recipe =>
  roundButton(
    68,
    palette.yellow,
    sign(68, palette.yellowText, 7, [
      [-0.07 * way, -0.17],
      [0.1 * way, 0],
      [-0.07 * way, 0.17],
    ]),
  );

/**
 * The place in the list gives the number: 'Step' with first 1 yields FCrossWar_Step1_png to
 * FCrossWar_Step5_png. Inserting a recipe anywhere but at the end renames those after it.
 */
const numbered = (name: string, first: number, recipes: Recipe[]) =>
  Object.fromEntries(recipes.map((recipe, n) => [`FCrossWar_${name}${first + n}_png`, recipe]));

export const teamWarButton = pictures('FActivit', {
  FActivit_CrossWar_png: token('globe-showing-asia-australia', 'rose'),
});

/**
 * A grid gives left, top, width and height of the middle part. For the tie, 24 + 610 + 24 = 658
 * and 24 + 72 + 24 = 120, so the corners of radius 22 stay outside it. Numbering starts at 0 for
 * rivals, vacancies, groups and badges, but at 1 for steps and prizes.
 */
export const teamWar = pictures('FCrossWar', {
  FCrossWar_Banner_png: arena(
    658,
    250,
    () => shine(120, 150, 150, GOLD, 0.4) + polygon(starPoints(120, 150, 260, 40, 14), WHITE, { opacity: 0.06 }),
  ),
  FCrossWar_Strip_png: arena(658, 120),
  FCrossWar_Bracket_png: arena(
    658,
    464,
    () => shine(329, 330, 150, GOLD, 0.45) + ellipse(329, 444, 90, 12, '#0b1733', { opacity: 0.5 }),
  ),
  /** The team stands on the edge, and its names are written on the front below it, which has room for a line of links. */
  FCrossWar_Squad_png: {
    grid: [24, 200, 610, 40],
    ...arena(658, 256, () => {
      const front = gradient([
        [0, '#ffffff'],
        [1, '#d9d4f4'],
      ]);
      // The five glows are 128 apart about the middle, 329. The front reaches past both sides and
      // the foot, so the clip of arena leaves no edge of it in view. The two gold strips cover its
      // upper edge from 144 to 155, well above the grid's middle part, which starts at 200.
      return (
        [73, 201, 329, 457, 585].map((x) => shine(x, 96, 92, GOLD, 0.42)).join('') +
        ellipse(329, 152, 380, 26, '#0b1733', { opacity: 0.6 }) +
        front.define +
        rect(-4, 150, 666, 160, front.fill) +
        rect(-4, 146, 666, 9, shade(GOLD, 0.72)) +
        rect(-4, 144, 666, 6, shade(GOLD, 1.2)) +
        rect(0, 249, 658, 7, NIGHT, 0, { opacity: 0.35 })
      );
    }),
  },
  /** What all of them fight for, in the light at the left of the night. */
  FCrossWar_Stake_png: picture(
    220,
    200,
    () =>
      shine(110, 92, 104, GOLD, 0.8) +
      ellipse(110, 180, 92, 17, '#0b1733', { opacity: 0.6 }) +
      rect(34, 148, 152, 34, shade(CRIMSON, 0.5), 12) +
      across(CRIMSON, (fill) => rect(34, 146, 152, 28, fill, 11), 1.3, 0.8) +
      rect(24, 138, 172, 18, shade(GOLD, 0.6), 8) +
      across(GOLD, (fill) => rect(24, 136, 172, 16, fill, 8), 1.3, 0.85) +
      icon('trophy', 42, 8, 136),
  ),
  FCrossWar_Night_png: picture(
    52,
    64,
    () => rect(0, 0, 52, 64, '#0c1838', 22) + rect(0, 0, 52, 58, '#4a67b4', 22) + rect(2, 2, 48, 55, '#203871', 20),
    { grid: [24, 26, 4, 6] },
  ),
  FCrossWar_Tie_png: picture(658, 120, () => clipped(rect(0, 0, 658, 120, '#000000', 22), tie()), {
    grid: [24, 24, 610, 72],
  }),
  FCrossWar_Final_png: duelStage(502, { x: 126, y: 230, reach: 130 }, 342, 92),
  FCrossWar_Semi_png: duelStage(246, { x: 126, y: 100, reach: 86 }, 172, 84),
  FCrossWar_Duel_png: picture(658, 156, () => clipped(rect(0, 0, 658, 156, '#000000', 22), duel())),
  ...numbered(
    'Rival',
    0,
    [rivals[0], rivals[4], rivals[5], rivals[3], rivals[2]].map((who) =>
      picture(160, 149, () =>
        clipped(
          rect(0, 0, 160, 149, '#000000'),
          raised(
            at(
              7,
              6,
              person({
                ...who,
                holds: undefined,
                gesture: undefined,
                glasses: 'dark',
                mood: 'smirks',
                suit: '#3a1020',
                turn: -0.9,
              }),
              0.41,
            ),
            5,
            '#5c1030',
          ),
        ),
      ),
    ),
  ),
  FCrossWar_Team_png: arena(658, 230, () => squad(658, 230)),
  FCrossWar_Beaten_png: arena(520, 190, () => squad(520, 190, true)),
  FCrossWar_Pact_png: arena(572, 300, () => squad(572, 300)),
  FCrossWar_Ribbon_png: picture(
    440,
    64,
    () =>
      path('M0 14H60V62H0L18 38Z', shade(CRIMSON, 0.62)) +
      path('M440 14H380V62H440L422 38Z', shade(CRIMSON, 0.5)) +
      group(
        rect(0, 0, 364, 55, shade(CRIMSON, 0.6), 10) +
          shaded(364, 51, shade(CRIMSON, 1.3), shade(CRIMSON, 0.86), 'down', 10) +
          rect(8, 4, 348, 3, GOLD, 1.5, { opacity: 0.8 }) +
          rect(8, 43, 348, 3, GOLD, 1.5, { opacity: 0.8 }),
        'translate(38 0)',
      ),
  ),
  ...numbered(
    'Vacancy',
    0,
    [founders[4], rivals[1], founders[0], rivals[5], founders[5]].map((who) => vacancy(who, 108, '#5f7fe0')),
  ),
  // Nobody has won this place yet.
  FCrossWar_Undecided_png: picture(
    108,
    108,
    () =>
      rect(0, 0, 108, 108, '#2b3d80', 18) +
      path('M37 42C37 20 72 20 72 42C72 57 54 55 54 70', 'none', {
        stroke: '#a9c4ff',
        'stroke-width': 11,
        'stroke-linecap': 'round',
      }) +
      circle(54, 87, 6.5, '#a9c4ff'),
  ),
  FCrossWar_Taken_png: picture(
    46,
    46,
    () =>
      rect(0, 0, 46, 46, shade(GOLD, 0.5), 13) +
      across(GOLD, (fill) => rect(0, 0, 46, 42, fill, 13), 1.2, 0.8) +
      circle(23, 15, 8, '#7a3f0c') +
      path('M8 38C8 21 38 21 38 38Z', '#7a3f0c'),
  ),
  FCrossWar_Free_png: picture(
    46,
    46,
    () =>
      rect(2, 2, 42, 38, '#e4ecfb', 12, { stroke: '#7f96cf', 'stroke-width': 3, 'stroke-dasharray': '7 5' }) +
      rect(14, 18.5, 18, 5, '#7f96cf', 2.5) +
      rect(20.5, 12, 5, 18, '#7f96cf', 2.5),
  ),
  FCrossWar_Halo_png: picture(96, 96, () => shine(48, 48, 48, palette.yellow, 1) + circle(48, 48, 35, palette.yellow)),
  FCrossWar_Seat_png: seat('#4a6fa8', 3),
  FCrossWar_SeatLit_png: seat('#8fd3ff', 5),
  FCrossWar_SeatOwn_png: seat(GOLD, 6),
  FCrossWar_Left_png: turn(-1),
  FCrossWar_Right_png: turn(1),
  FCrossWar_Crown_png: iconPicture('crown', 72),
  FCrossWar_Cup_png: iconPicture('trophy', 140),
  FCrossWar_Swords_png: iconPicture('crossed-swords', 116),
  FCrossWar_Won_png: medallion(84, '#ffe9a8', 'trophy'),
  FCrossWar_Lost_png: medallion(84, '#d5e0e8', 'cloud-with-rain'),
  ...numbered(
    'Step',
    1,
    ['memo', 'bullseye', 'chart-increasing', 'crossed-swords', 'trophy'].map((thing) =>
      medallion(60, '#d0e8f5', thing),
    ),
  ),
  ...numbered(
    'Group',
    0,
    ['dragon-face', 'tiger-face', 'peacock', 'turtle'].map((thing) => medallion(84, '#fff0c2', thing)),
  ),
  ...numbered(
    'Badge',
    0,
    ['#d8405a', '#2384d6', '#1f9d63', '#d9730d', '#8257d6', '#0f98a8', '#c2459f', '#7d6a3a'].map((colour) =>
      picture(40, 40, () => circle(20, 20, 20, WHITE) + across(colour, (fill) => circle(20, 20, 17.5, fill), 1.3, 0.8)),
    ),
  ),
  ...numbered(
    'Prize',
    1,
    ['trophy', '2nd-place-medal', 'sports-medal', 'bullseye'].map((thing) => iconPicture(thing, 64)),
  ),
});

/** A fighter's plate, which fades towards the other side. */
const lane = (colour: string): Recipe =>
  picture(
    296,
    112,
    () =>
      rect(0, 4, 296, 108, shade(colour, 0.6), 20) +
      shaded(296, 106, shade(colour, 1.08), shade(colour, 0.86), 'down', 20),
  );

/**
 * Both plates come from lane and differ only in colour. The face is 106 high over a darker shape
 * that ends at 112, so 6 units show below it as thickness.
 */
export const teamBattle = pictures('FTeamBattle', {
  FTeamBattle_Blue_png: lane(ROYAL),
  FTeamBattle_Red_png: lane(CRIMSON),
  FTeamBattle_Card_png: field('#0b1733', 24, { opacity: 0.55 }),
  FTeamBattle_Board_png: field(WHITE, 28),
  /** For the score, each side on its own colour. */
  FTeamBattle_Score_png: picture(320, 130, () => {
    // The red half is drawn at the origin and moved by 160; the dark bar from 157 to 163 hides the
    // join. The clip is set in 3 from the dark panel behind it, and its corner is 3 smaller, 18
    // against 21, so an even line remains.
    const sides = clipped(
      rect(13, 13, 294, 94, '#000000', 18),
      shaded(320, 130, '#10407f', '#1f6fc4') +
        group(shaded(160, 130, '#7a1c3c', '#c23a55'), 'translate(160 0)') +
        rect(157, 0, 6, 130, NIGHT) +
        rect(0, 13, 320, 9, NIGHT, 0, { opacity: 0.35 }),
    );
    // Each layer is smaller than the one before, so only its border stays in view: 4 units of
    // night at the sides, 6 of gold, 3 of night, then the two colours.
    return (
      rect(0, 4, 320, 126, NIGHT, 30) +
      rect(0, 0, 320, 124, NIGHT, 30) +
      across(GOLD, (fill) => rect(4, 4, 312, 112, fill, 26), 1.25, 0.7) +
      rect(10, 10, 300, 100, NIGHT, 21) +
      sides
    );
  }),
  FTeamBattle_Talk_png: field('#fffaf0', 18, { border: GOLD }),
});
