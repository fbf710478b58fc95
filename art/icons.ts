import sharp from 'sharp';
import { underline } from './lights.ts';
import { tintOf } from './paint/icon.ts';
import { iconDrawing } from './paint/iconSet.ts';

/** The sides, in pixels, that things are drawn with. A picture takes the next larger one. */
const SIDES = [32, 48, 64, 96, 128, 192, 256, 384, 512, 768, 1024];

/** How far green may lie below red and blue in what is meant to be white or grey. */
const MAUVE = 60;

const drawn = new Map<string, Promise<string>>();

/** Puts the things that a drawing names into it, each as large as it is shown there. */
export async function withIcons(svg: string): Promise<Buffer> {
  const found = [...wanted(svg)];
  if (!found.length) return Buffer.from(svg);
  const images = await Promise.all(
    found.map(({ name, side, shown }) => {
      const key = `${name} ${side} ${shown}`;
      if (!drawn.has(key)) drawn.set(key, draw(name, side, shown));
      return drawn.get(key)!;
    }),
  );
  let next = 0;
  return Buffer.from(svg.replace(/"icon:[^"]*"/g, () => `"${images[next++]}"`));
}

/** Up to this size on the screen a thing is a sign, with a strong line and round light. Larger ones are drawn as houses are. */
const SIGN = 120;
/** Larger ones that hardly differ are drawn alike. */
const STEP = 40;

/** Every thing that is named, in order, with the pixels that it covers and about how large it is on the screen. */
function* wanted(svg: string): Generator<{ name: string; side: number; shown: number }> {
  const scales = [1];
  for (const [, closes, tag, attributes] of svg.matchAll(/<(\/?)(svg|g|image)\b([^>]*)>/g)) {
    if (closes) {
      scales.pop();
      continue;
    }
    const name = tag === 'image' && /"icon:([^"]*)"/.exec(attributes)?.[1];
    if (name) {
      const pixels = 32 * scales.at(-1)!;
      const shown = SIGN + Math.max(0, Math.ceil((pixels / scales[1] - SIGN) / STEP)) * STEP;
      yield { name, side: SIDES.find((side) => side >= pixels) ?? SIDES.at(-1)!, shown };
    } else if (!attributes.endsWith('/')) scales.push(scales.at(-1)! * scaleOf(tag, attributes));
  }
}

