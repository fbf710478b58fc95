/*
 * Recipes for one set of pictures: four badges that differ only in colour, a lit panel, and a
 * series of icons, with the two newspaper pieces taken ready-made from the boards module.
 */
import { newsprint, newsRule } from '../windows/boards.ts';
import { across } from '../scenery/clanRooms.ts';
import { palette, shade } from '../paint/colour.ts';
import { beams, faced, shine } from '../paint/sceneParts.ts';
import { clipped, path, rect } from '../paint/svg.ts';
import { field, iconPicture } from '../paint/widgets.ts';
import { picture, pictures } from '../recipe.ts';

const { blue, red, violet } = palette;

/**
 * The same shield is drawn twice. The darker one reaches down to 48 and the front one to 44, so a
 * rim of 4 stays visible under the tip and 3 along the slanting shoulders.
 */
const badge = (colour: string) =>
  picture(
    40,
    48,
    () =>
      path('M4 3H36Q40 3 40 7V34L20 48L0 34V7Q0 3 4 3Z', shade(colour, 0.62)) +
      across(colour, (fill) => path('M4 0H36Q40 0 40 4V31L20 44L0 31V4Q0 0 4 0Z', fill), 1.35, 0.82),
  );

/** Behind the player's share: light on the disc, and room for what it has brought. */
const holding = picture(658, 210, () => {
  // The clip ends at 3 + 199 = 202 of 210, which leaves a lip of 8 below against 3 on the other
  // sides. Beams and shine share the centre (122, 100) and must move together.
  const colour = '#6a45cf';
  return (
    rect(0, 0, 658, 210, shade(colour, 0.34), 22) +
    clipped(
      rect(3, 3, 652, 199, '#ffffff', 19),
      faced(colour, 'down', (fill) => rect(0, 0, 658, 210, fill), 0.66) +
        beams([122, 100], 420, 18, '#ffe9a0', 0.16) +
        shine(122, 100, 150, '#ffe9a0', 0.95) +
        rect(3, 3, 652, 4, '#ffffff', 2, { 'fill-opacity': 0.5 }),
    )
  );
});

export const purchase = pictures('FPurchase', {
  FPurchase_Power1_png: badge(red),
  FPurchase_Power2_png: badge('#e39412'),
  FPurchase_Power3_png: badge(violet),
  FPurchase_Power4_png: badge(blue),
  FPurchase_Holding_png: holding,
  FPurchase_Paper_png: newsprint,
  FPurchase_Rule_png: newsRule,
  FPurchase_Marker_png: field('#ffe27a', 8, { opacity: 0.62 }),
  FPurchase_Shut_png: iconPicture('no-entry', 116),
  FPurchase_Crown_png: iconPicture('crown', 116),
  FPurchase_Dividend_png: iconPicture('money-bag', 48),
  FPurchase_Cheaper_png: iconPicture('chart-decreasing', 48),
  FPurchase_Dearer_png: iconPicture('chart-increasing', 48),
  FPurchase_Clock_png: iconPicture('hourglass-not-done', 48),
});
