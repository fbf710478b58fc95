/*
 * Paints the ways into the clan contests, the athletics road, the team contest and the landmarks.
 * Small tables give colours and icons by number; numbered counts from 1, so the tables are read at
 * n - 1 and the position of a row decides which picture it becomes. The road is drawn through
 * PLOTS, which come from the game's own source, so picture and plots follow the same points.
 * Gradients must have their define in the picture that uses them, and later strings cover earlier
 * ones.
 */
import { PLOTS, ROAD } from '../../src/contest/athletics/road.ts';
import { tones } from '../../src/ui/skins/tones.ts';
import { glowing, stand, triumph } from '../scenery/clanRooms.ts';
import { css, mix, palette, shade } from '../paint/colour.ts';
import { landmarkPlate } from '../city/contestLandmarks.ts';
import { inOneColour } from '../paint/icon.ts';
import { bush, fir, tree } from '../scenery/horizons/objects.ts';
import { dice } from '../paint/iso.ts';
import { framed, hours, softShadow, townAt } from '../paint/sceneParts.ts';
import { farTown, litPlate, showcase } from '../scenery/showcase.ts';
import { sunburst } from '../paint/sunburst.ts';
import { at, blurred, circle, ellipse, gradient, polygon, rect, type Svg } from '../paint/svg.ts';
import { throne } from '../scenery/throne.ts';
import { iconPicture } from '../paint/widgets.ts';
import { numbered, picture, pictures } from '../recipe.ts';

const WIDTH = 658;
/** Of the ways into the contests. */
const WAY = 188;
/**
 * The corner of the two veils. The plates under them are drawn elsewhere and do not receive this
 * number, so a change here alters the veils alone.
 */
const CORNER = 18;
/**
 * Shared by the activities, the team plates and the landmarks: a new value recolours all three
 * sets.
 */
const HUES = {
  red: '#c4485f',
  violet: '#6f58c0',
  blue: '#2f7fc4',
  teal: '#23918f',
  green: '#38915c',
  amber: '#c07a22',
  slate: '#5b7387',
};

/**
 * Opacity on the group fades its shapes as one picture, so overlapping shapes would not show
 * through each other.
 */
const faint = (opacity: number, shapes: Svg): Svg => `<g opacity="${opacity}">${shapes}</g>`;

/**
 * A row holds a colour and then its icons, from one to three of them. The row's place is its
 * picture's number, so a row put in the middle renumbers those after it.
 */
const ACTIVITIES = [
  [HUES.red, 'crossed-swords', 'shield', 'fire'],
  [HUES.violet, 'stadium', 'triangular-flag', 'glowing-star'],
  [HUES.blue, 'trophy', 'briefcase', 'memo'],
  [HUES.teal, 'handshake', 'man-office-worker', 'woman-office-worker'],
  [HUES.amber, 'shopping-bags', 'shopping-cart', 'label'],
  [HUES.green, 'tokyo-tower', 'ferris-wheel', 'classical-building'],
  [HUES.red, 'wrapped-gift', 'top-hat', 'money-bag'],
  [HUES.slate, 'hourglass-not-done'],
] as const;

/**
 * The coloured circle is 3 smaller in radius than the white one, which leaves a white rim. A
 * radius below half the size leaves a margin: 20 in a square of 60 keeps 10 free on every side.
 */
const disc = (size: number, colour: string, radius = size / 2): Svg =>
  circle(size / 2, size / 2, radius, '#ffffff') + circle(size / 2, size / 2, radius - 3, colour);

/**
 * `more` is put into the tag as written, so it must be well-formed attributes. It must not repeat
 * one that is already there, such as stroke-width, since an element may not carry the same
 * attribute twice.
 */
const line = (points: string, colour: string, width: number, more = ''): Svg =>
  `<path d="${points}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round" ${more}/>`;

