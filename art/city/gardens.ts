/*
 * Lays out the green land of a quarter, between its pavement and its blocks, on a Landscape. A
 * Garden does its work when plant is called: it lays the paths, divides the rest into sides,
 * fronts, backs and corners, and gives each large piece at most one use, a big sight first, then a
 * scene, then trees. Scenes and sights draw through a Strip that turns their own coordinates into
 * columns and rows. A single roll feeds all random choices in a garden, so their order shapes the
 * result, while the Variety remembers which scenes were dealt and where. The helpers for flat
 * areas at the top are exported too.
 */
import { fountain } from './parkThings.ts';
import { gardenScenes, type Strip } from './gardenScenes.ts';
import { companies, facingLeft } from './passersby.ts';
import { BLOCK, type Quarter } from './streetPlan.ts';
import { court, type Front, hill, lake, tulips } from './promenades.ts';
import { bush, copse, type RoundLeaves } from './plants.ts';
import { dice, onGround, project, SLOPE } from '../paint/iso.ts';
import type { Landscape } from '../paint/landscape.ts';
import { at, circle, ellipse, group, polygon, rect, stroke, type Point, type Svg } from '../paint/svg.ts';

/** From and to along the columns, then along the rows. */
export type Ground = readonly [c0: number, c1: number, r0: number, r1: number];

/**
 * The corners go round the edge in order; swapping two would fold the area over itself.
 */
export const area = ([c0, c1, r0, r1]: Ground, fill: string, z = 0): Svg =>
  polygon([project(c0, r1, z), project(c1, r1, z), project(c1, r0, z), project(c0, r0, z)], fill);

/**
 * Left, top, right, bottom on the screen. Each comes from a different corner, because columns run
 * down to the right and rows up to the right: the leftmost point is (c0, r0), the topmost (c0,
 * r1). That holds as long as c0 <= c1 and r0 <= r1.
 */
export function boxAround([c0, c1, r0, r1]: Ground, spare = 1): [number, number, number, number] {
  return [
    project(c0, r0)[0] - spare,
    project(c0, r1)[1] - spare,
    project(c1, r1)[0] + spare,
    project(c1, r0)[1] + spare,
  ];
}

/**
 * The box is worked out for height 0, so it is widened by z to still hold the area once that is
 * raised.
 */
export const flat = (land: Landscape, level: number, ground: Ground, fill: string, z = 0): void =>
  land.lay(level, boxAround(ground, 2 + z), area(ground, fill, z));

/** The city's grass, in the sun and in the shade. */
export const grass = { lit: '#a6d65e', soft: '#96cb54', plain: '#90c650', deep: '#74b045', edge: '#63a03f' } as const;
/** Lawns to build on are lighter than the gardens around them. */
const lot = '#a0d05a';
export const sand = { plain: '#e6d3a3', edge: '#c2aa74' } as const;
/** The water around the land, and the crests on it. */
export const sea = { plain: '#2f9ddc', crest: '#7fcdf4' } as const;

/** A house in chalk, where one may stand. */
const chalkHouse = (): Svg => {
  // The dashed frame stays parallel to the block, while the house is turned by -45 degrees. On the
  // ground both axes run downwards on the screen, and the turn makes the gable point straight up.
  const chalk = (points: readonly Point[]): Svg => stroke(points, '#ffffff', 4.4);
  const frame = { stroke: '#ffffff', 'stroke-width': 3, 'stroke-dasharray': '13 9', 'stroke-linecap': 'round' };
  return group(
    rect(-46, -46, 92, 92, 'none', 10, frame) +
      group(
        chalk([
          [-28, -2],
          [0, -27],
          [28, -2],
        ]) +
          chalk([
            [-20, -6],
            [-20, 26],
            [20, 26],
            [20, -6],
          ]) +
          chalk([
            [-6, 25],
            [-6, 8],
            [6, 8],
            [6, 25],
          ]),
        'rotate(-45)',
      ),
    undefined,
    { opacity: 0.8 },
  );
};

