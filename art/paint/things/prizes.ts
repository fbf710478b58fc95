/*
 * Draws rewards, gifts, keys and the like as SVG text and files them in a table by name. Where one
 * form is wanted in several colours, a factory such as gift, lock or megaphone takes the colours
 * and returns the drawing function. Voucher instead takes the paints at once and returns markup,
 * so that its callers can turn and stack the result. The lock with a key is put together from two
 * finished drawings. The factories are called while the module loads, so they must stand above the
 * table.
 */
import { shade } from '../colour.ts';
import { at, circle, ellipse, group, path, polygon, rect, starPoints, stroke, type Svg } from '../svg.ts';
import { soft, thick, type Paints, type Toy } from './toys.ts';

const briefcase: Toy = ({ across, down }) => {
  const body = (fill: string): Svg => rect(1.4, 8.4, 27, 18.8, fill, 3.2);
  // The lid path retraces the body's left, right, top and corner radius, so it has to change with
  // the body. It ends at y 16.8 and covers the start of the dark line, of which 1.8 stays visible
  // as the gap below the lid. The handle is written first, so its feet vanish behind the case.
  return (
    path('M10.4 9V7.6A3.4 3.4 0 0 1 13.8 4.2H16.4A3.4 3.4 0 0 1 19.8 7.6V9', 'none', soft('#6b3216', 3.4)) +
    thick(body, across('#e08a48', '#b85a26', '#96431a'), '#6b2c10', 2.2, 2.6) +
    rect(1.4, 16.4, 27, 2.2, '#7d3814') +
    path('M1.4 11.6A3.2 3.2 0 0 1 4.6 8.4H25.2A3.2 3.2 0 0 1 28.4 11.6V16.8H1.4Z', down('#f0a05e', '#cf6f32')) +
    thick((fill) => rect(11.4, 13.4, 7, 7, fill, 1.8), across('#fff6b0', '#ffcb30'), '#b86a08', 0.6, 1.2) +
    rect(14, 15.2, 1.9, 3.4, '#a85c06', 0.9) +
    path(
      'M1.4 22.4V24A3.2 3.2 0 0 0 4.6 27.2H6.4ZM28.4 22.4V24A3.2 3.2 0 0 1 25.2 27.2H23.4Z',
      '#ffc62e',
      soft('#ffc62e', 1),
    )
  );
};

const key: Toy = ({ across }) => {
  // The second part of the path is the hole in the bow, a true opening through which the
  // background shows. With evenodd it stays open whichever way round it is drawn. It needs two
  // half arcs, because an SVG arc that ends where it starts draws nothing.
  const whole = (fill: string): Svg =>
    path(
      'M16 0.6A7.6 7.6 0 0 1 18.2 15.4V20.2H22.4V23.4H18.2V26H21.4V29.4H18.2V30A2.2 2.2 0 0 1 13.8 30V15.4A7.6 7.6 0 0 1 16 0.6ZM16 4.6A3.6 3.6 0 1 0 16 11.8A3.6 3.6 0 1 0 16 4.6Z',
      fill,
      { 'fill-rule': 'evenodd', ...soft(fill, 0.8) },
    );
  // The turn about (16, 16) happens first and the small shift after it. The highlight is inside
  // the group and turns with the key.
  return group(
    thick(whole, across('#fff2a0', '#ffc92e', '#ff9f0c'), '#b35a00', 1.5, 0.9) +
      path('M10.4 8A5.8 5.8 0 0 1 13.4 3.2', 'none', soft('#ffffff', 1.4)),
    'translate(0.2 -0.4) rotate(40 16 16)',
  );
};

