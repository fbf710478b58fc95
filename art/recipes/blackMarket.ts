/*
 * Paints the pictures of a smugglers' trade at sea, from coins and buttons to boats, sea tiles and
 * whole scenes. Small functions return pieces of SVG text that are joined with +, and SVG paints
 * in the order of its text, so a later term covers an earlier one. A picture call ties a width and
 * a height to such a drawing, and a pictures call gathers the results by file name into an
 * exported set. Many shapes run past the edge and count on being cut there. Constants are
 * evaluated from top to bottom on load, so what a set uses must stand above it.
 */
import { board, seaChart } from '../windows/boards.ts';
import { tones } from '../../src/ui/skins/tones.ts';
import { css, palette } from '../paint/colour.ts';
import { hosts } from '../people/presenters.ts';
import { badge, icon, solid } from '../paint/icon.ts';
import { chunky } from '../paint/moulded.ts';
import { litNiche } from '../windows/niche.ts';
import { person } from '../people/person.ts';
import { beams, confetti, faced, shelf, shine, standing } from '../paint/sceneParts.ts';
import { cloud } from '../paint/skyline.ts';
import { hill, lighthouse, SEA_HEIGHT, seascape, smuggler, SMUGGLERS, waterfront } from '../scenery/smugglers.ts';
import {
  at,
  circle,
  clipped,
  ellipse,
  group,
  path,
  polygon,
  rect,
  starPoints,
  stroke,
  type Svg,
} from '../paint/svg.ts';
import { arrow, buttonFace, darkPlate, field, iconPicture, inner, roundButton, tab } from '../paint/widgets.ts';
import { numbered, picture, pictures, type Recipe } from '../recipe.ts';

const { yellow, green, red, orange, blue } = palette;
/**
 * The place in this list is the part's number less one: FBlackMarket_equip1_png shows the gear and
 * FBlackMarket_equip5_png the compass. The set below asks for five parts, so a shorter list would
 * hand it an undefined name.
 */
const PARTS = ['gear', 'package', 'oil-drum', 'shield', 'compass'];

/** Dark metal with a golden rim and star. */
const blackCoin = (x: number, y: number, size: number): Svg => {
  // Measures are shares of the size, so one drawing serves coins of 46, 52 and 54. The lit layers
  // lie a little higher than the dark disc, which therefore shows as an edge below: at size 46 the
  // face is moved up by 1.38. The star is drawn twice for the same effect, first in brown and
  // lower.
  const r = size / 2;
  return at(
    x,
    y,
    circle(r, r, r, '#1d1a30') +
      faced('#6a6190', 'across', (fill) => circle(r, r - size * 0.03, r * 0.95, fill)) +
      faced('#3b3558', 'across', (fill) => circle(r, r - size * 0.02, r * 0.74, fill)) +
      circle(r, r - size * 0.03, r * 0.82, 'none', { stroke: yellow, 'stroke-width': size * 0.06 }) +
      polygon(starPoints(r, r + size * 0.015, r * 0.56, r * 0.24), '#8a4f08') +
      faced(yellow, 'across', (fill) => polygon(starPoints(r, r - size * 0.02, r * 0.56, r * 0.24), fill)),
  );
};

/** A life ring so wide that a head looks through it. */
const lifeRing = (): Svg => {
  // A stroke lies half inside and half outside its radius, so a radius of 80 with a width of 32
  // covers 64 to 96 from the middle. There is no fill, which keeps a hole 128 across for the head.
  const ring = (r: number, width: number, colour: string, dash?: string): Svg =>
    circle(98, 96, r, 'none', { stroke: colour, 'stroke-width': width, 'stroke-dasharray': dash });
  // An eighth of the way round at radius 80, about 62.8. As both dash and gap it yields four red
  // pieces with four white ones between them. It has to follow when the radius of the rings
  // changes, or the pieces come out uneven where the circle closes.
  const quarter = (Math.PI * 2 * 80) / 8;
  return (
    circle(100, 102, 82, 'none', { stroke: '#0c2f45', 'stroke-width': 30, 'stroke-opacity': 0.3 }) +
    ring(80, 32, '#c9d6df') +
    ring(81, 28, '#ffffff') +
    ring(80, 32, '#c22f45', `${quarter} ${quarter}`) +
    ring(81, 26, '#f0526a', `${quarter} ${quarter}`) +
    circle(98, 95, 89, 'none', { stroke: '#ffffff', 'stroke-width': 4, 'stroke-opacity': 0.4 })
  );
};

