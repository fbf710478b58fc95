import { CComponent2 } from '../../ui/panel/CComponent.ts';
import type { BuildingType } from '../../ui/sharedEnums.ts';
import { BuildingNameBoardState } from './BuildingNameBoardState.ts';

/** What boards read of the building below them. */
export interface BoardBuilding {
  createBuildType: BuildingType;
  buildType: number;
  level: number;
}

/** A board over something on the map. Boards are put away with their looks and used again for other buildings. */
export class IBoardItem extends CComponent2 {
  /** The name of the pool that it returns to. */
  className = 'lumo.IBoardItem';
  /** What it was fetched for. */
  state = BuildingNameBoardState.NONE;
  offsetWidth = 0;
  offsetHeight = 0;
  buildingId = 0;
  buildingType = 0;
  /** Its place in the depth of the map. */
  sort_value = 0;
  /** Whether it may show its building's state. */
  isShow = false;
  /** Whether it shows anything now. */
  working = true;
  /** The scale from which its animations start. */
  m_pScaleX = 1;
  m_pScaleY = 1;

  setInfo(_building: BoardBuilding): void {}

  collectCash(_building: BoardBuilding): void {}

  refresh(_kind: number, _value: unknown): void {}

  triggerAnim(): void {}

  /** What it shows at the moment. */
  get showState(): BuildingNameBoardState {
    return BuildingNameBoardState.NONE;
  }

  /** Whether what a finger on its way was meant for has gone. */
  get hasJustChanged(): boolean {
    return false;
  }

  /** How much higher it hangs than its place, above which a sign reaches so far. */
  liftOver(_sign: number): number {
    return 0;
  }

  remove(): void {}

  setScale(x: number, y: number): void {
    this.m_pScaleX = this.scaleX = x;
    this.m_pScaleY = this.scaleY = y;
  }
}
