/*
 * Draws the card that presents a player, with icons for its figures and buttons for its actions,
 * then large rosettes for titles and small scenes for visits. `card` is the one long drawing:
 * night sky, two rows of houses and a sheet of paper, laid one over another inside a gold frame.
 * Most of the rest comes from lists, whose names and icons become pairs that Object.fromEntries
 * turns into keyed pictures.
 */
import { palette, shade } from '../paint/colour.ts';
import { icon } from '../paint/icon.ts';
import { dice } from '../paint/iso.ts';
import { cloud } from '../paint/skyline.ts';
import { halo, sunburst } from '../paint/sunburst.ts';
import { at, circle, clipped, gradient, polygon, rect, starPoints, type Svg, times } from '../paint/svg.ts';
import { iconPicture, itemWith, roundButton } from '../paint/widgets.ts';
import { picture, pictures, type Recipe } from '../recipe.ts';

const { blue, green, red, violet, orange, yellow: gold } = palette;
const WHITE = '#ffffff';

const FIGURES = {
  Income: 'money-bag',
  Worth: 'chart-increasing',
  Rank: 'trophy',
  Staff: 'office-worker',
  Land: 'world-map',
  Town: 'houses',
  Visitors: 'waving-hand',
  Post: 'identification-card',
  Clan: 'handshake',
};

/**
 * Each key ends up in a picture name behind the same prefix as the keys of FIGURES, so a name that
 * stood in both tables would keep only the picture from this one. The pair holds the icon and the
 * button's colour.
 */
const ACTIONS = {
  Chat: ['speech-balloon', blue],
  StaffSurvey: ['detective', blue],
  ShopSurvey: ['convenience-store', blue],
  Allot: ['package', green],
  Friend: ['red-heart', '#ffe3e8'],
  Rival: ['crossed-swords', orange],
};

/**
 * `town` is the line on which the houses stand and the paper starts, 94 units above the foot of
 * the card.
 */
const CARD = { width: 658, height: 330, town: 236 };

/**
 * The card itself: night over the town, light behind the portrait, paper for the figures below, and a frame of gold. No
 * window is lit behind the words at the right.
 */
function card(): Svg {
  const { width, height, town } = CARD;
  // Beams and halo are both centred on this x, so the light moves with it.
  const portrait = 116;
  const night = gradient(
    [
      [0, '#4a7fe8'],
      [0.45, '#3450c4'],
      [1, '#5a2fa8'],
    ],
    'right',
  );
  const paper = gradient([
    [0, '#fffdf5'],
    [1, '#fff0d2'],
  ]);
  // One roll serves both rows, so the order of the calls decides which house gets which number.
  const roll = dice(5);
  const row = (tall: number, colour: string, isLit: boolean): Svg =>
    times(18, (n) => {
      // Houses are 34 wide and stand 38 apart, which leaves gaps of 4. The first starts at x -8
      // and the last at 638, so the row runs past both edges of the card.
      const [x, high] = [n * 38 - 8, tall * (0.5 + roll() * 0.5)];
      const top = town - high;
      // Two columns of three places, each filled when the roll is under 0.6. The roll comes before
      // the test on x, and it is made for the unlit row too, so a house uses seven rolls wherever
      // it stands. The last house that can be lit is n 14 at x 524; the next, at 562, is past 530.
      const windows = times(6, (w) =>
        roll() < 0.6 && x < 530
          ? rect(x + 7 + (w % 2) * 13, top + 8 + Math.floor(w / 2) * 13, 6, 8, '#ffe48a', 1.5)
          : '',
      );
      // The walls go 16 units below the line, where the paper hides their feet. In a low house the
      // bottom windows end up behind the paper as well.
      return rect(x, top, 34, high + 16, colour, 3) + (isLit ? windows : '');
    });
  // The frame is the gold left uncovered around the clip, 9 units wide at the sides. Inside, the
  // tall unlit row has to come before the low lit one, and the paper after both.
  return (
    rect(0, 0, width, height, '#5a2c04', 24) +
    rect(0, 0, width, height - 6, '#ffc53d', 24) +
    rect(3, 2, width - 6, 14, '#fff0b0', 12) +
    rect(3, 8, width - 6, height - 20, '#ffc53d', 20) +
    night.define +
    clipped(
      rect(9, 9, width - 18, height - 24, WHITE, 17),
      rect(0, 0, width, height, night.fill) +
        sunburst(portrait, 112, 420, '#9fd0ff', 0.6, 18) +
        halo(portrait, 112, 170, '#e6f4ff', 0.8) +
        row(76, '#4256c4', false) +
        row(44, '#2b2a86', true) +
        paper.define +
        rect(0, town, width, height - town, paper.fill) +
        rect(0, town, width, 7, '#8a5a1c') +
        rect(0, town, width, 5, '#ffc53d') +
        rect(0, 0, width, 22, '#1a1050', 0, { 'fill-opacity': 0.2 }),
    )
  );
}