export const clanActivities = pictures(
  'FClanActivity',
  {
    ...numbered(ACTIVITIES.length, (n) => {
      // The rest pattern takes however many icons there are: for n = 8 things holds just the
      // hourglass.
      const [colour, ...things] = ACTIVITIES[n - 1];
      return [[`ClanAtivity${n}_png`, picture(WIDTH, WAY, () => showcase(WIDTH, WAY, colour, things))]];
    }),
    FClanActivity_Veil_png: picture(WIDTH, WAY, () => faint(0.55, rect(0, 0, WIDTH, WAY, '#14283c', CORNER))),
    FClanActivity_Lock_png: iconPicture('locked', 48),
    FClanActivity_Tip_png: picture(
      60,
      60,
      () => disc(60, palette.frame, 20) + circle(30, 20, 3.5, '#ffffff') + rect(27, 26, 6, 16, '#ffffff', 3),
    ),
  },
  { soft: true },
);

/**
 * Draws the meadow with the road to the plots. The road's path is worked out from PLOTS, but the
 * trees and bushes have fixed places, so after moving a plot they have to be checked by eye.
 */
function road(): Svg {
  const { width, height } = ROAD;
  // Takes the y of the first plot and the x of the last, which may be the same plot. With no plots
  // at all this would throw.
  const [[, firstY], [lastX]] = [PLOTS[0], PLOTS[PLOTS.length - 1]];
  // The road comes in from 20 left of the picture, passes 62 above each plot's point in the order
  // of PLOTS, and leaves towards a point 300 right of the last one. It ends at y 120, higher than
  // the meadow's upper edge at 134. The pieces are straight; the round joins of line soften the
  // bends.
  const way = `M-20 ${firstY - 50} ${PLOTS.map(([x, y]) => `L${x} ${y - 62}`).join(' ')} L${lastX + 300} 120`;
  // By the middle of their feet, from the furthest to the nearest.
  const growing: readonly (readonly [x: number, y: number, size: number, draw: () => Svg])[] = [
    [34, 170, 0.42, () => fir('#3f9c5c')],
    [88, 160, 0.36, () => tree('#6cc04a')],
    [232, 168, 0.4, () => tree('#7cc653', '#f0647a')],
    [560, 160, 0.4, () => fir('#46a866')],
    [626, 176, 0.46, () => tree('#6cc04a', '#ffc53d')],
    [40, 262, 0.54, () => tree('#7cc653', '#f0647a')],
    [80, 286, 0.5, () => bush('#57b04c')],
    [352, 296, 0.6, () => bush('#4aa556')],
    [338, 400, 0.56, () => fir('#3f9c5c')],
    [380, 412, 0.5, () => tree('#6cc04a')],
    [24, 452, 0.62, () => fir('#46a866')],
    [262, 500, 0.6, () => tree('#7cc653', '#ffc53d')],
    [222, 516, 0.56, () => bush('#57b04c')],
    [610, 510, 0.6, () => fir('#46a866')],
    [630, 604, 0.7, () => tree('#6cc04a', '#f0647a')],
    [556, 606, 0.62, () => bush('#4aa556')],
  ];
  const roll = dice(8);
  // Every flower takes four rolls, in the order x, y, size, colour, so one more call in between
  // would change all flowers after it. The heights run from 170 to 10 above the bottom, and the
  // radius from 2.5 to 4.5. The colour index stays within 0 to 2 as long as a roll is below 1.
  const flowers = Array.from({ length: 90 }, () =>
    circle(
      roll() * width,
      170 + roll() * (height - 180),
      2.5 + roll() * 2,
      ['#ffffff', '#ffe27a', '#ffb3c6'][Math.floor(roll() * 3)],
    ),
  );
  const meadow = gradient(
    [
      [0, '#b4e67c'],
      [0.5, '#86cc5c'],
      [1, '#57a84a'],
    ],
    'across',
  );
  // The road is one path stroked again and again, from wide to narrow, so each stroke leaves the
  // edges of the last in view: 56 under 44 gives a kerb of 6 on either side. Flowers go under it
  // and plants over it. Nothing sorts the plants, so a new one belongs in the list at the place
  // its depth demands.
  const drawn =
    meadow.define +
    townAt({ ...hours.noon, sun: [0.5, 0.7] }, width, height, 138, 3) +
    rect(0, 134, width, height, meadow.fill) +
    rect(0, 134, width, 5, '#dff7a8', 0, { 'fill-opacity': 0.8 }) +
    flowers.join('') +
    blurred(line(way, '#1c4a2c', 58, 'opacity="0.35" transform="translate(5 9)"'), 5) +
    line(way, '#b9c6ce', 58, 'transform="translate(0 4)"') +
    line(way, '#eef3f5', 56) +
    line(way, '#5d7486', 44) +
    line(way, '#71899b', 38, 'transform="translate(-1 -2)"') +
    line(way, '#ffffff', 3, 'stroke-dasharray="14 16"') +
    growing
      .map(([x, y, size, draw]) => softShadow(x + 6, y, 62 * size, 0.5, '#163a20') + at(x, y, draw(), size))
      .join('');
  return litPlate(width, height, '#8fd066', drawn);
}

