import { palette, shade } from '../paint/colour.ts';
import { icon } from '../paint/icon.ts';
import { gradient, polygon, rect } from '../paint/svg.ts';
import { picture, pictures } from '../recipe.ts';

const wood = '#e9c08a';

/** What stands before the founders and the secretaries: a desk, and the things on it. */
export const desk = pictures(
  'FRoleCreate',
  {
    FRoleCreate_Desk_png: picture(
      64,
      128,
      () => {
        const [top, front] = [
          gradient([
            [0, shade(wood, 1.12)],
            [1, shade(wood, 1.35)],
          ]),
          gradient([
            [0, shade(wood, 0.62)],
            [0.16, shade(wood, 0.94)],
            [1, shade(wood, 0.66)],
          ]),
        ];
        return (
          top.define +
          front.define +
          rect(0, 36, 64, 92, front.fill) +
          rect(0, 0, 64, 34, top.fill) +
          rect(0, 32, 64, 6, '#fff3d8') +
          rect(0, 38, 64, 3, shade(wood, 0.5))
        );
      },
      { grid: [8, 60, 48, 40] },
    ),
    FRoleCreate_Paper_png: picture(
      48,
      48,
      () => rect(0, 3, 48, 45, shade(wood, 0.66), 12, { 'fill-opacity': 0.55 }) + rect(0, 0, 48, 45, '#ffffff', 12),
      { grid: [16, 16, 16, 12] },
    ),
    FRoleCreate_Plate_png: picture(
      320,
      74,
      () =>
        polygon(
          [
            [14, 0],
            [306, 0],
            [320, 74],
            [0, 74],
          ],
          palette.edge,
        ) +
        polygon(
          [
            [18, 4],
            [302, 4],
            [314, 68],
            [6, 68],
          ],
          palette.head,
        ),
    ),
    FRoleCreate_Cup_png: picture(84, 84, () => icon('hot-beverage', 0, 0, 84)),
    FRoleCreate_Plant_png: picture(136, 136, () => icon('potted-plant', 0, 0, 136)),
    FRoleCreate_Dice_png: picture(76, 76, () => icon('game-die', 0, 0, 76)),
  },
  { gray: false },
);
