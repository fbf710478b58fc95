/*
 * Runs the traffic of one town on a test stage and checks where its ways lie, when cars and
 * walkers set out, wait and leave, and how the lights hold them. Each test gets a freshly entered
 * town with Math.random held at 0, and moves time on by hand through the traffic manager. Tests
 * that place their own movers call quiet first, so that no block adds others, and then read the
 * newest mover from the end of the manager's list. The ways are judged against rectangles worked
 * out from the town's street plan.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { MapStage } from '../../../tests/support/mapStage.ts';
import { townStreets } from '../../core/platform/mapLayout.ts';
import { Container } from '../../engine/display/Container.ts';
import type { Point } from '../../engine/geometry.ts';
import { lumo } from '../../lumo.ts';
import type { SceneCar } from './SceneCar.ts';
import type { ScenePedestrian } from './ScenePedestrian.ts';
import type { SceneTrafficManager } from './SceneTrafficManager.ts';
import type { TownMap } from './TownMap.ts';

let game: MapStage;
let map: TownMap;
let traffic: SceneTrafficManager;

beforeEach(() => {
  // Set before the stage is built, so that draws made while the town opens give 0 as well.
  vi.spyOn(Math, 'random').mockReturnValue(0);
  game = new MapStage();
  lumo.Utils.jumpArea(1, 4, 2, 0, { closePopups: false, animate: false });
  map = lumo.Utils.getMapObject() as unknown as TownMap;
  traffic = map.m_pTrafficManager!;
  // Vitest runs a function returned from beforeEach as the clean-up of that test, so spies put up
  // inside a test end with it too.
  return () => {
    vi.restoreAllMocks();
    map.destory();
  };
});

/**
 * Feeds the manager frames of a sixtieth of a second without the stage's clock: steps(60 * 20) is
 * twenty seconds of traffic.
 */
const steps = (count: number): void => {
  for (let n = 0; n < count; n++) traffic.onEnterFrame(1 / 60);
};
/**
 * Stops the blocks from sending out movers by themselves. Movers already under way go on, and a
 * direct call of GenerateCar still works.
 */
const quiet = (): void => {
  const blocks = [...Object.values(traffic.m_pStreetBlocks), ...Object.values(traffic.m_pPedestrianBlocks)];
  for (const block of blocks) block.m_is_working = false;
};

/** A car on its way from the block's first place of departure. */
function depart(name: string): SceneCar {
  const block = traffic.getStreetBlock(name);
  const [born] = block.BornPoints;
  const [way, point] = born.CarWayPointList[0];
  block.CreateCarOnSceneCarWay(born, block.CarWays[way], block.getSceneCarWayPoint([way, point]));
  // Relies on the manager adding a new mover at the end of its list.
  return traffic.m_pSceneTraffics.at(-1) as SceneCar;
}

/** Somebody on the pavement, on the way to one of its points. */
function walk(name: string, wayName: string, to: number): ScenePedestrian {
  // The walker starts at the point before its target, so the index must be at least 1.
  const way = traffic.getPedestrianBlock(name).PedestrianWays[wayName];
  way.CreatePedestrian(way.WayPoints[to - 1], way.WayPoints[to]);
  return traffic.m_pSceneTraffics.at(-1) as ScenePedestrian;
}

/** Puts a walker just before the point it goes to. */
function hurry(person: ScenePedestrian): void {
  // With a target of (100, 50) and a direction of (1, 0) the walker lands on (99.9, 50), so a step
  // or two decides what happens at the point.
  const { m_orient_dir: direction, TargetPos } = person;
  person.m_cur_pos = { x: TargetPos.x - direction.x * 0.1, y: TargetPos.y - direction.y * 0.1 };
}

// ── Where the ways lie ─────────────────────────────────────────────────────────────────────────────────────────

const SLOPE = 100 / 174;
/**
 * Undoes the slant of the map, so that streets run along the x or the y axis: (174, 100) becomes
 * (174, 0), and (174, -100) becomes (0, 174).
 */
const plan = ({ x, y }: Point): Point => ({ x: (x + y / SLOPE) / 2, y: (x - y / SLOPE) / 2 });
/**
 * Turns each street's centre line into an upright rectangle in plan coordinates. The first number
 * is half the width, the second how far the rectangle reaches past the ends of the line.
 */
