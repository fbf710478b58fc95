/*
 * Draws a brass code lock, a poster that shows it between two teams, and the buttons, signs, seats
 * and digits around it. The lock is put together from parts that share one system of coordinates,
 * in which body, window and shackle are centred on x = 316; the poster takes the finished lock and
 * scales it down as a whole. Order matters throughout, since each part hides the ends and edges of
 * those before it. The overlay and the two outcomes are pictures of their own, measured to fit the
 * window.
 */
import { founders, rivals } from '../people/cast.ts';
import { palette, shade } from '../paint/colour.ts';
import { icon, tinted } from '../paint/icon.ts';
import { figures, lettering } from '../paint/letters.ts';
import { moulded, raised } from '../paint/moulded.ts';
import { person, type Person } from '../people/person.ts';
import { confetti } from '../paint/sceneParts.ts';
import { staff } from '../people/workforce.ts';
import {
  at,
  circle,
  clipped,
  ellipse,
  gradient,
  path,
  type Point,
  polygon,
  rect,
  stroke,
  type Svg,
} from '../paint/svg.ts';
import { halo, sunburst } from '../paint/sunburst.ts';
import { buttonFace, inner } from '../paint/widgets.ts';
import { picture, pictures } from '../recipe.ts';

const BRASS = { light: '#ffe9a6', mid: '#e9b545', deep: '#b77a1c', dark: '#7d4d0d' };
const STEEL = { light: '#f4f8fa', mid: '#b9c6cf', deep: '#71828f', dark: '#43525e' };
const [WIDTH, HEIGHT] = [632, 568];
/**
 * Centred in the picture: 36 + 560 / 2 = 316, half of WIDTH. It ends at 564, which leaves 4 below.
 * The shackle, the screws and the engravings have their places as plain numbers and do not follow
 * when this is moved.
 */
const BODY = { x: 36, y: 168, width: 560, height: 396 };
/**
 * The pictures of winning and losing take their size from here. The overlay for the wheels does
 * not: its 432 by 240 are written out, the width of the window and the height of a wheel, 252 -
 * 12.
 */
const WINDOW = { x: 100, y: 236, width: 432, height: 252 };

const brushed = (direction: 'down' | 'right' = 'down') =>
  gradient(
    [
      [0, BRASS.light],
      [0.18, BRASS.mid],
      [0.62, '#d39a2f'],
      [1, BRASS.deep],
    ],
    direction,
  );

/** A ring of steel as thick as a thumb, lit from the left. */
function shackle(): Svg {
  const steel = gradient(
    [
      [0, STEEL.deep],
      [0.14, STEEL.light],
      [0.3, STEEL.mid],
      [0.7, STEEL.mid],
      [0.86, STEEL.light],
      [1, STEEL.dark],
    ],
    'right',
  );
  // The arc spans 280, twice its radius of 140, so it is half an ellipse with its top at 126 - 99
  // = 27. Half of the widest line is 25, which leaves 2 to the picture's edge. The legs run to
  // 210, well below the body's top at 168, so that the body covers their ends.
  const arch = 'M176 210 V126 A140 99 0 0 1 456 126 V210';
  const line = (colour: string, width: number): Svg =>
    path(arch, 'none', { stroke: colour, 'stroke-width': width, 'stroke-linejoin': 'round' });
  // One path with three widths: 50 under 42 leaves a dark edge of 4 on either side, and the thin
  // line of 8 is a gleam along the middle.
  return steel.define + line(STEEL.dark, 50) + line(steel.fill, 42) + line('#ffffff55', 8);
}

function screw(x: number, y: number, turn: number): Svg {
  // `turn` is in radians. The slot runs 9 either way from the centre, within the head's radius of
  // 13; a turn of 0.5 gives about 7.9 across and 4.3 down.
  const [dx, dy] = [9 * Math.cos(turn), 9 * Math.sin(turn)];
  return (
    circle(x, y + 2, 14, BRASS.dark) +
    circle(x, y, 13, BRASS.mid) +
    circle(x - 3, y - 4, 8, BRASS.light, { 'fill-opacity': 0.5 }) +
    stroke(
      [
        [x - dx, y - dy],
        [x + dx, y + dy],
      ],
      BRASS.dark,
      4,
    )
  );
}

