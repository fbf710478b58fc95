import type { DisplayObject } from './DisplayObject.ts';
import type { Group, LayoutKind } from './Group.ts';

/** One way of placing a group's children. Widths never depend on heights, so one pass settles everything. */
export interface Arranger {
  width(group: Group): number;
  height(group: Group, width: number): number;
  arrange(group: Group, width: number, height: number): void;
  /** Whether the child's place is this layout's business, on either axis. */
  places(child: DisplayObject): boolean;
  stretchedWidth(group: Group, child: DisplayObject): number;
  stretchedHeight(group: Group, child: DisplayObject): number;
}

const counted = (group: Group): DisplayObject[] =>
  group.children.filter((child) => child.inLayout && (child.visible || !group.snug));
const outerWidth = (child: DisplayObject): number => child.preferredWidth * Math.abs(child.layoutScaleX);
const outerHeight = (child: DisplayObject): number => child.preferredHeight * Math.abs(child.layoutScaleY);
const boxWidth = (child: DisplayObject): number => child.width * Math.abs(child.layoutScaleX);
const boxHeight = (child: DisplayObject): number => child.height * Math.abs(child.layoutScaleY);

/** Distance from the near edge for a constrained axis, or NaN where code places the child. */
function constrained(
  near: number | null,
  far: number | null,
  centre: number | null,
  room: number,
  size: number,
): number {
  if (centre !== null) return (room - size) / 2 + centre;
  if (near !== null) return near;
  if (far !== null) return room - size - far;
  return NaN;
}

/** How much room an axis needs so that the child fits with its distances kept. */
function needed(near: number | null, far: number | null, centre: number | null, at: number, size: number): number {
  if (centre !== null) return size + 2 * Math.abs(centre);
  if (near !== null || far !== null) return (near ?? 0) + size + (far ?? 0);
  return at + size;
}

const free: Arranger = {
  width: (group) =>
    counted(group).reduce(
      (most, c) => Math.max(most, needed(c.left, c.right, c.horizontalCenter, c.writtenLeft, outerWidth(c))),
      0,
    ),
  height: (group) =>
    counted(group).reduce(
      (most, c) => Math.max(most, needed(c.top, c.bottom, c.verticalCenter, c.writtenTop, outerHeight(c))),
      0,
    ),
  arrange(group, width, height) {
    for (const c of counted(group)) {
      c.placeBox(
        constrained(c.left, c.right, c.horizontalCenter, width, boxWidth(c)),
        constrained(c.top, c.bottom, c.verticalCenter, height, boxHeight(c)),
      );
    }
  },
  places: (c) =>
    c.left !== null ||
    c.right !== null ||
    c.top !== null ||
    c.bottom !== null ||
    c.horizontalCenter !== null ||
    c.verticalCenter !== null,
  stretchedWidth: (group, c) =>
    c.left !== null && c.right !== null ? (group.width - c.left - c.right) / (Math.abs(c.layoutScaleX) || 1) : NaN,
  stretchedHeight: (group, c) =>
    c.top !== null && c.bottom !== null ? (group.height - c.top - c.bottom) / (Math.abs(c.layoutScaleY) || 1) : NaN,
};

const sum = (values: number[], gap: number): number =>
  values.reduce((total, value) => total + value, 0) + Math.max(0, values.length - 1) * gap;

const shares = { left: 0, top: 0, justify: 0, center: 0.5, middle: 0.5, right: 1, bottom: 1 };

/** A growing child's part of the room that the others leave. */
function grown(child: DisplayObject, growers: DisplayObject[], rest: number): number {
  const all = growers.reduce((total, c) => total + Number(c.grow), 0);
  return (Math.max(0, rest) * Number(child.grow)) / all;
}

/** The width to which the widest are cut so that all fit; narrower ones keep theirs. Infinite where there is room. */
function fairWidth(wanted: number[], room: number): number {
  let left = room;
  for (const [i, width] of wanted.sort((a, b) => a - b).entries()) {
    const fair = left / (wanted.length - i);
    // Sums of fractions differ in their last digits: that must not wrap a text which just fits.
    if (width > fair + 0.01) return Math.max(0, fair);
    left -= width;
  }
  return Infinity;
}

