import type { NineGrid } from '../../src/engine/resource/format.ts';
import type { Tone } from '../../src/ui/skins/tones.ts';
import { picture, type Recipe } from '../recipe.ts';
import { css, mix, palette, shade } from './colour.ts';
import { badge, icon, solid } from './icon.ts';
import {
  circle,
  clipped,
  ellipse,
  gradient,
  path,
  polygon,
  rect,
  starPoints,
  stroke,
  topRounded,
  type Point,
  type Svg,
} from './svg.ts';

/** All but a border of this width may be stretched. */
export const inner = (width: number, height: number, x: number, y = x): NineGrid => [
  x,
  y,
  width - 2 * x,
  height - 2 * y,
];

/** A flat field with round corners. */
export const field = (
  fill: string,
  r = 20,
  options: { border?: string; borderWidth?: number; opacity?: number; size?: number } = {},
): Recipe => {
  const size = options.size ?? 2 * r + 8;
  const line = options.border ? (options.borderWidth ?? 3) : 0;
  return picture(
    size,
    size,
    () =>
      rect(line / 2, line / 2, size - line, size - line, fill, r - line / 2, {
        'fill-opacity': options.opacity,
        stroke: options.border,
        'stroke-width': line || undefined,
      }),
    { grid: inner(size, size, r + 2) },
  );
};

/** A colour as light from above falls on it: lighter at the top, deeper at the foot. */
const rounded = (colour: string, top = 1.22, foot = 0.92) =>
  gradient([
    [0, shade(colour, top)],
    [0.55, colour],
    [1, shade(colour, foot)],
  ]);

/**
 * A plate that lies on a page: light falls on it from above, so that its face takes on colour towards the foot; its lower
 * edge is thick, and a shadow lies below it. Without a rim of its own it has that of the page, a little darker, and is thin.
 */
export const card = (fill: string, rim?: string, r = 16, colour = rim): Recipe => {
  const size = 2 * r + 18;
  const [line, edge] = rim ? [3, 8] : [2, 5];
  return picture(
    size,
    size,
    () => {
      // The shade goes on evenly through what stretches, whatever the height.
      const face = gradient([
        [0.2, mix(fill, '#ffffff', 0.6)],
        [1, mix(fill, colour ?? '#1f2f4c', colour ? 0.22 : 0.07)],
      ]);
      const side = gradient([
        [0, mix(rim ?? fill, '#ffffff', 0.4)],
        [1, rim ?? fill],
      ]);
      return (
        face.define +
        side.define +
        rect(0, 6, size, size - 6, '#1f2f4c', r, { 'fill-opacity': 0.12 }) +
        rect(0, 4, size, size - 5.5, '#1f2f4c', r, { 'fill-opacity': 0.12 }) +
        (rim
          ? rect(0, 0, size, size - 3, shade(mix(rim, colour ?? rim, 0.5), 0.7), r) +
            rect(0, 0, size, size - edge, side.fill, r)
          : rect(0, 0, size, size - 2, '#1f2f4c', r, { 'fill-opacity': 0.13 })) +
        rect(line, line, size - 2 * line, size - edge - 1.5 * line, face.fill, r - line)
      );
    },
    { grid: [r + 2, r + 2, size - 2 * r - 4, 8] },
  );
};

/** The ground of a picture: light behind it, and round where the card is. */
const wellOf = (colour: string, outline: string, grid: NineGrid): Recipe =>
  picture(
    72,
    66,
    () => {
      const light = gradient(
        [
          [0, mix(colour, '#ffffff', 0.62)],
          [1, colour],
        ],
        'radial',
      );
      return light.define + path(outline, colour) + ellipse(36, 33, 36, 33, light.fill);
    },
    { grid },
  );

/** At the left end of a card. */
export const well = (colour: string): Recipe =>
  wellOf(colour, 'M72 0V66H15A15 15 0 0 1 0 51V15A15 15 0 0 1 15 0Z', [16, 16, 55, 34]);

/** At its top. */
export const wellTop = (colour: string): Recipe =>
  wellOf(colour, 'M0 66V15A15 15 0 0 1 15 0H57A15 15 0 0 1 72 15V66Z', [16, 16, 40, 49]);

/** Its slanting end, which stretches to any height. */
export const wellEdge = (colour: string): Recipe =>
  picture(
    22,
    66,
    () =>
      polygon(
        [
          [0, 0],
          [22, 0],
          [6, 66],
          [0, 66],
        ],
        mix(colour, '#ffffff', 0.5),
      ) +
      polygon(
        [
          [0, 0],
          [16, 0],
          [0, 66],
        ],
        colour,
      ),
  );

