/*
 * Draws people, busts and hands from flat shapes. The clerk function turns a small description of
 * hair, clothes and extras into a drawing function, and the group scenes call the finished figures
 * again at smaller scales, handing on the same paints. The figures are built while the module
 * loads, so a constant they use must stand above them. The hands do not use clerk; they layer a
 * skin colour over a darker one to get their edges. The table at the end gives the drawings their
 * public names, several of them sharing one figure.
 */
import { at, circle, ellipse, group, path, rect, times, type Svg } from '../svg.ts';
import { soft, thick, type Paints, type Toy } from './toys.ts';

interface Clerk {
  /**
   * The two colours together shade the hair, and the deep one is used again to outline the front
   * locks.
   */
  hair: readonly [light: string, deep: string];
  suit: readonly [light: string, deep: string];
  /**
   * Painted over a white shirt, so white makes the tie merge with it; that is how a figure goes
   * without one.
   */
  tie: string;
  /** Behind the head. */
  back?: (fill: string) => Svg;
  /**
   * Only path data, because clerk adds the fill and outline itself. It lies over the forehead,
   * while back lies beneath everything.
   */
  front: string;
  /** Over all: a hat, or what is worn on the chest. */
  more?: (paints: Paints) => Svg;
}

/** A head with a friendly face, and the shoulders: one knows it as small as a coin. */
const clerk =
  ({ hair, suit, tie, back, front, more }: Clerk): Toy =>
  (paints) => {
    const { across, down } = paints;
    // One fill serves both the back and the front hair, so the two layers match.
    const locks = across(...hair);
    // The brackets around each optional part matter: + binds tighter than ??, so without them a
    // figure with back hair would return that hair alone and lose the rest. The empty string keeps
    // the word "undefined" out of the markup. Extras come last and may cover the face, the hair
    // and the chest.
    return (
      (back?.(locks) ?? '') +
      path('M2.6 31C2.6 24.4 8 21.2 16 21.2S29.4 24.4 29.4 31Z', across(...suit)) +
      path('M11.2 21.4L16 28.6L20.8 21.4Z', '#ffffff', soft('#ffffff', 0.8)) +
      path('M14.6 23.6H17.4L18 31H14Z', tie) +
      path('M13 18H19V22Q16 24.6 13 22Z', '#e59a68') +
      circle(7.8, 13.6, 1.9, '#f2ae80') +
      circle(24.2, 13.6, 1.9, '#f2ae80') +
      path(
        'M7.6 10C7.6 4.6 11 2.6 16 2.6S24.4 4.6 24.4 10C24.4 17 21 20.8 16 20.8S7.6 17 7.6 10Z',
        down('#ffdcba', '#ffbb8c'),
      ) +
      path(front, locks, soft(hair[1], 0.6)) +
      ellipse(12.6, 12.8, 1.3, 1.7, '#3a2430') +
      ellipse(19.4, 12.8, 1.3, 1.7, '#3a2430') +
      path('M13.2 16.6Q16 19.2 18.8 16.6', 'none', soft('#b8433e', 1.4)) +
      circle(10.2, 15.8, 1.3, '#ff9a80') +
      circle(21.8, 15.8, 1.3, '#ff9a80') +
      (more?.(paints) ?? '')
    );
  };

const man = clerk({
  hair: ['#8a5632', '#4a2a1a'],
  suit: ['#5cacf8', '#2460bc'],
  tie: '#f0425c',
  front:
    'M7 11.4C5.6 4.6 9.6 1 16.4 1C23.4 1 26.4 5 25 11.4C23.8 9.6 23.2 8.4 22.8 7C19 8.4 12.6 8.2 10 6.6C9.6 8.6 8.4 10 7 11.4Z',
});

const woman = clerk({
  hair: ['#c4633a', '#7d3020'],
  suit: ['#ff8f9c', '#d23a62'],
  tie: '#ffffff',
  // This hair reaches y = 22.6 and beyond, but the shoulders, starting at 21.2, are painted later
  // and cover the part that overlaps them.
  back: (fill) =>
    path(
      'M16 0.8C7.6 0.8 4.8 6 5 12.4C5.2 17 4.4 20 3.8 22.6Q16 27 28.2 22.6C27.6 20 26.8 17 27 12.4C27.2 6 24.4 0.8 16 0.8Z',
      fill,
    ),
  front: 'M7 12.4C6 5 10 1 16 1S26 5 25 12.4C23 10.8 20 9 18.6 5.6C16.4 9 11 11 7 12.4Z',
});