/** The lawn on which a block's house will stand, by the block's middle. */
export const blockLawn = (column: number, row: number, z: number): Svg =>
  onGround(
    column - BLOCK / 2,
    row + BLOCK / 2,
    z,
    rect(-2, -2, BLOCK + 4, BLOCK + 4, grass.edge, 9, { 'fill-opacity': 0.5 }) +
      rect(0, 0, BLOCK, BLOCK, lot, 8) +
      at(BLOCK / 2, BLOCK / 2, chalkHouse()),
  );

/**
 * Repeats are weights: plane and linden come up three times in seven, cherry once.
 */
const woods: RoundLeaves[] = ['plane', 'linden', 'plane', 'linden', 'cherry', 'plane', 'linden'];

/** Trees of one kind that stand close together, by the place of each foot, and its size. */
export function grow(
  land: Landscape,
  leaves: RoundLeaves,
  trees: readonly (readonly [x: number, y: number, size: number])[],
): void {
  // Sorted from back to front on a copy, so the caller's list keeps its order. The foot lowest on
  // the screen comes last and becomes the point at which the whole group stands.
  const sorted = trees.toSorted((a, b) => a[1] - b[1]);
  const [x, y] = sorted.at(-1) ?? [0, 0];
  // The furthest any foot lies from that point, across and up. Feet at (100, 50) and (130, 80)
  // give 30 and 30, and the margins added below leave space for the crowns. The 0 covers an empty
  // list.
  const [wide, high] = [0, 1].map((axis) => Math.max(0, ...trees.map((one) => Math.abs(one[axis] - [x, y][axis]))));
  const drawing = copse(
    leaves,
    sorted.map(([tx, ty, size]) => [tx - x, ty - y, size]),
  );
  if (trees.length) land.stand(x, y, wide + 76, high + 70, drawing);
}

export type Place = readonly [column: number, row: number];
/**
 * A point exactly on an edge is outside, so two grounds that share an edge cannot both claim it.
 */
const isWithin = ([c0, c1, r0, r1]: Ground, [c, r]: Place): boolean => c > c0 && c < c1 && r > r0 && r < r1;

type Scene = keyof typeof gardenScenes;
const scenes = Object.keys(gardenScenes) as Scene[];

/** Deals out what the gardens hold, so that no view of the map shows the same twice. */
export class Variety {
  /**
   * Grows with each call of next, so gardens that are to differ have to share one Variety.
   */
  private readonly dealt = new Map<Scene, Point[]>();

  constructor(private readonly apart: (one: Point, other: Point) => number) {}

  /** The one whose like is the furthest away. */
  next(x: number, y: number): Scene {
    // The distance to the closest place with this scene. One not dealt yet has no places, and the
    // minimum of nothing is Infinity, so it beats any that was.
    const nearest = (scene: Scene): number =>
      Math.min(...(this.dealt.get(scene) ?? []).map((place) => this.apart([x, y], place)));
    // On a tie the earlier one stays. The first calls therefore go through the table in its own
    // order, market, then football, until every scene has been used once.
    const scene = scenes.reduce((best, one) => (nearest(one) > nearest(best) ? one : best));
    this.dealt.set(scene, [...(this.dealt.get(scene) ?? []), [x, y]]);
    return scene;
  }
}

/** The lines on which blocks stand; those of one plot are not written to the pixel. */
function inLine(places: readonly number[]): number[] {
  const sorted = places.toSorted((a, b) => a - b);
  // Drops a place that lies within half a block of the one before it in sorted order, so 0 and 3
  // count as one line, at 0. The first is kept without a comparison.
  return sorted.filter((place, n) => !n || place - sorted[n - 1] > BLOCK / 2);
}

/**
 * The shorter measure decides, as a long but narrow piece has no room for a scene.
 */
const depthOf = ([c0, c1, r0, r1]: Ground): number => Math.min(c1 - c0, r1 - r0);

/** Where paths run between the blocks of a plot, or from a single one to the pavement. */
const between = (list: readonly number[]): [at: number, half: number][] =>
  list.length > 1 ? list.slice(1).map((at, n) => [(at + list[n]) / 2, 16]) : [[list[0], 7]];

/** What lies along one side of a plot, and where paths cross it. */
interface Side {
  ground: Ground;
  /**
   * True when the strip's x follows the columns; otherwise x runs against the rows, from r1 down.
   */
  alongColumns: boolean;
  /**
   * Distances along the strip's x, from its beginning.
   */
  gates: number[];
}

