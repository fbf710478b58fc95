/*
 * Paints the clan arena as SVG strings: signs, level banners, squares, badges and the battle hall.
 * The rows of LEVELS pass through byLevel into banner and plaza, so a single row feeds both
 * pictures of its level. Pictures are built by joining strings, and what is joined later covers
 * what came earlier, so the order of the terms is the depth of the scene. A gradient comes as a
 * pair: its define has to be in the same picture as the shapes that use its fill.
 */
import { across, body, glowing, hanging, round } from '../scenery/clanRooms.ts';
import { founders, rivals } from '../people/cast.ts';
import { mix, palette, shade } from '../paint/colour.ts';
import { stranger } from '../people/sideBySide.ts';
import { icon } from '../paint/icon.ts';
import { person, type Person } from '../people/person.ts';
import { hours, townAt } from '../paint/sceneParts.ts';
import { cityShop } from '../city/smallShop.ts';
import {
  at,
  blurred,
  circle,
  clipped,
  ellipse,
  gradient,
  group,
  path,
  polygon,
  rect,
  starPoints,
  stroke,
  type Svg,
} from '../paint/svg.ts';
import { throne } from '../scenery/throne.ts';
import { iconPicture, roundButton } from '../paint/widgets.ts';
import { picture, pictures, type Recipe } from '../recipe.ts';

/**
 * Shared by banners, squares and the hall; bunting and rounded read it directly, so they fit
 * pictures of this width alone.
 */
const WIDTH = 658;
/** Each level has its colour, its shops, and higher houses than the one before. */
const LEVELS = [
  {
    colour: palette.blue,
    hour: { ...hours.noon, sun: hours.morning.sun },
    floors: 2,
    prize: '3rd-place-medal',
    shops: [1002, 1013, 1014, 1004],
    fighters: [0, 3],
  },
  {
    colour: palette.green,
    hour: hours.spring,
    floors: 3,
    prize: '2nd-place-medal',
    shops: [1018, 1001, 1021, 1007],
    fighters: [2, 5],
  },
  {
    colour: palette.violet,
    hour: hours.morning,
    floors: 4,
    prize: '1st-place-medal',
    shops: [1006, 1015, 1010, 1027],
    fighters: [4, 1],
  },
  {
    colour: palette.red,
    hour: hours.sunset,
    floors: 5,
    prize: 'trophy',
    shops: [1011, 1035, 1017, 1039],
    fighters: [0, 5],
  },
];
/**
 * Taken from the rows without `as const`, so shops and fighters are plain number arrays and their
 * lengths are not checked. A new row needs four shops, because shop is called with 0 to 3, and two
 * fighters.
 */
type Level = (typeof LEVELS)[number];

const pale = (colour: string, part: number): string => mix(colour, '#ffffff', part);
const rounded = (height: number, inside: Svg): Svg => clipped(rect(0, 0, WIDTH, height, '#fff', 18), inside);

/** The two behind are as high as the level allows. */
const shop = ({ shops, floors }: Level, n: number, x: number, y: number, size: number): Svg =>
  blurred(ellipse(x + 12, y + 12, 104 * size, 46 * size, '#173a22', { 'fill-opacity': 0.45 }), 5) +
  at(x, y, cityShop(shops[n], n < 2 ? floors - 1 : Math.max(0, floors - 3)), size);

/**
 * The string hangs on half a sine wave: both ends are at y and the middle is lower by sag. For the
 * square, y 70 and sag 26 give 70 at the edges and 96 at the tenth point.
 */
function bunting(y: number, sag: number): Svg {
  const tints = [palette.yellow, palette.red, '#ffffff', palette.blue, palette.green];
  // Nineteen points make eighteen gaps of about 36.6, so the first point is at 0 and the last
  // exactly at WIDTH.
  const points = Array.from(
    { length: 19 },
    (_, n) => [(n * WIDTH) / 18, y + sag * Math.sin((n * Math.PI) / 18)] as const,
  );
  // slice(1) drops the first point, so n counts one behind: points[n] is the left neighbour of [x,
  // top]. Each flag starts there and ends 5 short of its own point, which leaves a gap before the
  // next; its tip, 20 to the left, is nearly under the middle. The five tints start again with the
  // sixth flag.
  const flags = points
    .slice(1)
    .map(([x, top], n) => polygon([points[n], [x - 5, top], [x - 20, top + 26]], tints[n % tints.length]));
  return stroke(points, '#ffffff', 2) + flags.join('');
}