/**
 * The glow's dashes add up to 494, about the length of its ellipse. They start at the right and
 * run through the bottom: 280 drawn, 181 open, 33 drawn back to the start. Half the ellipse is
 * about 247, so the line passes both sides by 33 and the opening sits in the middle of the top.
 */
export const athleticsWay = pictures('FClanWay', {
  FClanWay_Road_png: picture(ROAD.width, ROAD.height, road),
  FClanWay_Plot_png: picture(204, 88, () => {
    const [side, top] = [
      gradient(
        [
          [0, '#dfe8ee'],
          [1, '#8299a8'],
        ],
        'right',
      ),
      gradient(
        [
          [0, '#ffffff'],
          [1, '#cfdde5'],
        ],
        'across',
      ),
    ];
    // Two ellipses of equal width, 9 apart in height, make a flat disc: the lower one shows as its
    // side. Together they fill the 88 from y 1 to 87.
    return side.define + top.define + ellipse(102, 48, 100, 39, side.fill) + ellipse(102, 39, 100, 38, top.fill);
  }),
  FClanWay_Glow_png: picture(
    226,
    106,
    () =>
      `<ellipse cx="113" cy="53" rx="106" ry="45" fill="none" stroke="#46d6ff" stroke-width="10" stroke-dasharray="280 181 33"/>`,
  ),
  FClanWay_Arrow_png: picture(60, 60, () => {
    const arrow = 'M20 6 H40 V26 H54 L30 54 L6 26 H20 Z';
    // The outline is stroked first and the fill laid over it, which hides the inner half of the
    // stroke; 3.5 of the 7 remain visible outside the arrow.
    return line(arrow, '#7a4306', 7) + `<path d="${arrow}" fill="${palette.yellow}"/>`;
  }),
  FClanWay_Name_png: picture(208, 40, () => rect(0, 0, 208, 40, css(tones.Violet.frame), 20)),
  FClanWay_Flag_png: iconPicture('triangular-flag', 56),
  FClanWay_Lock_png: iconPicture('locked', 56),
  FClanWay_Prize_png: iconPicture('trophy', 56),
});

/**
 * Three plates in one another: the first is 7 taller than the second and shows as the lower edge,
 * and the ground is inset by 2 as a thin frame.
 */
const card = (colour: string) =>
  picture(202, 188, () => {
    const ground = gradient([
      [0, mix(colour, '#ffffff', 0.7)],
      [1, shade(colour, 0.94)],
    ]);
    return (
      ground.define +
      rect(0, 0, 202, 188, shade(colour, 0.66), 16) +
      rect(0, 0, 202, 181, shade(colour, 0.84), 16) +
      rect(2, 2, 198, 177, ground.fill, 14)
    );
  });

/** Light behind the opponents, and dark bands for the letters above and below them. */
function floodlit(height: number): Svg {
  const middle = WIDTH / 2;
  // Where the upper band ends and the lower one begins: for a height of 864 these are 124 and 736,
  // so the bands stay the same size and the middle takes up any other height.
  const [head, foot] = [124, height - 128];
  // The bands let some of the rays through, since they are painted over them at 0.72. The golden
  // lines are 5 thick and lie across the borders of the bands, so they come after them.
  return (
    rect(0, 0, WIDTH, height, '#43279a') +
    sunburst(middle, height * 0.46, 600, '#c79bff', 0.6, 20) +
    glowing(middle, height * 0.46, 420, 380, '#ff9ad0', 0.5) +
    rect(0, 0, WIDTH, head, '#2a1668', 0, { 'fill-opacity': 0.72 }) +
    rect(0, head - 3, WIDTH, 5, '#ffcf5e') +
    rect(0, foot, WIDTH, height - foot, '#2a1668', 0, { 'fill-opacity': 0.72 }) +
    rect(0, foot - 2, WIDTH, 5, '#ffcf5e')
  );
}

