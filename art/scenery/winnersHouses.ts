// What carries the first three of a ranking, by what they are ranked for. Each shows who stands there as the master of it.
import { PODIUM } from '../../src/ui/pieces/podiumSteps.ts';
import { mix, shade } from '../paint/colour.ts';
import { palm } from './horizons/objects.ts';
import { chunky } from '../paint/moulded.ts';
import { coinStack, faced, softShadow } from '../paint/sceneParts.ts';
import {
  at,
  circle,
  clipped,
  gradient,
  group,
  path,
  polygon,
  rect,
  starPoints,
  times,
  type Svg,
} from '../paint/svg.ts';

/**
 * The measures are those of the podium in the interface, so a change there moves every building
 * here.
 */
const { height: HEIGHT, stepWidth, steps } = PODIUM;
const soft = (opacity: number) => ({ 'fill-opacity': opacity });
const line = (colour: string, width = 3.5) => ({ stroke: colour, 'stroke-width': width, 'stroke-linejoin': 'round' });
const GOLD = '#ffc636';

/** Where something stands: its sides, the upper edge of the face in front of it, and where that ends. */
interface Site {
  /**
   * The middle of the step; both sides lie half a step width from it.
   */
  middle: number;
  left: number;
  right: number;
  /**
   * Smaller than top by the height of the face, since y grows downwards.
   */
  head: number;
  top: number;
  isFirst: boolean;
}

/**
 * Place counts from 0 for the first and may not pass 2, because the colour tables below hold three
 * entries each.
 */
const siteOf = (place: number): Site => {
  const { middle, top, face } = steps[place];
  const half = stepWidth / 2;
  return { middle, left: middle - half, right: middle + half, head: top - face, top, isFirst: place === 0 };
};

/**
 * In each row: the light inner line, the face, and the darker foot of the gradient.
 */
const METALS = [
  ['#ffe680', '#ffb727', '#e88412'],
  ['#e6effa', '#a3b9d4', '#7288ab'],
  ['#ffd0a4', '#dc8c50', '#b0622f'],
] as const;

/** For name and score: gold, silver or bronze. */
export function plaque(place: number): Svg {
  const { left, top } = siteOf(place);
  const [light, face, foot] = METALS[place];
  // A margin of 7 at each side. The plate begins at top + 5 and therefore ends 15 above the lower
  // edge.
  const [from, wide, high] = [left + 7, stepWidth - 14, HEIGHT - top - 20];
  const metal = gradient([
    [0, face],
    [0.6, face],
    [1, foot],
  ]);
  // The dark copy comes first and lies 6 lower, so it shows as a shadow under the plate.
  return (
    metal.define +
    rect(from, top + 11, wide, high, '#1c0f2c', 14, soft(0.35)) +
    rect(from, top + 5, wide, high, metal.fill, 14, line('#2b1626', 4)) +
    rect(from + 5, top + 10, wide - 10, high - 10, 'none', 10, { stroke: light, 'stroke-width': 3.5 })
  );
}

/** A tower of glass, with a storey for each lamp that still burns; who stands there looks out of it, or from its roof. */
export function tower(place: number, isLow = false): Svg {
  const { middle, left, head, top, isFirst } = siteOf(place);
  const colour = ['#2f7fe0', '#18a0a8', '#8a5ae0'][place];
  const deep = shade(colour, 0.34);
  // Low, the roof is 44 above the step. Otherwise it is 26 above the head, but never higher than
  // 14: a head at 30 would give 4 and gets 14.
  const roof = isLow ? top - 44 : Math.max(head - 26, 14);
  const [from, wide] = [left + 3, stepWidth - 6];
  // Rounded up so that the windows reach the lower edge: 200 below the roof gives 8 storeys of 27.
  const storeys = Math.ceil((HEIGHT - roof) / 27);
  // The mast and the box on the roof are painted before the tower, which hides their feet. The
  // first place and a low tower have no mast.
  return (
    (isFirst || isLow
      ? ''
      : rect(middle - 3, roof - 44, 6, 46, '#e8eefa', 2, line(deep, 2.5)) +
        circle(middle, roof - 44, 6, '#ff5a6e', line(deep, 2.5))) +
    faced(shade(colour, 0.9), 'right', (fill) => rect(from + 26, roof - 14, wide - 52, 30, fill, 5, line(deep))) +
    faced(colour, 'right', (fill) => rect(from, roof, wide, HEIGHT, fill, 7, line(deep, 4))) +
    times(storeys, (row) =>
      times(7, (n) => {
        // A fixed pattern rather than chance, so a place always looks the same. In the top storey
        // of the first place the panes 0, 3 and 4 are lit, and the pattern changes from storey to
        // storey.
        const isLit = (row * 5 + n * 3 + place) % 4 < 2;
        // The seven panes have a fixed spacing and take up 9 + 6 * 26.4 + 20 = 187.4 of the wall,
        // whatever the step width is.
        return rect(
          from + 9 + n * 26.4,
          roof + 20 + row * 27,
          20,
          18,
          // Faint, so that the faces before them stand out.
          mix(colour, isLit ? '#fff0a8' : '#dff6ff', isLit ? 0.38 : 0.16),
          3,
        );
      }),
    ) +
    rect(from - 4, roof - 3, wide + 8, 14, isFirst ? GOLD : '#f2f6fc', 5, line(deep, 3.5)) +
    rect(from, roof - 1, wide, 4, '#ffffff', 2, soft(0.7))
  );
}