/** The gardens between a quarter's pavement and its blocks. */
export class Garden {
  private readonly roll: () => number;

  constructor(
    private readonly land: Landscape,
    private readonly level: number,
    private readonly quarter: Quarter,
    private readonly walk: number,
    private readonly z: number,
    /** Where the map puts lotus, and trees and lamps. */
    private readonly lotus: readonly Place[],
    private readonly trees: readonly Place[],
    private readonly variety: Variety,
    /** Where cars stand at the kerbs. */
    private readonly cars: readonly Point[],
  ) {
    // The seed depends on the quarter's group alone, not on the order in which gardens are made.
    this.roll = dice(quarter.group * 31 + 5);
  }

  /** Trees behind the houses, open lawn before them, and on one side something to look at. */
  plant(): void {
    // Needs at least one block, because the edges below are taken from the first and last line of
    // blocks.
    const { blocks, columns, rows, group } = this.quarter;
    const half = BLOCK / 2;
    const [c0, c1] = [columns[0] + this.walk, columns[1] - this.walk];
    const [r0, r1] = [rows[0] + this.walk, rows[1] - this.walk];
    const cs = inLine(blocks.map(([column]) => column));
    const rs = inLine(blocks.map(([, row]) => row));
    // Laid first, on the lowest levels, so that strips of garden can cover them.
    this.paths(cs, rs, [c0, c1, r0, r1]);
    const [left, right, low, high] = [cs[0] - half, cs.at(-1)! + half, rs[0] - half, rs.at(-1)! + half];
    // The order matters: sights takes the first two as the sides in front of the houses. Gates
    // along the rows are r1 - at because x begins at r1 there. The sides run the full length and
    // so overlap in the corners.
    const sides: Side[] = [
      { ground: [c0, c1, r0, low], alongColumns: true, gates: between(cs).map(([at]) => at - c0) },
      { ground: [right, c1, r0, r1], alongColumns: false, gates: between(rs).map(([at]) => r1 - at) },
      { ground: [c0, c1, high, r1], alongColumns: true, gates: between(cs).map(([at]) => at - c0) },
      { ground: [c0, left, r0, r1], alongColumns: false, gates: between(rs).map(([at]) => r1 - at) },
    ];
    // Has to come before everything below, which asks isTaken whether the middle of a piece
    // already lies in a sight.
    const sights = this.sights(sides);
    const isTaken = ([a, b, c, d]: Ground): boolean =>
      sights.some(({ ground }) => isWithin(ground, [(a + b) / 2, (c + d) / 2]));
    // Behind means high rows and low columns, which lie further up on the screen.
    const behind: Ground[] = [
      ...cs.map((column): Ground => [column - half, column + half, high, r1]),
      ...rs.map((row): Ground => [c0, left, row - half, row + half]),
    ];
    const before: Ground[] = [
      ...cs.map((column): Ground => [column - half, column + half, r0, low]),
      ...rs.map((row): Ground => [right, c1, row - half, row + half]),
      // Plots are not always full.
      ...cs.flatMap((column) =>
        rs
          .filter((row) => !blocks.some(([c, r]) => Math.abs(c - column) < half && Math.abs(r - row) < half))
          .map((row): Ground => [column - half, column + half, row - half, row + half]),
      ),
    ];
    // Wide enough for a scene, not covered by a sight, and without a tree from the map in it.
    const free = before.filter(
      (ground) => depthOf(ground) > 62 && !isTaken(ground) && !this.trees.some((tree) => isWithin(ground, tree)),
    );
    // One scene at most, and none if a sight already covers a piece in front. The group picks
    // among the free pieces.
    if (free.length && !before.some(isTaken)) this.scene(free[group % free.length]);
    for (const ground of behind) if (!isTaken(ground)) this.wood(ground);
    const corners: Ground[] = [
      [c0, left, high, r1],
      [c0, left, r0, low],
      [right, c1, high, r1],
    ];
    // The first corner, behind the houses, is tried in any case. The other two are skipped when
    // group + n divides by 3: for group 4 the second is tried, as 5 does not, and the third is
    // left bare, as 6 does.
    for (const [n, corner] of corners.entries()) if (!isTaken(corner) && (!n || (group + n) % 3)) this.corner(corner);
    this.company([c0, c1, r0, r1]);
  }

