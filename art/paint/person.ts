import { type Clothes, dressed, type Extra, extras, hand } from './clothes.ts';
import { mix, shade } from './colour.ts';
import { type BeardName, beards, type CutName, cuts, underHat } from './hair.ts';
import { type HatName, hats, isOpenHat } from './hats.ts';
import { both, line, mirrored, scaledAt } from './halves.ts';
import { circle, clipped, ellipse, group, path, type Svg } from './svg.ts';

export interface Person extends Partial<Clothes> {
  hair?: string;
  cut?: CutName;
  eyes?: string;
  face?: FaceName;
  mood?: Mood;
  /** Has wrinkles. */
  old?: boolean;
  freckles?: boolean;
  glasses?: GlassesName;
  beard?: BeardName;
  hat?: HatName;
  hatColour?: string;
  has?: readonly Extra[];
  /** A thing of the icon set, in one hand. Where only the head shows, it does not. */
  holds?: string;
  /** How broad the shoulders are, 1 being usual. */
  build?: number;
  /** Degrees by which the head leans to the right. */
  tilt?: number;
}

const INK = '#2c2430';

const complete = (who: Person) => ({
  woman: false,
  skin: '#fbd3b8',
  hair: '#33251f',
  cut: (who.woman ? 'long' : 'sideParting') as CutName,
  suit: '#3b4a7a',
  shirt: '#ffffff',
  tie: '#d1495b',
  wear: (who.woman ? 'blouse' : 'tie') as Clothes['wear'],
  eyes: '#5a3a28',
  face: (who.woman ? 'oval' : 'firm') as FaceName,
  mood: 'smiles' as Mood,
  hatColour: '#d1495b',
  has: [] as readonly Extra[],
  build: 1,
  tilt: 0,
  ...who,
});
type Whole = ReturnType<typeof complete>;

/**
 * A person from the waist up, 360 wide and 440 high, in the manner of the icon set: flat, friendly, no outline, lit from
 * the top left. Heads and half figures are drawn from the same description, so a face is known again wherever it is shown.
 */
export function person(options: Person): Svg {
  const who = complete(options);
  const { hat, hair, tilt } = who;
  const { wide = 1, high = 1 } = FACES[who.face];
  const { back, front } = cuts[hat === 'veil' ? 'shaven' : who.cut];
  const covered = hat && !isOpenHat(hat) ? underHat : (drawing: Svg): Svg => drawing;
  const posed = (drawing: Svg): Svg => {
    const sized = scaledAt(180, 250, wide, high, drawing);
    return tilt && sized ? group(sized, `rotate(${tilt} 180 262)`) : sized;
  };
  const [onClothes, onHead] = [true, false].map((isWorn) =>
    who.has.filter((one) => extras[one].isWorn === isWorn).map((one) => extras[one].draw()),
  );
  return (
    // A tail hangs out from under a hat.
    posed(who.cut === 'ponytail' ? back(hair) : covered(back(hair))) +
    scaledAt(180, 250, who.build, 1, dressed(who) + onClothes.join('')) +
    (who.holds ? hand(who, who.holds) : '') +
    posed(
      face(who, (colour, isShadow) => covered(front(colour, isShadow))) +
        (hat ? hats[hat](who.hatColour) : '') +
        onHead.join(''),
    )
  );
}

function face(who: Whole, hair: (colour: string, isShadow: boolean) => Svg): Svg {
  const { woman, skin } = who;
  const { outline, chins } = FACES[who.face];
  const beard = who.beard && beards[who.beard](mix(who.hair, '#8a5a40', 0.12), shade(skin, 0.93), outline);
  const brim = 'M96 112 Q180 84 264 112 V146 Q180 112 96 146 Z';
  return (
    (chins ? path('M128 220 C132 274 228 274 232 220 Z', shade(skin, 0.9)) : '') +
    both(ellipse(111, 170, 11, 17, shade(skin, 0.9)) + ellipse(112, 171, 5, 10, shade(skin, 0.8))) +
    path(outline, skin) +
    // The hair's shadow on the forehead, and the side that is turned from the light.
    clipped(
      path(outline, '#000000'),
      (who.hat && !isOpenHat(who.hat)
        ? path(brim, shade(skin, 0.86))
        : group(hair(shade(skin, 0.88), true), 'translate(3 9)')) +
        ellipse(268, 176, 38, 92, shade(skin, 0.93), { 'fill-opacity': 0.7 }) +
        both(ellipse(134, 199, 15, 10, mix(skin, '#f0555f', 0.62), { 'fill-opacity': woman ? 0.4 : 0.24 })),
    ) +
    (who.old ? wrinkles(skin) : '') +
    (who.freckles ? freckles(skin) : '') +
    (beard ?? '') +
    features(who) +
    hair(who.hair, false) +
    line('M134 92 Q150 70 182 66', '#ffffff', 9, { 'stroke-opacity': 0.16 }) +
    (who.glasses ? GLASSES[who.glasses] : '')
  );
}

