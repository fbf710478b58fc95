import type { Notification } from '../../engine/notify.ts';
import { lumo } from '../../lumo.ts';
import { DragMediator } from '../ground/DragMediator.ts';
import { MapCommand } from '../MapCommand.ts';
import type { IsLandsMap } from './IsLandsMap.ts';

/** Moves the islands' map under one finger, as far as it goes. */
export class IslandsMapMediator extends DragMediator<IsLandsMap> {
  protected override dragTo(x: number, y: number): void {
    if (!this.checkPosition(x, y)) this.stopFollowing();
    this.map.refreshSea();
  }

  /** Moves the map there, unless something beyond its edge would be seen. */
  checkPosition(x: number, y: number): boolean {
    const { map } = this;
    const { stageWidth, stageHeight } = lumo.ApplicationMediator.app();
    const [left, top] = [Math.trunc(x), Math.trunc(y)];
    const edge =
      left < stageWidth - map.width
        ? '已经到达了右边界！'
        : left > 0
          ? '已经到达了左边界！'
          : top < stageHeight - map.height
            ? '已经到达了下边界！'
            : top > 0
              ? '已经到达了上边界！'
              : null;
    if (edge) lumo.MessageTip.AddMessageInfo(edge);
    else map.setPosition(left, top);
    return !edge;
  }

  protected override refresh(): void {
    this.map.refreshIsland();
  }

  protected override onTap(stageX: number, stageY: number): void {
    this.map.hitTestIsland(stageX, stageY);
  }

  override listNotificationInterests(): string[] {
    return [MapCommand.MAP_SHOW_ISLAND, MapCommand.MAP_BUILD_TILE];
  }

  override handleNotification({ name, body }: Notification): void {
    if (name === MapCommand.MAP_SHOW_ISLAND) this.map.showLand(body);
    else this.map.showBuildTile(body);
  }
}
