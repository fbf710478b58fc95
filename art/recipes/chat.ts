/*
 * Draws what the chat shows: speech bubbles, head frames, badges, faces, red packets and the café
 * above, with the ticker and the online messages as groups of their own. Small functions turn a
 * colour and an icon name into a recipe, and the exported tables give those recipes their names.
 * Numbered names come from lists read at n - 1, so the order of a list decides which picture a
 * number stands for.
 */
import { palette, shade } from '../paint/colour.ts';
import { eventHosts } from '../scenery/eventHosts.ts';
import { hosts } from '../people/presenters.ts';
import { icon } from '../paint/icon.ts';
import { litNiche } from '../windows/niche.ts';
import { raised } from '../paint/moulded.ts';
import { person, type Person } from '../people/person.ts';
import { faced, framed, hours, shine, standing, townAt } from '../paint/sceneParts.ts';
import { packetIcon } from '../scenery/redPacket.ts';
import { at, circle, group, path, polygon, rect, starPoints, stroke, type Svg } from '../paint/svg.ts';
import { field, iconPicture } from '../paint/widgets.ts';
import { numbered, picture, pictures, type Recipe } from '../recipe.ts';

const { blue, green, orange, red, violet, yellow } = palette;

/**
 * The place in this list is the face's number: FChat_05_png is the one with heart eyes. Add new
 * faces at the end, or the numbers already in use change their meaning. The first nine are also
 * entered without the leading zero, so FChat_1_png and FChat_01_png show the same face.
 */
const FACES = [
  ['grinning-face-with-smiling-eyes', 'face-with-tears-of-joy', 'smiling-face-with-smiling-eyes', 'winking-face'],
  ['smiling-face-with-heart-eyes', 'smiling-face-with-sunglasses', 'money-mouth-face', 'partying-face'],
  ['thinking-face', 'face-with-hand-over-mouth', 'astonished-face', 'grinning-face-with-sweat'],
  ['loudly-crying-face', 'face-with-steam-from-nose', 'sleeping-face', 'face-screaming-in-fear'],
  ['thumbs-up', 'clapping-hands', 'handshake', 'flexed-biceps'],
  ['red-heart', 'rose', 'money-bag', 'party-popper'],
].flat();

/** Large enough for the face panel; a line shows them at half of it. */
const face = (n: number): Recipe => iconPicture(FACES[n - 1], 60);

/** Its tail points to the left, or for the player's own to the right. Only the straight part below it is stretched. */
function bubble(fill: string, edge: string, isOwn = false): Recipe {
  const [width, height] = [84, 62];
  const outline =
    'M29 2H65a17 17 0 0 1 17 17V41a17 17 0 0 1-17 17H29a17 17 0 0 1-17-17V33L2 21L12 19a17 17 0 0 1 17-17Z';
  const line = { stroke: edge, 'stroke-width': 2.5, 'stroke-linejoin': 'round' };
  // The outline is drawn twice, first 2.5 lower in the edge colour, which leaves a thicker rim
  // below. The lower copy ends at 58 + 2.5 + 1.25 = 61.75, just within the height of 62.
  const drawing = (): Svg => group(path(outline, edge, line), 'translate(0 2.5)') + path(outline, fill, line);
  // The matrix turns x into 84 - x, so the tail's tip moves from 2 to 82. One grid serves both
  // ways round, because its columns 34 to 50 mirror onto themselves. Its rows 35 to 39 lie below
  // the tail, which ends at 33, and above the lower corners, which begin at 41; a grid beyond
  // those bounds would pull the tail or the corners out of shape.
  return picture(width, height, () => (isOwn ? group(drawing(), `matrix(-1 0 0 1 ${width} 0)`) : drawing()), {
    grid: [34, 35, 16, 4],
  });
}