/**
 * The grid holds x, y, width and height of the middle: 32 from the left and 32 wide, which leaves
 * 32 at the right too. The rounded corners of the face have to stay outside it.
 */
const key = (colour: string) => picture(96, 96, () => buttonFace(96, 96, colour), { grid: [32, 40, 32, 16] });

/**
 * The shadow lies 3 lower than the rim, and the pane is 7 smaller in radius, so that much of the
 * rim stays visible. The icon comes last to lie on top of the gleam. Inside workbench another
 * function of the same name hides this one.
 */
const porthole = (thing: string) =>
  picture(
    88,
    88,
    () =>
      circle(44, 46, 42, '#0b2f4a', { 'fill-opacity': 0.45 }) +
      faced('#dfe9f0', 'across', (fill) => circle(44, 43, 42, fill)) +
      faced('#4f9fd0', 'down', (fill) => circle(44, 43, 35, fill)) +
      shine(38, 34, 34, '#ffffff', 0.6) +
      icon(thing, 14, 12, 60),
  );

/** An open page of the ship's log: bound in leather, with a margin for the signs of what happened. */
const logPage = picture(
  200,
  160,
  () =>
    rect(0, 4, 200, 156, '#3b1d10', 20) +
    faced('#a2572e', 'down', (fill) => rect(0, 0, 200, 153, fill, 19), 0.7) +
    rect(9, 8, 182, 140, '#cdb88e', 10) +
    faced('#fff6df', 'down', (fill) => rect(9, 8, 182, 135, fill, 10), 0.92) +
    rect(94, 8, 2, 135, '#e8788a') +
    rect(99, 8, 2, 135, '#e8788a'),
  { grid: [110, 30, 60, 90] },
);

/**
 * The icon keeps a margin of 9 on both sides, as 9 + 78 + 9 is 96. The gleam sits a little up and
 * left of the middle, under the icon.
 */
const logSign = (thing: string, ground: string) =>
  picture(
    96,
    96,
    () =>
      faced(ground, 'across', (fill) => rect(0, 0, 96, 96, fill, 26), 0.8) +
      shine(44, 40, 46, '#ffffff', 0.8) +
      icon(thing, 9, 9, 78),
  );

/**
 * Stripes are 40 wide, the even ones red and the odd ones cream, and each ends in a scallop that
 * hangs down to 26. The number is rounded up: a width of 632 gives 16 stripes that reach 640, so
 * the caller has to cut off the last 8.
 */
const awning = (width: number): Svg =>
  Array.from({ length: Math.ceil(width / 40) }, (_, n) =>
    faced(n % 2 ? '#f3e6cf' : '#a03c5c', 'down', (fill) => path(`M${40 * n} 0h40v12a20 14 0 0 1 -40 0Z`, fill)),
  ).join('');

/** What the crew does when pirates come. */
const orders = (sky: string, draw: () => Svg): Recipe =>
  picture(246, 156, () => rounded(246, 156, faced(sky, 'down', (fill) => rect(0, 0, 246, 156, fill)) + draw()));
/**
 * Two rows of waves, the nearer one darker and shifted by 12 so that the crests don't line up. Six
 * repeats of 48 make 288, which from -8 or -20 still passes the right edge at 246. The surplus is
 * cut by the rounded call in orders.
 */
const swell = (): Svg =>
  path(`M-8 126${'q12 -10 24 0t24 0'.repeat(6)}V160H-8Z`, '#2b93d2') +
  path(`M-20 140${'q12 -9 24 0t24 0'.repeat(6)}V160H-20Z`, '#1a6cab');
/**
 * Posts stand 50 apart, but the last is pulled in to 240, since at 256 it would lie outside the
 * picture of 246. The rail is drawn after them and covers their tops, from 130 down to 137.
 */
const railing = (): Svg =>
  [6, 56, 106, 156, 206, 240].map((x) => rect(x, 130, 12, 30, '#a8642f', 3)).join('') +
  faced('#d18a4a', 'down', (fill) => rect(-6, 122, 258, 15, fill, 6, { stroke: '#4a2712', 'stroke-width': 3.5 }));

