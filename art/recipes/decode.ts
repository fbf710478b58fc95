import { mix, palette, shade } from '../paint/colour.ts';
import { icon, tinted } from '../paint/icon.ts';
import { figures, lettering } from '../paint/letters.ts';
import { moulded, raised } from '../paint/moulded.ts';
import {
  at,
  circle,
  clipped,
  ellipse,
  gradient,
  path,
  polygon,
  rect,
  starPoints,
  stroke,
  type Svg,
} from '../paint/svg.ts';
import { halo, sunburst } from '../paint/sunburst.ts';
import { buttonFace, inner } from '../paint/widgets.ts';
import { picture, pictures } from '../recipe.ts';

const BRASS = { light: '#ffe9a6', mid: '#e9b545', deep: '#b77a1c', dark: '#7d4d0d' };
const STEEL = { light: '#f4f8fa', mid: '#b9c6cf', deep: '#71828f', dark: '#43525e' };
const [WIDTH, HEIGHT] = [632, 568];
const BODY = { x: 36, y: 168, width: 560, height: 396 };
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
  const arch = 'M176 210 V118 A140 112 0 0 1 456 118 V210';
  const line = (colour: string, width: number): Svg =>
    path(arch, 'none', { stroke: colour, 'stroke-width': width, 'stroke-linejoin': 'round' });
  return steel.define + line(STEEL.dark, 50) + line(steel.fill, 42) + line('#ffffff55', 8);
}

function screw(x: number, y: number, turn: number): Svg {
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
  const face = rect(x + 14, y + 12, width - 28, height - 34, metal.fill, 40);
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

/** The game in one picture: two teams of three at one lock. */
function poster(): Svg {
  const [width, height] = [652, 400];
  const teams = [0, 1, 2].flatMap((n) => [
    icon('woman-detective', 18, 18 + 122 * n, 116),
    icon('man-detective', width - 134, 18 + 122 * n, 116),
  ]);
  const code = [...'472'].map((digit, n) => lettering(digit, 170 + 146 * n, 362, 100, '#26323b', '#ffffff'));
  const half = polygon(
    [
      [390, 0],
      [width, 0],
      [width, height],
      [262, height],
    ],
    '#f0708a',
  );
  const all =
    rect(0, 0, width, height, '#4aa8e0') +
    half +
    sunburst(width / 2, height / 2, 420, '#ffffff', 0.5) +
    halo(width / 2, height / 2, 260, '#fff6cf', 0.9) +
    raised(at(128, -4, lock() + code.join(''), 0.625), 9) +
    raised(teams.join(''), 7);
  return clipped(rect(0, 0, width, height, '#ffffff', 20), all);
}

/** Over the wheels: they turn away above and below, and two marks show the line that counts. */
function shadeOfWheels(): Svg {
  const dark = gradient([
    [0, '#1d1408', 0.78],
    [0.3, '#1d1408', 0.12],
    [0.5, '#1d1408', 0],
    [0.7, '#1d1408', 0.12],
    [1, '#1d1408', 0.78],
  ]);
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

const sign = (name: string, colour: string) => picture(64, 64, () => tinted(icon(name, 2, 2, 60), colour));

function outcome(light: string, deep: string, things: Svg, rays: boolean): Svg {
  const glow = gradient(
    [
      [0, light, 0.95],
      [0.6, light, 0.5],
      [1, light, 0],
    ],
    'radial',
  );
  const beams = Array.from({ length: 12 }, (_, n) => {
    const [from, to] = [(n * Math.PI) / 6, ((n + 0.45) * Math.PI) / 6];
    return polygon(
      [
        [200, 130],
        [200 + 190 * Math.cos(from), 130 + 190 * Math.sin(from)],
        [200 + 190 * Math.cos(to), 130 + 190 * Math.sin(to)],
      ],
      '#ffffff',
      { 'fill-opacity': 0.5 },
    );
  });
  const frame = rect(0, 0, 400, 260, '#000000', 20);
  const seal =
    raised(moulded(polygon(starPoints(200, 130, 118, 104, 22), deep), 7, shade(deep, 0.3)), 8) +
    moulded(circle(200, 130, 94, mix(light, deep, 0.25)), 6, deep);
  return clipped(
    frame,
    glow.define + rect(0, -70, 400, 400, glow.fill) + (rays ? beams.join('') : '') + seal + raised(things, 6),
  );
}

const star = (x: number, y: number, size: number): Svg => icon('star', x - size * 1.1, y - size * 1.1, size * 2.2);

/** The code lock, and the seats around it. */
export const decode = pictures('DecodeGame', {
  DecodeGame_Lock_png: picture(WIDTH, HEIGHT, lock),
  DecodeGame_Poster_png: picture(652, 400, poster),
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
  DecodeGame_WIN_png: picture(400, 260, () =>
    outcome(
      '#ffe27a',
      '#d8442f',
      icon('trophy', 132, 62, 136) + star(64, 66, 30) + star(338, 66, 30) + star(200, 34, 36),
      true,
    ),
  ),
  DecodeGame_LOSE_png: picture(400, 260, () =>
    outcome('#a9bccb', '#4d6273', icon('cloud-with-rain', 134, 66, 132), false),
  ),
});

/** A plate for a head and a name. */
function seat(ground: string, rim: string, head: string): Svg {
  return (
    rect(0, 3, 206, 93, shade(rim, 0.75), 20) +
    rect(0, 0, 206, 92, rim, 20) +
    moulded(rect(3, 3, 200, 86, ground, 17), 4, shade(ground, 0.4)) +
    rect(7, 8, 80, 80, head, 16)
  );
}

export const decodeNumbers = pictures('DecodeGame_Number', {
  ...figures((n) => `DecodeGame_NumberBlack_${n}_png`, [56, 72], 64, '#26323b', '#ffffff'),
  ...figures((n) => `DecodeGame_NumberGreen_${n}_png`, [56, 72], 64, '#12a150', '#d9ffe4'),
});
