/*
 * Draws six large pictures for the windows of packs: three treasures and three open gifts. The
 * functions treasure and openGift fix the layout and take what differs, either colours and a
 * function for the goods, or a Parcel with colours and a finished background. All share WIDTH,
 * HEIGHT and a rounded clip. The scattered pieces take their places from dice, so the order in
 * which it is rolled decides where they land.
 */
import { icon } from '../paint/icon.ts';
import { dice } from '../paint/iso.ts';
import { moulded, raised } from '../paint/moulded.ts';
import { blossom } from '../scenery/party.ts';
import { type Hour, hours, townAt } from '../paint/sceneParts.ts';
import { halo, sunburst } from '../paint/sunburst.ts';
import { at, clipped, gradient, type Point, polygon, rect, starPoints, type Svg, times } from '../paint/svg.ts';
import { goldDrift, openChest } from '../scenery/treasure.ts';
import { picture, pictures } from '../recipe.ts';

/**
 * The drawings below share this frame. Many of their numbers are tuned to it, such as 592 for the
 * crown, and do not follow a change.
 */
const [WIDTH, HEIGHT] = [658, 640];
const MIDDLE = WIDTH / 2;
/** What a pack comes in stands here, at both sides of the button. */
const FOOT = HEIGHT - 14;

/**
 * Here middle is the icon's middle and FOOT its ground line, so things of different size stand
 * level. An icon sinks a twentieth of its size below that line: at 100 it runs from 531 to 631.
 */
const thing = (name: string, middle: number, size: number): Svg =>
  icon(name, middle - size / 2, FOOT - size * 0.95, size);

/**
 * A function and not a string, because treasure calls it while it draws. The gem ends at 541 and
 * the crown begins at 543, so they stand side by side without touching.
 */
const chest = (): Svg => openChest(12, FOOT - 112, 0.74) + thing('crown', 592, 98) + thing('gem-stone', 510, 62);
const sale = (): Svg => thing('wrapped-gift', 58, 112) + thing('shopping-bags', 604, 104);
/**
 * The two take up 6 to 150 and 504 to 656, which leaves 354 free between them.
 */
const bag = (): Svg => thing('shopping-bags', 78, 144) + thing('money-bag', 580, 152);

/**
 * What sets one open gift apart from another. The tuples are read by place, so their order counts.
 */
interface Parcel {
  /**
   * Laid down first and cut by the clip, so it may overrun the picture. It must bring along the
   * definitions of its gradients.
   */
  behind: Svg;
  /** How bright the light is that comes out of it. */
  glow: number;
  /** The lid's rim, the sides, what lies in their shade, and the inside. */
  box: readonly [rim: string, side: string, shade: string, inside: string];
  /**
   * A narrow gleam, the band itself, and the shade along its right side.
   */
  ribbon: readonly [light: string, plain: string, dark: string];
}

