/*
 * Measures the map under a finger made of pointer events. A fully built city is dragged first,
 * which gives the frame times and the requests for land; then the map jumps over many screens,
 * with objects and memory counted before and after; last come drags on two other maps. The
 * functions marked as running in the page use only their arguments and what the page itself has,
 * since this module's constants do not exist there.
 */
import type { Page } from 'playwright-core';
import { district } from '../../practice/land/district.ts';
import type { Lumo } from '../../src/lumo.generated.ts';
import type { CityMap } from '../../src/map/ground/CityMap.ts';
import { median, type Measure, share } from '../support/bench.ts';
import { heldBytes } from '../support/browser.ts';
import { enterCompany } from '../support/company.ts';
import { Game } from '../support/game.ts';

/** There in the page. */
declare const lumo: Lumo;

/** Two refreshes of the screen. */
const BUDGET = 33.4;
/**
 * The direction repeats after four drags, so fewer than four would leave one out.
 */
const DRAGS = 6;
const SCREENS = 50;

/** A city in which every block is built to the top, dragged over the edge of its repeating ground. */
export default async function city(): Promise<Measure[]> {
  // This object is shared by the whole process, so the finally block has to put it back for
  // whatever runs next.
  district.isFull = true;
  const game = await Game.open();
  try {
    const { page, account } = await enterCompany(game);
    await page.waitForTimeout(3000);
    const requests = (): number =>
      game.practice.control.requests({ account }).filter((name) => name === 'GReqLandList').length;
    // Done before the count is taken, so the land that these two jumps ask for is not charged to
    // the drags.
    await page.evaluate(travel, 2);
    const before = requests();
    const run = await page.evaluate(dragCity, DRAGS);
    const asked = (requests() - before) / DRAGS;
    const first = await memory(page);
    await page.evaluate(travel, SCREENS);
    const last = await memory(page);
    const town = await otherMap(page, 1);
    const islands = await otherMap(page, 11);
    return [
      { name: 'built city dragged, median frame', value: median(run.drag), unit: 'ms', budget: BUDGET },
      { name: 'built city dragged, 95% of frames', value: share(run.drag, 0.95), unit: 'ms' },
      { name: 'built city gliding, median frame', value: median(run.glide), unit: 'ms', budget: BUDGET },
      { name: 'built city at rest, median frame', value: median(run.rest), unit: 'ms', budget: BUDGET },
      { name: 'built city, worst frame after the land came', value: Math.max(...run.worst), unit: 'ms', budget: 150 },
      { name: 'built city, from letting go to buildings', value: median(run.shown), unit: 'ms', budget: 800 },
      { name: 'requests for land a gesture', value: asked, unit: '', budget: 1 },
      {
        name: `objects of the map, growth over ${SCREENS} screens`,
        value: grown(first.objects, last.objects),
        unit: '%',
        budget: 10,
      },
      { name: `memory, growth over ${SCREENS} screens`, value: grown(first.heap, last.heap), unit: '%', budget: 10 },
      { name: 'town with traffic dragged, median frame', value: median(town), unit: 'ms', budget: BUDGET },
      { name: 'islands dragged, median frame', value: median(islands), unit: 'ms', budget: BUDGET },
    ];
  } finally {
    district.isFull = false;
    await game.close();
  }
}

/**
 * Growth in percent, with shrinking counted as none: 200 to 210 gives 5, and 200 to 190 gives 0.
 * The first figure must be above zero.
 */
const grown = (first: number, last: number): number => Math.max(0, (last / first - 1) * 100);

/** The frames of a drag on another map. */
async function otherMap(page: Page, mapType: number): Promise<number[]> {
  await page.evaluate((type) => lumo.Utils.jumpArea(type, 5, 4, 0), mapType);
  await page.waitForFunction((type) => lumo.SceneData.MapType === type && lumo.Utils.getMapObject(), mapType);
  await page.waitForTimeout(8000);
  // 240 steps are three full trips over the screen and back, at 80 steps a trip.
  return page.evaluate(dragBackAndForth, 240);
}

async function memory(page: Page): Promise<{ heap: number; objects: number }> {
  const objects = await page.evaluate(() => {
    // Only the number of objects leaves the page, not the objects themselves.
    const all: never[] = [];
    lumo.Utils.getMapObject()!.collect(all);
    return all.length;
  });
  return { heap: await heldBytes(page), objects };
}

/**
 * All times are in milliseconds. The frames of all gestures are gathered together in drag, glide
 * and rest, while worst and shown get one entry a gesture.
 */