const streets = townStreets.map(([x1, y1, x2, y2, kind]) => {
  const [a, b] = [plan({ x: x1, y: y1 }), plan({ x: x2, y: y2 })];
  // The bridge comes out on a lane.
  const [half, end] = [kind === 'lane' ? 26 : 38, kind === 'street' ? 38 : 26];
  // The longer extent tells which way the street runs, and so which axis gets the width and which
  // the extra length.
  const isAlongColumns = Math.abs(a.x - b.x) > Math.abs(a.y - b.y);
  const [dx, dy] = isAlongColumns ? [end, half] : [half, end];
  return {
    left: Math.min(a.x, b.x) - dx,
    right: Math.max(a.x, b.x) + dx,
    top: Math.min(a.y, b.y) - dy,
    bottom: Math.max(a.y, b.y) + dy,
  };
});

/** How far a place is from the nearest kerb: above 0 on the carriageway. */
const onStreet = (place: Point): number => {
  // Inside a rectangle the smallest of the four distances is positive, outside it is negative. The
  // largest result over the streets counts, so a place on a crossing is judged by the street it
  // lies deepest in.
  const { x, y } = plan(place);
  return Math.max(...streets.map(({ left, right, top, bottom }) => Math.min(x - left, right - x, y - top, bottom - y)));
};

/**
 * Puts places at most 20 apart on every stretch, both ends included, so that a bend cutting a
 * corner between two good points is noticed. A stretch of 50 gives three parts and four places.
 */
function along(points: Point[]): Point[] {
  return points.slice(1).flatMap((to, n) => {
    // The list was cut by one, so index n in the full list is the point before this one.
    const from = points[n];
    const count = Math.ceil(Math.hypot(to.x - from.x, to.y - from.y) / 20);
    return Array.from({ length: count + 1 }, (_, k) => ({
      x: from.x + ((to.x - from.x) * k) / count,
      y: from.y + ((to.y - from.y) * k) / count,
    }));
  });
}

test('cars keep to the carriageway, also where they turn', () => {
  for (const { CarWays, BornPoints } of Object.values(traffic.m_pStreetBlocks)) {
    for (const { WayPoints } of Object.values(CarWays)) {
      // Each jump to another way becomes a path of two points, tested like the way itself.
      const turns = WayPoints.flatMap((point) =>
        point.JumpPointList.map(([block, way, to]) => [
          point,
          traffic.getStreetBlock(block).getSceneCarWayPoint([way, to]),
        ]),
      );
      expect([WayPoints, ...turns].flatMap(along).filter((place) => onStreet(place) <= 9)).toEqual([]);
      // A way must lead on at its end, or a car there would have no next point.
      expect(WayPoints.at(-1)!.JumpPointList).not.toEqual([]);
    }
    for (const { position } of BornPoints) expect(onStreet(position)).toBeGreaterThan(9);
  }
});

test('walkers keep to the pavement, and cross a street only from kerb to kerb', () => {
  // The pavement is the strip of 26 plan units outside the kerb; both edges are excluded.
  const isOnPavement = (place: Point): boolean => onStreet(place) < 0 && onStreet(place) > -26;
  for (const { PedestrianWays, BornPoints, name } of Object.values(traffic.m_pPedestrianBlocks)) {
    expect(BornPoints).toHaveLength(4);
    for (const { WayPoints } of Object.values(PedestrianWays)) {
      // The last houses towards the sea have no street behind them.
      if (name !== 'StreetBlock12') expect(along(WayPoints).filter((place) => !isOnPavement(place))).toEqual([]);
      const last = WayPoints.at(-1)!;
      for (const [block, way, to] of last.JumpPointList) {
        const next = traffic.getPedestrianBlock(block).PedestrianWays[way].WayPoints[to];
        const far = Math.hypot(next.x - last.x, next.y - last.y);
        // A jump inside the block only rounds a corner, while one to another block spans a street
        // and may be longer.
        expect(far).toBeLessThan(block === name ? 70 : 150);
      }
    }
  }
});

// ── Cars ───────────────────────────────────────────────────────────────────────────────────────────────────────

test('cars set out near the screen only, and never more than three', () => {
  // Moves the town far off the screen. Twenty seconds there must bring neither cars nor walkers.
  map.setPosition(-9999, -9999);
  steps(60 * 20);
  expect(traffic.m_pSceneTraffics.length).toBe(0);
  map.jump(4, 2);
  steps(60 * 20);
  const cars = traffic.m_pSceneTraffics.filter((mover) => mover instanceof lumo.SceneCar);
  // The limit shows in the shared car cache, which has nothing more to give once three cars are
  // out.
  expect([cars.length, lumo.ObjectCachePool.carCache.isCanCreate()]).toEqual([3, false]);
});