  /** One large thing fills a whole side: a lake where the map puts lotus, or else what a plot of four has before its houses. */
  private sights(sides: readonly Side[]): readonly Side[] {
    const { blocks, group } = this.quarter;
    // Lotus makes a lake on any side, and more than one side can have it.
    const lakes = sides.filter(({ ground }) => this.lotus.some((place) => isWithin(ground, place)));
    for (const side of lakes) lake(this.front(side));
    const [left, right] = sides;
    // If both are equally deep, the left one is taken.
    const deeper = depthOf(right.ground) > depthOf(left.ground) ? right : left;
    // A left side more than 100 deep gets a hill, in addition to any lakes elsewhere.
    if (depthOf(left.ground) > 100 && !lakes.includes(left)) {
      hill(this.front(left));
      return [...lakes, left];
    }
    if (lakes.length || blocks.length < 4 || depthOf(deeper.ground) < 62) return lakes;
    // Odd groups get tulips, even ones a court. The side is returned so that plant leaves it alone
    // afterwards.
    (group % 2 ? tulips : court)(this.front(deeper));
    return [deeper];
  }

  private front({ ground, alongColumns, gates }: Side): Front {
    const [c0, , , r1] = ground;
    // The inverse of `place` in inside. With c0 = 100 and r1 = 50, a tree at column 130, row 40
    // becomes [30, 10] along the columns and [10, 30] along the rows.
    const posts = this.trees
      .filter((place) => isWithin(ground, place))
      .map(([c, r]): Point => (alongColumns ? [c - c0, r1 - r] : [r1 - r, c - c0]));
    return { ...this.inside(ground, alongColumns), gates, posts };
  }

  private scene(ground: Ground): void {
    const [c0, c1, r0, r1] = ground;
    // Compared by the middle of the ground as it appears on the screen, and noted there as dealt.
    const scene = this.variety.next(...this.at((c0 + c1) / 2, (r0 + r1) / 2));
    // The longer direction becomes the strip's x.
    gardenScenes[scene](this.inside(ground, c1 - c0 > r1 - r0));
  }

  /** Trees close together. */
  private wood(ground: Ground): void {
    const [c0, c1, r0, r1] = ground;
    // About one piece in four stays open. The roll comes first, so it is used up even where a tree
    // from the map keeps the wood out.
    if (this.roll() < 0.25 || this.trees.some((place) => isWithin(ground, place))) return;
    const alongColumns = c1 - c0 > r1 - r0;
    const [long, wide] = alongColumns ? [c1 - c0, r1 - r0] : [r1 - r0, c1 - c0];
    const leaves = woods[Math.floor(this.roll() * woods.length)];
    // One row for each 36 of width, and at least one: 80 gives 2 rows and so 8 trees.
    const rows = Math.max(1, Math.floor(wide / 36));
    const first = Math.floor(this.roll() * 3);
    const places = Array.from({ length: rows * 4 }, (_, n): readonly [number, number, number] => {
      // At most (2 + 3 + 0.5) / 6.5 of the length, about 0.85, so even a wood that starts late
      // stays inside its piece.
      const x = (first + Math.floor(n / rows) + 0.1 + 0.4 * this.roll()) * (long / 6.5);
      const y = ((n % rows) + 0.5) * (wide / rows) + 6 * (this.roll() - 0.5);
      return [...(alongColumns ? ([c0 + x, r0 + y] as const) : ([c0 + y, r0 + x] as const)), 48 + this.roll() * 18];
    });
    this.copse(leaves, places);
  }

