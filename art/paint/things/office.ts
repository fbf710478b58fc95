/*
 * Draws things of desk, shop and honour as SVG text and files them in a table by name. Small local
 * helpers draw one part, such as a column, a book or a bag, and the drawing repeats it with other
 * places and colours. Depth comes from layers: a dark copy or side goes down first, the lit face
 * follows, and details come last. Since the text is simply joined, moving a term changes what
 * covers what. Shapes passed to thick are functions of a fill, so that one outline can serve with
 * more than one colour.
 */
import {
  at,
  circle,
  ellipse,
  group,
  path,
  polygon,
  rect,
  starPoints,
  stroke,
  times,
  type Point,
  type Svg,
} from '../svg.ts';
import { soft, thick, type Toy } from './toys.ts';

const carton: Toy = () => {
  // The stroke in the face's own colour rounds the corners and closes the seams between
  // neighbouring faces. The tape is drawn with plain polygons, so it keeps its exact edges. Its
  // two parts meet on the box's edge from (16, 16.6) to (29, 11), for example at (20.6, 14.6),
  // which makes it look folded over.
  const face = (points: Point[], fill: string): Svg => polygon(points, fill, soft(fill, 1));
  return (
    face(
      [
        [3, 11],
        [16, 16.6],
        [16, 29.8],
        [3, 23.8],
      ],
      '#e39d52',
    ) +
    face(
      [
        [16, 16.6],
        [29, 11],
        [29, 23.8],
        [16, 29.8],
      ],
      '#a8622a',
    ) +
    face(
      [
        [3, 11],
        [16, 5],
        [29, 11],
        [16, 16.6],
      ],
      '#ffcf8c',
    ) +
    polygon(
      [
        [7.6, 8.9],
        [11.8, 7],
        [24.8, 12.8],
        [20.6, 14.6],
      ],
      '#ff6a5c',
    ) +
    polygon(
      [
        [20.6, 14.6],
        [24.8, 12.8],
        [24.8, 18.4],
        [20.6, 20.2],
      ],
      '#c93446',
    ) +
    path('M9.4 25.2V19.2M6.6 20.6L9.4 17.4L12.2 22.8', 'none', soft('#8a4c1c', 1.9))
  );
};

/**
 * The clip comes after the paper and reaches down to y 7.6, just past the paper's top at 7.4, so
 * no strip of board shows between them.
 */
const clipboard: Toy = ({ across, down }) =>
  group(
    thick((fill) => rect(3.6, 4, 23.6, 25, fill, 3.6), across('#ffb45e', '#ea7f2c'), '#97430e', 1.4, 1.6) +
      rect(6.8, 7.4, 17.2, 18.8, '#ffffff', 1.8) +
      thick((fill) => rect(9.6, 1.6, 11.6, 6, fill, 2.4), down('#9cc6f6', '#4b83d6'), '#264c94', 0.4, 1.2) +
      path('M9.4 14.4L11 16.2L14 12.4M9.4 21L11 22.8L14 19', 'none', soft('#1fae5c', 2.1)) +
      path('M17.4 14.6H21M17.4 21.2H21', 'none', soft('#8ba4c6', 2.3)),
    'rotate(-5 16 16)',
  );

const books: Toy = ({ down }) => {
  // The deep block is 9 high, but the light cover stops at y + 8, which leaves a dark lower edge
  // of 1. The cover is open on the right between y + 2.4 and y + 6.2, where the pages show; they
  // run a little under it so no gap appears. For x 2 and width 28 the pages end at 29.4, the cover
  // at 28.6 and the block at 30. The width must be above 7.4, or the cover's outline folds back on
  // itself.
  const book = (x: number, y: number, width: number, light: string, deep: string): Svg =>
    rect(x, y, width, 9, deep, 2.6) +
    rect(x + 5, y + 1.8, width - 5.6, 5, down('#ffffff', '#ffe7bd'), 1) +
    path(
      `M${x + 2.6} ${y}H${x + width - 1.4}V${y + 2.4}H${x + 6}V${y + 6.2}H${x + width - 1.4}V${y + 8}H${x + 2.6}Q${x} ${y + 8} ${x} ${y + 4}Q${x} ${y} ${x + 2.6} ${y}Z`,
      light,
    );
  // The lower two books lie 9.2 apart, which is their height of 9 and a gap of 0.2. Only the top
  // one is tilted, about a point near its own middle.
  return (
    book(2, 21.4, 28, '#3f9cf5', '#1d5cb8') +
    book(4.4, 12.2, 25, '#ff5d68', '#b0213f') +
    group(book(3.4, 3.2, 23.4, '#ffc42c', '#cc7408'), 'rotate(-3 16 8)')
  );
};

