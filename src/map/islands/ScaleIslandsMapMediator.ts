import { TouchEvent } from '../../engine/events.ts';
import type { Point } from '../../engine/geometry.ts';
import type { Notification } from '../../engine/notify.ts';
import type { CCTouchEventData } from '../../ui/controls/CCTouchEventData.ts';
import { DragMediator } from '../ground/DragMediator.ts';
import { MapCommand } from '../MapCommand.ts';
import type { ScaleIslandsMap } from './ScaleIslandsMap.ts';

/** Moves the islands' overview under one finger and scales it under two. */
export class ScaleIslandsMapMediator extends DragMediator<ScaleIslandsMap> {
  /** How far apart the fingers were, and the point of the map between them. */
  private pinch: { distance: number; center: Point } | null = null;

  override onTouchs(touches: readonly CCTouchEventData[]): void {
    if (touches.length < 2) super.onTouchs(touches);
    else this.onPinch(touches[0], touches[1]);
  }

  private onPinch(first: CCTouchEventData, second: CCTouchEventData): void {
    const { map } = this;
    const distance = Math.hypot(first.stageX - second.stageX, first.stageY - second.stageY);
    if (!this.pinch) {
      const center = map.globalToLocal((first.stageX + second.stageX) / 2, (first.stageY + second.stageY) / 2);
      this.pinch = { distance, center };
    } else if (first.type === TouchEvent.MOVE || second.type === TouchEvent.MOVE) {
      const change = (distance - this.pinch.distance) / DragMediator.MAP_SCALE_SPEED;
      // What follows is no flick.
      this.m_pMoveAction.lastActionTime = -Infinity;
      map.mapScaleTo(map.touchBeginScale + change, this.pinch.center);
    }
  }

  protected override endGesture(): void {
    super.endGesture();
    this.pinch = null;
    this.map.reductionAnchorPoint();
  }

  protected override dragTo(x: number, y: number): void {
    this.map.setPosition(x, y);
    this.map.refreshSea();
  }

  override refresh(): void {
    this.map.refreshIsland();
  }

  protected override onTap(stageX: number, stageY: number): void {
    this.map.hitTestIsland(stageX, stageY);
  }

  override listNotificationInterests(): string[] {
    return [MapCommand.MAP_SHOW_SCALE_ISLAND];
  }

  override handleNotification({ body }: Notification): void {
    this.map.showLand(body);
  }
}
