/*
 * Turns a short description of a person into one SVG drawing. Missing details are filled in first,
 * pose included, and the layers are then stacked from back to front: hair behind, body, head with
 * face and hat, and hands. The head's parts are drawn in fixed coordinates around x = 180, mostly
 * as a left half that is mirrored, and are scaled, leaned and shifted afterwards. Turning the head
 * is a matter of shifting its layers by different amounts. Colours have to be six-digit hex, since
 * brightness is read from their digits and darkFigure finds them by that form.
 */
import { type Clothes, dressed, type Extra, extras, type Gesture, hand, raised } from './clothes.ts';
import { mix, shade } from './colour.ts';
import { haze, rim, slope, upon } from './form.ts';
import { type BeardName, beards, type CutName, cuts, underHat } from './hair.ts';
import { type HatName, hats, isOpenHat } from './hats.ts';
import { both, line, mirrored, scaledAt } from './halves.ts';
import { blurred, circle, clipped, ellipse, gradient, group, path, rect, type Svg } from './svg.ts';

export interface Person extends Partial<Clothes> {
  hair?: string;
  cut?: CutName;
  eyes?: string;
  face?: FaceName;
  /**
   * Chooses the mouth, the brows, how far the lids fall and which eyes are shut. A mood without an
   * entry in BROWS or LIDS keeps level brows or open lids.
   */
  mood?: Mood;
  /** Has wrinkles. */
  old?: boolean;
  freckles?: boolean;
  glasses?: GlassesName;
  beard?: BeardName;
  hat?: HatName;
  hatColour?: string;
  /**
   * Drawn in this order, but split into what is worn on the clothes, which leans with the
   * shoulders, and what goes on the head and moves with it.
   */
  has?: readonly Extra[];
  /** A thing of the icon set, in one hand. Where only the head shows, it does not. */
  holds?: string;
  /** What the other hand does. It does not show with a head alone either. */
  gesture?: Gesture;
  /** How broad the shoulders are, 1 being usual. */
  build?: number;
  /** Degrees by which the head leans to the right. Who has no pose of his own is given one. */
  tilt?: number;
  /** How far the head is turned to the right: 0 is straight ahead, 1 or -1 as far as it goes. */
  turn?: number;
  /** Degrees by which the right shoulder hangs. */
  lean?: number;
}

const INK = '#2c2430';

/** How people hold themselves: the head leans and turns, the shoulders hang. */
const POSES = [
  { tilt: -4, turn: 0.8, lean: 2.4 },
  { tilt: 3.5, turn: -0.7, lean: -2.6 },
  { tilt: 5, turn: 0.5, lean: -2 },
  { tilt: -3, turn: -1, lean: 2.8 },
  { tilt: 2.5, turn: 1, lean: 2 },
  { tilt: -5, turn: -0.4, lean: -2.4 },
];

/** The same for the same person wherever he is shown. */
const poseOf = ({ suit, hair, cut, skin }: Person) =>
  POSES[[...[suit, hair, cut, skin].join('')].reduce((sum, letter) => (sum * 31 + letter.charCodeAt(0)) % 9973, 7) % 6];

/**
 * Later spreads win: defaults, then the pose, then what the caller gave. Giving just a tilt
 * therefore keeps the turn and lean of the pose. A key that is present but undefined also wins,
 * and wipes out its default. Light eyes need both fair skin and a hair colour spelt exactly as in
 * EYES, in lower case.
 */
const complete = (who: Person) => ({
  woman: false,
  skin: '#fbd3b8',
  hair: '#33251f',
  cut: (who.woman ? 'long' : 'sideParting') as CutName,
  suit: '#3b4a7a',
  shirt: '#ffffff',
  tie: '#d1495b',
  wear: (who.woman ? 'blouse' : 'tie') as Clothes['wear'],
  eyes: (isFair(who.skin) && EYES[who.hair ?? '']) || '#7b4a2b',
  face: (who.woman ? 'oval' : 'firm') as FaceName,
  mood: 'smiles' as Mood,
  hatColour: '#d1495b',
  has: [] as readonly Extra[],
  build: 1,
  ...poseOf(who),
  ...who,
});
type Whole = ReturnType<typeof complete>;

