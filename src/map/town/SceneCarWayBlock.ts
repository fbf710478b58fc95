/*
 * Holds the car ways of one block and lets new cars set out on them. onGenPreData builds the ways
 * and born points from the tables and has to run first. After that onEnterFrame adds up the
 * seconds, and when the interval is over GenerateCar draws a born point and checks limits, sight
 * and room. If nothing stands in the way, CreateCarOnSceneCarWay takes a car from the cache and
 * hands it to the way and to the manager.
 */
import { lumo } from '../../lumo.ts';
import { SceneCarBornPoint } from './SceneCarBornPoint.ts';
import { SceneCarWay } from './SceneCarWay.ts';
import type { SceneCarWayPoint } from './SceneCarWayPoint.ts';
import type { BornRow, CarPointRow } from './SceneTrafficConfig.ts';
import type { SceneTrafficManager } from './SceneTrafficManager.ts';

/** The lanes around a plot. Now and then a car sets out there. */
export class SceneCarWayBlock {
  CarWays: Record<string, SceneCarWay> = {};
  BornPoints: SceneCarBornPoint[] = [];
  m_is_working = true;
  /** Seconds between two attempts: the least, the most, and until the next one. */
  m_time_random_left = 4;
  m_time_random_right = 6;
  m_interval_time = 4;
  m_last_time = 0;
  /** How many cars may be on these lanes when another one sets out. */
  m_car_max_num = 1;

  constructor(public TrafficManager: SceneTrafficManager | null) {}

  onGenPreData(ways: Record<string, readonly CarPointRow[]>, born: readonly BornRow[] = []): void {
    for (const [name, rows] of Object.entries(ways)) {
      this.CarWays[name] = new SceneCarWay(this);
      this.CarWays[name].onGenPreData(rows);
    }
    this.BornPoints = born.map((row) => new SceneCarBornPoint(...row));
  }

  GetCarCount(): number {
    return Object.values(this.CarWays).reduce((sum, { CarList }) => sum + CarList.length, 0);
  }

  getSceneCarWayPoint([way, point]: readonly [way: string, point: number]): SceneCarWayPoint {
    return this.CarWays[way].WayPoints[point];
  }

  onEnterFrame(step: number): void {
    if (!this.m_is_working) return;
    this.m_last_time += step;
    if (this.m_last_time < this.m_interval_time) return;
    // The overshoot is dropped: at 4.3 of 4 seconds the next wait starts from 0, not from 0.3.
    this.m_last_time = 0;
    this.m_interval_time = lumo.Utils.random(this.m_time_random_left, this.m_time_random_right);
    this.GenerateCar();
  }

  GenerateCar(): void {
    const { ObjectCachePool, Utils } = lumo;
    // Cars that turned in from another block count too, so with a limit of 1 a passing car holds
    // back a new one.
    if (!ObjectCachePool.carCache.isCanCreate() || this.GetCarCount() >= this.m_car_max_num) return;
    if (Utils.random(0, 1) !== 0 || !this.BornPoints.length) return;
    const born = this.BornPoints[Utils.random(0, this.BornPoints.length - 1)];
    if (!this.TrafficManager?.rectContains(born.x, born.y)) return;
    const fed = born.CarWayPointList;
    const chosen = Utils.random(0, fed.length - 1);
    const isFree = (feed: readonly [string, number]): boolean =>
      this.CarWays[feed[0]].CanCreateOrDestroyCar(this.getSceneCarWayPoint(feed));
    // Room is needed at the chosen feed and at those before it: with 1 chosen, feeds 0 and 1 are
    // checked.
    if (!fed.slice(0, chosen + 1).every(isFree)) return;
    this.CreateCarOnSceneCarWay(born, this.CarWays[fed[chosen][0]], this.getSceneCarWayPoint(fed[chosen]));
  }

  CreateCarOnSceneCarWay(born: SceneCarBornPoint, way: SceneCarWay, point: SceneCarWayPoint): void {
    const { ObjectCachePool, SceneCar, Utils } = lumo;
    const car = ObjectCachePool.carCache.createObject(SceneCar);
    car.Init();
    // SetRes has to come before SetCarPos, which builds the picture name from the model. Target
    // and position have to be set before AddCar, which ranks the car by them.
    car.SetRes(SceneCar.CarResList[Utils.random(0, SceneCar.CarResList.length - 1)]);
    car.TargetWayIndex = point.WayIndex;
    car.SetCarPos(born.position, point.position);
    way.AddCar(car);
    this.TrafficManager?.AddTraffic(car);
    car.DoFadeIn();
  }

  destroy(): void {
    for (const way of Object.values(this.CarWays)) way.destroy();
    this.CarWays = {};
    this.BornPoints = [];
    this.TrafficManager = null;
  }
}