/** A gift as wide as the window stands open: its prizes rise out of it, and the button lies on its front. */
function openGift({ behind, glow, box, ribbon: band }: Parcel): Svg {
  // The box spans 30 to 628 and its rim lies at 472. The callers work out 472 for the sunburst and
  // 464 for the towns from HEIGHT on their own, so a moved rim has to be moved there as well.
  const [rim, left, right] = [HEIGHT - 168, 30, WIDTH - 30];
  const [edge, side, deep, hollow] = box;
  // The colour stays the same and only its opacity rises, from 0 to glow.
  const beam = gradient([
    [0, '#fff3b8', 0],
    [1, '#fff3b8', glow],
  ]);
  const roll = dice(5);
  // Each scrap takes three rolls, in the order x, y, turn; one roll more or less would shift the
  // scraps after it. Their places end at 430, above the rim at 472.
  const scraps = times(34, (n) => {
    const [x, y] = [16 + roll() * 622, 10 + roll() * 420];
    const colour = ['#ffffff', '#ffe27a', '#ff8fb8', '#8fe3ff', '#b6f09a'][n % 5];
    return rect(x, y, 15, 8, colour, 2, {
      transform: `rotate(${Math.round(roll() * 180)} ${Math.round(x)} ${Math.round(y)})`,
      'fill-opacity': 0.85,
    });
  });
  // The dark band is 58 wide and the plain one 50, so 8 remain as shade on the right. It starts at
  // rim + 34, and the lid, drawn later, covers its top.
  const ribbon = (x: number): Svg =>
    rect(x, rim + 34, 58, 200, band[2]) + rect(x, rim + 34, 50, 200, band[1]) + rect(x + 6, rim + 34, 8, 200, band[0]);
  // The ribbons mirror each other: one starts 104 from the left, the other ends at 554, 104 from
  // the right. The sides run down to 692 and are cut off at 640, so the box seems to go on below.
  const front =
    rect(left, rim + 30, right - left, 190, side, 10) +
    ribbon(104) +
    ribbon(WIDTH - 162) +
    rect(left - 16, rim, right - left + 32, 44, edge, 12);
  // Narrower at the back than in front, 546 against 610, which makes the opening look seen from
  // above.
  const inside: readonly Point[] = [
    [left + 26, rim - 34],
    [right - 26, rim - 34],
    [right + 6, rim + 8],
    [left - 6, rim + 8],
  ];
  // Builds the box from back to front. The gold lies in the opening and rises to 12 + 16 = 28 in
  // its middle, against about 12 at the ends. Two dark shapes, 5 wider on each side than lid and
  // walls, then outline the front, which must come after them. The last strip starts at 516, where
  // the lid ends, and is its shadow.
  return (
    beam.define +
    clipped(
      rect(0, 0, WIDTH, HEIGHT, '#ffffff', 20),
      behind +
        polygon(
          [
            [-40, 0],
            [WIDTH + 40, 0],
            [right - 30, rim],
            [left + 30, rim],
          ],
          beam.fill,
        ) +
        scraps +
        polygon(inside, hollow, { stroke: deep, 'stroke-width': 8, 'stroke-linejoin': 'round' }) +
        at(
          left + 22,
          0,
          goldDrift(right - left - 30, rim + 10, 26, (x) => 12 + 16 * Math.sin((x / 560) * Math.PI)),
        ) +
        rect(left - 21, rim - 5, right - left + 42, 54, deep, 15) +
        rect(left - 5, rim + 20, right - left + 10, 210, deep, 12) +
        moulded(front, 9, hollow) +
        rect(left, rim + 44, right - left, 14, deep, 0, { 'fill-opacity': 0.3 }),
    )
  );
}

/** Before nothing but light. */
function parcel(): Svg {
  const light = gradient(
    [
      [0, '#ffc25a'],
      [0.55, '#f48d2a'],
      [1, '#cf4f1c'],
    ],
    'radial',
  );
  // With plain light behind it, the beam can be strong. The two towns get 0.4 and 0.35, which lets
  // them show through.
  return openGift({
    behind:
      light.define + rect(0, 0, WIDTH, HEIGHT, light.fill) + sunburst(MIDDLE, HEIGHT - 168, 760, '#fff0a8', 0.5, 18),
    glow: 0.85,
    box: ['#9a62ea', '#7a3fd0', '#2b0f4a', '#3a1270'],
    ribbon: ['#fff3b8', '#ffcf4a', '#c97a10'],
  });
}

/** In front of the town, early in the day. */
const dawn = (): Svg =>
  openGift({
    behind:
      townAt(hours.morning, WIDTH, HEIGHT, HEIGHT - 176) +
      raised(icon('balloon', -8, 236, 116) + icon('balloon', 560, 214, 104), 7, '#123a86'),
    glow: 0.4,
    box: ['#ff6a72', '#e0344f', '#4a0a24', '#7a1130'],
    ribbon: ['#fffbe0', '#ffd95c', '#d08a14'],
  });

/**
 * Has the same form as hours.morning, so townAt takes it just as well.
 */
const FESTIVE: Hour = {
  sky: ['#2a1a78', '#7a3fc8', '#ff8fc0'],
  sun: [0.5, 0.66],
  light: '#ffb0e0',
  houses: '#43309c',
  far: '#a865d0',
  lamps: '#ffe08a',
};