/** Fine lines across the metal, as a file leaves them. */
const grain = (x: number, y: number, width: number, height: number): Svg =>
  Array.from({ length: Math.floor(height / 7) }, (_, n) =>
    rect(x, y + 7 * n + (n % 3), width, 1.5, n % 2 ? '#ffffff' : BRASS.dark, 0, { 'fill-opacity': 0.09 }),
  ).join('');

function body(): Svg {
  const { x, y, width, height } = BODY;
  const metal = brushed();
  const rim = brushed('right');
  // Serves both as the shape of the clip and as the ground under the grain. The grain is drawn
  // over the whole body, and only this clip keeps it off the rim.
  const face = rect(x + 14, y + 12, width - 28, height - 34, metal.fill, 40);
  // The dark plate reaches 564 and the rim 552, which leaves a foot of 12. The second dark plate
  // lies 2 outside the face on all sides, with a corner of 42 to its 40, and so makes an even line
  // between rim and face.
  return (
    metal.define +
    rim.define +
    ellipse(316, 556, 290, 12, palette.edge, { 'fill-opacity': 0.3 }) +
    rect(x, y + 8, width, height - 8, BRASS.dark, 54) +
    rect(x, y, width, height - 12, rim.fill, 54) +
    rect(x + 12, y + 10, width - 24, height - 30, BRASS.dark, 42) +
    clipped(face, face + grain(x, y, width, height)) +
    path(`M${x + 60} ${y + 5} H${x + width - 60}`, 'none', {
      stroke: '#ffffff',
      'stroke-opacity': 0.7,
      'stroke-width': 4,
      'stroke-linecap': 'round',
    })
  );
}

/** The opening for the wheels, with the axle that carries them. */
function opening(): Svg {
  const { x, y, width, height } = WINDOW;
  const wheels = [0, 1, 2].map((n) => {
    // The wheels begin at 106, 252 and 398 and are 128 wide, with gaps of 18 and a margin of 6 at
    // either end of the window. These numbers do not follow WINDOW.x, and the poster's digits
    // count on the same step of 146.
    const left = 106 + 146 * n;
    const drum = gradient([
      [0, '#8b98a1'],
      [0.25, '#e4ebee'],
      [0.5, '#ffffff'],
      [0.75, '#e4ebee'],
      [1, '#7b8992'],
    ]);
    return drum.define + rect(left, y + 6, 128, height - 12, drum.fill, 12);
  });
  const axle = gradient([
    [0, STEEL.dark],
    [0.4, STEEL.light],
    [1, STEEL.dark],
  ]);
  // The axle goes on before the wheels, so that it is seen only in the gaps and at the ends.
  return (
    rect(x - 10, y - 8, width + 20, height + 18, BRASS.light, 26) +
    rect(x - 8, y - 9, width + 16, height + 14, BRASS.dark, 25) +
    rect(x, y, width, height, '#2b2016', 18) +
    axle.define +
    rect(x, y + height / 2 - 16, width, 32, axle.fill) +
    wheels.join('')
  );
}

/** Sunk into the brass, for letters. */
const engraving = (x: number, y: number, width: number, height: number): Svg =>
  rect(x, y + 2, width, height, '#fff3c8', 14) +
  rect(x, y, width, height, BRASS.deep, 14) +
  rect(x + 3, y + 4, width - 6, height - 6, '#f3cf74', 12);