/** Below deck: ribs and planks, a porthole on the sea, and a bench in the light of a lamp. */
function workbench(width: number, height: number): Svg {
  // The lamp is the x of its middle, and the bench is the y of its top edge: 266 for a height of
  // 350. Ribs, light and bench hang on these two, so moving the lamp takes its light along.
  const [lamp, bench] = [158, height - 84];
  // A seam is a dark line with a pale one right under it, which reads as the lit edge of the next
  // plank. They lie 48 apart, the last at 192, above the bench of a scene 350 high.
  const planks = Array.from(
    { length: 5 },
    (_, n) =>
      rect(0, 48 * n, width, 3, '#3d2013', 0, { 'fill-opacity': 0.55 }) +
      rect(0, 48 * n + 3, width, 3, '#ffd9a0', 0, { 'fill-opacity': 0.16 }),
  ).join('');
  // A rib stops at the bench. The two stand at -14 and 556, so that in a width of 572 each shows
  // 16 of its 30. A second one of these numbers has to change if the width does.
  const rib = (x: number): Svg =>
    rect(x + 6, 0, 30, bench, '#2a140c', 0, { 'fill-opacity': 0.35 }) +
    faced('#8a5230', 'right', (fill) => rect(x, 0, 30, bench, fill)) +
    rect(x, 0, 4, bench, '#d99a5f', 0, { 'fill-opacity': 0.7 }) +
    [30, 110, 190].map((y) => circle(x + 15, y, 5, '#4a2918') + circle(x + 14, y - 1, 3.5, '#d8a06a')).join('');
  // Drawn around its own middle, so that the caller can place and shrink it. The sea runs 100 wide
  // under a pane of radius 38, and the clip cuts the rest. The six bolts are 1.047 radians apart,
  // a sixth of a turn, at radius 46, between the pane at 38 and the rim's edge at 53.
  const porthole = (x: number, y: number): Svg =>
    circle(x + 3, y + 7, 54, '#24110a', { 'fill-opacity': 0.5 }) +
    faced('#e0a93a', 'across', (fill) => circle(x, y, 53, fill, { stroke: '#5a3410', 'stroke-width': 4 })) +
    clipped(
      circle(x, y, 38, '#000'),
      faced('#8fdcff', 'down', (fill) => rect(x - 40, y - 40, 80, 80, fill)) +
        path(`M${x - 42} ${y + 8}q10 -8 20 0t20 0t20 0t20 0t20 0v50h-100Z`, '#2b93d2') +
        path(`M${x - 52} ${y + 22}q10 -8 20 0t20 0t20 0t20 0t20 0v50h-100Z`, '#1c6fb0'),
    ) +
    circle(x, y, 38, 'none', { stroke: '#5a3410', 'stroke-width': 4 }) +
    path(`M${x - 26} ${y - 8}q4 -18 22 -22`, 'none', {
      stroke: '#ffffff',
      'stroke-width': 6,
      'stroke-linecap': 'round',
    }) +
    [0, 1, 2, 3, 4, 5]
      .map((n) => circle(x + 46 * Math.cos(n * 1.047), y + 46 * Math.sin(n * 1.047), 3.5, '#7a4c12'))
      .join('');
  // From the back wall to the front. The cone of light comes before the lamp that casts it and
  // ends 8 below the top of the bench, where the bench, drawn later, covers its lower edge.
  return (
    faced('#7a4426', 'across', (fill) => rect(0, 0, width, height, fill)) +
    planks +
    [-14, 556].map(rib).join('') +
    at(476, 74, porthole(0, 0), 0.9) +
    polygon(
      [
        [lamp - 26, 30],
        [lamp + 26, 30],
        [lamp + 150, bench + 8],
        [lamp - 150, bench + 8],
      ],
      '#ffe7a0',
      { 'fill-opacity': 0.26 },
    ) +
    shine(lamp, 140, 170, '#fff0b8', 0.85) +
    rect(lamp - 2.5, 0, 5, 16, '#2a1a14') +
    path(`M${lamp - 34} 34q4 -24 34 -24t34 24Z`, '#2f6f78', { stroke: '#16343c', 'stroke-width': 4 }) +
    path(`M${lamp - 22} 24q6 -8 16 -9`, 'none', { stroke: '#9fe0e6', 'stroke-width': 5, 'stroke-linecap': 'round' }) +
    circle(lamp, 36, 10, '#fff7d0') +
    rect(0, bench + 18, width, height - bench - 18, '#4a2716') +
    faced('#c98747', 'down', (fill) => rect(0, bench, width, 26, fill)) +
    rect(0, bench, width, 4, '#ffdca0') +
    rect(0, bench + 26, width, 5, '#2a140c', 0, { 'fill-opacity': 0.6 })
  );
}

