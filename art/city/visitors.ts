import { cuff, fist, handUp, limb } from '../people/arms.ts';
import { shade } from '../paint/colour.ts';
import { contour, slope, upon } from '../paint/form.ts';
import { icon } from '../paint/icon.ts';
import { person } from '../people/person.ts';
import {
  at,
  circle,
  clipped,
  ellipse,
  gradient,
  group,
  path,
  type Point,
  polygon,
  rect,
  starPoints,
  stroke,
  type Svg,
} from '../paint/svg.ts';

/** Whoever calls on the player by himself. Each is drawn about the middle of his feet; `moment` runs from 0 to 1. */
const wave = (moment: number): number => Math.sin(moment * 2 * Math.PI);
const INK = '#2c2440';
const GOLD = '#ffc94d';
/** So that hats and robes fit. */
const UPRIGHT = { tilt: 0, turn: 0, lean: 0 };

/** The drawing with light and shade upon it, over the given area. */
const formed = (drawing: Svg, ...area: [x: number, y: number, width: number, height: number]): Svg =>
  drawing + upon(drawing, slope(area, ['#fff0d8', 0.42], ['#1c0f3a', 0.45]));

const turned = (inside: Svg, degrees: number, [x, y]: Point): Svg =>
  group(inside, `rotate(${degrees.toFixed(1)} ${x} ${y})`);

// ── The ghost: a landlord who still collects his rents ───────────────────────────────────────────────────────────────

const ghostBody = (moment: number): string => {
  const hem = Array.from({ length: 6 }, (_, n) => {
    const [x, dip] = [108 - n * 43, 26 + 10 * wave(moment + n / 6)];
    return `Q${x - 10} ${-4 + dip} ${x - 21.5} ${-24 + dip / 3} T${x - 43} ${-22 + dip / 2}`;
  });
  return `M-150 -30 C-146 -110 -128 -160 -122 -220 C-116 -318 -62 -352 0 -352 C62 -352 116 -318 122 -220 C128 -160 146 -110 150 -30 Q130 20 108 -22 ${hem.join(' ')} Z`;
};

function topHat(): Svg {
  return (
    rect(-62, -112, 124, 100, '#3a3157', 14) +
    rect(-62, -48, 124, 24, '#e0526c') +
    rect(30, -108, 12, 90, '#ffffff', 6, { 'fill-opacity': 0.14 }) +
    ellipse(0, -12, 98, 17, '#2d2547') +
    ellipse(0, -17, 84, 9, '#463c69')
  );
}