/** Under fireworks, for those who are still there in the evening. */
const evening = (): Svg =>
  openGift({
    behind:
      townAt(FESTIVE, WIDTH, HEIGHT, HEIGHT - 176, 11) +
      blossom(64, 300, 78, '#ff8f9f', '#ffe27a') +
      blossom(596, 268, 84, '#7fd7ff', '#ffffff', 22),
    glow: 0.35,
    box: ['#3fd0b8', '#179a92', '#06343e', '#0c5a5e'],
    ribbon: ['#ffe3ee', '#ff7fb0', '#b8306a'],
  });

/** What a pack holds floats in the light over its treasure, and the button lies in the middle of that. */
function treasure([light, ground, dark]: readonly [string, string, string], rays: string, pack: () => Svg): Svg {
  const night = gradient(
    [
      [0, light],
      [0.55, ground],
      [1, dark],
    ],
    'radial',
  );
  const roll = dice(5);
  // Three rolls again: x, y and size. The inner radius is size / 3.2, so a size of 8 gives 2.5, a
  // thin star of four points.
  const sparks = times(26, () => {
    const [x, y, size] = [20 + roll() * 618, 14 + roll() * 420, 4 + roll() * 8];
    return polygon(starPoints(x, y, size, size / 3.2, 4), '#fff6cf', { 'fill-opacity': 0.75 });
  });
  // Gives 14 in the middle and 70 at the left edge, so the gold lies low where the button goes.
  // Without Math.abs the power of 1.6 would be NaN on one side of the middle.
  const valley = (x: number): number => 14 + 56 * (Math.abs(x - MIDDLE) / MIDDLE) ** 1.6;
  // The pack stands between two drifts: the high one behind it, and in front a flat one whose
  // height function gives 0.
  return (
    night.define +
    clipped(
      rect(0, 0, WIDTH, HEIGHT, '#ffffff', 20),
      rect(-60, -140, WIDTH + 120, HEIGHT + 280, night.fill) +
        sunburst(MIDDLE, HEIGHT - 40, 800, rays, 0.42, 18) +
        halo(MIDDLE, HEIGHT - 100, 380, '#ffe08a', 1) +
        sparks +
        raised(goldDrift(WIDTH + 20, HEIGHT - 14, 72, valley), 4, dark) +
        raised(pack(), 7, dark) +
        goldDrift(WIDTH + 20, HEIGHT + 8, 0, () => 0),
    )
  );
}

/**
 * Light, ground and dark, in the order in which treasure reads them; dark also goes to raised for
 * the gold and the goods. The as const keeps them tuples of three, which the parameter demands.
 */
const VIOLET = ['#a45be8', '#6a35b8', '#3a1d78'] as const;
const RED = ['#ff7a5c', '#d8324a', '#7c1238'] as const;
const BLUE = ['#49b8f5', '#2070d0', '#123a86'] as const;

// Each window shows one of them, so each is a sheet of its own.
export const packChest = pictures('FPackChest', {
  FPackChest_Open_png: picture(WIDTH, HEIGHT, () => treasure(VIOLET, '#f7b8ff', chest)),
});
/**
 * For the sheets below; the chest above goes without options.
 */
const scene = { scale: 1.5, soft: true } as const;

export const packSale = pictures(
  'FPackSale',
  { FPackSale_Open_png: picture(WIDTH, HEIGHT, () => treasure(RED, '#ffd0a0', sale)) },
  scene,
);
export const packBag = pictures(
  'FPackBag',
  { FPackBag_Open_png: picture(WIDTH, HEIGHT, () => treasure(BLUE, '#c8f4ff', bag)) },
  scene,
);
/**
 * The scenes parcel, dawn and evening take no arguments, so they can be handed over as they are.
 */
export const packParcel = pictures('FPackParcel', { FPackParcel_Open_png: picture(WIDTH, HEIGHT, parcel) }, scene);
export const packDawn = pictures('FPackDawn', { FPackDawn_Open_png: picture(WIDTH, HEIGHT, dawn) }, scene);
export const packEvening = pictures('FPackEvening', { FPackEvening_Open_png: picture(WIDTH, HEIGHT, evening) }, scene);
