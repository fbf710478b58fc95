import { mkdir, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import type { Page } from 'playwright-core';
import sharp from 'sharp';
import type { Lumo } from '../../src/lumo.generated.ts';
import { contactSheets } from '../../tools/contactSheets.ts';
import type { Game } from './game.ts';

/** There in the page. */
declare const lumo: Lumo;

/** As the page keeps it, while it is filmed. */
interface Taken {
  seconds: number;
  picture: Promise<string>;
  isWithoutPeople: boolean;
  late: string[];
}

/** Of a scene's pictures: how many lack something large, how many anything at all, and how many each single thing. */
export interface Scene {
  empty: number;
  late: number;
  missing: Map<string, number>;
}

declare global {
  var lumoFilm: Taken[] | undefined;
}

/** Milliseconds from picture to picture, and how wide it is. */
const CAMERA = { every: 100, width: 375 };
/** All are on one sheet, or on a few. */
const SHEET = { columns: 12, rows: 7 };
/** Of a picture, how much one colour may take: paper is white or in the shade, and may be larger. */
const PLAIN = { colour: 0.08, paper: 0.2 };
/** Without a brighter colour, a picture is part of a cut from one scene to the next. */
const BLACK = 80;
/** In pixels, from one place that is looked at to the next, and from there to those that must look the same. */
const [STEP, NEAR] = [5, 10];

/** What the pages show that are opened after it was made, as players see it: taken from inside, so in every browser. */
export class Film {
  private constructor(private readonly title: string) {}

  static async of(game: Game, title: string): Promise<Film> {
    await game.context.addInitScript(camera, CAMERA);
    return new Film(title);
  }

  /** From now on pictures are taken. */
  async roll(page: Page): Promise<void> {
    await page.evaluate(() => void (globalThis.lumoFilm = []));
  }

  /** Ends a scene, and leaves its pictures in `.cache/film/`. */
  async cut(page: Page, scene: string): Promise<Scene> {
    const taken = await page.evaluate(() =>
      Promise.all(globalThis.lumoFilm!.splice(0).map(async (one) => ({ ...one, picture: await one.picture }))),
    );
    const shots = await Promise.all(
      taken.map(async ({ seconds, picture, isWithoutPeople, late }) => {
        const jpeg = Buffer.from(picture.slice(picture.indexOf(',') + 1), 'base64');
        const isEmpty = isWithoutPeople || (await isPlain(jpeg));
        return { title: seconds.toFixed(1), picture: jpeg, isEmpty, fault: isEmpty ? 'empty' : late[0] };
      }),
    );
    const missing = new Map<string, number>();
    for (const what of taken.flatMap((one) => one.late)) missing.set(what, (missing.get(what) ?? 0) + 1);
    const folder = join('.cache/film', process.env.LUMO_BROWSER || 'chromium', this.title);
    await mkdir(folder, { recursive: true });
    for (const [n, { picture }] of (await contactSheets(shots, SHEET)).entries()) {
      await writeFile(`${folder}/${scene} ${n + 1}.png`, picture);
    }
    const [empty, late] = [shots.filter(({ isEmpty }) => isEmpty), shots.filter(({ fault }) => fault)];
    return { empty: empty.length, late: late.length, missing };
  }
}

/** Whether one colour stands where the ground or a scene should be. */
async function isPlain(jpeg: Buffer): Promise<boolean> {
  const { data, info } = await sharp(jpeg).raw().toBuffer({ resolveWithObject: true });
  const colourAt = (x: number, y: number): Buffer => data.subarray((y * info.width + x) * 3).subarray(0, 3);
  const counts = new Map<string, number>();
  let places = 0;
  for (let y = 0; y + NEAR < info.height; y += STEP) {
    for (let x = 0; x + NEAR < info.width; x += STEP) {
      places++;
      const colour = colourAt(x, y);
      const around = [colourAt(x + NEAR, y), colourAt(x, y + NEAR), colourAt(x + NEAR, y + NEAR)];
      if (!around.every((other) => other.every((part, n) => Math.abs(part - colour[n]) <= 1))) continue;
      const [least, most] = [Math.min(...colour), Math.max(...colour)];
      if (most < BLACK) continue;
      const tone = `${most - least < 16 ? 'paper' : 'colour'} ${colour.map((part) => part >> 4).join()}`;
      counts.set(tone, (counts.get(tone) ?? 0) + 1);
    }
  }
  return [...counts].some(([tone, count]) => count / places > PLAIN[tone.startsWith('paper') ? 'paper' : 'colour']);
}

/** Runs in the page, before the game. */
function camera({ every, width }: typeof CAMERA): void {
  type Open = (this: HTMLCanvasElement, kind: string, options?: object) => RenderingContext | null;
  const open = HTMLCanvasElement.prototype.getContext as Open;
  let stage: HTMLCanvasElement | undefined;
  (HTMLCanvasElement.prototype as { getContext: Open }).getContext = function (kind, options) {
    if (!kind.startsWith('webgl')) return open.call(this, kind, options);
    stage = this;
    // Otherwise there is nothing to see between two frames.
    return open.call(this, kind, { ...options, preserveDrawingBuffer: true });
  };
  /** Nobody is there to choose from, or somebody speaks who cannot be seen. */
  const isWithoutPeople = (): boolean => {
    const { rect } = globalThis.lumoTest!;
    const choices = { RoleCreate: 'Group_RoleShow', SecretaryCreateView: 'Group_RoleBody' };
    if (Object.entries(choices).some(([view, people]) => rect(view) && !rect(view, people))) return true;
    // Its code comes after the main screen.
    const Dialogue = lumo.GuidanceDialogue as Lumo['GuidanceDialogue'] | undefined;
    if (!Dialogue) return false;
    const dialogue = lumo.AppMediator.app().popUpLevel.children.find((view) => view instanceof Dialogue);
    return [dialogue?.left_img, dialogue?.right_img].some((person) => person?.visible && !person.texture);
  };
  const take = (): void => {
    setTimeout(() => requestAnimationFrame(take), every);
    const film = globalThis.lumoFilm;
    if (!film || !stage) return;
    const copy = document.createElement('canvas');
    Object.assign(copy, { width, height: Math.round((width * stage.height) / stage.width) });
    copy.getContext('2d', { willReadFrequently: true })!.drawImage(stage, 0, 0, copy.width, copy.height);
    const picture = new Promise<string>((done) => {
      const reader = new FileReader();
      reader.onload = () => done(reader.result as string);
      copy.toBlob((jpeg) => reader.readAsDataURL(jpeg!), 'image/jpeg', 0.9);
    });
    film.push({
      seconds: performance.now() / 1000,
      picture,
      isWithoutPeople: isWithoutPeople(),
      late: globalThis.lumoTest!.late,
    });
  };
  take();
}
