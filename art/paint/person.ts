import { mix, shade } from './colour.ts';
import { circle, clipped, ellipse, gradient, group, path, polygon, type Point, type Svg } from './svg.ts';

/** Under the jacket: shirt and tie, an open collar, a turtleneck; for women also a blouse with a bow, or a scarf. */
type Wear = 'tie' | 'open' | 'knit' | 'vest' | 'blouse' | 'bow' | 'scarf';

export interface Person {
  woman?: boolean;
  skin?: string;
  hair?: string;
  /** Which of the haircuts: five for men, six for women. */
  cut?: number;
  suit?: string;
  shirt?: string;
  /** Tie, bow or scarf. */
  tie?: string;
  wear?: Wear;
  eyes?: string;
  glasses?: boolean;
  beard?: boolean;
  /** Shows the teeth. */
  laughs?: boolean;
}

const WIDTH = 360;
const INK = '#2c2430';

const mirrored = (drawing: Svg): Svg => group(drawing, `translate(${WIDTH} 0) scale(-1 1)`);
const both = (drawing: Svg): Svg => drawing + mirrored(drawing);
const curve = (d: string, colour: string, width: number, more: Record<string, string | number> = {}): Svg =>
  path(d, 'none', { stroke: colour, 'stroke-width': width, 'stroke-linecap': 'round', ...more });

/**
 * A person from the waist up, 360 wide and 440 high, in the manner of the icon set: flat, friendly, no outline, lit from
 * the top left. Heads and half figures are drawn from the same description, so a face is known again wherever it is shown.
 */
export function person(options: Person): Svg {
  const who: Required<Person> = {
    woman: false,
    skin: '#fbd3b8',
    hair: '#33251f',
    cut: 0,
    suit: '#3b4a7a',
    shirt: '#ffffff',
    tie: '#d1495b',
    wear: options.woman ? 'blouse' : 'tie',
    eyes: '#5a3a28',
    glasses: false,
    beard: false,
    laughs: false,
    ...options,
  };
  const { back, front } = (who.woman ? womenHair : menHair)[who.cut % (who.woman ? womenHair : menHair).length];
  const head = who.woman ? WOMANS_HEAD : MANS_HEAD;
  return (
    back(who.hair) +
    body(who) +
    both(ellipse(111, 170, 11, 17, shade(who.skin, 0.9)) + ellipse(112, 171, 5, 10, shade(who.skin, 0.8))) +
    path(head, who.skin) +
    // The hair's shadow on the forehead, and the side that is turned from the light.
    clipped(
      path(head, '#000000'),
      group(front(shade(who.skin, 0.88), true), 'translate(3 9)') +
        ellipse(268, 176, 38, 92, shade(who.skin, 0.93), { 'fill-opacity': 0.7 }) +
        both(ellipse(134, 199, 15, 10, '#f2858a', { 'fill-opacity': who.woman ? 0.4 : 0.24 })),
    ) +
    (who.beard ? beard(who.hair, shade(who.skin, 0.93)) : '') +
    features(who) +
    front(who.hair, false) +
    shine() +
    (who.glasses ? glasses() : '')
  );
}

// ── Head ─────────────────────────────────────────────────────────────────────────────────────────────────────────

const WOMANS_HEAD =
  'M114 148 C112 96 140 74 180 74 C220 74 248 96 246 148 C246 192 226 228 196 243 C186 248 174 248 164 243 C134 228 114 192 114 148 Z';
const MANS_HEAD =
  'M112 148 C110 94 140 72 180 72 C220 72 250 94 248 148 C249 194 236 224 206 241 C190 250 170 250 154 241 C124 224 111 194 112 148 Z';

function features({ woman, skin, hair, eyes, laughs }: Required<Person>): Svg {
  const line = mix(hair, INK, 0.25);
  const brow = woman
    ? 'M130 144 Q147 127 167 138 L166 142 Q147 134 131 147 Z'
    : 'M128 143 Q146 126 167 137 L166 143 Q147 136 130 148 Z';
  const eye = (x: number): Svg =>
    ellipse(x, 169, 10, 12.5, mix(eyes, INK, 0.35)) +
    ellipse(x, 172, 6.5, 8, eyes) +
    ellipse(x, 168, 4.5, 6, INK) +
    circle(x + 3.5, 164, 3.7, '#ffffff') +
    circle(x - 3.5, 174, 1.7, '#ffffff', { 'fill-opacity': 0.8 });
  const lid = woman
    ? path('M127 159 Q134 161 137 159 Q150 148 164 161 Q149 155 138 168 Q131 166 127 159 Z', INK)
    : curve('M136 163 Q149 153 162 160', mix(skin, INK, 0.65), 3.5);
  const mouth = laughs
    ? path('M154 207 Q180 213 206 207 Q202 233 180 233 Q158 233 154 207 Z', '#8d3340') +
      path('M157 208.5 Q180 214 203 208.5 L200 216 Q180 221 160 216 Z', '#ffffff') +
      path('M167 229 Q180 221 193 229 Q187 233 180 233 Q173 233 167 229 Z', '#e8798a')
    : woman
      ? path('M160 211 Q170 207 180 210 Q190 207 200 211 Q180 231 160 211 Z', '#d9566c') +
        curve('M158 210 Q180 219 202 210', '#a83b50', 2.5)
      : curve('M157 210 Q180 228 203 210', '#9b4a45', 5);
  return (
    both(path(brow, line)) +
    eye(149) +
    eye(211) +
    both(lid) +
    curve('M175 190 Q181 196 187 190', shade(skin, 0.78), 4.5) +
    mouth
  );
}