/** A light plate for words, which looks out on the level's street at the right. */
const banner = (level: Level): Recipe =>
  picture(WIDTH, 190, () => {
    const { colour, hour, floors, prize } = level;
    // paper lies under the words and takes its tint from the level; lawn is the ground of the
    // street and is the same for every level.
    const [paper, lawn] = [
      gradient([
        [0, '#ffffff'],
        [1, pale(colour, 0.84)],
      ]),
      gradient([
        [0, '#b6e880'],
        [1, '#55a04a'],
      ]),
    ];
    // The window to the street has a slanting left side, from 386 at the top to 356 at the bottom.
    // The coloured stripe drawn later follows the same slant and hides the cut, so the two must be
    // moved together. The stripe starts at -4 and ends at 187, so that the outer clip trims its
    // ends. The town begins at 340 and ends at 670, past both sides of the window.
    const view = path('M386 0H658V183H356Z', '#ffffff');
    return (
      paper.define +
      lawn.define +
      rect(0, 0, WIDTH, 190, shade(colour, 0.62), 18) +
      clipped(
        rect(0, 0, WIDTH, 183, '#ffffff', 18),
        rect(0, 0, WIDTH, 183, paper.fill) +
          clipped(
            view,
            at(340, 0, townAt(hour, 330, 190, 126, floors)) +
              rect(340, 120, 330, 80, lawn.fill) +
              shop(level, 0, 446, 134, 0.4) +
              shop(level, 3, 596, 134, 0.5) +
              shop(level, 2, 512, 154, 0.56),
          ) +
          path('M386 -4L355 187', 'none', { stroke: colour, 'stroke-width': 7 }) +
          blurred(ellipse(614, 172, 36, 7, '#000000', { 'fill-opacity': 0.5 }), 3) +
          icon(prize, 562, 82, 94),
      )
    );
  });

/** A square among shops with a free plot in its middle, at (329, 400), and a member of each clan before it. */
const plaza = (level: Level): Recipe =>
  picture(WIDTH, 560, () => {
    const { colour, floors, hour, fighters } = level;
    // Draws the plot's outline at any reach around (329, 400), with drop moving it down. Repeating
    // a reach with a smaller drop builds thickness: 214 is drawn at 16, then 6, then 0, which
    // leaves two bands below the top face.
    const diamond = (reach: number, fill: string, drop = 0, more = {}): Svg => {
      // Height follows from the reach: 214 gives a rise of about 123, so that face runs from y 277
      // to 523. The widest, 318, rises about 183 and would reach 217 to 583, which is why the
      // paving is clipped to the ground from 226 to 560.
      const [x, y, rise] = [329, 400 + drop, reach * 0.575];
      return polygon(
        [
          [x - reach, y],
          [x, y - rise],
          [x + reach, y],
          [x, y + rise],
        ],
        fill,
        more,
      );
    };
    const grass = gradient(
      [
        [0, '#b6e880'],
        [0.5, palette.grass],
        [1, '#55a04a'],
      ],
      'across',
    );
    // The numbers are places in founders, and the order matters: the first fighter is mirrored to
    // the left, the second stays at the right.
    const [left, right] = fighters.map((n) => founders[n]);
    // Places a fighter at the right, with the origin at x 518 and y 376, since 560 - 400 * 0.46 =
    // 376. Setting holds to undefined after the spread removes whatever the person carries, and
    // gesture and turn are overridden in the same way.
    const fighter = (who: Person): Svg =>
      at(
        WIDTH - 140,
        560 - 400 * 0.46,
        person({ ...who, holds: undefined, gesture: 'fights', turn: -1, look: 0.6 }),
        0.46,
      );
    // From back to front: town, bunting, grass, paving, shops, plot, fighters. The smaller shops
    // at y 262 come before the larger ones at 330, so the near ones overlap them. The left fighter
    // is the right-hand drawing mirrored by x to 658 - x, so its origin moves from 518 to 140 and
    // both face the middle with the same turn of -1.
    return rounded(
      560,
      townAt(hour, WIDTH, 560, 240, floors) +
        bunting(70, 26) +
        grass.define +
        rect(0, 226, WIDTH, 334, grass.fill) +
        clipped(
          rect(0, 226, WIDTH, 334, '#fff'),
          diamond(318, '#f2e8d2') +
            diamond(296, '#8f9ba8') +
            diamond(258, 'none', 0, { stroke: '#fff', 'stroke-width': 4, 'stroke-dasharray': '18 14' }),
        ) +
        shop(level, 0, 176, 262, 0.72) +
        shop(level, 1, 480, 262, 0.72) +
        shop(level, 2, 62, 330, 0.92) +
        shop(level, 3, 596, 330, 0.92) +
        blurred(diamond(222, '#20303c', 20, { 'fill-opacity': 0.45 }), 8) +
        diamond(214, shade(colour, 0.5), 16) +
        diamond(214, shade(colour, 0.9), 6) +
        diamond(214, '#fff6dc') +
        diamond(190, pale(colour, 0.5)) +
        diamond(178, pale(colour, 0.74)) +
        glowing(329, 392, 190, 104, '#ffffff', 0.95) +
        group(fighter(left), `translate(${WIDTH} 0) scale(-1 1)`) +
        fighter(right),
    );
  });

