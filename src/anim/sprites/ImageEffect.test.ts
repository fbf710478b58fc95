/*
 * Drives the sprite effects through `ImageEffect` on a simulated stage and clock, with sheets that
 * are served instead of fetched. The first group checks the catalogue as data, the second follows
 * sprites from loading over play to removal, the last one plays the map change from cover to empty
 * layer. Counts, animations and catalogue entries are static and outlive a test, so sprites are
 * removed and changed settings put back before a test ends. `settle` lets pending loads answer,
 * while `ui.time` moves the clock, and most checks need both in that order.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { serveSheets, settle } from '../../../tests/support/serveSheets.ts';
import { UiStage } from '../../../tests/support/uiStage.ts';
import { logoutSteps } from '../../core/atLogout.ts';
import { HIT_ONLY } from '../../engine/display/DisplayObject.ts';
import { Image } from '../../engine/kit/Image.ts';
import { setReporter } from '../../engine/report.ts';
import { resources } from '../../engine/resource/Resources.ts';
import { lumo } from '../../lumo.ts';
import type { EffectEntry, SheetEntry } from './effectCatalogue.ts';
import { ImageEffect } from './ImageEffect.ts';
import { ImageEffectType } from './ImageEffectType.ts';

let ui: UiStage;

// `serve` and the catalogue tests read `m_pEffConfig` with `!`, so it has to be filled before they
// run. `loadConfig` keeps an object that is already there, which means the entries are the same
// ones in each test.
beforeEach(() => {
  ui = new UiStage();
  vi.restoreAllMocks();
  ImageEffect.loadConfig();
});

/** Serves the sheets of effects, all frames of each in its first file. */
function serve(...keys: string[]): { loads: string[] } {
  const files: Record<string, string[]> = {};
  for (const key of keys) {
    const { actionName, filesNum, fileload, fType, numFrames } = ImageEffect.m_pEffConfig![key] as SheetEntry;
    // Has to match the names that `FrameAnim` asks for: with a padded `fType` frame 7 is `07`,
    // otherwise `7`.
    const number = (i: number): string => (fType && i < 10 ? `0${i}` : `${i}`);
    const frames = Array.from({ length: numFrames! }, (_, i) => `${actionName}_${number(i)}`);
    // The further files are served as empty sheets. They still have to exist, since an animation
    // waits for its whole list.
    fileload(actionName, filesNum).forEach((file, i) => (files[file] = i ? [] : frames));
  }
  return serveSheets(files);
}

describe('the catalogue', () => {
  const entries = (): [string, EffectEntry][] => Object.entries(ImageEffect.m_pEffConfig!);

  test('has one entry for every name, and sheets that no two effects share', () => {
    const values = Object.values(ImageEffectType);
    // The comparison of sets below would hide a name that is listed twice; the length of the plain
    // array shows it.
    expect(values).toHaveLength(263);
    expect(new Set(values)).toEqual(new Set(entries().map(([key]) => key)));
    // Halos are left out because two of them share a picture on purpose.
    const files = entries().flatMap(([, e]) => ('anim' in e ? [] : e.fileload(e.actionName, e.filesNum)));
    // A file named by two effects would count twice in the array but once in the set.
    expect([files.length, new Set(files).size]).toEqual([478, 478]);
  });

  // One case for each way to form a path: a single file without a number, several numbered from 1,
  // and the two forms beside the buildings, whose loaders ignore `actionName` and `filesNum`.
  test.each([
    [ImageEffectType.Eff_Block, ['uii/Eff_Block/Eff_Block']],
    [ImageEffectType.Eff_WhiteCard, [1, 2, 3, 4].map((i) => `uii/Eff_WhiteCard/Eff_WhiteCard_${i}`)],
    [ImageEffectType.Eff_Worker1, ['buildings/Eff_Worker1']],
    [ImageEffectType.Eff_OpenBox2, ['buildings/Eff_OpenBox2_1', 'buildings/Eff_OpenBox2_2']],
  ])('%s lies where its files are', (key, files) => {
    const { actionName, filesNum, fileload } = ImageEffect.m_pEffConfig![key] as SheetEntry;
    expect(fileload(actionName, filesNum)).toEqual(files.map((file) => `resource/assets/effects/${file}.json`));
  });
});