function scaleOf(tag: string, attributes: string): number {
  if (tag === 'svg') {
    const [, width, units] = /\bwidth="([\d.]+)".*viewBox="\S+ \S+ ([\d.]+)/.exec(attributes) ?? [];
    return width ? Number(width) / Number(units) : 1;
  }
  return [...attributes.matchAll(/\bscale\((-?[\d.]+)/g)].reduce((scale, [, by]) => scale * Math.abs(Number(by)), 1);
}

async function draw(called: string, side: number, shown: number): Promise<string> {
  const [name, how, colour] = called.split(' ');
  const isLarge = !how && shown > SIGN;
  const data = await light(name, !how, side, isLarge);
  if (!how) await outline(data, side, isLarge ? (LARGE_LINE * SIGN) / shown : LINE);
  if (how) recolour(data, how === 'flat' ? () => colour : (found) => tintOf(colour, found));
  const png = await sharp(data, { raw: { width: side, height: side, channels: 4 } })
    .png({ compressionLevel: 1 })
    .toBuffer();
  return `data:image/png;base64,${png.toString('base64')}`;
}

async function light(name: string, isRound: boolean, side: number, isLarge: boolean): Promise<Buffer> {
  // A thing is drawn a little smaller, so that its outline has room.
  const square = isRound ? '-0.9 -0.9 33.8 33.8' : '0 0 32 32';
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${side}" height="${side}" viewBox="${square}">${iconDrawing(name)}</svg>`;
  const data = await sharp(Buffer.from(svg)).ensureAlpha().raw().toBuffer();
  whiten(data);
  if (isRound) await round(data, side, isLarge);
  return data;
}

/** How far the light reaches in from a thing's edge, of its side, and how strong it is. */
const [EDGE, LIGHT] = [0.05, 1.25];

/** Light and shade in two steps, as on a wall and its neighbour: soft only where one ends. */
const stepped = (light: number): number => {
  const ramp = (from: number, to: number): number => {
    const part = Math.max(0, Math.min(1, (Math.abs(light) - from) / (to - from)));
    return part * part * (3 - 2 * part);
  };
  return light > 0 ? 0.3 * ramp(0.16, 0.24) : -0.36 * ramp(0.12, 0.2);
};

/** Lights a thing from the upper left, as if it were round and stood in the room, and deepens its colours. */
async function round(thing: Buffer, side: number, isLarge: boolean): Promise<void> {
  const shape = Buffer.alloc(side * side);
  for (let i = 0; i < shape.length; i++) shape[i] = thing[4 * i + 3];
  const soft = await sharp(shape, { raw: { width: side, height: side, channels: 1 } })
    .blur(side * EDGE)
    .toColourspace('b-w')
    .raw()
    .toBuffer();
  const step = Math.round(side * 0.035);
  const heightAt = (x: number, y: number) => (x < 0 || y < 0 || x >= side || y >= side ? 0 : soft[y * side + x]);
  for (let i = 0; i < thing.length; i += 4) {
    if (!thing[i + 3]) continue;
    const [x, y] = [(i / 4) % side, Math.floor(i / 4 / side)];
    const slope = (heightAt(x + step, y + step) - heightAt(x - step, y - step)) / 255;
    const fall = Math.max(-0.75, Math.min(0.75, 0.9 * (LIGHT * slope + 0.16 * (0.5 - y / side))));
    const light = isLarge ? stepped(fall) : fall;
    const grey = 0.3 * thing[i] + 0.59 * thing[i + 1] + 0.11 * thing[i + 2];
    const strongest = Math.max(1, thing[i], thing[i + 1], thing[i + 2]);
    for (let channel = i; channel < i + 3; channel++) {
      const deep = Math.max(0, grey + 1.18 * (thing[channel] - grey));
      // A shade keeps most of the colour's own light, so that yellow turns to gold and not to olive.
      const lit = light > 0 ? deep + (255 - deep) * light : deep * (1 + light * (1.3 - (0.65 * deep) / strongest));
      thing[channel] = Math.max(0, Math.min(255, lit));
    }
  }
}

/** How broad the line around a thing is, of its side; and around a large one, at the size where it begins to be one. */
const [LINE, LARGE_LINE] = [0.03, 0.022];

/** Draws a line around a thing, in a deep shade of what it borders on, as an illustrator would. */
async function outline(thing: Buffer, side: number, line: number): Promise<void> {
  const around = await sharp(thing, { raw: { width: side, height: side, channels: 4 } })
    .blur(Math.max(0.3, side * line))
    .raw()
    .toBuffer();
  underline(thing, around);
}

/** The set paints white and grey things in mauve. Beside the game's own white they look soiled, so that goes. */
function whiten(data: Buffer): void {
  for (let i = 0; i < data.length; i += 4) {
    const missing = Math.min(data[i], data[i + 2]) - data[i + 1];
    if (missing > 0 && missing < MAUVE) data[i + 1] += Math.round(missing * (1 - missing / MAUVE));
  }
}

function recolour(data: Buffer, by: (colour: string) => string): void {
  const known = new Map<number, number>();
  for (let i = 0; i < data.length; i += 4) {
    if (!data[i + 3]) continue;
    const found = data.readUIntBE(i, 3);
    let colour = known.get(found);
    if (colour === undefined) {
      colour = parseInt(by(`#${found.toString(16).padStart(6, '0')}`).slice(1), 16);
      known.set(found, colour);
    }
    data.writeUIntBE(colour, i, 3);
  }
}
