import { beforeEach, expect, test, vi } from 'vitest';
import { MapStage } from '../../../tests/support/mapStage.ts';
import { serveSheets, settle } from '../../../tests/support/serveSheets.ts';
import { standIn } from '../../../tests/support/standIn.ts';
import type { EImageSprite } from '../../anim/images/EImageSprite.ts';
import { IBuildEffectType } from '../../core/shared/mapTypes.ts';
import { Container } from '../../engine/display/Container.ts';
import { resources } from '../../engine/resource/Resources.ts';
import { lumo } from '../../lumo.ts';
import { BuildingType, CCDragEvent } from '../../ui/sharedEnums.ts';
import { BuildEffectData } from './BuildEffectData.ts';
import { BuildingEffect } from './BuildingEffect.ts';
import { CreateBuildings } from './CreateBuildings.ts';
import { ImgEffectBuilding } from './ImgEffectBuilding.ts';
import { ImgEffectBuildingType as Landmark } from './ImgEffectBuildingType.ts';
import { MapCreateSprite } from './MapCreateSprite.ts';
import { SpriteCache } from '../blocks/SpriteCache.ts';

const SHOP = 1003;
const OTHER_SHOP = 1004;
const LARGE = 3;
const TOWER = 3050;

let game: MapStage;

beforeEach(() => {
  vi.restoreAllMocks();
  game = new MapStage();
  Object.assign(lumo.Sound, { stop() {} });
  const parts = (...names: string[]): string[] => names.flatMap((n) => [`Bottom_${n}`, `Mid_${n}`, `Top_${n}`]);
  const sheets: Record<string, string[]> = {
    'shop.json': parts(`${SHOP}_${LARGE}`),
    'other.json': parts(`${OTHER_SHOP}_${LARGE}`),
    'tower.json': ['npc_3050_Bottom', 'npc_3050_Mid', 'npc_3050_Top'],
    'public.json': ['2001_png', '2086_png', '2090_png', '2098_png'],
  };
  const list = Object.entries(sheets).map(([url, keys]) => [url, { type: 'sheet' as const, url, keys }]);
  lumo.ImageManager.removeAll();
  resources.addList({ groups: {}, resources: Object.fromEntries(list) });
  serve(sheets);
});

/** All other sheets are empty. */
function serve(sheets: Record<string, string[]>): void {
  serveSheets(new Proxy(sheets, { get: (all, url: string) => all[url] ?? [] }));
}

const heights = (sprite: Container): number[] => sprite.children.map(({ y }) => Math.round(y));

async function shown(kind: BuildingType, type: number, level: number, floors = -1): Promise<CreateBuildings> {
  const sprite = new CreateBuildings();
  sprite.create(kind, type, LARGE, level, floors);
  await settle();
  return sprite;
}

test('a shop grows a storey with every few levels, and the company tower with the company', async () => {
  const size = lumo.ConfigBuildingSize.GetConfigByKey(SHOP, LARGE)!;
  Object.assign(size, { LevelPerFloor: 3, BottomOffset: 100, MidOffset: 50, TopOffset: 50 });
  const tall = await shown(BuildingType.Shop, SHOP, 7);
  expect(heights(tall)).toEqual([0, -41, -61, -102]);
  expect(tall.signTop).toBeCloseTo((tall.anchorY + 250 * 0.408) * tall.scaleX);
  expect(heights(await shown(BuildingType.Shop, SHOP, 7, 0))).toEqual([0, -61]);

  lumo.Config.CompanySystem.Company_Level_Per_Floor.Value = 5;
  lumo.RoleData.CompanyLevel = 9;
  expect((await shown(BuildingType.Npc, TOWER, 1)).numChildren).toBe(4);
  lumo.RoleData.CompanyLevel = 4;
  expect((await shown(BuildingType.Npc, TOWER, 1)).numChildren).toBe(3);
  lumo.SceneData.show(1, 0, { visit: { other_rid: 9, company_level: 20 } as never });
  expect((await shown(BuildingType.Npc, TOWER, 1)).numChildren).toBe(7);
});