const graduationCap: Toy = ({ across, down }) => {
  const board = (fill: string): Svg => path('M16 4L29.6 10.8L16 17.6L2.4 10.8Z', fill, soft(fill, 2));
  // The board covers the upper edge of the cap: at x 7 the cap starts at y 13, and the board's
  // lower edge is there at about 13.1. The cord runs from the middle of the board to x 26.4, where
  // the tassel, 5 wide from 23.9, is centred and hides its end.
  return (
    path('M7 13V22.6Q16 30 25 22.6V13Z', across('#4d59b8', '#2c3688', '#1f2768'), soft('#252e78', 1.4)) +
    thick(board, across('#8c96e6', '#5460c4', '#3d48a4'), '#1f2668', 0, 2.2) +
    stroke(
      [
        [16, 10.6],
        [26.4, 14.4],
        [26.4, 20.4],
      ],
      '#ffc62e',
      2.2,
    ) +
    rect(23.9, 19.6, 5, 9, down('#ffe27a', '#f08c0a'), 2)
  );
};

/**
 * The list for the cone needs at least two colours, as the second also colours its outline; the
 * type does not enforce this. The other pair is given as inside and deep but goes into across as
 * deep first.
 */
const megaphone =
  (cone: readonly string[], [inside, deep]: readonly [string, string]): Toy =>
  ({ across, down }) =>
    group(
      thick((fill) => rect(8.6, 18.4, 5.4, 9.4, fill, 2.2), '#ffc52e', '#b96a06', 0.8, 1) +
        rect(1.6, 10.6, 9, 10.4, down('#ffe27a', '#ee8e10'), 3.4) +
        path('M8 10.8L23.4 3.4V28.2L8 20.8Z', down(...cone), soft(cone[1], 1)) +
        ellipse(24.6, 15.8, 5.4, 13, across('#ffffff', '#ffe3da', '#eaa596')) +
        ellipse(25, 15.8, 3.2, 9.8, across(deep, inside)) +
        ellipse(25.2, 16.4, 1.6, 3.4, '#ffd44a'),
      'rotate(-16 16 16)',
    );

const voucher = ({ across }: Paints, colours: readonly string[], [side, stub]: readonly [string, string]): Svg => {
  // The notches at the sides are half circles: they run 6 down with a radius of 3, and their sweep
  // flag of 0 bends them inwards, to x 26.6 on the right.
  const shape = (fill: string): Svg =>
    path(
      'M4 7.4H27A2.6 2.6 0 0 1 29.6 10V12.6A3 3 0 0 0 29.6 18.6V21.2A2.6 2.6 0 0 1 27 23.8H4A2.6 2.6 0 0 1 1.4 21.2V18.6A3 3 0 0 0 1.4 12.6V10A2.6 2.6 0 0 1 4 7.4Z',
      fill,
    );
  // The dark star is the same shape 0.4 to the right and 0.8 lower, in the colour of the ticket's
  // side. It must come before the white one to act as its shadow.
  return (
    thick(shape, across(...colours), side, 0.8, 2.6) +
    rect(22, 7.4, 1.6, 16.4, stub) +
    polygon(starPoints(12.8, 16.6, 5.4, 2.8), side, soft(side, 1.2)) +
    polygon(starPoints(12.4, 15.8, 5.4, 2.8), '#ffffff', soft('#ffffff', 1.2))
  );
};

const ticket: Toy = (paints) =>
  group(voucher(paints, ['#ffe58a', '#ffbf2a', '#ff9a14'], ['#b35a04', '#d9780a']), 'rotate(-14 16 16)');

/**
 * The second ticket lies in front. The transforms work from right to left, so the first ticket is
 * shrunk, turned and then shifted: its middle (15.5, 15.6) goes to about (13.3, 13.4) and ends
 * near (15.9, 15).
 */
const tickets: Toy = (paints) =>
  group(
    voucher(paints, ['#a6dcff', '#4ba6f5', '#2a76dc'], ['#174a98', '#1f5cb4']),
    'translate(3.6 -0.4) rotate(-34 16 16) scale(0.86)',
  ) +
  group(
    voucher(paints, ['#ffb0b8', '#ff5a74', '#e0345c'], ['#8f1440', '#b3244c']),
    'translate(1 5.6) rotate(-8 16 16) scale(0.88)',
  );