/** Flies, and so throws no shadow of its own. */
export function ghost(moment: number, isHurt: boolean): Svg {
  const float = isHurt ? 0 : 10 * wave(moment);
  const veil = gradient([
    [0, '#ffffff'],
    [0.62, '#e3e6ff'],
    [1, '#a9b2f2', 0.72],
  ]);
  const hand = (side: number): Svg => {
    const lift = isHurt ? -46 : 14 * wave(moment + side / 4);
    return (
      path(
        `M${side * 108} -196 C${side * 168} ${-206 + lift} ${side * 172} ${-150 + lift} ${side * 150} ${-140 + lift} C${side * 132} ${-132 + lift} ${side * 128} -150 ${side * 112} -146 Z`,
        '#f2f3ff',
      ) + circle(side * 152, -152 + lift, 15, '#ffffff')
    );
  };
  const open = (x: number): Svg =>
    ellipse(x, -226, 22, 30, INK) + circle(x + 8, -238, 9, '#ffffff') + circle(x - 7, -214, 4.5, '#ffffff');
  const crossed = (x: number): Svg =>
    stroke([[x - 18, -242] as Point, [x + 18, -210]], INK, 10) +
    stroke([[x + 18, -242] as Point, [x - 18, -210]], INK, 10);
  const monocle =
    circle(48, -226, 37, '#ffe9a8', { 'fill-opacity': 0.22, stroke: GOLD, 'stroke-width': 7 }) +
    stroke([[78, -204] as Point, [96, -160], [84, -120]], GOLD, 3.5);
  const mouth = isHurt
    ? ellipse(0, -152, 30, 24, '#5b3a6e') + ellipse(4, -139, 17, 12, '#ff8fa6')
    : path('M-40 -178 Q0 -158 40 -178 Q34 -124 0 -122 Q-34 -124 -40 -178 Z', '#5b3a6e') +
      polygon(
        [
          [-26, -172],
          [-8, -168],
          [-18, -152],
        ] as Point[],
        '#ffffff',
      ) +
      path('M-20 -134 Q0 -148 20 -134 Q10 -122 0 -122 Q-10 -122 -20 -134 Z', '#ff8fa6');
  const tie =
    polygon(
      [
        [0, -98],
        [-40, -118],
        [-40, -78],
      ] as Point[],
      '#e0526c',
    ) +
    polygon(
      [
        [0, -98],
        [40, -118],
        [40, -78],
      ] as Point[],
      '#c73f59',
    ) +
    circle(0, -98, 11, '#ffb0bf');
  const blush = [-84, 84].map((x) => ellipse(x, -186, 18, 11, '#ff9dc0', { 'fill-opacity': 0.6 })).join('');
  const hat = group(
    topHat(),
    isHurt ? `translate(46 ${-336 - 26 * Math.sin(moment * Math.PI)}) rotate(24)` : 'translate(8 -326) rotate(7)',
  );
  const stars = isHurt
    ? Array.from({ length: 5 }, (_, n) => {
        const turn = (n / 5 + moment / 2) * 2 * Math.PI;
        return polygon(starPoints(Math.cos(turn) * 118, -326 + Math.sin(turn) * 30, 21, 9), GOLD);
      }).join('')
    : '';
  const body = [-1, 1].map(hand).join('') + path(ghostBody(moment), veil.fill);
  const squash = isHurt ? 1 - 0.2 * Math.sin(moment * Math.PI) : 1;
  return (
    veil.define +
    group(
      contour(body, 9, 9) +
        body +
        path('M-96 -210 C-92 -290 -58 -326 -18 -332 C-52 -300 -70 -260 -72 -196 Z', '#ffffff', {
          'fill-opacity': 0.75,
        }) +
        blush +
        (isHurt ? crossed(-48) + crossed(48) : open(-48) + open(48) + monocle) +
        mouth +
        tie +
        contour(hat, 9, 9) +
        hat,
      `translate(0 ${(float - 12).toFixed(1)}) scale(${(2 - squash).toFixed(3)} ${squash.toFixed(3)})`,
    ) +
    stars
  );
}

// ── The witch: she has come about the broom's insurance ──────────────────────────────────────────────────────────────

const witchHat = (moment: number): Svg => {
  const tip = 12 * wave(moment);
  return (
    path(
      `M-78 0 C-58 -58 -40 -118 -22 -150 C-4 -182 ${44 + tip} -184 ${78 + tip} -156 C${52 + tip} -160 38 -146 42 -122 C50 -82 62 -40 78 0 Z`,
      '#4b3485',
    ) +
    path('M-78 0 C-60 -54 -42 -112 -24 -146 C-28 -100 -34 -50 -34 0 Z', '#5f45a3') +
    path('M-82 2 L-70 -34 Q0 -10 70 -34 L82 2 Q0 30 -82 2 Z', '#f59a45') +
    rect(-20, -24, 40, 34, 'none', 5, { stroke: GOLD, 'stroke-width': 8 }) +
    path('M-150 14 Q0 -22 150 14 Q122 46 0 44 Q-122 46 -150 14 Z', '#3b2970') +
    path('M-132 12 Q0 -16 132 12 Q0 24 -132 12 Z', '#5f45a3')
  );
};

const broom: Svg =
  stroke([[0, 40] as Point, [0, -300]], '#9a6a3d', 15) +
  stroke([[-3, 40] as Point, [-3, -300]], '#c08e57', 5) +
  path('M-16 -296 C-48 -330 -54 -390 -40 -430 Q0 -404 40 -430 C54 -390 48 -330 16 -296 Z', '#e9b44c') +
  [-22, 0, 22].map((x) => stroke([[x / 3, -306] as Point, [x, -408]], '#c8923a', 4)).join('') +
  rect(-20, -312, 40, 17, '#e0526c', 7);

const PALE = '#fbd3b8';
const [VELVET, TRIM] = ['#4b3485', '#f59a45'];

/** Thrown up from behind the shoulder, with the hand before the hair. */
const GREETING = [
  [-64, -112],
  [-172, -122],
  [-156, -232],
] as const;

/** Closed about the broom's handle. */
const holding = (): Svg => {
  const arm = [
    [74, -40],
    [96, -78],
    [124, -86],
  ] as const;
  return (
    group(fist(PALE), 'translate(128 -82) scale(-0.86 0.86) rotate(8)') + cuff(TRIM, arm) + limb(VELVET, arm, [33, 27])
  );
};

