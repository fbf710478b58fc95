import { palette, shade } from '../paint/colour.ts';
import { icon } from '../paint/icon.ts';
import { circle, clipped, ellipse, gradient, group, polygon, rect, starPoints, type Svg } from '../paint/svg.ts';
import { iconPicture } from '../paint/widgets.ts';
import { picture, pictures } from '../recipe.ts';

const { blue, green, red, violet, yellow } = palette;
const WIDTH = 658;

const scene = (height: number, from: string, to: string, draw: () => Svg) =>
  picture(WIDTH, height, () => {
    const ground = gradient([
      [0, from],
      [1, to],
    ]);
    return (
      ground.define + clipped(rect(0, 0, WIDTH, height, '#fff', 18), rect(0, 0, WIDTH, height, ground.fill) + draw())
    );
  });

/** A collecting box, and those whom it helps. */
const collection = (): Svg =>
  circle(160, 150, 128, '#ffffff', { opacity: 0.55 }) +
  ellipse(160, 262, 420, 52, '#f7b9c4') +
  icon('girl', 14, 136, 88) +
  icon('old-woman', 218, 136, 88) +
  icon('dollar-banknote', 124, 30, 72) +
  rect(98, 108, 124, 112, red, 10) +
  rect(196, 108, 26, 112, shade(red, 0.88), 10) +
  rect(88, 92, 144, 26, shade(red, 1.15), 8) +
  rect(124, 98, 72, 8, shade(red, 0.55), 4) +
  icon('white-heart', 122, 132, 68) +
  icon('sparkling-heart', 36, 44, 50) +
  icon('two-hearts', 232, 30, 56) +
  group(icon('red-heart', 560, -20, 130), undefined, { opacity: 0.12 });

/** A large ticket: its stub bears the picture, and the rest is left to the prizes. */
const ticketGround = (colour: string, sight: string) =>
  scene(300, shade(colour, 1.12), shade(colour, 0.82), () => {
    const holes = Array.from({ length: 13 }, (_, n) => circle(238, 30 + n * 20, 3.5, palette.field));
    return (
      polygon(starPoints(118, 150, 150, 86, 14), '#ffffff', { opacity: 0.2 }) +
      icon(sight, 34, 58, 168) +
      icon('coin', 16, 214, 56) +
      icon('coin', 164, 224, 44) +
      icon('sparkles', 158, 22, 56) +
      holes.join('') +
      circle(238, 0, 16, palette.field) +
      circle(238, 300, 16, palette.field)
    );
  });

const ticket = (colour: string, stars: number) =>
  picture(116, 116, () => {
    const row = Array.from({ length: stars }, (_, n) => 69 + (n - (stars - 1) / 2) * 23);
    const paper =
      rect(6, 32, 104, 58, shade(colour, 0.75), 9) +
      rect(6, 28, 104, 58, colour, 9) +
      [36, 47, 58, 69].map((y) => rect(27, y, 3, 7, '#ffffff', 1)).join('') +
      row.map((x) => polygon(starPoints(x, 58, 19 - stars * 2.4, 9 - stars * 1.1), yellow)).join('');
    return group(paper, 'rotate(-12 58 58)');
  });

export const charity = pictures('FCharityCenter', {
  FCharityCenter_Banner_png: scene(240, '#fff1ee', '#ffd9df', collection),
  FCharityCenter_Heart_png: iconPicture('heart-with-ribbon', 116),
  FCharityCenter_Lucky_png: iconPicture('four-leaf-clover', 64),
  FCharityCenter_Clock_png: iconPicture('alarm-clock', 34),
  FCharityCenter_Ticket1_png: ticket(green, 1),
  FCharityCenter_Ticket2_png: ticket(blue, 2),
  FCharityCenter_Ticket3_png: ticket(violet, 3),
  FCharityCenter_TicketBgLittle_png: ticketGround(green, 'four-leaf-clover'),
  FCharityCenter_TicketBgBig_png: ticketGround(blue, 'money-bag'),
  FCharityCenter_TicketBgSuper_png: ticketGround(violet, 'slot-machine'),
  Vote_png: iconPicture('ballot-box-with-ballot', 64),
  Impeach_png: iconPicture('balance-scale', 64),
});