describe('sprites', () => {
  test('the files of an effect go with its last sprite, and come again with the next', async () => {
    const { loads } = serve('Eff_Smoke');
    const destroy = vi.spyOn(resources, 'destroy');
    const [one, two] = [1, 2].map(() => ImageEffect.loadSpriteAnimation(ImageEffectType.Eff_Smoke));
    await settle();
    expect([ImageEffect.isUsedByName('Eff_Smoke'), loads.length]).toEqual([2, 1]);
    ImageEffect.removeAction(one);
    // The second removal of the same sprite must not count down again, or the files would go while
    // `two` still uses them. `removeAction` notices it by `eff_config`, which is null by then.
    ImageEffect.removeAction(one);
    expect([ImageEffect.isUsedByName('Eff_Smoke'), destroy.mock.calls.length]).toEqual([1, 0]);
    ImageEffect.removeActionList([two, null]);
    // The count is deleted when it reaches zero, hence undefined and not 0.
    expect([ImageEffect.isUsedByName('Eff_Smoke'), destroy.mock.calls.length]).toEqual([undefined, 1]);
    const third = ImageEffect.loadSpriteAnimation(ImageEffectType.Eff_Smoke);
    await settle();
    expect(loads).toHaveLength(2);
    ImageEffect.removeAction(third);
  });

  test('what plays once is hidden at its end and can be shown again with its last frame', async () => {
    serve('Eff_Treasury');
    const sprite = ImageEffect.loadSpriteAnimation(ImageEffectType.Eff_Treasury);
    const seen: boolean[] = [];
    ImageEffect.runAction(sprite, () => seen.push(sprite.visible));
    // Run before its sheet has arrived, the sprite is visible at once but has no picture yet, so
    // its width is 0.
    expect([sprite.visible, sprite.width]).toEqual([true, 0]);
    await settle();
    // Eight frames of eight steps at 60 steps a second take about 1067 ms; the 40 ms on top let
    // the end callback come.
    ui.time.advance((8 * 8 * 1000) / 60 + 40);
    // The callback saw `false`: the sprite is hidden before `onEnd` is called.
    expect([seen, sprite.visible]).toEqual([[false], false]);
    expect(sprite.texture).toBe(
      resources.sheet('resource/assets/effects/uii/Eff_Treasury/Eff_Treasury.json')!.get('Eff_Treasury_07'),
    );
    expect([sprite.width, sprite.height]).toEqual([20, 40]);
    ImageEffect.removeAction(sprite);
  });

  test('the loaded callback comes after the sprite, and not for a removed one', async () => {
    serve('Eff_Hammer');
    // Keeps the sheet loaded, so that the two sprites below take the path where nothing is left to
    // fetch.
    const first = ImageEffect.loadSpriteAnimation(ImageEffectType.Eff_Hammer);
    await settle();
    const never = vi.fn();
    const removed = ImageEffect.loadSpriteAnimation(ImageEffectType.Eff_Hammer, never);
    ImageEffect.removeAction(removed);
    // The callback uses `sprite` before the assignment is done. Called inside
    // `loadSpriteAnimation`, it would throw, so this holds only because the answer is put off.
    const sprite = ImageEffect.loadSpriteAnimation(ImageEffectType.Eff_Hammer, () => ImageEffect.runAction(sprite));
    expect(sprite.visible).toBe(false);
    ui.time.frames(2);
    expect(sprite.visible).toBe(true);
    expect(never).not.toHaveBeenCalled();
    ImageEffect.removeActionList([first, sprite]);
  });

  test('a new repeat flag holds for sprites made later', async () => {
    serve('Eff_Hammer');
    const ended = vi.fn();
    const once = ImageEffect.loadSpriteAnimation(ImageEffectType.Eff_Hammer);
    ImageEffect.setIsRepeat(ImageEffectType.Eff_Hammer, true);
    const loops = ImageEffect.loadSpriteAnimation(ImageEffectType.Eff_Hammer);
    // The flag sits on the shared entry and would leak into later tests. It also shows that
    // `loops` keeps the value it copied when it was made.
    ImageEffect.setIsRepeat(ImageEffectType.Eff_Hammer, false);
    await settle();
    ImageEffect.runAction(once, ended);
    ImageEffect.runAction(loops, ended);
    ui.time.advance(1000);
    expect(ended).toHaveBeenCalledOnce();
    expect(loops.visible).toBe(true);
    ImageEffect.removeActionList([once, loops]);
  });

  test('halos turn until they are stopped, and two of them share a picture', async () => {
    resources.addList({ groups: {}, resources: { Eff_ComHalo_Blue_png: { type: 'image', url: 'halo.png' } } });
    serveSheets({});
    const [blue, pale] = [ImageEffectType.Eff_HaloBlue, ImageEffectType.Eff_HaloPaleBlue].map((name) =>
      ImageEffect.loadSpriteAnimation(name),
    );
    await settle();
    ImageEffect.runAction(blue);
    // A quarter of a turn that takes 4500 ms. The precision of -1 below allows a difference of
    // less than 5 degrees.
    ui.time.advance(4500 / 4);
    expect(blue.rotation).toBeCloseTo(90, -1);
    ImageEffect.stopAction(blue);
    const { rotation } = blue;
    ui.time.advance(500);
    expect([blue.visible, blue.rotation]).toEqual([false, rotation]);
    ImageEffect.removeAction(blue);
    // Removing `blue` leaves no blue halo, yet the picture must stay because `pale` still counts
    // as a user of the same file.
    expect(pale.texture?.destroyed).toBe(false);
    ImageEffect.removeAction(pale);
    expect(resources.get('Eff_ComHalo_Blue_png')).toBeNull();
  });

  test('touches pass through effects, but not through the few that are to be touched', async () => {
    serve('Eff_Hammer', 'Eff_Cloud');
    const sprites = [ImageEffectType.Eff_Hammer, ImageEffectType.Eff_Cloud].map((name) => {
      const sprite = ImageEffect.loadSpriteAnimation(name);
      ImageEffect.runAction(sprite);
      return sprite;
    });
    await settle();
    ui.time.frames(12);
    expect(sprites.map((sprite) => sprite.touchAt(5, 5))).toEqual([null, HIT_ONLY]);
    ImageEffect.removeActionList(sprites);
  });
});