/**
 * The glass is painted after the socket and hides its top, from y 21 to 23. The highlight turns
 * about its own centre, so 10.4 and 7.6 have to change in both places.
 */
const lightBulb: Toy = ({ across, down }) =>
  rect(10.8, 21, 10.4, 9.4, down('#b9d0ee', '#54759f'), 3) +
  path('M11.2 25.6H20.8', 'none', soft('#3d5a86', 1.7)) +
  path(
    'M16 1.4A10.8 10.8 0 0 1 22.4 20.8Q21.4 21.8 21.2 23H10.8Q10.6 21.8 9.6 20.8A10.8 10.8 0 0 1 16 1.4Z',
    across('#fffcd0', '#ffdf42', '#ffac12'),
  ) +
  path('M12.4 14L14.6 17.2L16 13.4L17.4 17.2L19.6 14M16 18.4V22', 'none', soft('#e27a04', 1.8)) +
  ellipse(10.4, 7.6, 3.2, 1.8, '#ffffff', { transform: 'rotate(-46 10.4 7.6)' });

/**
 * The height is worked out from the top, so the columns stand on y 28.6 whatever their size: a top
 * of 16.6 gives 12, a top of 3 gives 25.6. A smaller top means a taller column, and it must stay
 * below 28.6 because SVG allows no negative height.
 */
const column = (x: number, top: number, face: string, side: string): Svg =>
  thick((fill) => rect(x, top, 6.6, 28.6 - top, fill, 1.8), face, side, 1.4, 1);

const barChart: Toy = ({ down }) =>
  column(2.4, 16.6, down('#6fd0ff', '#2a94ee'), '#1456a8') +
  column(11.4, 9.8, down('#ffe37a', '#ffae1a'), '#b35f04') +
  column(20.4, 3, down('#ff8b80', '#ee3f55'), '#9c1638');

const risingChart: Toy = ({ down }) => {
  // The shaft ends at (24, 6), inside the head, so the two join without a gap. The function is
  // called twice, first for the dark shadow and then for the bright arrow.
  const arrow = (colour: string): Svg =>
    path('M3.2 15.6L10.6 9.6L15.6 13L24 6', 'none', soft(colour, 3.8)) +
    path('M19.6 2.6L29 2.2L27.4 11.4Z', colour, soft(colour, 1.4));
  const bar = down('#86d8ff', '#2a8cf0');
  // The tops leave room for the arrow with its shadow. Over the third column the head's lowest
  // corner is at 11.4; half its stroke and the shadow's 1.4 bring it to 13.5, just above the top
  // at 14.
  return (
    column(2, 22, bar, '#1550a4') +
    column(11.2, 19, bar, '#1550a4') +
    column(20.4, 14, bar, '#1550a4') +
    at(0.5, 1.4, arrow('#b0480a')) +
    arrow('#ffb81e')
  );
};

const fallingChart: Toy = ({ down }) => {
  // These heights are those of the rising arrow taken from about 20, so 13 becomes 7 and 6 becomes
  // 14. Turning the finished rising arrow over instead would also throw its shadow upwards.
  const arrow = (colour: string): Svg =>
    path('M3.2 4.6L10.6 10.4L15.6 7L24 14', 'none', soft(colour, 3.8)) +
    path('M19.6 17.6L29 18L27.4 8.8Z', colour, soft(colour, 1.4));
  const bar = down('#b9cdea', '#7f9cc8');
  return (
    column(2, 14, bar, '#42598a') +
    column(11.2, 19, bar, '#42598a') +
    column(20.4, 22, bar, '#42598a') +
    at(0.5, 1.4, arrow('#8f1436')) +
    arrow('#ff4a5e')
  );
};

/**
 * The strip on the right is painted first and ends at x 30, while the front sheet ends at 26, so
 * only its outer part peeps out as a page behind.
 */
