import { mkdirSync } from 'node:fs';
import type { Page } from 'playwright-core';
import type { Pupil } from './Pupil.ts';

/** So many milliseconds a player waits for the screen: a whole login may come first, on a busy machine. */
export const PATIENCE = 120_000;
/** Milliseconds in which somebody sees that another thing is now where he has tapped. */
const GLANCE = 350;

export interface Point {
  x: number;
  y: number;
}

export interface Box extends Point {
  width: number;
  height: number;
}

/** What the client offers tests, in every build but the one that players get. */
interface LumoTest {
  /** Says where the tutorial wants the next tap. */
  readonly pupil: Pupil;
  /** The stage's size in its own units. */
  readonly stage: { width: number; height: number };
  /** The code of most screens comes after the main screen. */
  readonly hasAllScreens: boolean;
  /** What the loaded pictures take in memory. */
  readonly pictureBytes: number;
  /** What is seen without its picture, by name. */
  readonly late: string[];
  /** Ends when all that was asked so far is answered, and its pictures are there. */
  caughtUp(): Promise<void>;
  /** Ends when the picture shows what is on the stage now. */
  painted(): Promise<void>;
  /** Where a part of a view is on the stage, or the view itself; null while it is not shown. */
  rect(view: string, part?: string): Box | null;
  /** What lies over the middle of a part and takes its touches; null while nothing does. */
  coverOf(view: string, part?: string): string | null;
  /** What there is to read in a view, a line for each label; empty while it is not shown. */
  text(view: string): string;
}

declare global {
  var lumoTest: LumoTest | undefined;
  /** So many milliseconds lie between two pictures; every frame is painted unless a page says so. */
  var lumoPaintsEvery: number | undefined;
}

/** A view is named as "View", a part as "View.part" or "View.list.3.button"; a point is in stage units. */
export type Target = string | Point;

/** Does with the game what a person does: looks for a thing, waits until it stands still, and touches it. */
export class Player {
  /** Milliseconds for which he looks before he taps again at the same place. */
  glance = GLANCE;
  /** Where the finger was lifted. */
  private last: Point = { x: 0, y: 0 };

  constructor(readonly page: Page) {}

  async tap(target: Target): Promise<void> {
    await this.hold(target, 2);
  }

  /** Taps in the very frame in which the page finds it time to: on a busy machine, a tap from here comes too late. */
  async tapWhen<T>(target: Target, isTime: (given: T) => boolean, given: T): Promise<void> {
    const { x, y } = await this.find(target);
    const tap = `(async (isTime, given, at, patience) => {
      const end = performance.now() + patience;
      const canvas = document.querySelector('canvas');
      const touch = (type) => canvas.dispatchEvent(new PointerEvent(type, { pointerId: 99, pointerType: 'touch', ...at }));
      do {
        if (performance.now() > end) return false;
        // Once the game has made its own frame.
        await new Promise((made) => requestAnimationFrame(() => setTimeout(made)));
      } while (!isTime(given));
      touch('pointerdown');
      touch('pointerup');
      return true;
    })(${String(isTime)}, ${JSON.stringify(given)}, ${JSON.stringify({ clientX: x, clientY: y })}, ${PATIENCE})`;
    if (!(await this.page.evaluate(tap))) throw new Error(`It is never time to tap ${JSON.stringify(target)}.`);
    await this.frames(1);
  }

  /** Keeps the finger down for so many frames. */
  async hold(target: Target, frames: number): Promise<void> {
    this.last = await this.press(target);
    await this.frames(frames);
    await this.page.mouse.up();
    await this.frames(1);
  }

  /** Moves the pressed finger from one place to another, one step a frame. */
  async drag(from: Target, to: Target, steps = 10): Promise<void> {
    const start = await this.press(from);
    const end = await this.find(to);
    for (let step = 1; step <= steps; step++) {
      const share = step / steps;
      await this.page.mouse.move(start.x + (end.x - start.x) * share, start.y + (end.y - start.y) * share);
      await this.frames(1);
    }
    await this.page.mouse.up();
    await this.frames(1);
  }