const column: Arranger = {
  width(group) {
    const s = group.layoutSettings;
    const widest = counted(group).reduce(
      (most, c) => Math.max(most, outerWidth(c) + (c.left ?? 0) + (c.right ?? 0)),
      0,
    );
    return s.paddingLeft + widest + s.paddingRight;
  },
  height(group) {
    const s = group.layoutSettings;
    return s.paddingTop + sum(counted(group).map(outerHeight), s.gap) + s.paddingBottom;
  },
  arrange(group, width, height) {
    const s = group.layoutSettings;
    const children = counted(group);
    const room = width - s.paddingLeft - s.paddingRight;
    const rest = height - s.paddingTop - s.paddingBottom - sum(children.map(boxHeight), s.gap);
    const share = s.snug && s.horizontalAlign === 'justify' ? 0.5 : shares[s.horizontalAlign];
    let y = s.paddingTop + Math.max(0, rest) * shares[s.verticalAlign];
    for (const c of children) {
      const size = boxWidth(c);
      const own = constrained(c.left, c.right, c.horizontalCenter, room, size);
      c.placeBox(s.paddingLeft + (Number.isNaN(own) ? (room - size) * share : own), y);
      y += boxHeight(c) + s.gap;
    }
  },
  places: () => true,
  stretchedWidth(group, c) {
    const s = group.layoutSettings;
    const hangs = c.left !== null && c.right !== null;
    if (!hangs && !(s.snug ? c.givesWay : s.horizontalAlign === 'justify')) return NaN;
    const inside = group.width - s.paddingLeft - s.paddingRight;
    const room = (inside - (c.left ?? 0) - (c.right ?? 0)) / (Math.abs(c.layoutScaleX) || 1);
    if (hangs || !s.snug) return room;
    const fills = s.horizontalAlign === 'justify' && c.elastic && (c.left ?? c.right ?? c.horizontalCenter) === null;
    return fills ? Math.min(room, c.maxWidth) : c.preferredWidth > room + 0.01 ? room : NaN;
  },
  stretchedHeight(group, c) {
    if (!c.grow) return NaN;
    const s = group.layoutSettings;
    const children = counted(group);
    const growers = children.filter((one) => one.grow && !one.hasWrittenHeight);
    if (!growers.includes(c)) return NaN;
    const taken = sum(
      children.map((one) => (growers.includes(one) ? 0 : outerHeight(one))),
      s.gap,
    );
    const height = grown(c, growers, group.height - s.paddingTop - s.paddingBottom - taken);
    return Math.min(c.maxHeight, height / (Math.abs(c.layoutScaleY) || 1));
  },
};