const glasses = (): Svg =>
  both(
    circle(149, 170, 24, '#ffffff', { 'fill-opacity': 0.16, stroke: '#3a3a46', 'stroke-width': 5 }) +
      curve('M126 165 L113 160', '#3a3a46', 4),
  ) + curve('M172 166 Q180 160 188 166', '#3a3a46', 4.5);

const beard = (hair: string, skin: string): Svg =>
  path(
    'M113 172 C114 214 134 240 158 247 C172 252 188 252 202 247 C226 240 246 214 247 172 C240 196 226 200 208 198 Q180 190 152 198 C134 200 120 196 113 172 Z',
    mix(hair, '#8a5a40', 0.12),
  ) + path('M154 211 Q180 201 206 211 Q200 228 180 229 Q160 228 154 211 Z', skin);

// ── Clothes ──────────────────────────────────────────────────────────────────────────────────────────────────────

function body(who: Required<Person>): Svg {
  const { woman, skin, suit, shirt, wear } = who;
  const shoulders = woman
    ? 'M42 440 C40 358 62 322 118 303 L158 284 H202 L242 303 C298 322 320 358 318 440 Z'
    : 'M24 440 C22 352 50 316 112 296 L156 277 H204 L248 296 C310 316 338 352 336 440 Z';
  const jacket = wear === 'vest' ? shirt : suit;
  const cloth = gradient(
    [
      [0, shade(jacket, 1.1)],
      [0.5, jacket],
      [1, shade(jacket, 0.84)],
    ],
    'right',
  );
  const neck = woman
    ? 'M158 222 V270 C158 300 202 300 202 270 V222 Z'
    : 'M152 222 V270 C152 300 208 300 208 270 V222 Z';
  const crease = woman ? 'M92 440 C98 404 96 384 88 362' : 'M80 440 C86 402 84 380 74 356';
  return (
    cloth.define +
    path(shoulders, cloth.fill) +
    both(curve(crease, shade(jacket, 0.76), 4, { 'stroke-opacity': 0.7 })) +
    inside(who) +
    (wear === 'knit' ? '' : path(neck, shade(skin, 0.95)) + clipped(path(neck, '#000000'), chinShadow(skin))) +
    over(who)
  );
}

const chinShadow = (skin: string): Svg => ellipse(182, 232, 50, 34, shade(skin, 0.82));

/** What shows between the lapels. */
function inside({ woman, shirt, wear, skin, tie, suit }: Required<Person>): Svg {
  if (wear === 'knit') {
    return (
      polygon([...V, [180, 440]], tie) +
      path('M150 238 Q180 256 210 238 L214 284 Q180 306 146 284 Z', shade(tie, 0.92)) +
      curve('M149 250 Q180 268 211 250', shade(tie, 0.8), 3)
    );
  }
  if (wear === 'vest') {
    return (
      path('M98 440 L106 306 L150 280 H210 L254 306 L262 440 Z', suit) +
      polygon([...V.slice(0, 2), [180, 392]], shirt) +
      [404, 426].map((y) => circle(180, y, 4.5, shade(suit, 0.65))).join('')
    );
  }
  const deep = woman ? 378 : 470;
  return (
    polygon([...V, [180, deep]], wear === 'blouse' ? shade(skin, 0.98) : shirt) +
    (wear === 'blouse'
      ? polygon(
          [
            [140, 284],
            [180, 378],
            [220, 284],
            [206, 276],
            [180, 336],
            [154, 276],
          ],
          shirt,
        )
      : '')
  );
}

const V: Point[] = [
  [144, 276],
  [216, 276],
];

