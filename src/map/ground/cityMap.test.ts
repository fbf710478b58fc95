/*
 * Plays the city's endless ground on a new stage for each test and compares what the map reports
 * with places reckoned by the test. A test enters the city at a block, moves the map, lays the
 * ground with showMap and only then searches for blocks, because showScreenBlock goes through the
 * pictures as they were last laid. The last two tests look at the pictures themselves: whether
 * they fill the stage, and what they show while loading.
 */
import { beforeEach, expect, test } from 'vitest';
import { MapStage } from '../../../tests/support/mapStage.ts';
import { resources } from '../../engine/resource/Resources.ts';
import { lumo } from '../../lumo.ts';
import { plotOf } from '../nav/plots.ts';
import type { CityMap } from './CityMap.ts';
import type { MapBitmap } from './MapBitmap.ts';

let game: MapStage;

beforeEach(() => {
  game = new MapStage();
});

/** District A with its middle at the block, and the ground that a request was sent for. */
function enterCity(col: number, row: number): CityMap {
  lumo.Utils.jumpArea(2, row, col, 1, { closePopups: false, animate: false });
  return lumo.Utils.getMapObject() as unknown as CityMap;
}

test('every block of the endless city is found where it is drawn', () => {
  const map = enterCity(30, 30);
  for (const [col, row] of [
    [30, 30],
    [0, 0],
    [59, 3],
    [-40, 77],
    [12, -9],
  ]) {
    map.jump(row, col);
    map.showMap();
    // The search has to run before the second list is read, since it fills that list anew. Blocks
    // with a negative column or row, such as [-40, 77], are put there.
    const vertex = [...map.showScreenBlock(), ...map.m_pOverflowVers].find(
      (v) => v.realCol === col && v.realRow === row,
    )!;
    const center = map.localToGlobal(vertex.realX * map.scale, vertex.realY * map.scale);
    // The place is reckoned in whole pixels a picture.
    expect(Math.hypot(center.x - 375, center.y - 667)).toBeLessThan(40);
    expect(map.getVertext(col, row)).toEqual([
      expect.objectContaining({ x: vertex.x, y: vertex.y }),
      vertex.mapX,
      vertex.mapY,
    ]);
  }
});

test('the small map knows which plot each block of the endless city belongs to', () => {
  const map = enterCity(30, 30);
  const places = [
    [30, 30],
    [0, 0],
    [59, 3],
    [12, 41],
    [7, 58],
  ] as const;
  expect(places.map(([col, row]) => plotOf(2, col, row))).toEqual(
    places.map(([col, row]) => map.getVertext(col, row)![0].groupId),
  );
});

test('one period of the ground further the same pictures carry other blocks', () => {
  const map = enterCity(30, 30);
  // The numbers are copied out at once, because the next search writes new places into the same
  // vertices. One repeat to the right adds 7 to both column and row.
  const before = map.showScreenBlock().map((v) => [v.offsetCol, v.offsetRow, v.realCol + 7, v.realRow + 7]);
  const pictures = map.m_pCacheMaps.map(({ r, c }) => [r, c]);
  // Moving the map left brings what lies to the right into the middle. 4908 is twelve pictures of
  // 409 unscaled pixels, hence the scale.
  map.setPosition(map.x - 4908 * map.scale, map.y);
  map.showMap();
  expect(map.m_pCacheMaps.map(({ r, c }) => [r, c])).toEqual(pictures);
  const after = map.showScreenBlock().map((v) => [v.offsetCol, v.offsetRow, v.realCol, v.realRow]);
  expect(after).toEqual(before);
});