const row: Arranger = {
  width(group) {
    const s = group.layoutSettings;
    return s.paddingLeft + sum(counted(group).map(outerWidth), s.gap) + s.paddingRight;
  },
  height(group) {
    const s = group.layoutSettings;
    const highest = counted(group).reduce(
      (most, c) => Math.max(most, outerHeight(c) + (c.top ?? 0) + (c.bottom ?? 0)),
      0,
    );
    return s.paddingTop + highest + s.paddingBottom;
  },
  arrange(group, width, height) {
    const s = group.layoutSettings;
    const children = counted(group);
    const room = height - s.paddingTop - s.paddingBottom;
    const rest = width - s.paddingLeft - s.paddingRight - sum(children.map(boxWidth), s.gap);
    let x = s.paddingLeft + Math.max(0, rest) * shares[s.horizontalAlign];
    for (const c of children) {
      const size = boxHeight(c);
      const own = constrained(c.top, c.bottom, c.verticalCenter, room, size);
      c.placeBox(x, s.paddingTop + (Number.isNaN(own) ? (room - size) * shares[s.verticalAlign] : own));
      x += boxWidth(c) + s.gap;
    }
  },
  places: () => true,
  stretchedWidth(group, c) {
    const s = group.layoutSettings;
    const adapts = (one: DisplayObject): boolean => !one.hasWrittenWidth && (!!one.grow || (s.snug && one.givesWay));
    if (!adapts(c) || (s.snug && !c.visible)) return NaN;
    const children = counted(group);
    const adapting = children.filter(adapts);
    const fixed = sum(
      children.map((one) => (adapts(one) ? 0 : outerWidth(one))),
      s.gap,
    );
    const room = group.width - s.paddingLeft - s.paddingRight - fixed;
    const most = fairWidth(adapting.map(outerWidth), room);
    const scale = Math.abs(c.layoutScaleX) || 1;
    if (!c.grow) return outerWidth(c) > most ? most / scale : NaN;
    const taken = sum(
      adapting.map((one) => (one.grow ? 0 : Math.min(most, outerWidth(one)))),
      0,
    );
    const growers = adapting.filter((one) => one.grow);
    return Math.min(c.maxWidth, grown(c, growers, room - taken) / scale);
  },
  stretchedHeight(group, c) {
    const s = group.layoutSettings;
    if (s.verticalAlign !== 'justify' && (c.top === null || c.bottom === null)) return NaN;
    const room = group.height - s.paddingTop - s.paddingBottom;
    return (room - (c.top ?? 0) - (c.bottom ?? 0)) / (Math.abs(c.layoutScaleY) || 1);
  },
};

function tiles(group: Group, width: number) {
  const s = group.layoutSettings;
  const children = counted(group);
  const tileWidth = children.reduce((most, c) => Math.max(most, outerWidth(c)), 0);
  const tileHeight = children.reduce((most, c) => Math.max(most, outerHeight(c)), 0);
  const room = width - s.paddingLeft - s.paddingRight;
  const fit = Math.max(1, Math.floor((room + s.gap) / Math.max(1, tileWidth + s.gap)));
  const count = Math.max(1, children.length);
  const columns = s.rowCount ? Math.ceil(count / s.rowCount) : s.columns || Math.min(fit, count);
  const rows = s.rowCount || Math.ceil(children.length / columns);
  return { s, children, tileWidth, tileHeight, room, columns, rows };
}

const tile: Arranger = {
  width(group) {
    // Without a number of columns, tiles that may grow to any width stand in one row.
    const { s, children, tileWidth } = tiles(group, Infinity);
    const columns = s.rowCount ? Math.ceil(children.length / s.rowCount) : s.columns || children.length;
    return s.paddingLeft + columns * tileWidth + Math.max(0, columns - 1) * s.gap + s.paddingRight;
  },
  height(group, width) {
    const { s, tileHeight, rows } = tiles(group, width);
    return s.paddingTop + rows * tileHeight + Math.max(0, rows - 1) * s.gap + s.paddingBottom;
  },
  arrange(group, width) {
    const { s, children, tileWidth, tileHeight, room, columns } = tiles(group, width);
    const used = columns * tileWidth + (columns - 1) * s.gap;
    // Justified tiles spread over the room, the space between them growing with it.
    const spread = s.horizontalAlign === 'justify' && columns > 1 && !s.rowCount;
    const gap = spread ? (room - columns * tileWidth) / (columns - 1) : s.gap;
    const start = s.paddingLeft + (s.horizontalAlign === 'justify' ? 0 : (room - used) * shares[s.horizontalAlign]);
    children.forEach((c, i) => {
      const [col, line] = s.rowCount
        ? [Math.floor(i / s.rowCount), i % s.rowCount]
        : [i % columns, Math.floor(i / columns)];
      c.placeBox(
        start + col * (tileWidth + gap) + (tileWidth - boxWidth(c)) / 2,
        s.paddingTop + line * (tileHeight + s.gap) + (tileHeight - boxHeight(c)) / 2,
      );
    });
  },
  places: () => true,
  stretchedWidth: () => NaN,
  stretchedHeight: () => NaN,
};

export const arrangers: Record<LayoutKind, Arranger> = { free, row, column, tile };
