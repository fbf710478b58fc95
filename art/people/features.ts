/*
 * Draws a face as SVG text in a frame whose middle line is x 180. The outline is made from a row
 * of numbers for the face and from the mood, which may lower the jaw. The features are a separate
 * drawing to be laid on it: they take the size and slant of the eyes, the brows and the nose from
 * the same row, and lids, gaze and mouth from the mood. Both must therefore be asked for with the
 * same face and mood, or an open mouth meets a jaw that has not dropped.
 */
import { mix, shade } from '../paint/colour.ts';
import { haze } from '../paint/form.ts';
import { both, line, otherSide } from '../paint/halves.ts';
import { circle, clipped, curve, ellipse, gradient, group, path, type Point, rect, type Svg } from '../paint/svg.ts';

const INK = '#2c2430';

/** Skin in the shade glows: it loses blue and green before red. */
export function warm(skin: string, depth: number): string {
  // The colour must be written '#rrggbb'; with three digits the last slice is empty and gives NaN.
  // For '#ffe3cf' the channels 255, 227 and 207 become 199, 107 and 75.
  const deep = [0.78, 0.47, 0.36].map((part, n) => Math.round(parseInt(skin.slice(1 + 2 * n, 3 + 2 * n), 16) * part));
  // padStart keeps a channel below 16 two digits wide, so the colour stays six digits long. The
  // weight reaches its limit at a depth of about 0.77; a depth of 0.5 gives 0.65.
  return mix(
    skin,
    `#${deep.map((channel) => channel.toString(16).padStart(2, '0')).join('')}`,
    Math.min(1, depth * 1.3),
  );
}

// ── Forms of the face ────────────────────────────────────────────────────────────────────────────────────────────

export type FaceName = 'oval' | 'firm' | 'round' | 'square' | 'narrow' | 'heart' | 'stout';

/**
 * The first three numbers of form are distances from the middle line at x 180, the fourth is a
 * height counted downward, so a larger one makes a longer chin.
 */
interface Form {
  /** Half the width of cheeks, jaw and chin, and how low the chin is. */
  form: readonly [cheek: number, jaw: number, chin: number, low: number];
  wide?: number;
  high?: number;
  nose: NoseName;
  /** How large the eyes are, and how strong the brows. */
  eyes: number;
  /** Degrees by which their outer corners stand up. */
  slant?: number;
  /**
   * A factor on the height of the brow alone; 1 where it is left out.
   */
  brows?: number;
  chins?: boolean;
}

/** They differ below the eyes, so that all hair fits all of them, and in their proportions. */
export const FACES: Record<FaceName, Form> = {
  oval: { form: [68, 47, 15, 242], nose: 'small', eyes: 1.12, slant: 2 },
  firm: { form: [69, 51, 20, 245], nose: 'straight', eyes: 1.07, brows: 1.12 },
  round: { form: [76, 59, 24, 241], wide: 1.05, high: 0.97, nose: 'button', eyes: 1.14, slant: -4 },
  square: { form: [71, 57, 28, 248], wide: 1.04, nose: 'broad', eyes: 1, slant: -2, brows: 1.15 },
  narrow: { form: [65, 46, 17, 252], wide: 0.94, high: 1.02, nose: 'hooked', eyes: 1.03, slant: 5 },
  heart: { form: [68, 42, 11, 243], nose: 'pert', eyes: 1.15, slant: 6 },
  stout: {
    form: [79, 65, 31, 247],
    wide: 1.07,
    high: 0.97,
    nose: 'bulb',
    eyes: 0.96,
    slant: -5,
    brows: 1.25,
    chins: true,
  },
};

/** Through all points, round. */
function smooth(points: readonly Point[]): string {
  // Goes round the ring of points: adding the length first turns -1 into the last point, as %
  // alone would keep the minus sign.
  const near = (n: number): Point => points[(n + points.length) % points.length];
  return (
    curve`M${points[0][0]} ${points[0][1]}` +
    points
      .map(([x, y], n) => {
        const [[a, b], [c, d], [e, f]] = [near(n - 1), near(n + 1), near(n + 2)];
        // A Catmull-Rom curve written as Bézier pieces: the handle at each point is a sixth of the
        // line between its two neighbours. At the top of a face, (180, 71) lies between (142, 78)
        // and (218, 78), so its handle ends at about (192.7, 71). It is level, and the two halves
        // meet without a corner.
        return curve`C${x + (c - a) / 6} ${y + (d - b) / 6} ${c - (e - x) / 6} ${d - (f - y) / 6} ${c} ${d}`;
      })
      .join('') +
    'Z'
  );
}