/**
 * Cuts a scene to a rectangle with corners of 20. Waves, rails and awnings above and below
 * overshoot their pictures and rely on this. As a constant it has no value before this line, so
 * orders, which stands higher up, may be called only further down.
 */
const rounded = (width: number, height: number, inside: Svg): Svg =>
  clipped(rect(0, 0, width, height, '#000', 20), inside);
/**
 * The second sea tile is built from these two hills alone, with nothing standing in front.
 */
const islands = hill(150, 300, 34, '#4fb07a') + hill(600, 170, 18, '#62bd8a');

/** A crate's front with a paper label. Its upper board takes the name of what looks out. */
function cargoCrate(): Svg {
  // Boards are 62 high but stand 66 apart, at 70, 136 and 202, so a strip of 4 of the dark ground
  // shows between them as a joint.
  const board = (y: number, colour: string): Svg =>
    faced(colour, 'right', (fill) => rect(6, y, 184, 62, fill, 4), 0.82) + rect(8, y + 2, 180, 5, '#ffe0ad', 2);
  // With x at 4 and 170 the two posts, 22 wide, close flush with the dark ground, which runs from
  // 4 to 192. A nail is a dark disc with a smaller pale one, moved by 1 up and left.
  const post = (x: number): Svg =>
    faced('#b9713a', 'right', (fill) => rect(x, 2, 22, 272, fill, 5), 0.82) +
    rect(x + 3, 6, 4, 262, '#e9b078', 2) +
    [24, 120, 252].map((y) => circle(x + 11, y, 4, '#5c3517') + circle(x + 10, y - 1, 2, '#f6d3a4')).join('');
  // The shadow on the floor stays outside chunky, so it gets no edge of its own. The label follows
  // the wood, with its own shadow 2 to the right and 4 lower. The dashed line at 154 halves the
  // label, which runs from 66 to 244.
  return (
    ellipse(98, 276, 96, 12, '#0b2038', { 'fill-opacity': 0.45 }) +
    chunky(
      rect(4, 4, 188, 268, '#6b3d1b', 8) +
        [70, 136, 202].map((y) => board(y, '#d39451')).join('') +
        post(4) +
        post(170) +
        faced('#c27b3e', 'down', (fill) => rect(0, 4, 196, 54, fill, 8), 0.8) +
        rect(6, 8, 184, 4, '#f3c48a', 2),
      5,
    ) +
    rect(24, 70, 152, 178, '#3a1d0a', 8, { 'fill-opacity': 0.4 }) +
    faced('#fffaf0', 'down', (fill) => rect(22, 66, 152, 178, fill, 8), 0.9) +
    stroke(
      [
        [34, 154],
        [162, 154],
      ],
      '#d9b98a',
      3,
      { 'stroke-dasharray': '6 6' },
    )
  );
}