export function witch(moment: number, isLeaving: boolean): Svg {
  const bob = 9 * wave(moment);
  const cloak = gradient([
    [0, '#5f45a3'],
    [1, '#2a1c57'],
  ]);
  const tatter = Array.from({ length: 7 }, (_, n) => `L${150 - n * 48} ${n % 2 ? 26 : -2 + 5 * wave(moment + n / 7)}`);
  // She waves from the elbow; leaving, with the whole arm.
  const swing = isLeaving ? 10 + 15 * Math.sin(moment * 6 * Math.PI) : 6 * wave(moment);
  const greeting = (drawing: Svg): Svg => turned(drawing, swing, [-122, -150]);
  const sparkles = isLeaving
    ? Array.from({ length: 9 }, (_, n) => {
        const turn = (n / 9 + moment) * 2 * Math.PI;
        const far = 120 + 70 * moment;
        return polygon(
          starPoints(Math.cos(turn) * far, -250 + Math.sin(turn) * far, 15, 4, 4),
          n % 2 ? GOLD : '#c9b6ff',
        );
      }).join('')
    : '';
  const hem = `C-164 -30 -169 -10 -172 8 ${tatter.reverse().join(' ')} L172 8 C169 -10 164 -30 158 -56`;
  const robe = path(`M-96 -196 C-128 -158 -147 -106 -158 -56 ${hem} C147 -106 128 -158 96 -196 Z`, cloak.fill);
  // Hangs before the jacket's lower end.
  const skirt = path(`M-158 -56 ${hem} Q0 -22 -158 -56 Z`, cloak.fill);
  const belt =
    path('M-158 -58 Q0 -24 158 -58 L160 -40 Q0 -6 -160 -40 Z', TRIM) +
    rect(-19, -46, 38, 28, 'none', 5, { stroke: GOLD, 'stroke-width': 7 });
  const hat = witchHat(moment);
  return (
    ellipse(0, 30, 120, 12, '#0c0920', { 'fill-opacity': 0.35 }) +
    cloak.define +
    group(
      turned(at(146, -30, contour(broom, 8, 8) + formed(broom, -46, -430, 92, 150)), 1 + swing / 20, [146, -60]) +
        contour(robe, 8) +
        robe +
        greeting(limb(VELVET, GREETING, [38, 27])) +
        at(
          -180,
          -472,
          person({
            woman: true,
            hair: '#e2683a',
            cut: 'long',
            suit: '#4b3485',
            shirt: '#f59a45',
            tie: '#f59a45',
            wear: 'bow',
            eyes: '#3f9d63',
            mood: 'laughs',
            ...UPRIGHT,
          }),
        ) +
        contour(skirt + belt, 7) +
        skirt +
        formed(belt, -162, -62, 324, 60) +
        group(contour(hat, 8) + formed(hat, -150, -184, 300, 232), 'translate(0 -378) rotate(-4)') +
        greeting(at(-156, -238, handUp(PALE, true), 0.9) + cuff(TRIM, GREETING)) +
        holding(),
      `translate(0 ${bob.toFixed(1)})`,
    ) +
    sparkles
  );
}

/** Boards in the moonlight, as wide as the night: who stands behind them needs no feet. */
export function fence(width: number, height: number): Svg {
  const wood = gradient([
    [0, '#c98350'],
    [0.35, '#9a5638'],
    [1, '#4f2a3c'],
  ]);
  const board = 58;
  const foot = height - 14;
  const boards = Array.from({ length: Math.ceil(width / board) }, (_, n) => {
    const [x, top] = [n * board, 8 + ((n * 7) % 4) * 4];
    const outline = `M${x} ${foot} V${top + 24} L${x + board / 2} ${top} L${x + board} ${top + 24} V${foot} Z`;
    return (
      path(outline, wood.fill, { stroke: '#3a1c33', 'stroke-width': 4 }) +
      stroke([[x + 6, foot] as Point, [x + 6, top + 27], [x + board / 2, top + 7]], '#ffd9a0', 4) +
      [64, 142].map((y) => circle(x + board / 2, y, 4.5, '#3a1c33')).join('')
    );
  });
  return wood.define + boards.join('') + rect(0, foot, width, 12, '#1a1238', 0, { 'fill-opacity': 0.45 });
}

