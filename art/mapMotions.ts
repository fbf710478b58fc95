import { dragon, gull, lion, sunkenLand, wealthGod } from './city/festive.ts';
import { landmarkMotions, type MapMotion } from './landmarkMotions.ts';
import { at, type Svg } from './paint/svg.ts';
import { picture } from './recipe.ts';

/** An animation whose drawing starts at a point of its picture. */
const motion = (
  [width, height]: readonly [number, number],
  [x, y]: readonly [number, number],
  draw: (moment: number) => Svg,
  { shown = 1, scale = 1.25 } = {},
): MapMotion => ({
  frame: (time) => picture(width, height, () => at(x, y, draw(time), 1 / shown)),
  scale,
});

/** How much larger an island's pictures are shown than they are. */
const ISLAND = 2.508;
const lock = (size: readonly [number, number], middle: readonly [number, number], width: number, depth: number) =>
  motion(size, middle, (moment) => sunkenLand(width, depth, moment), { shown: ISLAND, scale: 2 });

/** Animations of the maps that are drawn for themselves, by the name of their effect. */
export const mapMotions = new Map<string, MapMotion>([
  ...landmarkMotions,
  ['Eff_Lock_1', lock([186, 144], [93, 72], 215, 215)],
  ['Eff_Lock_1_2', lock([262, 170], [131, 82], 213, 410)],
  ['Eff_Lock_2_1', lock([260, 170], [130, 81], 410, 213)],
  ['Eff_Lock_2_2', lock([264, 170], [132, 84], 322, 322)],
  ['Eff_BirdFly', motion([60, 70], [30, 35], gull)],
  ['Eff_DragonDL', motion([210, 190], [105, 120], (moment) => dragon('Down', moment))],
  ['Eff_DragonUL', motion([210, 190], [105, 120], (moment) => dragon('Left', moment))],
  ['Eff_WealthGod_Move', motion([80, 96], [40, 86], wealthGod)],
  ['Eff_WealthGod_Await', motion([80, 96], [40, 86], wealthGod)],
  ...['W1', 'W2', 'W3', 'W4', 'C2', '2'].map(
    (name, n) => [`Eff_Lion${name}`, motion([140, 100], [66, 90], (moment) => lion(moment, n % 2 === 1))] as const,
  ),
]);