test('a tall screen shows the blocks at its lower edge, not their copies above it', () => {
  game.stage.resizeTo(750, 1660);
  const map = enterCity(30, 30);
  // Twelve steps of 60 make 720 pixels, more than one picture's height at SCALE_MAX (818 × 0.82,
  // about 670), so the middle passes from one picture to another.
  for (let step = 0; step < 12; step++) {
    map.setPosition(map.x, map.y - 60);
    map.showMap();
    const blocks = [...map.showScreenBlock(), ...map.m_pOverflowVers];
    for (let x = 0; x <= 750; x += 125) {
      for (let y = 0; y <= 1660; y += 60) {
        const [mapX, mapY] = [x - map.x, y - map.y];
        // A point in no copy's diamond is street and need not be found.
        const isStreet = !map.hitTestTile(mapX, mapY, everyCopy(map));
        expect(isStreet || map.hitTestTile(mapX, mapY, blocks) !== null).toBe(true);
      }
    }
  }
});

test('the ground fills a tall screen, also above and to the left of where it begins', () => {
  game.stage.resizeTo(750, 1660);
  const map = enterCity(30, 30);
  // A positive place puts the ground's beginning inside the stage or beyond it. At place 600 and
  // scale 0.82, (375 - 600) / 335 is cut to 0, and showMap takes column -1 instead.
  for (let place = -3000; place <= 3000; place += 75) {
    map.setPosition(place, place);
    map.showMap();
    const [lefts, tops] = [map.m_pCacheMaps.map(({ x }) => x), map.m_pCacheMaps.map(({ y }) => y)];
    const [left, top] = [Math.min(...lefts), Math.min(...tops)].map((edge) => edge * map.scale + place);
    const [right, bottom] = [Math.max(...lefts) + 409, Math.max(...tops) + 818].map((e) => e * map.scale + place);
    expect([left <= 0, top <= 0, right >= 750, bottom >= 1660]).toEqual([true, true, true, true]);
  }
});

test('a place shows its ground from afar until the picture has come', async () => {
  const arrive = async (url: string): Promise<void> => {
    game.loading.get(url)!();
    for (let i = 0; i < 5; i++) await Promise.resolve();
  };
  const afar = { type: 'image', url: '/afar.jpg', width: 5036, height: 3400 } as const;
  resources.addList({ groups: {}, resources: { City_afar_jpg: afar } });
  // The tests before have left pictures on their way.
  resources.maxLoads = Infinity;
  resources.loadItem('City_afar_jpg');
  await arrive('/afar.jpg');
  const fileOf = ({ wanted }: MapBitmap): string => `/${wanted.replace('_png', '.png')}`;
  // Ground that none of them has asked for.
  const map = enterCity(2, 55);
  const place = map.m_pCacheMaps.find((piece) => game.loading.has(fileOf(piece)))!;
  // The whole one has 178 pixels for its width, and begins 64 units to the left of the ground.
  const { frame, width } = place.texture!;
  // For column 1 the cut begins at 473 × 178 / 5036, about 16.7.
  expect([place.visible, frame.x, width]).toEqual([true, ((64 + place.c * 409) * 178) / 5036, 410]);
  await arrive(fileOf(place));
  // The cut from afar begins above 0 in every column, so 0 proves that the sharp picture has
  // replaced it.
  expect(place.texture!.frame.x).toBe(0);
  // The resources are shared by the tests, unlike the stage.
  resources.destroy('City_afar_jpg');
});

/** All blocks of the layout in all repeats around the screen. */
function everyCopy(map: CityMap) {
  const copies = [];
  for (const vertex of map.m_pObjectVertexs.values()) {
    for (let across = -1; across < 12; across++) {
      for (let down = -8; down < 8; down++) {
        // A clone, so that the map's own vertices keep the place the search gave them.
        const copy = vertex.clone();
        copy.realX = vertex.x + across * 4908;
        copy.realY = vertex.y + down * 3272;
        const [x, y] = [copy.realX * map.scale + map.x, copy.realY * map.scale + map.y];
        // The margin of 300 keeps blocks whose middle is off the stage but whose diamond reaches
        // onto it; without them such points would pass as street.
        if (x > -300 && x < 1050 && y > -300 && y < 1960) copies.push(copy);
      }
    }
  }
  return copies;
}