// ── Heads ────────────────────────────────────────────────────────────────────────────────────────────────────────

type FaceName = 'oval' | 'firm' | 'round' | 'square' | 'narrow' | 'heart' | 'stout';
type Nose = keyof typeof NOSES;

/** They differ below the eyes, so that all hair fits all of them, and in their proportions. */
const FACES: Record<FaceName, { outline: string; wide?: number; high?: number; nose?: Nose; chins?: boolean }> = {
  oval: {
    outline:
      'M114 148 C112 96 140 74 180 74 C220 74 248 96 246 148 C246 192 226 228 196 243 C186 248 174 248 164 243 C134 228 114 192 114 148 Z',
  },
  firm: {
    outline:
      'M112 148 C110 94 140 72 180 72 C220 72 250 94 248 148 C249 194 236 224 206 241 C190 250 170 250 154 241 C124 224 111 194 112 148 Z',
  },
  round: {
    outline:
      'M111 148 C110 94 140 72 180 72 C220 72 250 94 249 148 C254 204 226 243 180 243 C134 243 106 204 111 148 Z',
    wide: 1.04,
    high: 0.97,
  },
  square: {
    outline:
      'M111 148 C110 94 140 72 180 72 C220 72 250 94 249 148 C251 184 250 208 238 226 C222 246 200 250 180 250 C160 250 138 246 122 226 C110 208 109 184 111 148 Z',
    wide: 1.03,
    nose: 'broad',
  },
  narrow: {
    outline:
      'M113 148 C111 94 140 72 180 72 C220 72 249 94 247 148 C248 196 232 232 202 250 C190 258 170 258 158 250 C128 232 112 196 113 148 Z',
    wide: 0.92,
    high: 1.05,
    nose: 'long',
  },
  heart: {
    outline:
      'M111 148 C108 94 140 72 180 72 C220 72 252 94 249 148 C248 184 224 222 192 245 C184 250 176 250 168 245 C136 222 112 184 111 148 Z',
    wide: 0.98,
  },
  stout: {
    outline:
      'M110 148 C110 94 140 72 180 72 C220 72 250 94 250 148 C262 190 258 226 230 242 C208 252 152 252 130 242 C102 226 98 190 110 148 Z',
    wide: 1.08,
    high: 0.98,
    nose: 'broad',
    chins: true,
  },
};

const NOSES = {
  small: 'M175 190 Q181 196 187 190',
  long: 'M184 170 Q196 190 186 194 Q179 197 173 192',
  broad: 'M167 188 Q173 198 181 194 Q189 198 195 188',
};

const wrinkles = (skin: string): Svg =>
  both(line('M138 188 Q149 194 160 188 M152 196 Q141 206 143 219', shade(skin, 0.82), 3)) +
  line('M152 116 Q180 109 208 116 M160 126 Q180 121 200 126', shade(skin, 0.86), 3);

const freckles = (skin: string): Svg =>
  both(
    [
      [134, 194],
      [144, 199],
      [153, 193],
      [128, 202],
      [140, 206],
    ]
      .map(([x, y]) => circle(x, y, 2, shade(skin, 0.74)))
      .join(''),
  );

// ── Expressions ──────────────────────────────────────────────────────────────────────────────────────────────────

type Mood = 'smiles' | 'laughs' | 'beams' | 'smirks' | 'muses' | 'frowns' | 'wonders';

/** How each brow moves: up by so much, and its inner end down by so many degrees. */
const BROWS: Partial<Record<Mood, readonly (readonly [up: number, turn: number])[]>> = {
  beams: [
    [5, -4],
    [5, -4],
  ],
  smirks: [
    [-1, 5],
    [10, -7],
  ],
  muses: [
    [1, -8],
    [1, -8],
  ],
  frowns: [
    [-5, 13],
    [-5, 13],
  ],
  wonders: [
    [9, -3],
    [9, -3],
  ],
};

const laugh: Svg =
  path('M154 207 Q180 213 206 207 Q202 233 180 233 Q158 233 154 207 Z', '#8d3340') +
  path('M157 208.5 Q180 214 203 208.5 L200 216 Q180 221 160 216 Z', '#ffffff') +
  path('M167 229 Q180 221 193 229 Q187 233 180 233 Q173 233 167 229 Z', '#e8798a');