// ── The god of wealth ────────────────────────────────────────────────────────────────────────────────────────────────

const ingot = (size: number): Svg =>
  group(
    path('M-70 -22 C-62 30 62 30 70 -22 C52 -6 36 -10 26 -12 Q0 -44 -26 -12 C-36 -10 -52 -6 -70 -22 Z', GOLD) +
      path('M-26 -12 Q0 -44 26 -12 Q0 2 -26 -12 Z', '#ffe9a3') +
      path('M-58 -4 C-40 18 40 18 58 -4 C44 26 -44 26 -58 -4 Z', '#f0a22e', { 'fill-opacity': 0.6 }),
    `scale(${size})`,
  );

const officialHat = (moment: number): Svg => {
  const nod = 5 * wave(moment * 2);
  const wing = (side: number): Svg =>
    turned(
      path(
        `M${side * 70} -22 C${side * 110} -46 ${side * 176} -44 ${side * 186} -26 C${side * 176} -8 ${side * 110} -8 ${side * 70} -14 Z`,
        '#8f1f2f',
      ) +
        path(
          `M${side * 84} -22 C${side * 116} -36 ${side * 164} -36 ${side * 172} -26 C${side * 160} -18 ${side * 116} -16 ${side * 84} -20 Z`,
          GOLD,
        ),
      side * nod,
      [side * 70, -18],
    );
  return (
    [-1, 1].map(wing).join('') +
    path('M-78 4 C-84 -40 -66 -62 -50 -66 C-46 -112 46 -112 50 -66 C66 -62 84 -40 78 4 Q0 -18 -78 4 Z', '#c92a3d') +
    path('M-78 4 Q0 -18 78 4 L76 -20 Q0 -42 -76 -20 Z', GOLD) +
    path('M-50 -66 Q0 -86 50 -66', 'none', { stroke: GOLD, 'stroke-width': 8 }) +
    circle(0, -50, 17, '#3fbf9b', { stroke: GOLD, 'stroke-width': 7 }) +
    circle(-5, -55, 5, '#ffffff', { 'fill-opacity': 0.7 })
  );
};

/** Clouds as on old silk: round heads over one long foot, with a curl of gold in each. */
function silkCloud(): Svg {
  const heads = [
    [-58, -12, 25],
    [-22, -31, 33],
    [24, -25, 30],
    [60, -10, 23],
  ] as const;
  const round = ([x, y, r]: readonly [number, number, number]): string =>
    `M${x - r} ${y} a${r} ${r} 0 1 1 ${2 * r} 0 a${r} ${r} 0 1 1 ${-2 * r} 0 Z`;
  const outline = `M-84 -18 H84 a18 18 0 0 1 0 36 H-84 a18 18 0 0 1 0 -36 Z ${heads.map(round).join(' ')}`;
  const silk = gradient([
    [0, '#fffdf4'],
    [0.55, '#ffeec2'],
    [1, '#f9c878'],
  ]);
  const curl = ([x, y, r]: readonly [number, number, number]): Svg =>
    path(
      `M${x - r * 0.62} ${y + r * 0.3} a${r * 0.64} ${r * 0.64} 0 1 1 ${r * 1.1} ${r * 0.28} a${r * 0.34} ${r * 0.34} 0 1 1 ${-r * 0.46} ${-r * 0.5}`,
      'none',
      { stroke: '#eaa640', 'stroke-width': 4.5, 'stroke-linecap': 'round' },
    );
  return (
    silk.define +
    path(outline, '#4a1c1e', { stroke: '#4a1c1e', 'stroke-width': 9, 'stroke-linejoin': 'round' }) +
    path(outline, silk.fill) +
    heads.slice(1, 3).map(curl).join('')
  );
}

const cloudSeat = (moment: number): Svg =>
  (
    [
      [-142, 2, 0.82],
      [142, 2, 0.82],
      [0, 12, 0.98],
    ] as const
  )
    .map(([x, y, size], n) => at(x, y + 4 * wave(moment + n / 3), silkCloud(), size))
    .join('');

const coinsAbout = (moment: number, count: number): Svg =>
  Array.from({ length: count }, (_, n) => {
    const fall = (moment + n / count) % 1;
    const x = ((n * 97) % 400) - 200;
    return icon('coin', x, -470 + fall * 430, 34 + (n % 3) * 8);
  }).join('');

export type WealthAct = 'waits' | 'greets' | 'leaves';