const newspaper: Toy = ({ down }) =>
  group(
    rect(22, 9, 8, 19.6, '#7f9cc4', 2.4) +
      thick((fill) => rect(2, 4, 24, 23.6, fill, 2.4), down('#ffffff', '#e6effa'), '#6d8bb6', 0.6, 1.8) +
      rect(5, 7, 18, 4.8, '#2f5fb4', 1) +
      rect(5, 14.6, 8.4, 9.6, down('#ffc24a', '#f2832a'), 1) +
      path('M16.8 16H21.8M16.8 19.6H21.8M16.8 23.2H21.8', 'none', soft('#8aa2c6', 1.9)),
    'rotate(-6 16 16)',
  );

/**
 * The flap is laid twice, brown and then cream with its point 1.4 higher, so a brown edge remains
 * below it. The seal has to follow, since it covers the flap's point.
 */
const envelope: Toy = ({ down }) =>
  group(
    thick((fill) => rect(1.8, 6.6, 27.4, 18.6, fill, 3.2), down('#fff7e4', '#ffe0a8'), '#b37a36', 0.8, 2) +
      path('M3 24.2L13 15.4H18L28 24.2', 'none', soft('#e0ae6c', 1.6)) +
      path('M2.4 8.4Q3 6.6 5 6.6H26Q28 6.6 28.6 8.4L17.6 18Q15.5 19.6 13.4 18Z', '#d29a54') +
      path('M2.4 7.8Q3 6.6 5 6.6H26Q28 6.6 28.6 7.8L17.6 16.6Q15.5 18.2 13.4 16.6Z', '#fffdf4') +
      circle(15.8, 17, 4.4, '#a81738') +
      circle(15.5, 16.4, 4.2, '#ff4d62') +
      polygon(starPoints(15.5, 16.6, 2.4, 1.2), '#ffffff', soft('#ffffff', 0.5)),
    'rotate(-6 16 16)',
  );

/**
 * The dark stripe has the card's own x and width and so runs from edge to edge. It starts at y 10,
 * just below the corner curve that ends at 9.8, and its square ends therefore stay within the
 * outline.
 */
const creditCard: Toy = ({ across, down }) =>
  group(
    thick((fill) => rect(1.4, 6.4, 27.8, 18, fill, 3.4), across('#8fb0ff', '#5a74f2', '#3e4fd6'), '#232c8e', 0.9, 2.4) +
      rect(1.4, 10, 27.8, 4.2, '#1f2872') +
      thick((fill) => rect(5, 17, 6.6, 4.6, fill, 1.3), down('#fff0a0', '#ffbd24'), '#b96a06', 0.3, 0.7) +
      polygon(starPoints(23.8, 19.4, 3, 1.5), '#ffffff', soft('#ffffff', 0.9)),
    'rotate(-12 16 16)',
  );

const tag: Toy = ({ across }) => {
  const shape = (fill: string): Svg => path('M1.6 15.6L9 8.6H30V22.6H9Z', fill, soft(fill, 3));
  // SVG applies the transforms from right to left: turn about (16, 16), then shrink towards the
  // origin, then shift. The point (16, 16) stays put in the turn, goes to (14.72, 14.72) and ends
  // at (13.82, 16.92). Another order would put the tag elsewhere. The hole is a white disc on a
  // dark one, not an opening.
  return group(
    thick(shape, across('#ff9a86', '#ff5260', '#dd2a4e'), '#94143a', 0.2, 2.4) +
      circle(8.6, 15.6, 2.5, '#8c1236') +
      circle(8.8, 15.9, 1.7, '#ffffff') +
      path('M17.6 19.6L23.8 11.6', 'none', soft('#ffffff', 2.2)) +
      circle(17.2, 12.4, 2.1, '#ffffff') +
      circle(24.2, 18.8, 2.1, '#ffffff'),
    'translate(-0.9 2.2) scale(0.92) rotate(-36 16 16)',
  );
};

