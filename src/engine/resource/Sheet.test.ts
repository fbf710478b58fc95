import { expect, test } from 'vitest';
import { Resources } from './Resources.ts';
import { Sheet } from './Sheet.ts';
import { TextureSource } from './Texture.ts';

test('a picture also comes in grey, from the same pixels, unless one is drawn under that name', () => {
  const frame = { x: 0, y: 0, w: 20, h: 10 };
  const source = new TextureSource({ destroy() {} }, 20, 10);
  const sheet = new Sheet(source, { scale: 2, frames: { Icon_png: frame, Tab_png: frame, Gray_Tab_png: frame } });
  const look = (key: string) => [sheet.get(key)?.isGrey, sheet.get(key)?.width];
  expect(['Icon_png', 'gray_Icon_png', 'Gray_Icon_png', 'Gray_Tab_png'].map(look)).toEqual([
    [false, 10],
    [true, 10],
    [true, 10],
    [false, 10],
  ]);
  expect(sheet.get('gray_Icon_png')).toBe(sheet.get('gray_Icon_png'));
  expect(sheet.get('gray_None_png')).toBeNull();
});

test('the plate of a grey picture that is still to come is grey, unless the picture is drawn by itself', () => {
  const resources = new Resources();
  const keys = ['Tab_png', 'Gray_Tab_png'];
  const placeholders = '60x20 4 f00f,60x20 4 00ff';
  resources.addList({ groups: {}, resources: { a_json: { type: 'sheet', url: 'a.json', keys, placeholders } } });
  const colours = ['Tab_png', 'gray_Tab_png', 'Gray_Tab_png'].map((key) => resources.placeholder(key)?.colour);
  expect(colours).toEqual([0xff0000, 0x595959, 0x0000ff]);
});