/** Folds and edges of his robe. */
const drawn = (d: string, colour: string, width: number, opacity = 1): Svg =>
  path(d, 'none', {
    stroke: colour,
    'stroke-width': width,
    'stroke-linecap': 'round',
    'stroke-linejoin': 'round',
    'stroke-opacity': opacity,
  });

/** Light and shade that leave gold and silk their warmth. */
const gilded = (drawing: Svg, ...area: [x: number, y: number, width: number, height: number]): Svg =>
  drawing + upon(drawing, slope(area, ['#fff3d0', 0.45], ['#8a1420', 0.42]));

/** The sleeve at the right of the picture, as wide as a court robe has it; the hand comes out of it. */
function courtSleeve(): Svg {
  const silk = gradient(
    [
      [0, '#f4505f'],
      [0.5, '#d92f45'],
      [1, '#9c1730'],
    ],
    'across',
  );
  const mouth = 'M58 -92 C74 -74 86 -44 84 -6';
  return (
    silk.define +
    path(
      'M50 -238 C70 -238 88 -236 106 -232 C146 -220 170 -190 182 -150 C196 -104 196 -50 176 -16 C156 8 112 10 84 -6 C86 -44 74 -74 52 -98 C70 -130 70 -190 50 -238 Z',
      silk.fill,
    ) +
    drawn('M150 -188 C168 -150 170 -96 150 -48', '#7d0f28', 6, 0.4) +
    drawn('M118 -150 C136 -120 138 -76 124 -34', '#7d0f28', 5, 0.32) +
    drawn('M100 -222 C130 -214 152 -194 165 -160', '#ff9aa0', 6, 0.6) +
    // A curl of gold thread.
    drawn('M132 -92 a15 15 0 1 1 24 12 a8 8 0 1 1 -11 -11', GOLD, 4.5, 0.9) +
    drawn(mouth, '#b86a12', 27) +
    drawn(mouth, GOLD, 22) +
    drawn('M58 -84 C70 -66 80 -40 78 -8', '#fff1b8', 5, 0.9)
  );
}

const SKIN = { lit: '#ffdcc0', plain: '#f9d0b0', edge: '#c98663' };

/** Its fingers close upwards round what it holds. */
function holdingHand(): Svg {
  const fingers = [25, 38, 51].map((x, n) => `M${x + 4} ${-66 - n * 3} L${x} ${-82 - n * 5}`);
  return (
    path('M24 -66 C34 -52 66 -54 76 -76 C84 -94 84 -114 75 -118 C66 -118 66 -100 56 -90 Z', SKIN.plain, {
      stroke: SKIN.edge,
      'stroke-width': 3,
    }) +
    fingers.map((d) => drawn(d, SKIN.edge, 17.5)).join('') +
    fingers.map((d) => drawn(d, SKIN.plain, 13)).join('') +
    fingers.map((d) => drawn(d, SKIN.lit, 5, 0.8)).join('')
  );
}

const mirrored = (drawing: () => Svg): Svg => group(drawing(), 'scale(-1 1)') + drawing();

function courtRobe(): Svg {
  const silk = gradient([
    [0, '#ee4356'],
    [1, '#9c1730'],
  ]);
  return (
    silk.define +
    path('M-70 -240 C-120 -200 -128 -90 -140 -6 H140 C128 -90 120 -200 70 -240 Z', silk.fill) +
    // The panel down the middle, and the belt with its jade.
    path('M-34 -60 H34 L40 4 H-40 Z', '#b86a12') +
    path('M-29 -60 H29 L34 4 H-34 Z', '#ffdf86') +
    rect(-92, -52, 184, 26, '#b86a12', 8) +
    rect(-92, -54, 184, 24, GOLD, 8) +
    rect(-24, -62, 48, 40, '#b86a12', 11) +
    rect(-22, -62, 44, 36, '#2fae8a', 10, { stroke: '#ffe59a', 'stroke-width': 5 }) +
    ellipse(-7, -50, 8, 5, '#ffffff', { 'fill-opacity': 0.65 })
  );
}