interface Run {
  drag: number[];
  glide: number[];
  rest: number[];
  /** The longest frame of each gesture after its land had come. */
  worst: number[];
  /** From letting go to the new buildings. */
  shown: number[];
}

/** In the page: drags of two seconds at 12 pixels a frame, each let go in motion. */
async function dragCity(count: number): Promise<Run> {
  const map = lumo.Utils.getMapObject() as unknown as CityMap;
  const canvas = document.querySelector('canvas')!;
  const run: Run = { drag: [], glide: [], rest: [], worst: [], shown: [] };
  let last = await new Promise<number>(requestAnimationFrame);
  // Measures from the previous call, so work done between two calls counts towards the later
  // frame.
  const frame = async (): Promise<number> => {
    const now = await new Promise<number>(requestAnimationFrame);
    const took = now - last;
    last = now;
    return took;
  };
  const touch = (type: string, x: number, y: number): void => {
    canvas.dispatchEvent(new PointerEvent(type, { pointerId: 1, pointerType: 'touch', clientX: x, clientY: y }));
  };
  for (let n = 0; n < count; n++) {
    // There and back, across and down, so that all edges of the ground are crossed.
    const back = n % 2 ? -1 : 1;
    // Both kinds of drag move about 12 pixels a step, since 6 and 10.4 are the sides of such a
    // slant. Odd drags undo the direction of the even ones before them.
    const [dx, dy] = n % 4 < 2 ? [-12 * back, 0] : [-6 * back, -10.4 * back];
    let [x, y] = [375, 600];
    touch('pointerdown', x, y);
    for (let step = 0; step < 120; step++) {
      // After 120 steps the finger is some 1440 pixels away, far outside the screen; the events
      // still arrive because they are sent to the canvas directly.
      touch('pointermove', (x += dx), (y += dy));
      run.drag.push(await frame());
    }
    // New land is recognised by the map handing out a different list object. The old one is noted
    // before letting go, so land that arrives during the glide is noticed too.
    const known = map.getMapListsInfo();
    touch('pointerup', x, y);
    const begin = performance.now();
    while (map.isMoving) run.glide.push(await frame());
    // Gives up five seconds after letting go, so a gesture that brings no new land ends with a
    // figure near 5000 instead of hanging.
    while (map.getMapListsInfo() === known && performance.now() - begin < 5000) await frame();
    run.shown.push(performance.now() - begin);
    let worst = 0;
    for (let step = 0; step < 40; step++) {
      const took = await frame();
      worst = Math.max(worst, took);
      // The first ten frames count only towards the worst one; the other thirty stand for the city
      // at rest.
      if (step >= 10) run.rest.push(took);
    }
    run.worst.push(worst);
  }
  return run;
}

/** In the page: jumps from screen to screen and waits for the land of each. */
async function travel(count: number): Promise<void> {
  const map = lumo.Utils.getMapObject() as unknown as CityMap;
  for (let n = 0; n < count; n++) {
    const known = map.getMapListsInfo();
    // Columns and rows run from 20 to 39, and the places repeat after 20 jumps: n = 3 goes to 21
    // and 33, and so does n = 23. A long journey therefore comes back to screens it has seen.
    map.moveToJump(20 + ((n * 7) % 20), 20 + ((n * 11) % 20));
    // Waits at most 120 frames, as a jump need not bring a new list. The five frames after it let
    // the screen be drawn before the next jump.
    for (let i = 0; i < 120 && map.getMapListsInfo() === known; i++) await new Promise(requestAnimationFrame);
    for (let i = 0; i < 5; i++) await new Promise(requestAnimationFrame);
  }
}

/** In the page: a finger that draws the map over the screen and back. */
async function dragBackAndForth(steps: number): Promise<number[]> {
  const canvas = document.querySelector('canvas')!;
  const touch = (type: string, x: number): void => {
    const at = { clientX: x, clientY: 700 - x / 2 };
    canvas.dispatchEvent(new PointerEvent(type, { pointerId: 1, pointerType: 'touch', ...at }));
  };
  const times: number[] = [];
  let last = await new Promise<number>(requestAnimationFrame);
  touch('pointerdown', 600);
  for (let step = 0; step < steps; step++) {
    // A zigzag: x runs from 600 down to 120 in 40 steps and back in the next 40, while y goes from
    // 400 to 640 and back.
    touch('pointermove', 600 - 12 * Math.abs(((step + 40) % 80) - 40));
    const now = await new Promise<number>(requestAnimationFrame);
    times.push(now - last);
    last = now;
  }
  touch('pointerup', 600);
  return times;
}
