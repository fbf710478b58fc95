/*
 * Draws the charity pictures as two exported groups, small icons and tickets in one, wide banners
 * and ticket grounds in the other. Drawing functions build up SVG strings from back to front, and
 * whatever is added later covers what came before. The wide ones, save the winners' picture, pass
 * through scene, which lays a gradient beneath them and rounds off their corners.
 */
import { tones } from '../../src/ui/skins/tones.ts';
import { css, palette, shade } from '../paint/colour.ts';
import { gathering } from '../people/gathering.ts';
import { lotteryDrum } from '../scenery/lottery.ts';
import { icon } from '../paint/icon.ts';
import { beams, coinStack, faced, hero, shine, softShadow } from '../paint/sceneParts.ts';
import { at, circle, clipped, gradient, group, polygon, rect, starPoints, type Svg } from '../paint/svg.ts';
import { person } from '../people/person.ts';
import { iconPicture } from '../paint/widgets.ts';
import { picture, pictures } from '../recipe.ts';

const { blue, green, violet, yellow } = palette;
/**
 * Shared by scene and the winners' picture. The pale band in ticketGround has it worked in by
 * hand, 240 + 418 = 658, so a new width must be carried over there too.
 */
const WIDTH = 658;

const scene = (height: number, from: string, to: string, draw: () => Svg) =>
  picture(WIDTH, height, () => {
    const ground = gradient([
      [0, from],
      [1, to],
    ]);
    // The gradient's definition goes ahead of the clipped part that refers to it. Whatever leaves
    // the rounded frame is cut: the collecting box ends at 232 + 100 = 332, below the banner's
    // height of 322, and so seems to stand on its lower edge.
    return (
      ground.define + clipped(rect(0, 0, WIDTH, height, '#fff', 18), rect(0, 0, WIDTH, height, ground.fill) + draw())
    );
  });

/** A collecting box, and those whom it helps. */
const collection = (): Svg =>
  beams([172, 150], 620, 20, '#ffe3e8', 0.4) +
  shine(172, 140, 250, '#fff0d8', 0.9) +
  at(-34, 52, person({ woman: true, old: true, hair: '#d9dde3', cut: 'bun', suit: '#7f6bc4', mood: 'laughs' }), 0.62) +
  at(156, 52, person({ hair: '#8a4a24', cut: 'quiff', suit: '#3aa0e8', freckles: true, mood: 'laughs' }), 0.62) +
  softShadow(172, 316, 110, 0.5) +
  icon('dollar-banknote', 130, 146, 84) +
  faced('#e5395a', 'right', (fill) => rect(112, 232, 120, 100, fill, 10)) +
  faced('#ff6f86', 'right', (fill) => rect(98, 214, 148, 30, fill, 9)) +
  rect(106, 217, 120, 5, '#ffffff', 2.5, { 'fill-opacity': 0.5 }) +
  rect(134, 225, 76, 9, '#7d1230', 4.5) +
  icon('white-heart', 139, 250, 66);

/** A large ticket: its stub bears the picture, and the rest is left to the prizes. */
const ticketGround = (colour: string, sight: string) =>
  scene(330, shade(colour, 1.2), shade(colour, 0.62), () => {
    // The perforation runs from y 34 to 294, which keeps it clear of the two notches of radius 16
    // at top and bottom.
    const holes = Array.from({ length: 14 }, (_, n) => circle(238, 34 + n * 20, 3.5, '#ffffff', { opacity: 0.8 }));
    // The notches come last and are painted in the Wine field colour rather than cut out, so they
    // pass for gaps just where that colour lies behind the ticket.
    return (
      rect(0, 0, 238, 330, shade(colour, 0.5), 0, { 'fill-opacity': 0.35 }) +
      hero(sight, 118, 134, 196, shade(colour, 1.8)) +
      coinStack(44, 316, 3, 30) +
      coinStack(112, 322, 2, 30) +
      coinStack(186, 318, 4, 30) +
      icon('sparkles', 166, 14, 60) +
      rect(240, 0, 418, 78, '#ffffff', 0, { 'fill-opacity': 0.1 }) +
      holes.join('') +
      circle(238, 0, 16, css(tones.Wine.field)) +
      circle(238, 330, 16, css(tones.Wine.field))
    );
  });

const ticket = (colour: string, stars: number) =>
  picture(116, 116, () => {
    // Centres the stars on x 69, to the right of the perforation: three stand at 46, 69 and 92,
    // two at 57.5 and 80.5. More stars are drawn smaller, with an outer radius of 16.6 for one and
    // 11.8 for three.
    const row = Array.from({ length: stars }, (_, n) => 69 + (n - (stars - 1) / 2) * 23);
    const paper =
      rect(6, 32, 104, 58, shade(colour, 0.75), 9) +
      faced(colour, 'down', (fill) => rect(6, 28, 104, 58, fill, 9)) +
      rect(11, 31, 94, 6, '#ffffff', 3, { 'fill-opacity': 0.4 }) +
      [36, 47, 58, 69].map((y) => rect(27, y, 3, 7, '#ffffff', 1)).join('') +
      row.map((x) => polygon(starPoints(x, 58, 19 - stars * 2.4, 9 - stars * 1.1), yellow)).join('');
    // Turned about the middle of the 116 square. The farthest corner of the paper then reaches
    // about 57.5 sideways from the centre, just inside the 58 there is; a wider ticket or a
    // steeper angle would be cut.
    return group(paper, 'rotate(-12 58 58)');
  });

export const charity = pictures('FCharityCenter', {
  FCharityCenter_Medal1_png: iconPicture('1st-place-medal', 48),
  FCharityCenter_Medal2_png: iconPicture('2nd-place-medal', 48),
  FCharityCenter_Medal3_png: iconPicture('3rd-place-medal', 48),
  FCharityCenter_Lucky_png: iconPicture('four-leaf-clover', 64),
  FCharityCenter_Clock_png: iconPicture('alarm-clock', 34),
  FCharityCenter_Ticket1_png: ticket(green, 1),
  FCharityCenter_Ticket2_png: ticket(blue, 2),
  FCharityCenter_Ticket3_png: ticket(violet, 3),
  Vote_png: iconPicture('ballot-box-with-ballot', 64),
  Impeach_png: iconPicture('balance-scale', 64),
});

export const charityScenes = pictures(
  'FCharityScenes',
  {
    FCharityCenter_Banner_png: scene(322, '#f2708a', '#b5325c', collection),
    FCharityCenter_Winners_png: picture(WIDTH, 250, () =>
      gathering([WIDTH, 250], 'guests', lotteryDrum, ['#b06af0', '#4a2790']),
    ),
    FCharityCenter_TicketBgLittle_png: ticketGround(green, 'four-leaf-clover'),
    FCharityCenter_TicketBgBig_png: ticketGround(blue, 'money-bag'),
    FCharityCenter_TicketBgSuper_png: ticketGround(violet, 'slot-machine'),
  },
  { scale: 1.5, soft: true },
);
