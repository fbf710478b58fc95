import { type Gesture, hand, raised, upperArm } from './arms.ts';
import { type Attitude, type AttitudeName, attitudes, type GraspName, grasps, isAttitude } from './attitudes.ts';
import { bodyOf, type Clothes, dressed, type Extra, extras } from './clothes.ts';
import { bent } from './bent.ts';
import { mix, shade } from '../paint/colour.ts';
import { FACES, type FaceName, features, freckles, type Mood, outlineOf, warm, wrinkles } from './features.ts';
import { contour, haze, rim, slope, upon } from '../paint/form.ts';
import { BELOW_HAT, type BeardName, beards, beyondChin, type CutName, cuts, underHat } from './hair.ts';
import { type HatName, hats, isOpenHat } from './hats.ts';
import { both, line, otherSide, scaledAt } from '../paint/halves.ts';
import { onBody, turned } from './turned.ts';
import { blurred, circle, clipped, ellipse, gradient, group, path, rect, type Svg } from '../paint/svg.ts';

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
  /** What the other hand does. It does not show with a head alone either. */
  gesture?: Gesture | AttitudeName;
  /** How he holds what takes both hands. */
  grasp?: GraspName;
  /** How broad the shoulders are, 1 being usual. */
  build?: number;
  /** Degrees by which the head leans to the right. Who has no pose of his own is given one. */
  tilt?: number;
  /** How far the head is turned to the right: 1 or -1 is as far as it goes. Nobody looks straight ahead. */
  turn?: number;
  /** Degrees by which the right shoulder hangs. */
  lean?: number;
  /** Degrees by which what he holds is held out from the chest. */
  aside?: number;
  /** Where the eyes go: 1 to where the head is turned, -1 back over the shoulder. Usually they meet one's own. */
  look?: number;
}

/** How people hold themselves: the head leans and turns, the shoulders hang. */
const POSES = [
  { tilt: -8, turn: 0.85, lean: 3, aside: 0 },
  { tilt: 7, turn: -0.8, lean: -3.4, aside: 24 },
  { tilt: 10, turn: 0.7, lean: -2.4, aside: 22 },
  { tilt: -6, turn: -1, lean: 3.6, aside: 0 },
  { tilt: 5, turn: 1, lean: 2.4, aside: 26 },
  { tilt: -10, turn: -0.7, lean: -2.8, aside: 20 },
];

/** The same for the same person wherever he is shown. */
const poseOf = ({ suit, hair, cut, skin }: Person) =>
  POSES[[...[suit, hair, cut, skin].join('')].reduce((sum, letter) => (sum * 31 + letter.charCodeAt(0)) % 9973, 7) % 6];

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
  look: -0.3,
  ...poseOf(who),
  ...who,
});

type Whole = ReturnType<typeof complete>;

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
const [HEAD, DROP] = [1.13, 24];

/**
 * A person from the waist up, 360 wide and 440 high, friendly and round, with a dark line around, lit from
 * the top left. Heads and half figures are drawn from the same description, so a face is known again wherever it is shown.
 */
