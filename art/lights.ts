import sharp, { type Sharp } from 'sharp';
import type { Bitmap } from './bitmap.ts';

type Place = readonly [x: number, y: number];
type Colour = readonly number[];

/** What a drawing asks for by the name of a filter. All lengths are in units of the picture. */
export interface Light {
  /** How far it reaches beyond what it is laid over. */
  reach: number;
  /** How far everything in it runs out, if nothing of it has an edge. */
  softness?: number;
  /** How far from its place it falls. */
  away?: Place;
  /** Lays it over what is drawn with so many pixels to a unit. */
  lay: (drawn: Sharp, grain: number) => Promise<Sharp> | Sharp;
}

const WHITE: Colour = [255, 255, 255];

/** A name and its figures, as `blurred 6` or `moulded 8 #3b1a52`; `along` tells where a step in the drawing's own units leads. */
export function lightOf(filter: string, along: (x: number, y: number) => Place, scale: number): Light | undefined {
  const [name, ...given] = filter.split(' ');
  const [first, second] = given.map(Number);
  switch (name) {
    case 'blurred': {
      const softness = first * scale;
      return { reach: 3 * softness, softness, lay: (drawn, grain) => softened(drawn, softness * grain) };
    }
    case 'shadow': {
      const softness = first * 0.6 * scale;
      const lay = async (drawn: Sharp, grain: number): Promise<Sharp> =>
        changed(softened(drawn, softness * grain), ({ data }) => {
          const [r, g, b] = colourOf(given[1]);
          for (let i = 0; i < data.length; i += 4) {
            if (!data[i + 3]) continue;
            [data[i], data[i + 1], data[i + 2]] = [r, g, b];
            data[i + 3] *= Number(given[2]);
          }
        });
      return { reach: 3 * softness, softness, away: along(first * 0.35, first), lay };
    }
    case 'moulded': {
      const [shade, light] = [along(-first, -first * 1.3), along(first * 0.7, first * 0.9)];
      const lay = (drawn: Sharp, grain: number): Promise<Sharp> =>
        changed(drawn, async (thing) => {
          const cover = coverOf(thing);
          const [far, near] = await Promise.all(
            [0.902, 0.627].map((soft) => spread(cover, soft * first * scale * grain)),
          );
          turn(thing, far, shade, grain, colourOf(given[1]), 0.5);
          turn(thing, near, light, grain, WHITE, 0.42);
        });
      return { reach: 0, lay };
    }
    case 'chunky': {
      const [shade, light] = [along(-first, -first * 1.25), along(first * 0.6, first * 0.75)];
      const lay = (drawn: Sharp, grain: number): Promise<Sharp> =>
        changed(drawn, async (thing) => {
          const around = await spread(coverOf(thing), first * 0.55 * scale * grain);
          const borders = await softened(sharp(Buffer.from(thing.data), { raw: rawOf(thing) }), second * scale * grain)
            .raw()
            .toBuffer();
          turn(thing, around, shade, grain, [77, 15, 46], 0.38);
          turn(thing, around, light, grain, WHITE, 0.5);
          underline(thing.data, borders);
        });
      return { reach: 3 * second * scale, lay };
    }
    case 'sunk': {
      const lay = (drawn: Sharp): Promise<Sharp> =>
        changed(drawn, ({ data }) => {
          const colour = colourOf(given[0]);
          for (let i = 0; i < data.length; i++) if (i % 4 < 3) data[i] += (colour[i % 4] - data[i]) * second;
        });
      return { reach: 0, lay };
    }
    default:
      return undefined;
  }
}

/** What the line around a thing has of its own: a dark plum. */
const INK: Colour = [14, 7, 20];

/** Puts a line under a thing's edge, in a deep shade of what it borders on; `around` is the thing itself, blurred. */
export function underline(thing: Buffer, around: Buffer): void {
  for (let i = 0; i < thing.length; i += 4) {
    const own = thing[i + 3];
    if (own === 255 || around[i + 3] < 24) continue;
    const line = Math.min(1, (around[i + 3] - 24) / 14) * (255 - own);
    for (const [channel, depth] of INK.entries()) {
      const deep = around[i + channel] * 0.3 + depth;
      thing[i + channel] = (thing[i + channel] * own + deep * line) / (own + line);
    }
    thing[i + 3] = own + line;
  }
}

/**
 * Colours the edges that the thing would no longer cover if it stood so far away. What is cut off by the picture's edge goes on
 * beyond it.
 */
function turn(thing: Bitmap, cover: Buffer, away: Place, grain: number, colour: Colour, strength: number): void {
  const { width, height, data } = thing;
  const [dx, dy] = away.map((far) => Math.round(far * grain));
  const [r, g, b] = colour;
  for (let y = 0; y < height; y++) {
    const row = Math.max(0, Math.min(height - 1, y - dy));
    for (let x = 0, i = y * width * 4; x < width; x++, i += 4) {
      if (!data[i + 3]) continue;
      const column = Math.max(0, Math.min(width - 1, x - dx));
      const from = row * width + column;
      const isInside = row === y - dy && column === x - dx;
      const covered = isInside ? cover[from] : Math.min(cover[from], data[4 * from + 3]);
      if (covered > 253) continue;
      const part = strength * (1 - covered / 255);
      data[i] += (r - data[i]) * part;
      data[i + 1] += (g - data[i + 1]) * part;
      data[i + 2] += (b - data[i + 2]) * part;
    }
  }
}

async function changed(drawn: Sharp, change: (thing: Bitmap) => Promise<void> | void): Promise<Sharp> {
  const { data, info } = await drawn.ensureAlpha().raw().toBuffer({ resolveWithObject: true });
  const thing = { width: info.width, height: info.height, data };
  await change(thing);
  return sharp(data, { raw: rawOf(thing) });
}

const rawOf = ({ width, height }: Bitmap) => ({ width, height, channels: 4 }) as const;

/** The library refuses a blur too small to see. */
const softened = (drawn: Sharp, pixels: number): Sharp => (pixels < 0.3 ? drawn : drawn.blur(pixels));

interface Cover {
  width: number;
  height: number;
  alpha: Buffer;
}

function coverOf({ width, height, data }: Bitmap): Cover {
  const alpha = Buffer.allocUnsafe(width * height);
  for (let i = 0; i < alpha.length; i++) alpha[i] = data[4 * i + 3];
  return { width, height, alpha };
}

const spread = ({ width, height, alpha }: Cover, pixels: number): Promise<Buffer> =>
  softened(sharp(alpha, { raw: { width, height, channels: 1 } }), pixels)
    .toColourspace('b-w')
    .raw()
    .toBuffer();

const colourOf = (text: string): Colour => [1, 3, 5].map((start) => parseInt(text.slice(start, start + 2), 16));
