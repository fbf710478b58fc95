import sharp from 'sharp';
import { withIcons } from './icons.ts';
import { type Cut, visibleArea } from './bitmap.ts';
import { lightOf, type Light } from './lights.ts';

type Matrix = readonly [a: number, b: number, c: number, d: number, e: number, f: number];

/** What is blurred is drawn so coarsely that the blur reaches over so many pixels, which nobody can tell. */
const REACH = 2.5;

/** Pixels across, to find out where something stands. */
const SKETCH = 96;

/** Pixels across. So small a picture is drawn whole sooner than looked through. */
const SMALL = 200;

/** The same shadow falls in many pictures. */
const drawn = new Map<string, Promise<string>>();

/** A drawing as the library takes it, with all that takes long to draw already drawn. */
export const prepared = async (svg: string): Promise<Buffer> => withIcons(await withFiltered(svg));

/**
 * Draws what light, shade or blur is laid over beforehand, and puts it where it belongs. The library would do its sums for the
 * whole picture each time, which would take most of the time that all pictures take; so they are done where the thing stands.
 */
async function withFiltered(svg: string): Promise<string> {
  if (!svg.includes(' filter="')) return svg;
  const pieces: (string | Promise<string>)[] = [];
  let from = 0;
  for (const { start, end, around, filter } of filtered(svg)) {
    pieces.push(svg.slice(from, start), asImage(svg, svg.slice(start, end), around, filter));
    from = end;
  }
  return (await Promise.all([...pieces, svg.slice(from)])).join('');
}

interface Filtered {
  start: number;
  end: number;
  /** The transforms that it stands in, the outermost first. */
  around: string[];
  /** The name of a light and its figures, or the definition of a filter that the library knows. */
  filter: string;
}

/** The outermost groups that a filter is laid over. */
function* filtered(svg: string): Generator<Filtered> {
  const filters = new Map([...svg.matchAll(/<filter id="([^"]+)".*?<\/filter>/gs)].map(([text, id]) => [id, text]));
  const open: { transform: string; found?: Pick<Filtered, 'start' | 'filter'> }[] = [];
  let isInside = false;
  for (const { 0: tag, 1: closes, 2: attributes, index } of svg.matchAll(/<(\/?)g\b([^>]*)>/g)) {
    if (!closes) {
      if (attributes.endsWith('/')) continue;
      const named: string = isInside ? '' : (/\bfilter="([^"]*)"/.exec(attributes)?.[1] ?? '');
      const filter = named.startsWith('url(') ? filters.get(named.slice(5, -1)) : named;
      isInside ||= !!filter;
      const transform = /\btransform="([^"]*)"/.exec(attributes)?.[1] ?? '';
      open.push({ transform, found: filter ? { start: index, filter } : undefined });
      continue;
    }
    const { found } = open.pop()!;
    if (!found) continue;
    isInside = false;
    yield { ...found, end: index + tag.length, around: open.map(({ transform }) => transform).filter(Boolean) };
  }
}

