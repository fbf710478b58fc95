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

/** The land of which a part of the window's frame asks for its picture. No crown but that one is fetched. */
function landIn(ui: UiStage, window: Group, part = 'Crown'): string {
  const asked = new Set<string>();
  usePictures({ get: () => null, load: (key) => key.includes(`_${part}_`) && asked.add(key) });
  const image = new FrameImage();
  image.source = `FCommon_${part}_png`;
  ui.stage.addChild(window).addChild(image);
  window.removeFromParent();
  if (part === 'Crown') expect(asked.size).toBe(1);
  return [...asked].at(-1)!.replace(/^F|_.*/g, '');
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
  const crowns = pages.map((page) => landIn(ui, tabbed(page)));
  expect(new Set(crowns).size).toBeGreaterThan(1);
  expect(pages.map((page) => landIn(ui, over(tabbed(page))))).toEqual(crowns);
});

test('a window about the things of another feature has the land of those, in its own tone', () => {
  const ui = new UiStage();
  enter('MallLimitTimePanel', class extends Group {}, 'activity');
  const mall = tabbed('MallLimitTimePanel');
  expect(landIn(ui, mall)).toBe('HighStreet');
  expect(landIn(ui, mall, 'TitleBar')).toBe('Amber');
});

test('an event has the land of its season at head and foot, and any other event one for the whole year', () => {
  const ui = new UiStage();
  const others = ['MonthCardPanel', 'FootBallInfo', 'WorldBoss', 'ItemWheelView', 'SevenDays', 'PokerGameView'];
  for (const name of ['ChristmasPoster', 'ChnValentineView', ...others])
    enter(name, class extends Group {}, 'activity');
  for (const part of ['Crown', 'Horizon']) {
    expect(landIn(ui, tabbed('ChristmasPoster'), part)).toBe('WinterFair');
    expect(landIn(ui, tabbed('ChnValentineView'), part)).toBe('Lanterns');
    expect(new Set(others.map((page) => landIn(ui, tabbed(page), part)))).toEqual(new Set(['Fireworks', 'Funfair']));
  }
});
