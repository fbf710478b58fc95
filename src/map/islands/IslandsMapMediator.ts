import { text } from '../../core/words.ts';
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

  /** The player has not pulled at the edge, so nothing is said of it. */
  protected override keepInView(): void {
    const { map } = this;
    const { stageHeight } = lumo.ApplicationMediator.app();
    if (!map.m_pScaleBuildTile) map.setPosition(map.x, Math.min(0, Math.max(stageHeight - map.height, map.y)));
    map.refreshSea();
  }

  /** Moves the map there, unless something beyond its edge would be seen. */
  checkPosition(x: number, y: number): boolean {
    const { map } = this;
    const { stageWidth, stageHeight } = lumo.ApplicationMediator.app();
    const [left, top] = [Math.trunc(x), Math.trunc(y)];
    const edge =
      left < stageWidth - map.width
        ? 'islands.rightEdge'
        : left > 0
          ? 'islands.leftEdge'
          : top < stageHeight - map.height
            ? 'islands.bottomEdge'
            : top > 0
              ? 'islands.topEdge'
              : null;
    if (edge) lumo.MessageTip.AddMessageInfo(text(edge));
    else map.setPosition(left, top);
    return !edge;
  }

  /** Not under the editor: whichever island answered last would become the one that it builds on. */
  override refresh(): void {
    if (!this.map.m_pScaleBuildTile) this.map.refreshIsland();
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