/** Behind the title of a section, with a slanting end. */
export const titleRibbon = (colour: string, light: string): Recipe =>
  picture(
    64,
    40,
    () => {
      const body = (slant: number, fill: string): Svg =>
        path(`M10 0H${slant}L${slant - 14} 40H10A10 10 0 0 1 0 30V10A10 10 0 0 1 10 0Z`, fill);
      return body(64, light) + body(56, shade(colour, 0.86)) + clipped(body(56, '#ffffff'), rect(0, 0, 64, 37, colour));
    },
    { grid: [14, 14, 24, 12] },
  );

/** What lies on the city or on a dark page: lit from above, with a thick lower edge. */
export const darkPlate = (fill: string, edge: string, r = 14): Recipe => {
  const size = 2 * r + 40;
  return picture(
    size,
    size,
    () =>
      rect(0, 0, size, size, shade(edge, 0.8), r) +
      rect(0, 0, size, size - 3, edge, r) +
      rect(3, 3, size - 6, size - 9, shade(fill, 1.24), r - 3) +
      rect(3, 5, size - 6, size - 11, fill, r - 3),
    { grid: inner(size, size, r + 2) },
  );
};

/** Sunk into a page of this colour: the shadow of its upper edge falls on it, and light on the lower one. */
export const inset = (page: string, tone: string, r = 20): Recipe => {
  const size = 2 * r + 12;
  return picture(
    size,
    size,
    () =>
      rect(0, 0, size, size, mix(page, '#ffffff', 0.7), r) +
      rect(0, 0, size, size - 2, mix(page, tone, 0.3), r) +
      rect(2, 4, size - 4, size - 8, mix(page, '#ffffff', 0.36), r - 2),
    { grid: [r + 2, r + 2, size - 2 * r - 4, 4] },
  );
};

/** Light falls on a page from above: so deep is its colour at the foot. */
const pageFoot = (tone: Tone): string => mix(css(tone.field), css(tone.well), 0.26);

/** A page without a frame, in the same light. */
export const openPage = (tone: Tone): Recipe =>
  picture(
    48,
    48,
    () => {
      const face = gradient([
        [22 / 48, css(tone.field)],
        [26 / 48, pageFoot(tone)],
      ]);
      return face.define + rect(0, 0, 48, 48, face.fill, 20);
    },
    { grid: inner(48, 48, 22) },
  );

/** The frame that every popup stands in: a lit rim, one head down to the light field, and bolts in the lower corners. */
export const popupFrame = (tone: Tone, options: { field: number }): Recipe => {
  const [width, lip, side, lit] = [88, 8, 15, 2.5];
  const fieldTop = options.field;
  const height = fieldTop + 60 + side + lip;
  return picture(
    width,
    height,
    () => {
      const head = gradient([
        [0, shade(css(tone.head), 1.34)],
        [0.4, css(tone.head)],
        [1, css(tone.frame)],
      ]);
      const rim = gradient([
        [0, shade(css(tone.head), 1.7)],
        [0.4, shade(css(tone.head), 1.36)],
        [1, shade(css(tone.frame), 1.24)],
      ]);
      // Above, where tabs stand on it, it is not to be seen.
      const sill = gradient([
        [0.3, css(tone.frame)],
        [1, shade(css(tone.head), 1.36)],
      ]);
      const [fieldWidth, fieldHeight] = [width - 2 * side, height - lip - side - fieldTop];
      // Its colour deepens evenly through what stretches, whatever the height.
      const page = gradient([
        [(24 - lit) / (fieldHeight - lit), css(tone.field)],
        [(36 - lit) / (fieldHeight - lit), pageFoot(tone)],
      ]);
      const bolt = (x: number): Svg =>
        circle(x, height - lip - 14.5, 4.6, css(tone.edge)) +
        circle(x, height - lip - 15, 3.7, shade(css(tone.head), 1.45)) +
        circle(x - 0.8, height - lip - 16, 1.6, '#ffffff', { 'fill-opacity': 0.7 });
      return (
        head.define +
        rim.define +
        sill.define +
        page.define +
        rect(0, 0, width, height, css(tone.edge), 34) +
        rect(2, 2, width - 4, height - lip - 3, rim.fill, 32) +
        rect(6, 6, width - 12, height - lip - 11, css(tone.frame), 28) +
        topRounded(6, 6, width - 12, fieldTop + 14, head.fill, 28) +
        rect(side - 4, fieldTop - 4, fieldWidth + 8, fieldHeight + 8, sill.fill, 24) +
        rect(side - 2, fieldTop - 2, fieldWidth + 4, fieldHeight + 4, css(tone.edge), 22) +
        rect(side, fieldTop, fieldWidth, fieldHeight, shade(css(tone.field), 1.5), 20) +
        rect(side, fieldTop + lit, fieldWidth, fieldHeight - lit, page.fill, 20) +
        bolt(15) +
        bolt(width - 15)
      );
    },
    { grid: [42, fieldTop + 24, width - 84, 12] },
  );
};