async function asImage(svg: string, group: string, around: string[], filter: string): Promise<string> {
  const [, pixels, ...frame] = /\bwidth="([\d.]+)".*?viewBox="(\S+) (\S+) (\S+) (\S+)"/.exec(svg)!.map(Number);
  const [a, b, c, d, e, f] = around.map(matrixOf).reduce(times, [1, 0, 0, 1, 0, 0]);
  const area = a * d - b * c;
  if (!area) return group;
  const scale = Math.sqrt(Math.abs(area));
  const ours = lightOf(filter, (x, y) => [a * x + c * y, b * x + d * y], scale);
  const lit = ours ? group.replace(/ filter="[^"]*"/, '') : group;
  const within = [...lit.matchAll(/ filter="(?:blurred|shadow) ([\d.]+)/g)].map(([, far]) => 3 * Number(far) * scale);
  const inside = around.reduceRight((inner, transform) => `<g transform="${transform}">${inner}</g>`, lit);
  const drawing = needed(svg, inside) + inside;
  const key = [filter, pixels, ...frame, drawing].join(' ');
  if (!drawn.has(key)) {
    const density = pixels / frame[2];
    const light = ours ?? nativeLight(filter, scale);
    const reach = light.reach + Math.max(0, ...within);
    drawn.set(key, draw(drawing, { ...light, reach }, density, frame, ours ? prepared : withIcons));
  }
  const inverse = [d, -b, -c, a, c * f - d * e, b * e - a * f].map((value) => value / area);
  return `<g transform="matrix(${inverse.join(' ')})">${await drawn.get(key)!}</g>`;
}

/** What the library itself lays over the drawing, by a filter that the icon set brings along. */
function nativeLight(filter: string, scale: number): Light {
  const numbers = (name: string): number[] =>
    [...filter.matchAll(new RegExp(`\\b${name}="(-?[\\d.]+)`, 'g'))].map(
      ([, value]) => Math.abs(Number(value)) * scale,
    );
  const reach = 3 * Math.max(0, ...numbers('stdDeviation')) + Math.max(0, ...numbers('dx'), ...numbers('dy'));
  return { reach, lay: (image) => image };
}

async function draw(
  drawing: string,
  { reach, softness, away = [0, 0], lay }: Light,
  density: number,
  frame: number[],
  ready: (svg: string) => Promise<Buffer>,
): Promise<string> {
  const [x, y, width, height] = frame;
  const sketch = SKETCH / Math.max(width, height);
  const edges = [x - reach, y - reach, width + 2 * reach, height + 2 * reach];
  const seen =
    Math.max(width, height) * density < SMALL
      ? { x: 0, y: 0, width: edges[2] * sketch, height: edges[3] * sketch }
      : await standing(drawing, edges, sketch);
  const grain = softness ? Math.min(density, REACH / softness) : density;

  /** On whole pixels of the picture, so that nothing is blurred that should not be. */
  const whole = (from: number, value: number, round: 'floor' | 'ceil'): number =>
    from + Math[round](value * grain) / grain;
  const margin = reach + 1 / sketch + 1 / grain;
  const left = whole(x, seen.x / sketch - reach - margin, 'floor');
  const top = whole(y, seen.y / sketch - reach - margin, 'floor');
  const right = whole(x, (seen.x + seen.width) / sketch - reach + margin, 'ceil');
  const bottom = whole(y, (seen.y + seen.height) / sketch - reach + margin, 'ceil');
  const svg = framed(drawing, [left, top, right - left, bottom - top], grain);
  const image = await lay(sharp(await ready(svg)), grain);
  const png = await image.png({ compressionLevel: 1 }).toBuffer({ resolveWithObject: true });
  return (
    `<image x="${left + away[0]}" y="${top + away[1]}" width="${png.info.width / grain}" height="${png.info.height / grain}" ` +
    `preserveAspectRatio="none" href="data:image/png;base64,${png.data.toString('base64')}"/>`
  );
}

/** Where there is anything of a drawing. A thing of the icon set counts as a full square. */
async function standing(drawing: string, edges: number[], sketch: number): Promise<Cut> {
  const bare = drawing.replace(/ filter="[^"]*"/g, '').replace(/<image href="icon:[^"]*"/g, '<rect fill="#ffffff"');
  const sketched = sharp(Buffer.from(framed(bare, edges, sketch)));
  const { data, info } = await sketched.ensureAlpha().raw().toBuffer({ resolveWithObject: true });
  return visibleArea({ ...info, data });
}

/** A part of a drawing: left, top, width, height, and pixels to a unit. */
function framed(drawing: string, [x, y, width, height]: number[], grain: number): string {
  const [across, down] = [Math.max(1, Math.round(width * grain)), Math.max(1, Math.round(height * grain))];
  return (
    `<svg xmlns="http://www.w3.org/2000/svg" width="${across}" height="${down}" ` +
    `viewBox="${x} ${y} ${across / grain} ${down / grain}">${drawing}</svg>`
  );
}

/** Gradients, masks and the like that the drawing refers to, and what those refer to. */
function needed(svg: string, drawing: string): string {
  const found = new Map<string, string>();
  const follow = (text: string): void => {
    for (const [, id] of text.matchAll(/url\(#([^)]+)\)/g)) {
      if (found.has(id) || drawing.includes(`id="${id}"`)) continue;
      found.set(id, '');
      const named = svg.indexOf(` id="${id}"`);
      // A silhouette keeps the names of what it has no use for.
      if (named < 0) continue;
      const start = svg.lastIndexOf('<', named);
      const end = `</${/\w+/.exec(svg.slice(start, start + 30))![0]}>`;
      const definition = svg.slice(start, svg.indexOf(end, start) + end.length);
      found.set(id, definition);
      follow(definition);
    }
  };
  follow(drawing);
  return `<defs>${[...found.values()].join('')}</defs>`;
}

const times = ([a, b, c, d, e, f]: Matrix, [A, B, C, D, E, F]: Matrix): Matrix => [
  a * A + c * B,
  b * A + d * B,
  a * C + c * D,
  b * C + d * D,
  a * E + c * F + e,
  b * E + d * F + f,
];

/** Of an element's whole `transform`. */
function matrixOf(transform: string): Matrix {
  const steps = [...transform.matchAll(/(\w+)\(([^)]*)\)/g)].map(([, name, list]): Matrix => {
    const [p, q, r, ...rest] = list
      .trim()
      .split(/[\s,]+/)
      .map(Number);
    if (name === 'translate') return [1, 0, 0, 1, p, q || 0];
    if (name === 'scale') return [p, 0, 0, q ?? p, 0, 0];
    if (name === 'skewX') return [1, 0, Math.tan((p * Math.PI) / 180), 1, 0, 0];
    if (name === 'skewY') return [1, Math.tan((p * Math.PI) / 180), 0, 1, 0, 0];
    if (name === 'matrix') return [p, q, r, ...rest] as unknown as Matrix;
    if (name !== 'rotate') throw new Error(`cannot blur within "${name}"`);
    const [sin, cos] = [Math.sin((p * Math.PI) / 180), Math.cos((p * Math.PI) / 180)];
    const [x, y] = [q ?? 0, r ?? 0];
    return [cos, sin, -sin, cos, x - cos * x + sin * y, y - sin * x - cos * y];
  });
  return steps.reduce(times, [1, 0, 0, 1, 0, 0]);
}
