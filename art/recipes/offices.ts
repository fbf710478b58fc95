/*
 * Draws the rooms, furniture, parchments, voting buttons and small marks of an office, gathered in
 * one sheet. Some helpers return an SVG string to be laid into a larger drawing, such as curtain,
 * view and table; others return a finished recipe, such as side, share and decree. The function
 * room is the base of both large interiors and takes its furniture as a ready string. Wood, wall
 * and velvet get their other tones from shade, so a changed base colour carries through.
 */
import { palette, shade } from '../paint/colour.ts';
import { icon, lit } from '../paint/icon.ts';
import { litNiche } from '../windows/niche.ts';
import { faced, shine } from '../paint/sceneParts.ts';
import { skyline } from '../paint/skyline.ts';
import { at, circle, clipped, gradient, group, rect, type Svg } from '../paint/svg.ts';
import { throne } from '../scenery/throne.ts';
import { arrow, field, iconPicture, inner } from '../paint/widgets.ts';
import { picture, pictures, type Recipe } from '../recipe.ts';

const { green, red, yellow } = palette;
const [WOOD, WALL, VELVET, GOLD] = ['#9a6238', '#f6dfae', '#c92f4e', '#f2b632'];

/**
 * The darker disc sits two lower and is one larger in radius, so it shows as an edge below. The
 * icon is added after lit and stays out of its lighting.
 */
const side = (colour: string, thing: string): Recipe =>
  picture(
    64,
    64,
    () =>
      lit(circle(32, 33, 31, shade(colour, 0.7)) + circle(32, 31, 30, shade(colour, 1.35)), 0, 0, 64) +
      icon(thing, 10, 8, 44),
  );

/**
 * The corners have a radius of 14 and the highlight ends at 18, both short of the grid's insets of
 * 15 and 20. Whoever enlarges either must raise the insets with them.
 */
const share = (colour: string): Recipe =>
  picture(
    40,
    56,
    () =>
      rect(0, 4, 40, 52, shade(colour, 0.7), 14) +
      rect(0, 0, 40, 51, colour, 14) +
      rect(8, 6, 24, 12, '#ffffff', 6, { opacity: 0.3 }),
    { grid: inner(40, 56, 15, 20) },
  );

/**
 * Begins at -10, so the rounded top end lies above the picture; a height of 230 therefore hangs
 * down to 220.
 */
const folded = (x: number, height: number): Svg => {
  const cloth = gradient(
    [
      [0, shade(VELVET, 0.72)],
      [0.35, shade(VELVET, 1.2)],
      [1, shade(VELVET, 0.7)],
    ],
    'right',
  );
  return cloth.define + rect(x, -10, 18, height, cloth.fill, 9);
};

/**
 * Three folds, 18 wide at steps of 16, overlap by 2, so no wall shows between them. The gold band
 * is 54 wide and juts out 2 on both sides of the cloth.
 */
const curtain = (x: number, height: number): Svg =>
  [0, 1, 2].map((n) => folded(x + n * 16, height)).join('') + rect(x - 2, height * 0.55, 54, 9, GOLD, 4);

/** A panelled room, with what stands against its back wall. */
function room(width: number, height: number, furniture: Svg): Svg {
  const dado = height - 96;
  // Fits a width of 658: the eighth panel ends at 12 + 567 + 66 = 645, leaving 13 against 12 on
  // the left. A room of another width needs another count or step.
  const panels = Array.from({ length: 8 }, (_, n) => rect(12 + n * 81, dado + 20, 66, 60, shade(WOOD, 0.88), 6));
  const walls = rect(0, 0, width, height, WALL) + rect(0, dado, width, 96, WOOD) + rect(0, dado, width, 8, GOLD);
  // The furniture is added after the walls are lit but inside the clip, so a curtain that starts
  // at -8 is cut off at the room's edge.
  return clipped(rect(0, 0, width, height, '#000000', 18), lit(walls + panels.join(''), 0, 0, width, 60) + furniture);
}

/**
 * The skyline is drawn at 390 by 540 and set at a third, 130 by 180, which leaves 8 of white frame
 * all round. The bars come last, to lie over the view.
 */
const view = (x: number): Svg =>
  rect(x - 8, 30, 146, 196, '#ffffff', 10) +
  at(x, 38, clipped(rect(0, 0, 390, 540, '#000000', 18), skyline(390, 540)), 1 / 3) +
  rect(x + 62, 38, 6, 180, '#ffffff') +
  rect(x, 110, 130, 6, '#ffffff');

/**
 * The board overlaps the front by 4. Both callers let the front run past their picture, such as to
 * 28 + 12 + 40 = 80 in one that is 76 high, so no lower edge is seen.
 */
const table = (width: number, top: number, height: number): Svg =>
  lit(
    rect(12, top + 12, width - 24, height, shade(WOOD, 0.72)) + rect(0, top, width, 16, shade(WOOD, 1.15), 6),
    0,
    0,
    width,
    60,
  );

