import { PLOTS, ROAD } from '../../src/contest/athletics/road.ts';
import { tones } from '../../src/ui/skins/tones.ts';
import { css, palette, shade } from '../paint/colour.ts';
import { icon } from '../paint/icon.ts';
import { cloud } from '../paint/scenes.ts';
import { at, circle, ellipse, polygon, rect, type Svg } from '../paint/svg.ts';
import { field, iconPicture } from '../paint/widgets.ts';
import { numbered, picture, pictures } from '../recipe.ts';

const WIDTH = 658;
const CORNER = 18;
const HUES = {
  red: '#c4485f',
  violet: '#6f58c0',
  blue: '#2f7fc4',
  teal: '#23918f',
  green: '#38915c',
  amber: '#c07a22',
  slate: '#5b7387',
};

const faint = (opacity: number, shapes: Svg): Svg => `<g opacity="${opacity}">${shapes}</g>`;

/** A plate with a lower lip. What is drawn on it stays within its corners. */
const plate = (height: number, colour: string, drawn: Svg): Svg =>
  rect(0, 0, WIDTH, height, shade(colour, 0.7), CORNER) +
  `<clipPath id="plate">${rect(0, 0, WIDTH, height - 6, '#fff', CORNER)}</clipPath>` +
  `<g clip-path="url(#plate)">${rect(0, 0, WIDTH, height, colour)}${drawn}</g>`;

/** Rings of light behind the right end, and a town along the foot. */
function backdrop(height: number): Svg {
  const rings = [190, 135, 84].map((radius) => faint(0.12, circle(550, height / 2, radius, '#ffffff')));
  const town = Array.from({ length: 17 }, (_, n) => rect(n * 40, height - 58 - ((n * 37) % 44), 34, 120, '#000000', 3));
  return rings.join('') + faint(0.08, town.join(''));
}

const ACTIVITIES = [
  [HUES.red, 'crossed-swords'],
  [HUES.violet, 'stadium'],
  [HUES.blue, 'trophy'],
  [HUES.teal, 'handshake'],
  [HUES.amber, 'shopping-bags'],
  [HUES.green, 'tokyo-tower'],
  [HUES.red, 'wrapped-gift'],
  [HUES.slate, 'hourglass-not-done'],
];

const disc = (size: number, colour: string, radius = size / 2): Svg =>
  circle(size / 2, size / 2, radius, '#ffffff') + circle(size / 2, size / 2, radius - 3, colour);

const line = (points: string, colour: string, width: number, more = ''): Svg =>
  `<path d="${points}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round" ${more}/>`;

export const clanActivities = pictures('FClanActivity', {
  ...numbered(ACTIVITIES.length, (n) => {
    const [colour, thing] = ACTIVITIES[n - 1];
    const drawn = () => backdrop(176) + faint(0.3, rect(0, 122, WIDTH, 54, '#0b2238')) + icon(thing, 486, 10, 124);
    return [[`ClanAtivity${n}_png`, picture(WIDTH, 176, () => plate(176, colour, drawn()))]];
  }),
  FClanActivity_Veil_png: picture(WIDTH, 176, () => faint(0.55, rect(0, 0, WIDTH, 176, '#14283c', CORNER))),
  FClanActivity_Lock_png: iconPicture('locked', 48),
  FClanActivity_Tip_png: picture(
    60,
    60,
    () => disc(60, palette.frame, 20) + circle(30, 20, 3.5, '#ffffff') + rect(27, 26, 6, 16, '#ffffff', 3),
  ),
});

function road(): Svg {
  const { width, height } = ROAD;
  const [[, firstY], [lastX]] = [PLOTS[0], PLOTS[PLOTS.length - 1]];
  const way = `M-20 ${firstY - 50} ${PLOTS.map(([x, y]) => `L${x} ${y - 62}`).join(' ')} L${lastX + 300} 120`;
  const trees = [
    [20, 120],
    [76, 160],
    [150, 110],
    [16, 300],
    [330, 330],
    [560, 500],
    [596, 540],
    [580, 170],
    [240, 420],
  ];
  const drawn =
    rect(0, 0, width, 110, '#a9dcf7') +
    at(110, 46, cloud(), 0.55) +
    at(560, 40, cloud(), 0.45) +
    ellipse(130, 130, 260, 56, '#7cc260') +
    ellipse(540, 130, 240, 48, '#86c962') +
    rect(0, 126, width, height, '#8fd066') +
    line(way, '#d9e4ea', 56) +
    line(way, '#5d7486', 44) +
    line(way, '#ffffff', 3, 'stroke-dasharray="14 16"') +
    trees.map(([x, y], n) => icon(n % 3 ? 'deciduous-tree' : 'evergreen-tree', x, y, 58)).join('');
  return plate(height, '#8fd066', drawn);
}