/** A box with one corner towards us, lit on its left. */
const gift =
  (colour: string): Toy =>
  ({ down }) => {
    // The whole box comes from one colour. The right wall takes 0.6 and the lid's right rim 0.82,
    // while the lid's left rim and top use factors above 1, so the light stays the same for any
    // gift.
    const [dark, deep] = [shade(colour, 0.82), shade(colour, 0.6)];
    // The stroke widens a face by 0.4 on its edges, so that the panels overlap at the seams.
    // Ribbons go without it and keep their exact width.
    const face = (points: [number, number][], fill: string): Svg => polygon(points, fill, soft(fill, 0.8));
    const ribbon = (points: [number, number][], fill: string): Svg => polygon(points, fill);
    // The loop is drawn about the origin, turned there and only then moved to its x and y 6, so
    // the turn never shifts its centre.
    const loop = (x: number, turn: number): Svg =>
      group(
        ellipse(0, 0, 5.4, 3.5, down('#fff09a', '#ffb81e')) + ellipse(0.2, 0.6, 2.6, 1.3, '#c26a04'),
        `translate(${x} 6) rotate(${turn})`,
      );
    // Walls and their ribbons come before the lid, because the lid's rim overlaps them: at the
    // front corner the walls start at y 18 and the rim ends at 19.4. The lid's own ribbons and the
    // bow follow. The front corner stays at x 17.4 in walls and lid, and a shift in one panel
    // alone would open the box.
    return (
      face(
        [
          [4, 14],
          [17.4, 18],
          [17.4, 30.4],
          [4, 26.2],
        ],
        colour,
      ) +
      face(
        [
          [17.4, 18],
          [28, 14],
          [28, 26.2],
          [17.4, 30.4],
        ],
        deep,
      ) +
      ribbon(
        [
          [8.4, 15],
          [12.8, 16.4],
          [12.8, 29.2],
          [8.4, 27.9],
        ],
        '#ffd23a',
      ) +
      ribbon(
        [
          [21.2, 16.4],
          [24.8, 15],
          [24.8, 27.8],
          [21.2, 29.2],
        ],
        '#e08c0c',
      ) +
      face(
        [
          [2.4, 11],
          [17.4, 15],
          [17.4, 19.4],
          [2.4, 15.4],
        ],
        shade(colour, 1.16),
      ) +
      face(
        [
          [17.4, 15],
          [29.6, 11],
          [29.6, 15.4],
          [17.4, 19.4],
        ],
        dark,
      ) +
      face(
        [
          [2.4, 11],
          [14.6, 7.6],
          [29.6, 11],
          [17.4, 15],
        ],
        shade(colour, 1.45),
      ) +
      ribbon(
        [
          [7.6, 12],
          [12.6, 13.3],
          [12.6, 18.5],
          [7.6, 17.1],
        ],
        '#ffe06a',
      ) +
      ribbon(
        [
          [21.4, 13.3],
          [25.4, 12],
          [25.4, 17.2],
          [21.4, 18.5],
        ],
        '#f0a012',
      ) +
      loop(10.6, 16) +
      loop(21.2, -16) +
      ellipse(16, 7.6, 2.9, 2.6, '#ffd23a')
    );
  };