/** One of the two sides that a vote can take. */
const verdict = (thing: string, light: string, colour: string): Recipe => {
  // The focus is also the icon's middle: 105 + 56 = 161 across and 0 + 56 = 56 down. Move them
  // together.
  const niche = litNiche({ width: 322, height: 164, wall: 116, focus: [161, 56] }, light, colour);
  // The spread keeps the niche's other settings; only draw is replaced, and the new one calls the
  // niche's own first.
  return { ...niche, draw: () => niche.draw() + icon(thing, 105, 0, 112) };
};

/** A decree on parchment between its two rolls, with the seal of the office where it has room. */
const decree = (seal = ''): Recipe =>
  picture(
    320,
    170,
    () => {
      const ink = { stroke: '#6b4218', 'stroke-width': 3.5, 'stroke-linejoin': 'round' } as const;
      // The knobs follow the bar and cover its ends: 4 to 20 and 300 to 316 on a bar from 8 to
      // 312.
      const roll = (y: number): Svg =>
        faced('#f0cf8c', 'down', (fill) => rect(8, y, 304, 24, fill, 12, ink), 0.6) +
        [4, 300].map((x) => faced('#d9923a', 'down', (fill) => rect(x, y + 2, 16, 20, fill, 7, ink))).join('');
      // The rolls cover the paper's upper and lower edges. Without a seal the empty string adds
      // nothing. The seal starts at 238, 84, right of and below the grid's middle, which ends at
      // 210, 70.
      return (
        rect(14, 18, 294, 148, '#3a2410', 10, { opacity: 0.3 }) +
        faced('#fff3d0', 'down', (fill) => rect(20, 12, 280, 142, fill, 4, ink), 0.92) +
        roll(2) +
        roll(138) +
        (seal && icon(seal, 238, 84, 62))
      );
    },
    { grid: [60, 40, 150, 30] },
  );

export const offices = pictures('FOfficial_3', {
  FOfficial_Decree_png: decree('military-medal'),
  FOfficial_Order_png: decree(),
  FOfficial_SideUp_png: verdict('thumbs-up', '#7fdc8e', '#22905a'),
  FOfficial_SideDown_png: verdict('thumbs-down', '#ff9a9e', '#cf2f4f'),
  FOfficial_ThumbUp_png: side(green, 'thumbs-up'),
  FOfficial_ThumbDown_png: side(red, 'thumbs-down'),
  FOfficial_AgreeBar_png: share(red),
  FOfficial_OpposeBar_png: share(green),
  FOfficial_AgreeArrow_png: arrow(32, red, 'up'),
  FOfficial_OpposeArrow_png: arrow(32, green, 'up'),
  FOfficial_Check_png: iconPicture('check-mark-button', 40),
  FOfficial_Clan_png: iconPicture('handshake', 56),
  FOfficial_Gavel_png: iconPicture('balance-scale', 32),
  FOfficial_Shield_png: iconPicture('shield', 56),
  FOfficial_Ticket_png: iconPicture('admission-tickets', 48),
  FOfficial_Union_png: iconPicture('locked-with-pen', 110),
  FOfficial_Gallery_png: field(palette.frame, 18),
  FOfficial_Seal_png: picture(84, 84, () => {
    // Turned about the picture's middle, 42, 42. At 40 degrees a strip 92 long reaches about 40
    // from there, so its ends stay within the 84.
    const strip = (turn: number): Svg =>
      group(rect(-4, 34, 92, 16, VELVET, 2) + rect(0, 40, 84, 4, yellow), `rotate(${turn} 42 42)`, { opacity: 0.9 });
    // The lock comes last and lies over the crossed strips at the lower right.
    return strip(40) + strip(-40) + icon('locked', 48, 46, 36);
  }),
  FOfficial_union_head_default_png: picture(
    114,
    114,
    () => circle(57, 57, 56, '#eef7fc') + group(icon('office-building', 24, 22, 66), undefined, { opacity: 0.45 }),
  ),
  FOfficial_Chamber_png: picture(658, 290, () =>
    room(658, 290, circle(130, 110, 96, shade(WALL, 0.93)) + curtain(-8, 230) + curtain(616, 230)),
  ),
  FOfficial_Bench_png: picture(
    256,
    76,
    () => table(256, 28, 40) + icon('balance-scale', 104, 42, 34) + icon('microphone', 196, 0, 34),
  ),
  FOfficial_Office_png: picture(658, 350, () =>
    room(
      658,
      350,
      view(52) +
        view(476) +
        curtain(-8, 280) +
        curtain(616, 280) +
        shine(329, 140, 190, '#ffd97a', 0.9) +
        at(191, 8, throne(false), 1.15) +
        icon('potted-plant', 14, 236, 104),
    ),
  ),
  FOfficial_Desk_png: picture(
    440,
    112,
    () => table(440, 48, 60) + icon('books', 24, 0, 56) + icon('telephone', 360, 4, 52),
  ),
});
