/*
 * Draws a desk and the things that go with it: paper, a title, a plate, a cup, a plant and dice.
 * The desk, paper, title and plate are flat shapes laid one upon another, each smaller than the
 * one before, so that what is left uncovered forms rims and feet. The last three are single icons
 * that fill their pictures.
 */
import { palette, shade } from '../paint/colour.ts';
import { icon } from '../paint/icon.ts';
import { gradient, polygon, rect } from '../paint/svg.ts';
import { inner } from '../paint/widgets.ts';
import { picture, pictures } from '../recipe.ts';

const [wood, front, INK] = ['#f3c88c', '#a4592f', '#3a1a10'];

/** What stands before the founders and the secretaries: a desk, and the things on it. */
export const desk = pictures('FRoleCreate', {
  FRoleCreate_Desk_png: picture(
    64,
    128,
    () => {
      const [top, face] = [
        gradient([
          [0, shade(wood, 0.94)],
          [1, shade(wood, 1.4)],
        ]),
        gradient([
          [0, shade(front, 0.6)],
          [0.14, shade(front, 1.06)],
          [1, shade(front, 0.62)],
        ]),
      ];
      // The dark strip goes on after top and face and overlaps both, 2 above and 3 below, so the
      // gap between 34 and 44 never shows. The gold then leaves 2 of the dark above it and 4
      // below. This trim ends at 47, clear of the grid's middle, which begins at 60, so that it
      // keeps its thickness when the desk is stretched.
      return (
        top.define +
        face.define +
        rect(0, 44, 64, 84, face.fill) +
        rect(0, 0, 64, 34, top.fill) +
        rect(0, 0, 64, 3, '#ffffff', 0, { 'fill-opacity': 0.5 }) +
        rect(0, 32, 64, 15, INK) +
        rect(0, 34, 64, 9, '#ffc53d') +
        rect(0, 34, 64, 3, '#fff0b8')
      );
    },
    { grid: [8, 60, 48, 40] },
  ),
  FRoleCreate_Paper_png: picture(
    48,
    48,
    () => rect(0, 0, 48, 48, INK, 14) + rect(3, 3, 42, 42, '#e8cfa0', 11) + rect(3, 3, 42, 37, '#fffaf0', 11),
    { grid: [16, 16, 16, 12] },
  ),
  FRoleCreate_Title_png: picture(
    64,
    64,
    () =>
      rect(0, 2, 64, 62, '#0c2238', 20) +
      rect(0, 0, 64, 60, '#c27a10', 20) +
      rect(2, 2, 60, 54, '#ffc53d', 18) +
      rect(6, 6, 52, 48, INK, 14) +
      rect(8, 8, 48, 44, palette.head, 12) +
      rect(10, 9, 44, 10, '#ffffff', 6, { 'fill-opacity': 0.16 }),
    { grid: inner(64, 64, 26) },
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
});
