import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { settle } from '../../../tests/support/serveSheets.ts';
import { UiStage } from '../../../tests/support/uiStage.ts';
import { EffectBase } from '../../anim/celebration/EffectBase.ts';
import { Group } from '../../engine/display/Group.ts';
import { TouchEvent } from '../../engine/events.ts';
import { Box } from '../../engine/kit/Box.ts';
import { Image } from '../../engine/kit/Image.ts';
import type { Loader } from '../../engine/resource/Loader.ts';
import { usePictures } from '../../engine/resource/pictures.ts';
import { resources } from '../../engine/resource/Resources.ts';
import { lumo } from '../../lumo.ts';
import { TITLE_BAR } from '../skins/look.ts';
import { GPanel } from './GPanel.ts';
import { PopUpComponent } from './PopUpComponent.ts';
import { UpManager } from '../windows/UpManager.ts';

const SHEET_BYTES = 100 * 100 * 4;
/** Its texts never come. */
const silent: Loader = {
  text: () => new Promise(() => {}),
  bytes: async () => new ArrayBuffer(0),
  picture: async () => ({ handle: { destroy() {} }, width: 100, height: 100 }),
};
let ui: UiStage;
let sheets = 0;
let arrive: () => void;

beforeEach(() => {
  ui = new UiStage();
  usePictures(resources);
  const line = new Promise<void>((open) => (arrive = open));
  resources.spareBytes = 2 * SHEET_BYTES;
  resources.useLoader({
    ...silent,
    async text(url) {
      await line;
      return JSON.stringify({ scale: 1, frames: { [`${url}_png`]: { x: 0, y: 0, w: 99, h: 99 } } });
    },
  });
});

// Those that are still on their way would hold up the next test's.
afterEach(letArrive);

/** The key of a picture in a sheet of its own. */
function newPicture(ending = 'png'): string {
  const url = `Sheet${++sheets}`;
  const key = `${url}_${ending}`;
  resources.addList({ groups: {}, resources: { [`${url}_json`]: { type: 'sheet', url, keys: [key] } } });
  return key;
}

function open(key: string): { panel: GPanel; image: Image } {
  const panel = new GPanel();
  const image = panel.addChild(new Image(key));
  panel.width = panel.height = image.width = image.height = 99;
  UpManager.popView(panel);
  return { panel, image };
}

async function letArrive(): Promise<void> {
  arrive();
  await settle();
  ui.time.frames(2);
}

test('a panel is neither seen nor touched before its pictures, and loses no frame when they are at hand', async () => {
  const key = newPicture();
  const { panel, image } = open(key);
  const tapped = vi.fn();
  image.on(TouchEvent.TAP, tapped);
  ui.tap(image);
  expect([panel.veiled, tapped.mock.calls.length, UpManager.IsClickBackClose]).toEqual([true, 0, true]);
  await letArrive();
  expect([panel.veiled, image.texture?.width]).toEqual([false, 99]);
  expect(open(key).panel.veiled).toBe(false);
});

describe('a celebration', () => {
  function celebrate(key: string) {
    const scene = new EffectBase();
    const start = vi.spyOn(scene, 'StartEffect');
    const image = scene.addChild(new Image(key));
    image.width = image.height = 99;
    ui.stage.addChild(scene);
    scene.PlayEffect(false);
    return { scene, hasBegun: () => start.mock.calls.length > 0 };
  }

  test('begins when its pictures are there, whatever others wait for', async () => {
    ui.stage.addChild(new Image(newPicture()));
    expect(celebrate('').hasBegun()).toBe(true);
    const { scene, hasBegun } = celebrate(newPicture());
    expect([scene.veiled, hasBegun()]).toEqual([true, false]);
    await letArrive();
    expect([scene.veiled, hasBegun()]).toEqual([false, true]);
  });

  test('waits longer for its ground than for all else, and never begins once it is gone', () => {
    const [plain, ground, gone] = [newPicture(), newPicture('jpg'), newPicture('jpg')].map(celebrate);
    gone.scene.discard();
    const begun = (): boolean[] => [plain, ground, gone].map(({ hasBegun }) => hasBegun());
    ui.time.advance(500);
    expect(begun()).toEqual([true, false, false]);
    ui.time.advance(600);
    expect(begun()).toEqual([true, true, false]);
  });

  test('that is late dims whatever lies below it, each time, and lights it up again also when it is thrown away', () => {
    const { popUpLevel } = lumo.ApplicationMediator.app();
    for (let n = 0; n < 2; n++) {
      open('');
      const { scene } = celebrate(newPicture('jpg'));
      ui.time.advance(500);
      const shade = popUpLevel.children.at(-1);
      expect([shade?.name, shade?.visible]).toEqual(['celebration', true]);
      scene.discard();
      expect(shade?.visible).toBe(false);
    }
  });

  test('whose pictures come in time never dims anything', async () => {
    celebrate(newPicture('jpg'));
    ui.time.advance(300);
    await letArrive();
    ui.time.advance(200);
    expect(lumo.ApplicationMediator.app().popUpLevel.getChildByName('celebration')?.visible ?? false).toBe(false);
  });

  test('that awaits no ground dims nothing either, as it is seen before what lies below', () => {
    const { hasBegun } = celebrate(newPicture());
    ui.time.advance(500);
    const shade = lumo.ApplicationMediator.app().popUpLevel.getChildByName('celebration');
    expect([hasBegun(), shade?.visible ?? false]).toEqual([true, false]);
  });

  test('that lets touches through does so also while it waits', () => {
    const below = ui.stage.addChild(new Box());
    Object.assign(below, { width: 99, height: 99, touchEnabled: true });
    const { scene } = celebrate(newPicture());
    expect(ui.stage.touchAt(50, 50)).toBe(ui.stage);
    scene.touchEnabled = false;
    expect(ui.stage.touchAt(50, 50)).toBe(below);
  });
});