function lock(): Svg {
  const glass = gradient([
    [0, '#0c2b3a'],
    [1, '#1b4a5e'],
  ]);
  // The shackle comes first, so that the body can hide its legs. The small screen comes last: it
  // spans 184 to 448 and lies over the inner edges of both legs. The screws stand 244 to either
  // side of the middle, each with a turn of its own.
  return (
    shackle() +
    body() +
    engraving(66, 184, 500, 46) +
    opening() +
    engraving(206, 496, 220, 58) +
    screw(72, 206 + 40, 0.5) +
    screw(560, 206 + 40, 2.2) +
    screw(72, 522, 1.1) +
    screw(560, 522, 0.2) +
    glass.define +
    rect(184, 66, 264, 98, STEEL.dark, 20) +
    rect(184, 62, 264, 98, STEEL.mid, 20) +
    rect(192, 69, 248, 84, glass.fill, 14) +
    rect(200, 73, 232, 18, '#ffffff', 9, { 'fill-opacity': 0.1 })
  );
}

/** The game in one picture: two teams of three detectives at one lock. */
function poster(): Svg {
  const [width, height] = [652, 480];
  // Tool and gesture are taken away before `more` is spread, so a sleuth has empty hands unless
  // the caller gives a tool back, as the captains get theirs.
  const sleuth = (who: Person, x: number, y: number, size: number, more: Person): Svg =>
    at(x, y, person({ ...who, hat: 'trilby', holds: undefined, gesture: undefined, ...more }), size);
  const blue = { hatColour: '#2f6fc0', suit: '#2f5f9e' } as const;
  const red = { hatColour: '#c2385a', suit: '#a83250' } as const;
  // Their coats go on behind those before them.
  const team =
    rect(96, 200, 90, 90, shade(blue.suit, 0.95)) +
    rect(466, 200, 90, 90, shade(red.suit, 0.95)) +
    sleuth(rivals[1], 74, 36, 0.4, { ...blue, turn: 1, look: 0.8, mood: 'muses' }) +
    sleuth(founders[4], -18, 70, 0.46, { ...blue, turn: 1, look: 0.9, mood: 'smirks' }) +
    sleuth(staff[31], 434, 36, 0.4, { ...red, turn: -1, look: 0.8, mood: 'wonders' }) +
    sleuth(rivals[19], 504, 70, 0.46, { ...red, turn: -1, look: 0.9, mood: 'grins' });
  const captains =
    sleuth(founders[1], -44, 208, 0.66, {
      ...blue,
      turn: 1,
      look: 0.9,
      aside: 0,
      mood: 'beams',
      holds: 'magnifying-glass-tilted-left',
    }) + sleuth(founders[2], 458, 208, 0.66, { ...red, turn: -1, look: 0.9, aside: 0, mood: 'proud', holds: 'key' });
  // Written in the lock's own coordinates: 170 is the middle of the first wheel, 106 + 64, and 362
  // the middle of the window, 236 + 126. The digits therefore have to be scaled together with the
  // lock.
  const code = [...'472'].map((digit, n) => lettering(digit, 170 + 146 * n, 362, 100, '#26323b', '#ffffff'));
  const half = (points: readonly Point[], light: string, deep: string): Svg => {
    const wall = gradient([
      [0, deep],
      [1, light],
    ]);
    return wall.define + polygon(points, wall.fill);
  };
  const floor = gradient([
    [0, '#3a2a6a'],
    [1, '#221a48'],
  ]);
  // The two halves share the slanted edge from (390, 0) to (262, 480), so they meet without a gap.
  // The lock lies between the team and the captains. At 0.645 its middle falls on 122 + 316 *
  // 0.645, about 326, which is half of the poster's width.
  const all =
    half(
      [
        [0, 0],
        [390, 0],
        [262, height],
        [0, height],
      ],
      '#5cc0f2',
      '#1f63b4',
    ) +
    half(
      [
        [390, 0],
        [width, 0],
        [width, height],
        [262, height],
      ],
      '#ff8fa0',
      '#b52a55',
    ) +
    sunburst(width / 2, 250, 520, '#ffffff', 0.34) +
    halo(width / 2, 240, 300, '#fff6cf', 0.95) +
    floor.define +
    ellipse(width / 2, height + 30, 560, 92, floor.fill) +
    team +
    raised(at(122, 66, lock() + code.join(''), 0.645), 10) +
    captains;
  return clipped(rect(0, 0, width, height, '#ffffff', 20), all);
}

