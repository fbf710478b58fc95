import { beforeEach, expect, test } from 'vitest';
import { land, MapStage } from '../../../tests/support/mapStage.ts';
import { standIn } from '../../../tests/support/standIn.ts';
import { lumo } from '../../lumo.ts';
import type { MapBase } from './MapBase.ts';

let game: MapStage;
let map: MapBase;
const sent: unknown[] = [];
const toasts: unknown[] = [];

beforeEach(() => {
  game = new MapStage();
  lumo.Utils.jumpArea(2, 30, 30, 1, { closePopups: false, animate: false });
  map = lumo.Utils.getMapObject() as unknown as MapBase;
  const { sendNotification } = lumo.AppFacade;
  sent.length = toasts.length = 0;
  standIn({
    ApplicationFacade: {
      getInstance: () => lumo.AppFacade.getInstance(),
      sendNotification: (name: string, body: unknown) => {
        sent.push([name, body]);
        sendNotification.call(lumo.AppFacade, name, body);
      },
    },
    MessageTip: {
      AddMessageInfo2Tag: (key: number) => toasts.push(key),
      AddMessageError2Tag: (key: number) => toasts.push(key),
    },
  });
});

const requests = () => game.asked.filter(({ id }) => id === 1106001).length;
const place = () => [map.x, map.y];

/** Moves a finger, a frame a step. */
function drag(steps: number, dx: number, dy = 0, from = { x: 400, y: 600 }): void {
  game.touch.begin(1, from.x, from.y);
  for (let step = 1; step <= steps; step++) {
    game.time.frames(1);
    game.touch.move(1, from.x + dx * step, from.y + dy * step);
  }
}

test('a map let go in motion glides on, and asks for its land once it rests', () => {
  game.asked.at(-1)!.answer({ occupied_datas: [], unlocked_datas: [] });
  const [x, y] = place();
  drag(20, -12);
  game.time.frames(1);
  game.touch.end(1, 160, 600);
  expect([place(), requests(), map.isMoving]).toEqual([[x - 240, y], 1, true]);
  // A touch neither stops nor steers it.
  game.touch.begin(1, 300, 600);
  game.touch.move(1, 0, 0);
  game.time.frames(20);
  game.touch.end(1, 0, 0);
  const glided = x - 240 - map.x;
  // 12 pixels a frame are 720 a second, of which a glide makes the 7.6th part.
  expect(Math.abs(glided - 720 / 7.6)).toBeLessThan(8);
  expect([map.y, requests(), map.isMoving, sent.length]).toEqual([y, 2, false, 0]);
});

test('a map that was held still before the finger left stays', () => {
  const [x, y] = place();
  game.asked.at(-1)!.answer({ occupied_datas: [], unlocked_datas: [] });
  drag(10, 10, 30);
  game.time.advance(250);
  game.touch.end(1, 500, 900);
  expect([place(), requests()]).toEqual([[x + 100, y + 300], 2]);
});

test('a finger that the platform takes away ends the gesture without a tap', () => {
  const [x, y] = place();
  game.asked.at(-1)!.answer({ occupied_datas: [], unlocked_datas: [] });
  drag(10, 60);
  game.touch.cancel(1);
  expect([place(), requests(), map.isMoving]).toEqual([[x + 600, y], 2, false]);
  drag(1, 5);
  game.touch.cancel(1);
  expect([sent, toasts]).toEqual([[], []]);
  drag(10, -10);
  expect(place()).toEqual([x + 505, y]);
  game.touch.cancel(1);
});

test('two fingers move nothing, and are no tap', () => {
  const [x, y] = place();
  game.touch.begin(1, 300, 300);
  game.touch.begin(2, 500, 500);
  game.touch.move(1, 200, 200);
  game.touch.move(2, 600, 600);
  game.touch.end(2, 600, 600);
  game.touch.move(1, 100, 100);
  game.touch.end(1, 100, 100);
  expect([place(), sent, toasts]).toEqual([[x, y], [], []]);
});

test('during a step that the player has to take the map stays, but can be tapped', () => {
  standIn({ TaskGuide: { ...lumo.TaskGuide, isForeGuide: () => true } });
  const [x, y] = place();
  drag(3, 30);
  game.touch.end(1, 490, 600);
  expect([place(), sent.length + toasts.length]).toEqual([[x, y], 1]);
});

test('a tap opens what the land is for', () => {
  game.asked.at(-1)!.answer({
    occupied_datas: [land(30, 30, 7), land(31, 30, 5)],
    unlocked_datas: [{ x: 30, y: 31, buildings: [] }],
  });
  const tap = (col: number, row: number) => {
    sent.length = toasts.length = 0;
    const at = map.getPosByRC(col, row);
    const { x, y } = map.localToGlobal(at.x, at.y);
    game.tapAt(x, y);
    const [[name, gid] = []] = sent as [string, { col: number; row: number }][];
    return name ? [name, gid?.col, gid?.row] : toasts[0];
  };
  expect([tap(30, 30), tap(31, 30), tap(30, 31), tap(31, 31)]).toEqual([
    ['block_info', 30, 30],
    ['block_info', 31, 30],
    ['block_buy', 30, 31],
    ['block_UnLock', 31, 31],
  ]);
  expect(lumo.SceneData.isClickBlock).toBe(true);
});

test('a tap beyond the map says so, one in the street says nothing', () => {
  lumo.Utils.jumpArea(2, 0, 0, 1, { closePopups: false, animate: false });
  const outside = map.m_pOverflowVers.find((v) => v.realCol === -1 && v.realRow === 0)!;
  const at = map.localToGlobal(outside.realX * map.scale, outside.realY * map.scale);
  game.tapAt(at.x, at.y);
  expect(toasts).toEqual([599083]);
  toasts.length = 0;
  const street = { x: 0, y: 0 };
  const all = [...lumo.MapModel.currentMapGids, ...map.m_pOverflowVers];
  while (map.hitTestTile(street.x - map.x, street.y - map.y, all)) street.x += 9;
  game.tapAt(street.x, street.y);
  expect([toasts, sent]).toEqual([[], []]);
});