/**
 * Levels are numbered from 1 in the keys, though the array counts from 0. The key function must
 * use its number, or later levels would overwrite earlier ones in the object.
 */
const byLevel = (key: (type: number) => string, recipe: (level: Level) => Recipe) =>
  Object.fromEntries(LEVELS.map((level, n) => [key(n + 1), recipe(level)]));

/** Who fought for the post looks out of a badge, with his head over its rim. */
const verdict = (rim: string, sky: readonly [string, string], who: Person, before = ''): Recipe =>
  picture(
    540,
    540,
    () => {
      const inside = gradient(
        [
          [0, sky[0]],
          [1, sky[1]],
        ],
        'radial',
      );
      // The star is drawn twice, the darker copy 8 lower and 4 larger, to give the badge an edge.
      // The figure is clipped to the upper half of the picture joined with the inner circle: the
      // head may rise over the rim, while the shoulders stop at the curve below. `before` comes
      // after the clip, so it can lie across the rim.
      return (
        polygon(starPoints(270, 276, 268, 224, 18), shade(rim, 0.45)) +
        across(rim, (fill) => polygon(starPoints(270, 268, 264, 220, 18), fill)) +
        circle(270, 270, 209, shade(rim, 0.5)) +
        inside.define +
        circle(270, 272, 200, inside.fill) +
        clipped(rect(0, 0, 540, 272, '#000000') + circle(270, 272, 200, '#000000'), at(68, 16, person(who), 1.12)) +
        before
      );
    },
    { alone: true },
  );

/**
 * Both prizes show founders[3], so winning and losing differ by colours, gesture and mood, and by
 * the trophy, which the gray one omits. The pin's tip starts at y 114 while its square ends at
 * 116; the overlap of 2 keeps a seam from showing.
 */
