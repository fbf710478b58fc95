import { palette, shade } from '../paint/colour.ts';
import { icon } from '../paint/icon.ts';
import { at, circle, ellipse, path, rect, type Svg } from '../paint/svg.ts';
import { iconPicture } from '../paint/widgets.ts';
import { picture, pictures, type Recipe } from '../recipe.ts';

const { yellow, orange, blue } = palette;

/** A round board whose tail points at the building below. */
const pin = (rim: string, field: string): Svg =>
  path('M27 76L42 95L57 76Z', shade(rim, 0.72)) +
  circle(42, 43, 40, shade(rim, 0.72)) +
  path('M29 74L42 91L55 74Z', rim) +
  circle(42, 40, 40, rim) +
  circle(42, 40, 33, field);

/** All of this is drawn larger than the map has room for. */
const SMALLER = 5 / 6;
const board = (height: number, draw: () => Svg): Recipe =>
  picture(70, height, () => at(0, height - 80, draw(), SMALLER));

/** With its own pin; room above keeps the icon where others have it on the plate. */
const badge = (rim: string, field: string, things: () => Svg): Recipe => board(92, () => pin(rim, field) + things());

const shine = path('M14 33A30 30 0 0 1 34 12', 'none', {
  stroke: '#ffffff',
  'stroke-width': 5,
  'stroke-linecap': 'round',
  'stroke-opacity': 0.85,
});

/** The map shows its boards enlarged; they come with the main screen. */
const crisp = { scale: 2, alsoIn: ['FMainUI'] };

export const statusPlate = pictures(
  'MapBoards',
  {
    FMap_StatusBoard_png: board(80, () => pin('#ffffff', '#d6ecf8')),
  },
  crisp,
);

const crowd = (): Svg => icon('boy', 0, 2, 22) + icon('girl', 21, 2, 22) + icon('woman', 8, 14, 28);

/** What a building has to tell, on the plate. */
export const statusIcons = pictures(
  'MapBoards',
  {
    FMainUI_Mortgage_png: iconPicture('locked', 42),
    FMainUI_Stockout_png: iconPicture('package', 43),
    FMainUI_NotEnoughStaff_png: picture(
      43,
      43,
      () =>
        icon('office-worker', -2, 0, 38) +
        circle(33, 33, 10, palette.green) +
        rect(26.5, 31, 13, 4, '#ffffff') +
        rect(31, 26.5, 4, 13, '#ffffff'),
    ),
    FBoardItem_NoShopKeeper_png: iconPicture('office-worker', 45),
    FBoardItem_PopulationOver_png: picture(43, 43, crowd),
    FBoardItem_ShopCanLvUp_png: picture(43, 43, () =>
      at(
        0,
        0,
        path('M26 3L48 27H36V48H16V27H4Z', shade(palette.green, 0.75)) +
          path('M26 3L46 25H34V44H18V25H6Z', palette.green),
        SMALLER,
      ),
    ),
    FBoardItem_LowPublicize_png: iconPicture('megaphone', 42),
    FBoardItem_NoCharge_png: iconPicture('low-battery', 42),
    FShop_PopulationIcon_png: picture(43, 43, crowd),

    /** Income to collect: the board that players look for. */
    FMainUI_Info_png: badge(yellow, '#fff2c2', () => icon('money-bag', 15, 11, 54) + shine),
    FMainUI_Compete_png: badge(orange, '#ffe9d2', () => icon('crossed-swords', 17, 15, 50) + shine),
    FMainUI_Gift_png: badge(palette.red, '#ffe3e8', () => icon('wrapped-gift', 17, 13, 50) + shine),
    FMainUI_Anniversary_png: badge(palette.violet, '#ece4ff', () => icon('birthday-cake', 17, 13, 50) + shine),
  },
  crisp,
);

/** News that wait to be read. */
export const news = pictures(
  'Map_chunk',
  {
    mapEvent_Tip: badge(
      blue,
      '#e3f3ff',
      () =>
        ellipse(42, 38, 26, 20, '#ffffff') +
        path('M30 52L27 64L42 56Z', '#ffffff') +
        rect(38.5, 24, 7, 17, palette.red, 3.5) +
        circle(42, 48, 4, palette.red) +
        shine,
    ),
  },
  { scale: 1.8 },
);