/** Light above, gloss on the upper half, a thick dark lip below. */
export const buttonFace = (width: number, height: number, colour: string): Svg => {
  const r = Math.min(24, height * 0.36);
  const lip = Math.round(height * 0.085);
  const face = rounded(colour, 1.3, 0.93);
  const gloss = gradient([
    [0, '#ffffff', 0.5],
    [1, '#ffffff', 0.08],
  ]);
  return (
    face.define +
    gloss.define +
    rect(0, 0, width, height, shade(colour, 0.62), r) +
    rect(0, 0, width, height - lip, shade(colour, 0.84), r) +
    rect(2, 2, width - 4, height - lip - 4, face.fill, r - 2) +
    rect(7, 5, width - 14, height * 0.3, gloss.fill, Math.min(r - 6, height * 0.15))
  );
};

export const button = (width: number, height: number, colour: string): Recipe =>
  picture(width, height, () => buttonFace(width, height, colour), {
    grid: [28, Math.round(height * 0.5), width - 56, 6],
  });

/** A round button with a sign on it. */
export const roundButton = (size: number, colour: string, sign: (middle: number) => Svg): Recipe =>
  picture(size, size, () => {
    const r = size / 2;
    const face = rounded(colour, 1.35, 0.9);
    const gloss = gradient([
      [0, '#ffffff', 0.55],
      [1, '#ffffff', 0],
    ]);
    return (
      face.define +
      gloss.define +
      circle(r, r, r, shade(colour, 0.62)) +
      circle(r, r - 2, r - 2, shade(colour, 0.86)) +
      circle(r, r - 2, r - 4, face.fill) +
      ellipse(r, r * 0.52, r * 0.62, r * 0.34, gloss.fill) +
      sign(r)
    );
  });

/** Strokes about a middle point, in tenths of the size. */
export const sign =
  (size: number, colour: string, width: number, ...lines: Point[][]) =>
  (middle: number) =>
    lines
      .map((line) =>
        stroke(
          line.map(([x, y]) => [middle + x * size, middle + y * size]),
          colour,
          width,
        ),
      )
      .join('');

/** A bar's fill or track; the ends stay round when it is stretched. */
export const bar = (
  colour: string,
  height: number,
  options: { gloss?: boolean; opacity?: number; width?: number; grid?: NineGrid } = {},
): Recipe => {
  const width = options.width ?? height + 12;
  return picture(
    width,
    height,
    () => {
      const fill = rounded(colour, 1.2, 0.9);
      return (
        (options.gloss ? fill.define : '') +
        rect(0, 0, width, height, options.gloss ? fill.fill : colour, height / 2, { 'fill-opacity': options.opacity }) +
        (options.gloss && height > 12
          ? rect(height * 0.3, height * 0.16, width - height * 0.6, height * 0.26, '#ffffff', height * 0.13, {
              'fill-opacity': 0.35,
            })
          : '')
      );
    },
    { grid: options.grid ?? [Math.ceil(height / 2), Math.floor(height / 2) - 1, width - 2 * Math.ceil(height / 2), 2] },
  );
};

/** What a bar runs in: sunk, so that the shadow of its upper edge falls on it. */
export const track = (
  height: number,
  { colour = palette.track, ...more }: { width?: number; grid?: NineGrid; colour?: string } = {},
): Recipe => {
  const plain = bar(colour, height, more);
  const { width } = plain;
  return {
    ...plain,
    draw: () =>
      rect(0, 0, width, height, shade(colour, 0.8), height / 2) + rect(0, 2, width, height - 2, colour, height / 2 - 1),
  };
};

/** The bars of the main screen, from the light on their upper edge to the dark below them. */
export const mainBar = {
  light: '#8fcdfb',
  top: '#3f97dc',
  body: '#2766a8',
  deep: '#174a80',
  edge: '#0e2f57',
} as const;