/** How far the jaw drops for an open mouth. */
const JAWS: Partial<Record<Mood, number>> = { laughs: 7, beams: 8, winks: 4, wonders: 9 };

export function outlineOf(name: FaceName, mood: Mood): string {
  const [cheek, jaw, chin, level] = FACES[name].form;
  // Moods without an entry keep the jaw where it is.
  const drop = JAWS[mood] ?? 0;
  // The right half from the forehead to the chin, as distances from the middle. For an oval face
  // that beams, drop is 8: the jaw moves from (47, 224) to (51.8, 228), the side of the chin from
  // (15, 237) to (19, 245), and the lowest point from 242 to 250. The first four points are the
  // same for all faces, so hair has a fixed line to sit on.
  const half: Point[] = [
    [38, 78],
    [60, 102],
    [68, 136],
    [68, 168],
    [cheek, 198],
    [jaw + drop * 0.6, 224 + drop * 0.5],
    [chin + drop * 0.5, level + drop - 5],
  ];
  // Clockwise from the top: down the right half, through the lowest point and up the left. The
  // order matters, as smooth() joins neighbours in the list. toReversed() makes a copy, so half
  // itself is not turned round.
  return smooth([
    [180, 71],
    ...half.map(([x, y]): Point => [180 + x, y]),
    [180, level + drop],
    ...half.toReversed().map(([x, y]): Point => [180 - x, y]),
  ]);
}

// ── Noses ────────────────────────────────────────────────────────────────────────────────────────────────────────

type NoseName = keyof typeof NOSES;

/** Turned to the right: the ridge down to the tip and back below it, and how thick the tip is. */
const NOSES = {
  small: ['M181 174 Q187 184 191 190 Q191 199 181 199 Q174 199 172 194', 8, 190],
  pert: ['M180 174 Q185 183 194 186 Q193 198 181 198 Q174 198 172 193', 7, 188],
  button: ['M181 178 Q194 180 194 190 Q193 201 181 201 Q171 201 169 193', 11, 184],
  straight: ['M182 160 Q188 178 198 191 Q197 203 182 203 Q171 203 168 195', 11, 178],
  hooked: ['M181 152 Q197 162 202 192 Q200 208 183 204 Q172 204 168 196', 12, 162],
  broad: ['M182 166 Q191 178 201 190 Q202 205 181 205 Q164 206 160 194', 15, 182],
  bulb: ['M182 168 Q204 172 205 190 Q203 208 181 207 Q163 208 160 194', 18, 174],
} as const;

function nose(skin: string, name: NoseName): Svg {
  const [d, tip, from] = NOSES[name];
  // The hazes grow with the tip, so a broad nose also gets a broader shadow, blush and shine. Of
  // the line, only the part from the height in from to 60 below it is let through. The hooked nose
  // starts at 152 and shows from 162; the small one starts at 174 and shows from 190, which leaves
  // little but its underside.
  return (
    haze(180, 204, tip * 1.7, 6, warm(skin, 0.5), 0.5) +
    haze(184, 191, tip * 1.5, tip * 1.1, mix(skin, '#f0503a', 0.34), 0.62) +
    clipped(
      rect(150, from, 70, 60, '#000000'),
      line(d, warm(skin, 0.62), 3.2, { 'stroke-linejoin': 'round', 'stroke-opacity': 0.85 }),
    ) +
    haze(181, 186, tip * 0.62, tip * 0.45, '#ffffff', 0.65)
  );
}

/**
 * The lines beside the nose are given for one half and mirrored by both(); those on the forehead
 * already span the middle and would be drawn twice in there.
 */
export const wrinkles = (skin: string): Svg =>
  both(line('M136 190 Q148 197 160 190 M149 200 Q140 208 142 219', warm(skin, 0.26), 2.6)) +
  line('M150 114 Q180 106 210 114 M160 125 Q180 119 200 125', warm(skin, 0.3), 3);