/**
 * Reads the green part of the colour: '#fbd3b8' has d3, which is 211 and above 184, so it counts
 * as fair.
 */
const isFair = (skin = '#fbd3b8'): boolean => parseInt(skin.slice(3, 5), 16) > 0xb8;

/** Fair hair comes with light eyes. */
const EYES: Record<string, string | undefined> = {
  '#c8602c': '#3f9468',
  '#e0b45c': '#3b8cc4',
  '#a9afb8': '#5585a5',
  '#e6e8ec': '#4f86b0',
  '#8a4a2a': '#8a6a2e',
};

/** Heads are larger than life, so that one sees from afar what they think. */
const [HEAD, DROP] = [1.12, 20];

/**
 * A person from the waist up, 360 wide and 440 high, in the manner of the icon set: friendly, round, no outline, lit from
 * the top left. Heads and half figures are drawn from the same description, so a face is known again wherever it is shown.
 */
export function person(options: Person): Svg {
  const who = complete(options);
  const { hat, hair, tilt, turn, lean } = who;
  const { wide = 1, high = 1 } = FACES[who.face];
  // A veil hides the hair, so the chosen cut is replaced by the shaven one.
  const { back, front } = cuts[hat === 'veil' ? 'shaven' : who.cut];
  // A closed hat sends the hair through underHat; otherwise the drawing passes unchanged.
  const covered = hat && !isOpenHat(hat) ? underHat : (drawing: Svg): Svg => drawing;
  // The hair behind and the face are posed separately because the body is drawn between them. Both
  // have to go through this same transform to stay together. The lean turns about 180, 262 before
  // the drop is applied, and an empty drawing stays empty, without a group around it.
  const posed = (drawing: Svg): Svg =>
    drawing &&
    group(
      scaledAt(180, 250, wide * HEAD, high * HEAD, drawing),
      `translate(0 ${DROP})${tilt ? ` rotate(${tilt} 180 262)` : ''}`,
    );
  // The order of true and false has to match the two names on the left.
  const [onClothes, onHead] = [true, false].map((isWorn) =>
    who.has.filter((one) => extras[one].isWorn === isWorn).map((one) => extras[one].draw()),
  );
  // A tail hangs out from under a hat.
  const behind = who.cut === 'ponytail' ? back(hair) : covered(back(hair));
  const cap = hat ? hats[hat](who.hatColour) : '';
  // The clip leaves 20 free at the top and sides but ends exactly at 440 below. The body is skewed
  // about x = 180 and set 6 lower: with a lean of 2.4, a point 100 to the right sinks by about 4.2
  // more, and one to the left rises as much. Hands come last and stay outside the skew and the
  // head's pose.
  return clipped(
    rect(-20, -20, 400, 460, '#000000'),
    posed(moved(behind && behind + upon(behind, hairLight(hair, 0.5)), -5 * turn)) +
      group(
        scaledAt(180, 250, who.build * 0.96, 1, dressed(who) + onClothes.join('')),
        `translate(180 294) skewY(${lean}) translate(-180 -288)`,
      ) +
      posed(
        face(who, (colour, isShadow) => covered(front(colour, isShadow))) +
          (cap &&
            cap +
              upon(
                cap,
                slope(hat === 'veil' ? [80, 20, 210, 350] : [80, 0, 210, 140], ['#ffffff', 0.32], ['#2a1840', 0.34]),
              ) +
              rim(cap, 4, 0.35)) +
          onHead.join(''),
      ) +
      (who.holds ? hand(who, who.holds, turn < 0) : '') +
      (who.gesture ? raised(who, who.gesture) : ''),
  );
}

/**
 * Leaves an empty drawing empty, as callers test for that, and adds no group where there is
 * nothing to shift.
 */
const moved = (drawing: Svg, x: number): Svg => (drawing && x ? group(drawing, `translate(${x} 0)`) : drawing);

