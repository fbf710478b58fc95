import { Animate } from '../../anim/actions/Animate.ts';
import type { Container } from '../../engine/display/Container.ts';
import { lumo } from '../../lumo.ts';
import { isCityResting } from '../../ui/windows/masks.ts';
import type { MapBase } from '../ground/MapBase.ts';
import { SceneCarWayBlock } from './SceneCarWayBlock.ts';
import { ScenePedestrianBlock } from './ScenePedestrianBlock.ts';
import { SceneSemaphore } from './SceneSemaphore.ts';
import type { BornRow, CarPointRow, LightRow, WalkPointRow } from './SceneTrafficConfig.ts';
import type { SceneTrafficBase } from './SceneTrafficBase.ts';
import { showRect } from './showRect.ts';

/** Seconds that the traffic makes up for. */
const LONGEST_PAUSE = 60;

/** The town's streets: who is on them, who sets out, and the lights. There is traffic around the screen only. */
export class SceneTrafficManager extends Animate {
  m_pStreetBlocks: Record<string, SceneCarWayBlock> = {};
  m_pPedestrianBlocks: Record<string, ScenePedestrianBlock> = {};
  m_pSceneSemaphores: SceneSemaphore[] = [];
  /** Every car and walker. */
  m_pSceneTraffics: SceneTrafficBase[] = [];
  /** Seconds between two sortings by depth, and since the last one. */
  m_interval_time = 2;
  m_last_time = 0;
  /** Nothing moves before there are streets. */
  override isLife = false;

  constructor(
    readonly m_pParent: Container,
    public m_pMapChunk: MapBase | null,
  ) {
    super();
  }

  get MapChunk(): MapBase | null {
    return this.m_pMapChunk;
  }

  get StreetBlocks(): Record<string, SceneCarWayBlock> {
    return this.m_pStreetBlocks;
  }

  onGenPreData(
    streets: Record<string, Record<string, CarPointRow[]>>,
    born: Record<string, BornRow[]>,
    lights: Record<string, LightRow[]>,
    pavements: Record<string, Record<string, WalkPointRow[]>>,
  ): void {
    for (const [name, ways] of Object.entries(streets)) {
      this.m_pStreetBlocks[name] = new SceneCarWayBlock(this);
      this.m_pStreetBlocks[name].onGenPreData(ways, born[name]);
    }
    for (const [name, ways] of Object.entries(pavements)) {
      this.m_pPedestrianBlocks[name] = new ScenePedestrianBlock(this, name);
      this.m_pPedestrianBlocks[name].onGenPreData(ways);
    }
    this.m_pSceneSemaphores = Object.values(lights).map((groups) => {
      const light = new SceneSemaphore();
      light.onGenPreData(groups, this.m_pStreetBlocks, this.m_pPedestrianBlocks);
      return light;
    });
    this.isLife = true;
  }

  getStreetBlock(name: string): SceneCarWayBlock {
    return this.m_pStreetBlocks[name];
  }

  getPedestrianBlock(name: string): ScenePedestrianBlock {
    return this.m_pPedestrianBlocks[name];
  }

  /** Whether a place is on the screen or near it. */
  rectContains(x: number, y: number): boolean {
    return this.m_pMapChunk !== null && showRect(this.m_pMapChunk).contains(x, y);
  }

  AddTraffic(mover: SceneTrafficBase): void {
    mover.manager = this;
    this.m_pParent.addChild(mover);
    this.m_pSceneTraffics.push(mover);
  }

  RemoveTraffic(mover: SceneTrafficBase): void {
    mover.manager = null;
    this.m_pSceneTraffics = this.m_pSceneTraffics.filter((other) => other !== mover);
    mover.removeFromParent();
  }

  /**
   * A page that was asleep for a night does not live through all of it at once. In a city that holds still nobody gets
   * on: after a bright celebration all cars would jump.
   */
  override onTimer(seconds: number): void {
    if (!isCityResting()) super.onTimer(Math.min(seconds, LONGEST_PAUSE));
  }

  override onEnterFrame(step: number): void {
    this.m_last_time += step;
    for (const name in this.m_pStreetBlocks) this.m_pStreetBlocks[name].onEnterFrame(step);
    for (const name in this.m_pPedestrianBlocks) this.m_pPedestrianBlocks[name].onEnterFrame(step);
    for (const mover of this.m_pSceneTraffics) mover.onEnterFrame(step);
    for (const light of this.m_pSceneSemaphores) light.onEnterFrame(step);
    if (this.m_last_time < this.m_interval_time) return;
    this.m_last_time -= this.m_interval_time;
    this.m_pMapChunk?.buildingsSort();
  }

  destory(): void {
    const { carCache, personCache } = lumo.ObjectCachePool;
    carCache.cleanAll();
    personCache.cleanAll();
    for (const block of Object.values(this.m_pStreetBlocks)) block.destroy();
    for (const block of Object.values(this.m_pPedestrianBlocks)) block.destroy();
    this.m_pStreetBlocks = {};
    this.m_pPedestrianBlocks = {};
    this.m_pSceneTraffics = [];
    this.m_pSceneSemaphores = [];
    this.m_pMapChunk = null;
    this.onDestroy();
  }
}
