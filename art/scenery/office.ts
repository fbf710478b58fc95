/*
 * Draws two offices as strings of SVG, both with a window onto the same kind of city, and a lamp
 * to hang in a room. newOffice and frontOffice paint the wall first and then call windows, which
 * draws the view at the size of the glass, clips it and lays bars and sill over it. frontOffice
 * adds a shelf at either side. Sizes come from the caller, though some places are fixed in units
 * of the picture.
 */
import { mix, shade } from '../paint/colour.ts';
import { icon } from '../paint/icon.ts';
import { dice } from '../paint/iso.ts';
import { cloud } from '../paint/skyline.ts';
import { at, circle, clipped, ellipse, gradient, path, polygon, rect, type Svg } from '../paint/svg.ts';

const FRAME = '#f7fbfd';
const WALL = '#d3e4ee';

/** The city from an upper floor, early in the day. */
function view(width: number, height: number): Svg {
  const sky = gradient([
    [0, '#7cc4ee'],
    [0.5, '#b9e1f7'],
    [0.85, '#f4f3e6'],
  ]);
  const sun = gradient(
    [
      [0, '#fffbe8', 1],
      [0.25, '#fff3c4', 0.85],
      [1, '#fff3c4', 0],
    ],
    'radial',
  );
  const roll = dice(31);
  let houses = '';
  // From the farthest row to the nearest, each darker and lower: the tallest a house can be falls
  // from 0.62 of the height to 0.46 and 0.30, so the rows behind still show above.
  for (const [layer, colour] of ['#c3deed', '#a5cde4', '#85b7d6'].entries()) {
    for (let x = -30; x < width;) {
      const [w, h] = [54 + roll() * 62, height * (0.62 - layer * 0.16) * (0.5 + roll() * 0.5)];
      const top = height - h;
      houses += rect(x, top, w, h, colour, 6) + rect(x, top, w * 0.42, h, shade(colour, 1.12), 6);
      for (let wy = top + 18; wy < height - 20; wy += 30) {
        // A pane is 10 wide and starts more than 14 before the wall's end, so it stays on its
        // house. About half are drawn, and some 16 in 100 of those are lit.
        for (let wx = x + 11; wx < x + w - 14; wx += 20) {
          if (roll() < 0.5)
            houses += rect(wx, wy, 10, 15, roll() < 0.16 ? '#ffe9a8' : '#ffffff', 2, { 'fill-opacity': 0.5 });
        }
      }
      // The step is at least 60, which is what brings the loop to its end.
      x += w + 6 + roll() * 18;
    }
  }
  return (
    sky.define +
    sun.define +
    rect(0, 0, width, height, sky.fill) +
    circle(width * 0.18, height * 0.2, 210, sun.fill) +
    at(width * 0.72, height * 0.14, cloud(), 1.1) +
    at(width * 0.06, height * 0.36, cloud(), 0.8) +
    at(width * 0.96, height * 0.38, cloud(), 0.6) +
    houses
  );
}

/** Panes between white bars, with a sill. */
function windows(x: number, y: number, width: number, height: number, panes: number): Svg {
  // One bar fewer than panes, each 14 wide and set back by 7 to sit on the division: four panes
  // over 400 put them at 100, 200 and 300.
  const bars = Array.from({ length: panes - 1 }, (_, i) =>
    rect(x + ((i + 1) * width) / panes - 7, y, 14, height, FRAME),
  );
  // Each streak is 0.16 of the width and leans left by 0.3 on its way down. The first one runs
  // past the left edge and relies on the clip.
  const light = [0.12, 0.55].map((share) =>
    polygon(
      [
        [x + width * share, y],
        [x + width * (share + 0.16), y],
        [x + width * (share - 0.14), y + height],
        [x + width * (share - 0.3), y + height],
      ],
      '#ffffff',
      { 'fill-opacity': 0.14 },
    ),
  );
  const glass = rect(x, y, width, height, '#000000', 10);
  return (
    rect(x - 16, y - 16, width + 32, height + 32, FRAME, 18) +
    clipped(glass, at(x, y, view(width, height)) + light.join('')) +
    bars.join('') +
    rect(x - 34, y + height + 8, width + 68, 26, shade(FRAME, 0.93), 8) +
    rect(x - 34, y + height + 8, width + 68, 12, FRAME, 6)
  );
}

