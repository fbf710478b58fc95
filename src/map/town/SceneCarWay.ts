import { distance } from './distance.ts';
import type { SceneCar } from './SceneCar.ts';
import type { SceneCarWayBlock } from './SceneCarWayBlock.ts';
import { SceneCarWayPoint } from './SceneCarWayPoint.ts';
import type { CarPointRow } from './SceneTrafficConfig.ts';

/** New cars keep that far from those that are already there. */
const CLEARANCE = 5;

/** A lane from one turn to the next, and the cars on it. */
export class SceneCarWay {
  WayPoints: SceneCarWayPoint[] = [];
  /** How many ways lead off it, over all of its points. */
  JumpCount = 0;
  /** The foremost first. Nobody overtakes. */
  CarList: SceneCar[] = [];

  constructor(public CarWayBlock: SceneCarWayBlock | null = null) {}

  onGenPreData(rows: readonly CarPointRow[]): void {
    this.WayPoints = rows.map((row) => new SceneCarWayPoint(...row));
    this.JumpCount = this.WayPoints.reduce((sum, { JumpPointList }) => sum + JumpPointList.length, 0);
  }

  /** The car has to stand where it joins the way, and to know which point it drives to. */
  AddCar(car: SceneCar): void {
    car.BelongWay = this;
    const { TargetWayIndex: target, CurPos } = car;
    const way = distance(CurPos, this.WayPoints[target]);
    const isBehind = (other: SceneCar): boolean =>
      other.TargetWayIndex === target
        ? distance(other.CurPos, this.WayPoints[target]) > way
        : other.TargetWayIndex < target;
    const at = this.CarList.findIndex(isBehind);
    this.CarList.splice(at < 0 ? this.CarList.length : at, 0, car);
    this.UpdateCarWayIndex();
  }

  RemoveCar(car: SceneCar): void {
    car.BelongWay = null;
    this.CarList = this.CarList.filter((other) => other !== car);
    this.UpdateCarWayIndex();
  }

  UpdateCarWayIndex(): void {
    this.CarList.forEach((car, index) => (car.CarIndex = index));
  }

  /** Whether there is room at a point. */
  CanCreateOrDestroyCar(point: SceneCarWayPoint): boolean {
    return !this.CarList.some(
      ({ TargetWayIndex, CurPos }) => TargetWayIndex === point.WayIndex && distance(CurPos, point) < CLEARANCE,
    );
  }

  destroy(): void {
    this.CarWayBlock = null;
    this.WayPoints = [];
    this.CarList = [];
  }
}