/**
 * The card's grid spans x 30 to 628 and y 256 to 296, a part of the paper clear of the skyline,
 * the gold strip and the rounded corners.
 */
export const roleCard = pictures('FMainRole_RoleCard', {
  FMainRole_RoleCard_Bg_png: picture(CARD.width, CARD.height, card, { grid: [30, 256, 598, 40] }),
  FMainRole_RoleCard_Car_png: iconPicture('automobile', 116),
  FMainRole_RoleCard_HeadBg_png: picture(136, 136, () => rect(4, 4, 128, 128, palette.inset, 26)),
  FMainRole_RoleCard_HeadFlower_png: picture(136, 136, () =>
    rect(6, 6, 124, 124, 'none', 24, { stroke: WHITE, 'stroke-width': 8 }),
  ),
  ...Object.fromEntries([
    ...Object.entries(FIGURES).map(([name, thing]) => [`FMainRole_RoleCard_${name}_png`, iconPicture(thing, 84)]),
    ...Object.entries(ACTIONS).map(([name, [thing, colour]]) => [
      `FMainRole_RoleCard_${name}_png`,
      roundButton(78, colour, (middle) => icon(thing, middle - 25, middle - 27, 50)),
    ]),
  ]),
});

const rosette = (thing: string, colour: string): Recipe =>
  picture(112, 112, () => {
    // `side` is -1 or 1 and mirrors the tail about x 56, so the corner at 42 lands on 14 or 98.
    const tail = (side: number): Svg =>
      polygon(
        [
          [0, 62],
          [26, 56],
          [42, 102],
          [26, 97],
          [16, 111],
        ].map(([x, y]) => [56 + side * x, y] as const),
        shade(colour, 0.75),
      );
    return (
      tail(-1) +
      tail(1) +
      polygon(starPoints(56, 48, 47, 41, 18), colour) +
      circle(56, 48, 36, gold) +
      circle(56, 48, 32, shade(colour, 1.75)) +
      icon(thing, 33, 25, 46)
    );
  });

/**
 * Gives pairs of name and picture, ready for Object.fromEntries. `first` lets one series be made
 * by several calls: FKnow_Medal_ is numbered 0, 1 and 2 by three of them, as each has a colour of
 * its own.
 */
const rosettes = (key: string, colour: string, things: string[], first = 1) =>
  things.map((thing, n) => [`${key}${n + first}_png`, rosette(thing, colour)]);

/** The large twins of the badges beside a name. */
export const titleIcons = pictures('FRoleTitles', {
  FRoleTitles_Shelf_png: iconPicture('trophy', 104),
  ...Object.fromEntries([
    ...rosettes('FKnow_Medal_', '#f2a41c', ['brain'], 0),
    ...rosettes('FKnow_Medal_', '#8ba3bb', ['light-bulb'], 1),
    ...rosettes('FKnow_Medal_', '#c4713a', ['open-book'], 2),
    ...rosettes('FRoleTitle', orange, ['rocket', 'fire', 'crown']),
    ...rosettes('FFootBallRoleTitle', green, ['soccer-ball', 'trophy']),
    ...rosettes('FFriendRoleTitle', red, ['waving-hand', 'handshake', 'sparkling-heart']),
    ...rosettes('FConstellationRoleTitle', violet, ['star', 'crescent-moon', 'ringed-planet']),
  ]),
});

const scene = (sky: string, draw: () => Svg): Recipe =>
  picture(200, 160, () => clipped(rect(0, 0, 200, 160, WHITE, 18), rect(0, 0, 200, 160, sky) + draw()));

/**
 * The white circle behind the christmas tree is centred at y 300 with a radius of 176, so it rises
 * to y 124, and the clip in `scene` leaves just that top as a hill of snow.
 */
export const visits = pictures('FVisits', {
  FVisits_Welcome_png: itemWith('office-building', 'waving-hand'),
  FVisits_Detective_png: iconPicture('detective', 116),
  FVisits_Pin_png: iconPicture('round-pushpin', 30),
  FActivity_CloudEffIcon_0_png: scene(
    '#8dcbee',
    () => icon('sun', 116, 8, 72) + at(-10, 40, cloud(), 0.8) + at(70, 84, cloud(), 0.8),
  ),
  FActivity_CloudEffIcon_1_png: scene(
    palette.frame,
    () =>
      circle(100, 300, 176, WHITE) +
      icon('christmas-tree', 44, 26, 112) +
      icon('snowflake', 10, 14, 40) +
      icon('snowflake', 148, 40, 36),
  ),
  FActivity_CloudEffIcon_2_png: scene(
    shade(green, 0.75),
    () => icon('joker', 46, 26, 108) + icon('heart-suit', 8, 14, 48) + icon('spade-suit', 146, 98, 48),
  ),
});