test('the city keeps its buildings until the window is there, and has them back as soon as it goes', async () => {
  const showObjects = vi.fn();
  vi.spyOn(lumo.Utils, 'getMapObject').mockReturnValue({ showObjects } as never);
  open(newPicture());
  ui.time.advance(100);
  expect(showObjects).not.toHaveBeenCalledWith(false);
  await letArrive();
  expect(showObjects.mock.lastCall).toEqual([false]);
  UpManager.history();
  expect(showObjects.mock.lastCall).toEqual([true]);
});

test('the window below stays until the new one can be seen, also when that one is closed before', async () => {
  const { panel: below } = open('');
  open(newPicture());
  expect(below.visible).toBe(true);
  await letArrive();
  expect(below.visible).toBe(false);
  UpManager.history();
  open(newPicture());
  UpManager.history();
  await letArrive();
  expect(below.visible).toBe(true);
});

test('a window that waits takes no title away, and brings back what the one below had covered', async () => {
  const place = (height: number, style: number, key = ''): { panel: GPanel; title: PopUpComponent } => {
    const panel = Object.assign(new GPanel(), { width: 750, height });
    const title = panel.addChild(new PopUpComponent());
    if (key) panel.addChild(new Image(key));
    UpManager.popView(panel, 'title', style);
    return { panel, title };
  };
  const { panel: scene } = place(1334, UpManager.STYLE_MAIN_FULL);
  const bar = Object.assign(scene.addChild(new Group()), { name: TITLE_BAR, height: 100 });
  const { title } = place(1200, UpManager.STYLE_UP);
  expect(bar.visible).toBe(false);
  place(600, UpManager.STYLE_UP, newPicture());
  expect([title.visible, bar.visible]).toEqual([true, false]);
  await letArrive();
  expect(bar.visible).toBe(true);
});

test('it waits 400 ms at most, and what it or others ask for later never hides it again', async () => {
  const { panel, image } = open(newPicture());
  ui.time.advance(390);
  expect(panel.veiled).toBe(true);
  ui.time.advance(11);
  expect(panel.veiled).toBe(false);
  image.source = newPicture();
  expect([panel.veiled, open('').panel.veiled]).toEqual([false, false]);
  await letArrive();
});

test('a patient panel waits on for its own pictures, and not for what others ask for meanwhile', async () => {
  const panel = new (class extends GPanel {
    protected override get patience(): number {
      return 5000;
    }
  })();
  panel.addChild(new Image(newPicture()));
  UpManager.popView(panel);
  ui.time.advance(1000);
  expect(panel.veiled).toBe(true);
  const other = newPicture();
  resources.useLoader(silent);
  resources.load(other, () => {});
  await letArrive();
  expect(panel.veiled).toBe(false);
});

test('pictures that are asked for in the first frame, as rows do, are waited for as well', async () => {
  const { panel, image } = open('');
  ui.time.frames(1);
  image.source = newPicture();
  expect(panel.veiled).toBe(true);
  await letArrive();
});

test('sheets of closed panels go, the oldest first; a shown one stays, and a kept image gets its own anew', async () => {
  const [onStage, ...keys] = Array.from({ length: 5 }, newPicture);
  ui.stage.addChild(new Image(onStage));
  const kept = new Image();
  for (const key of keys) {
    const { image } = open(key);
    await letArrive();
    kept.source ??= image.texture;
    UpManager.close(false);
    ui.time.advance(1000);
  }
  expect([onStage, ...keys].map((key) => resources.get(key) !== null)).toEqual([true, false, false, true, true]);
  ui.stage.addChild(kept);
  await settle();
  expect(kept.texture).toBe(resources.get(keys[0]));
  expect(kept.texture?.destroyed).toBe(false);
});