test('no car sets out where another one is', () => {
  quiet();
  const block = traffic.getStreetBlock('StreetBlock04');
  // No frame passes between the tries, so the first car still stands on its place when the others
  // are tried.
  for (let tries = 0; tries < 3; tries++) block.GenerateCar();
  expect([block.GetCarCount(), traffic.m_pSceneTraffics.length]).toEqual([1, 1]);
});

test('a car stops behind the one in front, and goes on when there is room', () => {
  quiet();
  const first = depart('StreetBlock04');
  steps(20);
  const second = depart('StreetBlock04');
  const gap = (): number => Math.hypot(first.x - second.x, first.y - second.y);
  // A car covers 2 units a step, so the first is 40 ahead after twenty steps.
  expect([first.CarIndex, second.CarIndex, gap()]).toEqual([0, 1, expect.closeTo(40, 0)]);
  const { x } = second;
  steps(10);
  // Ten steps later the second car has not moved at all; it starts only within the next 35, once
  // the gap has grown.
  expect(second.x).toBe(x);
  steps(35);
  expect(second.x).not.toBe(x);
});

test('while a celebration plays over the town a car stands, and then drives on from there', () => {
  quiet();
  const car = depart('StreetBlock04');
  // Gives the whole time in a single call and returns the distance covered, rounded.
  const way = (seconds: number): number => {
    const { x, y } = car;
    traffic.onTimer(seconds);
    return Math.round(Math.hypot(car.x - x, car.y - y));
  };
  // An empty container on the effect level is enough to count as a celebration.
  const scene = lumo.ApplicationMediator.app().effectLevel.addChild(new Container());
  const meanwhile = way(1);
  scene.removeFromParent();
  // Half a second gives 60 units. A car that made up for the second it stood would have covered
  // 180.
  expect([meanwhile, way(0.5)]).toEqual([0, 60]);
});

test('a red light holds a car up before the junction', () => {
  quiet();
  const car = depart('StreetBlock03');
  const line = traffic.getStreetBlock('StreetBlock03').getSceneCarWayPoint(['CarWay01', 2]);
  // Without lights the manager switches no point back, so IsAvailable stays as set here.
  traffic.m_pSceneSemaphores = [];
  line.IsAvailable = false;
  steps(60 * 6);
  const far = Math.hypot(car.x - line.x, car.y - line.y);
  // The car waits just short of 60 units before the point and still belongs to its way, so cars
  // behind can see it.
  expect([far > 57, far <= 60, car.BelongWay?.CarList.includes(car)]).toEqual([true, true, true]);
  line.IsAvailable = true;
  steps(15);
  // Fifteen steps of 2 units bring it 30 closer.
  expect(Math.hypot(car.x - line.x, car.y - line.y)).toBeCloseTo(far - 30);
});

test('a car whose time is over leaves once nobody sees it, and comes back as another', () => {
  quiet();
  const car = depart('StreetBlock04');
  car.m_lifeTime = 1;
  steps(60 * 3);
  // Its time ran out after one second, but on the screen it has to stay.
  expect(traffic.m_pSceneTraffics.includes(car)).toBe(true);
  map.setPosition(-9999, -9999);
  steps(60 * 12);
  expect([traffic.m_pSceneTraffics.length, car.parent, car.BelongWay]).toEqual([0, null, null]);
  map.jump(4, 2);
  // The entries are evaluated from left to right: depart has taken the car out of the cache again
  // before its visibility and clock are read.
  expect([depart('StreetBlock08') === car, car.visible, car.m_last_time]).toEqual([true, true, 0]);
});

test('a late picture of the heading before the last turn is not shown', () => {
  quiet();
  // Collects the requests for pictures with their deliveries, so that the test decides when and in
  // which order they arrive.
  const answers: [string, (name: string) => void][] = [];
  vi.spyOn(lumo.ImageManager.mapCarCache, 'getResAsync').mockImplementation((key, deliver, receiver) => {
    answers.push([key, (name) => deliver.call(receiver, { width: 34, height: 32, name } as never, name as never)]);
  });
  const car = depart('StreetBlock04');
  // Heading for (10, 5) asks for 03Right, then heading for (10, -5) asks for 03Up.
  car.SetCarPos({ x: 0, y: 0 }, { x: 10, y: 5 });
  car.SetCarPos({ x: 0, y: 0 }, { x: 10, y: -5 });
  const shown: unknown[] = [];
  vi.spyOn(car.m_car_sprite, 'source', 'set').mockImplementation((texture) => shown.push(texture));
  // The newest picture arrives first; the two older ones come after it and must not replace it.
  for (const [key, arrive] of answers.toReversed()) arrive(key);
  expect([answers.map(([key]) => key), shown]).toEqual([
    ['03Left', '03Right', '03Up'],
    [expect.objectContaining({ name: '03Up' })],
  ]);
});