const calendar: Toy = ({ down }) => {
  // Upper left corners of the plain days, 6.8 apart across and 6.4 down. The sixth place, (19.8,
  // 20.8), is left out because the larger orange day sits there.
  const days: Point[] = [
    [6.2, 14.4],
    [13, 14.4],
    [19.8, 14.4],
    [6.2, 20.8],
    [13, 20.8],
  ];
  // The red head traces the top of the page by hand, with left 2, right 28.6, top 4.6 and radius
  // 4. If the page's rectangle changes, this path has to follow.
  return (
    thick((fill) => rect(2, 4.6, 26.6, 23.6, fill, 4), '#ffffff', '#7c99c4', 1, 2) +
    path('M2 12V8.6A4 4 0 0 1 6 4.6H24.6A4 4 0 0 1 28.6 8.6V12Z', down('#ff7f78', '#ea3a54')) +
    days.map(([x, y]) => rect(x, y, 4.6, 4.4, '#a6c0e4', 1.2)).join('') +
    rect(19.2, 20.2, 6, 5.8, '#ffb61c', 1.6) +
    path('M9.4 2.6V7.4M21.2 2.6V7.4', 'none', soft('#40558a', 2.8))
  );
};

const hourglass: Toy = ({ across, down }) => {
  const cap = (y: number): Svg =>
    thick((fill) => rect(4, y, 23.2, 4.4, fill, 2.1), down('#ffe27a', '#ffab16'), '#a85404', 0.6, 1);
  // The sand lies on the glass in three parts: the rest above, the falling thread and the heap
  // below. The caps come last, because they hide the flat ends of the glass at y 5 and 27 and the
  // foot of the heap.
  return (
    path(
      'M7.4 5H24.2C24.6 11.4 19.4 13.4 18.6 16C19.4 18.6 24.6 20.6 24.2 27H7.4C7 20.6 12.2 18.6 13 16C12.2 13.4 7 11.4 7.4 5Z',
      across('#dff7ff', '#7fcdf8', '#3f96e0'),
    ) +
    path('M9.6 9H22C21 12 17.4 13.2 15.8 16C14.2 13.2 10.6 12 9.6 9Z', '#ff8a1c') +
    path('M15.8 15V22', 'none', soft('#ff8a1c', 1.6)) +
    path('M9.2 26.6C9.6 22.6 13.6 21 15.8 20.4C18 21 22 22.6 22.4 26.6Z', '#ff8a1c') +
    path('M10 8.6C10.4 10.6 11.4 11.6 12.4 12.6', 'none', soft('#ffffff', 1.5)) +
    cap(1.8) +
    cap(24.8)
  );
};

const shield: Toy = ({ across }) => {
  const outline = (fill: string): Svg =>
    path('M15.6 2.4L27.4 6.2V14.6C27.4 22 21.6 26.6 15.6 29.2C9.6 26.6 3.8 22 3.8 14.6V6.2Z', fill, soft(fill, 2.2));
  const half = (fill: string): Svg => path('M15.6 6L23.8 8.6V14.8C23.8 20 20 23.2 15.6 25.4Z', fill, soft(fill, 0.6));
  // The mirror sends x to 31.2 - x, where 31.2 is twice the shield's middle line of 15.6. So 23.8
  // lands on 7.4 and the halves meet in the middle. Moving the shield sideways means changing 31.2
  // as well.
  return (
    thick(outline, across('#fff2a0', '#ffc62e', '#f6900c'), '#a85404', 0.8, 1) +
    half('#1c62d6') +
    group(half('#4fb4ff'), 'translate(31.2 0) scale(-1 1)') +
    polygon(starPoints(15.6, 15, 5, 2.6), '#ffffff', soft('#ffffff', 1.2))
  );
};

/**
 * The two ribbons cross, and the right one lies on top because it comes second. Their lower ends
 * at y 16.6 vanish under the disc, which begins at 10.8.
 */
const medal =
  (left: string, right: string): Toy =>
  ({ across }) =>
    polygon(
      [
        [5, 1.8],
        [13, 1.8],
        [19.6, 14],
        [12.6, 16.6],
      ],
      left,
      soft(left, 1),
    ) +
    polygon(
      [
        [27, 1.8],
        [19, 1.8],
        [12.4, 14],
        [19.4, 16.6],
      ],
      right,
      soft(right, 1),
    ) +
    thick((fill) => circle(15.8, 20.2, 9.4, fill), across('#fff6b4', '#ffcb30', '#f6940c'), '#a85404', 0.6, 1.4) +
    circle(15.8, 20.2, 6.9, '#f09412') +
    polygon(starPoints(16.2, 20.9, 5, 2.6), '#b25a02', soft('#b25a02', 1.2)) +
    polygon(starPoints(15.8, 20.2, 5, 2.6), '#fffbd8', soft('#fffbd8', 1.2));