  /** Types into the field that was tapped last, Chinese as well. */
  async type(text: string): Promise<void> {
    await this.page.keyboard.type(text);
    await this.frames(1);
  }

  /** Waits until the part or view is on the stage. */
  async see(target: string): Promise<void> {
    await this.find(target);
  }

  /** Waits until the view has gone, with its closing animation. */
  async gone(view: string): Promise<void> {
    await this.page.waitForFunction((name) => globalThis.lumoTest?.rect(name) === null, view);
  }

  /** Waits until the view says something like that. */
  async read(view: string, wanted: RegExp): Promise<void> {
    const said = await this.page.evaluate(
      async ({ view, source, patience }) => {
        const end = performance.now() + patience;
        for (;;) {
          const text = globalThis.lumoTest?.text(view) ?? '';
          if (new RegExp(source).test(text)) return true;
          if (performance.now() > end) return text;
          await new Promise(requestAnimationFrame);
        }
      },
      { view, source: wanted.source, patience: PATIENCE },
    );
    if (said !== true) throw new Error(`${view} never says ${wanted}, but ${JSON.stringify(said)}.`);
  }

  /** Waits for the answers and pictures on their way: what lies under a point of the map depends on both. */
  async caughtUp(): Promise<void> {
    await this.page.evaluate(() => globalThis.lumoTest!.caughtUp());
  }

  /** Lets the game draw so many frames. */
  async frames(count: number): Promise<void> {
    await this.page.evaluate(async (left) => {
      for (; left > 0; left--) await new Promise(requestAnimationFrame);
    }, count);
  }

  /** Puts a picture of the page into `.cache/shots/`. */
  async photograph(name: string): Promise<string> {
    mkdirSync('.cache/shots', { recursive: true });
    const path = `.cache/shots/${name.replaceAll(/[^\p{L}\p{N}]+/gu, '-')}.png`;
    await this.painted();
    await this.page.screenshot({ path });
    return path;
  }

  /** Waits until the page's picture is that of the stage. */
  async painted(): Promise<void> {
    await this.page.evaluate(() => globalThis.lumoTest?.painted());
  }

  private async press(target: Target): Promise<Point> {
    let point = await this.find(target, true);
    if (Math.hypot(point.x - this.last.x, point.y - this.last.y) <= 50) {
      await this.page.waitForTimeout(this.glance);
      // An answer may have covered it meanwhile.
      point = await this.find(target, true);
    }
    await this.page.mouse.move(point.x, point.y);
    await this.page.mouse.down();
    return point;
  }

  /** The middle of the target in the page, once it is shown and no longer moves, and a finger gets there if need be. */
  private async find(target: Target, isForTouch = false): Promise<Point> {
    const [, view, part] = typeof target === 'string' ? (/^([^.]*)\.?(.*)$/.exec(target) ?? []) : [];
    const found = await this.page.evaluate(
      async ({ view, part, point, patience, isForTouch }) => {
        const frame = () => new Promise(requestAnimationFrame);
        const end = performance.now() + patience;
        let last = '';
        let cover: string | null = null;
        for (;;) {
          const canvas = document.querySelector('canvas')?.getBoundingClientRect();
          const stage = globalThis.lumoTest?.stage;
          const box = point ? { ...point, width: 0, height: 0 } : globalThis.lumoTest?.rect(view, part || undefined);
          if (canvas && stage && box) {
            const now = JSON.stringify([box.x, box.y, box.width, box.height]);
            cover = isForTouch && !point ? globalThis.lumoTest!.coverOf(view, part || undefined) : null;
            if (now === last && !cover) {
              return {
                x: canvas.left + ((box.x + box.width / 2) * canvas.width) / stage.width,
                y: canvas.top + ((box.y + box.height / 2) * canvas.height) / stage.height,
              };
            }
            last = now;
          }
          if (performance.now() > end) return cover;
          await frame();
        }
      },
      { view, part, point: typeof target === 'string' ? undefined : target, patience: PATIENCE, isForTouch },
    );
    if (typeof found === 'string') throw new Error(`${JSON.stringify(target)} lies under ${found}.`);
    if (!found) throw new Error(`${JSON.stringify(target)} is not to be seen on the stage, or never stands still.`);
    return found;
  }
}
