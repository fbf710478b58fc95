import { expect, test } from 'vitest';
import { UiStage } from '../../../tests/support/uiStage.ts';
import { Group } from '../../engine/display/Group.ts';
import { Rect } from '../../engine/geometry.ts';
import { Texture, TextureSource } from '../../engine/resource/Texture.ts';
import { usePictures } from '../../engine/resource/pictures.ts';
import { enter, lumo } from '../../lumo.ts';
import type { GPanel } from '../panel/GPanel.ts';
import { FrameImage } from './FrameImage.ts';

const [ClanWindow, CompanyWindow, ClanRow] = [class extends Group {}, class extends Group {}, class extends Group {}];
const tabbed = (page: string): Group => Object.assign(new lumo.PopTabView(), { viewStrs: [page] });

function over(window: Group): Group {
  lumo.UpManager.m_pPanels = [window as GPanel];
  return new Group();
}

test.each([
  ['a clan window', () => new ClanWindow(), ['FCommon_TitleBar_png', 'FViolet_TitleBar_png']],
  ['a company window that has borrowed a row', () => new CompanyWindow(), ['FCommon_TitleBar_png']],
  ['tabs over a clan page', () => tabbed('ClanWindow'), ['FCommon_TitleBar_png', 'FViolet_TitleBar_png']],
  ['a question', () => new Group(), ['FCommon_TitleBar_png']],
  ['a question over a clan window', () => over(new ClanWindow()), ['FCommon_TitleBar_png', 'FViolet_TitleBar_png']],
])('in %s the frame asks for the blue picture first, and then for its own', (_, make, expected) => {
  const ui = new UiStage();
  enter('ClanWindow', ClanWindow, 'clan');
  enter('CompanyWindow', CompanyWindow, 'company');
  enter('ClanRow', ClanRow, 'clan');
  const window = make();
  const holder = window instanceof CompanyWindow ? window.addChild(new ClanRow()) : window;
  const asked: string[] = [];
  usePictures({ get: () => null, load: (key) => asked.push(key) });
  const image = new FrameImage();
  image.source = 'FCommon_TitleBar_png';
  holder.addChild(image);
  ui.stage.addChild(window);
  expect([...new Set(asked.filter((key) => key.includes('TitleBar')))]).toEqual(expected);
  expect(image.source).toBe('FCommon_TitleBar_png');
});

test('a frame whose own picture the line has lost stays blue', () => {
  const ui = new UiStage();
  enter('ClanWindow', ClanWindow, 'clan');
  const blue = new Texture(new TextureSource({ destroy() {} }, 96, 96), new Rect(0, 0, 96, 96), 96, 96);
  usePictures({ get: (key) => (key.startsWith('FCommon') ? blue : null), load: (_key, done) => done(null) });
  const image = ui.stage.addChild(new ClanWindow()).addChild(new FrameImage());
  image.source = 'FCommon_PopupSmall_png';
  expect(image.texture).toBe(blue);
});

test('a short page lies before the land of its feature, and those of a large feature share out several', () => {
  const ui = new UiStage();
  const landOf = (feature: string, name: string): string => {
    const Page = class extends Group {
      readonly pageOnView = this;
    };
    enter(name, Page, feature);
    const asked: string[] = [];
    usePictures({ get: () => null, load: (key) => asked.push(key) });
    const image = new FrameImage();
    image.source = 'FCommon_Horizon_png';
    ui.stage.addChild(new Page()).addChild(image);
    return asked.at(-1)!;
  };
  expect(landOf('contest', 'ArenaPage')).toBe('FStadium_Horizon_png');
  expect(landOf('boot', 'ServerPage')).toBe('FCommon_Horizon_png');
  const pages = ['ClanListPanel', 'ClanCashLogView', 'ClanRulesPanel'];
  const lands = pages.map((name) => landOf('clan', name));
  expect(new Set(lands).size).toBe(3);
  expect(pages.map((name) => landOf('clan', name))).toEqual(lands);
});

test('tabs are crowned for their first page, and a question as the window that it is asked over', () => {
  const ui = new UiStage();
  const pages = ['CrownedMembers', 'CrownedRules', 'CrownedRivals', 'CrownedStore'];
  for (const name of pages) enter(name, class extends Group {}, 'clan');
  const crownOver = (window: Group): string => {
    const asked = new Set<string>();
    usePictures({ get: () => null, load: (key) => key.includes('_Crown_') && asked.add(key) });
    const image = new FrameImage();
    image.source = 'FCommon_Crown_png';
    ui.stage.addChild(window).addChild(image);
    window.removeFromParent();
    expect(asked.size).toBe(1);
    return [...asked][0];
  };
  const crowns = pages.map((page) => crownOver(tabbed(page)));
  expect(new Set(crowns).size).toBeGreaterThan(1);
  expect(pages.map((page) => crownOver(over(tabbed(page))))).toEqual(crowns);
});