const swords: Toy = ({ across }) => {
  const blade = across('#ffffff', '#c4dcf6', '#7ba2d4');
  // Drawn upright, the sword reaches from y -2.4 to 34.6, more than a drawing 32 high can hold.
  // The turn of 43 degrees brings the tip down to about 2.4 and the pommel's centre up to about
  // 27.9, so a much smaller turn would push the ends out.
  const sword = (turn: number): Svg =>
    group(
      path('M13.2 22V1.4L16 -2.4L18.8 1.4V22Z', blade) +
        path('M16 -0.4V22H18.8V1.4Z', '#5f86bd', { 'fill-opacity': 0.55 }) +
        rect(14.2, 24, 3.6, 8, '#c9362f', 1.6) +
        thick((fill) => rect(10.6, 21.6, 10.8, 3.2, fill, 1.6), '#ffc62e', '#b35f04', 0, 0.8) +
        circle(16, 32.4, 2.2, '#ffc62e'),
      `rotate(${turn} 16 15.6)`,
    );
  return sword(-43) + sword(43);
};

const shoppingBags: Toy = ({ across, down }) => {
  // The handle is drawn in two goes: the loop before the bag, so that it rises from behind, and
  // two short ends after it, on the front. Both use x 6 and 13.2, which must stay equal.
  const bag = (x: number, y: number, size: number, face: string, side: string): Svg =>
    at(
      x,
      y,
      path('M6 6V4.4A3.6 3.6 0 0 1 13.2 4.4V6', 'none', soft('#ffffff', 1.9)) +
        thick((fill) => path('M1.6 6H17.6L18.6 22H0.6Z', fill, soft(fill, 1.4)), face, side, 1, 1) +
        path('M6 8.6V6M13.2 8.6V6', 'none', soft('#ffffff', 1.9)),
      size,
    );
  // The star is placed apart from the bag it belongs to. The front bag's middle, 9.6, comes to 1.2
  // + 9.6 × 1.02, about 11, so the star at 10.9 has to move whenever that bag does.
  return (
    bag(12, 1.4, 0.95, across('#ffdc66', '#ffab18'), '#a85404') +
    bag(1.2, 7, 1.02, across('#ff8c86', '#ec3b56'), '#971439') +
    at(10.9, 22, polygon(starPoints(0, 0, 4, 2.1), down('#ffffff', '#ffffff'), soft('#ffffff', 1)))
  );
};

const glowingStar: Toy = ({ across }) => {
  const beams = polygon(starPoints(16, 16.4, 15.4, 10.6, 10), '#ffe98a', soft('#ffe98a', 0.8));
  const points = starPoints(16, 17, 9.4, 5);
  const face = across('#ffe96a', '#ffb81c', '#ff8f0c');
  // The facets take the corners in pairs, 0 and 1, 2 and 3, up to 8 and 9, each pair with the
  // centre (16, 17). That darkens every other wedge, and it relies on the corners coming in order
  // around the star. The centre is repeated from the call that makes the points.
  return (
    beams +
    polygon(points, '#c46204', { ...soft('#c46204', 3.4), transform: 'translate(0.5 1.1)' }) +
    polygon(points, face, soft(face, 3)) +
    times(5, (n) => polygon([points[2 * n], points[2 * n + 1], [16, 17]], '#e87904', { 'fill-opacity': 0.4 }))
  );
};

