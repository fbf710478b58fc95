/*
 * Puts up the building that belongs to an arena post, and takes it down when another post is built
 * or clear is called.
 */
import { Config } from '../../core/tables/Config.ts';
import type { Group } from '../../engine/display/Group.ts';
import { lumo } from '../../lumo.ts';
import type { CreateBuildings } from '../../map/buildings/CreateBuildings.ts';

/** The ground on which the building of a post stands. */
export class ArenaPlot {
  private house: CreateBuildings | null = null;
  private post = '';

  constructor(private readonly ground: Group) {}

  build(type: number, position: number): void {
    const post = `${type}_${position}`;
    // Asking again for the same post leaves its building standing. A new post removes the old
    // building first, so a post without a table row leaves the ground empty.
    if (post === this.post) return;
    this.clear();
    this.post = post;
    const row = Config.ClanBattleBuilding[post];
    if (!row) return;
    this.house = this.ground.addChild(new lumo.CreateBuildings());
    this.house.create(lumo.ConfigBuildingShop.GetShopType(row.BuildingId), row.BuildingId, row.BuldingSize, 1, 1);
    Object.assign(this.house, { x: 0, y: 30 });
  }

  clear(): void {
    this.house?.removeFromParent();
    this.house?.destroy();
    this.house = null;
  }
}