// ── Walkers ────────────────────────────────────────────────────────────────────────────────────────────────────

test('who wants to cross at red stands until it is green; the way round the block is free', () => {
  quiet();
  traffic.m_pSceneSemaphores = [];
  const person = walk('StreetBlock04', 'PDWay04', 2);
  // Kept in a variable because the walker belongs to another way once it has crossed.
  const corner = person.BelongWay!.WayPoints[2];
  corner.IsAvailable = false;
  // The last of both turns leads over the street.
  vi.mocked(Math.random).mockReturnValue(0.99);
  hurry(person);
  steps(30);
  expect([person.m_state, person.BelongWay!.ParentBlock!.name]).toEqual([0, 'StreetBlock04']);
  corner.IsAvailable = true;
  steps(1);
  expect([person.m_state, person.BelongWay!.ParentBlock!.name, person.TargetWayIndex]).toEqual([1, 'StreetBlock02', 0]);

  // A draw of 0 takes the first turn, which stays in the block, so the red corner does not stop
  // this walker.
  vi.mocked(Math.random).mockReturnValue(0);
  const other = walk('StreetBlock04', 'PDWay04', 2);
  corner.IsAvailable = false;
  hurry(other);
  steps(2);
  expect([other.m_state, other.BelongWay!.ParentBlock!.name]).toEqual([1, 'StreetBlock04']);
});

// The chance of going home grows with the walkers in the block: one stays even at a draw of 0.99,
// two part between 0.4 and 0.6, and three let one go even at 0.
test.each([
  [1, 0.99, false],
  [2, 0.4, false],
  [2, 0.6, true],
  [3, 0, true],
])(
  'with %i walkers round the block and a chance of %f one that passes a house goes home: %s',
  (count, chance, goes) => {
    quiet();
    const people = Array.from({ length: count }, () => walk('StreetBlock04', 'PDWay02', 1));
    hurry(people[0]);
    // Set only after the walkers are made, so that the draw touches nothing but the decision at
    // the house.
    vi.mocked(Math.random).mockReturnValue(chance);
    steps(2);
    expect(traffic.m_pSceneTraffics.includes(people[0])).toBe(!goes);
  },
);

// ── Lights and end ─────────────────────────────────────────────────────────────────────────────────────────────

test('before the first change every light is green, then one group at a time', () => {
  quiet();
  const lights = Object.values(lumo.SceneTrafficConfig.DreamIsland_SceneCar_Semaphores);
  // Counts, for each light, the groups whose points are all open. Names starting with PD are
  // looked up among the walkers' ways, others among the cars'.
  const green = (): number[] =>
    lights.map(
      (groups) =>
        groups.filter(([, points]) =>
          points.every(([block, way, n]) =>
            way.startsWith('PD')
              ? traffic.getPedestrianBlock(block).PedestrianWays[way].WayPoints[n].IsAvailable
              : traffic.getStreetBlock(block).getSceneCarWayPoint([way, n]).IsAvailable,
          ),
        ).length,
    );
  steps(60);
  expect(green()).toEqual([1, 7, 3, 3, 4, 7]);
  for (let n = 0; n < 30; n++) {
    steps(61);
    // The first round goes unchecked. From the second on, 182 steps after the start, each light
    // must have exactly one group open.
    if (n) expect(green()).toEqual([1, 1, 1, 1, 1, 1]);
  }
});

test('nothing moves on when the town is left', () => {
  vi.mocked(Math.random).mockReturnValue(0.3);
  steps(60 * 30);
  // Taken before the jump, so that the movers can still be asked for their parent afterwards.
  const movers = traffic.m_pSceneTraffics;
  expect(movers.length).toBeGreaterThan(3);
  lumo.Utils.jumpArea(2, 30, 30, 1, { closePopups: false, animate: false });
  // Runs the stage's own clock rather than steps, so that traffic still tied to it would show.
  game.time.advance(3000);
  expect([traffic.isLife, movers.filter(({ parent }) => parent)]).toEqual([false, []]);
  // Leaving must also give the cars back, since the cache and its limit outlive the town.
  expect(lumo.ObjectCachePool.carCache.isCanCreate()).toBe(true);
});