/** Two hands that hold each other, with the cuffs of two colours. */
const handshake: Toy = ({ down }) => {
  const [skin, shade] = ['#ffc795', '#d9854e'];
  const [tan, dark] = ['#e0955c', '#a55a2c'];
  // Start and end of each finger. A finger is painted in shade 4.4 wide, then in skin 3.2 wide and
  // a little up and left, which leaves a dark edge of about 0.9 on the right and 0.3 on the left.
  const fingers = [
    [9.6, 19.4, 12.2, 22.2],
    [13, 20.6, 15.4, 24],
    [16.6, 20.4, 19, 23.4],
    [20, 18.8, 22.2, 21],
  ];
  // The order makes the grip: the first arm, the other hand across it, then the first hand's
  // fingers over that hand, then its lit back. The cuffs come last and cover the ends of the arms.
  return group(
    stroke(
      [
        [7.4, 12.4],
        [13, 11.6],
        [21, 18],
      ],
      shade,
      8.6,
    ) +
      stroke(
        [
          [24.6, 12.4],
          [18, 13.2],
          [12.4, 17],
        ],
        dark,
        9.4,
      ) +
      stroke(
        [
          [24.6, 11.6],
          [18, 12.4],
          [12.6, 16],
        ],
        tan,
        8.6,
      ) +
      fingers
        .map(
          ([x, y, toX, toY]) =>
            path(`M${x} ${y}L${toX} ${toY}`, 'none', soft(shade, 4.4)) +
            path(`M${x - 0.3} ${y - 0.5}L${toX - 0.3} ${toY - 0.5}`, 'none', soft(skin, 3.2)),
        )
        .join('') +
      path('M7 11.4L14 9.6L18.4 12.4', 'none', soft(skin, 5)) +
      group(
        thick((fill) => rect(0.6, 6, 6, 13.4, fill, 2.2), down('#66b8ff', '#2372e0'), '#154a9c', 0.4, 1.2),
        'rotate(14 4 12)',
      ) +
      group(
        thick((fill) => rect(25, 6, 6, 13.4, fill, 2.2), down('#ff8a80', '#e2364f'), '#931437', 0, 1.2),
        'rotate(-14 28 12)',
      ),
    'translate(1.1 0.4) scale(0.94)',
  );
};

const scroll: Toy = ({ across, down }) => {
  const roll = (y: number): Svg =>
    thick((fill) => rect(3, y, 25, 5.2, fill, 2.6), down('#ffe9bc', '#eeb56c'), '#a35c22', 0.4, 0.9);
  // The rolls follow the sheet and hide its cut ends at y 4 and 27. The third line of writing
  // stops at 14.6, because the seal begins near 15.8.
  return (
    rect(5.6, 4, 19.8, 23, across('#fff8e6', '#ffe4b4', '#f2c684')) +
    path('M9.4 11H21.6M9.4 15.4H21.6M9.4 19.8H14.6', 'none', soft('#c98a4c', 2)) +
    roll(1.8) +
    roll(24) +
    polygon(starPoints(21, 21.4, 5.2, 3.8, 9), '#c0203e', soft('#c0203e', 1)) +
    circle(21, 21.2, 2.6, '#ff6a78')
  );
};

/**
 * Built from back to front: back cover, pages, front cover. The short page lines start under the
 * front cover, which ends at x 26, so only their tips show.
 */
const ledger: Toy = ({ across }) =>
  rect(6, 3.6, 22.6, 25.6, '#0d5a50', 3) +
  rect(7, 4, 20.4, 23.4, '#fff3d6', 2) +
  path('M24 26H26.6M24 23H26.6', 'none', soft('#dcb880', 1)) +
  rect(3.4, 2.2, 22.6, 24.4, across('#5fdcc0', '#1fae92', '#0f8a76'), 3) +
  rect(3.4, 2.2, 5, 24.4, '#0f7a6a', 2.4) +
  circle(17.4, 14.8, 5.6, '#0b6054') +
  circle(17, 14.2, 5.6, '#ffc62e') +
  polygon(starPoints(17, 14.4, 3, 1.6), '#fffbd8', soft('#fffbd8', 0.8));

/**
 * Some names share one drawing: three calendars use the same function, and so do both hourglasses.
 */
export const office: Record<string, Toy> = {
  package: carton,
  clipboard,
  books,
  'light-bulb': lightBulb,
  'bar-chart': barChart,
  'chart-increasing': risingChart,
  'chart-decreasing': fallingChart,
  newspaper,
  scroll,
  ledger,
  envelope,
  'credit-card': creditCard,
  label: tag,
  calendar,
  'tear-off-calendar': calendar,
  'spiral-calendar': calendar,
  'hourglass-not-done': hourglass,
  'hourglass-done': hourglass,
  shield,
  'sports-medal': medal('#ff5d68', '#c42347'),
  'military-medal': medal('#3f9cf5', '#1d5cb8'),
  'crossed-swords': swords,
  'shopping-bags': shoppingBags,
  'glowing-star': glowingStar,
  handshake,
};
