import { founders } from '../paint/cast.ts';
import { cheering, lifting, presenting, showing, triumphing } from '../paint/crowd.ts';
import { raised } from '../paint/moulded.ts';
import type { Person } from '../paint/person.ts';
import { at, ellipse, gradient, path, type Svg } from '../paint/svg.ts';
import { staff } from '../paint/workforce.ts';
import { picture, pictures } from '../recipe.ts';

/** The upper part of the picture in which a celebration is laid out. */
const [WIDTH, HEIGHT] = [750, 1040];
const MIDDLE = WIDTH / 2;
/** Of the pedestal's upper edge. */
const TOP = 790;
/** On which it stands. */
const FLOOR = TOP + 198;

/** Round; what the winner is honoured with is written on it. */
function pedestal(wide: number, middle = MIDDLE, upper = TOP): Svg {
  const edge = middle - wide / 2;
  const [velvet, gold] = [
    gradient(
      [
        [0, '#5a1478'],
        [0.3, '#a844d8'],
        [0.55, '#8a30bc'],
        [1, '#3f0c5c'],
      ],
      'right',
    ),
    gradient(
      [
        [0, '#d98a1a'],
        [0.3, '#fff0b0'],
        [0.55, '#ffc53d'],
        [1, '#a85a10'],
      ],
      'right',
    ),
  ];
  const drum = (top: number, foot: number, aside: number): string =>
    `M${edge + aside} ${top}Q${middle} ${top + 36} ${edge + wide - aside} ${top}V${foot}Q${middle} ${foot + 36} ${edge + aside} ${foot}Z`;
  return (
    velvet.define +
    gold.define +
    ellipse(middle, FLOOR + 20, wide / 2 - 6, 26, '#3a1408', { 'fill-opacity': 0.45 }) +
    path(drum(upper, FLOOR, 34), velvet.fill, { stroke: '#2a0a30', 'stroke-width': 7, 'paint-order': 'stroke' }) +
    path(drum(upper - 6, upper + 14, 24), gold.fill, {
      stroke: '#5a2a04',
      'stroke-width': 6,
      'paint-order': 'stroke',
    }) +
    path(drum(FLOOR - 8, FLOOR + 12, 24), gold.fill, {
      stroke: '#5a2a04',
      'stroke-width': 6,
      'paint-order': 'stroke',
    })
  );
}

/** Somebody 360 wide, by his middle and his top. */
const from = (x: number, y: number, size: number, drawing: Svg): Svg => at(x - 180 * size, y, drawing, size);

/** What the player does with what he is honoured with, which lies before him; `src/effects/badge/badgeMoves.ts` says where. */
const attitudes: Record<string, (who: Person) => Svg> = {
  Lifts: (who) => from(MIDDLE, 316, 1.1, lifting(who, [-52, 168], [28, -40])),
  Holds: (who) => from(MIDDLE, 0, 1.25, presenting(who)) + pedestal(350, MIDDLE, 536),
  Wears: (who) => from(MIDDLE, 0, 1.25, triumphing(who)) + pedestal(430, MIDDLE, 536),
  Shows: (who) => from(220, 284, 1.15, showing(who)) + pedestal(300, 540, 680),
  Shares: (who) =>
    from(160, 440, 0.82, cheering(staff[8], 'fist')) +
    from(WIDTH - 160, 440, 0.82, cheering(staff[11], undefined, 'fist')) +
    from(MIDDLE, 370, 1, lifting(who, [-10, 176], [44, 20])),
};

/** One file for each: only the player's own is fetched. */
export const winners = pictures(
  'FWinner',
  Object.fromEntries(
    Object.entries(attitudes).flatMap(([does, draw]) =>
      founders.map((who, n) => [
        `FWinner_${does}${n + 1}_png`,
        picture(WIDTH, HEIGHT, () => raised(draw(who), 8, '#3a0a20') + pedestal(does.startsWith('Sh') ? 700 : 540), {
          alone: true,
        }),
      ]),
    ),
  ),
  { scale: 1.2, gray: false, soft: true },
);
