import type { Rect } from '../geometry.ts';
import { type NineGrid, type Outline, OUTLINE_PLACES } from '../resource/format.ts';

/** The part of a stored picture that is shown, as `Texture` describes it. */
export interface PictureShape {
  readonly source: { readonly width: number; readonly height: number };
  readonly frame: Rect;
  readonly width: number;
  readonly height: number;
  readonly trim: Rect | null;
  readonly outline?: Outline | null;
}

/** Corners of rectangles: x and y of each in the picture's box, and where its colour lies in the source (0 to 1). */
export interface Quads {
  positions: Float32Array;
  uvs: Float32Array;
}

/** A stretch of one axis: where it stands in the box, and which part of the picture fills it. */
interface Span {
  from: number;
  to: number;
  sourceFrom: number;
  sourceTo: number;
}

/** Repeating something this small would take thousands of rectangles and look no different from stretching it. */
const SMALLEST_TILE = 3;

/**
 * Cuts a picture into the rectangles that fill a box: one, up to nine with a stretchable middle, or as many as fit.
 * Through a window only what lies inside it is seen.
 */
export function quadsOf(
  picture: PictureShape,
  width: number,
  height: number,
  grid: NineGrid | null,
  tile: boolean,
  window: Rect | null = null,
): Quads {
  const { trim, frame, source } = picture;
  let columns = cut(
    spans(picture.width, width, grid && [grid[0], grid[2]], tile),
    trim ? trim.x : 0,
    trim ? trim.right : picture.width,
  );
  let rows = cut(
    spans(picture.height, height, grid && [grid[1], grid[3]], tile),
    trim ? trim.y : 0,
    trim ? trim.bottom : picture.height,
  );
  if (window) {
    columns = through(columns, window.x, window.right);
    rows = through(rows, window.y, window.bottom);
  }
  const visibleWidth = trim ? trim.width : picture.width;
  const visibleHeight = trim ? trim.height : picture.height;
  const u = (x: number) => (frame.x + ((x - (trim?.x ?? 0)) / visibleWidth) * frame.width) / source.width;
  const v = (y: number) => (frame.y + ((y - (trim?.y ?? 0)) / visibleHeight) * frame.height) / source.height;

  const positions = new Float32Array(columns.length * rows.length * 8);
  const uvs = new Float32Array(positions.length);
  let at = 0;
  for (const row of rows) {
    const [top, bottom] = [v(row.sourceFrom), v(row.sourceTo)];
    for (const column of columns) {
      const [left, right] = [u(column.sourceFrom), u(column.sourceTo)];
      positions.set([column.from, row.from, column.to, row.from, column.to, row.to, column.from, row.to], at);
      uvs.set([left, top, right, top, right, bottom, left, bottom], at);
      at += 8;
    }
  }
  const isWhole = positions.length === 8 && !grid && !tile && !window;
  return isWhole && picture.outline ? outlined({ positions, uvs }, picture.outline) : { positions, uvs };
}

/**
 * Leaves out what is clear at the sides of a single rectangle. Strips share their corners, or pixels would be missing
 * between them in a picture that is turned.
 */
function outlined({ positions, uvs }: Quads, outline: Outline): Quads {
  const sides = Array.from(outline, (digit) => parseInt(digit, 36) / OUTLINE_PLACES);
  const strips = sides.length / 2;
  const edges = Array.from({ length: strips + 1 }, (_, n) => {
    const near = sides.slice(Math.max(0, 2 * n - 2), 2 * n + 2);
    return { y: n / strips, left: Math.min(...near), right: Math.max(...near) };
  });
  const within = ([left, top, , , right, bottom]: Float32Array): Float32Array => {
    const point = (x: number, y: number) => [left + (right - left) * x, top + (bottom - top) * y];
    const corners = edges.slice(1).flatMap(({ y, left, right }, n) => {
      const above = edges[n];
      return [...point(above.left, above.y), ...point(above.right, above.y), ...point(right, y), ...point(left, y)];
    });
    return new Float32Array(corners);
  };
  return { positions: within(positions), uvs: within(uvs) };
}