/** A shop with its awning out; what it sells stands in the light of its window. */
export function shopfront(place: number): Svg {
  const { left, right, head, top, middle, isFirst } = siteOf(place);
  const [cloth, wall] = [
    ['#f0405a', '#fff0cf'],
    ['#2f96e0', '#d8ecfa'],
    ['#2fae6a', '#fbe3c4'],
  ][place];
  const deep = shade(cloth, 0.36);
  // Kept at 16 or lower down, however high the head is.
  const awning = Math.max(head - 20, 16);
  const light = gradient(
    [
      [0, '#fffdf0'],
      [0.6, '#ffe79a'],
      [1, '#f7b850'],
    ],
    'radial',
  );
  // Ten stripes fill the step and 3 more at each side, so this divisor and the count below belong
  // together.
  const stripe = (stepWidth + 6) / 10;
  // The gable goes behind the wall and is left out for the first place. The awning comes after the
  // window because it hangs over its upper part.
  return (
    light.define +
    (isFirst
      ? ''
      : faced(wall, 'down', (fill) =>
          path(
            `M${left + 12} ${awning + 6}V${awning - 18}H${middle - 44}Q${middle} ${awning - 56} ${middle + 44} ${awning - 18}H${right - 12}V${awning + 6}Z`,
            fill,
            line(deep),
          ),
        ) + polygon(starPoints(middle, awning - 20, 13, 6), GOLD, line(deep, 2.5))) +
    faced(wall, 'right', (fill) => rect(left + 3, awning, stepWidth - 6, HEIGHT, fill, 6, line(deep, 4)), 0.84) +
    rect(left + 14, awning + 10, stepWidth - 28, top - awning, light.fill, 6, line(deep, 3.5)) +
    polygon(
      [
        [left + 30, top],
        [left + 72, awning + 30],
        [left + 92, awning + 30],
        [left + 50, top],
      ],
      '#ffffff',
      soft(0.5),
    ) +
    times(10, (n) => {
      const x = left - 3 + n * stripe;
      // Across, down by 34 and back along a flat arc: each stripe ends in its own rounded flap.
      return faced(
        n % 2 ? '#ffffff' : cloth,
        'down',
        (fill) => path(`M${x} ${awning - 12}h${stripe}v34a${stripe / 2} 11 0 0 1 ${-stripe} 0z`, fill, line(deep, 2.5)),
        0.8,
      );
    }) +
    rect(left - 6, awning - 16, stepWidth + 12, 9, shade(cloth, 1.1), 4, line(deep, 3))
  );
}

/** An island with its palms. */
export function island(place: number): Svg {
  const { middle, left, right, top, isFirst } = siteOf(place);
  const scale = isFirst ? 1.5 : 1.15;
  // Grows the sand by the same amount on all four sides, so that the rings of foam stay even.
  const shore = (by: number, fill: string, strength = 1): Svg =>
    rect(left - 1 - by, top - 24 - by, stepWidth + 2 + 2 * by, HEIGHT - top + 20 + 2 * by, fill, 46, soft(strength));
  // The curves do not touch their control points. At the middle the rear edge reaches top - 47,
  // not top - 56, and the front edge top + 9.
  const lawn = `M${left + 8} ${top + 2}Q${left + 10} ${top - 30} ${left + 50} ${top - 38}Q${middle} ${top - 56} ${right - 50} ${top - 38}Q${right - 10} ${top - 30} ${right - 8} ${top + 2}Q${middle} ${top + 16} ${left + 8} ${top + 2}Z`;
  // From the widest ring to the narrowest, then the sand and the lawn, or the foam would cover the
  // land. The left palm is mirrored before it is put in place.
  return (
    shore(12, '#ffffff', 0.6) +
    shore(7, '#8ff0e8') +
    chunky(faced('#ffdf96', 'down', (fill) => shore(0, fill), 0.84)) +
    chunky(faced('#62cc4c', 'down', (fill) => path(lawn, fill), 0.8)) +
    at(left + 28, top - 18, group(palm(), 'scale(-1 1)'), scale) +
    at(right - 28, top - 16, palm(), scale * 0.94)
  );
}