/** Collar, tie and lapels. */
function over({ woman, suit, shirt, tie, wear }: Required<Person>): Svg {
  const collar = both(
    path('M152 262 L180 298 L154 322 L138 276 Z', shade(shirt, 0.97)) +
      curve('M154 322 L180 298', shade(shirt, 0.8), 2.5),
  );
  const knot =
    path('M168 296 H192 L188 316 H172 Z', shade(tie, 0.85)) +
    path('M172 316 H188 L198 424 L180 440 L162 424 Z', tie) +
    path('M172 316 H180 V440 L162 424 Z', shade(tie, 1.12));
  const lapel = woman
    ? 'M152 272 L122 300 L106 346 L132 352 L120 368 L174 440 H182 L180 376 Z'
    : 'M148 270 L112 296 L98 348 L124 354 L112 372 L166 440 H178 L164 352 Z';
  const lapels =
    both(path(lapel, shade(suit, 1.1))) +
    both(curve(woman ? 'M180 376 L152 274' : 'M165 356 L148 272', shade(suit, 0.72), 3)) +
    (woman ? circle(180, 414, 6, shade(suit, 0.62)) : '');
  const bow =
    both(path('M180 300 C160 282 140 282 132 294 C130 312 144 324 180 306 Z', tie)) +
    both(path('M176 304 L158 362 L176 354 L184 306 Z', shade(tie, 0.88))) +
    circle(180, 303, 10, shade(tie, 0.8));
  const scarf =
    path('M140 262 Q180 300 220 262 L226 292 Q180 330 134 292 Z', tie) +
    curve('M142 274 Q180 310 218 274', shade(tie, 0.8), 3) +
    path('M190 306 L224 380 L196 388 L176 310 Z', shade(tie, 0.9));
  switch (wear) {
    case 'tie':
      return knot + collar + lapels;
    case 'open':
      return collar + lapels;
    case 'vest':
      return knot + collar;
    case 'bow':
      return lapels + bow;
    case 'scarf':
      return lapels + scarf;
    default:
      return lapels;
  }
}

// ── Hair ─────────────────────────────────────────────────────────────────────────────────────────────────────────

/** What hangs behind the head, and what lies on it. The latter also throws the shadow, then in one flat colour. */
interface Cut {
  back: (hair: string) => Svg;
  front: (hair: string, isShadow: boolean) => Svg;
}

const nothing = (): Svg => '';
const cap =
  (d: string, strands: string[] = []) =>
  (hair: string, isShadow: boolean): Svg =>
    path(d, hair) + (isShadow ? '' : strands.map((strand) => curve(strand, shade(hair, 0.78), 3.5)).join(''));

const shine = (): Svg => curve('M134 92 Q150 70 182 66', '#ffffff', 9, { 'stroke-opacity': 0.16 });

const LONG_HAIR = 4;
const menHair: Cut[] = [
  {
    back: nothing,
    front: cap(
      'M109 164 C98 112 106 66 156 52 C210 37 264 60 251 164 C249 142 243 122 231 108 C206 116 168 112 142 90 C126 104 116 128 109 164 Z',
      ['M142 90 Q150 72 172 62', 'M204 110 Q228 104 236 86'],
    ),
  },
  {
    back: nothing,
    front: cap(
      'M109 162 C96 118 102 88 122 76 C120 48 152 30 194 38 C242 44 264 80 251 162 C249 138 243 122 231 112 C218 84 176 98 146 86 C128 96 116 124 109 162 Z',
      ['M146 86 Q140 66 156 52', 'M178 92 Q186 70 214 62', 'M214 96 Q230 88 238 94'],
    ),
  },
  {
    back: nothing,
    front: cap(
      'M109 160 C100 92 130 53 180 53 C230 53 260 92 251 160 C249 134 245 118 235 108 C214 97 146 97 125 108 C115 118 111 134 109 160 Z',
      ['M150 98 Q152 80 168 72', 'M206 99 Q210 82 200 72'],
    ),
  },
  {
    back: nothing,
    front: (hair, isShadow) =>
      [112, 128, 152, 180, 208, 232, 248]
        .map((x, i) => circle(x, [128, 94, 74, 66, 74, 94, 128][i], [17, 25, 27, 28, 27, 25, 17][i], hair))
        .join('') +
      path('M108 156 C106 110 130 82 180 82 C230 82 254 110 252 156 L240 124 Q180 92 120 124 Z', hair) +
      (isShadow
        ? ''
        : curve('M140 96 Q150 78 166 88', shade(hair, 0.75), 3.5) +
          curve('M196 86 Q212 78 222 96', shade(hair, 0.75), 3.5)),
  },
  {
    back: (hair) => path('M102 190 C90 96 124 46 180 46 C236 46 270 96 258 190 L240 214 H120 Z', shade(hair, 0.8)),
    front: cap(
      'M106 190 C92 104 122 48 180 48 C238 48 268 104 254 190 C250 152 232 112 190 88 L182 84 C136 108 112 150 106 190 Z',
      ['M182 84 Q168 66 150 66', 'M150 92 Q124 112 114 146', 'M214 92 Q238 112 246 146'],
    ),
  },
];