  /** One company in the middle of a pavement, where it is seen. */
  private company([c0, c1, r0, r1]: Ground): void {
    const { group } = this.quarter;
    const alongColumns = group % 2 === 0;
    const part = 0.25 + 0.5 * this.roll();
    // In the middle of the pavement, half its width outside the garden, and between a quarter and
    // three quarters of the way along.
    const foot: Place = alongColumns
      ? [c0 + (c1 - c0) * part, r0 - this.walk / 2]
      : [c1 + this.walk / 2, r0 + (r1 - r0) * part];
    const [x, y] = this.at(...foot);
    // Too near a car, or within reach of a tree on the screen: less than 34 to either side and
    // from 8 above to 44 below its foot. No other spot is tried.
    const isHidden =
      this.cars.some((car) => this.land.apart([x, y], car) < 50) ||
      this.trees.some(([c, r]) => {
        const [tx, ty] = this.at(c, r);
        return Math.abs(x - tx) < 34 && y > ty - 8 && y < ty + 44;
      });
    if (isHidden) return;
    // The pavement along the columns falls to the right, the other one rises.
    const slope = alongColumns ? SLOPE : -SLOPE;
    const people = companies[group % companies.length];
    // Mirroring also turns the slope round, so the mirrored company is drawn with the opposite one
    // and ends up level with the pavement again.
    const drawing = this.roll() < 0.5 ? people(this.roll, slope) : facingLeft(people(this.roll, -slope));
    this.stand([x, y], 50, 76, drawing);
  }

  /** Between the blocks of a plot, and from a single block to the pavement. */
  private paths(cs: readonly number[], rs: readonly number[], [c0, c1, r0, r1]: Ground): void {
    // All borders are laid before any surface, and half a level lower. Where two paths cross, the
    // surfaces cover the borders, and no line runs through the crossing.
    for (const [edge, fill] of [
      [1.6, sand.edge],
      [0, sand.plain],
    ] as const) {
      const level = edge ? 0 : 0.5;
      for (const [at, half] of between(cs)) this.lay([at - half - edge, at + half + edge, r0, r1], fill, level);
      for (const [at, half] of between(rs)) this.lay([c0, c1, at - half - edge, at + half + edge], fill, level);
    }
    // A crossing between blocks needs at least two lines of them in both directions.
    if (cs.length < 2 || rs.length < 2) return;
    for (const [column] of between(cs)) {
      for (const [row] of between(rs)) {
        this.roundel(column, row);
      }
    }
  }

  /** Where the paths of a plot meet. */
  private roundel(column: number, row: number): void {
    const [x, y] = project(column, row, this.z);
    const colour = ['#f0647a', '#ffcb4a', '#b58cec', '#ff9a5c'][this.quarter.group % 4];
    const ring = (radius: number, fill: string): Svg => ellipse(x, y, radius, radius * SLOPE, fill);
    // Twenty flowers 18 degrees apart, in alternating colours, at 20.5: halfway across the green
    // ring, which shows between 16 and 25. Their heights are multiplied by SLOPE so that they
    // follow the flattened circles.
    const flowers = Array.from({ length: 20 }, (_, n) => {
      const turn = (n * Math.PI) / 10;
      const [dx, dy] = [Math.cos(turn) * 20.5, Math.sin(turn) * 20.5 * SLOPE];
      return circle(x + dx, y + dy, 2.2, n % 2 ? colour : '#ffffff');
    });
    // Well above the paths, whose ends would otherwise lie over the ring.
    this.land.lay(
      this.level + 6,
      [x - 40, y - 26, x + 40, y + 26],
      ring(35, sand.edge) + ring(33.4, sand.plain) + ring(25, grass.edge) + flowers.join('') + ring(16, '#fbeecb'),
    );
    this.stand([x, y], 12, 24, this.quarter.group % 2 ? fountain(11) : bush(19, colour));
  }

  private lay(ground: Ground, fill: string, level = 0): void {
    flat(this.land, this.level + level, ground, fill, this.z);
  }

  private stand([x, y]: readonly [number, number], reach: number, high: number, draw: Svg): void {
    this.land.stand(x, y, reach, high, draw);
  }

  private at = (column: number, row: number): [number, number] => {
    const [x, y] = project(column, row, this.z);
    return [x, y];
  };

  /** How high something may be here before a house behind it would cut it off. */
  private headroom(column: number, row: number): number {
    const half = BLOCK / 2;
    // No answer is above 70, even with no house behind.
    let room = 70;
    for (const [c, r] of this.quarter.blocks) {
      // From the spot, a step goes one column down and one row up, which is straight up on the
      // screen. The block is met after `enters` steps and left after `leaves`.
      const enters = Math.max(column - (c + half), r - half - row);
      const leaves = Math.min(column - (c - half), r + half - row);
      // Each step allows 1.1 of height: a spot 30 in front of a house has room for 33, and one
      // inside a block has none. Blocks that lie the other way have `leaves` at 0 or less and do
      // not count.
      if (leaves > 0 && enters < leaves) room = Math.min(room, Math.max(0, enters) * 1.1);
    }
    return room;
  }