/** Skin in the shade stays warm. */
const warm = (skin: string, depth: number): string => mix(shade(skin, 1 - depth * 0.8), '#b5402f', depth * 0.55);

/** A sheen in the hair's own colour. Black hair shines like a raven. */
function hairLight(hair: string, strength: number): Svg {
  // Judged by the red part alone: '#33251f' has 33, which is 51 and below 72, so it gets the
  // bluish sheen.
  const isDark = parseInt(hair.slice(1, 3), 16) < 0x48;
  const sheen = mix(hair, isDark ? '#b4c2f4' : '#fff0d4', isDark ? 0.62 : 0.72);
  const shine = (d: string, width: number, opacity: number): Svg =>
    line(d, sheen, width, { 'stroke-opacity': opacity * strength });
  // A gradient over the whole hair comes first, then a wide blurred streak and narrower sharp ones
  // upon it. Strength scales the opacity of them all, so that the hair behind, at 0.5, stays
  // duller than the front at 1.
  return (
    slope(
      [40, 0, 300, 350],
      [mix(hair, isDark ? '#7f8fd0' : '#ffcf9a', 0.45), 0.7 * strength],
      [mix(hair, '#180c28', 0.7), 0.7 * strength],
    ) +
    blurred(shine('M127 112 C134 92 154 78 184 76', 15, 0.6), 4.5) +
    shine('M130 102 C138 88 152 79 170 75', 4.5, 0.5) +
    shine('M182 72.5 L190 72', 4.5, 0.45) +
    shine('M222 84 Q234 92 240 106', 3.5, 0.22)
  );
}

/**
 * Depth comes from shifts that differ by layer. With a turn of 0.8, ears go 3.2 to the left, while
 * the front hair goes 1.6 to the right, the eyes and mouth 4.8, and the nose 7.2, since its own
 * shift adds to that of the features. The hair callback is used for the hair itself, for its
 * shadow on the skin and for the shape that bounds its sheen.
 */
function face(who: Whole, hair: (colour: string, isShadow: boolean) => Svg): Svg {
  const { woman, skin, turn } = who;
  const { outline, chins } = FACES[who.face];
  const bearded = who.beard && beards[who.beard](mix(who.hair, '#8a5a40', 0.12), shade(skin, 0.95), outline);
  // The lower edge of this shape is the shadow that a closed hat throws on the forehead; a veil
  // sits differently and has its own. Without such a hat the hair's own shape serves instead,
  // moved by 4 and 10.
  const brim =
    who.hat === 'veil'
      ? 'M90 80 Q180 60 270 80 V156 Q240 100 180 98 Q120 100 90 156 Z'
      : 'M90 100 Q180 78 270 100 V150 Q180 116 90 150 Z';
  const form = gradient(
    [
      [0, mix(skin, '#fff3e0', 0.42)],
      [0.45, skin],
      [1, warm(skin, 0.16)],
    ],
    'across',
  );
  // Clear up to 0.72 of the radius and darker towards the rim. The ellipse that it fills has its
  // middle at x = 172, left of the face's 180, so that the shade weighs more on the right.
  const round = gradient(
    [
      [0, skin, 0],
      [0.72, warm(skin, 0.2), 0],
      [1, warm(skin, 0.3), 0.75],
    ],
    'radial',
  );
  const ear = ellipse(110, 172, 13, 19, warm(skin, 0.08)) + ellipse(112, 174, 6.5, 11.5, warm(skin, 0.3));
  const front = hair(who.hair, false);
  // The order matters: chins and ears come before the face so that it covers their inner parts,
  // the beard before the mouth so that the mouth stays visible, and glasses last. Cheeks and
  // shadows are clipped to the outline, as they are drawn larger than the face.
  return (
    form.define +
    round.define +
    (chins ? path('M128 220 C132 276 228 276 232 220 Z', warm(skin, 0.14)) : '') +
    moved(both(ear), -4 * turn) +
    path(outline, form.fill) +
    // The hair's shadow on the forehead, and the round of the cheeks.
    clipped(
      path(outline, '#000000'),
      ellipse(172, 152, 108, 116, round.fill) +
        blurred(
          who.hat && !isOpenHat(who.hat)
            ? path(brim, warm(skin, 0.34))
            : group(hair(warm(skin, 0.34), true), 'translate(4 10)'),
          3.5,
        ) +
        [134, 226]
          .map((x) => haze(x + 6 * turn, 202, 28, 19, mix(skin, '#ff4d48', 0.62), woman ? 0.52 : 0.36))
          .join('') +
        haze(140 + 6 * turn, 192, 16, 8, '#ffffff', 0.3),
    ) +
    moved((who.old ? wrinkles(skin) : '') + (who.freckles ? freckles(skin) : ''), 6 * turn) +
    (bearded ? bearded + upon(bearded, slope([100, 170, 160, 130], ['#ffffff', 0.2], ['#1c0f24', 0.34])) : '') +
    moved(features(who), 6 * turn) +
    moved(
      front &&
        front +
          upon(hair('#ffffff', true), hairLight(who.hair, 1)) +
          rim(hair('#ffffff', true), 2.5, 0.3, mix(who.hair, '#ffffff', 0.7)),
      2 * turn,
    ) +
    (who.glasses ? moved(GLASSES[who.glasses], 6 * turn) : '')
  );
}