export function person(options: Person): Svg {
  const who = complete(options);
  const { hat, hair, tilt, turn, lean } = who;
  const { wide = 1, high = 1 } = FACES[who.face];
  const { back, front } = hat === 'veil' ? cuts.shaven : hat && !isOpenHat(hat) ? underHat(who.cut) : cuts[who.cut];
  const posed = (drawing: Svg): Svg =>
    drawing &&
    group(
      scaledAt(180, 250, wide * HEAD, high * HEAD, drawing),
      `translate(${4 * turn} ${DROP})${tilt ? ` rotate(${tilt} 180 230)` : ''}`,
    );
  const { onFace, onHair, onHat, onBack, side } = turned(turn);
  const [onClothes, onHead] = [true, false].map((isWorn) =>
    who.has.filter((one) => extras[one].isWorn === isWorn).map((one) => extras[one].draw()),
  );
  const behind = bent(back(hair, side) + (isBare(who) ? '' : path(NAPE, shade(hair, 0.8))), onBack);
  const hanging = behind + bent(front(hair, false, side), onHair);
  // Beside a narrow hat nothing shows of the hair that it covers.
  const isCut = hat && hat !== 'veil' && !isOpenHat(hat) && who.cut !== 'ponytail';
  const cap = hat ? bent(hats[hat](who.hatColour), hat === 'veil' ? onFace : onHat) : '';
  const wearing = (drawing: Svg): Svg =>
    group(
      scaledAt(180, 250, who.build * 0.96, 1, bent(drawing, onBody(turn))),
      `translate(180 294) skewY(${lean}) translate(-180 -288)`,
    );
  const attitude: Attitude = isAttitude(who.gesture) ? attitudes[who.gesture] : {};
  /** His arms, for a head that is turned to the right or to the left. */
  const arms = (draw?: (one: Clothes) => Svg): Svg => (draw ? (turn < 0 ? otherSide(draw(who)) : draw(who)) : '');
  const hands =
    (who.holds ? (who.grasp ? grasps[who.grasp](who, who.holds) : hand(who, who.holds, turn < 0, who.aside)) : '') +
    (who.gesture && !isAttitude(who.gesture) ? raised(who, who.gesture, turn < 0) : arms(attitude.before));
  return clipped(
    rect(-20, -20, 400, 460, '#000000'),
    arms(attitude.behind) +
      contour(posed((isCut ? '' : hanging) + cap + bent(onHead.join(''), onHat)) + wearing(bodyOf(who))) +
      (isCut ? posed(clipped(BELOW_HAT, contour(hanging, 6.2))) : '') +
      posed(behind && behind + upon(behind, hairLight(hair, 0.5))) +
      wearing(dressed({ ...who, hidesPocket: !!who.holds && turn > 0 }) + onClothes.join('')) +
      // Between chin and collar, and between cheek and hair.
      contour(posed(skull(who) + bent(beyondChin(who.beard), onFace))) +
      posed(
        face(who, (colour, isShadow) => bent(front(colour, isShadow, side), onHair)) +
          (cap &&
            cap +
              upon(
                cap,
                slope(hat === 'veil' ? [80, 20, 210, 350] : [40, 0, 280, 145], ['#ffffff', 0.32], ['#2a1840', 0.34]),
              ) +
              rim(cap, 4, 0.35)) +
          bent(onHead.join(''), onHat),
      ) +
      hands,
  );
}

/** His arm on the left of the picture by itself, with something in the hand, where the body is cut off too high to show it. */
export const armWith = (who: Person, thing: string): Svg => hand(complete(who), thing, true, 18, 140);

/** What joins that arm to the shoulder, behind a body that is cut off at the shoulders: it has the same place and size. */
export const shoulderOf = (who: Person): Svg => upperArm(complete(who));

/** Both his arms with what he carries, for a picture in which something lies between it and him. */
export const carried = (who: Person): Svg =>
  who.grasp && who.holds ? grasps[who.grasp](complete(who), who.holds) : '';

/**
 * The back of the head, which shows behind the ear. It runs the same way round as the face, since both make up one outline
 * where they are bare.
 */
const NAPE = 'M190 72 V204 L118 199 C106 186 102 170 102 142 C106 90 140 70 190 72 Z';
const isBare = ({ cut, hat }: Whole): boolean => cut === 'shaven' || cut === 'bald' || hat === 'veil';

/** Hair is warm in the light and deep in the shade. Black hair shines like a raven. */
function hairLight(hair: string, strength: number): Svg {
  const isDark = parseInt(hair.slice(1, 3), 16) < 0x48;
  return slope(
    [40, 0, 300, 350],
    [mix(hair, isDark ? '#7f8fd0' : '#ffc078', 0.5), 0.6 * strength],
    [mix(hair, '#180c28', 0.75), 0.85 * strength],
  );
}

/** What is skin of the head, in black. */
function skull(who: Whole): Svg {
  const { onFace, onBack } = turned(who.turn);
  return (
    (isBare(who) && who.hat !== 'veil' ? bent(path(NAPE, '#000000'), onBack) : '') +
    bent(path(outlineOf(who.face, who.mood), '#000000'), onFace)
  );
}