/** Steps that make a quarter of a circle. */
const STEPS = 4;

/** A plate with round corners; what a window cuts off is cut straight. */
export function plateOf(width: number, height: number, radius: number, window: Rect | null = null): Quads {
  const [left, top] = [Math.max(0, window?.x ?? 0), Math.max(0, window?.y ?? 0)];
  const [right, bottom] = [Math.min(width, window?.right ?? width), Math.min(height, window?.bottom ?? height)];
  const r = window ? 0 : Math.min(radius, width / 2, height / 2);
  // How far the edge lies inside the box, from the top down to where the corners end.
  const edge = Array.from({ length: r ? STEPS + 1 : 1 }, (_, step) => {
    const angle = (step / STEPS) * (Math.PI / 2);
    return { inset: r * (1 - Math.sin(angle)), from: r * (1 - Math.cos(angle)) };
  });
  const rows = [
    ...edge.map(({ inset, from }) => ({ inset, y: top + from })),
    ...edge.map(({ inset, from }) => ({ inset, y: bottom - from })).reverse(),
  ];
  const positions = rows.slice(1).flatMap(({ inset, y }, n) => {
    const above = rows[n];
    return [left + above.inset, above.y, right - above.inset, above.y, right - inset, y, left + inset, y];
  });
  return { positions: new Float32Array(positions), uvs: new Float32Array(positions.length) };
}

function spans(natural: number, size: number, middle: readonly [number, number] | null, tile: boolean): Span[] {
  if (!(natural > 0) || !(size > 0)) return [];
  if (tile && natural >= SMALLEST_TILE) {
    const list: Span[] = [];
    for (let from = 0; from < size - 0.001; from += natural) {
      const to = Math.min(from + natural, size);
      list.push({ from, to, sourceFrom: 0, sourceTo: to - from });
    }
    return list;
  }
  if (!middle || tile) return [{ from: 0, to: size, sourceFrom: 0, sourceTo: natural }];
  const near = middle[0];
  const far = natural - middle[0] - middle[1];
  // A box with no room for both ends shrinks them together.
  const share = Math.min(1, size / (near + far));
  const [start, end] = [near * share, size - far * share];
  return [
    { from: 0, to: start, sourceFrom: 0, sourceTo: near },
    { from: start, to: end, sourceFrom: near, sourceTo: natural - far },
    { from: end, to: size, sourceFrom: natural - far, sourceTo: natural },
  ].filter((span) => span.to > span.from);
}

/** Keeps what was stored of each span; transparent edges of the picture may have been left out. */
function cut(list: readonly Span[], low: number, high: number): Span[] {
  const kept: Span[] = [];
  for (const span of list) {
    const sourceFrom = Math.max(span.sourceFrom, low);
    const sourceTo = Math.min(span.sourceTo, high);
    if (sourceTo <= sourceFrom) continue;
    const scale = (span.to - span.from) / (span.sourceTo - span.sourceFrom);
    kept.push({
      from: span.from + (sourceFrom - span.sourceFrom) * scale,
      to: span.to - (span.sourceTo - sourceTo) * scale,
      sourceFrom,
      sourceTo,
    });
  }
  return kept;
}

/** Keeps what of each span lies between two places of the box. */
function through(list: readonly Span[], low: number, high: number): Span[] {
  const kept: Span[] = [];
  for (const span of list) {
    const from = Math.max(span.from, low);
    const to = Math.min(span.to, high);
    if (to <= from) continue;
    const scale = (span.sourceTo - span.sourceFrom) / (span.to - span.from);
    kept.push({
      from,
      to,
      sourceFrom: span.sourceFrom + (from - span.from) * scale,
      sourceTo: span.sourceTo - (span.to - to) * scale,
    });
  }
  return kept;
}