/** The pier on which the cargoes wait, before the open sea. */
function quay(width: number, height: number): Svg {
  // The y where the water ends and the pier begins. Sky, waves, planks and the beam along the edge
  // are measured from it, but the three waves have fixed heights and would have to be moved by
  // hand.
  const shore = 178;
  // Eleven repeats of 64 make 704, enough to pass a width of 632 from -8. A wave is filled down to
  // 6 below the shore, so that no sky shows through where the pier begins.
  const wave = (y: number, colour: string): Svg =>
    path(`M-8 ${y}${'q16 -9 32 0t32 0'.repeat(11)}V${shore + 6}H-8Z`, colour);
  /** They run towards the water. */
  const gap = (n: number): Svg =>
    stroke(
      [
        [n * 60 - 52, shore + 16],
        [n * 90 - 360, height],
      ],
      '#7a4426',
      4,
    );
  // The gaps lie 60 apart at the water and 90 at the near edge, which makes the planks recede: gap
  // 6 runs from x 308 at the top to 180 at the bottom. The beam along the edge is drawn after them
  // and hides their upper ends, as it reaches from 174 to 196 and they start at 194.
  return rounded(
    width,
    height,
    faced('#6fcdf6', 'down', (fill) => rect(0, 0, width, shore, fill), 1.25) +
      shine(width * 0.3, 40, 190, '#fffbe0', 0.9) +
      at(120, 64, cloud(), 0.9) +
      at(506, 42, cloud(), 0.7) +
      wave(112, '#4fb3ea') +
      wave(136, '#2b93d2') +
      wave(158, '#1f78ba') +
      faced('#d9995a', 'down', (fill) => rect(0, shore, width, height - shore, fill), 0.72) +
      Array.from({ length: 18 }, (_, n) => gap(n)).join('') +
      faced('#f0bd80', 'down', (fill) => rect(-6, shore - 4, width + 12, 22, fill, 4), 0.8) +
      rect(0, shore + 18, width, 7, '#3a1d0a', 0, { 'fill-opacity': 0.35 }),
  );
}

/** What the charts, the town and flying rewards show too. */
export const blackMarketSigns = pictures('FBlackMarket_Signs', {
  FBlackMarket_Gold_png: picture(48, 48, () => blackCoin(1, 1, 46)),
  FBlackMarket_BigGold_png: picture(110, 77, () => blackCoin(4, 18, 52) + blackCoin(34, 0, 52) + blackCoin(52, 22, 54)),
  ...numbered(5, (level) => {
    // Levels count from 1 and the list from 0, hence the minus one.
    const { width, height } = SMUGGLERS[level - 1];
    // The boat is fitted to a width that grows by 6 with its level, whatever its own width is: 132
    // at level 1 and 156 at level 5, which still fits into 160.
    const scale = (126 + 6 * level) / width;
    // SVG applies the scale first and the shift second. The negative x scale mirrors the boat to
    // the left of the origin, so the shift adds half its width to 80 and the boat comes out
    // centred: at level 5 it covers 2 to 158. Its height is stretched by 1.15, and the shift takes
    // the same factor to keep the foot of the drawing at 116.
    const facingLeft = `translate(${80 + (width * scale) / 2} ${116 - height * scale * 1.15}) scale(${-scale} ${scale * 1.15})`;
    return [[`FBlackMarket_BigBoat${level}_png`, picture(160, 125, () => group(smuggler(level), facingLeft))]];
  }),
  ...numbered(3, (rank) => {
    // Rank 1 is green, 2 orange and 3 red. The shape is a bubble whose tail ends at 37, 43, the
    // same for the three ranks.
    const colour = [green, orange, red][rank - 1];
    const bubble = path('M16 2H58a14 14 0 0 1 0 32H45l-8 9l-8 -9H16a14 14 0 0 1 0 -32Z', colour, {
      stroke: '#ffffff',
      'stroke-width': 3,
    });
    // The callback hands back a list of name and picture pairs, so one number could also yield
    // several pictures.
    return [[`FBlackMarket_Add${rank}_png`, picture(76, 46, () => bubble)]];
  }),
});

/**
 * The same boats as in the signs above, but in their own size and not mirrored.
 */
export const blackMarketBoats = pictures(
  'FBlackMarket_Boats',
  numbered(5, (level) => {
    // The picture is exactly as large as the entry says, so an entry that is too small would cut
    // its boat.
    const { width, height } = SMUGGLERS[level - 1];
    return [[`FBlackMarket_Boat${level}_png`, picture(width, height, () => smuggler(level))]];
  }),
);

/**
 * Tiles differ in width but share the height of the sea.
 */
const seaTile = (width: number, draw: () => Svg) => picture(width, SEA_HEIGHT, draw, { alone: true });

/**
 * The width stands twice in each entry, once for the tile and once for the seascape inside it, and
 * the two must be changed together. Hills are passed apart from what stands in front, such as the
 * waterfront or the lighthouse.
 */