function mouth({ woman, skin, mood }: Whole): Svg {
  const lip = woman ? '#c9485f' : mix('#9b4a45', shade(skin, 0.45), 0.35);
  switch (mood) {
    case 'laughs':
    case 'beams':
      return laugh;
    case 'smirks':
      return line('M160 214 Q186 224 204 206', lip, 5) + line('M205 202 Q210 205 209 210', lip, 3);
    case 'muses':
      return line('M164 214 Q180 219 196 214', lip, 5);
    case 'frowns':
      return line('M162 217 Q180 210 198 217', lip, 5);
    case 'wonders':
      return ellipse(180, 215, 10, 11, '#8d3340') + ellipse(180, 220, 6, 4, '#e8798a');
    default:
      return woman
        ? path('M160 211 Q170 207 180 210 Q190 207 200 211 Q180 231 160 211 Z', '#d9566c') +
            line('M158 210 Q180 219 202 210', '#a83b50', 2.5)
        : line('M157 210 Q180 228 203 210', lip, 5);
  }
}

function features(who: Whole): Svg {
  const { woman, skin, eyes, mood } = who;
  const brow = path(
    woman
      ? 'M130 144 Q147 127 167 138 L166 142 Q147 134 131 147 Z'
      : 'M128 143 Q146 126 167 137 L166 143 Q147 136 130 148 Z',
    mix(who.hair, INK, 0.25),
  );
  const brows = (BROWS[mood] ?? [undefined, undefined]).map((move) =>
    move ? group(brow, `translate(0 ${-move[0]}) rotate(${move[1]} 149 140)`) : brow,
  );
  const eye = (x: number): Svg =>
    ellipse(x, 169, 10, 12.5, mix(eyes, INK, 0.35)) +
    ellipse(x, 172, 6.5, 8, eyes) +
    ellipse(x, 168, 4.5, 6, INK) +
    circle(x + 3.5, 164, 3.7, '#ffffff') +
    circle(x - 3.5, 174, 1.7, '#ffffff', { 'fill-opacity': 0.8 });
  const lid = woman
    ? path('M127 159 Q134 161 137 159 Q150 148 164 161 Q149 155 138 168 Q131 166 127 159 Z', INK)
    : line('M136 163 Q149 153 162 160', mix(skin, INK, 0.65), 3.5);
  return (
    brows[0] +
    mirrored(brows[1]) +
    (mood === 'beams'
      ? both(line('M135 172 Q149 155 163 172', mix(skin, INK, 0.85), 5.5))
      : eye(149) + eye(211) + both(lid)) +
    line(NOSES[FACES[who.face].nose ?? 'small'], shade(skin, 0.78), 4.5) +
    mouth(who)
  );
}

// ── Glasses ──────────────────────────────────────────────────────────────────────────────────────────────────────

type GlassesName = keyof typeof GLASSES;

const rim = (colour: string, fill = '#ffffff', opacity = 0.16) => ({
  fill,
  'fill-opacity': opacity,
  stroke: colour,
  'stroke-width': 5,
});
const spectacles = (pane: Svg, colour: string): Svg =>
  both(pane + line('M126 165 L113 160', colour, 4)) + line('M172 166 Q180 160 188 166', colour, 4.5);

const GLASSES = {
  round: spectacles(circle(149, 170, 24, '#ffffff', rim('#3a3a46')), '#3a3a46'),
  square: spectacles(
    path('M124 154 H174 V178 Q172 190 160 190 H138 Q126 190 124 178 Z', '#ffffff', {
      ...rim('#22242f'),
      'stroke-width': 6.5,
      'stroke-linejoin': 'round',
    }),
    '#22242f',
  ),
  winged: spectacles(
    path('M116 150 Q146 146 172 160 Q176 190 150 191 Q126 190 124 168 Z', '#ffffff', {
      ...rim('#b8324f'),
      'stroke-width': 6,
      'stroke-linejoin': 'round',
    }),
    '#b8324f',
  ),
  half: spectacles(
    path('M126 178 H172 Q170 198 149 198 Q128 198 126 178 Z', '#ffffff', rim('#b98a2e', '#ffffff', 0.3)),
    '#b98a2e',
  ),
  dark: spectacles(
    path('M123 156 H175 Q176 190 149 190 Q124 190 123 156 Z', '#262b3a', rim('#262b3a', '#262b3a', 1)) +
      path('M132 162 L146 162 L136 180 Z', '#ffffff', { 'fill-opacity': 0.28 }),
    '#262b3a',
  ),
};