export const freckles = (skin: string): Svg =>
  both(
    [
      [130, 196],
      [141, 201],
      [152, 196],
      [124, 204],
      [136, 209],
    ]
      .map(([x, y]) => circle(x, y, 2, warm(skin, 0.36)))
      .join(''),
  );

// ── Expressions ──────────────────────────────────────────────────────────────────────────────────────────────────

export type Mood =
  | 'smiles'
  | 'laughs'
  | 'beams'
  | 'grins'
  | 'winks'
  | 'smirks'
  | 'proud'
  | 'muses'
  | 'frowns'
  | 'wonders'
  | 'sad'
  | 'shy'
  | 'dozes'
  | 'tinkers'
  | 'whistles';

/**
 * What is left out falls back where it is read: the brows stay in place, the lids cover 0.13, the
 * cheeks nothing, and the gaze follows the person's own look.
 */
interface Look {
  /** How each brow moves, the near one first: up by so much, and its inner end down by so many degrees. */
  brows?: readonly (readonly [up: number, turn: number])[];
  /** How much of each eye the lids cover, from 0 to 1; 1 is shut. */
  lids?: readonly [near: number, far: number];
  /** How much of it the cheeks cover from below. */
  cheeks?: number;
  /** Where the eyes go, whatever the head does. */
  gaze?: Point;
}

/**
 * The Record type demands an entry for a newly added mood. mouth() does not: a mood without a case
 * there gets the smile.
 */
const LOOKS: Record<Mood, Look> = {
  smiles: {
    brows: [
      [4, -4],
      [7, -7],
    ],
    cheeks: 0.12,
  },
  laughs: {
    brows: [
      [11, -7],
      [13, -9],
    ],
    lids: [0, 0],
    cheeks: 0.2,
  },
  beams: {
    brows: [
      [12, -8],
      [12, -8],
    ],
    lids: [1, 1],
  },
  grins: {
    brows: [
      [-2, 7],
      [12, -8],
    ],
    lids: [0.16, 0.03],
    cheeks: 0.16,
  },
  winks: {
    brows: [
      [13, -8],
      [-3, 6],
    ],
    lids: [0, 1],
  },
  smirks: {
    brows: [
      [-4, 8],
      [13, -9],
    ],
    lids: [0.28, 0.14],
  },
  proud: {
    brows: [
      [11, -1],
      [11, -1],
    ],
    lids: [0.2, 0.2],
  },
  muses: {
    brows: [
      [-2, -4],
      [15, -8],
    ],
    lids: [0.1, 0.04],
    gaze: [3, -4],
  },
  frowns: {
    brows: [
      [-9, 17],
      [-9, 17],
    ],
    lids: [0.3, 0.3],
  },
  wonders: {
    brows: [
      [18, -8],
      [18, -8],
    ],
    lids: [0, 0],
  },
  sad: {
    brows: [
      [4, -20],
      [4, -20],
    ],
    lids: [0.24, 0.24],
    gaze: [2, 4],
  },
  shy: {
    brows: [
      [6, -14],
      [6, -14],
    ],
    lids: [0.22, 0.22],
    gaze: [-2, 2],
  },
  dozes: {
    brows: [
      [8, -8],
      [3, -8],
    ],
    lids: [0.6, 0.68],
  },
  tinkers: {
    brows: [
      [2, 0],
      [5, -4],
    ],
    lids: [0.1, 0.1],
    cheeks: 0.14,
    gaze: [0, 1],
  },
  whistles: {
    brows: [
      [11, -5],
      [8, -5],
    ],
    lids: [0.16, 0.16],
    gaze: [6, -3],
  },
};

/** An open mouth with its upper teeth and the tongue. */
const open = (d: string, teeth: string, low: number): Svg => {
  const throat = gradient([
    [0, '#4d0f1e'],
    [1, '#9c2c40'],
  ]);
  // Teeth and tongue are drawn larger than needed and cut to the shape of the mouth. The teeth of
  // a laugh begin at y 194, while the mouth itself begins at about 201.
  return (
    throat.define +
    path(d, throat.fill) +
    clipped(
      path(d, '#000000'),
      ellipse(181, low, 20, 12, '#f0707f') + ellipse(176, low - 4, 8, 3.5, '#ffa3a9') + path(teeth, '#ffffff'),
    )
  );
};