/** A table of the café above the chat: somebody has news, and others laugh about it; between them is room for words. */
function cafe(): Svg {
  const [width, height] = [662, 150];
  // Puts the point (180, 400) of the person's own drawing at (middle, 158), whatever the size.
  // That is 8 below the picture's edge, so the guests seem to sit behind the table.
  const guest = (who: Person, middle: number, size: number, turn: number): Svg =>
    raised(at(middle - 180 * size, 158 - 400 * size, person({ ...who, turn, look: 0.8 }), size), 5);
  const lamps = Array.from({ length: 12 }, (_, n) => {
    // 1.57 is nearly a quarter turn, so the squared sine is about 0 for even n and 1 for odd, and
    // the lamps hang by turns at 12 and 19.
    const [x, y] = [28 + n * 55, 12 + 7 * Math.sin(n * 1.57) ** 2];
    return shine(x, y + 6, 20, '#ffe27a', 0.9) + circle(x, y + 5, 6, ['#fff3b8', '#ffb0b8', '#c8f0a8'][n % 3]);
  });
  // Painted from back to front: the table has to follow the guests to hide their lower halves, and
  // the cup and croissant follow the table. Mood, gesture and holds stand after the spread, since
  // there they replace what the host brings along.
  return framed(
    width,
    height,
    townAt(hours.morning, width, height, 132, 5) +
      path('M0 6Q110 26 220 6T440 6T662 6', 'none', { stroke: '#5a3524', 'stroke-width': 2.5 }) +
      lamps.join('') +
      guest({ ...hosts.Grocer.who, mood: 'laughs', gesture: undefined, holds: undefined }, 532, 0.35, -1) +
      guest({ ...hosts.Operator.who, mood: 'beams', gesture: 'waves', holds: undefined }, 604, 0.39, -1) +
      guest({ ...eventHosts.musician, mood: 'laughs', gesture: 'calls', holds: undefined }, 70, 0.42, 0.9) +
      faced('#c98644', 'down', (fill) => rect(0, 136, width, 14, fill)) +
      rect(0, 136, width, 3, '#ffe0ad') +
      standing('hot-beverage', 158, 140, 40) +
      standing('croissant', 478, 142, 38),
  );
}

const flag = (thing: string, turn: number): Recipe =>
  picture(36, 36, () => group(icon(thing, 3, 3, 30), `rotate(${turn} 18 18)`));

/** Lies over a head of 84, and leaves the face free. */
const headFrame = (colour: string, thing: string): Recipe =>
  picture(
    103,
    103,
    () =>
      rect(10, 14, 83, 83, 'none', 18, { stroke: shade(colour, 0.75), 'stroke-width': 9 }) +
      rect(10, 13, 83, 83, 'none', 18, { stroke: colour, 'stroke-width': 6 }) +
      group(icon(thing, 1, 0, 34), 'rotate(-20 18 18)'),
  );

const shield = (colour: string, drawing: () => Svg): Recipe =>
  picture(42, 42, () => {
    // With half its stroke of 3 outside the line, the shield spans 0.5 to 41.5 from top to bottom
    // and so just fits the 42 square.
    const outline = 'M21 2L38 7V22C38 31 30 37 21 40C12 37 4 31 4 22V7Z';
    return (
      path(outline, shade(colour, 1.6), { stroke: colour, 'stroke-width': 3, 'stroke-linejoin': 'round' }) + drawing()
    );
  });

const emblem = (colour: string, thing: string): Recipe => shield(colour, () => icon(thing, 9, 8, 24));

/** A star for each grade above the first. */
const post = (colour: string, thing: string, grade: number): Recipe =>
  shield(colour, () => {
    // Keeps the row centred on x 21: grade 2 has one star at 21, grade 3 has two at 15.5 and 26.5,
    // grade 4 has three at 10, 21 and 32.
    const star = (n: number): Svg =>
      polygon(starPoints(21 + 11 * n - 5.5 * (grade - 2), 33, 6.5, 3), yellow, { stroke: shade(yellow, 0.6) });
    // The icon is smaller and higher than in emblem, ending at y 28, to leave the foot of the
    // shield to the stars. Grade 1 gives an empty row.
    return icon(thing, 10, 6, 22) + Array.from({ length: grade - 1 }, (_, n) => star(n)).join('');
  });