/**
 * These plates are numbered by map and thus start at 0, unlike those made with numbered. In the
 * selection frame a stroke of 8 lies half outside its rectangle, so starting at 4 makes it fill
 * the 190 by 200 exactly.
 */
export const teamAthletics = pictures(
  'FClanTeam',
  {
    ...Object.fromEntries(
      [HUES.blue, HUES.violet, HUES.teal].map((colour, n) => [
        `FClan_TeamAthleticeItemBG${n}_png`,
        picture(WIDTH, 190, () =>
          litPlate(
            WIDTH,
            190,
            colour,
            farTown(WIDTH, 190, colour, 530, 170) + stand(530, 166, 118, shade(colour, 0.85)),
          ),
        ),
      ]),
    ),
    FClan_TeamAthleticeNPC_BG0_png: card('#ffefb8'),
    FClan_TeamAthleticeNPC_BG1_png: card('#f1f8fb'),
    FClan_status3_png: picture(
      96,
      96,
      () => disc(96, palette.red) + line('M33 33 L63 63 M63 33 L33 63', '#ffffff', 11),
    ),
    FClan_status4_png: picture(96, 96, () => disc(96, palette.green) + line('M27 50 L42 65 L69 33', '#ffffff', 11)),
    FClanTeam_Board_png: picture(WIDTH, 864, () => framed(WIDTH, 864, floodlit(864)), { alone: true }),
    FClanTeam_Back_png: picture(64, 64, () => disc(64, palette.blue) + line('M37 18 L23 32 L37 46', '#ffffff', 8)),
    FClanTeam_War_png: iconPicture('crossed-swords', 56),
    FClanTeam_Select_png: picture(
      190,
      200,
      () =>
        `<rect x="4" y="4" width="182" height="192" rx="14" fill="none" stroke="${palette.yellow}" stroke-width="8"/>`,
    ),
  },
  { soft: true },
);

/**
 * The number picks the colour here and is also passed to landmarkPlate; the length of this list
 * decides how many landmarks are drawn.
 */
const LANDMARKS = [HUES.blue, HUES.green, HUES.violet, HUES.amber, HUES.teal, HUES.red, HUES.blue, HUES.violet];
const BANNER = 224;

/** A golden chair in a square, or only its shape where nobody sits. */
const seat = (size: number, isTaken = true, isCrowned = false): Svg => {
  // The chair is reckoned as 240 wide and 276 high, and the height is made to fill the square. For
  // a size of 56 the scale is about 0.2 and the width about 48.7, so it is moved 3.6 to the right
  // to be centred.
  const scale = size / 276;
  const chair = throne(isCrowned);
  return at((size - 240 * scale) / 2, 0, isTaken ? chair : inOneColour(chair, '#b9c3d6'), scale);
};

/**
 * The crowned seat is 110 in a square of 128, set 9 from the left so that 9 remain at the right.
 */
export const clanLandmarks = pictures(
  'FClanLandmark',
  {
    ...numbered(LANDMARKS.length, (n) => [
      [`Landmark_${n}_png`, picture(WIDTH, BANNER, () => landmarkPlate(n, LANDMARKS[n - 1], WIDTH, BANNER))],
    ]),
    FClanLandmark_Veil_png: picture(WIDTH, BANNER, () => faint(0.55, rect(0, 0, WIDTH, BANNER, '#eef2f6', CORNER))),
    FClan_Mystery_png: picture(128, 128, () => at(9, 8, seat(110, true, true))),
    FClanLandmark_Seat_png: picture(56, 56, () => seat(56)),
    FClanLandmark_Free_png: picture(56, 56, () => seat(56, false)),
    FClanLandmark_Shield_png: iconPicture('shield', 56),
    /** Behind the seats, which stand at its foot. */
    FClanLandmark_Hall_png: picture(WIDTH, 350, () => triumph(WIDTH, 350)),
    FClanLandmark_Tip_png: picture(330, 84, () => rect(0, 0, 330, 84, palette.frame, 16)),
    FClanLandmark_TipArrow_png: picture(28, 16, () =>
      polygon(
        [
          [0, 0],
          [28, 0],
          [14, 16],
        ],
        palette.frame,
      ),
    ),
  },
  { soft: true },
);
