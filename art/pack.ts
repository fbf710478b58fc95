import type { NineGrid, SheetFrame } from '../src/engine/resource/format.ts';
import { visibleArea, type Bitmap, type Cut } from './bitmap.ts';

// The package's entry is a file that Node takes for an ES module though it is none; the one beside it works.
const packerFile = 'maxrects-packer/dist/maxrects-packer.mjs';
const { MaxRectsPacker } = (await import(packerFile)) as typeof import('maxrects-packer');

export interface Drawn {
  key: string;
  bitmap: Bitmap;
  grid?: NineGrid;
}

export interface Page extends Bitmap {
  frames: Record<string, SheetFrame>;
}

/** Pixels on each side. */
const LARGEST_PAGE = 2048;
/**
 * Each picture's edge pixels are repeated around it, so that it never mixes with its neighbour: neither stretched, nor in
 * a copy of the sheet of half the size.
 */
const EDGE = 2;

/** A rectangle on a page, and the pictures that are shown from it. */
interface Place {
  x: number;
  y: number;
  width: number;
  height: number;
  bitmap: Bitmap;
  cut: Cut;
  pictures: Drawn[];
}

/** Lays the pictures on as few pages as hold them; one that is larger gets its own. Equal pictures share their place. */
export function pack(drawn: readonly Drawn[], largest = LARGEST_PAGE): Page[] {
  const places: Place[] = [];
  const alike = new Map<string, Place[]>();
  for (const picture of drawn) {
    const { bitmap } = picture;
    // A stretchable picture stays whole: its grid counts from its own corner.
    const isWhole = Boolean(picture.grid);
    const kin = `${isWhole} ${likeness(bitmap)}`;
    const known = alike.get(kin)?.find((place) => place.bitmap.data.equals(bitmap.data));
    if (known) {
      known.pictures.push(picture);
      continue;
    }
    const cut = isWhole ? { x: 0, y: 0, width: bitmap.width, height: bitmap.height } : visibleArea(bitmap);
    const place: Place = {
      x: 0,
      y: 0,
      width: cut.width + 2 * EDGE,
      height: cut.height + 2 * EDGE,
      bitmap,
      cut,
      pictures: [picture],
    };
    places.push(place);
    alike.set(kin, [...(alike.get(kin) ?? []), place]);
  }
  const packer = new MaxRectsPacker<Place>(largest, largest, 0, { smart: true, pot: false, square: false });
  packer.addArray(places);
  return packer.bins.map((bin) => {
    const page: Page = {
      width: bin.width,
      height: bin.height,
      data: Buffer.alloc(bin.width * bin.height * 4),
      frames: {},
    };
    for (const place of bin.rects) {
      copyWithEdge(place, page);
      for (const { key, grid } of place.pictures) page.frames[key] = frameOf(place, grid);
    }
    return page;
  });
}

/** Equal for equal pictures, and nearly always different for others: they are compared whole only then. */
function likeness({ width, height, data }: Bitmap): string {
  const step = Math.max(4, Math.floor(data.length / 256 / 4) * 4);
  let sum = 0;
  for (let at = 0; at + 4 <= data.length; at += step) sum = (Math.imul(sum, 31) + data.readInt32LE(at)) | 0;
  return `${width}x${height}:${sum}`;
}

function frameOf({ x, y, cut, bitmap }: Place, grid?: NineGrid): SheetFrame {
  const frame: SheetFrame = { x: x + EDGE, y: y + EDGE, w: cut.width, h: cut.height };
  if (cut.width !== bitmap.width || cut.height !== bitmap.height) {
    Object.assign(frame, { offX: cut.x, offY: cut.y, sourceW: bitmap.width, sourceH: bitmap.height });
  }
  if (grid) frame.grid = grid;
  return frame;
}

function copyWithEdge({ x, y, cut, bitmap }: Place, page: Bitmap): void {
  const clamp = (value: number, most: number) => Math.max(0, Math.min(most, value));
  for (let row = -EDGE; row < cut.height + EDGE; row++) {
    const from = ((cut.y + clamp(row, cut.height - 1)) * bitmap.width + cut.x) * 4;
    const to = ((y + EDGE + row) * page.width + x + EDGE) * 4;
    bitmap.data.copy(page.data, to, from, from + cut.width * 4);
    const end = to + cut.width * 4;
    page.data.fill(bitmap.data.subarray(from, from + 4), to - EDGE * 4, to);
    page.data.fill(bitmap.data.subarray(from + (cut.width - 1) * 4, from + cut.width * 4), end, end + EDGE * 4);
  }
}