test.each([
  ['was put away', (sprite: CreateBuildings) => (sprite.visible = false), 0],
  ['stands on another block by now', (sprite: CreateBuildings) => (sprite.col = 5), 0],
  ['has lost its block', () => standIn({ MapBlockManager: { getBlock: () => null } } as object), 0],
  [
    'shows another shop by now',
    (sprite: CreateBuildings) => sprite.create(BuildingType.Shop, OTHER_SHOP, LARGE, 1, 0),
    2,
  ],
])('a picture that comes late is not put on a sprite that %s', async (_, change, pictures) => {
  standIn({ MapBlockManager: { getBlock: () => ({}) } } as object);
  const sprite = Object.assign(new CreateBuildings(), { IsBlock: true, col: 3, row: 4 });
  sprite.create(BuildingType.Shop, SHOP, LARGE, 1, 0);
  change(sprite);
  await settle();
  expect(sprite.numChildren).toBe(pictures);
});

test("a landmark's picture gives way to its animation, or stands higher", async () => {
  const picture = async (type: number): Promise<unknown[]> => {
    const sprite = await shown(BuildingType.Public, type, 1);
    const effect = sprite.getChildAt(1) instanceof ImgEffectBuilding;
    return [sprite.buidBitmap!.visible, sprite.buidBitmap!.y, effect];
  };
  expect(await picture(2001)).toEqual([true, 0, false]);
  expect(await picture(2086)).toEqual([true, -85, true]);
  expect(await picture(2090)).toEqual([false, 0, true]);
  expect(await picture(2098)).toEqual([true, -312, true]);
});

test('an editor drags a building, and hears where the finger was lifted', async () => {
  const sprite = game.stage.addChild(await shown(BuildingType.Public, 2001, 1));
  const heard: unknown[] = [];
  sprite.x = sprite.y = 300;
  sprite.bindDragEvent((event, _, x, y) => {
    heard.push([event, x, y]);
    if (event === CCDragEvent.DRAG) Object.assign(sprite, { x, y });
  });
  sprite.bindDragEndEvent((event) => heard.push(['outside', event]));
  game.touch.begin(1, 305, 302);
  game.touch.move(1, 405, 352);
  game.touch.end(1, 405, 352);
  game.touch.move(1, 10, 10);
  expect(heard).toEqual([
    [CCDragEvent.BEGIN, undefined, undefined],
    [CCDragEvent.DRAG, 400, 350],
    [CCDragEvent.END, undefined, undefined],
  ]);
  game.touch.begin(1, 405, 352);
  game.touch.end(1, 10, 10);
  expect(heard.at(-1)).toEqual(['outside', CCDragEvent.END]);
  sprite.unBindDragEvent();
  game.touch.begin(1, 405, 352);
  expect(heard).toHaveLength(5);
});

test('only those who ask are bound by what a cache holds', () => {
  const cars = new SpriteCache(1);
  const first = cars.createObject(MapCreateSprite);
  expect(cars.isCanCreate()).toBe(false);
  cars.createObject(MapCreateSprite);
  Object.assign(first, { buildingId: 7, col: 3, row: 4 });
  game.stage.addChild(first);
  cars.removeObject(first, true);
  expect([first.parent, first.buildingId, first.col, first.row]).toEqual([null, 0, -1, -1]);
  cars.removeObject(new MapCreateSprite());
  expect(cars.createObject(MapCreateSprite)).toBe(first);
});

// ── Landmarks ────────────────────────────────────────────────────────────────────────────────────────────────────

/** The names of the animations that have been started. */
function watchEffects(): { runs: string[]; ends: Map<string, () => void> } {
  const runs: string[] = [];
  const ends = new Map<string, () => void>();
  vi.spyOn(lumo.ImageEffect, 'runAction').mockImplementation((sprite: EImageSprite, end) => {
    runs.push(sprite.EFF_NAME);
    if (end) ends.set(sprite.EFF_NAME, end);
  });
  return { runs, ends };
}

