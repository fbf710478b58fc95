/*
 * Draws headgear as strings of SVG markup: a function takes the hat's colour and joins its shapes
 * with +. What comes later in the string is painted over what comes earlier, so bands and brims
 * tend to follow the crown and cover its edge. The shapes fit an unposed head whose middle is x
 * 180, and person() looks a function up by name, then bends, scales and tilts its result together
 * with the head.
 */
import { mix, shade } from '../paint/colour.ts';
import { both, line } from '../paint/halves.ts';
import { circle, ellipse, path, polygon, starPoints, type Svg } from '../paint/svg.ts';

/**
 * Shared by cap and beanie, so a change here moves both. It closes with a straight edge at y 118,
 * which the cap's brim must cover.
 */
const DOME = 'M100 118 C92 64 132 34 180 34 C228 34 268 64 260 118 Z';
const light = (d: string): Svg => path(d, '#ffffff', { 'fill-opacity': 0.2 });

/** Hats in a colour of their own, set on a head of the usual size. */
export const hats = {
  // The seam stops at y 96 because the brim's upper edge is at (112 + 2 * 84 + 112) / 4 = 98 in
  // the middle. The button hides its other end.
  cap: (colour) =>
    path(DOME, colour) +
    light('M112 98 C112 66 136 46 166 42 C146 58 134 76 132 104 Z') +
    line('M180 34 V96', shade(colour, 0.82), 3) +
    circle(180, 35, 7, shade(colour, 0.8)) +
    path(
      'M100 112 Q180 84 260 112 C270 124 270 134 258 138 Q180 108 102 138 C90 134 90 124 100 112 Z',
      shade(colour, 0.78),
    ),
  flatCap: (colour) =>
    path('M96 114 C80 78 126 36 196 38 C256 40 286 78 266 114 Q180 84 96 114 Z', colour) +
    light('M110 92 C118 62 154 46 190 46 C158 58 138 74 130 98 Z') +
    path('M94 116 Q180 78 268 116 Q264 132 250 132 Q180 104 110 132 Q96 132 94 116 Z', shade(colour, 0.75)),
  // The crest runs down to y 106 and the shell to 110. The brim, starting at 98 in the middle, has
  // to come later to hide both ends.
  helmet: (colour) =>
    path('M98 110 C94 54 134 26 180 26 C226 26 266 54 262 110 Z', colour) +
    path('M164 28 H196 L200 106 H160 Z', shade(colour, 1.35)) +
    light('M112 100 C110 66 126 46 148 38 C136 58 132 78 132 102 Z') +
    path('M84 114 Q180 82 276 114 Q278 130 262 130 Q180 104 98 130 Q82 130 84 114 Z', shade(colour, 0.84)),
  // The creases start at y 84, below the band's upper edge, so they seem to come out of it. The
  // last line repeats the curve of the band's lower edge; change both together.
  toque: (colour) =>
    path('M112 92 C78 84 84 34 122 38 C132 6 176 0 192 18 C222 4 252 18 250 44 C280 48 276 88 248 92 Z', colour) +
    line('M148 84 Q144 62 150 48 M184 84 V50 M218 84 Q222 64 214 50', shade(colour, 0.88), 4) +
    path('M108 84 Q180 66 252 84 L254 120 Q180 98 106 120 Z', shade(colour, 0.95)) +
    line('M106 120 Q180 98 254 120', shade(colour, 0.82), 3),
  beret: (colour) =>
    path('M92 112 C62 74 130 24 206 26 C284 28 308 78 266 108 C222 98 138 100 92 114 Z', colour) +
    light('M108 92 C112 62 160 38 206 38 C166 50 138 70 128 94 Z') +
    line('M192 28 Q194 18 202 14', shade(colour, 0.8), 6) +
    line('M98 116 Q180 84 262 110', shade(colour, 0.72), 8),
  straw: (colour) =>
    path('M118 104 C112 50 140 30 180 30 C220 30 248 50 242 104 Z', colour) +
    light('M128 84 C128 56 142 42 166 38 C150 54 146 70 146 88 Z') +
    path('M116 100 Q180 78 244 100 L243 82 Q180 62 117 82 Z', '#c8503f') +
    path(
      'M46 126 C70 98 130 90 180 90 C230 90 290 98 314 126 C280 134 230 112 180 112 C130 112 80 134 46 126 Z',
      shade(colour, 0.92),
    ),
  // The dent in the crown sinks to y 40 at the middle, from 32 on either side.
  trilby: (colour) =>
    path('M112 104 C108 56 124 28 152 32 Q180 48 208 32 C236 28 252 56 248 104 Z', colour) +
    light('M122 88 C120 60 130 44 150 40 C142 56 140 72 142 90 Z') +
    path('M112 104 Q180 80 248 104 L247 84 Q180 60 113 84 Z', shade(colour, 0.6)) +
    path(
      'M74 112 C110 92 140 92 180 92 C220 92 250 92 286 112 C272 134 230 112 180 112 C130 112 88 134 74 112 Z',
      shade(colour, 0.84),
    ),
  // Peak and star keep their own colours whatever the hat's colour. The star is centred on y 76,
  // just where the band's upper edge passes the middle, so it must follow both band and crown.
  peaked: (colour) =>
    path('M82 76 C90 34 140 26 180 26 C220 26 270 34 278 76 L254 104 H106 Z', colour) +
    light('M98 72 C106 48 136 38 168 38 C138 48 122 62 116 88 Z') +
    path('M106 86 Q180 66 254 86 L256 112 Q180 92 104 112 Z', shade(colour, 0.66)) +
    path('M104 110 Q180 90 256 110 Q262 130 246 132 Q180 108 114 132 Q98 130 104 110 Z', '#262a38') +
    polygon(starPoints(180, 76, 15, 7), '#ffc53d'),
  // The ribs follow the arched band, which is 168 wide from x 96: at x 120 one starts near y 92.8,
  // at 168 near 86.3. Without the join, commas would end up in the markup.
  beanie: (colour) =>
    path(DOME, colour) +
    circle(180, 30, 17, shade(colour, 1.3)) +
    light('M112 98 C112 66 136 46 166 42 C146 58 134 76 132 104 Z') +
    path('M96 100 Q180 72 264 100 L264 128 Q180 102 96 128 Z', shade(colour, 0.84)) +
    [120, 144, 168, 192, 216, 240]
      .map((x) => line(`M${x} ${98 - 12 * Math.sin(((x - 96) / 168) * Math.PI)}v18`, shade(colour, 0.7), 3))
      .join(''),
  // The tails go first, so that the cloth covers the ends where they are tied.
  kerchief: (colour) =>
    path('M254 96 L302 92 L284 118 L306 138 L256 118 Z', shade(colour, 0.8)) +
    path('M98 126 C88 66 132 38 180 38 C228 38 272 66 262 126 Q180 78 98 126 Z', colour) +
    [
      [134, 78],
      [164, 58],
      [196, 72],
      [226, 66],
      [240, 94],
      [120, 104],
    ]
      .map(([x, y]) => circle(x, y, 5.5, '#ffffff', { 'fill-opacity': 0.75 }))
      .join('') +
    line('M98 126 Q180 78 262 126', shade(colour, 0.78), 5),
  // Only the left folds are written out, and both() supplies the right ones. The light stays
  // outside it, since it falls from the left.
  turban: (colour) =>
    path(
      'M98 136 C70 70 122 20 180 20 C238 20 290 70 262 136 C246 114 216 106 180 86 C144 106 114 114 98 136 Z',
      colour,
    ) +
    light('M100 104 C96 66 130 36 166 34 C136 50 120 72 116 106 Z') +
    both(line('M110 102 Q138 86 176 46 M104 80 Q132 68 164 34', shade(colour, 0.8), 4)) +
    path('M180 86 C163 73 163 48 180 36 C197 48 197 73 180 86 Z', mix(colour, '#ffc53d', 0.75)),
  // The board must follow the skullcap to hide its flat top at y 70. The tassel begins at 112,
  // overlapping the cord that ends at 116.
  mortarboard: (colour) =>
    path('M108 70 C104 96 104 112 100 128 Q180 96 260 128 C256 112 256 96 252 70 Z', shade(colour, 0.8)) +
    line('M101 124 Q180 92 259 124', '#ffc53d', 6) +
    path('M180 12 L316 54 L180 102 L44 54 Z', colour) +
    light('M180 22 L284 53 L180 60 L76 53 Z') +
    line('M180 56 Q110 58 84 72 V116', '#ffc53d', 6) +
    path('M76 112 H92 L96 146 H72 Z', '#ffc53d') +
    circle(180, 55, 8, '#ffe08a'),
  /** It goes round the whole face. */
  veil: (colour) =>
    path(
      'M180 38 C98 38 84 118 92 180 C96 226 100 262 82 316 Q180 372 278 316 C260 262 264 226 268 180 C276 118 262 38 180 38 Z M180 88 C222 88 244 112 244 156 C244 206 218 246 180 246 C142 246 116 206 116 156 C116 112 138 88 180 88 Z',
      colour,
      { 'fill-rule': 'evenodd' },
    ) +
    light('M104 150 C96 92 130 52 170 48 C132 68 116 100 112 150 Z') +
    line('M132 234 Q170 288 246 268 M118 262 Q170 314 252 296', shade(colour, 0.84), 4) +
    line('M116 156 C116 112 138 88 180 88 C222 88 244 112 244 156', shade(colour, 0.78), 4),
  // The oval sits at y 100, the top of the arc: (118 + 2 * 82 + 118) / 4.
  hairband: (colour) => line('M106 118 Q180 82 254 118', colour, 15) + ellipse(180, 100, 9, 9, shade(colour, 1.4)),
} satisfies Record<string, (colour: string) => Svg>;

/**
 * Follows the keys above, which satisfies keeps as exact names. A new hat counts as closed in
 * isOpenHat, so person() takes its hair from underHat; a tall one also belongs in the portraits'
 * TALL list, which the compiler does not check against these names.
 */
export type HatName = keyof typeof hats;

/** Those that leave the hair on top of the head in sight. */
export const isOpenHat = (hat: HatName): boolean => hat === 'hairband';