function mouth({ woman, skin, mood }: Featured): Svg {
  const lip = woman ? '#c24a60' : mix('#8a3734', shade(skin, 0.36), 0.35);
  const below = (y: number): Svg => haze(182, y, 18, 5, warm(skin, 0.45), 0.4);
  // Goes before the fill of the same path, which then hides the inner half of the line: of a
  // woman's 4.8 about 2.4 is left to see.
  const edge = (d: string): Svg =>
    line(d, woman ? '#d0475c' : warm(skin, 0.55), woman ? 4.8 : 3.4, { 'stroke-linejoin': 'round' });
  // For a mouth that is a single line. The soft lower lip of a woman stays at y 223 whatever the
  // line does, so a line moved far from there would part from it.
  const closed = (d: string): Svg =>
    line(d, lip, woman ? 5 : 5.4) + (woman ? haze(182, 223, 10, 4.5, '#e8677c', 0.5) : '');
  // Where a cheek folds about the corner of a broad mouth.
  const folds = (d: string): Svg => line(d, warm(skin, 0.4), 2.6, { 'stroke-opacity': 0.6 });
  switch (mood) {
    case 'laughs': {
      const d = 'M147 204 Q182 213 216 201 Q221 224 205 237 Q184 248 164 239 Q147 228 147 204 Z';
      return edge(d) + open(d, 'M140 194 H224 L213 213 Q183 222 154 216 Z', 243);
    }
    case 'beams': {
      const d = 'M149 205 Q182 215 213 202 Q217 246 184 247 Q151 246 149 205 Z';
      return edge(d) + open(d, 'M142 196 H222 L211 213 Q182 222 153 216 Z', 243);
    }
    case 'grins': {
      const d = 'M147 207 Q184 216 217 197 Q219 223 193 232 Q158 236 147 207 Z';
      return (
        folds('M221 191 Q226 196 224 203') +
        below(242) +
        edge(d) +
        path(d, '#ffffff') +
        line('M153 218 Q187 226 215 210', '#c9b8c4', 2.2)
      );
    }
    case 'winks': {
      const d = 'M153 210 Q186 215 216 196 Q221 227 194 238 Q162 238 153 210 Z';
      return (
        folds('M219 188 Q226 194 223 202') + edge(d) + open(d, 'M146 200 L222 188 L213 210 Q186 222 157 218 Z', 238)
      );
    }
    case 'smirks': {
      const d = 'M163 216 Q192 215 216 196 Q218 217 196 225 Q176 228 163 216 Z';
      return (
        folds('M218 187 Q226 194 223 203') +
        below(236) +
        edge(d) +
        path(d, '#ffffff') +
        line('M152 213 Q158 216 164 216', lip, 4.6)
      );
    }
    case 'proud':
      return folds('M213 200 Q218 204 217 210') + below(233) + closed('M154 209 Q182 232 211 206');
    case 'muses':
      return below(230) + closed('M162 217 Q186 222 208 205') + folds('M211 198 Q216 203 214 209');
    case 'frowns':
      return below(229) + closed('M156 224 Q182 204 206 223') + line('M170 233 Q182 229 194 233', warm(skin, 0.4), 3);
    case 'sad':
      return below(230) + closed('M162 225 Q182 205 200 223') + line('M172 234 Q182 230 192 234', warm(skin, 0.4), 3);
    case 'wonders': {
      const d = 'M163 223 C162 199 200 199 199 223 C199 247 164 247 163 223 Z';
      return edge(d) + open(d, 'M158 198 H204 V211 Q181 216 158 211 Z', 243);
    }
    case 'shy':
      return below(226) + closed('M166 211 Q183 225 200 209');
    case 'dozes': {
      const d = 'M170 219 C172 206 192 206 194 219 C192 233 172 233 170 219 Z';
      return below(235) + edge(d) + open(d, '', 230);
    }
    case 'tinkers':
      return (
        below(230) +
        path('M187 219 Q190 233 199 229 Q206 224 202 212 Z', '#f0707f', { stroke: '#b83a50', 'stroke-width': 2.4 }) +
        closed('M157 207 Q183 229 208 205')
      );
    case 'whistles':
      return (
        below(232) + ellipse(190, 215, 10, 11, mix(skin, '#d8505a', 0.55)) + ellipse(191, 215, 4.4, 5.6, '#4d0f1e')
      );
    // Only 'smiles' arrives here; the other fourteen moods have cases of their own.
    default:
      return woman
        ? below(234) +
            path('M156 210 Q171 205 183 210 Q195 204 209 206 Q187 238 156 210 Z', '#e2607a') +
            line('M152 206 Q183 226 212 203', '#a03a58', 3.2) +
            haze(180, 223, 11, 4, '#ffd0d4', 0.6)
        : folds('M214 198 Q219 202 218 208') + below(234) + closed('M153 207 Q183 234 212 204');
  }
}