/**
 * The man is larger and comes second, so he stands in front where the two overlap.
 */
const pair: Toy = (paints) => at(12.4, 0.6, woman(paints), 0.62) + at(0, 6.4, man(paints), 0.8);

const friends: Toy = (paints) =>
  at(0, 9.2, man(paints), 0.7) +
  at(11.6, 9.2, woman(paints), 0.64) +
  path(
    'M16 10.4C11.6 7.4 9.8 5.4 9.8 3.4A3.1 3.1 0 0 1 16 2.4A3.1 3.1 0 0 1 22.2 3.4C22.2 5.4 20.4 7.4 16 10.4Z',
    '#ff3f5a',
  );

/**
 * The three dots are spaced around x = 23, the middle of a balloon that runs from 15 to 31. Move
 * them with it.
 */
const speaker: Toy = (paints) =>
  thick(
    (fill) =>
      path(
        'M18 1.6H28A3 3 0 0 1 31 4.6V11A3 3 0 0 1 28 14H24L20 17.6V14H18A3 3 0 0 1 15 11V4.6A3 3 0 0 1 18 1.6Z',
        fill,
      ),
    '#ffc62e',
    '#b35f04',
    0.2,
    1,
  ) +
  [19, 23, 27].map((x) => circle(x, 7.8, 1.5, '#ffffff')).join('') +
  at(0, 8.6, woman(paints), 0.72);

/**
 * Two small patches of hair at the temples for figures whose hat covers the rest. They run from y
 * = 8 to 12.4, so a little shows below the brim.
 */
const SIDES = 'M7.2 12.4V8H10V10Q8.6 11 7.2 12.4ZM24.8 12.4V8H22V10Q23.4 11 24.8 12.4Z';

const builder = clerk({
  hair: ['#8a5632', '#4a2a1a'],
  suit: ['#ff9a4a', '#e0561c'],
  tie: '#ffffff',
  front: SIDES,
  // The brim is last because it hides the lower edges of the dome and the ridge. The two bright
  // strokes are straps on the suit.
  more: ({ down }) =>
    path('M6.6 24.6V31M25.4 24.6V31', 'none', soft('#ffe04a', 2.8)) +
    path('M6.8 9.4C6.8 3.6 10.6 0.8 16 0.8S25.2 3.6 25.2 9.4Z', down('#fff08a', '#ffb81e')) +
    rect(14.2, 0, 3.6, 8.6, '#ffe04a', 1.8) +
    rect(4.4, 7.8, 23.2, 3.2, down('#ffe04a', '#f09a10'), 1.6),
});

const official = clerk({
  hair: ['#e8eef6', '#8fa2bd'],
  suit: ['#44619c', '#1c2c5a'],
  tie: '#f0425c',
  front:
    'M7 12C5.8 4.8 9.8 1.2 16.4 1.2S26.2 4.8 25 12C23.6 10 23 8.4 22.6 6.6C19 8 12.8 7.8 9.6 6.2C9.2 8.6 8.2 10.4 7 12Z',
  // Since this layer follows the face, the grey shape at y = 14.8 to 18.2 covers part of the smile
  // clerk has already drawn.
  more: ({ across }) =>
    path('M6 24.4L18.4 31H11L4 27Z', '#ff4a5c') +
    circle(23.8, 27.4, 2.7, across('#fff2a0', '#ffc62e', '#f08c08')) +
    path(
      'M11.8 16.4Q14 14.8 16 16Q18 14.8 20.2 16.4Q18 18.2 16 17.2Q14 18.2 11.8 16.4Z',
      '#c3cfdf',
      soft('#c3cfdf', 0.6),
    ),
});

const detective = clerk({
  hair: ['#7a4a2c', '#3d2317'],
  suit: ['#d9a468', '#9a6230'],
  tie: '#2f7fe0',
  front: SIDES,
  // The handle starts about 5.1 from the centre of the lens, inside its radius of 5.6, so the gold
  // disc painted next hides the joint. The blue disc leaves a rim 2 wide.
  more: ({ across, down }) =>
    path('M8 8.6C8.4 2.6 10.4 0.8 13 1.2Q16 2.6 19 1.2C21.6 0.8 23.6 2.6 24 8.6Z', down('#b8794a', '#8a5228')) +
    rect(7.8, 5.8, 16.4, 2.8, '#ff4a5c') +
    ellipse(16, 9, 12.8, 2.5, '#8a5228') +
    path('M26.6 28L29 30.6', 'none', soft('#ff4f62', 3.4)) +
    circle(23, 24.4, 5.6, across('#fff2a0', '#ffc62e', '#f08c08')) +
    circle(23, 24.4, 3.6, '#9fe2ff'),
});

