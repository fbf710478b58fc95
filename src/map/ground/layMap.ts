import { ApplicationMediator } from '../../core/ApplicationMediator.ts';
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import { Box } from '../../engine/kit/Box.ts';

/** What a map is mostly made of. */
export const GROUND = { lawn: 0x94cf68, sea: 0x309edc };

/** Puts a map on the screen over the colour of its ground, so that pictures still on their way leave no holes. */
export function layMap(map: DisplayObject, ground: number): void {
  const app = ApplicationMediator.app();
  // Higher than the stage can become when a window is made taller.
  app.mapLevel.addChild(new Box(ground, app.stageWidth, 3 * app.stageWidth));
  app.mapLevel.addChild(map);
}
