/*
 * Checks the map data against what draws it, then the helpers that place and order things on a
 * map. The first test derives picture names from the tables and layouts and looks for them among
 * those the recipes draw. The next two lay planned streets over blocks and decorations, all
 * measured in columns and rows. The remaining ones use small grounds and boxes of their own
 * instead of map data.
 */
import { expect, test } from 'vitest';
import {
  city,
  cityDecorations,
  cityStreets,
  islandPlots,
  town,
  townDecorations,
  townStreets,
} from '../src/core/platform/mapLayout.ts';
import { loadRecipes } from './build.ts';
import { CITY } from './city/cityGround.ts';
import { Variety } from './city/gardens.ts';
import { Landscape } from './paint/landscape.ts';
import { stacked, type Solid } from './paint/stack.ts';
import { BLOCK, planStreets, unproject } from './city/streetPlan.ts';
import { table } from './tables.ts';

test('whatever the tables let stand on a map has its pictures', async () => {
  const drawn = new Set((await loadRecipes()).flatMap(({ pictures }) => Object.keys(pictures)));
  const houses = table('BuildingSize').flatMap(({ Type, SizeId }) => {
    // Full thousands count to the group below: 3050 gives 4 - 1 = 3 and so does 4000, but 4001
    // gives 4.
    const kind = Math.ceil(Number(Type) / 1000) - 1;
    // Has to come before the test for kind 3, to which 3050 belongs too and which would ask for a
    // single picture.
    if (Type === '3050') return ['Bottom', 'Mid', 'Top'].map((part) => `npc_${Type}_${part}`);
    if (kind === 1) return ['Bottom', 'Mid', 'Top'].map((part) => `${part}_${Type}_${SizeId}`);
    return kind === 3 ? [`npc_${Type}_1`] : kind === 4 ? [Type] : [`${Type}_png`];
  });
  const furniture = [...cityDecorations, ...townDecorations].map(([, , name]) => `Chunk_${name}`);
  const shores = Object.values(islandPlots).flatMap(({ block, lock, show_lock, hotel, block_type, ...things }) => [
    ...Object.keys(things),
    ...(block_type ? [`block_${block_type}${block_type === '4_4' ? '_png' : ''}`] : []),
  ]);
  const missing = [...houses, ...furniture, ...shores].filter((key) => !drawn.has(key));
  // One decoration may stand in many places, so a missing name is listed once. Comparing with an
  // empty list makes a failure print the names.
  expect([...new Set(missing)]).toEqual([]);
});

test.each([
  ['city', planStreets(city, cityStreets, CITY)],
  ['town', planStreets(town, townStreets)],
])('in the %s every block lies between its kerbs, and no street runs over one', (_, { quarters, everywhere }) => {
  const half = BLOCK / 2;
  for (const { blocks, columns, rows } of quarters) {
    for (const [column, row] of blocks) {
      expect(column - half).toBeGreaterThan(columns[0]);
      expect(column + half).toBeLessThan(columns[1]);
      expect(row - half).toBeGreaterThan(rows[0]);
      expect(row + half).toBeLessThan(rows[1]);
      // A street is a strip around its middle line, and two strict comparisons tell whether it
      // overlaps the block across and along. Touching is allowed: with a half block of 5 and a
      // street at 20 that reaches 2, a block centred at 27 passes, while one at 26 fails if the
      // street runs past it.
      const covering = everywhere.filter(({ alongColumns, at, from, to, half: reach }) => {
        const [along, across] = alongColumns ? [column, row] : [row, column];
        return Math.abs(across - at) < half + reach && along + half > from && along - half < to;
      });
      expect(covering).toEqual([]);
    }
  }
});

test('no tree, lamp or lotus of the city stands on a street', () => {
  const streets = planStreets(city, cityStreets, CITY).everywhere.filter(({ kind }) => kind !== 'canal');
  const onStreet = cityDecorations.filter(([x, y, name]) => {
    // The map puts each a little below its point.
    const [column, row] = unproject(x, y + 8);
    // A thing counts as a point here, whatever its width, so one exactly on a street's edge
    // passes.
    return (
      /^(Tree|StreetLight|Semaphore|Lotus)/.test(name) &&
      streets.some(({ alongColumns, at, from, to, half }) => {
        const [along, across] = alongColumns ? [column, row] : [row, column];
        return Math.abs(across - at) < half && along > from && along < to;
      })
    );
  });
  expect(onStreet).toEqual([]);
});

test('a repeating ground shows on its left edge what reaches over the right one', () => {
  const land = new Landscape([100, 60]);
  land.stand(98, 30, 6, 8, 'tree');
  expect(land.within(90, 20, 10, 20)).toContain('translate(98 30)');
  // The tree at 98 reaches past the ground's width of 100, so the strip at the left edge has to
  // show it again, moved by -100.
  expect(land.within(0, 20, 5, 20)).toContain('translate(-100 0)');
  expect(land.within(20, 20, 40, 20)).toBe('');
});

test('a garden holds what is furthest away, also over the edge where the ground repeats', () => {
  const land = new Landscape([1000, 600]);
  // The distance has to count across the edge: from 980 the first one at 20 is 40 away that way,
  // but 960 without it, which would make it the furthest instead of the nearest.
  const variety = new Variety((one, other) => land.apart(one, other));
  const first = variety.next(20, 300);
  const dealt = [first];
  // Ends when the first one comes back, so the list holds what was dealt before that, and none of
  // it may occur twice.
  for (let held = variety.next(500, 300); held !== first; held = variety.next(500, 300)) dealt.push(held);
  expect(new Set(dealt).size).toBe(dealt.length);
  // Everything lies in the middle now, and the first at the left edge.
  expect(variety.next(980, 300)).not.toBe(first);
});

test('solids cover each other as they stand, in whatever order they were made', () => {
  const box = (draw: string, column: number, row: number, height = 0): Solid => ({
    column: [column, column + 10],
    row: [row, row + 10],
    height: [height, height + 10],
    draw,
  });
  const far = box('far ', 0, 20);
  const near = box('near ', 10, 5);
  // Shares its columns and rows with the box below, so height alone can tell which of the two is
  // drawn later.
  const roof = box('roof ', 10, 5, 10);
  for (const solids of [
    [far, near, roof],
    [roof, near, far],
    [near, roof, far],
  ])
    expect(stacked(solids)).toBe('far near roof ');
});