/** Over the wheels: they turn away above and below, and two marks show the line that counts. */
function shadeOfWheels(): Svg {
  // The third number of a stop is its opacity. The middle is left clear, and both halves darken
  // alike towards the ends.
  const dark = gradient([
    [0, '#1d1408', 0.78],
    [0.3, '#1d1408', 0.12],
    [0.5, '#1d1408', 0],
    [0.7, '#1d1408', 0.12],
    [1, '#1d1408', 0.78],
  ]);
  // `x` is the side on the picture's edge and `tip` the point that looks inwards. Both marks are
  // centred on 120, half the height, and so is the band between the two lines.
  const mark = (x: number, tip: number): Svg =>
    polygon(
      [
        [x, 104],
        [tip, 120],
        [x, 136],
      ],
      palette.red,
      { stroke: '#ffffff', 'stroke-width': 2 },
    );
  const line = (y: number): Svg => rect(6, y, 420, 3, BRASS.mid, 1, { 'fill-opacity': 0.9 });
  return dark.define + rect(0, 0, 432, 240, dark.fill) + line(79) + line(158) + mark(0, 16) + mark(432, 416);
}

const plate = (colour: string) => picture(320, 84, () => buttonFace(320, 84, colour), { grid: [40, 34, 240, 12] });

/**
 * Paints the whole icon in one colour. The signs with Blue in their names do not come through
 * here; they show the icon in its own colours.
 */
const sign = (name: string, colour: string) => picture(64, 64, () => tinted(icon(name, 2, 2, 60), colour));

/** What stands in the lock's window when the code is out, in place of the wheels. */
function outcome(light: string, deep: string, things: Svg, glad: boolean): Svg {
  const { width, height } = WINDOW;
  // The rays and the halo spread from a point above the window's true middle of 126, about where
  // the large things stand.
  const [x, y] = [width / 2, 108];
  const wall = gradient(
    [
      [0, light],
      [0.55, deep],
      [1, shade(deep, 0.55)],
    ],
    'radial',
  );
  const edge = gradient([
    [0, '#10101c', 0.55],
    [0.12, '#10101c', 0],
    [0.9, '#10101c', 0],
    [1, '#10101c', 0.4],
  ]);
  // The wall is larger than the window and centred on (216, 111), close to the centre of the rays;
  // the clip cuts off the rest. The edge goes on last, so that it darkens the things as well.
  // Without `glad` there is neither halo nor confetti, and the rays fall from 0.5 to 0.12.
  return clipped(
    rect(0, 0, width, height, '#000000', 18),
    wall.define +
      edge.define +
      rect(-40, -140, width + 80, height + 250, wall.fill) +
      sunburst(x, y, 330, '#ffffff', glad ? 0.5 : 0.12) +
      (glad ? halo(x, y, 150, '#fff6cf', 0.95) + confetti(width, height - 60, 46, 5, CONFETTI) : '') +
      raised(things, 7) +
      rect(0, 0, width, height, edge.fill),
  );
}
/**
 * `outcome` above reads this constant, so it can run only once this line has been reached; its
 * calls are in the drawing callbacks of the set below.
 */
const CONFETTI = ['#ffffff', '#ffe27a', '#5cd0ff', '#ff8fb4', '#8ee67a'];

/**
 * `x` and `y` are the star's centre, and the icon is 2.2 times `size` across. Those of the win
 * come in pairs about 216: 72 with 360, and 118 with 314.
 */
const star = (x: number, y: number, size: number): Svg => icon('star', x - size * 1.1, y - size * 1.1, size * 2.2);

