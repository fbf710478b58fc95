import { expect, test } from 'vitest';
import { settle } from '../../../tests/support/serveSheets.ts';
import { Stage } from '../display/Stage.ts';
import { Outage } from '../resource/Loader.ts';
import { pictures, usePictures } from '../resource/pictures.ts';
import { Resources } from '../resource/Resources.ts';
import { ManualTime } from '../time/ManualTime.ts';
import { Image } from './Image.ts';
import { ItemRenderer } from './ItemRenderer.ts';

test('a picture on its way keeps its room, in either spelling of a grey one; one that fails keeps it too', async () => {
  const time = ManualTime.install();
  const before = pictures();
  const frame = { x: 0, y: 0, w: 60, h: 20 };
  const resources = new Resources({
    bytes: async () => new ArrayBuffer(0),
    text: async () => JSON.stringify({ scale: 1, frames: { Bar_png: frame } }),
    picture: async (url) => {
      if (url.includes('lost')) throw new Error('lost');
      return { handle: { destroy() {} }, width: 60, height: 20 };
    },
  });
  const sheet = {
    type: 'sheet',
    url: 'a.json',
    keys: ['Icon_png', 'Bar_png'],
    placeholders: ',60x20 4 999f',
  } as const;
  const lost = { type: 'image', url: 'lost', placeholders: '90x30 0 f00f' } as const;
  resources.addList({ groups: {}, resources: { a_json: { ...sheet, keys: [...sheet.keys] }, Lost_png: lost } });
  usePictures(resources);
  try {
    const stage = new Stage();
    stage.start();
    const [bar, poster] = [new Image('Gray_Bar_png'), new Image('Lost_png')];
    stage.addChild(bar);
    stage.addChild(poster);
    const seen = () => [bar.texture !== null, bar.width, bar.height, poster.width];
    expect(seen()).toEqual([false, 60, 20, 90]);
    await settle();
    time.advance(1000);
    await settle();
    expect(seen()).toEqual([true, 60, 20, 90]);
    bar.source = poster.source = null;
    expect(seen()).toEqual([false, 0, 0, 0]);
  } finally {
    usePictures(before);
  }
});

test('while the line is gone no old picture stands for a new one, and nobody waits who is no longer seen', async () => {
  const time = ManualTime.install();
  const before = pictures();
  let isGone = true;
  const resources = new Resources({
    bytes: async () => new ArrayBuffer(0),
    text: async () => '',
    picture: async (url) => {
      if (isGone && url !== 'old.png') throw new Outage();
      return { handle: { destroy() {} }, width: 60, height: 20 };
    },
  });
  usePictures(resources);
  const pass = async (): Promise<void> => {
    time.advance(1000);
    await settle();
  };
  try {
    const stage = new Stage();
    stage.start();
    const [kept, closed] = [stage.addChild(new Image('old.png')), stage.addChild(new Image('closed.png'))];
    await settle();
    kept.source = 'new.png';
    await settle();
    expect(kept.texture).not.toBeNull();
    closed.removeFromParent();
    await pass();
    expect([kept.texture, resources.isShown('new.png'), resources.isShown('closed.png')]).toEqual([null, true, false]);
    isGone = false;
    stage.addChild(closed);
    await pass();
    expect([kept.texture, closed.texture]).toEqual([resources.get('new.png'), resources.get('closed.png')]);
    expect(kept.texture).not.toBeNull();
  } finally {
    usePictures(before);
  }
});

test('a row never shows its former item while the new one is on its way', async () => {
  ManualTime.install();
  const before = pictures();
  let arrives = (): void => {};
  const resources = new Resources({
    bytes: async () => new ArrayBuffer(0),
    text: async () => '',
    picture: async (url) => {
      if (url === 'next.png') await new Promise<void>((done) => (arrives = done));
      return { handle: { destroy() {} }, width: 60, height: 20 };
    },
  });
  usePictures(resources);
  class Row extends ItemRenderer<string> {
    readonly face = this.addChild(new Image());
    protected override dataChanged(): void {
      this.face.source = this.data;
    }
  }
  try {
    const stage = new Stage();
    const row = stage.addChild(new Row());
    row.data = 'fired.png';
    await settle();
    expect(row.face.texture).toBe(resources.get('fired.png'));
    row.data = 'next.png';
    expect(row.face.texture).toBeNull();
    arrives();
    await settle();
    expect(row.face.texture).toBe(resources.get('next.png'));
  } finally {
    usePictures(before);
  }
});