/** It hangs from the upper edge. */
export const lamp = (x: number, length: number, colour: string): Svg =>
  rect(x - 2, 0, 4, length, '#6a8293') +
  ellipse(x, length + 58, 92, 40, '#fff4cf', { 'fill-opacity': 0.35 }) +
  path(
    `M${x - 46} ${length + 46} C${x - 44} ${length + 6} ${x - 20} ${length - 4} ${x} ${length - 6} C${x + 20} ${length - 4} ${x + 44} ${length + 6} ${x + 46} ${length + 46} Z`,
    colour,
  ) +
  path(
    `M${x - 46} ${length + 46} C${x - 44} ${length + 6} ${x - 20} ${length - 4} ${x} ${length - 6} C${x - 14} ${length + 6} ${x - 20} ${length + 20} ${x - 20} ${length + 46} Z`,
    shade(colour, 1.2),
  ) +
  ellipse(x, length + 46, 46, 9, '#fff3c4');

/** Still empty, but what a view. */
export function newOffice(width: number, height: number): Svg {
  // The window is 40 wider than the room at either side, so the ends of its frame fall outside the
  // picture.
  return (
    rect(0, 0, width, height, WALL) +
    windows(-40, 120, width + 80, height * 0.58, 4) +
    rect(0, 0, width, 104, shade(WALL, 0.94)) +
    rect(0, 98, width, 8, shade(WALL, 0.84))
  );
}

/** The same house, lived in: shelves, pictures, and a smaller window. */
export function frontOffice(width: number, height: number): Svg {
  const paper = gradient([
    [0, '#2c8f98'],
    [0.5, '#4cb9b4'],
    [1, '#8fdccb'],
  ]);
  // Rounded up, so that the right edge is reached: a width of 620 gets 11 stripes.
  const stripes = Array.from({ length: Math.ceil(width / 60) }, (_, n) =>
    rect(n * 60, 0, 30, height * 0.62, '#ffffff', 0, { 'fill-opacity': 0.08 }),
  );
  // The shelves run from -40 to 150 and from width - 150 to width + 40, so both are cut by the
  // edges alike.
  return (
    paper.define +
    rect(0, 0, width, height, paper.fill) +
    stripes.join('') +
    rect(0, height * 0.62, width, height, shade('#e7d3bd', 0.96)) +
    rect(0, height * 0.62, width, 10, '#ffffff', 0, { 'fill-opacity': 0.7 }) +
    windows(width / 2 - 180, 330, 360, 560, 2) +
    shelf(-40, 420, 190) +
    shelf(width - 150, 420, 190)
  );
}

const binders = ['#f0647a', '#3aa0e8', '#ffc53d', '#4cc38a', '#9a7be0', '#f59a45'];

function shelf(x: number, y: number, width: number): Svg {
  const roll = dice(Math.round(x) + 400);
  const things = ['trophy', 'potted-plant', 'globe-showing-asia-australia', 'framed-picture'];
  return [0, 1, 2, 3]
    .map((row) => {
      const floor = y + row * 142 + 112;
      let content = '';
      // Here at is the x reached so far and hides the imported function.
      for (let at = x + 12; at < x + width - 24;) {
        // The icon takes 62, so it is put up only where more than 80 are left; otherwise a binder
        // follows.
        if (roll() < 0.2 && at < x + width - 80) {
          // In row 2 a roll of 0.6 gives (2 + 2) % 4 = 0, the trophy.
          content += icon(things[(row + Math.floor(roll() * 4)) % 4], at, floor - 62, 62);
          at += 70;
          continue;
        }
        const [w, h] = [17 + roll() * 9, 66 + roll() * 26];
        const colour = mix(binders[Math.floor(roll() * binders.length)], '#ffffff', 0.22);
        content +=
          rect(at, floor - h, w, h, colour, 3) +
          rect(at + 4, floor - h + 12, w - 8, 16, '#ffffff', 2, { 'fill-opacity': 0.75 });
        at += w + 2;
      }
      // The board is painted after the things, so that it covers their feet.
      return (
        rect(x - 4, floor - 122, width + 8, 128, '#4a2414', 6) +
        rect(x, floor - 118, width, 120, '#b5693a', 4) +
        rect(x + 6, floor - 112, width - 12, 112, '#7d4324', 2) +
        content +
        rect(x - 10, floor - 3, width + 20, 24, '#4a2414', 6) +
        rect(x - 6, floor, width + 12, 17, '#e0975a', 4) +
        rect(x - 6, floor, width + 12, 5, '#ffcf98', 3)
      );
    })
    .join('');
}