export const athleticsWay = pictures('FClanWay', {
  FClanWay_Road_png: picture(ROAD.width, ROAD.height, road),
  FClanWay_Plot_png: picture(176, 76, () => ellipse(88, 41, 86, 34, '#b4c4ce') + ellipse(88, 36, 86, 34, '#eef4f7')),
  FClanWay_Glow_png: picture(
    196,
    92,
    () =>
      `<ellipse cx="98" cy="46" rx="92" ry="39" fill="none" stroke="#46d6ff" stroke-width="9" stroke-dasharray="222 84 200"/>`,
  ),
  FClanWay_Arrow_png: picture(60, 60, () => {
    const arrow = 'M20 6 H40 V26 H54 L30 54 L6 26 H20 Z';
    return line(arrow, '#7a4306', 7) + `<path d="${arrow}" fill="${palette.yellow}"/>`;
  }),
  FClanWay_Name_png: picture(200, 36, () => rect(0, 0, 200, 36, css(tones.Violet.frame), 18)),
  FClanWay_Flag_png: iconPicture('triangular-flag', 56),
  FClanWay_Lock_png: iconPicture('locked', 56),
  FClanWay_Prize_png: iconPicture('trophy', 56),
});

const card = (colour: string) =>
  picture(202, 188, () => rect(0, 0, 202, 188, shade(colour, 0.8), 16) + rect(0, 0, 202, 182, colour, 16));

export const teamAthletics = pictures('FClanTeam', {
  ...Object.fromEntries(
    [HUES.blue, HUES.violet, HUES.teal].map((colour, n) => [
      `FClan_TeamAthleticeItemBG${n}_png`,
      picture(WIDTH, 190, () => plate(190, colour, backdrop(190))),
    ]),
  ),
  FClan_TeamAthleticeNPC_BG0_png: card('#ffefb8'),
  FClan_TeamAthleticeNPC_BG1_png: card('#f1f8fb'),
  FClan_status3_png: picture(96, 96, () => disc(96, palette.red) + line('M33 33 L63 63 M63 33 L33 63', '#ffffff', 11)),
  FClan_status4_png: picture(96, 96, () => disc(96, palette.green) + line('M27 50 L42 65 L69 33', '#ffffff', 11)),
  FClanTeam_Board_png: field(css(tones.Violet.frame), CORNER),
  FClanTeam_Back_png: picture(64, 64, () => disc(64, palette.blue) + line('M37 18 L23 32 L37 46', '#ffffff', 8)),
  FClanTeam_War_png: iconPicture('crossed-swords', 56),
  FClanTeam_Select_png: picture(
    190,
    200,
    () =>
      `<rect x="4" y="4" width="182" height="192" rx="14" fill="none" stroke="${palette.yellow}" stroke-width="8"/>`,
  ),
});

const LANDMARKS = [
  [HUES.blue, 'tokyo-tower'],
  [HUES.green, 'stadium'],
  [HUES.violet, 'ferris-wheel'],
  [HUES.amber, 'classical-building'],
  [HUES.teal, 'bridge-at-night'],
  [HUES.red, 'castle'],
  [HUES.blue, 'fountain'],
  [HUES.violet, 'office-building'],
];

export const clanLandmarks = pictures('FClanLandmark', {
  ...numbered(LANDMARKS.length, (n) => {
    const [colour, thing] = LANDMARKS[n - 1];
    const drawn = () =>
      backdrop(210) +
      faint(0.5, at(620, 50, cloud(), 0.4)) +
      ellipse(556, 214, 130, 36, '#8fd066') +
      icon(thing, 472, 24, 168);
    return [[`Landmark_${n}_png`, picture(WIDTH, 210, () => plate(210, colour, drawn()))]];
  }),
  FClan_Mystery_png: picture(128, 128, () => faint(0.7, icon('chair', 20, 20, 88))),
  FClanLandmark_Seat_png: iconPicture('chair', 56),
  FClanLandmark_Shield_png: iconPicture('shield', 56),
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
});