test('fireworks over the theme park: at most three at once, none after its end', () => {
  const { runs, ends } = watchEffects();
  const park = new ImgEffectBuilding(Landmark.Disney);
  game.time.advance(10_000);
  expect(new Set(runs).size).toBe(3);
  expect(runs).toHaveLength(3);
  ends.get(runs[0])!();
  game.time.advance(3000);
  expect(runs).toHaveLength(4);
  expect(runs[3]).toBe(runs[0]);
  for (const end of ends.values()) end();
  park.destroy();
  game.time.advance(10_000);
  expect([runs.length, park.numChildren]).toEqual([4, 0]);
});

test.each([
  [Landmark.WingTowerRed, true, ['Eff_WingTowerRed']],
  [Landmark.WingTowerRed, false, ['Eff_WingTowerRed_Deactive']],
  [Landmark.ShwedagonPagoda, false, ['Eff_Shwedagon_Pagoda']],
  [Landmark.Halloween, false, ['Eff_Halloween', 'Eff_Bat']],
  [2112, false, []],
])('what moves on building %i (%s)', (type, isVariant, effects) => {
  const names = new ImgEffectBuilding(type, isVariant).children.map((sprite) => (sprite as EImageSprite).EFF_NAME);
  expect(names).toEqual(effects);
});

test('a cup that is gone before its pictures come never flashes', async () => {
  const { runs } = watchEffects();
  new ImgEffectBuilding(Landmark.CupGold).destroy();
  await settle();
  game.time.advance(12_000);
  expect(runs).toEqual([]);
});

// ── Construction ─────────────────────────────────────────────────────────────────────────────────────────────────

async function build(withPictures: boolean): Promise<{ effect: BuildingEffect; done: () => number }> {
  const [sheet] = BuildingEffect.load_12_12_files;
  const name = 'buildingEffect_12_12';
  const frames = ['bottom', 'center', ...Array(20).keys()].map((frame) => `${name}_${frame}`);
  serve(withPictures ? { [sheet]: frames } : {});
  lumo.Config.BuildingSystem.Build_Need_Time.Value = 3;
  const layer = game.stage.addChild(new Container());
  const effect = new BuildingEffect();
  const done = vi.fn();
  const data = Object.assign(new BuildEffectData(IBuildEffectType.One), {
    buildInfo: { building_type: 2001, scale_size: 1 },
    callback: done,
  });
  effect.showEffect(data as never);
  layer.addChild(effect);
  await settle();
  return { effect, done: () => done.mock.calls.length };
}

test('a construction counts the seconds down and then lets the building stand', async () => {
  const { effect, done } = await build(true);
  const bar = effect.m_pProgressBar;
  expect([effect.scaleX, bar.scaleX, bar.parent]).toEqual([2, 0.5, effect]);
  const told: string[] = [];
  for (const ms of [520, 500, 1000, 1000]) {
    game.time.advance(ms);
    told.push(bar.lb_Text.text);
  }
  expect([told, done()]).toEqual([['3s', '2s', '1s', '0s'], 0]);
  game.time.advance(80);
  expect([done(), bar.parent]).toEqual([1, null]);
  effect.removeFromParent();
  expect(resources.item(BuildingEffect.load_12_12_files[0])).toBeNull();
});

test('without its pictures a building simply stands; a map that is left hears no more', async () => {
  const failed = await build(false);
  expect(failed.done()).toBe(1);
  const stop = vi.fn();
  Object.assign(lumo.Sound, { stop });
  const left = await build(true);
  left.effect.parent!.removeChildren();
  game.time.advance(5000);
  expect(left.done()).toBe(0);
  expect(stop).toHaveBeenCalledWith('buildingStart');
});

test('the hammering begins when its sound has arrived, unless the building stands by then', async () => {
  const [loadSound, play] = [vi.fn(), vi.fn()];
  Object.assign(lumo.Sound, { loadSound, play });
  await build(true);
  const arrive = loadSound.mock.calls[0].at(-1) as () => void;
  arrive();
  game.time.advance(3100);
  arrive();
  expect(play.mock.calls).toEqual([['buildingStart', 0, 0]]);
});
