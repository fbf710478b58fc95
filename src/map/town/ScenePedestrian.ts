/*
 * Moves a walker along the points of its way and swaps its pictures. onEnterFrame drives it: the
 * walker moves towards its target point, and once there it either goes back to the cache or goOn
 * picks the next point, a turn or a wait at a red light. SetPos sets the heading but asks for no
 * picture, so Walk or Stand has to follow before the walker is seen to turn.
 */
import type { Point } from '../../engine/geometry.ts';
import { Image } from '../../engine/kit/Image.ts';
import type { Texture } from '../../engine/resource/Texture.ts';
import { clock } from '../../engine/time/Clock.ts';
import { lumo } from '../../lumo.ts';
import { BuildingType } from '../../ui/sharedEnums.ts';
import { facing } from './facing.ts';
import type { ScenePedestrianWay } from './ScenePedestrianWay.ts';
import { SceneTrafficBase } from './SceneTrafficBase.ts';
import type { Jump } from './SceneTrafficConfig.ts';

/**
 * The member names are part of the picture names, so renaming one changes what show asks for:
 * model 101 going up starts with 101UpW1.
 */
export enum ScenePedestrianDir {
  Up = 0,
  Down = 1,
  Left = 2,
  Right = 3,
}

export enum ScenePedestrianState {
  Stand = 0,
  Walk = 1,
  Destroy = 2,
}

const WALK_FRAMES = 6;

/** Somebody who strolls around the plots, and waits for green before crossing a street. */
export class ScenePedestrian extends SceneTrafficBase {
  static readonly PedestrianResList = ['101', '102', '103'];

  readonly m_sprite_info = this.addChild(new Image());
  m_res_name = '';
  m_pedestrian_dir = ScenePedestrianDir.Up;
  m_state = ScenePedestrianState.Stand;
  /** Pixels a move; who walks moves twice a step. */
  m_move_speed = 0.08;
  m_walk_index = 0;
  /** When the last walking picture came, and how long each stays. */
  m_walk_switch_time = 0;
  m_walk_switch_inner = 180;
  /** The crossing that is closed for now. */
  m_jump_object: Jump | null = null;
  m_belong_way: ScenePedestrianWay | null = null;
  private wanted = '';

  constructor() {
    super();
    const scale = lumo.PluginCreate.scaleWithCreate(BuildingType.Dynamic);
    this.m_sprite_info.scaleX = this.m_sprite_info.scaleY = scale;
  }

  get BelongWay(): ScenePedestrianWay | null {
    return this.m_belong_way;
  }

  set BelongWay(way: ScenePedestrianWay | null) {
    this.m_belong_way = way;
  }

  /**
   * Leaves the state alone. A walker that destroy has put into Destroy moves again only after
   * SetRes, which calls Stand.
   */
  Init(): void {
    this.m_move_speed = 0.08;
    this.m_reach_target = false;
  }

  SetRes(model: string): void {
    this.m_res_name = model;
    this.m_sprite_info.source = null;
    this.Stand();
  }

  SetPos(from: Point, to: Point): void {
    this.headFor(from, to);
    this.m_pedestrian_dir = facing(this.m_orient_dir, this.m_pedestrian_dir);
    this.manager?.MapChunk?.buildingsSort();
  }

  Walk(): void {
    this.m_state = ScenePedestrianState.Walk;
    this.m_walk_index = 0;
    this.m_walk_switch_time = clock.now();
    this.show('W1');
  }

  Stand(): void {
    this.m_state = ScenePedestrianState.Stand;
    this.show('S');
  }

  private show(pose: string): void {
    this.wanted = `${this.m_res_name}${ScenePedestrianDir[this.m_pedestrian_dir]}${pose}`;
    lumo.ImageManager.mapPersonCache.getResAsync(this.wanted, this.onPicture, this, this.wanted);
  }