const fringe = cap(
  'M107 180 C94 108 118 51 182 49 C246 49 268 108 253 180 C249 146 236 118 213 96 C190 126 150 140 124 142 C114 152 110 164 107 180 Z',
  ['M213 96 Q206 74 184 64', 'M176 122 Q196 110 204 92', 'M222 100 Q242 116 247 140'],
);
const parted = cap(
  'M106 184 C95 110 118 49 180 49 C242 49 265 110 254 184 C250 148 228 106 184 82 L180 79 L176 82 C132 106 110 148 106 184 Z',
  ['M180 79 V60', 'M152 88 Q124 106 114 140', 'M208 88 Q236 106 246 140'],
);

const womenHair: Cut[] = [
  {
    back: (hair) =>
      path(
        'M100 150 C95 80 130 43 180 43 C230 43 265 80 260 150 C263 212 274 272 268 332 C240 352 214 342 206 330 H154 C146 342 120 352 92 332 C86 272 97 212 100 150 Z',
        shade(hair, 0.82),
      ),
    front: fringe,
  },
  {
    back: (hair) =>
      path(
        'M98 150 C93 78 130 43 180 43 C230 43 267 78 262 150 C269 202 264 236 246 256 C224 264 214 250 206 240 H154 C146 250 136 264 114 256 C96 236 91 202 98 150 Z',
        shade(hair, 0.82),
      ),
    front: parted,
  },
  {
    back: (hair) =>
      circle(180, 36, 33, shade(hair, 0.9)) +
      curve('M162 30 Q180 18 198 32', shade(hair, 0.72), 3.5) +
      curve('M160 44 Q182 34 202 46', shade(hair, 0.72), 3.5),
    front: fringe,
  },
  {
    back: (hair) =>
      path('M226 72 C300 62 334 140 314 216 C306 256 288 288 260 308 C276 262 272 210 250 160 Z', shade(hair, 0.88)) +
      curve('M262 92 C298 120 304 180 288 246', shade(hair, 0.72), 3.5),
    front: fringe,
  },
  {
    back: (hair) =>
      path(
        'M100 150 C91 78 130 41 180 41 C230 41 269 78 260 150 C280 176 264 204 276 232 C290 264 270 286 280 318 C258 346 224 338 210 322 H150 C136 338 102 346 80 318 C90 286 70 264 84 232 C96 204 80 176 100 150 Z',
        shade(hair, 0.84),
      ) + both(curve('M96 208 C106 232 92 256 102 286', shade(hair, 0.7), 3.5)),
    front: parted,
  },
  {
    back: (hair) => path('M100 160 C92 82 130 45 180 45 C230 45 268 82 260 160 L246 214 H114 Z', shade(hair, 0.8)),
    front: cap(
      'M106 186 C91 102 122 46 184 47 C242 49 268 104 254 182 C250 148 243 126 228 110 C220 130 172 134 142 116 C122 134 111 158 106 186 Z',
      ['M142 116 Q136 94 150 72', 'M184 126 Q212 118 222 92'],
    ),
  },
];

/** The cast: whoever needs "some person" takes one by number. Odd numbers are men, even ones women. */
export function castMember(number: number): Person {
  const skins = ['#fbd3b8', '#f6c5a1', '#ffdfc8', '#e0a982'];
  const hairs = ['#33251f', '#5b3a29', '#1f2430', '#8a5a34', '#4a2f3a'];
  const suits = ['#3b4a7a', '#b4485c', '#2f7f86', '#5a4a8a', '#3f4a56', '#c2703a', '#3a7bb5'];
  const ties = ['#d1495b', '#ffc53d', '#4cc38a', '#3aa0e8'];
  const woman = number % 2 === 0;
  const cut = Math.floor(number / 2);
  const wears: Wear[] = woman ? ['blouse', 'bow', 'open', 'scarf', 'knit'] : ['tie', 'open', 'knit', 'tie', 'vest'];
  return {
    woman,
    skin: skins[number % skins.length],
    // Every cut comes in every colour.
    hair: hairs[(number * 3 + Math.floor(number / 10)) % hairs.length],
    cut,
    suit: suits[(number * 5) % suits.length],
    tie: ties[number % ties.length],
    wear: wears[cut % wears.length],
    glasses: number % 5 === 3,
    // With long hair and a smooth chin, a small head would pass for a woman's.
    beard: !woman && (number % 7 === 5 || cut % menHair.length === LONG_HAIR),
    laughs: number % 3 === 0,
  };
}