const trophy: Toy = ({ across, down }) => {
  // Both handles are one path, mirrored by hand around x 16: 3.8 pairs with 28.2 and 9.6 with
  // 22.4.
  const handles = (colour: string): Svg =>
    path('M8 7.2H3.8C3.2 13 5.4 15.8 9.6 16.2M24 7.2H28.2C28.8 13 26.6 15.8 22.4 16.2', 'none', soft(colour, 3));
  // The handles and the stem are written before the cup, which hides the handles' ends and the
  // stem's top. The stem runs from 18 to 25 and so reaches under both the cup, ending at 20.8, and
  // the foot, starting at 23.6.
  return (
    at(0, 0.9, handles('#b96004')) +
    handles('#ffc42c') +
    path('M13.4 18H18.6V25H13.4Z', across('#ffd85a', '#d97f08')) +
    thick((fill) => rect(8.4, 23.6, 15.2, 5.4, fill, 2), down('#5f7bf0', '#3a4fc8'), '#222f8a', 0, 1.8) +
    path(
      'M7.2 4H24.8V11.4C24.8 17.8 21 20.8 16 20.8S7.2 17.8 7.2 11.4Z',
      across('#fff5ae', '#ffcb34', '#f08c08'),
      soft('#f8b020', 0.6),
    ) +
    ellipse(16, 4.4, 9.4, 2.8, '#fff3a8') +
    ellipse(16, 4.7, 7.2, 1.6, '#b96004') +
    polygon(starPoints(16.4, 13.4, 4.2, 2.1), '#c66c04', soft('#c66c04', 1)) +
    polygon(starPoints(16, 12.8, 4.2, 2.1), '#ffffff', soft('#ffffff', 1))
  );
};

const crown: Toy = ({ across, down }) => {
  const gold = across('#fff3a0', '#ffc92e', '#f08c08');
  // The band follows the body and covers its lower edge at y 24, which is why the three stones of
  // the band come after it. The upper stones sit on the tips, a little above the corners of the
  // path.
  return (
    path('M4.4 24L2.6 10L10 14.6L16 5.4L22 14.6L29.4 10L27.6 24Z', gold, soft('#ffb824', 1.6)) +
    path('M6 24L10.2 15.4L16 9L16 24Z', '#ffffff', { 'fill-opacity': 0.28 }) +
    circle(2.9, 8.8, 2.3, '#ff5a6c') +
    circle(16, 4, 2.7, '#ff5a6c') +
    circle(29.1, 8.8, 2.3, '#ff5a6c') +
    thick((fill) => rect(3, 21.4, 26, 6, fill, 2.6), down('#ffe77e', '#ffb41e'), '#b35a00', 0, 1.8) +
    circle(16, 24.4, 2.3, '#3fa4ff') +
    circle(8.6, 24.4, 1.7, '#ff5a6c') +
    circle(23.4, 24.4, 1.7, '#ff5a6c')
  );
};

const starToy: Toy = ({ across }) => {
  const points = starPoints(15.6, 16.2, 12.8, 6.9);
  const face = across('#fff39a', '#ffcf2e', '#ffae14');
  const shape = (fill: string): Svg => polygon(points, fill, soft(fill, 3.4));
  // Takes the star's corners two by two with the centre, which shades every other wedge. The
  // centre (15.6, 16.2) is repeated from the points above, so both must move together.
  const shades = [0, 1, 2, 3, 4].map((n) =>
    polygon([points[2 * n], points[2 * n + 1], [15.6, 16.2]], '#f08a06', { 'fill-opacity': 0.42 }),
  );
  return thick(shape, face, '#b35a00', 0.9, 1.6) + shades.join('');
};

const heart: Toy = ({ across }) => {
  const shape = (fill: string): Svg =>
    path(
      'M15.6 28C6 20.6 2.4 16 2.4 10.8A6.9 6.9 0 0 1 15.6 7.6A6.9 6.9 0 0 1 28.8 10.8C28.8 16 25.2 20.6 15.6 28Z',
      fill,
      soft(fill, 1.6),
    );
  // The highlight turns about its own centre, so its position is written twice and has to agree.
  return (
    thick(shape, across('#ff9aa4', '#ff4560', '#e01f4a'), '#9c0f38', 0.9, 1.8) +
    ellipse(8.4, 9.6, 3.2, 1.9, '#ffffff', { transform: 'rotate(-38 8.4 9.6)', 'fill-opacity': 0.9 })
  );
};