export const clanArenaSigns = pictures('FClanArenaSigns', {
  FClanArena_Attack_png: iconPicture('crossed-swords', 96),
  FClanArena_Defence_png: iconPicture('shield', 96),
  FClanArena_Flag_png: iconPicture('triangular-flag', 96),
  FClanArena_Score_png: iconPicture('military-medal', 72),
  FClanArena_Seek_png: iconPicture('magnifying-glass-tilted-left', 72),
  /** The seat that the clans fight for. */
  FClanArena_Seat_png: picture(
    260,
    310,
    () =>
      ellipse(130, 272, 128, 34, '#7a4a12') +
      across('#ffc94d', (fill) => ellipse(130, 262, 128, 34, fill)) +
      ellipse(130, 260, 114, 28, '#a82440') +
      ellipse(130, 258, 108, 25, '#d8405a') +
      at(22, 22, throne(), 0.9),
  ),
  FClanArena_Pin_png: picture(
    120,
    132,
    () => rect(2, 0, 116, 116, '#ffffff', 24) + path('M44 114h32l-16 18Z', '#ffffff'),
  ),
  FClanArena_Prize_png: verdict(
    palette.yellow,
    ['#fff6cf', '#ff9f5a'],
    { ...founders[3], gesture: 'cheers', mood: 'laughs' },
    icon('trophy', 318, 318, 190),
  ),
  gray_FClanArena_Prize_png: verdict('#8fa6e6', ['#c3d0f7', '#5668b8'], {
    ...founders[3],
    gesture: undefined,
    mood: 'sad',
  }),
});

/**
 * byLevel fills in 1 to 4; the doubled ending belongs to the key.
 */
export const clanArenaHall = pictures(
  'FClanArenaHall',
  byLevel((type) => `ClanArenaList_BG${type}_png_png`, banner),
  { soft: true },
);
/**
 * The spread makes a new recipe with alone set, and leaves the one that plaza returned as it was.
 */
export const clanArenaPlazas = pictures(
  'FClanArenaPlazas',
  byLevel(
    (type) => `FClanArena_Plaza${type}_png`,
    (level) => ({ ...plaza(level), alone: true }),
  ),
  { soft: true },
);

/** Rows of heads in the dark, behind the three desks. */
const crowd = (): Svg =>
  [0, 1, 2]
    .flatMap((row) =>
      Array.from({ length: 24 }, (_, n) => {
        // Seats are 29 apart, and the middle row is shifted by 14 so that heads show between those
        // behind. The square term lifts the ends of a row: at n = 0 it is (329 / 46) squared,
        // about 51, so the first head is at 217 while those near the middle stay at 268. Rows go
        // down by 30 and bodies reach 53 below the head's centre, so a nearer row covers the one
        // behind.
        const [x, y] = [n * 29 + (row % 2) * 14, 268 + row * 30 - ((n * 29 - WIDTH / 2) / 46) ** 2];
        // Steps of three through four colours visit them in the order 0, 3, 2, 1, so neighbours
        // differ; adding row shifts the pattern, so that heads one behind the other differ too.
        const colour = mix(
          '#2b2358',
          [palette.red, palette.blue, palette.yellow, palette.violet][(n * 3 + row) % 4],
          0.34,
        );
        return circle(x, y, 10, colour) + rect(x - 14, y + 9, 28, 44, shade(colour, 0.8), 12);
      }),
    )
    .join('');

/**
 * Sets three desks before a dark audience, the middle one higher than the others. Lamps, desks and
 * curtains are placed by separate numbers that have to agree, as told below.
 */
function battleStage(): Svg {
  const hall = gradient([
    [0, '#1b2352'],
    [0.6, '#5a2f72'],
    [1, '#a5486f'],
  ]);
  // The third value of a stop is its opacity: the beam fades from 0.6 to nothing, and the three
  // lamps share this one gradient.
  const light = gradient([
    [0, '#fff2c0', 0.6],
    [1, '#fff2c0', 0],
  ]);
  // A beam widens from 24 at the top to 232 at y 430. It starts at -8, so its blurred upper end
  // stays outside the picture. The lamps at 118, 329 and 540 are the middles of the desks, whose
  // left sides are at 14, 225 and 436 with a width of 208; move a desk and its lamp together.
  const spot = (x: number): Svg =>
    blurred(
      polygon(
        [
          [x - 12, -8],
          [x + 12, -8],
          [x + 116, 430],
          [x - 116, 430],
        ],
        light.fill,
      ),
      7,
    );
  // The height is reckoned from y to 510, which is 10 below the picture, so rounded cuts off the
  // foot whatever the desk's height: 86 for the outer desks, 122 for the middle one.
  const desk = (x: number, y: number, colour: string): Svg =>
    body(x, y, 208, 510 - y, colour, 6) +
    round(x - 4, y - 3, 216, 11, palette.yellow, 5) +
    rect(x + 12, y + 16, 184, 2, '#ffffff', 1, { 'fill-opacity': 0.25 });
  // Each fold is half a unit wider than its third, to close the hairline between neighbours. The
  // curtains hang 8 past either side of the picture.
  const folds = (x: number, width: number): Svg =>
    Array.from({ length: 3 }, (_, n) => round(x + (n * width) / 3, 0, width / 3 + 0.5, 452, '#c22f4e')).join('');
  // The glow and beams go over the crowd, and the curtains over the light. The stage floor starts
  // at 448 and covers the curtain ends at 452; the desks come last.
  return rounded(
    500,
    hall.define +
      light.define +
      rect(0, 0, WIDTH, 500, hall.fill) +
      crowd() +
      glowing(329, 270, 330, 210, '#ff9f8a', 0.55) +
      [118, 329, 540].map(spot).join('') +
      folds(-8, 44) +
      folds(622, 44) +
      hanging(50, 14, 48, 110, '#3a86d8') +
      hanging(560, 14, 48, 110, '#3a86d8') +
      bunting(0, 6) +
      body(-10, 448, WIDTH + 20, 60, '#4a2a62', 0) +
      desk(14, 424, '#b8435c') +
      desk(436, 424, '#b8435c') +
      desk(225, 388, palette.red),
  );
}

