import { palette } from '../paint/colour.ts';
import { circle, gradient, polygon, rect, type Point } from '../paint/svg.ts';
import { picture, pictures } from '../recipe.ts';

/** Ties a bubble to what it is about. Its open side lies over the bubble's border. */
export const pointer = (turn: 'left' | 'down', fill: string, edge: string) => {
  const [length, base, line] = [20, 32, 4];
  const triangle = (inset: number): Point[] => [
    [inset, 0],
    [base / 2, length - inset * 1.2],
    [base - inset, 0],
  ];
  const turned = (points: Point[]) => (turn === 'down' ? points : points.map(([x, y]): Point => [length - y, x]));
  const size = turn === 'down' ? ([base, length] as const) : ([length, base] as const);
  return picture(...size, () => polygon(turned(triangle(0)), edge) + polygon(turned(triangle(line)), fill));
};

/** What bars, sliders, bubbles and menus need beside the common signs. */
export const barSigns = pictures('FCommon', {
  FCommon_ProgressShine_png: picture(60, 25, () => {
    const light = gradient(
      [
        [0, '#ffffff', 0],
        [0.5, '#ffffff', 0.75],
        [1, '#ffffff', 0],
      ],
      'right',
    );
    return light.define + rect(0, 0, 60, 25, light.fill);
  }),
  FCommon_StepBg_png: picture(64, 64, () => circle(32, 32, 32, palette.track)),
  FCommon_TipArrow_png: pointer('down', '#fffaf0', '#e9d7b0'),
});
