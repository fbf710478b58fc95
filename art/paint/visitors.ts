import { mix, shade } from './colour.ts';
import { icon } from './icon.ts';
import { person } from './person.ts';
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
} from './svg.ts';

/** Whoever calls on the player by himself. Each is drawn about the middle of his feet; `moment` runs from 0 to 1. */
const wave = (moment: number): number => Math.sin(moment * 2 * Math.PI);
const INK = '#2c2440';
const GOLD = '#ffc94d';
/** So that hats and robes fit. */
const UPRIGHT = { tilt: 0, turn: 0, lean: 0 };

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
    isHurt ? `translate(46 ${-372 - 26 * Math.sin(moment * Math.PI)}) rotate(24)` : 'translate(8 -326) rotate(7)',
  );
  const stars = isHurt
    ? Array.from({ length: 5 }, (_, n) => {
        const turn = (n / 5 + moment / 2) * 2 * Math.PI;
        return polygon(starPoints(Math.cos(turn) * 118, -326 + Math.sin(turn) * 30, 21, 9), GOLD);
      }).join('')
    : '';
  const squash = isHurt ? 1 - 0.2 * Math.sin(moment * Math.PI) : 1;
  return (
    ellipse(0, 24, 104, 13, '#0c0920', { 'fill-opacity': 0.35 }) +
    veil.define +
    group(
      [-1, 1].map(hand).join('') +
        path(ghostBody(moment), veil.fill) +
        path('M-96 -210 C-92 -290 -58 -326 -18 -332 C-52 -300 -70 -260 -72 -196 Z', '#ffffff', {
          'fill-opacity': 0.75,
        }) +
        blush +
        (isHurt ? crossed(-48) + crossed(48) : open(-48) + open(48) + monocle) +
        mouth +
        tie +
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

export function witch(moment: number, isLeaving: boolean): Svg {
  const bob = 9 * wave(moment);
  const cloak = gradient([
    [0, '#5f45a3'],
    [1, '#2a1c57'],
  ]);
  const tatter = Array.from({ length: 7 }, (_, n) => `L${150 - n * 48} ${n % 2 ? 22 : -20 + 5 * wave(moment + n / 7)}`);
  // She waves from the elbow; leaving, with the whole arm.
  const swing = isLeaving ? 26 * Math.sin(moment * 6 * Math.PI) : 7 * wave(moment);
  const arm = turned(
    stroke([[-112, -150] as Point, [-158, -222]], '#4b3485', 46) +
      stroke([[-156, -220] as Point, [-160, -262]], '#fbd3b8', 24) +
      circle(-161, -278, 22, '#fbd3b8') +
      [-18, -6, 6, 18]
        .map((x) => stroke([[-161 + x * 0.6, -284] as Point, [-161 + x * 1.4, -312]], '#fbd3b8', 10))
        .join('') +
      rect(-180, -250, 42, 13, '#f59a45', 6),
    swing,
    [-122, -150],
  );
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
  return (
    ellipse(0, 30, 120, 12, '#0c0920', { 'fill-opacity': 0.35 }) +
    cloak.define +
    group(
      turned(at(146, -30, broom), 2 + swing / 8, [146, -60]) +
        path(
          `M-96 -196 C-150 -130 -166 -60 -172 8 ${tatter.reverse().join(' ')} L172 8 C166 -60 150 -130 96 -196 Z`,
          cloak.fill,
        ) +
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
        path('M-140 -36 Q0 6 140 -36 L150 6 Q0 34 -150 6 Z', '#3b2970') +
        group(witchHat(moment), 'translate(0 -378) rotate(-4)') +
        arm +
        stroke([[112, -140] as Point, [146, -96]], '#4b3485', 44) +
        circle(148, -88, 21, '#fbd3b8'),
      `translate(0 ${bob.toFixed(1)})`,
    ) +
    sparkles
  );
}

// ── The god of wealth ────────────────────────────────────────────────────────────────────────────────────────────────

export const ingot = (size: number): Svg =>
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

const cloudSeat = (moment: number): Svg =>
  [-150, -90, -20, 60, 130]
    .map((x, n) => ellipse(x, 6 + 5 * wave(moment + n / 5), 72, 34, n % 2 ? '#fff2cf' : '#ffe3a6'))
    .join('');

const coinsAbout = (moment: number, count: number): Svg =>
  Array.from({ length: count }, (_, n) => {
    const fall = (moment + n / count) % 1;
    const x = ((n * 97) % 400) - 200;
    return icon('coin', x, -470 + fall * 430, 34 + (n % 3) * 8);
  }).join('');

export type WealthAct = 'waits' | 'greets' | 'leaves';

export function godOfWealth(moment: number, act: WealthAct): Svg {
  const isLeaving = act === 'leaves';
  const rise = isLeaving ? -46 * moment * moment : 7 * wave(moment);
  const robe = gradient([
    [0, '#e63c4e'],
    [1, '#a81d31'],
  ]);
  const raised = act === 'greets' ? 34 * Math.sin(moment * Math.PI) : 0;
  const sleeve = (side: number): Svg =>
    path(
      `M${side * 118} -190 C${side * 190} -170 ${side * 196} ${-84 - raised} ${side * 128} ${-62 - raised} L${side * 40} ${-70 - raised} L${side * 46} ${-116 - raised} Z`,
      side > 0 ? '#d23044' : '#e94a5b',
    ) +
    path(
      `M${side * 62} ${-122 - raised} L${side * 34} ${-118 - raised} L${side * 30} ${-62 - raised} L${side * 60} ${-60 - raised} Z`,
      '#fff3df',
    ) +
    circle(side * 26, -88 - raised, 21, '#f7cfae');
  const trim = [-1, 1].map((side) => stroke([[side * 74, -196] as Point, [0, -128]], GOLD, 15)).join('');
  return (
    robe.define +
    (act === 'waits' ? '' : coinsAbout(moment, isLeaving ? 16 : 11)) +
    group(
      path('M-120 -200 C-178 -120 -196 -50 -198 6 Q0 44 198 6 C196 -50 178 -120 120 -200 Z', robe.fill) +
        at(
          -166,
          -438,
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
              skin: '#f9d0b0',
              ...UPRIGHT,
            }),
            'scale(0.92)',
          ),
        ) +
        path('M-120 -178 Q0 -120 120 -178 L138 -30 Q0 14 -138 -30 Z', mix('#e63c4e', '#a81d31', 0.3)) +
        trim +
        rect(-134, -54, 268, 24, GOLD, 8) +
        rect(-20, -60, 40, 36, '#3fbf9b', 8, { stroke: shade(GOLD, 0.85), 'stroke-width': 5 }) +
        // His beard falls over the robe.
        path('M-50 -214 Q0 -186 50 -214 C46 -156 18 -128 0 -112 C-18 -128 -46 -156 -50 -214 Z', '#2b2430') +
        stroke([[0, -206] as Point, [0, -134]], '#463c4c', 4) +
        at(0, -344, officialHat(moment), 1.06) +
        [-1, 1].map(sleeve).join('') +
        at(0, -112 - raised, ingot(1.1)),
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