const guest = clerk({
  hair: ['#4a3a4e', '#231a2c'],
  suit: ['#56608a', '#1f2542'],
  tie: '#ffffff',
  front: 'M7 12C5.6 4.6 9.6 1 16.4 1C23.4 1 26.4 4.8 25 12C24 9.8 23.6 8 22.6 6.4C18 6.8 13 6.2 11 5C10 8 8.8 10 7 12Z',
  // Two triangles meeting at (16, 24.4) form the bow; the tie itself is white, so only the bow
  // stands out.
  more: () => path('M16 24.4L11.8 22.4V26.6ZM16 24.4L20.2 22.4V26.6Z', '#ff4a5c', soft('#ff4a5c', 1)),
});

const [SKIN, SHADE] = ['#ffcfa4', '#d98a56'];

/**
 * The four fingers are pairs of bars, dark under light. The test n % 3 is zero for n = 0 and n =
 * 3, so the outer fingers run from 17.2 to 28.2 and the middle two from 16.6 to 29.2, which rounds
 * off the fist.
 */
const thumb: Toy = ({ across, down }) =>
  thick((fill) => rect(1.4, 13.4, 7.4, 15, fill, 2.2), down('#66b8ff', '#2372e0'), '#154a9c', 0.2, 1) +
  path('M13 17L16.6 5.4', 'none', soft(SKIN, 7)) +
  rect(8.4, 13, 16, 15.4, across('#ffdcb8', '#f5b17e'), 3.4) +
  times(
    4,
    (n) =>
      rect(16.6 - (n % 3 ? 0 : -0.6), 12.8 + n * 4, 12.6 - (n % 3 ? 0 : 1.6), 4.6, SHADE, 2.3) +
      rect(16.6 - (n % 3 ? 0 : -0.6), 12.6 + n * 4, 12.6 - (n % 3 ? 0 : 1.6), 3.8, SKIN, 1.9),
  );

const wave: Toy = ({ across, down }) => {
  // Each row is the root x and y, then the tip x and y. The roots lie below the palm's top edge,
  // so the palm hides them.
  const fingers = [
    [10.6, 16, 8, 7.2],
    [14.2, 14, 13.4, 4.2],
    [18, 14, 18.6, 4.2],
    [21.6, 16, 23.6, 7],
  ];
  // All dark finger strokes come before the light ones; pairing them finger by finger would lay
  // one finger's edge over its neighbour. Widths 4.9 and 4 leave an edge of 0.45 on either side.
  // The whole hand is then tilted 12 degrees clockwise about the centre.
  return group(
    path('M20.4 22.4L27.4 16.8', 'none', soft(SHADE, 4.8)) +
      fingers.map(([x, y, toX, toY]) => path(`M${x} ${y}L${toX} ${toY}`, 'none', soft(SHADE, 4.9))).join('') +
      path('M20.4 22L27.4 16.4', 'none', soft(SKIN, 4.2)) +
      fingers.map(([x, y, toX, toY]) => path(`M${x} ${y}L${toX} ${toY}`, 'none', soft(SKIN, 4))).join('') +
      rect(8.4, 12.6, 15.4, 14.4, across('#ffdcb8', '#f5b17e'), 5) +
      path('M12.4 19.4Q16.4 17 20.6 19.8', 'none', soft(SHADE, 1.4)) +
      thick((fill) => rect(7.6, 24.6, 17, 5, fill, 2), down('#ff8a80', '#e2364f'), '#931437', 0, 1),
    'rotate(12 16 16)',
  );
};

/**
 * The thumbs-down picture is the other hand flipped, with y becoming 32 - y, so the thumb's tip
 * moves from 5.4 to 26.6. It is wrapped in a function because the paints are only known when it is
 * drawn.
 */
export const clerks: Record<string, Toy> = {
  'office-worker': man,
  'man-office-worker': man,
  'woman-office-worker': woman,
  'bust-in-silhouette': man,
  'busts-in-silhouette': pair,
  'people-hugging': friends,
  'speaking-head': speaker,
  'construction-worker': builder,
  'man-construction-worker': builder,
  judge: official,
  detective,
  'man-detective': detective,
  'person-in-tuxedo': guest,
  'thumbs-up': thumb,
  'thumbs-down': (paints) => group(thumb(paints), 'translate(0 32) scale(1 -1)'),
  'waving-hand': wave,
};