/** The code lock, and the seats around it. */
export const decode = pictures('DecodeGame', {
  DecodeGame_Lock_png: picture(WIDTH, HEIGHT, lock),
  DecodeGame_Poster_png: picture(652, 480, poster, { alone: true }),
  DecodeGame_Shade_png: picture(432, 240, shadeOfWheels),
  DecodeGame_Plate_png: picture(146, 70, () => engraving(0, 0, 146, 68)),
  DecodeGame_DecodeBtn_Gray_png: plate('#8fa1ad'),
  DecodeGame_DecodeBtn_Blue_png: plate(palette.blue),
  DecodeGame_DecodeBtn_Red_png: plate(palette.red),
  DecodeGame_DecodeBtn_Green_png: plate(palette.green),
  DecodeGame_Text_Match_png: sign('magnifying-glass-tilted-left', '#ffffff'),
  DecodeGame_Text_Match_Blue_png: picture(64, 64, () => icon('magnifying-glass-tilted-left', 2, 2, 60)),
  DecodeGame_Text_Matching_png: picture(64, 64, () => icon('hourglass-not-done', 2, 2, 60)),
  DecodeGame_Text_Rematch_png: picture(64, 64, () => icon('crossed-swords', 2, 2, 60)),
  DecodeGame_Text_ConfirmPW_png: sign('key', '#ffffff'),
  DecodeGame_Text_ConfirmPW_Blue_png: picture(64, 64, () => icon('key', 2, 2, 60)),
  DecodeGame_Text_PWTooBig_png: picture(64, 64, () =>
    path('M32 56 L10 30 H23 V8 H41 V30 H54 Z', '#ffffff', { 'stroke-linejoin': 'round' }),
  ),
  DecodeGame_Text_PWTooSmall_png: picture(64, 64, () =>
    path('M32 8 L54 34 H41 V56 H23 V34 H10 Z', '#ffffff', { 'stroke-linejoin': 'round' }),
  ),
  DecodeGame_RoleHeadBG_png: picture(206, 96, () => seat(palette.frame, palette.edge, '#3f7fab'), {
    grid: inner(206, 96, 94, 40),
  }),
  DecodeGame_RoleHeadBG_Free_png: picture(206, 96, () => seat('#dcebf4', '#c3dae7', '#b4d0e1'), {
    grid: inner(206, 96, 94, 40),
  }),
  DecodeGame_RoleHeadBG_Selected_png: picture(206, 96, () => seat('#3f9d54', '#fff1a8', '#74cf7f'), {
    grid: inner(206, 96, 94, 40),
  }),
  DecodeGame_WIN_png: picture(WINDOW.width, WINDOW.height, () =>
    outcome(
      '#ffd54a',
      '#e0562c',
      icon('trophy', 132, 16, 168) + star(72, 96, 34) + star(360, 96, 34) + star(118, 46, 24) + star(314, 46, 24),
      true,
    ),
  ),
  DecodeGame_LOSE_png: picture(WINDOW.width, WINDOW.height, () =>
    outcome('#8fa6bc', '#3d5570', icon('locked', 146, 22, 140) + icon('cloud-with-rain', 250, 12, 96), false),
  ),
});

/** A plate for a head and a name. */
function seat(ground: string, rim: string, head: string): Svg {
  // The rim ends at 92 above a foot of 4, and the ground leaves 3 of it all round. The square for
  // the head ends at x = 87, short of the 94 that the callers give to `inner` for their grid; a
  // wider square has to stay within that.
  return (
    rect(0, 3, 206, 93, shade(rim, 0.75), 20) +
    rect(0, 0, 206, 92, rim, 20) +
    moulded(rect(3, 3, 200, 86, ground, 17), 4, shade(ground, 0.4)) +
    rect(7, 8, 80, 80, head, 16)
  );
}

/**
 * The dark digits have the same two colours as the code on the poster, where they are written out
 * again.
 */
export const decodeNumbers = pictures('DecodeGame_Number', {
  ...figures((n) => `DecodeGame_NumberBlack_${n}_png`, [56, 72], 64, '#26323b', '#ffffff'),
  ...figures((n) => `DecodeGame_NumberGreen_${n}_png`, [56, 72], 64, '#12a150', '#d9ffe4'),
});