function longBeard(moment: number): Svg {
  const sway = 4 * wave(moment);
  const hair = gradient([
    [0, '#2b2430'],
    [1, '#4c4052'],
  ]);
  return (
    hair.define +
    path(
      `M-47 -284 Q0 -206 47 -284 C54 -232 42 -178 ${18 + sway} -156 Q${8 + sway} -148 ${sway} -134 Q${-8 + sway} -148 ${-18 + sway} -156 C-42 -178 -54 -232 -47 -284 Z`,
      hair.fill,
    ) +
    drawn(`M-24 -226 Q-22 -190 ${-8 + sway} -164`, '#75677c', 3.5, 0.7) +
    drawn(`M24 -226 Q22 -190 ${8 + sway} -164`, '#75677c', 3.5, 0.7) +
    drawn(`M0 -222 L${sway} -156`, '#75677c', 3.5, 0.7)
  );
}

export function godOfWealth(moment: number, act: WealthAct): Svg {
  const isLeaving = act === 'leaves';
  const rise = isLeaving ? -46 * moment * moment : 5 * wave(moment);
  const raised = act === 'greets' ? 18 * Math.sin(moment * Math.PI) : 0;
  const lifted = (drawing: Svg): Svg => group(drawing, `translate(0 ${(-raised).toFixed(1)})`);
  const collar = 'M50 -250 Q50 -190 0 -146';
  const [robe, sleeves, hat] = [courtRobe(), lifted(mirrored(courtSleeve)), officialHat(moment)];
  return (
    (act === 'waits' ? '' : coinsAbout(moment, isLeaving ? 16 : 11)) +
    group(
      contour(robe + sleeves, 8, 8) +
        robe +
        at(
          -147.6,
          -456,
          group(
            person({
              hair: '#2b2430',
              cut: 'cropped',
              suit: '#d8344a',
              shirt: '#ffd98a',
              tie: '#d8344a',
              wear: 'knit',
              beard: 'full',
              mood: 'laughs',
              skin: SKIN.plain,
              ...UPRIGHT,
            }),
            'scale(0.82)',
          ),
        ) +
        path('M-78 -232 Q0 -190 78 -232 C112 -200 108 -120 96 -58 H-96 C-108 -120 -112 -200 -78 -232 Z', '#c9283e') +
        sleeves +
        mirrored(() => drawn(collar, '#b86a12', 25) + drawn(collar, GOLD, 20) + drawn(collar, '#fff1b8', 5)) +
        longBeard(moment) +
        at(0, -372, contour(hat, 8, 8) + gilded(hat, -190, -116, 380, 124), 0.95) +
        lifted(
          at(0, -108, contour(ingot(1.3), 6) + gilded(ingot(1.3), -92, -58, 184, 96)) +
            contour(mirrored(holdingHand), 7, 7) +
            mirrored(holdingHand),
        ),
      `translate(0 ${rise.toFixed(1)})`,
    ) +
    group(cloudSeat(moment), `translate(0 ${isLeaving ? rise.toFixed(1) : 0})`)
  );
}

// ── What they swing, and what they leave ─────────────────────────────────────────────────────────────────────────────

/** A mallet that comes down on whatever lies below the middle of its picture. */
export function mallet(moment: number): Svg {
  const swing = moment < 0.5 ? 62 - 124 * moment : 0;
  return (
    turned(
      rect(-9, -6, 18, 132, '#b57a43', 8) +
        rect(-6, -6, 6, 128, '#d39a5f', 3) +
        rect(-76, -52, 152, 72, '#f0647a', 20) +
        rect(-76, -52, 152, 26, '#ff8c9d', 13) +
        rect(-84, -56, 24, 80, GOLD, 9) +
        rect(60, -56, 24, 80, GOLD, 9),
      swing - 34,
      [0, 120],
    ) +
    (moment >= 0.5
      ? polygon(starPoints(-74, 14, 62 * moment, 26 * moment, 8), '#fff3b0', { 'fill-opacity': 1.4 - moment })
      : '')
  );
}

/** Sweets in bright paper. */
export function candy(colour: string, stripe: string): Svg {
  const wrapper = (side: number): Svg =>
    polygon(
      [
        [side * 30, 0],
        [side * 60, -26],
        [side * 53, 0],
        [side * 60, 26],
      ] as Point[],
      shade(colour, 0.85),
    );
  return (
    [-1, 1].map(wrapper).join('') +
    clipped(
      circle(0, 0, 36, '#ffffff'),
      rect(-36, -36, 72, 72, colour) +
        [-40, -12, 16].map((x) => group(rect(x, -60, 12, 120, stripe), 'rotate(28)')).join(''),
    ) +
    ellipse(-12, -16, 10, 6, '#ffffff', { 'fill-opacity': 0.7 })
  );
}