/** The colours that tell round buttons apart, lit in the middle. What stands on them has another colour than they. */
const grounds = {
  sky: '#4eb4f5',
  indigo: '#7b8cf5',
  violet: '#a883ee',
  rose: '#f688a2',
  orange: '#fba255',
  gold: '#ffcb4d',
  lime: '#93d35c',
  green: '#4fca92',
  sea: '#3ac3d6',
} as const;

/** Which of them a thing has unless told. */
const usual: Partial<Record<keyof typeof grounds, string>> = {
  indigo: 'crossed-swords glowing-star trophy military-medal bullseye pirate-flag fire rocket boxing-glove money-bag',
  violet: 'party-popper label crown handshake carousel-horse globe-showing-asia-australia high-voltage joker',
  rose: 'slot-machine christmas-tree sparkles speech-balloon admission-tickets seedling shopping-cart',
  orange: 'credit-card newspaper top-hat old-key books classical-building bank balance-scale gem-stone',
  gold:
    'calendar tear-off-calendar wrapped-gift ticket mobile-phone link red-paper-lantern red-envelope people-hugging ' +
    'identification-card puzzle-piece japanese-congratulations-button game-die graduation-cap cherries detective',
  lime: 'bouquet triangular-flag ferris-wheel jack-o-lantern busts-in-silhouette wheel pot-of-food',
  green: 'compass receipt package door scroll',
  sea: 'megaphone locked-with-key light-bulb delivery-truck',
};

const usualGround = (thing: string | (() => Svg)): keyof typeof grounds =>
  (Object.keys(usual) as (keyof typeof usual)[]).find(
    (ground) => typeof thing === 'string' && usual[ground]?.split(' ').includes(thing),
  ) ?? 'sky';

/** A round plaque, 96 across, with white rim and an icon or a drawing: the main screen's buttons. */
export const plaque = (thing: string | (() => Svg), ground = usualGround(thing)): Recipe => {
  const size = 96;
  const r = size / 2;
  return picture(size, size, () => {
    const colour = grounds[ground];
    const face = gradient(
      [
        [0, shade(colour, 1.72)],
        [0.55, shade(colour, 1.3)],
        [1, colour],
      ],
      'radial',
    );
    return (
      face.define +
      circle(r, r + 2, r - 2, palette.edge, { 'fill-opacity': 0.35 }) +
      circle(r, r, r - 2, shade(colour, 0.72)) +
      circle(r, r - 2, r - 3, '#ffffff') +
      circle(r, r - 2, r - 7, face.fill) +
      (typeof thing === 'string' ? icon(thing, size * 0.17, size * 0.11, size * 0.66) : thing())
    );
  });
};

/** The colours of groups of buttons, on the main screen and on the business page. */
export const kinds = {
  blue: '#3a9be6',
  violet: '#9a6fe0',
  green: '#3fb47c',
  orange: '#f2953a',
  rose: '#ea5886',
} as const;

/** The same for what lies on the city: as deep as the main screen's bars, so that the sign on it is seen first. */
const tones = (kind: Exclude<keyof typeof kinds, 'blue'>) => ({
  light: shade(kinds[kind], 1.45),
  top: shade(kinds[kind], 1.02),
  body: shade(kinds[kind], 0.8),
  edge: shade(kinds[kind], 0.36),
});

/** What lies on the city and stays behind it: a round button, 96 across, in the colour of the main screen's bars. */
export const token = (thing: string | (() => Svg), kind: keyof typeof kinds = 'blue'): Recipe =>
  picture(96, 96, () => {
    const { light, top, body, edge } = kind === 'blue' ? mainBar : tones(kind);
    const face = gradient([
      [0, top],
      [1, body],
    ]);
    return (
      face.define +
      circle(48, 50, 46, palette.edge, { 'fill-opacity': 0.35 }) +
      circle(48, 48, 46, edge) +
      circle(48, 46, 45, light) +
      circle(48, 47, 42, face.fill) +
      (typeof thing === 'string' ? icon(thing, 14, 8, 68) : thing())
    );
  });

export const iconPicture = (name: string, size: number): Recipe => picture(size, size, () => icon(name, 0, 0, size));

/** An item on nothing, with a smaller thing at its upper corner where asked: the count stands below. */
export const item = (thing: string, addition?: string): Recipe =>
  picture(110, 110, () => solid(thing, 9, 7, 92) + (addition ? badge(addition, 63, 3, 44) : ''));

/** The same where no count stands: the smaller thing lies below, and leaves the larger one's head free. */
export const itemWith = (thing: string, addition: string): Recipe =>
  picture(110, 110, () => solid(thing, 9, 7, 92) + badge(addition, 62, 62, 44));

