import type { Container } from '../../src/engine/display/Container.ts';
import type { DisplayObject } from '../../src/engine/display/DisplayObject.ts';
import { Group } from '../../src/engine/display/Group.ts';
import { Rect } from '../../src/engine/geometry.ts';
import { Image } from '../../src/engine/kit/Image.ts';
import { List } from '../../src/engine/kit/List.ts';
import { lineage, shown } from '../support/play/looking.ts';
import { common, type Flaw, opacity, partUnder } from './reading.ts';
import { nameOf } from './sight.ts';

/** A picture has empty edges, on which others may lie: this share of each side. */
const EDGE = 0.05;
/** By so many pixels pictures may touch. */
const SLACK = 6;
/** Figures are made of smaller pictures, and what is wider is scenery. */
const [LEAST, MOST] = [60, 400];

const isLaidOut = (one: DisplayObject): one is Container =>
  one instanceof List || (one instanceof Group && one.layoutSettings.layout !== 'free');

/** Pictures in a row, in tiles or in a list that reach over their neighbour's. */
export function coveredNeighbours(root: DisplayObject): Flaw[] {
  const pictures = shown(root).flatMap((one) => {
    if (!(one instanceof Image) || typeof one.source !== 'string' || one.grid) return [];
    const { x, y, width, height } = one.globalBounds;
    const line = lineage(one);
    if (width < LEAST || width > MOST || opacity(one) < 0.5 || line.some(({ rotation }) => rotation)) return [];
    const core = new Rect(x + width * EDGE, y + height * EDGE, width * (1 - 2 * EDGE), height * (1 - 2 * EDGE));
    const seen = partUnder(one, core, root);
    return seen ? { one, line, seen } : [];
  });
  const holders = new Set(pictures.flatMap(({ line }) => line.filter(isLaidOut)));
  return [...holders].flatMap((holder): Flaw | [] => {
    const cells = holder.children.filter(({ visible, inLayout }) => visible && inLayout);
    const inside = cells.map((cell) => pictures.filter(({ line }) => line.includes(cell)));
    for (const [n, ours] of inside.slice(1).entries()) {
      for (const upper of ours) {
        const lower = inside[n].find(({ seen }) => {
          const shared = common(seen, upper.seen);
          return shared && shared.width > SLACK && shared.height > SLACK;
        });
        if (!lower) continue;
        const says = `${nameOf(upper.one)} covers its neighbour ${nameOf(lower.one)}: make it smaller or its tile wider`;
        return { says, parts: [upper.one, lower.one], liberty: 'overlap' };
      }
    }
    return [];
  });
}