  private tree(column: number, row: number, size: number, leaves: RoundLeaves): void {
    // Cut down to the room there is. From 22 up it is still a tree, from 8 up it becomes a bush,
    // and below that nothing is planted. With room for 10, a tree of 40 turns into a bush of 14.
    const high = Math.min(size, this.headroom(column, row));
    if (high >= 22) this.stand(this.at(column, row), high * 1.1, high * 1.1, copse(leaves, [[0, 0, high]]));
    else if (high >= 8)
      this.stand(this.at(column, row), 14, 14, bush(Math.min(15, high + 4), this.roll() < 0.5 ? '#ffffff' : undefined));
  }

  private copse(leaves: RoundLeaves, places: readonly (readonly [column: number, row: number, size: number])[]): void {
    // Trees that would shrink below 24 are dropped. If none remain, grow draws nothing.
    const trees = places
      .map(([c, r, size]) => [...this.at(c, r), Math.min(size, this.headroom(c, r))] as const)
      .filter(([, , size]) => size >= 24);
    grow(this.land, leaves, trees);
  }

  private corner(ground: Ground): void {
    const [c0, c1, r0, r1] = ground;
    const [width, depth] = [c1 - c0, r1 - r0];
    // Rolled before the chance to leave the corner empty, so both rolls are used up either way.
    const leaves = woods[Math.floor(this.roll() * woods.length)];
    if (this.roll() < 0.35) return;
    // Too narrow for a group of three, so a single tree stands in the middle.
    if (Math.min(width, depth) < 40) {
      this.copse(leaves, [[(c0 + c1) / 2, (r0 + r1) / 2, 50]]);
      return;
    }
    const [c, r] = [c0 + width * 0.5, r0 + depth * 0.5];
    this.copse(leaves, [
      [c - 16, r + 12, 52],
      [c + 14, r + 15, 46],
      [c + 2, r - 15, 56],
    ]);
  }

  /** The strip as those see it who fill it. */
  private inside(ground: Ground, alongColumns: boolean): Strip {
    const [c0, c1, r0, r1] = ground;
    // From the strip's coordinates to column and row. With c0 = 100 and r1 = 50, the point (30,
    // 10) becomes column 130, row 40 along the columns, or column 110, row 20 along the rows.
    const place = (x: number, y: number): [number, number] => (alongColumns ? [c0 + x, r1 - y] : [c0 + y, r1 - x]);
    const [w, d] = [c1 - c0, r1 - r0];
    return {
      long: alongColumns ? w : d,
      wide: alongColumns ? d : w,
      roll: this.roll,
      flat: (drawing, above) => this.drawAlong(ground, alongColumns, drawing, above),
      put: (x, y, drawing, high = 38) => {
        const [c, r] = place(x, y);
        // Allows a small overlap of 8 per cent. The usual 38 needs about 35 of room, so a person
        // 32 in front of a house stays and one 30 in front is left out.
        if (this.headroom(c, r) < high * 0.92) return;
        // Along the rows x runs down to the left, so the drawing is mirrored to match.
        this.stand(this.at(c, r), 48, 64, alongColumns ? drawing : facingLeft(drawing));
      },
      tree: (x, y, size, leaves) => this.tree(...place(x, y), size, leaves),
    };
  }

  /** Drawn flat as if the strip ran along the columns. */
  private drawAlong([c0, c1, r0, r1]: Ground, alongColumns: boolean, drawing: Svg, above = 0): void {
    // The matrix swaps x and y, so what was drawn along the columns lies along the rows.
    const turned = alongColumns ? drawing : group(drawing, 'matrix(0 1 1 0 0 0)');
    // One level above the garden's base, and so over the paths, which lie at 0 and 0.5. The margin
    // of 8 takes in what reaches a little beyond the ground.
    this.land.lay(this.level + 1 + above, boxAround([c0, c1, r0, r1], 8), onGround(c0, r1, this.z, turned));
  }
}