const lock =
  (face: readonly string[], [side, hole]: readonly [string, string]): Toy =>
  ({ across }) => {
    const body = (fill: string): Svg => rect(3.6, 13.4, 23.4, 15.4, fill, 4.4);
    // The shackle's legs run down to y 15, but the body starts at 13.4 and is painted over them,
    // so they seem to go in. The keyhole is a disc and a wedge in one colour that merge into a
    // single shape.
    return (
      path('M9 15V10.2A6.3 6.3 0 0 1 21.6 10.2V15', 'none', soft('#4f6b92', 4.6)) +
      path('M8.6 14V9.8A6.6 6.6 0 0 1 17 3.9', 'none', soft('#dfeefc', 2)) +
      thick(body, across(...face), side, 1.6, 1.8) +
      circle(15.3, 19.6, 2.9, hole) +
      path('M14.2 20H16.4L17 25.4H13.6Z', hole) +
      path('M7 17.2H9.6', 'none', soft('#ffffff', 1.6))
    );
  };

/**
 * Kept under its own name because the table uses it directly and lockAndKey draws it again at a
 * smaller size.
 */
const locked = lock(['#fff0a0', '#ffc62e', '#ff9c10'], ['#b35a00', '#7d3a06']);

/**
 * The key comes second and so lies over the lock. Both get the same paints.
 */
const lockAndKey: Toy = (paints) => at(0, 0, locked(paints), 0.86) + at(13, 12.4, key(paints), 0.6);

const gem: Toy = () => {
  // The facets share these named corners, so moving one moves the facets that meet there and no
  // gap can open. The points c, d, e and f lie on y 12.6, the line that parts the crown from the
  // lower half.
  const [a, b, c, d]: [number, number][] = [
    [8.4, 4.6],
    [23.6, 4.6],
    [30, 12.6],
    [2, 12.6],
  ];
  const [e, f, tip]: [number, number][] = [
    [10.6, 12.6],
    [21.4, 12.6],
    [16, 28.8],
  ];
  // The outline goes first, and its wide stroke stays visible around the facets as a rounded rim.
  // The six facets then fill it completely, and the white glint comes last.
  return (
    polygon([a, b, c, tip, d], '#1a78e0', soft('#1a78e0', 1.6)) +
    polygon([a, b, f, e], '#8fe4ff') +
    polygon([a, d, e], '#d8f8ff') +
    polygon([b, c, f], '#39a6f8') +
    polygon([d, e, tip], '#4cc0ff') +
    polygon([e, f, tip], '#1f95f5') +
    polygon([f, c, tip], '#0f57c0') +
    polygon(
      [
        [10, 6.2],
        [15, 6.2],
        [12.6, 11.2],
      ],
      '#ffffff',
    )
  );
};

export const prizes: Record<string, Toy> = {
  briefcase,
  key,
  'graduation-cap': graduationCap,
  megaphone: megaphone(['#ff8f7e', '#ee3f52', '#b81d42'], ['#c92c4a', '#7d1230']),
  loudspeaker: megaphone(['#8fd0ff', '#3094f5', '#1c5fc4'], ['#2a76d8', '#123f8c']),
  ticket,
  'admission-tickets': tickets,
  'wrapped-gift': gift('#f2304a'),
  'blue-gift': gift('#2f8df0'),
  'green-gift': gift('#25b06a'),
  'violet-gift': gift('#8f5cec'),
  'orange-gift': gift('#ff7a1e'),
  'bronze-gift': gift('#b8683a'),
  'silver-gift': gift('#a4bad2'),
  trophy,
  crown,
  star: starToy,
  'red-heart': heart,
  locked,
  'blue-lock': lock(['#8fd0ff', '#3094f5', '#1a66d8'], ['#123f8c', '#ffffff']),
  'locked-with-key': lockAndKey,
  'gem-stone': gem,
};
