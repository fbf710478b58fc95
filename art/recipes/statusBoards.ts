import { palette, shade } from '../paint/colour.ts';
import { icon } from '../paint/icon.ts';
import { circle, ellipse, path, rect, type Svg } from '../paint/svg.ts';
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

/** With its own pin; room above keeps the icon where others have it on the plate. */
const badge = (rim: string, field: string, things: () => Svg): Recipe =>
  picture(84, 110, () => `<g transform="translate(0 14)">${pin(rim, field)}${things()}</g>`);

const shine = path('M14 33A30 30 0 0 1 34 12', 'none', {
  stroke: '#ffffff',
  'stroke-width': 5,
  'stroke-linecap': 'round',
  'stroke-opacity': 0.85,
});

export const statusPlate = pictures('FMap', {
  FMap_StatusBoard_png: picture(84, 96, () => pin('#ffffff', '#d6ecf8')),
});

/** What a building has to tell, on the plate. */
export const statusIcons = pictures('FMainUI', {
  FMainUI_Mortgage_png: iconPicture('locked', 50),
  FMainUI_Stockout_png: iconPicture('package', 52),
  FMainUI_NotEnoughStaff_png: iconPicture('busts-in-silhouette', 52),
  FBoardItem_NoShopKeeper_png: iconPicture('office-worker', 54),
  FBoardItem_PopulationOver_png: iconPicture('people-hugging', 52),
  FBoardItem_ShopCanLvUp_png: picture(
    52,
    52,
    () =>
      path('M26 3L48 27H36V48H16V27H4Z', shade(palette.green, 0.75), { 'stroke-linejoin': 'round' }) +
      path('M26 3L46 25H34V44H18V25H6Z', palette.green),
  ),
  FBoardItem_LowPublicize_png: iconPicture('megaphone', 50),
  FBoardItem_NoCharge_png: iconPicture('low-battery', 50),
  FShop_PopulationIcon_png: iconPicture('people-hugging', 52),

  /** Income to collect: the board that players look for. */
  FMainUI_Info_png: badge(yellow, '#fff2c2', () => icon('money-bag', 15, 11, 54) + shine),
  FMainUI_Compete_png: badge(orange, '#ffe9d2', () => icon('crossed-swords', 17, 15, 50) + shine),
  FMainUI_Gift_png: badge(palette.red, '#ffe3e8', () => icon('wrapped-gift', 17, 13, 50) + shine),
  FMainUI_Anniversary_png: badge(palette.violet, '#ece4ff', () => icon('birthday-cake', 17, 13, 50) + shine),
});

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
  { scale: 2, gray: false },
);