/**
 * About 35 wide and 32 high around 0, with the outer corner on the left. It serves as the clip for
 * all that lies in the eye.
 */
const EYE =
  'M-17.5 3 C-15 -11 -8 -16.5 1 -16.5 C11 -16.5 17.5 -8 17.5 2 C16 12 9 15.5 0 15.5 C-9 15.5 -16 12 -17.5 3 Z';

/** The near one, about its own middle, or the far one with its outer corner on the left as well. */
function eye({ woman, old, skin, eyes, mood, look }: Featured, isFar: boolean, side: 1 | -1): Svg {
  // This fallback for the lids is that of an eye at rest. features() has a different one, but uses
  // it just to ask whether an eye is shut.
  const { lids = [0.13, 0.13], cheeks = 0, gaze } = LOOKS[mood];
  const lid = lids[isFar ? 1 : 0];
  // A gaze from the mood replaces the look altogether. Without one, a look of 0.4 moves the iris
  // 1.84 sideways.
  const [aside, down] = gaze ?? [4.6 * look, 0.5];
  // features() draws the far eye mirrored, so the shift is reversed here to come out right there.
  // Otherwise the eyes would turn in opposite directions.
  const x = isFar ? -aside : aside;
  const iris = gradient([
    [0, mix(eyes, '#120a18', 0.6)],
    [0.5, eyes],
    [1, mix(eyes, '#ffe7b0', 0.55)],
  ]);
  const ink = woman ? '#2a1a26' : mix(skin, INK, 0.85);
  // Light falls from the same side into both.
  const lit = isFar ? -side : side;
  // The whole height of the eye times the share covered: a lid of 0.6 comes down by 19.2.
  const drop = 32 * lid;
  // Cheeks of 0.2 raise their edge from 15.5 to 10.3.
  const low = 15.5 - 26 * cheeks;
  // The lash line has the same three points as the lower edge of the skin-coloured lid drawn
  // below, so change both together. It is wider than the eye and is cut to it afterwards.
  const edge = `M-24 ${-13 + drop} Q0 ${-23 + drop * 1.12} 24 ${-16 + drop}`;
  // Within the clip, lid and cheek come after the iris, pupil and glints, and so cover them as the
  // eye closes. A lid of up to 0.05, like the far one of 'muses' with 0.04, gets a fixed lash line
  // round the top of the eye in place of one that follows the lid.
  return (
    iris.define +
    line(`M-13 ${-20 + drop * 0.6} Q0 ${-26.5 + drop * 0.7} 13 ${-20 + drop * 0.6}`, warm(skin, 0.34), 2.2, {
      'stroke-opacity': 0.5,
    }) +
    clipped(
      path(EYE, '#000000'),
      rect(-20, -20, 40, 40, '#fffdfb') +
        ellipse(x, down, 13, 14.4, mix(eyes, '#120a18', 0.75)) +
        ellipse(x, down, 11.5, 12.8, iris.fill) +
        ellipse(x, down - 0.5, 6.8, 7.8, '#150d1a') +
        ellipse(0, -17 + drop, 21, 10, '#3a2440', { 'fill-opacity': 0.26 }) +
        circle(x - 4.4 * lit, down - 5, 4.6, '#ffffff') +
        circle(x + 4.4 * lit, down + 5, 2, '#ffffff', { 'fill-opacity': 0.8 }) +
        path(`M-24 -26 H24 V${-16 + drop} Q0 ${-23 + drop * 1.12} -24 ${-13 + drop} Z`, warm(skin, 0.16)) +
        (cheeks ? path(`M-24 26 H24 V${low + 3} Q0 ${low - 6} -24 ${low + 3} Z`, mix(skin, '#ff7a68', 0.16)) : ''),
    ) +
    (lid > 0.05
      ? clipped(path(EYE, '#000000', { stroke: '#000000', 'stroke-width': 5 }), line(edge, ink, woman ? 5 : 4.2))
      : line('M-18.5 4 C-16 -11.5 -8 -17 1 -17 C11.5 -17 18 -8 18.5 1', ink, woman ? 4.8 : 4)) +
    (woman
      ? path(
          `M-13 ${-12 + drop * 0.8} Q-19 ${-8 + drop * 0.8} -24.5 ${-10 + drop * 0.7} Q-23 ${-2 + drop * 0.5} -17 ${2 + drop * 0.3} Z`,
          ink,
        )
      : '') +
    (old ? line('M-11 20 Q1 24 13 18', warm(skin, 0.42), 2.6, { 'stroke-opacity': 0.65 }) : '')
  );
}