/**
 * Both the number of FChat_Mark pictures and their order come from here: the third, ferris-wheel,
 * is FChat_Mark_3_png.
 */
const LANDMARKS = [
  'tokyo-tower',
  'stadium',
  'ferris-wheel',
  'classical-building',
  'bridge-at-night',
  'castle',
  'fountain',
  'cityscape',
];

const redPacket = (isOpened: boolean): Recipe =>
  picture(380, 128, () => {
    const paper = isOpened ? '#a83a52' : '#e8402f';
    // The paper lies 4 inside the yellow card on each side, which leaves a gold rim, and its
    // corner radius is 3 smaller so that the two curves run together.
    const card =
      rect(8, 4, 372, 124, shade(paper, 0.55), 20) +
      faced(yellow, 'down', (fill) => rect(8, 0, 372, 121, fill, 20)) +
      faced(paper, 'down', (fill) => rect(12, 4, 364, 113, fill, 17), 0.8);
    // The coins are painted before the packet, which sits 11 lower once opened, at 30 rather than
    // 19; so they peep out from behind its top.
    const coins = isOpened ? icon('coin', 38, 10, 32) + icon('coin', 58, 16, 28) : '';
    return card + shine(62, 61, 56, '#fff0b8', 1) + coins + packetIcon(22, isOpened ? 30 : 19, 82);
  });

/**
 * Four units of the darker shape show below as a rim. The stretched middle, 20 to 40 across and 20
 * to 36 down, stays clear of the corners of radius 16.
 */
const tab = (colour: string): Recipe =>
  picture(60, 60, () => rect(0, 4, 60, 56, shade(colour, 0.8), 16) + rect(0, 0, 60, 56, colour, 16), {
    grid: [20, 20, 20, 16],
  });

/** The tool bar shows them too. */
export const chatFaces = pictures('FChatFaces', {
  ...numbered(FACES.length, (n) => [[`FChat_${String(n).padStart(2, '0')}_png`, face(n)]]),
  ...numbered(9, (n) => [[`FChat_${n}_png`, face(n)]]),
});

/**
 * The Self bubbles differ from their Other partners in being mirrored, and for the plain pair in
 * colour. Official titles are numbered by grade from 2 to 4, so FChat_Official_Title_12_png
 * carries one star and FChat_Official_Title_14_png three.
 */