  private onPicture(texture: Texture, name: string): void {
    // Pictures may come late or out of order; one for an earlier pose, direction or model is
    // dropped.
    if (name !== this.wanted) return;
    this.m_sprite_info.source = texture;
    this.m_sprite_info.anchorX = texture.width / 2;
    this.m_sprite_info.anchorY = texture.height / 2;
  }

  override onEnterFrame(_step: number): void {
    if (this.m_state === ScenePedestrianState.Destroy) return;
    this.move();
    if (this.m_state === ScenePedestrianState.Walk) {
      this.stride();
      this.move();
    }
    // A walker out of sight still goes on to its target before it is removed; until then neither
    // branch does anything.
    if (this.mayLeave()) {
      if (this.m_reach_target) lumo.ObjectCachePool.personCache.removeObject(this);
    } else if (this.m_reach_target) this.goOn();
  }

  private move(): void {
    if (!this.m_reach_target) this.moveOn(this.m_move_speed);
  }

  private stride(): void {
    const now = clock.now();
    if (now - this.m_walk_switch_time <= this.m_walk_switch_inner) return;
    this.m_walk_switch_time = now;
    // The index runs from 0 to 5 and the pictures from W1 to W6, so after index 5 comes W1 again.
    this.m_walk_index = (this.m_walk_index + 1) % WALK_FRAMES;
    this.show(`W${this.m_walk_index + 1}`);
  }

  /** Out of sight, or home: as long as enough others are about. */
  private mayLeave(): boolean {
    if (!this.manager?.rectContains(this.x, this.y)) return true;
    const block = this.m_belong_way?.ParentBlock;
    if (!block || !this.m_reach_target || !this.m_belong_way?.WayPoints[this.m_target_way_index].IsBorn) return false;
    const count = block.GetPedestrianCount();
    if (count < block.PDCollectNum) return false;
    // The count includes this walker. With both limits at 2, a lone one stays, one of two goes
    // home in about half of the cases, and one of three goes for certain.
    return count > block.PDMaxNum || Math.random() > 0.5;
  }

  private goOn(): void {
    const way = this.m_belong_way;
    if (!way) return;
    const here = way.WayPoints[this.m_target_way_index];
    // While the walker waits its target stays reached, so this is asked again frame by frame until
    // the point has green.
    if (this.m_jump_object) {
      if (here.IsAvailable) this.cross(this.m_jump_object);
      return;
    }
    const { JumpPointList: turns, WayIndex } = here;
    const next = way.WayPoints[WayIndex + 1];
    // With two turns it goes straight on in one case of three. The last point of a way has no next
    // one, so it needs at least one jump.
    if (next && (!turns.length || Math.random() < 1 / (turns.length + 1))) {
      this.m_target_way_index = next.WayIndex;
      this.SetPos(this.m_cur_pos, next.position);
      this.Walk();
      return;
    }
    const turn = turns[lumo.Utils.random(0, turns.length - 1)];
    // A turn within its own block needs no green.
    if (turn[0] === way.ParentBlock?.name || here.IsAvailable) this.cross(turn);
    else {
      this.m_jump_object = turn;
      this.Stand();
    }
  }

  private cross(turn: Jump): void {
    const [block, name, index] = turn;
    const onto = this.manager!.getPedestrianBlock(block).PedestrianWays[name];
    // RemovePedestrian clears BelongWay and AddPedestrian sets it. In the other order the walker
    // would end up without a way, and goOn would do nothing.
    this.m_belong_way?.RemovePedestrian(this);
    onto.AddPedestrian(this);
    this.m_target_way_index = onto.WayPoints[index].WayIndex;
    this.SetPos(this.m_cur_pos, onto.WayPoints[index].position);
    // Left set, it would send the walker over the same crossing again from its next point.
    this.m_jump_object = null;
    this.Walk();
  }

  override destroy(final?: boolean): void {
    super.destroy(final);
    this.m_state = ScenePedestrianState.Destroy;
    this.m_jump_object = null;
    this.manager?.RemoveTraffic(this);
    this.m_belong_way?.RemovePedestrian(this);
  }
}
