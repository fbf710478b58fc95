import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import { lumo } from '../../lumo.ts';

/** Short praise is composed for the top of the usual screen. On a taller one it stands lower by half of what that has more. */
export function lowerPraise(praise: DisplayObject): void {
  const { stageHeight } = lumo.ApplicationMediator.app();
  praise.y = Math.max(0, (stageHeight - lumo.AppConfig.CONTENT_HEIGHT) / 2);
}
