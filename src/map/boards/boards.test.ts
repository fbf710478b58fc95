import { beforeEach, expect, test } from 'vitest';
import { standIn } from '../../../tests/support/standIn.ts';
import { UiStage } from '../../../tests/support/uiStage.ts';
import { Container } from '../../engine/display/Container.ts';
import { lumo } from '../../lumo.ts';
import { BuildingEffectRadiation } from '../buildings/BuildingEffectRadiation.ts';
import { CacheGameObject } from '../blocks/CacheGameObject.ts';
import { CacheObject } from '../blocks/CacheObject.ts';
import { IslandBoardItem } from './IslandBoardItem.ts';
import { NameBoardItem } from './NameBoardItem.ts';
import { NewYearEffectManager } from '../buildings/NewYearEffectManager.ts';
import * as skins from './boardsSkins.tsx';

let ui: UiStage;

beforeEach(() => {
  ui = new UiStage();
  Object.assign(lumo, skins);
});

test('a name board grows with a long name, and fits the next building again', () => {
  let name = '';
  const scene = { isOnlyLook: false, visitData: { nick: 'Host' } };
  standIn({
    ConfigBuildingShop: { getTypeLan: () => name },
    SceneData: scene,
    RoleData: { Nick: 'Me' },
  } as never);
  const board = new NameBoardItem();
  const show = (kind: number, type: number, text = ''): unknown[] => {
    name = text;
    board.setInfo({ createBuildType: kind, buildType: type, level: 12 });
    // Takes off again what the name adds beyond 88, so a shop's board must come out at 130 however
    // long its name is.
    return [board.currentState, board.lblName.text, board.width - Math.max(0, board.lblName.width - 88)];
  };
  expect(show(1, 1001, 'Northern Lights Coffee')).toEqual(['shop', 'Northern Lights Coffee', 130]);
  expect(board.width).toBeGreaterThan(150);
  expect(show(1, 1001, 'Bar')).toEqual(['shop', 'Bar', 130]);
  expect(board.lblLevel.text).toBe('12');
  // This type is named after the player, so the empty text from getTypeLan must not appear. The
  // width is left out, as it follows the name here.
  expect(show(3, 3050).slice(0, 2)).toEqual(['npc', 'Me']);
  expect(board.width).toBeLessThan(100);
  // The flag alone turns the name from the player's own into the host's.
  scene.isOnlyLook = true;
  expect(show(3, 3050)[1]).toBe('Host');
});

test("long names of an island's owner are written smaller", () => {
  const board = new IslandBoardItem();
  const sizeOf = (owner_nick: string): number => {
    board.updateIslandData({ owner_nick, server_name: '', head: 0 });
    return board.nick.size;
  };
  // Eight letters are just within the limit. The ten Chinese characters count as 20, which gives 8
  // * 28 / 20 = 11.2.
  expect([sizeOf('abcdefgh'), sizeOf('一二三四五六七八九十')]).toEqual([28, 11.2]);
});

test('festive effects hear of every new view, and know what is on the screen', () => {
  const heard: unknown[] = [];
  for (const target of ['a', 'b']) {
    NewYearEffectManager.EffectList.push({
      callBack(this: unknown) {
        heard.push(this);
      },
      target,
    });
  }
  const layer = ui.stage.addChild(new Container());
  // Moves the point at 50 to -50, off the screen, and the one at 150 to 50, which is on it.
  layer.x = -100;
  NewYearEffectManager.addEffectToScene(layer);
  expect(heard).toEqual(['a', 'b']);
  expect([NewYearEffectManager.inScene([50, 10]), NewYearEffectManager.inScene([150, 10])]).toEqual([false, true]);
  NewYearEffectManager.clear();
  NewYearEffectManager.addEffectToScene(layer);
  // Still the two calls from before: after clear nobody is left to hear of the view.
  expect(heard).toHaveLength(2);
});

test('what was put away is used again, the oldest first', () => {
  const log: unknown[] = [];
  class Car extends CacheGameObject {
    override destroy(final?: boolean): void {
      log.push(final);
    }
  }
  const pool = new CacheObject<Car>();
  const [first, second] = [pool.createObject(Car), pool.createObject(Car)];
  ui.stage.addChild(first).scaleX = 3;
  pool.RemoveObject(first);
  // Putting the same car away twice must not list it twice, or two callers could be handed the
  // same one.
  pool.RemoveObject(first);
  expect([pool.capacity, first.visible, pool.m_pList]).toEqual([1, false, [first]]);
  expect(pool.createObject(Car)).toBe(first);
  expect([first.visible, first.scaleX, first.isNew, second.isNew]).toEqual([true, 1, false, true]);
  // The list is empty again by now, so a third car has to be made.
  expect(pool.createObject(Car)).not.toBe(first);
  pool.RemoveObjects();
  expect([pool.capacity, pool.m_pList, first.parent]).toEqual([0, [], null]);
  // The last three are the final destroy of the three cars made; the two calls before them came
  // without the argument.
  expect(log).toEqual([undefined, undefined, true, true, true]);
});

test('the gain of visitors rises, and ends the construction', () => {
  lumo.GameConfig.getInstance().parseConfig('BuildingPublic', [{ PublicType: 2001, PopulationPerLand: '35' }]);
  const effect = ui.stage.addChild(new BuildingEffectRadiation());
  const ended: unknown[] = [];
  effect.showEffect({
    buildInfo: { building_type: 2001 },
    target: 'map',
    callback(this: unknown) {
      ended.push(this);
    },
  });
  const [label] = effect.children as unknown as { runs: { text: string; colour?: number }[] }[];
  expect(label.runs.at(-1)).toEqual({ text: '+35', colour: 0x27f21b });
  // Stops shortly before the end; the next 50 ms, up to 1030, must bring the callback, called on
  // its target, and take the effect off the stage.
  ui.time.advance(980);
  expect(ended).toEqual([]);
  ui.time.advance(50);
  expect([ended, effect.parent, effect.numChildren]).toEqual([['map'], null, 0]);
});