/**
 * The icon is 46 wide, so 23 to the left centres it; 26 up places it 3 above the centre.
 */
const thumb = (colour: string): Recipe =>
  roundButton(76, colour, (middle) => icon('thumbs-up', middle - 23, middle - 26, 46));

/** Where a prize of the battle shop stands, over the yellow plate for its price. */
const niche = picture(212, 200, () => {
  const wall = gradient([
    [0, '#8a5ee0'],
    [1, '#4a2c9a'],
  ]);
  // The yellow frame ends at 192 over a dark copy that ends at 200, which leaves a lower edge. The
  // price strip is made of two pieces: a square-cornered one from 150, and a rounded one down to
  // 184, where the inner panel ends too. So it is straight at the top and follows the niche's
  // corners at the foot.
  return (
    wall.define +
    rect(0, 4, 212, 196, '#2a1650', 22) +
    across(palette.yellow, (fill) => rect(0, 0, 212, 192, fill, 22), 1.5, 0.6) +
    rect(6, 6, 200, 178, '#2f1a66', 17) +
    rect(8, 9, 196, 174, wall.fill, 15) +
    glowing(92, 52, 104, 66, '#ffe9b0', 0.85) +
    blurred(ellipse(110, 95, 50, 5, '#160a36', { 'fill-opacity': 0.6 }), 4) +
    round(8, 96, 196, 8, palette.yellow) +
    rect(8, 104, 196, 6, '#160a36', 0, { 'fill-opacity': 0.35 }) +
    across('#ffd25e', (fill) => rect(8, 150, 196, 20, fill) + rect(8, 152, 196, 32, fill, 15), 1.5, 0.9) +
    rect(8, 150, 196, 3, '#ffffff', 0, { 'fill-opacity': 0.6 })
  );
});

/** As large as those who are known. */
const unknown = (who: Person): Recipe =>
  picture(204, 249, () =>
    at(0, 0, stranger({ ...who, holds: undefined, gesture: 'folds' }, '#1d1650', 0.74), 204 / 360),
  );

/**
 * The gray thumb is the same drawing with another colour. The empty role and the two unknowns are
 * outlines of three different rivals, so rivals needs at least five entries.
 */
export const clanBattle = pictures('FClanBattle', {
  FClanBattle_Stage_png: picture(WIDTH, 500, battleStage),
  FClanBattle_Niche_png: niche,
  FClanBattle_Clock_png: iconPicture('alarm-clock', 150),
  ClanBattle_Praised_png: thumb(palette.red),
  ClanBattle_PraisedGray_png: thumb(palette.line),
  PlayerHalf_EmptyRole_png: unknown(rivals[0]),
  FClanBattle_Unknown1_png: unknown(rivals[3]),
  FClanBattle_Unknown2_png: unknown(rivals[4]),
});