export const star = (size: number, fill: string, edge: string): Recipe =>
  picture(size, size, () => {
    const points = starPoints(size / 2, size * 0.53, size * 0.44, size * 0.21);
    const face = rounded(fill, 1.4, 0.9);
    const line = { 'stroke-width': size * 0.07, 'stroke-linejoin': 'round' };
    // Every tip has a lit side and a shaded one.
    const shaded = Array.from({ length: 5 }, (_, n) =>
      polygon([points[n * 2], points[n * 2 + 1], [size / 2, size * 0.53]], edge, { 'fill-opacity': 0.28 }),
    );
    return face.define + polygon(points, face.fill, { ...line, stroke: edge }) + shaded.join('');
  });

/** A coin with a sign in its middle: thick, and lit from the upper left. */
export const coinFace = (x: number, y: number, size: number, colour: string, drawing: Svg): Svg => {
  const [cx, cy, r] = [x + size / 2, y + size * 0.475, size * 0.46];
  const rim = gradient(
    [
      [0, shade(colour, 1.8)],
      [0.45, shade(colour, 1.12)],
      [1, shade(colour, 0.84)],
    ],
    'across',
  );
  const glint = path(
    `M${cx - r * 0.84} ${cy - r * 0.16}A${r * 0.86} ${r * 0.86} 0 0 1 ${cx - r * 0.3} ${cy - r * 0.8}`,
    'none',
    {
      stroke: '#ffffff',
      'stroke-width': size * 0.045,
      'stroke-linecap': 'round',
    },
  );
  return (
    rim.define +
    circle(x + size / 2, y + size / 2, size / 2, mix(colour, '#2a1430', 0.78)) +
    circle(cx, cy + size * 0.045, r, shade(colour, 0.62)) +
    circle(cx, cy, r, rim.fill) +
    circle(cx, cy, r * 0.76, shade(colour, 0.66)) +
    circle(cx + r * 0.03, cy + r * 0.04, r * 0.71, shade(colour, 0.94)) +
    glint +
    drawing
  );
};

/** What somebody has decided, in coloured letters: its ground is nearly white, and the edge has the colour. */
export const verdictSign = (colour: string): Recipe =>
  picture(120, 40, () =>
    polygon(
      [
        [2, 2],
        [117, 2],
        [106, 20],
        [117, 38],
        [2, 38],
      ],
      shade(colour, 1.9),
      { stroke: colour, 'stroke-width': 3, 'stroke-linejoin': 'round' },
    ),
  );

export const pill = (width: number, height: number, colour: string, more: Partial<Recipe> = {}): Recipe =>
  picture(
    width,
    height,
    () =>
      rect(0, 0, width, height, shade(colour, 0.76), height / 2) +
      rect(0, 0, width, height - 2.5, shade(colour, 1.18), height / 2) +
      rect(1, 2, width - 2, height - 5, colour, height / 2 - 2),
    {
      grid: [Math.ceil(height / 2), Math.floor(height / 2) - 1, width - 2 * Math.ceil(height / 2), 2],
      ...more,
    },
  );

export const tab = (fill: string, width = 100, height = 64): Recipe =>
  picture(
    width,
    height,
    // Light along the upper edge; below it runs into the page.
    () => topRounded(0, 0, width, height, shade(fill, 1.3), 16) + topRounded(0, 2.5, width, height - 2.5, fill, 15),
    { grid: [20, 20, width - 40, height - 24] },
  );

export const arrow = (size: number, colour: string, turn: 'up' | 'down' | 'right'): Recipe =>
  picture(size, size, () => {
    const degrees = { up: 0, right: 90, down: 180 }[turn];
    const d = 'M16 3 L28 16 L21 16 L21 28 L11 28 L11 16 L4 16 Z';
    const face = rounded(colour, 1.3, 0.84);
    const turned = `rotate(${degrees} ${size / 2} ${size / 2}) scale(${size / 32})`;
    const line = { stroke: '#ffffff', 'stroke-width': 2.5, 'stroke-linejoin': 'round' };
    return face.define + path(d, face.fill, { transform: turned, ...line });
  });

/** A square of light fading outwards. */
export const glow = (size: number, colour: string): Recipe =>
  picture(size, size, () => {
    const light = gradient(
      [
        [0, colour, 0.95],
        [0.45, colour, 0.45],
        [1, colour, 0],
      ],
      'radial',
    );
    return light.define + rect(0, 0, size, size, light.fill);
  });