export const blackMarketSea = pictures(
  'FBlackMarket_Sea',
  {
    FBlackMarket_SeaBg_1_jpg: seaTile(761, () =>
      seascape(761, 1, hill(0, 430, 150, '#4fb07a') + hill(290, 465, 120, '#3fa06a'), waterfront()),
    ),
    FBlackMarket_SeaBg_2_jpg: seaTile(939, () => seascape(939, 2, islands)),
    FBlackMarket_SeaBg_3_jpg: seaTile(906, () =>
      seascape(
        906,
        3,
        hill(300, 330, 60, '#4fb07a') + hill(520, 380, 110, '#3fa06a'),
        lighthouse(700) + icon('sailboat', 400, 246, 56),
      ),
    ),
  },
  { scale: 1.5 },
);

/** Large scenes, each in one window. */
export const blackMarketScenes = pictures(
  'FBlackMarket_Scenes',
  {
    FBlackMarket_Quay_png: picture(632, 560, () => quay(632, 560), { alone: true }),
    FBlackMarket_Pride_png: picture(
      658,
      500,
      () => {
        // Hides the swell declared further up, as this one needs a pale outline along its crest.
        // The path goes on to -8, to 510 and beyond 658, so that the outline of its other three
        // sides falls outside the picture.
        const swell = (y: number, colour: string): Svg =>
          path(`M-8 ${y}${'q16.45 -9 32.9 0t32.9 0'.repeat(11)}V510H-8Z`, colour, {
            stroke: '#d8f2ff',
            'stroke-width': 5,
          });
        // The boat comes between the seascape and the two swells, so that the waves cover the foot
        // of its hull. The seascape is enlarged by 1.12 and starts at -40, which takes it to about
        // 697 and so past the right edge at 658.
        return rounded(
          658,
          500,
          at(-40, 4, seascape(658, 4, hill(20, 260, 60, '#4fb07a')), 1.12) +
            beams([329, 280], 640, 22, '#fff6cf', 0.34) +
            shine(329, 280, 270, '#fff3b0', 0.8) +
            at(31, 98, smuggler(5), 1.15) +
            swell(404, '#2b93d2') +
            swell(438, '#1f78ba') +
            confetti(658, 330, 46, 9, [yellow, red, green, '#ffffff', orange]),
        );
      },
      { alone: true },
    ),
    FBlackMarket_Bench_png: picture(
      572,
      350,
      () =>
        rounded(
          572,
          350,
          workbench(572, 350) + standing('toolbox', 500, 284, 92) + standing('nut-and-bolt', 424, 284, 44),
        ),
      { alone: true },
    ),
    FBlackMarket_Dock_png: picture(
      658,
      634,
      () =>
        rounded(
          658,
          634,
          at(-138, -2, seascape(658, 4, hill(20, 260, 60, '#4fb07a') + hill(380, 250, 46, '#3fa06a')), 1.42) +
            shine(329, 300, 260, '#fff6cf', 0.6),
        ),
      { alone: true },
    ),
  },
  { scale: 1.5 },
);

/**
 * Helpers that return a picture, such as key and porthole, are called right here, while bare
 * drawings like lifeRing and cargoCrate are handed over by name with their size. In the fight the
 * railing is drawn last, so it lies over whatever of the captain reaches down to it.
 */