// ── Heads ────────────────────────────────────────────────────────────────────────────────────────────────────────

type FaceName = 'oval' | 'firm' | 'round' | 'square' | 'narrow' | 'heart' | 'stout';
type Nose = keyof typeof NOSES;

/** They differ below the eyes, so that all hair fits all of them, and in their proportions. */
const FACES: Record<FaceName, { outline: string; wide?: number; high?: number; nose?: Nose; chins?: boolean }> = {
  oval: {
    outline:
      'M113 148 C111 96 140 74 180 74 C220 74 249 96 247 148 C250 198 228 230 198 242 C187 246 173 246 162 242 C132 230 110 198 113 148 Z',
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
    high: 1.02,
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

/** How far the wings go from the middle, and how high the bridge begins. */
const NOSES = { small: [8, 172], long: [10, 156], broad: [14, 170] } as const;

/**
 * The shade beside the nose is stretched from the bridge down: 'long' begins at 156, so its middle
 * is at 176 and its half height is 44 / 1.7 = 25.9, against 184 and 16.5 for 'small'. It lies
 * right of the middle and the highlight left, in keeping with the light.
 */
function nose(skin: string, kind: Nose): Svg {
  const [wing, bridge] = NOSES[kind];
  return (
    haze(188, (bridge + 196) / 2, wing * 0.9, (200 - bridge) / 1.7, warm(skin, 0.4), 0.5) +
    haze(180, 189, wing * 1.5, 13, mix(skin, '#f0503a', 0.4), 0.4) +
    line(`M${180 - wing} 190 Q180 ${200 + wing / 5} ${180 + wing} 190`, warm(skin, 0.36), 3.4) +
    haze(177, 183, wing * 0.7, 6, '#ffffff', 0.6)
  );
}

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

type Mood =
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
  | 'sad';

/** How each brow moves: up by so much, and its inner end down by so many degrees. */
const BROWS: Partial<Record<Mood, readonly (readonly [up: number, turn: number])[]>> = {
  laughs: [
    [4, -3],
    [4, -3],
  ],
  beams: [
    [6, -5],
    [6, -5],
  ],
  grins: [
    [1, 3],
    [6, -5],
  ],
  winks: [
    [8, -6],
    [-4, 4],
  ],
  smirks: [
    [-3, 7],
    [9, -8],
  ],
  proud: [
    [7, -2],
    [7, -2],
  ],
  muses: [
    [0, -9],
    [7, -6],
  ],
  frowns: [
    [-6, 14],
    [-6, 14],
  ],
  wonders: [
    [10, -4],
    [10, -4],
  ],
  sad: [
    [3, -17],
    [3, -17],
  ],
};

/** How much of the eyes the lids cover, from 0 to 1. */
const LIDS: Partial<Record<Mood, number>> = {
  smirks: 0.24,
  proud: 0.3,
  muses: 0.1,
  frowns: 0.24,
  grins: 0.12,
  sad: 0.2,
};

/** An open mouth with its upper teeth and the tongue. */
const open = (d: string, teeth: string, low: number): Svg => {
  // Tongue and teeth may be drawn beyond the mouth, because the clip trims them. For a laugh the
  // tongue's middle is at 238 and its lower edge at 249, though the mouth ends at about 240. The
  // teeth come last, over the tongue.
  const throat = gradient([
    [0, '#5e1524'],
    [1, '#a53245'],
  ]);
  return (
    throat.define +
    path(d, throat.fill) +
    clipped(
      path(d, '#000000'),
      ellipse(181, low, 19, 11, '#f0707f') + ellipse(176, low - 4, 8, 3.5, '#ffa3a9') + path(teeth, '#ffffff'),
    )
  );
};

/**
 * The shadow below goes in first, so that the lips cover its upper part. Just 'smiles' reaches the
 * default; a new mood without a case of its own would smile as well.
 */
function mouth({ woman, skin, mood }: Whole): Svg {
  const lip = woman ? '#c63a55' : mix('#94403c', shade(skin, 0.4), 0.35);
  const below = (y: number): Svg => haze(180, y, 18, 5, warm(skin, 0.45), 0.5);
  const edge = (d: string): Svg => (woman ? line(d, '#d0475c', 3.6, { 'stroke-linejoin': 'round' }) : '');
  switch (mood) {
    case 'laughs':
    case 'beams': {
      const d = 'M149 206 Q180 213 211 206 Q210 239 180 240 Q150 239 149 206 Z';
      return below(244) + edge(d) + open(d, 'M146 202 H214 L208 217 Q180 223 152 217 Z', 238);
    }
    case 'grins': {
      const d = 'M150 209 Q182 214 212 202 Q210 228 184 230 Q158 230 150 209 Z';
      return below(236) + edge(d) + path(d, '#ffffff', { stroke: lip, 'stroke-width': 3, 'stroke-linejoin': 'round' });
    }
    case 'winks': {
      const d = 'M156 210 Q184 216 210 203 Q208 232 184 234 Q162 232 156 210 Z';
      return below(238) + edge(d) + open(d, 'M150 200 H214 L206 213 Q182 221 158 217 Z', 233);
    }
    // Lopsided on purpose of the expression: the line climbs to the right and ends in a crease
    // there, on the side where BROWS lifts the brow by 9.
    case 'smirks':
      return (
        below(226) +
        line('M160 215 Q188 226 206 206', lip, 5.5) +
        line('M206 201 Q212 204 211 211', warm(skin, 0.45), 3)
      );
    case 'proud':
      return (
        below(227) +
        line('M158 211 Q180 226 202 211', lip, 5.5) +
        both(line('M157 206 Q152 209 154 215', warm(skin, 0.4), 3))
      );
    case 'muses':
      return below(228) + line('M158 209 Q182 229 205 206', lip, 5.5);
    case 'frowns':
      return below(226) + line('M160 219 Q180 209 200 219', lip, 5.5);
    case 'sad':
      return below(228) + line('M162 222 Q180 207 198 222', lip, 5.5);
    case 'wonders':
      return open('M168 218 C168 202 192 202 192 218 C192 234 168 234 168 218 Z', 'M166 204 H194 V209 H166 Z', 232);
    default:
      return woman
        ? below(230) +
            path('M157 210 Q169 204 180 208.5 Q191 204 203 210 Q181 235 157 210 Z', '#dd5068') +
            line('M156 209.5 Q180 221 204 209.5', '#9c3047', 2.8) +
            haze(177, 221, 9, 3.5, '#ffc4ca', 0.5)
        : below(228) +
            line('M154 208 Q180 230 206 208', lip, 5.5) +
            both(line('M153 204 Q149 206 150 211', warm(skin, 0.4), 3));
  }
}

/**
 * Outline of the left eye about 0, 0, which also serves as the clip for all that lies inside.
 * LASHES follows its upper edge, so the two have to be changed together.
 */
const EYE = 'M-17 2 C-15 -12 -8 -16.5 1 -16.5 C11 -16.5 17 -8 17 1 C16 11 9 15 0 15 C-9 15 -16 11 -17 2 Z';

const LASHES =
  'M18.5 1 C18 -10 11 -19.5 0 -19.5 C-8 -19.5 -13.5 -17 -17 -12.5 Q-20 -11 -26.5 -13.5 Q-25 -4 -18 3 C-15.5 -10 -8 -14.5 1 -14.5 C10 -14.5 16 -8 17 1 Z';

/** The left one, about its own middle. Its iris is turned to whoever looks at the picture. */
function eye({ woman, old, skin, eyes, mood, turn }: Whole, mirroring: 1 | -1): Svg {
  const lid = LIDS[mood] ?? 0;
  // The pupils move against the turn of the head, by 2.2 at a full turn, to keep looking at the
  // viewer. Someone who muses looks 4 to the side and 3 up instead of straight out.
  const look = -2.2 * turn + (mood === 'muses' ? 4 : 0);
  const up = mood === 'muses' ? -3 : 0;
  const iris = gradient([
    [0, mix(eyes, '#120a18', 0.62)],
    [0.55, eyes],
    [1, mix(eyes, '#ffe7b0', 0.5)],
  ]);
  const ink = woman ? '#2a1a26' : mix(skin, INK, 0.82);
  // Light falls from the same side into both.
  const ball =
    ellipse(look, up, 13.4, 15, mix(eyes, '#120a18', 0.72)) +
    ellipse(look, up, 11.8, 13.4, iris.fill) +
    ellipse(look, up - 0.5, 7, 8, '#150d1a') +
    ellipse(0, -17, 20, 10, '#3a2440', { 'fill-opacity': 0.24 }) +
    circle(look - 4.6, up - 5.8, 4.7, '#ffffff') +
    circle(look + 5, up + 6, 2.3, '#ffffff', { 'fill-opacity': 0.85 });
  // Mirrors lids, lashes and lines for the right eye. The ball is left out of it, or its
  // highlights would change sides.
  const outline = (drawing: Svg) => (mirroring < 0 ? group(drawing, 'scale(-1 1)') : drawing);
  // For 'proud', 0.3 gives a drop of 9: the lid's edge then runs from -6 at the outer corner to -8
  // at the inner one, with its curve pulled up to -13.1.
  const drop = 30 * lid;
  const shut = `M-24 -24 H24 V${-17 + drop} Q0 ${-23 + drop * 1.1} -24 ${-15 + drop} Z`;
  // With a lowered lid, the dark line repeats the lower edge of shut with the same numbers in
  // reverse, so a change to one is needed in the other. It replaces the lashes or the upper line,
  // which would otherwise stay at the height of an open eye.
  return (
    iris.define +
    outline(line('M-14 -19 Q-2 -26 13 -19', warm(skin, 0.3), 2.4, { 'stroke-opacity': 0.55 })) +
    clipped(
      path(EYE, '#000000', { transform: mirroring < 0 ? 'scale(-1 1)' : undefined }),
      rect(-20, -20, 40, 40, '#fffdfb') + ball + (lid ? outline(path(shut, warm(skin, 0.12))) : ''),
    ) +
    outline(
      (lid
        ? clipped(path(EYE, '#000000'), line(`M-24 ${-15 + drop} Q0 ${-23 + drop * 1.1} 24 ${-17 + drop}`, ink, 5)) +
          (woman ? path('M-15 -7 Q-19 -6 -26 -9 Q-24 -1 -17 5 Z', ink) : '')
        : woman
          ? path(LASHES, ink)
          : line('M-18.5 4 C-16 -11.5 -8 -16.5 1 -16.5 C11.5 -16.5 17.5 -8 18 0', ink, 4.2)) +
        (old ? line('M-10 19 Q1 23 12 18', warm(skin, 0.4), 2.4, { 'stroke-opacity': 0.6 }) : ''),
    )
  );
}

const closed = (skin: string): Svg => line('M-18 5 Q0 -17 18 5', mix(skin, INK, 0.9), 6);

function features(who: Whole): Svg {
  const { woman, skin, mood, turn } = who;
  // One left brow serves for both sides, since the right one is mirrored after its move. A
  // positive angle turns it clockwise about 147, 134, which lowers the inner end; a frown thus
  // sinks it by 6 and tips it by 14 degrees.
  const brow = path(
    woman
      ? 'M125 139 Q143 119 168 132 L167 137.5 Q145 128 127 143 Z'
      : 'M123 139 C130 125 150 119 168 130 Q170 136 165 138 C150 130 137 132 126 144 Q121 144 123 139 Z',
    mix(who.hair, INK, 0.25),
  );
  const brows = (BROWS[mood] ?? [undefined, undefined]).map((move) =>
    move ? group(brow, `translate(0 ${-move[0]}) rotate(${move[1]} 147 134)`) : brow,
  );
  const size = woman ? 1.1 : 1;
  // In the order left, right as seen in the picture, like the sides 1 and -1 below: a wink shuts
  // the right eye. Height keeps the plain size, while width follows the turn: a woman's eyes at a
  // turn of 1 are 1.18 and 1.02 wide.
  const shut = [mood === 'beams', mood === 'beams' || mood === 'winks'];
  // The eye that is turned away looks narrower.
  const eyes = ([1, -1] as const).map((side, n) =>
    group(
      shut[n] ? closed(skin) : eye(who, side),
      `translate(${180 - side * 33} 170) scale(${Math.round(size * (1 + 0.07 * side * turn) * 100) / 100} ${size})`,
    ),
  );
  return (
    brows[0] +
    mirrored(brows[1]) +
    eyes.join('') +
    moved(nose(skin, FACES[who.face].nose ?? 'small'), 3 * turn) +
    mouth(who)
  );
}

// ── Glasses ──────────────────────────────────────────────────────────────────────────────────────────────────────

type GlassesName = keyof typeof GLASSES;

/**
 * A new object for each call, so that frames can spread it and then set a thicker line; the spread
 * has to come first, or its width of 5 wins.
 */
const wire = (colour: string, fill = '#ffffff', opacity = 0.16) => ({
  fill,
  'fill-opacity': opacity,
  stroke: colour,
  'stroke-width': 5,
});
/**
 * The pane and its side piece are drawn for the left eye and doubled, while the bridge spans the
 * middle and is drawn once.
 */
const spectacles = (pane: Svg, colour: string): Svg =>
  both(pane + line('M126 165 L113 160', colour, 4)) + line('M172 166 Q180 160 188 166', colour, 4.5);

/**
 * Finished drawings, made once when the module loads, so wire and spectacles have to be defined
 * above them. Functions further up may still use them, as they look them up when called.
 */
const GLASSES = {
  round: spectacles(circle(149, 170, 24, '#ffffff', wire('#3a3a46')), '#3a3a46'),
  square: spectacles(
    path('M124 154 H174 V178 Q172 190 160 190 H138 Q126 190 124 178 Z', '#ffffff', {
      ...wire('#22242f'),
      'stroke-width': 6.5,
      'stroke-linejoin': 'round',
    }),
    '#22242f',
  ),
  winged: spectacles(
    path('M116 150 Q146 146 172 160 Q176 190 150 191 Q126 190 124 168 Z', '#ffffff', {
      ...wire('#b8324f'),
      'stroke-width': 6,
      'stroke-linejoin': 'round',
    }),
    '#b8324f',
  ),
  half: spectacles(
    path('M126 178 H172 Q170 198 149 198 Q128 198 126 178 Z', '#ffffff', wire('#b98a2e', '#ffffff', 0.3)),
    '#b98a2e',
  ),
  dark: spectacles(
    path('M123 156 H175 Q176 190 149 190 Q124 190 123 156 Z', '#262b3a', wire('#262b3a', '#262b3a', 1)) +
      path('M132 162 L146 162 L136 180 Z', '#ffffff', { 'fill-opacity': 0.28 }),
    '#262b3a',
  ),
};