/**
 * An arc from 6 at the corners up to -6 in the middle. It is drawn about the same middle as eye(),
 * so features() can place either with one transform.
 */
const shut = (skin: string, woman: boolean): Svg =>
  line('M-19 6 Q0 -18 19 6', mix(skin, INK, 0.88), 5.4) +
  (woman ? line('M-18 5 L-25 2 M-13 -3 L-19 -8', mix(skin, INK, 0.88), 3.4) : '');

interface Featured {
  woman: boolean;
  old?: boolean;
  skin: string;
  hair: string;
  eyes: string;
  face: FaceName;
  mood: Mood;
  look: number;
}

/** Brows, eyes, nose and mouth as from the front, for a head that turns to the right. The light comes from the given side. */
export function features(who: Featured, side: 1 | -1): Svg {
  const { woman, skin, mood, face } = who;
  const { eyes: size, slant = 0, brows: strong = 1, nose: form } = FACES[face];
  const brow = path(
    woman
      ? 'M125 138 Q143 119 166 129 Q169 134 165 136 Q144 128 127 141 Q123 142 125 138 Z'
      : 'M124 138 C131 123 150 118 167 127 Q170 133 165 135.5 C150 129 138 130 128 141 Q122 143 124 138 Z',
    mix(mix(who.hair, INK, 0.3), skin, 0.1),
  );
  const { brows = [], lids = [0, 0] } = LOOKS[mood];
  // Both brows are built in the near one's place, and otherSide() mirrors the far one later. A
  // positive turn therefore lowers the inner end of either.
  const [near, far] = [0, 1].map((n) => {
    const [up, turn] = brows[n] ?? [0, 0];
    // The transforms take effect from last to first: stretch, shift back, turn about (147, 134),
    // raise. With strong at 1.25, the height 134 becomes 167.5 and the shift of -33.5 brings it
    // back, so a strong brow thickens without sliding down.
    return group(
      brow,
      `translate(0 ${-up}) rotate(${turn} 147 134) translate(0 ${134 - 134 * strong}) scale(1 ${strong})`,
    );
  });
  // Exactly 1 chooses the closed arc: 'beams' shuts both eyes, 'winks' only the far one. Anything
  // less goes through eye().
  const drawn = (isFar: boolean): Svg => (lids[isFar ? 1 : 0] === 1 ? shut(skin, woman) : eye(who, isFar, side));
  const [wide, high] = [1.01 * size, 1.07 * size];
  // The far eye has a negative width and a reversed slant, so both outer corners rise together.
  // The eyes stand 33 and 31 from the middle line, which helps the head seem turned. Brows come
  // after the eyes, and so lie over the lids.
  return (
    group(drawn(false), `translate(147 173) rotate(${slant}) scale(${wide} ${high})`) +
    group(drawn(true), `translate(211 173) rotate(${-slant}) scale(${-wide} ${high})`) +
    near +
    otherSide(far) +
    nose(skin, form) +
    mouth(who)
  );
}