describe('the change of map', () => {
  // A function, because the body of `describe` runs before `beforeEach` has built the stage.
  const layer = () => lumo.ApplicationMediator.app().topLevel;

  // Kind, time until the screen is covered and time of the end, in ms. Kind 7 is unknown and falls
  // back to the plain clouds.
  test.each([
    ['Eff_Cloud', 0, 900, 1500],
    ['Eff_Poker', 2, 700, 1250],
    ['Eff_Cloud', 7, 900, 1500],
  ])('%s covers the screen, then opens and empties the layer (kind %i)', async (key, kind, covered, end) => {
    serve(key);
    Object.assign(lumo, { RoleData: { special_effects: kind } });
    // Stands for something left open above the old map; it has to be gone at the end as well.
    layer().addChild(new Image());
    const onCovered = vi.fn();
    ImageEffect.playMapChangeCloud(onCovered);
    await settle();
    // Stops 20 ms short of the cover, and the next step ends 20 ms after it, which pins the moment
    // down from both sides.
    ui.time.advance(covered - 20);
    expect(onCovered).not.toHaveBeenCalled();
    ui.time.advance(40);
    expect(onCovered).toHaveBeenCalledOnce();
    expect(layer().getChildAt(layer().numChildren - 1)?.visible).toBe(true);
    ui.time.advance(end - covered + 100);
    expect([layer().numChildren, onCovered.mock.calls.length]).toEqual([0, 1]);
  });

  test('leads nowhere when the player has left the game meanwhile', async () => {
    serve('Eff_Cloud');
    const onCovered = vi.fn();
    ImageEffect.playMapChangeCloud(onCovered, 0);
    await settle();
    // Before the cover at 900 ms, so a timer is still pending when the logout steps run.
    ui.time.advance(500);
    for (const leave of logoutSteps) leave();
    ui.time.advance(5000);
    expect([onCovered.mock.calls.length, ImageEffect.m_pEffCounte.size]).toEqual([0, 0]);
  });

  test.each(['missing', 'slow'])('goes on without clouds when they are %s', async (state) => {
    const before = setReporter(() => {});
    serveSheets({});
    // The load gives no answer at all, so only the time limit of the map change can end the wait.
    if (state === 'slow') vi.spyOn(resources, 'loadItem').mockImplementation(() => {});
    const onCovered = vi.fn();
    ImageEffect.playMapChangeCloud(onCovered, 1);
    // Twenty rounds of 500 ms make 10 seconds, well past the limit of 5. Loads answer between the
    // steps of the clock, hence the `settle` in each round.
    for (let i = 0; i < 20; i++) {
      await settle();
      ui.time.advance(500);
    }
    // A late answer must not bring the new map a second time.
    expect([layer().numChildren, onCovered.mock.calls.length]).toEqual([0, 1]);
    expect(ImageEffect.m_pEffCounte.size).toBe(0);
    setReporter(before);
  });
});