export const blackMarket = pictures('FBlackMarket', {
  FBlackMarket_Cloud_png: picture(220, 84, () => at(110, 52, cloud(), 0.95)),
  FBlackMarket_NormalBtn_jpg: key(palette.head),
  FBlackMarket_SelectBtn_jpg: key(blue),
  FBlackMarket_MainBtn_png: key(yellow),
  FBlackMarket_TabOn_png: tab(css(tones.Sea.field)),
  FBlackMarket_TabOff_png: tab(palette.frame),
  FBlackMarket_Chart_png: porthole('world-map'),
  FBlackMarket_Flag_png: porthole('pirate-flag'),
  FBlackMarket_Assist_png: porthole('handshake'),
  FBlackMarket_Raid_png: porthole('crossed-swords'),
  FBlackMarket_Anchor_png: iconPicture('anchor', 96),
  FBlackMarket_Goal_png: iconPicture('desert-island', 56),
  FBlackMarket_Travel_png: iconPicture('ship', 80),
  FBlackMarket_Ring_png: picture(196, 196, lifeRing),
  FBlackMarket_Help_png: iconPicture('ring-buoy', 80),
  FBlackMarket_Crew_png: iconPicture('man-pilot-light', 80),
  FBlackMarket_Store_png: iconPicture('shopping-bags', 96),
  FBlackMarket_Clock_png: iconPicture('hourglass-not-done', 48),
  FBlackMarket_Run_png: orders(
    '#6fcdf6',
    () =>
      [0, 1, 2]
        .map((n) => rect(4 + n * 12, 66 + n * 17, 54 - n * 8, 6, '#ffffff', 3, { 'fill-opacity': 0.85 }))
        .join('') +
      at(150, 30, cloud(), 0.5) +
      group(smuggler(2), 'translate(44 18) rotate(-5) scale(.62)') +
      swell(),
  ),
  FBlackMarket_Fight_png: orders(
    '#e8604f',
    () =>
      beams([123, 70], 190, 16, '#ffe9a8', 0.4) +
      shine(123, 70, 100, '#ffe9a8', 0.8) +
      icon('pirate-flag', 8, 14, 84) +
      icon('crossed-swords', 152, 18, 88) +
      at(52, 10, person(hosts.Captain.who), 0.4) +
      railing(),
  ),
  FBlackMarket_Select1_png: field('#fff3cf', 22, { border: yellow, borderWidth: 5 }),
  FBlackMarket_Select2_png: field('#ffffff', 22, { border: palette.line }),
  FBlackMarket_Tick_png: roundButton(52, green, () =>
    stroke(
      [
        [14, 25],
        [23, 34],
        [38, 16],
      ],
      '#ffffff',
      6,
    ),
  ),
  FBlackMarket_Log_png: logPage,
  FBlackMarket_TipBoat_jpg: logSign('water-wave', '#8fd0f2'),
  FBlackMarket_TipLucky_jpg: logSign('four-leaf-clover', '#a9e08a'),
  FBlackMarket_TipPirate_jpg: logSign('pirate-flag', '#f79aac'),
  FBlackMarket_Goods_png: litNiche({ width: 202, height: 222, wall: 118, focus: [101, 54] }, '#9a84e8', '#43308c'),
  FBlackMarket_Crate_png: picture(196, 290, cargoCrate),
  FBlackMarket_EmptyHold_png: iconPicture('mouse', 124),
  Gold_png: iconPicture('coin', 56),
  FBlackMarket_BundingGold_png: picture(56, 56, () => solid('coin', 0, 2, 54) + badge('blue-lock', 26, 1, 29)),
  FBlackMarket_Persional_png: iconPicture('purse', 56),
  FBlackMarket_Gains_png: darkPlate('#1c5a94', '#ffc53d', 24),
  FBlackMarket_Strip_png: field(palette.frame, 20),
  FBlackMarket_Highlight_png: field('#f08c1e', 16, { border: yellow }),
  ...numbered(5, (part) => [[`FBlackMarket_equip${part}_png`, iconPicture(PARTS[part - 1], 120)]]),
  FBlackMarket_PartPlate_png: picture(
    126,
    164,
    () =>
      rect(0, 4, 126, 160, palette.edge, 20) +
      faced(css(tones.Sea.head), 'down', (fill) => rect(0, 0, 126, 158, fill, 20)) +
      faced('#cfeaf6', 'down', (fill) => rect(7, 7, 112, 98, fill, 14), 0.84) +
      shine(63, 52, 56, '#ffffff', 0.95),
  ),
  FBlackMarket_Records_png: shelf(
    '#4a4480',
    '#ffd98a',
    ['amphora', 62, 84],
    ['compass', 150, 72],
    ['old-key', 236, 72],
    ['scroll', 336, 118],
    ['package', 444, 84],
    ['gem-stone', 526, 70],
    ['candle', 604, 80],
  ),
  FBlackMarket_Up_png: arrow(40, palette.green, 'up'),
  FBlackMarket_Next_png: arrow(64, palette.green, 'right'),
  /** Behind the boat that is to come. */
  FBlackMarket_Glow_png: picture(420, 238, () =>
    rounded(420, 238, beams([210, 140], 210, 18, '#ffffff', 0.5) + shine(210, 140, 190, '#fff3b0', 0.95)),
  ),
  /** Below deck, where the cargo stands in the light. */
  FBlackMarket_Hold_png: picture(680, 168, () =>
    rounded(
      680,
      168,
      faced('#7a4426', 'across', (fill) => rect(0, 0, 680, 168, fill)) +
        [0, 42, 84].map((y) => rect(0, y, 680, 3, '#3d2013', 0, { 'fill-opacity': 0.55 })).join('') +
        [206, 420, 634]
          .map(
            (x) =>
              rect(x + 5, 0, 26, 130, '#2a140c', 0, { 'fill-opacity': 0.35 }) +
              faced('#8a5230', 'right', (fill) => rect(x, 0, 24, 130, fill)),
          )
          .join('') +
        polygon(
          [
            [62, 0],
            [102, 0],
            [196, 140],
            [-32, 140],
          ],
          '#ffe7a0',
          { 'fill-opacity': 0.3 },
        ) +
        shine(82, 84, 120, '#fff0b8', 0.8) +
        faced('#a8642f', 'down', (fill) => rect(0, 130, 680, 40, fill)) +
        rect(0, 130, 680, 4, '#ffdca0'),
    ),
  ),
  /** Lies over the porthole: nothing is left to improve. */
  FBlackMarket_Best_png: picture(250, 250, () => {
    // The colours of the confetti. Beams, gleam and trophy share the middle at 125, and no ground
    // is painted, so what lies below can show between them.
    const gold = ['#fff3b0', yellow, orange, '#ffffff'];
    return (
      beams([125, 125], 124, 14, '#fff0a8', 0.7) +
      shine(125, 125, 118, '#ffe27a', 0.95) +
      icon('trophy', 45, 40, 160) +
      confetti(250, 230, 26, 5, gold)
    );
  }),
  FBlackMarket_DockWater_png: picture(
    658,
    38,
    () => {
      // Ten repeats of 65.8 are exactly 658, so the water ends at the right at the height where it
      // began at the left. The fill goes down to 40, past the lower edge at 38.
      const water = path(`M0 8${'q16.45 -8 32.9 0t32.9 0'.repeat(10)}V40H0Z`, '#2b93d2', { 'fill-opacity': 0.85 });
      // The clip starts 30 above the picture, which puts its upper corners out of sight: the water
      // is rounded by 20 at the bottom and stays square at the top.
      return clipped(rect(0, -30, 658, 68, '#000', 20), water);
    },
    { grid: inner(658, 38, 24, 16) },
  ),
  FBlackMarket_Deck_png: picture(658, 160, () =>
    rounded(
      658,
      160,
      faced('#17607f', 'across', (fill) => rect(0, 0, 658, 160, fill)) +
        beams([120, 60], 420, 20, '#bfeaff', 0.12) +
        shine(120, 70, 170, '#bfeaff', 0.5) +
        group(icon('anchor', 300, 0, 150), undefined, { opacity: 0.16 }) +
        path(`M0 136${'q16.45 -10 32.9 0t32.9 0'.repeat(10)}V160H0Z`, '#2f93bd', { 'fill-opacity': 0.7 }) +
        path(`M-16 148${'q16.45 -10 32.9 0t32.9 0'.repeat(11)}V160H0Z`, '#5cc3e0', { 'fill-opacity': 0.7 }),
    ),
  ),
  FBlackMarket_Counter_png: picture(632, 140, () =>
    rounded(
      632,
      140,
      faced('#3b3766', 'right', (fill) => rect(0, 0, 632, 140, fill)) +
        beams([96, 70], 330, 18, '#ffd867', 0.16) +
        shine(96, 76, 130, '#ffd867', 0.7) +
        shine(556, 80, 110, '#ffd867', 0.6) +
        icon('man-detective-light', 32, 12, 124) +
        faced('#c98a4f', 'down', (fill) => rect(0, 118, 632, 24, fill)) +
        rect(0, 116, 632, 4, '#f3c48a') +
        standing('amphora', 526, 124, 82) +
        standing('gem-stone', 594, 124, 54) +
        rect(0, 0, 632, 30, '#000000', 0, { opacity: 0.2 }) +
        awning(632),
    ),
  ),
});

/**
 * A set of its own, since its scale is 1 while the scenes above use 1.5.
 */
export const chart = pictures('FSeaChart', { FRoom_ChartWalls_png: board(seaChart) }, { scale: 1 });
