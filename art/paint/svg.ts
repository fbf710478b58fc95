/** Pieces of SVG text. A picture is the text inside the <svg> tag; the builder adds the tag. */
export type Svg = string;
export type Point = readonly [x: number, y: number];

type Attributes = Record<string, string | number | undefined>;

const round = (value: number) => Math.round(value * 100) / 100;

export function tag(name: string, attributes: Attributes, inside = ''): Svg {
  const text = Object.entries(attributes)
    .filter(([, value]) => value !== undefined)
    .map(([key, value]) => ` ${key}="${typeof value === 'number' ? round(value) : value}"`)
    .join('');
  return inside ? `<${name}${text}>${inside}</${name}>` : `<${name}${text}/>`;
}

export const rect = (x: number, y: number, width: number, height: number, fill: string, r = 0, more: Attributes = {}) =>
  tag('rect', { x, y, width, height, rx: r || undefined, fill, ...more });

export const circle = (cx: number, cy: number, r: number, fill: string, more: Attributes = {}) =>
  tag('circle', { cx, cy, r, fill, ...more });

export const ellipse = (cx: number, cy: number, rx: number, ry: number, fill: string, more: Attributes = {}) =>
  tag('ellipse', { cx, cy, rx, ry, fill, ...more });

export const path = (d: string, fill: string, more: Attributes = {}) => tag('path', { d, fill, ...more });

export const polygon = (points: readonly Point[], fill: string, more: Attributes = {}) =>
  tag('polygon', { points: points.map(([x, y]) => `${round(x)},${round(y)}`).join(' '), fill, ...more });

/** A line through the points with round ends. */
export const stroke = (points: readonly Point[], colour: string, width: number, more: Attributes = {}) =>
  tag('polyline', {
    points: points.map(([x, y]) => `${round(x)},${round(y)}`).join(' '),
    fill: 'none',
    stroke: colour,
    'stroke-width': width,
    'stroke-linecap': 'round',
    'stroke-linejoin': 'round',
    ...more,
  });

export const group = (inside: Svg, transform?: string, more: Attributes = {}) =>
  tag('g', { transform, ...more }, inside);

export const at = (x: number, y: number, inside: Svg, scale = 1) =>
  group(inside, `translate(${round(x)} ${round(y)})${scale === 1 ? '' : ` scale(${Math.round(scale * 1e4) / 1e4})`}`);

/** Path data with short numbers. */
export const curve = (texts: TemplateStringsArray, ...numbers: number[]): string =>
  texts.reduce((d, text, n) => d + Math.round(numbers[n - 1] * 10) / 10 + text);

/** Rounded only at the top, as tabs and heads are. */
export const topRounded = (x: number, y: number, width: number, height: number, fill: string, r: number) =>
  path(
    `M${x} ${y + height}V${y + r}a${r} ${r} 0 0 1 ${r} ${-r}h${width - 2 * r}a${r} ${r} 0 0 1 ${r} ${r}V${y + height}Z`,
    fill,
  );

/** The corners of a star, or of a toothed seal when the inner radius is near the outer. */
export function starPoints(cx: number, cy: number, outer: number, inner: number, tips = 5): Point[] {
  return Array.from({ length: tips * 2 }, (_, i) => {
    const angle = -Math.PI / 2 + (i * Math.PI) / tips;
    const r = i % 2 ? inner : outer;
    return [cx + Math.cos(angle) * r, cy + Math.sin(angle) * r] as const;
  });
}

let definitions = 0;

/** A fill that runs from one colour to the next; returns its definition and the value for `fill`. */
export function gradient(
  stops: readonly (readonly [offset: number, colour: string, opacity?: number])[],
  direction: 'down' | 'right' | 'across' | 'radial' = 'down',
): { define: Svg; fill: string } {
  const id = `d${definitions++}`;
  const inside = stops
    .map(([offset, colour, opacity]) => tag('stop', { offset, 'stop-color': colour, 'stop-opacity': opacity }))
    .join('');
  const define =
    direction === 'radial'
      ? tag('radialGradient', { id }, inside)
      : tag(
          'linearGradient',
          { id, x1: 0, y1: 0, x2: direction === 'down' ? 0 : 1, y2: direction === 'right' ? 0 : 1 },
          inside,
        );
  return { define: tag('defs', {}, define), fill: `url(#${id})` };
}

/** Shows the inside only where the shape is. */
export function clipped(shape: Svg, inside: Svg): Svg {
  const id = `d${definitions++}`;
  return tag('defs', {}, tag('clipPath', { id }, shape)) + tag('g', { 'clip-path': `url(#${id})` }, inside);
}

/** Shows the inside as far as the shape is white. */
export function masked(shape: Svg, inside: Svg): Svg {
  const id = `d${definitions++}`;
  return tag('defs', {}, tag('mask', { id }, shape)) + tag('g', { mask: `url(#${id})` }, inside);
}

/** Runs the inside's edges out to nothing over some three times that far. */
export const blurred = (inside: Svg, far: number): Svg => tag('g', { filter: `blurred ${far}` }, inside);

/** Numbers start again for each picture, so that an unchanged picture is the same text at every run. */
export function restartDefinitions(): void {
  definitions = 0;
}

/** The same drawing so many times, each by its number. */
export const times = (count: number, draw: (n: number) => Svg): Svg =>
  Array.from({ length: count }, (_, n) => draw(n)).join('');