/** A castle's gate between two towers. */
export function castle(place: number): Svg {
  const { left, right, head, middle, isFirst } = siteOf(place);
  const [stone, roof] = [
    ['#e8cf9c', '#e8405c'],
    ['#c4cfe6', '#3a7fe0'],
    ['#dcb8a0', '#2fa57a'],
  ][place];
  const deep = '#33204a';
  // The wall of the first place begins further below the head than the others do, by 34 instead of
  // 12.
  const wall = head + (isFirst ? 34 : 12);
  const turret = (x: number): Svg => {
    // This top belongs to the turret and is not that of the step. It lies 24 below the wall's edge
    // for the first place and 14 for the others; the pointed roof rises 62 above it.
    const [wide, top] = [46, head + (isFirst ? 58 : 26)];
    return (
      faced(stone, 'right', (fill) => rect(x - wide / 2, top, wide, HEIGHT, fill, 3, line(deep))) +
      rect(x - 6, top + 26, 12, 24, deep, 6) +
      rect(x - 3.5, top + 30, 7, 17, '#ffd98a', 3.5) +
      faced(shade(stone, 1.1), 'right', (fill) =>
        rect(x - wide / 2 - 5, top - 4, wide + 10, 13, fill, 4, line(deep, 3)),
      ) +
      faced(roof, 'right', (fill) =>
        path(`M${x} ${top - 62}L${x + 32} ${top - 2}Q${x} ${top + 7} ${x - 32} ${top - 2}Z`, fill, line(deep)),
      ) +
      path(`M${x} ${top - 60}V${top - 82}l20 8l-20 8`, GOLD, line(deep, 2.5))
    );
  };
  // The battlements reach 10 into the wall, which is painted over them and leaves 14 to be seen.
  // The turrets come last and cover the ends of the wall.
  return (
    times(7, (n) => rect(left + 16 + n * 26, wall - 14, 17, 24, shade(stone, 1.06), 2, line(deep, 3))) +
    faced(stone, 'down', (fill) => rect(left + 10, wall, stepWidth - 20, HEIGHT, fill, 2, line(deep)), 0.8) +
    times(8, (row) =>
      times(5, (n) =>
        rect(left + 20 + n * 38 + (row % 2) * 14, wall + 14 + row * 22, 24, 9, shade(stone, 0.82), 3, soft(0.55)),
      ),
    ) +
    softShadow(middle, wall + 90, 90, 0.25) +
    turret(left + 14) +
    turret(right - 14)
  );
}

/** Gold in piles: the first has the most. */
export function fortune(place: number): Svg {
  const { left, right, middle, top } = siteOf(place);
  // One pair for each place, for the piles at the edge and for those further in. The right side
  // takes one more outside and one less inside, so the two sides are not mirror images.
  const [outer, inner] = [
    [7, 11],
    [4, 7],
    [2, 5],
  ][place];
  const foot = top + 16;
  // The inner piles stand 6 higher and are painted first, so they appear to be behind the outer
  // ones.
  return (
    coinStack(left + 46, foot - 6, inner, 25) +
    coinStack(right - 46, foot - 6, inner - 1, 25) +
    coinStack(left + 20, foot, outer, 27) +
    coinStack(right - 20, foot, outer + 1, 27) +
    coinStack(middle, foot, 2, 40)
  );
}

/** A house of the city, with columns and a gable. */
export function forum(place: number): Svg {
  const { left, right, middle, head, top } = siteOf(place);
  const [stone, roof] = [
    ['#fff2d6', '#f0643a'],
    ['#eef4fc', '#3a86d8'],
    ['#fbe6d6', '#3fa878'],
  ][place];
  const deep = '#4a2a3c';
  // The eaves stay at 40 or below, which keeps space for the gable: its tip is 58 higher.
  const eaves = Math.max(head - 6, 40);
  const inside = gradient(
    [
      [0, '#fff6c8'],
      [1, shade(roof, 0.92)],
    ],
    'radial',
  );
  // The bright streak lies on the shaft, and the capital comes last to cover the joint.
  const column = (x: number): Svg =>
    faced(stone, 'right', (fill) => rect(x - 11, eaves, 22, top - eaves + 12, fill, 3, line(deep, 3)), 0.7) +
    rect(x - 5, eaves + 14, 3.5, top - eaves - 16, '#ffffff', 2, soft(0.8)) +
    rect(x - 16, eaves + 5, 32, 10, stone, 3, line(deep, 3));
  // The columns stand in front of the lit room, and the gable covers their upper ends. The stone
  // field is a smaller triangle cut from a plain rectangle; the black of the clip only gives the
  // shape.
  return (
    inside.define +
    rect(left + 12, eaves, stepWidth - 24, top - eaves + 20, inside.fill, 0, line(deep)) +
    column(left + 17) +
    column(right - 17) +
    faced(roof, 'down', (fill) =>
      path(`M${left - 8} ${eaves - 6}L${middle} ${eaves - 58}L${right + 8} ${eaves - 6}Z`, fill, line(deep, 4)),
    ) +
    clipped(
      path(`M${left + 26} ${eaves - 12}L${middle} ${eaves - 46}L${right - 26} ${eaves - 12}Z`, '#000000'),
      rect(left, eaves - 60, stepWidth, 60, stone),
    ) +
    rect(left - 6, eaves - 10, stepWidth + 12, 15, stone, 4, line(deep, 3.5))
  );
}