export const chat = pictures('FChatWindow', {
  FChat_ChatBgOther_png: bubble('#ffffff', palette.line),
  FChat_ChatBgSelf_png: bubble('#dcf7d0', '#93cf85', true),
  FChat_GM_Bg_Other_png: bubble('#fff1f1', '#f2a3ab'),
  FChat_GM_Bg_Self_png: bubble('#fff1f1', '#f2a3ab', true),
  FChat_ChatBgFirstBubble_png: bubble('#fff5cf', '#f0b52c'),
  FChat_ChatBgFirstBubbleSelf_png: bubble('#fff5cf', '#f0b52c', true),
  FChat_ChatBgTenBubble_png: bubble('#f3edff', '#b29be8'),
  FChat_ChatBgTenBubbleSelf_png: bubble('#f3edff', '#b29be8', true),
  FChat_ChatBgFirstL_png: flag('trophy', -15),
  FChat_ChatBgFirstR_png: flag('trophy', 15),
  FChat_ChatBgFirstTenL_png: flag('gem-stone', -15),
  FChat_ChatBgFirstTenR_png: flag('gem-stone', 15),
  FChat_ChatBgFirstBg_png: headFrame(yellow, 'crown'),
  FChat_ChatBgFirstTenBg_png: headFrame(violet, 'glowing-star'),

  FChat_GM_png: picture(
    42,
    42,
    () =>
      polygon(starPoints(21, 21, 20, 16, 10), red) +
      stroke(
        [
          [12, 22],
          [19, 28],
          [30, 15],
        ],
        '#ffffff',
        5,
      ),
  ),
  FChat_President_png: emblem(orange, 'top-hat'),
  ...numbered(3, (n) => [[`FChat_Rank_${n}_png`, iconPicture(`${['1st', '2nd', '3rd'][n - 1]}-place-medal`, 42)]]),
  ...numbered(3, (n) => [
    [`FChat_Official_Title_1${n + 1}_png`, post(blue, 'balance-scale', n + 1)],
    [`FChat_Official_Title_2${n + 1}_png`, post(green, 'classical-building', n + 1)],
  ]),
  ...numbered(LANDMARKS.length, (n) => [[`FChat_Mark_${n}_png`, emblem(violet, LANDMARKS[n - 1])]]),

  FChat_RedPacket_png: redPacket(false),
  FChat_RedPacketOpened_png: redPacket(true),
  FChat_Tag_png: field(palette.edge, 10),
  FChat_Tab_png: tab(palette.inset),
  FChat_TabChosen_png: tab(blue),
  FChat_Cafe_png: picture(662, 150, cafe, { alone: true }),
  FChat_Tray_png: field(palette.card, 18, { border: blue, borderWidth: 3 }),
  FChat_Rule_png: picture(8, 2, () => rect(0, 0, 8, 2, '#a9cbdd')),
  FChat_Arrow_png: picture(20, 20, () =>
    stroke(
      [
        [3, 14],
        [10, 6],
        [17, 14],
      ],
      '#ffffff',
      4,
    ),
  ),
  FChat_Faces_png: iconPicture('slightly-smiling-face', 56),
  FChat_Wave_png: iconPicture('waving-hand', 120),
});

export const ticker = pictures('FTicker', {
  FTicker_Band_png: field('#fff6dc', 24, { border: yellow, borderWidth: 3 }),
  FTicker_Horn_png: iconPicture('loudspeaker', 60),
});

const KINDS = [
  'handshake',
  'crossed-swords',
  'shopping-cart',
  'tokyo-tower',
  'balance-scale',
  'ballot-box-with-ballot',
  'classical-building',
  'admission-tickets',
  'racing-car',
  'gavel',
  'ship',
  'money-bag',
  'stadium',
  'shield',
  'trophy',
];
/**
 * Matched by position with TARGETS, whose length sets the count. A sixth target needs a sixth
 * colour here, or listener would get undefined.
 */
const AUDIENCES = ['#3aa0e8', '#9a7be0', '#e8962a', '#3fb57c', '#e0607a'];
/** Whom a call reaches, in the light; the name lies below. */
const listener = (thing: string, colour: string): Recipe => {
  const niche = litNiche({ width: 278, height: 190, wall: 126, focus: [139, 60] }, shade(colour, 1.6), colour);
  // Keeps the niche's size and other settings but wraps its draw, so that the icon lands on top of
  // the niche. At 84 with a size of 110 its centre is x 139, the middle of the 278 width and the
  // point the niche is focused on.
  return { ...niche, alone: true, draw: () => niche.draw() + icon(thing, 84, 4, 110) };
};
const TARGETS = ['globe-showing-asia-australia', 'handshake', 'office-building', 'briefcase', 'two-hearts'];

export const onlineMessages = pictures('FMessages', {
  FMessages_Bell_png: iconPicture('bell', 96),
  FMessages_Horn_png: iconPicture('megaphone', 120),
  ...numbered(KINDS.length, (n) => {
    return [[`FMessages_Kind${n}_png`, iconPicture(KINDS[n - 1], 110)]];
  }),
  ...numbered(TARGETS.length, (n) => [[`FMessages_Target${n}_png`, listener(TARGETS[n - 1], AUDIENCES[n - 1])]]),
});