function face(who: Whole, hair: (colour: string, isShadow: boolean) => Svg): Svg {
  const { woman, skin, turn, mood } = who;
  const { chins } = FACES[who.face];
  const { onFace, side } = turned(turn);
  const outline = outlineOf(who.face, who.mood);
  const on = (drawing: Svg): Svg => bent(drawing, onFace);
  const bearded = who.beard && on(beards[who.beard](mix(who.hair, '#8a5a40', 0.12), shade(skin, 0.95), outline, side));
  const brim =
    who.hat === 'veil'
      ? 'M90 80 Q180 60 270 80 V156 Q240 100 180 98 Q120 100 90 156 Z'
      : 'M90 60 H270 V150 Q180 116 90 150 Z';
  const form = gradient(
    [
      [0, mix(skin, '#ffe6bc', 0.42)],
      [0.42, skin],
      [1, warm(skin, 0.3)],
    ],
    'across',
  );
  const ear =
    ellipse(113, 179, 14, 20, warm(skin, side > 0 ? 0.04 : 0.16)) +
    path(
      'M105 172 C107 162 121 162 122 173 C123 182 114 182 115 190 C108 190 104 182 105 172 Z',
      mix(warm(skin, 0.18), '#c8452f', 0.14),
    );
  const shape = skull(who);
  const head = clipped(shape, rect(92, 60, 176, 210, form.fill));
  const front = hair(who.hair, false);
  return (
    form.define +
    (chins ? on(path('M126 220 C130 274 230 274 234 220 Z', warm(skin, 0.2))) : '') +
    head +
    // The hair's shadow on the forehead, the side away from the light, and the round of the cheeks.
    clipped(
      shape,
      haze(264, 200, 62, 96, warm(skin, 0.45), 0.42) +
        haze(190, 260, 90, 26, warm(skin, 0.4), 0.32) +
        (isBare(who) ? haze(140, 96, 30, 18, '#ffffff', 0.4) : '') +
        blurred(
          who.hat && !isOpenHat(who.hat)
            ? path(brim, warm(skin, 0.4))
            : group(hair(warm(skin, 0.4), true), 'translate(5 10)'),
          3.5,
        ) +
        on(
          [136, 222]
            .map((x) => haze(x, 205, 30, 21, mix(skin, '#ff5a50', 0.56), mood === 'shy' ? 0.6 : woman ? 0.45 : 0.32))
            .join('') + haze(140, 192, 20, 10, '#ffffff', 0.2),
        ),
    ) +
    rim(head, -3, 0.2, mix(skin, '#ffe9c8', 0.55)) +
    on(ear) +
    on((who.old ? wrinkles(skin) : '') + (who.freckles ? freckles(skin) : '')) +
    (bearded ? bearded + upon(bearded, slope([100, 170, 160, 130], ['#ffffff', 0.2], ['#1c0f24', 0.34])) : '') +
    on(features(who, side)) +
    (front && front + upon(hair('#ffffff', true), hairLight(who.hair, 1))) +
    (who.glasses ? on(GLASSES[who.glasses]) : '')
  );
}

// ── Glasses ──────────────────────────────────────────────────────────────────────────────────────────────────────

type GlassesName = keyof typeof GLASSES;

const wire = (colour: string, fill = '#ffffff', opacity = 0.16) => ({
  fill,
  'fill-opacity': opacity,
  stroke: colour,
  'stroke-width': 5,
});
const spectacles = (pane: Svg, colour: string): Svg =>
  both(pane + line('M126 165 L113 160', colour, 4)) + line('M172 166 Q180 160 188 166', colour, 4.5);

/** For a masked ball: it lies over the eyes, with a rim of gold. */
const mask = (cloth: string): Svg => {
  const half =
    'M180 156C164 138 134 136 102 132C102 168 112 204 146 204C166 204 172 190 180 188Z M125 171C131 153 165 153 172 176C163 190 133 190 125 171Z';
  return (
    both(
      path(half, cloth, {
        'fill-rule': 'evenodd',
        stroke: '#ffc53d',
        'stroke-width': 5,
        'stroke-linejoin': 'round',
      }),
    ) +
    path('M180 152L190 166L180 182L170 166Z', '#ffe79a', { stroke: '#b9781a', 'stroke-width': 2.5 }) +
    path('M114 144Q136 144 154 150', 'none', {
      stroke: '#ffffff',
      'stroke-width': 5,
      'stroke-linecap': 'round',
      'stroke-opacity': 0.5,
    })
  );
};

const GLASSES = {
  redMask: mask('#d6264e'),
  blackMask: mask('#33284f'),
  greenMask: mask('#118a78'),
  violetMask: mask('#7a3fd0'),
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
